using System.Numerics;

namespace Hollowmere.Engine;

/// <summary>Lets the pointer meet this node: over its widget, or over an area of its own. Whatever lies behind is shielded.</summary>
public sealed class HitArea : Behaviour
{
    public bool FitsWidget = true;
    public Vector2 Center, Size;

    private Widget? widget;

    public Rect Area => FitsWidget && (widget ??= Get<Widget>()) is { IsDestroyed: false } fitted ? fitted.Area : Rect.Around(Center, Size);

    protected internal override void OnEnable() => InterfaceTree.Changed();
    protected internal override void OnDisable() => InterfaceTree.Changed();
}
