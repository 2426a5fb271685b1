/*
 * Paints the loose furnishings of rooms, one sprite to a method, and List enters each in the album
 * under its name. A method opens a Picture with its size, its anchor and mostly a seed, lays
 * shapes from back to front, since later paint covers earlier, and ends with Bake. Coordinates
 * count from the anchor with negative y upwards, so standing things have their foot near y = 0.
 * The methods share no state, but TallyHooks and LastStick must keep the same canvas and anchor.
 */
using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.Shapes;

namespace Hollowmere.Studio.Paint;

/// <summary>Things that make a room somebody's.</summary>
internal static class Belongings
{
    public static void List(Album album)
    {
        album.Add("tally_hooks", TallyHooks);
        album.Add("tally_last", LastStick);
        album.Add("pew_back", Pew);
        album.Add("donation_box", DonationBox);
        album.Add("boots_tobit", Boots);
        album.Add("corpse_pallet", CorpsePallet);
        album.Add("cold_vault", ColdVault);
        album.Add("hatch_iron", Hatch);
        album.Add("stairs_down", Stairs);
        album.Add("carpet_aisle", Carpet);
        album.Add("drain", Drain);
        // This overload hands Puddle an int, which it uses as its seed, so the outline changes
        // with the number.
        album.Add("puddle", 2, Puddle);
        album.Add("rockfall_grey", Rockfall);
        album.Add("jar_shelf", JarShelf);
        album.Add("wardrobe", Wardrobe);
        album.Add("font", Font);
    }

    /// <summary>Forty-two hooks in three rows.</summary>
    private static Sprite TallyHooks()
    {
        var p = new Picture(180, 90, 90, 84, 3);
        p.Planks(Rect(-80, -74, 160, 50, 1), Wood, 2.6f, 3, false);
        for (int row = 0; row < 3; row++)
            for (int i = 0; i < 14; i++)
            {
                // Columns run from x = -73 to 70, and rows stand at y = -69, -54 and -39.
                // LastStick is placed by this grid, so the two must move together.
                int x = -73 + i * 11, y = -69 + row * 15;
                p.Dot(x, y, 2, 3, Metal, 4);
                p.Dot(x - 1, y + 3, 3, 1, Metal, 3);
            }
        return p.Bake();
    }

    /// <summary>What hangs on one of the hooks, until somebody takes it.</summary>
    private static Sprite LastStick()
    {
        // With the canvas and anchor of TallyHooks, both sprites fit when put at one spot. The
        // stick at x = 47 then hangs on the twelfth hook of the last row, which is at -73 + 11 *
        // 11 = 48 and y = -39.
        var p = new Picture(180, 90, 90, 84, 3);
        p.Part().Fill(Rect(47, -37, 4, 13, 1), Wood, 4.6f, 3);
        foreach (int y in (int[])[-34, -31, -28]) p.Touch(-2, 1, 47, y, 50, y);
        return p.Bake();
    }

    /// <summary>From behind: whoever sits there looks at the altar, as one should.</summary>
    private static Sprite Pew()
    {
        var p = new Picture(118, 46, 59, 38, 7);
        p.Planks(Rect(-52, -30, 104, 6), Wood, 3.8f, 1, false);
        p.Part().Planks(Rect(-50, -25, 100, 24), Wood, 2.6f, 9);
        for (int x = -38; x < 50; x += 25) p.Touch(Rect(x, -21, 2, 18), -.7f);
        p.Part().Fill(Rect(-53, -31, 106, 4, 1), Wood, 4.4f, 3.4f);
        // Here x is the left edge of a post 6 wide, so -56 and 50 mirror each other about the
        // middle. The posts come last, to cover the ends of the top rail at -53 and 53.
        foreach (int x in (int[])[-56, 50]) { p.Part().Planks(Rect(x, -33, 6, 34, 2), Wood, 3.4f, 1); p.Ball(x + 3, -34, 3.4f, 3, Wood, 4.6f, 2.4f); }
        return p.Bake();
    }

