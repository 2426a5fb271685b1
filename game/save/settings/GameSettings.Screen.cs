using Hollowmere.Engine;

namespace Hollowmere;

public sealed partial class GameSettings
{
    public enum ScreenMode
    {
        Borderless = 0,
        FullScreen = 1,
        Windowed = 2,
    }

    /// <summary>The system's, or the game's own. The game always draws that one itself, so "Hardware" only stands in older settings.</summary>
    public enum CursorMode
    {
        Default = 0,
        Hardware = 1,
        Software = 2,
    }

    /// <summary>How big the world's pixels and the interface are now.</summary>
    public static ResolutionConfig? current_resolution { get; private set; }

    /// <summary>Applies the chosen picture; without a choice the display's own size.</summary>
    public void ApplyScreenMode()
    {
        Log.Info("ApplyScreenMode()");
        if (res_x == 0 || res_y == 0) (res_x, res_y) = Window.Display;
        ApplyCustomScreenParameters((ScreenMode)screen_mode, cursor_mode, res_x, res_y, vsync_mode);
    }

    /// <summary>A full screen must have a size that the display offers; a window only has to find room on it.</summary>
    public static void ApplyCustomScreenParameters(ScreenMode screen_mode, CursorMode cursor_mode, int res_x, int res_y, int vsync)
    {
        Log.Info($"ApplyCustomScreenParameters, screen_mode = {screen_mode}, cursor = {cursor_mode}, res = {res_x}x{res_y}");
        var (width, height) = Window.Display;
        var fits = screen_mode == ScreenMode.Windowed ? res_x <= width && res_y <= height : new ResolutionConfig(res_x, res_y).IsHardwareSupported();
        if (!HostProfile.IsPhone && !fits) (res_x, res_y) = Window.Display;
        PlatformSpecific.ApplyFullScreenMode(screen_mode, res_x, res_y, vsync);
        PlatformSpecific.SetCursor(cursor_mode);
        OnScreenSizeChanged();
    }

    /// <summary>Fits everything to the size that the picture really has.</summary>
    public static void OnScreenSizeChanged()
    {
        current_resolution = ResolutionConfig.GetResolutionConfigOrNull(Screen.Width, Screen.Height);
        Log.Info($"Applied resolution: {current_resolution}");
        MainGame.me.Alive()?.OnScreenSizeChanged(Screen.Width, Screen.Height);
    }

    internal void ResetVideo()
    {
        Log.Info("Resetting video settings...");
        (res_x, res_y) = (0, 0);
        screen_mode = (int)ScreenMode.Borderless;
        cursor_mode = CursorMode.Software;
    }
}
