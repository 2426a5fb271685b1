/*
 * Checks when and where scenes, questions, lessons and errand goals appear, and when they must
 * hold back. Scene tests set the state, switch FlowScriptEngine on, run a script by name and wait
 * with Headless.Until, whose false result shows that nothing happened within the limit. A script
 * run once may stay pending, so several tests move the keeper or free his hands later and expect
 * the same run to go on. Errand tests change goods, hours or parameters, refresh the quests, and
 * then ask QuestGoals what can be done and where it leads. The small helpers at the end read
 * speech bubbles and put the keeper in front of things.
 */
using System.Numerics;
using System.Text.RegularExpressions;
using Hollowmere.Engine;

namespace Hollowmere.Tests;

// Scenes, questions and lessons come where and when they belong.
public sealed partial class ErrandTests
{
    /// <summary>
    /// The hermit speaks at the fall as soon as it is cleared, here on day 3. Once that talk is
    /// over, the end_of_day check on day 5 must not take control again.
    /// </summary>
    [Fact]
    public void Who_clears_the_rockfall_early_hears_the_hermit_there_and_not_at_midnight()
    {
        Begin("day 3");
        FlowScriptEngine.SetEnabled(true);
        Wear("pickaxe_1");
        var fall = StandBefore("steep_yellow_blockage", 0.8f);
        // The cap keeps a fall that does not break from holding the test for ever. In that case
        // the hermit stays silent and the next assertion fails.
        for (var swing = 0; swing < 4 * MOST_SWINGS && fall != null; swing++) Hold(Key.F, 1);
        Assert.True(Headless.Until(static () => Speaks("npc_hermit"), 10));
        // The empty queue means that no reply is expected. The talk is pressed through until
        // control returns, so that the later check does not mistake this scene for a new one.
        Assert.True(Headless.Until(Talk(new(), static () => !Borrowed.is_control_taken), 60));
        MainGame.me.save.day = 5;
        Quests.CheckKeyQuests("end_of_day");
        Assert.False(Headless.Until(static () => Borrowed.is_control_taken, 5));
    }

    /// <summary>
    /// The script is run once, while the keeper is at his bed, and has to wait there. Each row then
    /// names a spot in tiles, multiplied by GRID_SIZE for the position, where the waiting scene
    /// must start.
    /// </summary>
    [Theory]
    [InlineData(14, 10)]
    [InlineData(43, 13)]            // the last row
    public void Oswin_brings_the_key_to_the_churchyard_and_not_to_the_bed(float x, float y)
    {
        Begin("buried 2, parts_taken 2, crosses_set 1, nights_slept 1");
        Keeper.TeleportToGDPoint("gd_player_respawn");
        FlowScriptEngine.SetEnabled(true);
        GS.RunFlowScript("quiet_ground_done");
        Assert.False(Headless.Until(static () => Borrowed.is_control_taken, 5));
        Keeper.Node.Position = new Vector2(x, y) * SnorvConsts.GRID_SIZE;
        Assert.True(Headless.Until(static () => Borrowed.is_control_taken, 5));
    }

    /// <summary>He would lose what he holds in hand, and the scene would leave him elsewhere.</summary>
    [Fact]
    public void A_scene_waits_until_he_has_let_go_of_his_work()
    {
        Begin("named_pike 1, heard_osier 1, day 10");
        Wear("shovel_1");
        var place = WorldMap.GetGDPointByGDTag("row_guest_2")!.Node.Position;
        // The plot is put one tile above the scene's point, and he stands 0.8 tiles below the
        // plot. That leaves him about 0.2 tiles from the point, so distance is no reason for the
        // scene to wait.
        var plot = WorldMap.SpawnWGO(MainGame.me.world_root, "grave_place", new Vector3(place + new Vector2(0, SnorvConsts.GRID_SIZE), 0));
        StandBefore(plot, 0.8f);
        FlowScriptEngine.SetEnabled(true);
        TimeOfDay.SetTimeK(NOON);
        // The key is pressed through Input and stays down until the release below, because the
        // script has to arrive while he is still digging.
        Input.Hold(Key.F);
        Headless.Seconds(0.5f);
        GS.RunFlowScript("who_waits");
        Headless.Seconds(1.5f);
        Assert.False(Borrowed.is_control_taken);
        // Without this check the scene could seem to wait although the digging had long stopped.
        // Together the two assertions show that the work itself holds it back.
        Assert.True(Keeper.components.character.is_at_work);
        Input.Release(Key.F);
        Assert.True(Headless.Until(static () => Speaks("npc_chapman"), 10));
    }

    [Theory]
    [InlineData("osier", 9, 0.85f, "npc_innkeeper")]
    [InlineData("pike", 10, 0.5f, "npc_chapman")]
    [InlineData("thorn", 11, 0.72f, "npc_smith")]
    [InlineData("lark", 8, 0.75f, "npc_widow")]
    [InlineData("bell", 7, 0.75f, "npc_priest")]
    [InlineData("wick", 12, 0.75f, "npc_reeve")]
    public void Who_has_followed_the_arrow_is_told_what_he_came_for(string house, int day, float hour, string who)
    {
        // All households are set as heard and the one under test is put back to 0 at the end, so
        // the order of the pairs matters. For osier the text holds heard_osier 1 first and
        // heard_osier 0 later, and the later one has to count.
        Begin($"named_{house} 1, heard_osier 1, heard_pike 1, heard_thorn 1, heard_lark 1, heard_bell 1, heard_wick 1, heard_{house} 0, camp_people 10, day {day}");
        TimeOfDay.SetTimeK(hour);
        var errand = GameBalance.me.GetData<QuestDefinition>("q_hear_" + house)!;
        // The errand is not started. A bare state with the step that fits now is enough to ask for
        // the goal, and the keeper is put exactly there. This ties the arrow's place to the place
        // where who_waits lets the person speak.
        Keeper.Node.Position = QuestGoals.Find(new() { definition = errand, step = errand.FindStep() })!.Position;
        FlowScriptEngine.SetEnabled(true);
        GS.RunFlowScript("who_waits");
        Assert.True(Headless.Until(() => Speaks(who), 30));
    }

