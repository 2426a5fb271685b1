/*
 * Turns a press or drag into a value, and the value into the thumb's place. Follow sets Value,
 * whose setter clamps, snaps to Steps and, on a change, calls Show, which then places the thumb.
 */
using System.Numerics;

namespace Hollowmere.Engine;

/// <summary>A progress bar that can be taken by its thumb or pressed anywhere.</summary>
public sealed class Slider : ProgressBar
{
    public Node? Thumb;
    public bool Vertical;

    protected internal override void OnPress(bool down)
    {
        if (down) Follow();
    }

    protected internal override bool OnDragStart()
    {
        Follow();
        return true;
    }

    protected internal override void OnDrag(Vector2 by) => Follow();

    protected override void Show()
    {
        base.Show();
        if (Thumb == null || Get<Widget>() is not { } widget) return;
        var area = widget.Area;
        var at = Vertical ? new Vector2(area.Center.X, area.Y + area.Height * Value) : new(area.X + area.Width * Value, area.Center.Y);
        Thumb.Position = Node.ToWorld(new(MathF.Round(at.X), MathF.Round(at.Y)));
    }

    private void Follow()
    {
        if (Node.GetAbove<InterfaceRoot>() is not { } root || Get<Widget>() is not { } widget) return;
        // Works from where the pointer is, not from the distance dragged. A bar 200 wide centred
        // on its node starts at -100, so a local x of 50 gives 0.75.
        var (area, at) = (widget.Area, Node.ToLocal(root.FromScreen(Press.Position)));
        Value = Vertical ? (at.Y - area.Y) / area.Height : (at.X - area.X) / area.Width;
    }
}
