/*
 * Compares the screen size in each frame with the pair last seen, held in the static _w and _h,
 * and calls GameSettings once per difference. While enabled it also listens to Host.FocusChanged:
 * focus that returns in full-screen mode queues a check through NQTimer, which applies the screen
 * mode again if needed.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Keeps the picture right when the player resizes the window, or comes back to a full-screen game.</summary>
public sealed class ResolutionHelper : Behaviour
{
    private static int _w;
    private static int _h;

    /// <summary>
    /// Whoever reports a size here makes the next OnUpdate find no difference, so GameSettings is
    /// not told again.
    /// </summary>
    public static void OnResolutionChanged(int w, int h)
    {
        Log.Info($"OnResolutionChanged {w}x{h}");
        (_w, _h) = (w, h);
    }

    protected override void OnWake() => (_w, _h) = (Screen.Width, Screen.Height);
    protected override void OnEnable() => Host.FocusChanged += OnFocusChanged;
    protected override void OnDisable() => Host.FocusChanged -= OnFocusChanged;

    protected override void OnUpdate()
    {
        if ((_w, _h) == (Screen.Width, Screen.Height)) return;
        Log.Info($"Resolution change detected [{_w}x{_h}] ==> [{Screen.Width}x{Screen.Height}]");
        (_w, _h) = (Screen.Width, Screen.Height);
        GameSettings.OnScreenSizeChanged();
    }

    private static void OnFocusChanged(bool focus)
    {
        Log.Info($"Focus: {focus}");
        if (focus && GameSettings.me.screen_mode == (int)GameSettings.ScreenMode.FullScreen) NQTimer.AddTimer(0, RestoreResolution);
    }

    private static void RestoreResolution()
    {
        Log.Info($"Checking resolution on re-focus. Current: {Screen.Width}x{Screen.Height}");
        // With no wanted resolution the pattern fails, so the mode is applied anyway.
        if (GameSettings.current_resolution is { } wanted && wanted.x == Screen.Width && wanted.y == Screen.Height) return;
        Log.Info("Restoring resolution...");
        GameSettings.me.ApplyScreenMode();
    }
}
