/*
 * Sends the object to a place, or some tiles in a direction. GoTo tells whoever is replaced,
 * changes the state, stores the new callbacks and has FindWay look for a path, which following
 * uses as well. A search answers through OnPathFound or OnPathFailed; the latter ends in GiveUp,
 * which stands him still before it tells of the failure.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

// Being sent somewhere.
public abstract partial class MovementComponent
{
    /// <summary>Tiles. Who is sent this near to where he is going anyway just goes on.</summary>
    private const float MIN_GOTO_DEST_DIF = 0.1f;

    private const float CINEMATIC_EASE_IN = 0.5f;
    private const float CINEMATIC_HOLD = 100;

    private AStarSearcher? _astar;
    private string _target_gd_point_tag = "";
    private bool _using_gd_graph;
    private bool _in_cinematic;

    /// <summary>
    /// Made on first use. Saving reads the field instead, so that it doesn't make one.
    /// </summary>
    public AStarSearcher astar => _astar ??= new(this);

    /// <summary>
    /// Walks to a place. Exactly one of the callbacks comes: "failed" also when there is no way, or when somebody sends
    /// the object elsewhere meanwhile. Only <see cref="StopMovement"/> ends a walk without a word.
    /// </summary>
    public void GoTo(
        Vector2 dest, bool snap_to_node = false, Action? on_complete = null, Action? on_failed = null, bool with_cinematic = false,
        GoToMethod goto_method = GoToMethod.AStar, string event_on_complete = "", bool from_script = false, GDPoint? target_gd_point = null)
    {
        if (snap_to_node) dest = AStarTools.NearestFree(dest, wgo.is_player) ?? dest;
        TellReplaced(on_failed);
        // Asked before the state changes, as leaving a state can clear the path. When it is true
        // the state is GoTo already, so ChangeMovementState returns at once and path and search
        // live on.
        var already_going = IsGoingTo(dest);
        ChangeMovementState(MovementState.GoTo, reset_callbacks: true);
        StoreSpeedBeforeWalking();
        // Only after the state change, which ends a cinematic of the movement before and would end
        // this one with it.
        if (with_cinematic) StartCinematic(CINEMATIC_HOLD);
        if (wgo.is_player) player_controlled_by_script = from_script;
        this.on_complete = on_complete;
        this.on_failed = on_failed;
        this.event_on_complete = event_on_complete;
        // Set before FindWay, which looks the point up by this tag for GDGraph; Complete reads it
        // on arrival.
        _target_gd_point_tag = target_gd_point.Alive()?.gd_tag ?? "";
        if (already_going) return;
        Log.Info($"GoTo {go.Name}, dest = {dest}");
        _using_gd_graph = goto_method == GoToMethod.GDGraph;
        FindWay(dest, goto_method);
    }

    public void GoTo(
        Node dest, bool snap_to_node = false, Action? on_complete = null, Action? on_failed = null, bool with_cinematic = false,
        GoToMethod goto_method = GoToMethod.AStar, string event_on_complete = "", bool from_script = false, GDPoint? target_gd_point = null) =>
        GoTo(dest.Position, snap_to_node, on_complete, on_failed, with_cinematic, goto_method, event_on_complete, from_script, target_gd_point);

    /// <summary>Ends a walk; whoever still waits for him hears that he won't come.</summary>
    public void BreakOff()
    {
        // Kept first, because StopMovement ends the walk without telling.
        var told = on_failed;
        StopMovement();
        told?.Invoke();
    }

    /// <summary>Walks some tiles in one direction, whatever is there.</summary>
    public void GoToVector(Vector2 dir, float dist, Action? on_complete = null, string event_on_complete = "")
    {
        TellReplaced(null);
        ChangeMovementState(MovementState.GoToVector, reset_callbacks: true);
        this.on_complete = on_complete;
        this.event_on_complete = event_on_complete;
        goto_vector_dir = Unit(dir);
        goto_vector_dist = dist;
    }

    /// <summary>
    /// A search still running counts as going; a walk with no path left doesn't. The limit is in
    /// tiles, the distance isn't, hence the grid size.
    /// </summary>
    private bool IsGoingTo(Vector2 dest) =>
        state == MovementState.GoTo && (astar.finding || cur_astar_path is { Count: > 0 })
        && Vector2.Distance(dest, astar.destination) < MIN_GOTO_DEST_DIF * SnorvConsts.GRID_SIZE;

    private void FindWay(Vector2 dest, GoToMethod goto_method)
    {
        var from = tf.Position;
        switch (goto_method)
        {
            case GoToMethod.AStar:
                astar.EnablePathSmoother(true);
                astar.Find(dest, OnPathFound, OnPathFailed);
                break;
            case GoToMethod.GDGraph:
                astar.EnablePathSmoother(false);
                var target = _target_gd_point_tag == "" ? null : WorldMap.GetGDPointByGDTag(_target_gd_point_tag);
                astar.FindByGDPoints(dest, target, OnPathFound, OnPathFailed);
                break;
            case GoToMethod.Direct:
                astar.SetDest(dest);
                // The path begins where he stands, so waypoint 1, the destination, is the first to
                // walk to. SetDest keeps the searcher's destination current for IsGoingTo and the
                // save.
                cur_astar_path = [new(from, 0), new(dest, 0)];
                path_waypoint = 1;
                break;
        }
    }

    private void OnPathFailed()
    {
        Log.Error($"Failed pathfinding! [{wgo.obj_id}]");
        GiveUp();
    }

    private void GiveUp()
    {
        // Resetting the callbacks clears this one, so it is kept first; it is called last, so that
        // it may start the next movement.
        var told = on_failed;
        ChangeMovementState(MovementState.None, reset_callbacks: true);
        StopImmediate();
        told?.Invoke();
    }

    private void StartCinematic(float hold)
    {
        _in_cinematic = true;
        CameraTools.PlayCinematics(wgo, CINEMATIC_EASE_IN, hold);
    }

    private void StopCinematic()
    {
        // Ends only a cinematic that this object began, not one that something else is playing.
        if (!_in_cinematic) return;
        _in_cinematic = false;
        CameraTools.StopCinematics();
    }
}
