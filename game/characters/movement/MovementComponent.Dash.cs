using System.Numerics;

namespace Hollowmere;

// A short burst of the player's. Whoever handles the dash key starts and ends it.
public abstract partial class MovementComponent
{
    public const float DASH_TIME = 0.1f;
    public const float DASH_DIST = 1.5f;
    public const float DASH_COST = 2;

    protected const float NO_DASH = -3;
    private const float CUT_SHORT = -0.1f;

    protected float dash_remaining_time = NO_DASH;
    protected float last_pressed_dash_time;
    protected Vector2 dash_direction = new(0, -1);

    private void UpdateDash(float delta_time)
    {
        if (dash_remaining_time < 0) return;
        if (!components.character.control_enabled || !OpenWindows.none)
        {
            dash_remaining_time = CUT_SHORT;
            return;
        }
        // The last step is as long as the time that is left, so that every dash goes equally far.
        var time = Math.Min(delta_time, dash_remaining_time);
        dash_remaining_time -= delta_time;
        MoveBody(new Vector2(dash_direction.X, dash_direction.Y * VERTICAL_K) * (time * DASH_DIST / DASH_TIME * SnorvConsts.GRID_SIZE));
    }
}
