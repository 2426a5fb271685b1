using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Ways along the links between marker points.</summary>
public static class GDPointPaths
{
    /// <summary>From the point nearest to a place, of all from which one can get there; null when there is none.</summary>
    public static List<Vector3>? Find(Vector2 from, Vector2 dest, GDPoint? target)
    {
        var goal = target.Alive()?.node ?? Nearest(GDPointGraph.me.nodes, dest);
        if (goal is null) return null;
        var ways = WaysTo(goal);
        if (Nearest(ways.Keys, from) is not { } here) return null;
        // Who already stands between the first two points doesn't go back to the first.
        if (ways[here].Next is { } next && IsBetween(from, here, next)) here = next;
        var path = new List<Vector3>();
        for (var node = here; node is not null; node = ways[node].Next) path.Add(node.position);
        if (Vector2.Distance(goal.gd_point.Node.Position, dest) > 1) path.Add(new(dest, 0));
        return path;
    }

    /// <summary>For each point from which the goal can be reached: how far it is, and where to go first.</summary>
    private static Dictionary<GDPointNode, (float Cost, GDPointNode? Next)> WaysTo(GDPointNode goal)
    {
        var links = new Dictionary<GDPointNode, List<(GDPointNode From, float Cost)>>();
        foreach (var node in GDPointGraph.me.nodes)
            foreach (var link in node.connections)
            {
                if (!links.TryGetValue(link.Node, out var arriving)) links[link.Node] = arriving = [];
                arriving.Add((node, link.Cost));
            }
        var ways = new Dictionary<GDPointNode, (float Cost, GDPointNode? Next)> { [goal] = (0, null) };
        var open = new PriorityQueue<GDPointNode, float>([(goal, 0)]);
        while (open.TryDequeue(out var node, out var cost))
        {
            if (cost > ways[node].Cost || !links.TryGetValue(node, out var arriving)) continue;
            foreach (var (before, length) in arriving)
            {
                if (ways.TryGetValue(before, out var known) && known.Cost <= cost + length) continue;
                ways[before] = (cost + length, node);
                open.Enqueue(before, cost + length);
            }
        }
        return ways;
    }

    private static GDPointNode? Nearest(IEnumerable<GDPointNode> nodes, Vector2 to) => nodes.MinBy(node => Vector2.DistanceSquared(Flat(node), to));

    private static bool IsBetween(Vector2 place, GDPointNode a, GDPointNode b) =>
        !a.gd_point.IsTPPoint() && Vector2.Dot(place - Flat(a), Flat(b) - Flat(a)) > 0;

    private static Vector2 Flat(GDPointNode node) => new(node.position.X, node.position.Y);
}
