/*
 * Plays build mode from start to end in a running world: a desk is opened, a plan or wish chosen,
 * the floating piece steered, and the press of a key builds, moves or marks for removal. OpenDesk,
 * Choose, Go and FindFree carry out these steps in that order, and each relies on the state the
 * one before has left, above all the current build zone and the current floating piece. Other
 * tests skip the keys and ask the build grid directly about busy cells, room and open ways, for
 * which the grid is mostly shown for a zone first. Results are read from the world objects, the
 * reason texts and the collected errors.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>Marking, digging, moving and taking down, by the keys that a player presses.</summary>
public sealed partial class BuildingTests : KeeperFixture
{
    private static BuildsGUI Catalogue => GUIElements.me.builds;
    private static BuildModeLogics Building => MainGame.me.build_mode_logics;
    /// <summary>
    /// The null is waved through, so use this just while something floats. A test that expects
    /// nothing in hand has to ask cur_floating itself.
    /// </summary>
    private static FloatingWorldGameObject Floating => FloatingWorldGameObject.cur_floating!;

    [Fact]
    public void Every_building_can_be_described_before_it_stands()
    {
        // The texts are thrown away; a plan that can't be described shows up as an exception or in
        // Errors.
        foreach (var build in GameBalance.me.craft_obj_data) build.GetDescription();
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_grave_is_refused_on_another_then_marked_dug_moved_and_filled_in()
    {
        FlowScriptEngine.SetEnabled(true);              // a story hears of each grave that is marked
        Keeper.SetParam("tut_shown_tut_1", 1);          // or the first evening's lesson waits behind the catalogue
        var desk = OpenDesk("dizezoviv_builddesk");
        Choose("p:grave_place");
        // Aims at the existing grave nearest to a point 240 below the keeper, so the place is
        // surely taken.
        Go(Find("grave_ground").MinBy(grave => Vector2.Distance(grave.pos, Keeper.pos + new Vector2(0, -240)))!.pos);
        Tap(Key.Return);
        Assert.Equal(FloatingWorldGameObject.Obstacle.Busy, Floating.obstacle);
        Assert.Equal(NQL.L("build_busy"), GUIElements.me.build_mode_gui.reason.Text);
        Assert.Empty(Find("grave_place"));

        // FindFree leaves the piece floating over the place that it returns, so Return can follow
        // without another move.
        var free = FindFree();
        Tap(Key.Return);
        var plot = Assert.Single(Find("grave_place"));
        Assert.Equal(free, plot.pos);
        Assert.Equal("dizezoviv", plot.GetMyWorldZoneId());
        Assert.Equal(FloatingWorldGameObject.Obstacle.Busy, Floating.obstacle);      // the next one floats over the first
        // Three cells further down the piece no longer lies on the first grave but is still too
        // near, which gives a different reason from the one for a busy place.
        for (var cells = 0; cells < 3; cells++) Tap(Key.S);
        Assert.Equal(NQL.L("build_neighbour"), GUIElements.me.build_mode_gui.reason.Text);
        Tap(Key.Escape);
        Tap(Key.Escape);
        Assert.Equal((0, false, false), (BaseGUI.opened_windows.Count, Building.IsBuilding(), MainGame.paused));

        Wear("shovel_1");
        Keeper.Node.Position = plot.pos + new Vector2(0, -110);
        Headless.Frames(5);
        // A short step up brings the keeper towards the plot before the work key is held.
        Hold(Key.W, 0.05f);
        Input.Hold(Key.F);
        // Digging changes the id of the same object, so plot stays valid and serves for the moving
        // and the filling in below.
        Assert.True(Headless.Until(() => plot.obj_id == "grave_empty", MOST_SWINGS));
        Input.Release(Key.F);
        Headless.Seconds(1);

        // Opened from where he stands: Open talks to the desk directly and, unlike OpenDesk,
        // leaves the keeper at the plot.
        Open(desk);
        Choose(BuildModeLogics.MOVE_STRUCTURE);
        Go(plot.pos);
        Tap(Key.Return);
        var other = FindFree();
        Tap(Key.Return);
        Assert.Equal(other, plot.pos);

        Choose(CraftDefinition.REMOVE);
        Go(plot.pos);
        Tap(Key.Return);
        // Return has marked the grave, no more. It goes when the keeper has worked on it, so he
        // has to leave build mode first.
        Assert.True(plot.is_removing);
        Tap(Key.Escape);
        Tap(Key.Escape);
        Keeper.Node.Position = plot.pos + new Vector2(0, -125);
        Headless.Frames(5);
        Hold(Key.W, 0.05f);
        for (var i = 0; i < 3 && plot != null; i++) Hold(Key.F, 6);            // a twig beside it may come first
        Assert.True(plot == null);
        Assert.Empty(Errors);
    }

    [Fact]
    public void Who_closes_the_program_while_he_builds_answers_without_building()
    {
        OpenDesk("dizezoviv_builddesk");
        Choose("p:grave_place");
        FindFree();
        // Both keys also mean something in build mode, Return to build and Escape to go back.
        // While the dialog is up they must answer it and do nothing else.
        foreach (var key in (Key[])[Key.Return, Key.Escape])
        {
            GUIElements.me.dialog.OpenYesNo("exit_menu_confirm", null);
            Headless.Seconds(1);
            Tap(key);
            Assert.Equal((BuildModeLogics.Mode.Placing, false), (Building.mode, GUIElements.me.dialog.is_shown));
            Assert.Empty(Find("grave_place"));
        }
        // The same key without the dialog builds at once, which proves that the place was free
        // throughout and the earlier presses were really held back.
        Tap(Key.Return);
        Assert.Single(Find("grave_place"));
        Assert.Empty(Errors);
    }

    [Fact]
    public void Who_moved_something_at_one_desk_is_offered_to_build_at_the_next()
    {
        OpenDesk("mf_wood_builddesk");
        Choose(BuildModeLogics.MOVE_STRUCTURE);
        Tap(Key.Escape);
        // Back at the same desk the catalogue still stands on the last wish. The next desk must
        // begin with its own first item instead.
        Assert.Equal(NQL.L("move_structure"), Catalogue.item_name.Text);
        Tap(Key.Escape);
        OpenDesk("dizezoviv_builddesk");
        Assert.Equal(NQL.L(Catalogue.items[0].definition!.GetNameNonLocalized()), Catalogue.item_name.Text);
    }

    [Fact]
    public void What_is_taken_up_by_keys_lies_where_it_stood_and_goes_from_there()
    {
        OpenDesk("mf_wood_builddesk");
        // A movement key before the choice makes this a choice by keys, so that the piece isn't
        // drawn to a mouse pointer.
        Tap(Key.D);
        Choose(BuildModeLogics.MOVE_STRUCTURE);
        Tap(Key.Return);
        // While a thing is being moved, its floating copy has the same id as the one that stands,
        // so the copy is filtered out. The place is snapped because the floating piece keeps to
        // the cells even where the original stands between them.
        var stood = BuildGrid.Snap(Find(Floating.wobj.obj_id).Find(static wgo => !FloatingWorldGameObject.IsFloating(wgo))!.pos);
        Assert.Equal(stood, Floating.pos);
        Tap(Key.D);
        Assert.Equal(stood + new Vector2(BuildGrid.BUILD_GRID_SIZE, 0), Floating.pos);
    }

    [Fact]
    public void The_only_working_table_stays_because_it_is_needed()
    {
        OpenDesk("mf_wood_builddesk");
        Choose(CraftDefinition.REMOVE);
        // Pointing is enough to get the reason; nothing is pressed. The table is refused because
        // it is needed, the desk because it stays in principle, and the two texts must differ.
        Go(Find("working_table").Single().pos);
        Assert.Equal(NQL.L("build_still_needed"), GUIElements.me.build_mode_gui.reason.Text);
        Go(Find("mf_wood_builddesk")[0].pos);
        Assert.Equal(NQL.L("build_stays"), GUIElements.me.build_mode_gui.reason.Text);
    }

    [Fact]
    public void A_banner_keeps_to_its_part_of_the_church()
    {
        MainGame.me.save.UnlockCraft("p:church_banner");
        Keeper.AddToInventory("cloth", 4);
        Keeper.AddToInventory("sin_shard", 1);
        OpenDesk("church_builddesk");
        var (chancel, nave) = (new Vector2(-3, -87.6f) * SnorvConsts.GRID_SIZE, new Vector2(2.5f, -90.2f) * SnorvConsts.GRID_SIZE);
        // Asked before the banner is chosen: the nave belongs to the zone as such. Choosing the
        // banner narrows the grid, and the same point then counts as outside while the chancel
        // stays free.
        Assert.NotEqual(BuildGrid.Cell.Outside, BuildGrid.me.At(nave));
        Choose("p:church_banner");
        Assert.Equal((BuildGrid.Cell.Free, BuildGrid.Cell.Outside), (BuildGrid.me.At(chancel), BuildGrid.me.At(nave)));
        Assert.Contains(Floating.Node.GetAllBelow<SpriteView>(), static view => view.Layer.Name == "over everything");      // the candles don't hide it
    }

    [Fact]
    public void Whoever_builds_by_keys_gets_his_pews_in_the_rows_that_are_there()
    {
        MainGame.me.save.UnlockCraft("p:church_pew");
        // Heights of the rows, in tiles; a pew may be off by less than 0.2 of a tile.
        float[] rows = [-87.333f, -88.667f, -90];
        for (var i = 1; i <= 4; i++)
        {
            Keeper.AddToInventory("wooden_plank", 6);
            Keeper.AddToInventory("nails", 6);
            OpenDesk("church_builddesk");
            Tap(Key.D);
            Choose("p:church_pew");
            // Nothing is steered between the choice and this press, so the pew lands where the
            // game itself suggests. Four rounds test four suggestions, each with the earlier pews
            // in the way.
            Tap(Key.Return);
            Assert.Equal(i, Find("church_pew").Count);
            Tap(Key.Escape);
        }
        Assert.All(Find("church_pew"), pew => Assert.Contains(rows, row => MathF.Abs(row - pew.pos.Y / SnorvConsts.GRID_SIZE) < 0.2f));
    }

    [Fact]
    public void The_picture_stays_in_the_inn_in_which_he_builds()
    {
        MainGame.me.save.UnlockCraft("p:tavern_table");
        Keeper.AddToInventory("wooden_plank", 6);
        Keeper.AddToInventory("nails", 6);
        var desk = OpenDesk("players_tavern_builddesk");
        Choose("p:tavern_table");
        Go(desk.pos);
        // The pointer rests near the edge of the screen for three seconds, which would draw the
        // camera far away if nothing held it to the inn.
        Input.MovePointer(new(Screen.Width / 2, Screen.Height - 40));
        Headless.Seconds(3);
        Assert.InRange(Vector2.Distance(desk.pos, MainGame.me.world_cam!.Node.Position), 0, 10 * SnorvConsts.GRID_SIZE);
    }

    [Fact]
    public void The_place_that_is_suggested_hides_nothing_else()
    {
        Keeper.AddToInventory("wooden_plank", 6);
        Keeper.AddToInventory("stick", 4);
        OpenDesk("home_builddesk");
        Tap(Key.D);
        Choose("p:study_desk");
        Tap(Key.Return);
        var desk = Find("study_desk").Single().wop!.Get<SpriteView>()!;
        // A sprite counts as hidden if it is active, has an enabled collider that isn't a trigger,
        // and its bounds overlap those of the desk. Ground and decoration without such a collider
        // may lie behind it.
        Assert.DoesNotContain(Scenes.FindAll<SpriteView>(), other => other != desk && other.Node.Active && other.Get<Collider>() is { Enabled: true, IsTrigger: false } && other.Bounds.Overlaps(desk.Bounds));
    }

    [Fact]
    public void Nobody_is_advised_to_dig_a_grave_in_the_path()
    {
        OpenDesk("dizezoviv_builddesk");
        Tap(Key.D);
        // Five suggestions are taken unsteered, one after another, so that the later ones have to
        // avoid the earlier graves and still keep off the path.
        for (var i = 1; i <= 5; i++)
        {
            Choose("p:grave_place");
            Tap(Key.Return);
            Assert.Equal(i, Find("grave_place").Count);
            Tap(Key.Escape);
        }
        Assert.All(Find("grave_place"), static grave => Assert.False(WorldMap.IsOnAPath(grave.pos)));
    }

    [Fact]
    public void Stones_in_the_yard_are_built_into_the_cottage()
    {
        MainGame.me.save.UnlockCraft("p:alembic");
        Keeper.AddToInventory("clay", 6);
        // The pile lies by the desk in the yard, two tiles to the left and two down, and not in
        // the cottage where the alembic is built.
        var yard = Find("mf_wood_builddesk")[0].pos + new Vector2(-2 * SnorvConsts.GRID_SIZE, -2 * SnorvConsts.GRID_SIZE);
        var pile = WorldMap.SpawnWGO(MainGame.me.world_root, "mf_stones_1", new Vector3(yard, 0));
        pile.data.AddItem("stone", 3);
        // The pile must belong to its zone before the desk is opened, or its stones might not be
        // found.
        pile.RecalculateZoneBelonging();
        OpenDesk("home_builddesk");
        Choose("p:alembic");
        FindFree();
        Tap(Key.Return);
        Assert.Single(Find("alembic"));
        // The test hands the keeper clay but no stone. Of the three stones in the pile two were
        // used, which leaves 3 - 2 = 1.
        Assert.Equal(1, pile.data.GetItemsCount("stone"));
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_timber_pile_shows_as_many_logs_as_lie_on_it()
    {
        var pile = Place("mf_timber_1", 0, 3);
        foreach (var logs in (int[])[0, 1, 5, 9])
        {
            pile.data.inventory.Clear();
            for (var i = 0; i < logs; i++) pile.data.inventory.Add(new Item("wood", 1));
            // With five logs the picture must be right straight after the call; with the other
            // counts nobody calls Redraw, and the pile has to notice the change within half a
            // second.
            if (logs == 5) pile.Redraw();                      // at once
            else Headless.Seconds(0.5f);
            Assert.Equal(logs, pile.Node.GetAllBelow<SpriteView>().Count(static view => view.Node.Name.StartsWith("log_", StringComparison.Ordinal)));
        }
    }

    [Fact]
    public void A_gamepad_steps_from_cell_to_cell_and_a_frame_of_choosing_leaves_no_garbage()
    {
        Tap(Key.PadX);
        OpenDesk("dizezoviv_builddesk");
        Choose("p:grave_place");
        // The suggested place is a permitted one, so the step right and back left ends where PadA
        // can build.
        Assert.True(Floating.can_be_built);
        var before = Floating.pos;
        Tap(Key.PadRight);
        Assert.Equal(before + new Vector2(BuildGrid.BUILD_GRID_SIZE, 0), Floating.pos);
        Tap(Key.PadLeft);
        // The counter runs on for the thread and doesn't fall when memory is collected, so equal
        // readings mean that a hundred updates allocated not a single byte. The readings have to
        // enclose nothing but the updates.
        var allocated = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 100; i++) Building.Update();
        Assert.Equal(allocated, GC.GetAllocatedBytesForCurrentThread());
        Tap(Key.PadA);
        Assert.Single(Find("grave_place"));
        Tap(Key.PadB);
        Tap(Key.PadB);
        Assert.False(Building.IsBuilding());
        Assert.Empty(Errors);
    }

    /// <summary>Where nothing can be moved the pointer begins in the middle of the picture, which in the cottage lies between two cells.</summary>
    [Fact]
    public void The_pointer_of_a_gamepad_goes_one_cell_a_press_wherever_it_begins()
    {
        Tap(Key.PadX);
        OpenDesk("home_builddesk");
        Choose(BuildModeLogics.MOVE_STRUCTURE);
        var pointer = Assert.Single(MainGame.me.world_root.GetAllBelow<FlowGridCell>()).Node;
        // Left and up are pressed twice, because the first press may start between two cells and
        // the second starts from a cell.
        foreach (var (key, step) in ((Key, Vector2)[])[(Key.PadLeft, new(-1, 0)), (Key.PadLeft, new(-1, 0)), (Key.PadRight, new(1, 0)), (Key.PadUp, new(0, 1)), (Key.PadUp, new(0, 1))])
        {
            var before = pointer.Position;
            Tap(key);
            // Rounding allows for a first step that also brings the pointer onto the cells: a move
            // of 0.7 of a cell counts as 1, whereas one of 0.4 or 1.6 fails.
            Assert.Equal(step, Vector2.Round((pointer.Position - before) / BuildGrid.BUILD_GRID_SIZE));
        }
    }

    [Fact]
    public void What_the_player_learns_to_take_down_can_be_taken_down_from_then_on()
    {
        var locked = MainGame.me.save.locked_crafts;
        // The removal of a thing is a craft of its own, named by r: and the id of the thing. While
        // it is in the locked list the table can't be taken down; the answer changes with the
        // list, without a new spawn.
        locked.Add("r:working_table");
        var table = WorldMap.SpawnWGO(MainGame.me.world_root, "working_table", new Vector3(Keeper.pos + new Vector2(0, -300), 0));
        Assert.False(table.CanBeTakenDown());
        locked.Remove("r:working_table");
        Assert.True(table.CanBeTakenDown());
    }

    [Fact]
    public void Nobody_pockets_the_fire_of_a_furnace()
    {
        var furnace = WorldMap.SpawnWGO(MainGame.me.world_root, "furnace", new Vector3(Keeper.pos + new Vector2(0, -300), 0));
        foreach (var thing in (string[])["fire", "ingot_metal"]) furnace.data.inventory.Add(new Item(thing, 2));
        furnace.FinishRemoval();
        Headless.Frames(3);
        // Other drops may lie about, so the list is cut down to the two things in question.
        // Distinct makes it irrelevant whether two ingots fall as one drop or as two.
        Assert.Equal(["ingot_metal"], DropsList.me.drops.Where(static drop => drop != null).Select(static drop => drop.res.id).Where(static id => id is "fire" or "ingot_metal").Distinct());
    }

    [Fact]
    public void People_walk_round_what_is_built_as_long_as_it_stands()
    {
        foreach (var thing in (string[])["wooden_plank", "stick"]) Keeper.AddToInventory(thing, 4);
        Keeper.SetParam("tut_build_wndw_not_shown", 0);
        OpenDesk("mf_wood_builddesk");
        Choose("p:mf_box_stuff");
        var place = FindFree();
        // Ten units beside the chosen place, so that the chest will stand on the twigs.
        var twigs = WorldMap.SpawnWGO(MainGame.me.world_root, "twigs", new Vector3(place + new Vector2(10, 0), 0));
        // Half of a line that runs through the place, from 80 left and 20 below to 80 right and 20
        // above. The same line is tested before, during and after the life of the chest.
        var side = new Vector2(80, 20);
        Assert.True(AStarTools.IsFreeBetween(place - side, place + side));
        Tap(Key.Return);
        var chest = Assert.Single(Find("mf_box_stuff"), box => box.pos == place);
        Assert.True(twigs == null);                             // nothing grows through it
        // The map for walking is brought up to date with a delay, hence the half second here and
        // again after the removal.
        Headless.Seconds(0.5f);
        Assert.False(AStarTools.IsFreeBetween(place - side, place + side));
        Choose(CraftDefinition.REMOVE);
        Go(place);
        Tap(Key.Return);
        Tap(Key.Escape);
        Tap(Key.Escape);
        Keeper.Node.Position = place + new Vector2(0, -50);
        Headless.Frames(5);
        Hold(Key.W, 0.05f);
        Input.Hold(Key.F);
        Assert.True(Headless.Until(() => chest == null, 10));
        Input.Release(Key.F);
        Headless.Seconds(0.5f);
        Assert.True(AStarTools.IsFreeBetween(place - side, place + side));
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_bed_is_left_alone_while_something_grows_in_it_and_the_keeper_is_told()
    {
        var desk = OpenDesk("garden_builddesk");
        // The desk is opened once just to bring the keeper and the camera to the garden, and
        // closed before the bed is changed.
        Tap(Key.Escape);
        var bed = Find("garden_empty")[0];
        bed.ReplaceWithObject("garden_cabbage");
        Headless.Seconds(0.5f);
        Open(desk);
        Choose(CraftDefinition.REMOVE);
        // Aims one cell above the position of the bed, which must still be recognised as the bed.
        Go(bed.pos + new Vector2(0, BuildGrid.BUILD_GRID_SIZE));
        Tap(Key.Return);
        Assert.Equal((NQL.L("build_still_grows"), false), (GUIElements.me.build_mode_gui.reason.Text, bed.is_removing));
    }

    [Theory]
    [InlineData(BuildModeLogics.MOVE_STRUCTURE)]
    [InlineData(CraftDefinition.REMOVE)]
    public void Whoever_lies_in_a_grave_is_left_in_peace_and_the_keeper_is_told(string wish)
    {
        // The plan is chosen for the sake of FindFree, which needs a floating piece. Both Escapes
        // then leave build mode without building, and the grave is spawned at the place found.
        OpenDesk("dizezoviv_builddesk");
        Choose("p:grave_place");
        var place = FindFree();
        Tap(Key.Escape);
        Tap(Key.Escape);
        var grave = WorldMap.SpawnWGO(MainGame.me.world_root, "grave_empty", new Vector3(place, 0));
        grave.data.inventory.Add(new Item("body", 1));
        Headless.Seconds(0.5f);
        Open(Find("dizezoviv_builddesk")[0]);
        Choose(wish);
        Go(place);
        Tap(Key.Return);
        Assert.Equal(NQL.L("build_somebody_rests"), GUIElements.me.build_mode_gui.reason.Text);
        Assert.Equal((place, false, "body"), (grave.pos, grave.is_removing, Assert.Single(grave.data.inventory).id));
        // The wish to move must not have lifted the grave either, so nothing may be in hand.
        Assert.Null(FloatingWorldGameObject.cur_floating);
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_bare_bush_that_is_left_standing_after_all_bears_again()
    {
        var bush = Place("bush_berry_garden_bare", 0, 3);
        bush.MarkForRemoval();
        Assert.True(bush.is_removing);
        // The second call takes the mark away again, and the bush must then go back to bearing.
        bush.MarkForRemoval();
        Assert.Equal("bear_berries", bush.components.craft.current_craft?.id);
        Headless.Seconds(90);
        // Marked and unmarked once more after 90 seconds of growth, with a second of time in
        // between. Progress must still stand near 0.1 and not begin at 0.
        bush.MarkForRemoval();
        Headless.Seconds(1);
        bush.MarkForRemoval();
        Headless.Seconds(1);
        Assert.Equal(0.1f, bush.progress, 0.01f);               // nothing that has grown is lost
    }

    [Theory]
    [InlineData("bush_berry_garden", false)]
    [InlineData("bush_berry_garden", true)]
    [InlineData("tree_apple_garden", true)]
    public void What_bears_fruit_can_stand_elsewhere_also_when_it_has_been_picked(string id, bool is_picked)
    {
        var desk = OpenDesk("garden_builddesk");
        Tap(Key.Escape);
        var bush = Find("garden_empty")[0];
        // The bed turns into the bush as the same object, so bush stays valid, also when picking
        // changes its id to the bare form.
        bush.ReplaceWithObject(id);
        Keeper.Node.Position = bush.pos + new Vector2(0, -100);
        Headless.Seconds(0.5f);
        if (is_picked)
        {
            Hold(Key.W, 0.05f);
            Input.Hold(Key.F);
            Assert.True(Headless.Until(() => bush.obj_id == $"{id}_bare", 5));
            Input.Release(Key.F);
        }
        Open(desk);
        Choose(BuildModeLogics.MOVE_STRUCTURE);
        Go(bush.pos);
        Tap(Key.Return);
        // Looks twice as far as usual and in steps half as wide, because the garden leaves fewer
        // free places near the keeper.
        var other = FindFree(farthest: 1000, step: 32);
        Tap(Key.Return);
        Assert.Equal(other, bush.pos);
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_stone_that_he_passes_does_not_keep_the_keeper_from_filling_in_a_grave()
    {
        Wear("shovel_1");
        var grave = Place("grave_empty", 0, 0);
        Place("rock", -0.9f, -1.3f);
        grave.MarkForRemoval();
        // He starts to the upper right of the grave and walks left and then down towards it, with
        // the rock near enough to compete for the work key.
        Keeper.Node.Position = grave.pos + new Vector2(81, 54);
        Headless.Frames(5);
        Hold(Key.A, 0.1f);
        Hold(Key.S, 0.1f);
        Input.Hold(Key.F);
        Assert.True(Headless.Until(() => grave == null, 12));
        Input.Release(Key.F);
    }

    [Fact]
    public void Nobody_builds_himself_in_and_whoever_did_long_ago_gets_out()
    {
        var desk = OpenDesk("mf_wood_builddesk");
        var middle = Keeper.pos + new Vector2(0, -60);
        Keeper.Node.Position = middle;
        // A ring with one gap to the south.
        var ring = new List<WorldGameObject>();
        // Just the edge of the square is filled. Steps of 0.5 and 0.75 are exact in binary, so
        // comparing with 1.5 is reliable. The outer columns get seven boxes each, the three inner
        // ones five together, as the lower middle is left open: 19 in all.
        foreach (var x in (float[])[-1.5f, -0.75f, 0, 0.75f, 1.5f])
            for (var y = -1.5f; y <= 1.5f; y += 0.5f)
                if ((MathF.Abs(x) == 1.5f || MathF.Abs(y) == 1.5f) && !(x == 0 && y < 0))
                    ring.Add(WorldMap.SpawnWGO(MainGame.me.world_root, "mf_box_stuff", new Vector3(middle + new Vector2(x, y) * SnorvConsts.GRID_SIZE, 0)));
        Headless.Seconds(1);
        var zone = WorldZone.GetZoneByID("mf_wood")!;
        var gap = middle + new Vector2(0, -1.5f) * SnorvConsts.GRID_SIZE;
        // The grid is shown for the zone before the ways are asked, since it holds what stands
        // there.
        BuildGrid.me.Show(zone);
        var floating = FloatingWorldGameObject.Create("mf_box_stuff", gap);
        // A box in the gap would close the ring round the keeper; the same box four tiles to the
        // left stands outside and closes nothing.
        Assert.True(BuildGrid.me.ways.WouldBeShutBy(floating.wobj));
        floating.MoveTo(middle + new Vector2(-4, 0) * SnorvConsts.GRID_SIZE);
        Assert.False(BuildGrid.me.ways.WouldBeShutBy(floating.wobj));
        FloatingWorldGameObject.StopCurrentFloating();
        // A box of the ring that moves over opens another gap.
        BuildGrid.me.Show(zone, ring.MinBy(box => Vector2.Distance(box.pos, gap + new Vector2(0.75f, 0) * SnorvConsts.GRID_SIZE)));
        // The neighbour on the right of the gap was named as the box being moved, so its old place
        // counts as open and the gap may be filled.
        Assert.False(BuildGrid.me.ways.WouldBeShutBy(FloatingWorldGameObject.Create("mf_box_stuff", gap).wobj));
        FloatingWorldGameObject.StopCurrentFloating();
        BuildGrid.me.Hide();

        // As long as the gap is open this must not mark a single box. The second call below, with
        // the ring closed, has to mark at least one.
        BuildGrid.me.ways.FreeTheKeeper(zone);
        Assert.DoesNotContain(ring, static box => box.is_removing);
        ring.Add(WorldMap.SpawnWGO(MainGame.me.world_root, "mf_box_stuff", new Vector3(gap, 0)));
        // The desk goes five tiles to the left. The ring reaches 1.5 tiles from the middle, so the
        // closed ring now parts the keeper from the desk.
        desk.Node.Position += new Vector2(-5, 0) * SnorvConsts.GRID_SIZE;
        foreach (var box in ring)
        {
            // Spawned boxes are entered by hand into their zone and into the map for walking,
            // before the keeper's way out is looked for.
            box.RecalculateZoneBelonging();
            box.chunk.RescanAStar();
        }
        Headless.Seconds(1);
        BuildGrid.me.ways.FreeTheKeeper(zone);
        Assert.Contains(ring, static box => box.is_removing);
        Assert.Empty(Errors);
    }

    [Fact]
    public void Nobody_is_walled_in_nor_a_guest_built_over()
    {
        var churchyard = WorldZone.GetZoneByID("dizezoviv")!;
        BuildGrid.me.Show(churchyard);
        Assert.True(BuildGrid.me.IsCellBusy(WorldMap.GetGDPointByGDTag("watch_bench")!.Node.Position - new Vector2(0, SnorvConsts.GRID_SIZE)), "a headstone hides whoever sits by the gate");
        var middle = FindMeadow(churchyard.GetBounds());
        // The keeper stands 2.2 tiles to the left, outside the walls that follow, so that he isn't
        // the one shut in.
        Keeper.Node.Position = middle + new Vector2(-2.2f, 0) * SnorvConsts.GRID_SIZE;
        CameraTools.MoveToPos(middle);              // who is not seen sleeps
        // Position and size of each wall, as offsets from the middle in tiles. The lower side is
        // made of two pieces, one tile to the left and right, which leave an opening between them
        // where the box will go.
        foreach (var (at, size) in ((Vector2, Vector2)[])[(new(0, 1), new(3, 0.2f)), (new(-1.4f, 0), new(0.2f, 2)), (new(1.4f, 0), new(0.2f, 2)), (new(-1, -1), new(0.9f, 0.2f)), (new(1, -1), new(0.9f, 0.2f))])
        {
            var wall = Node.Create("wall", MainGame.me.world_root);
            wall.Position = middle + at * SnorvConsts.GRID_SIZE;
            wall.Add<BoxCollider>().Size = size;
        }
        // The walls are bare colliders, so the map for walking has to be told of them; the grid is
        // then shown anew to take them in.
        ChunkManager.RecalcAStarBounds(Rect.Around(middle, new Vector2(5 * SnorvConsts.GRID_SIZE)));
        Headless.Seconds(1);
        BuildGrid.me.Show(churchyard);
        var box = FloatingWorldGameObject.Create("mf_box_stuff", middle + new Vector2(0, -1) * SnorvConsts.GRID_SIZE).wobj;
        // Nobody is inside yet, so closing the opening is allowed. With the parishioner in the
        // middle the same box at the same place is refused.
        Assert.False(BuildGrid.me.ways.WouldBeShutBy(box));
        var goodwife = WorldMap.SpawnWGO(MainGame.me.world_root, "parishioner", new Vector3(middle, 0));
        Headless.Frames(2);
        Assert.True(BuildGrid.me.ways.WouldBeShutBy(box));
        goodwife.DestroyMe();
        Headless.Frames(2);

        // The same floating box is now put into the middle, which is free again since the
        // parishioner has gone.
        Floating.MoveTo(middle);
        Assert.Equal(FloatingWorldGameObject.Obstacle.None, Floating.obstacle);
        DropResGameObject.Drop(new Vector3(middle, 0), new Item("body", 1), MainGame.me.world_root!, Direction.None);
        Headless.Seconds(1);
        // The piece hasn't moved since the body fell, so the check is repeated by hand to find the
        // new obstacle.
        Floating.Check();
        Assert.Equal(FloatingWorldGameObject.Obstacle.SomethingLies, Floating.obstacle);
        FloatingWorldGameObject.StopCurrentFloating();

        WorldMap.SpawnWGO(MainGame.me.world_root, "mf_box_stuff", new Vector3(middle + new Vector2(0, 30), 0));
        Keeper.Node.Position = WorldMap.GetWorldGameObjectByObjId("dizezoviv_builddesk")!.pos + new Vector2(0, -90);
        Headless.Seconds(1);
        // Counted with the keeper near the desk, as the figure that the count from afar must
        // match.
        var room = BuildGrid.me.CountRoom(churchyard, "mf_box_stuff", 1000);
        Keeper.Node.Position = new(60000, -60000);
        Assert.Equal(room, BuildGrid.me.CountRoom(churchyard, "mf_box_stuff", 1000));      // from afar, too, it would be shut in
        Assert.Empty(Errors);
    }

    /// <summary>Five tiles in which nothing stands and nobody stops.</summary>
    private static Vector2 FindMeadow(Rect area)
    {
        // In cells, so the square is 16 by 16. The grid must already be shown for the zone,
        // because At is asked for its cells.
        const int half = 8;
        var stops = MainGame.me.world_root!.GetAllBelow<GDPoint>();
        for (var x = area.X; x < area.Right; x += BuildGrid.BUILD_GRID_SIZE)
            for (var y = area.Y; y < area.Top; y += BuildGrid.BUILD_GRID_SIZE)
            {
                var square = Rect.Around(new(x, y), new Vector2(2 * half * BuildGrid.BUILD_GRID_SIZE));
                var is_free = !stops.Any(stop => square.Contains(stop.Node.Position));
                // One counter runs through 4 * 8 * 8 = 256 cells: the remainder by 16 is the
                // column and the quotient the row, so cell 17 is column 1, row 1. The loop stops
                // at the first cell that isn't free.
                for (var cell = 0; is_free && cell < 4 * half * half; cell++)
                    is_free = BuildGrid.me.At(square.Min + new Vector2(cell % (2 * half), cell / (2 * half)) * BuildGrid.BUILD_GRID_SIZE) == BuildGrid.Cell.Free;
                if (is_free) return new(x, y);
            }
        throw new InvalidOperationException("There is no meadow.");
    }

    [Fact]
    public void Nothing_is_put_on_the_hatch()
    {
        BuildGrid.me.Show(WorldZone.GetZoneByID("morgue")!);
        // The cell above the hatch counts as busy, too, not just the spot on which it lies.
        Assert.True(BuildGrid.me.IsCellBusy(Assert.Single(Find("under_hatch")).pos + new Vector2(0, 32)));
        BuildGrid.me.Hide();
    }

    [Fact]
    public void Nobody_who_comes_through_a_door_counts_as_shut_in()
    {
        // Doors that are inactive at the moment are included, as the keeper may come through them
        // later. Those whose doorstep lies in no zone are skipped.
        foreach (var door in MainGame.me.world_root!.GetAllBelow<Doorway>(inactiveToo: true))
        {
            if (WorldZone.GetZoneOfPoint(door.doorstep) is not { } zone) continue;
            Keeper.Node.Position = door.doorstep;
            Assert.False(BuildGrid.me.ways.IsShutIn(zone), $"{zone.id}: {door.Node.Path}");
        }
    }

    [Fact]
    public void Ways_are_kept_open_also_for_who_builds_from_a_nook()
    {
        LookFrom(new(29.4f, -68.76f), "home");          // between the cottage's desk and the wall
        Assert.False(BuildGrid.me.ways.CanReachWhatWasAskedFor(Tile(new(29.5f, -72))), "he builds behind the wall");
        LookFrom(new(13, 13.75f), "mf_wood");           // behind the desk in the yard
        Assert.True(BuildGrid.me.ways.CanReachWhatWasAskedFor(Tile(new(13, 11))), "the yard is out of reach");
        LookFrom(new(33.5f, -65), "home");              // in the corner of the cottage
        Assert.False(BuildGrid.me.ways.IsShutIn(WorldZone.GetZoneByID("home")!));
        BuildGrid.me.Hide();

        // A square of one tile round a point given in tiles.
        static Rect Tile(Vector2 at) => Rect.Around(at * SnorvConsts.GRID_SIZE, new Vector2(SnorvConsts.GRID_SIZE));

        // The order matters: the keeper and the camera come first, then a few frames for the world
        // to follow, and the grid is shown last so that it starts from where he now stands.
        static void LookFrom(Vector2 at, string zone)
        {
            Keeper.Node.Position = at * SnorvConsts.GRID_SIZE;
            CameraTools.MoveToPos(Keeper.Node.Position);
            Headless.Frames(5);
            BuildGrid.me.Show(WorldZone.GetZoneByID(zone)!);
        }
    }

    [Fact]
    public void A_full_churchyard_is_known_to_be_full_and_the_pyre_house_takes_everybody()
    {
        Assert.Equal(Churchyard.ENOUGH, Churchyard.CountRoom());
        var churchyard = WorldZone.GetZoneByID("dizezoviv")!;
        BuildGrid.me.Show(churchyard);
        FloatingWorldGameObject.Create("grave_place", churchyard.GetBounds().Center);
        // Fills the yard on a raster of 32 units: wherever a grave may be built, one is spawned
        // with a body in it.
        for (var y = churchyard.GetBounds().Y; y < churchyard.GetBounds().Top; y += 32)
            for (var x = churchyard.GetBounds().X; x < churchyard.GetBounds().Right; x += 32)
            {
                Floating.MoveTo(new(x, y));
                if (!Floating.can_be_built) continue;
                var grave = WorldMap.SpawnWGO(MainGame.me.world_root, "grave_empty", new Vector3(Floating.pos, 0));
                grave.data.inventory.Add(new Item("body", 1));
                // Shown again after each grave, or the next check would still see the old, emptier
                // yard.
                BuildGrid.me.Show(churchyard);
            }
        FloatingWorldGameObject.StopCurrentFloating();
        BuildGrid.me.Hide();
        Headless.Seconds(1);
        // Now that no grave fits, the count has to come down from ENOUGH to exactly 0.
        Assert.Equal(0, Churchyard.CountRoom());

        Keeper.SetParam("met_priest", 1);
        Keeper.SetParam("buried", 1);
        FlowScriptEngine.SetEnabled(true);
        // With no room the cart must bring nobody and the quest must begin. The parameters and the
        // scripts have to be set before the cart is sent for.
        Assert.Equal(0, GuestsOfTheNextCart());
        Assert.True(MainGame.me.save.quests.IsQuestCurrent("q_full_ground"), "nobody tells the keeper what to do");
        Place("mf_crematorium", 0, 0);
        // The ground is as full as before; the pyre house alone lifts the count, and the next cart
        // brings one body.
        Assert.Equal(Churchyard.ENOUGH, Churchyard.CountRoom());
        Assert.Equal(1, GuestsOfTheNextCart());
        MainGame.me.save.quests.CheckKeyQuests("wake_up");
        Assert.False(MainGame.me.save.quests.IsQuestCurrent("q_full_ground"));
    }

    [Fact]
    public void Each_ghost_knows_his_grave_over_a_save_and_leaves_no_tag_on_it()
    {
        FlowScriptEngine.SetEnabled(true);
        // Two untagged graves with a body in them. The slice throws if there are fewer than two,
        // so the test can't pass on an empty list.
        var graves = Find("grave_ground").FindAll(static grave => grave.custom_tag == "" && grave.GetBodyFromInventory() is not null)[..2];
        foreach (var grave in graves) grave.GetBodyFromInventory()!.SetParam("dark", 1);
        // Places are kept instead of objects, because after the save and the return the graves are
        // looked up anew.
        var places = graves.ConvertAll(static grave => grave.pos);
        GS.RunFlowScript("ghosts_at_night");
        Headless.Frames(3);
        SaveLeaveAndReturn();
        // Compared as sets, since the order of the ghosts doesn't matter. It also fails if a ghost
        // is tied to some other grave.
        Assert.Equal(places.ToHashSet(), Find("ghost").Select(static ghost => ghost.components.character.anchor_obj!.Position).ToHashSet());
        GS.RunFlowScript("ghosts_at_dawn");
        Headless.Frames(3);
        Assert.All(Find("grave_ground").Where(grave => places.Contains(grave.pos)), static grave => Assert.Equal("", grave.custom_tag));
    }

    [Fact]
    public void Each_candle_stand_adds_a_fifth_to_what_stands_near_also_in_the_morning()
    {
        var middle = WorldMap.GetGDPointByGDTag("church_entrance")!.Node.Position + new Vector2(-600, 300);
        Keeper.Node.Position = middle + new Vector2(0, -150);
        CameraTools.MoveToPos(middle);
        var font = Put("church_font", 0);
        // The font is worth 5 by itself and each stand adds a fifth of that: 6, 7, 8. The shares
        // are added and not multiplied, or two stands would give 5 * 1.44 = 7.2.
        foreach (var (x, worth) in ((float, float)[])[(-64, 6), (64, 7), (96, 8)])
        {
            Put("church_candle", x);
            Assert.Equal(worth, font.quality);
        }
        Keeper.Node.Position = Spot * SnorvConsts.GRID_SIZE;
        SaveLeaveAndReturn();
        Assert.Equal(11, WorldZone.GetZoneByID("church")!.GetTotalQuality());

        // Inside this test the local function hides the class's own Put. It lets a second pass and
        // recalculates the zone, so that the worth can be read right after the call.
        WorldGameObject Put(string id, float x)
        {
            var thing = WorldMap.SpawnWGO(MainGame.me.world_root, id, new Vector3(middle + new Vector2(x, 0), 0));
            Headless.Seconds(1);
            WorldZone.GetZoneByID("church")!.Recalculate();
            return thing;
        }
    }

    /// <summary>The archdeacon asks for 8, 20 and 35, the hardest sermon for 30. It takes no coloured glass, and no skill in placing.</summary>
    [Fact]
    public void There_is_room_in_the_church_for_all_that_is_asked_of_it()
    {
        foreach (var tech in (string[])["tech_lights", "tech_marble"]) MainGame.me.save.UnlockTech(tech);
        Keeper.SetParam("tut_build_wndw_not_shown", 0);
        Keeper.AddToInventory([new Item("wooden_plank", 24), new Item("nails", 24), new Item("ingot_metal", 12), new Item("candle", 24)]);
        // The marble goes in as nine single items, straight into the inventory list and not
        // through AddToInventory.
        Keeper.data.inventory.AddRange(Enumerable.Range(0, 9).Select(static _ => new Item("marble", 1)));
        Keeper.Node.Position = Find("church_builddesk")[0].pos + new Vector2(0, -SnorvConsts.GRID_SIZE);
        Headless.Seconds(1);
        var church = WorldZone.GetZoneByID("church")!;
        // Four pews bring 8, the first of the three demands, before the desk is opened.
        for (var pew = 0; pew < 4; pew++) Builder.Put("church_pew");
        Assert.Equal(8, church.GetTotalQuality());
        OpenDesk("church_builddesk");
        foreach (var (plan, count, asked) in ((string, int, float)[])[("p:church_candle", 12, 20), ("p:church_font", 3, 35)])
        {
            Choose(plan);
            for (var built = 0; built < count; built++)
            {
                // The search takes single cells as steps and reaches far, since the church fills
                // up and free places become rare.
                FindFree(farthest: 2000, step: BuildGrid.BUILD_GRID_SIZE);
                Tap(Key.Return);
            }
            // The upper bound guards against a worth that is far too easy to reach: between 20 and
            // 40 after the stands, between 35 and 70 after the fonts.
            Assert.InRange(church.GetTotalQuality(), asked, 2 * asked);
            // After the last piece the catalogue may already be back, and another Escape would
            // then close it before the next plan is chosen.
            if (!Catalogue.is_shown) Tap(Key.Escape);
        }
    }

    /// <summary>
    /// Runs the carter's script to its end, waiting at most 200 seconds for the callback, and then
    /// counts the bodies that lie about. Those left from an earlier cart would be counted as well.
    /// </summary>
    private static int GuestsOfTheNextCart()
    {
        var is_over = false;
        GS.RunFlowScript("carter_arrives", _ => is_over = true);
        Assert.True(Headless.Until(() => is_over, 200), "Wat doesn't come");
        return Drops.Count(static drop => drop != null && drop.res.id == "body");
    }

    /// <summary>
    /// Takes the first desk with this id, puts the keeper 40 below it and lets some frames pass, so
    /// that he and the camera have arrived when the desk is opened. An unknown id throws.
    /// </summary>
    private static WorldGameObject OpenDesk(string id)
    {
        var desk = Find(id)[0];
        Keeper.Node.Position = desk.pos + new Vector2(0, -40);
        CameraTools.MoveToPos(desk.pos);
        Headless.Frames(5);
        Open(desk);
        return desk;
    }

    /// <summary>
    /// Interacts without a key, so the keeper's place isn't tested here. The second gives the
    /// catalogue time to appear, without which later steps would fail less clearly.
    /// </summary>
    private static void Open(WorldGameObject desk)
    {
        desk.Interact(Keeper, true);
        Headless.Seconds(1);
        Assert.True(Catalogue.is_shown);
    }

    /// <summary>
    /// Calls the catalogue's handler directly and needs no pointer on the item. Single throws if
    /// the craft isn't offered or is offered twice. The pauses before and after let the windows
    /// settle.
    /// </summary>
    private static void Choose(string craft)
    {
        Headless.Seconds(0.4f);
        Catalogue.OnItemSelected(Catalogue.items.Single(item => item.definition!.id == craft));
        Headless.Seconds(0.4f);
    }

    /// <summary>By the mouse, while the camera follows.</summary>
    private static void Go(Vector2 place)
    {
        var camera = MainGame.me.world_cam!;
        // Nudged by one first, so that the pointer has moved even if it already lies at the goal.
        Input.MovePointer(Input.Pointer + Vector2.One);
        Headless.Frames(2);
        // The first comparison is with NaN, which differs from everything, so the loop runs at
        // least once. It ends when the camera has stood still for a round, or after 300 rounds.
        for (var (i, before) = (0, new Vector2(float.NaN)); i < 300 && before != camera.Node.Position; i++)
        {
            before = camera.Node.Position;
            // A goal out of sight is clamped to just inside the picture. The pointer then rests at
            // the edge, the camera follows, and the goal is aimed at anew each round until it
            // comes into view.
            var sight = camera.Sight.Grow(-1);
            Input.MovePointer(camera.ToScreen(Vector2.Clamp(place, sight.Min, sight.Max)));
            Headless.Frames(2);
        }
    }

    /// <summary>
    /// Searches the current zone from the top row down and from left to right, and returns the
    /// first place where the floating piece may stand, with the piece left there. The place is 200
    /// or more from the keeper, so that he isn't in the way, and no further than farthest. It needs
    /// an open build zone and a floating piece, and throws if nothing fits.
    /// </summary>
    private static Vector2 FindFree(float farthest = 500, float step = 64)
    {
        var zone = Building.cur_build_zone!.GetBounds();
        for (var y = zone.Top; y > zone.Y; y -= step)
            for (var x = zone.X; x < zone.Right; x += step)
            {
                Floating.MoveTo(new(x, y));
                if (!Floating.can_be_built || Vector2.Distance(Floating.pos, Keeper.pos) < 200 || Vector2.Distance(Floating.pos, Keeper.pos) > farthest) continue;
                // MoveTo may shift the piece onto the cells, so its own position is kept and not x
                // and y.
                var found = Floating.pos;
                Go(new(x, y));
                // The place was found by a direct move. It counts only if the mouse leads to the
                // same spot and the piece may still be built there.
                if (Floating.pos == found && Floating.can_be_built) return found;
            }
        throw new InvalidOperationException("There is no room.");
    }

    /// <summary>
    /// Leaves out destroyed objects and gives a new list, so a caller can spawn or remove things
    /// while going through it. It is empty if nothing matches, and indexing it then throws.
    /// </summary>
    private static List<WorldGameObject> Find(string id) => WorldMap.objs.FindAll(wgo => wgo != null && wgo.obj_id == id);
}
