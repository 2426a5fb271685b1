using Hollowmere;
using Hollowmere.Engine;

namespace Kestrune.Port;

public sealed partial class AndroidWorldControls : Behaviour
{
    public static bool IsBuildActive =>
        MainGame.game_started && !LoadingGUI.is_shown && !SnorvInput.gamepad_active
        && GUIElements.me.Alive()?.build_mode_gui is { is_shown: true } window && ReferenceEquals(BaseGUI.active_gui, window);

    protected override void OnUpdate() => AndroidCameraZoom.Tick(Time.UnscaledDelta);
}
