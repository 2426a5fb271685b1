using System.Numerics;

namespace Hollowmere.Engine;

/// <summary>An upright rectangle from its lower left corner; y points up. In content: [x, y, width, height].</summary>
public readonly record struct Rect(float X, float Y, float Width, float Height)
{
    public float Right => X + Width;
    public float Top => Y + Height;
    public Vector2 Min => new(X, Y);
    public Vector2 Max => new(Right, Top);
    public Vector2 Size => new(Width, Height);
    public Vector2 Center => new(X + Width / 2, Y + Height / 2);

    public static Rect Around(Vector2 center, Vector2 size) => new(center.X - size.X / 2, center.Y - size.Y / 2, size.X, size.Y);
    public static Rect Between(Vector2 min, Vector2 max) => new(min.X, min.Y, max.X - min.X, max.Y - min.Y);

    /// <summary>The left and lower edges belong to the rectangle, the right and upper ones do not.</summary>
    public bool Contains(Vector2 p) => p.X >= X && p.Y >= Y && p.X < Right && p.Y < Top;

    /// <summary>All four edges belong to it here.</summary>
    public bool Covers(Vector2 p) => p.X >= X && p.Y >= Y && p.X <= Right && p.Y <= Top;

    public bool Overlaps(in Rect o) => X < o.Right && o.X < Right && Y < o.Top && o.Y < Top;

    public Rect Grow(float by) => new(X - by, Y - by, Width + 2 * by, Height + 2 * by);

    public Rect Union(in Rect o) => Between(Vector2.Min(Min, o.Min), Vector2.Max(Max, o.Max));

    public Rect Intersect(in Rect o)
    {
        var min = Vector2.Max(Min, o.Min);
        return Between(min, Vector2.Max(min, Vector2.Min(Max, o.Max)));
    }

    /// <summary>The upright rectangle around this one after it was moved, turned or scaled.</summary>
    public Rect Transform(in Matrix3x2 m)
    {
        var a = Vector2.Transform(Min, m);
        var b = Vector2.Transform(Max, m);
        var c = Vector2.Transform(new(X, Top), m);
        var d = Vector2.Transform(new(Right, Y), m);
        return Between(Vector2.Min(Vector2.Min(a, b), Vector2.Min(c, d)), Vector2.Max(Vector2.Max(a, b), Vector2.Max(c, d)));
    }
}
