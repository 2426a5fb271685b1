/*
 * Paints cliff faces, ridge ends, scree and trodden steps as sprites, and puts them into an album
 * by name. Face and End first lay out a row of pillars and have Pillar build them, then dress the
 * result with turf, roots, plants and rubble; Block draws the stones for nearly all of these.
 * Every sprite painter makes its own Picture, hands it to the helpers and closes with Bake. Height
 * is counted upward as negative y from a ground line at 0, and what is painted later covers what
 * came before, so the order of calls is the order from back to front.
 */
using SkiaSharp;
using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.Shapes;

namespace Hollowmere.Studio.Paint;

/// <summary>
/// Cliffs as they grow: pillars that stand out to different depths, each split into blocks with a lit ledge on top.
/// A pillar that stands out more has its foot lower on the picture, so the line at the bottom tells the shape.
/// All stand on their left end. Pieces fit because first and last pillar are always of the same depth.
/// </summary>
internal static class RockFaces
{
    /// <summary>
    /// Height of a full cliff from foot to turf. Face and Lip follow it, but the mine mouth, the
    /// hanging foliage and the lower outcrops and bank points in End are fixed numbers, so a new
    /// height means checking those by eye.
    /// </summary>
    public const int High = 118;

    public static void List(Album album)
    {
        // The painters below are kept as lambdas; that works because a foreach gives them fresh
        // name, ramp and tone on each turn, so grey doesn't end up painted in ochre.
        foreach (var (name, ramp, tone) in ((string, Ramp, float)[])[("grey", Stone, 2.7f), ("ochre", Ochre, 2.5f)])
        {
            // The seed serves twice: tripled it drives the random shape, plain it picks the
            // feature, so only seeds 1 and 3 get something growing on them. The short faces pass 0
            // and stay bare.
            album.Add($"crag_{name}", 4, seed => Face(192, seed * 3, ramp, tone, seed));
            album.Add($"crag_{name}_short", 3, seed => Face(96, seed * 3 + 40, ramp, tone, 0));
            album.Add($"crag_{name}_end_right", () => End(ramp, tone, 71, falls: 1));
            album.Add($"crag_{name}_end_left", () => End(ramp, tone, 74, falls: -1));
        }
        album.Add("crag_marble", () => Face(192, 27, Bone, 3.1f, 0));
        // Mouth paints at fixed places up to x = 138, so it needs the wide face of 192 and would
        // run off a short one.
        album.Add("crag_mine", () => Face(192, 4, Ochre, 2.5f, 0, Mouth));
        album.Add("scree", 3, Scree);
        album.Add("pass_scree", 2, Spill);
        album.Add("pass_step", 3, Step);
    }

