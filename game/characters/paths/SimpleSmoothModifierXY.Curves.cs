/*
 * Holds two of the ways that Apply can choose. SmoothOffsetSimple builds a new list of edges in
 * each pass, with Shift deciding to which side a point moves. CurvedNonuniform lays one cubic over
 * each stretch and hands the direction at its end on to the next, so that the bends join. Both
 * return the very list they were given when the settings or the path leave them nothing to do.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

// The two ways that leave the line of the path: beside it, and in wide bends.
public sealed partial class SimpleSmoothModifierXY
{
    private const int MOST_OFFSET_PASSES = 12;
    private const float NO_LENGTH = 1e-5f;

    /// <summary>Cuts the corners again and again, each new edge a little farther out.</summary>
    public List<Vector3> SmoothOffsetSimple(List<Vector3> path)
    {
        if (path.Count <= 2 || iterations <= 0) return path;
        // Each pass turns n points into 2(n - 1), so the number nearly doubles: 3 points become 4,
        // 6, 10, and 4098 after twelve passes.
        if (iterations > MOST_OFFSET_PASSES)
        {
            Log.Warning("A very high iteration count was passed, won't let this one through");
            return path;
        }
        var edges = path;
        for (var pass = 0; pass < iterations; pass++)
        {
            var cut = new List<Vector3>(2 * edges.Count);
            for (var i = 0; i + 1 < edges.Count; i++)
            {
                var (from, to) = (edges[i], edges[i + 1]);
                // This is the edge's direction turned a quarter to the left: for an edge along +X
                // it points to +Y.
                var aside = Unit(new(from.Y - to.Y, to.X - from.X, 0)) * offset;
                // A corner is written twice, once as the end of one edge and once as the start of
                // the next, each moved by its own edge. The two ends of the path have no neighbour
                // there and stay in place.
                cut.Add(i > 0 ? Shift(from, to, edges[i - 1], from, aside) : from);
                cut.Add(i + 2 < edges.Count ? Shift(from, to, edges[i + 2], to, aside) : to);
            }
            edges = cut;
        }
        return edges;
    }

    public List<Vector3> CurvedNonuniform(List<Vector3> path)
    {
        if (maxSegmentLength <= 0)
        {
            Log.Warning("Max Segment Length is <= 0 which would cause DivByZero-exception or other nasty errors (avoid this)");
            return path;
        }
        if (path.Count < 2) return path;
        var curve = new List<Vector3>();
        var arriving = Unit(path[1] - path[0]);
        for (var i = 0; i + 1 < path.Count; i++)
        {
            var (from, to) = (path[i], path[i + 1]);
            var length = Vector3.Distance(from, to);
            // Repeated points would make t / length a division by zero. The direction of arrival
            // is kept for the next real stretch.
            if (length == 0) continue;
            // Subtracting the way back from the way on adds up both directions of travel: coming
            // along (1, 0) and leaving along (0, 1) gives (1, 1), shortened to length 1. The last
            // stretch has no way on and ends straight.
            var leaving = i + 2 < path.Count ? Unit(Unit(path[i + 2] - to) - Unit(from - to)) : Unit(to - from);
            for (float t = 0; t <= length; t += maxSegmentLength)
                curve.Add(GetPointOnCubic(from, to, arriving * length * factor, leaving * length * factor, t / length));
            arriving = leaving;
        }
        if (curve.Count == 0) return path;
        // The steps seldom hit the end exactly. With length 5 and steps of 2 the last sample lies
        // at 4, and is replaced by the true end.
        curve[^1] = path[^1];
        return curve;
    }

    /// <summary>
    /// Cubic Hermite form: t = 0 gives a, t = 1 gives b, and the tangents set direction and speed
    /// there.
    /// </summary>
    public static Vector3 GetPointOnCubic(Vector3 a, Vector3 b, Vector3 tan1, Vector3 tan2, float t)
    {
        float t2 = t * t, t3 = t2 * t;
        return (2 * t3 - 3 * t2 + 1) * a + (-2 * t3 + 3 * t2) * b + (t3 - 2 * t2 + t) * tan1 + (t3 - t2) * tan2;
    }

    /// <summary>Moves a point of an edge away from where the path comes from or goes to.</summary>
    private static Vector3 Shift(Vector3 from, Vector3 to, Vector3 neighbour, Vector3 point, Vector3 aside)
    {
        if (VectorMathXY.IsColinearXY(from, to, neighbour)) return point;
        // A neighbour on the right sends the point to the left, and the other way round, so the
        // corner moves outwards.
        return VectorMathXY.RightOrColinearXY(from, to, neighbour) ? point + aside : point - aside;
    }

    /// <summary>
    /// Too short a vector gives zero instead of a division by almost nothing.
    /// </summary>
    private static Vector3 Unit(Vector3 v) => v.Length() > NO_LENGTH ? v / v.Length() : Vector3.Zero;
}
