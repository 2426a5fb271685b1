/*
 * Shortens a cell path by turning it into a row of openings and pulling a string through them, so
 * that corners remain only where the string bends. Apply builds two parallel lists, the left and
 * right ends of each opening, with the start and the goal as openings without width at both ends.
 * RunFunnel first lets OpenFunnel drop useless openings at the beginning, then narrows a wedge
 * from the current apex and sets a corner whenever its sides cross. Both lists must stay equally
 * long, since one index stands for the same opening in each.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Pulls a path from cell to cell straight through the openings between them, like a string.</summary>
public sealed class FunnelModifierXY : PathModifier
{
    /// <summary>
    /// Compared with a squared distance, so points nearer than about 0.00001 units count as one.
    /// </summary>
    private const float EQUAL = 9.9999994e-11f;
    private const int MOST_POINTS = 2000;

    public override int Order => 10;

    /// <summary>Does nothing to a path that no longer has a point for each cell.</summary>
    public override void Apply(PathResult path)
    {
        var (nodes, points) = (path.nodes, path.points);
        if (nodes.Count == 0 || points.Count != nodes.Count) return;
        List<Vector3> left = [points[0]], right = [points[0]], funnel = [];
        for (var i = 0; i + 1 < nodes.Count; i++) AddPortal(nodes[i], nodes[i + 1], left, right);
        left.Add(points[^1]);
        right.Add(points[^1]);
        // When the funnel can't be run, as with a single cell, only the start and the goal remain.
        path.points = RunFunnel(left, right, funnel) ? funnel : [points[0], points[^1]];
    }

    /// <summary>Cells side by side share an edge; all others are simply walked through.</summary>
    private static void AddPortal(Vector3 from, Vector3 to, List<Vector3> left, List<Vector3> right)
    {
        var way = to - from;
        // True when exactly one of the two is 0. From (0, 0) to (24, 0) the middle is (12, 0) and
        // aside is (0, 12), so the opening runs from (12, 12) to (12, -12).
        if (way.X == 0 != (way.Y == 0))
        {
            var (middle, aside) = ((from + to) / 2, new Vector3(-way.Y, way.X, 0) / 2);
            left.Add(middle + aside);
            right.Add(middle - aside);
            return;
        }
        // Both ends are the same point, so the string has no room to shift there.
        left.AddRange([from, to]);
        right.AddRange([from, to]);
    }

    /// <summary>
    /// Appends to funnel_path and leaves it untouched when returning false. The caller's left and
    /// right lists may come back shorter, because OpenFunnel removes entries from them.
    /// </summary>
    public static bool RunFunnel(List<Vector3> left, List<Vector3> right, List<Vector3> funnel_path)
    {
        ArgumentNullException.ThrowIfNull(left);
        ArgumentNullException.ThrowIfNull(right);
        ArgumentNullException.ThrowIfNull(funnel_path);
        if (left.Count != right.Count) throw new ArgumentException("left and right lists must have equal length");
        if (left.Count < 3 || !OpenFunnel(left, right)) return false;
        // The tests below need left and right in a fixed turning sense, so reversed sides are
        // swapped.
        if (!VectorMathXY.IsClockwiseXY(left[0], left[1], right[1]) && !VectorMathXY.IsColinearXY(left[0], left[1], right[1])) (left, right) = (right, left);

        funnel_path.Add(left[0]);
        var (apex, portal_left, portal_right) = (left[0], left[1], right[1]);
        var (left_index, right_index) = (1, 1);
        for (var i = 2; i < left.Count; i++)
        {
            if (funnel_path.Count > MOST_POINTS)
            {
                Log.Warning("Avoiding infinite loop. Remove this check if you have this long paths.");
                break;
            }
            var (a, b) = (left[i], right[i]);
            // The new right end is taken only if it doesn't widen the wedge. If it has also
            // crossed the left side, the string bends round the left corner; the block for the
            // left end mirrors this.
            if (VectorMathXY.SignedTriangleAreaTimes2XY(apex, portal_right, b) >= 0)
            {
                if (!AreEqual(apex, portal_right) && VectorMathXY.SignedTriangleAreaTimes2XY(apex, portal_left, b) > 0)
                {
                    // Goes back to the corner's own opening. If it came from opening 3 and the
                    // crossing shows at 7, the loop goes on with 4, seen from the new apex.
                    i = TurnAt(portal_left, left_index);
                    continue;
                }
                (portal_right, right_index) = (b, i);
            }
            if (VectorMathXY.SignedTriangleAreaTimes2XY(apex, portal_left, a) <= 0)
            {
                if (!AreEqual(apex, portal_left) && VectorMathXY.SignedTriangleAreaTimes2XY(apex, portal_right, a) < 0)
                {
                    i = TurnAt(portal_right, right_index);
                    continue;
                }
                (portal_left, left_index) = (a, i);
            }
        }
        funnel_path.Add(left[^1]);
        return true;

        int TurnAt(Vector3 corner, int index)
        {
            funnel_path.Add(corner);
            // The wedge collapses to a point, which the AreEqual tests recognise, so the next
            // opening is accepted without another turn.
            apex = portal_left = portal_right = corner;
            return left_index = right_index = index;
        }
    }

    /// <summary>Drops openings at the beginning that have no width; false when nothing is left to pull through.</summary>
    private static bool OpenFunnel(List<Vector3> left, List<Vector3> right)
    {
        while (AreEqual(left[1], left[2]) && AreEqual(right[1], right[2])) if (!DropFirst(left, right)) return false;
        // An opening is of use only if the start lies off its line and on the other side from what
        // follows.
        while (VectorMathXY.IsColinearXY(left[0], left[1], right[1])
            || VectorMathXY.RightOrColinearXY(left[1], right[1], Beyond(left, right)) == VectorMathXY.RightOrColinearXY(left[1], right[1], left[0]))
            if (!DropFirst(left, right)) return false;
        return true;
    }

    /// <summary>
    /// A left end that hasn't moved lies on the line itself and tells nothing about the side, so
    /// the right one is asked.
    /// </summary>
    private static Vector3 Beyond(List<Vector3> left, List<Vector3> right) => AreEqual(left[2], left[1]) ? right[2] : left[2];

    /// <summary>
    /// Keeps the start at index 0. With 4 entries, 3 remain and the answer is false, which makes
    /// RunFunnel give up.
    /// </summary>
    private static bool DropFirst(List<Vector3> left, List<Vector3> right)
    {
        left.RemoveAt(1);
        right.RemoveAt(1);
        return left.Count > 3;
    }

    private static bool AreEqual(Vector3 a, Vector3 b) => Vector3.DistanceSquared(a, b) < EQUAL;
}
