/*
 * Runs the tavern through its flow scripts and checks guests, chairs, stock and money against each
 * other. Open builds the house and places the barman, and Fill then calls guests in; tests about
 * guests need both, in that order. Scripts need game time to take effect, so nearly every call is
 * followed by a wait in seconds or frames. The tests share no state of their own: engine and
 * tagged objects are looked up afresh from the running game.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>The Patient Horse from the deed in the pocket to the money in the hat.</summary>
public sealed class InnTests : KeeperFixture
{
    /// <summary>
    /// Read from the save at each use, so it still points at the right engine after a test has
    /// saved and returned.
    /// </summary>
    private static PlayersTavernEngine Inn => MainGame.me.save.players_tavern_engine;
    /// <summary>
    /// A missing tag is not reported here; it shows as a null reference where the result is used.
    /// </summary>
    private static WorldGameObject Tagged(string tag) => WorldMap.GetWorldGameObjectByCustomTag(tag)!;

    /// <summary>Builds it, sets Old Sheaf behind the bar and fills the rack.</summary>
    private static void Open(int beers)
    {
        // The scripts below do nothing useful for a test unless the engine is switched on first.
        FlowScriptEngine.SetEnabled(true);
        var yard = Keeper.Node.Position;                        // an empty one
        GS.RunFlowScript("halt_opens");
        Headless.Seconds(2);
        // The opening script may leave him elsewhere, so he is put back before the barman comes.
        Keeper.Node.Position = yard;
        // The rack is stocked before the barman is placed. With 0 it stays empty, for the test of
        // a house without drink.
        if (beers > 0) Tagged("tavern_cellar_rack").data.AddItem("cup_beer:1", beers);
        GS.RunFlowScript("on_barman_placed");
        Headless.Seconds(3);
        Keeper.Node.Position = Spot * SnorvConsts.GRID_SIZE;                // the roof had been shown to him from the road
        CameraTools.MoveToPos(Keeper.Node.Position);
        Headless.Seconds(1);
    }

    private static void Fill()
    {
        // One run need not bring a guest, so there are up to eight, each with 12 seconds to walk
        // in and sit down. It does not check that six came; a test that depends on the number
        // asserts it.
        for (var i = 0; i < 8 && Inn.visitors.Count < 6; i++)
        {
            GS.RunFlowScript("inn_visitors");
            Headless.Seconds(12);
        }
    }

    [Fact]
    public void The_ruin_makes_room_and_a_barman_with_beer_opens()
    {
        Open(0);
        Assert.Equal("players_tavern_front", Tagged("players_tavern").obj_id);
        Assert.DoesNotContain(WorldMap.objs, static wgo => wgo.obj_id is "bush_2" or "tree_tiny_1" or "tree_tiny_2" or "tree_3_1" && wgo.Node.LocalPosition.X > 216 && wgo.Node.LocalPosition.Y > -15);
        Assert.Equal(10, Inn.locks.Count);
        Assert.Equal(0, LookIntoCellar(2));
        var rack = Tagged("tavern_cellar_rack");
        // One cup is enough, and neither the kind of drink nor the kind of rack has to be the
        // usual one.
        WorldMap.SpawnWGO(MainGame.me.world_root, "tavern_cellar_rack_2", rack.Node.Position3).data.AddItem("cup_mead:1", 1);
        Assert.Equal(1, LookIntoCellar(3));
        Assert.Empty(Errors);

        // Runs the daily logic by hand for the given day, gives its script five frames, and reads
        // the answer from the keeper's parameter.
        static int LookIntoCellar(int day)
        {
            MainGame.me.save.day = day;
            MainGame.me.save.game_logics.GetLogicByID("inn_opens")!.Update();
            Headless.Frames(5);
            return Keeper.GetParamInt("halt_open");
        }
    }

    [Fact]
    public void Only_what_can_be_poured_looks_like_bottles_in_the_rack()
    {
        var rack = Place("tavern_cellar_rack", 0, 1);
        // The bone has to come first: nothing is taken out between the rounds, so mead put in
        // earlier would show the bottles in both.
        foreach (var (item, shows) in new[] { ("bone", false), ("cup_mead:1", true) })
        {
            rack.data.AddItem(item, 1);
            Headless.Frames(3);
            Assert.Equal(shows, rack.Node.GetBelow<DrinksRack>()!.bottles.ActiveSelf);
        }
    }

    [Fact]
    public void Who_is_carried_behind_the_bar_stays_there()
    {
        // Does not use Open, which would place the barman by script and leave nothing to carry.
        FlowScriptEngine.SetEnabled(true);
        GS.RunFlowScript("halt_opens");
        Headless.Seconds(2);
        var bar = Tagged("bar_barmens_place");
        Keeper.components.character.SetOverheadItem(new Item("bartender_doll"));
        bar.Interact(Keeper, true);
        Headless.Seconds(4);
        // The doll must leave his hands and become exactly one barman, or there would be two of
        // him or none.
        Assert.Null(Keeper.components.character.GetOverheadItem());
        Assert.Equal(1, Keeper.GetParamInt("barman_placed"));
        Assert.Single(WorldMap.GetWorldGameObjectsByObjId("npc_tavern_barman"));
        Assert.False(MainGame.me.save.IsCraftVisible(GameBalance.me.GetData<CraftDefinition>("bartender_doll")!));      // nobody needs a second one
        Assert.Empty(Errors);
    }

    /// <summary>The passage from the church's cellar: behind the fallen vault he stands in a niche, and without it at an open door.</summary>
    [Fact]
    public void Nobody_walks_round_the_fallen_vault_nor_into_what_is_left_of_it()
    {
        var vault = WorldMap.GetWorldGameObjectByObjId("blockage_H_high")!;
        // A third of a grid step below the vault, which is where the niche is.
        var behind = vault.pos + new Vector2(0, -0.33f) * SnorvConsts.GRID_SIZE;
        CameraTools.MoveToPos(behind);
        Assert.InRange(WalksAside(), 0, 50);
        vault.DestroyMe();
        Headless.Frames(3);
        // The same walk from the same spot now has to get at least three times as far, which it
        // would not if something solid were left behind.
        Assert.InRange(WalksAside(), 150, 300);

        float WalksAside()
        {
            // Goes back to the start each time, so that the two distances can be compared.
            Keeper.Node.Position = behind;
            Input.Hold(Key.D);
            Headless.Seconds(0.8f);
            Input.Release(Key.D);
            return Keeper.pos.X - behind.X;
        }
    }

    [Fact]
    public void It_sells_as_many_as_the_room_is_worth_and_pays_once()
    {
        // Far more beer than the room is worth, so that the room sets the limit and not the stock.
        Open(50);
        var (rack, box) = (Tagged("tavern_cellar_rack"), Tagged("tavern_cashbox"));
        var worth = (int)WorldZone.GetZoneByID("players_tavern")!.GetTotalQuality();
        Assert.Equal(8, worth);                                 // four tables
        GS.RunFlowScript("inn_sales");
        Headless.Frames(5);
        // With a worth of 8, 42 of the 50 beers remain and the box holds 8 times 0.3, that is 2.4.
        Assert.Equal(50 - worth, rack.data.GetItemsCount("cup_beer:1"));
        Assert.Equal(worth * 0.3f, box.data.money, 0.001f);
        var purse = Keeper.data.money;
        GUIElements.me.pray_report!.OpenTavernCashbox(box);
        // The second opening finds the box already emptied and must add nothing to the purse.
        GUIElements.me.pray_report!.OpenTavernCashbox(box);
        Assert.Equal(purse + (worth * 0.3f), Keeper.data.money, 0.001f);
        Assert.Empty(Errors);
    }

    [Fact]
    public void Merrin_accounts_for_each_kind_of_crate_also_when_he_had_none()
    {
        var pallet = Place("merrin_pallet", 2, 0);
        // The other kinds are left unset, and each must still have its row with a 0.
        pallet.SetParam("gold_crates_sold", 2);
        var report = GUIElements.me.pray_report!;
        report.OpenMerchantTraidingResult(pallet);
        var rows = report.rows_table.Node.GetAllBelow<PrayReportItemGUI>().SkipLast(1);         // the money
        // The number is the first word of a row's text, so the rest of the text does not matter
        // here.
        Assert.Equal(["0", "0", "0", "2", "0"], rows.Select(static row => row.value!.Text.Split(' ')[0]));
    }

    [Fact]
    public void Six_guests_sit_down_and_still_do_after_a_save()
    {
        Open(5);
        Fill();
        Assert.Equal(6, Inn.visitors.Count);
        // A chair is locked for each guest, and the two counts have to agree before and after
        // loading.
        Assert.Equal(6, Inn.locks.Count(static place => place.is_locked));
        SaveLeaveAndReturn();
        Assert.Equal(6, Inn.visitors.Count);
        // Six guests and six locked chairs become five once the engine has gone through them
        // again.
        Inn.visitors[0].DestroyMe();
        Inn.Init();                                             // as after loading: who is gone for good has no chair
        Assert.Equal(5, Inn.locks.Count(static place => place.is_locked));
        Assert.Empty(Errors);
    }

    [Fact]
    public void Who_was_going_home_when_the_game_was_saved_does_not_wait_at_the_door()
    {
        Open(5);
        Fill();
        // Runs the script in steps of half a second, so that the save falls while the first guest
        // is still on his way.
        for (var i = 0; i < 90 && !Inn.visitors[0].IsMoving(); i++)
        {
            GS.RunFlowScript("inn_visitors");
            Headless.Seconds(0.5f);
        }
        SaveLeaveAndReturn();
        Headless.Seconds(10);
        var door = WorldMap.GetGDPointByGDTag("players_tavern_d")!.Node.Position;
        // Someone walking past the door is allowed; someone standing still within 50 units of it
        // is not.
        Assert.DoesNotContain(Inn.visitors, visitor => !visitor.IsMoving() && Vector2.Distance(visitor.pos, door) < 50);
    }

    [Fact]
    public void A_rat_from_the_cellar_is_in_ordinary_spirits_in_his_pocket_too()
    {
        FlowScriptEngine.SetEnabled(true);
        Place("rat_hole", 0, 0.8f);
        // Turns him towards the hole above him, so that the key finds it.
        Hold(Key.W, 0.2f);
        Tap(Key.E);
        Assert.True(Headless.Until(static () => Count("rat") == 1, 10));
        // The rat carries its state as an item inside itself, and there must be exactly one.
        Assert.Equal("rat_status:normal", Assert.Single(Keeper.GetItemById("rat")!.inventory).id);
    }

    [Fact]
    public void Who_came_first_goes_home_and_leaves_his_chair_to_the_next()
    {
        Open(5);
        Fill();
        var first = Inn.visitors[0];
        // The variable is never set again, so the comparison with null turns true when the guest's
        // object is destroyed. That is also why the check below uses == and not Assert.Null, which
        // looks at the reference alone.
        for (var i = 0; i < 60 && first != null; i++)
        {
            GS.RunFlowScript("inn_visitors");
            Headless.Seconds(12);
        }
        Assert.True(first == null);
        Assert.Equal(Inn.visitors.Count, Inn.locks.Count(static place => place.is_locked));
        // A chair that stayed locked behind him would show up in the equality above; this shows
        // that the freed place is also taken again.
        Fill();
        Assert.Equal(6, Inn.visitors.Count);
        Assert.Empty(Errors);
    }

    [Fact]
    public void Who_is_on_his_way_home_when_an_evening_begins_is_gone_after_it()
    {
        Open(5);
        Fill();
        var first = Inn.visitors[0];
        // Steps of three frames catch him soon after he gets up, long before he reaches the door.
        for (var i = 0; i < 200 && !first.IsMoving(); i++)
        {
            GS.RunFlowScript("inn_visitors");
            Headless.Frames(3);
        }
        Inn.TemporarilyRemoveVisitors();
        Inn.PlaceVisitorsBackAfterEvent();
        Headless.Frames(3);
        // He was already leaving, so he must not be put back with the others when the evening is
        // over.
        Assert.True(first == null);
        Assert.Equal((5, 5), (Inn.visitors.Count, Inn.locks.Count(static place => place.is_locked)));
        // Leaves time for anyone who might still turn up or walk off late.
        Headless.Seconds(40);
        Assert.Equal(5, Inn.visitors.Count);
        Assert.Empty(Errors);
    }

    [Theory]
    [InlineData("inn_wake", "cup_beer:1", 70, 60)]
    [InlineData("inn_yarns", "bread", 95, 80)]
    [InlineData("inn_songs", "pumpkin_tart:2", 140, 120)]
    public void An_evening_sells_what_suits_it_and_everybody_goes_home(string evening, string food, int most, float good)
    {
        Open(5);
        Fill();
        var sheaf = WorldMap.GetWorldGameObjectByObjId("npc_tavern_barman")!;
        // Ten more than the evening can sell, so the stock does not limit it and exactly ten must
        // be left.
        sheaf.data.AddItem(food, most + 10);
        var purse = Keeper.data.money;
        GS.RunFlowScript(evening);
        Headless.Seconds(60);
        // The evening ends when its report is closed, so the guests and the parameter are checked
        // after this.
        GUIElements.me.tavern_event_report!.Hide();
        Headless.Seconds(10);
        Assert.Equal(10, sheaf.data.GetItemsCount(food));
        // Five per cent below the most still has to lie above the good mark: 66.5 over 60, 90.25
        // over 80, 133 over 120.
        Assert.True(most * 0.95f > good);
        Assert.True(Keeper.data.money > purse + 10);
        // The lookup can give null when nobody carries the tag, which counts as empty.
        Assert.Empty(WorldMap.GetWorldGameObjectsByCustomTag("npc_event_visitor", false) ?? []);
        Assert.Equal((6, 0), (Inn.visitors.Count, Keeper.GetParamInt("inn_evening")));
        Assert.All(Inn.visitors, static guest => Assert.True(guest.Node.LocalPosition.Y > -95));
        Assert.Empty(Errors);
    }

    /// <summary>He presses on without reading, and still has his evening.</summary>
    [Fact]
    public void Who_invites_people_to_an_empty_larder_is_shown_it_first()
    {
        Open(5);
        var bar = WorldMap.GetWorldGameObjectByObjId("bar_served")!;
        // One grid step below the bar, from where holding W turns him to it.
        Keeper.Node.Position = bar.pos - new Vector2(0, SnorvConsts.GRID_SIZE);
        CameraTools.MoveToPos(Keeper.pos);
        Headless.Seconds(1);
        Hold(Key.W, 0.2f);
        Tap(Key.E);
        Headless.Seconds(1);
        Assert.Equal("npc_tavern_barman", Conversation.partner?.obj_id);
        Assert.True(Headless.Until(static () => MultiAnswerGUI.HasVisibleChoices, 10));
        // Moves down from the first answer to the second.
        Tap(Key.S);
        // The number of lines to press through is left open: he goes on until the chest window
        // shows, at most twelve times.
        for (var i = 0; i < 12 && !GUIElements.me.chest!.is_shown; i++)
        {
            Tap(Key.E);
            Headless.Seconds(0.8f);
        }
        Assert.True(GUIElements.me.chest!.is_shown);
        // Being shown the larder must not use up the evening.
        Assert.Equal(0, Keeper.GetParamInt("next_evening"));
        Assert.Empty(Errors);
    }

    /// <summary>Cheese first: then it runs, and whoever wins takes the hat twice.</summary>
    [Fact]
    public void A_rat_that_was_fed_races_against_three_of_Tibs()
    {
        Open(5);
        GS.RunFlowScript("inn_race");
        Assert.True(Headless.Until(static () => SpeechBubbleGUI.all.Values.Any(static bubble => bubble.label.Text == NQL.L("rat_race_no_cage")), 5));
        // The refusal has to be gone before the script is run again with a cage in place.
        Assert.True(Headless.Until(static () => SpeechBubbleGUI.all.Count == 0, 30));
        var cage = Place("rat_cell", 0, 0.8f);
        cage.AddToInventory(new Item("rat", 1) { inventory_size = 9 });
        GS.RunFlowScript("inn_race");
        Headless.Seconds(3);
        // A rat that has not been fed does not race, and the attempt does not cost him the
        // evening.
        Assert.Equal(0, Keeper.GetParamInt("next_evening"));
        Keeper.AddToInventory("rat_buff_cheese", 1);
        cage.components.craft.Craft(GameBalance.me.GetData<CraftDefinition>("rat:cheese")!);
        Hold(Key.W, 0.2f);
        // The craft above merely starts the work; holding F beside the cage does it.
        Hold(Key.F, 8);
        Assert.NotNull(RatRace.FindTrainedRat());
        GS.RunFlowScript("inn_race");
        Assert.True(Headless.Until(static () => MainGame.me.world_root!.GetBelow<RatRace>() is not null, 30));
        Headless.Frames(2);
        // Read while the race is on, because the parameter is back at 0 by the end. The purse is
        // also noted here, before anything is paid out.
        var is_won = Keeper.GetParamInt("rat_race_double_money") == 1;
        var purse = Keeper.data.money;
        Assert.True(Headless.Until(static () => GUIElements.me.tavern_event_report!.is_shown, 60));
        GUIElements.me.tavern_event_report!.Hide();
        Assert.True(Headless.Until(static () => Keeper.GetParamInt("inn_evening") == 0, 30));
        // The hat brings 9, and 18 when his own rat wins.
        Assert.Equal(purse + (is_won ? 18 : 9), Keeper.data.money, 0.001f);
        Assert.Equal(0, Keeper.GetParamInt("rat_race_double_money"));
        Assert.Empty(Errors);
    }

    /// <summary>Nothing more can be made of the last front: it shows what it is worth, and no tool.</summary>
    [Fact]
    public void What_is_made_good_stops_telling_of_the_work()
    {
        Open(5);
        var front = Place("players_tavern_front_5", 0, 0.8f);
        foreach (var (item, count) in new[] { ("ingot_metal", 6), ("wooden_beam", 4), ("rope", 2) }) Keeper.AddToInventory(item, count);
        Wear("hammer_1");
        MainGame.me.save.UnlockCraft("inn_front_6");
        // Starts the work, for which he needs the materials, the hammer and the unlocked craft; it
        // is finished by holding F below.
        Assert.True(front.components.craft.CraftAsPlayer(GameBalance.me.GetData<CraftDefinition>("inn_front_6")!));
        Hold(Key.W, 0.2f);
        Hold(Key.F, 20);
        // The front is changed in place, so the same object now has the new id and its bubble can
        // be checked.
        Assert.Equal("players_tavern_front_6", front.obj_id);
        Assert.DoesNotContain(front.bubble.data_list, static line => line.widget_id is not BubbleWidgetData.WidgetID.Quality);
        Assert.Empty(Errors);
    }

    [Fact]
    public void What_the_oven_bakes_is_there_for_the_next_evening()
    {
        Open(5);
        var oven = Place("tavern_oven", 0, 3);
        Keeper.AddToInventory("flour", 2);
        Keeper.AddToInventory("water", 1);
        Assert.True(oven.components.craft.CraftAsPlayer(GameBalance.me.GetData<CraftDefinition>("bread")!));
        // The oven works without a key being held, and its two loaves must end up with the barman,
        // who serves them, and not with the keeper.
        Assert.True(Headless.Until(static () => WorldMap.GetWorldGameObjectByObjId("npc_tavern_barman")!.data.GetItemsCount("bread") == 2, 30));
        Assert.Empty(Errors);
    }

    [Fact]
    public void The_boards_of_a_kitchen_that_is_taken_down_are_not_served_to_guests()
    {
        Open(5);
        var kitchen = Place("tavern_kitchen", 0, 0.8f);
        Wear("hammer_1");
        kitchen.MarkForRemoval();
        Hold(Key.W, 0.2f);
        // Stops as soon as the kitchen is destroyed, which makes the comparison with null true, so
        // that he does not go on working at nothing.
        for (var i = 0; i < 3 && kitchen != null; i++) Hold(Key.F, 6);
        Assert.True(kitchen == null);
        Assert.True(Headless.Until(static () => Count("wooden_plank") == 3, 5));
        // What the barman holds is what guests are served, so the planks have to go to the keeper.
        Assert.Empty(WorldMap.GetWorldGameObjectByObjId("npc_tavern_barman")!.data.inventory.FindAll(static item => item.id == "wooden_plank"));
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_guest_who_was_spoken_to_turns_back_to_his_table()
    {
        Open(5);
        Fill();
        foreach (var guest in Inn.visitors)
        {
            var face = guest.components.character;
            // A seated guest faces his table, so this is the direction he has to come back to.
            var table = face.anim_direction;
            // Stands on the side away from the table: above a guest who looks down, below any
            // other. Otherwise the guest would not have to turn, and the first wait would fail.
            Keeper.Node.Position = guest.pos + new Vector2(0, table == Direction.Down ? 80 : -80);
            CameraTools.MoveToPos(Keeper.pos);
            Headless.Frames(5);
            guest.Interact(Keeper, true);
            Assert.True(Headless.Until(() => face.anim_direction != table, 2));
            Assert.True(Headless.Until(() => face.anim_direction == table, 20));
        }
        Assert.Empty(Errors);
    }
}
