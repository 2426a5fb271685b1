/*
 * Turns the work of a station into a SerializableCraft and back. SerializeCraft gathers the
 * running craft, its reserves, the queue and the last crafts. DeserializeCraft fills the same
 * fields, looking up ids through FindCraft, and registers a station that has something to do, so
 * that UpdateAllCrafts reaches it.
 */
using Hollowmere.Engine;

namespace Hollowmere;

// A station in the save goes on where it was, with all that was paid.
public sealed partial class CraftComponent
{
    /// <summary>Orders for crafts that the data has lost. They go back into the save for a game that knows them.</summary>
    private List<CraftQueueItem> _lost_orders = [];

    /// <summary>The same for what was being made, with all that was paid for it.</summary>
    private SerializableWGO.SerializableCraft? _lost_work;

    /// <summary>
    /// The lost record goes back unchanged, with its own queue, only while the station is idle and
    /// nothing waits. Once there is new work, the present state is saved instead.
    /// </summary>
    public SerializableWGO.SerializableCraft SerializeCraft() => _lost_work is { } lost && !is_crafting && craft_queue.Count == 0 ? lost : new()
    {
        available = enabled,
        is_crafting = is_crafting && current_craft is not null,
        cur_craft_id = current_craft?.id,
        qualities = _qualities,
        multiquality_item_id = _qualities is [var first, ..] ? first : null,
        multiquality_craft_result = _multiquality_craft_result,
        craft_amount = is_crafting ? craft_amount : 0,
        last_craft_id = _last_craft_id,
        last_craft_id_2 = _last_craft_id_2,
        cur_last_craft_slot = _cur_last_craft_slot,
        queue = craft_queue.Count + _lost_orders.Count == 0 ? null : [.. craft_queue, .. _lost_orders],
        reserves = _reserves.Count == 0 ? null : _reserves,
        is_gratitude_points_spent_for_craft = is_gratitude_points_spent_for_craft,
    };

    public void DeserializeCraft(in SerializableWGO.SerializableCraft saved)
    {
        (_last_craft_id, _last_craft_id_2, _cur_last_craft_slot) = (saved.last_craft_id ?? "", saved.last_craft_id_2 ?? "", saved.cur_last_craft_slot);
        // Tested before the work is restored: on this way out the queue and the reserves stay
        // inside the lost record and are not loaded.
        if (saved.is_crafting && FindCraft(saved.cur_craft_id) is null)
        {
            Log.Warning($"{wgo.obj_id} was making {saved.cur_craft_id}, which is unknown");
            _lost_work = saved;
            return;
        }
        // Renaming comes first, so that both searches below see the present ids. They use opposite
        // tests, so each entry lands in exactly one list and keeps its order there.
        saved.queue?.ForEach(static entry => entry.id = RenamedIds.FindCraft(entry.id));
        _lost_orders = saved.queue?.FindAll(static entry => FindCraft(entry.id) is null) ?? [];
        craft_queue = saved.queue?.FindAll(static entry => FindCraft(entry.id) is not null) ?? [];
        _reserves = saved.reserves ?? [];
        is_crafting = saved.is_crafting;
        current_craft = FindCraft(saved.cur_craft_id);
        craft_amount = saved.craft_amount;
        (_qualities, _multiquality_craft_result) = (saved.qualities ?? (saved.multiquality_item_id is { Length: > 0 } first ? [first] : []), saved.multiquality_craft_result);
        is_gratitude_points_spent_for_craft = saved.is_gratitude_points_spent_for_craft;
        // A running craft keeps the station enabled even if it was saved as not available.
        enabled = saved.available || is_crafting;
        if (is_crafting || craft_queue.Count > 0) Register();
    }

    /// <summary>
    /// An empty id gives null. The renamed id is tried among the crafts first, then the id as given
    /// among the object crafts.
    /// </summary>
    private static CraftDefinition? FindCraft(string? craft_id) =>
        string.IsNullOrEmpty(craft_id) ? null : GameBalance.me.GetDataOrNull<CraftDefinition>(RenamedIds.FindCraft(craft_id)) ?? GameBalance.me.GetDataOrNull<ObjectCraftDefinition>(craft_id);
}
