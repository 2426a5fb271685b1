/*
 * Covers the tagged points of the world: the graph built from their links, the switching on and
 * off of points, and the parsing of idle tags. Point makes a tagged node for a test, and the graph
 * is filled only when Scan runs, so links and depths must be set before it.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests;

public sealed class GDPointTests : WorldFixture
{
    private GDPoint Point(string tag, float x, float y = 0, Node? below = null, params string[] next)
    {
        var node = Node.Create(tag, below ?? World);
        node.Position = new(x, y);
        var point = node.Add<GDPoint>();
        (point.gd_tag, point.next_tags) = (tag, [.. next]);
        return point;
    }

    [Fact]
    public void Links_lead_one_way_and_doors_keep_their_depth()
    {
        var (path, gate, _) = (Point("path", 10, 0, null, "gate"), Point("gate", 110.2f, 0, null), Point("alone", 5));
        gate.Node.Depth = 1200;
        path.Node.Depth = 0.5f;
        GDPointGraph.me.Scan();
        // The point called "alone" neither leads anywhere nor is led to, and so is left out.
        Assert.Equal([path.node!, gate.node!], GDPointGraph.me.nodes);
        // The points are 100.2 apart and the cost is the whole number above it. The pattern holds
        // for any value and only gives the connection a name.
        Assert.Equal((gate.node, 101u), Assert.Single(path.node!.connections) is var way ? (way.Node, way.Cost) : default);
        Assert.Empty(gate.node!.connections);
        Assert.Equal((0, 1200), (path.node.position.Z, gate.node.position.Z));
        Assert.True(gate.IsTPPoint());
    }

    [Fact]
    public void The_points_above_decide_and_a_new_game_finds_them_as_the_scene_had_them()
    {
        var camp = Point("camp", 1);
        var tent = Point("tent", 2, 0, camp.Node);
        tent.Node.SetActive(false);
        // The tent itself is switched off, but only the nodes above it count.
        Assert.False(tent.IsDisabled());
        GDPoint.StoreGDPointsState();
        camp.Node.SetActive(false);
        tent.Node.SetActive(true);
        Assert.True(tent.IsDisabled());
        GDPoint.RestoreGDPointsState();
        Assert.Equal((true, false), (camp.Node.ActiveSelf, tent.Node.ActiveSelf));
    }

    [Theory]
    [InlineData("tavern_idle_3", true, GDPoint.IdlePointPrefix.Tavern, 3)]
    [InlineData("camp_chicken_12", true, GDPoint.IdlePointPrefix.CampChickens, 12)]
    [InlineData("village_idle_x", false, GDPoint.IdlePointPrefix.Village, 0)]
    [InlineData("well", false, GDPoint.IdlePointPrefix.None, 0)]
    [InlineData("", false, GDPoint.IdlePointPrefix.None, 0)]
    public void Idle_points_say_what_they_are(string tag, bool fits, GDPoint.IdlePointPrefix kind, int number)
    {
        // The kind is reported even when the number cannot be read: "village_idle_x" fails, yet
        // gives Village and 0.
        Assert.Equal(fits, GDPoint.TryParseIdlePointTag(tag, out var prefix, out var num));
        Assert.Equal((kind, number), (prefix, num));
    }
}
