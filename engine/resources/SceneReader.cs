/*
 * Parses a scene on a worker thread, then builds its nodes on the caller's thread within a time
 * budget. ReadOn is to be called until Done is true: it first takes over the parsed tree, then
 * works through a queue to which each node made adds its new children. Paths in the content are
 * looked up from Roots.
 */
using YamlDotNet.RepresentationModel;

namespace Hollowmere.Engine;

/// <summary>Makes the nodes of a scene in portions, so that a big one doesn't stop the frames: those on top first, each level in its order.</summary>
internal sealed class SceneReader
{
    private readonly ContentReader reader;
    private readonly Task<(YamlNode? Top, int Count)> parsing;
    private readonly Queue<NodeOrder> orders = new();
    /// <summary>
    /// Stays -1 until the parsed tree is taken over, which tells ReadOn that Begin is still due.
    /// </summary>
    private int count = -1;
    private int made;

    public SceneReader(string name)
    {
        if (Resources.File(name) is not { Room: "scenes" } file) throw new FileNotFoundException($"There is no scene \"{name}\".");
        reader = new(file.Path) { FindInTree = (path, type) => TemplateReader.Pick(Find(path), type) };
        parsing = Task.Run(() =>
        {
            var top = reader.Parse();
            return (top, Count(top));
        });
    }

    public List<Node> Roots { get; } = [];
    public bool Done { get; private set; }

    /// <summary>Works for some seconds, and tells which part of the whole is done.</summary>
    public float ReadOn(double seconds)
    {
        double until = Time.Real + seconds;
        if (count < 0)
        {
            // An infinite budget waits for the parser and then builds the whole scene in one call.
            if (double.IsFinite(seconds) && !parsing.IsCompleted) return 0;
            Begin();
        }
        while (orders.TryDequeue(out var order))
        {
            Make(order);
            made++;
            // The extra one keeps the share below 1 until Finish has run: the last of 4 nodes
            // gives 4/5.
            if (Time.Real > until) return (float)made / (count + 1);
        }
        reader.Finish();
        Done = true;
        return 1;
    }

    /// <summary>
    /// Rethrows what the parser threw; count then stays -1, so the next ReadOn tries again.
    /// </summary>
    private void Begin()
    {
        (var top, count) = parsing.GetAwaiter().GetResult();
        if (top is not YamlMappingNode) return;
        foreach (var (name, values) in TemplateReader.Entries(reader, top)) orders.Enqueue(new(null, name, values));
    }

    private void Make(in NodeOrder order)
    {
        var node = TemplateReader.Make(reader, order.Name, order.Values, orders);
        if (order.Parent is null) Roots.Add(node);
        else order.Parent.AdoptDetached(node);
    }

    /// <summary>The nodes that a part of the file describes.</summary>
    private static int Count(YamlNode? nodes) => nodes switch
    {
        YamlMappingNode map => map.Children.Sum(node => 1 + (node.Value is YamlMappingNode values && values.Children.TryGetValue("children", out var below) ? Count(below) : 0)),
        YamlSequenceNode list => list.Sum(Count),
        _ => 1,
    };

    private Node? Find(string path)
    {
        // "a/b/c" takes the first root named "a" and asks it for "b/c".
        int slash = path.IndexOf('/');
        var root = Roots.Find(r => r.Name == (slash < 0 ? path : path[..slash]));
        return slash < 0 ? root : root?.Find(path[(slash + 1)..]);
    }
}