    /// <summary>
    /// Plans the pillars from left to right, paints them from back to front, then adds turf,
    /// shoulders, rubble and feature. The opening comes last, so that it cuts through the rubble at
    /// the foot as well.
    /// </summary>
    private static Sprite Face(int width, int seed, Ramp ramp, float tone, int feature, Action<Picture>? opening = null)
    {
        var p = new Picture(width + 36, High + 74, 18, High + 34, seed);
        var depths = new List<(float X, float Wide, float Depth)>();
        // The depth around which neighbouring pillars vary. It holds until a new one is drawn, so
        // pillars gather into groups that stand out or lie back together.
        float mass = 6;
        for (float x = 0; x < width;)
        {
            // The first pillar is held at depth 4, like the last one below; this is what lets two
            // faces join. The rest stay within 0 to 20.
            float wide = p.R(15, 46), depth = x == 0 ? 4 : Math.Clamp(mass + p.R(-6, 6), 0, 20);
            if (p.Chance(.35f)) mass = p.R(0, 16);
            // A pillar that would leave less than 18 takes all that remains, so no sliver is left
            // and the row ends exactly at width. With width 96, x = 60 and wide = 20, the end at
            // 80 passes 78, so the pillar becomes 36 wide and the loop stops.
            if (x + wide > width - 18) (wide, depth) = (width - x, 4);
            depths.Add((x, wide, depth));
            x += wide;
        }
        // A dark wall behind everything, so that any gap between pillars shows shade and not a
        // hole.
        p.Fill(Rect(0, -High + 4, width, High), ramp, tone - 1.8f);
        // The pillars farthest back go first and the nearer ones overlap them. One unit more on
        // either side hides the seams. Depth 0 darkens the tone by .49; from a little over 14 the
        // gain is held at .5.
        foreach (var (x, wide, depth) in depths.OrderBy(d => d.Depth)) Pillar(p.Part(), x - 1, wide + 2, depth, ramp, tone + Math.Clamp((depth - 7) * .07f, -.6f, .5f), High - 2);       // what lies back lies in shade
        Lip(p, depths, width, TurfOn(ramp));
        // shoulders stand before the face and end halfway: there things grow
        for (float x = p.R(14, 70); x < width - 56; x += p.R(70, 120))
        {
            if (p.Chance(.55f))
            {
                // or a piece that fell long ago
                float size = p.R(10, 17);
                Block(p.Part(), x + 16, 16, size, ramp, tone + .1f);
                p.Touch(-1, 1.1f, x + 16 - size * .3f, 16 - size * .5f, x + 14, 14);
                p.Fill(p.Blob(x + 14, 16 - size * .95f, size * .6f, 2.6f, .3f), Leaf, 3, 2);
                Block(p.Part(), x + 16 + size, 20, size * .45f, ramp, tone);
                continue;
            }
            // A shoulder is two pillars: the second starts at .6 of the first one's width, is
            // lower, and has its foot deeper, so it stands in front.
            float wide = p.R(30, 52), high = p.R(18, 62);
            for (int part = 0; part < 2; part++)
            {
                float own = part == 0 ? high : high * p.R(.4f, .7f), at = x + part * wide * .6f, deep = 15 + part * 5 + p.R(0, 3);
                Pillar(p.Part(), at, wide * (part == 0 ? 1 : .7f), deep, ramp, tone - .1f, own);
                // A pillar's top lies at its depth less its height, here deep - own, and there the
                // ledge must go.
                Ledge(p, at, wide * (part == 0 ? 1 : .7f), deep - own, ramp, tone);
            }
        }
        Foot(p, depths, ramp);
        // The middle pillar carries the hanging growth, which starts just below the turf line.
        if (feature == 1) Hanging(p, depths[depths.Count / 2].X + 8, -High + 6);
        if (feature == 3) { p.Part().Foliage(Leaf, 2, (70, -High + 12, 9), (78, -High + 24, 9), (72, -High + 38, 8), (80, -High + 50, 7), (75, -High + 62, 5)); }
        opening?.Invoke(p);
        return p.Bake();
    }

    /// <summary>The way into the mine, with props, a lamp and a board that nobody has read for years.</summary>
    private static void Mouth(Picture p)
    {
        // Two dark shapes, one inside the other: the outer leaves a slightly lighter rim, the
        // inner is the blackness farther in. The posts, the lintel and the lamp come after and
        // cover the raw edges.
        p.Part().Fill(Poly(62, 3, 66, -62, 126, -62, 130, 3), Coal, 1, .6f, 0);
        p.Fill(Poly(76, 3, 80, -44, 112, -44, 116, 3), Coal, 0);
        foreach (int x in (int[])[62, 128]) p.Part().Rod(Wood, 3.8f, 1.8f, 8, x, 2, x + (x < 96 ? 3 : -3), -62);
        p.Part().Planks(Rect(54, -72, 84, 11, 1), Wood, 3.6f, 2, false);
        p.Part().Line(Metal, 2, 1, 72, -61, 72, -54);
        p.Fill(Rect(68, -54, 8, 10, 1), Flame, 3.4f);
        p.Dot(71, -51, 2, 4, Flame, 5);
        p.Part().Planks(Rect(82, -86, 28, 12, 1), Wood, 4.2f, 1, false);
        p.Touch(-1.5f, 1.4f, 87, -80, 105, -80);
        // The rails lean toward each other by 3 apiece, 22 apart in front and 16 at the back, so
        // the track seems to run inward. The sleepers follow at 6, -2, -10 and -18.
        foreach (int x in (int[])[84, 106]) p.Line(Metal, 3, 1.6f, x, 8, x + (x < 96 ? 3 : -3), -26);
        for (int y = 6; y > -24; y -= 8) p.Line(Wood, 2.4f, 2.6f, 80, y, 112, y);
    }

