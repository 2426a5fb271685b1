/*
 * Paints benches, tools, stoves and other working places as sprites. List ties names to painting
 * functions, which make a Picture, add its pieces from back to front and return the baked sprite.
 * Three helpers draw on the picture of whoever calls them and bake nothing: Legs sets two legs,
 * Top calls Legs and lays a table top over them, and Bottle stands a flask on a given point.
 * Painters that use Top call it before they add what lies on the table, or the top would cover it.
 * No state passes between painters.
 */
using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.Shapes;

namespace Hollowmere.Studio.Paint;

/// <summary>Places where things are made.</summary>
internal static class Workshop
{
    public static void List(Album album)
    {
        album.Add("workbench", Workbench);
        album.Add("chopping_block", ChoppingBlock);
        album.Add("sawhorse", Sawhorse);
        album.Add("autopsy_table", AutopsyTable);
        album.Add("furnace", () => Furnace(lit: false));
        album.Add("furnace_lit", () => Furnace(lit: true));
        album.Add("well_pump", Pump);
        album.Add("anvil", Anvil);
        album.Add("build_desk", BuildDesk);
        album.Add("stonecutter", Stonecutter);
        album.Add("alchemy_bench", AlchemyBench);
        album.AddLit("alembic_bench", AlembicBench, Coal);
        album.Add("work_iron", HotIron);
        album.Add("work_board", Board);
        album.Add("writing_desk", WritingDesk);
        album.Add("grindstone", Grindstone);
        album.Add("embalming_table", EmbalmingTable);
        album.Add("balm_table", () => BalmTable(Wood, Bone));
        album.Add("balm_table_marble", () => BalmTable(Stone, Bone));
        album.Add("rat_hole", () => { var p = new Picture(30, 24, 15, 20); p.Fill(Arch(0, 0, 16, 13), Coal, .6f); p.Line(Arch(0, 0, 16, 13), Stone, 2, 1.4f); p.Dot(-3, -5, 2, 1, Gold, 5); p.Dot(2, -5, 2, 1, Gold, 5); p.Part().Fill("M6 0 L12 -3 L13 1 L7 2Z", Gold, 3.8f); return p.Bake(); });
        album.Add("rat_cage", RatCage);
        album.Add("organ_bench", OrganBench);
        album.Add("labourers_table", LabourersTable);
        album.Add("crematorium", Pyre);
    }

    /// <summary>
    /// half is the distance from the middle to a leg's outer side. A leg is 6 wide and x is its
    /// left edge, so the right one starts at half - 6: for half 32 they cover -32 to -26 and 26 to
    /// 32. Their feet end at y 1 whatever the height, because they are drawn high + 1 tall.
    /// </summary>
    private static void Legs(Picture p, float half, float high)
    {
        foreach (float x in (float[])[-half, half - 6]) p.Planks(Rect(x, -high, 6, high + 1), Wood, 2.4f, 1);
    }

    /// <summary>A sturdy table top with its front edge; things lie on it between y -36 and -22.</summary>
    private static void Top(Picture p, float half, Ramp ramp)
    {
        // The order matters. The legs, set in by 4, reach up to y -18 and disappear behind the
        // front edge, which runs from -21 to -16; the top then ends at -20 and covers the edge's
        // upper row. The legs are of Wood whatever ramp is given, so a Stone top has wooden legs
        // too.
        Legs(p, half - 4, 18);
        p.Part().Fill(Rect(-half, -21, half * 2, 5), ramp, 2.2f);
        p.Planks(Rect(-half, -38, half * 2, 18), ramp, 3.8f, 3, false);
    }

    /// <summary>A trough, an iron pipe, and an arm that never tires.</summary>
    private static Sprite Pump()
    {
        var p = new Picture(56, 64, 28, 56, 3);
        p.Planks(Rect(-20, -13, 40, 14, 1), Wood, 3, 2, false);
        p.Fill(Rect(-17, -12, 34, 4), Water, 3.6f, 2.6f);
        p.Part().Fill(Rect(-5, -42, 9, 34, 2), Metal, 3.8f, 1.8f, 1, 0);
        p.Part().Fill("M3 -30 L14 -30 L14 -20 L10 -20 L10 -26 L3 -26Z", Metal, 3.4f, 2);
        p.Part().Rod(Wood, 4, 2.4f, 3, 0, -41, -18, -33);
        p.Ball(-1, -42, 5, 3.4f, Metal, 4.6f, 2.4f);
        // A falling drop: it spans y -18 to -13, between the spout, which ends at -20, and the
        // water, which starts at -12.
        p.Dot(11, -18, 1, 5, Water, 5);
        return p.Bake();
    }

