using System.Numerics;

namespace Hollowmere.Engine;

/// <summary>
/// A material over a part of the ground. Along a line it flows freely, with ragged edges; a box is laid in whole tiles,
/// whose edges the sprites bring with them.
/// </summary>
public sealed class GroundPatch
{
    /// <summary>As in the tiles' names: "path" is drawn with ground_path_....</summary>
    public string Material = "";

    public List<Vector2> Line = [];
    public float Wide = 1;
    public Rect Box;

    /// <summary>How far a point lies within the line's edge; negative outside.</summary>
    public float Depth(Vector2 point)
    {
        float nearest = float.MaxValue;
        for (int i = 0; i < Line.Count; i++) nearest = MathF.Min(nearest, Segments.DistanceSquared(point, Line[Math.Max(i - 1, 0)], Line[i]));
        return Wide / 2 - MathF.Sqrt(nearest);
    }

    public GroundPatch Moved(Vector2 by) =>
        new() { Material = Material, Wide = Wide, Line = [.. Line.Select(p => p + by)], Box = Box with { X = Box.X + by.X, Y = Box.Y + by.Y } };

    public bool InBox(Vector2 point) =>
        Box.Width > 0 && point.X >= Box.X && point.Y >= Box.Y && point.X <= Box.Right && point.Y <= Box.Top;
}
