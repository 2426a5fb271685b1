/*
 * Paints the fittings of a room full of glass vessels: an extractor in three levels, a banner, a
 * healer's basin, a shelf and a clock. List registers them and passes the level on to Extractor,
 * which paints the same body each time and adds parts for the higher levels, so the three line up.
 * Each method fills its own Picture from back to front, with the foot near y = 0 and negative y
 * upwards, and returns what Bake makes of it.
 */
using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.Shapes;

namespace Hollowmere.Studio.Paint;

/// <summary>What the listening room listens with: much glass, and a light of nobody's.</summary>
internal static class Listening
{
    public static void List(Album album)
    {
        for (int level = 1; level <= 3; level++)
        {
            // The copy gives each lambda its own level; the loop's variable is shared and would be
            // 4 for all of them once the loop has ended.
            int built = level;
            album.Add(level == 1 ? "soul_extractor" : $"soul_extractor_{level}", () => Extractor(built));
        }
        album.Add("church_banner", Banner);
        album.Add("soul_healer", Healer);
        album.Add("soul_shelf", Shelf);
        album.Add("tavern_clock", Clock);
    }

    /// <summary>A slab under a bell of glass, with a pipe for whoever wants to leave; later with a collar of steel, and in marble with a gentle lamp.</summary>
    private static Sprite Extractor(int level)
    {
        var p = new Picture(92, 92, 44, 84, 9);
        var slab = level == 3 ? Bone : Stone;
        p.Masonry(Rect(-34, -22, 68, 22, 1), slab, 3, 17, .2f, 1);
        p.Part().Masonry(Rect(-38, -32, 76, 12, 2), slab, 4.4f, 76, .1f);
        p.Touch(Rect(-34, -29, 68, 6), -.7f);
        p.Part().Rod(Gold, 4, 2.2f, 4, 34, -30, 34, -66);
        // The pipe bends over from x = 34 to (0, -70), the crown of the bell. The bell is painted
        // after it and covers its mouth, so the two must keep that point in common.
        p.Line("M34 -64 Q34 -76 18 -76 Q4 -76 0 -70", Gold, 4, 4);
        p.Line("M34 -66 Q33 -75 18 -75", Gold, 5, 1.2f);
        p.Part().Form("M-24 -32 L-24 -46 Q-22 -68 0 -70 Q22 -68 24 -46 L24 -32Z", Wisp, 2.6f, 1.6f);
        p.Line("M-18 -38 L-18 -48 Q-16 -60 -6 -64", Wisp, 5, 2.2f);
        p.Part().Fill(Oval(0, -46, 6, 8), Wisp, 4.4f, 3);
        p.Fill(Rect(-26, -34, 52, 4, 1), Gold, 4.4f, 2.8f);
        // From here the parts add up: level 2 has the collar, level 3 the collar and the lamp. The
        // Bone slab is chosen apart from this and belongs to level 3 alone.
        if (level > 1)
        {
            p.Part().Fill("M-25 -50 Q0 -45 25 -50 L25 -46 Q0 -41 -25 -46Z", Metal, 4.8f, 2.8f);
            foreach (int x in (int[])[-16, 0, 16]) p.Dot(x - 1, -47, 2, 2, Gold, 5);
        }
        if (level > 2)
        {
            // The stem starts at -70, on the crown of the bell. The lamp's top comes to -80.4,
            // still under the 84 that the canvas has above its anchor.
            p.Part().Rod(Gold, 4.4f, 2.6f, 3, 0, -70, 0, -76);
            p.Ball(0, -77, 3.4f, 3.4f, Flame, 4.6f, 3);
        }
        return p.Bake();
    }

    /// <summary>Sewn by many hands, none of which counted the beasts; the shard is its eye.</summary>
    private static Sprite Banner()
    {
        var p = new Picture(46, 100, 23, 92, 5);
        p.Fill(Rect(-9, -3, 18, 4, 1), Wood, 3.6f, 2.2f);
        p.Rod(Wood, 4, 2.2f, 3.4f, 0, -2, 0, -84);
        p.Part().Rod(Wood, 4.4f, 2.4f, 3.4f, -18, -80, 18, -80);
        // The cloth ends in two tails at -24 with a notch at -33. The gold seam further down
        // follows the same corners a little way in, so change both paths together.
        p.Part().Form("M-16 -79 L16 -79 L16 -32 L8 -24 L0 -33 L-8 -24 L-16 -32Z", Red, 3.2f, 2f);
        foreach (int x in (int[])[-8, 4]) p.Touch(-.7f, 3, x, -76, x - 1, -34);
        p.Line("M-13 -76 L13 -76 L13 -34 L8 -28 L0 -37 L-8 -28 L-13 -34Z", Gold, 4.4f, 1.4f);
        p.Part().Fill(Oval(0, -58, 9, 9), Gold, 4.4f, 3);
        p.Fill(Oval(0, -58, 6.4f, 6.4f), Plum, 3.4f, 2);
        p.Part().Form("M-3 -62 L3 -63 L4 -56 L-1 -53Z", Wisp, 5, 3);
        p.Ball(0, -86, 3, 3, Gold, 4.8f, 2.8f);
        return p.Bake();
    }

