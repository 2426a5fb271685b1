using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

// Who comes next, and where there is room for him.
public static partial class RefugeesCampEngine
{
    private const string TENT = "refuee_camp_tent";
    [Names(Target.Item)] private const string PLACE_AVAILABLE = "refugee_tent_place_available_item";
    [Names(Target.Item)] private const string PLACE_BUSY = "refugee_tent_place_busy_item";

    private const string SECOND = "_too";

    private static readonly Vector2 _before_a_tent = new(0, -0.55f), _beside_the_first = new(0.9f, -0.55f);

    /// <summary>The homes of the tents that are built later, each with the path and the things that appear with its tent.</summary>
    private static readonly (string Home, string Road, string Things)[] _later_homes =
    [
        ("gd_refugee_camp_wp_home_4", "gd_refugees_road_add_tent_1", "gd_refugee_stage_2_tent_4"),
        ("gd_refugee_camp_wp_home_5", "gd_refugees_road_add_tent_2", "gd_refugee_stage_2_tent_5"),
        ("gd_refugee_camp_wp_home_6", "gd_refugees_road_add_tent_3", "gd_refugee_stage_2_tent_6"),
        ("gd_refugee_camp_wp_home_7", "gd_refugees_road_add_tent_4", "gd_refugee_stage_2_tent_7"),
    ];

    public static RefugeeInfo? GetNextRefugeeInfoToSpawn()
    {
        if (camp.refugee_to_spawn_ordered_list is not [var next, ..])
        {
            Log.Error("No refugee for spawn");
            return null;
        }
        camp.refugee_to_spawn_ordered_list.RemoveAt(0);
        camp.refugee_already_spawned_list.Add(next);
        return next;
    }

    /// <summary>Nobody has called him. If he is the last one, nobody can be called any more, either.</summary>
    public static WorldGameObject? SpawnNextRefugeeAtTransform(Node transform, string? home_point_gd_tag)
    {
        var made = Arrive(transform, home_point_gd_tag);
        RecallWord();
        return made;
    }

    /// <summary>Word that finds nobody on the road comes back with its bread.</summary>
    public static void RecallWord()
    {
        if (camp.refugee_to_spawn_ordered_list.Count > 0) return;
        foreach (var tent in FindTents()) if (tent.components.craft is { is_crafting: true } call) call.Cancel();
    }

    private static WorldGameObject? Arrive(Node transform, string? home_point_gd_tag)
    {
        if (GetNextRefugeeInfoToSpawn() is not { } info)
        {
            Log.Error("There is no refugee for spawn");
            return null;
        }
        var made = WorldMap.SpawnWGO(MainGame.me.world_root, info.obj_id, transform.Position3);
        made.custom_tag = info.custom_tag;
        var home = FindPlaceAt(home_point_gd_tag ?? "");
        AddRefugee(made).home_gd_point_tag = home;
        Log.Info($"Spawned refugee: {made}, with home gd point tag: {home}");
        return made;
    }

    /// <summary>Two share a tent, but not the place before it. Who finds none there goes to the neighbours.</summary>
    private static string FindPlaceAt(string home)
    {
        var own = WorldMap.GetGDPointByGDTag(home, log_if_null: false);
        IEnumerable<string> homes = [home, .. _later_homes.Select(static later => later.Home).OrderBy(other => GDPoint.Distance(own, WorldMap.GetGDPointByGDTag(other, log_if_null: false)))];
        return homes.SelectMany(static place => (string[])[place, place + SECOND])
            .FirstOrDefault(static place => !camp.active_refugee_list.Exists(refugee => refugee.home_gd_point_tag == place) && WorldMap.GetGDPointByGDTag(place, log_if_null: false) is not null) ?? home;
    }

    /// <summary>Into the tent that has just called somebody. Without a free place nobody comes, and whose turn it is stays so.</summary>
    public static WorldGameObject? SpawnNextRefugeeAtTransformFromCraft(Node transform) =>
        GetVacantTentForRefugee() is { } tent ? Arrive(transform, GetHomeGDPointForTent(tent)) : null;

    public static Refugee AddRefugee(WorldGameObject world_game_object)
    {
        var refugee = new Refugee(world_game_object);
        camp.active_refugee_list.Add(refugee);
        return refugee;
    }

    /// <summary>A new tent has as many free places as beds.</summary>
    public static void AddItemsOnTentAppear(WorldGameObject tent_object)
    {
        if (tent_object.obj_def is { can_insert_items_limit: > 0 and var places }) tent_object.data.AddItem(PLACE_AVAILABLE, places);
    }

