/*
 * Gives the base class one centred rectangle; a negative size counts as positive, which keeps the
 * corners counter-clockwise.
 */
using System.Numerics;

namespace Hollowmere.Engine;

public sealed class BoxCollider : Collider
{
    private Vector2 size = Vector2.One;

    [Content] public Vector2 Size { get => size; set => Change(ref size, value); }

    internal override void Describe(List<Piece> parts) => parts.Add(Piece.Box(Vector2.Zero, Vector2.Abs(size)));
}
