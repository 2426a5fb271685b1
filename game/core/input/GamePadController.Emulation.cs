/*
 * Plays one button at a time from a few fields, which Update reads beside the real buttons: the
 * press counts in at most one Update, the hold until CountEmulation has run its time down.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

// Presses that are played instead of pressed, for demonstrations: time can stand still again when one ends.
public sealed partial class GamePadController
{
    private GamePadButton _emulated_key;
    private float _emulated_key_time_left;
    private bool _emulated_key_just_pressed;
    private bool _pause_after_emulated_key;

    public void EmulateKeyPress(GamePadButton button, float len, bool pause_after_release)
    {
        // An earlier press may have left the scale at 0, and this one is timed by Time.Delta.
        if (pause_after_release) Time.Scale = 1;
        _emulated_key = button;
        _emulated_key_time_left = len;
        _emulated_key_just_pressed = true;
        _pause_after_emulated_key = pause_after_release;
    }

    public bool IsEmulatedPress(GamePadButton button) => _emulated_key_just_pressed && IsEmulatedHold(button);

    public bool IsEmulatedHold(GamePadButton button) => _emulated_key != GamePadButton.None && _emulated_key == button;

    public void ResetEmulatePressState() => _emulated_key_just_pressed = false;

    /// <summary>
    /// Null for a button that is no stick direction, so that Navigate keeps the real stick.
    /// </summary>
    private Vector2? EmulatedStick() => _emulated_key switch
    {
        GamePadButton.Left => new(-1, 0),
        GamePadButton.Right => new(1, 0),
        GamePadButton.Up => new(0, 1),
        GamePadButton.Down => new(0, -1),
        _ => null,
    };

    private void CountEmulation()
    {
        if (_emulated_key == GamePadButton.None) return;
        _emulated_key_time_left -= Time.Delta;
        // With 0.2 left and frames of 0.15, the first leaves 0.05 and the second ends the press.
        if (_emulated_key_time_left > 0) return;
        _emulated_key = GamePadButton.None;
        if (_pause_after_emulated_key) Time.Scale = 0;
    }
}
