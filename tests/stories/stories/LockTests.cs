/*
 * Puts the keeper into awkward spots, such as a lane with people standing in it, stairs pressed
 * over and over or a script that cuts across a talk, and checks that he gets on and that people
 * and things are still there. The constructor sets two story flags and switches scripts on; a test
 * sets the further flags its scene asks for before it starts that scene. The tests then place
 * people and things, press keys or run scripts for a stretch of simulated time, and compare
 * positions, parameters or counts.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>Whatever an awkward keeper does, nobody shuts him in, and nothing that the story needs is lost.</summary>
public sealed class LockTests : KeeperFixture
{
    private const float TILE = SnorvConsts.GRID_SIZE;

    public LockTests()
    {
        Memory.Begin();
        Set("met_priest", "tut_shown_tut_sword");
        FlowScriptEngine.SetEnabled(true);
    }

    [Theory]
    [InlineData("npc_refugee_2", 0)]
    [InlineData("npc_priest", 0.14f)]
    [InlineData("npc_worker", -0.1f)]
    public void Who_stands_in_a_lane_lets_him_by_and_stands_firm_again(string who, float aside)
    {
        foreach (var side in (float[])[-0.75f, 0.75f])
        {
            var wall = Node.Create("wall", MainGame.me.world_root);
            wall.Position = (Spot + new Vector2(0, side)) * TILE;
            wall.Add<BoxCollider>().Size = new(20, 1);
        }
        // The two stand on different sides of the lane's middle, so that he cannot slip by both in
        // a straight line: an aside of 0.14 puts them at 0.08 and -0.20.
        var (first, second) = (Place(who, 1, aside - 0.06f), Place(who, 1.4f, -aside - 0.06f));
        first.SetParam("stays", 1);
        second.SetParam("stays", 1);
        Hold(Key.D, 0.5f);
        Assert.True(Keeper.pos.X < first.pos.X, "who only walks up to somebody stays before him");
        Assert.True(Fingers.HoldUntil(Key.D, () => Keeper.pos.X > second.pos.X + TILE, 3), $"he is held at {Keeper.grid_pos}");
        // Half a second is again too short to be let by, so he must stay beyond the second one,
        // who has closed the lane behind him.
        Hold(Key.A, 0.5f);
        Assert.True(Keeper.pos.X > second.pos.X);
    }

    [Fact]
    public void Who_stands_on_the_only_place_to_work_from_lets_him_have_it()
    {
        Wear("axe_1");
        var tree = Place("tree_1_1", -1.6f, 0);
        // With the other dock points switched off, the place where the priest is put is the only
        // one left to work on the tree from.
        foreach (var dock in tree.dock_points[1..]) dock.Node.SetActive(false);
        var priest = Place("npc_priest", 0, 2);
        priest.SetParam("stays", 1);
        priest.Node.Position = tree.dock_points[0].Node.Position;
        Keeper.Node.Position = priest.pos + new Vector2(TILE, 0);
        Hold(Key.A, 0.1f);
        Assert.True(Fingers.HoldUntil(Key.F, () => tree.hp < 4, 8), $"he is held at {Keeper.grid_pos}");
    }

    /// <summary>Ned wears Tamsin's id as his tag.</summary>
    [Fact]
    public void Nobody_follows_the_plan_of_one_who_is_away()
    {
        var ned = WorldMap.SpawnWGO(MainGame.me.world_root, "npc_refugee_2", Point("gate_in_9"), "npc_refugee_3");
        Set("seventh_day_runs");
        MainGame.me.save.day = 40;
        TimeOfDay.SetTimeK(0.92f);
        for (var second = 0; second < 10; second++)
        {
            // He is looked at after each of the ten seconds, so that a walk away and back is
            // caught as well.
            Headless.Seconds(1);
            Assert.True(Vector2.Distance(ned.pos, Point("audit_6")) < TILE, $"he stands at {ned.grid_pos}");
        }
    }

    [Fact]
    public void Tobit_waits_for_free_hands_and_the_Fenns_wait_where_they_were_put_down()
    {
        Set("heard_fenn");
        GoToTobit();
        Senses.Body.SetOverheadItem(new Item("bones_fenn", 1));
        Hands.Use(Senses.FindOne("npc_tobit"));
        Attention.GetFree();
        // Using Tobit with full hands must change nothing: the bones are still carried and the
        // meeting does not count as held.
        Assert.Equal(("bones_fenn", 0), (Senses.Carried, Keeper.GetParamInt("met_tobit")));

        GS.RunFlowScript("tobit_lies");             // whoever comes to his last words laden all the same
        Assert.True(Headless.Until(static () => Borrowed.is_control_taken, 5));
        Attention.GetFree();
        Assert.Equal("body_tobit", Senses.Carried);
        SaveLeaveAndReturn();
        MainGame.me.TeleportToDungeonLevel(15);
        Headless.Seconds(1);
        // Counted only after saving, leaving and coming back to the floor, so the bones that made
        // way for the body must have been kept with it. One also means that they were not doubled.
        Assert.Equal(1, CountEverywhere("bones_fenn"));

        static void GoToTobit()
        {
            MainGame.me.TeleportToDungeonLevel(15);
            Headless.Seconds(1);
            ClearFloor();
            Keeper.Node.Position = Senses.FindOne("npc_tobit").pos - new Vector2(0, TILE);
            Headless.Seconds(1);
            Attention.GetFree();
        }
    }

    [Fact]
    public void Pressing_on_and_on_at_the_stairs_leads_one_floor_down()
    {
        MainGame.me.TeleportToDungeonLevel(1);
        Headless.Seconds(1);
        ClearFloor();
        var stairs = Senses.FindOne("dungeon_exit2");
        Keeper.Node.Position = stairs.pos - new Vector2(0, TILE);
        Attention.GetFree();
        Feet.GoBefore(stairs);
        Tap(Key.E);
        // The first press starts the fade, and the loop goes on pressing until it is over. A press
        // that still counted would lead past floor 2, which is the level compared below.
        Assert.True(Headless.Until(static () => CameraTools.is_fading, 1));
        while (CameraTools.is_fading) Tap(Key.E);
        Headless.Seconds(3);
        Assert.Equal((true, 2, false), (MainGame.me.dungeon_root!.dungeon_is_loaded_now, MainGame.me.dungeon_root.cur_dungeon_preset?.dungeon_level, Keeper.dont_update));
        Assert.Empty(Errors);
    }

    /// <summary>
    /// A grave that bears a tag is kept for somebody and must refuse the labourer's body; with an
    /// empty tag the same steps must lay him in it.
    /// </summary>
    [Theory]
    [InlineData("row_osier", false)]
    [InlineData("", true)]
    public void A_labourer_rests_in_no_place_that_is_kept(string tag, bool rests)
    {
        var labourer = Place("npc_worker", 3, 0);
        MainGame.me.save.workers.CreateNewWorker(labourer, "worker_zombie", new Item("body"));
        WorldMap.RemoveZombieWorkerToStock(labourer);
        // His worker record is still there after he has gone to the stock, and the item it gives
        // is what the keeper carries to the grave.
        Senses.Body.SetOverheadItem(labourer.worker!.GetOverheadItem());
        Keeper.AddToInventory("burial_tally", 1);
        var grave = Place("grave_empty", 0, 1.5f);
        grave.custom_tag = tag;
        Hold(Key.W, 0.5f);
        Tap(Key.E);
        Headless.Seconds(1);
        Assert.Equal(rests, grave.GetBodyFromInventory() is not null);
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(1, 1)]
    public void Crane_takes_what_the_table_needs_while_the_river_is_on_her_mind(int river, int told)
    {
        Set("met_crane", "camp_fed", "camp_moved_in", "named_fenn");
        Keeper.SetParam("river", river);
        Keeper.SetParam("table_told", told);
        MainGame.me.save.quests.StartQuest(GameBalance.me.GetData<QuestDefinition>("q_river")!);
        // Ten loaves go in and none may be left at the end, so she has to take them all, whichever
        // stage the talk about the river has reached.
        foreach (var (id, count) in ((string, int)[])[("bread", 10), ("camp_stew", 1), ("glass", 1)]) Keeper.AddToInventory(id, count);
        Place("npc_master_alarich", 0, 0.9f);
        Hold(Key.W, 0.03f);
        Tap(Key.E);
        Attention.GetFree("crane_table_give");
        Assert.Equal((1, 0), (Keeper.GetParamInt("table_ready"), Count("bread")));
    }

    [Fact]
    public void Wat_is_not_taken_away_in_the_middle_of_his_talk()
    {
        var wat = WorldMap.SpawnWGO(MainGame.me.world_root, "npc_carter", Point("gd_cart"), "");
        Keeper.Node.Position = wat.pos + new Vector2(TILE, 0);
        Headless.Seconds(1);
        Hands.Use(wat);
        Assert.True(Conversation.IsWith(wat));
        GS.RunFlowScript("carter_leaves");
        Headless.Seconds(70);
        Assert.True(wat != null && Conversation.IsWith(wat));
        Attention.GetFree();
        // The variable is not assigned again; it compares equal to null once the object behind it
        // is destroyed, and that is what is waited for.
        Assert.True(Headless.Until(() => wat == null, 70), "he never leaves");
    }

    [Fact]
    public void What_follows_a_craft_is_in_the_save_that_falls_between_the_two()
    {
        var spot = Place("tree_spawner", 3, 0);
        var id = spot.unique_id;
        spot.TryStartCraft("grow_sapling");
        Headless.Seconds(1);
        // Set almost to the end, so that the craft finishes at once and the test need not wait for
        // the sapling to grow.
        spot.progress = 0.9999f;
        Assert.True(Headless.Until(() => spot.obj_id == "tree_micro", 5));
        // This is the gap the test is about: the object has already changed, but no craft runs on
        // it yet. If one did, the save below would prove nothing.
        Assert.False(spot.components.craft.is_crafting);
        SaveLeaveAndReturn();
        // The tree is looked up afresh among the objects of the loaded game, by the id noted
        // before leaving.
        Assert.Equal("grow_tree", WorldMap.objs.Find(wgo => wgo.unique_id == id)!.components.craft.current_craft?.id);
    }

    private static void Set(params ReadOnlySpan<string> flags)
    {
        foreach (var flag in flags) Keeper.SetParam(flag, 1);
    }

    private static Vector2 Point(string tag) => WorldMap.GetGDPointByGDTag(tag)!.Node.Position;

    /// <summary>
    /// A dungeon floor must be loaded, since the root and its saved dungeon are taken as present.
    /// </summary>
    private static void ClearFloor()
    {
        // FindAll gives a list of its own, so WorldMap.objs may change while the creatures are
        // destroyed.
        foreach (var creature in WorldMap.objs.FindAll(static wgo => wgo != null && wgo.obj_def?.IsMob() == true)) creature.DestroyMe();
        MainGame.me.dungeon_root!.cur_saved_dungeon!.is_completed = true;
    }
}
