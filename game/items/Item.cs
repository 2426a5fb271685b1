using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// Everything that is counted, carried or parameterised: a stack (an id and a count), a container (the items inside),
/// and the parameters of whatever lives in the world, since every world object keeps its state in one item.
/// The other files of this class hold one side of it each.
/// </summary>
public partial class Item
{
    public const string INVENTORY_SIZE = "inventory_size";
    public const string RAT_SPEED = "rat_speed";
    public const string RAT_OBEDIENCE = "rat_obedience";
    public const string TAKEN_FROM_PLAYER_INV = "taken_from_player_inventory";
    public const string WHITE_SKULL_MOD_RES_NAME = "bp_plus_mod";
    public const string RED_SKULL_MOD_RES_NAME = "bp_minus_mod";
    public const int TOOLBELT_INVENTORY_SIZE = 7;

    private const string EMPTY_ID = "empty";
    private const string PSEUDO_EMPTY_ID = "_empty_";
    private const int NONE = -1;
    internal const int NO_GROUP = -1;

    /// <summary>Id of the definition, with a quality after a colon where there are several. "empty" marks a free slot.</summary>
    public string id;

    /// <summary>How many; -1 for the empty item and for the state of a world object.</summary>
    public int value;

    /// <summary>In a drop table: the range of the count.</summary>
    public SmartExpression? min_value, max_value;

    public int linked_id = NONE;

    /// <summary>In a drop table: the chance of this entry alone. Without one it always drops.</summary>
    public SmartExpression? self_chance;

    /// <summary>In a drop table: the weight among the entries of the chance group.</summary>
    public SmartExpression? common_chance;

    public int chance_group = NO_GROUP;
    public bool is_unique;

    /// <summary>For a group that stands for several qualities: the ids of its members.</summary>
    public List<string> multiquality_items = [];

    public ItemDefinition.EquipmentType equipped_as;

    /// <summary>Zone in which the item lies; some zones keep things fresh.</summary>
    public string drop_zone_id = "";

    /// <summary>The zombie worker that this item stands for.</summary>
    public long worker_unique_id = NONE;

    [Content] private GameRes _params = new();

    /// <summary>What is inside: the contents of a container, a bag or a body.</summary>
    public List<Item> inventory = [];

    /// <summary>The belt of equipped tools, weapon and armour.</summary>
    public List<Item> secondary_inventory = [];

    /// <summary>A name of its own beside that of its kind, such as a dead man's.</summary>
    public string sub_name = "";

    private ItemDefinition? _definition;
    private bool _definition_set;
    private string? _definition_set_id;

    public Item() : this(EMPTY_ID, NONE)
    {
    }

    public Item(string item_id) : this(item_id, 1)
    {
    }

    public Item(string item_id, int item_value)
    {
        id = item_id;
        value = item_value;
        durability = 1;
        CheckAndInitBagItem();
    }

    public enum DurabilityState
    {
        Broken = 0,
        PreBroken = 1,
        Used = 2,
        Full = 3,
    }

    /// <summary>A new one each time, since a slot's placeholder may be changed.</summary>
    public static Item empty => new();

    /// <summary>Read all the time, so the last answer is kept as long as the id stays.</summary>
    public ItemDefinition? definition
    {
        get
        {
            if (_definition_set && _definition_set_id == id) return _definition;
            if (!GameBalance.is_loaded) return null;
            _definition = HasNoDefinition(id) ? null : GameBalance.me.GetDataOrNull<ItemDefinition>(id);
            _definition_set = true;
            _definition_set_id = id;
            return _definition;
        }
    }

    public bool is_bag => definition is { type: ItemDefinition.ItemType.Bag };
    public bool is_multiquality => multiquality_items.Count > 0;
    public bool is_equipped => equipped_as != ItemDefinition.EquipmentType.None;
    public bool is_worker => worker_unique_id > 0;
    public Worker? worker => is_worker ? MainGame.me.save.workers.GetWorker(worker_unique_id) : null;
    public bool is_tech_point => TechDefinition.TECH_POINTS.Contains(id);

    /// <summary>The slot of the toolbar that shows this id, or -1.</summary>
    public int toolbar_index => MainGame.me.save.GetEquippedIndex(id);

    public bool is_equipped_to_toolbar => toolbar_index != -1;

    public bool IsEmpty() => value <= 0 || string.IsNullOrEmpty(id) || id == EMPTY_ID;
    public bool IsNotEmpty() => !IsEmpty();

    public void SetItemID(string new_id)
    {
        id = new_id;
        _definition_set = false;
        CheckAndInitBagItem();
    }

    /// <summary>A bag is as large as its definition says.</summary>
    public bool CheckAndInitBagItem()
    {
        if (!is_bag) return false;
        SetInventorySize(definition!.bag_size_x * definition.bag_size_y);
        return true;
    }

    /// <summary>Raw body parts are kept under an id with a quality.</summary>
    public static bool IsIDNeedToBeReplaced(string id_to_check, out string id_replaced)
    {
        var is_body_part = id_to_check is "skin" or "flesh" or "fat" or "blood";
        id_replaced = is_body_part ? $"{id_to_check}:{id_to_check}" : "";
        return is_body_part;
    }

    public override string ToString() => $"Item(id = {id}, value = {value})";

    private static bool HasNoDefinition(string? id) => string.IsNullOrEmpty(id) || id is EMPTY_ID or PSEUDO_EMPTY_ID;
}
