using System.Reflection;

namespace Hollowmere.Engine;

/// <summary>A story as its author wrote it: which steps there are and how they hang together. Any number of runs share it.</summary>
[Shared]
public sealed class FlowGraph
{
    public string Name { get; internal init; } = "";

    internal readonly List<NodePlan> Plans = [];

    /// <summary>The steps that begin by themselves.</summary>
    public IReadOnlyList<NodePlan> Events { get; internal set; } = [];

    public IReadOnlyList<NodePlan> Nodes => Plans;

    /// <summary>A graph from a file that is no part of the content.</summary>
    public static FlowGraph Read(string path) => GraphReader.Read(new ResourceFile(path, "", Path.GetFileNameWithoutExtension(path), ""));

    internal static void Register() => Resources.Room("graphs", ".yaml", static file => GraphReader.Read(file));
}

/// <summary>A way from an exit to an entrance, a value's way from a node's output.</summary>
public sealed record FlowTie(NodePlan To, string Port);

public sealed record ValueTie(NodePlan From, string Port);

/// <summary>One step as written: its class, its fields, and what is tied to its ports.</summary>
public sealed class NodePlan
{
    internal readonly Dictionary<string, object?> Values = [];
    internal readonly Dictionary<string, ValueTie> Sources = [];
    internal readonly Dictionary<string, List<FlowTie>> Flows = [];
    internal readonly List<(ContentMember Member, object? Value)> Fields = [];
    internal int Index;

    /// <summary>Behind the last step that is written within this one.</summary>
    internal int End;

    /// <summary>The exit where the story goes on, and for how many seconds it waits for that; 0 is for ever.</summary>
    internal string? AwaitedExit;
    internal float Patience;

    /// <summary>The author lets the way end here.</summary>
    internal bool Stops;

    public Type Type { get; internal init; } = null!;
    public int Line { get; internal init; }

    /// <summary>A node that never runs, to ask for its ports and fields.</summary>
    public FlowNode Pattern { get; private set; } = null!;

    /// <summary>No way leads on, and the author wants it so.</summary>
    public bool EndsInStop => Stops && Flows.Count == 0;

    /// <summary>The steps that can come after this one.</summary>
    public IEnumerable<NodePlan> Next => Flows.Values.SelectMany(static ties => ties).Select(static tie => tie.To);

    public string? Text(string port) => Stored(port) as string;
    public object? Stored(string port) => Values.GetValueOrDefault(port);
    public bool Leads(string exit) => Flows.ContainsKey(exit);

    /// <summary>The steps to which one exit leads.</summary>
    public IEnumerable<NodePlan> After(string exit) => Flows.TryGetValue(exit, out var ties) ? ties.Select(static tie => tie.To) : [];

    public NodePlan? SourceOf(string port) => Sources.GetValueOrDefault(port)?.From;

    internal void MakePattern() => Pattern = Make(null!);

    internal FlowNode Make(GraphOwner owner)
    {
        var node = (FlowNode)Activator.CreateInstance(Type, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic, null, null, null)!;
        foreach (var (member, value) in Fields) member.Set(node, value);
        node.Owner = owner;
        node.Register(this);
        return node;
    }
}
