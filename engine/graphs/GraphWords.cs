using YamlDotNet.RepresentationModel;

namespace Hollowmere.Engine;

/// <summary>Short ways to write a step. The game teaches its own, so that a graph reads like a play.</summary>
public static class GraphWords
{
    private static readonly Dictionary<string, Type> Nodes = new() { ["wait"] = typeof(Graphs.Wait), ["if"] = typeof(Graphs.If) };
    private static readonly Dictionary<string, Func<YamlNode, YamlMappingNode>> Phrases = [];

    /// <summary>Writes out "who: what", where who is a value of the graph.</summary>
    public static Func<string, YamlNode, YamlMappingNode>? Speech { get; set; }

    /// <summary>"wait: 2" is the node with its first value; "end" alone is the node as it is.</summary>
    public static void Node<T>(string word) where T : FlowNode => Nodes[word] = typeof(T);

    /// <summary>Writes out what stands behind the word.</summary>
    public static void Phrase(string word, Func<YamlNode, YamlMappingNode> writeOut) => Phrases[word] = writeOut;

    internal static Type? FindNode(string word) =>
        Nodes.GetValueOrDefault(word) ?? (ContentTypes.Find(word) is { } type && typeof(FlowNode).IsAssignableFrom(type) ? type : null);

    internal static Func<YamlNode, YamlMappingNode>? FindPhrase(string word) => Phrases.GetValueOrDefault(word);
}