    /// <summary>The flat top of something lower than the cliff, seen from above.</summary>
    private static void Ledge(Picture p, float x, float wide, float y, Ramp ramp, float tone)
    {
        // y is the top of the pillar underneath. The back edge is drawn 6 to 7 higher and a little
        // narrower, which makes the top look flat.
        p.Fill(Poly(x + 2, y + 2, x + 5, y - 6, x + wide - 7, y - 7, x + wide - 1, y + 1, x + wide * .6f, y + 3), ramp, tone + 1.1f);
        for (float at = x + 2; at < x + wide - 3; at += 5) if (p.Chance(.45f)) p.Fill(p.Blob(at + 2, y - p.R(0, 4), p.R(3, 5), p.R(2, 3.4f), .2f), Grass, 3, 2);
        p.Tufts(x + 3, x + wide - 4, y, (int)(wide / 8), Grass, 3.6f, 7);
    }

    /// <summary>One pillar from its top down, in broken blocks that share a slanting edge.</summary>
    public static void Pillar(Picture p, float x, float wide, float depth, Ramp ramp, float tone, float high)
    {
        // Depth shifts top and foot down together, so the pillar keeps its height. A height of 1
        // or less paints nothing, as the loop never starts.
        float top = -high + depth, foot = depth, left = x, right = x + wide, slope = p.R(-3, 3), y = top;
        // Two upright lines split the front: left of edge is the lit side, right of ridge the
        // shaded one.
        float ridge = x + wide * p.R(.55f, .85f), edge = x + wide * p.R(.08f, .26f);
        while (y < foot - 1)
        {
            // A block that would end within 14 of the foot is taken right down to it, with a level
            // lower edge. With foot 10, y = -30 and a draw of 28, low is -2, past the limit of -4,
            // so it becomes 10. No thin slab is left over, and the loop surely ends, since y
            // either grows by 18 or more or reaches the foot.
            float low = MathF.Min(y + p.R(18, 54), foot), next = low >= foot - 14 ? 0 : p.R(-5, 5);
            if (low >= foot - 14) low = foot;
            // The tone falls from +.45 at the top to nearly -.45 at the foot, with .4 of chance
            // either way, so a tall pillar darkens downward.
            float own = tone + p.R(-.4f, .4f) + .45f - .9f * ((y - top) / high), toRidge = ridge + p.R(-4, 4), toEdge = edge + p.R(-3, 3);
            // (left, y - slope) to (right, y + slope) is the upper edge, the same below
            p.Fill(Poly(left, y - slope, right, y + slope, right, low + next + 1, left, low - next + 1), ramp, own);
            // Along the slanting edge the height is only estimated, with .6 of the slope here and
            // .5 at the ridge. The one unit added below lets the next block cover the seam.
            p.Fill(Poly(left, y - slope, edge, y - slope * .6f, toEdge, low - next * .6f + 1, left, low - next + 1), ramp, own + .95f);
            // The shaded side never goes below tone 1.2, so low, dark blocks keep some colour.
            p.Fill(Poly(ridge, y + slope * .5f, right, y + slope, right, low + next + 1, toRidge, low + next * .5f + 1), ramp, MathF.Max(own - 1.1f, 1.2f));
            // Joints are drawn only below the first block; at the very top there is none, and turf
            // or a ledge goes there.
            if (y > top && p.Chance(.5f))
            {
                p.Touch(1.3f, p.R(1.2f, 2.6f), left + 2, y - slope + 1.5f, ridge, y + slope * .5f + 1.5f);
                if (p.Chance(.4f)) p.Tufts(left + 2, ridge - 2, y + 2, 3, Leaf, 3, 5);
            }
            if (y > top) p.Touch(-1.2f, 1.2f, left, y - slope, right, y + slope);
            // A crack needs a block more than 22 high, because it starts 4 below the top and stops
            // 4 above the bottom.
            if (p.Chance(.5f) && low - y > 22)
            {
                float cx = p.R(toEdge + 1, toRidge - 2);
                p.Touch(-1, 1.1f, cx, y + 4, cx + p.R(-4, 4), (y + low) / 2, cx + p.R(-4, 4), low - 4);
            }
            if (p.Chance(.6f)) { float cx = p.R(edge, ridge), cy = p.R(y + 4, low - 4); p.Touch(Poly(cx - 4, cy, cx + p.R(1, 4), cy - p.R(2, 6), cx + 5, cy + 1, cx, cy + p.R(2, 5)), p.Chance(.6f) ? .8f : -.7f); }
            (ridge, edge, y, slope) = (toRidge, toEdge, low, next);
        }
    }

