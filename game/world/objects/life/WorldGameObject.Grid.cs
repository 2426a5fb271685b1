using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

// The cells that an object covers when something is built, and those that a totem reaches. Both come from the shapes of
// the colliders, not from physics, so that objects far from the camera count too.
public partial class WorldGameObject
{
    private const int CELL = BuildGrid.BUILD_GRID_SIZE;

    private static readonly List<Collider> _shapes = [];

    private readonly HashSet<(int x, int y)> _cells = [];

    /// <summary>Cell (x, y) lies around the world point (32x, 32y).</summary>
    public bool DoesIncludeGridPos(int x, int y) => _cells.Contains((x, y));

    public void RecalculateGridShape()
    {
        if (is_removed) return;
        ForceInitOptimizedColliders();
        _cells.Clear();
        Node.GetAllBelow(_shapes, inactiveToo: true);
        var has_plot = _shapes.Exists(static shape => shape.Node.Layer == SnorvConsts.BUILD_COLLIDERS_LAYER);
        foreach (var shape in _shapes) if (!BuildGrid.SkipCollider(shape, has_plot)) AddCells(shape);
        _shapes.Clear();
    }

    /// <summary>The covered cells, each as the way from the object to it.</summary>
    public void ReadBuildFootprint(List<Vector2> offsets)
    {
        RecalculateGridShape();
        offsets.Clear();
        foreach (var cell in _cells.OrderBy(static cell => cell.x).ThenBy(static cell => cell.y)) offsets.Add(new Vector2(cell.x, cell.y) * CELL - Node.Position);
    }

    /// <summary>Whether the object has a cell within the radius of this totem.</summary>
    public bool HasTotemInfluenceOnWGO(WorldGameObject o)
    {
        if (obj_def?.IsTotem() != true)
        {
            Log.Error("HasTotemInfluenceOnWGO must be called only on a totem");
            return false;
        }
        var (x, y) = ((int)MathF.Round(Node.Position.X / CELL), (int)MathF.Round(Node.Position.Y / CELL));
        var reach = obj_def.totem_radius * obj_def.totem_radius;
        foreach (var cell in o._cells) if ((cell.x - x) * (cell.x - x) + (cell.y - y) * (cell.y - y) <= reach) return true;
        return false;
    }

    public void ForceInitOptimizedColliders()
    {
        foreach (var collider in Node.GetAllBelow<OptimizedCollider2D>(inactiveToo: true)) collider.Init();
    }

    private void AddCells(Collider shape)
    {
        var bounds = shape.Bounds.Grow(CELL / 2);
        for (var x = (int)MathF.Floor(bounds.X / CELL); x <= MathF.Ceiling(bounds.Right / CELL); x++)
            for (var y = (int)MathF.Floor(bounds.Y / CELL); y <= MathF.Ceiling(bounds.Top / CELL); y++)
                if (shape.OverlapsBox(BuildGrid.TestBox(x, y))) _cells.Add((x, y));
    }
}
