/*
 * Draws the title and the dark haze that goes behind it, as two separate pictures. Title sets the
 * letters from left to right, and the width they reach then places the twig, its leaves and the
 * crow. Shade works out the opacity of each pixel directly.
 */
using SkiaSharp;
using static Hollowmere.Studio.Paint.Palette;

namespace Hollowmere.Studio.Paint;

/// <summary>The name of the game, written large on the night sky, with what grows in a graveyard.</summary>
internal static class Logo
{
    private const float Scale = 3.6f;

    public static void List(Album album)
    {
        album.Add("logo", Title);
        album.Add("logo_shade", Shade);
    }

    /// <summary>Dims the picture behind the letters, most in the middle.</summary>
    private static Sprite Shade()
    {
        const int width = 440, height = 150;
        var s = new Sprite(width, height, width / 2, height / 2);
        for (int y = 0; y < height; y++)
        {
            for (int x = 0; x < width; x++)
            {
                float across = (x + .5f) / width * 2 - 1, down = (y + .5f) / height * 2 - 1;
                // The fourth power keeps the haze wide: halfway to the side costs 1/16, halfway up
                // or down 1/4. Corners would fall below 0, which must not reach the cast to uint.
                float near = Math.Max(0, 1 - across * across * across * across - down * down);
                s[x, y] = (uint)(130 * near * (2 - near)) << 24 | 0x0c0912;
            }
        }
        return s;
    }

    private static Sprite Title()
    {
        var p = new Picture(298, 92, 8, 66, 5);
        float x = 0;
        foreach (char c in "Hollowmere")
        {
            using var letter = Quill.Write(HeaderFont.Strokes[c.ToString()], Scale);
            // Lifts the letter by its capital height, so that y = 0 is the line the letters stand
            // on.
            letter.Transform(SKMatrix.CreateTranslation(x, -Quill.CapitalHeight * Scale));
            p.Push(2, 2.6f);
            p.Fill(letter, Wood, 1);             // the letter's own thickness
            p.Pop();
            p.Part().Fill(letter, Gold, 4.6f, 2.2f, .1f, 1);
            // Set before the shift, so that the moved Touch shows only inside the letter. The two
            // Pops undo the shift, then the clip.
            p.Clip(letter);
            p.Push(.9f, 1);
            p.Touch(letter, .9f, 1.4f);
            p.Pop();
            p.Pop();
            x += letter.TightBounds.Width + 2.2f * Scale / 1.6f;
        }
        float width = x;
        p.Part().Line($"M-2 8 Q{width / 2} 14 {width} 8", Wood, 3, 2.4f);
        for (float at = 6; at < width; at += 11)
        {
            // Keeps close to the twig's curve: 10.8 in the middle, where the twig is at 11.
            float y = 8 + 5.6f * at * (width - at) / width / width * 2;
            // The odd step of 11 makes at even and odd in turn, so leaves point up and down by
            // turns.
            p.Push(at, y, at % 2 < 1 ? -40 : 140);
            p.Part().Fill("M0 0 Q4 -4 9 0 Q4 3 0 0Z", Leaf, 4, 2.4f);
            p.Pop();
        }
        p.Push(width - 56, -27, 0, 1.3f, 1.3f);
        Birds.Crow(p.Part());
        p.Pop();
        return p.Bake();
    }
}
