/*
 * Registers the icons for graves, the church and small belongings. List pairs names with
 * callbacks, and the callbacks lean on private helpers for shapes that recur: Headstone, Cross and
 * Fence take a ramp for the material, while Turf, Scroll and Herb are also combined with other
 * strokes. Icon runs a callback for two sizes of picture, so a drawing starts from nothing and
 * leaves no Push open. Where things overlap, the order of the calls is the order of depth, the
 * farthest first.
 */
using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.Shapes;

namespace Hollowmere.Studio.Paint;

/// <summary>What stands on graves, lies in the church, or is carried in a pocket.</summary>
internal static class ParishIcons
{
    public static void List(Album album)
    {
        album.Icon("button", p =>
        {
            p.Ball(0, 0, 8, 8, Bone, 4.6f, 2.8f);
            // The tones run the other way round from the rim, 3.4 to 4.2 against 4.6 to 2.8, so
            // the middle looks sunken.
            p.Fill(Oval(0, 0, 5, 5), Bone, 3.4f, 4.2f);
            // A Dot is placed by its upper left corner. Holes of size 1 at -2 and 1 therefore
            // cover -2 to -1 and 1 to 2, which is even about the middle.
            foreach (int x in (int[])[-2, 1]) foreach (int y in (int[])[-2, 1]) p.Dot(x, y, 1, 1, Wood, 0);
        });
        album.Icon("gravecross_wood", p => { p.Part().Planks(Rect(-2, -11, 4, 21), Wood, 3.6f, 1); p.Part().Planks(Rect(-8, -7, 16, 4), Wood, 4, 1, false); Turf(p); });
        album.Icon("gravecross_stone", p => { Cross(p, Stone); Turf(p); });
        album.Icon("gravecross_marble", p => { Cross(p, Bone); Turf(p); });
        album.Icon("gravestone", p => Headstone(p, Stone));
        album.Icon("gravestone_stone", p => Headstone(p, Stone));
        album.Icon("gravestone_marble", p => Headstone(p, Bone));
        // The replacement top takes over at -8, -3 and has to finish at the right side, x 6, from
        // where Headstone draws down to the foot.
        album.Icon("gravestone_pointed", p => Headstone(p, Stone, "Q-7 -5 -1 -10 Q5 -5 6 -3"));
        album.Icon("gravestone_shouldered", p => Headstone(p, Stone, "L-8 -4 L-5 -4 Q-5 -10 -1 -10 Q3 -10 3 -4 L6 -4"));
        album.Icon("gravestone_brown", p => Headstone(p, Earth));
        album.Icon("gravestone_leaning", p => Headstone(p, Stone, lean: -10));
        album.Icon("gravefence_wood", p => Fence(p, Wood));
        // The coping stone follows the masonry and is 1 wider on either side, so it covers the
        // upper edge of the wall.
        album.Icon("gravefence_stone", p => { p.Masonry(Rect(-11, -1, 22, 10, 1), Stone, 3.4f, 5); p.Part().Fill(Rect(-12, -4, 24, 4, 1), Stone, 4.6f, 3.6f); });
        album.Icon("gravefence_marble", p => { p.Masonry(Rect(-11, -1, 22, 10, 1), Bone, 3.8f, 5); p.Part().Fill(Rect(-12, -4, 24, 4, 1), Bone, 5, 4); });
        album.Icon("gravefence_iron", p => Fence(p, Metal));
        // Soil first, then the turf on the same back and side corners. The turf's front corner is
        // at y 8 and the soil's at 12, which leaves 4 of earth to see at the front.
        album.Icon("gravecover_turf", p => { p.Fill("M-11 3 L0 -3 L11 3 L11 7 L0 12 L-11 7Z", Earth, 2.4f); p.Fill("M-11 3 L0 -3 L11 3 L0 8Z", Grass, 4); p.Tufts(-8, 8, 4, 7, Grass, 4, 5); });
        album.Icon("faith", p =>
        {
            // Each line runs through the middle to both sides, so four angles are enough for eight
            // rays; 180 would only repeat the first.
            foreach (int angle in (int[])[0, 45, 90, 135]) { p.Push(0, -1, angle); p.Line(Gold, 3.4f, 1.6f, 0, -11, 0, 11); p.Pop(); }
            p.Part().Fill(Rect(-2, -9, 4, 18, 1), Gold, 5, 3.6f);
            p.Fill(Rect(-6, -5, 12, 4, 1), Gold, 5, 3.8f);
        });
        album.Icon("money", p =>
        {
            p.Ball(1, 1, 9, 9, Gold, 2, 1);
            p.Part().Ball(-.5f, -.5f, 8.6f, 8.6f, Gold, 4.2f, 2.6f);
            p.Touch(Oval(-.5f, -.5f, 6, 6), -1, 1.1f);
            p.Line(Gold, 1.6f, 2, -.5f, -4, -.5f, 3);
            p.Line(Gold, 1.6f, 2, -3, -2, 2, -2);
        });
        album.Icon("candle", p =>
        {
            p.Fill(Oval(0, 8, 8.5f, 3), Gold, 3.6f, 1.8f);
            p.Line("M7 7 Q12 5 9 9", Gold, 3, 1.6f);
            p.Part().Fill(Rect(-3, -3, 6, 11, 1), Bone, 4.8f, 2.8f, 1, .2f);
            p.Part().Fill("M0 -12 Q5 -6 0 -3 Q-5 -6 0 -12Z", Flame, 2.6f, 4, 0, 1);
            p.Fill(Oval(0, -5, 1.2f, 2), Flame, 5);
        });
        album.Icon("incense", p => { p.Line("M-8 -11 L-1 -2 M8 -11 L1 -2", Gold, 3, 1.2f); p.Part().Round("M-7 0 Q-6 -5 0 -5 Q6 -5 7 0 Q6 9 0 9 Q-6 9 -7 0Z", Gold, 4.6f, 2.2f); p.Touch(-1.6f, 1.4f, -6, 1, 6, 1); });
        album.Icon("book", p => Book(p, Red));
        // The red cross needs the sheet beneath it, so Scroll goes first.
        album.Icon("sermon_patience", p => { Scroll(p); p.Part().Fill(Rect(-1, -5, 2.4f, 9), Red, 3); p.Fill(Rect(-3, -3, 6.4f, 2.2f), Red, 3); });
        // Both pages share the spine from 0, -5 to 0, 8. The lines of writing slope in opposite
        // directions, following the curve of their page.
        album.Icon("story", p => { p.Fill("M0 8 Q-6 4 -11 7 L-11 -6 Q-6 -9 0 -5Z", Bone, 5, 4); p.Fill("M0 8 Q6 4 11 7 L11 -6 Q6 -9 0 -5Z", Bone, 4.4f, 3.4f); for (int y = -3; y < 5; y += 3) { p.Touch(-1.8f, 1, -9, y, -3, y + 1); p.Touch(-1.8f, 1, 3, y + 1, 9, y); } });
        album.Icon("paper", p => { p.Push(0, 0, -8); p.Fill(Rect(-6, -9, 15, 18), Bone, 3.4f); p.Part().Fill(Rect(-8, -10, 15, 18), Bone, 5, 4.2f); p.Pop(); });
        // Herb is called before the Pop, so the plant tilts together with the sheet it is drawn
        // on.
        album.Icon("chapter", p => { p.Push(0, 0, -5); p.Fill(Rect(-8, -9, 17, 18), Bone, 3.4f); p.Part().Fill(Rect(-9, -10, 16, 18), Bone, 5, 4.2f); Herb(p, Bone); p.Pop(); });
        // The lines stand at y -7, -4, -1 and 2. The bit test gives 0 for the first two and 2 for
        // the others, so they end at x 5, 5, 3 and 3, like the ragged end of a paragraph. The last
        // fill folds over the corner that the outline cuts off.
        album.Icon("note", p => { p.Push(0, 0, 8); p.Fill("M-7 -10 L8 -10 L8 7 L4 10 L-7 10Z", Bone, 4.8f, 4); for (int y = -7; y < 5; y += 3) p.Touch(-2, 1, -4, y, 5 - (y & 2), y); p.Fill("M4 10 L4 7 L8 7Z", Bone, 2.6f); p.Pop(); });
        album.Icon("letter", p => { p.Fill(Rect(-11, -7, 22, 15, 1), Bone, 4.6f, 3.8f); p.Touch(Svg("M-11 -7 L0 3 L11 -7"), -1.4f, 1.2f); p.Part().Ball(0, 3, 3.4f, 3.4f, Red, 4, 2); });
        album.Icon("map", p => { p.Fill("M-11 -7 L-4 -9 L4 -7 L11 -9 L11 7 L4 9 L-4 7 L-11 9Z", Bone, 4.6f, 3.6f); p.Touch(-.8f, 1, -4, -9, -4, 7); p.Touch(-.8f, 1, 4, -7, 4, 9); p.Line("M-8 4 Q-3 -4 2 1 Q5 4 8 -4", Red, 3, 1.4f); });
        album.Icon("burial_tally", p => { p.Push(0, 0, 38); p.Fill(Rect(-3, -12, 6, 24, 1), Wood, 4.4f, 2.8f, 1, 0); foreach (int y in (int[])[-8, -4, 0, 4]) p.Touch(-2, 1.6f, -2, y, 3, y); p.Pop(); });
        // The shaft starts at y -3, just inside the ring's lower edge at -3.4 once the width of
        // the strokes is counted, so the two join.
        album.Icon("key", p => { p.Push(0, 0, 45); p.Line(Oval(0, -7, 3.6f, 3.6f), Gold, 3.8f, 2.4f); p.Line(Gold, 3.8f, 2.4f, 0, -3, 0, 11); p.Line(Gold, 3, 2.2f, 0, 7, 4, 7); p.Line(Gold, 3, 2.2f, 0, 10.5f, 4, 10.5f); p.Pop(); });
        album.Icon("ferry_bell", p => { p.Line(Oval(0, -9, 2.4f, 2.2f), Gold, 3.4f, 1.8f); p.Part().Round("M-5 -6 Q0 -10 5 -6 Q6 2 10 7 L-10 7 Q-6 2 -5 -6Z", Gold, 4.8f, 2.2f); p.Part().Fill(Oval(0, 7.5f, 10, 2.2f), Gold, 2.4f, 1.6f); p.Touch(-1.4f, 1.2f, -6, 2, 6, 2); });
        album.Icon("ring", p => { p.Line(Oval(0, 3, 6.6f, 6.4f), Gold, 3.8f, 2.8f); p.Line("M-5 0 Q-3 -4 1 -3.4", Gold, 5, 1.2f); p.Part().Fill("M-4 -6 L-2 -10 L2 -10 L4 -6 L0 -2Z", Water, 5, 3); });
        album.Icon("amulet", p => { p.Line("M-7 -11 Q0 6 7 -11", Gold, 3, 1.4f); p.Part().Ball(0, 4, 6, 6, Gold, 4.6f, 2.4f); p.Part().Ball(0, 4, 3, 3, Plum, 4, 2); });
        album.Icon("bandage", p => { p.Ball(-2, 1, 8.4f, 8.4f, Bone, 5, 3.4f); p.Touch(Oval(-2, 1, 4.4f, 4.4f), -1, 1); p.Touch(Oval(-2, 1, 1.4f, 1.4f), -1.8f); p.Part().Fill("M-2 9 L10 9 L11 5 L5 5Z", Bone, 4.4f, 3.4f); p.Dot(5, 6, 4, 1, Red, 3); p.Dot(6, 5, 1, 3, Red, 3); });
        album.Icon("herb_yarrow", p => Herb(p, Bone));
        album.Icon("herb_sage", p => Herb(p, Plum));
        album.Icon("herb_gold", p => Herb(p, Gold));
        album.Icon("flower", p => Herb(p, Red));
        album.Icon("bait_worm", p => { p.Line("M-9 4 Q-6 -5 -1 0 Q4 6 8 -4", Red, 4, 4); p.Line("M-8 3 Q-6 -4 -1 -1", Red, 5, 1.2f); foreach (int x in (int[])[-5, 0, 4]) p.Touch(-1, 1, x, -3, x + 1, 4); });
        // The body is painted after both wings to hide where they meet.
        album.Icon("bait_fly", p => { p.Line("M0 -2 Q0 9 -5 7", Metal, 4, 1.4f); p.Part().Fill("M0 -3 Q-9 -10 -10 -3 Q-6 1 0 -2Z", Metal, 5, 4); p.Fill("M0 -3 Q9 -10 10 -3 Q6 1 0 -2Z", Metal, 4.6f, 3.4f); p.Part().Ball(0, -2, 2.4f, 4, Coal, 3.4f, 1); });
        album.Icon("rat", p =>
        {
            // The tail comes first so that its root disappears behind the body.
            p.Line("M7 5 Q13 5 10 -3", Plum, 4, 1.6f);
            p.Part().Form("M-11 4 Q-9 -3 -4 -4 Q3 -8 8 -1 Q10 7 6 8 L-7 8 Q-10 7 -11 4Z", Earth, 3, 2.4f);
            p.Part().Ball(-4, -4, 2.6f, 2.6f, Plum, 4.4f, 3);
            p.Dot(-8, 1, 1, 2, Wood, 0);
            p.Dot(-12, 4, 1, 1, Plum, 4);
        });
        album.Icon("rat_buff_cheese", p => { p.Fill("M-10 1 L8 -6 L10 0 L10 7 L-10 7Z", Gold, 3.2f); p.Fill("M-10 1 L6 -8 L10 0Z", Gold, 4.8f); p.Fill(Oval(2, 4, 2, 2), Gold, 1.8f); });
        album.Icon("stamp", p => { p.Ball(0, -7, 4, 4, Wood, 4.4f, 2.4f); p.Fill(Rect(-2, -5, 4, 7), Wood, 3); p.Part().Fill(Rect(-8, 2, 16, 5, 1), Wood, 4, 2.6f); p.Fill(Rect(-8, 7, 16, 3), Red, 3); });
        // The middle pip starts at -1, -1 because it is 2 wide and is placed by its corner.
        album.Icon("dice", p => { p.Fill(Rect(-8, -8, 16, 16, 3), Bone, 5, 3.6f); foreach (var (x, y) in ((int, int)[])[(-5, -5), (3, -5), (-1, -1), (-5, 3), (3, 3)]) p.Dot(x, y, 2, 2, Wood, 0); });
    }

