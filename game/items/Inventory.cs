namespace Hollowmere;

/// <summary>A named view of one container. The contents and their size are the container's.</summary>
public class Inventory
{
    [Names(Target.Object)] private const string TAVERN_RACK = "tavern_cellar_rack";

    private readonly Item _data;
    private readonly string _preset;
    private readonly string _obj_id;
    private string _name;

    /// <summary>Set by the vendor's window for goods of a tier that the vendor has not reached.</summary>
    public bool is_locked;

    public VendorTierInfo? vendor_tier_info;

    public Inventory(Item data, string name = "", string preset = "")
    {
        _data = data;
        _name = name;
        _preset = preset;
        _obj_id = "";
    }

    public Inventory(WorldGameObject obj)
    {
        _data = obj.data;
        _obj_id = obj.obj_id;
        _preset = obj.is_player ? "" : obj.obj_def?.inventory_preset ?? "";
        _name = obj.is_player ? "player_inventory" : _obj_id + "_inventory";
    }

    /// <summary>What hangs on somebody's belt; it is no part of his pockets.</summary>
    public static Inventory OfToolbelt(Item owner, string name = "") =>
        new(new Item { inventory = owner.secondary_inventory, inventory_size = Item.TOOLBELT_INVENTORY_SIZE }, name);

    public Item data => _data;
    public int size => _data.inventory_size;
    public string preset => _preset;

    /// <summary>The title in the current language. An object's store can be called simply by the object's name.</summary>
    public string name => NQL.L(_name) is var title && title == _name && _obj_id != "" ? NQL.L(_obj_id) : title;

    public void ClearName() => _name = "";

    public bool IsTavernPalette() => _obj_id == TAVERN_RACK;

    /// <summary>How the vendor's window shows the goods of a tier.</summary>
    public class VendorTierInfo
    {
        public int tier_1;
        public int tier_2;
        public float progress;
        public bool progressbar_visible;
    }
}
