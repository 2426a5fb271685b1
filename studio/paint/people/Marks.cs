/*
 * Draws the marks that a Look carries over a body or a face that is already there. Body and Face
 * serve the views from before and behind, SideBody and SideFace the view to the right. Each mark
 * is asked for by itself through Look.Has, so several can be worn at once, and they are layered in
 * the order of the tests, not of the Marks array. A mark without a test in a view does not show
 * there: Wrinkles are left to Portrait.
 */
using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.Shapes;

namespace Hollowmere.Studio.Paint;

/// <summary>What only one person in the parish has: by these they are known from afar.</summary>
internal static class Marks
{
    public static void Body(Picture p, Look look, bool back)
    {
        // The fringe follows the hem: the middle dot hangs at -12, where the shawl has its point,
        // the others at -17.
        if (look.Has(Mark.Shawl)) { p.Part().Form("M-7 -28 Q0 -25 7 -28 Q11 -24 10 -17 L3 -16 L0 -11 L-3 -16 L-10 -17 Q-11 -24 -7 -28Z", look.Trim, 3.7f, 2); foreach (int x in (int[])[-8, -4, 0, 4, 8]) p.Dot(x, x == 0 ? -12 : -17, 1, 2, look.Trim, 5); }
        if (look.Has(Mark.Sash)) p.Part().Line(Red, 3.4f, 3, -7, -26, 7, -12);
        // Strap and bag change sides from behind, since the same hip is then at the other side of
        // the picture. Whole-number division lowers the three slips one pixel each: -18, -17, -16.
        if (look.Has(Mark.Satchel)) { p.Part().Line(Wood, 3, 1.6f, back ? 6 : -6, -26, back ? -8 : 8, -14); p.Form(Rect(back ? -13 : 6, -15, 7, 8, 1), Wood, 3, 1.4f); foreach (int i in (int[])[0, 2, 4]) p.Dot((back ? -12 : 7) + i, -18 + i / 2, 1, 4, Bone, 4); }
        if (back) return;
        if (look.Has(Mark.KeyOnRibbon)) { p.Line(Red, 3.6f, 1, -3, -25, 0, -19, 3, -25); p.Dot(-1, -19, 2, 3, Gold, 5); p.Dot(1, -17, 1, 1, Gold, 4); }
        if (look.Has(Mark.Buttons)) foreach (int y in (int[])[-23, -20, -15, -12]) { p.Dot(-3, y, 1, 1, Gold, 5); p.Dot(2, y, 1, 1, Gold, 5); }
        // Even buttons sit at x -2 and odd ones at 1; from the fourth on they drop two more, so
        // the rows are -24, -22, -20, -16, -14, -12. The loop's six must match the length of the
        // array.
        if (look.Has(Mark.OddButtons)) { Ramp[] all = [Gold, Bone, Water, Red, Metal, Green]; for (int i = 0; i < 6; i++) p.Dot(i % 2 * 3 - 2, -24 + i * 2 + (i > 2 ? 2 : 0), 1, 1, all[i], 5); }
        if (look.Has(Mark.Sling)) { p.Part().Line(Bone, 3.8f, 3, -7, -26, 6, -18); Things.Draw(p, Thing.Baby, new(1, -17), 10); }
    }

