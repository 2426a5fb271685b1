/*
 * Paints the sprites for things found in a yard and registers them by name in an album. List is
 * the way in: it pairs each name with a delegate that returns a finished Sprite. A painter makes
 * its own Picture, draws in coordinates around an origin inside it, with y growing downwards and
 * heights therefore negative, and ends with Bake. Later strokes cover earlier ones, so the order
 * of the calls is the depth order, back to front. LogEnd, Hat, Wheel, Guest and Cloth draw into a
 * caller's Picture and leave the baking to it, and the class keeps no state between calls.
 */
using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.Shapes;

namespace Hollowmere.Studio.Paint;

/// <summary>What stands about in a yard.</summary>
internal static class Yard
{
    /// <summary>
    /// The names are the keys other code must use, so renaming one is more than a local change.
    /// Where a painter takes arguments, a lambda fixes them here, which is how one method serves
    /// several names. Only lantern_post goes in through AddLit.
    /// </summary>
    public static void List(Album album)
    {
        album.Add("barrel", Barrel);
        album.AddLit("lantern_post", LanternPost);
        album.Add("grave_candle", Candle);
        album.Add("row_lantern", RowLantern);
        album.Add("cart_coffin", () => Cart(Guest));
        album.Add("cart_empty", () => Cart(Cloth));
        album.Add("timber_pile", () => Logs(3));
        album.Add("timber_rack", TimberRack);
        // One log end by itself: centred 7 above the baseline with a radius of 7.4, it just
        // touches the ground.
        album.Add("timber_log", () => { var p = new Picture(20, 20, 10, 17, 3); LogEnd(p, 0, -7, 7.4f); return p.Bake(); });
        album.Add("pyre_flames", Flames);
        album.Add("timber_pile_small", () => Logs(2));
        album.Add("stone_rack", StoneRack);
        album.Add("stone_cut", () => CutBlock(Stone));
        album.Add("marble_cut", () => CutBlock(Bone));
        album.Add("well", Well);
        album.Add("signpost", Signpost);
        album.Add("notice_board", NoticeBoard);
        album.Add("bridge", Bridge);
        album.Add("fence_wood_long", () => WoodFence(96));
        album.Add("fence_wood_side", WoodFenceSide);
        album.Add("torch", Torch);
        album.Add("campfire", Campfire);
        album.Add("beehive", () => Beehive());
        album.Add("beehive_full", () => Beehive(full: true));
        album.Add("haystack", Haystack);
        album.Add("crate", Crate);
        album.Add("sack", Sack);
        album.Add("bucket", Bucket);
        album.Add("scarecrow", () => Scarecrow(Wood));
        album.Add("scarecrow_bare", () => Scarecrow(null));
        album.Add("scarecrow_wig", () =>
        {
            var p = new Picture(34, 34, 17, 16, 5);
            p.Part().Fill("M-11 10 Q-14 -2 -8 -8 Q0 -13 8 -8 Q14 -2 11 11 L7 13 Q9 2 5 -2 L-5 -2 Q-9 2 -7 12Z", Stone, 4, 2.4f);
            // Strands spread downwards from y -8. The middle one stops at -4 because the wig's
            // front is cut away from -2 down, while the others run on into the side locks.
            foreach (int x in (int[])[-9, -5, 0, 5, 9]) p.Touch(-.8f, 1, x * .6f, -8, x, x is 0 ? -4 : 9);
            return p.Bake();
        });
        album.Add("scarecrow_hat", () => { var p = new Picture(30, 18, 15, 14); Hat(p, 0, -1, Plum); p.Line("M-6 -4 Q0 -2 6 -4", Gold, 4, 1.6f); return p.Bake(); });
        album.Add("compost_heap", Compost);
        album.Add("market_stall", Stall);
        // Each pass of a foreach has its own size, so every lambda keeps the number that is in its
        // name. The sizes are half widths: shadow_8 is 17 pixels wide.
        foreach (int size in (int[])[8, 14, 22, 34, 52]) album.Add($"shadow_{size}", () => Shadow(size));
    }

