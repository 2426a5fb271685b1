using Raylib_cs;

namespace Hollowmere.Engine;

/// <summary>
/// Runs the program: a window and its frames, each one step of the <see cref="FrameLoop"/> followed by drawing.
/// Without a window the same frames are stepped by whoever wants them (see <see cref="Headless"/>).
/// </summary>
public static class Host
{
    /// <summary>Draws over the finished frame. It comes once a frame after everything has moved, never without a window.</summary>
    public static event Action? Draw;

    public static event Action<bool>? FocusChanged;

    /// <summary>The program is put aside (minimised) or taken up again.</summary>
    public static event Action<bool>? Paused;

    /// <summary>The last moment to keep something: the program ends after this.</summary>
    public static event Action? Quitting;

    /// <summary>Asked when the window is told to close; with false the program has taken care of it and goes on.</summary>
    public static Func<bool>? MayClose { get; set; }

    public static bool HasFocus { get; private set; } = true;
    public static bool IsPaused { get; private set; }

    /// <summary>What the program returns to the system; not 0 when it did not end well.</summary>
    public static int ExitCode { get; set; }

    private static bool quitting;

    /// <summary>Shows why the program cannot go on, until the window is closed. It needs nothing that ships beside the program.</summary>
    public static void Fail(string message)
    {
        if (failure is null) Log.Error(message);
        failure ??= message;
        ExitCode = 1;
    }

    private static string? failure;

    /// <summary>Ends the program after this frame.</summary>
    public static void Quit() => quitting = true;

    /// <summary>Opens the window, calls the start and runs frames until somebody quits. Without a display the program ends here with one clear line.</summary>
    public static int Run(string title, Action start)
    {
        Log.ConsoleLevel = LogLevel.Warning;
        using var log = LogFile.Open(UserData.Folder);
        Window.HearLibrary();
        ReadContentAhead();
        CompileAhead.Begin(typeof(Host).Assembly, start.Method.DeclaringType!.Assembly);
        Window.Open(title);
        Input.Source = new RaylibInput();
        if (!ScriptedPlay.StartIfAsked()) GiveToPlayer();
        start();
        for (double last = Time.Real; !quitting && !IsClosed();)
        {
            double now = Time.Real;
            Frame(ScriptedPlay.FrameTime ?? (float)(now - last));
            last = now;
        }
        End();
        Speakers.Close();
        Window.Close();
        return ExitCode;
    }

    /// <summary>He hears the game, and its frames keep pace with him. Nothing else depends on the machine's speed, nor on when a sound has ended.</summary>
    internal static void GiveToPlayer()
    {
        Speakers.Open();
        FrameLoop.KeepPace();
    }

    /// <summary>What every start needs, the slowest first.</summary>
    private static void ReadContentAhead()
    {
        Func<string, object?> unpack = static path => Texture.Unpack(path), parse = ContentReader.ParseFile;
        string[] rooms = ["sprites", "scenes", "templates", "data"];
        ReadAhead.Begin([
            .. Resources.InRoom("sprites").Select(atlas => (atlas.Beside(".png"), unpack)),
            .. rooms.SelectMany(Resources.InRoom).Select(file => (file.Path, parse))]);
    }

    private static void Frame(float elapsed)
    {
        Window.Follow();
        if (failure is not null)
        {
            ShowFailure();
            return;
        }
        Follow(Raylib.IsWindowFocused(), Raylib.IsWindowMinimized());
        FrameLoop.Step(elapsed);
        Settings.FlushWhenQuiet();
        if (ScriptedPlay.LooksAway) return;
        Raylib.BeginDrawing();
        Renderer.ClearWindow();
        Renderer.Draw();
        Guard.Raise(Draw, "drawing");
        MouseCursor.Draw();
        if (Window.ShowsFrameRate) Raylib.DrawFPS(8, 8);
        ScriptedPlay.AfterDrawing();
        Raylib.EndDrawing();
    }

    /// <summary>The system's wish to close can last for some frames, but is one question.</summary>
    private static bool IsClosed()
    {
        bool asked = wasAsked;
        wasAsked = Raylib.WindowShouldClose();
        return wasAsked && !asked && (MayClose?.Invoke() ?? true);
    }

    private static bool wasAsked;

    private static void ShowFailure()
    {
        int size = Math.Max(20, Screen.Height / 36), y = Screen.Height / 6;
        Raylib.BeginDrawing();
        Raylib.ClearBackground(new Raylib_cs.Color(24, 22, 28));
        foreach (string line in failure!.Split('\n'))
        {
            Raylib.DrawText(line, Screen.Width / 12, y, size, Raylib_cs.Color.RayWhite);
            y += size * 3 / 2;
        }
        Raylib.EndDrawing();
    }

    /// <summary>Tells the program of a changed focus or pause. The window does this; a test may.</summary>
    public static void Follow(bool focus, bool paused)
    {
        if (focus != HasFocus) { HasFocus = focus; Guard.Raise(FocusChanged, focus, "focus"); }
        if (paused != IsPaused) { IsPaused = paused; Guard.Raise(Paused, paused, "pause"); }
    }

    /// <summary>Says goodbye to everybody and writes the settings.</summary>
    internal static void End()
    {
        quitting = false;
        Guard.Raise(Quitting, "quitting");
        FrameLoop.Reset();
        Settings.Flush();
    }
}