    /// <summary>On Snaildays he measures the churchyard, and in the evening he sits in the inn.</summary>
    [Fact]
    public void The_last_stick_is_at_the_tally_house_wherever_Pell_is()
    {
        // Pell is moved away first. If the goal followed him, the keeper would end up at
        // watch_walk_1 and the nearness test for tally_door would fail.
        WorldMap.GetWorldGameObjectByObjId("npc_reeve")!.Node.Position = WorldMap.GetGDPointByGDTag("watch_walk_1")!.Node.Position;
        Keeper.Node.Position = QuestGoals.Find(new() { definition = GameBalance.me.GetData<QuestDefinition>("q_tally")! })!.Position;
        Assert.True(SmartExpression.ParseExpression("PlayerIsNear(\"tally_door\", 2.5)")!.EvaluateBoolean());
    }

    /// <summary>
    /// Each errand is tried on one day at two hours, 0.05 just after midnight and 0.4 in daylight.
    /// The day is the same in both rows, so the hour alone makes the difference.
    /// </summary>
    [Theory]
    [InlineData("q_hear_pike", 10, 0.05f, false)]
    [InlineData("q_hear_pike", 10, 0.4f, true)]
    [InlineData("q_hear_fenn", 13, 0.05f, false)]
    [InlineData("q_hear_fenn", 13, 0.4f, true)]
    public void Who_waits_by_day_does_not_stand_there_at_midnight(string errand, int day, float hour, bool waits)
    {
        MainGame.me.save.day = day;
        TimeOfDay.SetTimeK(hour);
        var state = new QuestState { definition = GameBalance.me.GetData<QuestDefinition>(errand)! };
        // This state is made by hand and is not in the list that Quests keeps, so its readiness
        // has to be worked out here before CanBeDoneNow is asked.
        state.SeeIfReady();
        Assert.Equal(waits, QuestGoals.CanBeDoneNow(state));
    }

    [Fact]
    public void Who_dies_among_the_graves_gets_the_key_when_he_is_back_there()
    {
        Begin("buried 2, parts_taken 2, crosses_set 1, nights_slept 1");
        Keeper.TeleportToGDPoint("watch_walk_1");
        FlowScriptEngine.SetEnabled(true);
        // He is marked dead before the script runs, and OnPlayerDied follows a second later. The
        // scene is thus asked for in the gap between the fall and the closing of the dialog.
        Keeper.is_dead = true;          // he is still falling
        GS.RunFlowScript("quiet_ground_done");
        Headless.Seconds(1);
        MainGame.me.OnPlayerDied();
        Headless.Seconds(1);
        GUIElements.me.dialog.OnClosePressed();
        // He is alive again but not at the graves, so the scene must still wait. The script is not
        // run a second time: the talk after his return comes from the run above.
        Assert.False(Headless.Until(static () => Speaks("npc_priest"), 30));
        Assert.False(Keeper.is_dead);
        Keeper.TeleportToGDPoint("watch_walk_1");
        Assert.True(Headless.Until(static () => Speaks("npc_priest"), 25));
    }

    /// <summary>
    /// The keeper leaves a short time after the script has begun. At gd_cart he still hears Oswin,
    /// while at gd_player_respawn he hears nothing, whether he left after 0.2 or after 1.5 seconds.
    /// </summary>
    [Theory]
    [InlineData(0.2f, "gd_cart", true)]
    [InlineData(0.2f, "gd_player_respawn", false)]
    [InlineData(1.5f, "gd_player_respawn", false)]
    public void Oswin_praises_the_first_cross_only_to_the_keepers_face(float after, string gone_to, bool speaks)
    {
        Begin("buried 1");
        FlowScriptEngine.SetEnabled(true);
        Keeper.TeleportToGDPoint("watch_walk_1");
        GS.RunFlowScript("first_cross_done");
        Headless.Seconds(after);
        Keeper.TeleportToGDPoint(gone_to);
        Assert.Equal(speaks, Headless.Until(static () => Speaks("npc_priest"), 25));
        // The regard is checked in all three rows, so the 10 points must be given even when the
        // praise goes unspoken.
        Assert.Equal(10, Keeper.GetParamInt("_rel_npc_priest"));
    }

    /// <summary>
    /// The empty string leaves the guest where he is. The other rows put a body on the keeper's
    /// shoulder or on the table, and then the line about the cart must be left out though the rest
    /// of the talk goes on to met_priest.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("shoulder")]
    [InlineData("table")]
    public void Oswin_tells_of_the_guest_on_the_cart_as_long_as_he_lies_there(string taken_to)
    {
        FlowScriptEngine.SetEnabled(true);
        if (taken_to == "shoulder") MainGame.me.player_char!.SetOverheadItem(new Item("body", 1));
        if (taken_to == "table") Place("autopsi_table", 0, 3).data.AddItem(new Item("body", 1));
        Meet("npc_priest");
        var (is_told, talk) = (false, Talk(new(["talk_priest_where"]), static () => Keeper.GetParamInt("met_priest") == 1));
        Assert.True(Headless.Until(Listen, 60));
        Assert.Equal(taken_to == "", is_told);

        // A bubble is gone soon after it is shown, so it has to be looked for at each step of the
        // talk and not at the end. The |= keeps a single sighting until the talk is finished.
        bool Listen()
        {
            is_told |= IsSaid("talk_priest_6");
            return talk();
        }
    }

