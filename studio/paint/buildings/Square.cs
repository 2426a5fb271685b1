/*
 * Fills the album with the village's houses and loose pieces. List gives each name a painter: the
 * houses go through House, with Counter, Hats and Loaf as extras painted on the front, and the
 * other things open their own Picture, paint it and bake it. Places are counted from the point
 * where a thing stands or turns, with y negative upwards. Painting goes from back to front, so
 * moving a call changes what is hidden.
 */
using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.Shapes;

namespace Hollowmere.Studio.Paint;

/// <summary>What stands about in the village.</summary>
internal static class Square
{
    public static void List(Album album)
    {
        // Counter reaches from -52 to 42, which just fits between the window at -62 and the door
        // frame that begins at 43.
        album.AddLit("house_tally", () => new House(170, 54, 50, Wall.Stone, Roof.Slate) { Door = 56, Windows = [-62], Chimney = -56, Gable = 24, Extra = Counter }.Paint(13));
        // The hats take up about -11 to 29, between the door frame, which ends at -13, and the
        // window sill, which begins at 29.5.
        album.AddLit("house_widow", () => new House(120, 50, 52, Wall.Timber, Roof.Thatch) { Door = -26, Windows = [40], Chimney = 38, Extra = Hats }.Paint(14));
        album.AddLit("house_bakery", () => new House(124, 50, 46, Wall.Stone, Roof.Tile) { Door = 30, Windows = [-8, -40], Chimney = -40, Extra = Loaf }.Paint(15));
        album.AddLit("house_village_4", () => new House(112, 54, 54, Wall.Timber, Roof.Slate) { Door = -4, Windows = [-38, 36], Gable = 8 }.Paint(16));
        album.AddLit("house_village_5", () => new House(98, 48, 46, Wall.Boards, Roof.Thatch) { Door = 20, Windows = [-18], Chimney = -24 }.Paint(17));
        album.Add("house_ruin", Ruin);
        album.Add("sawmill", Sawmill);
        album.Add("well_house", WellHouse);
        album.Add("windmill", Windmill);
        // The copy is needed because the lambdas would share i, which is 4 once the loop has
        // ended. Four steps of 22.5 degrees make a quarter turn, after which the sails look the
        // same again.
        for (int i = 0; i < 4; i++) { int turn = i; album.Add($"windmill_sails_{turn}", () => Sails(turn * 22.5f)); }
        album.Add("cellar_hatch", () => Hatch(overgrown: true));
        album.Add("cellar_hatch_inside", () => Hatch(overgrown: false));
        album.Add("pillory", Pillory);
        album.Add("bread_oven", Oven);
        album.Add("wash_line", WashLine);
        // Has the size, origin and seed of WashLine, so the two can be exchanged without a jump.
        album.Add("wash_line_bare", () => { var p = new Picture(150, 76, 75, 64, 3); Line(p); return p.Bake(); });
        album.Add("pallet", Pallet);
        album.Add("hand_cart", HandCart);
        album.Add("flower_tub", FlowerTub);
        album.Add("signpost_turned", TurnedSign);
        album.Add("grave_angel_nest", Nest);
        album.Add("standing_stone", 3, StandingStone);
        album.Add("lean_to", LeanTo);
        album.Add("pyre_ruin", PyreRuin);
        album.Add("grave_unmarked", 3, Unmarked);
    }

    /// <summary>A long hatch where sticks are split, counted and hung up.</summary>
    private static void Counter(Picture p)
    {
        p.Part().Fill(Rect(-44, -42, 78, 24), Coal, 1);
        // i * 7 % 5 runs 0, 2, 4, 1, 3 and starts again, so the sticks are 10 to 14 long without a
        // random draw.
        for (int i = 0; i < 15; i++) p.Part().Rod(Wood, 4.6f, 2.8f, 2, -41 + i * 5, -42, -41 + i * 5, -32 + i * 7 % 5);
        p.Part().Planks(Rect(-48, -20, 86, 6, 1), Wood, 4.4f, 1, false);
        p.Part().Slates(Poly(-46, -52, 36, -52, 42, -43, -52, -43), Red, 3, 5, 9);
        foreach (int x in (int[])[-38, 26]) p.Rod(Wood, 3.4f, 2, 3, x, -15, x, 0);
    }

