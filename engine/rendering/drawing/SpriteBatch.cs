using System.Numerics;

namespace Hollowmere.Engine;

/// <summary>
/// Draws sprites in the order of the calls, as few draw calls as the change of textures allows.
/// Places are matrices from the sprite's units to those of the view; y points up everywhere but inside pictures.
/// Nothing here allocates in a steady frame.
/// </summary>
public sealed class SpriteBatch
{
    private readonly QuadBuffer quads = new();
    private readonly ClipStack clips = new();
    private Matrix3x2 view;
    private Shader shader = null!;
    private bool drawing;

    /// <summary>The shader of everything in this batch that brings none of its own.</summary>
    public Shader Usual { get; private set; } = null!;

    /// <summary>The shader of what follows. Changing it ends a draw call.</summary>
    public Shader Shader
    {
        get => shader;
        set { if (!ReferenceEquals(shader, value)) { Flush(); shader = value; } }
    }

    /// <summary>How what follows mixes with what is there. Changing it ends a draw call.</summary>
    public Blend Blend
    {
        get;
        set { if (field != value) { Flush(); field = value; } }
    }

    /// <summary>
    /// What the light must know of what follows: the height on the screen where it stands, and whether it lies flat (0),
    /// stands (0.5) or shines by itself (1). Free to change at any time.
    /// </summary>
    internal Vector2 Standing { get => quads.Standing; set => quads.Standing = value; }

    /// <summary>How many draw calls there were since the program started.</summary>
    public long DrawCalls => quads.DrawCalls;

    /// <summary>Starts drawing into the current target. The view maps places to -1..1, left to right and bottom to top.</summary>
    public void Begin(in Matrix3x2 view, Shader? usual = null)
    {
        if (drawing) throw new InvalidOperationException("The sprite batch is already drawing.");
        drawing = true;
        this.view = view;
        shader = Usual = usual ?? Shader.Plain;
        Blend = Blend.Normal;
        clips.Clear();
        Standing = default;
        Raylib_cs.Rlgl.DrawRenderBatchActive();
    }

    public void End()
    {
        Flush();
        drawing = false;
    }

    /// <summary>Draws what was collected so far. Needed only before changing a shader's values in the middle of a batch.</summary>
    public void Flush() => quads.Draw(shader, view, Blend);

    /// <summary>What follows is cut off outside this rectangle (in the view's units) and all those pushed before it.</summary>
    public void PushClip(in Rect clip) => clips.Push(clip);

    public void PopClip() => clips.Pop();

    /// <summary>The whole sprite at its own size, one unit a pixel, standing on its pivot.</summary>
    public void Draw(Sprite sprite, in Matrix3x2 place, in Paint paint) =>
        DrawPicture(sprite.Texture, sprite.Source, Mirror(place, paint.Flip, default), sprite.Area, paint);

    /// <summary>The whole sprite stretched over an area, and mirrored within it.</summary>
    public void Draw(Sprite sprite, in Matrix3x2 place, in Rect area, in Paint paint) =>
        DrawPicture(sprite.Texture, sprite.Source, Mirror(place, paint.Flip, area.Center), area, paint);

    /// <summary>An area in one colour.</summary>
    public void Fill(in Rect area, in Matrix3x2 place, in Paint paint) => DrawPicture(Texture.White, new(0, 0, 1, 1), place, area, paint);

    /// <summary>A nine-slice: the sprite's borders keep their width (in units a pixel), the rest stretches.</summary>
    public void DrawSliced(Sprite sprite, in Matrix3x2 place, in Rect area, in Paint paint, float pixel = 1)
    {
        var (left, top, right, bottom) = (sprite.Border.X, sprite.Border.Y, sprite.Border.Z, sprite.Border.W);
        // A window smaller than its borders squeezes them instead of letting them overlap.
        float squeeze = MathF.Min(1, MathF.Min(area.Width / ((left + right) * pixel), area.Height / ((top + bottom) * pixel)));
        float unit = float.IsFinite(squeeze) ? pixel * squeeze : pixel;
        Span<float> columns = [0, left, sprite.Width - right, sprite.Width];
        Span<float> rows = [0, top, sprite.Height - bottom, sprite.Height];
        Span<float> xs = [area.X, area.X + left * unit, area.Right - right * unit, area.Right];
        Span<float> ys = [area.Top, area.Top - top * unit, area.Y + bottom * unit, area.Y];
        var to = Mirror(place, paint.Flip, area.Center);
        for (int row = 0; row < 3; row++)
            for (int column = 0; column < 3; column++)
            {
                var piece = Rect.Between(new(columns[column], rows[row]), new(columns[column + 1], rows[row + 1]));
                var part = Rect.Between(new(xs[column], ys[row + 1]), new(xs[column + 1], ys[row]));
                if (part.Width > 0 && part.Height > 0) DrawPicture(sprite.Texture, Inside(sprite, piece), to, part, paint);
            }
    }

    /// <summary>Repeats the sprite over an area from its upper left corner on, each pixel so many units wide.</summary>
    public void DrawTiled(Sprite sprite, in Matrix3x2 place, in Rect area, in Paint paint, float pixel = 1)
    {
        var to = Mirror(place, paint.Flip, area.Center);
        float width = sprite.Width * pixel, height = sprite.Height * pixel;
        if (width <= 0 || height <= 0) return;
        for (float top = area.Top; top > area.Y; top -= height)
            for (float x = area.X; x < area.Right; x += width)
            {
                float w = MathF.Min(width, area.Right - x), h = MathF.Min(height, top - area.Y);
                DrawPicture(sprite.Texture, Inside(sprite, new(0, 0, w / pixel, h / pixel)), to, new(x, top - h, w, h), paint);
            }
    }

    /// <summary>A piece of a texture, in its pixels (y down), stretched over an area.</summary>
    public void DrawPicture(Texture texture, in Rect source, in Matrix3x2 place, in Rect area, in Paint paint)
    {
        float u = 1f / texture.Width, v = 1f / texture.Height;
        float left = source.X * u, right = source.Right * u, top = source.Y * v, bottom = source.Top * v;
        uint tint = paint.Tint.Packed;
        DrawQuad(texture,
            new(Vector2.Transform(new(area.X, area.Top), place), new(left, top), tint, paint.Values),
            new(Vector2.Transform(new(area.X, area.Y), place), new(left, bottom), tint, paint.Values),
            new(Vector2.Transform(new(area.Right, area.Y), place), new(right, bottom), tint, paint.Values),
            new(Vector2.Transform(new(area.Right, area.Top), place), new(right, top), tint, paint.Values));
    }

    /// <summary>Four corners in the view's units, going round: for shapes that no rectangle gives, such as a dial.</summary>
    public void DrawQuad(Texture texture, in Corner a, in Corner b, in Corner c, in Corner d)
    {
        if (!drawing) throw new InvalidOperationException("Call Begin before drawing.");
        if (quads.IsFull) Flush();
        if (!clips.Any) quads.Add(texture.Id, a, b, c, d);
        else clips.Add(quads, texture.Id, a, b, c, d);
    }

    private static Rect Inside(Sprite sprite, in Rect piece) => piece with { X = sprite.Source.X + piece.X, Y = sprite.Source.Y + piece.Y };

    private static Matrix3x2 Mirror(in Matrix3x2 place, Flip flip, Vector2 about)
    {
        if (flip == Flip.None) return place;
        float x = (flip & Flip.X) != 0 ? -1 : 1, y = (flip & Flip.Y) != 0 ? -1 : 1;
        return new Matrix3x2(x, 0, 0, y, about.X * (1 - x), about.Y * (1 - y)) * place;
    }
}
