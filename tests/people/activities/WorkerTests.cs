/*
 * Follows a raised worker through his life: carried on the keeper's shoulder, set to a post,
 * relieved, left alone at work, freed when his post goes, and buried. Raise supplies the labourer
 * for these tests, with a chosen number of white skulls on which his pace depends. Some tests move
 * him through the WorldMap stock calls and others through Interact or key presses, so both ways
 * are held to the same result. The last test leaves workers aside and checks the ghost of a body
 * buried too early.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests;

public sealed class WorkerTests : KeeperFixture
{
    /// <summary>
    /// The modifier is the wanted count less what the part already counts for: a part worth 2 would
    /// get 18 when 20 is asked. It is set before the body is handed to CreateNewWorker, so the
    /// worker is made from a finished body.
    /// </summary>
    private static WorldGameObject Raise(int white_skulls)
    {
        var body = new Item("body");
        var part = new Item("flesh:flesh");
        part.SetParam(Item.WHITE_SKULL_MOD_RES_NAME, white_skulls - part.GetWhiteSkullsValue());
        body.inventory.Add(part);
        var wgo = Place("npc_worker", 2, 0);
        MainGame.me.save.workers.CreateNewWorker(wgo, "worker_zombie", body);
        return wgo;
    }

    /// <summary>
    /// An empty string from the two stock calls means that nothing stood in the way. The same world
    /// object has to come back out of the carried item, not a new one, hence the comparison with
    /// the labourer.
    /// </summary>
    [Fact]
    public void He_is_carried_to_a_post_and_back_over_a_save()
    {
        var labourer = Raise(20);
        Assert.Equal("", WorldMap.RemoveZombieWorkerToStock(labourer));
        var carried = labourer.worker!.GetOverheadItem()!;
        Keeper.components.character.SetOverheadItem(carried);
        var post = Place("working_table", 4, 0);
        Assert.Equal("", WorldMap.SpawnZombieWorkerFromStock(post, carried, out var same, out var done));
        Assert.True(done);
        Assert.Equal(labourer, same);
        // The test empties the shoulder itself, so that the save does not hold him both there and
        // at the table.
        Keeper.components.character.SetOverheadItem(null);
        // The number outlives the reload. The table and its worker are looked up afresh afterwards
        // and matched by it.
        var number = labourer.worker_unique_id;
        SaveLeaveAndReturn();
        var table = WorldMap.objs.Find(static wgo => wgo.obj_id == "working_table" && wgo.has_linked_worker);
        Assert.Equal(number, table!.linked_worker!.worker_unique_id);
        // Twenty skulls out of 40 give 20 / 40 = 0.5, and the text has to show the same share as
        // 50%.
        Assert.Equal(0.5f, table.linked_worker.GetParam(Worker.WORKING_K));
        Assert.Equal("50%", table.linked_worker.worker!.GetWorkerEfficiencyTextOnlyPercent());
        Assert.Empty(Errors);
    }

    /// <summary>The first sawyer may be there before his trade is.</summary>
    [Fact]
    public void Whoever_brings_him_to_a_post_of_an_unknown_trade_says_so()
    {
        // UnlockCraft is left out here, unlike in the other sawmill tests, and that alone makes
        // the trade unknown.
        FlowScriptEngine.SetEnabled(true);
        Raise(20).Interact(Keeper, true);
        var post = WorldMap.GetWorldGameObjectByObjId("zombie_sawmill_completed")!;
        // He starts 1.2 cells below the post and walks up to it, so that the E key finds it by the
        // ordinary search for something near.
        Keeper.Node.Position = post.pos - new System.Numerics.Vector2(0, 1.2f * SnorvConsts.GRID_SIZE);
        CameraTools.MoveToPos(Keeper.Node.Position);
        Headless.Seconds(1);
        Hold(Key.W, 0.4f);
        Tap(Key.E);
        Assert.True(Headless.Until(static () => SpeechBubbleGUI.all.TryGetValue(Keeper.unique_id, out var said)
            && said.Node.GetAllBelow<Label>().Exists(static label => label.Text == NQL.L("no_tech_bubble")), 3));
        Assert.False(post.has_linked_worker);
    }

    /// <summary>
    /// The two rows stand for a quarter of full pace, 10 / 40, and for full pace, 40 / 40.
    /// </summary>
    [Theory]
    [InlineData(10)]
    [InlineData(40)]
    public void He_works_as_well_as_he_was_buried(int skulls)
    {
        MainGame.me.save.UnlockCraft("zombie_sawmill_wood_production");
        Raise(skulls).Interact(Keeper, true);
        var post = Place("zombie_sawmill_completed", 6, 0);
        Keeper.Node.Position = post.pos - new System.Numerics.Vector2(0, 0.5f * SnorvConsts.GRID_SIZE);
        post.Interact(Keeper, true);
        Assert.True(Headless.Until(() => post.progress > 0, 5));
        // Progress is read only once it has begun to move, so whatever passes before the work
        // starts does not count towards the two seconds measured.
        var (before, time) = (post.progress, post.components.craft.current_craft!.craft_time.EvaluateFloat(post));
        Headless.Seconds(2);
        // Progress is a share of the craft, so two seconds add pace * 2 / time. With 10 skulls and
        // a craft of 20 seconds that is 0.25 * 2 / 20 = 0.025. The tolerance is 0.02 seconds of
        // full work, here 0.001.
        Assert.Equal(skulls / 40f * 2 / time, post.progress - before, 0.02f / time);
    }

    [Fact]
    public void Whoever_has_got_up_is_taken_to_a_post_by_hand()
    {
        var labourer = Raise(20);
        MainGame.me.save.UnlockCraft("zombie_sawmill_wood_production");
        labourer.Interact(Keeper, true);
        Assert.True(Keeper.components.character.GetOverheadItem()?.is_worker);
        var post = Place("zombie_sawmill_completed", 6, 0);
        Keeper.Node.Position = post.pos - new System.Numerics.Vector2(0, 0.5f * SnorvConsts.GRID_SIZE);
        post.Interact(Keeper, true);
        Assert.Equal(labourer, post.linked_worker);
        // The same call works both ways: with the worker on the shoulder it sets him to the post,
        // with empty hands it takes him off again.
        post.Interact(Keeper, true);
        Assert.Equal((true, false), (Keeper.components.character.GetOverheadItem()?.is_worker, post.has_linked_worker));
        Assert.Empty(Errors);
    }

    /// <summary>His back hides the post from whoever stands before him.</summary>
    [Fact]
    public void Whoever_stands_before_a_labourer_relieves_him()
    {
        FlowScriptEngine.SetEnabled(true);
        var labourer = Raise(20);
        WorldMap.RemoveZombieWorkerToStock(labourer);
        var post = Place("zombie_sawmill_completed", 6, 0);
        WorldMap.SpawnZombieWorkerFromStock(post, labourer.worker!.GetOverheadItem(), out _, out var done);
        Assert.True(done);
        Headless.Seconds(1.5f);
        // The side is read after the wait, when he has had time to take his stand. If he is left
        // of the post, the keeper goes 0.9 cells further left and presses D, so that the labourer
        // stands between him and the post.
        var is_left_of_post = labourer.pos.X < post.pos.X;
        Keeper.Node.Position = labourer.pos + new System.Numerics.Vector2((is_left_of_post ? -0.9f : 0.9f) * SnorvConsts.GRID_SIZE, 0);
        Hold(is_left_of_post ? Key.D : Key.A, 0.1f);
        // This shows that E reaches the labourer and not the post behind him. Without it the test
        // could pass by way of the post.
        Assert.Equal(labourer, Keeper.components.interaction.nearest);
        Tap(Key.E);
        Headless.Frames(3);
        Assert.Equal((true, false), (Keeper.components.character.GetOverheadItem()?.is_worker, post.has_linked_worker));
        Assert.Empty(Errors);
    }

    [Fact]
    public void Taking_his_post_down_sets_him_free_and_in_his_grave_he_has_his_name_again()
    {
        var labourer = Raise(20);
        var worker = labourer.worker!;
        worker.name = "guest_jenkin";
        WorldMap.RemoveZombieWorkerToStock(labourer);
        var post = Place("porter_station", 4, 0);
        WorldMap.SpawnZombieWorkerFromStock(post, worker.GetOverheadItem()!, out _, out var done);
        Assert.True(done);
        // Removing the post must not remove its worker: he has to turn up as exactly one drop.
        post.MarkForRemoval();
        var on_ground = Assert.Single(DropsList.me.drops, static drop => drop.res.is_worker);

        Keeper.components.character.SetOverheadItem(on_ground.res);
        // The drop is marked as collected because its item now lies on the shoulder, and would
        // otherwise be in two places.
        on_ground.is_collected = true;
        Keeper.AddToInventory("burial_tally", 1);
        var grave = Place("grave_empty", 0, 1.2f);
        Keeper.Node.Position = grave.pos - new System.Numerics.Vector2(0, 1.3f * SnorvConsts.GRID_SIZE);
        grave.Interact(Keeper, true);
        // The name was given to the worker, yet it is read from the body as sub_name, so it has to
        // survive post, ground and grave.
        Assert.Equal(("guest_jenkin", false), (grave.GetBodyFromInventory(true)?.sub_name, Keeper.components.character.has_overhead));
        Assert.False(Burials.IsNew(grave.GetBodyFromInventory(true)!));          // or the grave would give the tally back
        Assert.Empty(Errors);
    }

    [Fact]
    public void He_works_while_nobody_looks_and_stops_when_there_is_no_room()
    {
        MainGame.me.save.UnlockCraft("zombie_sawmill_wood_production");
        // The sawmill that already stands in the world is used, since the piles emptied further
        // down belong to its zone, north_wood.
        var post = WorldMap.GetWorldGameObjectByObjId("zombie_sawmill_completed")!;
        var labourer = Raise(40);
        labourer.Interact(Keeper, true);
        var far_away = Keeper.Node.Position;
        Keeper.TeleportToGDPoint("north_wood_d");
        Assert.True(Headless.Until(() => post.Node.Active, 5));
        post.Interact(Keeper, true);
        Assert.Equal(labourer, post.linked_worker);
        // Keeper and camera both go back, so that the post works on with nobody near it.
        Keeper.Node.Position = far_away;
        CameraTools.MoveToPos(far_away);
        Headless.Seconds(2);
        SaveLeaveAndReturn();
        post = WorldMap.GetWorldGameObjectByObjId("zombie_sawmill_completed")!;
        // The count starts after the reload, and only differences are compared, so wood that lay
        // elsewhere before does not matter.
        var before = CountEverywhere("wood");
        Headless.Seconds(18 * 14);                      // the pile takes nine
        var wood = CountEverywhere("wood");
        Assert.Equal(9, wood - before);
        Headless.Seconds(60);
        Assert.Equal(wood, CountEverywhere("wood"));
        // Clearing the piles makes room but also takes wood out of the world, so the count is
        // taken again before the next wait.
        foreach (var pile in WorldMap.objs.Where(static wgo => wgo.obj_id == "mf_timber_1" && wgo.GetMyWorldZone()?.id == "north_wood")) pile.data.inventory.Clear();
        before = CountEverywhere("wood");
        Headless.Seconds(40);
        Assert.InRange(CountEverywhere("wood") - before, 1, 3);
        Assert.Empty(Errors);
    }

    [Fact]
    public void Who_was_buried_too_early_stands_there_until_the_bell()
    {
        FlowScriptEngine.SetEnabled(true);
        var grave = Place("grave_ground", 0, 0);
        // The node is moved directly after Place, so its zone has to be worked out anew for the
        // new position.
        grave.Node.Position = WorldMap.GetGDPointByGDTag("dizezoviv_d")!.Node.Position;
        grave.RecalculateZoneBelonging();
        var body = new Item("body");
        body.SetParam("dark", 1);
        grave.data.inventory.Add(body);
        GS.RunFlowScript("ghosts_at_night");
        // A second run on the same night must not raise a second ghost, which Assert.Single checks
        // below.
        GS.RunFlowScript("ghosts_at_night");
        Headless.Frames(5);
        var ghost = Assert.Single(WorldMap.GetWorldGameObjectsByObjId("ghost"));
        Assert.Equal(grave.Node, ghost.components.character.anchor_obj);
        GS.RunFlowScript("ghosts_at_dawn");
        Headless.Frames(5);
        Assert.Empty(WorldMap.GetWorldGameObjectsByObjId("ghost"));
        Assert.Equal(1, grave.GetParam("decay"));
        Assert.Empty(Errors);
    }
}
