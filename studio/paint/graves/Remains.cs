/*
 * Paints a shrouded body and a basket of bones, each in several positions. List registers the
 * sprites, and Standing gives them a common canvas and shifts the origin before it calls Guest or
 * Basket. Those two draw around the current origin and leave baking to the caller, so the basket
 * can also be painted into a grave by Plots.
 */
using SkiaSharp;
using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.Shapes;

namespace Hollowmere.Studio.Paint;

/// <summary>Whom the keeper carries: a guest in his shroud, as long as the keeper is tall, and a household in its basket.</summary>
internal static class Remains
{
    /// <summary>
    /// Lifts a drawing by 24 while the sprite's origin stays on the ground; the basket then reaches
    /// up to about y -48, within the 56 pixels above the origin.
    /// </summary>
    private const float TableTop = -24;

    public static void List(Album album)
    {
        album.Add("d_body", () => Standing(0, 4, p => Guest(p)));
        album.Add("body_carried", () => Standing(0, 7, p => Guest(p, sag: 4.5f)));
        album.Add("guest_on_table", () => Standing(0, TableTop, p => Guest(p)));
        album.Add("d_bones", () => Standing(0, 5, Basket));
        album.Add("bones_on_table", () => Standing(0, TableTop, Basket));
    }

    private static Sprite Standing(float x, float y, Action<Picture> draw)
    {
        var p = new Picture(72, 72, 36, 56);
        p.Push(x, y);
        draw(p);
        return p.Bake();
    }

    /// <summary>On his back with his head to the left; the linen leaves his face free. Who is carried hangs down a little at both ends.</summary>
    public static void Guest(Picture p, float sag = 0)
    {
        // The feet come first so that the body, which begins left of x 20.6, overlaps them.
        Linen(Curve(18, -8, 20.4f, -12, 23.6f, -14.6f, 26, -12, 26.4f, -5, 24, -2, 18, -2.6f));
        Linen(Curve(-13, -12.6f, -10.4f, -16.6f, -4, -17.4f, 3, -15, 9, -13.4f, 15, -11, 20, -9.4f, 20.6f, -5, 19, -2.2f, 10, -1.2f, 2, 0, -6, .6f, -11, -.6f, -13, -4));
        p.Touch(Along(5, -7.4f, 12, -6.6f, 19, -5.8f), -1, 1);
        foreach (var cord in (float[][])[[4.6f, -14, 6, -7.6f, 5, -.8f], [11.6f, -11.8f, 12.8f, -6.8f, 12, -1.8f], [19, -9.4f, 20, -6, 19.4f, -2.6f]]) p.Line(Along(cord), Bone, 1.8f, 1.1f);
        p.Touch(Along(-9, -14.4f, -2, -14, -1, -9.6f), -1, 1);              // his arms, folded
        p.Touch(Along(-9, -3, -2, -3.4f, -1, -7.6f), -1, 1);
        p.Line(Along(1, -8.4f, -5, -9.6f), Leaf, 3.4f, 1.3f);               // somebody thought of a flower
        p.Line(Along(-2, -9, -3, -12), Leaf, 4, 1.2f);
        p.Dot(-8, -11, 3, 3, Red, 3);
        p.Dot(-7, -10, 1, 1, Gold, 5);

        // The ovals of the head do not pass through Bent, so the head sinks as one piece by about
        // what Bent gives at x -19. Rounding keeps the eyes on whole pixels: a sag of 4.5 gives
        // -6.3, hence -6.
        p.Push(-19, MathF.Round(-9 + sag * .6f));
        Linen(Oval(0, .4f, 8, 7.8f));
        p.Fill(Oval(1.2f, 0, 5.2f, 5.4f), Bone, 2);
        p.Fill(Oval(1.6f, .2f, 4.6f, 4.7f), Skin, 4.2f, 3.2f);
        // The head lies on its side, so the eyes stand one above the other, at y -3 and y 1.
        foreach (int eye in (int[])[-3, 1]) p.Dot(1, eye, 1, 2, Skin, 1);
        p.Pop();

        void Linen(SKPath shape) => p.Part().Form(shape, Bone, 4, 2.8f);
        // Needs x and y in pairs; an odd count would fail at point[1] of the last chunk.
        SKPath Curve(params float[] xy) => Smooth([.. Bent(xy).Chunk(2).Select(point => new SKPoint(point[0], point[1]))]);
        SKPath Along(params float[] xy) => Open(Bent(xy));
        // Lowers each y by the square of its x: with a sag of 4.5, x 26 sinks by 4.5, x 13 by
        // 1.125 and x 0 not at all.
        float[] Bent(float[] xy) => [.. xy.Select((value, i) => i % 2 == 0 ? value : value + sag * MathF.Pow(xy[i - 1] / 26, 2))];
    }

    /// <summary>Willow, lined with linen. They have all found room in it.</summary>
    public static void Basket(Picture p)
    {
        // Works from back to front: the opening, the bones, then the wicker, which hides the lower
        // edge of the front skulls.
        p.Part().Fill(Oval(0, -12, 18, 4.4f), Wood, 1.4f);
        p.Part().Line(Bone, 3.8f, 2.2f, 8, -13, 16, -21);
        foreach (var (x, y) in ((float, float)[])[(15.2f, -22.4f), (17.4f, -20.4f)]) p.Ball(x, y, 1.7f, 1.7f, Bone, 5, 3.6f);
        foreach (var (x, y) in ((int, int)[])[(-4, -20), (5, -19), (-10, -15), (0, -14), (10, -14)]) SmallSkull(p, x, y);
        var wicker = Svg("M-18 -12 Q0 -6 18 -12 L15 -2 Q0 2 -15 -2Z");
        p.Part().Form(wicker, Wood, 3.4f, 2.4f);
        p.Clip(wicker);
        // The middle row is shifted by 3, half a step, to interlace. The square of x bends the
        // rows like the rim: the first lies at y -6.4 in the middle and at -8.6 at x -17.
        for (int row = 0; row < 3; row++)
            for (int x = -17 + row % 2 * 3; x < 18; x += 6) p.Touch(-1, 1, x, row * 2.6f - 6.4f - x * x / 130f, x + 2, row * 2.6f - 6.4f - x * x / 130f);
        p.Pop();
        p.Line("M-18 -12 Q0 -6 18 -12", Wood, 4.2f, 2);
        p.Part().Form("M-17 -12.6 Q-11 -10.6 -5 -10 L-9 -3 L-12 -5.6 L-15 -5Z", Bone, 4, 1.4f);
    }

    private static void SmallSkull(Picture p, int x, int y)
    {
        // Head, jaw and eyes share the centre x + .5, because two eyes of 2 pixels with one
        // between them take up 5.
        p.Part().Round(Oval(x + .5f, y, 4.6f, 4.2f), Bone, 5, 3.4f);
        p.Fill(Rect(x - 2, y + 2, 5, 3.4f), Bone, 3.8f);
        foreach (int eye in (int[])[-2, 1]) p.Dot(x + eye, y, 2, 2, Bone, 1);
    }
}
