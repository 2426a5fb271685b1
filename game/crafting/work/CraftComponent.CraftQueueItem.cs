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

        private CraftDefinition? _craft;

        public CraftDefinition? craft => _craft ??= GameBalance.me.GetData<CraftDefinition>(id);
    }
}
