using System.Numerics;
using Raylib_cs;

namespace Hollowmere.Engine;

/// <summary>
/// Fingers for the phone profile: the left mouse button is one. With the right button held too, a second one mirrors
/// it through the picture's centre, for pinching.
/// </summary>
internal sealed class MouseFingers
{
    private const float DoubleTapTime = 0.3f;

    private readonly Vector2?[] before = new Vector2?[2];
    private double lastTap = double.MinValue;
    private int taps;

    public Vector2 LastPoint { get; private set; }

    public void Read(List<Touch> touches)
    {
        bool first = Raylib.IsMouseButtonDown(MouseButton.Left);
        var point = RaylibInput.MousePoint;
        if (first) LastPoint = point;
        if (first && before[0] is null) CountTap();
        Put(touches, 0, first ? point : null);
        Put(touches, 1, first && Raylib.IsMouseButtonDown(MouseButton.Right) ? new Vector2(Screen.Width, Screen.Height) - point : null);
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