    /// <summary>A soft dark pool to lay under things that stand or fly.</summary>
    private static Sprite Shadow(int half)
    {
        // A third as high as wide, in whole numbers, but never under 3: a half width of 8 would
        // give 2 and is raised to 3, while 34 gives 11.
        int high = Math.Max(3, half / 3);
        // Twice the half size plus one leaves a true middle pixel, and that pixel is the anchor.
        var s = new Sprite(half * 2 + 1, high * 2 + 1, half, high);
        // Plain ellipse test, with .4 added to both radii. Without it the outermost pixels would
        // come to exactly 1 and fail the test. With a half width of 8, the pixel at x 8, y 0 gives
        // 64 / 70.56, about .91, and is kept. Pixels outside are not written.
        for (int y = -high; y <= high; y++)
            for (int x = -half; x <= half; x++)
                if (x * x / (half + .4f) / (half + .4f) + y * y / (high + .4f) / (high + .4f) < 1) s[half + x, high + y] = 0x5a1b1728;
        return s;
    }

    /// <summary>
    /// Each row holds one log fewer than the row below and starts 5 further right, so logs sit in
    /// the hollows: 3 rows make 6 + 5 + 4 = 15 logs, 2 rows make 11. The posts grow with the rows,
    /// to -32 for three. Five rows would need posts to -52, more than the 50 pixels above the
    /// origin.
    /// </summary>
    private static Sprite Logs(int rows)
    {
        var p = new Picture(84, 58, 42, 50, 6);
        foreach (int x in (int[])[-32, 32]) p.Rod(Wood, 2.6f, 1.4f, 3.4f, x, 1, x, -10 * rows - 2);
        for (int row = 0; row < rows; row++)
        {
            for (int i = 0; i < 6 - row; i++)
            {
                LogEnd(p, -25 + i * 10 + row * 5, -5 - row * 9, 5.4f);
            }
        }
        return p.Bake();
    }

    /// <summary>
    /// All rings are fractions of the radius, so the same drawing serves the pile at 5.4 and the
    /// single log at 7.4. The pale face is shifted slightly up and left, which leaves more bark
    /// showing at the lower right.
    /// </summary>
    private static void LogEnd(Picture p, float x, float y, float radius)
    {
        p.Part().Ball(x, y, radius, radius * .96f, Wood, 2.8f, 1.4f);
        p.Fill(Oval(x - .3f, y - .2f, radius * .74f, radius * .7f), Wood, 4.4f, 3.6f);
        p.Touch(Oval(x, y, radius * .37f, radius * .37f), -1, 1);
    }

    /// <summary>Two bearers and four posts, before anything lies between them.</summary>
    private static Sprite TimberRack()
    {
        // Canvas, origin and post height match those of the three-row pile, so change them
        // together if the two are to stay the same size.
        var p = new Picture(84, 58, 42, 50, 6);
        foreach (int x in (int[])[-37, 37]) p.Rod(Wood, 2.6f, 1.4f, 3.4f, x, 1, x, -32);
        p.Part().Rod(Wood, 3, 1.6f, 4, -37, -1, 37, -1);
        p.Tufts(-38, 38, 2, 5, Grass, 3, 5);
        return p.Bake();
    }

    private static Sprite Flames()
    {
        var p = new Picture(76, 50, 38, 44, 3);
        // Each pair is a tongue's middle and its height. The tallest, 38, stays below the 44
        // pixels above the origin.
        foreach (var (x, high) in ((int, int)[])[(-24, 20), (-12, 30), (2, 38), (14, 27), (25, 18)])
        {
            // The outer tongue peaks at x + 1 and the inner one over it at .42 of the height: for
            // (2, 38) the tips are at -38 and about -16, both at x 3.
            p.Fill($"M{x - 8} 0 Q{x - 10} {-high * .5f} {x - 3} {-high * .7f} Q{x - 2} {-high * .5f} {x + 1} {-high} Q{x + 3} {-high * .6f} {x + 8} {-high * .45f} Q{x + 10} {-high * .2f} {x + 7} 0Z", Flame, 1.8f, 4, 0, 1);
            p.Fill($"M{x - 3} 0 Q{x - 4} {-high * .3f} {x + 1} {-high * .42f} Q{x + 5} {-high * .2f} {x + 3} 0Z", Flame, 4.8f);
        }
        return p.Bake();
    }

