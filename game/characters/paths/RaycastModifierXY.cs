/*
 * Thins out a path by casting straight lines between points that have one point between them, and
 * dropping that middle point when nothing is hit. Apply copies the points into a shared list,
 * makes its passes there and writes the result back into the same path. ValidateLine makes the
 * decision from up to two tests, physics and the search ground, and a test that is switched off
 * counts as passed.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Leaves out points wherever one can go straight from the one before to the one after.</summary>
public sealed class RaycastModifierXY : PathModifier
{
    private const float FIRST_THIRD = 0.33f;
    private const float SECOND_THIRD = 0.66f;

    public bool useRaycasting = true;

    /// <summary>The layers that are in the way.</summary>
    public int mask = Physics.AllLayers;

    public bool thickRaycast;
    public float thickRaycastRadius;
    public Vector3 raycastOffset;
    public bool subdivideEveryIter;
    public int iterations = 2;

    /// <summary>Also asks the ground of the path search.</summary>
    public bool useGraphRaycasting;

    /// <summary>
    /// Both lists are shared by all instances, so Apply must finish with one path before it begins
    /// another.
    /// </summary>
    private static readonly List<Vector3> nodes = [];
    private static readonly List<CastHit> _hits = [];

    public override int Order => 40;

    public override void Apply(PathResult path)
    {
        if (iterations <= 0) return;
        nodes.Clear();
        nodes.AddRange(path.points);
        for (var pass = 0; pass < iterations; pass++)
        {
            // The first pass takes the points as found. Splitting before later passes gives them
            // new points along each stretch, so a corner that had to stay can still be cut closer.
            if (subdivideEveryIter && pass > 0) Subdivide();
            for (var i = 0; i < nodes.Count - 2;)
            {
                // After a removal i stays, so the same start is tried against a farther point:
                // with A B C D, once B is gone, A is tried against D. The first and last points
                // are never removed.
                if (ValidateLine(nodes[i], nodes[i + 2])) nodes.RemoveAt(i + 1);
                else i++;
            }
        }
        path.points.Clear();
        path.points.AddRange(nodes);
    }

    public bool ValidateLine(Vector3 from, Vector3 to)
    {
        // The offset moves the physics cast alone; the ground is asked about the unmoved points.
        Vector3 start = from + raycastOffset, end = to + raycastOffset;
        var radius = thickRaycast ? thickRaycastRadius : 0;
        if (useRaycasting && Physics.CircleCast(new(start.X, start.Y), new(end.X, end.Y), radius, _hits, mask) > 0) return false;
        return !useGraphRaycasting || AStarTools.IsFreeBetween(new(from.X, from.Y), new(to.X, to.Y));
    }

    /// <summary>Each stretch becomes three.</summary>
    private static void Subdivide()
    {
        // Going backwards keeps the indices of the stretches still to be split valid.
        for (var i = nodes.Count - 2; i >= 0; i--)
        {
            var (from, way) = (nodes[i], nodes[i + 1] - nodes[i]);
            nodes.Insert(i + 1, from + way * SECOND_THIRD);
            nodes.Insert(i + 1, from + way * FIRST_THIRD);
        }
    }
}
