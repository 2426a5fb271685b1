using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

// Where others stand to work at the object, and where its things fall down.
public partial class WorldGameObject
{
    private const float WORKER_ROOM = 19.2f;

    private static readonly List<Collider> _found_colliders = [];

    private DockPoint[] _dock_points = [];

    public bool has_dock_points => _dock_points.Length > 0;
    public ReadOnlySpan<DockPoint> dock_points => _dock_points;

    public DockPoint[] RefindDockPoints() => wop.Alive() is { } part ? _dock_points = [.. part.Node.GetAllBelow<DockPoint>(inactiveToo: true)] : [];

    public DockPoint[] RefindDockPointsAndGet()
    {
        RefindDockPoints();
        return _dock_points;
    }

    public void InitDockPoints()
    {
        foreach (var dock in RefindDockPoints()) dock.StartDocks(this);
    }

    /// <summary>Sends away who has chosen one, and keeps others from it if asked.</summary>
    public void ResetDocks(bool shouldnt_be_used = false)
    {
        foreach (var dock in RefindDockPoints()) dock.Reset(shouldnt_be_used);
    }

    /// <summary>Beside the dock that is nearest to the player.</summary>
    public Vector3 GetDropPos()
    {
        if (obj_def?.drop_point == ObjectDefinition.DropPoint.Center || !has_dock_points) return pos3;
        if (Array.Exists(_dock_points, dock => dock == null)) InitDockPoints();
        return NearestToPlayer(_dock_points)?.GetDropPos() ?? pos3;
    }

    /// <summary>Where a worker can stand. Porters need no room: they are mostly on their way.</summary>
    public DockPoint? GetAvailableDockPointForZombie(bool needs_room = true)
    {
        if (!has_dock_points && RefindDockPoints().Length == 0)
        {
            if (MainGame.game_started) Log.Error($"Not found any dock point at wgo \"{Node.Name}\", obj_id={obj_id}");
            return null;
        }
        var candidates = Array.FindAll(_dock_points, dock => dock.Alive() is { Node.Active: true, can_place_worker: true });
        if ((!needs_room || obj_def?.IsPorterStation() == true) && candidates.Length > 0) return candidates[0];
        return NearestToPlayer(Array.FindAll(candidates, HasRoomForWorker));
    }

    private static DockPoint? NearestToPlayer(DockPoint[] docks)
    {
        var player = MainGame.me.player.Alive()?.pos ?? default;
        return docks.MinBy(dock => Vector2.DistanceSquared(dock.Node.Position, player));
    }

    private bool HasRoomForWorker(DockPoint dock)
    {
        _found_colliders.Clear();
        Physics.OverlapCircle(dock.Node.Position, WORKER_ROOM, _found_colliders, SnorvConsts.WALLS_MASK);
        return _found_colliders.TrueForAll(collider => collider.Node.GetAbove<WorldGameObject>() is { is_player: false });
    }
}
