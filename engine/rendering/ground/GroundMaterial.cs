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
    private readonly float[,]? depths;
    private readonly Rect[] areas;

    public GroundMaterial(string name, int width, int height, List<GroundPatch> patches)
    {
        Name = name;
        Soft = patches.Exists(p => p.Soft);
        areas = [.. patches.Select(p => (p.Flows ? p.FlowingArea : p.Box).Grow(Reach))];
        laid = new bool[width + 1, height + 1];
        foreach (var patch in patches)
        {
            if (patch.Flows) Flow(patch, depths ??= NoDepths(width, height));
            for (int y = 0; y <= height; y++)
                for (int x = 0; x <= width; x++) laid[x, y] |= patch.InBox(new(x, y));
        }
    }

    private static float[,] NoDepths(int width, int height)
    {
        var none = new float[width * Fineness + 1, height * Fineness + 1];
        MemoryMarshal.CreateSpan(ref none[0, 0], none.Length).Fill(-Reach);
        return none;
    }

    /// <summary>Measures each stretch of the edge only where it is near, so that a large world with many paths is laid quickly.</summary>
    private static void Flow(GroundPatch patch, float[,] depths)
    {
        float far = Reach + patch.Breadth;
        var (left, low, right, top) = Points(patch.FlowingArea.Grow(Reach), depths);
        if (left > right || low > top) return;
        var nearest = new float[right - left + 1, top - low + 1];
        MemoryMarshal.CreateSpan(ref nearest[0, 0], nearest.Length).Fill(far * far);
        foreach (var (a, b) in patch.Edge)
        {
            var near = Points(Rect.Between(Vector2.Min(a, b), Vector2.Max(a, b)).Grow(far), depths);
            for (int x = Math.Max(near.Left, left); x <= Math.Min(near.Right, right); x++)
                for (int y = Math.Max(near.Low, low); y <= Math.Min(near.Top, top); y++)
                    nearest[x - left, y - low] = MathF.Min(nearest[x - left, y - low], Segments.DistanceSquared(new Vector2(x, y) / Fineness, a, b));
        }
        var crossings = new List<float>();
        for (int y = low; y <= top; y++)
        {
            patch.FindCrossings((float)y / Fineness, crossings);
            for (int x = left; x <= right; x++)
                depths[x, y] = Math.Clamp(patch.Depth((float)x / Fineness, nearest[x - left, y - low], crossings), depths[x, y], Reach);
        }
    }

    /// <summary>The measured points in an area.</summary>
    private static (int Left, int Low, int Right, int Top) Points(in Rect area, float[,] depths) => (
        Math.Max((int)(area.X * Fineness), 0), Math.Max((int)(area.Y * Fineness), 0),
        Math.Min((int)(area.Right * Fineness) + 1, depths.GetLength(0) - 1), Math.Min((int)(area.Top * Fineness) + 1, depths.GetLength(1) - 1));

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

    public float DepthAt(Vector2 place) =>
        depths is null ? -Reach : depths[(int)MathF.Round(place.X * Fineness), (int)MathF.Round(place.Y * Fineness)];

    public float DepthAt(int x, int y) => depths![x, y];

    public bool Covers(Vector2 place) =>
        IsNear(Rect.Around(place, default)) && (DepthAt(place) > 0 || laid[(int)MathF.Round(place.X), (int)MathF.Round(place.Y)]);
}
