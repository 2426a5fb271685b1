/*
 * Paints an inn's front in seven states, the furniture for its rooms and six album icons. Front
 * builds a House and gives it Finery as the Extra callback; Finery adds each improvement whose
 * threshold the number of steps has reached, so higher states keep the lower ones. The panes array
 * feeds both the house and Finery, which keeps shutters and flowers at the windows. The furniture
 * methods each bake a Picture of their own, while Cup, Bottle and Crate draw round (0, 0) on one
 * they are given.
 */
using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.Shapes;

namespace Hollowmere.Studio.Paint;

/// <summary>The keeper's own inn from outside, and what it needs inside to be one.</summary>
internal static class InnThings
{
    public static void List(Album album)
    {
        album.AddLit("house_halt", () => Front(0));
        // A for loop has one variable for all its turns, so lambdas run after it would all see
        // look = 7. The copy in upTo gives each its own number.
        for (int look = 1; look <= 6; look++) { int upTo = look; album.AddLit($"house_halt_{look}", () => Front(upTo)); }
        album.Add("stage_bare", BareStage);
        album.Add("cashbox", CashBox);
        album.Add("cellar_rack", () => Rack(full: true));
        album.Add("cellar_rack_empty", () => Rack(full: false));
        album.Add("brew_vat", Vat);
        album.Add("inn_kitchen", Kitchen);
        album.Add("inn_oven", Oven);
        album.Add("greeter_fence", GreeterFence);
        album.Icon("cup_mead", p => Cup(p, Gold));
        album.Icon("bottle_red_vine", p => Bottle(p, Red));
        album.Icon("bottle_booz_xxx", p => Bottle(p, Green));
        // Only a name that ends in "gold" gets gilt bands from Crate, so renaming a box here can
        // change its look.
        foreach (var (name, content) in ((string, Ramp)[])[("box_vegetables_silver", Green), ("box_vegetables_gold", Plum), ("box_goods", Metal)]) album.Icon(name, p => Crate(p, content, name.EndsWith("gold", StringComparison.Ordinal)));
    }

    /// <summary>
    /// Window centres in the house's coordinates. House and Finery both read them, so one change
    /// moves windows, shutters and flowers together.
    /// </summary>
    private static readonly int[] panes = [-70, 25, 49, 73];

    /// <summary>The front gets better in six steps, and keeps what it has: shutters, flowers, lamps, flags, gold leaf, a weathercock that is no cock.</summary>
    private static Sprite Front(int steps) =>
        new House(186, 60, 58, Wall.Timber, Roof.Thatch) { Door = -24, Windows = panes, Chimney = 62, Gable = 14, Extra = p => Finery(p, steps) }.Paint(14);

    /// <summary>
    /// Each test asks for at least so many steps, so the finery adds up: 4 gives shutters, flowers,
    /// lamp and flags. The horse hangs there at every step, even 0, and step 5 only turns its board
    /// from Wood to Gold.
    /// </summary>
    private static void Finery(Picture p, int steps)
    {
        foreach (int x in panes)
        {
            // These are left edges of shutters 4 wide, which span x - 11 to x - 7 and x + 7 to x +
            // 11, equally far from the window's middle.
            if (steps >= 1) foreach (int side in (int[])[-11, 7]) { p.Part().Fill(Rect(x + side, -39, 4, 17), Green, 4, 2.6f); p.Touch(Rect(x + side, -31, 4, 1), -1); }
            if (steps >= 2) WindowBox(p, x);
        }
        if (steps >= 3) Lamp(p, -42);
        Horse(p, steps >= 5 ? Gold : Wood);
        if (steps >= 4) Flags(p);
        if (steps >= 6) Vane(p);
    }

    /// <summary>
    /// Leaves first, blossoms on them and the box last: the leaves reach down to -20.4, and the box
    /// from -21 hides their lower edge.
    /// </summary>
    private static void WindowBox(Picture p, int x)
    {
        for (int i = -7; i <= 7; i += 3) p.Part().Ball(x + i, -23, 2.6f, 2.6f, Leaf, 4, 2.4f);
        for (int i = -6; i <= 6; i += 4) p.Dot(x + i, -25 + (i & 2) / 2, 2, 2, i % 8 == 2 ? Bone : Red, 4.6f);
        p.Part().Fill(Rect(x - 9, -21, 18, 4, 1), Wood, 4, 2.8f);
    }

    private static void Lamp(Picture p, int x)
    {
        p.Part().Rod(Metal, 3, 1.6f, 1.6f, x, -40, x, -34);
        p.Part().Fill(Rect(x - 3, -35, 6, 8, 1), Metal, 3, 2);
        p.Fill(Rect(x - 2, -34, 4, 6), Flame, 5, 4);
    }

