/*
 * Runs small story graphs, written as YAML text, and checks which way the flow went and what
 * became of items, objects and parameters. A graph passes through a temporary file into a
 * FlowGraph, is given to a GraphOwner on a world object, and has two frames to run its start. Came
 * nodes add their words to one static list, which the assertions join and compare, so the
 * constructor empties it before each test case.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>Writes down where the story came by.</summary>
public sealed class Came : FlowNode
{
    /// <summary>
    /// Static because the graph reader creates the nodes and a test never holds one. Other test
    /// classes read the same list, so it has to be cleared before its content counts.
    /// </summary>
    public static readonly List<string> By = [];

    protected override void RegisterPorts()
    {
        var where = In<string>("where");
        // The value is taken when the flow arrives, not when the ports are set up; that is how
        // =loop.Index can give a new number in each round.
        Do(() => By.Add(where));
    }
}

/// <summary>
/// Hands out the owner's own first item, not a copy, so a step that took it out of the inventory
/// would be noticed. An empty inventory makes it throw.
/// </summary>
public sealed class Flow_FirstItem : FlowNode
{
    protected override void RegisterPorts() => Out("Item", () => Owner.Get<WorldGameObject>()!.data.inventory[0]);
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
        foreach (var type in ContentTypes.Of<FlowNode>().Where(t => t.Assembly == typeof(GS).Assembly)) Read($"it: !{type.FullName} {{}}");
        Assert.Empty(Messages);
    }

    /// <summary>
    /// In the join row, two arrivals at input 0 only wait, the first at input 1 completes the pair
    /// and goes on, and the next one waits again because the join has started afresh. The loop
    /// shows index 3 once it is done. With n at 3 against 2, both != and &gt; fire, in that order.
    /// A relation of 5 counts as equal to 4.995, so the comparison has some tolerance.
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
        // The relation to a barrel is kept on the player, under its object id. The row that adds 2
        // reaches 5 + 2 = 7, the value it compares with.
        Player.data.SetParam("_rel_barrel", 5);
        var barrel = Make("barrel");
        barrel.data.AddItem(new Item("log", 1));
        var owner = barrel.Node.Add<GraphOwner>();
        owner.Graph = Read(graph);
        // The start must have run before b, c and d arrive, one after the other, since the join
        // row depends on that order.
        Headless.Frames(2);
        foreach (var key in "bcd") owner.SendEvent($"{key}");
        Assert.Equal(ways, string.Join(' ', Came.By));
    }

    /// <summary>Nothing is lost, doubled or taken from somebody else on the way.</summary>
    [Theory]
    [InlineData("start: [!Flow_DropItem { Item: !Flow_FirstItem {}, Amount: 2 }, Came: on]", 4)]
    [InlineData("start: [!Flow_PutInventoryToZoneWGOs { WGO: !Flow_GetCurWGO {}, drop tail: true, clear inventory: true }, Came: on]", 4)]
    [InlineData("start: [!Flow_RemoveItemFromInventory { Item ID: log, Items Count: 5 }, Came: on]", 4)]
    [InlineData("start: [!Flow_RemoveItemFromInventory { Item ID: log, Items Count: 3 }, Came: on]", 1)]
    public void Things_stay_where_they_belong(string graph, int left)
    {
        var barrel = Make("barrel");
        barrel.data.AddItem(new Item("log", 4));
        Run(barrel, graph);
        // Dropping 2 leaves all 4 logs, as the step doesn't take them from the owner. Asking for 5
        // of 4 removes nothing rather than what there is, while 3 of 4 leaves 1. The flow goes on
        // in each case.
        Assert.Equal((left, "on"), (barrel.data.GetItemsCount("log"), string.Join(' ', Came.By)));
    }

    [Fact]
    public void A_list_is_narrowed_drawn_from_and_changed()
    {
        // Together with the owner made below there are four barrels, of which two carry the tag x
        // and pass the filter.
        for (var i = 0; i < 3; i++) Make("barrel", i + 2).custom_tag = i == 0 ? "" : "x";
        Run(Make("barrel"), """
            all: !Flow_FindWGOsList { wgo_obj_id: barrel }
            start:
              - some: !Flow_FilterWGOsList { WGOs List: =all, wgo_name: barrel, custom_tag: x }
              - !Flow_SetWGOsListParam { WGOs List: =some, Param name: full, Value: 1 }
              - drawn: !Flow_StoreObject { Object: !Flow_PopRandomWGOFromList { List: =some } }
              - !Flow_SetWGOsListState { WGOs List: =some, State: false }
            """);
        var barrels = WorldMap.objs.FindAll(static wgo => wgo.obj_id == "barrel");
        Assert.Equal(2, barrels.Count(static b => b.GetParam("full") > 0));
        // The draw takes one of the two out of the very list that the last step reads, so one is
        // switched off. A list filtered anew for each step would give two.
        Assert.Equal(1, barrels.Count(static b => b.is_switched_off && !b.Node.ActiveSelf));
    }

    /// <summary>
    /// Within the season 0 becomes 1, and after it 1 becomes 0. A 2 stays as it is, so only a
    /// running season is ended.
    /// </summary>
    [Theory]
    [InlineData("2026-11-01", 0, 1)]
    [InlineData("2026-11-20", 1, 0)]
    [InlineData("2026-10-29", 0, 0)]
    [InlineData("2024-02-29", 0, 0)]
    [InlineData("2026-11-20", 2, 2)]
    public void The_calendar_switches_its_season_once(string today, int before, int after)
    {
        GlobalEventBase.Today = () => DateTime.Parse(today, System.Globalization.CultureInfo.InvariantCulture);
        Player.data.SetParam("halloween", before);
        new GameSave().GlobalEventsCheck();
        Assert.Equal(after, Player.GetParamInt("halloween"));
    }

    private static void Run(WorldGameObject owner, string graph)
    {
        var run = owner.Node.Add<GraphOwner>();
        run.Graph = Read(graph);
        Headless.Frames(2);
    }

    private static FlowGraph Read(string graph)
    {
        var file = Path.GetTempFileName();
        File.WriteAllText(file, graph);
        // The file goes even when reading throws; the graph must not need it afterwards.
        try { return FlowGraph.Read(file); }
        finally { File.Delete(file); }
    }
}
