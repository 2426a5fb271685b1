using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

// A leap of one and a half tiles, where the player looks or steers.
public partial class BaseCharacterComponent
{
    /// <summary>True while he leaps: nothing else can be begun then.</summary>
    private bool ProcessDash()
    {
        if (movement_state == MovementState.Dash)
        {
            if (dash_remaining_time > 0) return true;
            dash_remaining_time = NO_DASH;
            ChangeMovementState(MovementState.None, reset_callbacks: false);
            return false;
        }
        if (!SnorvInput.GetKeyDown(GameKey.Dash) && !SnorvInput.GetKeyDown(GameKey.Dash2)) return false;
        if (Time.Scale == 0 || playing_work_animation || SnorvInput.GetKey(GameKey.Work) || !player!.TrySpendEnergy(DASH_COST)) return false;
        ProcessDirection(SnorvInput.GetDirection());
        var way = SnorvInput.GetDirection();
        dash_direction = Vector2.Normalize(way == default ? _anim_direction.ToVec() : way);
        dash_remaining_time = DASH_TIME;
        ChangeMovementState(MovementState.Dash, reset_callbacks: false);
        Audio.Play("sword_swing", place: tf.Position);
        return true;
    }
}
