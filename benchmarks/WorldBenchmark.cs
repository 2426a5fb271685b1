using System.Numerics;
using Hollowmere;
using Hollowmere.Engine;

/// <summary>
/// A frame of the running game must cost what is near the camera, not what the world holds: a new game is started, first
/// with 2,000 things strewn over the map and then with 20,000 more beyond it.
/// </summary>
internal static class WorldBenchmark
{
    private const int Few = 2_000, Many = 22_000;
    private const string Thing = "scenery/barrel";

    public static void Run()
    {
        Log.ConsoleLevel = LogLevel.Error;
        foreach (int count in new[] { Few, Few, Many }) MeasureWith(count);       // the first time warms up
    }

    private static void MeasureWith(int count)
    {
        UserData.Folder = Directory.CreateTempSubdirectory("hollowmere-world-").FullName;
        FrameLoop.Reset();
        Scenes.Load("logo_scene");
        Headless.Until(() => GUIElements.me != null && GameLoader.camera_initialized, 10);
        Strew(count);
        GUIElements.me!.saves.OnSelectSlotPressed(null);
        Headless.Until(() => MainGame.game_started, 120);
        Headless.Seconds(3);
        Console.WriteLine($"{ChunkManager.count:N0} things, {ChunkManager.count_active:N0} of them on");
        Measure.Print("  a frame while the player stands", Step, 2000, 2000);
        Input.Hold(Key.D);
        Measure.Print("  a frame while he walks", Step, 600, 60);
        Input.Release(Key.D);
        FrameLoop.Reset();
    }

    private static void Strew(int count)
    {
        var random = new Random(1);
        var template = (Node)Resources.Load(Thing)!;
        for (int i = 0; i < count; i++)
        {
            var thing = template.Copy(MainGame.me.world_root);
            thing.LocalPosition = new(random.Next(-42, 76) + (i < Few ? 0 : 120 * (1 + i % 10)), random.Next(-24, 46));
            thing.Add<ChunkedGameObject>();
        }
    }

    private static void Step() => FrameLoop.Step(Time.DefaultFixedStep);
}