    /// <summary>What grows above: the grey ridge stands in North Wood, all others in grass.</summary>
    private static Ramp TurfOn(Ramp rock) => rock == Stone ? Mould : Grass;

    /// <summary>
    /// Turf lies over the edge, follows the pillars, and sheds a few roots. Behind it ends in tufts of the ground's own tone,
    /// so nobody sees where the picture stops and the wood begins.
    /// </summary>
    private static void Lip(Picture p, List<(float X, float Wide, float Depth)> pillars, float width, Ramp turf)
    {
        // Mould starts one tone darker than grass. End uses the same pair of numbers, and the two
        // must agree or the turf changes colour where a face meets its end piece.
        float ground = turf == Mould ? 2 : 3;
        p.Part();
        for (float at = -4; at < width + 5; at += 4) p.Fill(p.Blob(at, -High - 5 + p.R(-3, 3), p.R(3, 7), p.R(2, 5), .3f), turf, ground);
        foreach (var (x, wide, depth) in pillars)
        {
            float y = -High + depth;
            // The back edge is the same for all pillars and the front edge follows each one's
            // depth, so a pillar that stands out has a broader strip of turf on it.
            p.Fill(Rect(x - 2, -High - 5, wide + 4, depth + 6, 2), turf, ground);
            for (float at = x - 2; at < x + wide + 2; at += 4.5f) p.Fill(p.Blob(at, y + p.R(-1, 2), p.R(3.5f, 6), p.R(2.5f, 6.5f), .2f), turf, ground, ground - 1, 0);
            // the edge itself catches the light, in pieces
            for (float at = x; at < x + wide; at += p.R(5, 13)) p.Fill(p.Blob(at, y - p.R(2, 5), p.R(3, 7), p.R(.9f, 1.8f), .3f), turf, ground + 1);
            for (int i = 0; i < wide / 9; i++) p.Tufts(x, x + wide, y - 1, 1, turf, ground + 1, 6);
        }
        p.Tufts(0, width, -High - 7, (int)(width / 11), turf, ground, 6);
    }

    /// <summary>
    /// Settles the cliff on the ground: a darker band over the last 10 units of each pillar, then
    /// stones and tufts along its own foot line.
    /// </summary>
    private static void Foot(Picture p, List<(float X, float Wide, float Depth)> pillars, Ramp ramp)
    {
        foreach (var (x, wide, depth) in pillars)
        {
            p.Touch(Rect(x, depth - 10, wide, 10), -.6f);
            for (int i = 0; i < wide / 13; i++)
            {
                // Stones under a pillar that lies back, with depth below 6, may grow to 7;
                // elsewhere they stop at 4.5.
                float at = x + p.R(2, wide - 2), size = p.R(2, depth < 6 ? 7 : 4.5f);
                Block(p.Part(), at, depth + p.R(0, 5), size, p.Chance(.75f) ? ramp : Stone, 3);
            }
            p.Tufts(x, x + wide, depth + 5, (int)(wide / 12), TurfOn(ramp), ramp == Stone ? 2.4f : 2.6f, 6);
        }
    }

