using Hollowmere.Engine;

namespace Hollowmere;

// A story takes the player's hands off the game, and gives it back.
public static partial class GS
{
    public static void SetPlayerEnable(bool player_enabled, bool affect_cinematic)
    {
        Log.Info($"Set player {(player_enabled ? "enabled" : "disabled")}, affect_cinematic = {affect_cinematic}");
        if (MainGame.me.player_char is not { } character) return;
        character.control_enabled = player_enabled;
        if (player_enabled && character.player_controlled_by_script) character.BreakOff();          // his story went on before he came
        if (player_enabled) character.ShowOverheadItem(true);
        IWindows.me?.ShowHUD(player_enabled, affect_cinematic);
        if (MainGame.me.player.Alive()?.Get<RigidBody>() is { } body) body.Type = player_enabled ? BodyType.Dynamic : BodyType.Static;
        if (affect_cinematic) CameraTools.TweenLetterbox(!player_enabled);
    }

    /// <summary>The same for the picture alone; the player keeps or lacks control as before.</summary>
    public static void AffectCinematic(bool show)
    {
        IWindows.me?.ShowHUD(IsPlayerEnable(), show);
        CameraTools.TweenLetterbox(show);
    }
}
