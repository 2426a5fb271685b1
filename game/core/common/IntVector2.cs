using System.Numerics;

namespace Hollowmere;

/// <summary>
/// A cell of an integer grid. A reference type on purpose: lists find the very same cell, <see cref="EqualsTo"/>
/// compares coordinates.
/// </summary>
public class IntVector2
{
    public int x;
    public int y;

    public IntVector2()
    {
    }

    public IntVector2(int x, int y)
    {
        this.x = x;
        this.y = y;
    }

    /// <summary>The nearest cell, halves to the even one.</summary>
    public IntVector2(Vector2 v) : this((int)Math.Round((double)v.X), (int)Math.Round((double)v.Y))
    {
    }

    public static IntVector2 operator +(IntVector2 left, IntVector2 right) => new(left.x + right.x, left.y + right.y);

    public IntVector2 Copy() => new(x, y);
    public Vector2 ToVector2() => new(x, y);
    public bool EqualsTo(IntVector2 v) => v.x == x && v.y == y;
    public override string ToString() => $"[{x}, {y}]";
}
