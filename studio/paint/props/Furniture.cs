/*
 * Paints the furnishings of houses, church and cellar as sprites. List hands the album names and
 * painting functions and paints nothing itself. A painter makes a new Picture, lays its pieces on
 * from back to front, since later paint covers earlier, and returns what Bake makes of it.
 * Coordinates count from the origin given as the Picture's third and fourth arguments, with y
 * growing downwards; for things that stand, y 0 is about floor level. The painters share no state,
 * and only CandleOn draws on a picture that its caller owns.
 */
using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.Shapes;

namespace Hollowmere.Studio.Paint;

/// <summary>What stands inside houses.</summary>
internal static class Furniture
{
    /// <summary>
    /// The painters are private, so one without a line here can't be reached from outside. Lambdas
    /// carry the arguments, which lets Chest and Altar serve two names each.
    /// </summary>
    public static void List(Album album)
    {
        album.Add("chest_closed", () => Chest(open: false));
        album.Add("chest_open", () => Chest(open: true));
        album.Add("bed", () => Bed(Red));
        album.Add("table", Table);
        album.Add("stool", Stool);
        album.Add("bookshelf", Bookshelf);
        album.Add("altar", () => Altar(lit: true));
        album.Add("altar_dark", () => Altar(lit: false));
        album.Add("table_feast", FeastTable);
        album.Add("pew", Pew);
        album.Add("pulpit", Pulpit);
        album.Add("candelabrum", Candelabrum);
        album.Add("rug", Rug);
        album.Add("fireplace", Fireplace);
        album.Add("barrels_wine", Cellar);
    }

    private static Sprite Chest(bool open)
    {
        // The canvas reaches from y -38 to 8 for both chests. The open lid is the tallest piece:
        // its curve has ends at -31 and a control point at -35, passes halfway between them and so
        // peaks at -33.
        var p = new Picture(48, 46, 24, 38, 4);
        p.Planks(Rect(-17, -16, 34, 17), Wood, 3, 2, false);
        if (open)
        {
            p.Part().Fill(Rect(-17, -21, 34, 6), Wood, .6f);
            p.Part().Planks(Svg("M-17 -20 L-16 -31 Q0 -35 16 -31 L17 -20Z"), Wood, 2, 2, false);
            foreach (int x in (int[])[-12, 9]) p.Fill(Rect(x, -33, 3, 13), Metal, 2);
        }
        else p.Part().Planks(Svg("M-18 -15 L-17 -22 Q-16 -27 -11 -27 L11 -27 Q16 -27 17 -22 L18 -15Z"), Wood, 3.9f, 2, false);
        // x is the left edge of a strip 3 wide, so -12 and 9 mirror each other. Both cases end at
        // y 1, the bottom of the box: -16 + 17 when open, -27 + 28 when closed. The open lid's own
        // strips use the same two x.
        foreach (int x in (int[])[-12, 9]) p.Part().Fill(Rect(x, open ? -16 : -27, 3, open ? 17 : 28), Metal, 3.4f, 1.6f, 0);
        p.Part().Fill(Rect(-3, -18, 6, 7, 1), Gold, 4.2f, 2.6f);
        p.Dot(0, -15, 1, 2, Wood, 0);
        return p.Bake();
    }

    private static Sprite Bed(Ramp cloth)
    {
        var p = new Picture(56, 74, 28, 62, 4);
        p.Planks(Rect(-20, -56, 40, 18, 2), Wood, 2.8f, 5);
        p.Part().Fill(Rect(-18, -42, 36, 42), Bone, 4.4f);
        p.Part().Form(Rect(-12, -41, 24, 10, 4), Bone, 4.2f, 1.6f);
        p.Part().Form(Rect(-18, -28, 36, 26, 2), cloth, 3, 3);
        p.Fill(Rect(-18, -28, 36, 5, 1), Bone, 4.4f, 3.6f);
        // Two folds, at y -18 and -11; the loop stops before -4, which the footboard would hide.
        for (int y = -18; y < -4; y += 7) p.Touch(Rect(-18, y, 36, 2), -.9f);
        // The footboard and its posts come last, because they stand nearest and hide the lower end
        // of the cover. The blanket in Keepsakes ends at y -7, where this board begins.
        p.Part().Planks(Rect(-20, -7, 40, 9, 1), Wood, 3.6f, 1, false);
        foreach (int x in (int[])[-21, 17]) p.Part().Fill(Rect(x, -11, 4, 14, 1), Wood, 4.2f, 2.2f);
        return p.Bake();
    }

