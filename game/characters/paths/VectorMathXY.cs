/*
 * Answers questions of side and crossing for points whose z plays no part in the decision. The
 * side tests all compare the signed area from SignedTriangleAreaTimes2XY with a limit, and differ
 * in what they make of zero or nearly zero. The crossing methods all end in Cross, which gives the
 * place on each line as a share of its way, and they differ in whether they bound that share and
 * in what they return for parallel lines.
 */
using System.Numerics;

namespace Hollowmere;

/// <summary>Sides, lines and crossings in the plane of the world. z is only carried along.</summary>
public static partial class VectorMathXY
{
    private const float ALMOST_COLINEAR = 1e-7f;
    private const float ALMOST_PARALLEL = 1e-5f;

    public static float SqrDistanceXY(Vector3 a, Vector3 b) => (a.X - b.X) * (a.X - b.X) + (a.Y - b.Y) * (a.Y - b.Y);

    /// <summary>Above 0 when the three points turn to the left.</summary>
    public static float SignedTriangleAreaTimes2XY(Vector3 a, Vector3 b, Vector3 c) => (b.X - a.X) * (c.Y - a.Y) - (c.X - a.X) * (b.Y - a.Y);

    /// <summary>
    /// Points on the line don't count as right. With a (0, 0), b (1, 0) and p (0.5, -1) the area is
    /// -1, so p is on the right.
    /// </summary>
    public static bool RightXY(Vector3 a, Vector3 b, Vector3 p) => SignedTriangleAreaTimes2XY(a, b, p) < -float.Epsilon;

    /// <summary>
    /// Here a point exactly on the line counts as right, so test IsColinearXY first where that
    /// matters.
    /// </summary>
    public static bool RightOrColinearXY(Vector3 a, Vector3 b, Vector3 p) => SignedTriangleAreaTimes2XY(a, b, p) <= 0;

    public static bool IsClockwiseMarginXY(Vector3 a, Vector3 b, Vector3 c) => SignedTriangleAreaTimes2XY(a, b, c) <= float.Epsilon;

    public static bool IsClockwiseXY(Vector3 a, Vector3 b, Vector3 c) => SignedTriangleAreaTimes2XY(a, b, c) < 0;

    /// <summary>
    /// The limit applies to twice the area, not to a distance: the longer the line from a to b, the
    /// smaller the gap that still passes.
    /// </summary>
    public static bool IsColinearXY(Vector3 a, Vector3 b, Vector3 c) => SignedTriangleAreaTimes2XY(a, b, c) is >= -ALMOST_COLINEAR and <= ALMOST_COLINEAR;

    /// <summary>
    /// Touching ends count as crossing. Parallel segments give false, even when they overlap.
    /// </summary>
    public static bool SegmentsIntersectXY(Vector3 start1, Vector3 end1, Vector3 start2, Vector3 end2) =>
        Cross(start1, end1 - start1, start2, end2 - start2, out var f1, out var f2) && f1 is >= 0 and <= 1 && f2 is >= 0 and <= 1;

    /// <summary>How far along each line they cross, as a share of its length.</summary>
    public static bool LineIntersectionFactorXY(Vector3 start1, Vector3 end1, Vector3 start2, Vector3 end2, out float factor1, out float factor2)
    {
        var (way1, way2) = (end1 - start1, end2 - start2);
        // Stricter than Cross, which refuses only an area of exactly zero: nearly parallel lines
        // would give huge, unsteady factors. Both factors are 0 when this returns false.
        if (Math.Abs(way1.X * way2.Y - way1.Y * way2.X) > ALMOST_PARALLEL) return Cross(start1, way1, start2, way2, out factor1, out factor2);
        factor1 = factor2 = 0;
        return false;
    }

    /// <summary>
    /// Gives the factor of the first line, or -1 when the lines are parallel.
    /// </summary>
    public static float LineIntersectionFactorXY(Vector3 start1, Vector3 end1, Vector3 start2, Vector3 end2) =>
        Cross(start1, end1 - start1, start2, end2 - start2, out var factor, out _) ? factor : -1;

    public static Vector3 LineIntersectionPointXY(Vector3 start1, Vector3 end1, Vector3 start2, Vector3 end2, out bool intersects) =>
        LineDirIntersectionPointXY(start1, end1 - start1, start2, end2 - start2, out intersects);

    public static Vector3 LineIntersectionPointXY(Vector3 start1, Vector3 end1, Vector3 start2, Vector3 end2) =>
        LineIntersectionPointXY(start1, end1, start2, end2, out _);

    /// <summary>
    /// Without a crossing the result is start1, so look at intersects before using the point.
    /// </summary>
    public static Vector3 SegmentIntersectionPointXY(Vector3 start1, Vector3 end1, Vector3 start2, Vector3 end2, out bool intersects)
    {
        intersects = SegmentsIntersectXY(start1, end1, start2, end2);
        return intersects ? LineIntersectionPointXY(start1, end1, start2, end2) : start1;
    }

    /// <summary>
    /// The lines have no ends here: a factor below 0 or above 1 puts the point outside the given
    /// stretch. For parallel lines the factor is 0 and the result start1. z follows the first line.
    /// </summary>
    public static Vector3 LineDirIntersectionPointXY(Vector3 start1, Vector3 dir1, Vector3 start2, Vector3 dir2, out bool intersects)
    {
        intersects = Cross(start1, dir1, start2, dir2, out var factor, out _);
        return start1 + dir1 * factor;
    }

    public static Vector3 LineDirIntersectionPointXY(Vector3 start1, Vector3 dir1, Vector3 start2, Vector3 dir2) =>
        LineDirIntersectionPointXY(start1, dir1, start2, dir2, out _);

    /// <summary>Whether a transformation turns left into right.</summary>
    public static bool ReversesFaceOrientationsXY(Matrix4x4 matrix)
    {
        // Compares the turn from x to y after the transformation; a mirroring scale of (-1, 1)
        // gives -1 and so true. TransformNormal leaves out any shift, which has no bearing on
        // orientation.
        Vector3 x = Vector3.TransformNormal(Vector3.UnitX, matrix), y = Vector3.TransformNormal(Vector3.UnitY, matrix);
        return x.X * y.Y - y.X * x.Y < 0;
    }

    private static bool Cross(Vector3 start1, Vector3 way1, Vector3 start2, Vector3 way2, out float factor1, out float factor2)
    {
        var area = way1.X * way2.Y - way1.Y * way2.X;
        var apart = start1 - start2;
        // Solves start1 + way1 * factor1 = start2 + way2 * factor2. From (0, 0) along (4, 0) and
        // from (1, -1) along (0, 2), area is 8, factor1 is 2 / 8 = 0.25 and factor2 is 4 / 8 =
        // 0.5; both lead to (1, 0).
        factor1 = area == 0 ? 0 : (apart.Y * way2.X - apart.X * way2.Y) / area;
        factor2 = area == 0 ? 0 : (way1.X * apart.Y - way1.Y * apart.X) / area;
        return area != 0;
    }
}