    /// <summary>
    /// Callers draw this after the monument, since the mound is meant to cover its foot. It keeps
    /// to the picture's own upright axes only if the caller has popped any tilt.
    /// </summary>
    private static void Turf(Picture p)
    {
        p.Part().Fill("M-11 10 Q0 5 11 10Z", Grass, 4, 3);
        p.Tufts(-9, 9, 10, 4, Grass, 4, 4);
    }

    /// <summary>
    /// One outline is used twice: a dark copy moved 1.6 right and .8 up gives the thickness, and
    /// the light front covers the rest of it. Only the first lies inside the Push.
    /// </summary>
    private static void Cross(Picture p, Ramp ramp)
    {
        var cross = Svg("M-2.5 10 L-2.5 -1 L-8 -1 L-8 -6 L-2.5 -6 L-2.5 -11 L2.5 -11 L2.5 -6 L8 -6 L8 -1 L2.5 -1 L2.5 10Z");
        p.Push(1.6f, -.8f);
        p.Fill(cross, ramp, 1.8f);
        p.Pop();
        p.Part().Fill(cross, ramp, 4.6f, 3);
    }

    /// <summary>
    /// Builds the slab from a fixed left side and foot plus a piece of path for the top. The pen is
    /// at -8, -3 when top begins, and the path goes on to 6, 9 after it. Left out, top gives a
    /// round arch up to y -10. The inscription marks are fixed between y -6 and 2, so a new top has
    /// to leave room for them. A lean of 0 stands upright.
    /// </summary>
    private static void Headstone(Picture p, Ramp ramp, string top = "Q-8 -10 -1 -10 Q6 -10 6 -3", float lean = 0)
    {
        var outline = $"M-8 9 L-8 -3 {top} L6 9Z";
        p.Push(0, 0, lean);
        // This shift is nested in the lean, so the thickness tilts with the stone. The first Pop
        // ends the shift alone, the second the lean.
        p.Push(3, -1);
        p.Fill(outline, ramp, 1.6f);
        p.Pop();
        p.Part().Fill(outline, ramp, 4.4f, 2.8f);
        p.Touch(-1.6f, 1.4f, -.5f, -6, -.5f, 2);
        p.Touch(-1.6f, 1.4f, -3.5f, -3, 2.5f, -3);
        p.Pop();
        // The ground is drawn after both Pops and so stays level under a leaning stone.
        Turf(p);
    }