    /// <summary>Two beams between stakes, on which cut stones lie dry.</summary>
    private static Sprite StoneRack()
    {
        var p = new Picture(84, 40, 42, 30, 6);
        foreach (int x in (int[])[-34, 34]) p.Rod(Wood, 2.6f, 1.4f, 3.4f, x, 0, x, -14);
        // The beam at -6 is the farther one and comes first. Both cover the posts, whose tops
        // still show above them.
        foreach (int y in (int[])[-6, 0]) p.Part().Planks(Rect(-35, y - 3, 70, 5, 1), Wood, 3.4f, 5);
        p.Tufts(-34, 34, 3, 6, Grass, 3, 5);
        return p.Bake();
    }

    private static Sprite CutBlock(Ramp stone)
    {
        var p = new Picture(30, 28, 15, 22, 4);
        p.Part().Fill(Rect(-8, -12, 16, 12, 2), stone, 3.2f, 2.4f);
        // The top face is one pixel narrower than the block, so the body's own tone remains as an
        // edge on the right.
        p.Fill(Rect(-8, -12, 15, 4, 1.5f), stone, 4.4f);
        p.Touch(-1, 1, 2, -7, -1, -2);
        return p.Bake();
    }

    private static Sprite Well()
    {
        var p = new Picture(64, 84, 32, 74, 6);
        foreach (int x in (int[])[-19, 19]) p.Rod(Wood, 3.6f, 2, 4, x, -14, x, -54);
        p.Rod(Wood, 4, 2.2f, 4, -18, -40, 18, -40);
        p.Line(Bone, 3, 1.2f, 2, -40, 2, -27);
        // Painted before the rim, which then hides the bucket's lower part from about -25 down, so
        // that it seems to hang behind the near wall.
        p.Part().Planks(Rect(-3, -29, 10, 9, 1), Wood, 3.6f, 3);
        p.Part().Fill(Oval(0, -18, 21, 7), Stone, 4.4f, 3.4f);
        p.Fill(Oval(0, -17.4f, 16, 4.8f), Coal, 1);
        var ring = Svg("M-21 -17 Q0 -5 21 -17 L21 -3 Q0 9 -21 -3Z");
        p.Part().Masonry(ring, Stone, 3.1f, 6.4f);
        // Keeps the shade on the stones: its rectangle reaches x 24, but the ring ends at 21. The
        // Pop has to come before the roof and the grass, as both lie outside the ring.
        p.Clip(ring);
        p.Touch(Rect(10, -20, 14, 30), -1);
        p.Pop();
        // Comes after the posts so that it hides their tops, which reach -54, above the eaves at
        // -48.
        p.Part().Slates(Poly(-27, -48, -16, -66, 16, -66, 27, -48), Clay, 2.8f, 5, 6);
        p.Tufts(-22, 22, 4, 6, Grass, 3, 5);
        return p.Bake();
    }

    private static Sprite Signpost()
    {
        var p = new Picture(52, 60, 26, 54, 6);
        p.Rod(Wood, 3.8f, 2, 4, 0, 1, 0, -44);
        p.Part().Planks(Poly(-4, -42, 15, -42, 21, -37, 15, -32, -4, -32), Wood, 4, 1, false);
        p.Part().Planks(Poly(4, -29, -14, -29, -20, -24, -14, -19, 4, -19), Wood, 3.6f, 1, false);
        // The carved lines run along the middle of each board, at -37 and -24, and must move with
        // the boards above.
        foreach (var (x, y) in ((int, int)[])[(0, -37), (-13, -24)]) p.Touch(-1.4f, 1.2f, x, y, x + 11, y);
        p.Tufts(-6, 7, 2, 4, Grass, 3, 5);
        return p.Bake();
    }

    private static Sprite NoticeBoard()
    {
        var p = new Picture(64, 60, 32, 52, 6);
        foreach (int x in (int[])[-20, 20]) p.Rod(Wood, 3.4f, 1.8f, 4, x, 1, x, -38);
        p.Part().Planks(Rect(-24, -40, 48, 27, 1), Wood, 3.2f, 3, false);
        p.Part().Slates(Poly(-29, -39, -24, -47, 24, -47, 29, -39), Wood, 2.4f, 4, 7);
        foreach (var (x, y, w, h) in ((int, int, int, int)[])[(-19, -34, 13, 16), (-3, -36, 11, 11), (10, -32, 10, 14)])
        {
            p.Part().Fill(Rect(x, y, w, h), Bone, 4.9f, 4);
            // A line of writing every 3 pixels, stopping short of the lower edge: a note 16 high
            // gets four, one 11 high gets two.
            for (int i = 3; i < h - 2; i += 3) p.Touch(-1.4f, 1, x + 2, y + i + .5f, x + w - 3, y + i + .5f);
            p.Dot(x + w / 2, y, 1, 1, Red, 3);
        }
        return p.Bake();
    }

