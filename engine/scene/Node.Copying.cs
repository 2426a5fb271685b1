namespace Hollowmere.Engine;

// Copies of live nodes and of templates.
public sealed partial class Node
{
    /// <summary>Made from a template, so content that changes it means the parts it already has.</summary>
    internal bool FromTemplate { get; private set; }

    /// <summary>
    /// A copy with everything below it, under a parent or at the top of the active scene. It keeps its local place and
    /// its own switch; references inside the copied tree point into the copy, all others stay.
    /// </summary>
    public Node Copy(Node? parent = null, bool? active = null)
    {
        var copy = CopyDetached();
        if (active is { } on) copy.activeSelf = on;
        if (parent == null) Scenes.Active.Adopt(copy);
        else
        {
            parent.AdoptDetached(copy);
            copy.Enter(parent.Scene);
            copy.RefreshActive();
        }
        return copy;
    }

    /// <summary>A copy that belongs to no scene: a template of its own.</summary>
    public Node CopyDetached()
    {
        var references = Lists<(Behaviour From, Behaviour To)>.Rent();
        var copy = CopyTree(references);
        if (references.Count > 0) Copier.Relink(this, copy, references);
        Lists<(Behaviour, Behaviour)>.Return(references);
        return copy;
    }

    private Node CopyTree(List<(Behaviour, Behaviour)> references)
    {
        var copy = new Node(Name)
        {
            Tag = Tag,
            Layer = Layer,
            activeSelf = activeSelf,
            FromTemplate = true,
            localPosition = localPosition,
            localScale = localScale,
            localRotation = localRotation,
            localDepth = localDepth,
        };
        if (behaviours.Length > 0)
        {
            var copies = new Behaviour[behaviours.Length];
            for (int i = 0; i < copies.Length; i++) copies[i] = behaviours[i].Kind.Copier.Copy(behaviours[i], references);
            copy.AttachAll(copies);
        }
        if (children is { Count: > 0 })
        {
            copy.children = new(children.Count);
            foreach (var child in children) copy.AdoptDetached(child.CopyTree(references));
        }
        return copy;
    }
}
