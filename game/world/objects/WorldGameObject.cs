using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// A live object of the world: the player, a villager, a grave, a tree. What it is stands in its definition, how it looks
/// in a part of its own (Visuals), what it holds and how it fares in one item, and what it does in its components.
/// </summary>
public partial class WorldGameObject : CustomNetworkBehaviour
{
    /// <summary>The kind of object. Change it with <see cref="SetObject"/>.</summary>
    public string obj_id = "";

    /// <summary>A name by which scripts find this one object.</summary>
    public string custom_tag = "";

    /// <summary>Which pictures of the look are shown, one bit each.</summary>
    public int variation;
    public int variation_2;

    /// <summary>What a place puts into the object; none until somebody asks, so that copies stay cheap.</summary>
    [Content] private Item? _data;

    [Runtime] public ObjectDefinition? obj_def;

    /// <summary>-1 until the world map registers the object.</summary>
    [Runtime] public long unique_id = -1;

    [Runtime] public bool is_player;

    /// <summary>The object is on its way out: nobody destroys or replaces it again.</summary>
    [Runtime] public bool is_removed;

    /// <summary>It has died; what is left is its dying animation.</summary>
    [Runtime] public bool is_dead;

    [Runtime] public bool dont_update;
    [Runtime] public bool playing_disappearing_anim;

    /// <summary>A newly placed object says nothing about the quality it brings.</summary>
    [Runtime] public bool just_built;

    [Runtime] public float auto_craft_time_spent;
    [Runtime] public bool is_current_craft_gratitude;
    [Runtime] public string last_opened_tab = "";

    /// <summary>Events that the attached script waits for, the oldest first.</summary>
    [Runtime] public List<string> custom_interaction_events = [];

    /// <summary>What the totems near the object add to its parameters.</summary>
    [Runtime] public GameRes totem_effect = new();

    private ComponentsManager? _components_manager;
    private Vendor? _vendor;
    private RoundAndSortComponent? _round_and_sort;
    private ChunkedGameObject? _chunk;

    /// <summary>Parameters and contents of the object.</summary>
    public Item data { get => _data ??= new(); set => _data = value; }

    public ComponentsManager components => _components_manager ??= new(this);

    public RoundAndSortComponent round_and_sort => _round_and_sort.Alive() ?? (_round_and_sort = Node.GetOrAdd<RoundAndSortComponent>());

    /// <summary>Decides whether the object is switched on.</summary>
    public ChunkedGameObject chunk => _chunk.Alive() ?? (_chunk = Node.GetOrAdd<ChunkedGameObject>());

    /// <summary>The trader that this object is, if any.</summary>
    public Vendor? vendor => _vendor ??= FindVendor();

    public bool is_autopsy_table => obj_def?.window == "AutopsyGUI";

    /// <summary>The next use of <see cref="components"/> makes new ones.</summary>
    public void ForceDeinitComponents() => _components_manager = null;

    public void RestoreSavedInventory(Item inventory) => data = inventory;

    public override string ToString() => $"[WGO name={(Node is null ? "none" : Node.Name)} obj_id={obj_id} instance_id={Id}]";

    private Vendor? FindVendor()
    {
        if (GameBalance.me.GetDataOrNull<VendorDefinition>(obj_id) is not { } definition) return null;
        if (data.inventory_size == 0) data.inventory_size = obj_def?.inventory_size ?? 0;
        return new Vendor(new MultiInventory(new Inventory(this)), definition, data);
    }
}