    /// <summary>A plank bridge over a brook, running from left to right.</summary>
    private static Sprite Bridge()
    {
        var p = new Picture(160, 80, 80, 46, 6);
        // The first pass is the far rail, the second the near one.
        foreach (int y in (int[])[-26, 24])
        {
            // Only in the second pass, between the two rails. Painted after the near rail, the
            // deck would cover its handrail, which lies at y 15 inside the deck's -20 to 22.
            if (y > 0) p.Part().Planks(Rect(-70, -20, 140, 42), Wood, 3.6f, 18);
            for (int x = -68; x <= 68; x += 34) p.Part().Rod(Wood, 3.6f, 2, 4.4f, x, y + 4, x, y - 13);
            p.Part().Rod(Wood, 4.4f, 2.6f, 4, -72, y - 9, 72, y - 9);
        }
        return p.Bake();
    }

    private static Sprite WoodFence(int width)
    {
        // The origin is at the fence's left end, not its middle, with 6 pixels to spare on either
        // side.
        var p = new Picture(width + 12, 36, 6, 30, width);
        foreach (int y in (int[])[-16, -8]) p.Planks(Rect(0, y, width, 4), Wood, 3.4f, 1, false);
        // Pales stand 12 apart, starting 6 in. For a width of 96 the last is at 90, again 6 from
        // the end, so lengths set end to end keep the spacing. A width that is no multiple of 12
        // breaks that.
        for (int x = 6; x < width; x += 12)
        {
            float top = -22 + p.R(-1.5f, 1.5f);
            p.Part().Planks(Poly(x - 3, 1, x - 3, top, x, top - 3, x + 3, top, x + 3, 1), Wood, 3.7f, 1);
        }
        p.Tufts(0, width, 2, width / 10, Grass, 3, 5);
        return p.Bake();
    }

    /// <summary>The same fence running away from us, 48 pixels deep.</summary>
    private static Sprite WoodFenceSide()
    {
        var p = new Picture(16, 84, 8, 78, 3);
        // Runs from the far post to the near one so that nearer posts cover those behind. Five
        // posts, 12 apart, span the 48 pixels.
        for (int y = -48; y <= 0; y += 12)
        {
            // The rail joins this post to the one behind it. The farthest post has none behind, so
            // it is skipped.
            if (y > -48) p.Part().Rod(Wood, 4, 2.6f, 3, 0, y - 26, 0, y - 14);
            p.Part().Planks(Rect(-2.5f, y - 23, 5, 24, 1), Wood, 3.6f, 1);
        }
        return p.Bake();
    }

    private static Sprite Torch()
    {
        var p = new Picture(24, 56, 12, 50, 3);
        p.Rod(Wood, 3.6f, 2, 3, 0, 0, 0, -30);
        p.Part().Fill("M-4 -30 L4 -30 L3 -25 L-3 -25Z", Metal, 3, 1.6f);
        p.Part().Fill("M-5 -30 Q-7 -37 -2 -41 Q0 -38 2 -45 Q7 -37 5 -30Z", Flame, 2, 4.4f, 0, 1);
        p.Fill(Oval(0, -32, 2.4f, 2.6f), Flame, 5);
        return p.Bake();
    }

