/*
 * Paints the pieces a room is put together from: back and front walls, side strips, corner shadows
 * and window light. List only hands functions to the album, so nothing is painted until one of
 * them is called. Back sets up a wall picture, lets a painter such as Nave or Vaults fill it, and
 * then lays shadows and a dark rim over the result. Front, Shade and Shaft work on a Sprite
 * directly. Wall painters count from the foot of the wall: x runs from 0 to its width, y from
 * -high at the top to 0 at the floor.
 */
using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.Shapes;

namespace Hollowmere.Studio.Paint;

/// <summary>
/// The rooms one walks in. A back wall is one picture, as wide as its floor, and stands on the floor's upper left corner.
/// The low wall nearest to us is another, with the way out in it; it hangs from the floor's lower left corner.
/// </summary>
internal static class Rooms
{
    /// <summary>
    /// Cap is the thickness of the dark rim above and beside a wall. Back, Front and the side strip
    /// share it, and their rims line up only because they do.
    /// </summary>
    private const int Tile = 48, Cap = 10;

    public static void List(Album album)
    {
        // A room's back and front need the same number of tiles, or the two walls differ in width.
        // The church has 17 in both: 17 * 48 = 816 pixels, plus 10 of rim at either side.
        album.Add("room_wall_church", () => Back(17, 118, Nave));
        album.Add("room_wall_home", () => Back(9, 66, Parlour));
        album.Add("room_wall_morgue", () => Back(12, 72, ColdStone));
        album.Add("room_wall_cellar", () => Back(12, 60, Vaults));
        album.Add("room_wall_hull", () => Back(8, 66, Hull));
        album.Add("room_front_hull", () => Front(8, Wood, 2));
        album.Add("room_wall_listening", () => Back(12, 64, Niches));
        album.Add("room_front_listening", () => Front(12, Leaf, 9));
        album.Add("room_front_church", () => Front(17, Stone, 8.5f));
        album.Add("room_front_home", () => Front(9, Wood, 2));
        album.Add("room_front_morgue", () => Front(12, Stone, 2));
        album.Add("room_front_cellar", () => Front(12, Slate, 3.5f, 9));
        album.Add("room_side", () => new Sprite(Cap, Tile, 0, Tile).Box(0, 0, Cap, Tile, Coal[1]).Box(0, 0, 1, Tile, Coal[2]).Box(Cap - 1, 0, 1, Tile, Coal[2]));
        album.Add("room_shade", () => Shade(48, 14, (_, y) => 1 - y / 14f));
        album.Add("room_shade_side", () => Shade(10, 48, (x, _) => 1 - x / 10f));
        album.Add("light_shaft", Shaft);
    }

    /// <summary>Where walls meet it is darker, this deep.</summary>
    public static Sprite Back(int tiles, int high, Action<Picture, int, int> draw, int corner = 5)
    {
        int width = tiles * Tile;
        // The origin lies Cap in from the left and on the bottom edge, so painters can count from
        // the wall's lower left corner and ignore the rim. Nothing below y 0 fits on the picture.
        var p = new Picture(width + 2 * Cap, high + Cap, Cap, high + Cap, tiles + high);
        draw(p, width, high);
        // With a corner of 5 the top five rows lie in both bands and the next six only in the
        // weaker one, so the shadow fades in two steps. This has to follow draw, or the painter
        // would cover it.
        p.Touch(Rect(0, -high, width, corner), -1);
        p.Touch(Rect(0, -high, width, (2 * corner) + 1), -.5f);
        foreach (float x in (float[])[0, width - corner - 1]) p.Touch(Rect(x, -high, corner + 1, high), -.8f);
        p.Touch(Rect(0, -3, width, 3), -1);
        // The rim comes after the wall and hides what a painter let run over the edge. Nave's
        // outer pier has its middle at x 4 and a foot 22 wide, so it reaches to -7; the rim covers
        // -10 to 0.
        p.Part().Fill(Rect(-Cap, -high - Cap, width + 2 * Cap, Cap), Coal, 1);
        foreach (int x in (int[])[-Cap, width]) p.Fill(Rect(x, -high, Cap, high), Coal, 1);
        p.Line(Coal, 3, 1, 0, -high - .5f, width, -high - .5f);
        foreach (float x in (float[])[-.5f, width + .5f]) p.Line(Coal, 3, 1, x, -high, x, 0);
        return p.Bake(outline: false);
    }

