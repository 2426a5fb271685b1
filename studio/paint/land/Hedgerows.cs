using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.Shapes;

namespace Hollowmere.Studio.Paint;

/// <summary>What makes rooms of open land: hedges, ways that wheels have worn, and the one thing somebody left in each.</summary>
internal static class Hedgerows
{
    public static void List(Album album)
    {
        album.Add("hedge", 3, seed => Hedge(96, seed));
        album.Add("hedge_short", 2, seed => Hedge(48, seed + 5));
        album.Add("hedge_side", 2, HedgeSide);
        album.Add("stile", Stile);
        album.Add("mown_row", 2, Mown);
        album.Add("wheel_ruts", 2, Ruts);
        album.Add("molehills", Molehills);
        album.Add("scythe_and_hat", Scythe);
        album.Add("chair_alone", Chair);
        album.Add("inn_sign", InnSign);
        album.Add("horse_trough", Trough);
        album.Add("coach", Coach);
        album.Add("cut_side_left", () => CutSide(falls: -1));
        album.Add("cut_side_right", () => CutSide(falls: 1));
    }

    /// <summary>Laid hawthorn: stems slant through it below, the top was cut once and has forgotten it. Stands on its left end.</summary>
    private static Sprite Hedge(int wide, int seed)
    {
        var p = new Picture(wide + 24, 56, 12, 46, seed + 400);
        for (float x = 3; x < wide - 2; x += p.R(5, 9)) p.Line(Wood, p.R(1.2f, 2.4f), 1.8f, x, 1, x + p.R(3, 8), -14);
        var clumps = new List<(float, float, float)>();
        for (float x = 5; x < wide - 2; x += 10) { clumps.Add((x + p.R(-2, 2), -11 + p.R(-1, 1), 8.5f)); clumps.Add((x + p.R(-2, 3), -20 + p.R(-3, 2), p.R(7, 9.5f))); }
        p.Part().Foliage(seed % 2 == 0 ? Green : Leaf, 2.1f, [.. clumps]);
        for (int i = 0; i < wide / 7; i++) { int x = (int)p.R(2, wide - 3), y = (int)p.R(-27, -8); p.Dot(x, y, 2, 2, i % 4 == 0 ? Red : Bone, i % 4 == 0 ? 3 : 4); }
        p.Tufts(0, wide, 3, wide / 6, Grass, 2.7f, 8);
        return p.Bake();
    }

    /// <summary>A tile and a half of hedge that runs away from us, from its near end: one looks down on its back.</summary>
    private static Sprite HedgeSide(int seed)
    {
        var p = new Picture(48, 124, 24, 112, seed + 410);
        var ramp = seed == 1 ? Leaf : Green;
        for (float x = -9; x < 10; x += 4) p.Line(Wood, 1.6f, 1.8f, x, 1, x + 2, -12);
        for (float y = -88; y < -20; y += 6) p.Fill(p.Blob(p.R(-1, 1), y, p.R(11, 14), 8, .12f), ramp, 1);
        p.Fill(p.Blob(0, -13, 13, 11, .1f), ramp, 1);
        for (float y = -94; y < -3; y += .55f)
        {
            float x = p.R(-12.5f, 12.5f), front = Math.Clamp((y + 24) / 20, 0, 1);
            p.Push(x, y, p.R(-50, 50));
            p.Fill(Oval(0, 0, 2.6f, 1.5f), ramp, Math.Clamp(2.7f - x * .075f - front * 1.2f + p.R(-.7f, .7f), 1, 4.4f));
            p.Pop();
        }
        for (int i = 0; i < 9; i++) p.Dot((int)p.R(-9, 9), (int)p.R(-88, -8), 2, 2, i % 4 == 0 ? Red : Bone, i % 4 == 0 ? 3 : 4);
        p.Tufts(-13, 13, 3, 7, Grass, 2.7f, 7);
        return p.Bake();
    }

    /// <summary>Two steps over a hedge, polished by trousers.</summary>
    private static Sprite Stile()
    {
        var p = new Picture(56, 52, 28, 44, 3);
        foreach (int x in (int[])[-17, 17]) p.Part().Rod(Wood, 3.6f, 1.8f, 4.4f, x, 1, x, -33);
        foreach (int y in (int[])[-28, -20]) p.Part().Rod(Wood, 4, 2.2f, 3.2f, -17, y, 17, y + 1);
        p.Part().Rod(Wood, 3, 1.6f, 3, -4, 4, -4, -9); p.Rod(Wood, 3, 1.6f, 3, 7, 2, 7, -14);
        p.Part().Planks(Poly(-13, -9, 4, -11, 6, -6, -12, -4), Wood, 4.4f, 1, false);
        p.Part().Planks(Poly(-1, -17, 14, -18, 16, -14, 0, -12), Wood, 4.2f, 1, false);
        p.Tufts(-20, 20, 3, 8, Grass, 2.8f, 7);
        return p.Bake();
    }

