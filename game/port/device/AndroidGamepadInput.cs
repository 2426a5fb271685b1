using System.Numerics;
using Hollowmere;

#pragma warning disable IDE1006 // The phone calls its listener by exactly this name.

namespace Kestrune.Port;

/// <summary>
/// A gamepad as the phone reports it, on a thread of its own. Each frame takes one state, so that all who read see the
/// same; a press that is shorter than a frame still counts.
/// </summary>
public sealed class AndroidGamepadInput : IPhonePad, HostActivity.GamepadListener
{
    private readonly record struct State(bool Available, int Buttons, Vector2 Left, Vector2 Right);

    private readonly Lock gate = new();
    private State latest, current;
    private int pendingPresses, presses;

    public bool Available => current.Available;

    /// <summary>It was there in the last frame.</summary>
    public bool Disconnected { get; private set; }

    public Vector2 Left => Within(current.Left);
    public Vector2 Right => Within(current.Right);

    public void onGamepadState(int buttons, float x, float y, float rightX, float rightY, bool available)
    {
        lock (gate)
        {
            pendingPresses = available ? pendingPresses | (buttons & ~latest.Buttons) : 0;
            latest = available ? new(true, buttons, new(x, y), new(rightX, rightY)) : default;      // nothing stays held by a pad that is gone
        }
    }

    public void BeginFrame()
    {
        bool was = current.Available;
        lock (gate)
        {
            (current, presses) = (latest, pendingPresses);
            pendingPresses = 0;
        }
        Disconnected = was && !current.Available;
    }

    public bool Pressed(GamePadButton button) => (presses & (int)button) != 0;
    public bool Held(GamePadButton button) => (current.Buttons & (int)button) != 0;

    private static Vector2 Within(Vector2 stick) => stick.LengthSquared() > 1 ? Vector2.Normalize(stick) : stick;
}