    /// <summary>
    /// Both rows run the same scene, and nights_slept decides whether its line first_cross_5 is
    /// said. With 1 the wait must run out without the line.
    /// </summary>
    [Theory]
    [InlineData(0, true)]
    [InlineData(1, false)]
    public void Only_who_has_not_slept_yet_is_told_of_the_bed(int nights, bool is_told)
    {
        Begin($"buried 1, nights_slept {nights}");
        FlowScriptEngine.SetEnabled(true);
        Keeper.TeleportToGDPoint("watch_walk_1");
        GS.RunFlowScript("first_cross_done");
        Assert.Equal(is_told, Headless.Until(static () => IsSaid("first_cross_5"), 25));
    }

    [Fact]
    public void Who_is_fetched_from_his_stool_speaks_standing()
    {
        Begin("buried 2, parts_taken 2, crosses_set 1, nights_slept 1");
        var oswin = WorldMap.GetWorldGameObjectByObjId("npc_priest")!;
        // He is put on a seat before the script calls him, so that there is a pose to leave. His
        // sub state is read while his bubble is up and must be 0 by then.
        oswin.TeleportToGDPoint("bell_seat_6");
        Keeper.TeleportToGDPoint("watch_walk_1");
        FlowScriptEngine.SetEnabled(true);
        GS.RunFlowScript("quiet_ground_done");
        Assert.True(Headless.Until(static () => Speaks("npc_priest"), 25));
        Assert.Equal(0, oswin.Node.GetBelow<Animator>()!.GetInt(BaseCharacterComponent.SUB_STATE));
    }

    /// <summary>
    /// The grave is ready in each row, but the count of people still lacks the newcomers. The task
    /// must therefore speak of making room, and turn to asking when camp_people rises by one, as
    /// from 5 to 6 for lark.
    /// </summary>
    [Theory]
    [InlineData("lark", "named_thorn 1, camp_people 5")]
    [InlineData("bell", "named_lark 1, camp_people 7")]
    [InlineData("wick", "named_bell 1, camp_people 8")]
    [InlineData("fenn", "named_wick 1, camp_people 9")]
    public void Nobody_is_to_be_asked_for_names_while_he_is_on_the_road(string house, string before)
    {
        Begin($"found_{house} 1, {before}");
        Quests.CheckKeyQuests("wake_up");
        WorldMap.GetWorldGameObjectByCustomTag($"row_{house}")!.ReplaceWithObject(Churchyard.GRAVE);
        // The row is looked up by its tag a second time, so that the bones go into whatever stands
        // there after the replacement.
        WorldMap.GetWorldGameObjectByCustomTag($"row_{house}")!.data.inventory.Add(new Item($"bones_{house}", 1));
        Quests.CheckQuestsState();
        var errand = Quests.GetCurrentQuests().Find(quest => quest.definition.id == $"q_house_{house}")!;
        Assert.Contains("make room at Ferring", errand.GetTask(), StringComparison.Ordinal);
        Set($"camp_people {Keeper.GetParamInt("camp_people") + 1}");
        Quests.CheckQuestsState();
        Assert.StartsWith("Ask", errand.GetTask(), StringComparison.Ordinal);
    }

    /// <summary>
    /// Two scenes hang on the same parameter. With heard_fenn at 0 neither the talk with Tobit nor
    /// the scene at tally_door may begin, and with 1 both must.
    /// </summary>
    [Theory]
    [InlineData(0, false)]
    [InlineData(1, true)]
    public void Tobit_and_the_last_stick_wait_until_the_Fenns_are_told_of(int heard, bool begins)
    {
        Begin($"heard_fenn {heard}");
        FlowScriptEngine.SetEnabled(true);
        Place("npc_tobit", 0, 0.9f);
        Hold(Key.W, 0.03f);
        Tap(Key.E);
        Assert.Equal(begins, Headless.Until(static () => Borrowed.is_control_taken, 5));
        // In the row where the first scene began it is still running. It is ended here so that
        // control taken below can be put down to the second scene.
        Conversation.End();
        Set("tobit_buried 1, counting_open 1");
        Keeper.TeleportToGDPoint("tally_door");
        GS.RunFlowScript("who_waits");
        Assert.Equal(begins, Headless.Until(static () => Borrowed.is_control_taken, 5));
    }

    /// <summary>
    /// Pauses in the smith's round are the risk here: a press of the key in one of them could start
    /// a talk with whoever is near. The test provokes that by keeping Jenkin at the keeper's side
    /// and pressing on all the while.
    /// </summary>
    [Fact]
    public void Who_presses_on_through_the_pauses_of_Godruns_round_speaks_to_nobody_else()
    {
        Begin("met_smith 1, hinge_asked 1, hinge_given 1, day 9");
        FlowScriptEngine.SetEnabled(true);
        GS.RunFlowScript("labour_wakes");
        Meet("npc_smith");
        var replies = new Queue<string>(["round_on", "round_steady", "round_hush"]);
        var talk = Talk(replies, static () => Keeper.GetParamInt("round_done") == 1);
        Assert.True(Headless.Until(() =>
        {
            // From the first used reply onward Jenkin is set beside the keeper at each step, so he
            // cannot walk out of reach and let the test pass by luck.
            if (replies.Count < 3) WorldMap.GetWorldGameObjectByObjId("npc_jenkin")!.Node.Position = Keeper.pos - new Vector2(40, 10);
            // The key goes down for one frame in thirty and is released in the others, which makes
            // separate presses. While choices are visible it is left alone, so that the reply is
            // picked by Talk from the queue.
            if (Time.Frame % 30 == 15 && !MultiAnswerGUI.HasVisibleChoices) Input.Hold(Key.E);
            else Input.Release(Key.E);
            // The wait also ends when the partner is somebody else or nobody at all, since a null
            // partner is not npc_smith either. round_done is then still unset and the assertion
            // after the loop reports it.
            return talk() || (replies.Count < 3 && Conversation.partner?.obj_id != "npc_smith");
        }, 90));
        Assert.Equal(1, Keeper.GetParamInt("round_done"));
    }

