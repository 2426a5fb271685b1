using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Stacks its child widgets from top to bottom.</summary>
public sealed class SimpleUITable : Behaviour
{
    /// <summary>Tens: 1 the stack hangs down from the table, 0 lies around it, 2 stands on it. Units: 0 middle, 1 left, 2 right.</summary>
    public enum Alignment
    {
        NotSet = -1, Center = 0, Left = 1, Right = 2,
        Top = 10, TopLeft = 11, TopRight = 12,
        Bottom = 20, BottomLeft = 21, BottomRight = 22,
    }

    /// <summary>Room between two widgets.</summary>
    public int offset;
    public Alignment alignment;
    public bool dont_change_x;

    /// <summary>Makes the table's own widget as high as the stack.</summary>
    public bool resize_widget_height;

    private readonly List<Widget> _widgets = [];

    public Widget? widget => Get<Widget>();

    public void Reposition()
    {
        var (total, widest) = Collect();
        if (_widgets.Count == 0)
        {
            if (resize_widget_height && widget is { } empty) empty.Height = 0;
            return;
        }
        float top = ((int)alignment / 10) switch { 1 => 0, 0 when alignment != Alignment.NotSet => MathF.Round(total / 2f), _ => total };
        var stacked = -offset;
        foreach (var child in _widgets)
        {
            var height = CalculateWidgetHeight(child, out var offset_y);
            child.Node.LocalPosition3 = new(PlaceX(child, (widest + 1) / 2), top + offset_y - (((height + 1) / 2) * (2 - child.Row)), 0);
            top -= offset + height;
            stacked += offset + height;
        }
        if (resize_widget_height && widget is { } own) own.Height = stacked;
    }

    /// <summary>A label with room between its lines has half of it above the first one.</summary>
    public static int CalculateWidgetHeight(Widget widget, out int offset_y)
    {
        offset_y = widget is Label label ? -(int)MathF.Floor(label.SpacingY / 2f) : 0;
        return widget.Height;
    }

    private (int Total, int Widest) Collect()
    {
        _widgets.Clear();
        var (total, widest) = (0, 0);
        for (var i = 0; i < Node.ChildCount; i++)
        {
            var child = Node.Child(i);
            if (!child.ActiveSelf || child.Get<Widget>() is not { } found) continue;
            _widgets.Add(found);
            widest = Math.Max(widest, found.Width);
            total += found.Height + (i < Node.ChildCount - 1 ? offset : 0);
        }
        return (total, widest);
    }

    /// <summary>The left edges, the middles or the right edges lie in one line, whatever the pivots.</summary>
    private float PlaceX(Widget child, int half)
    {
        if (dont_change_x) return MathF.Round(child.Node.LocalPosition.X);
        var area = child.Area;
        float left = alignment == Alignment.NotSet ? half - area.Width : ((int)alignment % 10) switch
        {
            0 => -(child.Width / 2),
            1 => -half,
            _ => half - area.Width,
        };
        return left - area.X;
    }
}
