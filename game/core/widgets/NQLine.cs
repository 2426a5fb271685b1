using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Lines and graphs drawn pixel by pixel into a window. The pixels are used again.</summary>
public static class NQLine
{
    private const int PRE_CACHED = 500;

    private static readonly Stack<Picture> _free = [];
    private static readonly List<Picture> _used = [];
    private static Picture? _pixel_prefab;
    private static Node? _root;

    public static void Init(Node pixel_prefab)
    {
        _root = Node.Create("NQ Line Prefabs");
        _pixel_prefab = pixel_prefab.Get<Picture>();
        _free.Clear();
        _used.Clear();
        PreCache(PRE_CACHED);
    }

    public static void PreCache(int n)
    {
        for (var i = 0; i < n; i++) _free.Push(_pixel_prefab.Copy(_root, activate: false)!);
    }

    public static Picture DrawPixel(Node parent, Vector2 coords)
    {
        if (!_free.TryPop(out var pixel)) pixel = _pixel_prefab.Copy(parent)!;
        _used.Add(pixel);
        pixel.Node.SetParent(parent, keepWorld: false);
        (pixel.Node.LocalScale, pixel.Node.LocalPosition) = (Vector2.One, coords);
        pixel.Activate();
        return pixel;
    }

    public static void RemovePixel(Picture p)
    {
        p.Deactivate();
        _used.Remove(p);
        _free.Push(p);
        p.Node.SetParent(_root, keepWorld: false);
    }

    /// <summary>The pixels of the line lie below a node of its own.</summary>
    public static Node DrawLine(Node parent, int x0, int y0, int x1, int y1, Color color, int every_n_pixel = 1)
    {
        var line = Node.Create("Line", parent);
        foreach (var (x, y) in PointsOf(x0, y0, x1, y1, every_n_pixel)) DrawPixel(line, new(x, y)).Color = color;
        return line;
    }

    public static void RemoveLine(Node line)
    {
        foreach (var pixel in line.GetAllBelow<Picture>(inactiveToo: true)) RemovePixel(pixel);
        line.Destroy();
    }

    /// <summary>Fills the widget with a graph through the points.</summary>
    public static List<Node> DrawLineGraph(Widget graph_area, List<Vector2> points, Color color, int every_n_pixel = 1)
    {
        var lines = new List<Node>();
        if (points.Count < 2) return lines;
        var (min_x, min_y) = ((int)points.Min(static p => p.X), (int)points.Min(static p => p.Y));
        // A graph that goes straight has no height of its own to be stretched over.
        var kx = Math.Max(1, (int)points.Max(static p => p.X) - min_x) / (float)graph_area.Width;
        var ky = Math.Max(1, (int)points.Max(static p => p.Y) - min_y) / (float)graph_area.Height;
        for (var i = 1; i < points.Count; i++)
        {
            var (from, to) = (PlaceOf(points[i - 1]), PlaceOf(points[i]));
            lines.Add(DrawLine(graph_area.Node, from.X, from.Y, to.X, to.Y, color, every_n_pixel));
        }
        return lines;

        (int X, int Y) PlaceOf(Vector2 p) => ((int)((p.X - min_x) / kx - graph_area.Width / 2), (int)((p.Y - min_y) / ky + graph_area.Height / 2));
    }

    /// <summary>One step at a time along the longer way; the other follows when it has fallen half a step behind.</summary>
    public static IEnumerable<(int X, int Y)> PointsOf(int x0, int y0, int x1, int y1, int every_n_pixel = 1)
    {
        var steep = Math.Abs(x0 - x1) < Math.Abs(y0 - y1);
        if (steep) (x0, y0, x1, y1) = (y0, x0, y1, x1);
        if (x1 < x0) (x0, y0, x1, y1) = (x1, y1, x0, y0);
        var slope = x1 == x0 ? 0 : Math.Abs((y1 - y0) / (float)(x1 - x0));
        var (behind, y) = (0f, y0);
        for (var x = x0; x <= x1; x++)
        {
            var point = steep ? (X: y, Y: x) : (X: x, Y: y);
            if (every_n_pixel == 1 || point.X % every_n_pixel == 0) yield return point;
            behind += slope;
            if (behind <= 0.5f) continue;
            y += Math.Sign(y1 - y0);
            behind--;
        }
    }
}
