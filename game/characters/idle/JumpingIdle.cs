/*
 * Idles in hops: MoveToRandomPos picks one on the spot or towards the next destination, or waits
 * when there is none, and a hop hands ChangeState to CurveMove to be called at its end.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Hops about, and now and then on the spot.</summary>
public sealed class JumpingIdle : BaseCharacterIdle
{
    public float at_place_probability = 0.2f;

    /// <summary>Tiles.</summary>
    public float jump_dist = 0.5f;

    public override void StartIdle()
    {
        if (state != IdleState.None) return;
        ch = character;
        start_pos = ch.tf.Position;
        Wait(ch.anim_state != CharAnimState.Jump && ch.movement_state != MovementComponent.MovementState.AnimCurve);
    }

    protected override void Wait(bool stop)
    {
        base.Wait(stop);
        ch?.SetAnimationState(CharAnimState.Idle);
    }

    protected override void MoveToRandomPos()
    {
        if (ch is null) return;
        if (Chance.Range(0f, 1f) < at_place_probability) Hop(Vector2.Zero);
        else if (GetNextDest() is { } dest) Hop(Vector2.Normalize(dest - ch.tf.Position));
        else Wait(true);
    }

    private void Hop(Vector2 dir)
    {
        ch!.SetAnimationState(CharAnimState.Jump);
        state = IdleState.Moving;
        ch.ProcessDirection(dir);
        // No direction goes with no distance, so CurveMove moves him by zero but still ends with
        // the animation. Otherwise a hop is jump_dist long, however far the destination is.
        ch.CurveMove(dir, part.GetCurve("jump"), dir == Vector2.Zero ? 0 : jump_dist, ChangeState);
    }
}
