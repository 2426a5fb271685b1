using Hollowmere.Engine;

namespace Hollowmere;

// For a demonstration that presses buttons by itself and stops time between them; no control of the player's may call it.
public sealed partial class SnorvInput
{
    private const float EMULATED_PRESS_TIME = 0.2f;

    public static void EmulateGamepadPress(GamePadButton button)
    {
        _ = me;
        _gamepad.EmulateKeyPress(button, EMULATED_PRESS_TIME, pause_after_release: true);
    }

    public void PressEmulateLeft() => EmulateGamepadPress(GamePadButton.Left);
    public void PressEmulateRight() => EmulateGamepadPress(GamePadButton.Right);
    public void PressEmulateUp() => EmulateGamepadPress(GamePadButton.Up);
    public void PressEmulateDown() => EmulateGamepadPress(GamePadButton.Down);
    public void ResumeTime() => Time.Scale = 1;
}
