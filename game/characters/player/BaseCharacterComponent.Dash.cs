/*
 * Starts the player's leap, keeps it going and ends it. UpdatePlayer calls ProcessDash before
 * attack, work and walking, and a true result ends the frame there. The direction is fixed when
 * the leap begins, and dash_remaining_time serves both as the sign that it is over and as the
 * clock by which LeaveShade spaces the shades.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

// A leap of one and a half tiles, where the player looks or steers.
public partial class BaseCharacterComponent
{
    private const float BETWEEN_SHADES = 0.025f;
    private const float FOOT = 14;

    private SpriteView? _dashing_figure;
    private float _next_shade;

    /// <summary>True while he leaps: nothing else can be begun then.</summary>
    private bool ProcessDash()
    {
        if (movement_state == MovementState.Dash)
        {
            LeaveShade();
            if (dash_remaining_time > 0) return true;
            dash_remaining_time = NO_DASH;
            ChangeMovementState(MovementState.None, reset_callbacks: false);
            return false;
        }
        if (!SnorvInput.GetKeyDown(GameKey.Dash) && !SnorvInput.GetKeyDown(GameKey.Dash2)) return false;
        // Energy is asked for last, so a leap that is refused for another reason costs none.
        if (Time.Scale == 0 || playing_work_animation || SnorvInput.GetKey(GameKey.Work) || !player!.TrySpendEnergy(DASH_COST)) return false;
        ProcessDirection(SnorvInput.GetDirection());
        var way = SnorvInput.GetDirection();
        // Without steering he leaps the way he faces, so there is a direction to normalize.
        dash_direction = Vector2.Normalize(way == default ? _anim_direction.ToVec() : way);
        dash_remaining_time = DASH_TIME;
        ChangeMovementState(MovementState.Dash, reset_callbacks: false);
        Audio.Play("sword_swing", place: tf.Position);
        Flourish.Show("fight_scuff", tf.Position - dash_direction * FOOT, flipped: dash_direction.X < 0, behind: true);
        // Equal to the time remaining, so the call that follows leaves the first shade at once.
        _next_shade = DASH_TIME;
        LeaveShade();
        return true;
    }

    private void LeaveShade()
    {
        // Both values run downwards: after a shade at time T the next is due at T - 0.025. A call
        // leaves one shade at most, however much time has passed.
        if (dash_remaining_time > _next_shade) return;
        _next_shade -= BETWEEN_SHADES;
        _dashing_figure = _dashing_figure.Alive() ?? wgo.Node.GetBelow<BlowFlash>()?.Get<SpriteView>();
        if (_dashing_figure is { } figure) DashShade.Leave(figure);
    }
}
