/*
 * Moves a labourer between his world object and the two items that stand for him, overhead and on
 * the ground. TransformWorker finds his record from whichever form it is given, writes an item's
 * parts back into the world object, then returns either that object or a new item. MakeItem fills
 * the new item from the world object's inventory, so that inventory is the meeting point of all
 * three forms. Nothing here places the object on the map or puts the item in anybody's hands; that
 * is left to the caller.
 */
using Hollowmere.Engine;

namespace Hollowmere;

// How he becomes a thing that can be carried, and gets up again.
public partial class Worker
{
    private const int ROOM = 99;

    public enum WorkerState
    {
        WGO = 0,
        ItemOverhead = 1,
        ItemOnGround = 2,
    }

    /// <summary>From which form into which.</summary>
    public enum WorkerTransformationType
    {
        FromOverheadToWGO = 0,
        FromOverheadToOnGround = 1,
        FromOnGroundToOverhead = 2,
        FromOnGroundToWGO = 3,
        FromWGOToOverhead = 4,
        FromWGOToOnGround = 5,
    }

    /// <summary>
    /// Gives the pair in the order in which TransformWorker takes its states: FromOnGroundToWGO (3)
    /// becomes (ItemOnGround, WGO). A number outside 0 to 5 throws.
    /// </summary>
    public static (WorkerState From, WorkerState To) Split(WorkerTransformationType transform_type) => transform_type switch
    {
        WorkerTransformationType.FromOverheadToWGO => (WorkerState.ItemOverhead, WorkerState.WGO),
        WorkerTransformationType.FromOverheadToOnGround => (WorkerState.ItemOverhead, WorkerState.ItemOnGround),
        WorkerTransformationType.FromOnGroundToOverhead => (WorkerState.ItemOnGround, WorkerState.ItemOverhead),
        WorkerTransformationType.FromOnGroundToWGO => (WorkerState.ItemOnGround, WorkerState.WGO),
        WorkerTransformationType.FromWGOToOverhead => (WorkerState.WGO, WorkerState.ItemOverhead),
        WorkerTransformationType.FromWGOToOnGround => (WorkerState.WGO, WorkerState.ItemOnGround),
        _ => throw new ArgumentOutOfRangeException(nameof(transform_type)),
    };

    public Item? GetOverheadItem() => MakeItem(nameof(GetOverheadItem), "overhead_item_name", static kind => kind.item_overhead);

    public Item? GetOnGroundItem() => MakeItem(nameof(GetOnGroundItem), "on_ground_item_name", static kind => kind.item_on_ground);

    /// <summary>What he is made of follows him back into the world.</summary>
    public void UpdateWorkerInventoryFromItem(Item? worker_item)
    {
        if (worker_item is null) Log.Error("UpdateWorkerInventoryFromItem: worker_item is NULL!");
        else if (!worker_item.is_worker) Log.Error("UpdateWorkerInventoryFromItem: worker_item is NOT worker!");
        else if (worker_wgo is not { } wgo) Log.Error("UpdateWorkerInventoryFromItem: worker_wgo is NULL!");
        else
        {
            // The pack has to be found before the list is replaced, because MakeItem leaves it out
            // of the carried item and its load would otherwise be lost.
            var backpack = FindBackpack();
            // A new list, so that adding the pack below doesn't put it into the carried item too.
            // The parts themselves are the same objects in both.
            wgo.data.inventory = [.. worker_item.inventory];
            // GetBackpack is called here for what it does: it sews a pack and adds it to the new
            // inventory.
            if (backpack is null) GetBackpack();
            else wgo.data.inventory.Add(backpack);
            // His speed is reckoned from his parts, which may have changed while he was carried.
            UpdateWorkerLevel();
        }
    }

    /// <summary>The answer is empty, or says what went wrong.</summary>
    public static string TransformWorker(WorkerState from_state, Item? in_item, WorldGameObject? in_wgo, WorkerState to_state, out Item? out_item, out WorldGameObject? out_wgo)
    {
        (out_item, out_wgo) = (null, null);
        Worker worker;
        switch (from_state)
        {
            case WorkerState.WGO:
                if (in_wgo.Alive() is null) return "TransformWorker error: in_zombie_wgo is null!";
                if (in_wgo!.worker is not { } standing) return "TransformWorker error: Worker is null!";
                worker = standing;
                break;
            case WorkerState.ItemOverhead or WorkerState.ItemOnGround:
                if (in_item is null) return "TransformWorker error: input item is null!";
                if (in_item.worker is not { } carried) return "TransformWorker error: Worker is null!";
                worker = carried;
                // This must come before the new form is made: from ground to overhead, the parts
                // go from the old item into the world object, and MakeItem reads them from there.
                worker.UpdateWorkerInventoryFromItem(in_item);
                break;
            default: throw new ArgumentOutOfRangeException(nameof(from_state));
        }
        switch (to_state)
        {
            case WorkerState.WGO:
                // The same object as before, neither moved nor woken.
                out_wgo = worker.worker_wgo;
                return out_wgo is null ? "Failed worker transformation: worker_wgo is null!" : "";
            case WorkerState.ItemOverhead or WorkerState.ItemOnGround:
                out_item = to_state == WorkerState.ItemOverhead ? worker.GetOverheadItem() : worker.GetOnGroundItem();
                return out_item is null ? "Failed worker transformation: out_item is null!" : "";
            default: throw new ArgumentOutOfRangeException(nameof(to_state));
        }
    }

    /// <summary>
    /// Builds a new item at each call, under the id that the definition names for the wanted form.
    /// An empty worker id, a missing definition or an empty item id is logged under the caller's
    /// name and gives null.
    /// </summary>
    private Item? MakeItem(string operation, string field, Func<WorkerDefinition, string> choose)
    {
        if (id == "")
        {
            Log.Error($"{operation} error: worker id is null!");
            return null;
        }
        if (definition is not { } kind || choose(kind) is not { Length: > 0 } item_id)
        {
            Log.Error($"{operation} error: {field} is null!");
            return null;
        }
        // The number ties the item to this record.
        var item = new Item(item_id) { worker_unique_id = worker_unique_id };
        item.SetInventorySize(ROOM);
        // The pack stays behind on the world object. Without a world object the item is still
        // made, but empty.
        foreach (var part in worker_wgo?.data.inventory ?? []) if (part.id != BACKPACK_ID) item.inventory.Add(part);
        return item;
    }
}
