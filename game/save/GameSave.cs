using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// All that survives a save and a load. The running game reads and changes it in place. Fields are stored by name and a
/// file that lacks one leaves its default: never rename one, and give new ones a sensible value.
/// </summary>
public partial class GameSave
{
    private const int TOOLBAR_SLOTS = 4;

    /// <summary>The player's parameters and belongings.</summary>
    [Content] private Item _inventory = new();

    /// <summary>What he carries over his head.</summary>
    [Content] private Item? _overhead;

    public QuestSystem quests = new();
    public AchievementsSystem achievements = new();
    public int day = 1;
    public SerializableGameMap map = new();
    public CraftsInventory crafts = new();

    /// <summary>What the player may build.</summary>
    public CraftsInventory obj_crafts = new();

    public SavedDungeonsList dungeons = new();
    public SavedWorkersList workers = new();
    public List<string> unlocked_techs = [];
    public List<string> unlocked_crafts = [];

    /// <summary>Locked for good, whatever else unlocks them.</summary>
    public List<string> locked_crafts = [];

    public List<string> unlocked_works = [];
    public List<string> unlocked_phrases = [];
    public List<string> unlocked_perks = [];
    public List<string> black_list_of_phrases = [];
    public List<string> completed_one_time_crafts = [];
    public List<string> known_world_zones = [];

    /// <summary>Reservoir, throw distance and fish, joined by colons.</summary>
    public List<string> known_fishes = [];

    public List<string> known_fishes_clear = [];

    /// <summary>Reservoirs with a remembered bait, each beside its bait.</summary>
    public List<string> last_bait_reservoirs = [];

    public List<string> last_bait_baits = [];
    public List<string> revealed_techs = [];
    public List<string> visible_techs = [];
    public List<int> unlocked_tech_branches = [];
    public PlayersTavernEngine players_tavern_engine = new();
    public RefugeeCampData refugees_camp_data = new();

    /// <summary>Ids on the toolbar; null or "" where a slot is free.</summary>
    public string?[] equipped_items = new string?[TOOLBAR_SLOTS];

    public GameLogics game_logics = new();
    public int max_hp = 100;
    public int max_energy = 100;
    public int max_sanity = 100;
    public Vector3 player_position;
    public int dungeon_seed;

    /// <summary>The last number given to a world object.</summary>
    public long unique_id_iterator = 1;

    public bool has_global_craft_control;

    [Content] internal EnvironmentEngine.EnvironmentEngineData? _environment_engine_data;
    [Content] internal TimeOfDay.SerializedTimeOfDay? _serialized_time_of_day;

    public List<SavedDropItem> drops = [];

    /// <summary>Empty under the open sky.</summary>
    [Content] private string? _environment_preset = "";

    /// <summary>Remembered for a script, not beyond the session.</summary>
    private string? _stored_environment_preset = "";

    public List<PlayerBuff> buffs = [];
    public KnownNPCList known_npcs = new();
    public List<SavedGDPoint> gd_points = [];

    /// <summary>Version of the game that wrote the save, and the highest one that ever did.</summary>
    public float game_version = SnorvConsts.VERSION;

    public float max_version = SnorvConsts.VERSION;

    /// <summary>An item that lies on the ground.</summary>
    public struct SavedDropItem
    {
        public Item? res;
        public Vector3 pos;
        public string? zone_id;
    }
}
