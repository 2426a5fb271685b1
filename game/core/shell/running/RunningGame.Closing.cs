using Hollowmere.Engine;

namespace Hollowmere;

public static partial class RunningGame
{
    private static bool _was_asked;

    /// <summary>Closing the window asks the same as the menu does. Who insists, or can't be asked, is let go.</summary>
    public static bool MayClose()
    {
        if (!MainGame.game_started || _was_asked || GUIElements.me.Alive()?.dialog is not { is_shown: false } dialog) return true;
        _was_asked = true;
        dialog.OpenYesNo($"{NQL.L("exit_menu_confirm_txt")}\n\n{NQL.L("exit_menu_confirm")}", Host.Quit, on_hide: static () => _was_asked = false, loses: true);
        return false;
    }
}
