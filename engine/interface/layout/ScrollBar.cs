using System.Numerics;

namespace Hollowmere.Engine;

/// <summary>Shows and changes where a scroll view stands. It hides when there is nothing to scroll.</summary>
public sealed class ScrollBar : Control
{
    private const int ShortestThumb = 12;

    /// <summary>Lies in the bar's widget and is sized by the part that the view shows. Its pivot must be its middle.</summary>
    public Widget? Thumb;
    public bool Horizontal;

    private ScrollView? view;
    private float grip;

    internal void Serve(ScrollView served) => view = served;

    internal void Follow()
    {
        if (view == null || Thumb == null || Get<Widget>() is not { } bar) return;
        var (at, part) = view.Position(!Horizontal);
        Node.SetActive(part < 1 && view.Node.Active);
        var area = bar.Area;
        int length = Math.Max(ShortestThumb, (int)(Length(area) * part));
        float free = Length(area) - length;
        if (Horizontal) Thumb.Width = length; else Thumb.Height = length;
        float middle = MathF.Floor(length / 2f);
        Thumb.Node.LocalPosition = Horizontal
            ? new(area.X + middle + MathF.Round(free * at), Thumb.Node.LocalPosition.Y)
            : new(Thumb.Node.LocalPosition.X, area.Y + middle + MathF.Round(free * (1 - at)));
    }

    protected internal override void OnPress(bool down)
    {
        if (!down || Thumb == null) return;
        // Pressed on the thumb it is held there; pressed beside it, it comes with its middle.
        var (at, area) = (Place, Thumb.Area);
        float from = at - (Horizontal ? Thumb.Node.LocalPosition.X : Thumb.Node.LocalPosition.Y);
        grip = from >= (Horizontal ? area.X : area.Y) && from < (Horizontal ? area.Right : area.Top) ? from : 0;
        if (grip == 0) Take();
    }

    protected internal override bool OnDragStart()
    {
        Take();
        return true;
    }

    protected internal override void OnDrag(Vector2 by) => Take();

    protected internal override bool OnScroll(float steps)
    {
        view?.Scroll(steps);
        return true;
    }

    private float Place
    {
        get
        {
            var at = Node.GetAbove<InterfaceRoot>() is { } root ? Node.ToLocal(root.FromScreen(Press.Position)) : default;
            return Horizontal ? at.X : at.Y;
        }
    }

    private void Take()
    {
        if (view == null || Thumb == null || Get<Widget>() is not { } bar) return;
        var area = bar.Area;
        int length = Horizontal ? Thumb.Width : Thumb.Height;
        float free = Length(area) - length;
        if (free <= 0) return;
        float part = (Place - grip - (Horizontal ? area.X : area.Y) - length / 2f) / free;
        view.SetPosition(!Horizontal, Math.Clamp(Horizontal ? part : 1 - part, 0, 1));
    }

    private float Length(in Rect area) => Horizontal ? area.Width : area.Height;
}
