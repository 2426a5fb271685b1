/*
 * Paints the flowers and beans by the cottages, and a millstone with plants growing through it.
 * List gives the album a painter for each name; those with variants get a seed, while the bean row
 * and the millstone use a fixed number. Plants start with a clump or a stalk, blooms go on top,
 * and tufts of grass hide the feet just before Bake makes the sprite. Heights count upwards in the
 * loops and are negated or subtracted when drawn, as y grows downwards.
 */
using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.Shapes;

namespace Hollowmere.Studio.Paint;

/// <summary>What people plant beside their doors, and what the mill has planted by itself.</summary>
internal static class CottageGardens
{
    /// <summary>
    /// Hollyhocks takes entry seed - 1, so seeds 1, 2 and 3 give red, plum and bone. The number of
    /// variants in List must not exceed the length of this array.
    /// </summary>
    private static readonly Ramp[] mallows = [Red, Plum, Bone];

    public static void List(Album album)
    {
        album.Add("hollyhocks", 3, Hollyhocks);
        album.Add("lavender", 2, Lavender);
        album.Add("sunflowers", 3, Sunflowers);
        album.Add("bean_row", Beans);
        album.Add("millstone", Millstone);
    }

    /// <summary>Taller than the window they stand under.</summary>
    private static Sprite Hollyhocks(int seed)
    {
        var p = new Picture(52, 60, 26, 52, seed + 610);
        var bloom = mallows[seed - 1];
        p.Part().Foliage(Leaf, 2.1f, (-9, -4, 6), (0, -5, 7), (9, -4, 6));
        foreach (float x in (float[])[-12, -4, 5, 12])
        {
            // Stems near x = 2 grow tallest: before chance has its say, the one at -12 is 28 high
            // and the one at 5 is 39.
            float high = 42 - MathF.Abs(x - 2) + p.R(-5, 4), lean = p.R(-2, 2);
            p.Part().Line(Leaf, 3, 1.6f, x, -2, x + lean, -high);
            for (float y = 8; y < high - 2; y += p.R(4.6f, 6.4f))
            {
                // Blooms shrink towards the tip and follow the lean of the stem. With high at 40,
                // size is 3 at y = 8 and about 1.6 near the top, where the gold middle is left
                // out.
                float size = 3.4f - y / high * 1.9f, side = x + lean * y / high + p.R(-1.6f, 1.6f);
                p.Part().Fill(Oval(side, -y, size, size * .86f), bloom, 4.2f, 3);
                if (size > 2) p.Dot((int)side, (int)-y, 1, 1, Gold, 4);
            }
            p.Line(Leaf, 4, 1.4f, x + lean, -high, x + lean + .6f, -high - 3);
        }
        p.Tufts(-17, 17, 3, 7, Grass, 2.7f, 6);
        return p.Bake();
    }

    private static Sprite Lavender(int seed)
    {
        var p = new Picture(58, 34, 29, 26, seed + 620);
        p.Part().Foliage(Leaf, 2.6f, (-15, -4, 6), (-5, -5, 7), (6, -5, 7), (16, -4, 6));
        for (int i = 0; i < 34; i++)
        {
            float x = p.R(-20, 20), high = p.R(10, 17) - MathF.Abs(x) * .16f;
            // The factor 1.1 spreads the stalks like a fan: one at x = 20 ends at 22, one at 0
            // stays upright.
            p.Line(Leaf, 3.4f, 1, x, -5, x * 1.1f, -high);
            p.Line(Plum, p.R(2.6f, 4.4f), 2, x * 1.1f, -high, x * 1.14f, -high - 4);
        }
        p.Tufts(-22, 22, 3, 8, Grass, 2.7f, 5);
        return p.Bake();
    }