    /// <summary>
    /// The two rails go behind the pales. These stand at x -9, -3, 3 and 9 and are 3.4 wide, which
    /// leaves gaps of 2.6 where the rails show.
    /// </summary>
    private static void Fence(Picture p, Ramp ramp)
    {
        foreach (int y in (int[])[-3, 4]) p.Fill(Rect(-12, y, 24, 2.4f), ramp, 3);
        for (int x = -9; x <= 9; x += 6) p.Part().Fill(Poly(x - 1.7f, 10, x - 1.7f, -6, x, -9, x + 1.7f, -6, x + 1.7f, 10), ramp, 4.4f, 2.8f);
    }

    /// <summary>
    /// The back cover reaches down to y 11, the pages to 10 and the front cover to 7. Painted in
    /// that order, they leave 3 of paper and 1 of cover to see at the bottom. The ramp colours both
    /// covers; paper and gilding stay as they are.
    /// </summary>
    private static void Book(Picture p, Ramp cover)
    {
        p.Push(0, 0, -8);
        p.Fill(Rect(-8, -9, 17, 20, 2), cover, 1.4f);
        p.Fill(Rect(-6, 6, 14, 4), Bone, 4.4f, 3, 0);
        p.Part().Fill(Rect(-8, -10, 16, 17, 1), cover, 3.4f, 2.2f);
        p.Touch(Rect(-8, -10, 3, 17), -1);
        p.Line(Gold, 4, 1.6f, 1.5f, -7, 1.5f, 2);
        p.Line(Gold, 4, 1.6f, -2, -4, 5, -4);
        p.Pop();
    }

