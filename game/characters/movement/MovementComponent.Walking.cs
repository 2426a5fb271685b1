using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

// Walking along a path, point by point.
public abstract partial class MovementComponent
{
    private const float POINT_REACHED = 0.1f;
    private const float SHARE_OF_STEP = 0.6f;

    /// <summary>What bends less than this many units is one straight line to walk.</summary>
    private const float STRAIGHT = 0.5f;

    /// <summary>Kept after the arrival, until the next movement begins.</summary>
    public List<Vector3>? cur_astar_path;
    public int path_waypoint;
    public Vector2 current_point_pos;

    private float goto_vector_dist;
    private Vector2 goto_vector_dir;

    private void OnPathFound()
    {
        cur_astar_path = CopyPath();
        path_waypoint = 1;
        last_steps.Clear();
        if (path_waypoint >= cur_astar_path.Count) OnLastPointReached();
    }

    /// <summary>Without the points in the middle of straight lines, so that a walker needn't aim anew at every step.</summary>
    private List<Vector3> CopyPath()
    {
        if (astar.path is not { Count: > 0 } found)
        {
            Log.Error("Can not cache astar path: Incorrect path! #path#");
            return [];
        }
        var path = new List<Vector3> { found[0] };
        for (var i = 1; i < found.Count - 1; i++) if (!IsStraight(path[^1], found[i], found[i + 1])) path.Add(found[i]);
        if (found.Count > 1) path.Add(found[^1]);
        return path;
    }

    private static bool IsStraight(Vector3 from, Vector3 middle, Vector3 to)
    {
        if (from.Z != middle.Z || middle.Z != to.Z) return false;
        var way = new Vector2(to.X - from.X, to.Y - from.Y);
        var length = way.Length();
        var aside = way.X * (middle.Y - from.Y) - way.Y * (middle.X - from.X);
        return length > 0 && Math.Abs(aside) < STRAIGHT * length;
    }

    /// <summary>Turns towards the next point. While a new way is being looked for, the old one does.</summary>
    private void WalkPath(float delta_time)
    {
        if (cur_astar_path is not { } path)
        {
            if (state == MovementState.GoTo && !astar.finding) SearchAgain();
            return;
        }
        var here = body?.Position ?? tf.Position;
        var near = Math.Max(POINT_REACHED, _cur_move_dv.Length() * delta_time * SHARE_OF_STEP);
        for (; path_waypoint < path.Count; path_waypoint++)
        {
            var point = path[path_waypoint];
            current_point_pos = new(point.X, point.Y);
            if (Vector2.Distance(here, current_point_pos) > near)
            {
                SetMovementDir(Aim(current_point_pos - here));
                return;
            }
            if (point.Z >= GDPoint.TELEPORT_DEPTH && path_waypoint + 1 < path.Count) here = GoThroughDoor(path[++path_waypoint]);
        }
        if (!astar.finding) OnLastPointReached();
    }

    /// <summary>The slower way up and down would bend a straight line, so one aims a little higher.</summary>
    private static Vector2 Aim(Vector2 way) => Unit(way with { Y = way.Y / VERTICAL_K });

    private Vector2 GoThroughDoor(Vector3 exit)
    {
        tf.Position = new(exit.X, exit.Y);
        return tf.Position;
    }

    /// <summary>One who follows somebody only has to look for the next way.</summary>
    private void OnLastPointReached()
    {
        if (astar_following)
        {
            ForgetWay();
            return;
        }
        if (wgo.is_player && cur_astar_path is { Count: > 0 } path) tf.Position = new(path[^1].X, path[^1].Y);
        Arrive(at_once: wgo.is_player);
    }

    /// <summary>A saved game may know where somebody was going, but not yet the way.</summary>
    private void SearchAgain()
    {
        if (astar.has_destination) FindWay(astar.destination, _using_gd_graph ? GoToMethod.GDGraph : GoToMethod.AStar);
        else Arrive();
    }

    private void ForgetWay()
    {
        cur_astar_path = null;
        astar.Clear();
    }
}
