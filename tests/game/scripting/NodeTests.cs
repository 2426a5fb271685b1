/*
 * Tests the nodes of the story graphs by running small graphs written as text. Came is a node that
 * notes each visit in a static list, and a test compares that list with the way it expects. The
 * constructor makes Came known to the graph reader and empties the list, which would otherwise
 * carry visits from one test to the next.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>Writes down where the story came by.</summary>
public sealed class Came : FlowNode
{
    public static readonly List<string> By = [];

    protected override void RegisterPorts()
    {
        // The port is read inside the action, at each visit; that is how one Came in a loop can
        // note 0, 1 and 2.
        var where = In<string>("where");
        Do(() => By.Add(where));
    }
}

public sealed class NodeTests : WorldFixture
{
    public NodeTests() : base("objs_data: { player: {}, barrel: { inventory_size: 3 } }\nitems_data: { log: { stack_count: 5 } }")
    {
        ContentTypes.Include(typeof(Came).Assembly);
        GraphOwner.AllRun = true;
        Came.By.Clear();
        Messages.Clear();
    }

    /// <summary>Graphs know nodes by their classes and ports by their ids, so every node must say its own without a game.</summary>
    [Fact]
    public void Every_node_tells_its_ports()
    {
        // Only the game's own assembly is asked, which leaves out Came.
        foreach (var type in ContentTypes.Of<FlowNode>().Where(t => t.Assembly == typeof(GS).Assembly)) Read($"it: !{type.FullName} {{}}");
        Assert.Empty(Messages);
    }

    /// <summary>
    /// The joint needs both inputs: a and b on port 0 wait, c on port 1 lets it go, and d finds it
    /// waiting anew. The loop counts 0 to 2 and is done at 3. With n = 3 against 2, both "!=" and
    /// "&gt;" fire.
    /// </summary>
    [Theory]
    [InlineData("joint: !Flow_WaitForFlow { While Waiting: [Came: wait], Wait End: [Came: go] }\nstart: [a]\na: [joint.0]\non b: [joint.0]\non c: [joint.1]\non d: [joint.1]", "wait wait go wait")]
    [InlineData("loop: !Flow_CustomForIterator { Loops: 3, Do: [Came: =loop.Index, loop.Iterate], Done: [Came: =loop.Index] }\nstart: [loop.In]", "0 1 2 3")]
    [InlineData("start: [!Flow_PlayerParamCompare { param: n, value: 2, ==: [Came: same], '!=': [Came: other], '>': [Came: more], <: [Came: less] }]", "other more")]
    [InlineData("start: [!Flow_PlayerFlag { param: none, == 0: [Came: no], '>= 1': [Came: yes] }]", "no")]
    [InlineData("start: [!Flow_LastLetterAorB { Custom Tag: __gate_a_, Last Letter Is A: [Came: a], Last Letter Is B: [Came: b] }, Came: after]", "a after")]
    [InlineData("start: [!Flow_HasItemInInventory { Item ID: log, 'Yes': [Came: some], 'No': [Came: none] }]", "some")]
    [InlineData("start: [!Flow_CompareRelation { Value: 4.995, rel == value: [Came: same], rel > value: [Came: more], rel < value: [Came: less] }]", "same")]
    [InlineData("start: [!Flow_MultiAnswer { answers: ['@never'], Out: stop }]", "")]
    [InlineData("start: [relation: 2, !Flow_CompareRelation { Value: 7, rel == value: [Came: same], rel > value: [Came: more], rel < value: [Came: less] }]", "same")]
    [InlineData("start: [!Flow_GoTo { Out: stop, Came to dest: [Came: on] }]", "on")]
    public void Goes_the_way_it_should(string graph, string ways)
    {
        Player.data.SetParam("n", 3);
        // The relation cases rest on this 5: 4.995 still counts as the same, and "relation: 2"
        // raises it to 7.
        Player.data.SetParam("_rel_barrel", 5);
        var barrel = Make("barrel");
        barrel.data.AddItem(new Item("log", 1));
        var owner = barrel.Node.Add<GraphOwner>();
        owner.Graph = Read(graph);
        Headless.Frames(2);
        foreach (var key in "bcd") owner.SendEvent($"{key}");
        Assert.Equal(ways, string.Join(' ', Came.By));
    }

    /// <summary>
    /// The reader wants a path, so the text goes through a temporary file, deleted even when
    /// reading throws.
    /// </summary>
    private static FlowGraph Read(string graph)
    {
        var file = Path.GetTempFileName();
        File.WriteAllText(file, graph);
        try { return FlowGraph.Read(file); }
        finally { File.Delete(file); }
    }
}
