/*
 * Moves a value linearly: MoveTo fixes the speed, and Step has to be called with the elapsed
 * seconds to apply it.
 */
namespace Hollowmere.Engine;

/// <summary>A value on its way to another, in a straight line.</summary>
internal struct Fader(float value)
{
    private float speed;

    public float Value { get; private set; } = value;
    public float Target { get; private set; } = value;

    public readonly bool Arrived => Value == Target;

    public void Set(float value) => Value = Target = value;

    public void MoveTo(float target, float seconds)
    {
        if (seconds <= 0) { Set(target); return; }
        Target = target;
        speed = MathF.Abs(target - Value) / seconds;
    }

    public void Step(float seconds)
    {
        if (Arrived) return;
        float way = speed * seconds;
        // Lands exactly on the target once the step covers the rest, so the exact comparison in
        // Arrived comes true.
        Value = MathF.Abs(Target - Value) <= way ? Target : Value + MathF.CopySign(way, Target - Value);
    }
}
