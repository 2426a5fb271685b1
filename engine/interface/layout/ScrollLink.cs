using System.Numerics;

namespace Hollowmere.Engine;

/// <summary>Lets a scroll view be dragged by something that does not lie in it. What lies in it needs no link.</summary>
public sealed class ScrollLink : Control
{
    public ScrollView? View;

    protected internal override bool OnDragStart() => View.Alive()?.OnDragStart() ?? false;
    protected internal override void OnDrag(Vector2 by) => View.Alive()?.OnDrag(by);
    protected internal override void OnDragEnd() => View.Alive()?.OnDragEnd();
    protected internal override bool OnScroll(float steps) => View.Alive()?.OnScroll(steps) ?? false;
}
