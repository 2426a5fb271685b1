/*
 * Turns a wanted direction into steps of the body and picks the kind of body that suits the
 * moment. Integrate grows or brakes delta_vec, whose length is the share of the top speed, caps it
 * at 1, scales it by speed and tile size, and hands the step to MoveBody. WalkPath also reads the
 * resulting _cur_move_dv to judge how near a point counts as reached. StartComponent runs
 * CheckMovementParams first, so that missing values are filled in before the first step.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

// The integrator: from a wanted direction to steps of the body, with acceleration, braking and a top speed.
public abstract partial class MovementComponent
{
    private const float MIN_DELTA = 0.01f;

    /// <summary>World units a second in the last step.</summary>
    private Vector2 _cur_move_dv;

    private float _stored_speed;
    private bool _in_stored_speed_mode;
    private Modifier? _mod_accel;
    private Modifier? _mod_friction;
    private Modifier? _mod_accel_always;
    private Modifier? _mod_speed;

    /// <summary>Tiles a second. What isn't above 0 changes nothing.</summary>
    public void SetSpeed(float speed)
    {
        if (speed > 0) wgo.SetParam(ObjectDefinition.SPEED, speed);
    }

    /// <summary>
    /// Only the first call saves. A second one before the restore would overwrite the saved speed
    /// with the one set for the walk.
    /// </summary>
    public void StoreSpeedBeforeWalking()
    {
        if (_in_stored_speed_mode) return;
        _in_stored_speed_mode = true;
        _stored_speed = wgo.GetParam(ObjectDefinition.SPEED);
    }

    /// <summary>
    /// Goes through SetSpeed, so a stored speed of 0 or less is not written back and the current
    /// one stays.
    /// </summary>
    public void RestoreSpeedAfterWalking()
    {
        if (!_in_stored_speed_mode) return;
        _in_stored_speed_mode = false;
        SetSpeed(_stored_speed);
    }

    /// <summary>
    /// Replaces all four together, so null takes that modifier away.
    /// </summary>
    public void SetMovementModifiers(Modifier? mod_accel, Modifier? mod_friction, Modifier? mod_accel_always, Modifier? mod_speed) =>
        (_mod_accel, _mod_friction, _mod_accel_always, _mod_speed) = (mod_accel, mod_friction, mod_accel_always, mod_speed);

    private void Integrate(Vector2 dir, float delta_time)
    {
        if (wgo.is_dead) return;
        movement_dir = Unit(dir);
        if (movement_dir == Vector2.Zero && delta_vec.Length().EqualsTo(0))
        {
            max_speed_reached = false;
            return;
        }
        stopped = false;
        var definition = wgo.obj_def!;
        // The single | evaluates both sides, so the modifier's Use gets its delta_time even when
        // the definition already says yes. Without a modifier the comparison is false.
        var always = definition.accelerate_always | _mod_accel_always?.Use(delta_time) > 1;
        var acceleration = definition.acceleration + (_mod_accel?.Use(delta_time) ?? 0);
        var friction = definition.friction + (_mod_friction?.Use(delta_time) ?? 0);
        var speed = CurrentSpeed() + (_mod_speed?.Use(delta_time) ?? 0);

        // Acceleration is added per step, not scaled by delta_time: 0.25 gives 0.25, 0.5, 0.75, 1,
        // and the fifth step passes 1 and is capped. After that delta_vec simply takes the new
        // direction, so turns are instant unless always keeps the old momentum in the sum.
        if (movement_dir == Vector2.Zero) Brake(friction);
        else delta_vec = max_speed_reached && !always ? movement_dir : delta_vec + movement_dir * acceleration;
        velocity = delta_vec.Length();
        // max_speed_reached outlasts the braking up to this point, so whoever sets off again
        // before standing still is back at full speed at once, unless always is set.
        if (velocity.EqualsTo(0))
        {
            max_speed_reached = false;
            return;
        }
        if (velocity > 1)
        {
            delta_vec /= velocity;
            velocity = 1;
            max_speed_reached = true;
        }
        UpdateBodyType();
        // VERTICAL_K comes after the cap, so at speed 3 one makes 3 tiles a second sideways but
        // 2.4 straight up.
        _cur_move_dv = new Vector2(delta_vec.X, delta_vec.Y * VERTICAL_K) * speed * SnorvConsts.GRID_SIZE;
        MoveBody(_cur_move_dv * delta_time);
    }

    /// <summary>
    /// The buff counts only while the speed equals PLAYER_SPEED; any other speed is used as it
    /// stands.
    /// </summary>
    private float CurrentSpeed()
    {
        var speed = wgo.GetParam(ObjectDefinition.SPEED);
        return speed.EqualsTo(SnorvConsts.PLAYER_SPEED) ? speed + wgo.GetParam(ObjectDefinition.SPEED_BUFF) : speed;
    }

    /// <summary>
    /// Friction is the share kept per step: 0 stops at once, while 0.5 brings an axis from 1 to
    /// about 0.008 in seven steps, where MIN_DELTA cuts it to 0. Multiplying alone would leave a
    /// long creeping rest.
    /// </summary>
    private void Brake(float friction)
    {
        delta_vec *= friction;
        if (Math.Abs(delta_vec.X) < MIN_DELTA) delta_vec.X = 0;
        if (Math.Abs(delta_vec.Y) < MIN_DELTA) delta_vec.Y = 0;
    }

    private void MoveBody(Vector2 by)
    {
        if (by != Vector2.Zero && body is { } moving) moving.MovePosition(moving.Position + by);
    }

    private static Vector2 Unit(Vector2 dir) => dir == Vector2.Zero ? dir : Vector2.Normalize(dir);

    private void CheckMovementParams()
    {
        if (wgo.obj_def is not { } definition)
        {
            Log.Error($"Obj def is null for WGO {go.Name}");
            return;
        }
        if (!definition.res.Has(ObjectDefinition.ACCELERATION)) definition.res.Set(ObjectDefinition.ACCELERATION, 1);
        if (!definition.res.Has(ObjectDefinition.FRICTION)) definition.res.Set(ObjectDefinition.FRICTION, 0);
        if (wgo.GetParam(ObjectDefinition.SPEED) <= 0) SetSpeed(definition.res.Get(ObjectDefinition.SPEED));
    }

    /// <summary>Who finds his own way walks through what would push him off it; the player's keys push against walls.</summary>
    private void UpdateBodyType()
    {
        if (body is not { } moving) return;
        var type = wgo.is_player ? PlayerBodyType() : wgo.obj_def!.dynamic_mob ? BodyType.Dynamic : BodyType.Kinematic;
        if (moving.Type != type) moving.Type = type;
    }

    /// <summary>
    /// Death outranks control, and control outranks the state. A new movement state needs its own
    /// case here, or it throws once the player is without control.
    /// </summary>
    private BodyType PlayerBodyType()
    {
        if (wgo.is_dead) return BodyType.Static;
        if (components.character.control_enabled) return BodyType.Dynamic;
        return state switch
        {
            MovementState.Following or MovementState.GoTo or MovementState.GoToVector or MovementState.AnimCurve => BodyType.Kinematic,
            MovementState.Dash => BodyType.Dynamic,
            MovementState.None => BodyType.Static,
            _ => throw new ArgumentOutOfRangeException(null, $"Unknown movement state: {state}"),
        };
    }
}
