namespace Hollowmere;

// A station in the save goes on where it was, with all that was paid.
public sealed partial class CraftComponent
{
    public SerializableWGO.SerializableCraft SerializeCraft() => new()
    {
        available = enabled,
        is_crafting = is_crafting && current_craft is not null,
        cur_craft_id = current_craft?.id,
        multiquality_item_id = _multiquality_craft_item_id,
        multiquality_craft_result = _multiquality_craft_result,
        craft_amount = is_crafting ? craft_amount : 0,
        last_craft_id = _last_craft_id,
        last_craft_id_2 = _last_craft_id_2,
        cur_last_craft_slot = _cur_last_craft_slot,
        queue = craft_queue.Count == 0 ? null : craft_queue,
        reserves = _reserves.Count == 0 ? null : _reserves,
        is_gratitude_points_spent_for_craft = is_gratitude_points_spent_for_craft,
    };

    public void DeserializeCraft(in SerializableWGO.SerializableCraft saved)
    {
        (_last_craft_id, _last_craft_id_2, _cur_last_craft_slot) = (saved.last_craft_id ?? "", saved.last_craft_id_2 ?? "", saved.cur_last_craft_slot);
        craft_queue = saved.queue ?? [];
        _reserves = saved.reserves ?? [];
        is_crafting = saved.is_crafting;
        current_craft = DeserializeCraftDefinition(saved.cur_craft_id);
        craft_amount = saved.craft_amount;
        (_multiquality_craft_item_id, _multiquality_craft_result) = (saved.multiquality_item_id, saved.multiquality_craft_result);
        is_gratitude_points_spent_for_craft = saved.is_gratitude_points_spent_for_craft;
        enabled = saved.available || is_crafting;
        if (is_crafting || craft_queue.Count > 0) Register();
    }

    private static CraftDefinition? DeserializeCraftDefinition(string? craft_id) =>
        string.IsNullOrEmpty(craft_id) ? null : GameBalance.me.GetDataOrNull<CraftDefinition>(craft_id) ?? GameBalance.me.GetData<ObjectCraftDefinition>(craft_id);
}
