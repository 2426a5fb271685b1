/*
 * Paints the sprites for the stages of a grave and for its railing. List gives the album a name
 * and a painting function for each, and nothing is kept between calls. A painter makes its own
 * Picture, lays shapes from back to front so that later ones cover earlier ones, and returns the
 * baked Sprite. Push and Clip affect what is drawn until their Pop, so the place of a line among
 * them decides where a shape lands and whether it is cut off.
 */
using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.Shapes;

namespace Hollowmere.Studio.Paint;

/// <summary>The ground of a grave, from the open pit to the planted bed. It begins at the foot of the headstone and lies towards us.</summary>
internal static class Plots
{
    public static void List(Album album)
    {
        album.Add("grave_free", Free);
        album.Add("grave_pit", () => Pit(3));
        album.Add("grave_pit_guest", Guest);
        album.Add("grave_pit_bones", Bones);
        album.Add("grave_heap", () => Heap(3));
        album.Add("grave_mound_fresh", () => Mound(9, Earth, null));
        album.Add("grave_mound_turf", () => Mound(1, Grass, null));
        album.Add("grave_mound_flowers", () => Mound(5, Grass, Gold));
        album.Add("grave_bed_white", () => Bed(2, Bone));
        album.Add("grave_bed_plum", () => Bed(4, Plum));
        album.Add("grave_railing", () => Railing(120));
    }

    /// <summary>A place measured out with pegs and string.</summary>
    private static Sprite Free()
    {
        var p = new Picture(48, 56, 24, 12, 2);
        p.Line(Bone, 3, 1, -15, -1, 15, -1, 15, 33, -15, 33, -15, -1);
        // Drawn after the string so that the pegs stand before it; each rises 6 pixels from its
        // foot, the near pair from y 34 to 28.
        foreach (int x in (int[])[-15, 15]) foreach (int y in (int[])[0, 34]) p.Part().Rod(Wood, 4, 2.2f, 2.2f, x, y, x, y - 6);
        return p.Bake();
    }

    /// <summary>A low bank of earth or turf.</summary>
    private static Sprite Mound(int seed, Ramp ramp, Ramp? flowers)
    {
        var p = new Picture(60, 50, 30, 10, seed);
        var bank = Svg("M-21 15 Q-20 3 -9 0 Q3 -3 13 1 Q21 5 22 15 Q12 20 0 19.5 Q-13 20 -21 15Z");
        // The ramp itself selects the kind of mound: Earth gets clods and crumbs, any other ramp
        // gets tufts of grass.
        bool fresh = ramp == Earth;
        // Only this dark copy is shifted; the bank painted next covers most of it and leaves a
        // shadow at the right and below.
        p.Push(2, 2);
        p.Fill(bank, Grass, 1.4f);
        p.Pop();
        p.Form(bank, ramp, fresh ? 2.5f : 3, 4);
        p.Clip(bank);
        if (fresh) p.Clods(30, -20, 20, 0, 19);
        else for (int i = 0; i < 8; i++) p.Tufts(-16, 14, p.R(5, 16), 1, Grass, i % 2 == 0 ? 4 : 2.4f, 4);
        p.Pop();
        // Comes after the Pop because crumbs lie at y 16 to 23 while the bank ends near 20; inside
        // the clip those beyond its foot would be lost.
        if (fresh) Crumbs(p, 8, -25, 25, 16, 23);
        p.Tufts(-20, 21, 20, 7, Grass, 3, 4);
        if (flowers != null) p.Blossoms(13, -10, 9, 0, 13, flowers);
        return p.Bake(outline: false);
    }

    /// <summary>A planted bed with an edge of turf. Whoever wants a kerb around it has to put one up.</summary>
    private static Sprite Bed(int seed, Ramp flowers)
    {
        var p = new Picture(60, 50, 30, 10, seed);
        var edge = Svg("M-16 -3 Q-2 -6 15 -3 Q18 11 16 27 Q1 31 -16 27 Q-18 10 -16 -3Z");
        p.Push(1, 2);
        p.Fill(edge, Grass, 1.4f);
        p.Pop();
        p.Form(edge, Grass, 3, 4);
        p.Part().Fill(Svg("M-12 0 Q0 -3 11 0 Q14 11 12 22 Q0 25 -12 22 Q-14 11 -12 0Z"), Earth, 1.6f, 2.4f, 0, 1);
        // One tuft to a row, from y 3 to y 19, far to near, so that nearer leaves overlap the ones
        // behind.
        for (int i = 0; i < 9; i++) p.Tufts(-9, 9, 3 + i * 2, 1, Grass, 3, 5);
        p.Blossoms(13, -10, 9, 0, 19, flowers);
        p.Tufts(-15, 15, 28, 7, Grass, 3, 4);
        return p.Bake(outline: false);
    }

