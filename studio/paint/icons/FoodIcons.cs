/*
 * Hands an Album the pictures of food, drink, crops and seed bags. List writes out most of them in
 * place; Bag and Jar paint the shared containers and call back an action for the mark or label,
 * while the bottles come from Flasks. Each picture is built from back to front, so stalks and
 * handles usually come before the body that hides their ends. Turns and clips last until their
 * Pop, and details meant to stay level or unclipped follow it.
 */
using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.Shapes;

namespace Hollowmere.Studio.Paint;

internal static class FoodIcons
{
    public static void List(Album album)
    {
        album.Icon("bread", p =>
        {
            p.Push(0, 1, -18);
            p.Round(Rect(-10, -6, 20, 12, 6), Gold, 4.2f, 1.4f);
            foreach (int x in (int[])[-5, 0, 5])
            {
                // Each cut is a dark stroke 2.4 wide with a paler one of 1.4 over it, so a dark
                // edge remains.
                p.Line(Gold, 1.6f, 2.4f, x - 1, 2, x + 2, -4);
                p.Line(Bone, 4.4f, 1.4f, x - .6f, 1.4f, x + 1.8f, -3.6f);
            }
            p.Pop();
        });
        album.Icon("beer", p =>
        {
            // The handle comes first, and the mug then covers the ends where it joins.
            p.Line("M4 -3 Q10 -4 10 1 Q10 6 4 5", Wood, 3.4f, 2.6f);
            var mug = Rect(-8, -6, 13, 16, 2);
            p.Part().Planks(mug, Wood, 3.8f, 4);
            // The mug spans x -8 to 5, but the hoops run from -9 to 6 and the shade reaches 7. The
            // clip trims them to the wood, so they can be drawn too long.
            p.Clip(mug);
            p.Touch(Rect(1, -6, 6, 18), -1);
            p.Line(Metal, 2, 2, -9, -1, 6, -1);
            p.Line(Metal, 2, 2, -9, 7, 6, 7);
            // The clip must end here, since the foam rises above the rim and hangs over the sides.
            p.Pop();
            p.Part().Fill("M-9 -5 Q-10 -10 -5 -9 Q-2 -12 2 -9 Q7 -9 6 -5 Q5 -3 3 -5 Q1 -2 -2 -5 Q-5 -1 -6 -4Z", Bone, 5, 3.8f);
        });
        album.Icon("carrot", p =>
        {
            p.Push(0, 0, 42);
            // Outer leaves are darker: the tone is 4 in the middle and 3.2 at x -4 and 4. The root
            // is painted next and covers where they meet.
            foreach (int x in (int[])[-4, 0, 4]) p.Line(Grass, 4 - MathF.Abs(x) * .2f, 2.6f, 0, -4, x, -12);
            p.Part().Fill("M-4.5 -4 Q0 -7 4.5 -4 Q4 6 0 13 Q-4 6 -4.5 -4Z", Orange, 4, 2, 1, .2f);
            p.Touch(-1, 1, -4, 0, -1, 0);
            p.Touch(-1, 1, 1, 4, 4, 4);
            p.Pop();
        });
        album.Icon("fish", p =>
        {
            p.Push(0, 0, -24);
            p.Fill("M6 0 L12 -6 Q11 0 12 6Z", Slate, 3, 1.6f);
            p.Part().Fill("M-11 1 Q-5 -8 3 -5 Q7 -3 8 0 Q4 6 -2 6 Q-8 6 -11 1Z", Slate, 3.4f, 4.9f, 0, 1);
            p.Fill("M-3 -6 Q1 -10 4 -5Z", Slate, 2);
            p.Touch(-1.4f, 1, -5, -3, -4, 3);
            p.Pop();
            p.Dot(-8, 2, 2, 2, Slate, 0);
        });
        album.Icon("fish_small", p =>
        {
            p.Push(0, 0, 20);
            p.Fill("M5 0 L10 -4 L10 4Z", Metal, 3);
            p.Part().Fill("M-9 0 Q-3 -5 6 0 Q-3 5 -9 0Z", Metal, 4.4f, 2.8f);
            p.Pop();
            p.Dot(-6, -3, 1, 1, Wood, 0);
        });
        album.Icon("unknown_fish", p =>
        {
            // Same tail and body outlines as the "fish" icon, filled in one flat dark tone as a
            // silhouette. A change to that shape has to be made in both.
            p.Push(0, 0, -24);
            p.Fill("M6 0 L12 -6 Q11 0 12 6Z", Slate, 1);
            p.Fill("M-11 1 Q-5 -8 3 -5 Q7 -3 8 0 Q4 6 -2 6 Q-8 6 -11 1Z", Slate, 1);
            p.Pop();
            // The question mark follows the Pop, so it stands upright on the tilted fish.
            p.Line("M-4 -2 Q-3 -5 0 -4 Q3 -2 0 1 L0 2", Bone, 4, 1.6f);
            p.Dot(-1, 4, 2, 2, Bone, 4);
        });
        album.Icon("cabbage", p =>
        {
            p.Form(p.Blob(0, 1, 10, 9.4f, .06f), Leaf, 3.4f, 3);
            p.Part().Form("M-7 -1 Q-6 -8 1 -8 Q8 -6 7 2 Q5 8 -1 8 Q-7 6 -7 -1Z", Green, 4, 2);
            p.Touch(Svg("M0 8 Q-1 0 1 -7 M-1 4 Q-5 2 -6 -2 M0 2 Q4 1 6 -3"), -1, 1);
        });
        album.Icon("wheat", p =>
        {
            // The middle ear comes last and stands in front of the two beside it.
            foreach (int i in (int[])[-2, 2, 0])
            {
                p.Part().Line(Gold, 2.6f, 1.4f, i * .7f, 11, i * 1.6f, 0);
                // Five pairs of grains go down each ear, from y -9 to 1.4 in steps of 2.6. The
                // left grain of a pair is brighter, as if lit from that side.
                for (int k = 0; k < 5; k++)
                    foreach (int side in (int[])[-1, 1]) p.Fill(Oval(i * 1.9f + side * 1.4f, -9 + k * 2.6f, 1.5f, 2), Gold, side < 0 ? 4.4f : 3);
            }
            p.Part().Line(Red, 3, 2, -3, 5, 3, 5);
        });
        album.Icon("flour", p => Bag(p, Bone, q => q.Line(Gold, 3, 1.6f, 0, 7, 0, -1)));
        album.Icon("berry", p =>
        {
            // The glint is painted together with its berry, not in a second loop, so a berry in
            // front can cover the glint of one behind.
            foreach (var (x, y) in ((int, int)[])[(-4, 1), (4, 0), (0, 6)]) { p.Part().Ball(x, y, 4.4f, 4.4f, Plum, 3.4f, 1.2f); p.Dot(x - 2, y - 2, 1, 1, Plum, 5); }
            p.Part().Fill("M0 -3 Q-7 -4 -9 -10 Q-1 -10 0 -3Z", Leaf, 4, 2.6f);
            p.Fill("M0 -3 Q1 -9 8 -10 Q8 -4 0 -3Z", Leaf, 3.4f, 2.2f);
        });
        album.Icon("apple", p =>
        {
            p.Line(Wood, 2, 1.8f, 0, -5, 1, -10);
            p.Part().Round("M0 -5 Q-4 -8 -8 -5 Q-11 0 -7 7 Q-3 11 0 9 Q3 11 7 7 Q11 0 8 -5 Q4 -8 0 -5Z", Red, 4.2f, 1.8f);
            p.Dot(-6, -2, 2, 3, Red, 5);
            p.Part().Fill("M1 -8 Q4 -12 9 -9 Q6 -5 1 -8Z", Leaf, 4.2f, 3);
        });
        album.Icon("mushroom", p =>
        {
            p.Fill("M-3 0 L3 0 Q3 6 5 10 Q0 12 -5 10 Q-3 6 -3 0Z", Bone, 4.8f, 3);
            // The cap follows the stem because its lower edge sags to y 3 in the middle and must
            // hide the stem's top at 0.
            p.Part().Round("M-11 1 Q-11 -10 0 -10 Q11 -10 11 1 Q0 5 -11 1Z", Earth, 4.4f, 1.8f);
            p.Touch(Svg("M-9 1 Q0 4 9 1"), -1, 1.4f);
        });
        album.Icon("honey", p => Jar(p, Gold, q => q.Fill(Rect(-4, 0, 8, 5), Bone, 4.6f)));
        album.Icon("jam", p => Jar(p, Red, q => q.Fill(Rect(-4, 0, 8, 5), Bone, 4.6f)));
        album.Icon("egg", p => p.Round("M0 -9 Q7 -7 7.5 2 Q7 9 0 9 Q-7 9 -7.5 2 Q-7 -7 0 -9Z", Bone, 5, 3));
        album.Icon("meat", p =>
        {
            p.Line(Bone, 4.4f, 3, 3, 3, 9, 9);
            p.Ball(10, 7, 2, 2, Bone, 5, 3.6f);
            p.Ball(8, 10, 2, 2, Bone, 5, 3.6f);
            // The flesh is laid over the near end of the bone at (3, 3), leaving only the far end
            // with its two knobs sticking out.
            p.Part().Round("M-10 -4 Q-8 -11 1 -9 Q9 -6 7 2 Q3 8 -4 6 Q-11 3 -10 -4Z", Red, 3.8f, 1.6f);
            p.Fill("M-6 -4 Q-2 -8 2 -5 Q4 -2 1 1 Q-4 2 -6 -4Z", Red, 4.6f);
        });
        album.Icon("cheese", p =>
        {
            p.Fill("M-10 0 L8 -6 L10 -1 L10 7 L-10 7Z", Gold, 3.2f);
            p.Fill("M-10 0 L6 -8 L10 -1Z", Gold, 4.8f);
            // All three holes are on the darker cut face, given as centre and radius.
            foreach (var (x, y, r) in ((float, float, float)[])[(-4, 4, 1.8f), (4, 3, 2.2f), (7, 6, 1.2f)]) p.Fill(Oval(x, y, r, r), Gold, 1.8f);
        });
        album.Icon("pie", p =>
        {
            p.Fill("M-10 1 L10 1 L7 8 L-7 8Z", Clay, 3, 2);
            p.Part().Round("M-11 1 Q-10 -7 0 -7 Q10 -7 11 1 Q0 5 -11 1Z", Gold, 4.4f, 2.4f);
            foreach (int x in (int[])[-4, 0, 4]) p.Touch(-1.6f, 1.4f, x, -4, x + 1, -1);
        });
        album.Icon("soup", p =>
        {
            p.Part().Round("M-11 -2 L11 -2 Q10 9 0 9 Q-10 9 -11 -2Z", Wood, 4, 1.8f);
            p.Part().Fill(Oval(0, -2, 11, 3.6f), Wood, 4.6f);
            p.Fill(Oval(0, -1.8f, 9, 2.6f), Orange, 3.4f);
            p.Dot(-4, -3, 2, 1, Leaf, 4);
            p.Dot(2, -2, 2, 1, Orange, 5);
            p.Line("M-3 -7 Q-5 -9 -3 -11 M3 -7 Q1 -9 3 -11", Bone, 4, 1);
        });
        album.Icon("cake", p =>
        {
            p.Fill(Rect(-9, -1, 18, 10, 2), Gold, 3, 2);
            p.Part().Fill("M-10 -1 Q-10 -6 0 -6 Q10 -6 10 -1 Q9 3 7 1 Q5 4 3 1 Q0 4 -2 1 Q-5 4 -7 1 Q-9 3 -10 -1Z", Plum, 5, 4);
            p.Part().Ball(0, -7, 2.6f, 2.6f, Red, 4.4f, 2.4f);
        });
        album.Icon("wine", p => Flasks.Bottle(p, Red));
        album.Icon("milk", p => Flasks.Bottle(p, Bone));
        album.Icon("onion", p =>
        {
            p.Line(Grass, 4, 1.8f, 0, -5, -2, -11);
            p.Line(Grass, 3, 1.8f, 0, -5, 3, -11);
            p.Part().Round("M0 -7 Q3 -4 8 0 Q10 8 0 9 Q-10 8 -8 0 Q-3 -4 0 -7Z", Gold, 4.6f, 2.4f);
            p.Touch(Svg("M0 -6 Q-5 1 -1 9 M0 -6 Q5 1 2 9"), -1, 1);
        });
        album.Icon("beet", p =>
        {
            // The tone climbs from left to right: 3 at x -4, 3.4 at 0 and 3.8 at 4. Leaves sit a
            // little further out than their stalks, at 5.2 against 4.
            foreach (int x in (int[])[-4, 0, 4]) { p.Line(Red, 3, 1.4f, 0, -3, x, -8); p.Fill(Oval(x * 1.3f, -9, 2.4f, 3.4f), Leaf, 3.4f + x * .1f); }
            p.Part().Round("M-7 0 Q-6 -5 0 -5 Q6 -5 7 0 Q6 6 1 8 L0 12 L-1 8 Q-6 6 -7 0Z", Plum, 3.4f, 1.2f);
        });
        album.Icon("pumpkin", p =>
        {
            p.Line(Leaf, 2, 2.4f, 0, -6, 2, -10);
            // The side ribs go first and the middle one last. Each is 12 wide, so the middle
            // covers much of both and the whole spans -11 to 11.
            foreach (int x in (int[])[-5, 5, 0]) p.Part().Round(Oval(x, 1, 6, 7.6f), Orange, 4.6f, 2.2f);
        });
        album.Icon("grapes", p =>
        {
            p.Line(Wood, 2, 1.6f, 0, -7, 1, -11);
            // Listed from the top row down, so the lower grapes hang in front.
            foreach (var (x, y) in ((int, int)[])[(-6, -4), (0, -5), (6, -4), (-3, 1), (3, 1), (0, 6)]) { p.Part().Ball(x, y, 3.4f, 3.4f, Plum, 4, 1.6f); p.Dot(x - 1, y - 2, 1, 1, Plum, 5); }
        });
        album.Icon("hops", p =>
        {
            p.Line(Leaf, 2, 1.6f, 0, -7, 1, -11);
            // Rows are painted from the bottom up, so each pair of scales overlaps the one below.
            // The distance from the middle goes 2.4, 3.4, 3.6, 2.6, 1.6 from top to bottom, which
            // gives the cone its bulge.
            for (int row = 4; row >= 0; row--) foreach (int side in (int[])[-1, 1]) p.Part().Ball(side * (4 - MathF.Abs(row - 1.6f)), -5 + row * 3, 3.4f, 3, Green, 4.8f, 3);
        });
        album.Icon("hemp", p =>
        {
            // Every leaf is the same upright shape turned about the stem's top at (0, 6), with its
            // own Push and Pop so that the angles do not add up. The widest pairs come first and
            // the upright leaf ends in front.
            foreach (int angle in (int[])[-80, 80, -48, 48, -20, 20, 0]) { p.Push(0, 6, angle); p.Part().Fill("M0 0 Q-3 -8 0 -16 Q3 -8 0 0Z", Leaf, 4, 2.6f); p.Pop(); }
            p.Line(Leaf, 2, 1.6f, 0, 6, 0, 11);
        });
        // The key comes from this table and not from the crop's own icon: "hop" gives hop_seed,
        // though the crop is "hops". The ramp colours the ball on the sack, except that Flame,
        // used for the pumpkin, is swapped for Orange.
        foreach (var (crop, ramp) in ((string, Ramp)[])[("carrot", Orange), ("cabbage", Grass), ("wheat", Gold), ("onion", Clay), ("beet", Plum), ("pumpkin", Flame), ("hop", Leaf), ("grape", Red), ("hemp", Water)])
            album.Icon(crop + "_seed", p => Bag(p, Earth, q => { q.Ball(0, 3, 3.4f, 3.4f, ramp == Flame ? Orange : ramp, 4.4f, 2.6f); }));
    }

    /// <summary>A tied sack with a mark on it.</summary>
    private static void Bag(Picture p, Ramp cloth, Action<Picture> mark)
    {
        p.Form("M-8 9 Q-11 0 -4 -5 L-6 -10 L6 -10 L4 -5 Q11 0 8 9 Q0 12 -8 9Z", cloth, 3.8f, 2.4f);
        p.Part().Line(Red, 3, 1.8f, -4, -5, 4, -5);
        // The mark comes last and lies on top of cloth and string. It gets the same Picture, so it
        // must undo any Push of its own.
        mark(p);
    }

    private static void Jar(Picture p, Ramp content, Action<Picture> label)
    {
        p.Round("M-7 -5 Q-9 -3 -9 2 Q-9 10 -6 10 L6 10 Q9 10 9 2 Q9 -3 7 -5Z", content, 4.6f, 2.2f);
        // The label goes on before the lid, which would cover one placed too high. The labels in
        // use span y 0 to 5, and the lid ends at about -4.
        label(p);
        p.Part().Form("M-8 -10 Q0 -12 8 -10 L9 -5 Q0 -3 -9 -5Z", Bone, 3.8f, 1.4f);
        p.Line(Red, 3, 1.2f, -7, -6, 7, -6);
    }
}