    /// <summary>Green stone with a niche for everybody who once sat here and waited to be heard.</summary>
    private static void Niches(Picture p, int width, int high)
    {
        p.Masonry(Rect(0, -high, width, high), Slate, 2.6f, 15, .3f, 1);
        // 44 leaves 2 when divided by 3, so x % 3 runs 2, 1, 0 and starts again. On 12 tiles that
        // makes 13 niches, and those at 114, 246, 378 and 510 stay empty. A step that 3 divides
        // would put a wisp in them all.
        for (int x = 26; x < width - 20; x += 44)
        {
            p.Part().Fill(Arch(x, -16, 24, 34), Slate, 4, 2.8f);
            p.Part().Fill(Arch(x, -16, 18, 30), Coal, 1, 1.6f, 0, 1);
            if (x % 3 != 0) { p.Part().Ball(x, -22, 4.4f, 5.4f, Wisp, 3.6f, 2); p.Dot(x - 1, -25, 1, 2, Wisp, 5); }
        }
        p.Touch(Rect(0, -12, width, 12), -.6f);
    }

    /// <summary>The top of the wall that we look over. Its gaps are doors, with a worn sill and a step.</summary>
    private static Sprite Front(int tiles, Ramp sill, params float[] doors)
    {
        const int high = 24, half = 17;
        int width = tiles * Tile;
        // Only the upper 12 rows are wall. The 12 below stay unpainted except where a door's sill
        // and steps reach down.
        var s = new Sprite(width + 2 * Cap, high, Cap, 0).Box(0, 0, width + 2 * Cap, 12, Coal[1]).Box(Cap, 0, width, 1, Coal[3]);
        foreach (float door in doors)
        {
            // Box counts from the sprite's left edge, so the rim has to be added. Door 2 has its
            // middle at 10 + 96 = 106, and its gap runs from 89 to 123 with a jamb of 4 at both
            // sides.
            int x = Cap + (int)(door * Tile);
            s.Box(x - half - 4, 0, 2 * half + 8, 14, sill[1]).Box(x - half - 4, 0, 4, 14, sill[3]).Box(x + half, 0, 4, 14, sill[3]);
            // Three steps of 7 rows use 21 of the 24. Going down, a step loses one pixel at both
            // ends, which gives widths of 34, 32 and 30, and moves one shade down the ramp. The
            // sill's ramp must reach index 4 for the first edge.
            for (int step = 0; step < 3; step++)
            {
                s.Box(x - half + step, step * 7, 2 * (half - step), 7, sill[3 - step]);
                s.Box(x - half + step, step * 7, 2 * (half - step), 1, sill[4 - step]);
                s.Box(x - half + step, step * 7 + 6, 2 * (half - step), 1, sill[1]);
            }
        }
        return s;
    }

    /// <summary>Darkness in a corner, in two steps of a dither.</summary>
    private static Sprite Shade(int width, int high, Func<int, int, float> depth)
    {
        var s = new Sprite(width, high);
        for (int y = 0; y < high; y++)
            for (int x = 0; x < width; x++)
            {
                float dark = depth(x, y);
                // Two flat tones come first, and only the faint end is a checkerboard. In
                // room_shade rows 0 to 5 are above .62, rows 6 to 9 above .3, and rows 10 to 13
                // colour just the pixels where x + y is even. The tests must go from high to low,
                // since the first that holds wins.
                s[x, y] = dark > .62f ? 0x7a1b1728u : dark > .3f ? 0x4a1b1728u : (x + y) % 2 == 0 ? 0x301b1728u : 0;
            }
        return s;
    }

    /// <summary>Light that falls from a window down to the floor at its right; it fades on the way.</summary>
    private static Sprite Shaft()
    {
        const int high = 150, lean = 58, wide = 26;
        // The last row needs the whole lean, the width and almost 15 pixels of spreading: right is
        // about 98.5 there, which 100 columns hold. If the beam gets wider or leans more, the
        // sprite must grow too.
        var s = new Sprite(lean + wide + 16, high);
        for (int y = 0; y < high; y++)
        {
            float way = y / (float)high, left = way * lean, right = left + wide + way * 15;
            for (int x = (int)left; x < right; x++)
            {
                bool edge = x < left + 3 || x > right - 4;
                // The rims of the beam get less than half the strength of its middle. Both sink to
                // about 45 percent on the way down, so 54 ends as 24 and 26 as 11; that number
                // becomes the top byte of the pixel.
                int thin = (int)((edge ? 26 : 54) * (1 - way * .55f));
                s[x, y] = (uint)thin << 24 | 0xfde894;
            }
        }
        return s;
    }

