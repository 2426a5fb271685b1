using System.Numerics;

namespace Hollowmere.Engine;

/// <summary>
/// Leads a scripted walker round whatever stands about, as a player's eyes would. Who is named goes round people, too:
/// most of them have gone on before he comes. Places are in tiles.
/// </summary>
internal sealed class Wayfinder(Vector2 from, Vector2 goal, Node? heldUp = null)
{
    private const float Cell = 12, Radius = 15, Detour = 6, Reach = 0.8f, Passed = 0.25f;

    private readonly List<Vector2> points = Find(from * Physics.Tile, goal * Physics.Tile, heldUp);
    private readonly List<Collider> onIt = [];
    private int next;

    /// <summary>Where to go from here.</summary>
    public Vector2 Next(Vector2 at)
    {
        while (next < points.Count && (Vector2.Distance(at, points[next] / Physics.Tile) < Passed || IsCovered(points[next]))) next++;
        return next < points.Count ? points[next] / Physics.Tile : goal;
    }

    /// <summary>What is far away sleeps, and has not been seen from there.</summary>
    private bool IsCovered(Vector2 point)
    {
        Physics.OverlapPoint(point, onIt, 1, triggers: false);
        return onIt.Exists(static one => one.Body is null);
    }

    private static List<Vector2> Find(Vector2 from, Vector2 goal, Node? heldUp)
    {
        var area = Rect.Between(Vector2.Min(from, goal), Vector2.Max(from, goal)).Grow(Detour * Physics.Tile);
        var grid = new ObstacleGrid(area.Min, Cell, (int)(area.Width / Cell), (int)(area.Height / Cell)) { Radius = Radius, Layers = 1 };
        grid.Refresh();
        if (heldUp is not null) AddPeople(grid, heldUp);
        using var ground = new PathGround(grid);
        return PathSearch.Find(ground, from, goal, Reach * Physics.Tile) ?? [];
    }

    /// <summary>With some distance, as he cuts corners.</summary>
    private static void AddPeople(ObstacleGrid grid, Node walker)
    {
        grid.Radius *= 2;
        var near = new List<Collider>();
        Physics.Search(grid.Area, near);
        foreach (var one in near)
            if (one is { Body: not null, IsTrigger: false } && !ReferenceEquals(one.Node, walker) && !one.Node.IsBelow(walker)) grid.Add(one);
    }
}
