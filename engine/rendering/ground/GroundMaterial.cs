using System.Numerics;
using System.Runtime.InteropServices;

namespace Hollowmere.Engine;

/// <summary>One material of a ground: where it is laid in tiles, and how deep each place lies within its free edges.</summary>
internal sealed class GroundMaterial
{
    /// <summary>How often the free edge is measured along a tile; between these points it is interpolated.</summary>
    public const int Fineness = 4;

    /// <summary>Depths beyond this many tiles, either way, are all the same.</summary>
    public const float Reach = 1;

    private readonly bool[,] laid;                      // by corner points
    private readonly float[,]? depths;                  // around its free edges only, from the point (left, low) on
    private readonly int left, low;
    private readonly Rect[] areas;

    public GroundMaterial(string name, int width, int height, List<GroundPatch> patches)
    {
        Name = name;
        Soft = patches.Exists(p => p.Soft);
        areas = [.. patches.Select(p => (p.Flows ? p.FlowingArea : p.Box).Grow(Reach))];
        laid = new bool[width + 1, height + 1];
        if (patches.Exists(p => p.Flows))
        {
            var flowing = patches.Where(p => p.Flows).Select(p => p.FlowingArea.Grow(Reach)).Aggregate((a, b) => a.Union(b));
            (left, low, int right, int top) = Points(flowing, (0, 0, width * Fineness, height * Fineness));
            depths = new float[Math.Max(right - left, 0) + 1, Math.Max(top - low, 0) + 1];
            MemoryMarshal.CreateSpan(ref depths[0, 0], depths.Length).Fill(-Reach);
        }
        foreach (var patch in patches)
        {
            if (patch.Flows) Flow(patch, depths!);
            for (int y = 0; y <= height; y++)
                for (int x = 0; x <= width; x++) laid[x, y] |= patch.InBox(new(x, y));
        }
    }

    /// <summary>Measures each stretch of the edge only where it is near, so that a large world with many paths is laid quickly.</summary>
    private void Flow(GroundPatch patch, float[,] depths)
    {
        float far = Reach + patch.Breadth;
        var here = Points(patch.FlowingArea.Grow(Reach), (left, low, left + depths.GetLength(0) - 1, low + depths.GetLength(1) - 1));
        if (here.Left > here.Right || here.Low > here.Top) return;
        var nearest = new float[here.Right - here.Left + 1, here.Top - here.Low + 1];
        MemoryMarshal.CreateSpan(ref nearest[0, 0], nearest.Length).Fill(far * far);
        foreach (var (a, b) in patch.Edge)
        {
            var near = Points(Rect.Between(Vector2.Min(a, b), Vector2.Max(a, b)).Grow(far), here);
            for (int x = near.Left; x <= near.Right; x++)
                for (int y = near.Low; y <= near.Top; y++)
                    nearest[x - here.Left, y - here.Low] = MathF.Min(nearest[x - here.Left, y - here.Low], Segments.DistanceSquared(new Vector2(x, y) / Fineness, a, b));
        }
        var crossings = new List<float>();
        for (int y = here.Low; y <= here.Top; y++)
        {
            patch.FindCrossings((float)y / Fineness, crossings);
            for (int x = here.Left; x <= here.Right; x++)
            {
                ref float depth = ref depths[x - left, y - low];
                depth = Math.Clamp(patch.Depth((float)x / Fineness, nearest[x - here.Left, y - here.Low], crossings), depth, Reach);
            }
        }
    }

    /// <summary>Those of some measured points that lie in an area.</summary>
    private static (int Left, int Low, int Right, int Top) Points(in Rect area, (int Left, int Low, int Right, int Top) among) => (
        Math.Max((int)(area.X * Fineness), among.Left), Math.Max((int)(area.Y * Fineness), among.Low),
        Math.Min((int)(area.Right * Fineness) + 1, among.Right), Math.Min((int)(area.Top * Fineness) + 1, among.Top));

    public string Name { get; }
    public bool Flows => depths != null;
    public bool Soft { get; }

    /// <summary>Nothing of it shows on a tile that is far from all its patches.</summary>
    public bool IsNear(in Rect tile)
    {
        foreach (ref readonly var area in areas.AsSpan()) if (area.Overlaps(tile)) return true;
        return false;
    }

    /// <summary>The tile's corners with this material: 1 upper left, 2 upper right, 4 lower right, 8 lower left.</summary>
    public int Mask(int x, int y) =>
        (laid[x, y + 1] ? 1 : 0) | (laid[x + 1, y + 1] ? 2 : 0) | (laid[x + 1, y] ? 4 : 0) | (laid[x, y] ? 8 : 0);

    public float DepthAt(Vector2 place) => DepthAt((int)MathF.Round(place.X * Fineness), (int)MathF.Round(place.Y * Fineness));

    public float DepthAt(int x, int y) =>
        depths != null && (uint)(x - left) < depths.GetLength(0) && (uint)(y - low) < depths.GetLength(1) ? depths[x - left, y - low] : -Reach;

    public bool Covers(Vector2 place) =>
        IsNear(Rect.Around(place, default)) && (DepthAt(place) > 0 || laid[(int)MathF.Round(place.X), (int)MathF.Round(place.Y)]);
}
