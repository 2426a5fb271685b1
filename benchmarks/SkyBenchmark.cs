using System.Numerics;
using Hollowmere;
using Hollowmere.Engine;
using Raylib_cs;

/// <summary>
/// A stormy night among 40 lamps may cost the game's thread half as much again as a clear noon, and no garbage.
/// Needs a display: <c>xvfb-run -a dotnet run -c Release --project benchmarks sky</c>. Where a processor plays the graphics
/// card, LP_NO_RAST=1 leaves its part out.
/// </summary>
internal static class SkyBenchmark
{
    private const int Lamps = 40;

    public static void Run()
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.Error);
        Log.ConsoleLevel = LogLevel.Error;
        Raylib.InitWindow(1280, 720, "benchmark");
        Screen.Resize(1280, 720);
        NewGame.Begin();
        Headless.Seconds(3);
        FlowScriptEngine.SetEnabled(false);
        foreach (var idle in Scenes.FindAll<BaseCharacterIdle>()) idle.StopIdle();
        Headless.Seconds(10);

        var sky = EnvironmentEngine.me!;
        sky.EnableTime(false);
        sky.weather_is_forced = true;
        Show("a clear noon", 0.5f, 0);
        Light();
        Show($"the same with {Lamps} lamps", 0.5f, 0);
        Show("the night, with rain, wind and fog", 0.02f, 5);
        FrameLoop.Reset();
        Raylib.CloseWindow();
    }

    private static void Show(string what, float hour, float weather)
    {
        TimeOfDay.SetTimeK(hour);
        foreach (var state in EnvironmentEngine.me!.states) state.forced_value = weather;
        Measure.Print(what, static () =>
        {
            FrameLoop.Step(Hollowmere.Engine.Time.DefaultFixedStep);
            Renderer.Draw();
        }, 300, 100, WaitForCard);
    }

    private static void Light()
    {
        var lamp = Resources.Load<Node>("scenery/lantern")!;
        var middle = MainGame.me.world_cam!.Node.Position;
        for (int i = 0; i < Lamps; i++) lamp.Copy(MainGame.me.world_root).Position = middle + new Vector2(i % 8 * 140 - 490, i / 8 * 120 - 240);
    }

    private static unsafe void WaitForCard() => Raylib.MemFree(Rlgl.ReadScreenPixels(1, 1));
}
