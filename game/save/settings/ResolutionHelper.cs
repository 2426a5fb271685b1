using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// Keeps the picture right when its size changes by itself: the player pulls at the window, or comes back to a
/// full-screen game, to which the window then gives its size again.
/// </summary>
public sealed class ResolutionHelper : Behaviour
{
    private static int _w;
    private static int _h;

    public static void OnResolutionChanged(int w, int h)
    {
        Log.Info($"OnResolutionChanged {w}x{h}");
        (_w, _h) = (w, h);
    }

    protected override void OnWake() => (_w, _h) = (Screen.Width, Screen.Height);

    protected override void OnUpdate()
    {
        if ((_w, _h) == (Screen.Width, Screen.Height)) return;
        Log.Info($"Resolution change detected [{_w}x{_h}] ==> [{Screen.Width}x{Screen.Height}]");
        (_w, _h) = (Screen.Width, Screen.Height);
        var settings = GameSettings.me;
        if (settings.screen_mode == (int)GameSettings.ScreenMode.Windowed) KeepSize(settings);
        GameSettings.OnScreenSizeChanged();
    }

    private static void KeepSize(GameSettings settings)
    {
        (settings.res_x, settings.res_y) = (_w, _h);
        GameSettings.Save();
    }
}
