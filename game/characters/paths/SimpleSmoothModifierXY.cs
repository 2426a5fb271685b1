/*
 * Replaces a path's points with a rounder series, made by the method that smoothType selects.
 * SmoothSimple first places many points along the path, through Resample or Subdivide, and then
 * pulls them towards their neighbours; SmoothBezier puts a cubic curve on every stretch. Settings
 * that are out of range are corrected in the fields themselves, so the corrected value stays for
 * later paths. A path of fewer than two points comes back unchanged.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Makes corners round, in one of four ways.</summary>
public sealed partial class SimpleSmoothModifierXY : PathModifier
{
    public enum SmoothType
    {
        Simple = 0,
        Bezier = 1,
        OffsetSimple = 2,
        CurvedNonuniform = 3,
    }

    private const float SHORTEST_SEGMENT = 0.005f;
    private const int MOST_SUBDIVISIONS = 10;

    public SmoothType smoothType;

    /// <summary>A stretch becomes 2 to this power.</summary>
    public int subdivisions = 2;

    public int iterations = 2;

    /// <summary>How far a point goes towards the middle of its neighbours each time; above 1 counts as 1.</summary>
    public float strength = 0.5f;

    public bool uniformLength = true;
    public float maxSegmentLength = 2;
    public float bezierTangentLength = 0.4f;
    public float offset = 0.2f;
    public float factor = 0.1f;

    /// <summary>
    /// Higher than the 40 of RaycastModifierXY, so a Seeker has superfluous points removed before
    /// the rest is rounded; the other way round, the straight casts could take the curves out
    /// again.
    /// </summary>
    public override int Order => 50;

    public override void Apply(PathResult path)
    {
        if (path.points is null)
        {
            Log.Warning("Can't process NULL path (has another modifier logged an error?)");
            return;
        }
        path.points = smoothType switch
        {
            SmoothType.Simple => SmoothSimple(path.points),
            SmoothType.Bezier => SmoothBezier(path.points),
            SmoothType.OffsetSimple => SmoothOffsetSimple(path.points),
            SmoothType.CurvedNonuniform => CurvedNonuniform(path.points),
            _ => path.points,
        };
    }

    public List<Vector3> SmoothSimple(List<Vector3> path)
    {
        if (path.Count < 2) return path;
        var finer = uniformLength ? Resample(path) : Subdivide(path);
        // Resample and Subdivide both leave out the end of the path. Adding it here also makes
        // sure that finer[0] exists when all points coincide and Resample gives nothing.
        finer.Add(path[^1]);
        var share = Math.Clamp(strength, 0, 1);
        if (share == 0) return finer;
        for (var pass = 0; pass < iterations; pass++)
        {
            // Keeps the old place of the point before, so that each point is moved by the values
            // its neighbours had before this pass. At strength 0.5, a point at height 4 between
            // two at 0 goes to 2. The ends stay fixed.
            var previous = finer[0];
            for (var i = 1; i < finer.Count - 1; i++)
            {
                var here = finer[i];
                finer[i] = here + ((previous + finer[i + 1]) / 2 - here) * share;
                previous = here;
            }
        }
        return finer;
    }

    public List<Vector3> SmoothBezier(List<Vector3> path)
    {
        if (path.Count < 2) return path;
        subdivisions = Math.Max(subdivisions, 0);
        var parts = 1 << subdivisions;
        var curve = new List<Vector3>((path.Count - 1) * parts + 1);
        for (var i = 0; i + 1 < path.Count; i++)
        {
            // The tangent at a point follows the line between its two neighbours. The next stretch
            // leaves by exactly the opposite of this one's reach, so the curve has no kink where
            // they meet. At the ends of the path the missing neighbour is replaced by the end
            // itself.
            var leave = (path[i + 1] - path[Math.Max(i - 1, 0)]) * bezierTangentLength;
            var reach = (path[i] - path[Math.Min(i + 2, path.Count - 1)]) * bezierTangentLength;
            for (var j = 0; j < parts; j++) curve.Add(Cubic(path[i], path[i] + leave, path[i + 1] + reach, path[i + 1], j / (float)parts));
        }
        curve.Add(path[^1]);
        return curve;
    }

    private List<Vector3> Resample(List<Vector3> path)
    {
        // A step of zero or less would keep the loop below from ever ending.
        maxSegmentLength = Math.Max(maxSegmentLength, SHORTEST_SEGMENT);
        var evenly = new List<Vector3>();
        var next = 0f;
        for (var i = 0; i + 1 < path.Count; i++)
        {
            var length = Vector3.Distance(path[i], path[i + 1]);
            for (; next < length; next += maxSegmentLength) evenly.Add(Vector3.Lerp(path[i], path[i + 1], next / length));
            // What is left of a step carries over the corner, so spacing is even along the path,
            // not per stretch. With steps of 2 and two stretches of 3, the first gets points at 0
            // and 2, next becomes 4 - 3 = 1, and the second begins 1 in. The corner itself is kept
            // only if a step falls on it.
            next -= length;
        }
        return evenly;
    }

    private List<Vector3> Subdivide(List<Vector3> path)
    {
        subdivisions = Math.Max(subdivisions, 0);
        if (subdivisions > MOST_SUBDIVISIONS)
        {
            Log.Warning($"Very large number of subdivisions. Cowardly refusing to subdivide every segment into more than {1 << subdivisions} subsegments");
            subdivisions = MOST_SUBDIVISIONS;
        }
        // 2 subdivisions make 4 parts, so 3 points give 8 here and 9 with the end. The limit of 10
        // means 1024 parts a stretch.
        var parts = 1 << subdivisions;
        var finer = new List<Vector3>((path.Count - 1) * parts + 1);
        for (var i = 0; i + 1 < path.Count; i++)
            for (var j = 0; j < parts; j++) finer.Add(Vector3.Lerp(path[i], path[i + 1], j / (float)parts));
        return finer;
    }

    /// <summary>
    /// Cubic Bezier: starts at a, ends at d, and is drawn towards b and c without generally
    /// touching them.
    /// </summary>
    private static Vector3 Cubic(Vector3 a, Vector3 b, Vector3 c, Vector3 d, float t)
    {
        var u = 1 - t;
        return u * u * u * a + 3 * u * u * t * b + 3 * u * t * t * c + t * t * t * d;
    }
}