    /// <summary>Four nails, four hats.</summary>
    private static void Hats(Picture p)
    {
        // The brim comes first and the crown over it. The hats are 10 apart and 9.2 wide, so a
        // wider brim would make them touch.
        foreach (var (x, cloth) in ((int, Ramp)[])[(-6, Earth), (4, Slate), (14, Wood), (24, Plum)])
        {
            p.Part().Fill(Oval(x, -33, 4.6f, 1.8f), cloth, 2.4f);
            p.Round(Oval(x, -35.5f, 3, 3), cloth, 4.2f, 2.4f);
        }
    }

    /// <summary>
    /// The place is fixed at x = 8, beside the bakery's door at 30, so moving that door may mean
    /// moving this too.
    /// </summary>
    private static void Loaf(Picture p)
    {
        p.Part().Rod(Metal, 3, 1.6f, 1.6f, 8, -46, 8, -40);
        p.Part().Round(Oval(8, -35, 10, 5.4f), Gold, 4.6f, 2.4f);
        foreach (int x in (int[])[4, 8, 12]) p.Touch(-1, 1.2f, x - 1, -38, x + 1, -33);
    }

    private static Sprite Ruin()
    {
        var p = new Picture(160, 100, 80, 86, 9);
        // The broken edge falls from 62 at the left to 18 near the middle. Over the doorway, whose
        // top is at 30, it has to stay higher than that.
        p.Masonry(Poly(-66, 0, -66, -58, -50, -62, -40, -44, -24, -40, -14, -26, 6, -30, 16, -18, 40, -22, 48, -50, 64, -56, 66, 0), Stone, 2.8f, 8, .6f);
        p.Part().Fill(Arch(-38, 2, 18, 32), Coal, 1.2f);
        p.Part().Foliage(Leaf, 2, (-60, -50, 9), (-66, -38, 8), (-58, -28, 7), (56, -44, 9), (62, -30, 8));
        foreach (var (x, y, r) in ((int, int, int)[])[(-8, 2, 9), (10, 4, 7), (28, 3, 10)]) p.Part().Form(p.Blob(x, y, r, r * .6f, .2f, 7), Stone, 3, 2);
        p.Tufts(-64, 64, 6, 18, Grass, 2.8f, 8);
        return p.Bake();
    }

