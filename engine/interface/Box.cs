using System.Numerics;

namespace Hollowmere.Engine;

public enum AnchorUpdate { WhenEnabled, Always, WhenStarted }

/// <summary>
/// A rectangle of the interface. Its alpha reaches everything below it, and each of its sides can be tied to another
/// box (see <see cref="Side"/>). What is tied follows by itself, late in the frame in which something moved.
/// </summary>
public abstract class Box : Behaviour
{
    /// <summary>The sides that are tied; the others are free.</summary>
    public Side? Left, Right, Bottom, Top;

    public AnchorUpdate UpdateAnchorsWhen = AnchorUpdate.Always;

    /// <summary>What it covers, in its node's own units.</summary>
    public abstract Rect Area { get; }

    /// <summary>Its own part of the alpha.</summary>
    public abstract float Alpha { get; set; }

    /// <summary>With the alpha of all boxes around it.</summary>
    public float FinalAlpha => Alpha * (Outer?.FinalAlpha ?? 1);

    /// <summary>The nearest box above, which it lies in.</summary>
    public Box? Outer => Node.Parent?.GetAbove<Box>();

    /// <summary>A panel that cuts nothing off has no size that others could go by.</summary>
    internal virtual bool HasArea => true;

    public bool IsAnchored => Left != null || Right != null || Bottom != null || Top != null;

    /// <summary>What it covers, in the units of another node.</summary>
    public Rect AreaIn(Node space) =>
        Matrix3x2.Invert(space.World, out var inverse) ? Area.Transform(Node.World * inverse) : default;

    /// <summary>Moves and sizes the box by its tied sides, now. Free sides keep their distance to the tied ones.</summary>
    public void UpdateAnchors()
    {
        if (!IsAnchored || Node.Parent is not { } space) return;
        var (at, scale) = (Node.LocalPosition, Node.LocalScale);
        var area = new Rect(at.X + Area.X * scale.X, at.Y + Area.Y * scale.Y, Area.Width * scale.X, Area.Height * scale.Y);
        var (x, right) = Tie(Left, Right, area.X, area.Right, SideOf.X, space);
        var (y, top) = Tie(Bottom, Top, area.Y, area.Top, SideOf.Y, space);
        PlaceAt(new(x, y, Math.Max(0, right - x), Math.Max(0, top - y)));
    }

    /// <summary>Updates this box and then every one below it, switched off or not.</summary>
    public void UpdateAllAnchors() => UpdateAllAnchors(Node);

    /// <summary>Outer boxes first, so that one walk settles them all.</summary>
    public static void UpdateAllAnchors(Node node)
    {
        foreach (var behaviour in node.Behaviours) if (behaviour is Box box) box.UpdateAnchors();
        for (int i = 0; i < node.ChildCount; i++) UpdateAllAnchors(node.Child(i));
    }

    /// <summary>Takes a new area, given in the parent's units.</summary>
    protected abstract void PlaceAt(Rect area);

    protected internal override void OnEnable()
    {
        InterfaceTree.Changed();
        if (UpdateAnchorsWhen == AnchorUpdate.WhenEnabled) UpdateAnchors();
    }

    protected internal override void OnStart() { if (UpdateAnchorsWhen == AnchorUpdate.WhenStarted) UpdateAnchors(); }

    protected internal override void OnDisable() => InterfaceTree.Changed();

    protected internal override void OnMoved() => InterfaceTree.Moved();

    private (float Low, float High) Tie(Side? lowSide, Side? highSide, float low, float high, SideOf axis, Node space)
    {
        float size = high - low;
        float? lowAt = lowSide?.Find(this, axis, space), highAt = highSide?.Find(this, axis, space);
        return (lowAt ?? highAt - size ?? low, highAt ?? lowAt + size ?? high);
    }
}
