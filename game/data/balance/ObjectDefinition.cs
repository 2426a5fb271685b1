using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A kind of world object: all that is the same for every object of its id.</summary>
public sealed partial class ObjectDefinition : BalanceBaseObject
{
    public const string DAMAGE = "damage";
    public const string SPEED = "speed";
    public const string SPEED_BUFF = "speed_buff";
    public const string ACCELERATION = "acceleration";
    public const string ACCELERATE_ALWAYS = "accelerate_always";
    public const string FRICTION = "friction";
    public const string DROP_MAGNET_DIST = "drop_magnet_dist";
    public const string KICK_FRICTION = "kick_friction";
    public const string KICK_SPEED = "kick_speed";
    public const int MAX_DAMAGE_TYPES = 10;

    /// <summary>A building site is called after what will stand there.</summary>
    public const string SITE = "_place";

    public ObjType type;

    /// <summary>The template of its look, where that isn't called after it.</summary>
    public string look = "";

    /// <summary>Named parameters: movement, kick, "damage_0" to "damage_9" and any other.</summary>
    public GameRes res = new();
    public List<Item> drop_items = [];
    public SmartExpression hp = new();
    public int inventory_size;
    public bool drop_inventory_after_remove;
    public GlobalControlAccess global_craft_control_access;
    public bool do_drop_after_dying_anim_finished;
    public bool open_in_multiinventory;
    public bool dynamic_mob;
    public QualityType quality_type;
    public string inventory_preset = "";
    public ToolActions tool_actions = new();

    /// <summary>What the object becomes when its hit points are gone.</summary>
    [Names(Target.Object)] public ChancedStringValue after_hp_0 = new();
    public bool save_variation;
    public InteractionType interaction_type;
    public bool can_insert_zombie;
    public bool player_cant_work;
    public ObjectInteractionDefinition? pre_interaction_1;
    public ObjectInteractionDefinition? pre_interaction_2;
    public ObjectInteractionDefinition? interaction_1;
    public ObjectInteractionDefinition? interaction_2;
    [Names(Target.Script)] public string script_after_hp_0 = "";
    [Names(Target.Craft)] public string craft_after_hp_0 = "";
    [Names(Target.Work)] public string work = "";

    /// <summary>Id of the word beside the tool's sign.</summary>
    public string work_hint = "";
    [Names(Target.Script)] public string attached_script = "";
    public bool need_unlock_work;
    [Names(Target.Group)][Content] private List<string> _object_groups = [];
    [Names(Target.Group)][Content] private List<string> _affected_object_groups = [];
    public DropPoint drop_point;
    public bool has_craft;
    public float damage_factor;
    public GameRes set_param_after_hp_0 = new();
    public GameRes add_param_after_hp_0 = new();
    public GameRes set_param_after_hp_0_end = new();
    public GameRes add_player_param_after_hp_0 = new();
    public SmartExpression add_player_param_after_hp_0_k = new();

    /// <summary>The zone that a build desk builds in.</summary>
    [Names(Target.Zone)] public string zone_id = "";
    public GameRes totem_params = new();
    public float totem_radius;
    public SmartExpression quality = new();
    public float quality_multiplier;

    /// <summary>As texts name it: "(faith)".</summary>
    public string overrode_quality_icon = "";
    public bool has_overrode_quality_icon;
    public bool ignore_counting_at_zone;
    [Names(Target.Item)] public List<string> can_insert_items = [];
    public List<CustomItemInsertion> custom_insertions = [];
    public int can_insert_items_limit;

    /// <summary>One of each of these kinds goes in; for objects without a list of items.</summary>
    public List<ItemDefinition.ItemType> can_insert_types = [];

    /// <summary>Only what can be served may be laid into his larder.</summary>
    public bool is_barman;

    /// <summary>Only bodies that don't work any more.</summary>
    public bool refuses_workers;

    /// <summary>The custom tag of the object that receives what is made here.</summary>
    public string products_go_to_tag = "";

    /// <summary>Whoever receives everything that is made or stored from here, in place of the zone's stores.</summary>
    [Names(Target.Object)] public string products_go_to = "";