    private static Sprite Table()
    {
        var p = new Picture(76, 54, 38, 44, 4);
        foreach (int x in (int[])[-29, 24]) p.Planks(Rect(x, -18, 5, 19), Wood, 2.4f, 1);
        p.Part().Fill(Rect(-32, -20, 64, 5), Wood, 2.2f);
        p.Planks(Rect(-32, -36, 64, 17, 1), Wood, 3.8f, 3, false);
        p.Part().Ball(-14, -29, 6, 3.4f, Metal, 4.4f, 3);
        p.Part().Fill(Rect(8, -36, 6, 8, 1), Wood, 4.4f, 2.6f);
        p.Fill(Oval(11, -36, 3, 1.4f), Bone, 5);
        return p.Bake();
    }

    /// <summary>Sheets that the whole parish has slept under. Put end to end they make one long table.</summary>
    private static Sprite FeastTable()
    {
        var p = new Picture(90, 60, 45, 50, 4);
        foreach (int x in (int[])[-33, 28]) p.Planks(Rect(x, -14, 5, 15), Wood, 2.4f, 1);
        // The hem ends at y -7 on both sides, x -41 and 41, so the cloth runs on unbroken when two
        // sheets stand 82 apart.
        p.Part().Fill("M-41 -20 L41 -20 L41 -7 Q36 -9 31 -6 Q25 -9 18 -6 Q11 -9 4 -6 Q-3 -9 -10 -6 Q-17 -9 -24 -6 Q-31 -9 -36 -6 L-41 -7Z", Bone, 3.9f, 2.7f);
        for (int x = -35; x < 40; x += 11) p.Touch(-.8f, 1.4f, x, -18, x + 1, -8);
        p.Fill(Rect(-41, -37, 82, 17), Bone, 4.9f, 4.5f);
        p.Touch(Rect(-41, -30, 82, 1.2f), -.4f);
        p.Fill(Rect(-41, -10.5f, 82, 1.4f), Red, 3.4f);
        foreach (var (y, tone) in ((float, float)[])[(-37.5f, .6f), (-6.2f, .4f)]) p.Touch(Rect(-41, y, 82, 1), -tone * 5);
        return p.Bake(outline: false);
    }

    private static Sprite Stool()
    {
        var p = new Picture(28, 28, 14, 22, 4);
        foreach (int x in (int[])[-5, 5]) p.Rod(Wood, 3.6f, 2, 2.6f, x, -9, x * 1.4f, 0);
        p.Part().Fill(Oval(0, -9, 9, 4), Wood, 2.2f);
        p.Fill(Oval(0, -11, 9, 4), Wood, 4.2f, 3.4f);
        return p.Bake();
    }

