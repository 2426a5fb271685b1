/*
 * Every roll_period_sec a new random target is drawn around the local origin, and in each frame
 * the node goes a part of the way to it. It thus glides after the targets and seldom reaches them.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Lets a small thing drift around its place.</summary>
public sealed class RandomCoordinate : Behaviour
{
    private const float LONGEST_STEP = 0.05f;

    /// <summary>How far it drifts on each axis, to both sides.</summary>
    public Vector3 random;

    public float speed = 1;
    public float roll_period_sec = 0.05f;
    public bool animate_z;

    private Vector3 _cur_target;
    private float _time;

    protected override void OnUpdate()
    {
        var delta = MathF.Min(Time.Delta, LONGEST_STEP);
        _time += delta;
        if (_time > roll_period_sec)
        {
            // The remainder carries over, 0.06 leaving 0.01 of a 0.05 period; a period of 0 avoids
            // the division and rolls each frame.
            _time = roll_period_sec > 0 ? _time % roll_period_sec : 0;
            _cur_target = new(Roll(random.X), Roll(random.Y), Roll(random.Z));
        }
        var way = _cur_target - Node.LocalPosition3;
        if (!animate_z) way.Z = 0;
        Node.LocalPosition3 += way * MathF.Min(1, delta * speed);
    }

    private static float Roll(float reach) => Chance.Range(-reach, reach);
}