    private static Sprite Campfire()
    {
        var p = new Picture(52, 52, 26, 42, 3);
        // The step of .698 is a ninth of a full turn, which closes the ring with nine stones, so
        // count and step change together. Radii of 17 and 6 flatten the circle to lie on the
        // ground.
        for (int i = 0; i < 9; i++) { float angle = i * .698f; p.Fill(p.Blob(MathF.Cos(angle) * 17, MathF.Sin(angle) * 6, 4.4f, 3.2f), Stone, 4, 2.2f); }
        // The two sides mirror each other, and each log ends past the middle, so they cross under
        // the flame.
        foreach (int side in (int[])[-1, 1]) p.Part().Rod(Wood, 2.8f, 1.4f, 4, side * 12, 2, side * -7, -6);
        p.Part().Fill("M-9 0 Q-12 -12 -5 -17 Q-4 -11 0 -13 Q-1 -24 5 -28 Q4 -18 9 -14 Q12 -6 8 0Z", Flame, 1.6f, 3.6f, 0, 1);
        p.Fill("M-4 0 Q-5 -8 1 -12 Q6 -6 4 0Z", Flame, 4.8f);
        return p.Bake();
    }

    /// <summary>A full one runs over.</summary>
    private static Sprite Beehive(bool full = false)
    {
        var p = new Picture(44, 52, 22, 44, 3);
        foreach (int x in (int[])[-11, 11]) p.Rod(Wood, 3, 1.8f, 3, x, 0, x, -10);
        p.Part().Planks(Rect(-16, -13, 32, 5, 1), Wood, 4, 1, false);
        var skep = Svg("M-13 -12 Q-15 -30 -6 -36 Q0 -40 6 -36 Q15 -30 13 -12Z");
        p.Part().Round(skep, Gold, 4.2f, 2);
        // The bands are drawn out to x 15 on both sides and cut off at the dome's edge. The Pop
        // must come before the bees, two of which are outside the dome.
        p.Clip(skep);
        for (int y = -34; y < -12; y += 5) p.Touch(Svg($"M-15 {y} Q0 {y + 4} 15 {y}"), -1, 1.2f);
        p.Pop();
        p.Part().Fill(Oval(0, -16, 3.4f, 2.6f), Wood, .4f);
        // Starts at the entrance and runs down over the shelf, so it has to follow both.
        if (full) p.Part().Fill("M-3 -14 L3 -14 L3 -9 Q2.4 -7 1.6 -9 L1 -4 Q0 -2 -1 -4 L-1 -10 Q-2 -7 -3 -10Z", Gold, 5, 3.4f);
        foreach (var (x, y) in ((int, int)[])[(-17, -28), (16, -34), (9, -20)]) p.Dot(x, y, 2, 1, Gold, 4);
        return p.Bake();
    }

    private static Sprite Haystack()
    {
        var p = new Picture(64, 58, 32, 48, 3);
        var heap = Svg("M-26 0 Q-24 -26 -9 -38 Q0 -44 9 -38 Q24 -26 26 0 Q0 8 -26 0Z");
        p.Form(heap, Gold, 3, 6);
        p.Clip(heap);
        // The straws start anywhere in a rectangle larger than the rounded heap and may run 8
        // down, so the clip is what keeps the outline clean. Light and dark strokes alternate,
        // thirty of each.
        for (int i = 0; i < 60; i++) { float x = p.R(-24, 24), y = p.R(-36, 2); p.Touch(i % 2 == 0 ? .8f : -.9f, 1, x, y, x + p.R(-2, 2), y + p.R(4, 8)); }
        p.Pop();
        return p.Bake();
    }

    private static Sprite Crate()
    {
        var p = new Picture(40, 42, 20, 34, 3);
        p.Planks(Rect(-14, -18, 28, 19), Wood, 3, 3, false);
        p.Part().Planks(Rect(-14, -27, 28, 10), Wood, 4.2f, 3);
        p.Part().Line(Wood, 3.8f, 3, -12, -2, 12, -15);
        // Drawn after the brace to cover its two ends. The left edges are -14 and 10, since a post
        // 4 wide then ends flush at 14.
        foreach (int x in (int[])[-14, 10]) p.Part().Fill(Rect(x, -18, 4, 19), Wood, 4, 2.8f);
        return p.Bake();
    }

    private static Sprite Sack()
    {
        var p = new Picture(36, 38, 18, 30, 3);
        p.Form("M-11 0 Q-14 -14 -5 -19 L-7 -24 L7 -24 L5 -19 Q14 -14 11 0 Q0 4 -11 0Z", Earth, 3.6f, 3);
        p.Part().Line(Red, 3, 1.8f, -5, -19, 5, -19);
        p.Touch(-1, 1, -3, -15, -5, -4);
        return p.Bake();
    }

