namespace Hollowmere.Engine;

/// <summary>Something that puts its node's children in order, on request only.</summary>
public abstract class Arrangement : Behaviour
{
    private static readonly List<Arrangement> Waiting = [];

    static Arrangement() => FrameLoop.On(Moment.AfterLate, ArrangeWaiting);

    /// <summary>Gives room to children that are switched off, too.</summary>
    public bool InactiveToo;

    /// <summary>Arranges now, whether the node is switched on or not.</summary>
    public void Reposition()
    {
        var children = Lists<Node>.Rent();
        for (int i = 0; i < Node.ChildCount; i++) if (InactiveToo || Node.Child(i).ActiveSelf) children.Add(Node.Child(i));
        Arrange(children);
        Lists<Node>.Return(children);
    }

    /// <summary>Arranges late in this frame, once, however often it is asked.</summary>
    public void RepositionLater() { if (!Waiting.Contains(this)) Waiting.Add(this); }

    protected internal override void OnEnable() => RepositionLater();

    protected abstract void Arrange(List<Node> children);

    private static void ArrangeWaiting()
    {
        // The inner ones come after the outer ones when a window opens, but the outer ones need their sizes.
        for (int i = Waiting.Count - 1; i >= 0; i--) if (Waiting[i].Running) Waiting[i].Reposition();
        Waiting.Clear();
    }
}