    private static Sprite Bookshelf()
    {
        var p = new Picture(60, 80, 30, 72, 9);
        p.Planks(Rect(-25, -68, 50, 69, 1), Wood, 2.4f, 4);
        Ramp[] covers = [Red, Slate, Leaf, Gold, Plum, Earth];
        for (int row = 0; row < 3; row++)
        {
            // The three floors are at y -45, -25 and -5. The step of 20 is the 17 of the dark
            // recess plus the 3 of the board below it, so these change together.
            float floor = -45 + row * 20;
            p.Part().Fill(Rect(-22, floor - 17, 44, 17), Wood, .8f);
            p.Part();
            // The step is in the body, since each book has its own width. A book starts before x
            // 17 and is at most 5.4 wide, less a slit of .6, so it ends before 21.8 and stays
            // inside the recess, whose wall is at 22.
            for (float x = -21; x < 17;)
            {
                float w = p.R(3, 5.4f), high = p.R(10, 15);
                // The cast drops the fraction, so a number from 0 to 5.99 picks an index from 0 to
                // 5. The upper bound has to follow the number of covers, or added colours are not
                // reached and a shorter array is overrun.
                var cover = covers[(int)p.R(0, 5.99f)];
                if (p.Chance(.14f)) { x += 4; continue; }
                p.Fill(Rect(x, floor - high, w - .6f, high), cover, 3.4f, 2.2f);
                p.Line(Gold, 4, 1, x + 1, floor - high + 3, x + w - 2, floor - high + 3);
                x += w;
            }
            p.Part().Fill(Rect(-23, floor, 46, 3), Wood, 4, 3);
        }
        p.Part().Fill(Rect(-27, -71, 54, 5, 1), Wood, 4.4f, 3);
        return p.Bake();
    }

    private static Sprite Altar(bool lit)
    {
        var p = new Picture(84, 76, 42, 64, 4);
        p.Masonry(Rect(-32, -26, 64, 27), Stone, 3.4f, 9, .3f);
        p.Part().Fill(Rect(-35, -38, 70, 13, 1), Stone, 4.6f, 4);
        p.Part().Form("M-16 -38 L16 -38 L16 -12 L10 -9 L5 -12 L0 -8 L-5 -12 L-10 -9 L-16 -12Z", Red, 3, 2);
        p.Line(Gold, 4, 1.6f, 0, -26, 0, -16);
        p.Line(Gold, 4, 1.6f, -3, -23, 3, -23);
        foreach (int x in (int[])[-26, 26]) CandleOn(p, x, -34, 9, lit);
        p.Part().Fill(Rect(-1.5f, -56, 3, 22), Gold, 4.4f, 3);
        p.Fill(Rect(-6, -51, 12, 3), Gold, 4.6f, 3);
        return p.Bake();
    }

    /// <summary>
    /// Stands a candle on the caller's picture with its foot at y and its middle at x. The flame
    /// adds 7 above the wax, and the caller must leave room for it: on the altar, foot -34 and
    /// height 9 put the top of the wax at -43 and the tip of the flame at -50.
    /// </summary>
    private static void CandleOn(Picture p, float x, float y, float high, bool lit = true)
    {
        p.Part().Fill(Rect(x - 2, y - high, 4, high), Bone, 4.8f, 3);
        if (lit) p.Part().Fill($"M{x} {y - high - 7} Q{x + 3.4f} {y - high - 3} {x} {y - high} Q{x - 3.4f} {y - high - 3} {x} {y - high - 7}Z", Flame, 3, 4.4f, 0, 1);
    }

    private static Sprite Pew()
    {
        var p = new Picture(84, 48, 42, 40, 6);
        p.Planks(Rect(-36, -32, 72, 16), Wood, 2.8f, 2, false);
        p.Part().Planks(Rect(-36, -18, 72, 8), Wood, 4, 1, false);
        p.Fill(Rect(-36, -10, 72, 4), Wood, 2);
        foreach (int x in (int[])[-38, 33]) p.Part().Planks(Rect(x, -34, 5, 35, 2), Wood, 3.4f, 1);
        return p.Bake();
    }

    private static Sprite Pulpit()
    {
        var p = new Picture(48, 70, 24, 62, 5);
        p.Fill(Rect(-5, -20, 10, 21), Wood, 2.6f, 1.6f);
        p.Fill(Rect(-10, -3, 20, 5, 1), Wood, 3.6f, 2);
        p.Part().Planks(Svg("M-16 -44 L16 -44 L11 -17 L-11 -17Z"), Wood, 3.2f, 5);
        p.Part().Fill(Rect(-18, -48, 36, 5, 1), Wood, 4.4f, 3);
        p.Part().Fill("M-10 -49 L-8 -56 L8 -56 L10 -49Z", Bone, 4.8f, 3.8f);
        p.Touch(-1.4f, 1, 0, -56, 0, -49);
        p.Line(Gold, 4, 1.8f, 0, -38, 0, -26);
        p.Line(Gold, 4, 1.8f, -4, -34, 4, -34);
        return p.Bake();
    }

