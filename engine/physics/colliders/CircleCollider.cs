/*
 * Gives the base class one disc around the node's origin; a negative radius counts as positive.
 */
using System.Numerics;

namespace Hollowmere.Engine;

public sealed class CircleCollider : Collider
{
    private float radius = 0.5f;

    [Content] public float Radius { get => radius; set => Change(ref radius, value); }

    internal override void Describe(List<Piece> parts) => parts.Add(Piece.Circle(Vector2.Zero, MathF.Abs(radius)));
}