    private static void Flags(Picture p)
    {
        Ramp[] cloth = [Red, Bone, Green, Gold];
        for (int i = 0; i < 15; i++)
        {
            // Fifteen flags from x = -87 to about 84. The sine is 0 at i = 0, 5 and 10, where the
            // string is held at -55; at i = 2 it has sagged to about -51.2. Without the absolute
            // value the middle arc would bow upwards.
            float x = -87 + i * 12.2f, y = -55 + MathF.Abs(MathF.Sin(i * MathF.PI / 5)) * 4;
            p.Part().Fill(Poly(x - 4, y, x + 4, y, x, y + 8), cloth[i % 4], 4.2f, 3);
        }
    }

    private static void Vane(Picture p)
    {
        // The pole ends at -141, within the body of the figure, which is painted over it and hides
        // the tip.
        p.Part().Rod(Metal, 3.4f, 2, 1.6f, -46, -118, -46, -141);
        p.Part().Form("M-58 -134 L-57 -141 L-52 -143 L-42 -143 L-39 -149 L-36 -150 L-32 -146 L-34 -144 L-37 -145 L-38 -139 L-37 -134 L-40 -134 L-42 -138 L-52 -138 L-55 -134Z", Gold, 4.6f, 3);
    }

    /// <summary>A horse with all the time in the world, painted from memory.</summary>
    public static void Horse(Picture p, Ramp board)
    {
        // The chains bridge the 4 between the rod at -50 and the board at -46. The board's middle
        // is x = 2, and the chains hang 7 to either side of it, so shift them together.
        p.Part().Rod(Wood, 3, 1.6f, 2.4f, -8, -50, 12, -50);
        foreach (int x in (int[])[-5, 9]) p.Line(Metal, 2, 1, x, -50, x, -46);
        p.Part().Fill(Rect(-10, -46, 24, 18, 2), board, 3.8f, 2.6f);
        p.Form("M-5 -31 Q-5 -38 0 -42 L2 -44 L4 -41 L10 -36 Q10 -33 7 -34 L4 -35 L5 -31Z", Bone, 4.6f, 3.2f);
        p.Dot(4, -39, 1, 1, Wood, 0);
    }

    private static Sprite BareStage()
    {
        var p = new Picture(186, 44, 93, 36, 6);
        // The supports reach up to -16 and the deck comes down to -14, so the deck, painted next,
        // hides their tops.
        foreach (int x in (int[])[-64, -22, 22, 64]) p.Planks(Rect(x - 9, -16, 18, 17, 3), Wood, 2.6f, 4);
        p.Part().Planks(Rect(-84, -32, 168, 18, 1), Wood, 3.6f, 3, false);
        p.Touch(-1.2f, 1.4f, 30, -31, 24, -15);
        return p.Bake();
    }

    private static Sprite CashBox()
    {
        var p = new Picture(34, 28, 17, 22, 4);
        p.Planks(Rect(-11, -11, 22, 12, 1), Wood, 3.4f, 2, false);
        p.Part().Form("M-12 -11 Q0 -19 12 -11 L12 -9 L-12 -9Z", Wood, 4, 2.6f);
        // The bands run from -14 to 1, over lid and box alike, and so must follow both.
        foreach (int x in (int[])[-8, 5]) p.Fill(Rect(x, -14, 3, 15), Metal, 3.4f, 2.4f);
        p.Part().Fill(Rect(-3, -8, 6, 5, 1), Gold, 4.6f, 3); p.Dot(0, -6, 1, 2, Wood, 0);
        return p.Bake();
    }

    /// <summary>Bottles lie, barrels stand, and nobody sits here alone for long.</summary>
    private static Sprite Rack(bool full)
    {
        var p = new Picture(100, 72, 50, 64, 7);
        p.Planks(Rect(-40, -52, 80, 53), Wood, 1.8f, 7);
        for (int row = 0; row < 3; row++)
        {
            // The empty rack skips only this loop, so both sprites have the same size, anchor and
            // wood and can change places. Adding row shifts the colours by one on each board: row
            // 0 starts with Green, row 1 with Plum, row 2 with Wood. Bottles reach down to -38,
            // just above the board at -37.
            for (int i = 0; full && i < 6; i++) { p.Part().Ball(-32 + i * 13, -43 + row * 17, 5, 5, (i + row) % 3 == 0 ? Green : (i + row) % 3 == 1 ? Plum : Wood, 3.4f, 1.6f); p.Dot(-33 + i * 13, -44 + row * 17, 2, 2, Earth, 5); }
            p.Part().Fill(Rect(-42, -37 + row * 17, 84, 4), Wood, 4, 2.8f);
        }
        foreach (int x in (int[])[-42, 38]) p.Part().Fill(Rect(x, -55, 5, 56), Wood, 3.6f, 2.4f);
        return p.Bake();
    }

