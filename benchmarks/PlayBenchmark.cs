/*
 * Plays typical scenes by holding keys and counts the bytes that each frame allocates. One part
 * goes on from a saved game, the other starts a new one with the scripts off and the keeper armed.
 * Each scene is set up by Stand, Place or Fell and then handed to Play with an action for every
 * second, which renews what the scene uses up. Keys and objects are shared state, so what a scene
 * holds down must be released before the next.
 */
using System.Numerics;
using Hollowmere;
using Hollowmere.Engine;
using Hollowmere.Tests.Common;

/// <summary>What a player does all day, and the garbage that a frame of it leaves: as good as none is wanted. A number in PLAY_SECONDS lets each go on for longer.</summary>
internal static class PlayBenchmark
{
    private static readonly float Length = float.Parse(Environment.GetEnvironmentVariable("PLAY_SECONDS") ?? "60");
    private static readonly Vector2 Clearing = new(-100, -100), Village = new(50, -8);
    private static readonly string[] Hunters = ["mob_barrow_slug", "mob_lamp_moth", "mob_stone_louse", "mob_pit_badger"];

    private static WorldGameObject Keeper => MainGame.me.player!;

    public static void Run()
    {
        Log.ConsoleLevel = LogLevel.Error;
        InTheMiddleOfTheStory();
        InANewGame();
    }

    /// <summary>With errands, their arrow, and all that runs by then.</summary>
    private static void InTheMiddleOfTheStory()
    {
        FrameLoop.Reset();
        NewGame.Begin(Path.Combine(Resources.Root, "..", "tests", "lives", "day-41"));
        Headless.Seconds(20);
        Stand(Village);
        Play("standing in the village", static _ => { });
        Play("walking west from the village", static second =>
        {
            // Back to the start every ten seconds, or a long run would leave the village behind.
            if (second % 10 == 0) Stand(Village);
            Input.Hold(Key.A);
        });
        Stand(Village);
        Fell("working in the village");
        GUIElements.me.saves.StopPlayingGame();
    }

    private static void InANewGame()
    {
        FrameLoop.Reset();
        NewGame.Begin();
        Headless.Seconds(20);
        FlowScriptEngine.SetEnabled(false);
        // The fights go on for as long as Play wants, and the keeper must outlast them.
        Keeper.SetParam("is_invulnerable", 1);
        Keeper.data.inventory_size = 30;
        foreach (string tool in new[] { "axe_1", "sword_1" })
        {
            Keeper.AddToInventory(tool, 1);
            Keeper.EquipItem(Keeper.GetItemById(tool));
        }
        Play("walking in the yard", static second => Walk(second));
        Stand(Village);
        Play("standing among the villagers", static _ => { });
        Play("walking among the villagers", static second => Walk(second));

        Stand(Clearing);
        Fell("felling a tree that never falls");
        Play("fighting four that bite", Fight(Hunters));
        Play("fighting two newts", Fight(["mob_mere_newt", "mob_mere_newt"]));
        FrameLoop.Reset();
    }

    private static void Fell(string what)
    {
        // The tree stands 1.2 tiles to the left, and the short press of A brings the keeper to
        // face it before F is held.
        var tree = Place("tree_1_1", -1.2f, 0);
        Press(Key.A, 0.25f);
        Input.Hold(Key.F);
        Play(what, _ =>
        {
            // Tree, energy and axe are restored each second; if one ran out, the work would stop
            // and the rest of the frames would measure idling.
            tree.hp = 100;
            Keeper.energy = 50;
            Keeper.GetEquippedTool(ItemDefinition.ItemType.Axe)!.durability = 1;
        });
        Input.Release(Key.F);
        tree.DestroyMe();
    }

    private static Action<int> Fight(string[] kinds)
    {
        // ToList spawns the mobs once, here and now. A lazy sequence would spawn them anew each
        // second. Four kinds stand at (3, -1), (4, 0), (5, 1) and (6, 2) tiles from the keeper.
        var mobs = kinds.Select(static (kind, i) => Place(kind, 3 + i, i - 1)).ToList();
        return _ =>
        {
            foreach (var mob in mobs) mob.hp = 1000;
            Press(Key.Space, 0.05f);
        };
    }

    private static void Walk(int second)
    {
        // Four seconds right, four left, so the keeper stays near the start. The other key is let
        // go first, as both at once would oppose each other.
        Input.Release(second % 8 < 4 ? Key.A : Key.D);
        Input.Hold(second % 8 < 4 ? Key.D : Key.A);
    }

    /// <summary>The first round is not counted: everything is seen for the first time then.</summary>
    private static void Play(string what, Action<int> eachSecond)
    {
        Go(10);
        var frames = Go(Length);
        // A paused game leaves little garbage and would pass for a good result.
        if (MainGame.paused) throw new InvalidOperationException($"The game stands still while {what}.");
        frames.Sort();
        Console.WriteLine($"{what,-40} {frames.Average(),8:0} bytes a frame, and at most {frames[frames.Count * 95 / 100],5} in 95 of 100");
        // The walking actions leave a key down after their last second.
        Input.Release(Key.A);
        Input.Release(Key.D);

        // Returns the bytes of each frame. Seconds count from 0 in each call, and a fraction is
        // rounded up: 2.5 gives three.
        List<long> Go(float seconds)
        {
            var left = new List<long>();
            for (int second = 0; second < seconds; second++)
            {
                eachSecond(second);
                // Only the frame itself is measured. What eachSecond allocates, and the frames
                // that it plays through Press, stay out.
                for (int frame = 0; frame < 1 / Headless.FrameTime; frame++) left.Add(Garbage.Of(static () => Headless.Frames(1)));
            }
            return left;
        }
    }

    private static void Press(Key key, float seconds)
    {
        Input.Hold(key);
        Headless.Seconds(seconds);
        Input.Release(key);
    }

    private static void Stand(Vector2 place)
    {
        Keeper.Node.Position = place * SnorvConsts.GRID_SIZE;
        CameraTools.MoveToPos(Keeper.pos);
        // Two seconds for the surroundings to settle after the jump, before anything is counted.
        Headless.Seconds(2);
    }

    private static WorldGameObject Place(string id, float x, float y)
    {
        var wgo = WorldMap.SpawnWGO(MainGame.me.world_root, id, new Vector3(Keeper.pos + new Vector2(x, y) * SnorvConsts.GRID_SIZE, 0));
        Headless.Seconds(1);
        return wgo;
    }
}