    /// <summary>Hay lies where the scythe laid it. Flat, two tiles long.</summary>
    private static Sprite Mown(int seed)
    {
        var p = new Picture(124, 26, 14, 13, seed + 420);
        for (int i = 0; i < 24; i++) p.Fill(p.Blob(p.R(0, 96), p.R(-1, 4), p.R(5, 10), p.R(1.4f, 3), .3f), Straw, 2);
        for (int i = 0; i < 130; i++)
        {
            float x = p.R(-5, 100), y = p.R(-5, 3), tone = 3 + p.R(-.5f, 1.9f) - y * .1f;
            p.Line(Straw, tone, 1.1f, x, y, x + p.R(3, 9), y + p.R(-2, 2));
        }
        for (int i = 0; i < 14; i++) { float x = p.R(0, 94), y = p.R(-5, 1); p.Line(Gold, 4, 1, x, y, x + p.R(2, 6), y + p.R(-1, 1)); }
        return p.Bake(outline: false, inner: false);
    }

    /// <summary>Two lines that wheels pressed into a road, with last week's rain in the deeper one. Flat, two tiles long.</summary>
    private static Sprite Ruts(int seed)
    {
        var p = new Picture(108, 40, 6, 20, seed + 430);
        foreach (float y in (float[])[-8, 7])
        {
            for (float x = -2; x < 98;)
            {
                float along = p.R(12, 30), at = y + MathF.Sin(x * .065f) * 1.2f;
                p.Line(Earth, 1.6f, p.R(2.6f, 3.6f), x, at, x + along, y + MathF.Sin((x + along) * .065f) * 1.2f);
                p.Line(Earth, 4, 1, x + 3, at + 2.2f, x + along - 4, at + 2.4f);
                x += along + (p.Chance(.4f) ? p.R(3, 9) : -2);
            }
        }
        if (seed == 2) { p.Fill(p.Blob(52, 7, 13, 2.6f, .2f), Earth, 1); p.Fill(p.Blob(52, 7, 11, 1.8f, .2f), Water, 3); p.Line(Water, 5, 1, 46, 6.4f, 53, 6.4f); }
        for (int i = 0; i < 5; i++) { float x = p.R(4, 92), y = p.R(-3, 3); p.Tufts(x, x + 4, y, 1, Grass, 2.8f, 4); }
        return p.Bake(outline: false, inner: false);
    }

    /// <summary>Five moles dug. One of them has a cross.</summary>
    private static Sprite Molehills()
    {
        var p = new Picture(110, 50, 52, 38, 9);
        foreach (var (x, y, size) in ((float, float, float)[])[(-36, -12, 8), (-16, -5, 9.5f), (8, -13, 8), (26, -1, 11), (44, -10, 7)])
        {
            p.Part().Fill(Svg($"M{x - size * 1.3f} {y + 2} Q{x - size * .6f} {y - size * .9f} {x} {y - size} Q{x + size * .7f} {y - size * .8f} {x + size * 1.3f} {y + 2} Q{x} {y + 5} {x - size * 1.3f} {y + 2}Z"), Earth, 3.2f, 1.6f);
            for (int i = 0; i < 7; i++) p.Touch(Oval(x + p.R(-size, size) * .8f, y - p.R(-1, size * .7f), 1.6f, 1), p.Chance(.5f) ? .9f : -.8f);
            p.Tufts(x - size * 1.2f, x + size * 1.2f, y + 4, 3, Grass, 2.8f, 5);
        }
        p.Part().Line(Wood, 4, 1.8f, 26, -10, 26, -22); p.Line(Wood, 4, 1.8f, 22, -18, 30, -18);
        return p.Bake();
    }

    /// <summary>Back after dinner, he said. It was not said which dinner.</summary>
    private static Sprite Scythe()
    {
        var p = new Picture(64, 66, 30, 58, 9);
        p.Rod(Wood, 3.8f, 2, 2.8f, 2, 1, -3, -26, 3, -48);
        p.Part().Rod(Wood, 4, 2.4f, 2.2f, -3, -24, -10, -27);
        p.Part().Fill("M2 -47 Q16 -53 26 -40 Q15 -46 3 -43Z", Metal, 4.2f, 2.4f);
        p.Part().Fill(Oval(-1, -49, 11, 3.4f), Gold, 3.2f); p.Ball(-1, -52, 6, 5, Gold, 4.6f, 2.8f); p.Line("M-7 -50 Q-1 -48 5 -50", Red, 3, 1.6f);
        p.Tufts(-8, 10, 3, 7, Straw, 3, 9);
        return p.Bake();
    }

