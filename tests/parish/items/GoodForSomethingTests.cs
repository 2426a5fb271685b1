/*
 * Plays short scenes with the keeper to check that items, perks, traders and crafts have the
 * effects their descriptions promise. Scenes use simulated keys and game time from Headless, so
 * each wait gives the game a chance to act before the next assertion. Many compare a value taken
 * beforehand with the one afterwards, which makes the order of steps matter. Local helpers repeat
 * a measurement, and Meet brings a known person next to the keeper.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>Things and skills do what their texts say.</summary>
public sealed class GoodForSomethingTests : KeeperFixture
{
    /// <summary>
    /// Looked up at each use, so after a save is loaded it gives the one that MainGame.me holds
    /// then.
    /// </summary>
    private static GameSave Save => MainGame.me.save;

    [Fact]
    public void A_book_is_read_once()
    {
        Keeper.AddToInventory("book", 1);
        Save.SetToolbarEquipped("book", 0);
        var before = Keeper.GetParam("b");
        // Three presses with one book: the gain of 3 must come from the single reading, and the
        // later presses must do nothing.
        for (var press = 0; press < 3; press++) Tap(Key.Alpha1);
        Assert.Equal((0, before + 3), (Count("book"), Keeper.GetParam("b")));
    }

    [Fact]
    public void A_torch_shines_over_a_save_until_it_has_burnt_down()
    {
        Keeper.AddToInventory("torch", 1);
        Save.SetToolbarEquipped("torch", 0);
        // Brightness without the torch, needed for both comparisons below.
        var dark = Shine();
        Tap(Key.Alpha1);
        // Leaving and returning shows that a burning torch is part of what is saved.
        SaveLeaveAndReturn();
        Headless.Seconds(1);
        Assert.Equal(0, Count("torch"));
        Assert.True(Shine() > dark + 0.1f);
        // Moving the day on by one is enough to burn it down. The light then has to return to the
        // earlier level.
        Save.day++;
        Headless.Seconds(1);
        Assert.Equal(dark, Shine(), 0.02f);

        // Measured three cells beside the keeper, at his position of that moment.
        static float Shine() => PointLight.ShineAt(Keeper.pos + new Vector2(3 * SnorvConsts.GRID_SIZE, 0));
    }

    [Fact]
    public void A_bag_takes_whatever_a_pocket_does()
    {
        // Never in anybody's pocket, or read at once.
        string[] elsewhere =
        [
            "hand_tool", "money", "fire", "note", "unknown", "insertion_button_pseudoitem", "gratitude_as_item", "rat_status:normal", "porter_backpack",
            "refugee_happiness_item", "refugee_tent_place_available_item", "refugee_tent_place_busy_item",
        ];
        // Each definition smaller than size 2 becomes one item, except for those listed above.
        var things = GameBalance.me.items_data.Where(kind => kind.item_size < 2 && !elsewhere.Contains(kind.id)).Select(static kind => new Item(kind.id, 1));
        // Bags and tech points are exempt. Comparing ids with an empty list makes a failure name
        // the items that don't fit.
        Assert.Empty(things.Where(static thing => !thing.is_bag && !thing.is_tech_point && !thing.CanBeInsertedInBag(new("bag_small", 1))).Select(static thing => thing.id));
    }

    [Fact]
    public void A_spare_axe_is_found_in_the_bag()
    {
        // Nearly worn out, so it breaks during the work and a replacement is needed.
        Wear("axe_1").durability = 0.001f;
        Keeper.AddToInventory("bag_small", 1);
        Keeper.GetItemById("bag_small")!.inventory.Add(new("axe_1", 1));
        Place("tree_1_1", 0, 0.8f);
        Hold(Key.W, 0.05f);
        // Holds the key until a window opens, and fails if none does within five seconds.
        Assert.True(Fingers.HoldUntil(Key.F, static () => !BaseGUI.all_guis_closed, 5));
        Attention.GetFree();
        Assert.Empty(Keeper.GetItemById("bag_small")!.inventory);
        // The spare has left the bag and is in his hand, with its durability untouched.
        Assert.Equal(1, Keeper.GetEquippedTool(ItemDefinition.ItemType.Axe)!.durability);
    }

    [Fact]
    public void A_cross_is_as_good_after_a_day_in_the_pocket()
    {
        Item[] parts = [new("gravecross_wood", 1), new("gravestone_stone", 1), new("gravefence_marble", 1)];
        // Wear is applied directly, without waiting. Afterwards the qualities must still read 2, 5
        // and 5.
        foreach (var part in parts) part.UpdateDurability(450);
        Assert.Equal([2, 5, 5], parts.Select(static part => part.GetItemQuality()));
    }

    /// <summary>
    /// The last value is the share of strength still spent with the perk: 0.75 for a tool of the
    /// same trade, 1 for a foreign one.
    /// </summary>
    [Theory]
    [InlineData("woodcraft", "axe_1", "tree_1_1", 0.75f)]
    [InlineData("stonecraft", "pickaxe_1", "rock", 0.75f)]
    [InlineData("stonecraft", "pickaxe_2", "rock", 0.75f)]
    [InlineData("woodcraft", "pickaxe_2", "rock", 1)]
    [InlineData("woodcraft", "shovel_1", "grave_place", 1)]
    public void A_craft_spares_strength_with_every_tool_of_its_trade_and_no_other(string perk, string tool, string thing, float share)
    {
        Wear(tool);
        Place(thing, 0, 0.8f);
        // Has to be measured before the perk is unlocked, as it is the yardstick for the second
        // swing.
        var unskilled = Swing();
        Save.UnlockPerk(perk);
        Assert.Equal(share * unskilled, Swing(), 0.01f);

        float Swing()
        {
            var energy = Keeper.energy;
            Hold(Key.W, 0.05f);
            Assert.True(Fingers.HoldUntil(Key.F, () => Keeper.energy < energy, 5));
            // The key is let go at the first loss of energy. The pause lets the swing finish, so
            // that its whole cost is counted.
            Headless.Seconds(1.5f);
            return energy - Keeper.energy;
        }
    }

    [Theory]
    [InlineData("carrot:3", true, "carrot:3")]
    [InlineData("carrot:1", true, "carrot:1", "carrot:2")]
    [InlineData("carrot:1", false, "carrot:1")]
    public void A_green_thumb_grows_carrots_as_good_as_their_seed_and_sometimes_better(string seed, bool has_thumb, params string[] crops)
    {
        if (has_thumb) Save.UnlockPerk("green_thumb");
        var bed = Place("garden_empty", 0, 3);
        // The better crop comes by chance, so 40 harvests are gathered and only the kinds that
        // occurred are compared, not their numbers.
        for (var harvest = 0; harvest < 40; harvest++)
        {
            Keeper.AddToInventory([new Item(seed, 1), new Item("compost", 1)]);
            Assert.True(bed.components.craft.CraftAsPlayer(GameBalance.me.GetData<CraftDefinition>("plant_carrot"), multiquality_ids: [seed, ""]));
            for (var step = 0; step < 2; step++)            // planted, and grown
            {
                // Skips the waiting time by setting the progress to its end and finishing the
                // craft by hand.
                bed.progress = 1;
                bed.components.craft.ProcessFinishedCraft();
                Headless.Seconds(0.2f);
            }
        }
        // Filtering a fixed list gives a stable order. With the perk, seed of quality 1 yields 1
        // and 2 but never 3, and seed of quality 3 stays at 3.
        Assert.Equal(crops, ((string[])["carrot:1", "carrot:2", "carrot:3"]).Where(static id => CountEverywhere(id) > 0));
    }

    [Fact]
    public void Carrots_of_any_quality_have_a_name() => Assert.Equal($"{NQL.L("carrot")} (x2)", new Item("carrot", 2).GetItemName());

    [Fact]
    public void Merrin_buys_buttons_and_left_boots_and_sells_no_turf()
    {
        Save.day = 6;
        Keeper.AddToInventory([new Item("button", 2), new Item("boot_of_tobit", 2)]);
        var merrin = Meet("chapman");
        var before = Keeper.GetParam("money");
        Shop.Sell("button", "npc_chapman");
        Shop.Sell("boot_of_tobit", "npc_chapman");
        // The gain of 1.5 covers both sales together. The tolerance allows for float rounding.
        Assert.Equal(before + 1.5f, Keeper.GetParam("money"), 0.01f);
        Assert.False(merrin.vendor!.CanSellItem(new Item("gravecover_turf"), false));
    }

    [Fact]
    public void Hob_takes_offal_from_whoever_knows_about_hearts_and_asks_him()
    {
        Keeper.AddToInventory([new Item("bone", 1), new Item("skin:skin_0_2", 1)]);
        var hob = Meet("innkeeper");
        // Checked before the tech and the talk, which shows that he refuses bones until then.
        Assert.False(hob.vendor!.CanBuyItem(new Item("bone"), true));
        Save.UnlockTech("tech_organs");
        Company.Talk(hob, "talk_innkeeper_bones");
        foreach (var part in (string[])["bone", "skin:skin_0_2"])
        {
            // Taken anew for each part, so a good price for the bone can't hide an unsold skin.
            var before = Keeper.GetParam("money");
            Shop.Sell(part, "npc_innkeeper");
            Assert.True(Keeper.GetParam("money") > before, part);
        }
    }

    [Fact]
    public void The_mind_is_explained_when_it_wears_and_comes_back_in_sleep()
    {
        // Scripts are switched on for this scene before anything that may depend on them.
        FlowScriptEngine.SetEnabled(true);
        Save.UnlockTech("tech_letters");
        Keeper.AddToInventory("paper", 2);
        var desk = Place("study_desk", 0, 0.8f);
        Assert.True(desk.components.craft.CraftAsPlayer(GameBalance.me.GetData<CraftDefinition>("story:1")));
        Hold(Key.W, 0.05f);
        // Works at the desk until the explanation opens, which must happen within 30 seconds.
        Assert.True(Fingers.HoldUntil(Key.F, static () => !BaseGUI.all_guis_closed, 30));
        Assert.Contains(BaseGUI.active_gui!.Node.GetAllBelow<Label>(), static label => label.Text == NQL.L("mind_wears"));
        // The mind has really worn, so the full value at the end can't be left over from the
        // start.
        Assert.True(Keeper.sanity < Save.max_sanity);
        Attention.GetFree();

        Hands.Use(Place("bed", 3, 0));
        // Waiting for the window to appear comes first. Otherwise the next wait would succeed at
        // once, before he had fallen asleep.
        Assert.True(Headless.Until(static () => GUIElements.me.sleep_gui.is_shown, 5));
        Assert.True(Headless.Until(static () => !GUIElements.me.sleep_gui.is_shown, 300));
        // The restored value is checked after a reload, so it must have been saved too.
        SaveLeaveAndReturn();
        Assert.Equal(Save.max_sanity, Keeper.sanity);
    }

    /// <summary>Somebody whom he knows, and who stays beside him.</summary>
    private static WorldGameObject Meet(string who)
    {
        // Expects the person to be on the map already; an unknown name ends in a null reference
        // below.
        FlowScriptEngine.SetEnabled(true);
        var person = WorldMap.GetWorldGameObjectByObjId("npc_" + who)!;
        Keeper.SetParam("met_" + who, 1);
        person.SetParam("stays", 1);
        person.Node.Position = Keeper.pos + new Vector2(0, 2 * SnorvConsts.GRID_SIZE);
        // The position was set directly, so the chunk has to be worked out again for the new
        // place.
        person.chunk.RecalculateChunk();
        Headless.Seconds(1);
        return person;
    }
}
