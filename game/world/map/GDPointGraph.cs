using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A crossing of the ways between marked points. Its links go one way.</summary>
public sealed class GDPointNode(GDPoint gd_point)
{
    public readonly record struct Connection(GDPointNode Node, uint Cost);

    public readonly GDPoint gd_point = gd_point;
    public readonly List<Connection> connections = [];

    /// <summary>Only the sides of doors keep their depth; all other points lie in one plane.</summary>
    public Vector3 position = Flatten(gd_point.Node.Position3);

    public void LinkAdjacentNode(GDPointNode n, uint cost) => connections.Add(new(n, cost));

    private static Vector3 Flatten(Vector3 pos) => pos.Z > GDPointGraph.LOWEST_KEPT_DEPTH ? pos : pos with { Z = 0 };
}

/// <summary>The ways of those who walk from point to point, built from the points' links.</summary>
public sealed class GDPointGraph
{
    public const float LOWEST_KEPT_DEPTH = 999;

    public static readonly GDPointGraph me = new();

    public readonly List<GDPointNode> nodes = [];

    /// <summary>From all points of the world, switched on or off.</summary>
    public void Scan()
    {
        if (MainGame.me?.world.Alive() is not { } world)
        {
            Log.Info("GDPointGraph: ScanInternal skipping, has no world");
            return;
        }
        var points = world.Node.GetAllBelow<GDPoint>(inactiveToo: true);
        Build(points);
        LogFinish("ScanInternal", points);
    }

    public void UpdateGraph(List<GDPoint> points)
    {
        Build(points);
        LogFinish("UpdateGraph", points);
    }

    private void Build(List<GDPoint> points)
    {
        nodes.Clear();
        var by_tag = points.Where(static point => point.gd_tag != "").ToLookup(static point => point.gd_tag);
        foreach (var point in points)
        {
            point.DeInitNode();
            point.LinkByTags(by_tag);
        }
        foreach (var point in points) MarkWaypoints(point);
        foreach (var point in points)
        {
            if (!point.is_graph_waypoint) continue;
            point.InitNode();
            nodes.Add(point.node!);
        }
    }

    private static void MarkWaypoints(GDPoint point)
    {
        if (point.next_gd_points.Count > 0) point.is_graph_waypoint = true;
        foreach (var next in point.next_gd_points)
        {
            if (next == null) Log.Error($"GDPoint {point.Node.Name} has a null next_gd_point!");
            else next.is_graph_waypoint = true;
        }
    }

    private void LogFinish(string how, List<GDPoint> points) =>
        Log.Info($"GDPointGraph: {how} finished correctly! Nodes count: {points.Count} ({nodes.Count}/{nodes.Capacity})");
}