    private static Sprite Sawhorse()
    {
        var p = new Picture(76, 50, 38, 42, 5);
        // Each trestle is two rods that cross at about y -13. The log, painted later, ends at -15,
        // so it rests in the fork above the crossing and hides the tops of the rods.
        foreach (int x in (int[])[-20, 20])
        {
            p.Part().Rod(Wood, 3, 1.8f, 3.4f, x - 6, 0, x + 5, -24);
            p.Part().Rod(Wood, 3.6f, 2, 3.4f, x + 6, 0, x - 5, -24);
        }
        p.Part().Planks(Rect(-32, -25, 62, 10, 4), Wood, 3, 2, false);
        p.Part().Ball(-31, -20, 4, 5.4f, Wood, 4.8f, 3.6f);
        p.Touch(Oval(-31, -20, 2, 3), -1, 1);
        p.Part().Fill(Poly(2, -36, 22, -32, 22, -26, 4, -26), Metal, 4.4f, 3);
        p.Part().Line("M2 -36 Q-5 -34 -3 -28 L3 -27", Wood, 3, 2.6f);
        return p.Bake();
    }

    private static Sprite AutopsyTable()
    {
        var p = new Picture(100, 62, 50, 52, 5);
        foreach (int x in (int[])[-34, 26]) p.Masonry(Rect(x, -18, 9, 19), Stone, 2.6f, 7);
        p.Part().Fill(Rect(-43, -22, 86, 6), Stone, 2.2f);
        p.Fill(Rect(-43, -41, 86, 20, 1), Stone, 4.4f, 3.6f);
        // The shade is inset by 4 at the sides and by 3 at top and bottom, which leaves a rim
        // round the slab.
        p.Touch(Rect(-39, -38, 78, 14, 2), -.9f);
        p.Fill(p.Blob(18, -29, 8, 3), Red, 2);
        p.Part().Fill(Poly(-24, -33, -10, -35, -9, -32, -24, -31), Metal, 4.6f, 3.4f);
        p.Part().Line(Metal, 2.6f, 1.8f, -22, -27, -12, -27);
        p.Fill(Rect(-2, -17, 4, 5), Metal, 2);
        return p.Bake();
    }

    /// <summary>
    /// Both states share canvas, origin and walls, so that one sprite can take the other's place
    /// without a jump. Only what lies in the mouth differs: flames when lit, clods when not.
    /// </summary>
    private static Sprite Furnace(bool lit)
    {
        var p = new Picture(72, 92, 36, 82, 6);
        p.Masonry(Rect(-9, -78, 18, 34), Stone, 2.8f, 6);
        p.Part().Masonry(Svg("M-25 1 L-25 -30 Q-22 -52 0 -52 Q22 -52 25 -30 L25 1Z"), Stone, 3, 8);
        p.Part().Fill(Svg("M-15 1 L-15 -14 Q-14 -25 0 -25 Q14 -25 15 -14 L15 1Z"), Stone, 4.4f, 3);
        var mouth = Svg("M-11 1 L-11 -13 Q-10 -21 0 -21 Q10 -21 11 -13 L11 1Z");
        p.Part().Fill(mouth, Coal, 1);
        if (lit)
        {
            p.Fill("M-10 0 Q-10 -9 -5 -13 Q-4 -8 0 -16 Q4 -9 7 -12 Q11 -6 10 0Z", Flame, 1.8f, 4, 0, 1);
            p.Fill(Oval(0, -2, 6, 3), Flame, 5);
        }
        else p.Clods(8, -9, 9, -5, -1);
        p.Part().Fill(Rect(-30, 0, 60, 4, 1), Stone, 3.6f, 2.2f);
        return p.Bake();
    }

    private static Sprite Anvil()
    {
        var p = new Picture(48, 44, 24, 36, 6);
        p.Planks(Rect(-10, -12, 20, 13, 1), Wood, 2.8f, 4);
        p.Fill(Oval(0, -12, 10, 3.4f), Wood, 4);
        p.Part().Fill("M-5 -13 L-3 -19 L3 -19 L5 -13Z", Metal, 2, 1);
        p.Part().Fill("M-18 -27 Q-10 -27 -9 -29 L13 -29 L13 -21 L6 -18 L-6 -18 Q-9 -22 -18 -27Z", Metal, 3.2f, 1.4f, .2f, 1);
        p.Line(Metal, 4.6f, 1.4f, -12, -28, 12, -28.4f);
        return p.Bake();
    }