    /// <summary>
    /// One stone from three shapes: the whole outline, then the bright top and the dark right side
    /// laid over it. It rests near y: a size of 10 reaches from 11.5 above to 2.5 below, and 10 to
    /// either side.
    /// </summary>
    public static void Block(Picture p, float x, float y, float size, Ramp ramp, float tone)
    {
        p.Fill(Poly(x - size, y, x - size * .8f, y - size * .8f, x - size * .1f, y - size * 1.15f, x + size * .8f, y - size * .7f, x + size, y, x + size * .3f, y + size * .25f, x - size * .6f, y + size * .2f), ramp, tone - .2f);
        p.Fill(Poly(x - size * .8f, y - size * .8f, x - size * .1f, y - size * 1.15f, x + size * .8f, y - size * .7f, x + size * .1f, y - size * .45f), ramp, tone + 1.2f);
        p.Fill(Poly(x + size * .1f, y - size * .45f, x + size * .8f, y - size * .7f, x + size, y, x + size * .3f, y + size * .25f), ramp, tone - 1.2f);
    }

    /// <summary>
    /// Where the ridge comes down to a way through it: each outcrop is lower than the last and carries its own turf, a mossy
    /// bank fills what lies between them. Two tiles wide, like a short face; <paramref name="falls"/> is 1 for the right end.
    /// </summary>
    private static Sprite End(Ramp ramp, float tone, int seed, int falls)
    {
        const float across = 96;
        var p = new Picture(156, High + 84, 30, High + 44, seed);
        // Mirrors a place for the left end. A piece needs its width, since its left edge is what
        // counts: x = 25 and wide = 25 becomes 46, covering 46 to 71. Single points leave the
        // width at 0.
        float At(float x, float wide = 0) => falls > 0 ? x : across - x - wide;
        var turf = TurfOn(ramp);
        float ground = turf == Mould ? 2 : 3;
        (float X, float Wide, float Depth, float High)[] rocks = [(-1, 31, 4, High), (25, 25, 13, High - 12), (45, 22, 6, 80), (60, 21, 15, 58), (76, 17, 9, 34), (87, 14, 15, 19)];

        var bank = new List<SKPoint>();
        // The points run down the upper edge, then back along the ground. The loop that softens
        // the edge counts on this order, as it walks from point 1 to point 7.
        foreach (var (x, y) in ((float, float)[])[(-3, -High - 2), (26, -High - 3), (48, -High + 10), (64, -86), (80, -62), (92, -38), (101, -14), (102, 4), (60, 8), (-3, 4)]) bank.Add(new(At(x), y));
        using (var slope = new SKPath())
        {
            slope.AddPoly([.. bank]);
            p.Fill(slope, turf, falls > 0 ? ground - .9f : ground - .2f);
            // The clip keeps the tufts within the bank. It has to be popped before the soft edge
            // and the rocks, which reach beyond it.
            p.Clip(slope);
            for (int i = 0; i < 60; i++) p.Tufts(-4, 100, p.R(-High, 4), 1, turf, ground + p.R(-1, falls > 0 ? .2f : 1.2f), 6);
            p.Pop();
        }
        // Five blobs to each stretch of the upper edge break the straight line. Where the ridge
        // falls to the right, the last three are darker.
        for (int i = 1; i < 7; i++) for (float t = 0; t < 1; t += .22f)
        {
            float x = bank[i].X + (bank[i + 1].X - bank[i].X) * t, y = bank[i].Y + (bank[i + 1].Y - bank[i].Y) * t;
            p.Fill(p.Blob(x, y, p.R(3, 6), p.R(2, 5), .3f), turf, ground - (falls > 0 && t > .4f ? .7f : 0));
        }

        // Painted as listed, highest to lowest, so each lower outcrop stands before its neighbour.
        // The first has depth 4 and full height, as the end of a face has, and joins it there.
        foreach (var (x, wide, depth, high) in rocks)
        {
            // The farther down the row, the stronger the shift in tone: at x = 87 about -.18 for
            // the right end and +.23 for the left.
            float left = At(x, wide), top = -high + depth, lit = falls > 0 ? -.2f : .25f;
            Pillar(p.Part(), left, wide, depth, ramp, tone + lit * x / across, high - 2);
            // "And" binds before "or", so this takes the outcrops of height 106 and 58. The roots
            // come before the cap, which covers where they start.
            if (high is > 90 and < High or 58) Roots(p, left + wide * .5f, top + 2, high);
            // its cap, and what hangs from it
            p.Part();
            for (float at = left + 1; at < left + wide; at += 3.2f)
            {
                // 1 in the middle of the cap and 0 at its left edge; it makes the turf thicker and
                // rounder toward the centre.
                float middle = 1 - MathF.Abs((at - left) / wide * 2 - 1);
                p.Fill(p.Blob(at, top - 1 + p.R(-2, 1) - middle * 2, p.R(2.6f, 3.6f), p.R(2, 4) + middle * 3.6f, .25f), turf, ground, ground - 1, 0);
            }
            for (float at = left + 1; at < left + wide - 2; at += p.R(5, 9)) p.Fill(p.Blob(at, top - p.R(2, 4), p.R(2, 4), p.R(.9f, 1.7f), .3f), turf, ground + 1);
            // The cast comes before the division, so whole numbers are divided: a width of 31
            // gives 5 tufts, 14 gives 3.
            p.Tufts(left + 1, left + wide - 1, top - 2, 2 + (int)wide / 9, turf, ground + .8f, 7);
            if (high > 50) for (float at = left + 3; at < left + wide * .7f; at += 3) p.Fill(p.Blob(at, depth - 4 - p.R(0, 5), p.R(1.6f, 3.2f), p.R(1.4f, 4), .3f), Leaf, 2, 1.2f, 0);
        }

        foreach (var (x, y, size) in ((float, float, float)[])[(40, 15, 13), (66, 19, 15), (93, 20, 12)]) Frond(p, At(x), y, size);
        // large pieces rolled farthest
        for (int i = 0; i < 26; i++)
        {
            // The square root pushes stones outward: a draw of .25 lands at .5. The same value
            // sets place, drop and size, so they grow together.
            float far = MathF.Sqrt(p.R(0, 1)), x = At(20 + far * 84 + p.R(-6, 6)), y = 9 + far * p.R(4, 14), size = 1.6f + far * p.R(.6f, 4.6f);
            p.Touch(Oval(x + 1, y + 1, size * 1.2f, size * .5f), -1);
            Block(p.Part(), x, y, size, p.Chance(.85f) ? ramp : Earth, 2.9f);
        }
        p.Tufts(At(0, 100), At(0, 100) + 100, 17, 9, turf, ground + .6f, 6);
        return p.Bake();
    }

