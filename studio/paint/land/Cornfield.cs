/*
 * Paints the miller's field, standing and cut, as small sprites. List hands each painter to the
 * album with a name and a number of variants, and the painter gets the variant's number as its
 * seed. That seed goes into the picture's own number and, for the weeds, also picks the colours. A
 * painter opens a Picture, lays its shapes from back to front and ends with Bake, which gives the
 * sprite. Standing leaves the heads of its stalks to Ear, which draws into the same picture.
 */
using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.Shapes;

namespace Hollowmere.Studio.Paint;

/// <summary>The miller's wheat. Pieces a tile wide stand so close that they make one field, which parts where somebody walks.</summary>
internal static class Cornfield
{
    public static void List(Album album)
    {
        album.Add("wheat", 5, Standing);
        album.Add("cornflowers", 2, Weeds);
        album.Add("stubble", 2, Stubble);
        album.Add("stook", 2, Stook);
    }

    private static Sprite Standing(int seed)
    {
        var p = new Picture(78, 56, 38, 48, seed + 500);
        // A dull mound goes down first, so that gaps between the stalks show deep gold instead of
        // nothing.
        p.Fill(p.Blob(0, -9, 26, 10, .12f), Gold, 1.5f);
        for (int i = 0; i < 120; i++)
        {
            // Depth runs from 0 to just under 1, which takes y from -11 to about 2. Far stalks
            // thus come first, and nearer, slightly brighter ones cover them.
            float depth = i / 120f, x = p.R(-27, 27), y = -11 + depth * 13, high = p.R(21, 29), lean = p.R(-1, 4);
            p.Line(Gold, 1.5f + depth * .6f + p.R(-.4f, .4f), 1.1f, x, y, x + lean * .4f, y - high * .6f, x + lean, y - high);
            Ear(p, x + lean, y - high, depth);
        }
        return p.Bake(outline: false, inner: false);
    }

    private static void Ear(Picture p, float x, float y, float depth)
    {
        p.Line(Gold, 2.2f + depth * 1.1f + p.R(-.5f, .5f), 2.4f, x, y, x + 1.4f, y + 6);
        if (p.Chance(.24f)) p.Dot((int)x, (int)y, 1, 2, Gold, 3.6f + depth);
    }

    /// <summary>Poppies, or the blue ones: what the miller used to pull out by hand.</summary>
    private static Sprite Weeds(int seed)
    {
        var p = new Picture(50, 52, 25, 44, seed + 530);
        for (int i = 0; i < 9; i++)
        {
            float x = p.R(-17, 17), high = p.R(22, 32) - MathF.Abs(x) * .3f;
            p.Line(Grass, 2.6f, 1.1f, x, p.R(-3, 2), x + p.R(-2, 3), -high);
            // Seed 1 gives red heads with a dark middle, the other seed slate ones with a pale
            // middle.
            p.Fill(Oval(x + 1, -high, 2.4f, 2), seed == 1 ? Red : Slate, 3.4f, 3);
            p.Dot((int)x, -(int)high, 1, 1, seed == 1 ? Coal : Bone, seed == 1 ? 1 : 4);
        }
        return p.Bake(outline: false, inner: false);
    }

    /// <summary>What the sickle leaves, in its rows. Flat, two tiles long and one deep.</summary>
    private static Sprite Stubble(int seed)
    {
        var p = new Picture(108, 56, 6, 48, seed + 510);
        for (int row = 0; row < 5; row++)
        {
            for (float x = p.R(0, 3); x < 96; x += p.R(2, 4.4f))
            {
                // A bare spot in the row. The loop's own step still follows the continue, so the
                // jump is 4 to 10.4 wide.
                if (p.Chance(.12f)) { x += p.R(2, 6); continue; }
                float y = -40 + row * 9.4f + p.R(-1, 1);
                p.Line(Gold, p.R(2, 3.6f), 1.2f, x, y, x + p.R(-1, 1), y - p.R(2.4f, 5));
            }
        }
        for (int i = 0; i < 16; i++) { float x = p.R(0, 90), y = p.R(-42, 0); p.Line(Gold, 3.4f, 1, x, y, x + p.R(3, 8), y + p.R(-1.6f, 1.6f)); }
        return p.Bake(outline: false, inner: false);
    }

    /// <summary>Sheaves that lean their heads together and dry.</summary>
    private static Sprite Stook(int seed)
    {
        var p = new Picture(70, 66, 35, 56, seed + 520);
        // The back pair comes first and the middle sheaf last, because it stands nearest and must
        // cover the others.
        foreach (var (foot, y, head) in ((float, float, float)[])[(-11, -5, -3), (12, -5, 4), (-16, 1, -6), (16, 1, 7), (-1, 3, 1)])
        {
            var sheaf = Svg($"M{foot - 8} {y} Q{foot - 4} {y - 16} {head - 3.6f} {y - 27} L{head - 9} {y - 43} Q{head} {y - 47} {head + 9} {y - 42} L{head + 3.6f} {y - 27} Q{foot + 5} {y - 16} {foot + 8} {y} Q{foot} {y + 3} {foot - 8} {y}Z");
            p.Part().Form(sheaf, Gold, 3.6f, 2);
            for (int i = -3; i <= 3; i++)
            {
                // Odd negative numbers leave -1 here, so the test is against 0 and works on both
                // sides of the sheaf.
                p.Touch(i % 2 == 0 ? -.9f : .7f, .9f, foot + i * 2.2f, y, head + i * .9f, y - 27, head + i * 2.4f, y - 41);
                p.Line(Gold, i % 2 == 0 ? 4.6f : 2.8f, 1.8f, head + i * 2.4f, y - 41, head + i * 2.9f, y - 46);
            }
            p.Line(Wood, 2, 2, head - 4, y - 27, head + 4, y - 26.4f);
        }
        p.Tufts(-24, 24, 4, 7, Gold, 2.4f, 4);
        return p.Bake();
    }
}
