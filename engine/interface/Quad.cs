using System.Numerics;

namespace Hollowmere.Engine;

/// <summary>Four corners of a texture, going round from the lower left: places in the widget's units (y up), points in the texture from 0 to 1 (y down).</summary>
public struct Quad
{
    public Texture Texture;
    public Vector2 A, B, C, D;
    public Vector2 UvA, UvB, UvC, UvD;
    public Color Color;
}

/// <summary>A widget's shapes. Filling them again reuses their room.</summary>
internal sealed class Quads
{
    private Quad[] items = new Quad[1];
    private int count;

    public Span<Quad> All => items.AsSpan(0, count);

    public void Clear() => count = 0;

    public void Add(in Quad quad)
    {
        if (count == items.Length) Array.Resize(ref items, count * 2);
        items[count++] = quad;
    }

    /// <summary>A piece of a texture (in its pixels, y down) stretched over an area.</summary>
    public void Add(Texture texture, in Rect piece, in Rect area, Color color)
    {
        float u = 1f / texture.Width, v = 1f / texture.Height;
        Add(new Quad
        {
            Texture = texture,
            Color = color,
            A = new(area.X, area.Y),
            B = new(area.X, area.Top),
            C = new(area.Right, area.Top),
            D = new(area.Right, area.Y),
            UvA = new(piece.X * u, piece.Top * v),
            UvB = new(piece.X * u, piece.Y * v),
            UvC = new(piece.Right * u, piece.Y * v),
            UvD = new(piece.Right * u, piece.Top * v),
        });
    }
}
