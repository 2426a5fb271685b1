using System.Numerics;

namespace Hollowmere.Engine;

/// <summary>
/// Fingers for the phone profile: the left mouse button is one. With the right button held too, a second one mirrors
/// it through the picture's centre, for pinching. Alone, the right button is a mouse's, as the middle one is.
/// </summary>
public sealed class MouseFingers
{
    private const float DoubleTapTime = 0.3f;

    private readonly Vector2?[] before = new Vector2?[2];
    private double lastTap = double.MinValue;
    private int taps;
    private bool first, second;

    public Vector2 LastPoint { get; private set; }

    /// <summary>Takes the buttons that are fingers out of what the mouse holds.</summary>
    public void Take(ref bool left, ref bool right, Vector2 point)
    {
        (first, second) = (left, right && (left || second));
        (left, right) = (false, right && !second);
        if (first) LastPoint = point;
    }

    public void Read(List<Touch> touches)
    {
        if (first && before[0] is null) CountTap();
        Put(touches, 0, first ? LastPoint : null);
        Put(touches, 1, first && second ? new Vector2(Screen.Width, Screen.Height) - LastPoint : null);
    }

    private void Put(List<Touch> touches, int id, Vector2? now)
    {
        var was = before[id];
        before[id] = now;
        if (now is null && was is null) return;
        var phase = was is null ? TouchPhase.Began : now is null ? TouchPhase.Ended : now == was ? TouchPhase.Stationary : TouchPhase.Moved;
        touches.Add(new(id, phase, now ?? was!.Value, taps));
    }

    private void CountTap()
    {
        taps = Time.Real - lastTap < DoubleTapTime ? taps + 1 : 1;
        lastTap = Time.Real;
    }
}