    /// <summary>A slanted board with the plan of the yard.</summary>
    private static Sprite BuildDesk()
    {
        var p = new Picture(76, 66, 38, 56, 6);
        // Legs alone instead of Top, because this board slants. It is 56 wide above and 62 below,
        // and the paper widens from 36 to 40, which makes both seem to lean back.
        Legs(p, 26, 22);
        p.Part().Fill(Rect(-30, -24, 60, 5), Wood, 2);
        p.Part().Planks(Poly(-28, -48, 28, -48, 31, -23, -31, -23), Wood, 3.4f, 3, false);
        p.Part().Fill(Poly(-20, -45, 16, -45, 18, -27, -22, -27), Bone, 4.8f, 3.9f);
        // The first point is repeated as the last to close the outline.
        p.Line(Slate, 2, 1, -14, -41, 2, -41, 2, -33, -15, -33, -14, -41);
        p.Line(Slate, 2, 1, 6, -41, 12, -41, 13, -31, 6, -31, 6, -41);
        p.Line(Red, 3, 1, -10, -30, -2, -30);
        p.Part().Line(Gold, 4, 1.8f, 22, -44, 26, -34);
        p.Part().Fill(Rect(-29, -52, 6, 8, 1), Metal, 3.6f, 2);
        p.Line(Bone, 5, 1.2f, -26, -52, -23, -60);
        return p.Bake();
    }

    private static Sprite Stonecutter()
    {
        var p = new Picture(84, 60, 42, 50, 6);
        Top(p, 36, Wood);
        p.Part().Masonry(Rect(-24, -46, 28, 20, 1), Stone, 3.4f, 30, .2f);
        // Top and right side give the block a depth of 4 to the right and 4 up. Front, top and
        // side meet at 4, -46, so the block has to be moved or resized in all three calls.
        p.Fill(Poly(-24, -46, -20, -50, 8, -50, 4, -46), Stone, 4.8f);
        p.Fill(Poly(4, -46, 8, -50, 8, -30, 4, -26), Stone, 2);
        p.Touch(-1.6f, 1.4f, -10, -42, -10, -31);
        p.Touch(-1.6f, 1.4f, -14, -38, -6, -38);
        p.Part().Rod(Wood, 4, 2.4f, 2.4f, 14, -25, 26, -31);
        p.Part().Fill(Rect(23, -36, 7, 9, 1), Metal, 4, 1.8f);
        p.Clods(9, -32, 32, -24, -22, 1.4f);
        return p.Bake();
    }

    /// <summary>
    /// Stands a bottle on the caller's picture with its base at y and its middle at x. Height and
    /// body grow with size, while the neck stays 3 wide: for size 1.4 and y -25 the base is 11.2
    /// wide and the mouth is at -40.4. The highlight is given whole numbers, and the cast cuts
    /// towards zero, so its -30.6 becomes -30.
    /// </summary>
    private static void Bottle(Picture p, float x, float y, Ramp ramp, float size = 1)
    {
        p.Part().Round($"M{x - 1.5f} {y - 11 * size} L{x + 1.5f} {y - 11 * size} L{x + 1.5f} {y - 7 * size} Q{x + 5 * size} {y - 5 * size} {x + 4 * size} {y} L{x - 4 * size} {y} Q{x - 5 * size} {y - 5 * size} {x - 1.5f} {y - 7 * size}Z", ramp, 4.4f, 2);
        p.Dot((int)x - 2, (int)(y - 4 * size), 1, 2, ramp, 5);
    }

