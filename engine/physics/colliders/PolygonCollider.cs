/*
 * Turns a free outline into convex pieces whenever the base class asks for them through Describe.
 * The points are cleaned first, then put in counter-clockwise order, then passed on whole or cut
 * up. An outline that crosses itself or has no area adds no piece.
 */
using nkast.Aether.Physics2D.Common;
using nkast.Aether.Physics2D.Common.Decomposition;
using Vector2 = System.Numerics.Vector2;

namespace Hollowmere.Engine;

/// <summary>Any outline that doesn't cross itself, in either direction. A hollow one is cut into convex parts.</summary>
public sealed class PolygonCollider : Collider
{
    private Vector2[] points = [];

    /// <summary>Set a new array to change the outline.</summary>
    [Content] public Vector2[] Points { get => points; set => Change(ref points, value); }

    internal override void Describe(List<Piece> parts)
    {
        var outline = Clean(points);
        // An empty array, the state before Points is set, adds nothing and logs nothing.
        if (outline.Count < 3 || outline.GetArea() == 0)
        {
            if (points.Length > 0) Log.Error($"{this}: {points.Length} points make no area.");
            return;
        }
        // Piece counts a point as inside when it lies left of each side, so clockwise corners
        // would enclose nothing.
        outline.ForceCounterClockWise();
        if (outline.IsConvex()) parts.Add(Make(outline));
        else if (outline.IsSimple()) foreach (var part in Triangulate.ConvexPartition(outline, TriangulationAlgorithm.Bayazit, false)) parts.Add(Make(part));
        else Log.Error($"{this}: the outline crosses itself.");
    }

    /// <summary>Without points that repeat their neighbour or lie on a straight side.</summary>
    private static Vertices Clean(Vector2[] points)
    {
        var kept = new List<Vector2>();
        foreach (var p in points) if (kept.Count == 0 || kept[^1] != p) kept.Add(p);
        if (kept.Count > 1 && kept[0] == kept[^1]) kept.RemoveAt(kept.Count - 1);
        // Going backwards keeps the remaining indices valid after a removal.
        for (int i = kept.Count - 1; i >= 0 && kept.Count > 2; i--)
        {
            var (before, here, after) = (kept[(i + kept.Count - 1) % kept.Count], kept[i], kept[(i + 1) % kept.Count]);
            var (a, b) = (here - before, after - here);
            // Measured against both lengths, so the size of the outline doesn't matter: (1,0)
            // between (0,0) and (2,0) gives 0 and goes.
            if (MathF.Abs(Segments.Cross(a, b)) < 1e-5f * a.Length() * b.Length()) kept.RemoveAt(i);
        }
        return new(kept.Select(p => new nkast.Aether.Physics2D.Common.Vector2(p.X, p.Y)));
    }

    private static Piece Make(Vertices part) => new([.. part.Select(p => new Vector2(p.X, p.Y))], 0);
}