    /// <summary>Somebody carried a good chair into a meadow, and it faces away.</summary>
    private static Sprite Chair()
    {
        var p = new Picture(44, 56, 22, 48, 9);
        foreach (var (x, y) in ((int, int)[])[(-8, -4), (10, -4)]) p.Rod(Wood, 2.8f, 1.6f, 2.4f, x, y, x, -18);
        p.Part().Planks(Poly(-10, -20, 10, -20, 12, -14, -12, -14), Wood, 4.2f, 2, false);
        foreach (int x in (int[])[-11, 11]) p.Part().Rod(Wood, 3.8f, 2, 3, x, 2, x, -38);
        foreach (int y in (int[])[-35, -27]) p.Part().Rod(Wood, 4.2f, 2.6f, 3.6f, -11, y, 11, y);
        p.Part().Fill(Svg("M-6 -37 Q0 -40 7 -37 L8 -24 Q3 -21 1 -25 Q-3 -22 -6 -25Z"), Red, 3.4f, 2.2f);
        p.Tufts(-15, 16, 4, 9, Grass, 3, 9);
        return p.Bake();
    }

    /// <summary>It stands where the road can see it: a white horse, a bench mark of the last flood, and an arrow for the slow.</summary>
    private static Sprite InnSign()
    {
        var p = new Picture(84, 112, 30, 102, 9);
        foreach (int i in (int[])[-1, 1]) RockFaces.Block(p.Part(), i * 6, 2, 6, Stone, 3);
        p.Part().Rod(Wood, 3.8f, 1.8f, 5, 0, 1, 0, -88);
        p.Part().Rod(Wood, 4, 2.2f, 3.6f, -18, -82, 42, -82);
        p.Part().Rod(Wood, 3.4f, 2, 2.6f, 1, -66, 14, -81);
        p.Fill(Oval(0, -90, 4.4f, 3), Gold, 4.4f, 3);
        p.Push(25, -10, 0, 1.45f, 1.45f);
        InnThings.Horse(p, Red);
        p.Pop();
        p.Part().Planks(Poly(-3, -34, 17, -34, 24, -29, 17, -24, -3, -24), Wood, 4.4f, 1, false);
        p.Touch(-1.4f, 1.2f, 2, -29, 14, -29);
        p.Tufts(-11, 12, 4, 8, Grass, 2.8f, 7);
        return p.Bake();
    }

    /// <summary>Water for whoever pulled, a rail for his reins, and a bucket nobody has stolen yet.</summary>
    private static Sprite Trough()
    {
        var p = new Picture(124, 58, 62, 46, 9);
        foreach (int x in (int[])[-48, 48]) p.Rod(Wood, 3.4f, 1.8f, 4, x, -5, x, -34);
        p.Part().Rod(Wood, 4, 2.2f, 3.6f, -53, -31, 53, -30);
        p.Part().Line(Svg("M20 -30 Q22 -16 28 -12 Q33 -18 30 -29"), Bone, 3, 1.5f);
        p.Part().Fill(Poly(-36, -17, 30, -17, 34, -12, -40, -12), Stone, 4.2f);
        p.Fill(Poly(-33, -16, 27, -16, 30, -12.6f, -36, -12.6f), Water, 3); p.Line(Water, 5, 1, -24, -14.6f, -8, -14.6f); p.Line(Water, 4, 1, 4, -13.8f, 16, -13.8f);
        p.Part().Masonry(Poly(-40, -12, 34, -12, 31, 2, -37, 2), Stone, 3, 7);
        p.Fill(p.Blob(-24, -1, 9, 3, .3f), Leaf, 2.8f, 1.8f); p.Fill(p.Blob(20, -10, 5, 2, .3f), Leaf, 3);
        p.Part().Planks(Poly(39, -11, 52, -11, 50, 2, 41, 2), Wood, 3.4f, 4); p.Line(Metal, 2.6f, 1.4f, 40, -6, 51, -6); p.Fill(Oval(45.5f, -11, 6, 2), Coal, 1.4f);
        p.Tufts(-42, 54, 5, 12, Grass, 2.8f, 6);
        return p.Bake();
    }