    private static Sprite Bucket()
    {
        var p = new Picture(28, 32, 14, 24, 3);
        // The handle goes first, so the rim drawn later covers its ends.
        p.Line("M-7 -12 Q0 -24 7 -12", Metal, 2.4f, 1.4f);
        p.Part().Planks(Svg("M-8 -12 L8 -12 L6 0 Q0 2 -6 0Z"), Wood, 3.4f, 4);
        p.Line(Metal, 2.4f, 1.6f, -7, -4, 7, -4);
        p.Part().Fill(Oval(0, -12, 8, 3), Wood, 4);
        p.Fill(Oval(0, -11.6f, 6, 1.8f), Water, 3.4f);
        return p.Bake();
    }

    /// <summary>
    /// A null hat does not leave the head plain: straw hair is drawn in its place.
    /// </summary>
    private static Sprite Scarecrow(Ramp? hat)
    {
        var p = new Picture(56, 66, 28, 60, 3);
        p.Rod(Wood, 3.4f, 2, 3, 0, 0, 0, -40);
        p.Rod(Wood, 3.4f, 2, 3, -20, -34, 20, -32);
        p.Part().Form("M-16 -37 L16 -35 L16 -28 L8 -28 L9 -12 L4 -14 L0 -10 L-4 -14 L-9 -11 L-8 -28 L-16 -30Z", Slate, 2.6f, 2.4f);
        // Three straws fan out of each sleeve. On the right they all start at (18, -33) and end at
        // x 22.5, at heights -35, -32 and -29.
        foreach (int x in (int[])[-18, 18]) for (int i = -1; i < 2; i++) p.Line(Gold, 3 + i, 1.2f, x, -33, x * 1.25f, -32 + i * 3);
        p.Part().Ball(0, -43, 7, 7, Earth, 4.8f, 3);
        p.Dot(-3, -44, 2, 2, Wood, 0);
        p.Dot(2, -44, 2, 2, Wood, 0);
        p.Line(Wood, 1, 1, -3, -39.5f, 3, -39.5f);
        if (hat is { } felt) Hat(p, 0, -47, felt);
        else foreach (int x in (int[])[-4, 0, 3]) p.Line(Gold, 4, 1.2f, x, -49, x * 1.7f, -54);
        return p.Bake();
    }

    /// <summary>
    /// Here x and y are the middle of the brim, which is 24 wide. The crown leans right and peaks
    /// 11 above it, so a caller needs that much room: the scarecrow's hat at -47 peaks at -58, just
    /// within the 60 available.
    /// </summary>
    private static void Hat(Picture p, float x, float y, Ramp felt) =>
        p.Part().Fill($"M{x - 12} {y} Q{x} {y + 4} {x + 12} {y} L{x + 6} {y - 2} L{x + 2} {y - 11} L{x - 6} {y - 2}Z", felt, 3, 1.6f);

    private static Sprite Compost()
    {
        var p = new Picture(64, 48, 32, 38, 3);
        p.Planks(Rect(-25, -26, 50, 14), Wood, 2.4f, 2, false);
        var heap = Svg("M-22 -6 Q-16 -24 0 -25 Q16 -24 22 -6Z");
        // The heap lies between the rear boards and the front ones, which hide its flat base at
        // -6.
        p.Part().Form(heap, Earth, 2, 4);
        p.Clods(22, -17, 18, -20, -8);
        // The casts put each scrap on a whole pixel.
        for (int i = 0; i < 9; i++) p.Dot((int)p.R(-14, 14), (int)p.R(-21, -10), 3, 1, i % 2 == 0 ? Grass : Orange, 3);
        p.Part().Planks(Rect(-26, -11, 52, 12), Wood, 3.4f, 2, false);
        foreach (int x in (int[])[-28, 24]) p.Part().Fill(Rect(x, -28, 4, 30, 1), Wood, 4, 2.4f);
        return p.Bake();
    }