    private static Sprite AlchemyBench()
    {
        var p = new Picture(90, 72, 45, 62, 6);
        Top(p, 38, Wood);
        p.Part().Planks(Rect(-32, -56, 64, 4), Wood, 3.2f, 1, false);
        foreach (int x in (int[])[-31, 28]) p.Rod(Wood, 3, 2, 2.4f, x, -38, x, -54);
        foreach (var (x, ramp) in ((int, Ramp)[])[(-24, Red), (-14, Leaf), (-3, Slate), (8, Gold), (20, Plum)]) Bottle(p, x, -56, ramp, .8f);
        Bottle(p, -20, -25, Wisp, 1.4f);
        p.Part().Line("M-20 -41 Q-12 -46 -6 -36 L-2 -29", Metal, 4, 1.6f);
        // This bottle has to follow the tube. The tube starts at the mouth of the flask at x -20
        // and ends at y -29, where the body painted over it hides the end.
        Bottle(p, 0, -24, Plum, 1);
        p.Part().Form("M12 -32 L26 -32 Q26 -23 19 -23 Q12 -23 12 -32Z", Stone, 3.4f, 1.6f);
        p.Line(Bone, 4, 2, 22, -32, 28, -41);
        return p.Bake();
    }

    /// <summary>A copper still on its little stove, and the jar into which it drips.</summary>
    private static Sprite AlembicBench()
    {
        var p = new Picture(92, 78, 46, 68, 6);
        p.Masonry(Rect(-34, -24, 34, 25, 2), Stone, 3, 7);
        p.Part().Fill(Rect(-36, -28, 38, 5, 1), Stone, 4.2f, 3);
        p.Part().Fill(Arch(-17, 0, 16, 15), Coal, 1);
        p.Fill("M-23 0 Q-23 -6 -19 -9 Q-18 -5 -16 -11 Q-12 -6 -11 0Z", Flame, 2, 4.4f, 0, 1);
        p.Part().Round("M-29 -28 Q-34 -44 -22 -48 L-12 -48 Q0 -44 -5 -28Z", Clay, 5, 2);
        p.Part().Round("M-24 -47 Q-26 -60 -17 -61 Q-8 -60 -10 -47Z", Clay, 5, 2.4f);
        p.Part().Line("M-13 -57 Q2 -58 12 -40 L18 -27", Clay, 4.2f, 3.6f);
        p.Part().Planks(Rect(8, -12, 28, 5, 1), Wood, 3.8f, 1, false);
        foreach (int x in (int[])[10, 31]) p.Part().Rod(Wood, 3, 1.8f, 3, x, 0, x, -9);
        // The jar comes after the still's spout, whose end at x 18, y -27 sinks into its neck. At
        // size 1.7 the neck lies between y -31.7 and -24.9, which is -13 less 18.7 and -13 less
        // 11.9.
        Bottle(p, 20, -13, Water, 1.7f);
        Bottle(p, 31, -13, Leaf, .9f);
        return p.Bake();
    }

    /// <summary>What lies on the anvil while it is being beaten.</summary>
    private static Sprite HotIron()
    {
        // The iron's underside is at y 0, so it is placed by the surface on which it lies.
        var p = new Picture(24, 12, 12, 8);
        p.Form("M-9 -1 L-8 -4 L7 -5 L9 -2 L7 0Z", Flame, 3.6f, 2);
        return p.Bake();
    }

    /// <summary>Half sawn, with what has come off it.</summary>
    private static Sprite Board()
    {
        var p = new Picture(48, 18, 24, 14, 4);
        p.Planks(Poly(-20, -1, -16, -7, 20, -7, 16, -1), Wood, 4.6f, 1, false);
        // The cut starts at the far edge, y -7, and stops at -3, short of the near edge at -1.
        p.Touch(-1.6f, 1, 2, -7, 0, -3);
        for (int i = 0; i < 6; i++) p.Ball(p.R(-8, 14), p.R(0, 2), 1.3f, .9f, Gold, 5, 3.6f);
        return p.Bake();
    }

    private static Sprite WritingDesk()
    {
        var p = new Picture(80, 62, 40, 52, 6);
        Top(p, 34, Wood);
        p.Part().Fill(Poly(-16, -36, 10, -36, 12, -25, -18, -25), Bone, 4.9f, 4);
        // C# keeps the sign in a remainder, so y % 4 is -2 or 0 here and the right ends alternate
        // between 8 and 6. The four lines lie at y -34, -32, -30 and -28.
        for (int y = -34; y < -26; y += 2) p.Line(Wood, 2, .9f, -13, y, 6 - y % 4, y);
        p.Part().Fill(Rect(18, -34, 7, 7, 1), Slate, 2, 1);
        p.Part().Line("M21 -34 Q24 -42 30 -46", Bone, 5, 2.2f);
        p.Part().Fill(Rect(-30, -36, 9, 10, 1), Red, 3.4f, 2.2f);
        return p.Bake();
    }