    private static Sprite DonationBox()
    {
        var p = new Picture(34, 48, 17, 42, 3);
        // The post ends at -16, two above the underside of the box at -14, so no gap shows between
        // them.
        p.Rod(Wood, 3, 1.6f, 5, 0, 0, 0, -16);
        p.Fill(Rect(-7, -2, 14, 3, 1), Wood, 3.2f, 2);
        p.Part().Planks(Rect(-11, -30, 22, 16, 1), Wood, 3, 3);
        p.Part().Fill(Poly(-13, -30, -9, -36, 9, -36, 13, -30), Wood, 4.4f, 3.4f);
        p.Fill(Rect(-4, -34, 8, 2), Coal, 0);
        foreach (int x in (int[])[-9, 6]) p.Fill(Rect(x, -30, 3, 16), Metal, 3.2f, 2);
        p.Part().Fill(Rect(-2.5f, -26, 5, 6, 1), Gold, 4.4f, 2.8f);
        return p.Bake();
    }

    private static Sprite Boots()
    {
        var p = new Picture(32, 28, 16, 22, 3);
        // Both boots are one shape with the toe to the right; only the place and a slight turn
        // differ. Pop clears these, or the second boot would be set out from the first.
        foreach (var (x, turn) in ((int, int)[])[(-5, -4), (5, 5)])
        {
            p.Push(x, 0, turn);
            p.Part().Form("M-3.4 -15 L3 -15 L3 -5 Q7 -4 7.4 0 L-3.6 0Z", Earth, 2.6f, 1.6f);
            p.Fill(Rect(-4, -16, 7.6f, 3.4f, 1), Earth, 3.8f);
            p.Line(Coal, 1, 1.2f, -3, .3f, 7, .3f);
            p.Pop();
        }
        return p.Bake();
    }

    /// <summary>A low bier with straw on it. Two planks would do; three are kinder.</summary>
    private static Sprite CorpsePallet()
    {
        var p = new Picture(88, 40, 44, 30, 5);
        foreach (int x in (int[])[-34, -2, 29]) p.Planks(Rect(x, -8, 5, 9), Wood, 2.2f, 1);
        p.Part().Planks(Rect(-38, -19, 76, 12, 1), Wood, 3.2f, 3, false);
        p.Part().Fill(p.Blob(0, -16, 32, 5, .1f, 14), Gold, 2.8f, 2);
        // Each stalk starts somewhere on the straw and runs up to 5 sideways while it drops by 1,
        // so the stalks lie rather than stand.
        for (int i = 0; i < 26; i++) { float x = p.R(-30, 28), y = p.R(-20, -12); p.Line(Gold, p.R(2, 4.4f), 1, x, y, x + p.R(-5, 5), y + 1); }
        return p.Bake();
    }

    /// <summary>Two niches behind iron doors. The frost has found the gap below them.</summary>
    private static Sprite ColdVault()
    {
        var p = new Picture(94, 78, 47, 68, 4);
        p.Masonry(Rect(-38, -48, 76, 49), Stone, 2.7f, 9);
        p.Part().Fill(Rect(-42, -55, 84, 8, 1), Stone, 4.2f, 3);
        p.Fill(Rect(-40, -60, 80, 6, 1), Slate, 3.4f, 2.4f);
        foreach (int x in (int[])[-19, 19])
        {
            p.Part().Fill(Arch(x, -3, 32, 38), Stone, 4, 3);
            p.Part().Fill(Arch(x, -4, 26, 33), Metal, 2.7f, 1.5f);
            foreach (int y in (int[])[-23, -11]) p.Fill(Rect(x - 13, y, 26, 3), Metal, 3.6f, 2.6f);
            p.Part().Line(Oval(x + 6, -16, 2.6f, 2.8f), Gold, 4, 1.6f);
            p.Part().Fill(Rect(x - 5, -32, 10, 3), Coal, 0);
            // The frost is painted after the door and runs from x - 14 to x + 15, past both sides
            // of the door's 26, so that it hides the door's foot.
            p.Part().Fill($"M{x - 14} 0 L{x - 13} -5 Q{x - 9} -2 {x - 6} -5 Q{x - 1} -8 {x + 2} -3 Q{x + 7} -7 {x + 13} -4 L{x + 15} 0Z", Water, 5, 4);
        }
        // Icicles start at -47, the underside of the lintel (-55 + 8), and length brings the tip
        // down from there: 9 ends at -38.
        foreach (var (x, length) in ((int, int)[])[(-37, 7), (-33, 4), (-2, 5), (2, 9), (32, 5), (36, 8)]) p.Part().Fill(Poly(x - 1.6f, -47, x + 1.6f, -47, x, -47 + length), Water, 5, 4);
        return p.Bake();
    }

