/*
 * Moves the porter round his circle and keeps the state in step with it. TrySendPorter fills his
 * pack and starts the walk out, OnCameToDestination unloads and starts the walk back, and
 * OnCameToSource ends in ComeBack, which unloads and tries to send him again at once. If that
 * fails he waits by the station, and the update asks TrySendPorter again about once a second.
 * While he is under way the same update calls LookAfterHim instead.
 */
using Hollowmere.Engine;

namespace Hollowmere;

// There with a full pack, back with an empty one.
public partial class PorterStation
{
    private const string EVENT_ON_CAME_TO_DESTINATION = "porter_on_came_to_destination";
    private const string EVENT_ON_CAME_TO_SOURCE = "porter_on_came_to_source";

    /// <summary>So long he may stand on his way before we believe that it is blocked.</summary>
    private const int MOST_PATIENCE = 4;

    /// <summary>
    /// Counts checks in a row, about one a second, at which he was not moving; a single check that
    /// finds him moving sets it back to zero.
    /// </summary>
    private int _seconds_of_standing;

    public bool TrySendPorter()
    {
        if (porter is not { worker: { } record } worker || source is not { } from || destination is not { } to || !is_way_open) return false;
        // Pack and both points are settled before anything is taken from the source, so a refused
        // trip leaves the goods where they are.
        if (record.GetBackpack() is not { } backpack || FindArrival(to.id) is not { } goal || FindPoint(from.id) is not { } start) return false;
        // Nothing new to load is no obstacle while the pack still holds something from before,
        // such as goods brought back.
        if (!FillPorterInventoryFromSource(backpack) && backpack.inventory.Count == 0) return false;
        if (backpack.inventory.Count == 0) return false;
        worker.Node.Position = start.Node.Position;
        PuffFX.Create(worker);
        Walk(worker, goal, EVENT_ON_CAME_TO_DESTINATION, PorterState.GoingToDestination);
        return true;
    }

    public void OnCameToDestination()
    {
        if (porter is not { worker: { } record } worker || destination is not { } to || source is not { } from) return;
        Log.Info($"Porter {worker.obj_id} is came to destination {to.id}");
        if (record.GetBackpack() is not { } backpack) return;
        var load = backpack.inventory;
        // The pack gets a new list before the load is handed over, so the leftovers go into an
        // empty pack and not on top of the old load: of five items with two refused, it holds two.
        backpack.inventory = [];
        to.PutToAllPossibleInventoriesSmart(load, out var left);
        backpack.inventory.AddRange(left);
        if (FindPoint(from.id) is { } start) Walk(worker, start, EVENT_ON_CAME_TO_SOURCE, PorterState.GoingToSource);
        else ComeBack(worker);
    }

    public void OnCameToSource()
    {
        if (porter is { } worker) ComeBack(worker);
    }

    private void ComeBack(WorldGameObject worker)
    {
        // Cleared before the next attempt, because Walk sets it again when he leaves at once.
        worker.chunk.active_now_because_of_movement = false;
        if (worker.worker?.GetBackpack() is { } backpack) Unload(worker, backpack);
        if (!TrySendPorter()) WaitBesideStation(worker);
    }

    private void WaitBesideStation(WorldGameObject worker)
    {
        // Set before the search for a place: even without a dock point he counts as waiting, and
        // further trips are tried.
        state = PorterState.Waiting;
        worker.worker?.UpdateWorkerSkin(Worker.WorkerActivity.None);
        if ((_waiting_point.Alive() ?? (_waiting_point = _wgo!.RefindDockPointsAndGet().FirstOrDefault())) is not { } place) return;
        worker.Node.Position = place.Node.Position;
        worker.Node.SetActive(true);
        worker.chunk.RecalculateChunk();
        worker.components.character.LookAt(place.GetActionDir());
        PuffFX.Create(worker);
    }

    private void Walk(WorldGameObject worker, GDPoint goal, string arrival, PorterState on_the_way)
    {
        state = on_the_way;
        _seconds_of_standing = 0;
        worker.chunk.active_now_because_of_movement = true;
        worker.worker?.UpdateWorkerSkin(Worker.WorkerActivity.Porter);
        var legs = worker.components.character;
        legs.GoTo(goal.Node, goto_method: MovementComponent.GoToMethod.GDGraph, event_on_complete: arrival, target_gd_point: goal);
        legs.SetSpeed(Worker.WORKER_MOVEMENT_SPEED);
    }

    /// <summary>Whoever can't go on is back at his station, with all that he carries.</summary>
    private void LookAfterHim()
    {
        if (porter is not { } worker || worker.components.character.IsInMovingState()) _seconds_of_standing = 0;
        else if (++_seconds_of_standing >= MOST_PATIENCE)
        {
            Log.Warning("A porter found his way blocked and has come back");
            _seconds_of_standing = 0;
            worker.chunk.active_now_because_of_movement = false;
            // This skips ComeBack, so nothing is unloaded; the next attempt can set out with the
            // same pack.
            WaitBesideStation(worker);
        }
    }
}