    [Fact]
    public void Jenkin_shows_his_trade_without_a_greeting_to_who_has_sat_with_him()
    {
        Begin("sat_with_jenkin 1, day 9");
        FlowScriptEngine.SetEnabled(true);
        GS.RunFlowScript("labour_wakes");
        Headless.Frames(3);
        Meet("npc_jenkin");
        var replies = new Queue<string>(["labour_ask_others"]);
        Assert.True(Headless.Until(Talk(replies, static () => Keeper.GetParamInt("labour_met") == 1), 30));
        // The queue was filled with one reply. An empty queue proves that it was offered and
        // taken, which labour_met alone would not show.
        Assert.Empty(replies);
    }

    [Fact]
    public void No_scene_begins_over_a_question_or_a_dead_keeper()
    {
        Begin("day 4");
        FlowScriptEngine.SetEnabled(true);
        TryTheBed();
        Assert.True(Headless.Until(static () => MultiAnswerGUI.HasVisibleChoices, 10));
        // The scene is asked for while the bed's choices are open and must stay back for the whole
        // wait. It starts when the last choice has been picked, without the script being run
        // again.
        GS.RunFlowScript("six_days");
        Assert.False(Headless.Until(static () => Borrowed.is_control_taken, 3));
        Fingers.Choose(MultiAnswerGUI.offered[^1].Get<GamepadNavigationItem>()!);
        Assert.True(Headless.Until(static () => Borrowed.is_control_taken, 3));
        Assert.True(Headless.Until(Talk(new(), static () => !Borrowed.is_control_taken), 10));

        Keeper.hp = 0;
        Assert.True(Headless.Until(static () => Keeper.is_dead, 5));
        // The same script is run while he is dead. Control may be taken later, but by then is_dead
        // must be false again, so the scene has to wait until he is back.
        GS.RunFlowScript("six_days");
        Assert.True(Headless.Until(Talk(new(), static () => Borrowed.is_control_taken), 30));
        Assert.False(Keeper.is_dead);
    }

    [Fact]
    public void The_beds_question_stays_in_the_house()
    {
        Begin("day 4");
        FlowScriptEngine.SetEnabled(true);
        TryTheBed();
        // The question first shows as a bubble over the keeper, with the choices to follow. He is
        // taken away between the two, and the choices must then not open at the cart.
        Assert.True(SpeechBubbleGUI.all.ContainsKey(Keeper.unique_id));
        Keeper.TeleportToGDPoint("gd_cart");
        Assert.False(Headless.Until(static () => MultiAnswerGUI.HasVisibleChoices, 10));
        // A question that was broken off must not block the next one, so the bed is tried a second
        // time and has to offer its choices.
        TryTheBed();
        Assert.True(Headless.Until(static () => MultiAnswerGUI.HasVisibleChoices, 10));
    }

    [Theory]
    [InlineData(2)]
    [InlineData(11)]                                // however long the guests have waited
    public void The_cold_room_is_taught_beside_a_guest_and_outlasts_the_key_that_hurried_Agnes(int day)
    {
        Begin($"buried 1, day {day}");
        FlowScriptEngine.SetEnabled(true);
        GS.RunFlowScript("what_is_in_them");
        var (agnes, lesson) = (WorldMap.GetWorldGameObjectByObjId("npc_widow")!, GUIElements.me.tutorial);
        agnes.SetParam("stays", 1);
        Keeper.TeleportToGDPoint("gd_cart");
        agnes.TeleportToGDPoint("watch_bench");
        // The script is already running and Agnes is near, yet she must keep silent while no guest
        // lies there. The body dropped just after is what lets her speak.
        Assert.False(Headless.Until(static () => Speaks("npc_widow"), 3));
        DropResGameObject.Restore(MainGame.me.save.GenerateBody(1, 1)!, new(Keeper.pos + new Vector2(0, -300), 0), "");
        Assert.True(Headless.Until(static () => Speaks("npc_widow"), 3));
        // The talk is pressed through until the lesson opens, with ten presses as the limit.
        for (var press = 0; press < 10 && !lesson.is_shown; press++) PressOn();
        // These two presses stand for somebody still hurrying through the talk. They fall within
        // about a second of the lesson's opening and must not close it. After two more seconds a
        // single press does.
        PressOn();
        PressOn();
        Assert.True(lesson.is_shown);
        Headless.Seconds(2);
        PressOn();
        Assert.False(lesson.is_shown);

        static void PressOn()
        {
            Tap(Key.E);
            Headless.Seconds(0.5f);
        }
    }

    /// <summary>
    /// Here the guest is picked up before Agnes has finished. The lesson was not yet shown while
    /// she spoke, and it must follow within the short limit once he is on the keeper's shoulder,
    /// without further key presses.
    /// </summary>
    [Fact]
    public void Who_takes_the_guest_away_while_Agnes_speaks_is_taught_on_his_way_to_the_table()
    {
        Begin("buried 1, day 2");
        FlowScriptEngine.SetEnabled(true);
        Keeper.TeleportToGDPoint("gd_cart");
        WorldMap.GetWorldGameObjectByObjId("npc_widow")!.TeleportToGDPoint("watch_bench");
        var guest = MainGame.me.save.GenerateBody(1, 1)!;
        DropResGameObject.Restore(guest, new(Keeper.pos + new Vector2(0, -300), 0), "");
        GS.RunFlowScript("what_is_in_them");
        Assert.True(Headless.Until(static () => Speaks("npc_widow"), 3));
        Assert.False(GUIElements.me.tutorial.is_shown);
        Keeper.components.character.SetOverheadItem(guest);
        Assert.True(Headless.Until(static () => GUIElements.me.tutorial.is_shown, 1));
    }