    /// <summary>Everybody from the coach is inside. It has been a week, and the luggage has stopped asking.</summary>
    private static Sprite Coach()
    {
        var p = new Picture(176, 118, 88, 104, 9);
        p.Rod(Wood, 3.2f, 1.6f, 4, 44, -16, 78, -2);
        var body = Svg("M-48 -22 L-52 -66 Q-50 -74 -42 -74 L36 -74 Q44 -73 46 -66 L42 -22 Q-4 -12 -48 -22Z");
        p.Part().Fill(body, Clay, 2.8f, 1.6f, .3f, 1);
        p.Clip(body); for (int i = 0; i < 14; i++) { float x = p.R(-50, 44), y = p.R(-44, -20); p.Touch(-.8f, 1, x, y, x + .4f, y + p.R(4, 12)); }
        p.Pop();
        p.Line(Gold, 3.6f, 1.8f, -50, -46, 44, -46);
        p.Part().Fill(Rect(-17, -66, 28, 46, 2), Clay, 3.4f, 2.2f); p.Fill(Rect(-12, -62, 18, 14, 2), Coal, 1.6f); p.Dot(7, -41, 2, 2, Gold, 4);
        foreach (int x in (int[])[-44, 17]) { p.Part().Fill(Rect(x, -64, 21, 15, 2), Slate, 1.6f); p.Touch(1.2f, 1.4f, x + 4, -52, x + 11, -62); }
        p.Part().Fill("M-55 -74 Q-48 -84 -4 -85 Q42 -84 50 -74Z", Wood, 3.4f, 2);
        foreach (var (x, wide, high) in ((float, float, float)[])[(-34, 24, 11), (-6, 28, 14)]) { p.Part().Planks(Rect(x, -84 - high, wide, high, 1), Wood, 4, 2, false); p.Line(Metal, 2.6f, 1.4f, x + wide / 2, -84, x + wide / 2, -84 - high); }
        Wheel(p, -34, -15, 15); Wheel(p, 30, -13, 13);
        p.Part().Fill(Rect(49, -66, 6, 9, 1), Metal, 2.4f); p.Fill(Rect(50, -65, 4, 6), Gold, 4);
        p.Tufts(-52, 48, 4, 12, Grass, 2.8f, 8);
        return p.Bake();
    }

    private static void Wheel(Picture p, float x, float y, float size)
    {
        p.Part().Line(Oval(x, y, size, size), Wood, 3, 4);
        for (int i = 0; i < 4; i++) { float a = i * MathF.PI / 4 + .2f, dx = MathF.Cos(a) * size, dy = MathF.Sin(a) * size; p.Line(Wood, 3.4f, 2, x - dx, y - dy, x + dx, y + dy); }
        p.Ball(x, y, 3.6f, 3.6f, Metal, 4, 2);
    }

    /// <summary>
    /// A side of the deep cut: sawn stone, as high as the step where it meets it, down to nothing where the hill has sunk to the
    /// cut's own floor. Stands on its near end; the step's foot lies 112 farther up.
    /// </summary>
    private static Sprite CutSide(int falls)
    {
        const float back = 112, high = 44;
        var p = new Picture(70, 190, 35, 172, falls > 0 ? 264 : 263);
        float At(float x) => x * falls;                                        // the face looks towards the water
        // the face, seen aslant: its foot runs straight, its edge comes down to it in three benches
        (float Y, float High)[] benches = [(-back, high), (-72, 32), (-42, 20), (-16, 9), (0, 0)];
        for (int i = 0; i < 4; i++)
        {
            var ((from, tall), (to, _)) = (benches[i], benches[i + 1]);
            float lit = falls > 0 ? 2.9f : 1.8f, thick = 3 + tall * .25f;        // the right side looks into the light
            p.Part().Fill(Poly(At(0), from - tall, At(-thick), from - tall + 6, At(-thick), to + 1, At(0), to - 1), Ochre, lit);
            for (float y = from - tall + 12; y < to - 4; y += p.R(12, 18)) p.Touch(-1, 1, At(0), y, At(-thick), y + 5);
            p.Touch(-.8f, 1, At(-6), from - tall + 4, At(-6), to);
            // each bench ends in the same bright, worn edge as the step
            p.Part();
            for (float y = from - tall; y < to - benches[i + 1].High; y += 5) p.Fill(Rect(At(1.5f) - 2 - p.R(0, .9f), y, 3.6f + p.R(0, 1.6f), 5.6f, 1), Ochre, p.Chance(.35f) ? 5 : 4);
        }
        for (int i = 0; i < 12; i++) { float t = p.R(0, 1); RockFaces.Block(p.Part(), At(-4 - 11 * t - p.R(-1, 4)), -back * t + p.R(2, 7), p.R(1.8f, 4.4f), p.Chance(.7f) ? Ochre : Stone, 3); }
        foreach (var (x, y, size) in ((float, float, float)[])[(2, 5, 5.5f), (-8, 8, 4), (7, 1, 3.4f)]) RockFaces.Block(p.Part(), At(x), y, size, Ochre, 3);
        p.Tufts(-12, 12, 9, 6, Straw, 2.8f, 7);
        return p.Bake();
    }
}
