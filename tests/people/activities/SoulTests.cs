/*
 * Follows souls through the healer's ring, the extractor's glass and the window of the beasts, and
 * checks what the keeper gets for it: shards, gratitude and words. Most tests place the furniture,
 * put a soul, a body or organs straight into its inventory, and then work through the window or
 * the keys. What the keeper has heard and unlocked is kept as parameters on him and on the
 * furniture, so these are set before a window or script reads them. Scripts are switched on where
 * a soul has to speak or a scene has to play.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests;

public sealed class SoulTests : KeeperFixture
{
    /// <summary>
    /// Looked up at each use, so a test that leaves the game and returns gets the window that is
    /// there now.
    /// </summary>
    private static SoulHealerGUI Window => GUIElements.me.soul_healer_gui!;

    /// <summary>Fitting organs keep what the glass has left of him; those of the right kind without skulls cost half a soul.</summary>
    [Theory]
    [InlineData(1, 0.8f, 14f)]
    [InlineData(0, 0.3f, 11.5f)]
    public void A_soul_is_healed_by_organs_that_know_it(int skulls, float left, float thanks)
    {
        FlowScriptEngine.SetEnabled(true);
        var healer = Place("soul_healer", 0, 3);
        foreach (var fault in (string[])["greed", "sloth", "envy"]) healer.SetParam($"is_{fault}_unlocked", 1);
        var soul = GameBalance.me.GetData<SoulDefinition>("elder_sister")!.GenerateSoulItem();
        // The generated soul is given a fixed id and durability, so that the expected numbers do
        // not hang on how it was made.
        soul.SetItemID("soul_2");
        soul.durability = 0.8f;
        // The soul has an index of its own in the inventory, apart from the organs, and FindSoul
        // is asked for it later.
        healer.data.AddItemByIndex(soul, SoulHealingWidget.SOUL_ITEM_IN_INVENTORY_INDEX);
        Window.Open(healer);
        // A soul without organs cannot be healed yet.
        Assert.False(Window.soul_healing_widget.is_heal_button_interactive);
        healer.data.AddItemByIndex(Organ("brain", skulls), 1);
        healer.data.AddItemByIndex(Organ("intestine", skulls), 2);
        // The organs went into the data while the window was open, so it has to be told to look
        // again before the rate and the button are right.
        Window.Redraw();
        Assert.Equal(skulls, Window.sins_heal_rate);
        Window.soul_healing_widget.OnStartHealButtonPressed();
        Assert.False(Window.is_shown);
        // With a rate of 1 the soul keeps its 0.8. With a rate of 0 the two organs cost it 0.5,
        // which leaves 0.3.
        Assert.Equal(left, SoulHealingWidget.FindSoul(healer)!.durability, 0.001f);
        Assert.Equal(0, healer.data.GetTotalCount("brain", true));

        Assert.True(Headless.Until(static () => Keeper.GetParamInt("souls_heard") == 1, 60));
        Assert.True(Headless.Until(() => SoulHealingWidget.FindSoul(healer) is null, 20));
        Headless.Seconds(2);
        // Both rows fit ten and five times what is left of him: 10 + 5 * 0.8 = 14, and 10 + 5 *
        // 0.3 = 11.5. The shards are two in either case.
        Assert.Equal(thanks, Keeper.GetParam("gratitude_points"), 0.01f);
        Assert.Equal(2, CountEverywhere("sin_shard"));
        Assert.Empty(Errors);
    }

    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 0)]
    public void A_soul_that_is_taken_out_from_afar_stays_there(bool from_afar, int in_pockets)
    {
        var healer = WorldMap.SpawnWGO(MainGame.me.world_root, "soul_healer", WorldMap.GetWorldGameObjectByObjId("souls_builddesk")!.Node.Position3);
        healer.data.AddItemByIndex(new Item("soul_1", 1), SoulHealingWidget.SOUL_ITEM_IN_INVENTORY_INDEX);
        Headless.Frames(5);
        // The window is opened under this switch, and it decides where the soul goes: into the
        // pockets, or into some store of the world.
        GlobalCraftControlGUI.is_global_control_active = from_afar;
        Window.Open(healer);
        Headless.Frames(3);
        Fingers.Choose(Window.soul_healing_widget.Node.GetBelow<BaseItemCellGUI>()!.gamepad_item!);
        Assert.Null(SoulHealingWidget.FindSoul(healer));
        // The second count guards against a soul that is lost or doubled: from afar the pockets
        // are empty, yet there is still one.
        Assert.Equal((in_pockets, 1), (Count("soul_1"), CountEverywhere("soul_1")));
    }

    [Fact]
    public void The_glass_draws_a_shard_from_an_abbot_once()
    {
        FlowScriptEngine.SetEnabled(true);
        var glass = Place("soul_extractor", 0, 1);
        glass.data.AddItem(GameBalance.me.GetData<BodyDefinition>("body_abbot")!.GenerateBodyItem());
        Hold(Key.W, 0.3f);
        for (var attempt = 0; attempt < 2; attempt++)
        {
            Tap(Key.E);
            // The same plank serves both rounds, so its label tells which work is on offer: first
            // the shard is drawn, then the soul is let out.
            var plank = Assert.IsType<SoulExtractorGUI>(BaseGUI.active_gui).Node.Find("let out")!;
            Assert.Equal(NQL.L(attempt == 0 ? "extract" : "let_soul_out"), plank.GetBelow<Label>()!.Text);
            Fingers.Choose(plank.Get<GamepadNavigationItem>()!);
            Fingers.HoldUntil(Key.F, () => !glass.components.craft.is_crafting, 40);
            Headless.Seconds(2);
            // One shard after the first round and still one after the second, so letting the soul
            // out gives none.
            Assert.Equal(1, CountEverywhere("sin_shard"));
        }
        Assert.Empty(Errors);
    }

    [Theory]
    [InlineData("soul_extractor", "restless_1", "restless_2")]
    [InlineData("autopsi_table", "heart", "brain")]
    public void A_table_shows_a_part_as_what_it_has_turned_out_to_be(string table_id, string part, string really)
    {
        var (table, definition) = (Place(table_id, 0, 1), GameBalance.me.GetData<ItemDefinition>(part)!);
        var body = new Item("body", 1) { inventory = [new(part, 1)] };
        table.data.AddItem(body);
        // This definition is shared by all items of its kind. The replacement is set for the
        // opening of the window only and taken away before anything is asserted.
        definition.item_replace = new() { player_flag = "knows_better", replace_id = really };
        Keeper.SetParam("knows_better", 1);
        GUIElements.me.OpenCraftGUI(table);
        definition.item_replace = null;
        // The id has changed in the body itself and not only in what the window draws, as it is
        // read from the table's inventory after the rule is gone.
        Assert.Equal(really, table.GetBodyFromInventory()!.inventory[0].id);
    }

    /// <summary>The second row stands between the places of the first.</summary>
    [Fact]
    public void Arrows_go_through_all_faults_before_they_come_to_the_soul()
    {
        var healer = Place("soul_healer", 0, 3);
        // The keys use small letters, so the names of the faults are lowered first. With all of
        // them unlocked both rows can be walked.
        foreach (var fault in Enum.GetNames<SinItem.ItemType>()) healer.SetParam($"is_{fault.ToLowerInvariant()}_unlocked", 1);
        Window.Open(healer);
        var faults = Window.Node.GetAllBelow<SinItem>();
        var controller = Window.gamepad_controller!;
        controller.Enable();
        controller.ReinitItems(false);
        // The upper row is whatever stands highest, so the test needs no list of names. Each of
        // its faults is a start of its own.
        foreach (var upper in faults.Where(fault => fault.Node.LocalPosition.Y == faults.Max(static other => other.Node.LocalPosition.Y)))
        {
            controller.SetFocusedItem(upper.item_cell_gui.gamepad_item!);
            controller.Navigate(Direction.Down);
            // The first step must reach another fault; focus that stays on the upper one would not
            // count. The second must leave the faults altogether.
            Assert.Contains(faults, fault => fault != upper && fault.item_cell_gui.gamepad_item!.is_focused);
            controller.Navigate(Direction.Down);
            Assert.DoesNotContain(faults, static fault => fault.item_cell_gui.gamepad_item!.is_focused);
        }
    }

    /// <summary>He has finished while nobody was there, and the game was left. He still wants to say it.</summary>
    [Fact]
    public void A_soul_waits_with_its_last_words()
    {
        FlowScriptEngine.SetEnabled(true);
        var healer = Place("soul_healer", 0, 3);
        healer.SetParam("is_greed_unlocked", 1);
        var soul = GameBalance.me.GetData<SoulDefinition>("spoon_taker")!.GenerateSoulItem();
        soul.SetItemID("soul_1");
        healer.data.AddItemByIndex(soul, SoulHealingWidget.SOUL_ITEM_IN_INVENTORY_INDEX);
        healer.data.AddItemByIndex(Organ("flesh:flesh", 1), 0);
        Window.Open(healer);
        Window.soul_healing_widget.OnStartHealButtonPressed();
        // Sixty tiles away he is out of hearing, so the healing ends with nobody there to be
        // spoken to.
        Keeper.Node.Position += new System.Numerics.Vector2(60 * SnorvConsts.GRID_SIZE, 0);
        Headless.Seconds(30);
        SaveLeaveAndReturn();
        // He comes back to the place, but being near is not enough: nothing has been heard until
        // the window is opened.
        Keeper.Node.Position = Spot * SnorvConsts.GRID_SIZE;
        Headless.Seconds(1);
        Assert.Equal(0, Keeper.GetParamInt("souls_heard"));
        // The healer is searched for again, because the world was loaded anew and the object from
        // before is no longer part of it.
        Window.Open(WorldMap.GetWorldGameObjectByObjId("soul_healer")!);
        Assert.True(Headless.Until(static () => Keeper.GetParamInt("souls_heard") == 1, 30));
        Headless.Seconds(1);
        Assert.Equal(1, CountEverywhere("sin_shard"));
        Assert.Empty(Errors);
    }

    /// <summary>From the ring of an older game, which could be taken down around him. The other one waits for his turn.</summary>
    [Fact]
    public void A_healed_soul_in_a_pocket_is_taken_back_by_the_ring()
    {
        FlowScriptEngine.SetEnabled(true);
        Place("soul_healer", 0, 1);
        // Two sins and one give three shards in all, which is checked once both souls are through.
        foreach (var sins in (int[])[2, 1])
        {
            var soul = new Item("soul_healed", 1) { durability = 0.7f };
            soul.SetParam(SoulsHelper.SOULS_SINS_COUNT_RES, sins);
            Keeper.data.AddItem(soul);
        }
        Hold(Key.W, 0.3f);
        for (var heard = 1; heard <= 2; heard++)
        {
            Tap(Key.E);
            Assert.True(Headless.Until(() => Keeper.GetParamInt("souls_heard") == heard, 10));
            Headless.Seconds(8);
            // One press takes one soul: after the first the other is still in the pocket, after
            // the second none is left.
            Assert.Equal(2 - heard, CountEverywhere("soul_healed"));
        }
        Assert.Equal(3, CountEverywhere("sin_shard"));
        // With no healed soul in the pockets, the same key opens the ring's window as usual.
        Tap(Key.E);
        Assert.True(Window.is_shown);
        Assert.Empty(Errors);
    }

    [Fact]
    public void The_glass_lets_one_soul_out_and_the_body_rests()
    {
        FlowScriptEngine.SetEnabled(true);
        var glass = Place("soul_extractor", 0, 0.8f);
        var body = MainGame.me.save.GenerateBody(1, 1, 3, 3)!;
        // The body has to start dark, or the end of the test could not show that it has come to
        // rest.
        Assert.Equal(1, body.GetParam("dark"));
        // An id may carry a tail after a colon, so only the part before it is compared. These
        // organs must show red and white skulls, which tells that they know the soul.
        foreach (var organ in body.inventory.Where(static part => part.id.Split(':')[0] is "brain" or "intestine"))
            Assert.True(organ.GetRedSkullsValue() > 0 && organ.GetWhiteSkullsValue() > 0, $"{organ.id} did not know him");
        glass.data.AddItem(body);
        var window = GUIElements.me.soul_extractor_gui!;
        window.Open(glass);
        window.StartExtractionCraft();
        Assert.False(window.is_shown);
        // The work takes strength for as long as the key is held, so he begins with enough of it.
        Keeper.energy = 100;
        Hold(Key.W, 0.2f);
        Hold(Key.F, 25);
        Assert.True(Headless.Until(static () => CountEverywhere("soul_2") == 1, 20));
        Headless.Seconds(1);
        var rested = glass.GetBodyFromInventory()!;
        // The body has lost both its darkness and the part that held the soul.
        Assert.Equal((0f, null), (rested.GetParam("dark"), rested.GetItemOfType(ItemDefinition.ItemType.SoulBodyPart)));
        // Counted again after a further second, so a second soul that came late would be seen.
        Assert.Equal(1, CountEverywhere("soul_2"));
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_ring_that_is_built_late_has_heard_the_beasts_too()
    {
        FlowScriptEngine.SetEnabled(true);
        Keeper.SetParam("soul_tier", 2);
        // Both were heard before there was a ring to unlock anything in. The key for its building
        // has to make up for that.
        Keeper.SetParam("heard_osier", 1);
        Keeper.SetParam("heard_thorn", 1);
        var ring = Place("soul_healer", 0, 3);
        MainGame.me.save.quests.CheckKeyQuests("built_soul_healer");
        Assert.True(Headless.Until(() => ring.GetParam(SinItem.WRATH_KEY) == 1, 10));
        // Pride stays locked, so only what was heard is opened, and the tier rises from 2 to 3.
        Assert.Equal((1, 1, 0, 3), (ring.GetParam(SinItem.GREED_KEY), ring.GetParam(SinItem.GLUTTONY_KEY), ring.GetParam(SinItem.PRIDE_KEY), Keeper.GetParam("soul_tier")));
        Assert.Empty(Errors);
    }

    /// <summary>A shard fits once its beast has spoken; the magpie waits for nobody.</summary>
    [Fact]
    public void The_window_is_mended_beast_by_beast()
    {
        FlowScriptEngine.SetEnabled(true);
        var window = Place("beast_window", 0, 3);
        Keeper.AddToInventory("sin_shard", 4);
        Assert.Equal((1, ""), Mend("lit_magpie"));
        // Its beast has not spoken yet, so the pane stays dark and the number of lit ones stays at
        // 1.
        Assert.Equal((1, ""), Mend("lit_goose"));
        Keeper.SetParam("heard_lark", 1);
        Assert.Equal((2, "lit_goat"), Mend("lit_goat"));
        Keeper.SetParam("heard_osier", 1);
        Assert.Equal((3, "lit_goose"), Mend("lit_goose"));
        // Three of the four shards are in the window, and the refused attempt with the goose has
        // cost none.
        Assert.Equal(1, CountEverywhere("sin_shard"));
        Assert.Empty(Errors);

        (int Lit, string Pane) Mend(string pane)
        {
            window.AttachFlowScript("window_panel");
            var figure = Keeper.Node.Find("picture")!.Get<SpriteView>()!;
            // The name of the figure comes from the pane: lit_goat is looked for as
            // player_shard_goat. The pane's value is read after that wait, so it is still the old
            // one while the shard is held up.
            var (held, before) = (Headless.Until(() => figure.Sprite!.Name.StartsWith(pane.Replace("lit", "player_shard")), 2), window.GetParam(pane));
            Headless.Seconds(10);
            // Both must agree: a shard that is held up ends in a brighter pane, and without one
            // the pane does not change.
            Assert.Equal(held, window.GetParam(pane) > before);         // the shard takes the colour first
            // The magpie gives an empty name whatever its pane shows, so its row speaks only
            // through the number.
            return (Keeper.GetParamInt("window_lit"), window.GetParam(pane) == 1 && pane != "lit_magpie" ? pane : "");
        }
    }

    /// <summary>
    /// The toad is kept apart from the number of lit panes: five and the toad have a page of their
    /// own, and only six and the toad make the full seven.
    /// </summary>
    [Theory]
    [InlineData(0, 0, "look_window")]
    [InlineData(3, 0, "look_window_some")]
    [InlineData(6, 0, "look_window_six")]
    [InlineData(5, 1, "look_window_toad")]
    [InlineData(6, 1, "look_window_seven")]
    public void Who_looks_at_the_window_is_told_what_he_sees(int lit, int toad, string page)
    {
        FlowScriptEngine.SetEnabled(true);
        var window = Place("beast_window", 0, 3);
        window.SetParam("lit_toad", toad);
        Keeper.SetParam("window_lit", lit);
        if (lit == 6) Keeper.AddToInventory("sin_shard", 1);            // there is no pane left for it
        window.AttachFlowScript("window_panel");
        Assert.True(Headless.Until(static () => GUIElements.me.text_window.is_shown, 2));
        Assert.Equal(NQL.L(page), GUIElements.me.text_window.text.Text);
    }

    /// <summary>Whoever thinks better of it has his thanks back, as far as they are not worked off.</summary>
    [Theory]
    [InlineData(1, 1)]
    [InlineData(40, 0.5f)]                              // such work goes at an eighth of the pace
    public void Work_that_is_called_off_from_afar_gives_thanks_back(float seconds, float left)
    {
        var (grave, craft) = (Place("grave_ground", 0, 3), GameBalance.me.GetData<CraftDefinition>("gr_exhume")!);
        grave.AddToInventory("body", 1);
        Keeper.AddToInventory("candle", 2);
        // Counted with the two candles already in the pocket, so the same number at the end means
        // that the work gave back what it had taken.
        var candles = CountEverywhere("candle");
        Keeper.SetParam("gratitude_points", 20);
        var price = craft.gratitude_points_craft_cost.EvaluateFloat(Keeper);
        // Only the start of the work counts as done from afar, which makes it cost thanks. The
        // switch is off again before time passes.
        GlobalCraftControlGUI.is_global_control_active = true;
        Assert.True(grave.components.craft.CraftAsPlayer(craft));
        GlobalCraftControlGUI.is_global_control_active = false;
        Headless.Seconds(seconds);
        // The whole price is gone from the start, however long the work has run.
        Assert.Equal(20 - price, Keeper.gratitude_points);
        grave.components.craft.Cancel();
        // After one second nearly the whole price returns. Forty seconds at an eighth of the pace
        // are five of plain work, and half of it returns.
        Assert.Equal(20 - price + (price * left), Keeper.gratitude_points, 0.6f);
        Assert.Equal(candles, CountEverywhere("candle"));
        Assert.Empty(Errors);
    }

    /// <summary>
    /// Gives an organ exactly the wanted number of red and of white skulls, by setting the
    /// difference to what it has: an organ with 2 red that should have 1 gets -1.
    /// </summary>
    private static Item Organ(string id, int skulls)
    {
        var organ = new Item(id, 1);
        organ.SetParam("bp_minus_mod", skulls - organ.GetRedSkullsValue());
        organ.SetParam("bp_plus_mod", skulls - organ.GetWhiteSkullsValue());
        return organ;
    }
}
