/*
 * Paints single rocks, an iron deposit and a clay pit. Boulder and Deposit build their stone from
 * Lump, which draws into a Picture it is given and is also used by Cliffs, then set Foot's
 * earthless fringe of grass over the base. Pit uses neither and is made of nested blobs. Shape
 * varies through the picture's random numbers, so the order of calls matters: an extra draw
 * changes all that follow it.
 */
using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.Shapes;

namespace Hollowmere.Studio.Paint;

/// <summary>Rocks, and what can be broken out of them.</summary>
internal static class Rocks
{
    public static void List(Album album)
    {
        album.Add("rock_small", 3, seed => Boulder(seed, 10, Stone));
        album.Add("rock", 3, seed => Boulder(seed + 4, 17, Stone));
        album.Add("rock_marble", 2, seed => Boulder(seed + 8, 18, Bone));
        album.Add("ore_iron", 2, seed => Deposit(seed, Red, 3));
        album.Add("clay_pit", () => Pit(Clay, 3.6f));
    }

    private static Sprite Boulder(int seed, float size, Ramp ramp)
    {
        var p = new Picture(64, 56, 32, 46, seed);
        Lump(p, 0, 0, size, ramp);
        Foot(p, size);
        return p.Bake();
    }

    private static Sprite Deposit(int seed, Ramp vein, float tone)
    {
        var p = new Picture(76, 64, 38, 52, seed);
        Lump(p, 8, -4, 17, Stone);
        Lump(p.Part(), -10, 0, 15, Stone);
        for (int i = 0; i < 11; i++)
        {
            // The term with i - 5 lowers the first and last chips by up to 2, by their turn in the
            // loop and not by their place on the rock.
            float x = p.R(-16, 17), y = p.R(-13, -3) + MathF.Abs(i - 5) * .4f, size = p.R(1.4f, 3.2f);
            p.Fill(Poly(x - size, y, x, y - size, x + size, y - .4f, x + size * .3f, y + size), vein, tone + .6f, tone - 1);
            if (i % 3 == 0) p.Dot((int)x - 1, (int)y - 1, 1, 1, vein, tone + 2);
        }
        Foot(p, 24);
        return p.Bake();
    }

    /// <summary>Three faces: lit top, front, dark side.</summary>
    public static void Lump(Picture p, float x, float y, float size, Ramp ramp)
    {
        // Scales a share of the size and varies it by a tenth either way: Near(1) at size 10 lies
        // between 9 and 11. Corners are drawn once and kept, because the faces below must meet at
        // the same points.
        float Near(float at) => at * size * p.R(.9f, 1.1f);
        float ax = Near(-.95f), bx = Near(-.5f), cx = Near(.45f), dx = Near(1), ex = Near(.25f);
        float top = Near(-1.15f), shoulder = Near(-.55f), ridge = Near(-.5f);
        // This is the whole outline; the top and the dark side are painted over it, and what stays
        // visible is the front. The base sits at y, with its lower edge .16 of the size beneath.
        p.Fill(Poly(x + ax, y, x + ax * .95f, y + shoulder, x + bx, y + top, x + cx, y + top * .92f, x + dx, y + shoulder, x + dx * .96f, y, x + dx * .5f, y + size * .16f, x + ax * .5f, y + size * .16f), ramp, 3.1f, 2.4f, 0);
        p.Fill(Poly(x + ax * .95f, y + shoulder, x + bx, y + top, x + cx, y + top * .92f, x + ex, y + ridge, x + bx * .8f, y + ridge * 1.1f), ramp, 4.4f, 3.8f);
        p.Fill(Poly(x + ex, y + ridge, x + cx, y + top * .92f, x + dx, y + shoulder, x + dx * .96f, y, x + dx * .5f, y + size * .16f), ramp, 2.1f, 1.5f);
        // The bound is a fraction, so it rounds up: size 10 gives three scratches and size 17
        // five.
        for (int i = 0; i < size / 4; i++) p.Touch(-1, 1, x + p.R(ax, ex) * .8f, y + p.R(ridge, -2), x + p.R(ax, ex) * .7f, y + p.R(ridge, -1) * .6f);
        p.Touch(p.Blob(x + bx, y + top * .8f, size * .25f, size * .12f), .8f);
    }

    private static void Foot(Picture p, float size)
    {
        p.Fill(p.Blob(-size * .6f, 0, size * .4f, size * .16f), Grass, 3, 2);
        p.Tufts(-size, size, 3, (int)(size / 3), Grass, 2.8f, 5);
    }

    private static Sprite Pit(Ramp ramp, float tone)
    {
        var p = new Picture(80, 54, 40, 34, 2);
        p.Fill(p.Blob(0, 0, 31, 15, .08f), Earth, 2.6f);
        // Each layer is smaller and sits lower than the last. The upper edges lie near -15, -10
        // and -3 but the lower ones near 15, 12 and 11, so the far wall looks deep and the near
        // one thin.
        p.Fill(p.Blob(0, 1, 26, 11, .08f), ramp, tone - 1.4f);
        p.Fill(p.Blob(2, 4, 21, 7, .1f), ramp, tone);
        p.Clods(14, -18, 20, -2, 9, 3);
        p.Tufts(-32, 32, 14, 8, Grass, 3, 5);
        return p.Bake(outline: false);
    }
}
