/*
 * While enabled, it lends Daylight the phone's lamp shadows and keeps the plants' quality in step
 * with the settings. Once the game has started, each late update passes on the player's node and
 * then eases the sun's shadows.
 */
using Hollowmere;
using Hollowmere.Engine;

namespace Kestrune.Port;

/// <summary>Connects what only a phone's picture has to the running game: its shadows, and plants that give way.</summary>
public sealed class KestruneGameEnvironment : Behaviour
{
    private readonly PhoneLampShadows lampShadows = new();
    private WorldLook2D worldLook = null!;

    protected override void OnEnable()
    {
        worldLook = Node.GetOrAdd<WorldLook2D>();
        Daylight.LampShadows = lampShadows;
        AndroidGraphicsSettings.Changed += ApplyQuality;
        ApplyQuality();
    }

    protected override void OnDisable()
    {
        AndroidGraphicsSettings.Changed -= ApplyQuality;
        Daylight.LampShadows = null;
    }

    protected override void OnLateUpdate()
    {
        if (!MainGame.game_started) return;
        worldLook.Character = MainGame.me.player.Alive()?.Node;
        // Follow moves the sun's shadows as it answers, so it may run only once a frame. After a
        // jump the lamps' shadows start afresh too.
        if (AndroidSunShadowMotion.Follow()) lampShadows.ForgetAll();
        else lampShadows.ForgetUnseen();
    }

    private void ApplyQuality() => worldLook.Quality = AndroidGraphicsSettings.WorldQuality;
}
