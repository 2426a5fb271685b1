namespace Hollowmere;

public partial struct SerializableWGO
{
    /// <summary>What a workstation was making, what waits in its queue, and what was paid for it.</summary>
    public struct SerializableCraft
    {
        public bool available;
        public bool is_crafting;
        public string? cur_craft_id;

        /// <summary>The chosen qualities, by the places of the needs. The first of them also stands in a field of its own: older saves have only that.</summary>
        public List<string>? qualities;
        public string? multiquality_item_id;

        public CraftDefinition.MultiqualityCraftResult? multiquality_craft_result;
        public int craft_amount;
        public string? last_craft_id;
        public string? last_craft_id_2;
        public int cur_last_craft_slot;
        public List<CraftComponent.CraftQueueItem>? queue;

        /// <summary>A repetition each; given back when the craft is cancelled.</summary>
        public List<CraftReserve>? reserves;

        public bool is_gratitude_points_spent_for_craft;
    }
}
