using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// Calms one analogue stick: it ignores the dead middle, and the short swing to the other side when a stick is let go.
/// </summary>
public sealed class Stick
{
    private const float NEW_DIR_DELAY = 0.05f;
    private const float MIN_MAGNITUDE = 0.1f;
    private const float OPPOSITE_DIR_MIN_MAGNITUDE = 0.5f;

    private Vector2 _previous;
    private float _stick_delay;

    public Vector2 direction { get; private set; }
    public bool has_direction => direction != default;

    public void Update(Vector2 reading)
    {
        _stick_delay -= Time.Delta;
        direction = reading.Length() < MIN_MAGNITUDE ? default : Calm(reading);
        if (!has_direction) _stick_delay = 0;
        _previous = direction;
    }

    private Vector2 Calm(Vector2 reading)
    {
        var reversed = reading.X * _previous.X < 0 || reading.Y * _previous.Y < 0;
        if (reversed) _stick_delay = NEW_DIR_DELAY;
        var doubtful = reversed || _stick_delay > 0;
        return doubtful && reading.Length() < OPPOSITE_DIR_MIN_MAGNITUDE ? default : reading;
    }
}
