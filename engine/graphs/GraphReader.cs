using YamlDotNet.RepresentationModel;

namespace Hollowmere.Engine;

/// <summary>
/// Reads a graph. At its top stand chains (a name and a list of steps that follow each other) and values (a name and a
/// node that others ask). How steps are written stands in content/graphs/README.md; how they are tied, in GraphReader.Ties.cs.
/// </summary>
internal sealed partial class GraphReader
{
    private const string Event = "on ";
    private const string Start = "start";

    private readonly FlowGraph graph;
    private readonly ContentReader reader;
    private readonly Dictionary<string, Step> chains = [];
    private readonly Dictionary<string, Step> named = [];
    private readonly HashSet<string> values = [];

    /// <summary>What was read last of what the author wrote. Words written out by the game have no place of their own.</summary>
    private YamlNode here = new YamlScalarNode();

    private GraphReader(ResourceFile file)
    {
        graph = new FlowGraph { Name = file.Name };
        reader = new ContentReader(file.Path);
    }

    public static FlowGraph Read(ResourceFile file)
    {
        var reader = new GraphReader(file);
        if (reader.reader.Parse() is YamlMappingNode top) reader.ReadTop(top);
        return reader.graph;
    }

    private void ReadTop(YamlMappingNode top)
    {
        foreach (var (key, value) in top.Children) if (value is not YamlSequenceNode) values.Add(reader.Key(key));
        foreach (var (key, value) in top.Children) Try(() => ReadSection(reader.Key(key), value));
        TieAll();
        graph.Events = [.. graph.Plans.Where(p => p.Pattern is EventNode)];
    }

    private void ReadSection(string name, YamlNode value)
    {
        if (value is not YamlSequenceNode steps)
        {
            named[name] = ReadStep(value);
            return;
        }
        var first = ReadChain(steps, null) ?? throw new ContentException(reader.File, value, $"\"{name}\" has no steps");
        chains[name] = first;
        if (name == Start && first.Plan?.Pattern is not EventNode) Begin(value, typeof(Graphs.StartEvent), first);
        if (name.StartsWith(Event, StringComparison.Ordinal)) Begin(value, typeof(Graphs.CustomEvent), first, (nameof(Graphs.CustomEvent.EventId), name[Event.Length..]));
    }

    /// <summary>Puts the event that a chain's name stands for before its first step.</summary>
    private void Begin(YamlNode at, Type type, Step first, params (string Field, string Value)[] fields)
    {
        var plan = NewPlan(at, type);
        foreach (var (field, value) in fields) plan.Fields.Add((ContentMember.Find(type, field)!, value));
        plan.MakePattern();
        ties.Add(() => Tie(plan, null, first));
    }

    /// <summary>Reads steps that follow each other; behind the last comes what follows the whole chain.</summary>
    private Step? ReadChain(YamlSequenceNode list, Step? behind)
    {
        Step? first = null, last = null;
        foreach (var node in list.SelectMany(WriteOut))
        {
            var step = ReadStep(node);
            first ??= step;
            if (last is { Jump: not null }) throw new ContentException(reader.File, node, "nobody comes here: the step before jumps away");
            last?.Next = step;
            last = step;
        }
        last?.Next = behind;
        return first;
    }

    /// <summary>Some words stand for several steps.</summary>
    private IEnumerable<YamlNode> WriteOut(YamlNode node)
    {
        if (node is not YamlMappingNode { Children.Count: 1, Tag.IsEmpty: true } map) return [node];
        var (key, value) = map.Children[0];
        if (GraphWords.FindScene(reader.Key(key)) is not { } writeOut) return [node];
        Place(node);
        return writeOut(value, (int)here.Start.Line).SelectMany(WriteOut);
    }

    private Step ReadStep(YamlNode node)
    {
        Place(node);
        if (node is YamlScalarNode { Value: { Length: > 0 } word, Tag.IsEmpty: true })
            return GraphWords.FindNode(word) is { } type && !values.Contains(word) ? MakeStep(node, type, null) : new Step { Jump = word, At = node };
        if (!node.Tag.IsEmpty) return MakeStep(node, FindType(node), node);
        if (node is not YamlMappingNode { Children.Count: 1 } map) throw new ContentException(reader.File, node, "a step is a word, \"word: value\", or a !Node");
        var (key, value) = map.Children[0];
        return ReadPhrase(node, reader.Key(key), value);
    }

    private Step ReadPhrase(YamlNode at, string word, YamlNode value)
    {
        if (GraphWords.FindPhrase(word) is { } writeOut) return MakeStep(at, writeOut(value));
        if (GraphWords.FindNode(word) is { } type) return MakeStep(at, type, value);
        if (!value.Tag.IsEmpty)                     // "cart: !Flow_SpawnWGO" gives a step a name
        {
            values.Add(word);
            return named[word] = ReadStep(value);
        }
        if (GraphWords.Speech is { } speech) return MakeStep(at, speech(word, value));
        throw new ContentException(reader.File, at, $"unknown step \"{word}\"");
    }

    private Step MakeStep(YamlNode at, YamlMappingNode written) => MakeStep(at, FindType(written), written);

    private Type FindType(YamlNode node) =>
        GraphWords.FindNode(node.Tag.Value.TrimStart('!')) ?? throw new ContentException(reader.File, node, $"there is no node \"{node.Tag.Value.TrimStart('!')}\"");

    /// <summary>Fields come first, as they may decide about the ports.</summary>
    private Step MakeStep(YamlNode at, Type type, YamlNode? content)
    {
        var plan = NewPlan(at, type);
        var step = new Step { Plan = plan, At = at };
        var entries = IsValue(content, type) ? [] : (content as YamlMappingNode)?.Children.ToList() ?? [];
        foreach (var entry in entries.ToArray())
        {
            if (ContentMember.Find(type, reader.Key(entry.Key)) is not { } member) continue;
            plan.Fields.Add((member, reader.ReadValue(entry.Value, member.Type)));
            entries.Remove(entry);
        }
        plan.MakePattern();
        if (IsValue(content, type) && plan.Pattern.Find<ValueInput>() is { } input) ReadInput(plan, input, content!);
        foreach (var (key, value) in entries) Try(() => ReadPort(step, reader.Key(key), key, value));
        plan.End = graph.Plans.Count;
        ties.Add(() => Continue(step));
        return step;
    }

    /// <summary>What stands behind a word is its first value, unless it names the ports.</summary>
    private static bool IsValue(YamlNode? content, Type type) =>
        content is YamlScalarNode { Value.Length: > 0 } || content is { Tag.IsEmpty: false } && GraphWords.FindNode(content.Tag.Value.TrimStart('!')) != type;

    private NodePlan NewPlan(YamlNode at, Type type)
    {
        var plan = new NodePlan { Type = type, Line = (int)Place(at).Start.Line, Index = graph.Plans.Count };
        graph.Plans.Add(plan);
        return plan;
    }

    /// <summary>Where the author would look for a mistake in a node.</summary>
    private YamlNode Place(YamlNode node) => node.Start.Index > 0 || here.Start.Index == 0 ? here = node : here;

    private void Try(Action read)
    {
        try { read(); }
        catch (ContentException error) { Log.Error(error.Message); }
    }

    /// <summary>A node of a chain, or a word that leads elsewhere.</summary>
    private sealed class Step
    {
        public NodePlan? Plan;
        public string? Jump;
        public YamlNode At = null!;
        public Step? Next;
        public bool Forks;

        /// <summary>For the end of a branch: the step that it branched from.</summary>
        public Step? Fork;
    }
}
