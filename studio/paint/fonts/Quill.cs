using System.Globalization;
using SkiaSharp;

namespace Hollowmere.Studio.Paint;

/// <summary>
/// Letters written with a broad nib held aslant: strokes down are thick, strokes up are hairlines.
/// A letter is a list of strokes "x,y x,y ...; x,y ..." with 0 = top of the capitals, 4 = top of small letters, 11 = line, 14 = descenders.
/// </summary>
internal static class Quill
{
    public const int CapitalHeight = 11, SmallTop = 4;
    private const float NibX = 1, NibY = .8f, Hairline = .72f;

    /// <summary>The outline of a written letter, with its upper left at (0, 0).</summary>
    public static SKPath Write(string strokes, float scale = 1)
    {
        var ink = new SKPath();
        foreach (string stroke in strokes.Split(';'))
        {
            SKPoint[] points = [.. stroke.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(Point)];
            for (int i = 1; i < points.Length; i++)
            {
                using var segment = Segment(points[i - 1], points[i]);
                ink.Op(segment, SKPathOp.Union, ink);
            }
        }
        ink.Transform(SKMatrix.CreateScale(scale, scale));
        return ink;
    }

    public static Glyph Draw(string strokes)
    {
        var p = new Picture(16, 18, 1, 1);
        p.Fill(Write(strokes), Palette.Bone, 5);
        var sprite = p.Bake(outline: false, cover: .47f);
        return new(from y in Enumerable.Range(0, sprite.Height) from x in Enumerable.Range(0, sprite.Width) where sprite[x, y] != 0 select (x - 1, y - 1));
    }

    /// <summary>The nib drawn from one point to another, and at least a hairline.</summary>
    private static SKPath Segment(SKPoint a, SKPoint b)
    {
        float dx = b.X - a.X, dy = b.Y - a.Y, length = MathF.Max(MathF.Sqrt(dx * dx + dy * dy), .01f);
        (dx, dy) = (dx / length * Hairline, dy / length * Hairline);
        using var thick = Shapes.Poly(a.X - NibX, a.Y + NibY, a.X + NibX, a.Y - NibY, b.X + NibX, b.Y - NibY, b.X - NibX, b.Y + NibY);
        using var thin = Shapes.Poly(a.X - dy, a.Y + dx, a.X + dy, a.Y - dx, b.X + dy, b.Y - dx, b.X - dy, b.Y + dx);
        return thick.Op(thin, SKPathOp.Union);
    }

    private static SKPoint Point(string text)
    {
        string[] xy = text.Split(',');
        return new(float.Parse(xy[0], CultureInfo.InvariantCulture), Inside(float.Parse(xy[1], CultureInfo.InvariantCulture)));
    }

    /// <summary>Keeps the nib within the lines.</summary>
    private static float Inside(float y) => y switch { 0 or SmallTop => y + NibY, CapitalHeight or 14 => y - NibY, _ => y };
}
