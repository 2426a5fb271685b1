/*
 * Runs path searches in the background for one walker and keeps the destination, the running state
 * and the last path found. Find and FindByGDPoints prepare the ground and a search function, Begin
 * starts it, and OnResult either stores the path and reports success or goes through Fail. Each
 * search has a number, and an answer counts only while finding is set and its number is still the
 * latest. The former path stays readable during a new search, until a result replaces it or Clear
 * drops it.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// Looks for ways for one walking object. The search runs beside the frame, so the answer comes in a later one, unless
/// it is no longer wanted by then.
/// </summary>
public sealed class AStarSearcher(MovementComponent movement_comp)
{
    /// <summary>The player must come this near to where he was sent; all others may stop at the edge of a thing.</summary>
    private const float PLAYERS_TOLERANCE = 17;

    /// <summary>From here on it would take too long to look at the ground so closely.</summary>
    private const float FAR = 30 * SnorvConsts.GRID_SIZE;

    private readonly MovementComponent _movement_comp = movement_comp;
    private Seeker? _seeker;
    private PathResult? _path;
    private Vector2? _dest;
    /// <summary>
    /// Number of the latest search. The finding flag alone is not enough: if search 1 is cleared
    /// and search 2 begun, finding is true again when the answer to 1 arrives, and only the number
    /// tells them apart.
    /// </summary>
    private int _search;
    private Action? _on_completed;
    private Action? _on_failed;

    public bool finding { get; private set; }
    public bool has_destination => _dest is not null;
    public Vector2 destination => _dest ?? Vector2.Zero;
    public List<Vector3>? path => _path?.points;
    public Seeker seeker => _seeker.Alive() ?? (_seeker = FindSeeker());
    public bool not_avaible => _path is null || _seeker == null;

    private WorldGameObject wgo => _movement_comp.wgo;

    /// <summary>Round everything. The player's fine ground ends soon, so a longer way round leads over everybody's.</summary>
    public void Find(Vector2 dest, Action on_completed, Action on_failed)
    {
        // Position and grounds are taken here, before the background work starts, so the search
        // itself doesn't read the node. The search function disposes of the grounds when it ends.
        var from = wgo.Node.Position;
        var world = new PathGround(AStarTools.world_ground);
        PathGround? near = null;
        if (wgo.is_player && Vector2.Distance(from, dest) < FAR)
        {
            // Must come before the PathGround is made, because it puts a new grid into
            // players_ground.
            AStarTools.RefreshPlayerGraph(from, dest);
            near = new(AStarTools.players_ground);
        }
        Begin(dest, on_completed, on_failed, () =>
        {
            using var both = world;
            using var near_too = near;
            var way = near is null ? null : PathSearch.Find(near, from, dest, AStarTools.REACH);
            // The world's ground is tried when the fine one gave no way or one that ends more than
            // 17 units from dest. If that finds nothing either, the fine way is kept, and OnResult
            // measures its end again.
            if (way is null || (near is not null && IsTooFar(way[^1], dest))) way = PathSearch.Find(world, from, dest, AStarTools.REACH) ?? way;
            return way?.ConvertAll(static point => new Vector3(point, 0));
        });
    }

    /// <summary>Round everything to the nearest marker point, and from there along the points' links.</summary>
    public void FindByGDPoints(Vector2 dest, GDPoint? target, Action on_completed, Action on_failed)
    {
        var from = wgo.Node.Position;
        var points = GDPointPaths.Find(from, dest, target);
        var shared = new PathGround(AStarTools.world_ground);
        Begin(dest, on_completed, on_failed, () =>
        {
            // Taken before the null check, so that the ground is released even when the marker
            // points offer no way.
            using var read = shared;
            if (points is null) return null;
            var entrance = new Vector2(points[0].X, points[0].Y);
            // Without a way to the first marker point, the path goes straight there from where the
            // walker stands.
            var way = PathSearch.Find(shared, from, entrance, AStarTools.REACH) ?? [from];
            return [.. way.Select(static point => new Vector3(point, 0)), .. points];
        });
    }

    /// <summary>
    /// Starts no search. A search still running may yet store its path, but its callbacks are gone
    /// and nobody is told.
    /// </summary>
    public void SetDest(Vector2 dest)
    {
        _dest = dest;
        _on_completed = _on_failed = null;
    }

    /// <summary>
    /// Sets only the destination; SearchAgain later finds it through has_destination and starts the
    /// search.
    /// </summary>
    public void RestoreSerialized(Vector2 dest) => _dest = dest;

    /// <summary>
    /// Doesn't halt the background work; with finding off, its answer is ignored on arrival.
    /// </summary>
    public void Clear()
    {
        _path = null;
        finding = false;
        _dest = null;
        _on_completed = _on_failed = null;
    }

    /// <summary>
    /// Reading seeker may add a Seeker first, along with a default smoother if there is none, so
    /// even an object without either can be switched.
    /// </summary>
    public void EnablePathSmoother(bool enabled)
    {
        if (seeker.Node.GetBelow<SimpleSmoothModifierXY>(inactiveToo: true) is { } smoother) smoother.Enabled = enabled;
        else Log.Error("No path smoother found");
    }

    public static void AddDefaultSeekerModifier(Node go)
    {
        var smoother = go.Add<SimpleSmoothModifierXY>();
        smoother.uniformLength = false;
        smoother.strength = 5;
        smoother.subdivisions = 2;
        smoother.iterations = 12;
    }

    private Seeker FindSeeker()
    {
        if (wgo.Get<Seeker>() is { } found) return found;
        Log.Info("Seeker not found, adding");
        if (wgo.Node.GetBelow<SimpleSmoothModifierXY>(inactiveToo: true) == null) AddDefaultSeekerModifier(wgo.Node);
        return wgo.Node.Add<Seeker>();
    }

    private void Begin(Vector2 dest, Action on_completed, Action on_failed, Func<List<Vector3>?> search)
    {
        finding = true;
        _dest = dest;
        _on_completed = on_completed;
        _on_failed = on_failed;
        var number = ++_search;
        Background.Run(search, found =>
        {
            if (finding && number == _search) OnResult(found);
        });
    }

    private void OnResult(List<Vector3>? found)
    {
        // The object may have gone while the search ran; then neither callback is called.
        if (wgo == null) return;
        if (found is null)
        {
            Log.Info("#path# Path finding failed");
            Fail("no way there");
            return;
        }
        var end = new Vector2(found[^1].X, found[^1].Y);
        if (wgo.is_player && IsTooFar(end, destination))
        {
            Fail($"end point is too far, mag = {Vector2.Distance(end, destination)}");
            return;
        }
        // Points start as a copy of the nodes, so modifiers can reshape them while the nodes keep
        // the cells that FunnelModifierXY needs.
        _path = new PathResult { nodes = found, points = [.. found] };
        seeker.RunModifiers(_path);
        // Path and flag are settled before the callback, which reads the path and may begin a new
        // search whose finding must not be switched off afterwards.
        finding = false;
        _on_completed?.Invoke();
    }

    private static bool IsTooFar(Vector2 end, Vector2 dest) => Vector2.Distance(end, dest) > PLAYERS_TOLERANCE;

    private void Fail(string message)
    {
        Log.Warning($"{wgo}: {message}");
        // Clear wipes the callbacks, so this one is saved first. Calling it last lets it begin a
        // new search that Clear would otherwise undo.
        var told = _on_failed;
        Clear();
        told?.Invoke();
    }
}