    /// <summary>Roots that looked for earth and found the way down the face.</summary>
    private static void Roots(Picture p, float x, float y, float high)
    {
        // The three roots reach .28, .4 and .62 of the height; the thickest is longest and comes
        // last, over the others.
        foreach (var (dx, share, thick) in ((float, float, float)[])[(-6, .28f, 1.3f), (5, .4f, 1.5f), (0, .62f, 2.4f)])
        {
            float atX = x + dx, atY = y, end = y + high * share, lean = p.R(-.3f, .3f);
            p.Part();
            while (atY < end)
            {
                // The lean drifts from step to step but stays within .6, so a root wanders at most
                // 3.6 sideways for every 5 to 8 down.
                lean = Math.Clamp(lean + p.R(-.5f, .5f), -.6f, .6f);
                // What is left of the way sets the thickness, never under .35, so that the tip
                // stays visible.
                float toX = atX + lean * 6, toY = atY + p.R(5, 8), left = MathF.Max(1 - (atY - y) / (end - y), .35f);
                p.Line(Wood, 1.7f, thick * left + .6f, atX, atY, toX, toY);
                p.Line(Wood, 3, thick * left * .5f, atX - .5f, atY, toX - .5f, toY);
                (atX, atY) = (toX, toY);
            }
        }
    }

