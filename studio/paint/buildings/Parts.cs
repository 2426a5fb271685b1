using SkiaSharp;
using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.Shapes;

namespace Hollowmere.Studio.Paint;

/// <summary>What houses are made of.</summary>
internal static class Parts
{
    /// <summary>A lit, pointed window with a stone frame, standing on (x, y).</summary>
    public static void Lancet(Picture p, float x, float y, float w, float h)
    {
        p.Part().Fill(Arch(x, y + 3, w + 8, h + 9), Stone, 4.6f, 3.4f, 1, .3f);
        p.Fill(Rect(x - w / 2 - 5, y, w + 10, 4), Stone, 4.8f, 3.4f);
        Glass(p, Arch(x, y, w, h));
        p.Line(Stone, 1, 1, x - w / 2 - 5, y + 4.5f, x + w / 2 + 5, y + 4.5f);
    }

    /// <summary>A lit square window with a wooden frame and a sill.</summary>
    public static void Casement(Picture p, float x, float y, float w, float h)
    {
        p.Part().Fill(Rect(x - w / 2 - 2, y - h - 2, w + 4, h + 4), Wood, 3.4f, 2);
        Glass(p, Rect(x - w / 2, y - h, w, h));
        p.Part().Fill(Rect(x - w / 2 - 4, y + 1, w + 8, 3), Wood, 4.2f, 3);
    }

    private static void Glass(Picture p, SKPath glass)
    {
        var box = glass.TightBounds;
        p.Part().Fill(glass, Flame, 2.6f, 4.6f, 0, 1);
        p.Clip(glass);
        p.Line(Wood, 0, 1, MathF.Floor(box.MidX) + .5f, box.Top, MathF.Floor(box.MidX) + .5f, box.Bottom);
        for (float y = box.Bottom - 6; y > box.Top; y -= 7) p.Line(Wood, 0, 1, box.Left, y + .5f, box.Right, y + .5f);
        p.Pop();
    }

    public static void Buttress(Picture p, float x, float y, float h)
    {
        float low = h * .45f;
        p.Part().Masonry(Rect(x - 6, y - h, 12, h), Stone, 3.5f, 8);
        p.Fill(Poly(x - 6, y - h, x, y - h - 9, x + 6, y - h), Stone, 4.7f, 3.5f);
        p.Part().Masonry(Rect(x - 8, y - low, 16, low), Stone, 3.6f, 8);
        p.Fill(Poly(x - 8, y - low, x - 6, y - low - 5, x + 6, y - low - 5, x + 8, y - low), Stone, 4.6f, 4);
    }

    /// <summary>An oak door with iron straps at the given heights and a brass handle at the right.</summary>
    public static void Door(Picture p, SKPath door, float left, float right, params float[] straps)
    {
        p.Part().Planks(door, Wood, 2.8f, 5);
        foreach (float y in straps)
        {
            p.Line(Metal, .6f, 2.6f, left, y, right, y);
            p.Line(Metal, 2.6f, 1, left, y - .7f, right, y - .7f);
        }
        p.Dot((int)right + 1, (int)straps.Average(), 2, 3, Gold, 4);
    }
}
