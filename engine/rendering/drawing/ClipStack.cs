using System.Numerics;

namespace Hollowmere.Engine;

/// <summary>
/// Upright rectangles that cut off what is drawn. Quads are cut by arithmetic, not by the graphics card,
/// so that a hundred clipped panels still go into one draw call.
/// </summary>
internal sealed class ClipStack
{
    private readonly Stack<Rect> outer = new();
    private Rect clip;

    public bool Any => outer.Count > 0;

    public void Clear() => outer.Clear();

    public void Push(in Rect next)
    {
        var joined = Any ? clip.Intersect(next) : next;
        outer.Push(clip);
        clip = joined;
    }

    public void Pop() => clip = outer.Pop();

    public void Add(QuadBuffer to, uint texture, in Corner a, in Corner b, in Corner c, in Corner d)
    {
        var min = Vector2.Min(Vector2.Min(a.Place, b.Place), Vector2.Min(c.Place, d.Place));
        var max = Vector2.Max(Vector2.Max(a.Place, b.Place), Vector2.Max(c.Place, d.Place));
        if (min.X >= clip.Right || min.Y >= clip.Top || max.X <= clip.X || max.Y <= clip.Y) return;
        if (min.X >= clip.X && min.Y >= clip.Y && max.X <= clip.Right && max.Y <= clip.Top) to.Add(texture, a, b, c, d);
        else AddCut(to, texture, a, b, c, d);
    }

    /// <summary>Cuts the quad at one edge after the other; each can add one corner.</summary>
    private void AddCut(QuadBuffer to, uint texture, in Corner a, in Corner b, in Corner c, in Corner d)
    {
        Span<Corner> shape = stackalloc Corner[8], cut = stackalloc Corner[8];
        (shape[0], shape[1], shape[2], shape[3]) = (a, b, c, d);
        int count = Cut(shape[..4], cut, Vector2.UnitX, clip.X);
        count = Cut(cut[..count], shape, -Vector2.UnitX, -clip.Right);
        count = Cut(shape[..count], cut, Vector2.UnitY, clip.Y);
        count = Cut(cut[..count], shape, -Vector2.UnitY, -clip.Top);
        for (int i = 1; i + 1 < count; i += 2) to.Add(texture, shape[0], shape[i], shape[i + 1], shape[Math.Min(i + 2, count - 1)]);
    }

    /// <summary>Keeps the part of a shape that lies along a direction from an edge on.</summary>
    private static int Cut(ReadOnlySpan<Corner> shape, Span<Corner> kept, Vector2 direction, float edge)
    {
        int count = 0;
        for (int i = 0; i < shape.Length; i++)
        {
            ref readonly var from = ref shape[i];
            ref readonly var to = ref shape[i + 1 == shape.Length ? 0 : i + 1];
            float inside = Vector2.Dot(from.Place, direction) - edge, next = Vector2.Dot(to.Place, direction) - edge;
            if (inside >= 0) kept[count++] = from;
            if (inside >= 0 != next >= 0) kept[count++] = from.Towards(to, inside / (inside - next));
        }
        return count;
    }
}