    public static void Face(Picture p, Look look, bool back)
    {
        if (look.Has(Mark.Plait))
        {
            // From before the plait hangs over one shoulder, from behind down the middle.
            float x = back ? 0 : -7.5f;
            if (!back) foreach (int side in (int[])[-1, 1]) p.Part().Form($"M{side * 8.6f} -37 Q{side * 9.6f} -31 {side * 7.4f} -28 Q{side * 6.4f} -32 {side * 6.4f} -37Z", look.Hair, 2.8f, 1);
            p.Part();
            for (int i = 0; i < 4; i++) p.Ball(x + i % 2 * .8f, -27 + i * 3.4f, 2.6f, 2.3f, look.Hair, 4.4f, 2.4f);
            // The cast cuts towards zero: -7.5 becomes -7 and the ribbon starts at -8; from behind
            // it starts at -1.
            p.Dot((int)x - 1, -15, 3, 1, Red, 4);
        }
        if (back) return;
        if (look.Has(Mark.FlouryBrows)) foreach (int x in (int[])[-5, 2]) p.Dot(x, -37, 3, 1, Bone, 5);
        if (look.Has(Mark.Freckles)) foreach (var (x, y) in ((int, int)[])[(-6, -33), (-4, -31), (-2, -32), (2, -31), (4, -33), (5, -31)]) p.Dot(x, y, 1, 1, look.Skin, 2);
        // The rims run from -5 to -1 and from 1 to 5, with the bridge between. Their bars at -36
        // and -32 leave free the rows where Heads puts the eyes.
        if (look.Has(Mark.Spectacles)) { foreach (int x in (int[])[-5, 1]) { p.Dot(x, -36, 4, 1, Metal, 4); p.Dot(x, -32, 4, 1, Metal, 3); p.Dot(x, -35, 1, 3, Metal, 4); p.Dot(x + 3, -35, 1, 3, Metal, 3); } p.Dot(-1, -34, 2, 1, Metal, 4); }
        if (look.Has(Mark.Moustache)) p.Part().Fill("M-5 -29 Q-3 -32 0 -30.6 Q3 -32 5 -29 Q2 -28 0 -29 Q-2 -28 -5 -29Z", look.Hair, 3.4f, 2.2f);
        if (look.Has(Mark.Pencil)) p.Part().Line(Gold, 4.4f, 1.4f, 6, -37, 11, -40);
        if (look.Has(Mark.Chewing)) { p.Ball(6.4f, -30.8f, 2.8f, 2.8f, look.Skin, 4.2f, 3); p.Dot(2, -28, 1, 1, Gold, 4); }
        if (look.Has(Mark.Straw)) p.Part().Line(Gold, 4.4f, 1, 2, -29, 8, -31);
    }

    public static void SideBody(Picture p, Look look)
    {
        if (look.Has(Mark.Shawl)) p.Part().Form("M-5 -28 Q0 -25 5 -28 Q8 -23 7 -17 L-2 -13 L-9 -17 Q-9 -24 -5 -28Z", look.Trim, 3.7f, 2);
        if (look.Has(Mark.Sash)) p.Part().Line(Red, 3.4f, 3, -5, -26, 5, -12);
        if (look.Has(Mark.Satchel)) { p.Part().Line(Wood, 3, 1.6f, 3, -26, -3, -15); p.Form(Rect(-8, -16, 8, 8, 1), Wood, 3, 1.4f); foreach (int i in (int[])[0, 2, 4]) p.Dot(-7 + i, -19 + i / 2, 1, 4, Bone, 4); }
        if (look.Has(Mark.Buttons)) foreach (int y in (int[])[-23, -20, -14, -11]) p.Dot(5, y, 1, 1, Gold, 5);
        if (look.Has(Mark.Sling)) Things.Draw(p, Thing.Baby, new(5, -18), 10);
    }

    public static void SideFace(Picture p, Look look)
    {
        if (look.Has(Mark.Plait)) { p.Part(); for (int i = 0; i < 4; i++) p.Ball(-7 - i * .4f, -28 + i * 3.4f, 2.6f, 2.3f, look.Hair, 4.4f, 2.4f); p.Dot(-9, -16, 3, 1, Red, 4); }
        // One lens is enough from the side; the last dot is the arm that runs back over the
        // temple.
        if (look.Has(Mark.Spectacles)) { p.Dot(3, -36, 4, 1, Metal, 4); p.Dot(3, -32, 4, 1, Metal, 3); p.Dot(6, -35, 1, 3, Metal, 4); p.Dot(-1, -35, 4, 1, Metal, 3); }
        if (look.Has(Mark.FlouryBrows)) p.Dot(3, -37, 3, 1, Bone, 5);
        if (look.Has(Mark.Moustache)) p.Part().Fill("M2 -29 Q4 -32 8 -30 Q6 -28 2 -29Z", look.Hair, 3.4f, 2.2f);
        if (look.Has(Mark.Pencil)) p.Part().Line(Gold, 4.4f, 1.4f, -3, -35, 4, -38);
    }
}
