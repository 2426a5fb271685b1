using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// The Patient Horse: who is there, and who has which place. PlayersTavernEngine.Places.cs hands places out, .Events.cs
/// clears the room for an evening, and .Sales.cs reckons.
/// </summary>
public partial class PlayersTavernEngine
{
    public const string IDLE_POINT_PREFIX = "players_tavern_idle_";
    public const string TAVERN_VISITOR_TAG = "npc_event_visitor";
    public const float VISITORS_RATIO = 0.6f;

    public string[] TAVERN_VISITORS =
    [
        "npc_tavern_visitor_1", "npc_tavern_visitor_2", "npc_tavern_visitor_3", "npc_tavern_visitor_4", "npc_tavern_visitor_5",
    ];

    public string[] ITEMS_SELLING_IN_TAVERN =
    [
        "cup_beer:1", "cup_beer:2", "cup_beer:3",
        "cup_mead:1", "cup_mead:2", "cup_mead:3",
        "bottle_red_vine:1", "bottle_red_vine:2", "bottle_red_vine:3",
        "bottle_booz_xxx",
    ];

    public List<int> available_idle_points = [];
    public List<long> visitors_unique_ids = [];
    public List<GDPointLock> locks = [];

    /// <summary>The visitors are off stage for an event.</summary>
    public bool visitors_temporarily_removed;

    [Runtime] public readonly List<WorldGameObject> visitors = [];

    /// <summary>A game saved in the middle of an evening, or while somebody came or went, goes on with everybody in his place.</summary>
    public void Init()
    {
        available_idle_points ??= [];
        visitors_unique_ids ??= [];
        locks ??= available_idle_points.ConvertAll(static num => new GDPointLock { num = num });
        FillVisitorsList();
        MainGame.me.world_root.Alive()?.GetBelow<InnStools>()?.Arrange();
        foreach (var visitor in visitors)
        {
            visitor.components.character.StopMovement();
            FindPlaceOf(visitor);
        }
        PlaceVisitorsBackAfterEvent();
        SeatEverybody();
        Log.Info($"Tavern Engine: initialized. available_idle_points={available_idle_points.Count}, visitors_unique_ids={visitors_unique_ids.Count}, locks={locks.Count}");
    }

    /// <summary>Whoever is gone for good leaves the list and frees his place.</summary>
    public void FillVisitorsList()
    {
        visitors.Clear();
        visitors_unique_ids.RemoveAll(id =>
        {
            if (WorldMap.GetWorldGameObjectByUniqueId(id, log_if_null: false) is not { is_removed: false } visitor) return true;
            visitors.Add(visitor);
            return false;
        });
        foreach (var place in locks) if (place.is_locked && !visitors_unique_ids.Contains(place.locker_unique_id)) Unlock(place);
        Log.Info($"Filled visitors list. Count={visitors.Count}");
    }

    public void AddNewVisitor(WorldGameObject? visitor_wgo)
    {
        if (!IsValid(visitor_wgo, nameof(AddNewVisitor))) return;
        visitors_unique_ids.Add(visitor_wgo!.unique_id);
        visitors.Add(visitor_wgo);
        Log.Info($"Tavern Engine: new visitor {visitor_wgo.obj_id}, unique_id={visitor_wgo.unique_id}");
    }

    public void RemoveVisitor(WorldGameObject? visitor_wgo)
    {
        if (!IsValid(visitor_wgo, nameof(RemoveVisitor))) return;
        var id = visitor_wgo!.unique_id;
        if (!visitors_unique_ids.Remove(id)) Log.Error($"RemoveVisitor error: not found unique_id {id}");
        visitors.RemoveAll(visitor => visitor == null || visitor.unique_id == id);
        if (locks.Find(place => place.locker_unique_id == id) is { } held) Unlock(held);
        else Log.Info($"Tavern Engine: visitor {id} had no place");
    }

    private static bool IsValid(WorldGameObject? visitor, string operation)
    {
        if (visitor.Alive() is { unique_id: >= 0 }) return true;
        Log.Error($"{operation} error: {(visitor.Alive() is null ? "visitor is null!" : "visitor_wgo.unique_id < 0")}");
        return false;
    }

    /// <summary>A place to stand, and who stands there.</summary>
    public partial class GDPointLock
    {
        public int num;

        /// <summary>-1 when free.</summary>
        public long locker_unique_id = -1;

        public bool is_locked => locker_unique_id > 0;
    }
}
