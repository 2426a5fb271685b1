namespace Hollowmere.Engine;

/// <summary>
/// An object of a scene: a name, a place (Node.Transform.cs), a parent and children (Node.Hierarchy.cs)
/// and the behaviours that give it a life (Node.Behaviours.cs).
/// </summary>
public sealed partial class Node : EngineObject
{
    public string Name;
    public string Tag = "";

    /// <summary>0 to 31: what physics queries, cameras and interface hit tests filter by.</summary>
    public int Layer
    {
        get => layer;
        set
        {
            if (layer == value) return;
            layer = value;
            TellMoved();
        }
    }

    private int layer;

    /// <summary>Creates a node under a parent, or at the top of the active scene.</summary>
    public static Node Create(string name, Node? parent = null)
    {
        var node = new Node(name);
        if (parent != null) node.SetParent(parent, keepWorld: false);
        else Scenes.Active.Adopt(node);
        return node;
    }

    /// <summary>A node of no scene yet: it sleeps, whatever its switch says. Templates stay like that.</summary>
    private Node(string name) => Name = name;

    internal static Node Detached(string name) => new(name);

    /// <summary>Destroys the node with all below it at the end of this frame, or after some seconds of game time.</summary>
    public void Destroy(float delay = 0) => Graveyard.Bury(this, delay);

    /// <summary>Destroys the node now. Only for tools and teardown: whoever is being updated may still hold it.</summary>
    public void DestroyNow() => Graveyard.Remove(this);

    public override string ToString() => Path;

    /// <summary>The names from the root down, as written in log lines.</summary>
    public string Path => parent is null ? Name : parent.Path + "/" + Name;
}
