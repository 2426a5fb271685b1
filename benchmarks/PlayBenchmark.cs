using System.Numerics;
using Hollowmere;
using Hollowmere.Engine;

/// <summary>What a player does all day, and the garbage that a frame of it leaves: as good as none is wanted. A number in PLAY_SECONDS lets each go on for longer.</summary>
internal static class PlayBenchmark
{
    private static readonly float Length = float.Parse(Environment.GetEnvironmentVariable("PLAY_SECONDS") ?? "60");
    private static readonly Vector2 Clearing = new(-100, -100);
    private static readonly string[] Hunters = ["mob_barrow_slug", "mob_lamp_moth", "mob_stone_louse", "mob_pit_badger"];

    private static WorldGameObject Keeper => MainGame.me.player!;

    public static void Run()
    {
        Log.ConsoleLevel = LogLevel.Error;
        FrameLoop.Reset();
        NewGame.Begin();
        Headless.Seconds(20);
        FlowScriptEngine.SetEnabled(false);
        Keeper.SetParam("is_invulnerable", 1);
        Keeper.data.inventory_size = 30;
        foreach (string tool in new[] { "axe_1", "sword_1" })
        {
            Keeper.AddToInventory(tool, 1);
            Keeper.EquipItem(Keeper.GetItemById(tool));
        }
        Play("walking in the yard", static second => Walk(second));
        Stand(new Vector2(50, -8));
        Play("standing among the villagers", static _ => { });
        Play("walking among the villagers", static second => Walk(second));

        Stand(Clearing);
        var tree = Place("tree_1_1", -1.2f, 0);
        Press(Key.A, 0.25f);
        Input.Hold(Key.F);
        Play("felling a tree that never falls", _ =>
        {
            tree.hp = 100;
            Keeper.energy = 50;
        });
        Input.Release(Key.F);
        tree.DestroyMe();

        Play("fighting four that bite", Fight(Hunters));
        Play("fighting two newts", Fight(["mob_mere_newt", "mob_mere_newt"]));
        FrameLoop.Reset();
    }

    private static Action<int> Fight(string[] kinds)
    {
        var mobs = kinds.Select(static (kind, i) => Place(kind, 3 + i, i - 1)).ToList();
        return _ =>
        {
            foreach (var mob in mobs) mob.hp = 1000;
            Press(Key.Space, 0.05f);
        };
    }

    private static void Walk(int second)
    {
        Input.Release(second % 8 < 4 ? Key.A : Key.D);
        Input.Hold(second % 8 < 4 ? Key.D : Key.A);
    }

    /// <summary>The first round is not counted: everything is seen for the first time then.</summary>
    private static void Play(string what, Action<int> eachSecond)
    {
        Go(10);
        long before = GC.GetAllocatedBytesForCurrentThread();
        int frames = Go(Length);
        Console.WriteLine($"{what,-40} {(GC.GetAllocatedBytesForCurrentThread() - before) / (double)frames,8:0} bytes a frame");
        Input.Release(Key.A);
        Input.Release(Key.D);

        int Go(float seconds)
        {
            int start = Time.Frame;
            for (int second = 0; second < seconds; second++)
            {
                eachSecond(second);
                Headless.Seconds(1);
            }
            return Time.Frame - start;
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
        Headless.Seconds(2);
    }

    private static WorldGameObject Place(string id, float x, float y)
    {
        var wgo = WorldMap.SpawnWGO(MainGame.me.world_root, id, new Vector3(Keeper.pos + new Vector2(x, y) * SnorvConsts.GRID_SIZE, 0));
        Headless.Seconds(1);
        return wgo;
    }
}
