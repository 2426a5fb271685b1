using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Hollowmere.Engine;

/// <summary>How the window lies on the display.</summary>
public enum WindowMode { Windowed, Borderless, FullScreen }

/// <summary>
/// The program's window. It comes back the way it was left. Without a window every call only keeps its value,
/// so that nobody has to ask first.
/// </summary>
public static class Window
{
    private const string ModeKey = "window.mode", WidthKey = "window.width", HeightKey = "window.height";

    // A display that ignores vertical sync would otherwise be drawn at thousands of frames a second.
    private const int HighestRate = 500;

    /// <summary>Nobody can pull the window smaller than this.</summary>
    public static readonly (int Width, int Height) Smallest = (960, 680);

    /// <summary>A complaint with one of these is about OpenGL: WGL, NSGL and EGL are how it comes into a window.</summary>
    private static readonly string[] Graphics = ["OpenGL", "GL:", "GLX:"];

    /// <summary>What the library said last while the window was opening.</summary>
    private static string reason = "";
    private static bool verticalSync = true;
    private static int targetFrameRate;

    private static int FrameRate => targetFrameRate > 0 && ScriptedPlay.FrameTime is null ? targetFrameRate : HighestRate;

    public static bool IsOpen { get; private set; }
    public static WindowMode Mode { get; private set; }

    public static bool VerticalSync
    {
        get => verticalSync;
        set
        {
            if (verticalSync == value) return;
            verticalSync = value;
            if (!IsOpen) return;
            if (value) Raylib.SetWindowState(ConfigFlags.VSyncHint); else Raylib.ClearWindowState(ConfigFlags.VSyncHint);
        }
    }

    /// <summary>Frames a second at most; 0 leaves it to the display.</summary>
    public static int TargetFrameRate
    {
        get => targetFrameRate;
        set
        {
            if (targetFrameRate == value) return;
            targetFrameRate = value;
            if (IsOpen) Raylib.SetTargetFPS(FrameRate);
        }
    }

    /// <summary>Frames a second in the corner, for developers.</summary>
    public static bool ShowsFrameRate { get; set; }

    /// <summary>The size of the display that the window is on.</summary>
    public static (int Width, int Height) Display
    {
        get
        {
            if (!IsOpen) return (1920, 1080);
            int monitor = Raylib.GetCurrentMonitor();
            return (Raylib.GetMonitorWidth(monitor), Raylib.GetMonitorHeight(monitor));
        }
    }

    /// <summary>A Mac counts in points, and its fine displays have more than one real pixel for each.</summary>
    internal static float PixelsInOne => OperatingSystem.IsMacOS() ? Raylib.GetWindowScaleDPI().X : 1;

    public static int RefreshRate => IsOpen ? Raylib.GetMonitorRefreshRate(Raylib.GetCurrentMonitor()) : 60;

    /// <summary>The usual sizes that the display has room for, the small ones first, its own last.</summary>
    public static IEnumerable<(int Width, int Height)> Sizes
    {
        get
        {
            var display = Display;
            return CommonSizes.Where(s => s.Width <= display.Width && s.Height <= display.Height && s != display).Append(display);
        }
    }

    private static readonly (int Width, int Height)[] CommonSizes =
        [(1024, 768), (1280, 720), (1280, 800), (1366, 768), (1440, 900), (1600, 900), (1680, 1050), (1920, 1080), (1920, 1200), (2560, 1440), (3840, 2160)];

    /// <summary>Changes size and mode together. A borderless window always has the display's size.</summary>
    public static void Set(WindowMode mode, int width, int height)
    {
        Settings.Set(ModeKey, (int)mode);
        Settings.Set(WidthKey, width);
        Settings.Set(HeightKey, height);
        Apply(mode, width, height);
    }

    private static void Apply(WindowMode mode, int width, int height)
    {
        if (!IsOpen)
        {
            Mode = mode;
            Screen.Resize(width, height);
            return;
        }
        if (Mode != mode) LeaveMode();
        switch (mode)
        {
            case WindowMode.Borderless when Mode != mode:
                Raylib.ToggleBorderlessWindowed();
                Raylib.ClearWindowState(ConfigFlags.TopmostWindow);         // it would also cover the program that the player turns to
                break;
            case WindowMode.FullScreen:
                if (Mode == mode) Raylib.ToggleFullscreen();
                Raylib.SetWindowSize(width, height);
                Raylib.ToggleFullscreen();
                break;
            case WindowMode.Windowed:
                if (Mode == mode && (width, height) == (Raylib.GetScreenWidth(), Raylib.GetScreenHeight())) break;
                Raylib.SetWindowSize(width, height);
                Centre(width, height);
                break;
        }
        Mode = mode;
        Follow();
    }

