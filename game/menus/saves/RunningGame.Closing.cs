using Hollowmere.Engine;

namespace Hollowmere;

public static partial class RunningGame
{
    private const float MINUTE = 60;

    /// <summary>Seconds of play that nobody misses: whoever leaves is not warned of their loss.</summary>
    private const float A_MOMENT = 15;

    private static bool _was_asked;

    /// <summary>When the game that runs was last written or read.</summary>
    private static double _safe_since;

    /// <summary>Nothing that was played until now can be lost.</summary>
    public static void OnSafe() => _safe_since = Time.UnscaledNow;

    /// <summary>Closing the window asks the same as the menu does. Who insists, or can't be asked, is let go.</summary>
    public static bool MayClose()
    {
        if (!MainGame.game_started || _was_asked || GUIElements.me.Alive()?.dialog is not { is_shown: false }) return true;
        _was_asked = true;
        AskToLeave(Host.Quit, static () => _was_asked = false);
        return false;
    }

    /// <summary>Nothing is saved on the way out, so the question tells how much has been played since the last time.</summary>
    public static void AskToLeave(Action leave, Action on_hide, Action? stay = null)
    {
        if (CustomNetworkManager.is_guest)          // nothing of a visit is saved, and nothing of his own is lost
        {
            leave();
            return;
        }
        var minutes = (int)MathF.Ceiling((float)(Time.UnscaledNow - _safe_since - A_MOMENT) / MINUTE);
        var loss = MainGame.me.player.GetParam("nights_slept") > 0 ? "exit_menu_confirm_txt" : "exit_menu_confirm_new";
        var question = minutes > 0 ? $"{NQL.L(loss, minutes)}\n\n{NQL.L("exit_menu_confirm")}" : NQL.L("exit_menu_safe");
        GUIElements.me.dialog.OpenYesNo(question, leave, stay, on_hide, loses: minutes > 0);
    }
}