    /// <summary>The class of the window that opens on use, if that isn't chosen by the crafts.</summary>
    [Names(Target.Window)] public string window = "";

    /// <summary>What a labourer makes who is put here.</summary>
    [Names(Target.Craft)] public string worker_craft = "";

    /// <summary>Whoever lies on it is seen.</summary>
    public bool shows_guest;

    /// <summary>The share of guests that are hurt by what is done here.</summary>
    public float least_damage_chance;
    public float most_damage_chance;

    /// <summary>What the object does to the decay of the items in it.</summary>
    public float durability_modificator;
    [Names(Target.ProductType)] public List<string> res_product_types = [];
    public string craft_preset = "";
    public int voice_id;
    [Names(Target.Music)] public string ovr_music = "";
    [Names(Target.Sprite)] public string custom_interaction_icon = "";
    [Names(Target.Sound)] public string work_sfx = "";
    [Names(Target.Sound)] public string work_end_sfx = "";
    public float mass;
    public float drag;
    public float armor;

    /// <summary>The character stands in the list of known ones.</summary>
    public bool npc_in_list;
    public bool check_only_interactions;
    [Names(Target.Object)] public string npc_alias = "";
    [Names(Target.Sprite)] public string custom_head_spr = "";
    public int filter_craft_subtype;
    [Names(Target.Sprite)] public string custom_icon = "";
    [Names(Target.Item)] public List<string> additional_header_items = [];
    public bool can_belong_to_zone = true;
    public bool interactive_in_tutorial = true;
    public HintPos hint_pos;
    [Names(Target.Sprite)] public string day_icon = "";
    public int sort_n = 99999;
    [Names(Target.Sound)] public string drop_sound = "";
    public bool dont_restore_last_craft;
    [Names(Target.Zone)] public List<string> additional_worldzone_inventories = [];
    public int multi_inventory_priority = 100;

    /// <summary>Never switched off far from the camera.</summary>
    public bool always_active;
    [Names(Target.Sound)] public string craft_start_sound = "";
    public string anim_on_craft_start = "";
    public string anim_on_craft_finish = "";

    private List<ObjectGroupDefinition?>? _object_group_links;
    private List<ObjectGroupDefinition?>? _affected_object_group_links;

    public float acceleration => res.Get(ACCELERATION);
    public bool accelerate_always => res.Get(ACCELERATE_ALWAYS) > 0;
    public float friction => res.Get(FRICTION);
    public float kick_speed => res.Get(KICK_SPEED);
    public float kick_friction => res.Get(KICK_FRICTION);

    public float Damage(int i) => res.Get(damage_names[i]);

    public float Damage(DamageType dmg_type) => Damage((int)dmg_type);

    public bool IsCharacter() => IsMob() || IsNPC();

    public bool IsMob() => type == ObjType.Mob;

    public bool IsNPC() => type == ObjType.NPC;

    public bool IsPorterStation() => type == ObjType.PorterStation;

    public bool IsTotem() => !totem_radius.EqualsTo(0);

    public bool IsRelationVisible() => npc_alias != "" || (IsNPC() && npc_in_list);

    public bool DoesBelongToGroup(string group_id) => _object_groups.Contains(group_id);

    public bool HasObjectGroupWithID(string obj_group_id) => object_groups.Exists(group => group?.id == obj_group_id);

    /// <summary>One entry for each group id; null where there is no such group.</summary>
    public List<ObjectGroupDefinition?> object_groups => _object_group_links ??= FindGroups(_object_groups);

    public List<ObjectGroupDefinition?> affected_object_groups =>
        _affected_object_group_links ??= FindGroups(_affected_object_groups);

    private static readonly string[] damage_names =
        [.. Enumerable.Range(0, MAX_DAMAGE_TYPES).Select(i => $"{DAMAGE}_{i}")];

    private static List<ObjectGroupDefinition?> FindGroups(List<string> ids) =>
        ids.ConvertAll(GameBalance.me.GetData<ObjectGroupDefinition>);
}
