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
        if (player_enabled) character.ShowOverheadItem(true);
        ShowHUD(player_enabled, affect_cinematic);
        if (MainGame.me.player.Alive()?.Get<RigidBody>() is { } body) body.Type = player_enabled ? BodyType.Dynamic : BodyType.Static;
        if (affect_cinematic) CameraTools.TweenLetterbox(!player_enabled);
    }

    /// <summary>The same for the picture alone; the player keeps or lacks control as before.</summary>
    public static void AffectCinematic(bool show)
    {
        ShowHUD(IsPlayerEnable(), show);
        CameraTools.TweenLetterbox(show);
    }

    private static void ShowHUD(bool show, bool animated)
    {
        GUIElements.ChangeHUDAlpha(show, animated);
        GUIElements.ChangeBubblesVisibility(show);
        GUIElements.me.overhead.Alive()?.Node.SetActive(show);
    }
}