    /// <summary>
    /// The goal depends on what is still inside the guest. With fat in his inventory it is
    /// autopsi_table, and once that is emptied it must be something else.
    /// </summary>
    [Fact]
    public void Whoever_still_has_his_fat_is_led_to_the_table_and_not_to_a_grave()
    {
        Begin("buried 2, buried_then 1, parts_taken 2, day 3");
        var guest = new Item("body") { inventory = { new("fat:fat") } };
        Keeper.components.character.SetOverheadItem(guest);
        Quests.StartQuest(GameBalance.me.GetData<QuestDefinition>("q_guest_waits")!);
        var errand = Quests.GetCurrentQuests()[^1];
        Assert.Equal("autopsi_table", GoalNow());
        // The guest is emptied while he is carried. The test keeps hold of the item it handed over
        // and relies on the change being seen there.
        guest.inventory.Clear();
        Assert.NotEqual("autopsi_table", GoalNow());

        string GoalNow()
        {
            Quests.CheckQuestsState();
            return QuestGoals.KindOf(QuestGoals.Find(errand));
        }
    }

    /// <summary>
    /// A body inside soul_extractor_2 counts as unburied. The errand stays current and leads to
    /// that very glass, and it ends when the glass is emptied.
    /// </summary>
    [Fact]
    public void Who_lies_under_the_listening_glass_still_has_to_be_buried()
    {
        Begin("buried 2, buried_then 1, parts_taken 2, day 30");
        Quests.StartQuest(GameBalance.me.GetData<QuestDefinition>("q_guest_waits")!);
        var errand = Quests.GetCurrentQuests()[^1];
        var glass = Place("soul_extractor_2", 0, 2);
        glass.data.AddItem(new Item("body", 1));
        Quests.CheckQuestsState();
        Assert.True(Quests.IsQuestCurrent("q_guest_waits"));
        Assert.Same(glass.Node, QuestGoals.Find(errand));
        glass.data.inventory.Clear();
        Quests.CheckQuestsState();
        Assert.False(Quests.IsQuestCurrent("q_guest_waits"));
    }

    [Fact]
    public void No_errand_lapses_at_midnight_while_its_thing_is_being_brought()
    {
        Begin("met_hermit 1, day 20");
        FlowScriptEngine.SetEnabled(true);
        Quests.StartQuest(GameBalance.me.GetData<QuestDefinition>("q_dark")!);
        Meet("npc_hermit");
        Assert.True(Headless.Until(static () => Conversation.is_under_way, 10));
        // Four days pass at once while the talk is under way. The check that follows has to spare
        // the errand for as long as the conversation lasts.
        MainGame.me.save.day += 4;
        Quests.CheckQuestsState();
        Assert.True(Quests.IsQuestCurrent("q_dark"));
        // Nothing but the conversation changes between the two checks, so its end is what lets the
        // errand lapse.
        Conversation.End();
        Quests.CheckQuestsState();
        Assert.False(Quests.IsQuestCurrent("q_dark"));
    }

    /// <summary>
    /// The rows sit on either side of a limit: with two tallies sold on day 5, six in the pocket
    /// bring up the errand at waking and five do not.
    /// </summary>
    [Theory]
    [InlineData(6, true)]
    [InlineData(5, false)]
    public void Who_wakes_with_a_pocketful_of_tallies_is_told_whatever_else_there_is_to_do(int tallies, bool is_told)
    {
        Begin("tallies_sold 2, day 5");
        Keeper.AddToInventory("burial_tally", tallies);
        TimeOfDay.SetTimeK(0.16f);
        Quests.CheckKeyQuests("wake_up");
        Assert.Equal(is_told, Quests.IsQuestCurrent("q_tallies"));
    }

    [Fact]
    public void Nobody_is_sent_to_Pell_with_the_tallies_that_Hob_wants()
    {
        Begin("tallies_sold 8, day 8");
        Keeper.AddToInventory("burial_tally", 3);
        TimeOfDay.SetTimeK(NOON);
        Quests.CheckKeyQuests("nothing_to_do");
        Assert.True(Quests.IsQuestCurrent("q_tallies"));
        // The first look leaves q_tallies open, and the waking check comes after it. The second
        // look then shows that the tallies are not asked for again beside q_halt_deed, although he
        // still has all three.
        Quests.CheckKeyQuests("wake_up");
        Quests.CheckKeyQuests("nothing_to_do");
        Assert.Equal((true, false), (Quests.IsQuestCurrent("q_halt_deed"), Quests.IsQuestCurrent("q_tallies")));
    }

    /// <summary>
    /// Waking must bring one of the two errands and not both. With no tally sold it is
    /// q_sell_tally, and with one sold the morning is free and q_cart_comes is there within a
    /// second.
    /// </summary>
    [Theory]
    [InlineData(1, true)]
    [InlineData(0, false)]
    public void Who_wakes_to_a_quiet_morning_is_told_of_the_cart_at_once(int tallies_sold, bool is_quiet)
    {
        // The list is emptied first, so that an errand found below comes from this waking and not
        // from the common set-up.
        Quests.GetCurrentQuests().Clear();
        Begin($"day 3, nights_slept 2, buried 2, parts_taken 2, tallies_sold {tallies_sold}");
        Place("npc_reeve", 2, 0);
        TimeOfDay.SetTimeK(0.25f);
        FlowScriptEngine.SetEnabled(true);
        Quests.CheckKeyQuests("wake_up");
        Headless.Seconds(1);
        Assert.Equal((!is_quiet, is_quiet), (Quests.IsQuestCurrent("q_sell_tally"), Quests.IsQuestCurrent("q_cart_comes")));
    }

