using System.Numerics;

namespace Hollowmere.Engine;

/// <summary>Leads a scripted walker round whatever stands about, as a player's eyes would. Places are in tiles.</summary>
internal sealed class Wayfinder(Vector2 from, Vector2 goal)
{
    private const float Cell = 12, Radius = 15, Detour = 6, Reach = 0.8f, Passed = 0.25f;

    private readonly List<Vector2> points = Find(from * Physics.Tile, goal * Physics.Tile);
    private int next;

    /// <summary>Where to go from here.</summary>
    public Vector2 Next(Vector2 at)
    {
        while (next < points.Count && Vector2.Distance(at, points[next] / Physics.Tile) < Passed) next++;
        return next < points.Count ? points[next] / Physics.Tile : goal;
    }

    private static List<Vector2> Find(Vector2 from, Vector2 goal)
    {
        var area = Rect.Between(Vector2.Min(from, goal), Vector2.Max(from, goal)).Grow(Detour * Physics.Tile);
        var grid = new ObstacleGrid(area.Min, Cell, (int)(area.Width / Cell), (int)(area.Height / Cell)) { Radius = Radius, Layers = 1 };
        grid.Refresh();
        using var ground = new PathGround(grid);
        return PathSearch.Find(ground, from, goal, Reach * Physics.Tile) ?? [];
    }
}
