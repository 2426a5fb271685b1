using System.Numerics;

namespace Hollowmere.Engine;

/// <summary>A box whose two short sides are round. Half the shorter size is the radius.</summary>
public sealed class CapsuleCollider : Collider
{
    private Vector2 size = new(1, 2);

    [Content] public Vector2 Size { get => size; set => Change(ref size, value); }

    internal override void Describe(List<Piece> parts)
    {
        var full = Vector2.Abs(size);
        float radius = MathF.Min(full.X, full.Y) / 2;
        var reach = full / 2 - new Vector2(radius);
        parts.Add(reach == Vector2.Zero ? Piece.Circle(Vector2.Zero, radius) : new([-reach, reach], radius));
    }
}
