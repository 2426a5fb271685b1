/*
 * Turns a sprite into quads for Picture.Fill, which picks the method by the picture's style and
 * runs Mirror last, over the finished quads. Straight shapes end in Add, while FillRadial builds
 * its quads itself. Pieces count downwards and areas upwards, so the two are matched from the
 * area's top. Areas must be wider and higher than zero, since FillPart and Uv divide by their
 * size; Picture.Fill returns early for an empty one.
 */
using System.Numerics;

namespace Hollowmere.Engine;

/// <summary>The ways to spread a sprite over an area. Pieces are in the sprite's pixels from its upper left, y down.</summary>
internal static class PictureShapes
{
    public static void Add(Quads to, Sprite sprite, in Rect piece, in Rect area, Color tint) =>
        to.Add(sprite.Texture, piece with { X = sprite.Source.X + piece.X, Y = sprite.Source.Y + piece.Y }, area, tint);

    public static void Slice(Quads to, Sprite sprite, in Rect area, Vector4 border, float pixel, Color tint, bool repeat)
    {
        // A frame smaller than its borders squeezes them instead of letting them overlap.
        float across = (border.X + border.Z) * pixel, down = (border.Y + border.W) * pixel;
        // With borders of 10 and 10 in an area 16 wide the factor is 0.8: each border becomes 8
        // and the middle column, now empty, is skipped below.
        float squeezeX = across > area.Width ? area.Width / across : 1, squeezeY = down > area.Height ? area.Height / down : 1;
        Span<float> columns = [0, border.X, sprite.Width - border.Z, sprite.Width];
        Span<float> rows = [0, border.Y, sprite.Height - border.W, sprite.Height];
        Span<float> xs = [area.X, area.X + MathF.Round(border.X * pixel * squeezeX), area.Right - MathF.Round(border.Z * pixel * squeezeX), area.Right];
        // Runs from the top down to match the rows, so a part's lower edge is ys[row + 1].
        Span<float> ys = [area.Top, area.Top - MathF.Round(border.Y * pixel * squeezeY), area.Y + MathF.Round(border.W * pixel * squeezeY), area.Y];
        for (int row = 0; row < 3; row++)
            for (int column = 0; column < 3; column++)
            {
                var piece = Rect.Between(new(columns[column], rows[row]), new(columns[column + 1], rows[row + 1]));
                var part = Rect.Between(new(xs[column], ys[row + 1]), new(xs[column + 1], ys[row]));
                if (part.Width <= 0 || part.Height <= 0 || piece.Width <= 0 || piece.Height <= 0) continue;
                // Corners stretch once. An edge repeats only along its length; across it the scale
                // is part size over piece size, so one tile spans it.
                if (repeat && (row == 1 || column == 1)) Tile(to, sprite, piece, part, new Vector2(column == 1 ? pixel : part.Width / piece.Width, row == 1 ? pixel : part.Height / piece.Height), tint);
                else Add(to, sprite, piece, part, tint);
            }
    }

    /// <summary>Repeats a piece from the area's upper left corner on.</summary>
    public static void Tile(Quads to, Sprite sprite, in Rect piece, in Rect area, float pixel, Color tint) => Tile(to, sprite, piece, area, new Vector2(pixel), tint);

    private static void Tile(Quads to, Sprite sprite, in Rect piece, in Rect area, Vector2 pixel, Color tint)
    {
        float width = piece.Width * pixel.X, height = piece.Height * pixel.Y;
        // A step of zero or less would keep the loops below from ending.
        if (width <= 0 || height <= 0) return;
        for (float top = area.Top; top > area.Y; top -= height)
            for (float x = area.X; x < area.Right; x += width)
            {
                // The last tile is cut, not squeezed: a tile 32 wide over 80 gives 32, 32 and 16,
                // and dividing by pixel takes only the matching share of the piece.
                float w = MathF.Min(width, area.Right - x), h = MathF.Min(height, top - area.Y);
                Add(to, sprite, new(piece.X, piece.Y, w / pixel.X, h / pixel.Y), new(x, top - h, w, h), tint);
            }
    }