    /// <summary>Seven small glasses in a ring round a basin; each knows one fault.</summary>
    private static Sprite Healer()
    {
        var p = new Picture(100, 92, 50, 82, 7);
        p.Fill("M-16 0 L-10 -22 L10 -22 L16 0Z", Stone, 3, 1.8f);
        p.Part().Form("M-38 -30 Q0 -12 38 -30 L34 -38 L-34 -38Z", Stone, 4, 2.4f);
        p.Part().Fill(Oval(0, -37, 36, 9), Stone, 4.8f, 3.6f);
        p.Part().Fill(Oval(0, -37, 30, 6.4f), Wisp, 3.6f, 2.4f);
        p.Fill(Oval(-6, -38, 12, 2.4f), Wisp, 5);
        Ramp[] glass = [Leaf, Clay, Red, Water, Gold, Plum, Bone];
        for (int i = 0; i < 7; i++)
        {
            // The angles are the middles of seven equal slices of a half circle, so no glass sits
            // right at either end: the first is near (-39, -49), the fourth at (0, -66), the last
            // near (39, -49). The minus before the cosine starts the row on the left. The loop's 7
            // must equal the length of glass.
            float turn = MathF.PI * (i + .5f) / 7, x = -MathF.Cos(turn) * 40, y = -44 - MathF.Sin(turn) * 22;
            // The stalk starts at .86 of x, so each leans outwards, the outer ones most and the
            // middle one not at all.
            p.Part().Line(Gold, 3.4f, 1.4f, x * .86f, -39, x, y);
            p.Part().Ball(x, y, 5.4f, 5.4f, glass[i], 4.2f, 2.2f);
            p.Dot((int)x - 2, (int)y - 3, 2, 2, Bone, 5);
        }
        return p.Bake();
    }

    private static Sprite Shelf()
    {
        var p = new Picture(64, 86, 32, 80, 5);
        p.Planks(Rect(-27, -72, 54, 72, 1), Wood, 2, 4);
        p.Touch(Rect(-23, -68, 46, 62), -.8f);
        for (int row = 0; row < 3; row++)
        {
            float y = -50 + row * 22;
            // The middle row has one bell at x = 0, the others two at -11 and 11, which makes
            // five.
            for (int i = 0; i < (row == 1 ? 1 : 2); i++)
            {
                float x = row == 1 ? 0 : -11 + i * 22;
                // These floats become text inside a path. They are whole numbers, such as -17 and
                // -50, so no decimal sign, which would depend on the culture, gets into it. Keep
                // them whole or format them independently of the culture.
                p.Part().Form($"M{x - 6} {y} L{x - 6} {y - 10} Q{x} {y - 18} {x + 6} {y - 10} L{x + 6} {y}Z", Wisp, 2.8f, 1.8f);
                p.Part().Ball(x, y - 6, 2.8f, 3.4f, Wisp, 5, 4);
            }
            p.Part().Fill(Rect(-26, y, 52, 4), Wood, 4, 2.6f);
        }
        return p.Bake();
    }

    /// <summary>Taken from a tower. Seven doors round the face; behind one there never was a figure.</summary>
    private static Sprite Clock()
    {
        var p = new Picture(64, 100, 32, 92, 11);
        p.Planks(Rect(-20, -42, 40, 42, 1), Wood, 2.6f, 4);
        p.Part().Fill(Rect(-24, -4, 48, 5, 1), Wood, 4, 2.4f);
        p.Part().Fill(Oval(0, -60, 27, 27), Wood, 3, 1.8f);
        for (int i = 0; i < 7; i++)
        {
            // Taking off a quarter turn puts door 0 at the top, and as y grows downwards the rest
            // follow clockwise. Door 3, the dark one, lands near (9, -41), at the lower right. The
            // ring of 21 lies between the face of 14 and the case of 27.
            float turn = MathF.Tau * i / 7 - MathF.PI / 2, x = MathF.Cos(turn) * 21, y = -60 + MathF.Sin(turn) * 21;
            // An arch is placed by its foot, so y + 4 centres its height of 8 on the ring.
            p.Part().Fill(Arch(x, y + 4, 7, 8), i == 3 ? Coal : Gold, i == 3 ? 1 : 3.8f);
        }
        p.Part().Fill(Oval(0, -60, 14, 14), Bone, 4.6f, 3.6f);
        p.Line(Coal, 0, 1.6f, 0, -60, 0, -70);
        p.Line(Coal, 0, 1.6f, 0, -60, 7, -57);
        p.Part().Line(Gold, 3.6f, 1.4f, 0, -32, 3, -14); p.Ball(3, -12, 4.4f, 4.4f, Gold, 4.6f, 2.6f);
        return p.Bake();
    }
}