    /// <summary>An open shed with the great blade standing in a half-cut trunk.</summary>
    private static Sprite Sawmill()
    {
        var p = new Picture(230, 170, 115, 152, 4);
        foreach (int x in (int[])[-84, -28, 28, 84]) p.Rod(Wood, 2.4f, 1.2f, 6, x, -26, x, -92);
        p.Part().Fill(Rect(-84, -78, 168, 50), Coal, 1.4f);
        // i % 3 * 6 sets the boards 0, 6 or 12 lower in turn, which makes the row uneven.
        for (int i = 0; i < 9; i++) p.Part().Planks(Rect(-78 + i * 9, -74 + i % 3 * 6, 7, 46), Wood, 2.4f, 1);
        p.Part().Rod(Wood, 3.6f, 1.4f, 20, -60, -20, 54, -20);
        p.Fill(Oval(60, -20, 7, 10), Wood, 4.4f);
        p.Touch(Oval(60, -20, 4, 6), -1, 1);
        p.Part().Planks(Rect(-80, -12, 160, 8), Wood, 3.4f, 2, false);
        foreach (int x in (int[])[-70, -10, 66]) p.Part().Rod(Wood, 3, 1.6f, 6, x, 4, x, -8);
        p.Part().Ball(-4, -34, 24, 24, Metal, 4.4f, 2.4f);
        // Each tooth takes .3 of the .314 radians it has and puts its tip at .12, so it leans. Its
        // foot lies at 23, inside the disc of 24, and leaves no gap there.
        for (int i = 0; i < 20; i++) { float a = i * MathF.Tau / 20; p.Fill(Poly(-4 + MathF.Cos(a) * 23, -34 + MathF.Sin(a) * 23, -4 + MathF.Cos(a + .12f) * 28, -34 + MathF.Sin(a + .12f) * 28, -4 + MathF.Cos(a + .3f) * 23, -34 + MathF.Sin(a + .3f) * 23), Metal, 3); }
        p.Ball(-4, -34, 5, 5, Wood, 3, 1.4f);
        // A piece of the trunk is painted once more after the blade, over the teeth that reach to
        // -32, so the blade seems to stand in the wood.
        p.Part().Rod(Wood, 3.6f, 1.3f, 20, -60, -17, -30, -17);
        foreach (int x in (int[])[-92, 92]) p.Part().Rod(Wood, 3.8f, 2, 8, x, 2, x, -84);
        // Comes after the posts, because its lower edge at -78 has to hide their upper ends at -84
        // and -92.
        p.Part().Slates(Poly(-108, -78, -92, -128, 92, -128, 108, -78), Wood, 2.8f, 8, 12);
        p.Touch(Rect(-108, -81, 216, 3), -1);
        foreach (var (x, r) in ((int, int)[])[(-70, 12), (-20, 8), (60, 14)]) p.Fill(p.Blob(x, -88, r, r * .4f, .3f), Leaf, 3, 2);
        for (int i = 0; i < 40; i++) p.Dot((int)p.R(-50, 40), (int)p.R(3, 10), 2, 1, Gold, p.R(3, 5));
        p.Tufts(-100, 100, 5, 12, Grass, 2.8f, 6);
        return p.Bake();
    }

    /// <summary>St Wystan's well: seven hooks under the eaves, cups on six of them.</summary>
    private static Sprite WellHouse()
    {
        var p = new Picture(150, 140, 75, 122, 6);
        // These are the far pillars. The near ones stand wider apart, at 56, and are painted after
        // the well, which gives the depth.
        foreach (int x in (int[])[-46, 46]) p.Masonry(Rect(x - 6, -76, 12, 60), Stone, 2.4f, 7);
        p.Part().Fill(Oval(0, -18, 42, 12), Stone, 4.4f, 3.4f);
        p.Fill(Oval(0, -17, 35, 8.6f), Water, 2, 3.4f);
        p.Line(Water, 5, 1.2f, -18, -18, -6, -18);
        p.Line(Water, 5, 1.2f, 6, -14, 16, -14);
        // The upper edge sags to -6.5 in the middle, close to the front of the oval rim at -6, so
        // the wall seems to go down from the rim.
        var ring = Svg("M-42 -17 Q0 4 42 -17 L42 0 Q0 22 -42 0Z");
        p.Part().Masonry(ring, Stone, 3.2f, 7);
        // Keeps the shade on the curved wall. The Pop has to come before the pillars, or they
        // would be cut off too.
        p.Clip(ring);
        p.Touch(Rect(18, -20, 30, 44), -.9f);
        p.Pop();
        foreach (int x in (int[])[-56, 56]) p.Part().Masonry(Rect(x - 7, -72, 14, 74), Stone, 3.4f, 8);
        p.Part().Slates(Poly(-74, -68, -44, -108, 44, -108, 74, -68), Slate, 2.8f);
        p.Touch(Rect(-74, -71, 148, 3), -1);
        p.Part().Fill(Rect(-46, -111, 92, 6, 2), Stone, 4, 2.6f);
        for (int i = 0; i < 7; i++)
        {
            int x = -39 + i * 13;
            p.Part().Line(Metal, 3.6f, 1.4f, x, -67, x, -61);
            // The hook at i = 4, which is x = 13, stays empty. The cups alternate by index: gold
            // at 0, 2 and 6, metal at 1, 3 and 5.
            if (i != 4) p.Part().Form(Rect(x - 3, -61, 6, 7, 1), i % 2 == 0 ? Gold : Metal, 3.2f, 1.2f);
        }
        p.Tufts(-62, 62, 8, 12, Grass, 2.8f, 6);
        return p.Bake();
    }

