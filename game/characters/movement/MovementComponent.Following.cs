using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

// Going after somebody: straight while the way is clear, else along a path that is looked for again and again.
public abstract partial class MovementComponent
{
    private const float FOLLOW_PATHFINDING_DELAY = 0.5f;
    private const float WALLS_CHECK_DELAY = 0.1f;

    /// <summary>Half the width of a way that counts as clear: along a mere line one would run into corners.</summary>
    private const float SHOULDERS = 12;

    /// <summary>Whoever is so far off has gone through a door, and no way leads after him.</summary>
    private const float LOST = 50 * SnorvConsts.GRID_SIZE;

    private static readonly List<CastHit> _walls = [];

    private Node? target;
    private float min_follow_dist;
    private float follow_delay;
    private float follow_pathfinding_delay;
    private float walls_check_delay;
    private bool astar_following;
    private bool no_walls_to_target;

    public Node? following_target => target.Alive();
    public bool is_following_target => target != null;

    /// <summary>Follows until it is nearer than a distance in tiles, which may be true in the next frame.</summary>
    public void FollowTarget(
        Node target, float min_follow_dist, Action? on_complete = null, bool with_cinematic = false, string event_on_complete = "", Action? on_failed = null)
    {
        TellReplaced(on_failed);
        ChangeMovementState(MovementState.Following, reset_callbacks: true);
        this.target = target;
        this.min_follow_dist = min_follow_dist;
        this.on_complete = on_complete;
        this.on_failed = on_failed;
        this.event_on_complete = event_on_complete;
        walls_check_delay = follow_pathfinding_delay = 0;
        astar_following = true;
        if (with_cinematic) StartCinematic(float.MaxValue);
    }

    public void FollowTarget(
        WorldGameObject target, float min_follow_dist, Action? on_complete = null, bool with_cinematic = false, string event_on_complete = "", Action? on_failed = null) =>
        FollowTarget(target.Node, min_follow_dist, on_complete, with_cinematic, event_on_complete, on_failed);

    public void StopTargetFollowing()
    {
        if (state != MovementState.None) StopMovement();
    }

    /// <summary>Rests for some seconds and then goes on following.</summary>
    public void StopFollowByDelay(float delay)
    {
        follow_delay = delay;
        if (delay > 0) SetMovementDir(Vector2.Zero);
    }

    private void UpdateFollowing(float delta_time)
    {
        if (target == null)
        {
            OnPathFailed();
            return;
        }
        follow_delay -= delta_time;
        if (follow_delay > 0) return;
        var way = target.Position - tf.Position;
        if (way.Length() / SnorvConsts.GRID_SIZE < min_follow_dist)
        {
            Arrive(at_once: true);
            return;
        }
        if (way.Length() > LOST) GiveUp();
        else Approach(way, delta_time);
    }

    private void Approach(Vector2 way, float delta_time)
    {
        CheckWalls(way, delta_time);
        if (no_walls_to_target) SetMovementDir(Aim(way));
        else if (cur_astar_path is not null) WalkPath(delta_time);
    }

    private void CheckWalls(Vector2 way, float delta_time)
    {
        walls_check_delay -= delta_time;
        if (walls_check_delay <= 0)
        {
            walls_check_delay = WALLS_CHECK_DELAY;
            no_walls_to_target = Physics.CircleCast(tf.Position, tf.Position + way, SHOULDERS, _walls, SnorvConsts.WALLS_MASK, triggers: false) == 0;
            if (no_walls_to_target) follow_pathfinding_delay = 0;
        }
        follow_pathfinding_delay -= delta_time;
        if (no_walls_to_target || follow_pathfinding_delay > 0) return;
        follow_pathfinding_delay = FOLLOW_PATHFINDING_DELAY;
        FindWay(tf.Position + way, GoToMethod.AStar);
    }
}
