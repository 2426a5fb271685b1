using System.Numerics;

namespace Hollowmere.Engine;

// Parents, children, and being switched on or off.
public sealed partial class Node
{
    private Node? parent;
    private List<Node>? children;
    private bool activeSelf = true;

    public Scene? Scene { get; internal set; }
    public Node? Parent { get => parent; set => SetParent(value); }
    public Node Root => parent is null ? this : parent.Root;
    public int ChildCount => children?.Count ?? 0;
    public IReadOnlyList<Node> Children => children ?? (IReadOnlyList<Node>)[];
    public Node Child(int index) => children![index];

    /// <summary>The node's own switch, whatever its parents say.</summary>
    public bool ActiveSelf => activeSelf;

    /// <summary>On, with all its parents on, in a loaded scene: only then do its behaviours run and show.</summary>
    public bool Active { get; private set; }

    /// <summary>Switches the node and tells all behaviours below it at once.</summary>
    public void SetActive(bool on)
    {
        if (activeSelf == on) return;
        activeSelf = on;
        RefreshActive();
    }

    /// <summary>Moves the node under another parent (null: to the top of its scene), by default without moving it on the screen.</summary>
    public void SetParent(Node? to, bool keepWorld = true)
    {
        if (IsDestroyed) throw new InvalidOperationException($"{Name} is destroyed.");
        to = to.Alive();
        if (ReferenceEquals(to, parent) && Scene != null) return;
        for (var up = to; up is not null; up = up.parent)
            if (ReferenceEquals(up, this)) throw new InvalidOperationException($"{Path} cannot hang below itself.");

        var (position, depth, rotation, scale) = keepWorld ? (Position, Depth, Rotation, Scale) : default;
        var scene = to?.Scene ?? (to is null ? Scene ?? Scenes.Active : null);
        Leave();
        parent = to;
        if (to is null) scene!.Roots.Add(this); else (to.children ??= new(4)).Add(this);
        Enter(scene);
        Moved();
        if (keepWorld) (LocalScale, Rotation, Position, Depth) = (Divide(scale, to?.Scale ?? Vector2.One), rotation, position, depth);
        RefreshActive();
    }

    public int SiblingIndex
    {
        get => Siblings?.IndexOf(this) ?? 0;
        set
        {
            if (Siblings is not { } all) return;
            all.Remove(this);
            all.Insert(Math.Clamp(value, 0, all.Count), this);
        }
    }

    /// <summary>The node at a path of child names such as "lid/hinge", switched off or not; null when there is none.</summary>
    public Node? Find(string path)
    {
        var node = this;
        foreach (var part in path.AsSpan().Split('/'))
        {
            node = node.ChildNamed(path.AsSpan()[part]);
            if (node is null) return null;
        }
        return node;
    }

    public bool IsBelow(Node other)
    {
        for (var up = parent; up is not null; up = up.parent) if (ReferenceEquals(up, other)) return true;
        return false;
    }

    private List<Node>? Siblings => parent is null ? Scene?.Roots : parent.children;

    private Node? ChildNamed(ReadOnlySpan<char> name)
    {
        for (int i = 0; i < ChildCount; i++) if (name.SequenceEqual(children![i].Name)) return children[i];
        return null;
    }

    private static Vector2 Divide(Vector2 a, Vector2 b) => new(b.X == 0 ? a.X : a.X / b.X, b.Y == 0 ? a.Y : a.Y / b.Y);

    internal void Leave()
    {
        if (Siblings is not { } all) return;
        // From both ends: mostly the newest goes, or all of them in their order.
        for (int first = 0, last = all.Count - 1; first <= last; first++, last--)
        {
            if (ReferenceEquals(all[last], this)) { all.RemoveAt(last); return; }
            if (ReferenceEquals(all[first], this)) { all.RemoveAt(first); return; }
        }
    }

    /// <summary>Hangs a copied or freshly read node below a parent without asking its (still sleeping) behaviours.</summary>
    internal void AdoptDetached(Node child)
    {
        child.parent = this;
        (children ??= new(4)).Add(child);
    }

    internal void Enter(Scene? scene)
    {
        if (ReferenceEquals(Scene, scene)) return;
        Scene = scene;
        for (int i = 0; i < ChildCount; i++) children![i].Enter(scene);
    }

    internal void RefreshActive()
    {
        bool on = activeSelf && !IsDestroyed && Scene is { Loaded: true } && (parent?.Active ?? true);
        if (on == Active) return;
        var found = Lists<Behaviour>.Rent();
        MarkActive(on, found);
        if (on)
        {
            // Everybody wakes before anybody is enabled, so neighbours can already be relied on.
            foreach (var behaviour in found) behaviour.WakeIfActive();
            foreach (var behaviour in found) behaviour.RefreshRunning();
        }
        else
        {
            foreach (var behaviour in found)
            {
                behaviour.RefreshRunning();
                if (!behaviour.Node.Active) Routines.StopAll(behaviour);
            }
        }
        Lists<Behaviour>.Return(found);
    }

    /// <summary>The end of this node and all below it. Callbacks may still add to the tree or take from it.</summary>
    internal void End()
    {
        if (IsDestroyed) return;
        EndBehaviours();
        if (children != null) EndAll(children);
        Active = false;
        EndBehaviours();                // those that a child's last callback has added
        IsDestroyed = true;
    }

    private void EndBehaviours()
    {
        for (int i = 0; i < behaviours.Length; i++) behaviours[i].End();
    }

    internal static void EndAll(List<Node> nodes)
    {
        for (int i = 0; i < nodes.Count;)
        {
            var node = nodes[i];
            node.End();
            if (i < nodes.Count && ReferenceEquals(nodes[i], node)) i++;
            else node.Leave();
        }
    }

    private void MarkActive(bool on, List<Behaviour> found)
    {
        Active = on;
        found.AddRange(behaviours);
        for (int i = 0; i < ChildCount; i++) if (children![i].activeSelf && children[i].Active != on) children[i].MarkActive(on, found);
    }
}
