using System.Numerics;
using Hollowmere.Engine;

namespace Kestrune.Port;

// What of a window is seen, in the units of the node that it lies in.
public sealed partial class AndroidResponsiveMenus
{
    /// <summary>Null when nothing is to be seen.</summary>
    private Rect? Measure()
    {
        Rect? all = null;
        widgets.Clear();
        Node.GetAllBelow(widgets);
        foreach (var widget in widgets)
        {
            if (!widget.Running || widget is not (Picture or Label) || widget.Alpha <= 0 || IsBackdrop(widget.Node)) continue;
            if (Seen(widget) is { Width: > 0, Height: > 0 } area) all = all?.Union(area) ?? area;
        }
        return all;
    }

    /// <summary>Without what the panels around it cut off.</summary>
    private Rect Seen(Widget widget)
    {
        var space = Node.Parent!;
        var area = (widget is Label label ? Printed(label) : widget.Area).Transform(widget.Node.World * Inverse(space));
        for (var node = widget.Node; !ReferenceEquals(node, space); node = node.Parent!)
            if (node.Get<Panel>() is { Clips: true } panel) area = area.Intersect(panel.AreaIn(space));
        return area;
    }

    /// <summary>A label is often wider than its text.</summary>
    private static Rect Printed(Label label)
    {
        var (area, size) = (label.Area, Vector2.Min(label.PrintedSize, label.Area.Size));
        int column = label.Alignment switch { TextAlignment.Left => 0, TextAlignment.Center => 1, TextAlignment.Right => 2, _ => label.Column };
        var free = area.Size - size;
        return new(area.X + free.X * column / 2, area.Y + free.Y * label.Row / 2, size.X, size.Y);
    }

    /// <summary>What is larger than the screen lies behind the window, with all that is in it. A frame is the window, however small the screen.</summary>
    private bool IsBackdrop(Node node)
    {
        for (; !ReferenceEquals(node, Node); node = node.Parent!)
            if (node.Get<Picture>() is { Style: not PictureStyle.Framed } picture && picture.Width >= InterfaceRoot.ScreenSize.X && picture.Height >= InterfaceRoot.ScreenSize.Y) return true;
        return false;
    }

    private static Matrix3x2 Inverse(Node space) => Matrix3x2.Invert(space.World, out var inverse) ? inverse : Matrix3x2.Identity;
}
