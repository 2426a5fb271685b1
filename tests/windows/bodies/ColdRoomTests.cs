/*
 * Plays the keeper's work at the stations for bodies, organs and herbs. A test places a station,
 * stocks it or the keeper, starts a craft through the window or by CraftAsPlayer, and then reads
 * what lies in the station, the inventory or on the ground. Pick and Press work the windows.
 * Finish ends a running craft at once, whereas Cut works it off by hand; Collect then brings drops
 * back to the keeper, which matters when the next round needs them.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>What the benches of the cold room do to organs, guests and herbs, as the keeper finds it in their windows.</summary>
public sealed class ColdRoomTests : KeeperFixture
{
    /// <summary>
    /// xUnit makes a new instance for each case, so this setup is repeated before every row of a
    /// theory.
    /// </summary>
    public ColdRoomTests()
    {
        // A heart is later compared with a durability of exactly 0.5, so nothing may wear while
        // the windows are open.
        ItemsDurabilityManager.Stop();
        // With all technologies unlocked, no test here fails merely because a craft has yet to be
        // learnt.
        foreach (var technology in GameBalance.me.techs_data) MainGame.me.save.UnlockTech(technology.id);
    }

    [Fact]
    public void An_organ_becomes_whiter_up_to_three_and_stays_as_worn_as_it_was()
    {
        var bench = Place("soul_workbench", 0, 1);
        Keeper.AddToInventory("drop_honey", 9);
        Keeper.AddToInventory("resin", 9);
        Keeper.AddToInventory("sin_shard", 9);
        Keeper.data.AddItem(new Item("heart") { durability = 0.5f });
        var window = GUIElements.me.organ_enhancer_gui!;
        // Each round starts from the organ the last one made: the plain heart becomes heart_0_2,
        // and that becomes heart_0_3.
        foreach (var expected in (string[])["heart:heart_0_2", "heart:heart_0_3"])
        {
            window.Open(bench);
            Pick(window._base_item_cell, item => item.id.StartsWith("heart"));
            Press(window.white.begin);
            Finish(bench);
            // The finished organ may be in the bag or on the ground, so both are searched. Single
            // also proves that the old heart was used up.
            var organ = Keeper.data.inventory.Concat(Drops.Select(static drop => drop.res)).Single(static item => item.id.StartsWith("heart"));
            Assert.Equal((expected, 0.5f), (organ.id, organ.durability));
            Collect();
        }
        // The third time the heart can still be laid in, but the button stays dead because three
        // is the limit.
        window.Open(bench);
        Pick(window._base_item_cell, item => item.id.StartsWith("heart"));
        Assert.False(window.white.begin.Usable);
    }

    [Fact]
    public void A_balm_helps_once_and_takes_only_what_is_there()
    {
        var table = Place("mf_balsamation_1", 0, 1);
        var guest = GameBalance.me.GetData<BodyDefinition>("body_miller")!.GenerateBodyItem();
        // Blood and fat are the miller's two red skulls. Without them he has none, and that is
        // what the salt balm is refused for.
        guest.inventory.RemoveAll(static part => part.id is "blood:blood" or "fat:fat");
        table.data.AddItem(guest);
        Keeper.AddToInventory("balm_cedar", 2);
        Keeper.AddToInventory("balm_salt", 1);
        var window = GUIElements.me.body_craft!;

        window.Open(table);
        Pick(window.main_ingredient, static item => item.id == "balm_salt");
        Assert.False(window.CanCraft());
        Assert.Contains(NQL.L("embalm_not_enough", "(rskull)"), window.label_resourse_hint!.Text);
        Pick(window.main_ingredient, static item => item.id == "balm_cedar");
        Assert.True(window.CanCraft());
        window.OnCraftButtonPressed();
        Finish(table);
        table.GetBodyFromInventory()!.GetBodySkulls(out var red, out var white, out _);
        Assert.Equal((0, 7), (red, white));

        // One of the two cedar balms is still there, so the refusal can only come from the one
        // already applied.
        window.Open(table);
        Pick(window.main_ingredient, static item => item.id == "balm_cedar");
        Assert.False(window.CanCraft());
        Assert.Contains(NQL.L("embalm_already_applied"), window.label_resourse_hint.Text);
    }

    [Theory]
    [InlineData("powder_yarrow", "drop_honey", "essence_berry", "potion_health")]
    [InlineData("powder_yarrow", "goo_green", "goo_gold", "goo_red")]              // only the yarrow was right
    [InlineData("goo_green", "goo_red", "goo_gold", "goo_green")]                      // nothing was
    public void Three_things_make_a_draught_or_a_sludge_that_tells_what_was_right(string powder, string fluid, string essence, string made)
    {
        var bench = Place("mf_alchemy_craft_01", 0, 1);
        string[] things = [powder, fluid, essence];
        foreach (var thing in things) Keeper.AddToInventory(thing, 1);
        GUIElements.me.OpenCraftGUI(bench);
        var slots = GUIElements.me.mixed_craft_tabbed!;
        Assert.True(slots.is_shown_and_top);
        // Single insists on one open preset. Its cells are filled in the order powder, fluid,
        // essence, which is the order of the test's arguments.
        var cells = slots.Node.GetAllBelow<MixedCraftPresetGUI>().Single().items;
        for (var i = 0; i < things.Length; i++) Pick(cells[i], item => item.id == things[i]);
        slots.OnCraftPressed();
        Assert.True(BaseGUI.all_guis_closed);
        Finish(bench);
        Collect();
        Assert.Equal(1, CountEverywhere(made));
        // In the last row goo_green goes in and comes out again, so it is left out here; the count
        // of one above already shows that the old one was spent.
        Assert.All(things.Where(thing => thing != made), static thing => Assert.Equal(0, CountEverywhere(thing)));

        GUIElements.me.OpenCraftGUI(bench);
        // Only a draught is remembered as a recipe in the ordinary craft window. Sludge must not
        // turn up there, so the two sludge rows expect false.
        Assert.Equal(made.StartsWith("potion"), GUIElements.me.craft!.list_items.Exists(row => row.craft_definition.output[0].id == made));
    }

    [Fact]
    public void Whoever_gets_up_does_so_at_the_table_while_the_keeper_watches()
    {
        FlowScriptEngine.SetEnabled(true);
        var table = Place("zombie_crafting_table", 0, 1);
        // The counter is also the number of workers expected at the table: one after the first
        // round, two after the second.
        for (var raised = 1; raised <= 2; raised++)
        {
            table.data.AddItem(GameBalance.me.GetData<BodyDefinition>("body_miller")!.GenerateBodyItem());
            Keeper.AddToInventory("potion_rising", 1);
            Keeper.AddToInventory("faith", 5);
            GUIElements.me.OpenCraftGUI(table);
            Headless.Seconds(0.5f);
            Fingers.Choose(GUIElements.me.resurrection_gui!.resurrect_btn.Get<GamepadNavigationItem>()!);
            // Control is taken away at once, the sound must come within 10 seconds, and control
            // must be back within 20 more.
            Assert.False(Keeper.components.character.control_enabled);
            Assert.True(Headless.Until(static () => Audio.IsPlaying("rise_fx"), 10));
            Assert.True(Headless.Until(static () => Keeper.components.character.control_enabled, 20));
            Assert.Null(table.GetBodyFromInventory());
            // Workers on the very same spot count as one, so the second must stand beside the
            // first, yet within one grid cell of the table.
            Assert.Equal(raised, WorldMap.objs.Where(wgo => wgo != null && wgo.IsWorker() && (wgo.pos - table.pos).Length() < SnorvConsts.GRID_SIZE).DistinctBy(static wgo => wgo.pos).Count());
        }
        Assert.Empty(Errors);
        // The flag alone doesn't prove that the keeper is free again, so he has to walk.
        var before = Keeper.pos;
        Hold(Key.S, 0.5f);
        Assert.NotEqual(before, Keeper.pos);
    }

    /// <summary>
    /// Wooden cross and fence are worth 3 over a guest without blood and fat; those two parts left
    /// inside take off one each, which leaves 1.
    /// </summary>
    [Theory]
    [InlineData("gravecross_wood", "gravefence_wood", false, 1)]
    [InlineData("gravecross_wood", "gravefence_wood", true, 3)]
    [InlineData("gravestone_stone", "gravefence_stone", true, 6)]            // he has no more white in him
    public void A_grave_is_worth_its_stone_and_fence_less_what_was_left_inside(string marker, string fence, bool bled, float worth)
    {
        var guest = GameBalance.me.GetData<BodyDefinition>("body_miller")!.GenerateBodyItem();
        if (bled) guest.inventory.RemoveAll(static part => part.id is "blood:blood" or "fat:fat");
        var grave = Place("grave_ground", 0, 1);
        foreach (var item in (Item[])[guest, new(marker), new(fence)]) grave.data.AddItem(item);
        Assert.Equal(worth, grave.quality);
    }

    [Fact]
    public void A_heart_that_is_put_back_teaches_nothing_the_second_time()
    {
        var (table, _) = LayOut();
        // Both rounds expect the same 2, so the second cut may add nothing to what the first one
        // gave.
        for (var cut = 0; cut < 2; cut++)
        {
            Cut(table, "heart");
            Headless.Seconds(6);
            Assert.Equal(2, Keeper.GetParamInt("b"));
            // The heart has to be in the keeper's inventory by now, for the craft puts that very
            // item back and so readies the table for the second cut.
            Assert.True(table.components.craft.CraftAsPlayer(GameBalance.me.GetData<CraftDefinition>("insert:autopsi_table:heart"), Keeper.GetItemById("heart")));
            Finish(table);
        }
    }

    /// <summary>
    /// The last two numbers bound the slips in 200 cuts. 35 to 85 is roughly one cut in six up to
    /// two in five; a steady hand brings it to 25 at most, and drink or a cut for blood to none.
    /// </summary>
    [Theory]
    [InlineData("bone", false, false, 35, 85)]
    [InlineData("bone", true, false, 1, 25)]
    [InlineData("bone", false, true, 0, 0)]
    [InlineData("blood", false, false, 0, 0)]
    public void A_slip_of_the_knife_stays_in_the_guest(string part, bool is_steady, bool has_drunk, int fewest, int most)
    {
        Keeper.SetParam("steady_hand", is_steady ? 1 : 0);
        Keeper.AddToInventory("potion_still", 1);
        MainGame.me.save.SetToolbarEquipped("potion_still", 0);
        // The key uses the first toolbar slot, where the potion was put just above.
        if (has_drunk) Tap(Key.Alpha1);
        var (table, guest) = LayOut();
        for (var cut = 0; cut < 200; cut++)
        {
            // A new bone is handed in each time, so 200 cuts don't need 200 bones in the guest.
            Assert.True(table.components.craft.CraftAsPlayer(GameBalance.me.GetData<CraftDefinition>("ex:autopsi_table:" + part), new Item("bone", 1)));
            Finish(table);
        }
        guest.GetBodySkulls(out var red, out _, out _);
        // The miller has two red skulls before anyone cuts him, so whatever exceeds 2 comes from
        // slips.
        Assert.InRange(red - 2, fewest, most);
        Assert.DoesNotContain(Drops, static drop => drop.res.id == "surgeon_mistake");
    }

    /// <summary>
    /// One cut has to settle it, so the steadiness is set far to either side: -4 must slip and 4
    /// must not.
    /// </summary>
    [Theory]
    [InlineData(-4, true)]
    [InlineData(4, false)]
    public void A_slip_is_told_over_the_table(int steadiness, bool slips)
    {
        Keeper.SetParam("steady_hand", steadiness);
        Cut(LayOut().Table, "heart");
        var texts = GUIElements.me.effect_bubbles.Node.GetAllBelow<EffectBubbleGUI>();
        Assert.Equal(slips, texts.Exists(static bubble => bubble.label.Text.StartsWith("Slip of the knife", StringComparison.Ordinal)));
    }

    [Theory]
    [InlineData("soul_extractor")]
    [InlineData("soul_extractor_3")]
    [InlineData("mf_crematorium")]
    [InlineData("autopsi_table")]
    [InlineData("mf_balsamation_1")]
    [InlineData("zombie_crafting_table")]
    [InlineData("corpse_bed_1")]
    public void Who_is_laid_down_is_seen_there(string place)
    {
        var table = Place(place, 0, 1);
        // Stations have differing numbers of sprites of their own, so they are counted before the
        // body is laid down.
        var seen = table.Node.GetAllBelow<SpriteView>().Count;
        // The keeper walks up to the station first; the body is put on his shoulders only then,
        // and E lays it down.
        Hold(Key.W, 0.3f);
        Keeper.components.character.SetOverheadItem(MainGame.me.save.GenerateBody(1, 1));
        Tap(Key.E);
        Headless.Seconds(0.5f);
        Assert.Equal((1, seen + 1), (table.data.GetTotalCount("body"), table.Node.GetAllBelow<SpriteView>().Count));
    }

    [Fact]
    public void The_pyre_is_ordered_for_one_guest()
    {
        var pyre = Place("mf_crematorium", 0, 2);
        pyre.data.AddItem(MainGame.me.save.GenerateBody(1, 1)!);
        Keeper.AddToInventory("coal", 6);
        Hands.Use(pyre);
        foreach (var key in (Key[])[Key.DownArrow, Key.RightArrow, Key.Return]) Tap(key);
        // Two of the six coals are gone, the price of a single order.
        Assert.Equal((true, 4), (pyre.components.craft.is_crafting, Count("coal")));
    }

    [Fact]
    public void The_table_names_what_the_keeper_himself_has_left_inside()
    {
        var (table, guest) = LayOut();
        foreach (var part in (string[])["balm_cedar", "surgeon_mistake", "sin_shard_body_part"]) guest.inventory.Add(new(part, 1));
        Hands.Use(table);
        var shown = GUIElements.me.autopsy!.Node.GetAllBelow<BaseItemCellGUI>().ConvertAll(static cell => cell.item_id);
        Assert.Contains("balm_cedar", shown);
        Assert.Contains("surgeon_mistake", shown);
        // Exactly one part may be hidden behind the unknown cell; the balm and the mistake are
        // named openly.
        Assert.Single(shown, "unknown_body_part");
    }

    /// <summary>
    /// Lays the miller on a new table. The guest is read back from the table, so callers look at
    /// the item the crafts there work on.
    /// </summary>
    private static (WorldGameObject Table, Item Guest) LayOut()
    {
        var table = Place("autopsi_table", 0, 1);
        table.data.AddItem(GameBalance.me.GetData<BodyDefinition>("body_miller")!.GenerateBodyItem());
        return (table, table.GetBodyFromInventory()!);
    }

    /// <summary>
    /// Cuts one part out the long way: opens the window, chooses the part's cell, confirms with
    /// Return and works until the craft is over. The window must show the part, or the lookup
    /// fails.
    /// </summary>
    private static void Cut(WorldGameObject table, string part)
    {
        Hands.Use(table);
        Fingers.Choose(GUIElements.me.autopsy!.Node.GetAllBelow<BaseItemCellGUI>().Find(cell => cell.item_id == part)!.gamepad_item!);
        Headless.Seconds(0.5f);
        Tap(Key.Return);
        Hands.Work(table, () => !table.components.craft.is_crafting);
    }

    /// <summary>
    /// Opens the picker from a cell and takes the first offered item that fits. The pauses let the
    /// windows settle before they are pressed. The item must be selectable, and the picker must
    /// close after the choice.
    /// </summary>
    private static void Pick(BaseItemCellGUI cell, Func<Item, bool> wanted)
    {
        Headless.Seconds(0.4f);
        cell.OnPressed(by_gamepad: false);
        var picker = GUIElements.me.resource_picker;
        Assert.True(picker.is_shown);
        Headless.Seconds(0.4f);
        var thing = picker.Node.GetAllBelow<BaseItemCellGUI>().First(offered => offered.item is { } item && !offered.id_empty && wanted(item));
        Assert.False(thing.is_inactive_state, $"{thing.item_id} can't be chosen");
        thing.OnOver(by_gamepad: false);
        thing.OnPressed(by_gamepad: false);
        Assert.False(picker.is_shown);
    }

    /// <summary>
    /// The handler is called directly, past the input, so whether the button is usable has to be
    /// asked first.
    /// </summary>
    private static void Press(Button button)
    {
        Assert.True(button.Usable);
        button.Get<GamepadSelectableButton>()!.OnButtonSelect();
    }

    /// <summary>
    /// Ends the craft without waiting: progress is set to full and the completion is called by
    /// hand. A craft must be running, which also proves that the window really started one. The
    /// frames afterwards let its results appear.
    /// </summary>
    private static void Finish(WorldGameObject station)
    {
        var work = station.components.craft;
        Assert.True(work.is_crafting);
        station.progress = 1;
        work.ProcessFinishedCraft();
        Headless.Frames(3);
    }

    /// <summary>
    /// Puts what lies about into the keeper's inventory without his walking there. Tech points and
    /// drops already collected are passed over. The array is a snapshot, because destroying drops
    /// may change the list during the loop.
    /// </summary>
    private static void Collect()
    {
        foreach (var drop in Drops.ToArray().Where(static drop => drop != null && !drop.is_collected && !drop.res.is_tech_point))
        {
            Keeper.data.AddItem(drop.res);
            drop.Node.Destroy();
        }
        Headless.Frames(2);
    }
}
