/*
 * Paints bushes, small ground decals, a tree stump and flagstones. List registers the painters,
 * some of them several times with another colour and a seed offset. Each painter makes a Picture,
 * draws around (0, 0) and bakes it; the flat things on the ground are baked without an outline.
 * The stump's drawing is kept apart from its picture, so it can be put into another one.
 */
using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.Shapes;

namespace Hollowmere.Studio.Paint;

/// <summary>Bushes, flowers and what lies under trees.</summary>
internal static class Undergrowth
{
    public static void List(Album album)
    {
        album.Add("bush", 4, seed => Bush(seed + 14, null));
        album.Add("bush_berry", 2, seed => Bush(seed + 20, Red));
        album.Add("decal_flowers_plum", 3, seed => Flowers(seed, Plum));
        album.Add("decal_flowers_white", 3, seed => Flowers(seed + 5, Bone));
        album.Add("decal_flowers_gold", 3, seed => Flowers(seed + 10, Gold));
        album.Add("decal_flowers_red", 3, seed => Flowers(seed + 15, Red));
        album.Add("decal_litter", 2, seed => Litter(seed, Gold));
        album.Add("stump", Stump);
        album.Add("flagstone", 4, Flagstone);
    }

    private static Sprite Bush(int seed, Ramp? berry)
    {
        var p = new Picture(64, 48, 32, 42, seed);
        p.Foliage(Leaf, 2.3f, (-1, -22, 12), (-14, -13, 11), (13, -14, 12), (0, -9, 11));
        // A null ramp means a bush without berries: the loop does not run and no random numbers
        // are used.
        for (int i = 0; i < 9 && berry != null; i++)
        {
            // The position is rounded once and used twice, so the bright single dot falls on a
            // corner of the darker berry.
            int x = (int)p.R(-20, 18), y = (int)p.R(-28, -5);
            p.Dot(x, y, 2, 2, berry, 3);
            p.Dot(x, y, 1, 1, berry, 5);
        }
        p.Tufts(-22, 22, 2, 6, Grass, 2.6f, 6);
        return p.Bake();
    }

    private static Sprite Flowers(int seed, Ramp bloom)
    {
        var p = new Picture(28, 20, 14, 16, seed);
        p.Tufts(-9, 9, 0, 7, Grass, 2.4f, 7);
        p.Blossoms(8, -10, 9, -11, -3, bloom);
        return p.Bake(outline: false);
    }

    /// <summary>Leaves fallen in a ring under a tree.</summary>
    private static Sprite Litter(int seed, Ramp ramp)
    {
        var p = new Picture(140, 54, 70, 27, seed);
        for (int i = 0; i < 70; i++)
        {
            // The square root spreads the leaves evenly over the oval: half the radius holds only
            // a quarter of the area, and a draw of .25 gives just that half. Without it they would
            // crowd in the middle.
            float angle = p.R(0, 6.28f), far = MathF.Sqrt(p.R(0, 1));
            p.Dot((int)(MathF.Cos(angle) * far * 66), (int)(MathF.Sin(angle) * far * 24), 2, 1, ramp, p.R(1.6f, 4));
        }
        return p.Bake(outline: false);
    }

    private static Sprite Stump()
    {
        var p = new Picture(44, 46, 22, 40, 3);
        Stump(p);
        p.Tufts(-15, 15, 4, 5, Grass, 3, 5);
        return p.Bake();
    }

    /// <summary>
    /// Draws into the caller's picture and leaves tufts and baking to the caller. The cut face
    /// comes second because it covers the upper edge of the sides at y -13.
    /// </summary>
    public static void Stump(Picture p)
    {
        p.Planks(Svg("M-10 -13 L-11 -2 Q-14 1 -16 2 Q0 6 15 2 Q11 -1 11 -3 L10 -13Z"), Wood, 2.6f, 6);
        p.Part().Fill(Oval(0, -13, 10.5f, 4.8f), Wood, 4.4f);
        p.Touch(Oval(0, -13, 6, 2.6f), -1, 1);
    }

    private static Sprite Flagstone(int seed)
    {
        var p = new Picture(30, 20, 15, 10, seed);
        // The blob is kept because both fills need the same outline. The dark one, pushed down by
        // 1.5, shows beneath the light one as the thickness of the stone.
        var stone = p.Blob(0, 0, 11, 6, .14f, 7);
        p.Push(0, 1.5f);
        p.Fill(stone, Stone, 1.4f);
        p.Pop();
        p.Fill(stone, Stone, 3.7f, 2.8f);
        p.Touch(-.9f, 1, p.R(-6, 0), -4, p.R(0, 4), 3);
        return p.Bake(outline: false);
    }
}