    private static Sprite Vat()
    {
        var p = new Picture(72, 76, 36, 68, 7);
        p.Planks(Svg("M-22 0 L-26 -44 L26 -44 L22 0Z"), Wood, 3.2f, 7);
        // The vat narrows from a half width of 26 at the rim to 22 at the foot, so each hoop needs
        // its own: about 25.3 at y = -36 and 22.9 at -10, drawn as 25 and 23. The control point 5
        // lower makes the hoop bow down by 2.5, like the front of something round.
        foreach (int y in (int[])[-36, -10]) p.Part().Line($"M{-25 + (y > -20 ? 2 : 0)} {y} Q0 {y + 5} {25 - (y > -20 ? 2 : 0)} {y}", Metal, 3.2f, 3.2f);
        p.Part().Fill(Oval(0, -44, 26, 8), Wood, 4, 2.8f);
        p.Fill(Oval(0, -43.4f, 22, 6), Gold, 4, 2.6f);
        foreach (var (x, y) in ((int, int)[])[(-10, -45), (2, -42), (9, -46), (-3, -46)]) p.Ball(x, y, 3, 2, Bone, 5, 4);
        // The paddle follows brew and foam, so it seems to rise out of them.
        p.Part().Rod(Wood, 4.2f, 2.6f, 3, 6, -44, 20, -64);
        p.Part().Fill(Rect(-3, -8, 6, 5), Gold, 4.4f, 2.8f); p.Line(Gold, 3, 2, 0, -4, 0, 0);
        return p.Bake();
    }

    /// <summary>A stone range with a pot that is never empty, and a board on which things have been short and long.</summary>
    private static Sprite Kitchen()
    {
        var p = new Picture(96, 84, 48, 74, 4);
        p.Masonry(Rect(-38, -24, 38, 25), Stone, 3.4f, 7);
        p.Part().Fill(Arch(-19, -2, 18, 15), Coal, .8f);
        p.Fill("M-26 -2 Q-25 -9 -21 -13 Q-19 -8 -16 -12 Q-12 -8 -12 -2Z", Flame, 2.4f, 4.6f, 0, 1);
        p.Part().Fill(Rect(-40, -28, 42, 6, 1), Stone, 4.6f, 3.2f);
        // The pot's foot is at -27, one below the top of the slab at -28, so it stands on the
        // stone without a gap. Soup and morsels must come after the pot's rim.
        p.Part().Form("M-32 -41 L-6 -41 Q-4 -33 -9 -27 L-29 -27 Q-34 -33 -32 -41Z", Metal, 3, 1.8f);
        p.Fill(Oval(-19, -41, 13, 3.4f), Metal, 4.2f);
        p.Fill(Oval(-19, -40.6f, 11, 2.4f), Orange, 3.4f);
        p.Dot(-24, -42, 2, 1, Green, 4.6f); p.Dot(-15, -41, 2, 1, Bone, 5);
        p.Part().Rod(Wood, 4.4f, 2.8f, 2, -12, -41, -4, -56);
        p.Part().Planks(Rect(4, -22, 34, 23), Wood, 2.8f, 5);
        p.Part().Planks(Rect(2, -27, 38, 6, 1), Wood, 4.4f, 2, false);
        p.Part().Ball(12, -30, 4.4f, 4, Green, 4.6f, 2.6f);
        p.Part().Rod(Orange, 4.4f, 2.8f, 2.6f, 19, -29, 28, -31);
        p.Part().Line(Metal, 5, 1.8f, 28, -28, 36, -28);
        p.Part().Rod(Metal, 3, 2, 1.6f, 6, -60, 38, -60);
        foreach (int x in (int[])[6, 38]) p.Rod(Wood, 3.4f, 2, 2, x, -27, x, -62);
        // Hooks go from the bar down to -50, and each of the three tools below begins at about
        // that height: the first has its top at -47 - 3.4 = -50.4. Bar, hooks and tools must move
        // together.
        foreach (int x in (int[])[13, 21, 30]) p.Line(Metal, 4.2f, 1.2f, x, -59, x, -50);
        p.Part().Ball(13, -47, 3.4f, 3.4f, Metal, 4, 2.4f);
        p.Part().Ball(21, -47, 4.2f, 4.2f, Gold, 4.4f, 2.4f);
        p.Part().Form("M27 -50 L33 -50 L34 -42 L26 -42Z", Metal, 4, 2.4f);
        return p.Bake();
    }