    /// <summary>St Wystan's: tall bays, a window at each end, and the great one over the altar.</summary>
    private static void Nave(Picture p, int width, int high)
    {
        p.Masonry(Rect(0, -high, width, high), Stone, 2.9f, 10, .35f);
        p.Part().Fill(Rect(0, -19, width, 4), Stone, 4.2f, 3.2f);
        // The shares here and for the piers come in pairs that add up to 1, which keeps the wall
        // symmetrical, so move them in twos. At 816 pixels the bay between the piers at 257 and
        // 559 is left free for the great window at 408.
        foreach (float x in (float[])[width * .125f, width * .245f, width * .755f, width * .875f]) Parts.Lancet(p, x, -34, 20, 50);
        foreach (float x in (float[])[4, width * .185f, width * .315f, width * .685f, width * .815f, width - 4]) Pier(p, x, high);
        BeastWindow.Paint(p, width / 2f, -27);
    }

    private static void Pier(Picture p, float x, int high)
    {
        p.Part().Masonry(Rect(x - 8, -high, 16, high), Stone, 3.7f, 12, .2f);
        p.Part().Fill(Rect(x - 11, -high + 14, 22, 6, 1), Stone, 4.6f, 3.4f);
        p.Part().Masonry(Rect(x - 11, -14, 22, 14), Stone, 3.9f, 14, .2f);
    }

    /// <summary>Tobit's wall: posts and plaster, and the days he counted in sixes.</summary>
    private static void Parlour(Picture p, int width, int high)
    {
        p.Fill(Rect(0, -high, width, high), Bone, 3.3f, 2.7f, 0);
        for (int i = 0; i < 46; i++) p.Touch(p.Blob(p.R(8, width - 8), p.R(-high, -18), p.R(3, 11), p.R(1, 3), .3f), p.Chance(.5f) ? .6f : -.6f);
        p.Part().Planks(Rect(0, -15, width, 15), Wood, 2.6f, width / 8);
        p.Part().Fill(Rect(0, -17, width, 3), Wood, 3.8f, 2.6f, 0);
        Parts.Casement(p, 62, -27, 26, 24);
        Parts.Casement(p, 300, -27, 26, 24);
        for (int row = 0; row < 4; row++)
            for (int week = 0; week < 4; week++)
            {
                // Leaving the inner loop ends the whole count, because this is the last row.
                // Fifteen groups of six make 90 marks.
                if (row == 3 && week == 3) break;                                       // he went down before it was full
                float x = 340 + week * 17, y = -52 + row * 8;
                for (int day = 0; day < 6; day++) p.Line(Wood, .8f, 1, x + day * 2 + .5f, y + p.R(-.4f, .4f), x + day * 2 + .5f, y + 4.5f);
            }
        Shelf(p, 118, -40);
        Clock(p, 256, -54);
        // Posts cover what was painted where they stand. On 432 pixels they begin at 0, 104, 212,
        // 320 and 424; the clamp pushes the outer two inwards, so they keep their full 8 pixels on
        // the wall.
        for (float x = 0; x <= width; x += width / 4f) p.Part().Planks(Rect(Math.Clamp(x - 4, 0, width - 8), -high, 8, high), Wood, 2.8f, 1);
        p.Part().Planks(Rect(0, -high, width, 8), Wood, 3.2f, 1, false);
    }

    /// <summary>Under an upturned ferry: boards, ribs, a chart of a river that isn't there, and who came over on the last day.</summary>
    private static void Hull(Picture p, int width, int high)
    {
        p.Planks(Rect(0, -high, width, high), Wood, 2.5f, 8, false);
        p.Touch(Rect(0, -high, width, 16), -.7f);
        for (float x = 26; x < width; x += 66)
        {
            // A rib is straight to half height, then bends towards the middle, and more so the
            // farther out it stands: 26.6 pixels at x 26, but 5.4 at x 158.
            p.Part().Line($"M{x} 0 L{x} {-high * .5f} Q{x} {-high + 10} {x + (width / 2f - x) * .16f} {-high}", Wood, 1.6f, 7);
            // The highlight is the same curve moved 2 to the left. Its lean is still taken from x,
            // not x - 2, which keeps the two parallel.
            p.Line($"M{x - 2} 0 L{x - 2} {-high * .5f} Q{x - 2} {-high + 10} {x - 2 + (width / 2f - x) * .16f} {-high}", Wood, 3.6f, 2);
        }
        // the chart
        p.Part().Fill(Rect(112, -52, 62, 34), Bone, 4.2f, 3.4f);
        p.Line("M114 -40 Q126 -48 136 -38 Q146 -28 156 -34 Q164 -39 172 -30", Water, 3.4f, 4);
        p.Line("M114 -40 Q126 -48 136 -38 Q146 -28 156 -34 Q164 -39 172 -30", Water, 4.8f, 1.2f);
        for (int i = 0; i < 9; i++) p.Dot((int)p.R(117, 168), (int)p.R(-48, -22), 2, 1, Wood, 1);
        p.Line(Red, 3.4f, 1.2f, 141, -45, 147, -39); p.Line(Red, 3.4f, 1.2f, 147, -45, 141, -39);
        foreach (var (x, y) in ((int, int)[])[(113, -51), (172, -51)]) p.Dot(x, y, 2, 2, Gold, 4);
        // the list: twelve lines, twelve ticks, and room below
        p.Part().Fill(Rect(204, -56, 24, 44), Bone, 4.6f, 3.8f);
        for (int line = 0; line < 12; line++) { p.Dot(208, -53 + line * 2, 1, 1, Red, 3); p.Dot(211, -53 + line * 2, (int)p.R(8, 14), 1, Wood, 1); }
        // oars with nothing to do
        foreach (int y in (int[])[-50, -42]) { p.Part().Rod(Wood, 4.2f, 2.8f, 2.6f, 280, y, 356, y + 2); p.Part().Fill(Oval(362, y + 2.4f, 10, 3.6f), Bone, 3.8f, 2.6f); }
        p.Part().Ball(66, -38, 9, 9, Metal, 3.4f, 2);
        p.Fill(Oval(66, -38, 6, 6), Water, 4.4f, 3);
        p.Line(Metal, 2, 1.2f, 66, -44, 66, -32);
        p.Part().Planks(Rect(0, -6, width, 6), Wood, 3.2f, 1, false);
    }

