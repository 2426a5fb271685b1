using YamlDotNet.RepresentationModel;

namespace Hollowmere.Engine;

/// <summary>Short ways to write a step. The game teaches its own, so that a graph reads like a play.</summary>
public static class GraphWords
{
    private static readonly Dictionary<string, Type> Nodes = new() { ["wait"] = typeof(Graphs.Wait), ["if"] = typeof(Graphs.If) };
    private static readonly Dictionary<string, Func<YamlNode, YamlMappingNode>> Phrases = [];

    private static readonly Dictionary<string, Func<YamlNode, int, IEnumerable<YamlNode>>> Scenes = new()
    {
        ["together"] = static (branches, line) => Branch<Graphs.AllBranches>(branches, line),
        ["first"] = static (branches, line) => Branch<Graphs.FirstBranch>(branches, line),
    };

    /// <summary>The graph whose values all others know as well: the people of the story.</summary>
    public const string CastName = "cast";

    private static (string Path, YamlMappingNode? Values) cast;

    internal static YamlMappingNode? Cast
    {
        get
        {
            if (Resources.File(CastName) is not { } file) return null;
            if (cast.Path != file.Path) cast = (file.Path, new ContentReader(file.Path).Parse() as YamlMappingNode);
            return cast.Values;
        }
    }

    public static bool IsInCast(string name) => Cast?.Children.ContainsKey(new YamlScalarNode(name)) == true;

    /// <summary>Writes out "who: what", where who is a value of the graph.</summary>
    public static Func<string, YamlNode, YamlMappingNode>? Speech { get; set; }

    /// <summary>"wait: 2" is the node with its first value; "end" alone is the node as it is.</summary>
    public static void Node<T>(string word) where T : FlowNode => Nodes[word] = typeof(T);

    /// <summary>Writes out what stands behind the word.</summary>
    public static void Phrase(string word, Func<YamlNode, YamlMappingNode> writeOut) => Phrases[word] = writeOut;

    /// <summary>Writes out several steps; the line tells one such word of a file from another.</summary>
    public static void Scene(string word, Func<YamlNode, int, IEnumerable<YamlNode>> writeOut) => Scenes[word] = writeOut;

    internal static Func<YamlNode, int, IEnumerable<YamlNode>>? FindScene(string word) => Scenes.GetValueOrDefault(word);

    /// <summary>Each branch is a list of steps, or a single one, and ends in an entrance of the node that it came from.</summary>
    private static IEnumerable<YamlNode> Branch<T>(YamlNode written, int line) where T : Graphs.Branches
    {
        if (written is not YamlSequenceNode branches) throw new InvalidDataException($"line {line}: branches are written as a list");
        string name = $"{typeof(T).Name} at {written.Start.Line}";
        var node = new YamlMappingNode { Tag = $"!{typeof(T).Name}" };
        node.Add(nameof(Graphs.Branches.Count), $"{branches.Children.Count}");
        foreach (var branch in branches)
        {
            int k = node.Children.Count - 1;
            var steps = new YamlSequenceNode(branch is YamlSequenceNode list ? list.Children : [branch]);
            steps.Add($"{name}.end {k}");
            node.Add($"branch {k}", steps);
        }
        node.Add("Out", "next");
        yield return new YamlMappingNode { { name, node } };
    }

    internal static Type? FindNode(string word) =>
        Nodes.GetValueOrDefault(word) ?? (ContentTypes.Find(word) is { } type && typeof(FlowNode).IsAssignableFrom(type) ? type : null);

    internal static Func<YamlNode, YamlMappingNode>? FindPhrase(string word) => Phrases.GetValueOrDefault(word);
}
