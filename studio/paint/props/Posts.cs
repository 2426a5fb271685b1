/*
 * Paints things that stand at work and along the road, such as a signpost, a scaffold, a swing and
 * a shrine, as sprites. List gives the album names and painting functions; a painter makes its own
 * Picture, puts nearer pieces over farther ones and bakes it, and no state passes between
 * painters. The bar made inside List and the board made by HearthBoard belong together although
 * they are separate sprites, because the one fits the other's dark slot.
 */
using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.Shapes;

namespace Hollowmere.Studio.Paint;

/// <summary>Where labourers work and porters wait: made by people who expected to be tired.</summary>
internal static class Posts
{
    public static void List(Album album)
    {
        album.Add("porter_post", PorterPost);
        album.Add("quarry_stage", Stage);
        album.Add("ore_bench", OreBench);
        album.Add("swing", Swing);
        album.Add("donkey_trough", Trough);
        album.Add("willow_shrine_small", Shrine);
        album.Add("larder", Larder);
        album.Add("hearth_board", HearthBoard);
        // The origin is the bar's left end, so it extends to the right from where it is placed.
        // HearthBoard's slot spans x -25 to 25 and y -34 to -28; put at -24, -29, this bar of 48
        // by 4 leaves a margin of one all round.
        album.Add("board_bar", () => { var p = new Picture(52, 6, 0, 5); p.Fill(Rect(0, -4, 48, 4), Gold, 4.6f, 3.6f); return p.Bake(outline: false); });
    }

    /// <summary>A pole, a hook, nobody. The arrow shows both ways, since he comes back.</summary>
    private static Sprite PorterPost()
    {
        var p = new Picture(56, 78, 28, 70, 4);
        p.Rod(Wood, 3.6f, 1.8f, 5, 0, 0, 0, -58);
        p.Rod(Wood, 4, 2.4f, 3.4f, -2, -52, 16, -50);
        p.Part().Line("M14 -50 L14 -44 Q14 -40 10 -41", Metal, 3.6f, 1.6f);
        p.Part().Form("M-20 -46 L-14 -51 L12 -51 L18 -46 L12 -41 L-14 -41Z", Wood, 4.2f, 2.6f);
        p.Line(Coal, 1, 1.3f, -12, -46, 10, -46);
        p.Part().Planks(Rect(-12, -9, 24, 5, 1), Wood, 3.8f, 1, false);
        foreach (int x in (int[])[-9, 8]) p.Rod(Wood, 2.6f, 1.4f, 2.6f, x, 0, x, -6);
        p.Tufts(-12, 12, 1, 6, Grass, 2.4f, 4);
        return p.Bake();
    }

    /// <summary>Two poles, two boards, and a rope for whoever looks down.</summary>
    private static Sprite Stage()
    {
        var p = new Picture(104, 84, 52, 76, 6);
        foreach (int x in (int[])[-38, 36]) p.Rod(Wood, 3.4f, 1.6f, 4.4f, x, 0, x, -62);
        p.Part().Planks(Rect(-44, -36, 88, 6, 1), Wood, 3.9f, 1, false);
        p.Part().Line(Wood, 2.8f, 2.6f, -38, -4, 36, -32);
        p.Part().Rod(Wood, 4, 2.2f, 3, -42, -60, 42, -58);
        // The rope starts at the rail and forks at y -36 into a triangle whose base, y -30, is the
        // top of the bucket.
        p.Line("M10 -58 Q13 -44 10 -36 M10 -36 L6 -30 L14 -30Z", Earth, 4, 1.3f);
        p.Part().Fill(Rect(3, -30, 14, 9, 2), Wood, 3.2f, 2); p.Line(Metal, 3.2f, 1.2f, 3, -26, 17, -26);
        // A stone's middle is lifted by .6 r and its half height is .7 r, so it sinks only .1 r
        // below y. For r 7 and y -1 the bottom is at about -.3, and the stone seems to stand on
        // the ground.
        foreach (var (x, y, r) in ((int, int, int)[])[(-22, -1, 7), (-10, 0, 5), (22, 0, 6)]) p.Part().Fill(p.Blob(x, y - r * .6f, r, r * .7f, .3f), Stone, 4, 2.2f);
        return p.Bake();
    }

    /// <summary>A sieve on a bench; what stays in it is iron, what falls through is Tuesday.</summary>
    private static Sprite OreBench()
    {
        var p = new Picture(84, 56, 42, 48, 7);
        foreach (int x in (int[])[-28, 24]) p.Planks(Rect(x, -16, 6, 17), Wood, 2.4f, 1);
        p.Part().Planks(Rect(-34, -22, 68, 8, 1), Wood, 3.8f, 2, false);
        p.Part().Fill(Rect(-24, -31, 30, 10, 2), Wood, 3, 2); p.Fill(Oval(-9, -31, 15, 4), Coal, 1.4f);
        foreach (var (x, c) in ((int, Ramp)[])[(-17, Orange), (-9, Clay), (-1, Orange)]) p.Part().Fill(p.Blob(x, -32, 4.4f, 3, .3f), c, 3.4f, 2);
        p.Part().Fill(p.Blob(20, -4, 10, 6, .3f), Clay, 3, 1.8f);
        p.Part().Fill(p.Blob(27, -2, 6, 4, .3f), Orange, 3, 1.8f);
        p.Part().Rod(Wood, 4, 2.4f, 2.4f, 14, -22, 26, -38); p.Line(Metal, 4, 3, 20, -40, 31, -36);
        return p.Bake();
    }

