using System.Diagnostics;
using System.Numerics;
using Hollowmere;
using Hollowmere.Engine;

/// <summary>
/// A frame of the running game must cost what is near the camera, not what the world holds: a new game is started, first
/// with 2,000 things strewn over the map and then with 20,000 more beyond it.
/// </summary>
internal static class WorldBenchmark
{
    private const int Few = 2_000, Many = 22_000, Objects = 6_000;
    private const string Thing = "wgo/tree_1_1";

    public static void Run()
    {
        Log.ConsoleLevel = LogLevel.Error;
        foreach (int count in new[] { Few, Few, Many }) MeasureWith(count);       // the first time warms up
    }

    private static void MeasureWith(int count)
    {
        FrameLoop.Reset();
        NewGame.Begin();
        HearOswinOut();
        Strew(count);
        foreach (var idle in Scenes.FindAll<BaseCharacterIdle>()) idle.StopIdle();      // who sets out needs a new path
        Headless.Seconds(10);
        Console.WriteLine($"{ChunkManager.count:N0} things, {ChunkManager.count_active:N0} of them on");
        Measure.Print("  a frame while the player stands", Step, 2000, 20_000);
        var from = MainGame.me.player!.pos;
        Input.Hold(Key.D);
        Measure.Print("  a frame while he walks", Step, 600, 60);
        Input.Release(Key.D);
        if (MainGame.me.player!.pos == from) throw new InvalidOperationException("He doesn't walk.");
        Console.WriteLine($"  the longest of a walk back: {LongestFrame():0.0} ms");
        if (count == Many) MeasureObjects();
        FrameLoop.Reset();
    }

    /// <summary>The pool copies 40 objects a frame behind the menu; loading a game makes all of them.</summary>
    private static void MeasureObjects()
    {
        var template = Prefabs.wgo_prefab!.Node;
        var shelf = Node.Create("shelf");
        Measure.Print("  40 copies for the pool of objects", () => { for (int i = 0; i < 40; i++) template.Copy(shelf); }, 50, 50);
        for (int i = 0; i < Objects; i++) WorldMap.SpawnWGO(null, i % 3 == 0 ? "mf_box_stuff" : "tree_1_1", new Vector3(i % 100, i / 100, 0) * 96);
        var map = MainGame.me.save.map;
        Measure.Print("  all world objects into the save", () => map.SaveSceneToMe(), 3, 1);
        Measure.Print($"  {map.wgos.Count:N0} world objects out of it", map.RestoreScene, 3, 1);
    }

    /// <summary>He waits for the new keeper with a candle and many words.</summary>
    private static void HearOswinOut()
    {
        for (int i = 0; i < 60; i++)
        {
            Input.Hold(Key.Return);
            Headless.Seconds(0.1f);
            Input.Release(Key.Return);
            Headless.Seconds(1);            // whoever hurries chooses no reply
        }
    }

    private static void Strew(int count)
    {
        var random = new Random(1);
        var template = (Node)Resources.Load(Thing)!;
        for (int i = 0; i < count; i++)
        {
            var thing = template.Copy(MainGame.me.world_root, active: false);
            thing.LocalPosition = new(random.Next(-42, 76) + (i < Few ? 0 : 120 * (1 + i % 10)), random.Next(-24, 46));
            thing.Get<WorldGameObject>()!.OnJustSpawned();
            thing.Get<ChunkedGameObject>()!.OnJustSpawnedWGO();
        }
    }

    /// <summary>Things wake and fall asleep all the way; none of that may be felt.</summary>
    private static double LongestFrame()
    {
        double longest = 0;
        Input.Hold(Key.A);
        for (int i = 0; i < 900; i++)
        {
            long start = Stopwatch.GetTimestamp();
            Step();
            longest = Math.Max(longest, Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        Input.Release(Key.A);
        return longest;
    }

    private static void Step() => FrameLoop.Step(Time.DefaultFixedStep);
}