    /// <summary>What has a border keeps it at any length; everything else is uncovered bit by bit.</summary>
    public static void FillPart(Quads to, Sprite sprite, in Rect area, Vector4 border, float pixel, FillWay way, float amount, bool inverted, Color tint)
    {
        if (amount <= 0) return;
        if (way >= FillWay.Radial90) { FillRadial(to, sprite, area, way, amount, inverted, tint); return; }
        float width = way == FillWay.Horizontal ? MathF.Round(area.Width * amount) : area.Width;
        float height = way == FillWay.Horizontal ? area.Height : MathF.Round(area.Height * amount);
        var part = new Rect(inverted ? area.Right - width : area.X, inverted ? area.Top - height : area.Y, width, height);
        if (border != Vector4.Zero) { Slice(to, sprite, part, border, pixel, tint, repeat: false); return; }
        // Cuts the piece by the same share as the part. An area 200 wide, a sprite 100 wide and an
        // amount of 0.25 show 25 pixels, from 0, or from 75 when inverted.
        var scale = new Vector2(sprite.Width / area.Width, sprite.Height / area.Height);
        Add(to, sprite, new((part.X - area.X) * scale.X, (area.Top - part.Top) * scale.Y, width * scale.X, height * scale.Y), part, tint);
    }

    /// <summary>A clock's hand sweeps from the top over a quarter (around the lower left corner), a half (around the lower edge's middle) or the whole.</summary>
    private static void FillRadial(Quads to, Sprite sprite, in Rect area, FillWay way, float amount, bool inverted, Color tint)
    {
        var hub = way switch
        {
            FillWay.Radial90 => area.Min,
            FillWay.Radial180 => new(area.Center.X, area.Y),
            _ => area.Center,
        };
        float start = way == FillWay.Radial180 ? -90 : 0, sweep = way switch { FillWay.Radial90 => 90, FillWay.Radial180 => 180, _ => 360 };
        // Inverted, the hand starts at the far end and runs back: a quarter goes from 90 towards
        // 0.
        if (inverted) (start, sweep) = (start + sweep, -sweep);
        float end = start + sweep * amount;
        // The corners of a square (or of half of one) lie on a step, so the fan reaches into them.
        const float step = 7.5f;
        // A full circle at 0.1 ends at 36 degrees: four steps of 7.5 and one of 6, as next is held
        // to end.
        for (float angle = start; MathF.Abs(end - angle) > 0.01f;)
        {
            float next = sweep > 0 ? MathF.Min(end, angle + step) : MathF.Max(end, angle - step);
            Vector2 a = Edge(area, hub, angle), b = Edge(area, hub, next);
            // The hub stands in twice, which makes the quad a triangle.
            to.Add(new Quad
            {
                Texture = sprite.Texture,
                Color = tint,
                A = hub,
                B = a,
                C = b,
                D = hub,
                UvA = Uv(sprite, area, hub),
                UvB = Uv(sprite, area, a),
                UvC = Uv(sprite, area, b),
                UvD = Uv(sprite, area, hub),
            });
            angle = next;
        }
    }

    /// <summary>Where a ray (clockwise degrees from the top) leaves the area.</summary>
    private static Vector2 Edge(in Rect area, Vector2 hub, float angle)
    {
        var (sin, cos) = MathF.SinCos(angle * (MathF.PI / 180));
        // A ray almost parallel to a side gets no limit from it. At 90 degrees cos is a tiny
        // leftover of rounding; with the hub on the lower edge, dividing by it could give a length
        // of 0 instead of the full width.
        float x = sin > 1e-5f ? (area.Right - hub.X) / sin : sin < -1e-5f ? (area.X - hub.X) / sin : float.MaxValue;
        float y = cos > 1e-5f ? (area.Top - hub.Y) / cos : cos < -1e-5f ? (area.Y - hub.Y) / cos : float.MaxValue;
        return hub + new Vector2(sin, cos) * MathF.Min(x, y);
    }

    private static Vector2 Uv(Sprite sprite, in Rect area, Vector2 at) => new(
        (sprite.Source.X + sprite.Width * (at.X - area.X) / area.Width) / sprite.Texture.Width,
        (sprite.Source.Y + sprite.Height * (area.Top - at.Y) / area.Height) / sprite.Texture.Height);

    public static void Mirror(Span<Quad> quads, in Rect area, Flip flip)
    {
        // Only places turn, not texture points, so the picture and its filled part swap sides
        // together: in an area from 0 to 100, 10 becomes 90.
        var twice = area.Center * 2;
        foreach (ref var quad in quads) (quad.A, quad.B, quad.C, quad.D) = (Turn(quad.A), Turn(quad.B), Turn(quad.C), Turn(quad.D));
        Vector2 Turn(Vector2 p) => new((flip & Flip.X) != 0 ? twice.X - p.X : p.X, (flip & Flip.Y) != 0 ? twice.Y - p.Y : p.Y);
    }
}
