using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.Shapes;

namespace Hollowmere.Studio.Paint;

/// <summary>Rock faces, seen from the front. They stand on their left end; each bulges a little over the next.</summary>
internal static class Cliffs
{
    private const int High = 104, Overhang = 18;

    public static void List(Album album)
    {
        album.Add("cliff_ochre", 3, seed => Finish(Face(192, seed, Earth, 3.2f), 192));
        album.Add("cliff_ochre_short", 2, seed => Finish(Face(96, seed + 5, Earth, 3.2f), 96));
        album.Add("cliff_grey", 3, seed => Finish(Face(192, seed + 20, Stone, 2.6f), 192));
        album.Add("cliff_grey_short", 2, seed => Finish(Face(96, seed + 25, Stone, 2.6f), 96));
        album.Add("cliff_marble", () => Finish(Face(192, 11, Bone, 3.3f), 192));
        album.Add("cliff_mine", Mine);
        album.Add("rockfall", Rockfall);
        album.Add("quarry_crane", Crane);
        album.Add("mine_cart", Cart);
        album.Add("rails", Rails);
        album.Add("boulder", 2, Boulder);
    }

    /// <summary>Bulging rock in rough courses, the lower ones before the higher. Its sides are as uneven as its front.</summary>
    private static Picture Face(int width, int seed, Ramp ramp, float tone)
    {
        var p = new Picture(width + 2 * Overhang, High + 34, Overhang, High + 22, seed);
        p.Clip(Rect(-Overhang, -High - 2, width + 2 * Overhang, High + 3));
        p.Fill(Rect(2, -High, width - 4, High), ramp, tone - 1.6f);
        for (int course = 0; course < 5; course++)
        {
            float y = -High + 10 + course * 21;
            for (float x = p.R(-10, 0); x < width - 14;)
            {
                float wide = p.R(17, 36), high = p.R(12, 17), own = tone + p.R(-.45f, .45f) - course * .12f;
                if (x + wide > width - 14) wide = width + p.R(0, 8) - x;
                Rock(p, x + wide / 2, y + p.R(-3, 3), wide / 2 + 3, high, ramp, own);
                x += wide;
            }
        }
        p.Touch(Rect(-Overhang, -16, width + 2 * Overhang, 16), -.6f);
        p.Pop();
        return p;
    }

    /// <summary>A broken block: lit on top, dark on its right, with a crack or two.</summary>
    private static void Rock(Picture p, float x, float y, float half, float high, Ramp ramp, float tone)
    {
        float left = x - half, right = x + half, top = y - high, low = y + high, bevel = p.R(.25f, .45f), ridge = x + half * p.R(.25f, .6f);
        float[] outline = [left, y + p.R(-3, 3), left + half * bevel, top + p.R(0, 3), ridge, top + p.R(-2, 2), right, y - high * p.R(.2f, .6f), right - 2, low, left + 2, low];
        p.Fill(Poly(outline), ramp, tone + .3f, tone - .4f);
        p.Fill(Poly(outline[0], outline[1], outline[2], outline[3], outline[4], outline[5], ridge - half * .3f, top + high * .5f, left + half * bevel, top + high * .55f), ramp, tone + 1.1f);
        p.Fill(Poly(outline[4], outline[5], outline[6], outline[7], right - 2, low, ridge, low, ridge + half * .1f, y), ramp, tone - 1);
        if (p.Chance(.6f)) p.Touch(-1, 1.2f, x - half * .3f, y - 2, x - half * .1f, y + high * .4f, x - half * .25f, y + high * .8f);
        p.Touch(-1.2f, 1.2f, left, y, left + 2, low);
    }

    /// <summary>Turf hanging over the edge, rubble at the foot.</summary>
    private static Sprite Finish(Picture p, int width)
    {
        p.Part().Fill(Rect(-4, -High - 6, width + 8, 8, 3), Grass, 3.2f, 2.4f);
        for (float x = -5; x < width + 6; x += 6) p.Fill(p.Blob(x, -High + p.R(-1, 3), p.R(5, 7), p.R(3, 8), .2f), Grass, 3, 1.8f);
        p.Part();
        for (int i = 0; i < width / 14; i++)
        {
            float x = i < 2 ? i * width : p.R(8, width - 8), size = i < 2 ? 9 : p.R(3, 8);
            p.Fill(p.Blob(x, 1, size, size * .7f, .2f, 7), Stone, 3.4f, 1.8f);
        }
        p.Tufts(2, width - 2, 5, width / 12, Grass, 2.8f, 6);
        return p.Bake();
    }