    private static void LeaveMode()
    {
        if (Mode == WindowMode.Borderless) Raylib.ToggleBorderlessWindowed();
        if (Mode == WindowMode.FullScreen) Raylib.ToggleFullscreen();
    }

    /// <summary>A full screen lies over everything, also over the program that the player turns to.</summary>
    private static void MakeRoom(bool focus)
    {
        if (!focus && Mode == WindowMode.FullScreen) Raylib.MinimizeWindow();
    }

    private static void Centre(int width, int height)
    {
        var display = Display;
        var corner = Raylib.GetMonitorPosition(Raylib.GetCurrentMonitor());
        Raylib.SetWindowPosition((int)corner.X + Math.Max(0, (display.Width - width) / 2), (int)corner.Y + Math.Max(0, (display.Height - height) / 2));
    }

    /// <summary>Before the first picture is unpacked, and so before there is a window: the library would tell the console of each one.</summary>
    internal static unsafe void HearLibrary()
    {
        try
        {
            Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
            Raylib.SetTraceLogCallback(&Hear);
        }
        catch (Exception error) when (IsNoLibrary(error)) { }           // the window will say so
    }

    /// <summary>Opens the window as it was left; the first time it fills the display.</summary>
    internal static void Open(string title)
    {
        try
        {
            Raylib.SetConfigFlags(ConfigFlags.ResizableWindow | ConfigFlags.HiddenWindow | (verticalSync ? ConfigFlags.VSyncHint : 0));
            Raylib.InitWindow(1280, 720, title);
            IsOpen = Raylib.IsWindowReady();
        }
        catch (Exception error) when (IsNoLibrary(error)) { reason = error.Message.Split('\n')[0]; }
        if (!IsOpen) GiveUp(reason);
        Device.ReadGraphics();
        Raylib.SetExitKey(KeyboardKey.Null);        // Escape belongs to the game
        Raylib.SetTargetFPS(FrameRate);
        Raylib.ClearWindowState(ConfigFlags.HiddenWindow);
        Host.FocusChanged += MakeRoom;
        if (PhoneSize.Wanted is { } phone)
        {
            var (width, height) = PhoneSize.Choose(phone, Display);
            Apply(WindowMode.Windowed, width, height);
            return;
        }
        Raylib.SetWindowMinSize(Smallest.Width, Smallest.Height);
        var fitting = Fitting(Display);
        Apply((WindowMode)Settings.Get(ModeKey, (int)WindowMode.Borderless), Settings.Get(WidthKey, fitting.Width), Settings.Get(HeightKey, fitting.Height));
    }

    /// <summary>The largest usual size that leaves some of the display free.</summary>
    internal static (int Width, int Height) Fitting((int Width, int Height) display)
    {
        var fitting = CommonSizes.LastOrDefault(s => s.Width <= display.Width * 0.95f && s.Height <= display.Height * 0.9f);
        return fitting.Width > 0 ? fitting : (Math.Max(320, display.Width * 9 / 10), Math.Max(240, display.Height * 9 / 10));
    }

    internal static void Close()
    {
        IsOpen = false;
        Raylib.CloseWindow();
    }

    /// <summary>
    /// Takes over what the player did to the window. A display that doesn't offer the size wished for the full screen keeps
    /// another one, of which the library's screen size knows nothing.
    /// </summary>
    internal static void Follow()
    {
        if (Mode == WindowMode.FullScreen && !OperatingSystem.IsMacOS()) Screen.Resize(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        else Screen.Resize(Raylib.GetScreenWidth(), Raylib.GetScreenHeight());
    }

    private static bool IsNoLibrary(Exception error) => error is DllNotFoundException or BadImageFormatException;

    private static void GiveUp(string why)
    {
        LastWords.Say($"The window cannot be opened: {why}");
        Environment.Exit(1);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static unsafe void Hear(int level, sbyte* text, sbyte* arguments)
    {
        string warning = Logging.GetLogMessage((nint)text, (nint)arguments);
        if (IsOpen) Log.Warning(warning);
        // The library would go on and crash.
        else if (warning.StartsWith("GLFW: Failed to init")) GiveUp(reason);
        else if (warning.StartsWith("GLFW: Error") && Graphics.Any(warning.Contains)) GiveUp($"there is no graphics driver with OpenGL 3.3 ({warning}).");
        else reason = warning;
    }
}
