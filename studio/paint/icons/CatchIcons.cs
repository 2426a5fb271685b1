/*
 * Hands an Album the pictures of fishes, baits, camp meals, herbs and a few odd finds. Fish and
 * Pot each paint a whole family of icons from a few arguments, and the other pictures are written
 * out in List. Fish undoes its own tilt before it returns, so marks that a caller adds afterwards
 * are placed on the level canvas and must follow the slant by their own coordinates. Later calls
 * lie over earlier ones throughout.
 */
using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.Shapes;

namespace Hollowmere.Studio.Paint;

/// <summary>What water, wood and verges give: fishes by their shapes, galls, resin, and what is made of them.</summary>
internal static class CatchIcons
{
    public static void List(Album album)
    {
        // The number is the height of the back: 5 here, 7.5 for the deep carp, 3.6 for the slender
        // pike.
        album.Icon("roach", p => Fish(p, Metal, 5, Red));
        album.Icon("carp", p => Fish(p, Gold, 7.5f, Earth));
        album.Icon("pike", p =>
        {
            Fish(p, Leaf, 3.6f, Orange);
            // The tilt is already undone, so the spots climb by themselves from (-4, 1) to (5, -3)
            // to stay along the flank.
            foreach (var (x, y) in ((int, int)[])[(-4, 1), (-1, 0), (2, -2), (5, -3)]) p.Dot(x, y, 1, 1, Gold, 5);
        });
        album.Icon("eel", p =>
        {
            p.Line("M-10 7 Q-3 10 -1 3 Q0 -4 5 -3 Q11 -2 8 -9", Slate, 2.6f, 5);
            // A thin pale stroke over the wide dark one, its path mostly a unit higher, so the
            // shine runs along the back.
            p.Line("M-9 6 Q-3 8 -1 2 Q0 -5 5 -4", Slate, 4.4f, 1.4f);
            p.Dot(-10, 6, 1, 1, Gold, 5);
        });
        album.Icon("moonfin", p =>
        {
            Fish(p, Wisp, 5.6f, Plum);
            p.Line("M-3 -3 Q2 -8 7 -4", Bone, 5, 1.6f);
            foreach (var (x, y) in ((int, int)[])[(-5, 3), (-1, 1), (3, 0), (0, 5)]) p.Dot(x, y, 1, 1, Bone, 5);
        });
        album.Icon("boot_of_tobit", p =>
        {
            p.Form("M-6 -10 L2 -10 L2 1 Q10 2 10 7 L-6 7Z", Earth, 3, 2);
            p.Part().Fill(Rect(-7, 7, 18, 2.6f, 1), Wood, 1.6f);
            p.Line(Water, 4.4f, 1.4f, -5, -6, 1, -6);
            p.Fill("M-8 -11 Q-11 -6 -8 -2 Q-6 -6 -6 -10Z", Leaf, 3);
        });
        album.Icon("bait_bread", p => { foreach (var (x, y) in ((int, int)[])[(-5, 3), (4, 4), (0, -4)]) p.Part().Ball(x, y, 4.4f, 4, Gold, 4.6f, 2.8f); });
        album.Icon("bait_egg", p => { foreach (var (x, y) in ((int, int)[])[(-4, 2), (4, 3)]) { p.Part().Form(Oval(x, y, 5, 4), Bone, 5, 3.4f); p.Ball(x, y, 2.4f, 2, Orange, 4.4f, 3); } });
        // Each stub is a square of 6 around its point, and the wick starts on its top edge: for
        // (3, 5) the square begins at y 2 and the wick ends at -1.
        album.Icon("bait_candle", p => { foreach (var (x, y) in ((int, int)[])[(-5, 4), (3, 5), (-1, -3)]) { p.Part().Fill(Rect(x - 3, y - 3, 6, 6, 1), Bone, 4.6f, 3.4f); p.Line(Wood, 2, 1, x, y - 3, x, y - 6); } });
        album.Icon("fillet_fish", p =>
        {
            p.Push(0, 0, -20);
            p.Form("M-11 0 Q-6 -7 4 -5 Q10 -3 11 2 Q5 7 -3 6 Q-9 5 -11 0Z", Orange, 4.8f, 3.4f);
            foreach (int x in (int[])[-6, -2, 2, 6]) p.Line(Bone, 5, 1.2f, x - 1, -3, x + 1, 4);
            p.Pop();
        });
        // The three camp icons differ only in the colour of what is in the pot.
        album.Icon("camp_pot", p => Pot(p, Slate));
        album.Icon("camp_stew", p => Pot(p, Leaf));
        album.Icon("camp_feast", p => Pot(p, Orange));
        album.Icon("lentils", p =>
        {
            // Listed from the bottom row up, so each higher lentil lies on those below. Neighbours
            // are 6 apart and 7.2 wide, which makes them overlap.
            foreach (var (x, y) in ((int, int)[])[(-6, 4), (0, 5), (6, 4), (-3, 0), (3, 0), (0, -4)]) { p.Part().Ball(x, y, 3.6f, 2.8f, Earth, 4.4f, 2.2f); p.Dot(x - 1, y - 1, 1, 1, Gold, 5); }
        });
        album.Icon("resin", p =>
        {
            p.Fill("M-9 9 L-7 -10 L-1 -11 L0 10Z", Wood, 3, 1.8f);
            p.Part().Round("M-2 -7 Q5 -6 6 0 Q9 4 6 9 Q1 11 -2 7 Q-4 0 -2 -7Z", Gold, 4.6f, 2.4f);
            p.Dot(1, -2, 2, 3, Gold, 5);
        });
        album.Icon("herb_sedge", p =>
        {
            // All blades start at (0, 10). The outer, darker ones come first and the brightest,
            // upright one last, so that it stands in front.
            foreach (var (to, height, tone) in ((int, int, float)[])[(-8, -7, 3), (8, -6, 3), (-4, -11, 4), (4, -10, 4), (0, -12, 4.6f)]) p.Part().Line(Leaf, tone, 1.8f, 0, 10, to, height);
            foreach (var (x, y) in ((int, int)[])[(-4, -9), (4, -8)]) p.Part().Fill(Oval(x, y, 1.8f, 3.4f), Earth, 3.4f, 2);
            p.Part().Line(Red, 3, 2, -3, 6, 3, 6);
        });
        album.Icon("herb_oak", p =>
        {
            p.Fill("M-9 8 Q-11 2 -7 1 Q-9 -4 -4 -4 Q-4 -10 1 -9 Q5 -8 4 -4 Q9 -4 7 1 Q5 6 -1 6 Q-5 6 -9 10Z", Leaf, 4, 2.4f);
            p.Part().Ball(4, 5, 4.6f, 4.6f, Clay, 4.4f, 2);
            p.Dot(3, 3, 1, 1, Clay, 5);
        });
        album.Icon("lantern_iron", p =>
        {
            p.Line("M-3 -8 Q0 -13 3 -8", Coal, 3, 1.8f);
            p.Part().Fill(Rect(-5, -5, 10, 13), Gold, 5, 3.6f);
            p.Fill("M0 -3 Q4 2 0 6 Q-4 2 0 -3Z", Flame, 4);
            p.Part().Fill("M-7 -5 L-4 -9 L4 -9 L7 -5Z", Coal, 3.8f, 2.4f);
            // The posts lie on the side edges of the glass, x -5 and 5, and must follow it to
            // cover them; the base then covers their feet.
            foreach (int x in (int[])[-5, 5]) p.Line(Coal, 3, 1.8f, x, -5, x, 8);
            p.Fill(Rect(-7, 8, 14, 3, 1), Coal, 3.4f, 2);
        });
        album.Icon("bartender_doll", p =>
        {
            // Both arms are one stroke from -9 to 9; the body painted next hides its middle.
            p.Line(Gold, 3.4f, 4, -9, 0, 9, 0);
            p.Part().Fill("M-5 -3 L5 -3 L7 10 L-7 10Z", Gold, 4, 2.4f);
            p.Fill("M-4 1 L4 1 L5 9 L-5 9Z", Bone, 4.6f, 3.4f);
            p.Part().Ball(0, -7, 4.6f, 4.4f, Gold, 4.8f, 3);
            p.Dot(-2, -8, 1, 1, Coal, 1);
            p.Dot(1, -8, 1, 1, Coal, 1);
            p.Line(Red, 3, 1.8f, -3, -3, 3, -3);
        });
    }

