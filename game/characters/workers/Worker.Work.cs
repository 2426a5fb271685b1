/*
 * Keeps three things on the labourer's world object: his speed as the WORKING_K parameter, his
 * pack as an item in the inventory, and the skin that shows what he is doing. The speed is worked
 * out from his skulls unless it is forced, and the efficiency texts refresh it before they read
 * it. A porter's skin follows from the load in his pack, which GetBackpack makes if it is missing.
 */
using Hollowmere.Engine;

namespace Hollowmere;

// How quickly he works, what he carries, and how he looks at it.
public partial class Worker
{
    public const string WORKING_K = "working_k";
    [Names(Target.Item)] public const string BACKPACK_ID = "porter_backpack";
    public const int BACKPACK_SIZE = 10;
    public const float WORKER_MOVEMENT_SPEED = 1.5f;
    public const string INVISIBLE_WORKER_ID = "worker_invisible";
    public const float DEFAULT_WORKER_K = 1;

    private const string SKIN_ZOMBIE_WORKER = "zombie_1";
    private const string SKIN_CARRIER_BACKPACK_EMPTY = "zombie_1_backpack_empty";
    private const string SKIN_CARRIER_BACKPACK_HALF = "zombie_1_backpack_half";
    private const string SKIN_CARRIER_BACKPACK_FULL = "zombie_1_backpack_full";
    private const string SKIN_CARRIER_BOX = "zombie_1_box";
    private const int FULL_LOAD = 7;
    private const float SKULLS_OF_A_WHOLE_HAND = 40;

    /// <summary>
    /// Null means that the skulls decide. Any number replaces them, even 0.
    /// </summary>
    private float? _forced_worker_k;

    public enum WorkerActivity
    {
        None = 0,
        Worker = 1,
        Porter = 2,
    }

    /// <summary>
    /// Only remembers the choice; WORKING_K changes at the next UpdateWorkerLevel.
    /// </summary>
    public void ForcingWorkerK(bool do_force_working_k, float forced_working_k) => _forced_worker_k = do_force_working_k ? forced_working_k : null;

    /// <summary>Hands that nobody sees are never slow: it would be forgotten with the next save if somebody had to force it.</summary>
    public void UpdateWorkerLevel()
    {
        if (worker_wgo is not { } wgo) return;
        wgo.data.GetBodySkulls(out _, out var skulls, out _, dont_count_self: true);
        // 20 skulls give 20 / 40 = 0.5, and 60 give 1.5, as there is no upper limit. Zero or fewer
        // count as one, so the speed never falls below 0.025 unless it is forced.
        var usual = id == INVISIBLE_WORKER_ID ? DEFAULT_WORKER_K : Math.Max(1, skulls) / SKULLS_OF_A_WHOLE_HAND;
        wgo.SetParam(WORKING_K, _forced_worker_k ?? usual);
    }

    /// <summary>Who he was, if anybody knows, and how fast he is.</summary>
    public string Describe() => (name == "" ? "" : NQL.NameAlone(name) + "\n") + GetWorkerEfficiencyText();

    public string GetWorkerEfficiencyText() => NQL.L("work_effeciency").Replace("%1", GetWorkerEfficiencyTextOnlyPercent());

    /// <summary>
    /// Asking for the text also writes WORKING_K anew. A speed of 0.5 reads "50%", and a worker
    /// without a world object reads "0%".
    /// </summary>
    public string GetWorkerEfficiencyTextOnlyPercent()
    {
        UpdateWorkerLevel();
        return $"{MathF.Round((worker_wgo?.GetParam(WORKING_K) ?? 0) * 100):0}%";
    }

    /// <summary>Sewn anew when he has lost it.</summary>
    public Item? GetBackpack()
    {
        if (id == "")
        {
            Log.Error("GetBackpack error: worker id is null!");
            return null;
        }
        if (FindBackpack() is { } known) return known;
        var backpack = new Item(BACKPACK_ID);
        backpack.SetInventorySize(BACKPACK_SIZE);
        worker_wgo?.data.inventory.Add(backpack);
        // Looked up again rather than returned at once: without a world object nothing was added
        // above, and a pack that belongs to nobody must not be handed out.
        if (FindBackpack() is { } made) return made;
        Log.Error("Error while adding backpack item to worker_wgo!");
        return null;
    }

    /// <summary>
    /// Without a world object, or for an invisible worker, nothing is done.
    /// </summary>
    public void UpdateWorkerSkin(WorkerActivity worker_activity)
    {
        if (worker_wgo is not { } wgo || wgo.IsInvisibleWorker()) return;
        if (wgo.GetWOP() is not { } part)
        {
            Log.Error("UpdateWorkerSkin error: worker_wop is null!");
            return;
        }
        var (skin, load) = worker_activity switch
        {
            WorkerActivity.None or WorkerActivity.Worker => (SKIN_ZOMBIE_WORKER, null),
            WorkerActivity.Porter => ChoosePorterSkin(),
            _ => throw new ArgumentOutOfRangeException(nameof(worker_activity)),
        };
        // Told each time, even with null, so that a crate from an earlier trip isn't still shown
        // as carried.
        wgo.components.character.SetCarryingItem(load);
        if (part.skin_id != skin) wgo.ApplySkin(skin);
    }

    /// <summary>
    /// A crate outweighs the count: one crate among eight things shows the box. Otherwise 1 to 6
    /// things look half full and 7 or more look full, though the pack is sized for 10. Only the
    /// crate is handed on as a load to show.
    /// </summary>
    private (string Skin, Item? Load) ChoosePorterSkin()
    {
        if (GetBackpack() is not { inventory: { Count: > 0 } load }) return (SKIN_CARRIER_BACKPACK_EMPTY, null);
        if (load.Find(static item => item.definition is { type: ItemDefinition.ItemType.Crate }) is { } crate) return (SKIN_CARRIER_BOX, crate);
        return (load.Count >= FULL_LOAD ? SKIN_CARRIER_BACKPACK_FULL : SKIN_CARRIER_BACKPACK_HALF, null);
    }

    /// <summary>
    /// The first item with the pack's id counts as his pack.
    /// </summary>
    private Item? FindBackpack() => worker_wgo?.data.inventory.Find(static item => item.id == BACKPACK_ID);
}