    private static Sprite Swing()
    {
        var p = new Picture(80, 84, 40, 76, 3);
        // Each side is a pair of legs that lean together: feet at 32 and 18, tops at 25 and 24.
        // The beam comes after them and covers the joints.
        foreach (int side in (int[])[-1, 1]) { p.Rod(Wood, 3.4f, 1.8f, 4, side * 32, 0, side * 25, -64); p.Part().Rod(Wood, 2.6f, 1.4f, 4, side * 18, -1, side * 24, -62); }
        p.Part().Rod(Wood, 4.2f, 2.6f, 4.4f, -30, -64, 30, -64);
        // Both ropes end one to the right of where they start, and the seat and the patch of earth
        // are centred on x 1 to match. The seat is painted later, over the rope ends.
        foreach (int x in (int[])[-9, 9]) p.Part().Line(Earth, 3.6f, 1.4f, x, -62, x + 1, -17);
        p.Part().Planks(Rect(-12, -18, 26, 4, 1), Wood, 4.4f, 1, false);
        p.Part().Fill(Oval(1, 1, 14, 3), Earth, 2);
        p.Tufts(-32, 32, 1, 8, Grass, 2.4f, 4);
        return p.Bake();
    }

    /// <summary>Deacon's. Somebody has carved a D, and somebody else a better one.</summary>
    private static Sprite Trough()
    {
        var p = new Picture(72, 40, 36, 32, 3);
        foreach (int x in (int[])[-22, 18]) p.Planks(Rect(x, -5, 6, 6), Wood, 2.2f, 1);
        p.Part().Planks(Svg("M-30 -20 L30 -20 L25 -3 L-25 -3Z"), Wood, 3.3f, 3, false);
        p.Part().Fill(Oval(0, -20, 29, 5), Wood, 4, 2.8f);
        // Smaller than the rim and .6 lower, so the rim shows 2 wide at the back but only .8 in
        // front, as if seen from above.
        p.Fill(Oval(0, -19.4f, 25, 3.6f), Water, 3.6f, 2.4f);
        p.Line("M-6 -13 L-6 -6 M-6 -13 Q0 -13 0 -9.5 Q0 -6 -6 -6", Bone, 4, 1.2f);
        return p.Bake();
    }

    /// <summary>A wheel from the ferry's winch with a candle in it.</summary>
    private static Sprite Shrine()
    {
        var p = new Picture(52, 72, 26, 64, 3);
        p.Masonry(Poly(-17, 0, 17, 0, 13, -14, -13, -14), Stone, 3.4f, 7, .4f);
        p.Part().Rod(Wood, 3.4f, 1.8f, 4, 0, -14, 0, -30);
        p.Part().Line(Oval(0, -42, 13, 13), Wood, 3.4f, 4);
        // Three lines through the hub make six spokes, 60 degrees apart. Pop belongs inside the
        // loop, so that each turn starts again from the picture's own axes.
        foreach (int angle in (int[])[0, 60, 120]) { p.Push(0, -42, angle); p.Line(Wood, 4, 2, -12, 0, 12, 0); p.Pop(); }
        p.Part().Fill(Rect(-2, -47, 4, 7), Bone, 4.8f, 3.6f);
        p.Fill("M0 -54 Q3 -49 0 -47 Q-3 -49 0 -54Z", Flame, 3.6f, 4.8f, 0, 1);
        p.Tufts(-18, 18, 1, 8, Grass, 2.4f, 4);
        return p.Bake();
    }

    /// <summary>Everything that eleven people own, under one lid.</summary>
    private static Sprite Larder()
    {
        var p = new Picture(84, 66, 42, 58, 5);
        p.Planks(Rect(-32, -28, 64, 29, 2), Wood, 3, 4, false);
        foreach (int x in (int[])[-24, 18]) p.Part().Fill(Rect(x, -28, 5, 29), Metal, 2.8f, 2);
        p.Part().Form("M-34 -28 Q0 -42 34 -28 L34 -24 L-34 -24Z", Bone, 4, 2.6f);
        foreach (int x in (int[])[-18, 2, 20]) p.Touch(-.8f, 1, x, -33, x + 2, -25);
        p.Part().Ball(-10, -38, 6, 5, Green, 3.6f, 2);
        p.Part().Ball(3, -39, 5, 4.4f, Orange, 4, 2.4f);
        p.Part().Form("M10 -36 Q18 -46 26 -35Z", Gold, 3.8f, 2.2f);
        p.Tufts(-34, 34, 1, 8, Grass, 2.4f, 4);
        return p.Bake();
    }

    /// <summary>A hatch cover with a place for every good day, and one bar that can be read from the road.</summary>
    private static Sprite HearthBoard()
    {
        var p = new Picture(72, 76, 36, 68, 5);
        foreach (int x in (int[])[-22, 22]) p.Rod(Wood, 3.4f, 1.8f, 4, x, 0, x, -54);
        p.Part().Planks(Rect(-29, -57, 58, 34, 1), Wood, 2.8f, 4, false);
        // Sixteen places in two rows of eight. The remainder of i gives the column and the whole
        // division the row: i 11 is column 3, row 1, so x -3 and y -42. A third row would fall on
        // y -33, into the slot below.
        for (int i = 0; i < 16; i++) { int x = -24 + i % 8 * 7, y = -51 + i / 8 * 9; p.Part().Ball(x, y, 2.2f, 2.2f, Coal, 1.4f, 1); }
        p.Part().Fill(Rect(-25, -34, 50, 6, 1), Coal, 1);
        p.Part().Form("M-31 -57 L0 -66 L31 -57 L29 -53 L0 -61 L-29 -53Z", Red, 3, 2);
        p.Tufts(-26, 26, 1, 8, Grass, 2.4f, 4);
        return p.Bake();
    }
}
