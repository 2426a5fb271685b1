/*
 * Moves a mob for its behaviour tree: loitering, pursuit, retreat, animated leaps and plain stops.
 * The longer actions hand the movement to the character component and end through its callbacks,
 * while OnUpdate checks movement_state and fails once something else has taken over. Their OnStop
 * undoes only the movement they started themselves. The short ones give one order and succeed in
 * the same call.
 */
using System.Numerics;

namespace Hollowmere;

/// <summary>Loiters until something better comes up.</summary>
public sealed class Action_Idle : WGOBehaviourAction
{
    /// <summary>
    /// Following is ended first, so that idling doesn't compete with a pursuit. Nothing here ends
    /// the action; it lasts until it is stopped from outside.
    /// </summary>
    protected override void OnExecute()
    {
        if (self_ch.movement_state == MovementComponent.MovementState.Following) self_ch.StopTargetFollowing();
        self_ch.idle?.StartIdle();
    }

    protected override void OnStop()
    {
        // An object that is gone, or whose id is empty or "0", has no idling to be stopped.
        if (self_wgo != null && self_wgo.obj_id is not ("" or "0")) self_ch.idle?.StopIdle();
    }
}

/// <summary>Goes after the player until it is near. Fails when there is no way.</summary>
public sealed class Action_FollowPlayer : WGOBehaviourAction
{
    /// <summary>Tiles a second; 0 is its own speed.</summary>
    public float speed;
    public float min_dist = 0.5f;

    protected override void OnExecute()
    {
        self_ch.idle?.StopIdle();
        self_ch.FollowTarget(player_wgo, min_dist, Succeed, on_failed: Fail);
        self_ch.SetSpeed(speed);
    }

    protected override void OnUpdate()
    {
        // Covers a pursuit that was replaced by another kind of movement without either callback
        // ending the action.
        if (self_ch.movement_state != MovementComponent.MovementState.Following) EndAction(false);
    }

    protected override void OnStop()
    {
        if (self_ch.movement_state == MovementComponent.MovementState.Following) self_ch.StopTargetFollowing();
    }
}

/// <summary>One step away from a player who is too near.</summary>
public sealed class Action_EscapePlayer : WGOBehaviourAction
{
    public float speed;
    public float range = 1;

    /// <summary>
    /// Ends on its first update, near or far, and succeeds both ways. There is no OnStop, so the
    /// step goes on after the action is over; to keep fleeing, the tree has to run it again.
    /// </summary>
    protected override void OnUpdate()
    {
        if (self_wgo.IsInRange(player_wgo, range))
        {
            self_ch.GoToVector(-to_player, 1);
            self_ch.SetSpeed(speed);
        }
        else self_ch.StopMovement();
        EndAction(true);
    }
}

/// <summary>An animation that carries the mob along: a hop, a leap aside.</summary>
public sealed class Action_AnimateAndMove : WGOBehaviourAction
{
    /// <summary>
    /// Inside this class the name means this enum and hides the Direction that the attacks use.
    /// </summary>
    public enum Direction
    {
        None = 0,
        ToPlayer = 1,
        FromPlayer = 2,
        Random = 3,
        ToAnchor = 4,
    }

    public CharAnimState animation = CharAnimState.Idle;
    public Direction direction;

    // In tiles: how far, and how near to the player at most.
    public float dist = 1;
    public float min_dist;

    /// <summary>Seconds; 0 is as long as the animation.</summary>
    public float time;
    public bool use_astar = true;
    public bool interruptable = true;
    public bool look_at_player;

    protected override void OnExecute()
    {
        self_ch.ChangeDamageFlagIgnoring(!interruptable);
        // The same animated move is already running, so it is left alone instead of being started
        // over.
        if (self_ch.anim_state == animation && self_ch.movement_state == MovementComponent.MovementState.AnimCurve)
        {
            EndAction(true);
            return;
        }
        if (look_at_player) self_ch.LookAt(player_wgo);
        switch (direction)
        {
            case Direction.None: Move(Vector2.Zero, 0); break;
            case Direction.ToPlayer: MoveToPlayer(); break;
            case Direction.FromPlayer: Move(-to_player, 0); break;
            case Direction.Random: Move(VecTools.GetRandomNormalizedVec2(), 0); break;
            // Without an anchor this case doesn't match, and the action fails through the default.
            case Direction.ToAnchor when self_ch.anchor_obj is { } anchor: Move(self_wgo.DirTo(anchor.Position), 0); break;
            default: EndAction(false); break;
        }
    }

    protected override void OnUpdate()
    {
        if (self_ch.movement_state != MovementComponent.MovementState.AnimCurve) EndAction(false);         // somebody else moves it
    }

    protected override void OnStop()
    {
        // Goes back to Idle only if the animation is still its own; one set by somebody else in
        // the meantime stays.
        if (self_ch.anim_state == animation) self_ch.SetAnimationState(CharAnimState.Idle);
        if (self_ch.movement_state == MovementComponent.MovementState.AnimCurve) self_ch.StopMovement();
        self_ch.ChangeDamageFlagIgnoring(false);
    }

    /// <summary>
    /// Shortens the leap so that it ends min_dist from the player. With dist 3 and min_dist 1, a
    /// player 3 tiles away gives 3 + 1 &gt; 3 and a leap of 2; at 5 tiles the full 3 are used.
    /// Whoever is nearer than min_dist already succeeds without moving.
    /// </summary>
    private void MoveToPlayer()
    {
        var far = to_player.Length();
        if (far < min_dist) EndAction(true);
        else Move(to_player, dist + min_dist > far ? far - min_dist : 0);
    }

    private void Move(Vector2 d, float x)
    {
        // Zero stands for the full dist, which is what most callers pass.
        if (x.EqualsTo(0)) x = dist;
        self_ch.SetAnimationState(animation);
        // A set time runs on the object's timer, cleared of what it held before; with 0 the curve
        // goes by the animation's timing instead.
        if (time > 0)
        {
            self_wgo.components.timer.ClearTimer();
            self_wgo.components.timer.Play(time);
        }
        self_ch.CurveMove(d, self_part.GetCurve(animation), x, Succeed, based_on_anim_timing: time.EqualsTo(0), force_state_change: true, is_dir_change: true);
    }
}

/// <summary>
/// Turns once and is done; it doesn't keep its eyes on a player who walks on.
/// </summary>
public sealed class Action_LookAtPlayer : WGOBehaviourAction
{
    protected override void OnExecute()
    {
        self_ch.LookAt(player_wgo);
        EndAction(true);
    }
}

public sealed class Action_StopAnyMovement : WGOBehaviourAction
{
    protected override void OnExecute()
    {
        self_ch.StopMovement();
        EndAction(true);
    }
}

/// <summary>
/// Gives the order without looking at movement_state first, unlike the end of Action_FollowPlayer.
/// </summary>
public sealed class Action_StopFollow : WGOBehaviourAction
{
    protected override void OnExecute()
    {
        self_ch.StopTargetFollowing();
        EndAction(true);
    }
}
