/*
 * Holds the record lists of the balance and loads them as one shared instance. The first use of me
 * runs LoadGameBalance, which asks Resources for the object; ContentForms has BalanceReader fill
 * it from the data files, and the caches are built after that. During the load a listener on the
 * log keeps the first error that concerns the data. Unload drops only the instance, so the next
 * use of me loads again.
 */
using System.Collections;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>All design values of the game. Loaded once, read by everyone, changed by nobody.</summary>
public sealed partial class GameBalance : GameBalanceBase
{
    /// <summary>
    /// Has two uses: the name under which ContentForms provides the balance, and the mark by which
    /// ListenForTrouble picks out errors about it.
    /// </summary>
    internal const string ASSET = "game_data";

    private static GameBalance? _instance;
    /// <summary>
    /// Outlives Unload, so that the next load can tell whether it was handed the same object again.
    /// </summary>
    private static GameBalance? _read_last;

    /// <summary>
    /// BalanceReader finds these lists by field name through reflection, so the names are the keys
    /// in the data files. Each has to stay a public instance field, and its type argument tells
    /// which record to create.
    /// </summary>
    public readonly List<JobDefinition> jobs_data = [];
    public readonly List<CharDefinition> chars_data = [];
    public readonly List<JobAtomDefinition> jobs_atom_data = [];
    public readonly List<LevelGrades> grade_levels = [];
    public readonly List<ObjectDefinition> objs_data = [];
    public readonly List<ItemDefinition> items_data = [];
    public readonly List<VendorDefinition> vendors_data = [];
    public readonly List<CraftDefinition> craft_data = [];
    public readonly List<ObjectCraftDefinition> craft_obj_data = [];
    public readonly List<ToolTypeDefinition> tools_data = [];
    public readonly List<AuraDefinition> auras_data = [];
    public readonly List<ObjectGroupDefinition> object_groups = [];
    public readonly List<QuestDefinition> quests_data = [];
    public readonly List<SpawnerDefinition> spawners_data = [];
    public readonly List<ProjectileDefinition> projectiles_data = [];
    public readonly List<BodyDefinition> bodies_data = [];
    public readonly List<GuestDefinition> guests_data = [];
    public readonly List<SoulDefinition> souls_data = [];
    public readonly List<GraveRequirement> grave_requirement_data = [];
    public readonly List<TechBranchDefinition> tech_branches_data = [];
    public readonly List<TechDefinition> techs_data = [];
    public readonly List<WorkDefinition> works_data = [];
    public readonly List<LogicDefinition> logics_data = [];
    public readonly List<ProductTypeDefinition> product_types_data = [];
    public readonly List<WorldZoneDefinition> world_zones_data = [];
    public readonly List<PerkDefinition> perks_data = [];
    public readonly List<ReservoirsDefinition> reservoirs_data = [];
    public readonly List<FishDefinition> fishes_data = [];
    public readonly List<BuffDefinition> buffs_data = [];
    public readonly List<PrayEventDefinition> pray_events_data = [];
    public readonly List<AchievementDefinition> achievements_data = [];
    public readonly List<WorkerDefinition> workers_data = [];
    public readonly List<TransportPathsDefinition> transport_paths = [];
    public readonly List<CutscenesDLCDefinition> cutscenes_data = [];
    public readonly List<TavernEventDefinition> tavern_events = [];

    /// <summary>Loads the balance on first use.</summary>
    public static GameBalance me
    {
        get
        {
            // After a failed load the instance is still null, so the next use tries again.
            if (_instance == null) LoadGameBalance();
            return _instance!;
        }
    }

    /// <summary>False also while the records are being read, when none can be looked up yet.</summary>
    public static bool is_loaded => _instance != null;

    /// <summary>The first line of the data that could not be read: a file is damaged, or another one that it leans on is missing.</summary>
    public static string? trouble { get; private set; }

    public static void LoadGameBalance()
    {
        // Taken now, because both are overwritten below.
        var (known, known_trouble) = (_read_last, trouble);
        trouble = null;
        Log.Written += ListenForTrouble;
        // Until this assignment _instance is null, and whatever used me during the read would
        // start another load. It is set before CreateCaches, so code called from there can use me.
        _instance = _read_last = Resources.Load<GameBalance>(ASSET);
        Log.Written -= ListenForTrouble;
        if (ReferenceEquals(known, _instance)) trouble = known_trouble;         // it was not read again
        if (_instance == null) Log.Error("Game data load failed");
        else _instance.CreateCaches();
    }

    private static void ListenForTrouble(string text, LogLevel level, string? stack)
    {
        if (level == LogLevel.Error && text.Contains(ASSET, StringComparison.Ordinal)) trouble ??= text;
    }

    public static void Unload() => _instance = null;

    /// <summary>
    /// GetData finds records only in lists that are named here. craft_data stands under five tabs
    /// and is registered five times; lookups take the first. The base constructor calls this, which
    /// works because field initialisers run before it; lists created in a constructor body would
    /// still be null.
    /// </summary>
    public override OrderedDictionary<string, IList> GetAllDataListsAndGoogleTabs() => new()
    {
        ["ProductType"] = product_types_data,
        ["Perks"] = perks_data,
        ["Items"] = items_data,
        ["Objects"] = objs_data,
        ["Buffs"] = buffs_data,
        ["Vendors"] = vendors_data,
        ["Craft"] = craft_data,
        ["Survey"] = craft_data,
        ["Mix Craft"] = craft_data,
        ["Alchemy Ingr"] = craft_data,
        ["Sermon"] = craft_data,
        ["Put_Remove"] = craft_obj_data,
        ["Tool Types"] = tools_data,
        ["Auras_Buffs"] = auras_data,
        ["Obj Groups"] = object_groups,
        ["Quests"] = quests_data,
        ["Bodies"] = bodies_data,
        ["Guests"] = guests_data,
        ["Souls"] = souls_data,
        ["Spawners"] = spawners_data,
        ["Projectiles"] = projectiles_data,
        ["Works"] = works_data,
        ["Logics"] = logics_data,
        ["TechBranches"] = tech_branches_data,
        ["Techs"] = techs_data,
        ["WorldZone"] = world_zones_data,
        ["Reservoirs"] = reservoirs_data,
        ["Fishes"] = fishes_data,
        ["PrayEvents"] = pray_events_data,
        ["Achievements"] = achievements_data,
        ["Workers"] = workers_data,
        ["TransportPaths"] = transport_paths,
        ["CutscenesDLC"] = cutscenes_data,
        ["Tavern Events"] = tavern_events,
    };
}