    /// <summary>
    /// By day both rows lead to q_bare_graves. At 0.9 the keeper with a cross in hand can still go
    /// on with it, while the one without is sent to bed.
    /// </summary>
    [Theory]
    [InlineData(0, "q_to_bed")]
    [InlineData(1, "q_bare_graves")]
    public void Who_has_no_cross_yet_is_sent_to_bed_at_night(int crosses, string errand)
    {
        Quests.GetCurrentQuests().Clear();
        Set("quiet_ground 1, nights_slept 1");
        Place(Churchyard.GRAVE, 1, 0).data.inventory = [new("body", 1) { sub_name = "guest_miller_1" }];
        Place("working_table", -1, 0);
        TimeOfDay.SetTimeK(NOON);
        Quests.CheckKeyQuests("nothing_to_do");
        Assert.True(Quests.IsQuestCurrent("q_bare_graves"));
        Keeper.AddToInventory("gravecross_wood", crosses);
        TimeOfDay.SetTimeK(0.9f);
        Quests.CheckQuestsState();
        // New work is sought when nothing at hand can be done. In the row with a cross the errand
        // still counts, so the search is skipped and the list stays as it was.
        if (QuestGoals.CountAtHand() == 0) Quests.CheckKeyQuests("nothing_to_do");
        // The whole list is compared, so the errand that was given up must be gone and no other
        // may stand beside the expected one.
        Assert.Equal([errand], Quests.GetCurrentQuests().ConvertAll(static quest => quest.definition.id));
    }

    /// <summary>
    /// The errand stays in the list throughout, and what changes is whether it counts as work at
    /// hand. It counts until hinge_asked is set, then drops out, and comes back with 2 ingot_metal
    /// and 4 coal in the inventory.
    /// </summary>
    [Fact]
    public void Who_can_pay_for_no_sword_is_left_to_his_other_work()
    {
        Quests.GetCurrentQuests().Clear();
        Quests.StartQuest(GameBalance.me.GetData<QuestDefinition>("q_seek_osier")!);
        Quests.CheckQuestsState();
        Assert.Equal(1, QuestGoals.CountAtHand());
        Set("hinge_asked 1");                       // she has said what she wants for hers
        Quests.CheckQuestsState();
        Assert.Equal(0, QuestGoals.CountAtHand());
        Keeper.AddToInventory("ingot_metal", 2);
        Keeper.AddToInventory("coal", 4);
        Quests.CheckQuestsState();
        Assert.Equal(1, QuestGoals.CountAtHand());
    }

    [Theory]
    [InlineData("q_souls_first")]
    [InlineData("q_chapman_crates")]
    public void Who_gathers_what_something_is_made_of_is_still_told_of_his_tallies(string errand)
    {
        Quests.GetCurrentQuests().Clear();
        Begin("tallies_sold 1, day 13");
        Keeper.AddToInventory("burial_tally", 2);
        Quests.StartQuest(GameBalance.me.GetData<QuestDefinition>(errand)!);
        FlowScriptEngine.SetEnabled(true);
        TimeOfDay.SetTimeK(NOON);
        // The condition is run through the game logic and not through CheckKeyQuests, and
        // FlowScriptEngine has to be on for it. The second that follows gives it time to start the
        // errand.
        Assert.True(MainGame.me.save.game_logics.ForceExecuteCond("nothing_to_do"));
        Headless.Seconds(1);
        Assert.True(Quests.IsQuestCurrent("q_tallies"));
    }

    /// <summary>The list says what to bring. Whoever has nothing yet is left to his other work.</summary>
    [Theory]
    [InlineData("pike", "ned_began 1", "fish 1")]
    [InlineData("thorn", "", "soup 1")]
    [InlineData("bell", "camp_people 8", "paper 3")]
    [InlineData("wick", "camp_people 9", "wooden_plank 6, nails 12")]
    public void Who_remembers_a_household_is_pointed_at_once_the_keeper_brings_what_it_takes(string house, string before, string brings)
    {
        Begin(before);
        var row = WorldMap.GetWorldGameObjectByCustomTag($"row_{house}")!;
        Quests.StartQuest(GameBalance.me.GetData<QuestDefinition>($"q_house_{house}")!);
        var errand = Quests.GetCurrentQuests()[^1];
        // Readiness changes three times over. The errand is ready while the row is still
        // untouched, stops being so when a grave with the bones is there, and is ready again with
        // the goods, such as 6 wooden_plank and 12 nails for wick.
        Assert.True(IsReady());
        row.ReplaceWithObject(Churchyard.GRAVE);
        WorldMap.GetWorldGameObjectByCustomTag($"row_{house}")!.data.inventory.Add(new Item($"bones_{house}", 1));
        Assert.False(IsReady());
        foreach (var (id, count) in Pairs(brings)) Keeper.AddToInventory(id, count);
        Assert.True(IsReady());

        bool IsReady()
        {
            Quests.CheckQuestsState();
            return QuestGoals.CanBeDoneNow(errand);
        }
    }

    /// <summary>
    /// The condition is asked straight from the definition, so no errand has to be started.
    /// left_boot alone is not enough, and the rod in his hand makes the difference.
    /// </summary>
    [Fact]
    public void Nobody_is_led_to_the_weir_without_a_rod()
    {
        Begin("left_boot 1");
        var errand = GameBalance.me.GetData<QuestDefinition>("q_left_boot")!;
        Assert.False(errand.ready_when.EvaluateBoolean());
        Wear("fishing_rod_1");
        Assert.True(errand.ready_when.EvaluateBoolean());
    }

