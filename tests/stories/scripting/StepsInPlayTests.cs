/*
 * Runs single story steps in a game with its real balance, interface and clock, and looks at what
 * they leave in the world. Run reads a graph, starts it on an owner and lets five frames pass;
 * slower effects need further seconds or Headless.Until with a limit. Most tests then look at
 * Drops, the things lying in the world, or at parameters of the Keeper.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>What single steps of a story do to the bodies, things and hours of a real game.</summary>
public sealed class StepsInPlayTests : KeeperFixture
{
    /// <summary>
    /// Parameter of a brought body that is 1 when it still has something to say.
    /// </summary>
    private const string SOUL = "dark";

    public StepsInPlayTests()
    {
        ContentTypes.Include(typeof(Came).Assembly);
        FlowScriptEngine.SetEnabled(true);
    }

    [Fact]
    public void Of_two_bodies_of_a_kind_the_one_that_is_dug_up_leaves_the_grave()
    {
        var grave = Place("grave_ground", 2, 0);
        var (first, second) = (new Item("body", 1) { sub_name = "first" }, new Item("body", 1) { sub_name = "second" });
        grave.data.inventory.AddRange([first, second]);
        Run(grave, "start: [!Flow_ExhumeBodyFromWGO {}]");
        Assert.Equal("first", Assert.Single(Drops).res.sub_name);
        // Both bodies have the same id, so the one that remains is compared by reference and not
        // by its kind.
        Assert.Same(second, Assert.Single(grave.data.inventory));
        Run(grave, "start: [!Flow_ExhumeBodyFromWGO {}]");
        Assert.Equal((0, 2), (grave.data.inventory.Count, Drops.Count));
    }

    [Theory]
    [InlineData(-1, false)]
    [InlineData(1, true)]
    public void Who_is_brought_without_soul_tiers_has_nothing_left_to_say(int tier, bool speaks)
    {
        // Equal limits leave no choice of soul tier: -1 asks for none and 1 for exactly that tier.
        // Doubled braces come out as single ones in the graph.
        Run(Keeper, $"start: [!Flow_DropBody {{ Direction: Right, Tier min: 0, Tier max: 9, Tier min(soul): {tier}, Tier max(soul): {tier} }}]");
        Assert.Equal(speaks, Assert.Single(Drops).res.GetParamInt(SOUL) == 1);
    }

    [Fact]
    public void Who_is_brought_is_laid_beside_those_who_still_lie_there()
    {
        for (var day = 0; day < 5; day++)
        {
            Run(Keeper, "start: [!Flow_DropBody { Tier min: 1, Tier max: 1, Tier min(soul): -1, Tier max(soul): -1 }]");
            // Each body gets two seconds to come down before the next one is brought, so that its
            // place can be seen as taken.
            Headless.Seconds(2);
        }
        var places = Drops.ConvertAll(static drop => drop.Node.Position);
        Assert.Equal(5, places.Count);
        // Each place finds itself at distance 0, so a single match means that no other body lies
        // within half a grid cell.
        foreach (var one in places) Assert.Single(places, other => Vector2.Distance(one, other) < 0.5f * SnorvConsts.GRID_SIZE);
    }

    [Fact]
    public void What_a_used_thing_drops_is_not_the_balances_own()
    {
        var kind = GameBalance.me.GetData<ItemDefinition>("bucket")!;
        // The definition belongs to the loaded balance, so its own list is kept here and put back
        // before the assertion can fail.
        var written = kind.drop_on_use;
        kind.drop_on_use = [new Item("wood", 1)];
        new Item(kind.id).UseItem();
        (kind.drop_on_use, var given) = (written, kind.drop_on_use[0]);
        // The right side of the swap is read before anything is assigned, so given is the item
        // from the temporary list. If the drop were that same object, changes to it in the world
        // would change what later uses drop.
        Assert.NotSame(given, Assert.Single(Drops).res);
    }

    /// <summary>One point is called as the other one is tagged.</summary>
    [Theory]
    [InlineData("over_there", 4)]
    [InlineData("elsewhere", 8)]
    public void What_is_thrown_flies_to_the_tag_and_else_to_the_name(string asked, float lands)
    {
        // The first point has the asked word as its name and lies at -6, the second has it as its
        // tag and lies at 4. Landing at 4 shows that the tag goes first; elsewhere is no point's
        // tag, so there the name decides and leads to 8.
        Point("over_there", "nowhere", -6);
        Point("tagged", "over_there", 4);
        Point("elsewhere", "", 8);
        Run(Keeper, $"start: [!Flow_DropItemAndFly {{ Res_id: wood, Amount: 1, GDP tag: {asked} }}]");
        Headless.Seconds(3);
        // Turns the world position into grid cells counted from Spot, with one cell of play on
        // either side.
        Assert.InRange((Assert.Single(Drops).Node.Position.X / SnorvConsts.GRID_SIZE) - Spot.X, lands - 1, lands + 1);
    }

    [Theory]
    [InlineData("errand_done: q_planks", 1, 1)]
    [InlineData("task_done: smith_hinge", 1, 1)]
    [InlineData("errand_done: q_planks", 0, 0)]
    public void A_favour_is_worth_a_story_to_whoever_writes_them_down(string favour, int writes, int stories)
    {
        // Stands for whether the player writes stories down. At 0 the same favour must leave no
        // story.
        Keeper.SetParam("p_journalist", writes);
        Run(Place("npc_smith", 2, 0), $"start: [{favour}]");
        Assert.Equal(stories, Drops.Count(static drop => drop.res.id.StartsWith("story:", StringComparison.Ordinal)));
    }

    [Fact]
    public void The_Fenns_are_found_with_what_Ellen_swallowed()
    {
        Run(Keeper, "me: !Flow_GetCurWGO {}\nstart: [!Flow_DropItem { WGO to drop: =me, Item: !BodyOf { Body: body_fenn } }]");
        var found = Assert.Single(Drops).res;
        Assert.Equal(("bones_fenn", "tr_bellas_ring"), (found.id, Assert.Single(found.inventory).id));
        var table = Place("autopsi_table", 0, 3);
        // Follows the find to its use: it must count as a body on the table although its id begins
        // with bones, and the thing inside must have a craft that takes it out.
        table.AddToInventory(found);
        GUIElements.me.autopsy!.Open(table);
        Assert.NotNull(GUIElements.me.autopsy.GetExtractCraftDefinition(table.GetBodyFromInventory()!.inventory[0]));
        GUIElements.me.autopsy.Hide(false);
    }

    /// <summary>The first candle comes with the recipe, and a recipe has a back.</summary>
    [Fact]
    public void What_Tobit_wrote_is_read_as_soon_as_it_is_found()
    {
        MainGame.me.save.quests.CheckKeyQuests("craft_candle");
        Assert.True(Headless.Until(static () => GUIElements.me.text_window.is_shown, 5));
        // Reading it counts once, and no note is left over anywhere as a thing.
        Assert.Equal((1, 0), (Keeper.GetParamInt("notes_read"), CountEverywhere("note")));
        GUIElements.me.text_window.Hide(false);
    }

    [Fact]
    public void There_is_one_filter_of_a_kind_and_none_after_the_game()
    {
        // Two kinds are started twice each, so two filters in place of four show that the second
        // start adds nothing.
        for (var i = 0; i < 2; i++) Run(Keeper, "start: [!Flow_AddCameraFilterSceneInThePast {}, !Flow_CameraFilterVCRGlitch {}]");
        // Kept from before the return to the menu, so that the same camera can be searched
        // afterwards.
        var camera = MainGame.me.world_cam!.Node;
        Assert.Equal(2, camera.GetAllBelow<OtherTime>().Count);
        GUIElements.me.ingame_menu.ReturnToMainMenu();
        Headless.Seconds(1.5f);
        Assert.Empty(camera.GetAllBelow<OtherTime>());
    }

    /// <summary>A scene stops the clock, but not for somebody who sits the night out.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_night_that_is_waited_for_passes_in_a_scene(bool impatient)
    {
        var day = MainGame.me.save.day;
        TimeOfDay.SetTimeK(0.9f);
        EnvironmentEngine.me!.EnableTime(true);         // it stands until the first evening
        // The sleeper is to get up at 0.1 of the day. Only On Ended Waiting leads on to Came: up,
        // so that word marks the end of the night.
        Run(Keeper, "start: [scene: [!Flow_CharWait { On Started Waiting: [!GetUpAt { Time: 0.1 }, stop], Out: stop, On Ended Waiting: next }, Came: up]]");
        Came.By.Clear();
        // The night passes at a raised time scale. Waiting for it makes sure that the impatient
        // case stops a wait that has really begun.
        Assert.True(Headless.Until(static () => Time.Scale > 1, 5));
        if (impatient) GUIElements.me.waiting_gui.StopWaiting();
        Assert.True(Headless.Until(static () => Came.By.Count > 0, 130));
        // From 0.9 to 0.1 the clock crosses into the next day, hence day + 1. The same holds when
        // the waiting is broken off, and the scale must be back at 1.
        Assert.Equal((day + 1, 1f), (MainGame.me.save.day, Time.Scale));
        Assert.Equal(0.1f, TimeOfDay.GetTimeK(), 0.01f);
        Assert.Empty(Errors);
    }

    /// <summary>It falls once, and only on somebody who can bear it.</summary>
    [Fact]
    public void In_the_rain_the_church_roof_adds_a_remark()
    {
        MainGame.me.save.day = 6;
        TimeOfDay.SetTimeK(0.4f);
        Keeper.Node.Position = WorldMap.GetGDPointByGDTag("tp_church_a")!.Node.Position - new Vector2(0, 1.2f * SnorvConsts.GRID_SIZE);
        CameraTools.MoveToPos(Keeper.Node.Position);
        Keeper.SetParam("met_priest", 1);               // who stands at the church door isn't greeted now
        // With 15 health he is too weak for the tile, so 15 seconds of rain must pass without
        // harm. With 60 it has to hit him within the same time.
        var hp = Keeper.hp = 15;
        var sky = EnvironmentEngine.me!;
        sky.EnableTime(true);
        // Every other weather is forced to 0, so nothing but the rain is at work.
        foreach (var state in sky.states) state.forced_value = state.type == SmartWeatherState.WeatherType.Rain ? 4 : 0;
        sky.weather_is_forced = true;
        Headless.Seconds(15);
        Assert.Equal((0, hp), (Keeper.GetParamInt("roof_tile"), Keeper.hp));
        // Goes through a copy, because a window that is hidden may leave the list during the loop.
        foreach (var lesson in BaseGUI.opened_windows.ToArray()) lesson.Hide(false);
        hp = Keeper.hp = 60;
        Assert.True(Headless.Until(() => Keeper.hp < hp, 15));
        Assert.True(Borrowed.is_control_taken);
        Assert.Empty(Errors);
    }

    [Theory]
    [InlineData(30)]
    [InlineData(120)]
    public void The_map_cursor_is_as_fast_at_any_frame_rate(int rate)
    {
        // The borders lie so far out that the cursor can't reach them and be stopped during the
        // measurement.
        Node[] bounds = [.. new[] { new Vector2(-9999, 0), new(9999, 0), new(0, 9999), new(0, -9999) }.Select(static (at, i) => { var bound = Node.Create($"bound {i}"); bound.Position = at; return bound; })];
        var cursor = Node.Create("cursor").Add<VirtualCursor>();
        cursor.Node.LocalScale = new(2f / 720);                  // as everything in the interface
        cursor.EnableAsMapCursor(bounds[0], bounds[1], bounds[2], bounds[3]);
        Input.Push(default, Vector2.UnitX);
        // Two frames for the cursor to get going, so that they don't count in the distance.
        Headless.Frames(2, 1f / rate);
        var from = cursor.Node.Position.X;
        // Half a second at either rate: 15 frames at 30 or 60 frames at 120.
        Headless.Frames(rate / 2, 1f / rate);
        // Divided by the scale, the way is in the cursor's own units. Its speed counts per
        // sixtieth of a second, so half a second makes 30 times the speed, with 3% of play.
        var way = (cursor.Node.Position.X - from) / cursor.Node.Scale.X;
        Input.Push(default);
        Assert.InRange(way, 0.5f * 60 * cursor.speed * 0.97f, 0.5f * 60 * cursor.speed * 1.03f);
    }

    private static void Point(string name, string tag, float x)
    {
        var node = Node.Create(name, MainGame.me.world_root);
        node.Position = (Spot + new Vector2(x, 0)) * SnorvConsts.GRID_SIZE;
        var point = node.Add<GDPoint>();
        point.gd_tag = tag;
        // The point may have entered itself when it was added, and it must not stand in the list
        // twice.
        if (!WorldMap.gd_points.Contains(point)) WorldMap.gd_points.Add(point);
    }

    private static void Run(WorldGameObject owner, string graph)
    {
        var file = Path.GetTempFileName();
        File.WriteAllText(file, graph);
        CustomFlowScript.Create(owner.Node, FlowGraph.Read(file), true, null, "trial");
        File.Delete(file);
        // Gives the steps time to happen before the caller looks at the world.
        Headless.Frames(5);
    }
}