    private static Sprite Windmill()
    {
        var p = new Picture(150, 190, 75, 176, 6);
        var tower = Poly(-42, 0, -27, -118, 27, -118, 42, 0);
        p.Fill(tower, Bone, 4, 2.8f, 1, 0);
        // The blotches are scattered as far as 38 from the middle, but the tower narrows to 27 at
        // the top, so the clip holds them in. It ends before the footing, which is wider than the
        // tower.
        p.Clip(tower);
        for (int i = 0; i < 26; i++) p.Touch(p.Blob(p.R(-38, 38), p.R(-112, -8), p.R(4, 9), p.R(1, 3), .3f), p.Chance(.5f) ? .7f : -.7f);
        p.Touch(Rect(18, -120, 26, 120), -.8f);
        p.Pop();
        p.Part().Masonry(Poly(-44, 2, -42, -16, 42, -16, 44, 2), Stone, 3, 7);
        p.Part().Slates(Poly(-34, -114, -10, -152, 10, -152, 34, -114), Clay, 2.8f, 5, 6);
        p.Part().Fill(Rect(-13, -42, 26, 44, 2), Wood, 4, 2.4f);
        Parts.Door(p, Rect(-10, -39, 20, 41, 2), -10, 5, -10, -30);
        Parts.Casement(p, 0, -66, 11, 13);
        p.Tufts(-42, 42, 3, 12, Grass, 2.8f, 6);
        return p.Bake();
    }

    /// <summary>Four sails about their axle.</summary>
    private static Sprite Sails(float turn)
    {
        // The origin is the exact middle, so the axle stays put from sprite to sprite. The
        // farthest corner of a sail is about 86 away, within the 95 there is.
        var p = new Picture(190, 190, 95, 95, 3);
        for (int i = 0; i < 4; i++)
        {
            // The turn holds until Pop, so each sail is painted as if it pointed straight up.
            p.Push(0, 0, turn + i * 90 + 12);
            p.Part().Fill(Rect(3, -84, 17, 62), Bone, 4.4f, 3.6f);
            for (int y = -80; y < -22; y += 9) p.Touch(-1, 1.2f, 3, y, 20, y);
            p.Part().Rod(Wood, 3.8f, 2, 4, 0, -4, 0, -86);
            p.Pop();
        }
        p.Part().Ball(0, 0, 6, 6, Metal, 4, 1.8f);
        return p.Bake();
    }

    /// <summary>Sloping doors over steps that go down.</summary>
    private static Sprite Hatch(bool overgrown)
    {
        var p = new Picture(70, 50, 35, 40, 3);
        p.Masonry(Rect(-26, -28, 52, 29, 1), Stone, 3.2f, 7);
        p.Part().Planks(Poly(-21, 0, -19, -26, -1, -26, -1, 0), Wood, 2.8f, 3);
        p.Part().Planks(Poly(1, 0, 1, -26, 19, -26, 21, 0), Wood, 3, 3);
        foreach (int y in (int[])[-20, -7]) { p.Line(Metal, 1.6f, 2.4f, -19, y, -4, y); p.Line(Metal, 1.6f, 2.4f, 4, y, 19, y); }
        p.Dot(-4, -13, 2, 3, Gold, 4);
        p.Dot(2, -13, 2, 3, Gold, 4);
        // Only the grass differs, so both hatches keep the same shape and place.
        if (overgrown) p.Tufts(-28, 28, 2, 6, Grass, 2.8f, 5);
        return p.Bake();
    }