    private static Sprite Grindstone()
    {
        var p = new Picture(48, 48, 24, 40, 6);
        foreach (int x in (int[])[-14, 14]) p.Rod(Wood, 3.4f, 2, 3.4f, x, 0, x * .7f, -18);
        p.Part().Ball(0, -18, 13, 13, Stone, 4.4f, 2.2f);
        p.Touch(Oval(0, -18, 9.6f, 9.6f), -.8f, 1);
        p.Part().Ball(0, -18, 3, 3, Wood, 4, 2);
        p.Part().Rod(Wood, 4, 2.4f, 2.4f, -16, -15, 16, -15);
        p.Part().Line(Metal, 3, 2, 16, -15, 16, -22, 20, -22);
        return p.Bake();
    }

    private static Sprite EmbalmingTable()
    {
        var p = new Picture(94, 64, 47, 54, 6);
        Top(p, 40, Wood);
        p.Part().Form(Rect(-34, -37, 46, 14, 2), Bone, 4, 2);
        Bottle(p, 20, -25, Leaf);
        Bottle(p, 29, -27, Red, .9f);
        p.Part().Ball(-26, -42, 5, 3, Metal, 4.4f, 2.8f);
        return p.Bake();
    }

    /// <summary>Linen, and whatever helps against the smell of eternity.</summary>
    private static Sprite BalmTable(Ramp top, Ramp linen)
    {
        var p = new Picture(100, 66, 50, 56, 9);
        Top(p, 44, top);
        p.Part().Form(Rect(-36, -38, 58, 14, 3), linen, 4, 2);
        p.Touch(-.8f, 1.2f, -28, -32, 14, -32);
        // x % 2 is 1 only for 27, so the first jar stands one lower than the other two.
        foreach (var (x, ramp) in ((int, Ramp)[])[(27, Leaf), (34, Gold), (40, Metal)]) p.Part().Ball(x, -29 + x % 2, 4, 4.4f, ramp, 4, 2.4f);
        return p.Bake();
    }

    /// <summary>Bars, straw, and a wheel nobody uses while he is watched.</summary>
    private static Sprite RatCage()
    {
        var p = new Picture(64, 58, 32, 48, 4);
        p.Part().Fill(Rect(-24, -36, 48, 36, 2), Coal, 1.4f);
        p.Tufts(-21, -8, 42, 7, Gold, 3, 16);
        p.Line(Oval(9, -18, 9, 9), Wood, 3.4f, 2);
        p.Part().Ball(-9, -7, 7, 4.6f, Earth, 3.4f, 2); p.Ball(-16, -8, 3, 2.6f, Earth, 4, 2.6f); p.Dot(-18, -9, 1, 1, Bone, 5);
        p.Line("M-3 -6 Q3 -2 8 -6", Clay, 4, 1.2f);
        // The bars come after straw, wheel and rat, so that these are behind them. There are
        // eight, from x -22 to 20. They run from y -35 to -1, and the two planks, painted last,
        // cover both ends.
        for (int x = -22; x <= 22; x += 6) p.Part().Line(Metal, 4, 1.3f, x, -35, x, -1);
        foreach (int y in (int[])[-39, -4]) p.Part().Planks(Rect(-27, y, 54, 5), Wood, 3.4f, 1, false);
        return p.Bake();
    }

    /// <summary>Fine pincers, good light, and a heart under glass.</summary>
    private static Sprite OrganBench()
    {
        var p = new Picture(94, 76, 47, 66, 5);
        Top(p, 40, Wood);
        p.Part().Fill(Oval(-12, -27, 13, 4), Metal, 3);
        p.Part().Ball(-12, -32, 6, 6, Red, 3.8f, 2); p.Touch(.9f, 1.2f, -15, -35, -13, -37);
        // The dome is only a line, since a filled one would hide the heart. It stands on the dish:
        // its ends at x -24 and 0 are within the dish's -25 to 1.
        p.Line("M-24 -28 Q-24 -50 -12 -50 Q0 -50 0 -28", Water, 5, 1.6f); p.Ball(-12, -52, 2, 2, Gold, 4, 3);
        p.Part().Line(Metal, 4.6f, 1.6f, 10, -30, 22, -26); p.Line(Metal, 4.6f, 1.6f, 10, -26, 22, -28);
        p.Part().Line(Wood, 3, 2, 31, -26, 31, -46); p.Line(Oval(26, -46, 6, 6), Gold, 4.4f, 1.8f); p.Fill(Oval(26, -46, 4.6f, 4.6f), Water, 5);
        return p.Bake();
    }

