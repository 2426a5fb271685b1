using System.Numerics;
using YamlDotNet.RepresentationModel;

namespace Hollowmere.Engine;

/// <summary>A node that is still to be made, below another one or at the top of its scene.</summary>
internal readonly record struct NodeOrder(Node? Parent, string Name, YamlNode Values);

/// <summary>
/// Reads nodes from YAML. A node is a mapping: <c>use</c> (a template to begin with), <c>position</c>, <c>depth</c>,
/// <c>rotation</c>, <c>scale</c>, <c>layer</c>, <c>tag</c>, <c>active</c>, <c>behaviours</c> (class name: fields) and
/// <c>children</c> (name: node). Where a name occurs twice, a list of one-entry mappings does the same.
/// What a used template already has by the same name is changed, not doubled.
/// </summary>
internal static class TemplateReader
{
    public static Node ReadTemplate(ResourceFile file)
    {
        var reader = new ContentReader(file.Path);
        Node? root = null;
        reader.FindInTree = (path, type) => Pick(path is "." ? root : root?.Find(path), type);
        root = Make(reader, Path.GetFileName(file.Name), reader.Parse() ?? new YamlMappingNode());
        Resources.Announce(file, root);
        reader.Finish();
        return root;
    }

    /// <param name="later">Takes new children in place of making them at once.</param>
    public static Node Make(ContentReader reader, string name, YamlNode values, Queue<NodeOrder>? later = null)
    {
        var map = values as YamlMappingNode ?? new YamlMappingNode();
        Node? node = null;
        if (ContentReader.Scalar(map, "use") is { } used)
        {
            node = (Resources.Load(used) as Node)?.CopyDetached();
            if (node is null) reader.Report(values, $"there is no template \"{used}\"");
        }
        node ??= Node.Detached(name);
        node.Name = name;
        Apply(reader, node, map, later);
        return node;
    }

    private static void Apply(ContentReader reader, Node node, YamlMappingNode map, Queue<NodeOrder>? later)
    {
        foreach (var (key, value) in map.Children)
        {
            try { ApplyOne(reader, node, reader.Key(key), value, later); }
            catch (ContentException error) { Log.Error(error.Message); }
        }
    }

    private static void ApplyOne(ContentReader reader, Node node, string key, YamlNode value, Queue<NodeOrder>? later)
    {
        switch (key)
        {
            case "use": break;
            case "position": node.LocalPosition = Read<Vector2>(); break;
            case "depth": node.LocalDepth = Read<float>(); break;
            case "rotation": node.LocalRotation = Read<float>(); break;
            case "scale": node.LocalScale = value is YamlScalarNode ? new(Read<float>()) : Read<Vector2>(); break;
            case "layer": node.Layer = Read<int>(); break;
            case "tag": node.Tag = Read<string>(); break;
            case "active": node.SetActive(Read<bool>()); break;
            case "behaviours": AddBehaviours(reader, node, value); break;
            case "children": AddChildren(reader, node, value, later); break;
            default: reader.Report(value, $"a node has no \"{key}\""); break;
        }
        T Read<T>() => (T)reader.ReadValue(value, typeof(T))!;
    }

    /// <summary>Each entry changes one that the template has, as long as there are any of its class.</summary>
    private static void AddBehaviours(ContentReader reader, Node node, YamlNode entries)
    {
        var known = node.FromTemplate ? node.Behaviours.ToList() : [];
        foreach (var (type, fields) in Entries(reader, entries)) AddBehaviour(reader, node, type, fields, known);
    }

    private static void AddBehaviour(ContentReader reader, Node node, string name, YamlNode fields, List<Behaviour> known)
    {
        if (ContentTypes.Find(name) is not { } type || !typeof(Behaviour).IsAssignableFrom(type))
        {
            reader.Report(fields, $"unknown behaviour \"{name}\"");
            return;
        }
        var behaviour = known.Find(b => b.GetType() == type);
        if (behaviour is null) node.Attach(behaviour = (Behaviour)Activator.CreateInstance(type)!);
        else known.Remove(behaviour);
        if (fields is YamlMappingNode map) reader.Fill(behaviour, map);
    }

    /// <summary>The same with children of a name.</summary>
    private static void AddChildren(ContentReader reader, Node node, YamlNode entries, Queue<NodeOrder>? later)
    {
        var known = node.FromTemplate ? node.Children.ToList() : [];
        foreach (var (name, values) in Entries(reader, entries))
        {
            var child = known.Find(c => c.Name == name);
            if (child is null && later is not null) later.Enqueue(new(node, name, values));
            else if (child is null) node.AdoptDetached(Make(reader, name, values));
            else if (values is YamlMappingNode changes) Apply(reader, child, changes, later);
            if (child is not null) known.Remove(child);
        }
    }

    /// <summary>A mapping, or a list of mappings with one entry each.</summary>
    public static IEnumerable<(string Name, YamlNode Value)> Entries(ContentReader reader, YamlNode node)
    {
        if (node is YamlMappingNode map) return map.Children.Select(pair => (reader.Key(pair.Key), pair.Value));
        if (node is YamlSequenceNode list)
            return list.SelectMany(n => n is YamlScalarNode s ? [(s.Value!, new YamlMappingNode())] : Entries(reader, n));
        reader.Report(node, "a mapping or a list belongs here");
        return [];
    }

    public static object? Pick(Node? node, Type type) =>
        node is null ? null : type == typeof(Node) ? node : node.Behaviours.FirstOrDefault(type.IsInstanceOfType);
}
