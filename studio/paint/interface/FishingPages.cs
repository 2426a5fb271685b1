/*
 * Paints the fishing window: an upright gauge, the zone and marker that go with it, and a wide
 * strip of water for each of four places. List passes Reach a small painter for each place, and
 * Reach calls it once water and bank are laid, while drawing is still clipped to the frame.
 * Whatever is drawn on a Picture becomes a sprite through Bake.
 */
using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.Shapes;

namespace Hollowmere.Studio.Paint;

/// <summary>The fishing window: the water that a line goes down into, and each place along the line.</summary>
internal static class FishingPages
{
    public static void List(Album album)
    {
        album.Add("fish_depth", Depth);
        // A border of 7 above and below takes in a bracket of 4 rows and 3 rows of light, which
        // leaves 6 of the 20 rows as the middle.
        album.Add("fish_zone", () => Zone().Bordered(4, 7));
        album.Add("fish_marker", Marker);
        // The seed comes from the name alone, 9 characters plus 'p' (112) giving 121 for
        // pond_mill, so renaming a place can scatter its strokes anew.
        foreach (var (name, draw) in ((string, Action<Picture>)[])[("pond_mill", Lilies), ("mere_shore", Haze), ("old_pier", Posts), ("weir", Stakes)]) album.Add("fish_reach_" + name, () => Reach(name.Length + name[0], draw));
        album.Add("fish_reach_chosen", () => new Sprite(12, 12).Box(0, 0, 12, 12, Gold[4]).Box(1, 1, 10, 10, 0x20fde894).Bordered(2));
        album.Add("fish_reach_marker", () => { var p = new Picture(18, 24, 9, 20); p.Line(Wood, 3, 1.2f, 0, -8, 0, -16); p.Ball(0, -4, 5, 5, Red, 4.4f, 2.4f); p.Fill(Rect(-5, -4, 10, 4), Bone, 5, 4); return p.Bake(); });
    }

    /// <summary>Light above, weeds below; the scale from 0 to 100 is 150 pixels high, and begins 5 from the foot.</summary>
    private static Sprite Depth()
    {
        const int w = 30, h = 160;
        var p = new Picture(w, h, 0, 0, 9);
        p.Fill(Rect(0, 0, w, h, 2), Wood, 0); p.Fill(Rect(1, 1, w - 2, h - 2, 1), Wood, 2); p.Fill(Rect(1, 1, w - 2, 1), Wood, 4);
        var inside = Rect(4, 4, w - 8, h - 8);
        p.Fill(inside, Water, 3.6f, .8f, 0, 1);
        p.Clip(inside);
        for (int i = 0; i < 5; i++) p.Touch(.7f, 1, p.R(4, 14), 8 + i * 8, p.R(16, 26), 8 + i * 8);
        foreach (var (x, high) in ((int, int)[])[(6, 30), (10, 18), (20, 24), (24, 38)]) p.Line($"M{x} {h} q-3 {-high / 3} 0 {-high / 2} q3 {-high / 4} 0 {-high / 2}", Leaf, 1.8f, 1.8f);
        foreach (var (x, y) in ((int, int)[])[(9, 96), (20, 70), (13, 52), (22, 112)]) p.Line(Oval(x, y, 1.4f, 1.4f), Water, 4, 1);
        p.Pop();
        // Fifteen pixels are ten steps of the scale; the ticks run from 12 to 147, ten in all.
        for (int y = 12; y < h - 8; y += 15) p.Dot(4, y, 3, 1, Gold, 3);
        return p.Bake(outline: false, inner: false).Bordered(5);
    }

    /// <summary>Two brass brackets with light between them.</summary>
    private static Sprite Zone()
    {
        var s = new Sprite(22, 20);
        s.Box(0, 0, 22, 20, 0x70fde894);
        foreach (int y in (int[])[0, 16]) s.Box(0, y, 22, 4, Wood[0]).Box(1, y + 1, 20, 2, Gold[4]).Box(1, y + 1, 20, 1, Gold[5]);
        return s.Box(0, 0, 2, 20, Gold[3]).Box(20, 0, 2, 20, Gold[3]);
    }