    /// <summary>Holds two shirts and a stocking.</summary>
    private static Sprite Pillory()
    {
        var p = new Picture(110, 96, 55, 82, 6);
        p.Part().Planks(Rect(-40, -12, 80, 12), Wood, 3, 2, false);
        p.Part().Planks(Rect(-44, -16, 88, 5), Wood, 4.2f, 1, false);
        foreach (int x in (int[])[-24, 24]) p.Part().Rod(Wood, 3.6f, 1.8f, 7, x, -14, x, -64);
        p.Part().Planks(Rect(-38, -62, 76, 18, 1), Wood, 3.4f, 2, false);
        foreach (var (x, r) in ((int, float)[])[(-26, 3), (0, 5.4f), (26, 3)]) p.Fill(Oval(x, -53, r, r), Coal, .8f);
        // The two shirts cover the small holes at -26 and 26 and leave the large one in the middle
        // open.
        p.Part().Form("M-36 -62 L-14 -62 L-12 -56 L-17 -52 L-18 -34 L-32 -34 L-33 -52 L-38 -56Z", Bone, 4, 2);
        p.Part().Form("M10 -62 L30 -62 L34 -54 L29 -51 L28 -36 L13 -36 L12 -51 L7 -54Z", Slate, 3.6f, 2);
        p.Part().Form("M37 -60 L41 -60 L41 -46 L46 -43 L45 -40 L37 -41Z", Red, 3.4f, 1.4f);
        return p.Bake();
    }

    private static Sprite Oven()
    {
        var p = new Picture(110, 96, 55, 82, 6);
        // The chimney goes before the dome, which then hides its foot.
        p.Masonry(Rect(12, -74, 14, 40), Stone, 2.8f, 6);
        p.Part().Form("M-40 -16 Q-42 -54 0 -56 Q42 -54 40 -16Z", Clay, 3.4f, 6);
        for (int i = 0; i < 9; i++) p.Touch(p.Blob(p.R(-30, 30), p.R(-50, -20), p.R(3, 6), 2, .3f), p.Chance(.5f) ? .7f : -.7f);
        p.Part().Masonry(Rect(-44, -18, 88, 19), Stone, 3.2f, 8);
        p.Part().Masonry(Arch(0, -16, 34, 30), Stone, 4, 6);
        p.Part().Fill(Arch(0, -16, 24, 23), Coal, .8f);
        // Painted much like the glass of a lit window, but the oven is added without AddLit, so
        // the fire stays in its one sprite.
        p.Fill("M-10 -16 Q-9 -25 -4 -28 Q-2 -23 2 -30 Q5 -24 8 -26 Q11 -20 10 -16Z", Flame, 2, 4.4f, 0, 1);
        foreach (int x in (int[])[-34, -26, 30]) p.Part().Round(Oval(x, -20, 5, 3), Gold, 4.6f, 2.4f);
        p.Tufts(-44, 44, 3, 10, Grass, 2.8f, 5);
        return p.Bake();
    }

    private static Sprite WashLine()
    {
        var p = new Picture(150, 76, 75, 64, 3);
        Line(p);
        // The tops of the washing follow the line, which sags from -50 at the posts to -45 in the
        // middle. Another sag means moving them.
        p.Part().Form("M-50 -47 L-26 -45 L-26 -14 L-50 -16Z", Bone, 4.2f, 2.4f);
        p.Part().Form("M-18 -45 L2 -44 L4 -38 L0 -36 L0 -18 L-16 -18 L-16 -36 L-20 -38Z", Red, 3.4f, 2);
        p.Part().Form("M12 -45 L24 -45 L24 -20 L20 -20 L18 -36 L16 -20 L12 -20Z", Slate, 3.4f, 1.6f);
        p.Part().Form("M32 -46 L54 -48 L54 -24 L32 -22Z", Gold, 3.6f, 2.4f);
        return p.Bake();
    }

    private static void Line(Picture p)
    {
        foreach (int x in (int[])[-62, 62]) p.Rod(Wood, 3.6f, 1.8f, 4, x, 0, x, -52);
        p.Line("M-62 -50 Q0 -40 62 -50", Bone, 4, 1.2f);
        p.Tufts(-64, 64, 2, 6, Grass, 3, 5);
    }