    private static Sprite Mine()
    {
        var p = Face(192, 4, Earth, 3.2f);
        p.Part().Fill(Poly(62, 3, 66, -62, 126, -62, 130, 3), Coal, 1, .6f, 0);
        p.Fill(Poly(76, 3, 80, -44, 112, -44, 116, 3), Coal, 0);
        foreach (int x in (int[])[62, 128]) p.Part().Rod(Wood, 3.8f, 1.8f, 8, x, 2, x + (x < 96 ? 3 : -3), -62);
        p.Part().Planks(Rect(54, -72, 84, 11, 1), Wood, 3.6f, 2, false);
        p.Part().Line(Metal, 2, 1, 72, -61, 72, -54);
        p.Fill(Rect(68, -54, 8, 10, 1), Flame, 3.4f);
        p.Dot(71, -51, 2, 4, Flame, 5);
        p.Part().Planks(Rect(82, -86, 28, 12, 1), Wood, 4.2f, 1, false);
        p.Touch(-1.5f, 1.4f, 87, -80, 105, -80);
        foreach (int x in (int[])[84, 106]) p.Line(Metal, 3, 1.6f, x, 8, x + (x < 96 ? 3 : -3), -26);
        for (int y = 6; y > -24; y -= 8) p.Line(Wood, 2.4f, 2.6f, 80, y, 112, y);
        return Finish(p, 192);
    }

    private static Sprite Rockfall()
    {
        var p = new Picture(150, 92, 75, 78, 7);
        foreach (var (x, y, size) in ((float, float, float)[])[(-30, -34, 22), (22, -36, 24), (-4, -46, 20), (-50, -8, 20), (48, -8, 22), (-18, -14, 24), (18, -10, 25), (-36, 2, 12), (0, 3, 13), (36, 4, 11)])
            Stone3(p.Part(), x, y, size, p.Chance(.4f) ? Stone : Earth);
        p.Part().Rod(Wood, 3.6f, 1.8f, 6, -44, -38, -8, -16);
        p.Tufts(-66, 66, 7, 12, Grass, 2.8f, 6);
        return p.Bake();
    }

    private static void Stone3(Picture p, float x, float y, float size, Ramp ramp)
    {
        var body = p.Blob(x, y, size, size * .8f, .12f, 7);
        p.Form(body, ramp, 2.8f, size * .2f);
        p.Touch(-1, 1.2f, x - size * .2f, y - size * .2f, x + size * .1f, y + size * .4f);
    }

    private static Sprite Boulder(int seed)
    {
        var p = new Picture(100, 80, 50, 66, seed + 2);
        Stone3(p, 14, -22, 26, seed == 1 ? Stone : Earth);
        Stone3(p.Part(), -14, -14, 20, Stone);
        Stone3(p.Part(), 26, -4, 11, Stone);
        p.Fill(p.Blob(6, -40, 12, 4, .3f), Leaf, 3.4f, 2.4f);
        p.Tufts(-36, 40, 4, 12, Grass, 2.8f, 6);
        return p.Bake();
    }

    /// <summary>A treadwheel and a beam from which a block still hangs.</summary>
    private static Sprite Crane()
    {
        var p = new Picture(170, 170, 76, 156, 5);
        foreach (int x in (int[])[-44, 4]) p.Rod(Wood, 3.2f, 1.6f, 6, x, 0, -20, -96);
        p.Part().Rod(Wood, 4, 2, 7, -20, 2, -20, -112);
        p.Part().Rod(Wood, 4, 2, 6, -42, -88, 74, -146);
        p.Rod(Wood, 3, 1.6f, 4, -18, -70, 28, -120);
        p.Line(Bone, 3.4f, 1.4f, 72, -144, 72, -62);
        p.Part().Fill(Rect(58, -58, 28, 22, 2), Bone, 4, 2.8f);
        p.Fill(Rect(58, -58, 26, 6, 2), Bone, 4.8f);
        p.Line(Bone, 2.4f, 1.4f, 60, -58, 72, -66, 84, -58);
        p.Part().Line(Oval(-22, -34, 28, 28), Wood, 3.4f, 5);
        for (int i = 0; i < 4; i++) { float a = i * MathF.PI / 4, dx = MathF.Cos(a) * 27, dy = MathF.Sin(a) * 27; p.Line(Wood, 2.6f, 2.4f, -22 - dx, -34 - dy, -22 + dx, -34 + dy); }
        p.Part().Ball(-22, -34, 5, 5, Metal, 3.6f, 1.6f);
        p.Tufts(-52, 12, 4, 9, Grass, 2.8f, 6);
        return p.Bake();
    }

    private static Sprite Rails()
    {
        var p = new Picture(60, 206, 30, 200, 3);
        for (int y = -190; y <= 0; y += 12) p.Rod(Wood, 2.6f, 1.6f, 4, p.R(-19, -16), y, p.R(16, 19), y + p.R(-1, 1));
        p.Part();
        foreach (int x in (int[])[-11, 11]) p.Rod(Metal, 3.6f, 1.8f, 2.6f, x, -196, x, 2);
        return p.Bake();
    }

    private static Sprite Cart()
    {
        var p = new Picture(66, 56, 33, 46, 3);
        p.Clods(1, 0, 0, 0, 0);
        for (int i = 0; i < 6; i++) Stone3(p.Part(), -16 + i * 6.5f, -27 - i % 2 * 4, 6, i % 2 == 0 ? Earth : Stone);
        p.Part().Planks(Poly(-24, -26, 24, -26, 19, -8, -19, -8), Wood, 3.2f, 2, false);
        p.Line(Metal, 2.4f, 2, -23, -25, 23, -25);
        foreach (int x in (int[])[-12, 12]) { p.Part().Ball(x, -5, 6, 6, Metal, 3.4f, 1.4f); p.Dot(x - 1, -6, 2, 2, Metal, 4); }
        return p.Bake();
    }
}
