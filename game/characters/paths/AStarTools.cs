using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// The ground of all walkers: a coarse one of the whole world, which follows every change, and a fine one for the player,
/// laid around each of his walks.
/// </summary>
public static class AStarTools
{
    public const int SMALL_ASTAR_NODE_SIZE = 8;

    /// <summary>In cells of the player's ground.</summary>
    public const float SMALL_ASTAR_PLAYER_DIAMETER = 3.4f;

    /// <summary>How far from a thing one stops who is sent to its middle.</summary>
    public const float REACH = SnorvConsts.GRID_SIZE;

    private const int NODE_SIZE = 24;
    private const float WALKERS_RADIUS = 18;
    private const int MARGIN_NODES = 25;
    private const float WORLDS_MARGIN = 6 * SnorvConsts.GRID_SIZE;

    public static ObstacleGrid world_ground { get; private set; } = new(Vector2.Zero, NODE_SIZE, 1, 1);
    private static SleepingObstacles? _sleeping;

    public static ObstacleGrid players_ground { get; private set; } = new(Vector2.Zero, SMALL_ASTAR_NODE_SIZE, 1, 1);

    public static void InitialAstarScan() => GDPointGraph.me.Scan();

    /// <summary>Measures the world and looks at all of it.</summary>
    public static void Rescan()
    {
        if (MainGame.me?.world_root.Alive() is not { } root) return;
        Rect? area = null;
        foreach (var collider in root.GetAllBelow<Collider>(inactiveToo: true))
            if (collider.Node.Layer == SnorvConsts.DEFAULT_LAYER && !collider.IsTrigger) area = Add(area, collider.Bounds);
        foreach (var wgo in root.GetAllBelow<WorldGameObject>(inactiveToo: true)) area = Add(area, Rect.Around(wgo.Node.Position, Vector2.Zero));
        foreach (var point in root.GetAllBelow<GDPoint>(inactiveToo: true)) area = Add(area, Rect.Around(point.Node.Position, Vector2.Zero));
        if (area is not { } world) return;
        world_ground = Lay(world.Grow(WORLDS_MARGIN), NODE_SIZE, WALKERS_RADIUS);
        _sleeping = new SleepingObstacles(root);
        _sleeping.AddTo(world_ground, world_ground.Area);
    }

    /// <summary>Something was built, taken away or switched on there.</summary>
    public static void UpdateAstarBounds(Rect bounds)
    {
        world_ground.Refresh(bounds);
        _sleeping?.AddTo(world_ground, bounds);
    }

    public static void UpdateAstarBounds(Vector2 from, Vector2 to) =>
        UpdateAstarBounds(Rect.Between(Vector2.Min(from, to), Vector2.Max(from, to)).Grow(SnorvConsts.GRID_SIZE));

    /// <summary>A square of some tiles around a place.</summary>
    public static void RescanTile(Vector2 position, int size) => UpdateAstarBounds(Rect.Around(position, new(size * SnorvConsts.GRID_SIZE)));

    /// <summary>Changes are taken over as they come.</summary>
    public static void FlushGraphUpdates()
    {
    }

    public static void RefreshPlayerGraph(Vector2 from, Vector2 to)
    {
        const float lattice = 2 * SMALL_ASTAR_NODE_SIZE;
        var center = (from + to) / 2 / lattice;
        var size = (Vector2.Abs(from - to) + new Vector2(MARGIN_NODES * SMALL_ASTAR_NODE_SIZE)) / lattice;
        players_ground = Lay(
            Rect.Around(new Vector2(MathF.Round(center.X), MathF.Round(center.Y)) * lattice, new Vector2(MathF.Ceiling(size.X), MathF.Ceiling(size.Y)) * lattice),
            SMALL_ASTAR_NODE_SIZE, SMALL_ASTAR_PLAYER_DIAMETER * SMALL_ASTAR_NODE_SIZE / 2);
    }

    public static Vector2? NearestFree(Vector2 to, bool for_player)
    {
        if (for_player) RefreshPlayerGraph(to, to);
        using var ground = new PathGround(for_player ? players_ground : world_ground);
        return ground.NearestFree(to, REACH) is >= 0 and var cell ? ground.Center(cell) : null;
    }

    public static bool IsFreeBetween(Vector2 from, Vector2 to)
    {
        using var ground = new PathGround(world_ground);
        return ground.Sees(from, to);
    }

    private static Rect Add(in Rect? area, in Rect more) => area?.Union(more) ?? more;

    private static ObstacleGrid Lay(in Rect area, int node_size, float radius)
    {
        var ground = new ObstacleGrid(area.Min, node_size, (int)MathF.Ceiling(area.Width / node_size), (int)MathF.Ceiling(area.Height / node_size))
        {
            Radius = radius,
            Layers = SnorvConsts.WALLS_MASK,
        };
        ground.Refresh();
        return ground;
    }
}
