namespace Hollowmere.Engine;

/// <summary>Everything on this node and below is drawn together, as if it were one thing of this layer and order.</summary>
public sealed class SortingGroup : Behaviour
{
    [Content] public SortingLayer Layer { get; set { field = value; Tell(); } } = SortingLayer.Default;
    [Content] public int Order { get; set { field = value; Tell(); } }

    /// <summary>The outermost running group that a node belongs to.</summary>
    internal static SortingGroup? Above(Node start)
    {
        SortingGroup? found = null;
        for (var node = start; node is not null; node = node.Parent)
            if (node.Get<SortingGroup>() is { Running: true } group) found = group;
        return found;
    }

    protected internal override void OnEnable() => Tell();
    protected internal override void OnDisable() => Tell();

    private void Tell()
    {
        if (Node is null || !Node.Active) return;
        var visuals = Lists<Visual>.Rent();
        Node.GetAllBelow(visuals);
        foreach (var visual in visuals) visual.Changed();
        Lists<Visual>.Return(visuals);
    }
}
