namespace Hollowmere;

/// <summary>A kind of item: all that is the same for every item of its id.</summary>
public sealed partial class ItemDefinition : BalanceBaseObject
{
    public const int MAX_ALCHEMY_TIER = 3;
    public const int MAX_PRODUCT_TIER = 3;

    /// <summary>The player's parameters that using an item can change.</summary>
    public static readonly List<string> _params_on_use_types = ["hp", "energy", "sanity"];

    /// <summary>Stands for "no item" where a definition is needed.</summary>
    public static readonly ItemDefinition none = new();

    [Names(Target.Sprite)] public string icon = "";
    [Names(Target.Sprite)] public string custom_ovr_icon = "";

    /// <summary>A body that is shown as a household in its basket, and not as one guest.</summary>
    public bool is_bones;
    public bool not_used;
    public ItemType type;
    public List<int> can_be_placed_on = [];
    public int stack_count;
    public GameRes parameters = new();
    public int item_size = 1;

    // Trade: the price is base_price while base_count of the item are in stock.
    public int base_count;
    public int product_tier;
    [Names(Target.Script)] public string run_script_after_drop = "";
    public bool destroy_after_drop;
    public float base_price;
    public float custom_sell_price_koeff;
    public bool is_static_cost;

    /// <summary>The number of stars, for items that have them.</summary>
    public float quality;
    public float quality_multiplyer;
    public QualityType quality_type;

    // Decay: durability runs from 1 (new) to 0, per second or per use.
    public float durability_decrease;
    public bool durability_decrease_on_use;
    public float durability_decrease_on_use_speed;

    /// <summary>What this item does to the decay of the container it lies in.</summary>
    public float durability_modificator;
    public bool has_durability;
    public bool is_update_children_durability;
    public float durability_modificator_for_children = 1;

    /// <summary>Of a tool; 1 is 100 percent.</summary>
    public float efficiency;
    public float armor;

    [Names(Target.Script)] public string on_use_script = "";
    [Names(Target.Sound)] public string on_use_snd = "";
    public List<SmartExpression> on_use_expressions = [];
    public List<SmartExpression> on_trade_expressions = [];
    public bool dont_break_on_zero_dur;

    /// <summary>What the item becomes when it has decayed.</summary>
    [Names(Target.Item)] public string dur_0_change = "";
    public List<Item> drop_on_use = [];

    // White and red skulls for a grave.
    public int q_plus;
    public int q_minus;
    [Names(Target.Text)] public string q_hint = "";
    public bool player_cant_throw_out;
    public SmartExpression cooldown = new();

    /// <summary>The player's parameter with what is left of the cooldown. Toolbars ask every frame.</summary>
    public string cooldown_left => field ??= "_cooldown_" + id;

    public bool stay_on_use = true;
    [Names(Target.ProductType)] public List<string> product_types = [];
    public int product_weight;
    public bool can_be_used;
    public bool close_inv_on_use;
    public bool autouse;
    public GameRes params_on_use = new();

    /// <summary>How tiring it is to work with this tool.</summary>
    public SmartExpression tool_energy_k = new();

    // Rats and what makes them better; a factor of 1 changes nothing.
    public float rat_speed;
    public float rat_obedience;
    public float rat_speed_add;
    public float rat_obedience_add;
    public float rat_speed_multiply;
    public float rat_obedience_multiply;

    public bool can_insert_into_barmen;
    public float[] tavern_event_coeffs = new float[4];
    public BagType bag_type;
    public int bag_size_x;
    public int bag_size_y;
    public List<BagType> can_be_inserted_in_bag = [];

    private ItemDetails? _details;
    private CraftDefinition? _linked_craft;

    public SmartExpression show_q_hint = new();
    public ItemReplaceData? item_replace;
    public AlchemyType alch_type;

    public bool is_small => item_size == 1;
    public bool is_big => item_size > 1;
    public bool is_crate => type == ItemType.Crate;
    public bool is_bag => type == ItemType.Bag;
    public bool is_placeholder => id.Contains("placeholder");
    public bool is_placable => can_be_placed_on.Count > 0;
    public bool is_tool => type < ItemType.Hand && type != ItemType.None;

    public bool IsWeapon() => type == ItemType.Sword;

    public bool IsEquipment() => equipment_type != EquipmentType.None && !IsWeapon();

    public EquipmentType equipment_type =>
        type is (>= ItemType.Axe and <= ItemType.FishingRod) or ItemType.HeadArmor or ItemType.BodyArmor
            ? (EquipmentType)type
            : EquipmentType.None;

    /// <summary>The price of one item while a vendor has some; scarce goods cost more.</summary>
    public float GetPrice(int cur_count, int modified_base_count = 0)
    {
        if (is_static_cost) return base_price;
        var count = modified_base_count == 0 ? base_count : modified_base_count;
        return base_price * MathF.Sqrt(count / (float)Math.Max(cur_count, 1));
    }

    public ItemDetails GetItemDetails() => _details ??= MakeDetails();

    public void ResetLanguageCache() => _details = null;
}
