/*
 * Puts the chosen mode, size and frame pacing on the window, and the chosen cursor on the mouse. A
 * phone ignores mode, size and vsync and leaves its frame limit to a replaceable hook, while the
 * desktop sets the window first and its pacing second. Both then pass on the size that the screen
 * reports.
 */
using Hollowmere.Engine;
using Kestrune.Port;

namespace Hollowmere;

public static partial class PlatformSpecific
{
    private const int FRAME_RATE = 60;

    /// <summary>A phone's frame rate; its port chooses by battery, heat and the player's wish.</summary>
    public static Action<AndroidGraphicsSettings.Level> ApplyPhoneFrameLimit { get; set; } = static _ => Window.TargetFrameRate = FRAME_RATE;

    public static WindowMode full_screen_mode { get; private set; } = WindowMode.Borderless;

    /// <summary>A phone's picture has one size, and the port layer limits its frames.</summary>
    public static void ApplyFullScreenMode(GameSettings.ScreenMode mode, int width, int height, int vsync)
    {
        if (HostProfile.IsPhone)
        {
            Window.VerticalSync = false;
            // Reading Current for the first time runs this hook from within, so it can be called
            // twice in a row with the same level.
            ApplyPhoneFrameLimit(AndroidGraphicsSettings.Current);
        }
        else
        {
            full_screen_mode = mode switch
            {
                GameSettings.ScreenMode.Borderless => WindowMode.Borderless,
                GameSettings.ScreenMode.FullScreen => WindowMode.FullScreen,
                GameSettings.ScreenMode.Windowed => WindowMode.Windowed,
                _ => throw new ArgumentException($"Unsupported screen mode: {mode}"),
            };
            Log.Info($"ApplyFullScreenMode {width}x{height}, {full_screen_mode}, vsync = {vsync}");
            Window.Set(full_screen_mode, width, height);
            ApplyVerticalSync(vsync);
        }
        // Takes the screen's own size, since a phone never applies the requested one.
        ResolutionHelper.OnResolutionChanged(Screen.Width, Screen.Height);
    }

    private static void ApplyVerticalSync(int vsync)
    {
        // Another value leaves the earlier pacing in place, though the window has already changed.
        if (vsync is not (0 or 1))
        {
            Log.Error($"Unsupported vsync mode = {vsync}");
            return;
        }
        Window.VerticalSync = vsync == 1;
        // 1 turns sync on with a target of 0; 0 turns it off with a target of 60.
        Window.TargetFrameRate = vsync == 1 ? 0 : FRAME_RATE;
    }

    /// <summary>The game's own cursor, or the system's. A phone has none.</summary>
    public static void SetCursor(GameSettings.CursorMode mode)
    {
        if (HostProfile.IsPhone) return;
        // Hardware gets the sprite as well as Software; only Default clears it.
        MouseCursor.Sprite = mode == GameSettings.CursorMode.Default ? null : Resources.Load<Sprite>("mouse_cursor");
    }
}
