/*
 * Builds a small world for characters without loading a scene or going through the menu: balance,
 * input, a root scaled so that places are in tiles, and a MainGame marked as started. A test adds
 * its walls and characters, calls Survey after its walls stand if paths are to be found, and then
 * lets frames pass. Errors from the log are gathered until Dispose stops listening and resets the
 * frame loop.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>A bare world in which characters live: the player, villagers, and walls where a test wants them.</summary>
public abstract class Walkers : IDisposable
{
    protected readonly Node World;
    protected readonly List<string> Errors = [];

    protected Walkers()
    {
        FreshGame.Begin();
        GameBalance.LoadGameBalance();
        _ = SnorvInput.me;
        World = Node.Create("world");
        World.LocalScale = new(SnorvConsts.GRID_SIZE);
        MainGame.me = new MainGame { world_root = World };
        MainGame.game_started = true;
        Node.Create("updates").Add<CustomUpdateManager>();
        Log.Written += Hear;
    }

    public virtual void Dispose()
    {
        Log.Written -= Hear;
        FrameLoop.Reset();
        GC.SuppressFinalize(this);
    }

    private void Hear(string text, LogLevel level, string? stack)
    {
        if (level == LogLevel.Error) Errors.Add(text);
    }

    protected WorldGameObject Player(float x, float y)
    {
        // The copy stays inactive until its place, player flag, id and speed are set, so it never
        // runs a frame half prepared.
        var figure = Resources.Load<Node>("characters/player")!.Copy(World, active: false);
        figure.LocalPosition = new(x, y);
        var wgo = figure.GetOrAdd<WorldGameObject>();
        (wgo.is_player, wgo.obj_id) = (true, "player");
        wgo.SetParam(ObjectDefinition.SPEED, SnorvConsts.PLAYER_SPEED);
        figure.SetActive(true);
        // The game finds its player through these two fields, so a second call takes the place of
        // the first.
        MainGame.me.player = wgo;
        MainGame.me.player_char = wgo.components.character;
        wgo.components.character.can_be_locally_controlled = wgo.components.character.control_enabled = true;
        Headless.Frames(2);
        return wgo;
    }

    protected BaseCharacterComponent Villager(float x, float y, string id = "npc_priest")
    {
        var node = ((Node)Resources.Load("wgo prefab")!).Copy(World, active: false);
        node.LocalPosition = new(x, y);
        var wgo = node.Get<WorldGameObject>()!;
        wgo.obj_id = id;
        // The speed is fixed at 2 whatever id is given, so distances in a test do not hang on the
        // balance.
        wgo.SetParam(ObjectDefinition.SPEED, 2);
        node.SetActive(true);
        Headless.Frames(2);
        return wgo.components.character;
    }

    protected Node Wall(float x, float y, float width, float height)
    {
        var wall = Node.Create("wall", World);
        wall.LocalPosition = new(x, y);
        wall.Add<BoxCollider>().Size = new(width, height);
        return wall;
    }

    /// <summary>Lets the walkers know what stands where, as the start of a game does.</summary>
    protected void Survey()
    {
        // These two corner walls make the colliders reach from -20.5 to 20.5 both ways before the
        // scan.
        Wall(-20, -20, 1, 1);
        Wall(20, 20, 1, 1);
        AStarTools.Rescan();
    }

    protected static void Hold(float seconds, params Key[] keys)
    {
        foreach (var key in keys) Input.Hold(key);
        Headless.Seconds(seconds);
        foreach (var key in keys) Input.Release(key);
        Headless.Frames(3);
    }

    /// <summary>
    /// Measures the straight distance, not each axis: 0.08 off on both is 0.113 and fails at the
    /// usual tolerance.
    /// </summary>
    protected static void Near(Vector2 expected, Vector2 actual, float tolerance = 0.1f) =>
        Assert.True(Vector2.Distance(expected, actual) <= tolerance, $"expected {expected}, but was {actual}");
}