    private static Sprite Pallet()
    {
        var p = new Picture(84, 40, 42, 28, 3);
        // The blocks reach from -6 to 2 and the front board covers -5 to -1, so their feet show
        // below it.
        foreach (int x in (int[])[-32, 0, 32]) p.Fill(Rect(x - 4, -6, 8, 8), Wood, 2, 1.2f);
        p.Part().Planks(Rect(-38, -22, 76, 18), Wood, 4, 4, false);
        p.Part().Fill(Rect(-38, -5, 76, 4), Wood, 2.4f);
        return p.Bake();
    }

    private static Sprite HandCart()
    {
        // The origin is left of the middle because the handle reaches to 54, while the cart ends
        // at -38.
        var p = new Picture(110, 62, 50, 50, 5);
        p.Rod(Wood, 3.6f, 2, 3, 26, -16, 54, -4);
        for (int i = 0; i < 5; i++) p.Part().Form(p.Blob(-26 + i * 12, -31, 9, 8, .12f), i % 2 == 0 ? Earth : Bone, 3.4f, 2.4f);
        p.Part().Planks(Rect(-38, -27, 66, 15), Wood, 3.5f, 2, false);
        p.Part().Line(Oval(-6, -10, 11, 11), Wood, 2.8f, 3.6f);
        // Each line crosses the whole wheel, so four of them, 45 degrees apart, make eight spokes.
        for (int i = 0; i < 4; i++) { float a = i * MathF.PI / 4, dx = MathF.Cos(a) * 10, dy = MathF.Sin(a) * 10; p.Line(Wood, 3.6f, 2, -6 - dx, -10 - dy, -6 + dx, -10 + dy); }
        p.Ball(-6, -10, 3, 3, Metal, 4, 2);
        return p.Bake();
    }

    private static Sprite FlowerTub()
    {
        var p = new Picture(40, 40, 20, 32, 3);
        p.Planks(Svg("M-13 -12 L13 -12 L11 0 Q0 3 -11 0Z"), Wood, 3.2f, 5);
        p.Line(Metal, 2.4f, 1.6f, -12, -5, 12, -5);
        // Comes after the tub, so the leaves hang over its rim at -12.
        p.Part().Foliage(Leaf, 2, (-6, -15, 6), (6, -15, 6), (0, -18, 6));
        p.Blossoms(7, -10, 9, -23, -13, Red);
        return p.Bake();
    }

    /// <summary>One arm has been turned to the wall.</summary>
    private static Sprite TurnedSign()
    {
        var p = new Picture(60, 64, 30, 56, 6);
        // The stay of the turned arm is painted before the post, which covers its inner end.
        p.Rod(Wood, 2.8f, 1.4f, 4, -2, -36, -13, -42);
        p.Part().Rod(Wood, 3.8f, 2, 4, 0, 1, 0, -48);
        p.Part().Planks(Poly(-4, -30, 17, -30, 23, -25, 17, -20, -4, -20), Wood, 4, 1, false);
        p.Touch(-1.4f, 1.2f, 1, -25, 15, -25);
        p.Part().Planks(Poly(-8, -47, -16, -43, -16, -34, -8, -38), Wood, 2, 1, false);
        p.Tufts(-6, 7, 2, 4, Grass, 3, 5);
        return p.Bake();
    }

    private static Sprite Nest()
    {
        var p = new Picture(30, 18, 15, 13, 3);
        for (int i = 0; i < 18; i++) { float x = p.R(-8, 8), y = p.R(-4, 1); p.Line(Wood, p.R(2, 4), 1.1f, x - 4, y + p.R(-1, 1), x + 4, y); }
        foreach (int x in (int[])[-4, 0, 4]) p.Part().Ball(x, -5, 2, 2.4f, Slate, 5, 3.6f);
        p.Part().Line(Wood, 3.6f, 1.4f, -9, -2, 9, -2);
        return p.Bake();
    }

