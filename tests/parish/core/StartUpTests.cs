/*
 * Plays the game through its real start, loading the logo scene and running frames until the
 * interface and camera are there, and then checks menu, walking, saving, paths, garbage and death.
 * Most tests go through StartNewGame, which builds on Start. Tests about saving use
 * SaveLeaveAndReturn and must look objects up again afterwards. Errors written to the log are
 * gathered in a list by Hear, and many tests end by asking that it is empty.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>The real start, from the logo to a walking player, without a window.</summary>
public sealed class StartUpTests : IDisposable
{
    private readonly List<string> errors = [];

    public StartUpTests()
    {
        FreshGame.Begin();
        // Subscribed after the fresh beginning, so that what is logged during it does not count
        // against the test.
        Log.Written += Hear;
    }

    public void Dispose()
    {
        // The event is static and would otherwise keep this instance and go on filling its list
        // during later tests.
        Log.Written -= Hear;
        FrameLoop.Reset();
    }

    private void Hear(string text, LogLevel level, string? stack)
    {
        if (level == LogLevel.Error) errors.Add(text);
    }

    private static void Start()
    {
        Scenes.Load("logo_scene");
        // The interface is asked for first, as the tests reach everything through GUIElements.me
        // from here on.
        Assert.True(Headless.Until(() => GUIElements.me != null && GameLoader.camera_initialized, 10));
    }

    private static void StartNewGame()
    {
        Start();
        GUIElements.me.saves.OnSelectSlotPressed(null);
        Assert.True(Headless.Until(() => MainGame.game_started, 120));        // the intro plays first
        Headless.Seconds(1);
    }

    /// <summary>Somebody near the player who has nothing to do any more.</summary>
    private static BaseCharacterComponent Stroller()
    {
        WorldGameObject? found = null;
        // The search is repeated while frames run, until a parishioner has its wop; the last find
        // stays in the variable.
        Assert.True(Headless.Until(() => (found = Scenes.FindAll<WorldGameObject>().Find(wgo => wgo.obj_id == "parishioner" && wgo.wop != null)) != null));
        // An idle routine still running could send him somewhere else while a test waits for him
        // to arrive.
        found!.components.character.idle!.StopIdle();
        return found.components.character;
    }

    [Fact]
    public void The_main_menu_opens_and_everything_follows_the_window()
    {
        Start();
        Assert.True(GUIElements.me.main_menu.is_shown && !LoadingGUI.is_shown && !Preloader.is_shown && !MainGame.game_starting);
        // Heights of 720 and 1000 are shown one to one, with halves of 360 and 500. A height of
        // 1080 would give 540 that way but must give 360, so the same height of the world is seen
        // as at 720.
        foreach (var (width, height, half_height) in new[] { (1280, 720, 360), (1920, 1080, 360), (1600, 1000, 500) })
        {
            Screen.Resize(width, height);
            Headless.Frames(2);
            Assert.Equal(half_height, MainGame.me.world_cam!.HalfHeight);
            Assert.Equal(width, GameSettings.current_resolution!.x);
        }
        Assert.Empty(errors);
    }

    [Fact]
    public void A_new_game_is_saved_at_once_and_the_player_walks()
    {
        StartNewGame();
        // Asked before any key is pressed, so the file can only come from the start itself.
        Assert.True(File.Exists(Path.Combine(UserData.Folder, "1.dat")));
        var before = MainGame.me.player!.Node.Position;
        Input.Hold(Key.D);
        Headless.Seconds(1);
        Assert.True(MainGame.me.player.Node.Position.X > before.X + SnorvConsts.GRID_SIZE);
        Assert.Empty(errors);
    }

    [Fact]
    public void A_villager_sent_out_of_sight_arrives()
    {
        StartNewGame();
        var who = Stroller();
        var (arrived, failed) = (false, false);
        who.GoTo(new System.Numerics.Vector2(38, 16) * SnorvConsts.GRID_SIZE, on_complete: () => arrived = true, on_failed: () => failed = true);
        // A failure ends the wait early. If neither callback comes in time, arrived is still false
        // and the next line fails.
        Headless.Until(() => arrived || failed, 40);
        Assert.True(arrived);
        Assert.Empty(errors);
    }

    [Fact]
    public void The_world_is_the_same_after_a_walk_and_a_night()
    {
        StartNewGame();
        var chest = WorldMap.GetWorldGameObjectByObjId("mf_box_stuff")!;
        // Three different kinds of change follow, an item in a chest, a felled tree and a waiting
        // event, so that the comparison covers more than an untouched world.
        chest.AddToInventory("wood", 3);
        WorldMap.GetWorldGameObjectsByObjId("tree_1_2")[0].DoPreZeroHPActivity();
        // The delay is long, so that the event is still waiting at both descriptions, which ask
        // for it by its name.
        chest.FireEvent("creak", 900);
        foreach (var way in new[] { Key.A, Key.W, Key.D })
        {
            Input.Hold(way);
            Headless.Seconds(2);
            Input.Release(way);
        }
        Headless.Seconds(1);
        var before = DescribeWorld();
        SaveLeaveAndReturn();
        Assert.Equal(before, DescribeWorld());
        Assert.Empty(errors);
    }

    /// <summary>To the very moment in which the game goes on.</summary>
    private static void SaveLeaveAndReturn()
    {
        // The save is written first, then the game is stopped and the save in memory replaced by
        // an empty one. Whatever comes back must therefore have come from the slot.
        PlatformSpecific.SaveGame(MainGame.me.save_slot, MainGame.me.save, _ => { });
        GUIElements.me.saves.StopPlayingGame();
        MainGame.me.save = new();
        GUIElements.me.saves.OnSelectSlotPressed(MainGame.me.save_slot);
        // No further time passes after the start is seen, so the world has hardly had a chance to
        // change before it is compared.
        Assert.True(Headless.Until(() => MainGame.game_started, 120));
    }

    /// <summary>All that must come back, a line for each object that does not walk about.</summary>
    private static List<string> DescribeWorld() => [.. WorldMap.objs.Where(wgo => !wgo.is_player && !wgo.obj_def!.IsCharacter()).OrderBy(wgo => wgo.unique_id)
        .Select(wgo => $"{wgo.unique_id} {wgo.obj_id} {wgo.pos} {wgo.variation} {wgo.custom_tag} {wgo.data.ToJSON()} {wgo.ContainsSerializedEvent("creak")}")];

    [Fact]
    public void The_old_dead_have_their_stones_and_are_worth_nothing_any_more()
    {
        StartNewGame();
        var churchyard = WorldZone.GetZoneByID("dizezoviv")!;
        var graves = churchyard.GetZoneWGOs().FindAll(static wgo => wgo.obj_id == "grave_ground");
        // The lower limit matters, because Assert.All passes on an empty list.
        Assert.InRange(graves.Count, 10, 40);
        Assert.All(graves, static grave => Assert.NotNull(grave.GetItemOfType(ItemDefinition.ItemType.GraveStone)));
        Assert.Equal(0, churchyard.GetTotalQuality());
        Assert.True(ChunkManager.count_active < ChunkManager.count);
        Assert.Empty(errors);
    }

    [Fact]
    public void Who_was_on_his_way_when_the_game_was_saved_still_arrives()
    {
        StartNewGame();
        var who = Stroller();
        // Only the id is kept over the load; Walker uses it to find the character in the restored
        // world.
        var name = who.wgo.unique_id;
        who.GoTo(new System.Numerics.Vector2(30, 10.3f) * SnorvConsts.GRID_SIZE);
        Headless.Seconds(2);
        SaveLeaveAndReturn();
        // Asked right after the return, so the walk itself must have been restored and not begun
        // anew later on.
        Assert.Equal(MovementComponent.MovementState.GoTo, Walker().movement_state);
        Assert.True(Headless.Until(() => Walker().movement_state == MovementComponent.MovementState.None, 30));
        // The target was 30 cells times GRID_SIZE, while LocalPosition counts in cells, so 30 is
        // expected here with a tenth to spare.
        Assert.Equal(30, Walker().tf.LocalPosition.X, 0.1f);
        Assert.Empty(errors);

        BaseCharacterComponent Walker() => WorldMap.GetWorldGameObjectByUniqueId(name)!.components.character;
    }

    /// <summary>The second time round, when everything on the way has been seen once. The villagers plan new walks now and then.</summary>
    [Fact]
    public void Neither_standing_nor_walking_makes_garbage()
    {
        StartNewGame();
        HearOswinOut();
        // A first walk, not measured, lets everything on the way be loaded and made once.
        Walk();
        Garbage.LetCodeSettle(static () => Headless.Seconds(1));
        // Walk holds two keys for 360 frames each, so dividing by 720 gives the mean for one
        // frame.
        Assert.InRange(Garbage.Of(Walk) / 720, 0, 200);
        Assert.InRange(Garbage.Of(static () => Headless.Frames(1200)) / 1200, 0, 200);

        static void HearOswinOut()
        {
            // Sixty rounds of 0.1 and 0.8 seconds make 54 seconds of pressing through the talk,
            // which would otherwise hold up the walk.
            for (var i = 0; i < 60; i++)
            {
                Input.Hold(Key.Return);
                Headless.Seconds(0.1f);
                Input.Release(Key.Return);
                Headless.Seconds(0.8f);         // a hurried press chooses no reply
            }
        }

        static void Walk()
        {
            foreach (var key in new[] { Key.D, Key.A })
            {
                var from = MainGame.me.player!.pos;
                Input.Hold(key);
                Headless.Frames(360);
                Input.Release(key);
                // A player who is held up would make this a measurement of standing still.
                Assert.NotEqual(from, MainGame.me.player!.pos);
            }
        }
    }

    [Fact]
    public void One_can_walk_to_every_part_of_the_parish()
    {
        StartNewGame();
        var ground = new PathGround(AStarTools.world_ground);
        var places = new (string Name, float X, float Y)[]
        {
            ("village square", 50, -8), ("smithy", 56, -4), ("west gate", -13, 9.6f), ("camp", -30, 10), ("quarry", -6, 38), ("sawmill", 20, 38),
            ("pier", 30, -3), ("garden", 31, 4), ("hut in the reeds", -6, -7.5f),
        };
        // Find gives null where no path leads. The names of such places are compared with an empty
        // list, so a failure tells which ones are cut off.
        var lost = places.Where(place => PathSearch.Find(ground, MainGame.me.player!.pos, new System.Numerics.Vector2(place.X, place.Y) * 96, AStarTools.REACH) is null);
        Assert.Empty(lost.Select(place => place.Name));
    }

    [Fact]
    public void A_crow_leaves_when_the_player_comes_and_returns_when_he_is_gone()
    {
        StartNewGame();
        var player = MainGame.me.player!.Node;
        var crow = Scenes.FindNode("crow")!.GetBelow<Animator>()!;
        // The player is put 60 units beside the crow, and later 600 further on, without walking
        // there.
        player.Position = crow.Node.Position + new System.Numerics.Vector2(60, 0);
        Headless.Seconds(5);
        Assert.Equal("away", crow.State);
        player.Position += new System.Numerics.Vector2(600, 0);
        Assert.True(Headless.Until(() => crow.State == "look_left", 60));
        // Being in the right state is not enough: the crow must also have become fully visible
        // again.
        Assert.Equal(1, crow.Node.Get<SpriteView>()!.Alpha);
    }

    [Fact]
    public void Quiet_frames_make_no_garbage()
    {
        StartNewGame();
        Headless.Seconds(10);
        foreach (var idle in Scenes.FindAll<BaseCharacterIdle>()) idle.StopIdle();      // who sets out needs a new path
        Headless.Seconds(5);
        Garbage.LetCodeSettle(static () => Headless.Seconds(1));
        int dirty = 0;
        // Each frame is measured alone and counts once, however much it made. Up to 15 of the 600
        // may do so, which is one in forty.
        for (int frame = 0; frame < 600; frame++) if (Garbage.Of(static () => Headless.Frames(1)) > 0) dirty++;
        Assert.InRange(dirty, 0, 15);       // a list may still grow, and now and then an animal chooses its way
    }

    [Fact]
    public void Death_costs_a_tenth_of_the_points_and_ends_at_the_respawn_point()
    {
        StartNewGame();
        var player = MainGame.me.player!;
        // A tenth is rounded to the nearest whole, and a half to the even number: 25 loses 2.5,
        // taken as 2, and keeps 23; 15 loses 1.5, taken as 2, and keeps 13; 4 loses 0.4, taken as
        // 0, so the dialog does not name it.
        player.SetParam("r", 25);
        player.SetParam("g", 4);
        player.SetParam("b", 15);
        player.Node.Position += new System.Numerics.Vector2(300, 0);
        player.hp = 0;
        MainGame.me.OnPlayerDied();
        Assert.Contains("(r)2 (b)2", GUIElements.me.dialog.label_1!.Text);
        GUIElements.me.dialog.OnClosePressed();
        // The points and the place are looked at only after the dialog is closed and three seconds
        // have passed.
        Headless.Seconds(3);
        Assert.Equal((23, 4, 13), (player.GetParam("r"), player.GetParam("g"), player.GetParam("b")));
        Assert.Equal((false, 1, MainGame.me.save.max_hp), (player.is_dead, player.GetParam("deaths_count"), player.data.hp));
        Assert.True(System.Numerics.Vector2.Distance(WorldMap.GetGDPointByGDTag("gd_player_respawn")!.Node.Position, player.Node.Position) < 1);
        Assert.Empty(errors);
    }
}
