namespace Hollowmere;

public partial class CraftComponent
{
    /// <summary>A craft that waits for its turn.</summary>
    public partial class CraftQueueItem
    {
        public string id = "";

        /// <summary>How often it is still wanted.</summary>
        public int n;

        public bool infinite;

        /// <summary>Ordered from afar and paid with gratitude.</summary>
        public bool is_gratitude_points_craft;

        /// <summary>The chosen qualities, by the places of the needs; none when any will do.</summary>
        public List<string> qualities = [];

        private CraftDefinition? _craft;

        public CraftDefinition? craft => _craft ??= GameBalance.me.GetData<CraftDefinition>(id);

        /// <summary>Whoever spares his best carrots finds them again.</summary>
        internal List<Item> GetNeeds() =>
            qualities.Count == 0 ? craft!.needs : [.. craft!.needs.Select((need, place) => place < qualities.Count && qualities[place] != "" ? new Item(qualities[place], need.value) : need)];
    }
}