    /// <summary>All of them look the other way.</summary>
    private static Sprite Sunflowers(int seed)
    {
        var p = new Picture(66, 74, 33, 64, seed + 630);
        foreach (var (at, y) in ((float, float)[])[(-16, -6), (3, -7), (-7, -1), (14, -2), (-19, 2), (4, 3)])
        {
            float x = at + p.R(-2, 2), high = p.R(34, 46);
            p.Part().Line(Leaf, 2.8f, 2.2f, x, y, x + 1, y - high);
            // Leaves sit in pairs 10 apart and stop 12 below the head: a stalk of 34 has two
            // pairs, one of 45 has three.
            foreach (int side in (int[])[-1, 1])
                for (float up = 8; up < high - 12; up += 10) p.Part().Fill(Svg($"M{x} {y - up} Q{x + side * 5} {y - up - 7} {x + side * 11} {y - up - 2} Q{x + side * 5} {y - up + 2} {x} {y - up}Z"), Leaf, 3.3f - side * .5f, 2.4f);
            p.Part();
            for (int petal = 0; petal < 12; petal++)
            {
                // Twelve turns of 30 degrees close the circle. Each turn is popped again, or the
                // next petal would start from the last one's angle.
                p.Push(x - 1, y - high - 2, petal * 30);
                // Petal 6 hangs straight down; 3 to 8 take in the underside and are duller.
                p.Fill(Oval(0, -5.4f, 1.9f, 3.2f), Gold, petal is > 2 and < 9 ? 3 : 4.4f);
                p.Pop();
            }
            p.Part().Ball(x - 1.6f, y - high - 2, 3.8f, 3.8f, Wood, 3, 1.4f);
        }
        p.Tufts(-25, 25, 5, 9, Grass, 2.7f, 6);
        return p.Bake();
    }

    /// <summary>Poles that lean their heads together, and what has climbed them.</summary>
    private static Sprite Beans()
    {
        var p = new Picture(106, 66, 8, 58, 640);
        for (int x = 4; x < 92; x += 17)
        {
            // The two poles cross about 36 above the ground, and their tips stand out beyond the
            // crossing.
            p.Part().Rod(Wood, 3.6f, 1.8f, 1.8f, x, 1, x + 9, -46); p.Rod(Wood, 3.2f, 1.6f, 1.8f, x + 15, -2, x + 5, -46);
            p.Part().Foliage(Leaf, 2.4f, (x + 2, -9, 5), (x + 13, -11, 5), (x + 5, -20, 6), (x + 11, -28, 5), (x + 7, -38, 5));
            for (int i = 0; i < 5; i++) p.Dot(x + (int)p.R(1, 13), -(int)p.R(8, 38), 2, i % 2 == 0 ? 2 : 4, i % 2 == 0 ? Red : Green, i % 2 == 0 ? 4 : 5);
        }
        p.Part().Rod(Wood, 4, 2, 2, 4, -43, 94, -44);
        p.Tufts(0, 94, 3, 12, Grass, 2.7f, 6);
        return p.Bake();
    }

    /// <summary>It ran away once, as far as the grass.</summary>
    private static Sprite Millstone()
    {
        var p = new Picture(72, 48, 36, 38, 650);
        p.Part().Fill(Oval(0, -7, 25, 12.5f), Stone, 1.8f);
        // The bright top lies 6 above the dark oval, and what still shows of that one is the
        // stone's thickness.
        p.Part().Fill(Oval(0, -13, 25, 12), Stone, 4.2f, 3.2f);
        for (int i = 0; i < 10; i++) { p.Push(0, -13, i * 36); p.Touch(-.9f, 1.1f, 7, 0, 12, 1.6f); p.Pop(); }
        p.Touch(p.Blob(-13, -17, 6, 2, .3f), .8f);
        p.Part().Fill(Oval(0, -13, 6, 3), Earth, 1.4f);
        // These grow out of the hole, so they must be drawn after it. Half of x is added at the
        // top, which spreads them.
        foreach (int x in (int[])[-3, 1, 4]) { p.Line(Leaf, 3.4f, 1.3f, x, -12, x + x * .5f, -24); p.Fill(Oval(x + x * .5f, -25, 2.2f, 1.9f), x == 1 ? Bone : Red, 4.4f, 3); }
        p.Fill(p.Blob(15, -9, 6, 2.4f, .3f), Leaf, 3);
        p.Tufts(-27, 27, 3, 13, Grass, 2.7f, 8);
        return p.Bake();
    }
}
