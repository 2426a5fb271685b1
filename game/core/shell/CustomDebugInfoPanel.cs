/*
 * Opens a dialog with the resolution, window mode and camera sizes when F6 goes down while Right
 * Shift is held.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Right Shift and F6 tell a developer about the picture.</summary>
public static class CustomDebugInfoPanel
{
    public static void Check()
    {
        if (!Input.WasPressed(Key.F6) || !Input.IsHeld(Key.RightShift)) return;
        if (GUIElements.me is not { dialog: { } dialog }) return;
        var game = MainGame.me;
        // GH is a whole-number division: a height of 1080 gives 360.
        dialog.OpenOK($"Res: {Screen.Width}x{Screen.Height}, {Window.Mode}\nCam sizes: W={game.world_cam?.HalfHeight}; G={game.gui_cam?.HalfHeight}; GH={Screen.Height / 3}");
    }
}