    private static void Scroll(Picture p)
    {
        p.Fill(Rect(-7, -8, 14, 17), Bone, 4.8f, 4);
        // The rolls are painted over the ends of the sheet: one covers y -11 to -6.6, the other 7
        // to 11.4, while the sheet runs from -8 to 9.
        foreach (int y in (int[])[-9, 9]) p.Part().Fill(Rect(-10, y - 2, 20, 4.4f, 2), Bone, 4.6f, 2.6f);
    }

    /// <summary>
    /// The stem and leaves are drawn upright and turned by 20 degrees; the blooms follow after the
    /// Pop, at places already chosen for the turned stem.
    /// </summary>
    private static void Herb(Picture p, Ramp bloom)
    {
        p.Push(0, 0, 20);
        p.Line(Leaf, 3, 1.6f, 0, 11, 0, -4);
        // The side mirrors the leaf: 7, -1 gives a leaf from 0, 7 to -8, 3, and 4, 1 one from 0, 4
        // to 8, 0.
        foreach (var (y, side) in ((int, int)[])[(7, -1), (4, 1), (0, -1)]) p.Fill($"M0 {y} Q{side * 5} {y - 6} {side * 8} {y - 4} Q{side * 5} {y + 1} 0 {y}Z", Leaf, 4, 2.8f);
        p.Pop();
        // Each bloom gets its gold middle before the next is drawn, so a later bloom may cover
        // part of an earlier one.
        foreach (var (x, y) in ((int, int)[])[(-1, -9), (4, -8), (8, -5), (1, -5), (5, -4)]) { p.Part().Ball(x, y, 2.5f, 2.3f, bloom, 5, 3.4f); p.Dot(x, y, 1, 1, Gold, 3); }
    }
}
