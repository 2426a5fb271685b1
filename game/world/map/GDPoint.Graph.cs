using Hollowmere.Engine;

namespace Hollowmere;

// The point as a node of the graph that walkers follow.
public partial class GDPoint
{
    private bool _node_inited;

    /// <summary>In the present graph.</summary>
    public GDPointNode? node { get; private set; }

    /// <summary>Makes the node and those of all points that can be reached from it.</summary>
    public void InitNode()
    {
        if (_node_inited) return;
        _node_inited = true;
        node = new GDPointNode(this);
        foreach (var next in next_gd_points)
        {
            if (next == null)
            {
                Log.Error($"Found a null next_gd_point at object name = {Node.Name}");
                continue;
            }
            next.InitNode();
            node.LinkAdjacentNode(next.node!, (uint)MathF.Ceiling(Distance(next)));
        }
    }

    public void DeInitNode()
    {
        node = null;
        _node_inited = false;
    }

    /// <summary>Finds the points that are only named. Those of a place that was unloaded go.</summary>
    internal void LinkByTags(ILookup<string, GDPoint> points)
    {
        next_gd_points.RemoveAll(static next => next is not null && next == null);
        foreach (var tag in next_tags)
            foreach (var next in points[tag])
                if (!next_gd_points.Contains(next)) next_gd_points.Add(next);
    }
}