    /// <summary>
    /// Seven stems spread from one point, the middle one 1.1 of size high and the outer ones .4.
    /// Small bent strokes along each make the leaflets, shorter toward the tip; the sine lifts a
    /// stem midway and leaves its ends in place.
    /// </summary>
    private static void Frond(Picture p, float x, float y, float size)
    {
        p.Part();
        for (int i = 0; i < 7; i++)
        {
            float side = (i - 3) / 3f, toX = x + side * size, toY = y - size * (1.1f - side * side * .7f) + p.R(-1, 1);
            for (float t = .2f; t <= 1; t += .16f)
            {
                float fx = x + (toX - x) * t, fy = y + (toY - y) * t - MathF.Sin(t * 3.1f) * size * .22f, leaf = size * .22f * (1.25f - t);
                p.Line(Leaf, 2.9f - side * .6f + p.R(-.4f, .4f), 1.6f, fx - leaf, fy + leaf * .5f, fx, fy, fx + leaf, fy + leaf * .5f);
            }
        }
    }

    /// <summary>Small stones that came down with the last rain. They lie flat, one walks over them.</summary>
    private static Sprite Spill(int seed)
    {
        var p = new Picture(96, 60, 48, 30, seed + 300);
        for (int i = 0; i < 9; i++) p.Fill(p.Blob(p.R(-26, 26), p.R(-14, 14), p.R(6, 14), p.R(1.6f, 3.6f), .3f), Grit, 1.6f);
        // Two draws multiplied crowd the stones toward the middle. Sorting takes in all 30 places
        // before the first stone is painted, so those lower down overlap the ones above.
        foreach (var (x, y) in Enumerable.Range(0, 30).Select(_ => (X: p.R(-1, 1) * p.R(8, 40), Y: p.R(-1, 1) * p.R(4, 22))).OrderBy(s => s.Y))
        {
            float size = p.R(1, 3.4f);
            p.Fill(Oval(x + .8f, y + .8f, size + .6f, size * .6f), Coal, 1);
            Block(p, x, y, size, p.Chance(.8f) ? Stone : Earth, 2.7f);
        }
        return p.Bake(outline: false, inner: false);
    }

    /// <summary>A riser trodden into the way: whoever sees three of them knows that it climbs.</summary>
    private static Sprite Step(int seed)
    {
        var p = new Picture(60, 26, 30, 13, seed + 310);
        for (float x = -16 + p.R(-3, 1); x < 14;)
        {
            // The square bends the row: a stone starting at -16 lies about 2 lower than one at 0.
            float wide = p.R(9, 19), y = p.R(-1.4f, 1.4f) + x * x * .008f;
            p.Fill(p.Blob(x + wide / 2, y + 4.6f, wide * .56f, 2.4f, .2f), Earth, 1.4f);
            // First the dark front, then the lighter tread over its upper part; the strip left
            // uncovered below is what reads as height.
            p.Fill(Poly(x + 1.4f, y - 3.4f + p.R(-.8f, .8f), x + wide - 3, y - 3.4f + p.R(-.8f, .8f), x + wide - .6f, y + .6f, x + wide - 2, y + 4, x + 1, y + 4, x, y + .8f), Grit, 2.2f);
            p.Fill(Poly(x + 1.4f, y - 3.4f, x + wide - 3, y - 3.2f, x + wide - .6f, y + .6f, x + wide * .4f, y + 1.6f, x, y + .8f), Grit, p.R(3.6f, 4.4f));
            x += wide + p.R(-.5f, 1.5f);
        }
        for (int i = 0; i < 3; i++) p.Fill(p.Blob(p.R(-16, 16), p.R(-5, -2), p.R(3, 7), 1.3f, .3f), Earth, 3);       // earth has crept over them
        p.Tufts(-20, -15, 4, 2, Mould, 3, 6); p.Tufts(16, 21, 4, 2, Mould, 3, 6);
        return p.Bake(outline: false, inner: false);
    }

