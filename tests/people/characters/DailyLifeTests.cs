/*
 * Checks where the people of the parish are at a given hour, how they come and go, and what they
 * say. The first half sets day and clock, lets the world run and then looks at positions or at
 * cur_gd_point; idle places are also tested directly through IdlePoints. The second half draws
 * lines from Remarks.Pick and looks for a piece of their key, before and after the one condition
 * that should allow or forbid them. Day, hour and keeper parameters are shared state, so a test
 * sets those it depends on before it lets time pass.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>Where people are, and that they can always say something.</summary>
public sealed class DailyLifeTests : KeeperFixture
{
    [Theory]
    [InlineData("npc_smith", 2, 0.5f, "place_smith")]
    [InlineData("npc_smith", 2, 0.8f, "bell_seat_4")]
    [InlineData("npc_smith", 2, 0.95f, "default_destroy_point")]
    [InlineData("npc_smith", 2, 0.05f, "default_destroy_point")]
    [InlineData("npc_smith", 5, 0.2f, "watch_bench")]            // her day of the watch
    [InlineData("npc_smith", 5, 0.8f, "bell_seat_4")]             // whoever looks for her that day finds her
    [InlineData("npc_smith", 4, 0.5f, "place_chapman")]          // blue cloth
    [InlineData("npc_innkeeper", 2, 0.21f, "widows_gate")]
    [InlineData("npc_innkeeper", 2, 0.3f, "place_innkeeper")]
    public void Everybody_has_his_place_at_every_hour(string who, int day_of_week, float hour, string place)
    {
        // Day of week 2 becomes day 14, the day that several tests below set outright.
        MainGame.me.save.day = 12 + day_of_week;
        TimeOfDay.SetTimeK(hour);
        Headless.Seconds(1);
        // The point assigned to the person is compared, not the position of the node.
        Assert.Equal(place, WorldMap.GetWorldGameObjectByObjId(who)!.cur_gd_point);
    }

    /// <summary>
    /// The clock has to run, because he must be caught walking: the test waits until it is past 0.7
    /// and he is in GoTo. Only then does the scene start, so it has to break into a walk already
    /// begun.
    /// </summary>
    [Fact]
    public void Who_is_fetched_for_a_scene_from_his_way_to_the_inn_comes_at_once()
    {
        var oswin = WorldMap.GetWorldGameObjectByObjId("npc_priest")!;
        MainGame.me.save.day = 14;
        Keeper.Node.Position = new Vector2(35, 12.8f) * SnorvConsts.GRID_SIZE;
        EnvironmentEngine.me!.EnableTime(true);
        TimeOfDay.SetTimeK(0.68f);
        Assert.True(Headless.Until(() => TimeOfDay.GetTimeK() > 0.7f && oswin.components.character.movement_state == MovementComponent.MovementState.GoTo, 20));
        FlowScriptEngine.SetEnabled(true);
        GS.RunFlowScript("quiet_ground_done");
        Assert.True(Headless.Until(() => oswin.IsInRange(Keeper, 1.5f), 12));
    }

    [Fact]
    public void Who_was_at_the_inn_when_the_keeper_got_up_leaves_it_by_the_door()
    {
        var oswin = WorldMap.GetWorldGameObjectByObjId("npc_priest")!;
        MainGame.me.save.day = 2;
        TimeOfDay.SetTimeK(0.88f);
        EnvironmentEngine.me!.EnableTime(true);
        Headless.Seconds(2);
        Assert.Equal("bell_seat_6", oswin.cur_gd_point);
        // The keeper waits two cells beside the door and one above it, so the leaving happens
        // where he is.
        Keeper.TeleportToGDPoint("tp_bell_b");
        Keeper.Node.Position += new Vector2(-2, 1) * SnorvConsts.GRID_SIZE;
        var door = WorldMap.GetGDPointByGDTag("tp_bell_b")!.Node.Position;
        // Coming within 1.5 cells of the door shows that he walks there instead of vanishing from
        // his seat.
        Assert.True(Headless.Until(() => Vector2.Distance(oswin.pos, door) < 1.5f * SnorvConsts.GRID_SIZE, 40));
    }

    /// <summary>
    /// Merely standing on the mat for two seconds must not lead outside; the step down with S must.
    /// Both halves use the same spot, so the key is the only difference.
    /// </summary>
    [Fact]
    public void Who_is_pushed_onto_the_mat_stays_in_the_inn_until_he_walks_out()
    {
        Keeper.TeleportToGDPoint("tp_bell_b");
        Keeper.Node.Position += new Vector2(0, 0.35f) * SnorvConsts.GRID_SIZE;
        Headless.Seconds(2);
        Assert.True(WorldMap.IsIndoors(Keeper.pos));
        Hold(Key.S, 0.3f);
        Headless.Seconds(2);
        Assert.False(WorldMap.IsIndoors(Keeper.pos));
    }

    [Fact]
    public void Whose_evening_has_come_while_he_traded_stays_for_another_word()
    {
        var merrin = WorldMap.GetWorldGameObjectByObjId("npc_chapman")!;
        MainGame.me.save.day = 14;
        TimeOfDay.SetTimeK(0.71f);
        Headless.Seconds(2);
        // Vector2 is a value, so this stays the place of the stall when he walks away from it.
        var stall = merrin.pos;
        Keeper.Node.Position = stall + new Vector2(0, -SnorvConsts.GRID_SIZE);
        GUIElements.me.vendor.Open(merrin);
        // The hour of leaving passes while the trade window is open. He has to stay through those
        // eight seconds and for four more after it closes, within one cell of the stall, and only
        // then go.
        TimeOfDay.SetTimeK(0.725f);
        Headless.Seconds(8);
        Fingers.Tap(Key.Escape);
        Assert.False(GUIElements.me.vendor.is_shown);
        Headless.Seconds(4);
        Assert.True(Vector2.Distance(merrin.pos, stall) < SnorvConsts.GRID_SIZE);
        Assert.True(Headless.Until(() => Vector2.Distance(merrin.pos, stall) > 2 * SnorvConsts.GRID_SIZE, 30));
    }

    [Fact]
    public void Who_was_spoken_to_from_behind_turns_back_to_the_table()
    {
        var agnes = WorldMap.GetWorldGameObjectByObjId("npc_widow")!;
        var character = agnes.components.character;
        MainGame.me.save.day = 14;
        TimeOfDay.SetTimeK(0.8f);
        FlowScriptEngine.SetEnabled(true);
        Headless.Seconds(1);
        // The keeper stands one cell above her, and the short press of S turns him towards her.
        // She looks up to answer him and must look down again once he has walked off.
        Keeper.Node.Position = agnes.pos + new Vector2(0, SnorvConsts.GRID_SIZE);
        Hold(Key.S, 0.05f);
        Headless.Seconds(0.5f);
        Tap(Key.E);
        Assert.True(Headless.Until(() => character.anim_direction == Direction.Up, 2));
        Headless.Seconds(3);
        Hold(Key.A, 0.3f);
        Assert.True(Headless.Until(() => character.anim_direction == Direction.Down, 30));
    }

    [Fact]
    public void An_ordinary_night_and_a_look_at_the_options_warn_of_nothing()
    {
        EnvironmentEngine.me!.EnableTime(true);
        var warnings = new List<string>();
        Log.Written += Hear;
        foreach (var _ in Enumerable.Range(0, 2))
        {
            // The clock is set just short of midnight and runs over it in the four seconds that
            // follow. Two passes bring the new game to day 3, as asserted below.
            TimeOfDay.SetTimeK(0.995f);
            Headless.Seconds(4);
        }
        Tap(Key.Escape);
        GUIElements.me.ingame_menu.OnPressedOptions();
        Headless.Seconds(0.5f);
        // This Escape may close only the options; the menu beneath has to stay open.
        Tap(Key.Escape);
        // The handler is taken off before the asserts, so a failing one does not leave it
        // listening during later tests.
        Log.Written -= Hear;
        Assert.Equal((3, true), (MainGame.me.save.day, GUIElements.me.ingame_menu.Node.Active));
        Assert.Empty(warnings);

        void Hear(string text, LogLevel level, string? stack)
        {
            if (level == LogLevel.Warning) warnings.Add(text);
        }
    }

    /// <summary>
    /// Ten days, 7 to 16, at five hours each make 50 looks at the stock. People move on from hour
    /// to hour, so places that were not given back would pile up beyond six.
    /// </summary>
    [Fact]
    public void Ten_days_take_no_place_twice_and_a_new_morning_frees_all()
    {
        var stock = IdlePoints.GetStock(GDPoint.IdlePointPrefix.Village)!;
        FlowScriptEngine.SetEnabled(true);
        for (var day = 7; day < 17; day++)
        {
            MainGame.me.save.day = day;
            foreach (var hour in (float[])[0.25f, 0.4f, 0.55f, 0.75f, 0.95f])
            {
                TimeOfDay.SetTimeK(hour);
                Headless.Seconds(3);
                Assert.InRange(Taken(), 0, 6);
            }
        }
        GS.RunFlowScript("new_day");
        Headless.Seconds(1);
        Assert.Equal(0, Taken());

        // A place is a parameter of the stock object, village_idle_1 to village_idle_10, and 1
        // marks it as taken.
        int Taken() => Enumerable.Range(1, 10).Count(i => stock.GetParamInt($"village_idle_{i}") == 1);
    }

    /// <summary>
    /// The morning script is run without any sleep before it. It still has to bring the quest of
    /// the day, while nights_slept stays at 0.
    /// </summary>
    [Fact]
    public void Whoever_sits_up_all_night_has_a_morning_too_but_has_not_slept()
    {
        FlowScriptEngine.SetEnabled(true);
        MainGame.me.save.day = 5;
        Keeper.SetParam("buried", 3);
        GS.RunFlowScript("new_day");
        Headless.Seconds(1);
        Assert.Contains(MainGame.me.save.quests.GetCurrentQuests(), static quest => quest.definition.id == "q_gate_meeting");
        Assert.Equal(0, Keeper.GetParam("nights_slept"));
    }

    [Fact]
    public void Places_are_handed_out_and_taken_back()
    {
        var (stock, npc) = (Place("idle_post", 0, 0), Place("npc_hermit", 2, 0));
        // Of three places the first and third are taken, so Take can give only the second, and
        // after that null.
        stock.SetParam("max_idle_points", 3);
        stock.SetParam("camp_idle_1", 1);
        stock.SetParam("camp_idle_3", 1);
        Assert.Equal("camp_idle_2", IdlePoints.Take(stock, "camp_idle_", npc));
        Assert.Null(IdlePoints.Take(stock, "camp_idle_", npc));
        // Take learns from cur_gd_point which place he holds and gives it back when he gets
        // another.
        npc.cur_gd_point = "camp_idle_2";
        Assert.Equal("personal_log", IdlePoints.Take(stock, "camp_idle_", npc, ["personal_log"]));
        // The shared place is free again in the stock, while the personal one is marked on the
        // person himself.
        Assert.Equal((0, 1), (stock.GetParamInt("camp_idle_2"), npc.GetParamInt("personal_log")));
    }

    [Fact]
    public void Whoever_can_be_talked_to_has_something_to_say_at_any_hour()
    {
        string[] people = ["npc_priest", "npc_widow", "npc_innkeeper", "npc_chapman", "npc_smith", "npc_reeve", "npc_carter", "npc_herbwife", "npc_tib", "npc_hermit", "parishioner", "parishioner_3", "door_4", "door_smith"];
        foreach (var id in people)
        {
            var who = Place(id, 1, 1);
            foreach (var hour in (float[])[0.2f, 0.5f, 0.8f, 0.95f])
            {
                TimeOfDay.SetTimeK(hour);
                // Pick is called anew for each of the eight, and the set keeps the different
                // answers, including null if there was one. More than one entry therefore means
                // that the person varies his lines; doors are excused from that.
                HashSet<string?> heard = [.. Enumerable.Range(0, 8).Select(_ => Remarks.Pick(who))];
                Assert.DoesNotContain(null, heard);
                Assert.True(heard.Count > 1 || id.StartsWith("door", StringComparison.Ordinal), $"{id} says always the same");
            }
            // Each person is removed before the next is placed on the same spot.
            who.DestroyMe();
        }
    }

    [Fact]
    public void Godrun_warns_of_hot_iron_at_her_forge_and_nowhere_else()
    {
        var godrun = WorldMap.GetWorldGameObjectByObjId("npc_smith")!;
        TimeOfDay.SetTimeK(0.5f);
        Assert.True(IsHeardAt("place_smith"));
        Assert.False(IsHeardAt("bell_seat_4"));
        Assert.False(IsHeardAt("place_chapman"));

        bool IsHeardAt(string place)
        {
            godrun.TeleportToGDPoint(place);
            // One pick shows only one of the possible lines, so absence is judged over 60. A line
            // that came up once in ten independent picks would be missed about twice in a thousand
            // runs.
            return Enumerable.Range(0, 60).Select(_ => Remarks.Pick(godrun)!).Any(static line => line.Contains(".work."));
        }
    }

    /// <summary>
    /// The second word is the piece of the key to listen for, the third the keeper's parameter that
    /// allows it. Where the third is left out, it is buried.
    /// </summary>
    [Theory]
    [InlineData("npc_chapman", "buried")]            // of the keeper's spade
    [InlineData("npc_priest", "buried")]             // of what he has done to the north wall
    [InlineData("npc_smith", "hinge", "hinge_given")]
    [InlineData("npc_widow", "cow", "cow_found")]
    public void Nobody_speaks_of_what_has_not_happened(string who, string occasion, string done = "buried")
    {
        var speaker = WorldMap.GetWorldGameObjectByObjId(who)!;
        Assert.False(IsHeard());
        Keeper.SetParam(done, 1);
        Assert.True(IsHeard());

        // The underscore and the dot fence the word in: _cow. is not found in a key that has
        // _cow_found. in it.
        bool IsHeard() => Enumerable.Range(0, 60).Select(_ => Remarks.Pick(speaker)!).Any(line => line.Contains($"_{occasion}."));
    }

    [Fact]
    public void Nobody_counts_six_buckets_once_a_seventh_hangs_at_the_well()
    {
        var drawer = Place("parishioner_2", 1, 1);
        TimeOfDay.SetTimeK(0.25f);
        Assert.True(IsCounted());
        // Only the bucket parameter changes between the two checks, at the same hour and with the
        // same speaker.
        Keeper.SetParam("bucket", 2);
        Assert.False(IsCounted());

        bool IsCounted() => Enumerable.Range(0, 60).Select(_ => Remarks.Pick(drawer)!).Any(static line => line.Contains("_six."));
    }

    /// <summary>
    /// Both rows put something on the shoulder, so it is the kind of item that decides, not the
    /// full shoulder.
    /// </summary>
    [Theory]
    [InlineData("body", true)]
    [InlineData("bones_lark", false)]
    public void Agnes_speaks_of_the_guest_on_his_shoulder_and_not_so_of_a_household(string who, bool speaks)
    {
        var agnes = WorldMap.GetWorldGameObjectByObjId("npc_widow")!;
        Keeper.components.character.SetOverheadItem(new Item(who));
        Assert.Equal(speaks, Enumerable.Range(0, 60).Select(_ => Remarks.Pick(agnes)!).Any(static line => line.Contains(".body.")));
    }

    [Fact]
    public void Perkin_has_lost_to_Annis_only_once_she_has_come()
    {
        var perkin = Place("npc_marquis_teodoro_jr", 3, 0);
        Assert.False(SpeaksOfHer());
        // Her mere presence in the world is the condition; no parameter is set.
        Place("npc_refugee_5", 5, 0);
        Assert.True(SpeaksOfHer());

        bool SpeaksOfHer() => Enumerable.Range(0, 60).Select(_ => Remarks.Pick(perkin)!).Any(static line => line.Contains("_annis."));
    }

    [Fact]
    public void Crane_says_that_all_are_aboard_only_once_nobody_is_on_the_road()
    {
        var crane = Place("npc_master_alarich", 3, 0);
        // Ten and eleven lie on either side of the limit, so a count that is off by one fails one
        // of the checks.
        Keeper.SetParam("camp_people", 10);
        Assert.False(CountsThem());
        Keeper.SetParam("camp_people", 11);
        Assert.True(CountsThem());

        bool CountsThem() => Enumerable.Range(0, 60).Select(_ => Remarks.Pick(crane)!).Any(static line => line.Contains(".aboard."));
    }

    [Fact]
    public void Nobody_answers_at_the_door_of_somebody_who_is_out()
    {
        var (door, pell) = (WorldMap.GetWorldGameObjectByObjId("door_reeve")!, WorldMap.GetWorldGameObjectByObjId("npc_reeve")!);
        TimeOfDay.SetTimeK(0.8f);
        pell.TeleportToGDPoint("bell_seat_5");
        // While he is out the door has a single answer, so five knocks in a row must give the same
        // key.
        for (var knock = 0; knock < 5; knock++) Assert.Equal("say.door_reeve.out.1", Remarks.Pick(door));
        TimeOfDay.SetTimeK(0.95f);
        pell.TeleportToGDPoint(WorldMap.STOCK);
        // Two cells away from the stock point he still has to count as being at home.
        pell.Node.Position += new Vector2(2 * SnorvConsts.GRID_SIZE, 0);         // many sleep there, and jostle each other
        Assert.Contains(".night", Remarks.Pick(door));
    }

    [Fact]
    public void Where_the_light_goes_out_at_a_knock_the_window_is_dark()
    {
        TimeOfDay.SetTimeK(0.8f);
        Keeper.TeleportToGDPoint("door_village_1");
        FlowScriptEngine.SetEnabled(true);
        var door = WorldMap.GetWorldGameObjectByObjId("door_1")!;
        Assert.True(Headless.Until(() => door.Node.Active && FindWindow() is { is_lit: true }, 5));
        while (Knock() != NQL.L("knock_dark")) Assert.True(FindWindow()!.is_lit);
        // The loop above knocks until the dark answer comes, and after any other answer the window
        // must still be lit. Once it is dark, the next knock may not put the light out a second
        // time.
        Assert.False(FindWindow()!.is_lit);
        Assert.NotEqual(NQL.L("knock_dark"), Knock());

        string Knock()
        {
            door.Interact(Keeper, true);
            Assert.True(Headless.Until(() => SpeechBubbleGUI.all.ContainsKey(door.unique_id), 5));
            var said = SpeechBubbleGUI.all[door.unique_id].label.Text;
            // The old bubble is removed, or the next knock would find it at once and read the
            // previous answer again.
            SpeechBubbleGUI.Silence(door.unique_id);
            Headless.Seconds(1);
            return said;
        }

        // Lamps hang below a parent that can go transparent; the one nearest to the door is taken,
        // or null if there is none.
        DynamicSprite? FindWindow() => Scenes.FindAll<DynamicSprite>().Where(static light => light.Node.Parent!.Get<CanGoTransparent>() is not null).MinBy(light => Vector2.Distance(light.Node.Position, door.pos));
    }
}
