using System.Diagnostics;
using System.Numerics;
using Hollowmere;
using Hollowmere.Engine;
using Raylib_cs;

/// <summary>
/// A picture of the village, lit and with its weather, beside the bare drawing of what is seen: at most twice as long at
/// noon, three times in a stormy night. Both take turns, so that others on the machine disturb them alike.
/// Needs a display: <c>xvfb-run -a dotnet run -c Release --project benchmarks sky</c>. Where a processor plays the graphics
/// card, LP_NUM_THREADS=0 gives the steadiest figures, and LP_NO_RAST=1 leaves the card's part out.
/// </summary>
internal static class SkyBenchmark
{
    private const int Rounds = 60, Lamps = 6;
    private static readonly Vector2 Village = new(50, -8);

    public static void Run()
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.Error);
        Log.ConsoleLevel = LogLevel.Error;
        Raylib.InitWindow(1280, 720, "benchmark");
        Screen.Resize(1280, 720);
        NewGame.Begin();
        Headless.Seconds(3);
        FlowScriptEngine.SetEnabled(false);
        var player = MainGame.me.player!.Node;
        player.Position = Village * SnorvConsts.GRID_SIZE;
        CameraTools.MoveToPos(player.Position);
        Headless.Seconds(1);
        foreach (var idle in Scenes.FindAll<BaseCharacterIdle>()) idle.StopIdle();
        Headless.Seconds(10);

        var sky = EnvironmentEngine.me!;
        sky.EnableTime(false);
        sky.weather_is_forced = true;
        Show("a clear noon", 0.5f, 0);
        Show("the night, with rain, wind and fog", 0.02f, 5);
        Light();
        Show($"the same among {Lamps} more lanterns", 0.02f, 5);
        FrameLoop.Reset();
        Raylib.CloseWindow();
    }

    private static void Show(string what, float hour, float weather)
    {
        TimeOfDay.SetTimeK(hour);
        foreach (var state in EnvironmentEngine.me!.states) state.forced_value = weather;
        Headless.Seconds(2);
        Measure.Print(what + ", the game's part", static () => FrameLoop.Step(Hollowmere.Engine.Time.DefaultFixedStep), 300, 100);
        var camera = MainGame.me.world_cam!;
        float pixel = camera.ArtPixel;
        double[] lit = new double[Rounds], bare = new double[Rounds];
        for (int i = -5; i < Rounds; i++)
        {
            camera.ArtPixel = pixel;
            double whole = Draw();
            camera.ArtPixel = 0;                        // straight into the window, without light and weather
            double plain = Draw();
            if (i >= 0) (lit[i], bare[i]) = (whole, plain);
        }
        camera.ArtPixel = pixel;
        Array.Sort(lit);
        Array.Sort(bare);
        Console.WriteLine($"  drawn in {lit[Rounds / 10]:0} us, the bare sprites in {bare[Rounds / 10]:0} us: {lit[Rounds / 10] / bare[Rounds / 10]:0.0} times as long");
    }

    private static double Draw()
    {
        long start = Stopwatch.GetTimestamp();
        Renderer.Draw();
        WaitForCard();
        return Stopwatch.GetElapsedTime(start).TotalMicroseconds;
    }

    private static void Light()
    {
        var lamp = Resources.Load<Node>("scenery/lantern")!;
        var middle = MainGame.me.world_cam!.Node.Position;
        for (int i = 0; i < Lamps; i++) lamp.Copy(MainGame.me.world_root).Position = middle + new Vector2(i % 3 * 420 - 420, i / 3 * 330 - 250);
    }

    private static unsafe void WaitForCard() => Raylib.MemFree(Rlgl.ReadScreenPixels(1, 1));
}
