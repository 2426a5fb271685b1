/*
 * Plays small scenes through the running world: loaded subscenes, simplified objects, clothes,
 * doors and sounding zones. The tests write their own scene, template and sprite files, then let
 * Headless pass frames or seconds, because loading, prewarming and doors take effect only as time
 * goes on. Doors also need the scanned point graph, and the zone tests call GDZone directly.
 * Several tests change static state, such as the started game, and reset it at the end.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>Places that stories add, objects in their simple form, and areas that sound.</summary>
public sealed class PlacesTests : WorldFixture
{
    /// <summary>
    /// xUnit creates the class anew for each test, so the scene is written before every one of
    /// them.
    /// </summary>
    public PlacesTests() => Write("scenes/room.yaml", """
        room:
          scale: 96
          behaviours: { SubsceneLoadDependencies: { subworld: room/things } }
          children: { things: { children: { chair: { behaviours: { GDPoint: { gd_tag: chair } } } } } }
        """);

    [Fact]
    public void A_place_joins_the_world_and_leaves_it_even_before_it_has_come()
    {
        var calls = 0;
        SubsceneLoadManager.Load("room", () => calls++);
        Headless.Frames(5);
        Assert.Equal((1, 1), (calls, WorldMap.gd_points.Count(static point => point.gd_tag == "chair")));
        SubsceneLoadManager.Load("room", () => calls++);
        // This comes before any frame has passed, so the second room is called off while still on
        // its way: its callback never runs and the first room stays.
        SubsceneLoadManager.UnloadLastScene();
        Headless.Frames(5);
        Assert.Equal((1, 1), (calls, Scenes.Loaded.Count));
        SubsceneLoadManager.UnloadAllScenes();
        Headless.Frames(2);
        Assert.Empty(Scenes.Loaded);
        Assert.DoesNotContain(WorldMap.gd_points, static point => point.gd_tag == "chair");
    }

    [Fact]
    public void Simplified_objects_become_full_ones_when_a_game_starts()
    {
        Write("templates/tree.yaml", "{ scale: 2, behaviours: { SpriteView: {}, ChunkedGameObject: {} } }");
        Write("templates/place.yaml", "{ children: { oak: { position: [3, 4], behaviours: { SimplifiedNonWGO: { template: tree } } } } }");
        var place = ((Node)Resources.Load("place")!).Copy(World);
        GameAwakenerEngine.ScanMap();
        GameAwakenerEngine.PreWarm();
        // One object was found and one is still waiting, so PreWarm only starts the work and the
        // frames below finish it.
        Assert.Equal((1, 1, false), (GameAwakenerEngine.was_objects_to_prewarm, GameAwakenerEngine.left_objects_to_prewarm, GameAwakenerEngine.prewarm_finished));
        Headless.Frames(2);
        Assert.True(GameAwakenerEngine.prewarm_finished);
        // The full tree takes the place of the simple oak, so there is still one child, at the
        // same local position.
        var tree = Assert.Single(place.Children);
        Assert.NotNull(tree.Get<SpriteView>());
        Assert.Equal(new(3, 4), tree.LocalPosition);
    }

    [Fact]
    public void A_skin_shows_the_same_frame_of_other_clothes()
    {
        Write("sprites/people.yaml", """
            sprites: { 001_bdy_down_1: [0, 0, 1, 1, 0, 0], 005_bdy_down_1: [0, 0, 1, 1, 0, 0], 001_bkp_down_1: [0, 0, 1, 1, 0, 0], hat_of_tin: [0, 0, 1, 1, 0, 0] }
            """);
        // The first 24 bytes of a PNG: the signature, the length and name of the IHDR chunk, and a
        // width and height of 1. The test gets by without pixels.
        Write("sprites/people.png", [137, .. "PNG"u8, 13, 10, 26, 10, 0, 0, 0, 13, .. "IHDR"u8, 0, 0, 0, 1, 0, 0, 0, 1]);
        Write("data/miller.yaml", "!SkinPreset { body: 5 }");
        // The three names stand for three cases: a part the preset dresses, with capitals that
        // must still match the list, a numbered part it says nothing about, and a name without a
        // number.
        var parts = new[] { "001_BDY_down_1", "001_bkp_down_1", "hat_of_tin" }.Select(name =>
        {
            var view = Node.Create(name, Player.Node).Add<SpriteView>();
            view.Sprite = EasySpritesCollection.GetSprite(name);
            return view;
        }).ToArray();
        var changer = new SkinChanger(Player);
        changer.ApplySkin(SkinPreset.Load("miller"));
        // The second pass meets sprites that are already exchanged and must leave them as they
        // are.
        for (var i = 0; i < 2; i++) changer.CustomLateUpdate();
        // Body 5 turns 001 into 005 and keeps the rest of the name. The part without a value in
        // the preset is emptied, and the hat stays.
        Assert.Equal(["005_bdy_down_1", null, "hat_of_tin"], parts.Select(static view => view.Sprite?.Name));
        Assert.Null(EasySpritesCollection.GetSprite("nothing", not_found_is_valid: true));
        Assert.Empty(Messages);
    }

    [Fact]
    public void The_player_walks_through_a_door_and_back()
    {
        // Builds a door from a point linked to its partner and a trigger area. Both are in place
        // before the Doorway is added.
        Doorway Door(string tag, string other, float x)
        {
            var node = Node.Create(tag, World);
            node.LocalPosition = new(x, 0);
            var point = node.Add<GDPoint>();
            (point.gd_tag, point.next_tags) = (tag, [other]);
            var sill = node.Add<BoxCollider>();
            (sill.IsTrigger, sill.Size) = (true, new(0.6f, 0.3f));
            return node.Add<Doorway>();
        }
        var (outside, inside) = (Door("tp_hut_a", "tp_hut_b", 10), Door("tp_hut_b", "tp_hut_a", 50));
        inside.step = new(0, 1.5f);
        // The doors exist by now, so the scan finds their links in both directions.
        GDPointGraph.me.Scan();
        Player.Node.Add<RigidBody>();
        MainGame.game_started = true;
        foreach (var (from, to) in new[] { (outside, inside), (inside, outside) })
        {
            Player.Node.Position = from.Node.Position;
            Headless.Seconds(1);
            // The player arrives on the doorstep beside the other door. The step of the inner one
            // is changed above, so that both a default and a set step are tried.
            Assert.Equal(to.doorstep, Player.Node.Position);
        }

        Input.Hold(Key.D);                              // he only comes by
        Headless.Frames(2);
        Player.Node.Position = outside.Node.Position;
        Headless.Seconds(1);
        Assert.Equal(outside.Node.Position, Player.Node.Position);
        Input.Release(Key.D);
        Input.Hold(Key.W);                              // and turns to it after all
        Headless.Seconds(1);
        Assert.Equal(inside.doorstep, Player.Node.Position);

        outside.opens = 0.7f;                           // he is early, and waits
        TimeOfDay.SetTimeK(0.69f);
        Player.Node.Position = outside.Node.Position;
        Headless.Seconds(1);
        Assert.Equal(outside.Node.Position, Player.Node.Position);
        // The key is still held since the earlier part, so the door lets him in at its hour
        // without a new press.
        TimeOfDay.SetTimeK(0.7f);
        Headless.Seconds(1);
        Assert.Equal(inside.doorstep, Player.Node.Position);
        Input.Release(Key.W);
        MainGame.game_started = false;
    }

    /// <summary>
    /// The rows feel for the limit: 50 to a side is no crossing, 51 is one. Both axes can count at
    /// once, and a negative y means up.
    /// </summary>
    [Theory]
    [InlineData(60, 10, "right")]
    [InlineData(-50, 0, "")]
    [InlineData(-51, 51, "left down")]
    [InlineData(0, -60, "up")]
    public void Leaving_an_area_far_from_the_way_in_is_a_crossing(float x, float y, string expected)
    {
        static GDZone.GDZoneEvent Event(string name) => new() { ovr_music = name };
        var zone = new GDZone { on_crossed_to_right = Event("right"), on_crossed_to_left = Event("left"), on_crossed_to_up = Event("up"), on_crossed_to_down = Event("down") };
        Assert.Equal(expected, string.Join(' ', zone.FindCrossed(new(x, y)).Select(static e => e!.ovr_music)));
    }

    /// <summary>A game can be left in the middle of a room, and the next one begins elsewhere.</summary>
    [Fact]
    public void An_area_greets_the_player_of_the_next_game_too()
    {
        var entered = 0;
        // Entering is visible only in the log, so its lines are counted.
        void Count(string line, LogLevel level, string? stack) => entered += line.StartsWith("GDZone.OnTriggerEnter", StringComparison.Ordinal) ? 1 : 0;
        Log.Written += Count;
        ITriggerListener zone = Node.Create("room", World).Add<GDZone>();
        for (var i = 0; i < 2; i++)
        {
            var player = Make("player");
            player.is_player = player.components.character.can_be_locally_controlled = true;
            var feet = player.Node.GetOrAdd<CircleCollider>();
            zone.OnTriggerEnter(feet);
            // The same player is already inside, so this second call must not greet him again.
            zone.OnTriggerEnter(feet);
            // He vanishes without OnTriggerExit being called. A zone that went on believing him
            // inside would ignore the next player, and the count would stay at 1.
            player.Node.DestroyNow();
        }
        // The event is static and would otherwise keep calling into this finished test.
        Log.Written -= Count;
        Assert.Equal(2, entered);
    }

    [Fact]
    public void Sounds_fade_away_from_their_line()
    {
        var zone = Node.Create("brook", World).Add<GDZone>();
        (zone.dist_p1, zone.dist_p2) = (new(-5, 0), new(5, 0));
        zone.RecalculateBounds();
        // The sound is full at 90 from the line, half at 192 on either side of it, and gone at
        // 300.
        foreach (var (y, volume) in new[] { (90f, 1f), (192, 0.5f), (-192, 0.5f), (300, 0) }) Assert.Equal(volume, zone.CalculateDistanceK(0, y), 3);
    }
}
