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
    public const int High = 118;

    public static void List(Album album)
    {
        foreach (var (name, ramp, tone) in ((string, Ramp, float)[])[("grey", Stone, 2.7f), ("ochre", Ochre, 2.5f)])
        {
            album.Add($"crag_{name}", 4, seed => Face(192, seed * 3, ramp, tone, seed));
            album.Add($"crag_{name}_short", 3, seed => Face(96, seed * 3 + 40, ramp, tone, 0));
            album.Add($"crag_{name}_end_right", () => End(ramp, tone, 71));
            album.Add($"crag_{name}_end_left", () => End(ramp, tone, 72).Mirrored());
        }
        album.Add("crag_marble", () => Face(192, 27, Bone, 3.1f, 0));
        album.Add("crag_mine", () => Face(192, 4, Ochre, 2.5f, 0, Mouth));
        album.Add("scree", 3, Scree);
    }

    private static Sprite Face(int width, int seed, Ramp ramp, float tone, int feature, Action<Picture>? opening = null)
    {
        var p = new Picture(width + 36, High + 74, 18, High + 34, seed);
        var depths = new List<(float X, float Wide, float Depth)>();
        float mass = 6;
        for (float x = 0; x < width;)
        {
            float wide = p.R(15, 46), depth = x == 0 ? 4 : Math.Clamp(mass + p.R(-6, 6), 0, 20);
            if (p.Chance(.35f)) mass = p.R(0, 16);
            if (x + wide > width - 18) (wide, depth) = (width - x, 4);
            depths.Add((x, wide, depth));
            x += wide;
        }
        p.Fill(Rect(0, -High + 4, width, High), ramp, tone - 1.8f);
        foreach (var (x, wide, depth) in depths.OrderBy(d => d.Depth)) Pillar(p.Part(), x - 1, wide + 2, depth, ramp, tone + Math.Clamp((depth - 7) * .07f, -.6f, .5f), High - 2);       // what lies back lies in shade
        Lip(p, depths, width);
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
            float wide = p.R(30, 52), high = p.R(18, 62);
            for (int part = 0; part < 2; part++)
            {
                float own = part == 0 ? high : high * p.R(.4f, .7f), at = x + part * wide * .6f, deep = 15 + part * 5 + p.R(0, 3);
                Pillar(p.Part(), at, wide * (part == 0 ? 1 : .7f), deep, ramp, tone - .1f, own);
                Ledge(p, at, wide * (part == 0 ? 1 : .7f), deep - own, ramp, tone);
            }
        }
        Foot(p, depths, width, ramp);
        if (feature == 1) Hanging(p, depths[depths.Count / 2].X + 8, -High + 6);
        if (feature == 3) { p.Part().Foliage(Leaf, 2, (70, -High + 12, 9), (78, -High + 24, 9), (72, -High + 38, 8), (80, -High + 50, 7), (75, -High + 62, 5)); }
        opening?.Invoke(p);
        return p.Bake();
    }

    /// <summary>The way into the mine, with props, a lamp and a board that nobody has read for years.</summary>
    private static void Mouth(Picture p)
    {
        p.Part().Fill(Poly(62, 3, 66, -62, 126, -62, 130, 3), Coal, 1, .6f, 0);
        p.Fill(Poly(76, 3, 80, -44, 112, -44, 116, 3), Coal, 0);
        foreach (int x in (int[])[62, 128]) p.Part().Rod(Wood, 3.8f, 1.8f, 8, x, 2, x + (x < 96 ? 3 : -3), -62);
        p.Part().Planks(Rect(54, -72, 84, 11, 1), Wood, 3.6f, 2, false);
        p.Part().Line(Metal, 2, 1, 72, -61, 72, -54);
        p.Fill(Rect(68, -54, 8, 10, 1), Flame, 3.4f);
        p.Dot(71, -51, 2, 4, Flame, 5);
        p.Part().Planks(Rect(82, -86, 28, 12, 1), Wood, 4.2f, 1, false);
        p.Touch(-1.5f, 1.4f, 87, -80, 105, -80);
        foreach (int x in (int[])[84, 106]) p.Line(Metal, 3, 1.6f, x, 8, x + (x < 96 ? 3 : -3), -26);
        for (int y = 6; y > -24; y -= 8) p.Line(Wood, 2.4f, 2.6f, 80, y, 112, y);
    }

    /// <summary>The flat top of something lower than the cliff, seen from above.</summary>
    private static void Ledge(Picture p, float x, float wide, float y, Ramp ramp, float tone)
    {
        p.Fill(Poly(x + 2, y + 2, x + 5, y - 6, x + wide - 7, y - 7, x + wide - 1, y + 1, x + wide * .6f, y + 3), ramp, tone + 1.1f);
        for (float at = x + 2; at < x + wide - 3; at += 5) if (p.Chance(.45f)) p.Fill(p.Blob(at + 2, y - p.R(0, 4), p.R(3, 5), p.R(2, 3.4f), .2f), Grass, 3, 2);
        p.Tufts(x + 3, x + wide - 4, y, (int)(wide / 8), Grass, 3.6f, 7);
    }

    /// <summary>One pillar from its top down, in broken blocks that share a slanting edge.</summary>
    public static void Pillar(Picture p, float x, float wide, float depth, Ramp ramp, float tone, float high)
    {
        float top = -high + depth, foot = depth, left = x, right = x + wide, slope = p.R(-3, 3), y = top;
        float ridge = x + wide * p.R(.55f, .85f), edge = x + wide * p.R(.08f, .26f);
        while (y < foot - 1)
        {
            float low = MathF.Min(y + p.R(18, 54), foot), next = low >= foot - 14 ? 0 : p.R(-5, 5);
            if (low >= foot - 14) low = foot;
            float own = tone + p.R(-.4f, .4f) + .45f - .9f * ((y - top) / high), toRidge = ridge + p.R(-4, 4), toEdge = edge + p.R(-3, 3);
            // (left, y - slope) to (right, y + slope) is the upper edge, the same below
            p.Fill(Poly(left, y - slope, right, y + slope, right, low + next + 1, left, low - next + 1), ramp, own);
            p.Fill(Poly(left, y - slope, edge, y - slope * .6f, toEdge, low - next * .6f + 1, left, low - next + 1), ramp, own + .95f);
            p.Fill(Poly(ridge, y + slope * .5f, right, y + slope, right, low + next + 1, toRidge, low + next * .5f + 1), ramp, own - 1.1f);
            if (y > top && p.Chance(.5f))
            {
                p.Touch(1.3f, p.R(1.2f, 2.6f), left + 2, y - slope + 1.5f, ridge, y + slope * .5f + 1.5f);
                if (p.Chance(.4f)) p.Tufts(left + 2, ridge - 2, y + 2, 3, Leaf, 3, 5);
            }
            if (y > top) p.Touch(-1.2f, 1.2f, left, y - slope, right, y + slope);
            if (p.Chance(.5f) && low - y > 22)
            {
                float cx = p.R(toEdge + 1, toRidge - 2);
                p.Touch(-1, 1.1f, cx, y + 4, cx + p.R(-4, 4), (y + low) / 2, cx + p.R(-4, 4), low - 4);
            }
            if (p.Chance(.6f)) { float cx = p.R(edge, ridge), cy = p.R(y + 4, low - 4); p.Touch(Poly(cx - 4, cy, cx + p.R(1, 4), cy - p.R(2, 6), cx + 5, cy + 1, cx, cy + p.R(2, 5)), p.Chance(.6f) ? .8f : -.7f); }
            (ridge, edge, y, slope) = (toRidge, toEdge, low, next);
        }
    }

    /// <summary>Turf lies over the edge, follows the pillars, and sheds a few roots.</summary>
    private static void Lip(Picture p, List<(float X, float Wide, float Depth)> pillars, float width)
    {
        p.Part();
        foreach (var (x, wide, depth) in pillars)
        {
            float y = -High + depth;
            p.Fill(Rect(x - 2, -High - 10, wide + 4, depth + 10, 2), Grass, 3);
            for (float at = x - 2; at < x + wide + 2; at += 4.5f) p.Fill(p.Blob(at, y + p.R(-1, 2), p.R(3.5f, 6), p.R(2.5f, 6.5f), .2f), Grass, 2.9f, 1.6f, 0);
            for (int i = 0; i < wide / 9; i++) p.Tufts(x, x + wide, y - 1, 1, Grass, 4, 6);
        }
        p.Fill(Rect(-6, -High - 14, width + 12, 8, 3), Grass, 3);
    }

    private static void Foot(Picture p, List<(float X, float Wide, float Depth)> pillars, float width, Ramp ramp)
    {
        foreach (var (x, wide, depth) in pillars)
        {
            p.Touch(Rect(x, depth - 10, wide, 10), -.6f);
            for (int i = 0; i < wide / 13; i++)
            {
                float at = x + p.R(2, wide - 2), size = p.R(2, depth < 6 ? 7 : 4.5f);
                Block(p.Part(), at, depth + p.R(0, 5), size, p.Chance(.75f) ? ramp : Stone, 3);
            }
            p.Tufts(x, x + wide, depth + 5, (int)(wide / 12), Grass, 2.6f, 6);
        }
    }

    public static void Block(Picture p, float x, float y, float size, Ramp ramp, float tone)
    {
        p.Fill(Poly(x - size, y, x - size * .8f, y - size * .8f, x - size * .1f, y - size * 1.15f, x + size * .8f, y - size * .7f, x + size, y, x + size * .3f, y + size * .25f, x - size * .6f, y + size * .2f), ramp, tone - .2f);
        p.Fill(Poly(x - size * .8f, y - size * .8f, x - size * .1f, y - size * 1.15f, x + size * .8f, y - size * .7f, x + size * .1f, y - size * .45f), ramp, tone + 1.2f);
        p.Fill(Poly(x + size * .1f, y - size * .45f, x + size * .8f, y - size * .7f, x + size, y, x + size * .3f, y + size * .25f), ramp, tone - 1.2f);
    }

    /// <summary>Where the cliff turns away from us: steps going back, each narrower and farther up.</summary>
    private static Sprite End(Ramp ramp, float tone, int seed)
    {
        var p = new Picture(120, High + 90, 18, High + 44, seed);
        (float X, float Wide, float Depth)[] steps = [(0, 26, 4), (24, 24, 12), (46, 20, 2), (62, 13, -14), (72, 9, -30)];
        foreach (var (x, wide, depth) in steps.OrderBy(s => s.Depth)) Pillar(p.Part(), x - 1, wide + 2, depth, ramp, tone - (depth < 0 ? .7f : 0), High - 2);
        Lip(p, [.. steps], 76);
        Foot(p, [.. steps], 80, ramp);
        return p.Bake();
    }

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
            float t = i / 10f * 2 - 1;
            rim.Add(new(t * half + p.R(-4, 4), -high * MathF.Pow(1 - MathF.Abs(t), .85f) * p.R(.82f, 1.05f) + (MathF.Abs(t) > .9f ? 3 : 0)));
        }
        rim.Add(new(half * .5f, 7)); rim.Add(new(-half * .5f, 7));
        var body = Smooth([.. rim]);
        p.Fill(body, ramp, 2.5f, 1, 1, .5f);
        p.Clip(body);
        for (int i = 0; i < n; i++)
        {
            float t = i / (float)n, x = p.R(-half, half) * (.15f + .85f * t), y = -high + 4 + t * (high + 2), own = size * (.5f + t * .7f) * p.R(.6f, 1.2f);
            p.Touch(Oval(x + 1, y + own * .2f, own * 1.15f, own * .5f), -1);
            Block(p, x, y, own, p.Chance(share) ? other : ramp, 2.9f - x / half * .6f);
        }
        p.Pop();
        for (int i = 0; i < half / 7; i++) Block(p.Part(), p.R(-half * 1.1f, half * 1.1f), p.R(4, 10), size * p.R(.5f, 1.1f), p.Chance(share) ? other : ramp, 3);
    }

    private static Sprite Scree(int seed)
    {
        var p = new Picture(170, 84, 85, 60, seed + 3);
        Heap(p, 62, 34 + seed * 4, 120, 4.6f, seed == 3 ? Ochre : Stone, Earth, .12f);
        p.Tufts(-60, 60, 9, 9, Grass, 2.6f, 6);
        return p.Bake();
    }
}