    [Fact]
    public void Nobody_is_led_to_the_listening_glass_while_no_guest_has_anything_to_say()
    {
        var errand = GameBalance.me.GetData<QuestDefinition>("q_souls_first")!;
        // While neither soul_extractor nor soul_healer stands, the errand is ready whatever guest
        // there is. With both in place it depends on the guest: a plain body gives false and one
        // holding restless_1 gives true.
        Assert.True(errand.ready_when.EvaluateBoolean());
        Place("soul_extractor", 0, 2);
        Place("soul_healer", 3, 2);
        Keeper.components.character.SetOverheadItem(new Item("body"));
        Assert.False(errand.ready_when.EvaluateBoolean());
        Keeper.components.character.SetOverheadItem(new Item("body") { inventory = [new("restless_1", 1)] });
        Assert.True(errand.ready_when.EvaluateBoolean());
    }

    /// <summary>
    /// One errand is followed through its stages, each read as a pair: whether it can be done now,
    /// and the kind of thing it leads to. The place may stay the same while the first value
    /// changes, as at working_table before and after the craft is unlocked.
    /// </summary>
    [Fact]
    public void The_way_to_the_inn_is_shown_to_who_brings_a_barman_or_a_drink()
    {
        Begin("halt_owned 1");
        Quests.StartQuest(GameBalance.me.GetData<QuestDefinition>("q_halt_open")!);
        var errand = Quests.GetCurrentQuests()[^1];
        Assert.Equal((false, "working_table"), Lead());
        MainGame.me.save.UnlockCraft("bartender_doll");
        Assert.Equal((true, "working_table"), Lead());
        Keeper.components.character.SetOverheadItem(new Item("bartender_doll"));
        Assert.Equal((true, "bar_barmens_place"), Lead());
        Keeper.components.character.DropOverheadItem(to_right: true);
        // A doll lying on the ground becomes the goal itself. It is a dropped thing, so the test
        // reads the item id from the drop and not through Lead.
        Assert.Equal("bartender_doll", QuestGoals.Find(errand)?.Get<DropResGameObject>()?.res.id);
        // The doll is cleared away before the barman counts as placed, so that it cannot go on
        // drawing the goal to itself.
        DropsList.RemoveAllDropsFromTheScene();
        Set("barman_placed 1");
        Assert.Equal((false, "tavern_cellar_rack"), Lead());
        Keeper.AddToInventory("cup_beer:1", 1);
        Assert.Equal((true, "tavern_cellar_rack"), Lead());

        (bool, string) Lead()
        {
            Quests.CheckQuestsState();
            return (QuestGoals.CanBeDoneNow(errand), QuestGoals.KindOf(QuestGoals.Find(errand)));
        }
    }

    [Fact]
    public void The_arrow_leads_to_a_house_only_while_it_is_open()
    {
        var seen = 0;
        foreach (var errand in GameBalance.me.quests_data.Where(static quest => quest.arrow_place != ""))
        {
            // Errands are skipped when their place is missing, has no door, or has a door whose
            // opens is not above 0. The rest are tried 0.01 before opening and 0.01 after closing,
            // so a door that opens at 0.3 is tried at 0.29.
            if (WorldMap.GetGDPointByGDTag(errand.arrow_place)?.Get<Doorway>() is not { opens: > 0 } door) continue;
            TimeOfDay.SetTimeK(door.opens - 0.01f);
            Assert.False(errand.ready_when.EvaluateBoolean(), errand.id);
            TimeOfDay.SetTimeK(door.closes + 0.01f);
            Assert.False(errand.ready_when.EvaluateBoolean(), errand.id);
            seen++;
        }
        // If each errand were skipped the loop would prove nothing and still pass. At least one
        // door with hours has to have been tried.
        Assert.True(seen > 0);
    }

    [Fact]
    public void Pells_sheet_is_no_errand_until_he_has_asked_for_it()
    {
        Begin("tallies_sold 3");
        Quests.CheckKeyQuests("interact_npc_reeve");
        var errand = Quests.GetCurrentQuests().Find(static quest => quest.definition.id == "q_reeve_form")!;
        // He already has the paper, so the missing word shows that the task waits for form_asked
        // and not for the goods.
        Keeper.AddToInventory("paper", 1);
        Quests.CheckQuestsState();
        Assert.DoesNotContain("sheet", errand.GetTask(), StringComparison.Ordinal);
        Set("form_asked 1");
        Quests.CheckQuestsState();
        Assert.Equal(("Bring Reeve Pell a sheet of paper", "npc_reeve"), (errand.GetTask(), QuestGoals.KindOf(QuestGoals.Find(errand))));
    }

    /// <summary>What a reply costs and what its errand waits for are written in two places.</summary>
    [Fact]
    public void An_errand_can_be_done_exactly_when_its_reply_can_be_paid()
    {
        // The hour is part of the readiness of some errands. It is set once here, so that the
        // goods are what decides in the loop.
        TimeOfDay.SetTimeK(0.4f);                   // Wat is at his cart
        var seen = 0;
        foreach (var file in Directory.GetFiles(Path.Combine(Resources.Root, "graphs/Flowloom"), "*.yaml"))
            foreach (Match reply in Regex.Matches(File.ReadAllText(file), @"price: (\[.*?\]|[^,]*),.*errand_done: (\w+)"))
            {
                var errand = new QuestState { definition = GameBalance.me.GetData<QuestDefinition>(reply.Groups[2].Value)! };
                // Goods paid in for the reply before would make this errand ready too early, so
                // the inventory starts empty each time.
                Keeper.data.inventory.Clear();
                foreach (var price in reply.Groups[1].Value.Trim('[', ']').Split(", "))
                {
                    var goods = SmartRes.Parse(price.Trim('"')).item!;
                    // Goods are added one by one, and before each the errand must not be ready.
                    // For a price of 3 it is asked with 0, 1 and 2 in hand, and after the third it
                    // has to be ready once the other prices are paid too.
                    for (var i = 0; i < goods.value; i++)
                    {
                        errand.SeeIfReady();
                        Assert.False(errand.is_ready, $"{errand.definition.id} is led to without {price}");
                        Keeper.AddToInventory(goods.id, 1);
                    }
                }
                errand.SeeIfReady();
                Assert.True(errand.is_ready, $"{errand.definition.id} is never led to");
                seen++;
            }
        // The pattern reads files as text and would find nothing if their layout changed. The
        // count makes that fail instead of passing with no reply checked.
        Assert.True(seen > 20);
    }

