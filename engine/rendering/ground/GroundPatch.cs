using System.Numerics;

namespace Hollowmere.Engine;

/// <summary>
/// A material over a part of the ground. Along a line and within an outline it flows freely, with ragged edges; a box is
/// laid in whole tiles, whose edges the sprites bring with them.
/// </summary>
public sealed class GroundPatch
{
    /// <summary>As in the tiles' names: "path" is drawn with ground_path_....</summary>
    public string Material = "";

    public List<Vector2> Line = [];
    public float Wide = 1;

    /// <summary>The corners of an area, in order. They are rounded.</summary>
    public List<Vector2> Outline = [];

    /// <summary>One turf passes into another: a broad, ragged border without grass along it. One such patch makes its whole material soft.</summary>
    public bool Soft;

    private Vector2[]? rounded;

    public Rect Box;

    public bool Flows => Line.Count > 0 || Outline.Count > 0;

    /// <summary>What the free edges run around.</summary>
    public Rect FlowingArea
    {
        get
        {
            var points = Outline.Count > 0 ? Outline : Line;
            var around = Rect.Around(points[0], default);
            foreach (var point in points) around = around.Union(Rect.Around(point, default));
            return Outline.Count > 0 ? around : around.Grow(Wide / 2);
        }
    }

    /// <summary>How far a point lies within the free edge; negative outside.</summary>
    public float Depth(Vector2 point)
    {
        if (Outline.Count > 0) return DepthInOutline(point);
        float nearest = float.MaxValue;
        for (int i = 0; i < Line.Count; i++) nearest = MathF.Min(nearest, Segments.DistanceSquared(point, Line[Math.Max(i - 1, 0)], Line[i]));
        return Wide / 2 - MathF.Sqrt(nearest);
    }

    private float DepthInOutline(Vector2 point)
    {
        var edge = rounded ??= Round(Round([.. Outline]));
        float nearest = float.MaxValue;
        bool inside = false;
        for (int i = 0; i < edge.Length; i++)
        {
            Vector2 a = edge[i], b = edge[(i + 1) % edge.Length];
            nearest = MathF.Min(nearest, Segments.DistanceSquared(point, a, b));
            if (a.Y > point.Y != b.Y > point.Y && point.X < a.X + (point.Y - a.Y) / (b.Y - a.Y) * (b.X - a.X)) inside = !inside;
        }
        return inside ? MathF.Sqrt(nearest) : -MathF.Sqrt(nearest);
    }

    /// <summary>Cuts each corner off, a little way from it.</summary>
    private static Vector2[] Round(Vector2[] corners)
    {
        var cut = new Vector2[corners.Length * 2];
        for (int i = 0; i < corners.Length; i++)
        {
            var (here, next) = (corners[i], corners[(i + 1) % corners.Length]);
            float share = MathF.Min(0.25f, 1.5f / Vector2.Distance(here, next));
            (cut[2 * i], cut[2 * i + 1]) = (Vector2.Lerp(here, next, share), Vector2.Lerp(here, next, 1 - share));
        }
        return cut;
    }

    public GroundPatch Moved(Vector2 by) =>
        new() { Material = Material, Wide = Wide, Soft = Soft, Line = [.. Line.Select(p => p + by)], Outline = [.. Outline.Select(p => p + by)], Box = Box with { X = Box.X + by.X, Y = Box.Y + by.Y } };

    public bool InBox(Vector2 point) =>
        Box.Width > 0 && point.X >= Box.X && point.Y >= Box.Y && point.X <= Box.Right && point.Y <= Box.Top;
}
