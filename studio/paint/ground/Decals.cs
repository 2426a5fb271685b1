/*
 * Paints small flat things for the ground, and reeds and lilies. List registers them, many in
 * several variants whose seed goes to the Picture for its chance values and often also picks a
 * count or a colour. Most painters draw on the canvas that Small makes and bakes; Print and Reeds
 * make their own.
 */
using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.Shapes;

namespace Hollowmere.Studio.Paint;

/// <summary>Small things strewn over the ground, without outline and without height.</summary>
internal static class Decals
{
    public static void List(Album album)
    {
        // The seed gives 3 to 5 tufts, and an even one the lighter tone.
        album.Add("decal_grass", 6, seed => Small(seed, p => p.Tufts(-8, 8, 2, 3 + seed % 3, Grass, seed % 2 == 0 ? 3.6f : 2.4f, 7)));
        album.Add("decal_pebbles", 4, seed => Small(seed, p => Pebbles(p, 2 + seed)));
        album.Add("decal_leaves", 4, seed => Small(seed, p => Leaves(p, seed % 2 == 0 ? Gold : Red)));
        album.Add("decal_clover", 3, seed => Small(seed, p => { for (int i = 0; i < 9; i++) p.Dot((int)p.R(-9, 8), (int)p.R(-4, 5), 2, 1, Grass, p.R(4, 5)); }));
        album.Add("decal_twigs", 3, seed => Small(seed, p => { for (int i = 0; i < 3; i++) { p.Push(p.R(-5, 5), p.R(-3, 3), p.R(-40, 40)); p.Line(Wood, 2 + i % 2, 1.1f, -5, 0, 4, 0, 6, -2); p.Pop(); } }));
        album.Add("twigs", () => Small(3, Twigs));
        album.Add("decal_moss", 3, seed => Small(seed, p => { for (int i = 0; i < 4; i++) p.Fill(p.Blob(p.R(-7, 7), p.R(-3, 3), p.R(2, 5), p.R(1, 2.6f), .3f), Leaf, 2 + i % 2); }));
        // A boot's sole and heel, to be tinted by what it stepped into.
        album.Add("boot_side", () => Print((-3, 0, 4, 2), (2, 0, 2, 2)));
        album.Add("boot_up", () => Print((-1, -2, 2, 3), (-1, 2, 2, 2)));
        album.Add("boot_aslant", () => Print((-3, 1, 2, 2), (-2, 0, 3, 2), (2, -2, 2, 2)));
        album.Add("water_lily", 3, Lily);
        album.Add("cow_pat", 2, seed => Small(seed, CowPat));
        album.Add("reeds", 3, Reeds);
    }

    /// <summary>
    /// All parts share one flat tone, so a tint colours the whole print evenly.
    /// </summary>
    private static Sprite Print(params (int X, int Y, int Wide, int High)[] parts)
    {
        var p = new Picture(10, 8, 5, 4, 0);
        foreach (var (x, y, wide, high) in parts) p.Dot(x, y, wide, high, Bone, 5);
        return p.Bake(outline: false);
    }

    /// <summary>
    /// Whatever draw paints has to fit between x -16 and 16 and y -14 and 10, seen from the origin.
    /// </summary>
    private static Sprite Small(int seed, Action<Picture> draw)
    {
        var p = new Picture(32, 24, 16, 14, seed);
        draw(p);
        return p.Bake(outline: false);
    }

    /// <summary>To be picked up, so they are paler than those that only lie about.</summary>
    private static void Twigs(Picture p)
    {
        foreach (var (x, y, turn, tone) in ((float, float, float, float)[])[(-1, -3, 24, 3.4f), (1, 2, -9, 4.6f), (-1, 0, -33, 4)])
        {
            // The turn applies to the dark line too, so the shadow stays along its twig at any
            // angle.
            p.Push(x, y, turn);
            p.Line(Grass, 1, 1.6f, -8, 1.4f, 8, 1.4f);
            p.Line(Wood, tone, 1.7f, -8, 0, 7, 0);
            p.Line(Wood, tone, 1.1f, 2, 0, 6, -4);
            p.Pop();
        }
    }

    private static void CowPat(Picture p)
    {
        p.Fill(Oval(.6f, 1, 8.6f, 4.4f), Grass, 1);
        // Smaller blobs lie on top and are lighter: size 8 gets tone 1.8, size 5.4 about 2.6 and
        // size 3 gets 3.3.
        foreach (var (x, y, size) in ((float, float, float)[])[(0, 0, 8), (-1, -1, 5.4f), (p.R(-1, 1), -2, 3)]) p.Fill(p.Blob(x, y, size, size * .5f, .12f), Earth, 1.8f + (8 - size) * .3f, 1.2f);
        p.Dot(-3, -3, 2, 1, Earth, 5);
    }

    private static void Pebbles(Picture p, int n)
    {
        for (int i = 0; i < n; i++)
        {
            float x = p.R(-10, 10), y = p.R(-5, 5), size = p.R(1.3f, 3);
            // The shadow belongs to its own stone and is painted just before it, so it can fall on
            // pebbles already laid.
            p.Fill(Oval(x + .6f, y + 1, size + .5f, size * .7f), Grass, 1);
            p.Fill(Oval(x, y, size, size * .7f), Stone, 4, 2.6f);
        }
    }

    private static void Leaves(Picture p, Ramp ramp)
    {
        // The casts keep each leaf on whole pixels. They cut towards zero, so both -.9 and .9
        // become 0 and the middle gets a double share.
        for (int i = 0; i < 9; i++) p.Dot((int)p.R(-11, 10), (int)p.R(-6, 6), 2, 1, ramp, p.R(1.6f, 4));
    }

    private static Sprite Lily(int seed) => Small(seed, p =>
    {
        for (int i = 0; i < 3; i++)
        {
            // The leaves start from x -8, 0 and 8; with a shift of up to 2 two centres can come as
            // near as 4, and the leaves then overlap.
            float x = i * 8 - 8 + p.R(-2, 2), y = p.R(-4, 4);
            p.Fill(Oval(x, y + 1, 4.5f, 2.4f), Water, 1);
            p.Fill(Oval(x, y, 4.4f, 2.4f), Grass, 3.6f);
            // Cuts the notch in the leaf with tone 2 of Water, the tone the water expanse is
            // filled with.
            p.Line(Water, 2, 1, x, y, x + 4, y - 1);
        }
        if (seed % 2 == 0) { p.Dot(-1, -2, 3, 2, Plum, 4); p.Dot(0, -3, 1, 1, Plum, 5); }
    });

    private static Sprite Reeds(int seed)
    {
        var p = new Picture(36, 44, 18, 40, seed);
        for (int i = 0; i < 10; i++)
        {
            float x = p.R(-11, 11), lean = p.R(-3, 3), high = p.R(16, 32);
            // At half its height a reed has only .3 of its lean, so it bends mostly towards the
            // top.
            p.Line(Grass, p.R(1.6f, 4), 1.3f, x, 1, x + lean * .3f, -high * .5f, x + lean, -high);
            // Turns 0, 3, 6 and 9 get a brown head over the top 5 pixels, four reeds in ten.
            if (i % 3 == 0) p.Line(Wood, 2, 2.4f, x + lean, -high, x + lean, -high + 5);
        }
        return p.Bake(outline: false);
    }
}