    private static Sprite Stall()
    {
        var p = new Picture(108, 92, 54, 82, 3);
        foreach (int x in (int[])[-42, 42]) p.Rod(Wood, 3.4f, 2, 4, x, 0, x, -64);
        p.Part().Planks(Rect(-45, -18, 90, 19), Wood, 2.8f, 3, false);
        p.Part().Planks(Rect(-48, -30, 96, 13), Wood, 4, 2, false);
        // Five fruits to a pile: i % 3 steps across by 4 and i / 3 lifts by 3, giving three below
        // at offsets -3, 1 and 5 and two above at -3 and 1.
        foreach (var (x, ramp) in ((int, Ramp)[])[(-34, Orange), (-20, Leaf), (-4, Red), (12, Gold), (30, Plum)])
            for (int i = 0; i < 5; i++) p.Part().Ball(x + i % 3 * 4 - 3, -27 - i / 3 * 3, 2.8f, 2.6f, ramp, 4.4f, 2.4f);
        for (int i = 0; i < 8; i++)
        {
            // Eight strips of 12.5 cover -50 to 50 along the lower edge. At the top each is
            // shifted by 4 - i, so the upper edge runs only from -46 to 45.5 and the awning seems
            // to slope back.
            float x = -50 + i * 12.5f;
            p.Part().Fill($"M{x + 4 - i} -74 L{x + 15 - i} -74 L{x + 12.5f} -52 Q{x + 6} -46 {x} -52Z", i % 2 == 0 ? Red : Bone, i % 2 == 0 ? 3.4f : 4.6f, i % 2 == 0 ? 2.4f : 3.6f, 0);
        }
        return p.Bake();
    }

    private static Sprite Barrel()
    {
        var p = new Picture(34, 44, 17, 38, 2);
        var body = Svg("M-10 -27 Q-14 -14 -10 -1 Q0 4 10 -1 Q14 -14 10 -27Z");
        p.Planks(body, Wood, 3.3f, 5);
        // Shade and hoops are drawn wider than the barrel and trimmed to its curved sides. The lid
        // needs the Pop first, because it rises to about -32 while the body stops at -27.
        p.Clip(body);
        p.Touch(Svg("M4 -30 L16 -30 L16 5 L3 5 Q8 -14 4 -30Z"), -1);
        p.Touch(Svg("M-8 -30 L-5 -30 Q-9 -14 -5 5 L-8 5Z"), .8f);
        foreach (int y in (int[])[-21, -5])
        {
            p.Line($"M-14 {y} Q0 {y + 5} 14 {y}", Metal, 1.6f, 2.6f);
            p.Line($"M-12 {y} Q-6 {y + 2} -1 {y + 2}", Metal, 3.4f, 1.2f);
        }
        p.Pop();
        p.Part().Fill(Oval(0, -27.5f, 10.5f, 4.6f), Wood, 4.4f, 3.4f);
        p.Fill(Oval(0, -27, 8, 3), Slate, 1.6f, 3);
        p.Line(Slate, 4.4f, 1, -4, -27.5f, 0, -27.5f);
        return p.Bake();
    }

    private static Sprite LanternPost()
    {
        // The origin is left of the middle, at the foot of the post, because arm and lantern hang
        // out to the right.
        var p = new Picture(40, 84, 14, 78, 4);
        p.Rod(Wood, 4, 2, 4, 0, -1, 0, -70);
        p.Rod(Wood, 4, 2.4f, 3, -3, -64, 14, -64);
        p.Rod(Wood, 3.4f, 2, 2.4f, 1, -54, 9, -63);
        p.Fill(p.Blob(0, 0, 6, 3), Stone, 3.6f, 2);
        p.Line(Metal, 1, 1, 13.5f, -63, 13.5f, -58);
        p.Part().Fill("M8 -51 Q9 -57 13.5 -58 Q18 -57 19 -51Z", Metal, 3.4f, 1.4f);
        p.Fill(Rect(9, -51, 9, 11), Flame, 3.2f);
        p.Ball(13.5f, -45, 3, 4.5f, Flame, 5, 4.4f);
        p.Dot(9, -51, 1, 11, Metal, 1);
        p.Dot(17, -51, 1, 11, Metal, 1);
        p.Fill(Rect(8, -41, 11, 3, 1), Metal, 3, 1.4f);
        return p.Bake();
    }