    /// <summary>A bed of planks with an apron folded at its foot.</summary>
    private static Sprite LabourersTable()
    {
        var p = new Picture(106, 66, 53, 56, 7);
        Top(p, 47, Wood);
        p.Part().Form(Rect(-42, -37, 18, 13, 4), Bone, 4, 2);
        p.Part().Form(Rect(20, -36, 20, 11, 2), Slate, 3.6f, 2); p.Touch(.8f, 1.2f, 23, -31, 37, -31);
        foreach (int x in (int[])[-14, 8]) { p.Part().Line(Earth, 3, 2.4f, x, -38, x, -19); p.Dot(x - 1, -28, 3, 3, Gold, 4); }
        return p.Bake();
    }

    /// <summary>Logs stacked for a burning, with a place on top.</summary>
    private static Sprite Pyre()
    {
        var p = new Picture(92, 56, 46, 46, 6);
        // Even rows are one long log, odd rows the ends of six logs that lie across. Rows are 8
        // apart, from y -3 up to -27, and a long log loses 2 at each end per row: row 0 reaches
        // from -34 to 34, row 2 from -30 to 30.
        for (int row = 0; row < 4; row++)
        {
            float y = -3 - row * 8;
            if (row % 2 == 0) p.Part().Rod(Wood, 3.4f, 1.8f, 7, -34 + row * 2, y, 34 - row * 2, y);
            else for (int x = -28; x <= 28; x += 11) p.Part().Ball(x, y, 4.6f, 4.4f, Wood, 4.6f, 3);
        }
        p.Part().Planks(Rect(-30, -37, 60, 8, 1), Wood, 4, 1, false);
        return p.Bake();
    }

    private static Sprite Workbench()
    {
        var p = new Picture(86, 60, 43, 50, 6);
        // The lower shelf comes before Top, whose legs then stand in front of its ends.
        p.Planks(Rect(-30, -9, 60, 4), Wood, 2, 1, false);
        Top(p, 37, Wood);
        // saw, a plank being cut, hammer, shavings, a rag over the edge
        p.Part().Fill(Poly(-32, -29, -12, -34, -12, -26, -32, -26), Metal, 4.4f, 3.4f);
        p.Part().Line("M-12 -33 L-7 -32 Q-5 -29 -8 -26 L-12 -26", Wood, 2, 2.4f);
        p.Part().Planks(Rect(4, -43, 30, 7), Gold, 3.8f, 1, false);
        p.Fill(Rect(4, -36, 30, 3), Wood, 3);
        p.Part().Rod(Wood, 3, 1.6f, 2.2f, 10, -25, 22, -29);
        p.Part().Fill(Rect(20, -33, 5, 8, 1), Metal, 4, 1.8f);
        foreach (var (x, y) in ((int, int)[])[(-22, -23), (-1, -36), (29, -25)]) p.Part().Line(Gold, 4.6f, 1.6f, x, y, x + 2, y - 1.5f, x + 4, y);
        // The rag comes after the table and hangs to y -9, so it covers the front edge, which ends
        // at -16.
        p.Part().Form("M-27 -24 L-15 -24 L-14 -10 L-18 -12 L-22 -9 L-27 -12Z", Red, 3, 2);
        return p.Bake();
    }

    /// <summary>The axe in it has lost its handle, or a keeper without one would want it.</summary>
    private static Sprite ChoppingBlock()
    {
        var p = new Picture(44, 46, 22, 40, 3);
        // Undergrowth draws the stump into this picture, and first, so that the axe lies on it.
        Undergrowth.Stump(p);
        // Moves the origin to 3, -22 and turns it by 28 degrees, so the axe can be given in
        // upright coordinates. Pop has to come before the grass, which is placed by the picture's
        // own ground level.
        p.Push(3, -22, 28);
        p.Part().Fill("M-1.6 3 L-1.6 -2.4 L-.4 -1 L.4 -3.6 L1.6 -2 L1.6 3Z", Wood, 4, 2.6f);
        p.Part().Fill("M-3 2 L4 2 Q7 6 6 11 L-4 10Z", Metal, 3, 2);
        p.Pop();
        p.Tufts(-15, 15, 4, 5, Grass, 3, 5);
        return p.Bake();
    }
}
