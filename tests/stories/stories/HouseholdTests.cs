/*
 * Follows the households from the search for their bones to burial, naming and the tale told
 * afterwards, and then plays the last day through to the credits and back into the game. Progress
 * lives in the keeper's parameters (named_, heard_, asked_ and a house name) and in the quest
 * system, which looks at them when CheckKeyQuests is called with a key. The tests therefore set
 * the parameters first and send the key after. Scenes with speech are driven by Talks, which wraps
 * a condition so that waiting for it also presses the keys.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>The last two acts in the parish as it stands: whoever is buried worthily gets his name back, and somebody waits to tell the rest.</summary>
public sealed class HouseholdTests : KeeperFixture
{
    /// <summary>
    /// Read through MainGame on each use and not kept, so after a load it gives the quests of the
    /// save that is then in play.
    /// </summary>
    private static QuestSystem Quests => MainGame.me.save.quests;

    [Theory]
    [InlineData("osier", "gravecross_wood", "gravefence_wood", 3, 0.85f, "bell_stand")]
    [InlineData("thorn", "gravestone_stone", "", 5, 0.75f, "forge_2")]
    [InlineData("fenn", "gravestone_marble", "", 9, 0.5f, "post_2")]
    public void A_household_is_found_buried_named_and_heard(string house, string marker, string fence, int day, float hour, string place)
    {
        FlowScriptEngine.SetEnabled(true);
        // Everything before the tested house is set as finished, because the households come in
        // this order. For thorn that means osier and pike; for osier the loop stops at once and
        // sets nothing.
        foreach (var earlier in (string[])["osier", "pike", "thorn", "lark", "bell", "wick", "fenn"])
        {
            if (earlier == house) break;
            Keeper.SetParam("named_" + earlier, 1);
            Keeper.SetParam("heard_" + earlier, 1);
        }
        Keeper.SetParam("camp_people", 10);         // Annis has to be there
        // Having the bones over his head is what brings the quest up. They are put away again
        // before the grave is filled below.
        Keeper.components.character.SetOverheadItem(new Item("bones_" + house));
        Assert.True(Headless.Until(() => Quests.IsQuestCurrent("q_house_" + house), 5), "nobody asks for a grave");
        Keeper.components.character.SetOverheadItem(null);
        var grave = WorldMap.GetWorldGameObjectByCustomTag("row_" + house)!;
        Assert.True(Headless.Until(() => grave.obj_id == "grave_place", 5), "the sunken place stays shut");

        // The burial is put together by hand: the place becomes a grave, the bones go in, and only
        // then does the key tell the quests to look. Sent earlier, it would find the grave empty.
        grave.ReplaceWithObject("grave_ground");
        grave.AddToInventory("bones_" + house, 1);
        Quests.CheckKeyQuests("craft_bury");
        Keeper.SetParam("asked_" + house, 1);
        grave.AddToInventory(marker, 1);
        // Only osier comes with a wooden cross and a fence; thorn and fenn have a stone alone, and
        // an empty name means that no fence is added.
        if (fence != "") grave.AddToInventory(fence, 1);
        Quests.CheckKeyQuests("house_told");
        Assert.True(Headless.Until(() => Keeper.GetParamInt("named_" + house) == 1, 40), "the names are not read");
        Assert.True(Quests.IsQuestSucced("q_house_" + house));
        Assert.Contains(Drops, static drop => drop.res.id == "refugee_happiness_item");
        Assert.Equal(house == "fenn" ? 0 : 1, GUIElements.me.hud.sin_icons.Count(static icon => icon.is_lit));      // the seventh has no day

        // Day, hour and place come from the row of the theory and have to fit together: for thorn
        // it is day 5 at 0.75 beside forge_2.
        MainGame.me.save.day = day;
        EnvironmentEngine.SetTime(hour);
        EnvironmentEngine.me!.EnableTime(true);
        Keeper.Node.Position = WorldMap.GetGDPointByGDTag(place)!.Node.Position;
        Assert.True(Headless.Until(Talks(() => Keeper.GetParamInt("heard_" + house) == 1), 400), "nobody tells the rest");
        Headless.Seconds(1);
        Assert.True(Keeper.components.character.control_enabled);
    }

    [Fact]
    public void Whoever_was_left_beside_his_niche_is_to_be_buried_and_not_looked_for()
    {
        FlowScriptEngine.SetEnabled(true);
        Quests.StartQuest(GameBalance.me.GetData<QuestDefinition>("q_seek_osier")!);
        Hands.Use(Place("niche_osier", 0, 1));
        Assert.True(Headless.Until(static () => GUIElements.me.text_window.is_shown, 5));
        Fingers.Tap(Key.Escape);
        Assert.True(Headless.Until(static () => Quests.IsQuestCurrent("q_house_osier"), 5));
        Assert.False(Quests.IsQuestCurrent("q_seek_osier"));
        // The goal has to be the bones lying on the ground as a drop. If it still led to the
        // niche, Get would find no drop and the comparison would fail on null.
        Assert.Equal("bones_osier", QuestGoals.Find(Quests.GetCurrentQuests().Single(static quest => quest.definition.id == "q_house_osier"))?.Get<DropResGameObject>()?.res.id);
    }

    [Theory]
    [InlineData(0, 0, 1)]
    [InlineData(2, 0, 3)]
    [InlineData(2, 1, 2)]
    public void Ned_is_brought_only_the_gudgeon_that_he_still_lacks(int begun, int told, int step)
    {
        // The bones lie in the grave in all three rows, so the step depends on the two parameters
        // alone: begun 2 gives step 3 while nothing is told, and step 2 once it is.
        Place("grave_ground", 0, 3).AddToInventory("bones_pike", 1);
        Keeper.SetParam("ned_began", begun);
        Keeper.SetParam("asked_pike", told);
        Assert.Equal(step, GameBalance.me.GetData<QuestDefinition>("q_house_pike")!.FindStep());
    }

    /// <summary>They wait for their people, however long it takes. An older game may have let one go.</summary>
    [Theory]
    [InlineData("grave_place", "")]
    [InlineData("grave_empty", "")]
    [InlineData("grave_place", "grave_empty")]
    [InlineData("grave_place", "grave_ground")]
    public void No_place_in_the_row_can_be_taken_down_and_lost_ones_come_back(string state, string built_instead)
    {
        foreach (var house in (string[])["osier", "pike", "thorn", "lark", "bell", "wick", "fenn"])
        {
            var place = Place(house);
            place.ReplaceWithObject(state);
            // The place must refuse to be taken down in this state. It is then destroyed directly,
            // past that refusal, to get a world in which it has been lost.
            Assert.False(place.CanBeTakenDown(), $"{house} loses its place");
            var home = place.pos;
            place.DestroyMe();
            if (built_instead == "") continue;
            var other = WorldMap.SpawnWGO(MainGame.me.world_root, built_instead, new Vector3(home, 0));
            // A grave_ground gets a body, so the row is also tried with a strange grave that is
            // occupied, and not only with an empty one.
            if (built_instead == "grave_ground") other.AddToInventory("body", 1);
        }
        // Loading is what has to bring the lost places back; nothing before this restores them.
        SaveLeaveAndReturn();
        foreach (var house in (string[])["osier", "pike", "thorn", "lark", "bell", "wick", "fenn"])
        {
            var place = Place(house);
            place.ReplaceWithObject("grave_empty");
            Assert.True(place.CanInsertItem(new Item("bones_" + house)), $"{house} has no place");
            // No other grave may share the spot, which means nearer than half a square. Whether
            // the stranger was moved or removed is left open.
            Assert.DoesNotContain(WorldMap.objs, other => other != place && other.obj_id.StartsWith("grave_") && Vector2.Distance(other.pos, place.pos) < SnorvConsts.GRID_SIZE / 2);
        }

        // Within this test the local function hides the fixture's Place, which sets down a new
        // object by coordinates. This one only looks up the row by its tag, anew on each call, so
        // it also works after loading.
        static WorldGameObject Place(string house) => WorldMap.GetWorldGameObjectByCustomTag("row_" + house)!;
    }

    [Fact]
    public void The_search_goes_on_while_somebody_waits_for_his_day_and_the_stories_keep_their_order()
    {
        // Thorn is done, while lark and bell are named but not yet heard. So the search moves on
        // to wick at once, but of the two tales only lark's is open, and bell's has to wait for
        // it.
        foreach (var told in (string[])["named_thorn", "heard_thorn", "named_lark", "named_bell"]) Keeper.SetParam(told, 1);
        Quests.CheckKeyQuests("wake_up");
        Assert.True(Quests.IsQuestCurrent("q_seek_wick"));
        Assert.True(Quests.IsQuestCurrent("q_hear_lark"));
        Assert.False(Quests.IsQuestCurrent("q_hear_bell"));
        Keeper.SetParam("heard_lark", 1);
        Quests.CheckKeyQuests("house_heard");
        Assert.True(Quests.IsQuestCurrent("q_hear_bell"));
    }

    [Fact]
    public void The_ring_that_Agnes_gets_stays_in_no_chest_and_nowhere_on_the_ground()
    {
        WorldMap.GetWorldGameObjectByObjId("mf_box_stuff")!.AddToInventory("ring_wedding", 1);
        DropResGameObject.Drop(Keeper.Node.Position3 + new Vector3(300, 0, 0), new Item("ring_wedding", 1), MainGame.me.world_root, Direction.IgnoreDirection);
        // One ring lies in a box and one on the ground, and a single GiveAway has to clear both.
        // It is parsed from text, so the function is tested under the name by which expressions
        // call it.
        SmartExpression.ParseExpression("GiveAway(\"ring_wedding\")")!.Evaluate();
        Assert.Equal(0, CountEverywhere("ring_wedding"));
    }

    [Theory]
    [InlineData("body", true)]
    [InlineData("bones_osier", false)]
    [InlineData("body_tobit", false)]
    public void Nobody_who_is_needed_can_be_burnt(string body, bool burns)
    {
        var fire = WorldMap.SpawnWGO(MainGame.me.world_root, "mf_crematorium");
        // An ordinary body is taken; household bones and the body of Tobit are refused, although
        // they are offered to the same kind of fire.
        Assert.Equal(burns, fire.CanInsertItem(new Item(body, 1)));
    }

    [Fact]
    public void The_last_stick_matches_the_day_passes_and_the_game_goes_on_after_the_credits()
    {
        Keeper.SetParam("met_priest", 1);           // the first evening is long over
        FlowScriptEngine.SetEnabled(true);
        Headless.Seconds(3);
        EnvironmentEngine.SetTime(0.5f);
        EnvironmentEngine.me!.EnableTime(true);
        foreach (var flag in (string[])["tobit_buried", "heard_fenn", "counting_open", "somebody_waits"]) Keeper.SetParam(flag, 1);
        Keeper.Node.Position = WorldMap.GetGDPointByGDTag("tally_door")!.Node.Position;
        // The parameter alone isn't enough: it may be set while the scene still holds him, so
        // control must be back before his position is checked.
        Assert.True(Headless.Until(Talks(() => Keeper.GetParamInt("tally_matched") == 1 && Keeper.components.character.control_enabled), 200), "the sticks do not meet");
        Assert.True(Vector2.Distance(Keeper.grid_pos, new(44, -5.3f)) < 4, $"he is left at {Keeper.grid_pos}");
        Assert.Equal(EnvironmentEngine.State.RealTime, EnvironmentEngine.me!.data!.state);        // under the sky, and in its light

        GS.RunFlowScript("camp_first");
        Headless.Seconds(1);
        Keeper.SetParam("table_ready", 1);
        TimeOfDay.SetTimeK(0.25f);
        Quests.CheckKeyQuests("wake_up");
        // Kept for two comparisons: the number of the day must be the same when the seventh bell
        // has rung and again after the credits and the load.
        var day = MainGame.me.save.day;
        Assert.True(Headless.Until(Talks(() => Keeper.GetParamInt("seventh_day_runs") == 1), 5));
        var part = 0;
        foreach (var place in (string[])["day_cart_2", "feast_keeper", "wall_3", "day_pew_17", "row_4"])
        {
            // Each part is awaited before he is moved, since his arrival sets off the next one.
            // Part 1 is awaited and he goes to day_cart_2, and so on to part 5 and row_4; part 6
            // is awaited after the loop.
            part++;
            Assert.True(Headless.Until(Talks(() => IsHisOwn(part)), 200), $"part {part} of the day does not come");
            if (place == "row_4") Headless.Seconds(80);                                     // he looks round the church; they wait for him
            Keeper.Node.Position = WorldMap.GetGDPointByGDTag(place)!.Node.Position;        // what comes next waits there
        }
        Assert.True(Headless.Until(Talks(() => IsHisOwn(6)), 200), "the bell doesn't ring seven");
        Assert.Equal(day, MainGame.me.save.day);
        Keeper.Node.Position = WorldMap.GetGDPointByGDTag("gd_player_respawn")!.Node.Position;
        CameraTools.MoveToPos(Keeper.Node.Position);
        Headless.Seconds(1);
        WorldMap.GetWorldGameObjectByCustomTag("hero_bed")!.Interact(Keeper, true);
        Assert.True(Headless.Until(static () => GUIElements.me.credits.is_shown, 120), "no credits");
        // The credits run with the game ended, so going on means loading the slot through the
        // saves window, as a player would.
        Assert.False(MainGame.game_started);

        GUIElements.me.credits.OnClosePressed();
        Headless.Seconds(1);
        GUIElements.me.saves.OnSelectSlotPressed(MainGame.me.save_slot);
        WaitForGame();
        Assert.True(Quests.IsQuestSucced("q_seventh_day") || Keeper.GetParamInt("seventh_day_over") == 1);
        Assert.False(EnvironmentEngine.me.IsTimeStopped());
        Assert.Equal((day, true), (MainGame.me.save.day, Keeper.components.character.control_enabled));       // and this one has the number
        Headless.Seconds(2);
        foreach (var (who, home) in (ValueTuple<string, string>[])[("npc_jenkin", "labour_bellows"), ("npc_master_alarich", "place_npc_master_alarich")])
            Assert.True(Vector2.Distance(WorldMap.GetWorldGameObjectByObjId(who)!.pos, WorldMap.GetGDPointByGDTag(home)!.Node.Position) < SnorvConsts.GRID_SIZE, $"{who} has not gone home");

        // The number of the part can change while a window is open or a scene still steers him.
        // Moving him then would upset the scene, so all three have to hold.
        bool IsHisOwn(int part) => Keeper.GetParamInt("day_part") == part && BaseGUI.all_guis_closed && Keeper.components.character.control_enabled;
    }

    /// <summary>Everybody will be at the gate, and then before the altar.</summary>
    [Fact]
    public void On_the_last_day_nobody_lies_about_and_an_older_pew_clears_the_aisle()
    {
        var pew = WorldMap.SpawnWGO(MainGame.me.world_root, "church_pew", new Vector3(new Vector2(2.5f, -88) * SnorvConsts.GRID_SIZE, 0));
        // The zone is worked out again after spawning, so that the pew counts as part of the
        // church before the script looks for what is in the way.
        pew.RecalculateZoneBelonging();
        DropResGameObject.Restore(MainGame.me.save.GenerateBody(1, 3)!, new(WorldMap.GetGDPointByGDTag("gd_cart")!.Node.Position, 0), "");
        FlowScriptEngine.SetEnabled(true);
        GS.RunFlowScript("seventh_day");
        Headless.Seconds(1);
        // Single demands that exactly one uncollected body is left, so the guest may be neither
        // lost nor doubled when he is brought indoors.
        var guest = Assert.Single(DropsList.me.drops, static drop => drop is { is_collected: false } && drop.res.definition is { type: ItemDefinition.ItemType.Body });
        Assert.True(WorldMap.IsIndoors(guest.Node.Position), "a guest lies under the sky");
        // Only the sideways distance from the middle of the aisle at 2.5 counts: a pew at 3.6
        // passes, one at 3.2 doesn't. It must also still belong to the church, so carrying it
        // outside is no way out.
        Assert.True(MathF.Abs(pew.grid_pos.X - 2.5f) > 1, $"a pew stands at {pew.grid_pos}");
        Assert.Equal("church", pew.GetMyWorldZone()?.id);
    }

    /// <summary>Goes on with every line, looks at the replies and takes the first one, and has seen enough of what was learnt.</summary>
    private static Func<bool> Talks(Func<bool> done) => () =>
    {
        if (GUIElements.me.game_gui is { is_shown: true } learnt) learnt.Hide();
        // Return goes down on every sixtieth frame and up three frames later, at 120 and 123, then
        // 180 and 183. Letting go in between makes each one a new press; held throughout, it would
        // count only once.
        if (Time.Frame % 60 == 0) Input.Hold(Key.Return);
        else if (Time.Frame % 60 == 3) Input.Release(Key.Return);
        return done();
    };
}