    private static Sprite StandingStone(int seed)
    {
        var p = new Picture(60, 92, 30, 78, seed + 2);
        // The seed sets the shape as well as the chance marks: with 1 the stone is 60 high, with 2
        // it is 64 and leans 7 to the right instead of 3 to the left.
        float lean = seed == 2 ? 7 : -3, high = 56 + seed * 4;
        // The foot stays where it is, the points halfway up move by half the lean and the top by
        // all of it.
        p.Form(Poly(-15, 2, -14 + lean * .5f, -high * .7f, -7 + lean, -high, 6 + lean, -high + 4, 13 + lean * .5f, -high * .6f, 14, 2), Stone, 2.8f, 5);
        for (int i = 0; i < 4; i++) p.Touch(-1, 1.3f, p.R(-8, 4), -high * .7f + i * 10, p.R(-6, 8), -high * .7f + i * 10 + p.R(4, 9));
        if (seed == 1) { p.Touch(Oval(0, -34, 5, 5), -1.4f, 1.4f); p.Touch(Oval(0, -34, 2, 2), -1.4f, 1.4f); }
        p.Fill(p.Blob(-6 + lean, -high + 6, 7, 4, .3f), Leaf, 3.4f, 2.4f);
        p.Tufts(-18, 18, 4, 8, Grass, 2.8f, 7);
        return p.Bake();
    }

    /// <summary>The hermit's roof: three poles, bark and a blanket.</summary>
    private static Sprite LeanTo()
    {
        var p = new Picture(120, 84, 60, 70, 3);
        p.Fill(Poly(-40, 0, -30, -46, 34, -46, 44, 0), Coal, 1.2f);
        p.Part().Form("M-26 -2 Q-24 -10 0 -10 Q26 -10 28 -2Z", Red, 2.8f, 2);
        p.Part().Planks(Poly(-52, -20, -30, -60, 32, -60, 52, -20), Wood, 2.8f, 9);
        for (int i = 0; i < 9; i++) p.Fill(p.Blob(p.R(-40, 40), p.R(-54, -24), p.R(5, 11), 4, .3f), Leaf, 3.2f, 2);
        // The poles lean inwards like the roof, from 48 at the foot to about 30, and stick out 4
        // above it.
        foreach (int x in (int[])[-48, 48]) p.Part().Rod(Wood, 3.8f, 2, 4.4f, x, 2, x * .62f, -64);
        p.Tufts(-50, 50, 3, 9, Grass, 2.8f, 6);
        return p.Bake();
    }

    private static Sprite PyreRuin()
    {
        var p = new Picture(110, 50, 55, 36, 4);
        p.Fill(p.Blob(0, 0, 46, 10, .1f, 12), Coal, 2);
        foreach (var (x, y, to, end) in ((int, int, int, int)[])[(-34, -4, 14, -12), (-20, -14, 30, -4), (-8, 0, 38, -9), (-30, 3, 4, -1)]) p.Part().Rod(Coal, 3.6f, 1.4f, 6, x, y, to, end);
        for (int i = 0; i < 12; i++) p.Dot((int)p.R(-34, 34), (int)p.R(-4, 6), 2, 1, Bone, 3);
        p.Tufts(-46, 46, 8, 14, Grass, 3, 7);
        return p.Bake();
    }

    /// <summary>Low stones without a name, half sunk in the grass.</summary>
    private static Sprite Unmarked(int seed)
    {
        var p = new Picture(36, 34, 18, 26, seed + 1);
        // The seed raises the whole top: with 2 the heights become 16, 17 and 15, so the left
        // shoulder stays a little higher than the right.
        p.Form(Svg($"M-9 2 L-10 -9 Q-8 -{14 + seed} 0 -{15 + seed} Q8 -{13 + seed} 9 -8 L10 2Z"), Stone, 2.6f, 2.6f);
        p.Fill(p.Blob(-3, -2, 5, 3, .3f), Leaf, 3, 2);
        p.Tufts(-13, 13, 4, 8, Grass, 2.8f, 7);
        return p.Bake();
    }
}
