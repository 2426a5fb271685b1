using Hollowmere.Engine;

namespace Hollowmere;

// Feet that don't slide: who is slower takes fewer steps, and shorter ones.
public sealed partial class BaseCharacterComponent
{
    /// <summary>How fast the walk is played at the player's speed.</summary>
    private const float BRISKNESS = 1.2f;

    private const float SLOWEST_WALK = 0.35f;
    private const float FASTEST_WALK = 1.6f;

    private Animator? _walk_animator;

    private void KeepFeetOnTheGround()
    {
        if (_walk_animator == null) _walk_animator = go.GetBelow<Animator>();
        if (_walk_animator is not { } animator) return;
        animator.Speed = _anim_state == CharAnimState.Walking
            ? Math.Clamp(BRISKNESS * MathF.Sqrt(ground_speed / SnorvConsts.PLAYER_SPEED), SLOWEST_WALK, FASTEST_WALK)
            : 1;
    }
}
