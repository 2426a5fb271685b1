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

    private (Vector2, Vector2)[]? edge;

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

    /// <summary>How far the free edge lies beside the line.</summary>
    internal float Breadth => Outline.Count > 0 ? 0 : Wide / 2;

    /// <summary>The stretches of the line, or of the rounded outline.</summary>
    internal (Vector2 From, Vector2 To)[] Edge => edge ??= Outline.Count > 0 ? Stretches(Round(Round([.. Outline])), closed: true) : Stretches([.. Line], closed: false);

    /// <summary>How far a point lies within the free edge; negative outside.</summary>
    public float Depth(Vector2 point)
    {
        float nearest = float.MaxValue;
        foreach (var (a, b) in Edge) nearest = MathF.Min(nearest, Segments.DistanceSquared(point, a, b));
        var crossings = new List<float>();
        FindCrossings(point.Y, crossings);
        return Depth(point.X, nearest, crossings);
    }

    /// <summary>The same for who knows the squared distance from the edge, and where the point's row crosses the outline.</summary>
    internal float Depth(float x, float nearest, List<float> crossings)
    {
        float away = MathF.Sqrt(nearest);
        if (Outline.Count == 0) return Breadth - away;
        bool inside = false;
        foreach (float crossing in crossings) inside ^= x < crossing;
        return inside ? away : -away;
    }

    internal void FindCrossings(float y, List<float> into)
    {
        into.Clear();
        if (Outline.Count == 0) return;
        foreach (var (a, b) in Edge) if (a.Y > y != b.Y > y) into.Add(a.X + (y - a.Y) / (b.Y - a.Y) * (b.X - a.X));
    }

    /// <summary>A line of one point is a stretch, too.</summary>
    private static (Vector2, Vector2)[] Stretches(Vector2[] points, bool closed) =>
        [.. points.Select((p, i) => (i == 0 && !closed ? p : points[(i + points.Length - 1) % points.Length], p))];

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

    public bool InBox(Vector2 point) => Box.Width > 0 && Box.Covers(point);
}