    /// <summary>Round, low and warm to the back: the cat's idea of an inn.</summary>
    private static Sprite Oven()
    {
        var p = new Picture(88, 84, 44, 74, 6);
        // The flue goes down to -38, while the dome rises to -50. The dome is painted next and
        // hides the joint.
        p.Masonry(Rect(-7, -68, 14, 30), Stone, 2.6f, 6);
        p.Part().Form("M-31 -14 Q-33 -48 0 -50 Q33 -48 31 -14Z", Clay, 3.6f, 5);
        // Eight patches, lighter or darker by .7 at even odds. They come before the plinth and the
        // mouth, which would otherwise be stained as well.
        for (int i = 0; i < 8; i++) p.Touch(p.Blob(p.R(-24, 24), p.R(-44, -18), p.R(3, 6), 2, .3f), p.Chance(.5f) ? .7f : -.7f);
        p.Part().Masonry(Rect(-35, -16, 70, 17), Stone, 3.2f, 7);
        p.Part().Masonry(Arch(0, -14, 30, 27), Stone, 4, 6);
        p.Part().Fill(Arch(0, -14, 21, 20), Coal, .8f);
        p.Fill("M-9 -14 Q-8 -21 -4 -25 Q-2 -20 2 -26 Q4 -21 7 -23 Q10 -18 9 -14Z", Flame, 2, 4.4f, 0, 1);
        foreach (int x in (int[])[-27, -20]) p.Part().Round(Oval(x, -18, 4.4f, 2.8f), Gold, 4.6f, 2.4f);
        p.Part().Rod(Wood, 4.2f, 2.6f, 2, 33, 0, 27, -50);
        return p.Bake();
    }

    private static Sprite GreeterFence()
    {
        var p = new Picture(60, 44, 30, 36, 3);
        foreach (int x in (int[])[-20, 0, 20]) p.Rod(Wood, 3.6f, 1.8f, 3.4f, x, 0, x, -22);
        // The rails follow the posts and run 4 past the outer ones, falling by 1 to the right.
        foreach (int y in (int[])[-17, -8]) p.Part().Rod(Wood, 4, 2.6f, 2.6f, -24, y, 24, y + 1);
        p.Tufts(-22, 22, 1, 8, Grass, 2.4f, 4);
        return p.Bake();
    }

    private static void Cup(Picture p, Ramp drink)
    {
        // The handle comes first, so that the body covers both its ends.
        p.Line("M5 -3 Q11 -3 10 2 Q9 6 4 5", Clay, 3.4f, 2.4f);
        p.Part().Form("M-9 -7 L6 -7 Q6 6 2 10 L-5 10 Q-9 6 -9 -7Z", Clay, 3.8f, 2.2f);
        p.Part().Fill(Oval(-1.5f, -7, 7.5f, 2.6f), drink, 4.8f, 3.4f);
    }

    private static void Bottle(Picture p, Ramp drink)
    {
        p.Form("M-2.4 -11 L2.4 -11 L2.4 -5 Q7 -3 7 1 L7 9 Q7 11 5 11 L-5 11 Q-7 11 -7 9 L-7 1 Q-7 -3 -2.4 -5Z", drink, 3, 1.4f);
        p.Part().Fill(Rect(-2.6f, -12, 5.2f, 3, 1), Earth, 4.2f, 3);
        p.Part().Fill(Rect(-5, 2, 10, 5), Bone, 4.6f, 3.6f);
        p.Touch(1.6f, 1, -4.6f, -1, -4.6f, 1);
    }

    private static void Crate(Picture p, Ramp content, bool fine)
    {
        // The balls reach down to .2 and the front of the crate starts at -2, so painting the
        // crate second makes them look packed inside. Even places take the content's ramp and odd
        // ones Orange, two of each.
        for (int i = 0; i < 4; i++) p.Part().Ball(-7 + i * 4.7f, -4, 3.6f, 4.2f, i % 2 == 0 ? content : Orange, 4.6f, 2.4f);
        p.Part().Planks(Rect(-11, -2, 22, 12, 1), Wood, 3.4f, 2, false);
        foreach (int x in (int[])[-11, 8]) p.Part().Fill(Rect(x, -4, 3, 14), fine ? Gold : Wood, 4.2f, 3);
    }
}