    /// <summary>
    /// Five strands from one height. T mirrors the last bend, so each swings one way and back; a
    /// negative sway begins to the left.
    /// </summary>
    private static void Hanging(Picture p, float x, float y)
    {
        p.Part();
        foreach (var (dx, length, sway) in ((float, float, float)[])[(0, 44, 5), (5, 30, -4), (11, 52, 7), (17, 26, 3), (-6, 22, -5)])
        {
            p.Line(Svg($"M{x + dx} {y} Q{x + dx + sway} {y + length * .4f} {x + dx - sway * .3f} {y + length * .7f} T{x + dx + sway} {y + length}"), Wood, 2.6f, 2);
        }
    }

    /// <summary>Loose stone: small above, large below, as it rolls. Use it for scree and for what the quarry throws away.</summary>
    public static void Heap(Picture p, float half, float high, int n, float size, Ramp ramp, Ramp other, float share)
    {
        var rim = new List<SKPoint>();
        for (int i = 0; i <= 10; i++)
        {
            // Runs from -1 to 1 across the heap. The power below 1 rounds the sides: halfway out
            // the rim stands at about .55 of the height, not .5. Only the two end points are
            // lowered by 3.
            float t = i / 10f * 2 - 1;
            rim.Add(new(t * half + p.R(-4, 4), -high * MathF.Pow(1 - MathF.Abs(t), .85f) * p.R(.82f, 1.05f) + (MathF.Abs(t) > .9f ? 3 : 0)));
        }
        rim.Add(new(half * .5f, 7)); rim.Add(new(-half * .5f, 7));
        var body = Smooth([.. rim]);
        p.Fill(body, ramp, 2.5f, 1, 1, .5f);
        p.Clip(body);
        for (int i = 0; i < n; i++)
        {
            // t leads from the top to the foot: the spread grows from .15 of the width to all of
            // it, and the size factor from .5 to 1.2. Lower stones come later and cover the upper
            // ones.
            float t = i / (float)n, x = p.R(-half, half) * (.15f + .85f * t), y = -high + 4 + t * (high + 2), own = size * (.5f + t * .7f) * p.R(.6f, 1.2f);
            p.Touch(Oval(x + 1, y + own * .2f, own * 1.15f, own * .5f), -1);
            Block(p, x, y, own, p.Chance(share) ? other : ramp, 2.9f - x / half * .6f);
        }
        p.Pop();
        // After the clip is gone, a few stones lie loose in front and slightly past the sides; a
        // half width of 62 gives nine.
        for (int i = 0; i < half / 7; i++) Block(p.Part(), p.R(-half * 1.1f, half * 1.1f), p.R(4, 10), size * p.R(.5f, 1.1f), p.Chance(share) ? other : ramp, 3);
    }

    /// <summary>
    /// The seed also sets the height, 4 more for each step, and seed 3 alone is ochre.
    /// </summary>
    private static Sprite Scree(int seed)
    {
        var p = new Picture(170, 84, 85, 60, seed + 3);
        Heap(p, 62, 34 + seed * 4, 120, 4.6f, seed == 3 ? Ochre : Stone, Earth, .12f);
        p.Tufts(-60, 60, 9, 9, Grass, 2.6f, 6);
        return p.Bake();
    }
}
