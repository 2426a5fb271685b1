using Hollowmere.Engine;

namespace Hollowmere;

// The picture goes dark and comes back.
public static partial class CameraTools
{
    private const float USUAL_TIME = 0.35f;

    private static Tween _fade;

    public static void Fade(NQCommons.VoidDelegate? on_complete = null, float? time = null, Color? color = null) =>
        PlayFade(color ?? Color.Black, on_complete, time);

    public static void UnFade(NQCommons.VoidDelegate? on_complete = null, float? time = null) =>
        PlayFade(null, on_complete, time);

    /// <summary>It is getting dark or light just now, as in a door.</summary>
    public static bool is_fading => _fade.Running;

    /// <summary>Ends whatever darkness there is or is still to come.</summary>
    public static void Lighten()
    {
        _fade.Kill();
        _fade = default;
        UnFade(static () => IWindows.me?.ShowBubbles(GS.IsPlayerEnable()));
    }

    /// <summary>To a colour, or back to the clear picture. While one fade runs, another only calls back.</summary>
    private static void PlayFade(Color? to, NQCommons.VoidDelegate? on_complete, float? time)
    {
        if (_fade.Running) Log.Error("Can't PlayFade: Cinematics already playing!");
        if (MainGame.me.world_cam.Alive() is not { } camera || _fade.Running)
        {
            on_complete?.Invoke();
            return;
        }
        var target = to ?? camera.Veil.WithAlpha(0);
        if (to is not null) camera.Veil = target.WithAlpha(camera.Veil.A);
        _fade = Tween.Value(camera, camera.Veil.A, target.A, time ?? USUAL_TIME, static (c, alpha) => c.Veil = c.Veil.WithAlpha(alpha))
            .Unscaled().OnEnd(() =>
            {
                _fade = default;
                on_complete?.Invoke();
            });
    }
}