    private static Sprite Marker()
    {
        var p = new Picture(26, 18, 13, 9, 5);
        p.Form("M-9 0 Q-3 -7 5 -2 L11 -6 L10 6 L5 2 Q-3 7 -9 0Z", Metal, 4, 1.6f);
        p.Fill("M-3 -5 Q1 -8 3 -4Z", Orange, 3.4f);
        p.Dot(-6, -2, 2, 2, Wood, 0); p.Dot(-6, -2, 1, 1, Bone, 5);
        return p.Bake();
    }

    /// <summary>Near, middle and far water, seen along the line. One for each place where one can fish.</summary>
    private static Sprite Reach(int seed, Action<Picture> place)
    {
        const int w = 300, h = 52;
        var p = new Picture(w, h, 0, 0, seed);
        p.Fill(Rect(0, 0, w, h, 2), Wood, 0); p.Fill(Rect(1, 1, w - 2, h - 2, 1), Wood, 2); p.Fill(Rect(1, 1, w - 2, 1), Wood, 4);
        var inside = Rect(4, 4, w - 8, h - 8);
        p.Fill(inside, Water, 2);
        p.Clip(inside);
        // The shapes start at the picture's edge and leave it to the clip to keep the frame clear.
        // They cover the left and right thirds, and the base tone shows between about 104 and 198.
        p.Fill($"M0 0 L104 0 Q98 26 106 {h} L0 {h}Z", Water, 3);
        p.Fill($"M{w} 0 L198 0 Q204 26 196 {h} L{w} {h}Z", Water, 1);
        p.Fill($"M0 {h} L0 26 Q10 26 16 36 Q22 44 30 {h}Z", Earth, 2.6f);
        p.Tufts(4, 24, 32, 9, Leaf, 3, 14);
        for (int i = 0; i < 26; i++) { float x = p.R(26, w), y = p.R(8, h - 6); p.Touch(.8f, 1, x, y, x + p.R(5, 12), y); }
        // The place must undo each Push or Clip it makes, as the next Pop has to end the clip set
        // here.
        place(p);
        p.Pop();
        return p.Bake(outline: false, inner: false);
    }

    private static void Lilies(Picture p)
    {
        // The remainder picks which leaves bloom: 70 leaves 2 and gets a flower, 152 leaves 0 and
        // doesn't.
        foreach (var (x, y) in ((int, int)[])[(70, 9), (86, 43), (152, 8), (190, 44), (214, 10), (262, 42), (280, 12)]) { p.Fill(Oval(x, y, 7, 2.6f), Leaf, 3); p.Fill(Oval(x + 8, y + 2, 4, 1.8f), Leaf, 4); if (x % 4 == 2) p.Ball(x, y - 2, 2.2f, 2, Plum, 5, 4); }
    }

    private static void Haze(Picture p)
    {
        // i % 3 * 3 steps the bands through rows 5, 8, 11, 5, 8; the last one ends at 298, and the
        // clip cuts it at 296.
        for (int i = 0; i < 5; i++) p.Fill(Rect(150 + i * 26, 5 + i % 3 * 3, 44, 2, 1), Water, 3 - i * .3f);
        p.Fill("M296 4 L240 4 Q262 10 296 11Z", Leaf, 1.4f);
    }

    private static void Posts(Picture p)
    {
        foreach (int x in (int[])[40, 66, 92]) { p.Part().Rod(Wood, 3.4f, 1.8f, 5, x, 4, x, 15); p.Line(Water, 4.4f, 1, x - 6, 16, x + 6, 16); }
        p.Part().Planks(Rect(4, 4, 96, 4), Wood, 3.4f, 1, false);
        p.Part().Line(Wood, 1.6f, 2, 262, 4, 262, 12); p.Line(Wood, 1.6f, 2, 280, 4, 280, 12); p.Fill("M267 4 L275 4 L278 11 L264 11Z", Gold, 2.6f);
    }

    private static void Stakes(Picture p)
    {
        // Twelve stakes fill the middle water; x % 3 gives 2, 1, 0 in turn, so that the ripples
        // don't lie in one line.
        for (int x = 104; x < 200; x += 8) { p.Part().Rod(Wood, 3, 1.4f, 3, x, 4, x, 12); p.Line(Water, 5, 1.4f, x - 3, 13 + x % 3, x + 3, 14 + x % 3); }
        for (int i = 0; i < 16; i++) { float x = p.R(104, 200), y = p.R(14, 24); p.Line(Water, 5, 1, x, y, x + p.R(2, 6), y); }
    }
}
