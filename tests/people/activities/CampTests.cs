/*
 * Plays the refugee camp through its scripts, crafts, quests and saves. The constructor switches
 * flow scripts on and runs camp_first, which leaves three residents and eight more in
 * refugee_to_spawn_ordered_list; Come brings the next from that list, and many tests call it until
 * the list is empty. Camp, Larder and Happiness look into the running game at each use, so they
 * still hold after SaveLeaveAndReturn, while a world object kept in a local has to be looked up
 * again. Tests wait with Headless.Seconds, Headless.Until or PassDays, as scripts and walks need
 * game time.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>Ferring Field as the story opens it, with the real people, tents and larder.</summary>
public sealed class CampTests : KeeperFixture
{
    /// <summary>
    /// An untouched copy of the starting data, whose list still names all eleven in the order they
    /// should come.
    /// </summary>
    private static readonly RefugeeCampData _fresh = new();

    private static RefugeeCampData Camp => MainGame.me.save.refugees_camp_data;
    private static WorldGameObject Larder => RefugeesCampEngine.camp_storage!;
    private static float Happiness { get => Keeper.GetParam(RefugeesCampEngine.CAMP_HAPPINESS_RES_NAME); set => Keeper.SetParam(RefugeesCampEngine.CAMP_HAPPINESS_RES_NAME, value); }

    public CampTests()
    {
        FlowScriptEngine.SetEnabled(true);
        GS.RunFlowScript("camp_first");
        Headless.Seconds(2);
    }

    /// <summary>
    /// Each call must shorten the list of those still to come, or the loops that run until it is
    /// empty would not end. The home tag is the same for everyone who comes this way.
    /// </summary>
    private static void Come() => RefugeesCampEngine.SpawnNextRefugeeAtTransform(WorldMap.GetGDPointByGDTag("refugees_camp_d")!.Node, "gd_refugee_camp_wp_home_1");

    [Fact]
    public void A_bed_of_the_camp_is_seen_growing()
    {
        var bed = Place("refugee_camp_garden_bed_1", 0, 3);
        FlowScriptEngine.SetEnabled(true);
        bed.AttachFlowScript("camp_bed");
        Headless.Seconds(1);
        bed.TryStartCraft("refugee_cabbages");
        foreach (var stage in (string[])["sprout", "young", "grown", "ripe"])
        {
            // The stages are awaited in the order they grow, each for up to 60 seconds, and the
            // name is the message if one fails to appear. At each of them exactly one drawing may
            // be active, so the stage before must have been hidden.
            Assert.True(Headless.Until(() => bed.wop!.Node.Find(stage)!.Active, 60), stage);
            Assert.Single(bed.wop!.Node.GetBelow<GardenCustomDrawer>()!.garden_stages, static shown => shown.Active);
        }
    }

    [Fact]
    public void Whoever_digs_their_beds_needs_no_room()
    {
        var bed = Place("refugee_camp_garden_bed_1", 0, 3);
        var tree = Node.Create("tree", MainGame.me.world_root);
        // The tree's collider stands right on the bed's first dock point, where a keeper would
        // have to stand. The bed must get its linked worker all the same.
        tree.Position = bed.dock_points[0].Node.Position;
        tree.Add<BoxCollider>().Size = new(0.5f);
        Headless.Frames(2);
        bed.RunEndScript("camp_bed");
        Headless.Seconds(1);
        Assert.True(bed.has_linked_worker);
    }

    [Fact]
    public void No_high_grass_hides_what_grows_in_their_beds_and_it_is_back_when_they_are_gone()
    {
        // The negative amount shrinks the zone's bounds, so grass near the edge is left out of the
        // search.
        var field = WorldZone.GetZoneByID("refugees_camp")!.GetBounds().Grow(-200);
        var (first, last) = (FindGrass(field)[0], FindGrass(field)[^1]);
        WorldMap.SpawnWGO(MainGame.me.world_root, "refugee_camp_garden_bed_1", new Vector3(first, 0)).RunEndScript("camp_bed");
        Headless.Seconds(1);
        Assert.DoesNotContain(first, FindGrass(field));
        // This bed gets no end script, so nothing clears its grass until the save is loaded.
        // Loading has to do it for both beds.
        WorldMap.SpawnWGO(MainGame.me.world_root, "refugee_camp_garden_bed_2", new Vector3(last, 0));           // as older saves have it
        SaveLeaveAndReturn();
        Assert.NotEmpty(FindGrass(field));
        Assert.DoesNotContain(first, FindGrass(field));
        Assert.DoesNotContain(last, FindGrass(field));
        // The list can hold objects that are already destroyed, hence the test for null before the
        // id is read.
        foreach (var bed in WorldMap.objs.FindAll(static wgo => wgo != null && wgo.obj_id.StartsWith("refugee_camp_garden_bed", StringComparison.Ordinal))) bed.MarkForRemoval();
        SaveLeaveAndReturn();
        Assert.Contains(first, FindGrass(field));
        Assert.Contains(last, FindGrass(field));

        // A view may have no sprite, and then the comparison with true rejects it. The positions
        // found are compared exactly, so grass that comes back must stand on the very same spot.
        static List<Vector2> FindGrass(Rect field) => MainGame.me.world_root.GetAllBelow<SpriteView>()
            .FindAll(view => view.Sprite?.Name.StartsWith("hay_grass", StringComparison.Ordinal) == true && field.Contains(view.Node.Position)).ConvertAll(static view => view.Node.Position);
    }

    [Fact]
    public void Three_are_there_and_eleven_come_in_order_over_a_save()
    {
        Assert.Equal(3, RefugeesCampEngine.refugees_count);
        Assert.Equal("refugees_camp", Larder.GetMyWorldZone()?.id);
        SaveLeaveAndReturn();
        Assert.Equal(3, RefugeesCampEngine.refugees_count);
        while (Camp.refugee_to_spawn_ordered_list.Count > 0) Come();
        // Compares tags with the untouched list, so three from the opening and eight from Come
        // must together give the full order, with the save in between changing nothing.
        Assert.Equal(_fresh.refugee_to_spawn_ordered_list.Select(static who => who.custom_tag), RefugeesCampEngine.GetSpawnedRefugeeList().Select(static who => who.custom_tag));
        Assert.Empty(Errors);
    }

    /// <summary>Whoever saves each morning and leaves must not find them asleep, or one inside the other.</summary>
    [Fact]
    public void Whom_nobody_sees_is_where_the_hour_wants_him_also_after_a_save()
    {
        Keeper.TeleportToGDPoint("bell_stand");
        GS.RunFlowScript("camp_arrival");
        Headless.Seconds(2);
        GS.RunFlowScript("camp_arrival");
        Headless.Seconds(30);                       // until they have all come
        GS.RunFlowScript("camp_evening");
        Headless.Seconds(1);
        // Three from the opening and one for each run of camp_arrival make five, and five distinct
        // positions mean that no two share a spot.
        Assert.Equal(5, RefugeesCampEngine.GetSpawnedRefugeeList().Select(static who => who.pos).Distinct().Count());
        GS.RunFlowScript("camp_morning");
        Headless.Seconds(1);
        // The save comes a second after camp_morning, and each resident must then be found at the
        // point named after his own id.
        SaveLeaveAndReturn();
        foreach (var who in RefugeesCampEngine.GetSpawnedRefugeeList())
            Assert.True(who.IsInRange(WorldMap.GetGDPointByGDTag("place_" + who.obj_id)!.Node, 0.5f), $"{who.obj_id} is at {who.grid_pos}");
        Assert.Empty(Errors);
    }

    /// <summary>The keeper waits at the barrier; who lives behind the edge of the picture sleeps as soundly as his hut.</summary>
    [Fact]
    public void Who_wakes_out_of_sight_comes_to_his_place_as_well()
    {
        while (Camp.refugee_to_spawn_ordered_list.Count > 0) Come();
        Headless.Seconds(1);
        var taker = WorldMap.GetWorldGameObjectByObjId("npc_refugee_4")!;
        var place = WorldMap.GetGDPointByGDTag("place_npc_refugee_4")!.Node;
        Keeper.Node.Position = place.Position + new System.Numerics.Vector2(2 * SnorvConsts.GRID_SIZE, 0);
        // A walk already begun could bring him to his place without the script, so he is stopped
        // and set down at another home before he is put to sleep.
        taker.components.character.StopMovement();
        taker.Node.Position = WorldMap.GetGDPointByGDTag("gd_refugee_camp_wp_home_2")!.Node.Position;
        Headless.Seconds(1);
        taker.Node.SetActive(false);
        GS.RunFlowScript("camp_morning");
        // He was switched off by hand, so the script must both wake him and bring him there. The
        // failure message tells where he got to.
        Assert.True(Headless.Until(() => taker.IsInRange(place, 0.5f), 60), $"he is at {taker.grid_pos}");
        Assert.Empty(Errors);
    }

    /// <summary>A talk in which these replies are chosen, until it is over.</summary>
    private static void Ask(WorldGameObject who, params string[] replies)
    {
        who.Interact(Keeper, true);
        foreach (var id in replies)
        {
            // Waits for each reply to be offered before choosing it, because an answer may first
            // have to be spoken. The id is the message, so a failure names the reply that did not
            // come.
            Assert.True(Headless.Until(() => MultiAnswerGUI.offered.Any(reply => reply.id == id), 30), id);
            Headless.Seconds(1);                    // what can't be read yet can't be chosen
            MultiAnswerGUI.offered.First(reply => reply.id == id).OnChosen();
        }
        Assert.True(Headless.Until(() => !Conversation.IsWith(who), 30));
    }

    /// <summary>At first they come by themselves, and there is neither a plan for a tent nor one to send word from.</summary>
    [Theory]
    [InlineData(4, false, "camp_crane_soon")]
    [InlineData(5, false, "camp_crane_tents")]
    [InlineData(7, true, "camp_crane_coming")]
    [InlineData(11, false, null)]
    public void Crane_says_what_can_be_done_for_those_on_the_road(int people, bool called, string? answer)
    {
        foreach (var known in (string[])["met_crane", "camp_fed", "crane_on_time"]) Keeper.SetParam(known, 1);
        Keeper.SetParam("camp_people", people);
        if (called)
        {
            var tent = Place("refugee_tent_1", 0, 3);
            // The tent needs its free places before refugee_call can be started, and the two
            // loaves are what the craft uses up.
            RefugeesCampEngine.AddItemsOnTentAppear(tent);
            Keeper.AddToInventory("bread", 2);
            Assert.True(tent.components.craft.CraftAsPlayer(GameBalance.me.GetData<CraftDefinition>("refugee_call")!));
        }
        var crane = WorldMap.GetWorldGameObjectByObjId("npc_master_alarich")!;
        Keeper.Node.Position = crane.Node.Position - new System.Numerics.Vector2(0, 0.8f * SnorvConsts.GRID_SIZE);
        crane.Interact(Keeper, true);
        // The farewell is offered in each case, so once it is there the list can be searched for a
        // reply that should be missing. Looking earlier could take a late reply for an absent one.
        Assert.True(Headless.Until(static () => MultiAnswerGUI.offered.Any(static reply => reply.id == "camp_bye"), 30));
        Assert.Equal(answer is not null, MultiAnswerGUI.offered.Any(static reply => reply.id == "camp_ask_tents"));
        if (answer is null) return;
        Headless.Seconds(1);                        // what can't be read yet can't be chosen
        MultiAnswerGUI.offered.First(static reply => reply.id == "camp_ask_tents").OnChosen();
        Assert.True(Headless.Until(() => SpeechBubbleGUI.all.Values.Any(said => said.label.Text == SpeechBubbleGUI.SpeechText(answer)), 30));
    }

    /// <summary>The whole loan: it is there at once, shows in the purse, is asked for, and can be had again.</summary>
    [Fact]
    public void Sister_Prudence_lends_once_at_a_time()
    {
        while (Camp.refugee_to_spawn_ordered_list.Count > 0) Come();
        var lender = WorldMap.GetWorldGameObjectByObjId("npc_refugee_moneylender")!;
        lender.SetParam("met", 1);
        Keeper.Node.Position = lender.Node.Position - new System.Numerics.Vector2(0, 0.8f * SnorvConsts.GRID_SIZE);
        Keeper.SetParam("money", 1);
        Ask(lender, "loan_ask", "loan_take");
        // The purse held 1 and the loan adds 20, which makes 21, with 20 owed.
        Assert.Equal((21f, 20f), (Keeper.GetParam("money"), RefugeesCampEngine.GetPlayersDebt()));
        Assert.True(MainGame.me.save.quests.IsQuestCurrent("q_loan"));
        MainGame.me.save.day += 11;
        MainGame.me.save.quests.CheckKeyQuests("wake_up");
        Assert.False(Headless.Until(static () => GUIElements.me.text_window.is_shown, 2));      // he has sat up all night elsewhere
        // The reminder is tied to waking from a sleep of the keeper's own, so the sleep window is
        // opened and left properly. Its text window must be hidden and the sleep window gone
        // before he can talk to the lender.
        GUIElements.me.sleep_gui.Open(null, null, null, null, even_rested: true);
        Assert.True(Headless.Until(static () => GUIElements.me.sleep_gui.is_resting, 10));
        GUIElements.me.sleep_gui.WakeUp();
        Assert.True(Headless.Until(static () => GUIElements.me.text_window.is_shown, 10));
        GUIElements.me.text_window.Hide(false);
        Assert.True(Headless.Until(static () => !GUIElements.me.sleep_gui.is_shown, 30));
        Ask(lender, "loan_pay");
        // Exactly the 20 that were lent are paid back: 21 - 20 leaves the 1 he had at first.
        Assert.Equal((1f, 0f), (Keeper.GetParam("money"), RefugeesCampEngine.GetPlayersDebt()));
        Assert.False(MainGame.me.save.quests.IsQuestCurrent("q_loan"));
        Assert.Empty(Errors);
    }

    [Fact]
    public void Their_happiness_outlasts_a_save_whoever_asks_for_it_first()
    {
        while (Camp.refugee_to_spawn_ordered_list.Count > 0) Come();
        Headless.Frames(3);
        RefugeesCampEngine.UpdateRefugeeCampValues(1.5f, RefugeesCampEngine.UpdateHappinessItemsMode.GameResUpdatesItem);
        SaveLeaveAndReturn();
        RefugeesCampEngine.Init();                  // nobody has reckoned the place up yet
        // Called without a value, this must keep the 1.5 that came out of the save and not start
        // again from nothing. It runs right after Init, before a frame has passed in between.
        RefugeesCampEngine.UpdateRefugeeCampValues();
        Assert.Equal(1.5f, Happiness);
    }

    [Fact]
    public void Food_makes_happy_hunger_does_not_and_the_forecast_knows()
    {
        while (Camp.refugee_to_spawn_ordered_list.Count > 0) Come();
        Headless.Frames(3);
        Assert.Equal(2, RefugeesCampEngine.camp_zone_quality);
        // For eleven people this is three water and one stew a head.
        Larder.data.AddItem("water", 33);
        Larder.data.AddItem("camp_stew", 11);
        // Happiness is set after this call, so a meal eaten here would show in the larder: the
        // forecast and the feeding below would find too little.
        RefugeesCampEngine.FeedRefugeeForCycle(0);              // nobody is hungry yet
        Happiness = 0.5f;
        // The wells' contents are cleared before the forecast, so the water that counts is what
        // was put in the larder.
        foreach (var well in WorldMap.objs.Where(static wgo => wgo.obj_id == "refugee_camp_well")) well.data.inventory.Clear();
        // The forecast has to be asked for before the feeding, which uses up the food it is
        // reckoned from.
        var forecast = RefugeesCampEngine.PredictRefugeeHappinessChange(1);
        RefugeesCampEngine.FeedRefugeeForCycle(1);
        Assert.Equal(0.5f + forecast, Happiness, 0.001f);
        Assert.InRange(forecast, 0.43f, 0.5f);
        Larder.data.inventory.Clear();
        RefugeesCampEngine.FeedRefugeeForCycle(1);
        // With an empty larder the same call takes 0.22 away, which is 0.02 for each of the
        // eleven.
        Assert.Equal(0.5f + forecast - 0.22f, Happiness, 0.001f);
        Happiness = 1.9f;
        Larder.data.AddItem("water", 33);
        Larder.data.AddItem("camp_stew", 14);
        RefugeesCampEngine.FeedRefugeeForCycle(1);
        // A good meal is worth at least 0.43, so 1.9 would rise to 2.33 or more, but it stops at
        // 2, the zone's quality. The camp's progress object must hold the same number as items.
        Assert.Equal(2, Happiness);                             // the field is worth no more
        Assert.Equal(2, RefugeesCampEngine.camp_progress_object!.data.GetItemsCount("refugee_happiness_item"));
    }

    /// <summary>The keeper may have brought cabbages that are meant for somebody else.</summary>
    [Fact]
    public void Marjory_cooks_what_lies_in_the_larder_and_nothing_out_of_the_keepers_pockets()
    {
        foreach (var food in (string[])["cabbage", "onion", "water"])
        {
            Larder.data.AddItem(food, 2);
            Keeper.AddToInventory(food, 3);
        }
        var fire = WorldMap.GetWorldGameObjectByCustomTag("refugee_camp_cooking_table")!;
        Keeper.Node.Position = fire.Node.Position - new System.Numerics.Vector2(0, SnorvConsts.GRID_SIZE);
        Keeper.SetParam("camp_people", 5);
        GS.RunFlowScript("camp_cook");
        // Four stews cost one cabbage and one onion, so one of each is left of the two in the
        // larder. The keeper's three of each must be untouched although he stands beside the fire.
        Assert.True(Headless.Until(static () => Larder.data.GetItemsCount("camp_stew") == 4, 120));
        Assert.Equal((1, 1), (Larder.data.GetItemsCount("cabbage"), Larder.data.GetItemsCount("onion")));
        Assert.Equal((3, 3, 3), (Keeper.data.GetItemsCount("cabbage"), Keeper.data.GetItemsCount("onion"), Keeper.data.GetItemsCount("water")));
    }

    /// <summary>However full the larder is, the board promises no more than the field allows.</summary>
    [Theory]
    [InlineData(1.9f, "10%")]
    [InlineData(2f, null)]
    public void The_board_promises_nobody_more_than_the_field_is_worth(float happiness, string? promised)
    {
        while (Camp.refugee_to_spawn_ordered_list.Count > 0) Come();
        Headless.Frames(3);
        Larder.data.AddItem("water", 33);
        Larder.data.AddItem("camp_stew", 14);
        Happiness = happiness;
        Keeper.Node.Position = WorldMap.GetWorldGameObjectByObjId("camp_board")!.Node.Position - new System.Numerics.Vector2(0, 0.8f * SnorvConsts.GRID_SIZE);
        CameraTools.MoveToPos(Keeper.Node.Position);
        Headless.Seconds(1);
        // The keeper stands 0.8 of a cell below the board, so a short push upwards turns him to it
        // before he uses it.
        Hold(Key.W, 0.2f);
        Tap(Key.E);
        var board = GUIElements.me.Find<CampBoardGUI>()!;
        Assert.True(Headless.Until(() => board.is_shown, 5));
        // From 1.9 there is 0.1 left up to the field's 2, shown as 10%. At 2 nothing is left, and
        // the mark for a rise must be missing altogether.
        Assert.Equal(promised is not null, board.quality.header_bottom_label!.Text.Contains("(up)"));
        if (promised is not null) Assert.Contains($"(up) {promised}", board.quality.header_bottom_label.Text);
    }

    [Fact]
    public void Who_is_called_takes_the_bed_that_was_offered()
    {
        Come();
        Come();
        var tent = WorldMap.SpawnWGO(null, "refugee_tent_1", WorldMap.GetGDPointByGDTag("gd_refugee_camp_wp_home_5")!.Node.Position3);
        tent.custom_tag = "refuee_camp_tent";
        RefugeesCampEngine.AddItemsOnTentAppear(tent);
        // The tent's two places are both still free. Without one taken by a call, the method
        // returns null and leaves the list alone: 11 less the 3 and the 2 that came makes 6.
        Assert.Null(RefugeesCampEngine.SpawnNextRefugeeAtTransformFromCraft(tent.Node));        // nobody was called
        Assert.Equal(6, Camp.refugee_to_spawn_ordered_list.Count);
        // Does by hand what the craft does when word is sent: it takes one free place. The next
        // call then finds a guest for it, gives him the home beside this tent and turns the place
        // into a busy one.
        tent.data.RemoveItem("refugee_tent_place_available_item", 1);
        var guest = RefugeesCampEngine.SpawnNextRefugeeAtTransformFromCraft(tent.Node)!;
        Assert.Equal("npc_refugee_4", guest.custom_tag);
        Assert.Equal("gd_refugee_camp_wp_home_5", RefugeesCampEngine.GetRefugeesHomeGDTag(guest));
        Assert.Equal(1, tent.data.GetItemsCount("refugee_tent_place_busy_item"));
    }

    /// <summary>The keeper puts up a tent where he likes, far from the places that were meant for one. The next game knows nothing of it.</summary>
    [Fact]
    public void At_night_the_guests_of_a_tent_sit_before_it()
    {
        Come();
        Come();
        var home = WorldMap.GetGDPointByGDTag("gd_refugee_camp_wp_home_7")!.Node;
        var usual = home.Position;
        // One cell to the left of the home point and nine below it, so the point has to be moved
        // if the guests are to sit by their tent.
        var place = usual - new System.Numerics.Vector2(1, 9) * SnorvConsts.GRID_SIZE;
        var tent = WorldMap.SpawnWGO(MainGame.me.world_root, "refugee_tent_1", place, "refuee_camp_tent");
        tent.RunEndScript("camp_tent");
        Headless.Seconds(1);
        var guests = new List<WorldGameObject>();
        for (var bed = 0; bed < 2; bed++)
        {
            tent.data.RemoveItem("refugee_tent_place_available_item", 1);
            guests.Add(RefugeesCampEngine.SpawnNextRefugeeAtTransformFromCraft(tent.Node)!);
        }
        Keeper.TeleportToGDPoint("bell_stand");
        GS.RunFlowScript("camp_evening");
        Headless.Seconds(3);
        // The distance is turned into cells. At least half a cell keeps them out of the tent's
        // middle, and at most 1.2 keeps them close to it.
        Assert.All(guests, guest => Assert.InRange(System.Numerics.Vector2.Distance(guest.pos, tent.pos) / SnorvConsts.GRID_SIZE, 0.5f, 1.2f));
        Assert.NotEqual(guests[0].pos, guests[1].pos);
        // This is where the point stands now that the tent has drawn it there. The node is not
        // looked up again below, so it outlives the game: a load must find it here, and another
        // game must find it back at its usual place.
        var before_it = home.Position;
        SaveLeaveAndReturn();
        Assert.Equal(before_it, home.Position);
        GUIElements.me.saves.StopPlayingGame();
        GUIElements.me.saves.OnSelectSlotPressed(null);
        WaitForGame();
        Assert.Equal(usual, home.Position);
    }

    /// <summary>On a day that no number counts the last one comes by himself.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Word_that_finds_nobody_on_the_road_comes_back_with_its_bread(bool in_an_older_game)
    {
        while (Camp.refugee_to_spawn_ordered_list.Count > 1) Come();
        var tent = WorldMap.SpawnWGO(MainGame.me.world_root, "refugee_tent_1", WorldMap.GetGDPointByGDTag("gd_refugee_camp_wp_home_5")!.Node.Position, "refuee_camp_tent");
        RefugeesCampEngine.AddItemsOnTentAppear(tent);
        Keeper.AddToInventory("bread", 2);
        // Counted after the keeper got his two loaves, so the same total must be reached again
        // when they are returned.
        var bread = CountEverywhere("bread");
        Assert.True(tent.components.craft.CraftAsPlayer(GameBalance.me.GetData<CraftDefinition>("refugee_call")!));
        // While word is on its way the loaves are gone from every store, and the tent can still be
        // used.
        Assert.Equal((bread - 2, false), (CountEverywhere("bread"), tent.obj_def!.IsNotInteractive(tent)));        // it shows how far the word has come
        if (in_an_older_game)
        {
            Camp.refugee_to_spawn_ordered_list.Clear();
            SaveLeaveAndReturn();
            // The save is given an older number by hand, so that LateSaveFixer treats it as one
            // and ends the call that can no longer find anybody.
            MainGame.me.save.game_version = 1.409f;
            MainGame.me.save.LateSaveFixer();
        }
        else Come();
        // Single also makes sure that loading has not left a second tent. In the case without a
        // load it finds the same one again.
        tent = WorldMap.objs.Single(static wgo => wgo != null && wgo.obj_id == "refugee_tent_1");
        Assert.False(tent.components.craft.is_crafting);
        Assert.Equal((bread, 2), (CountEverywhere("bread"), tent.data.GetItemsCount("refugee_tent_place_available_item")));
        // At eleven the camp is full, so the tent has nothing more to offer.
        Keeper.SetParam("camp_people", 11);
        Assert.True(tent.obj_def!.IsNotInteractive(tent));
        Assert.Empty(Errors);
    }

    /// <summary>
    /// Five live there without a tent, and the first two tents have two places each. At 6 the first
    /// still has a bed free, and at 7 it is full, so the goal is the desk; 8 and 9 repeat this for
    /// the second.
    /// </summary>
    [Theory]
    [InlineData("q_road_hal", 6, "refugee_tent_1")]
    [InlineData("q_road_hal", 7, "refugee_builddesk")]
    [InlineData("q_road_annis", 8, "refugee_tent_2")]
    [InlineData("q_road_annis", 9, "refugee_builddesk")]
    public void A_tent_is_filled_before_the_next_one_can_be_put_up(string id, int people, string goal)
    {
        Keeper.SetParam("camp_people", people);
        // The second tent is placed only from 8 people on, so with 7 the desk is the sole way
        // forward.
        foreach (var thing in (string[])["refugee_builddesk", "refugee_tent_1", .. people > 7 ? ["refugee_tent_2"] : Array.Empty<string>()]) Place(thing, 3, 0);
        var errand = new QuestState { definition = GameBalance.me.GetData<QuestDefinition>(id)! };
        errand.GoOn();
        Assert.Equal(goal, QuestGoals.KindOf(QuestGoals.Find(errand)));
    }

    [Theory]
    [InlineData("q_road_tamsin", 1)]
    [InlineData("q_house_lark", 5)]
    public void Whoever_has_sent_word_waits_and_is_led_nowhere(string id, int step)
    {
        Keeper.SetParam("camp_people", 5);
        Place("grave_ground", 3, 0).data.AddItem(new Item("bones_lark", 1));
        var quests = MainGame.me.save.quests;
        quests.StartQuest(GameBalance.me.GetData<QuestDefinition>(id)!);
        Keeper.Node.Position = Spot * SnorvConsts.GRID_SIZE;
        var tent = Place("refugee_tent_1", 0, 1.2f);
        tent.RunEndScript("camp_tent");
        Keeper.AddToInventory("bread", 2);
        Headless.Seconds(2);
        // Before word is sent the errand points at the tent.
        Assert.Equal((tent.Node, step), Look());
        Hold(Key.W, 0.5f);
        Tap(Key.E);
        Headless.Seconds(0.5f);
        // E opens the tent's window, and Return confirms the call in it.
        Tap(Key.Return);
        Headless.Seconds(2);
        // Once the call is made the errand moves one step on and has no goal, so the keeper is not
        // led anywhere while he waits.
        Assert.Equal((null, step + 1), Look());

        (Node? Goal, int Step) Look()
        {
            // Looks the quest up afresh at each call, so the step is the current one. Single fails
            // if the quest is missing or there twice.
            var errand = quests.GetCurrentQuests().Single(quest => quest.definition.id == id);
            return (QuestGoals.Find(errand), errand.step);
        }
    }

    [Fact]
    public void Tents_side_by_side_have_a_path_each_and_their_guests_a_place()
    {
        var place = WorldMap.GetGDPointByGDTag("gd_refugee_camp_wp_home_4")!.Node.Position;
        var tents = Array.ConvertAll((string[])["refugee_tent_3", "refugee_tent_4"], tent => WorldMap.SpawnWGO(MainGame.me.world_root, tent, place, "refuee_camp_tent"));
        // Both tents stand on the same spot, so which gets which home is open. The tags are sorted
        // first, and what matters is that they differ.
        Assert.Equal(["gd_refugee_camp_wp_home_4", "gd_refugee_camp_wp_home_5"], tents.Select(RefugeesCampEngine.GetHomeGDPointForTent).Order());
        var guests = tents.Select(tent => RefugeesCampEngine.SpawnNextRefugeeAtTransform(tent.Node, "gd_refugee_camp_wp_home_4")!).ToList();
        // Both guests are given one home by force, and PartNeighbours must send them to different
        // ones.
        foreach (var resident in MainGame.me.save.refugees_camp_data.active_refugee_list) resident.home_gd_point_tag = "gd_refugee_camp_wp_home_4";       // as in older games
        RefugeesCampEngine.PartNeighbours();
        Assert.NotEqual(RefugeesCampEngine.GetRefugeesHomeGDTag(guests[0]), RefugeesCampEngine.GetRefugeesHomeGDTag(guests[1]));
    }

    [Fact]
    public void Neighbours_never_swap_their_homes_however_near_their_tents_are()
    {
        var place = WorldMap.GetGDPointByGDTag("gd_refugee_camp_wp_home_4")!.Node.Position;
        foreach (var (tent, behind) in ((string, float)[])[("refugee_tent_1", 0), ("refugee_tent_2", 0.7f), ("refugee_tent_3", 1.4f)])
            RefugeesCampEngine.PlaceRoadAndAuxiliaryForTent(WorldMap.SpawnWGO(MainGame.me.world_root, tent, place + new Vector2(0, behind * SnorvConsts.GRID_SIZE), "refuee_camp_tent"));
        // The tents stand 0, 0.7 and 1.4 cells up from the first home, closer together than their
        // homes usually are. Read in the order 4, 5, 6 the heights must already be sorted; a swap
        // would break that.
        var homes = new[] { 4, 5, 6 }.Select(static number => WorldMap.GetGDPointByGDTag($"gd_refugee_camp_wp_home_{number}")!.Node.Position.Y).ToArray();
        Assert.Equal(homes.Order(), homes);
    }

    /// <summary>Two weeks of bread and building: two come by themselves, six are sent word to, and then there is nothing left to wish for.</summary>
    [Fact]
    public void A_field_becomes_paradise_tent_by_tent()
    {
        EnvironmentEngine.me!.EnableTime(true);
        // Nobody is called in these two days, so the two who join the first three have come by
        // themselves.
        PassDays(2);
        Assert.Equal(5, RefugeesCampEngine.refugees_count);
        foreach (var (tent, home, places) in ((string, int, int)[])[("refugee_tent_1", 4, 2), ("refugee_tent_2", 5, 2), ("refugee_tent_3", 6, 1), ("refugee_tent_4", 7, 1)])
        {
            // The desk must have unlocked this tent by now, which depends on the people who came
            // before it. The message gives both counts and the errors, to show where the chain
            // broke.
            Assert.True(MainGame.me.save.unlocked_crafts.Contains($"p:{tent}"), $"{tent} {RefugeesCampEngine.refugees_count} {Keeper.GetParam("camp_people")} {string.Join("\n", Errors)}");
            var sail = WorldMap.SpawnWGO(MainGame.me.world_root, tent, WorldMap.GetGDPointByGDTag($"gd_refugee_camp_wp_home_{home}")!.Node.Position3);
            sail.AttachFlowScript("camp_tent");
            Headless.Seconds(1);
            for (var i = 0; i < places; i++)
            {
                Keeper.AddToInventory("bread", 2);
                Assert.True(sail.components.craft.CraftAsPlayer(GameBalance.me.GetData<CraftDefinition>("refugee_call")!));
                // Word takes a day, and the extra twentieth lets the guest arrive before the next
                // is called. The tents' places are 2 + 2 + 1 + 1 = 6, so 5 become 11.
                PassDays(1.05f);
            }
        }
        Assert.Equal(11, RefugeesCampEngine.refugees_count);
        // The seven wishes are set two cells apart, from -38 to -26, so that they lie in the zone
        // without covering one another.
        foreach (var (wish, x) in ((string, int)[])[("refugee_camp_hive", 0), ("refugee_camp_garden_bed_1", 2), ("refugee_camp_garden_bed_2", 4), ("refugee_camp_garden_bed_3", 6), ("camp_bench", 8), ("camp_swing", 10), ("camp_shrine", 12)])
            WorldMap.SpawnWGO(MainGame.me.world_root, wish, new Vector3((-38 + x) * SnorvConsts.GRID_SIZE, 5 * SnorvConsts.GRID_SIZE, 0));
        Headless.Seconds(2);
        Assert.Equal(16, WorldZone.GetZoneByID("refugees_camp")!.GetTotalQuality());
        Headless.Seconds(1);
        Assert.True(MainGame.me.save.quests.IsQuestCurrent("q_camp_paradise"));
        Assert.Empty(Errors);
    }

    [Fact]
    public void What_was_built_for_them_can_be_taken_down_and_built_again_but_not_their_tents()
    {
        var done = MainGame.me.save.completed_one_time_crafts;
        var x = 0;
        foreach (var craft in GameBalance.me.craft_obj_data.FindAll(static craft => craft.builder_ids.Contains("refugee_builddesk") && craft.build_type == ObjectCraftDefinition.BuildType.Put))
        {
            // Marks the craft as already done, as if the keeper had built it, so that taking the
            // thing down has something to undo.
            done.Add(craft.id);
            var built = WorldMap.SpawnWGO(MainGame.me.world_root, craft.out_obj, new Vector3((-38 + (2 * x++)) * SnorvConsts.GRID_SIZE, 5 * SnorvConsts.GRID_SIZE, 0));
            if (craft.end_script != "") built.RunEndScript(craft.end_script);
            Headless.Seconds(0.5f);
            built.MarkForRemoval();
            Headless.Frames(3);
            var is_tent = craft.out_obj.StartsWith("refugee_tent", StringComparison.Ordinal);
            // A tent stays standing and its craft stays done. Anything else must be gone and its
            // craft cleared, so that it can be built again. The id is on both sides just to name
            // the craft in a failure.
            Assert.Equal((craft.id, is_tent, is_tent), (craft.id, built != null, done.Contains(craft.id)));
        }
        // The counter that spaced the buildings also shows that the filter found them all: four
        // tents and seven wishes.
        Assert.Equal(11, x);
        Assert.Empty(Errors);
    }

    /// <summary>
    /// Runs the days in steps of a twentieth of a second, so a day takes SECONDS_IN_DAY * 20
    /// frames. The cast drops a broken last frame.
    /// </summary>
    private static void PassDays(float days) => Headless.Frames((int)(days * TimeOfDay.SECONDS_IN_DAY * 20), 1 / 20f);
}
