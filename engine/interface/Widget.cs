namespace Hollowmere.Engine;

/// <summary>The point of a widget that stands on its node.</summary>
public enum Pivot { TopLeft, Top, TopRight, Left, Center, Right, BottomLeft, Bottom, BottomRight }

public enum AspectLock { Free, BasedOnWidth, BasedOnHeight }

/// <summary>A box with a size: an invisible frame by itself, or something to see (<see cref="Picture"/>, <see cref="Label"/>).</summary>
public class Widget : Box
{
    private Pivot pivot = Pivot.Center;
    private int width = 100, height = 100;
    private int depth;
    private Color color = Color.White;
    private Quads? quads;
    private bool stale = true;

    /// <summary>Changes where the widget lies around its node; see <see cref="MovePivot"/> to leave it in its place.</summary>
    [Content] public Pivot Pivot { get => pivot; set { pivot = value; Resized(); } }

    [Content] public virtual int Width { get => width; set => Resize(value, height); }
    [Content] public virtual int Height { get => height; set => Resize(width, value); }

    /// <summary>Widgets of one panel are drawn by depth, and in hierarchy order within one depth.</summary>
    [Content] public int Depth { get => depth; set { if (depth != value) { depth = value; InterfaceTree.Changed(); } } }

    [Content] public Color Color { get => color; set { if (color != value) { color = value; Refresh(); } } }

    public AspectLock KeepAspect;
    public float AspectRatio = 1;

    /// <summary>Called after the widget filled its shapes, to bend them.</summary>
    public event Action<Widget, Span<Quad>>? Filled;

    public override float Alpha { get => color.A; set => Color = color.WithAlpha(value); }

    /// <summary>Everything lies on whole units around the node, whatever the pivot.</summary>
    public override Rect Area
    {
        get
        {
            int w = Width, h = Height;
            return new(-(w * Column / 2), -(h * Row / 2), w, h);
        }
    }

    public virtual void Resize(int toWidth, int toHeight)
    {
        if (KeepAspect == AspectLock.BasedOnWidth) toHeight = (int)MathF.Round(toWidth / AspectRatio);
        if (KeepAspect == AspectLock.BasedOnHeight) toWidth = (int)MathF.Round(toHeight * AspectRatio);
        (toWidth, toHeight) = (Math.Max(0, toWidth), Math.Max(0, toHeight));
        if ((toWidth, toHeight) == (width, height)) return;
        (width, height) = (toWidth, toHeight);
        Resized();
    }

    /// <summary>Changes the pivot and moves the node so that the widget stays where it is.</summary>
    public void MovePivot(Pivot to)
    {
        var before = Area;
        Pivot = to;
        var after = Area;
        Node.LocalPosition += (before.Min - after.Min) * Node.LocalScale;
    }

    /// <summary>Left 0, middle 1, right 2.</summary>
    public int Column => (int)pivot % 3;

    /// <summary>Bottom 0, middle 1, top 2.</summary>
    public int Row => 2 - (int)pivot / 3;

    protected override void PlaceAt(Rect area)
    {
        var scale = Node.LocalScale;
        if (KeepAspect == AspectLock.Free) Resize((int)MathF.Round(area.Width / scale.X), (int)MathF.Round(area.Height / scale.Y));
        Node.LocalPosition = area.Min - Area.Min * scale;
    }

    /// <summary>Puts together what is seen, in the node's units. An ordinary widget is invisible.</summary>
    internal virtual void Fill(Quads to) { }

    internal virtual bool IsVisible => false;

    /// <summary>The shapes will be filled anew before the next drawing.</summary>
    public void Refresh() => stale = true;

    /// <summary>What is drawn, in the node's units.</summary>
    public ReadOnlySpan<Quad> Shapes
    {
        get
        {
            if (!stale) return quads!.All;
            stale = false;
            (quads ??= new()).Clear();
            Fill(quads);
            Filled?.Invoke(this, quads.All);
            return quads.All;
        }
    }

    protected void Resized()
    {
        Refresh();
        InterfaceTree.Moved();
    }
}
