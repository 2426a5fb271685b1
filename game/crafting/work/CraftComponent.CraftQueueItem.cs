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

        /// <summary>The same work, paid alike and made of the same things.</summary>
        internal bool IsLike(CraftQueueItem other) =>
            id == other.id && is_gratitude_points_craft == other.is_gratitude_points_craft && qualities.SequenceEqual(other.qualities);
    }
}