    private static void Shelf(Picture p, float x, float y)
    {
        p.Part().Planks(Rect(x - 18, y, 38, 4), Wood, 3.8f, 1, false);
        foreach (var (at, cloth, high) in ((float, Ramp, float)[])[(-13, Clay, 8), (-4, Slate, 6), (5, Clay, 10), (14, Leaf, 7)])
            p.Part().Form(Rect(x + at - 3.5f, y - high, 7, high, 2), cloth, 3.2f, 1.4f);
    }

    /// <summary>One hand, and a weight that somebody still winds up.</summary>
    private static void Clock(Picture p, float x, float y)
    {
        p.Part().Planks(Rect(x - 9, y - 4, 18, 20, 1), Wood, 2.8f, 2);
        p.Part().Ball(x, y + 6, 7, 7, Bone, 4.6f, 3.6f);
        p.Line(Wood, 0, 1.2f, x, y + 6, x + 3, y + 2);
        p.Part().Line(Metal, 3, 1, x - 4, y + 16, x - 4, y + 28);
        p.Line(Metal, 3, 1, x + 4, y + 16, x + 4, y + 24);
        p.Ball(x - 4, y + 30, 2.4f, 3, Gold, 4, 2);
        p.Ball(x + 4, y + 26, 2.4f, 3, Gold, 4, 2);
    }

    /// <summary>The cold room: wet stone, a grate high up, shelves of jars.</summary>
    private static void ColdStone(Picture p, int width, int high)
    {
        p.Masonry(Rect(0, -high, width, high), Slate, 2.3f, 11, .4f);
        for (int i = 0; i < 30; i++)
        {
            // A streak can start at -30 and run up to 38 down, past the floor. Its end is
            // therefore held at -2, and that of the water line at -6.
            float x = p.R(10, width - 10), top = p.R(-high, -30), low = top + p.R(10, 38);
            p.Touch(-.8f, p.R(1.6f, 4), x, top, x + p.R(-1, 1), Math.Min(low, -2));
            if (i % 4 == 0) p.Line(Water, 4, 1, x, top, x, Math.Min(low, -6));
        }
        for (int i = 0; i < 14; i++) p.Fill(p.Blob(p.R(10, width - 10), p.R(-9, -1), p.R(4, 12), p.R(1.4f, 3), .3f), Leaf, 1.7f);
        foreach (float x in (float[])[4, width * .25f, width * .75f, width - 4])
        {
            p.Part().Masonry(Rect(x - 8, -high, 16, high), Slate, 2.9f, 12, .25f);
            p.Part().Fill(Rect(x - 10, -12, 20, 12), Slate, 3.2f, 2.2f);
        }
        Grate(p, width / 2f, -46);
        Jars(p, width * .135f, -30);
        Jars(p, width * .135f, -48);
        Hooks(p, width * .87f, -46);
        // The random step must stay at 1 or more once it is rounded down, or x would stop growing
        // and the loop would not end.
        for (int x = 14; x < width; x += (int)p.R(18, 44)) p.Fill(Poly(x - 2.4f, -high, x + 2.4f, -high, x, -high + p.R(6, 13)), Water, 4.6f, 3);     // icicles
    }