    /// <summary>The one place that is neither free nor taken: it has been offered to somebody. From now on it is taken.</summary>
    public static WorldGameObject? GetVacantTentForRefugee()
    {
        var offered = FindTents().FindAll(static tent => CountOffered(tent) > 0);
        if (offered.Count != 1) Log.Error($"Found vacant tents count: {offered.Count}");
        if (offered is not [var found, ..]) return null;
        if (CountOffered(found) is not 1 and var places) Log.Error($"Wrong vacant places count in tent: {places}");
        Log.Info($"Vacant tent obj id place:{found.obj_id}");
        found.data.AddItem(PLACE_BUSY, 1);
        return found;
    }

    public static string GetHomeGDPointForTent(WorldGameObject? tent_object)
    {
        if (tent_object.Alive() is not { } tent || FindHome(tent) is not { } nearest) return "";
        Log.Info($"nearest gd point with tag: {nearest.gd_tag}, and distance: {Vector2.Distance(nearest.Node.Position, tent.pos)}");
        return nearest.gd_tag;
    }

    /// <summary>The one that has been moved before it, or else the nearest that no tent has which was built before: each has its own path.</summary>
    private static GDPoint? FindHome(WorldGameObject tent)
    {
        var free = _later_homes.Select(static later => WorldMap.GetGDPointByGDTag(later.Home)).OfType<GDPoint>().ToList();
        GDPoint? nearest = null;
        foreach (var next in FindTents().Where(other => other.unique_id < tent.unique_id).OrderBy(static other => other.unique_id).Append(tent))
        {
            nearest = free.Find(point => Vector2.Distance(point.Node.Position, BeforeTent(next)) < 1) ?? free.MinBy(point => Vector2.Distance(point.Node.Position, next.pos)) ?? nearest;
            free.Remove(nearest!);
        }
        return nearest;
    }

    /// <summary>A tent stands where the keeper has put it up, and home is before it. The save knows only the tents, so this is done whenever a game begins, too.</summary>
    internal static void MoveHomesBeforeTents()
    {
        foreach (var (tent, home) in FindTents().ConvertAll(static tent => (tent, FindHome(tent))))
        {
            if (home == null) continue;
            home.Node.Position = BeforeTent(tent);
            if (WorldMap.GetGDPointByGDTag(home.gd_tag + SECOND, log_if_null: false) is { } second) second.Node.Position = tent.pos + (_beside_the_first * SnorvConsts.GRID_SIZE);
        }
    }

    private static Vector2 BeforeTent(WorldGameObject tent) => tent.pos + (_before_a_tent * SnorvConsts.GRID_SIZE);

    private static List<WorldGameObject> FindTents() => WorldMap.GetWorldGameObjectsByCustomTag(TENT, log_if_not_found: false) ?? [];

    /// <summary>In older games neighbours could have one path, and one place, between them.</summary>
    public static void PartNeighbours()
    {
        foreach (var tent in FindTents()) PlaceRoadAndAuxiliaryForTent(tent);
        foreach (var refugee in camp.active_refugee_list)
            if (camp.active_refugee_list.Exists(other => other != refugee && other.home_gd_point_tag == refugee.home_gd_point_tag)) refugee.home_gd_point_tag = FindPlaceAt(refugee.home_gd_point_tag);
    }

    public static void PlaceRoadAndAuxiliaryForTent(WorldGameObject tent_wgo)
    {
        var home = GetHomeGDPointForTent(tent_wgo);
        foreach (var later in _later_homes)
        {
            if (later.Home != home) continue;
            EnableGDPoint(later.Road);
            EnableGDPoint(later.Things);
        }
        MoveHomesBeforeTents();
    }

    public static void EnableGDPoint(string gd_point_tag_to_enable)
    {
        if (WorldMap.GetGDPointByGDTag(gd_point_tag_to_enable, log_if_null: true, skip_disabled: true) is not { } point)
        {
            Log.Error($"GD Point not found by gd tag: {gd_point_tag_to_enable}");
            return;
        }
        point.Node.SetActive(true);
        foreach (var sorted in point.Node.GetAllBelow<RoundAndSortComponent>(inactiveToo: true)) sorted.DoUpdateStuff(true);
    }

    public static string GetRefugeesHomeGDTag(WorldGameObject refugee_object)
    {
        if (camp.active_refugee_list.Find(refugee => refugee.world_game_object == refugee_object) is { } known) return known.home_gd_point_tag;
        Log.Error($"Refugee object not found list: {refugee_object}");
        return "";
    }

    public static List<WorldGameObject> GetSpawnedRefugeeList() =>
        camp.active_refugee_list.ConvertAll(static refugee => refugee.world_game_object).FindAll(static wgo => wgo is not null)!;

    private static int CountOffered(WorldGameObject tent) =>
        (tent.obj_def?.can_insert_items_limit ?? 0) - tent.data.GetItemsCount(PLACE_AVAILABLE) - tent.data.GetItemsCount(PLACE_BUSY);
}
