using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Keeps the sight inside the bounds of the place that the camera's target is in, and eases from one to the next.</summary>
internal sealed class CameraLimits
{
    private CameraBounds? _current;
    private Vector2 _from_shift;
    private float _time;

    public Vector2 Keep(Vector2 place, Vector2 aim, Camera camera)
    {
        var bounds = CameraBounds.At(aim);
        if (!ReferenceEquals(bounds, _current))
        {
            _from_shift = camera.Node.Position - Inside(bounds, place, camera);
            _current = bounds;
            _time = 0;
        }
        var kept = Inside(bounds, place, camera);
        var duration = bounds?.transition_time ?? 1;
        _time += Time.Delta;
        if (_time >= duration || _from_shift == Vector2.Zero) return kept;
        var left = 1 - _time / duration;
        return kept + _from_shift * left * left;
    }

    private static Vector2 Inside(CameraBounds? bounds, Vector2 place, Camera camera) => bounds is null ? place : Inside(bounds.area, place, camera);

    /// <summary>In a place smaller than the screen it looks at the middle.</summary>
    public static Vector2 Inside(Rect area, Vector2 place, Camera camera) =>
        new(Inside(place.X, area.X, area.Right, camera.HalfWidth), Inside(place.Y, area.Y, area.Top, camera.HalfHeight));

    private static float Inside(float at, float low, float high, float half) =>
        high - low <= 2 * half ? (low + high) / 2 : Math.Clamp(at, low + half, high - half);
}
