using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// Moves an object through the world: along a path, after somebody, some way in one direction, along a curve, or in a
/// dash. Each is a state. Whatever the state wants ends as a direction in <see cref="SetMovementDir"/>, and one
/// integrator turns it into steps of the body.
/// </summary>
public abstract partial class MovementComponent : WorldGameObjectComponent
{
    public const int STEPS_COUNT = 5;

    /// <summary>Up and down are farther away than they look.</summary>
    public const float VERTICAL_K = 0.8f;

    private const float STEP_EPSILON = 0.001f;
    private const int MOST_STUCK_FRAMES = 6;

    /// <summary>The part of the top speed that the object has now, 0 to 1.</summary>
    public float velocity;

    /// <summary>Where it wants to go; a unit vector or nothing.</summary>
    public Vector2 movement_dir;

    public Vector2 delta_vec;
    public bool max_speed_reached;

    // How far it really came, in tiles, in the last frames.
    public float last_step;
    public float walked_dist;
    public float calcultated_average_step;
    public readonly List<float> last_steps = new(STEPS_COUNT + 1);
    public Vector3 current_pos;

    /// <summary>The pose while standing, as the point of arrival asks for it.</summary>
    public int idle_animation;

    /// <summary>A script leads the player, whose keys rest meanwhile.</summary>
    public bool player_controlled_by_script;

    /// <summary>Stands still in the middle of its way, and goes on later.</summary>
    [Runtime] public bool pauses;

    /// <summary>The character turns to each new direction.</summary>
    protected Action<Vector2>? on_move_dir;

    private bool stopped = true;
    private int _stuck_counter;
    private bool _stepped;

    public bool IsStopped => stopped;
    public bool is_held_up => _stuck_counter > 0;
    public MovementState movement_state => state;
    public float average_step => calcultated_average_step;

    /// <summary>How near counts as arrived for whoever docks somewhere.</summary>
    public float step => wgo.GetParam(ObjectDefinition.SPEED) / 30;

    public bool IsInMovingState() => state != MovementState.None || astar.finding;

    public override bool HasUpdate() => true;
    public override bool HasFixedUpdate() => true;

    public override void StartComponent()
    {
        if (started) return;
        base.StartComponent();
        current_pos = tf.Position3;
        CheckMovementParams();
        UpdateBodyType();
    }

    public override void UpdateComponent(float delta_time)
    {
        MeasureStep();
        if (state == MovementState.None) return;
        if (IsStuck())
        {
            Log.Warning($"{go.Name} stucked, #path## fail");
            OnPathFailed();
            return;
        }
        if (state == MovementState.GoToVector) UpdateGoToVector();
        else if (state == MovementState.Following) UpdateFollowing(delta_time);
    }

    public override void FixedUpdateComponent(float delta_time)
    {
        if (pauses && state == MovementState.GoTo)
        {
            if (movement_dir != Vector2.Zero) SetMovementDir(Vector2.Zero);
            Integrate(Vector2.Zero, delta_time);
            return;
        }
        _stepped = true;
        switch (state)
        {
            case MovementState.AnimCurve:
                UpdateCurve();
                return;
            case MovementState.Dash:
                UpdateDash(delta_time);
                return;
            case MovementState.GoTo:
                WalkPath(delta_time);
                break;
        }
        Integrate(movement_dir, delta_time);
    }

    public void SetMovementDir(Vector2 dir)
    {
        movement_dir = dir;
        on_move_dir?.Invoke(dir);
    }

    public void StopMovement()
    {
        ChangeMovementState(MovementState.None, reset_callbacks: true);
        StopImmediate();
    }

    public void StopImmediate()
    {
        if (body is { Type: not BodyType.Static } moving) moving.Velocity = Vector2.Zero;
        max_speed_reached = false;
        velocity = 0;
        delta_vec = Vector2.Zero;
    }

    private void MeasureStep()
    {
        var now = tf.Position3;
        last_step = Vector2.Distance(new(current_pos.X, current_pos.Y), new(now.X, now.Y)) / SnorvConsts.GRID_SIZE;
        current_pos = now;
        last_steps.Add(last_step);
        if (last_steps.Count > STEPS_COUNT) last_steps.RemoveAt(0);
        walked_dist = 0;
        foreach (var walked in last_steps) walked_dist += walked;
        calcultated_average_step = walked_dist > 0 ? walked_dist / last_steps.Count : 0;
    }

    /// <summary>Counts only frames in which the body could have moved, so that a fast screen makes nobody impatient.</summary>
    private bool IsStuck()
    {
        if (state != MovementState.GoTo || !_stepped || !MainGame.game_started) return false;
        _stepped = false;
        if (cur_astar_path is null || astar.finding) return false;
        if (last_steps.Count < STEPS_COUNT || (walked_dist >= STEP_EPSILON && calcultated_average_step >= STEP_EPSILON)) return false;
        return ++_stuck_counter >= MOST_STUCK_FRAMES;
    }

    private void UpdateGoToVector()
    {
        goto_vector_dist -= last_step;
        if (goto_vector_dist > 0) SetMovementDir(goto_vector_dir);
        else Arrive();
    }
}