    private static Sprite Hatch()
    {
        var p = new Picture(72, 48, 36, 40, 6);
        p.Fill(Rect(-30, -36, 60, 37, 1), Slate, 3.4f, 2);
        p.Part().Planks(Rect(-25, -32, 50, 29), Wood, 2.2f, 6);
        // Five rivets to a band, at -21, -11, -1, 9 and 19. Each band is painted just before its
        // own rivets, or it would cover them.
        foreach (int y in (int[])[-28, -11]) { p.Part().Fill(Rect(-25, y, 50, 4), Metal, 2.6f, 1.6f); for (int x = -21; x < 24; x += 10) p.Dot(x, y + 1, 2, 2, Metal, 4); }
        p.Part().Line(Oval(0, -17, 5, 4), Metal, 3.4f, 2);
        p.Part().Fill(Rect(14, -21, 7, 8, 1), Gold, 3.4f, 2);
        p.Dot(17, -18, 1, 3, Coal, 0);
        return p.Bake();
    }

    /// <summary>A hole in the floor with treads that go away from us into the dark.</summary>
    private static Sprite Stairs()
    {
        var p = new Picture(72, 62, 36, 54, 6);
        p.Fill(Rect(-30, -46, 60, 47, 1), Stone, 4, 3);
        p.Part().Fill(Rect(-24, -42, 48, 42), Coal, .4f);
        // Each tread lies 8 farther up, 2 narrower and .65 darker than the last: widths go from 48
        // to 40, the first tone from 3.4 to .8. The second tone reaches 0 at the fifth tread; a
        // sixth would go below zero and stick out over the pit's edge at -42.
        for (int i = 0; i < 5; i++) { float y = -8 - i * 8; p.Part().Fill(Rect(-24 + i, y, 48 - 2 * i, 8), Stone, 3.4f - i * .65f, 2.6f - i * .65f, 0, 1); }
        // The near post, the far post, then the rail from -17 to -51 over the tops of both.
        foreach (int x in (int[])[-28, 28]) { p.Part().Rod(Wood, 3.4f, 1.8f, 3, x, -2, x, -18); p.Rod(Wood, 3.4f, 1.8f, 3, x, -36, x, -52); p.Rod(Wood, 4, 2.4f, 3, x, -17, x, -51); }
        return p.Bake();
    }

    private static Sprite Carpet()
    {
        // The anchor is the lower left corner here, not the middle, and the cloth fills the whole
        // canvas of 48 by 48.
        var p = new Picture(48, 48, 0, 48, 3);
        p.Fill(Rect(0, -48, 48, 48), Red, 1.9f);
        p.Fill(Rect(4, -48, 40, 48), Gold, 2);
        p.Fill(Rect(6, -48, 36, 48), Red, 2.4f);
        // The diamonds are 24 apart, and so are those on either side of a join: the next piece
        // down has its first at -36 + 48 = 12, which is 24 from -12. Pieces laid end to end keep
        // an even beat.
        foreach (int y in (int[])[-36, -12]) { p.Fill(Poly(24, y - 9, 33, y, 24, y + 9, 15, y), Plum, 1.8f); p.Fill(Poly(24, y - 4, 28, y, 24, y + 4, 20, y), Gold, 2.6f); }
        for (int i = 0; i < 12; i++) p.Touch(p.Blob(p.R(4, 44), p.R(-46, -2), p.R(2, 5), p.R(1, 2), .3f), -.6f);
        return p.Bake(outline: false, inner: false);
    }

    private static Sprite Drain()
    {
        var p = new Picture(36, 24, 18, 12);
        p.Fill(Oval(0, 0, 14, 8), Slate, 1.6f);
        p.Fill(Oval(0, 0, 12, 6.6f), Coal, 0);
        for (int x = -9; x < 10; x += 4) p.Line(Metal, 2.4f, 1.2f, x, -5, x, 5);
        return p.Bake(outline: false, inner: false);
    }

    private static Sprite Puddle(int seed)
    {
        var p = new Picture(52, 24, 26, 12, seed);
        // Only this outline depends on the seed. The two glints are fixed and lie well inside the
        // pool, so they stay on the water.
        var pool = p.Blob(0, 0, 18, 6.4f, .22f);
        p.Fill(pool, Water, 1.4f, 2);
        p.Line(Water, 4, 1, -9, -2, -1, -3);
        p.Line(Water, 3, 1, 3, 2, 9, 1);
        return p.Bake(outline: false, inner: false);
    }