    private static Sprite Candelabrum()
    {
        var p = new Picture(36, 60, 18, 54, 5);
        p.Rod(Metal, 3, 1.6f, 2.4f, 0, 0, 0, -34);
        p.Line("M-9 -34 Q-9 -27 0 -27 Q9 -27 9 -34", Metal, 2.4f, 2);
        p.Fill("M-7 1 Q0 -4 7 1Z", Metal, 3, 1.4f);
        foreach (int x in (int[])[-9, 0, 9]) CandleOn(p, x, -34, x == 0 ? 8 : 6);
        return p.Bake();
    }

    private static Sprite Rug()
    {
        var p = new Picture(100, 62, 50, 31, 3);
        p.Fill(Rect(-44, -24, 88, 48), Red, 2.2f);
        p.Fill(Rect(-40, -20, 80, 40), Gold, 2.6f);
        p.Fill(Rect(-38, -18, 76, 36), Red, 2.8f);
        // Three diamonds, at x -24, 0 and 24. Each reaches 10 to both sides, which leaves 4
        // between neighbours and keeps the outer tips, at 34, inside the red field that ends at
        // 38.
        for (int x = -24; x <= 24; x += 24) { p.Fill(Poly(x, -12, x + 10, 0, x, 12, x - 10, 0), Plum, 2); p.Fill(Poly(x, -6, x + 5, 0, x, 6, x - 5, 0), Gold, 3); }
        for (int y = -23; y < 24; y += 3) foreach (int x in (int[])[-48, 44]) p.Dot(x, y, 4, 1, Bone, 3);
        return p.Bake(outline: false, inner: false);
    }

    private static Sprite Fireplace()
    {
        var p = new Picture(72, 84, 36, 74, 5);
        p.Masonry(Rect(-18, -70, 36, 34), Stone, 3, 7);
        p.Part().Masonry(Rect(-28, -38, 56, 39), Stone, 3.2f, 8);
        p.Part().Fill(Rect(-31, -42, 62, 6, 1), Wood, 3.8f, 2.4f);
        p.Part().Fill(Svg("M-17 1 L-17 -20 Q-16 -30 0 -30 Q16 -30 17 -20 L17 1Z"), Coal, 1);
        p.Part().Rod(Wood, 2.6f, 1.4f, 4, -11, -2, 10, -4);
        p.Rod(Wood, 3, 1.6f, 4, -9, -5, 11, -1);
        p.Part().Fill("M-11 -5 Q-12 -13 -6 -17 Q-6 -12 -2 -14 Q-1 -23 4 -25 Q3 -17 8 -15 Q13 -10 10 -5Z", Flame, 1.6f, 3.4f, 0, 1);
        p.Fill("M-5 -5 Q-5 -11 0 -14 Q5 -10 5 -5Z", Flame, 4.6f);
        return p.Bake();
    }

    private static Sprite Cellar()
    {
        var p = new Picture(84, 64, 42, 54, 5);
        // The upper barrel has to come last: its lower edge, y -23, hangs over the tops of the
        // other two, at -25.
        foreach (var (x, y) in ((int, int)[])[(-18, -12), (18, -12), (0, -36)])
        {
            p.Part().Ball(x, y, 16, 13, Wood, 3.6f, 1.6f);
            p.Part().Planks(Oval(x, y, 12.5f, 10), Wood, 3.4f, 5);
            p.Line(Oval(x, y, 13.6f, 11), Metal, 2.4f, 1.8f);
            p.Part().Ball(x, y + 4, 2, 2, Gold, 4.4f, 2.6f);
        }
        return p.Bake();
    }
}
