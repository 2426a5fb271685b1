using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// Stools stand around the inn's tables, wherever the player puts those; without a table they are gone. Each child holds
/// the places at one table and lies where that stood at first.
/// </summary>
public sealed class InnStools : Behaviour, IBelongings
{
    private const string TABLE = "tavern_table";
    private const string INN = "players_tavern";

    /// <summary>Which stools a table has, counted from 1. It remembers them over a save.</summary>
    private const string ITS_STOOLS = "stools";

    /// <summary>A table that was put up again stands by the cells, not quite where it had stood.</summary>
    private const float ITS_OWN_PLACE = 0.5f * SnorvConsts.GRID_SIZE;

    private static readonly Vector2 _seat = new Vector2(0.35f, 0.2f) * SnorvConsts.GRID_SIZE;

    private readonly List<Set> _sets = [];
    private readonly List<Collider> _obstacles = [];
    private readonly List<Vector2> _taken = [];
    private readonly BuildWays _ways = new();
    private bool _was_building;
    private WorldZone? _inn;

    /// <summary>What stands at one table.</summary>
    private sealed class Set(Node node, int number)
    {
        public readonly Node node = node;
        public readonly int number = number;
        public readonly Vector2 home = node.Position;
        public WorldGameObject? table;

        public bool has_table => table != null && !table!.is_removed;
        public bool has_moved => has_table && !StandsAt(node.Position);

        /// <summary>The table was never touched.</summary>
        public bool is_at_home => has_table && StandsAt(home);

        private bool StandsAt(Vector2 place) => Vector2.Distance(table!.pos, place) < 1;
    }

    private WorldZone? inn => _inn.Alive() ?? (_inn = WorldZone.GetZoneByID(INN, null_is_error: false));

    public WorldGameObject? FindOwner(Node stool) => _sets.Find(set => stool.IsBelow(set.node))?.table;

    /// <summary>Every table takes the stools that were its own, and then whatever others are left.</summary>
    public void Arrange()
    {
        var tables = WorldMap.GetWorldGameObjectsByObjId(TABLE);
        foreach (var set in _sets) if (!tables.Remove(set.table!)) set.table = null;
        foreach (var set in _sets) if (!set.has_table) Take(set, tables, tables.Find(table => table.GetParamInt(ITS_STOOLS) == set.number));
        foreach (var reach in (ReadOnlySpan<float>)[ITS_OWN_PLACE, float.MaxValue])
            foreach (var set in _sets) if (!set.has_table) Take(set, tables, FindNearest(set.home, tables, reach));
        foreach (var set in _sets) Follow(set);
        FindObstacles();
        foreach (var set in _sets.OrderBy(static set => !set.is_at_home)) PutUp(set);
    }

    protected override void OnWake()
    {
        foreach (var child in Node.Children) _sets.Add(new Set(child, _sets.Count + 1));
    }

    protected override void OnUpdate()
    {
        if (!MainGame.game_started || (!HasBuilt() && !HasChanged())) return;
        Arrange();
        MainGame.me.save.players_tavern_engine.SeatEverybody();
    }

    /// <summary>Whatever it was may stand where a stool did.</summary>
    private bool HasBuilt()
    {
        var was_building = _was_building;
        _was_building = MainGame.me.build_mode_logics.IsBuilding();
        return was_building && !_was_building;
    }

    private bool HasChanged()
    {
        var (at_tables, is_any_left) = (0, false);
        foreach (var set in _sets)
        {
            if (set.has_moved || (set.table is not null && !set.has_table)) return true;
            if (set.has_table) at_tables++;
            else is_any_left = true;
        }
        return is_any_left && CountTables() > at_tables;
    }

    private int CountTables()
    {
        var count = 0;
        if (inn is { } room) foreach (var wgo in room.GetZoneWGOs()) if (wgo != null && wgo is { obj_id: TABLE, is_removed: false }) count++;
        return count;
    }

    private static WorldGameObject? FindNearest(Vector2 home, List<WorldGameObject> tables, float reach) =>
        tables.MinBy(table => Vector2.Distance(table.pos, home)) is { } nearest && Vector2.Distance(nearest.pos, home) <= reach ? nearest : null;

    private static void Take(Set set, List<WorldGameObject> tables, WorldGameObject? table)
    {
        if (table is null) return;
        set.table = table;
        table.SetParam(ITS_STOOLS, set.number);
        tables.Remove(table);
    }

    private static void Follow(Set set)
    {
        set.node.Position = set.has_table ? set.table!.pos : set.home;
        // Elsewhere nobody has asked whether a stool would wall somebody in: there it can be pushed aside.
        foreach (var stool in set.node.GetAllBelow<Collider>(inactiveToo: true)) stool.Enabled = set.is_at_home;
    }

    private void FindObstacles()
    {
        _taken.Clear();
        _obstacles.Clear();
        if (inn is not { } room) return;
        BuildObstacles.Find(room.GetBounds(), null, obstacle =>
        {
            if (obstacle.Node.Layer != SnorvConsts.BUILD_COLLIDERS_LAYER && obstacle.Node.GetAbove<InnStools>() is null) _obstacles.Add(obstacle);
        });
        AStarTools.UpdateAstarBounds(room.GetBounds());
        if (WorldMap.GetGDPointByGDTag(PlayersTavernEngine.DOOR) is { } door) _ways.Look(room.GetBounds(), door.Node.Position);
    }

    private void PutUp(Set set)
    {
        foreach (var place in set.node.GetAllBelow<GDPoint>(inactiveToo: true))
        {
            place.ResetPos();
            var is_there = set.is_at_home || (set.has_table && HasRoom(place.Node.Position));
            if (is_there) _taken.Add(place.Node.Position);
            place.Node.SetActive(is_there);
        }
        ChunkManager.RecalcAStarBounds(Rect.Around(set.home, new Vector2(3 * SnorvConsts.GRID_SIZE)));
    }

    /// <summary>Nothing stands there, and one gets there from the door.</summary>
    private bool HasRoom(Vector2 place)
    {
        var seat = SeatAt(place);
        return !_obstacles.Exists(obstacle => obstacle.OverlapsBox(seat)) && !_taken.Exists(other => seat.Overlaps(SeatAt(other)))
            && _ways.CanReachSeat(place);
    }

    private static Rect SeatAt(Vector2 place) => Rect.Around(place + new Vector2(0, _seat.Y / 2), _seat);
}
