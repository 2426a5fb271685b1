using System.Diagnostics;
using System.Numerics;
using Hollowmere;
using Hollowmere.Engine;
using Kestrune.Port;
using Raylib_cs;
using Level = Kestrune.Port.AndroidGraphicsSettings.Level;
using WeatherType = Hollowmere.SmartWeatherState.WeatherType;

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
        NewGame.Begin();
        Screen.Resize(1280, 720);           // the game has asked for all of a display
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
        if (HostProfile.IsPhone) ShowLevels();
        Show("a clear noon", 0.5f, 0);
        Show("the night, with rain, wind and fog", 0.02f, 5);
        Light();
        Show($"the same among {Lamps} more lanterns", 0.02f, 5);
        FrameLoop.Reset();
        Raylib.CloseWindow();
    }

    /// <summary>What each kind of sky costs at the three levels that a phone's player can choose. They take turns, too.</summary>
    private static void ShowLevels()
    {
        Light();
        Level[] levels = [Level.Minimum, Level.Medium, Level.High];
        foreach (var (what, hour, weather) in new (string, float, WeatherType?)[] { ("noon", 0.5f, null), ("night", 0.02f, null), ("rain", 0.5f, WeatherType.Rain), ("fog", 0.5f, WeatherType.Fog) })
        {
            Look(hour, state => state.type == weather ? 2 : 0);
            var times = levels.Select(static _ => new List<double>()).ToArray();
            long garbage = 0;
            for (int i = 0; i < Rounds * levels.Length; i++)
            {
                AndroidGraphicsSettings.Set(levels[i % levels.Length]);
                Draw();
                FrameLoop.Step(Hollowmere.Engine.Time.DefaultFixedStep);
                long before = GC.GetAllocatedBytesForCurrentThread();
                double time = Draw();
                garbage += GC.GetAllocatedBytesForCurrentThread() - before;
                times[i % levels.Length].Add(time);
            }
            Console.WriteLine($"{what,-6} drawn in {string.Join(", ", levels.Zip(times, static (level, all) => $"{all.Order().ElementAt(Rounds / 10):0} us at {level}"))}; {garbage / (Rounds * levels.Length)} bytes");
        }
    }

    private static void Look(float hour, Func<SmartWeatherState, float> weather)
    {
        TimeOfDay.SetTimeK(hour);
        foreach (var state in EnvironmentEngine.me!.states) state.forced_value = weather(state);
        Headless.Seconds(2);
    }

    private static void Show(string what, float hour, float weather)
    {
        Look(hour, _ => weather);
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
