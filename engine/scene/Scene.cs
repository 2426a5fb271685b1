namespace Hollowmere.Engine;

/// <summary>A set of nodes that was loaded together and goes together.</summary>
public sealed class Scene(string name)
{
    public string Name { get; } = name;
    public bool Loaded { get; internal set; } = true;

    internal readonly List<Node> Roots = [];

    public IReadOnlyList<Node> RootNodes => Roots;

    /// <summary>Takes in a node that has no parent yet.</summary>
    internal void Adopt(Node node)
    {
        Roots.Add(node);
        node.Enter(this);
        node.RefreshActive();
    }
}
