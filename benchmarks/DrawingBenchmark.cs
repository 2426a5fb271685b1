using System.Diagnostics;
using System.Numerics;
using System.Runtime.CompilerServices;
using Hollowmere.Engine;
using Raylib_cs;
using Color = Hollowmere.Engine.Color;

/// <summary>
/// A frame must cost what is seen, not what there is, and little more than bare drawing calls for the same sprites.
/// Needs a display: <c>xvfb-run -a dotnet run -c Release --project benchmarks drawing</c>
/// </summary>
internal static class DrawingBenchmark
{
    private const int Seen = 300;
    private static readonly string[] Names = ["grave_stone_round", "grave_stone_gothic", "barrel", "stump", "grave_cross_wood"];

    public static void Run()
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.Error);
        Raylib.InitWindow(1280, 720, "benchmark");
        Screen.Resize(1280, 720);
        foreach (int count in new[] { 3_000, 30_000 })
        {
            var camera = Place(count);
            Measure.Print($"finding {Seen} sprites of {count}", static () => FrameLoop.Step(Time.DefaultFixedStep), 2000, 30_000);
            Measure.Print("  finding and drawing them", Frame, 300, 300);
            camera.ArtPixel = 2;
            Measure.Print("  the same in art pixels, with light and shadows", Frame, 300, 300);
        }
        Measure.Print($"the same {Seen} by bare Raylib calls", BareFrame(), 300, 300);
        CopyTemplate("scenery/lantern");            // with its light and moths
        CopyTemplate("scenery/barrel");
        FrameLoop.Reset();
        Raylib.CloseWindow();
    }

    /// <summary>As many sprites in the view as shall be seen, the others far around it.</summary>
    private static Camera Place(int count)
    {
        FrameLoop.Reset();
        var camera = Node.Create("camera").Add<Camera>();
        camera.Background = new Color(0.2f, 0.3f, 0.2f);
        var world = Node.Create("world");
        world.LocalScale = new(96);
        for (int i = 0; i < count; i++)
        {
            var node = Node.Create("thing", world);
            node.Position = i < Seen ? PlaceInView(i) : new Vector2(2000 + i % 300 * 60, i / 300 * 100);
            node.Add<Standing>();
            var view = node.Add<SpriteView>();
            (view.Sprite, view.Shadow) = (Sprites.Get(Names[i % Names.Length]), 0.5f);
        }
        return camera;
    }

    private static Vector2 PlaceInView(int i) => new(i % 25 * 48 - 580, i / 25 * 52 - 330);

    private static void Frame()
    {
        FrameLoop.Step(Time.DefaultFixedStep);
        Renderer.Draw();
        WaitForCard();
    }

    private static Action BareFrame()
    {
        var picture = Raylib.LoadTexture(Sprites.Get(Names[0])!.Texture.Path);
        var sprites = Enumerable.Range(0, Seen).Select(i => (Sprite: Sprites.Get(Names[i % Names.Length])!, At: PlaceInView(i))).OrderByDescending(s => s.At.Y).ToArray();
        return () =>
        {
            Raylib.BeginDrawing();
            Raylib.ClearBackground(Raylib_cs.Color.DarkGreen);
            foreach (var (sprite, at) in sprites)
            {
                var source = new Rectangle(sprite.Source.X, sprite.Source.Y, sprite.Width, sprite.Height);
                Raylib.DrawTexturePro(picture, source, new(640 + at.X, 360 - at.Y, sprite.Width * 2, sprite.Height * 2), sprite.Pivot * 2, 0, Raylib_cs.Color.White);
            }
            Rlgl.DrawRenderBatchActive();
            WaitForCard();
        };
    }

    /// <summary>Reading a pixel makes the card finish, so that its work is timed too.</summary>
    private static unsafe void WaitForCard() => Raylib.MemFree(Rlgl.ReadScreenPixels(1, 1));

    private static void CopyTemplate(string name)
    {
        // Templates carry the game's behaviours, and until now nothing here has touched the game.
        RuntimeHelpers.RunModuleConstructor(typeof(Hollowmere.GameBalance).Module.ModuleHandle);
        var template = Resources.Load<Node>(name)!;
        const int copies = 1000;
        int made = 0;
        for (long start = Stopwatch.GetTimestamp(); Stopwatch.GetElapsedTime(start).TotalSeconds < 2; made += copies)
        {
            var parent = Node.Create("copies");
            for (int i = 0; i < copies; i++) template.Copy(parent);
            parent.DestroyNow();
        }
        Console.WriteLine($"copies of {name}: {made / 2:N0} a second");
    }
}