    /// <summary>A vault that came down across the passage.</summary>
    private static Sprite Rockfall()
    {
        var p = new Picture(120, 66, 60, 56, 8);
        // The list runs from back to front: the upper stones first, then the lower ones that
        // overlap their feet. Each is flattened to .74 of its radius, so 18 gives a half height of
        // about 13.3. The beam follows the loop and so lies across the heap.
        foreach (var (x, y, r) in ((int, int, int)[])[(-34, -26, 15), (-6, -34, 18), (24, -28, 16), (-44, -9, 14), (-20, -10, 16), (6, -10, 18), (32, -9, 15), (46, -5, 9), (-52, -3, 7)])
            p.Part().Form(p.Blob(x, y, r, r * .74f, .16f, 7), Stone, p.R(2.4f, 3.4f), 2.4f);
        p.Part().Rod(Wood, 2.8f, 1.4f, 6, -30, -44, 16, -16);
        p.Clods(16, -50, 50, -4, 2, 2.4f);
        return p.Bake();
    }

    private static Sprite JarShelf()
    {
        var p = new Picture(66, 74, 33, 66, 9);
        p.Planks(Rect(-26, -60, 52, 61, 1), Wood, 1.8f, 4);
        Ramp[] inside = [Green, Gold, Plum, Water, Red, Bone];
        for (int row = 0; row < 3; row++)
        {
            // The boards stand at -42, -23 and -4. Each recess is 15 high, which leaves room for
            // the board of 3 above it.
            float floor = -42 + row * 19;
            p.Part().Fill(Rect(-23, floor - 15, 46, 15), Coal, .8f);
            for (int i = 0; i < 4; i++)
            {
                // About one place in seven stays empty.
                if (p.Chance(.15f)) continue;
                float high = p.R(7, 12), x = -17 + i * 11;
                // The jar is measured up from the floor, so it stands on the board at any height;
                // the tallest, 12 with a lid of 2, still fits the recess. The cast drops the
                // fraction, so a draw up to 5.9 gives an index from 0 to 5. A change to the number
                // of ramps needs a new limit.
                p.Part().Form(Rect(x - 4, floor - high, 8, high, 2), inside[(int)p.R(0, 5.9f)], 2.8f, 1.5f);
                p.Fill(Rect(x - 3, floor - high - 2, 6, 2), Bone, 3.6f);
            }
            p.Part().Fill(Rect(-25, floor, 50, 3), Wood, 3.4f, 2.4f);
        }
        return p.Bake();
    }

    private static Sprite Wardrobe()
    {
        var p = new Picture(60, 84, 30, 76, 9);
        p.Planks(Rect(-24, -64, 48, 65, 1), Wood, 2.6f, 6);
        // Doors 20 wide from -21 and from 1 leave a gap of 2 in the middle, and the knobs sit to
        // either side of it.
        foreach (int x in (int[])[-21, 1]) { p.Part().Planks(Rect(x, -58, 20, 50), Wood, 3.2f, 3); p.Touch(Rect(x + 3, -54, 14, 18), -.6f, 1); p.Touch(Rect(x + 3, -31, 14, 18), -.6f, 1); }
        foreach (int x in (int[])[-4, 3]) p.Dot(x, -34, 2, 3, Gold, 4);
        p.Part().Fill(Rect(-27, -68, 54, 6, 1), Wood, 4.2f, 3);
        p.Part().Form(Rect(-14, -75, 26, 8, 2), Earth, 3, 1.6f);
        return p.Bake();
    }

    private static Sprite Font()
    {
        var p = new Picture(50, 54, 25, 46, 4);
        p.Masonry(Rect(-6, -18, 12, 18), Stone, 3, 8, .3f);
        p.Part().Fill(Rect(-12, -3, 24, 5, 1), Stone, 4, 2.6f);
        p.Part().Form("M-19 -30 L19 -30 Q17 -18 7 -15 L-7 -15 Q-17 -18 -19 -30Z", Stone, 3.2f, 2.4f);
        p.Part().Fill(Oval(0, -31, 20, 6), Stone, 4.8f, 3.8f);
        // The water is a smaller oval laid on the rim, so a ring of stone stays visible, 4.5 wide
        // at the sides and about 2 at front and back. The glint has to follow the water.
        p.Fill(Oval(0, -30.5f, 15.5f, 4), Water, 2.6f, 3.6f);
        p.Line(Water, 5, 1, -8, -31, -2, -32);
        return p.Bake();
    }
}
