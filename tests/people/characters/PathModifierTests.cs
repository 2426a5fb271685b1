/*
 * Checks the three modifiers that reshape a found path: smoothing, the funnel and the ray cast.
 * The first two work on plain lists of points, while the last needs a wall in the world to look
 * past.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere.Tests;

public sealed class PathModifierTests : Walkers
{
    private static readonly List<Vector3> Corner = [new(0, 0, 0), new(10, 0, 0), new(10, 10, 0)];

    [Fact]
    public void A_smooth_path_keeps_its_ends_and_cuts_its_corners_a_little()
    {
        var smoother = new SimpleSmoothModifierXY { uniformLength = false, strength = 5, iterations = 12 };
        var path = smoother.SmoothSimple(Corner);
        // Two legs in four pieces each make 9 points, so index 4 is the one that belonged to the
        // corner.
        Assert.Equal((9, Corner[0], Corner[^1]), (path.Count, path[0], path[^1]));
        Assert.InRange(Vector3.Distance(path[4], Corner[1]), 1, 5);
        // A strength of 5 has to give exactly what 1 gives.
        Assert.Equal(new SimpleSmoothModifierXY { uniformLength = false, strength = 1, iterations = 12 }.SmoothSimple(Corner), path);

        // Two legs of 10 cut into pieces of 1 make 20 pieces and 21 points.
        Assert.Equal(10 * 2 + 1, new SimpleSmoothModifierXY { maxSegmentLength = 1, strength = 0 }.SmoothSimple(Corner).Count);
        Assert.Equal((Corner[0], Corner[^1]), (smoother.SmoothBezier(Corner)[0], smoother.SmoothBezier(Corner)[^1]));
        // The doubled last point makes a leg of no length, which must not spoil the end.
        Assert.Equal(Corner[^1], smoother.CurvedNonuniform([.. Corner, Corner[^1]])[^1]);
        Assert.Equal(4, new SimpleSmoothModifierXY { iterations = 1 }.SmoothOffsetSimple(Corner).Count);
        Assert.Same(Corner, new SimpleSmoothModifierXY { iterations = 13 }.SmoothOffsetSimple(Corner));
    }

    [Fact]
    public void A_funnel_pulls_a_path_of_cells_tight_round_its_corner()
    {
        List<Vector3> cells = [new(0, 0, 0), new(1, 0, 0), new(2, 0, 0), new(3, 0, 0), new(3, 1, 0), new(3, 2, 0), new(3, 3, 0)];
        var path = new PathResult { nodes = cells, points = [.. cells] };
        new FunnelModifierXY().Apply(path);
        // The way bends round the inner corner of cell (3, 0), half a cell left and up of its
        // middle.
        Assert.Equal([cells[0], new(2.5f, 0.5f, 0), cells[^1]], path.points);
        Assert.Throws<ArgumentException>(() => FunnelModifierXY.RunFunnel([default], [], []));
    }

    [Fact]
    public void Points_that_nothing_hides_are_left_out()
    {
        Wall(0.5f, 0, 0.1f, 1);
        // The wall stands round x = 0.5 * 96 = 48, across the straight line from the first point
        // to (96, 0). At least one point of the detour must therefore stay between the ends.
        List<Vector3> points = [new(0, 0, 0), new(20, 60, 0), new(48, 70, 0), new(76, 60, 0), new(96, 0, 0), new(196, 0, 0), new(296, 0, 0)];
        var path = new PathResult { points = [.. points] };
        new RaycastModifierXY().Apply(path);
        Assert.Equal(points[^1], path.points[^1]);
        Assert.InRange(path.points.Count, 3, 4);
    }
}
