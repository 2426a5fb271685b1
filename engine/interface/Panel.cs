using System.Numerics;

namespace Hollowmere.Engine;

public enum Clipping { None, TextureMask = 1, Soft = 3, KeepInside = 4 }

/// <summary>
/// A layer of the interface: all that lies in it is drawn and hit together, by the panel's depth. It can cut off what
/// sticks out of its region, hard or fading over some units.
/// </summary>
public sealed class Panel : Box
{
    private int depth;
    private float alpha = 1;

    /// <summary>Panels are drawn by depth, and in hierarchy order within one depth.</summary>
    [Content] public int Depth { get => depth; set { if (depth != value) { depth = value; InterfaceTree.Changed(); } } }

    [Content] public override float Alpha { get => alpha; set => alpha = value; }

    public Clipping Clipping;

    /// <summary>The region by its middle and size.</summary>
    public Vector2 ClipCenter, ClipSize = new(200, 200);

    /// <summary>Moves the region against the node. A scroll view moves both against each other: the region stays, the content goes.</summary>
    public Vector2 ClipOffset;

    /// <summary>Over how many units the content fades at the region's edges.</summary>
    public Vector2 Softness;

    /// <summary>Set by a scroll view: the region stays where the node was then.</summary>
    internal Vector2? Home;

    public bool Clips => Clipping is Clipping.Soft or Clipping.TextureMask;

    public Vector2 FinalOffset => ClipOffset + (Home is { } home ? home - Node.LocalPosition : default);

    /// <summary>The region in the node's units. Without clipping it is a point, so nothing should be sized by it.</summary>
    public override Rect Area => Clipping == Clipping.None ? new(0, 0, 0, 0) : Rect.Around(ClipCenter + FinalOffset, ClipSize);

    internal override bool HasArea => Clipping != Clipping.None;

    protected override void PlaceAt(Rect area)
    {
        if (Clipping == Clipping.None) { Node.LocalPosition = area.Center; return; }
        ClipSize = area.Size / Node.LocalScale;
        ClipCenter = (area.Center - Node.LocalPosition) / Node.LocalScale - FinalOffset;
    }
}
