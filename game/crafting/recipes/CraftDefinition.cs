namespace Hollowmere;

/// <summary>A recipe: where it is made, what it takes, what comes of it and what it does to the station.</summary>
public partial class CraftDefinition : BalanceBaseObject
{
    public const int DONT_REALLY_CRAFT_OUTPUT = 1;

    public enum CraftType
    {
        None,
        ResourcesBasedCraft,
        Survey,
        MixedCraft,
        Fixing,
        AlchemyDecompose,
        PrayCraft,
        RatBuff,
        RefugeeCampCraft,
    }

    public enum CraftSubType
    {
        None,
        Alchemy,
        SurveySciencePoints,
    }

    public enum EnqueueType
    {
        Default,
        CanEnqueue,
        NeverEnqueue,
    }

    /// <summary>The objects that offer the craft.</summary>
    [Names(Target.Object)] public List<string> craft_in = [];
    public List<Item> needs = [];

    /// <summary>Taken from the station itself, such as its fire.</summary>
    public List<Item> needs_from_wgo = [];
    public List<Item> output = [];

    /// <summary>Actions on the finished products.</summary>
    public List<SmartExpression> out_items_expressions = [];

    /// <summary>Added to the station's parameters at the end.</summary>
    public GameRes output_res_wgo = new();

    /// <summary>Set on the station at the end, or at the start.</summary>
    public GameRes output_set_res_wgo = new();
    public GameRes set_when_cancelled = new();
    public List<Item> output_to_wgo = [];
    public List<Item> output_to_wgo_on_start = [];
    public ToolActions tool_actions = new();
    public SmartExpression condition = new();
    [Names(Target.Script)] public string end_script = "";
    public string end_event = "";
    public int flag;

    /// <summary>Seconds of work.</summary>
    public SmartExpression craft_time = new();
    public SmartExpression energy = new();
    public SmartExpression gratitude_points_craft_cost = new();
    public SmartExpression sanity = new();
    public bool hidden;
    public bool needs_unlock;
    [Names(Target.Sprite)] public string icon = "";
    public CraftType craft_type;

    /// <summary>The station works by itself.</summary>
    public bool is_auto;
    public bool not_hide_gui;
    public bool can_craft_always;

    /// <summary>The station's parameter that follows the progress, and its value at the end.</summary>
    public string game_res_to_mirror_name = "";
    public float game_res_to_mirror_max;

    /// <summary>The object that the station becomes.</summary>
    [Names(Target.Object)] public string change_wgo = "";
    public bool use_variations;
    public int variation_index;
    [Names(Target.Craft)] public string craft_after_finish = "";
    public bool one_time_craft;
    public bool force_multi_craft;
    public bool disable_multi_craft;
    public CraftSubType sub_type;
    public bool transfer_needs_to_wgo;
    public bool set_out_wgo_params_on_start;

    // What happens to the first item inside the station.
    public GameRes itempars_add = new();
    public GameRes itempars_set = new();
    public List<Item> item_output = [];
    public List<Item> item_needs = [];
    public bool item_needs_leave;

    /// <summary>Wear that one of the ingredients takes instead of being used up.</summary>
    public float dur_needs_item;
    public int dur_needs_item_index;

    // What decides the stars of the product.
    public float difficulty;
    [Names(Target.Perk)] public List<string> linked_perks = [];
    [Names(Target.Buff)] public List<string> linked_buffs = [];

    [Names(Target.Text)] public string custom_name = "";
    [Names(Target.Text)] public string tab_id = "";

    // Sermons and rat cells.
    [Names(Target.Buff)] public string buff = "";
    public float needs_quality;
    public float k_money;
    public float k_faith;
    [Names(Target.PrayEvent)] public string linked_sub_id = "";

    public bool dont_close_window_on_craft;
    public float dur_parameter;
    public bool dont_show_in_hint;
    public string ach_key = "";
    public bool craft_time_is_zero;
    public bool puff_when_replaced;
    public bool is_item_crating_craft;
    public int store_last_craft_slot;
    public bool hide_quality_icon;
    public EnqueueType enqueue_type;
}