    /// <summary>Nobody is to buy it from him and hand it back. What nobody else sells can be made.</summary>
    [Fact]
    public void What_somebody_has_run_out_of_is_not_on_his_shelf()
    {
        foreach (var (seller, errand, goods) in ((string, string, string)[])[
            ("npc_innkeeper", "q_mushrooms", "mushroom"), ("npc_innkeeper", "q_greens", "cabbage"), ("npc_innkeeper", "q_eels", "eel"), ("npc_innkeeper", "q_out_of_ale", "cup_beer:1"),
            ("npc_chapman", "q_planks", "wooden_plank"), ("npc_chapman", "q_awning", "cloth"), ("npc_herbwife", "q_lintel", "herb_yarrow")])
        {
            // The goods must be for sale before the errand starts. Without this the check after it
            // would also pass for something he had not sold in the first place.
            Assert.True(Sells(seller, goods), goods);
            Quests.StartQuest(GameBalance.me.GetData<QuestDefinition>(errand)!);
            Assert.False(Sells(seller, goods), goods);
            // The keeper needs another way to the goods: a craft of that name, or npc_chapman. For
            // the chapman's own two errands the line above has just ruled him out, so wooden_plank
            // and cloth must have a craft.
            Assert.True(GameBalance.me.GetDataOrNull<CraftDefinition>(goods) is not null || Sells("npc_chapman", goods), $"nobody has {goods}");
        }

        static bool Sells(string seller, string goods) =>
            WorldMap.GetWorldGameObjectByObjId(seller)!.vendor!.CanSellItem(GameBalance.me.GetData<ItemDefinition>(goods), check_tier: true);
    }

    /// <summary>
    /// Day and halt_open are set first, so that the craft is the last thing missing. Unlocking it
    /// must turn the same definition from not ready to ready.
    /// </summary>
    [Theory]
    [InlineData("q_buttons", "ex:autopsi_table:bone")]
    [InlineData("q_out_of_ale", "cup_beer:1")]
    [InlineData("q_awning", "cloth")]
    public void Nobody_asks_for_what_he_cannot_come_by_yet(string errand, string craft)
    {
        Begin("day 20, halt_open 1");
        var need = GameBalance.me.GetData<QuestDefinition>(errand)!;
        Assert.False(need.IsReadyToStart(Quests));
        MainGame.me.save.UnlockCraft(craft);
        Assert.True(need.IsReadyToStart(Quests));
    }

    /// <summary>
    /// Each person with a plan for that weekday is placed at six hours of the day, and no two may
    /// be half a tile or less apart. The plans are read directly, so nobody has to walk there.
    /// </summary>
    [Fact]
    public void On_the_last_day_no_two_people_have_one_spot()
    {
        var plans = Scenes.Find<DailyLife>()!.people.Where(static person => person.Value.on.ContainsKey(SeventhDay.WEEKDAY)).ToList();
        foreach (var hour in (float[])[0.2f, 0.4f, 0.6f, 0.72f, 0.8f, 0.92f])
        {
            var spots = new List<(string Who, Vector2 Where)>();
            foreach (var (who, plan) in plans)
            {
                // A plan may name a place that is no single point. There is then no spot to
                // compare, and the person is left out for that hour.
                if (WorldMap.GetGDPointByGDTag(plan.Find(SeventhDay.WEEKDAY, hour).at, log_if_null: false) is not { } spot) continue;        // he strolls
                // Each spot is compared with those gathered before it in the same hour, which
                // covers each pair once. The first person meets an empty list, and that passes.
                Assert.All(spots, other => Assert.True(Vector2.Distance(other.Where, spot.Node.Position) > SnorvConsts.GRID_SIZE / 2, $"{who} stands on {other.Who} at {hour}"));
                spots.Add((who, spot.Node.Position));
            }
        }
    }

    /// <summary>
    /// It matches the whole translated text and does not ask who says it, so a text used by two
    /// speakers would count for both.
    /// </summary>
    private static bool IsSaid(string text) => SpeechBubbleGUI.all.Values.Any(bubble => bubble.label.Text == NQL.L(text));
    /// <summary>
    /// Bubbles are kept by the speaker's unique_id, so this tells that somebody is speaking but not
    /// what. The person has to exist in the world, or the lookup throws.
    /// </summary>
    private static bool Speaks(string who) => SpeechBubbleGUI.all.ContainsKey(WorldMap.GetWorldGameObjectByObjId(who)!.unique_id);

    private static WorldGameObject StandBefore(string thing, float tiles)
    {
        var found = WorldMap.GetWorldGameObjectByObjId(thing)!;
        StandBefore(found, tiles);
        return found;
    }

    /// <summary>
    /// He is set the given number of tiles below the thing, and the camera is moved with him. After
    /// a second to settle, a short press of W turns him upwards to face it, so the key tapped next
    /// is meant for that thing.
    /// </summary>
    private static void StandBefore(WorldGameObject found, float tiles)
    {
        Keeper.Node.Position = found.pos - new Vector2(0, tiles * SnorvConsts.GRID_SIZE);
        CameraTools.MoveToPos(Keeper.Node.Position);
        Headless.Seconds(1);
        Hold(Key.W, 0.2f);
    }

    /// <summary>
    /// It ends with the tap, before any choice is offered, so callers wait for MultiAnswerGUI
    /// themselves.
    /// </summary>
    private static void TryTheBed()
    {
        StandBefore("bed", 0.7f);
        Tap(Key.E);
    }
}
