/*
 * Builds a small story in YAML for each FlowNode type in the game's assembly and runs it in a
 * started game. Read writes and loads the story, Something supplies a value for each port, and Run
 * plays it, asks for its outputs and clears up. Complaints reach _broken through the log and
 * through Ask, and the tests expect it to be empty. The last test leaves the ports empty instead
 * and checks that each step still goes on to one of its exits.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>Runs each kind of step once in a real game, with something in every port. Nothing may break, and the game goes on.</summary>
public sealed class EveryStepInTheWorldTests : NewGameFixture
{
    /// <summary>
    /// Follows the step, so the story has not ended by itself when Run reads the step's outputs.
    /// </summary>
    private const string WAIT = "wait: 60";

    /// <summary>Ends the game, as it should.</summary>
    private static readonly string[] _last = ["Flow_ShowEndingTitles"];

    /// <summary>What a text port asks for, by a word of its name.</summary>
    private static readonly (string Word, string Value)[] _texts =
    [
        ("event", "event_wake"), ("prefix", "village"), ("gd", "gd_cart"), ("point", "gd_cart"), ("destination", "gd_cart"), ("teleport", "tp_church_a"), ("zone", "church"), ("music", "tavern"), ("playlist", "music"), ("sound", "bell"),
        ("custom", "somebody"), ("tag", "somebody"), ("craft", "axe_1"), ("item", "bread"), ("res_id", "wood"), ("thing", "bread"), ("rat", ""), ("preset", "drizzle"), ("quest", "q_first_tool"), ("tech", "tech_joinery"),
        ("skin", "zombie_1"), ("script", "orders_from_afar"), ("scene", "sealed_room"), ("formula", "$told = 1"), ("obj", "chicken"), ("wso", "scenery/stump"), ("worker", "worker_1"), ("npc", "npc_priest"), ("sprite", "i_bread"),
        ("phrase", "@why_six"), ("lut", "moods/rain"), ("anim", "wave"), ("param", "told"), ("id", "bread"),
    ];

    /// <summary>
    /// Run puts the step's name before the entries added during its turn. Later ones, from the
    /// seconds after the last step, stand without a name.
    /// </summary>
    private readonly List<string> _broken = [];
    private readonly string _folder = Directory.CreateTempSubdirectory().FullName;

    /// <summary>Everything, or all but one kind of thing.</summary>
    [Theory]
    [InlineData(null)]
    [InlineData(typeof(Item))]
    [InlineData(typeof(string))]
    public void No_step_breaks_whatever_it_is_told(Type? untold)
    {
        Log.Written += Listen;
        var steps = ContentTypes.Of<FlowNode>().Where(static type => type.Assembly == typeof(GS).Assembly && !_last.Contains(type.Name));
        // Steps share one world and can affect those after them, so a fixed order keeps the result
        // repeatable.
        foreach (var type in steps.OrderBy(static type => type.Name, StringComparer.Ordinal)) Run(type, untold);
        // Gives what the steps have set going time to fail while the log is still being heard.
        Headless.Seconds(25);
        Log.Written -= Listen;
        Assert.True(_broken.Count == 0, string.Join('\n', _broken));
        Assert.True(MainGame.game_started);
    }

    [Fact]
    public void No_step_needs_its_story_after_the_end()
    {
        Log.Written += Listen;
        // With "end" right behind the step, whatever it does later happens after its story is
        // over. Listen also takes the log's complaint about that.
        foreach (var type in ContentTypes.Of<FlowNode>().Where(static type => type.Assembly == typeof(GS).Assembly && !_last.Contains(type.Name))) Run(type, null, "end");
        Headless.Seconds(25);
        Log.Written -= Listen;
        Assert.True(_broken.Count == 0, string.Join('\n', _broken));
    }

    /// <summary>A story that stops with the player's hands tied would never give them back.</summary>
    [Fact]
    public void Every_step_that_is_told_nothing_goes_on()
    {
        // Came stands in the tests' assembly and must be made known before a story can name it.
        ContentTypes.Include(typeof(Came).Assembly);
        Keeper.SetParam("met_priest", 1);               // other scenes would wait for his greeting
        var stuck = new List<string>();
        foreach (var type in ContentTypes.Of<FlowNode>().Where(static type => type.Assembly == typeof(GS).Assembly && !_last.Contains(type.Name)))
        {
            // A first reading without values is needed only to learn which ports the step has.
            var ports = Read(type, "", enterable: false).Nodes.First(node => node.Type == type).Pattern.Ports;
            // Puts a Came behind each exit, as in "Out": [Came: on], so that it doesn't matter
            // which one the step takes.
            var exits = string.Join(", ", ports.OfType<FlowOutput>().Select(static exit => $"{Quote(exit.Id)}: [Came: on]"));
            // Steps without an exit or an entrance only end a story or give a value, and cannot go
            // on.
            if (exits == "" || !ports.OfType<FlowInput>().Any()) continue;
            Came.By.Clear();
            var nobody = Node.Create("nobody");
            CustomFlowScript.Create(nobody, Read(type, exits, enterable: true), true, null, type.Name);
            Headless.Frames(10);
            // A step may be waiting for its window to close, with no player there to do it.
            foreach (var window in BaseGUI.opened_windows.ToArray()) window.Hide(false);
            if (!Headless.Until(static () => Came.By.Count > 0, 5)) stuck.Add(type.Name);
            nobody.Destroy();
        }
        Assert.Empty(stuck);
    }

    private void Run(Type type, Type? untold, string then = WAIT)
    {
        var known = _broken.Count;
        var pattern = Read(type, "", enterable: false).Nodes.First(node => node.Type == type).Pattern;
        // Ports of the untold type are left out, as are those for which Something has no value.
        // With null no port is left out by type.
        var given = pattern.Ports.OfType<ValueInput>().Where(port => port.Type != untold).Select(static port => (port.Id, Value: Something(port))).Where(static port => port.Value != "");
        var graph = Read(type, string.Join(", ", given.Select(static port => $"{Quote(port.Id)}: {port.Value}")), pattern.Find<FlowInput>() is not null, then);
        // The person whom the texts and object ports mean by "somebody". He is made anew for each
        // step, as the step may change or remove him.
        var somebody = WorldMap.SpawnWGO(MainGame.me.world_root, "npc_tavern_visitor_1", Keeper.Node.Position3 + new Vector3(0, 150, 0));
        somebody.custom_tag = "somebody";
        var story = CustomFlowScript.Create(somebody.Node, graph, false, null, type.Name);
        Headless.Frames(3);
        // Its values are read as others would read them.
        if (story != null && story.Get<GraphOwner>()?.Find<FlowNode>(node => node.GetType() == type) is { } step)
            foreach (var output in step.Ports.OfType<ValueOutput>()) Ask(output);
        Headless.Frames(2);
        foreach (var window in BaseGUI.opened_windows.ToArray()) window.Hide(false);
        story.Alive()?.TerminateMe();
        // Removes all who bear the tag, so that the next step finds only its own.
        foreach (var left in WorldMap.GetWorldGameObjectsByCustomTag("somebody", log_if_not_found: false)!) left.DestroyMe();
        // With 2 entries before and 4 now, entries 2 and 3 get the step's name.
        for (; known < _broken.Count; known++) _broken[known] = $"{type.Name}: {_broken[known]}";
    }

    private void Ask(ValueOutput output)
    {
        try
        {
            output.GetType().GetProperty("Value")!.GetValue(output);
        }
        catch (Exception error)
        {
            // Reflection wraps what the getter throws, so the inner exception is the one that
            // tells something.
            _broken.Add($"{output.Name}: {error.InnerException}");
        }
    }

    /// <summary>A step that nobody can enter only gives a value.</summary>
    private FlowGraph Read(Type type, string ports, bool enterable, string then = WAIT)
    {
        // The length of the ports' text is part of the name, so the reading without values and the
        // one with them usually get separate files.
        var file = Path.Combine(_folder, $"{type.Name}{ports.Length}.yaml");
        var step = $"!{type.FullName} {{ {ports} }}";
        // A step with an entrance is put into the running order. One without is only declared
        // under a key, and its values are fetched by Ask.
        File.WriteAllText(file, enterable ? $"start: [{step}, {then}]" : $"start: [wait: 60]\nasked: {step}");
        return FlowGraph.Read(file);
    }

    /// <summary>
    /// Gives the YAML for a port by its type, or an empty text where none is known. For texts the
    /// first matching word counts, so "craft_id" gets "axe_1" and not the "bread" of "id"; special
    /// words must therefore stand before general ones. An enum gives its second name and so needs
    /// at least two.
    /// </summary>
    private static string Something(ValueInput port) => port.Type switch
    {
        var t when t == typeof(bool) => "true",
        var t when t == typeof(int) || t == typeof(float) => "1",
        var t when t == typeof(string) => Quote(_texts.Where(text => port.Name.Contains(text.Word, StringComparison.OrdinalIgnoreCase)).Select(static text => text.Value).FirstOrDefault("told")),
        { IsEnum: true } t => Enum.GetNames(t)[1],
        var t when t == typeof(WorldGameObject) => "!Flow_FindWGO { custom_tag: somebody }",
        var t when t == typeof(Node) || t == typeof(GDPoint) => "!Flow_FindGDPoint { GD tag: gd_cart }",
        var t when t == typeof(Item) => "!Flow_CreateItem { item_id: bread, value: 2 }",
        var t when t == typeof(List<WorldGameObject>) => "!Flow_GetObjectsInZone { zone_id: church }",
        var t when t == typeof(List<Node>) => "!Flow_FindGDPoints { GD tag: gd_cart }",
        _ => "",
    };

    /// <summary>
    /// Escapes quotes and line breaks, so that the text stays one quoted YAML value.
    /// </summary>
    private static string Quote(string text) => $"\"{text.Replace("\"", "\\\"").Replace("\n", "\\n")}\"";

    private void Listen(string text, LogLevel level, string? stack)
    {
        if (text.Contains("Exception", StringComparison.Ordinal) || text.EndsWith("after its story has ended", StringComparison.Ordinal)) _broken.Add($"{text} {stack?.Split('\n').FirstOrDefault()}");
    }
}