    /// <summary>Swims to the left; the height of its back makes the kind.</summary>
    private static void Fish(Picture p, Ramp scales, float back, Ramp fins)
    {
        // The fish is drawn level, nose at x -12, and the turn of -18 degrees dips its head.
        p.Push(0, 0, -18);
        p.Fill("M7 0 L12 -5 Q10 0 12 5Z", fins, 3.6f, 2);
        // The foot of the back fin moves with the back: at 5 the points are (-2, -4), (3, -7) and
        // (5, -2). The body comes afterwards and hides the lower part.
        p.Fill(Poly(-2, -back + 1, 3, -back - 2, 5, -back + 3), fins, 3.4f);
        // Nose and tail root stay fixed at x -12 and 9 while the back and belly swell with the
        // number. For 5 the upper curve runs through -6, -5 and -2.5 and the lower one reaches 5;
        // values are written with at most one decimal.
        p.Part().Round($"M-12 1 Q-6 {-back - 1:0.#} 1 {-back:0.#} Q7 {-back / 2:0.#} 9 0 Q5 {back:0.#} -2 {back:0.#} Q-9 {back - 1:0.#} -12 1Z", scales, 4.6f, 2.2f);
        p.Touch(-1.2f, 1, -6, -back / 2, -5, back / 2);
        p.Pop();
        // Set after the Pop, so this point is on the level canvas: y 2 allows for the head having
        // dipped.
        p.Dot(-9, 2, 1, 1, Coal, 0);
    }

    /// <summary>A pot big enough for a camp.</summary>
    private static void Pot(Picture p, Ramp content)
    {
        p.Part().Round("M-10 -3 L10 -3 Q12 10 0 10 Q-12 10 -10 -3Z", Coal, 3.8f, 1.6f);
        p.Part().Fill(Oval(0, -3, 11, 3.6f), Coal, 4.2f);
        // The content is 2 narrower than the rim at each side and 1 lower in height above and
        // below, which leaves a ring of coal showing. Both ovals share the centre y -3, the top
        // edge of the belly.
        p.Fill(Oval(0, -3, 9, 2.6f), content, 3.8f);
        p.Dot(-4, -4, 2, 1, Bone, 4);
        p.Dot(2, -3, 2, 1, Gold, 5);
        p.Line("M-3 -8 Q-5 -10 -3 -12 M3 -8 Q1 -10 3 -12", Bone, 4, 1);
    }
}