    /// <summary>Forged from a seventh of a gate's bar, and heavier than it needs to be.</summary>
    private static Sprite RowLantern()
    {
        var p = new Picture(22, 32, 11, 28);
        p.Line("M-4 -16 Q0 -23 4 -16", Metal, 2.4f, 1.6f);
        p.Part().Fill(Rect(-4, -14, 8, 12), Flame, 4.4f, 3);
        p.Dot(-1, -9, 2, 4, Flame, 5);
        p.Part().Fill(Poly(-7, -13, -3, -17, 3, -17, 7, -13), Metal, 3.6f, 2.2f);
        p.Fill(Rect(-6, -3, 12, 3), Metal, 3, 1.8f);
        // The bars come last, to stand in front of the flame. The outer two are flush with the
        // base, which runs from -6 to 6.
        foreach (int x in (int[])[-6, 0, 5]) p.Fill(Rect(x, -13, 1, 11), Metal, 2);
        return p.Bake();
    }

    private static Sprite Candle()
    {
        var p = new Picture(12, 18, 6, 15);
        p.Fill(Rect(-2, -6, 4, 6), Bone, 5, 3);
        p.Fill("M0 -13 Q4 -8 0 -6 Q-4 -8 0 -13Z", Flame, 3);
        p.Dot(-1, -9, 2, 2, Flame, 5);
        return p.Bake();
    }

    /// <summary>A hand cart, and what lies on it.</summary>
    private static Sprite Cart(Action<Picture> load)
    {
        var p = new Picture(116, 70, 52, 60, 8);
        p.Rod(Wood, 3.6f, 2, 3, 26, -17, 56, -8);
        p.Rod(Wood, 4, 2.4f, 3, 26, -13, 58, -3);
        p.Rod(Wood, 2.6f, 1.4f, 3, 24, -12, 24, 0);
        p.Part().Planks(Rect(-40, -36, 68, 17), Wood, 2.2f, 3, false);
        // The load is painted between the rear boards and the front ones, so whatever lies below
        // -24 disappears behind the front. It must undo each Push or Clip of its own, or the
        // boards and the wheel after it would be drawn wrongly.
        load(p);
        p.Part().Planks(Rect(-42, -24, 72, 13), Wood, 3.5f, 2, false);
        foreach (int x in (int[])[-42, -8, 26]) p.Part().Planks(Rect(x, -27, 4, 17), Wood, 4, 1);
        Wheel(p, -12, -11, 13);
        return p.Bake();
    }

    /// <summary>He rides on straw.</summary>
    private static void Guest(Picture p)
    {
        p.Part().Fill(p.Blob(-6, -26, 33, 5, .1f, 14), Gold, 3.4f, 2);
        // Moves the origin to the middle of the straw for the figure, and the Pop gives the cart
        // its own origin back.
        p.Push(-6, -26);
        Remains.Guest(p);
        p.Pop();
    }

    /// <summary>What lies over them, when nobody lies under it.</summary>
    private static void Cloth(Picture p)
    {
        // The lower edge at -20 reaches 4 pixels behind the front boards, so no gap shows.
        p.Part().Fill("M-30 -26 Q-26 -33 -14 -32 Q-4 -35 6 -32 Q14 -32 16 -26 L16 -20 L-30 -20Z", Bone, 2.8f, 2);
        p.Line(Bone, 3.8f, 1.4f, -22, -30, -8, -31);
    }

    private static void Wheel(Picture p, float x, float y, float radius)
    {
        p.Part().Fill(Oval(x, y, radius, radius), Wood, 1);
        p.Part();
        // Each line is a full diameter, so four of them, an eighth of a turn apart, make eight
        // spokes.
        for (int i = 0; i < 4; i++)
        {
            float angle = .3f + i * MathF.PI / 4, dx = MathF.Cos(angle) * (radius - 3), dy = MathF.Sin(angle) * (radius - 3);
            p.Line(Wood, 3.6f, 2, x - dx, y - dy, x + dx, y + dy);
        }
        p.Line(Oval(x, y, radius - 2, radius - 2), Wood, 2.6f, 3.6f);
        float rim = radius - 1.4f;
        // A glint along the upper left of the rim. The end point's factors, .25 and .97, are
        // nearly a cosine and sine pair, which keeps it on the circle, so change them only
        // together.
        p.Line($"M{x - rim} {y} A{rim} {rim} 0 0 1 {x + rim * .25f} {y - rim * .97f}", Wood, 4.4f, 1.6f);
        p.Ball(x, y, 3, 3, Metal, 4, 2);
    }
}
