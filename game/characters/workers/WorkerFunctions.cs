/*
 * Gives formulas the questions and actions for posting, fetching and burying labourers. They work
 * on the formula's object, which may be a post, a labourer or a grave, and on whatever the carrier
 * holds overhead. Posting sets the labourer's world object at a dock, empties the carrier's hands
 * and starts the work; fetching sends that object to the stock and puts a new item overhead.
 * Burying turns the carried item into a body and strikes out his record. Actions answer whether
 * they succeeded, and the mine's count of miners changes only after a success.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Labourers are carried to their posts, and taken back from them.</summary>
internal sealed class WorkerFunctions : FormulaFunctions
{
    private const string WORKER_ITEM = "working_zombie_pseudoitem";
    [Names(Target.Item)] private const string TALLY = "burial_tally";
    private const string MINE = "mine_zombie";
    private const string MINERS = "zombies_inside";
    [Names(Target.Object)] private const string QUARRY_FACE = "zombie_mine_fence_front";
    [Names(Target.Object)] private const string ORE_BENCH = "mine_zombie_bench";
    [Names(Target.Craft)] private const string STONE = "zombie_mine_stone_production";

    /// <summary>The one front face that gives stone and not marble, if it ever stands there.</summary>
    private static readonly System.Numerics.Vector2 _stone_face = new(-3932, 6622);

    /// <summary>
    /// The entries beginning with Link, Take and Rest act as soon as they are evaluated, so a
    /// formula that only wants to know must use the others.
    /// </summary>
    public override IEnumerable<FormulaFunction> all =>
    [
        Asks("CanLinkOverheadZombieWorker", static () => carried_worker is not null && formula._wgo.Alive() is { has_linked_worker: false } post && post.GetAvailableDockPointForZombie() is not null),
        Asks("HasLinkedZombieWorker", static () => worker_here is not null),
        Asks("LinkOverheadZombieWorker", static () => LinkWorker()),
        Asks("LinkOverheadWorkerToMine", static () => LinkMiner()),
        Asks("TakeLinkedZombieWorker", static () => TakeWorker()),
        Asks("TakeLinkedWorkerFromMine", static () => TakeMiner()),
        Asks("IsAtHisPost", static () => his_post is not null),
        Asks("TakeFromHisPost", static () => TakeFromHisPost()),
        Asks("CanRestOverheadWorker", static () => CanRest()),
        Asks("RestOverheadWorker", static () => LayToRest()),
    ];

    /// <summary>
    /// Known by the beginning of the id, so longer ids that start with it count too. It doesn't
    /// prove that the item has a worker record.
    /// </summary>
    private static Item? carried_worker => carrier.GetOverheadItem() is { } carried && carried.id.StartsWith(WORKER_ITEM, StringComparison.Ordinal) ? carried : null;

    /// <summary>Whoever works at this post, or a labourer himself who has none.</summary>
    private static WorldGameObject? worker_here =>
        formula._wgo.Alive() is not { } here ? null
        : !here.IsWorker() ? here.linked_worker.Alive()
        : here.linked_workbench.Alive() is null ? here : null;

    /// <summary>Where this labourer works. A porter who is under way can't be stopped.</summary>
    private static WorldGameObject? his_post =>
        formula._wgo.Alive()?.linked_workbench.Alive() is { porter_station: null or { state: PorterStation.PorterState.Waiting } } post ? post : null;

    /// <summary>
    /// True means that he stands at the post, whether or not any work could be started.
    /// </summary>
    private static bool LinkWorker()
    {
        if (!PutAtPost()) return false;
        if (formula._wgo.Alive() is { } post) KeepWorking(post, ChooseProduction(post));
        return true;
    }

    private static bool LinkMiner()
    {
        if (!LinkWorker()) return false;
        CountMiners(1);
        return true;
    }

    private static bool TakeMiner()
    {
        if (!TakeWorker()) return false;
        CountMiners(-1);
        return true;
    }

    private static bool TakeWorker() => worker_here is { } worker_wgo && Take(worker_wgo);

    /// <summary>Whoever stands before the labourer needn't look for the side from which his post is used.</summary>
    private static bool TakeFromHisPost()
    {
        // The post is held in a local because Take breaks the link through which his_post finds
        // it. The formula's object here is the labourer himself, and his_post has already shown
        // that he is alive.
        if (his_post is not { } post || !Take(formula._wgo!)) return false;
        // Only a labourer from the ore bench is counted out here; the formula for the mine's own
        // object does its counting in TakeMiner.
        if (post.obj_id == ORE_BENCH) CountMiners(-1);
        return true;
    }

    private static bool Take(WorldGameObject worker_wgo)
    {
        // Checked before anything is moved, so that a labourer who has no carried form stays at
        // his work.
        if (worker_wgo.worker is not { } worker || string.IsNullOrEmpty(worker.definition?.item_overhead))
        {
            Log.Error("FATAL ERROR: can not take worker from workbench: worker_item_id is NULL!");
            return false;
        }
        // Also ends the link with his post, and a porter's load is dropped there instead of coming
        // along.
        Report(WorldMap.RemoveZombieWorkerToStock(worker_wgo));
        // The hands are emptied first, so that what was carried is dropped and not simply
        // replaced.
        carrier.TryDropOverheadItem();
        carrier.SetOverheadItem(worker.GetOverheadItem());
        return true;
    }

    /// <summary>
    /// The grave must be empty and not kept for somebody, and the player needs at least one tally.
    /// </summary>
    private static bool CanRest() => carried_worker is not null && FindObject() is { is_kept_for_somebody: false } grave && grave.data.inventory.Count == 0 && player.data.GetTotalCount(TALLY) > 0;

    /// <summary>He becomes what he was, in a grave of his own. The parish pays its day with a tally.</summary>
    private static bool LayToRest()
    {
        // Asked again here, since the action can be evaluated without the question. The record is
        // checked too, because CanRest looks only at the item.
        if (!CanRest() || carried_worker is not { worker: { } worker } carried) return false;
        var body = new Item("body") { sub_name = worker.name, inventory = [.. carried.inventory] };
        Burials.Enter(body);
        // The tally, the carried item and the record are given up only after the grave has taken
        // the body; if it refuses, the keeper still has all three.
        if (!formula._wgo!.AddToInventory(body)) return false;
        player.data.RemoveItem(TALLY, 1);
        carrier.SetOverheadItem(null);
        save.workers.Remove(worker);
        // The look needs only the number and name on the record, so it can still be worked out
        // after the removal. A man with number 2 gives 2 * (2 - 1) % 4 = 2. LabourerAtRest reads
        // it on waking, so it is stored before the script runs.
        player.SetParam(LabourerAtRest.LOOK, LabourerLook.LookOf(worker));
        GS.RunFlowScript("labour_rest");
        return true;
    }

    private static bool PutAtPost()
    {
        if (carried_worker is not { } carried) return false;
        Report(WorldMap.SpawnZombieWorkerFromStock(formula._wgo, carried, out _, out var is_success));
        // When no dock is free he stays in the carrier's hands, and there may be no complaint to
        // log.
        if (is_success) carrier.SetOverheadItem(null);
        return is_success;
    }

    /// <summary>
    /// The squared distance is compared, so under 10 means within about 3.16 units of the spot. Any
    /// other post, or the same face elsewhere, gets the craft from its own definition.
    /// </summary>
    private static string ChooseProduction(WorldGameObject post) =>
        post.obj_id == QUARRY_FACE && (post.pos - _stone_face).LengthSquared() < 10 ? STONE : post.obj_def!.worker_craft;

    /// <summary>A post that has never had anybody has no work going on yet.</summary>
    private static void KeepWorking(WorldGameObject post, string craft)
    {
        // Work already under way is left as it is, and a post with an empty craft starts nothing.
        if (craft != "" && !post.components.craft.is_crafting) post.TryStartCraft(craft);
    }

    /// <summary>
    /// The count is a parameter on the one object with the mine's tag, not on the post, so all
    /// posts of the mine share it.
    /// </summary>
    private static void CountMiners(int change)
    {
        if (WorldMap.GetWorldGameObjectByCustomTag(MINE) is { } mine) mine.data.AddToParams(MINERS, change);
        else Log.Error("FATAL ERROR: mine_zombie not found on map!");
    }

    private static void Report(string complaint)
    {
        if (complaint != "") Log.Error(complaint);
    }
}
