/*
 * Turns what is written at a step's ports into values, sources and flows of its NodePlan. While
 * the YAML is read, ReadPort stores plain values at once and puts whatever depends on other steps
 * into ties as closures. TieAll runs these after all sections are read, when names and each step's
 * Next are known. Exits then go through Tie, which has Find follow jump words until a real step or
 * nothing is left.
 */
using YamlDotNet.RepresentationModel;

namespace Hollowmere.Engine;

// What leads where. Names may stand before what they mean, so everything is tied at the end.
internal sealed partial class GraphReader
{
    private const string Stop = "stop";
    private const string Next = "next";
    private const string Within = "within";

    private readonly List<Action> ties = [];

    private void TieAll()
    {
        // By index, because FindValue can make a node whose MakeStep adds further ties; a foreach
        // would throw then. Each tie has its own Try, so one mistake is logged and the others
        // still run.
        for (int i = 0; i < ties.Count; i++) Try(ties[i]);
    }

    private void ReadPort(Step step, string name, YamlNode key, YamlNode value)
    {
        var pattern = step.Plan!.Pattern;
        key = Place(key);
        // A node's own input called "within" comes first. Otherwise the seconds only count
        // together with an AwaitedExit, which ReadExit sets for an exit written as "next".
        if (name == Within && pattern.Find<ValueInput>(name) is null) step.Plan.Patience = (float)reader.ReadValue(value, typeof(float))!;
        else if (pattern.Find<ValueInput>(name) is { } input) ReadInput(step.Plan, input, value);
        else if (pattern.Find<FlowOutput>(name) is { } exit) ReadExit(step, exit, value);
        else throw new ContentException(reader.File, key, $"{step.Plan.Type.Name} has no port \"{name}\"");
    }

    /// <summary>A plain value, "=name" or "=name.port" for what another node gives, or that node itself.</summary>
    private void ReadInput(NodePlan plan, ValueInput input, YamlNode value)
    {
        // Taken now for the messages, since "here" has moved on when the ties run.
        var at = Place(value);
        if (!value.Tag.IsEmpty && GraphWords.FindNode(value.Tag.Value.TrimStart('!')) is not null)
        {
            var from = ReadStep(value).Plan!;
            ties.Add(() => TieValue(plan, input, at, from, null));
        }
        else if (value is YamlScalarNode { Value: ['=', .. var name] })
        {
            // Looked up late, so that a value further down is found, and wins over a shared one of
            // the same name.
            ties.Add(() =>
            {
                var (target, port) = Split(name);
                TieValue(plan, input, at, FindValue(target) ?? throw new ContentException(reader.File, at, $"nothing is called \"{target}\""), port);
            });
        }
        else plan.Values[input.Id] = reader.ReadValue(value, input.Type);
    }

    /// <summary>A value of this graph, or one that all graphs share.</summary>
    private NodePlan? FindValue(string name)
    {
        if (named.TryGetValue(name, out var step)) return step.Plan;
        if (GraphWords.Cast is not { } cast || !cast.Children.TryGetValue(new YamlScalarNode(name), out var written)) return null;
        // Kept under its name, so that later ties in this graph share one node.
        return (named[name] = MakeStep(here, FindType(written), written)).Plan;
    }

    private void TieValue(NodePlan plan, ValueInput input, YamlNode at, NodePlan from, string? port)
    {
        var output = from.Pattern.Find<ValueOutput>(port) ?? throw new ContentException(reader.File, at, $"{from.Type.Name} gives no \"{port ?? "value"}\"");
        if (!GraphValues.Fits(output.Type, input.Type))
            throw new ContentException(reader.File, at, $"\"{input.Name}\" needs a {input.Type.Name}, and \"{output.Name}\" is a {output.Type.Name}");
        plan.Sources[input.Id] = new ValueTie(from, output.Id);
    }

    /// <summary>
    /// Whoever writes out a step's first exit makes it a fork: its branches meet again in the step behind it.
    /// Other exits are side ways that end by themselves.
    /// </summary>
    private void ReadExit(Step step, FlowOutput exit, YamlNode value)
    {
        // Continue then leaves this exit alone; else the step behind would also run beside the
        // branch.
        if (ReferenceEquals(step.Plan!.Pattern.Find<FlowOutput>(), exit)) step.Forks = true;
        if (value is YamlScalarNode { Value: Next }) step.Plan.AwaitedExit = exit.Id;
        // Only a list gets this at its end. Find leads from it to the step behind a fork, and
        // nowhere from a side way.
        var meeting = new Step { Jump = Next, At = value, Fork = step };
        var first = value is YamlSequenceNode list ? ReadChain(list, meeting) : ReadStep(value);
        ties.Add(() =>
        {
            // For a bare "next": ReadChain sets step.Next only after the step has been read.
            if (first is { Jump: Next, Next: null, Fork: null }) first.Next = step.Next;
            Tie(step.Plan, exit.Id, first);
        });
    }

    private void Continue(Step step)
    {
        if (!step.Forks) Tie(step.Plan!, null, step.Next);
    }

    /// <summary>Leads an exit, by default the first, to a step.</summary>
    private void Tie(NodePlan plan, string? exit, Step? to)
    {
        var id = plan.Pattern.Find<FlowOutput>(exit)?.Id;
        if (id is null) return;
        if (!plan.Flows.TryGetValue(id, out var flows)) flows = [];
        if (Find(to) is { } tie) flows.Add(tie);
        else if (to is { Jump: Stop }) plan.Stops = true;
        // An exit that leads nowhere gets no entry, so an empty Flows means that no way leads on.
        if (flows.Count > 0) plan.Flows[id] = flows;
    }

    private FlowTie? Find(Step? step)
    {
        for (int hops = 0; step is { Jump: { } word }; hops++)
        {
            // Ends jumps that go round: with "start: [a]", "a: [b]" and "b: [a]", three chains and
            // the start event allow 4 hops, and the fifth gives null.
            if (word == Stop || hops > chains.Count + named.Count + graph.Plans.Count) return null;
            if (word == Next) step = step.Fork is null ? step.Next : step.Fork.Forks ? step.Fork.Next : null;
            else if (chains.TryGetValue(word, out var chain)) step = chain;
            else return Entrance(step.At, word);
        }
        return step is null ? null : Entrance(step.At, step.Plan!, null);
    }

    private FlowTie Entrance(YamlNode at, string word)
    {
        var (name, port) = Split(word);
        return Entrance(at, named.GetValueOrDefault(name)?.Plan ?? throw new ContentException(reader.File, at, $"there is no step \"{word}\""), port);
    }

    private FlowTie Entrance(YamlNode at, NodePlan plan, string? port) =>
        plan.Pattern.Find<FlowInput>(port) is { } input ? new FlowTie(plan, input.Id) : throw new ContentException(reader.File, at, $"nobody can enter {plan.Type.Name}{(port is null ? "" : $" by \"{port}\"")}");

    /// <summary>
    /// "door.open" gives "door" and "open"; "door" and ".open" stay whole, and a null port means
    /// the first.
    /// </summary>
    private static (string Name, string? Port) Split(string word) =>
        word.IndexOf('.') is > 0 and var dot ? (word[..dot], word[(dot + 1)..]) : (word, null);
}