    private static void Grate(Picture p, float x, float y)
    {
        p.Part().Fill(Rect(x - 20, y - 15, 40, 22, 1), Slate, 3.8f, 2.4f);
        p.Part().Fill(Rect(x - 16, y - 12, 32, 16), Wisp, 1.2f, 3, 0, 1);
        for (int i = 0; i < 5; i++) p.Part().Rod(Metal, 2, 1, 2, x - 12.5f + i * 6, y - 12, x - 12.5f + i * 6, y + 4);
    }

    private static void Jars(Picture p, float x, float y)
    {
        p.Part().Planks(Rect(x - 34, y, 68, 4), Wood, 2.6f, 1, false);
        Ramp[] inside = [Green, Gold, Plum, Water, Red, Bone];
        for (int i = 0; i < 6; i++)
        {
            float high = p.R(7, 11), at = x - 28 + i * 11;
            // The shelf's height picks the first colour, and y must not be positive, or the index
            // could turn negative. A shelf at -30 gives 30 % 6 = 0 and begins with Green; one at
            // -32 would begin with Plum.
            p.Part().Form(Rect(at - 3.6f, y - high, 7.2f, high, 2), inside[(i + (int)-y) % 6], 2.6f, 1.4f);
            p.Fill(Rect(at - 3, y - high - 2, 6, 2.4f), Bone, 3.4f);
        }
    }

    private static void Hooks(Picture p, float x, float y)
    {
        p.Part().Planks(Rect(x - 32, y - 2, 64, 5), Wood, 2.8f, 1, false);
        for (int i = 0; i < 5; i++)
        {
            float at = x - 26 + i * 13;
            p.Part().Line(Metal, 3, 1.4f, at, y + 2, at, y + 10);
            if (i == 1) p.Part().Fill(Poly(at - 2, y + 10, at + 5, y + 12, at + 2, y + 24, at - 2, y + 22), Metal, 4.4f, 2.4f);
            else if (i == 3) { p.Part().Form(Rect(at - 6, y + 9, 12, 20, 2), Bone, 3, 2); p.Touch(p.Blob(at, y + 21, 3, 4, .3f), -1); }
            else p.Rod(Metal, 4, 2, 2, at, y + 10, at + i % 2 * 2, y + 20);
        }
    }

    /// <summary>Under the church: low arches, each with its barrel or its darkness.</summary>
    private static void Vaults(Picture p, int width, int high)
    {
        p.Masonry(Rect(0, -high, width, high), Stone, 2.1f, 9, .4f);
        for (int i = 0; i < 6; i++)
        {
            float x = 48 + i * 96;
            p.Part().Masonry(Arch(x, 0, 76, 50), Stone, 3.2f, 8, .3f);
            p.Part().Fill(Arch(x, 0, 62, 42), Coal, .8f, 1.6f, 0, 1);
            // The second and fifth arch keep their darkness. The barrel is built up over the black
            // filling, so it has to come after it.
            if (i is 1 or 4) continue;
            p.Part().Ball(x, -15, 17, 14, Wood, 3, 1.3f);
            p.Part().Planks(Oval(x, -15, 13.5f, 11), Wood, 2.8f, 5);
            p.Line(Oval(x, -15, 14.5f, 12), Metal, 2, 1.8f);
            p.Part().Ball(x, -9, 2, 2, Gold, 4, 2.4f);
        }
        for (int i = 0; i < 22; i++) p.Fill(p.Blob(p.R(10, width - 10), p.Chance(.5f) ? p.R(-6, -1) : p.R(-high, -40), p.R(2, 8), p.R(1, 3), .3f), Leaf, 1.6f);
        foreach (var (x, turn) in ((float, int)[])[(2, 1), (width - 2, -1), (width * .5f, 1)]) Cobweb(p, x, -high + 2, turn);
    }

    private static void Cobweb(Picture p, float x, float y, int turn)
    {
        foreach (var (dx, dy) in ((float, float)[])[(26, 1), (23, 11), (14, 20), (2, 25)]) p.Line(Bone, 3, .7f, x, y, x + turn * dx, y + dy);
        // Rings grow in equal steps and bend roughly where the spokes pass. The third reaches 21
        // sideways and 19.2 down, so the spokes still stick out; a fourth would be 28 wide and
        // overshoot them.
        for (int ring = 1; ring < 4; ring++) p.Line(Bone, 2.6f, .7f, x + turn * ring * 7, y, x + turn * ring * 5.4f, y + ring * 2.8f, x + turn * ring * 3.2f, y + ring * 5, x, y + ring * 6.4f);
    }
}