    /// <summary>A grave dug and not yet filled: the far wall shows, the rest is dark.</summary>
    private static Sprite Pit(int seed)
    {
        var p = new Picture(60, 60, 28, 12, seed);
        p.Fill("M-18 -5 Q-8 -8 3 -6 L18 -5 Q20 10 18 24 L19 36 Q6 40 -8 38 L-19 36 Q-17 22 -19 12Z", Earth, 3.4f);
        // The whole hole is darkened first. The far wall then takes its top 9 pixels, y -2 to 7,
        // and the slanted top of the left wall ends at that wall's foot, at (-10, 7).
        p.Fill(Rect(-14, -2, 28, 35, 1), Earth, 0);
        p.Fill(Rect(-14, -2, 28, 9), Earth, 1.7f, 1, 0);
        p.Fill(Poly(-14, -2, -10, 7, -10, 33, -14, 33), Earth, 1);
        foreach (var (x, y, size) in ((float, float, float)[])[(-7, 2, 2), (4, 4, 2.4f), (9, 1, 1.6f)]) p.Touch(Oval(x, y, size, 1), 1);
        // Even turns darken the far rim at y -4, odd ones the near rim at y 36.
        for (int i = 0; i < 10; i++) p.Touch(Oval(p.R(-17, 17), i % 2 == 0 ? -4 : 36, 2, 1), -1);
        p.Tufts(-20, -17, 38, 2, Grass, 3, 5);
        p.Tufts(-20, 18, -4, 6, Grass, 3, 4);
        p.Tufts(-14, 18, 40, 4, Grass, 3, 4);
        return p.Bake(outline: false);
    }

    /// <summary>Who lies in it and is not covered yet. The sheet is wider than whoever lays him down, who mostly stands before it.</summary>
    private static Sprite Guest()
    {
        // Size and origin equal those of Pit, so both sprites line up when drawn at the same
        // place; the sheet reaches 13 to either side, within the floor's 14.
        var p = new Picture(60, 60, 28, 12, 3);
        p.Fill("M-12.5 8 Q-4 5 4 7 L13 6 L13 32 Q4 34 -13 32Z", Bone, 3.4f);
        foreach (var (x, lean) in ((float, float)[])[(-11, 1), (-8.6f, -1), (9, 1), (11.4f, -1)]) p.Touch(-1, 1, x, 9, x + lean, 20, x, 31);
        p.Fill("M-8 13 Q-8 3 1 3 Q9 5 8 14 Q12 20 8 32 L-6 32 Q-11 22 -8 13Z", Bone, 1);
        p.Part().Form("M-6 12 Q-7 2 0 1.4 Q7 2 6 12 Q10 17 8 22 Q6 29 4 32 L-4 32 Q-6 29 -8 22 Q-10 17 -6 12Z", Bone, 4, 2.4f);
        foreach (var (y, half) in ((float, float)[])[(12, 5.4f), (20.5f, 8), (27.5f, 5.6f)]) p.Line(Earth, 2, 1.2f, -half, y, 0, y + 1.6f, half, y);
        p.Fill(Oval(0, 7.4f, 4, 3.8f), Skin, 4.2f, 3.2f);
        foreach (int eye in (int[])[-3, 1]) p.Dot(eye, 7, 2, 1, Skin, 1);
        p.Line(Leaf, 3.4f, 1.2f, 1, 21, -1, 17);
        p.Dot(-3, 14, 3, 3, Red, 3);
        p.Dot(-2, 15, 1, 1, Gold, 5);
        return p.Bake(outline: false);
    }

    private static Sprite Bones()
    {
        var p = new Picture(60, 60, 28, 12, 3);
        // The basket reaches 18 to either side of its foot; .72 brings that to about 13, within
        // the pit's 14, and the foot moves down to y 27.
        p.Push(0, 27, 0, .72f, .85f);
        Remains.Basket(p);
        return p.Bake();
    }

    /// <summary>The earth that waits beside an open grave.</summary>
    private static Sprite Heap(int seed)
    {
        // The origin lies near the lower edge, since a heap rises from its foot while the graves
        // stretch downwards from theirs.
        var p = new Picture(60, 50, 30, 40, seed);
        var heap = Svg("M-20 0 Q-16 -17 -5 -25 Q1 -29 7 -20 Q17 -9 18 0 Q8 6 -3 5 Q-15 6 -20 0Z");
        p.Form(heap, Earth, 2.5f, 4);
        p.Clip(heap);
        p.Clods(28, -19, 17, -23, 5);
        p.Pop();
        Crumbs(p, 12, -20, 22, 3, 8);
        return p.Bake(outline: false);
    }

    /// <summary>
    /// The bounds hold for the centres, so a crumb may reach up to 2 pixels past them.
    /// </summary>
    private static void Crumbs(Picture p, int n, float x0, float x1, float y0, float y1)
    {
        for (int i = 0; i < n; i++) p.Fill(Oval(p.R(x0, x1), p.R(y0, y1), p.R(1, 2), 1.1f), Earth, 2.2f);
    }

    /// <summary>Low iron railing seen from the front.</summary>
    private static Sprite Railing(int width)
    {
        // The 4 spare pixels on each side leave room for a post at the very end, which would reach
        // 3 beyond the width.
        var p = new Picture(width + 8, 28, width / 2 + 4, 24);
        int left = -width / 2;
        for (int x = 3; x < width; x += 6)
        {
            p.Dot(left + x, -15, 1, 15, Metal, 1);
            p.Dot(left + x, -16, 1, 2, Metal, 3);
        }
        p.Dot(left, -12, width, 1, Metal, 2);
        p.Dot(left, -11, width, 1, Metal, 0);
        p.Dot(left, -3, width, 1, Metal, 1);
        // Posts come last so that they cover the rails; a width of 120 puts them at 0, 36, 72 and
        // 108.
        for (int x = 0; x <= width; x += 36)
        {
            p.Dot(left + x, -18, 3, 19, Metal, 1);
            p.Dot(left + x, -18, 1, 18, Metal, 2);
            p.Dot(left + x, -20, 3, 2, Metal, 3);
        }
        return p.Bake(outline: false);
    }
}
