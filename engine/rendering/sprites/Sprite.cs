using System.Numerics;

namespace Hollowmere.Engine;

/// <summary>A named piece of an atlas. Its size and pivot are in art pixels; borders make it a nine-slice.</summary>
[Shared]
public sealed class Sprite(string name, Texture texture, Rect source, Vector2 pivot, Vector4 border)
{
    /// <summary>A mark a third of a tile wide, shown in place of a sprite that content names but does not have.</summary>
    public static Sprite Missing { get; } = new("missing", Texture.Missing, new(0, 0, 2, 2), new(1, 2), default) { PixelsPerUnit = 6 };

    public string Name { get; } = name;
    public Texture Texture { get; } = texture;

    /// <summary>In the texture's pixels; here, as in every picture file, y runs down from the top. A negative width shows them mirrored.</summary>
    public Rect Source { get; } = source;

    public float Width => MathF.Abs(Source.Width);
    public float Height => Source.Height;

    /// <summary>How many of its pixels make one unit of its node. World sprites hang below a root that is scaled to tiles.</summary>
    public float PixelsPerUnit { get; init; } = 48;

    /// <summary>The standing point, from the sprite's upper left corner, y down.</summary>
    public Vector2 Pivot { get; } = pivot;

    /// <summary>What it covers around its pivot, y up, one unit a pixel.</summary>
    public Rect Area { get; } = new(-pivot.X, pivot.Y - source.Height, MathF.Abs(source.Width), source.Height);

    /// <summary>Left, top, right and bottom edges that keep their size.</summary>
    public Vector4 Border { get; } = border;

    public override string ToString() => Name;
}
