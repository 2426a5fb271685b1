/*
 * Paints the trees of particular woods, from pine to one great hollow tree, and smaller things
 * found among them. List registers the painters, and each builds a Picture, draws around (0, 0)
 * and bakes it. Light falls from the left, so pine and willow take lower tones towards the right.
 * Painting order does much of the work: crowns cover the ends of boughs, and upper tiers cover
 * lower ones. Calls to Push and Clip are closed by Pop.
 */
using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.Shapes;

namespace Hollowmere.Studio.Paint;

/// <summary>The trees that give each wood its own look.</summary>
internal static class WoodTrees
{
    public static void List(Album album)
    {
        // The plain variant number sets the shape, adding 9 to the height at each step and 4 to
        // the half-width when odd; the shifted one only seeds the picture.
        album.Add("tree_pine", 4, seed => Pine(seed + 3, 118 + seed * 9, 32 + seed % 2 * 4));
        album.Add("tree_birch", 3, seed => Birch(seed + 6));
        album.Add("tree_willow", 2, seed => Willow(seed + 2));
        album.Add("tree_ancient", Ancient);
        album.Add("bee_nest", BeeNest);
        album.Add("fern", 3, Fern);
        album.Add("log_fallen", FallenLog);
    }

    /// <summary>Boughs in tiers, each darker below its own fringe.</summary>
    private static Sprite Pine(int seed, int high, int half)
    {
        // The size follows from the tree: 12 is left free on both sides and above the nominal
        // height, and 10 below the ground.
        var p = new Picture(half * 2 + 24, high + 22, half + 12, high + 12, seed);
        p.Fill("M-4 -30 Q-4 -8 -9 1 Q-3 3 0 2 Q5 3 9 1 Q4 -8 4 -30Z", Wood, 3, .8f, 1, 0);
        int tiers = 6;
        for (int i = 0; i < tiers; i++)
        {
            // Tiers run from the ground up. With high 127 and half 36 they start 15.5 apart but
            // are 32.8 tall, so each overlaps the next; the top one is 12 wide to a side and ends
            // near y -128. The casts matter, as whole-number division would make share 0
            // throughout.
            float share = i / (float)tiers, low = -18 - share * (high - 34), wide = half * (1 - share * .8f), tall = (high - 20) / (float)tiers + 15;
            p.Part();
            p.Fill(Poly(-wide, low, -wide * .35f, low - tall * .7f, 0, low - tall, wide * .35f, low - tall * .7f, wide, low, wide * .3f, low + 4, -wide * .3f, low + 4), Leaf, 1.3f);
            for (float x = -wide; x <= wide; x += 2.6f)
            {
                // Needles in the middle start three quarters up the tier, those at the edge at its
                // lower line, so the strokes fan out. The rim rises by 2 towards the sides and is
                // ragged by chance.
                float rim = low + 3.4f - MathF.Abs(x) / wide * 2 + p.R(-1.5f, 2.5f), from = low - tall * (1 - MathF.Abs(x) / wide) * .75f;
                // The tone falls from about 3.4 on the left edge to 1.6 on the right before the
                // random part, and the clamp keeps it within 1 to 4.
                p.Line(Leaf, Math.Clamp(2.5f - x / wide * .9f + p.R(-.5f, .6f), 1, 4), 2.6f, x * .82f, from, x, rim);
            }
            p.Touch(Poly(-wide, low + 2, 0, low - 3, wide, low + 2, wide, low + 6, -wide, low + 6), -.6f);
        }
        p.Tufts(-12, 12, 3, 5, Grass, 2.6f, 5);
        return p.Bake();
    }

    private static Sprite Birch(int seed)
    {
        var p = new Picture(96, 148, 48, 138, seed);
        // Drawn once and used for trunk, marks, twigs and crown alike, so that they all tilt
        // together.
        float lean = p.R(-5, 5);
        p.Fill($"M-4 1 Q-3 -40 {lean - 3} -92 L{lean + 2} -92 Q4 -40 5 1 Q0 3 -4 1Z", Bone, 4.8f, 2.8f, 1, 0);
        // The shift grows with height, as the trunk's does: with a lean of 4, a mark at y -46
        // moves by 2.
        for (int i = 0; i < 13; i++) { float y = p.R(-80, -4), x = p.R(-4, 1) + lean * -y / 92; p.Line(Coal, 2, 1.4f, x, y, x + p.R(2, 5), y + .4f); }
        foreach (var (x, y) in ((float, float)[])[(-15, -78), (16, -84), (-10, -98)]) p.Line(Bone, 3, 2, lean * .7f, y + 20, lean + x, y);
        p.Part().Foliage(Green, 2.1f, (lean, -118, 12), (lean - 13, -106, 13), (lean + 14, -104, 13), (lean - 22, -86, 11), (lean + 22, -84, 12), (lean - 2, -94, 14),
            (lean - 17, -70, 8), (lean + 17, -67, 9), (lean + 4, -76, 10));
        p.Tufts(-9, 9, 2, 5, Grass, 3, 6);
        return p.Bake();
    }

    private static Sprite Willow(int seed)
    {
        var p = new Picture(150, 140, 75, 128, seed);
        p.Fill("M-8 -60 Q-4 -24 -14 -4 Q-18 2 -24 3 Q-8 5 0 3 Q10 5 22 3 Q12 -2 11 -12 Q6 -34 12 -60Z", Wood, 3.2f, .8f, 1, .1f);
        for (int i = 0; i < 7; i++) p.Touch(i % 2 == 0 ? -.8f : .7f, 1, -6 + i * 2, -46, -7 + i * 2.6f, -8);
        p.Part().Foliage(Green, 2.6f, (0, -106, 16), (-20, -98, 17), (22, -96, 17), (-38, -84, 14), (40, -82, 14), (0, -88, 18));
        for (int i = 0; i < 54; i++)
        {
            // Outer strands begin lower, which rounds the crown: the middle ones start at y -88,
            // those at 54 near -70.
            float x = -54 + i * 2.05f + p.R(-1, 1), top = -88 + MathF.Abs(x) * .34f, low = top + p.R(34, 64) + MathF.Abs(x) * .1f;
            // A new part begins every six strands, which makes nine bunches of the 54.
            if (i % 6 == 0) p.Part();
            // Long outer strands could reach the ground, so the tip is held at least 9 above it.
            p.Line(Green, Math.Clamp(2.9f - x * .014f + p.R(-.8f, .8f), 1, 4.4f), 2.2f, x, top, x + p.R(-1, 1), (top + low) / 2, x * 1.05f, MathF.Min(low, -9));
        }
        p.Tufts(-24, 24, 4, 9, Grass, 2.8f, 6);
        return p.Bake();
    }

    /// <summary>The oldest tree of the wood. It is hollow, and somebody has hung a lamp in it.</summary>
    private static Sprite Ancient()
    {
        var p = new Picture(250, 226, 125, 210, 8);
        p.Fill("M-24 -96 Q-18 -40 -32 -12 Q-42 2 -62 4 Q-40 9 -22 4 Q0 10 22 5 Q44 9 60 4 Q40 0 34 -14 Q22 -44 30 -96Z", Wood, 3.4f, .8f, 1, .1f);
        for (int i = 0; i < 22; i++) { float x = -24 + i * 2.4f; p.Touch(i % 3 == 0 ? .9f : -.9f, 1.2f, x * .8f, -86 + i % 4 * 8, x * .9f, -50 + i % 3 * 6, x * 1.3f, -8); }
        p.Part().Fill("M-13 2 Q-16 -26 -6 -38 Q2 -44 9 -34 Q16 -20 13 3Z", Wood, 2);
        // The opening is painted over the bark and its paler frame, and the lamp after it. The
        // cord begins at -32, just under the top of the hole, and ends at -24 where the lamp
        // starts.
        p.Fill("M-9 2 Q-12 -24 -4 -33 Q2 -37 6 -30 Q12 -18 9 3Z", Coal, 1);
        p.Line(Metal, 2, 1, 0, -32, 0, -24);
        p.Fill(Rect(-3, -24, 6, 8, 1), Flame, 3.4f);
        p.Dot(-1, -21, 2, 3, Flame, 5);
        p.Line(Wood, 1.5f, 11, -12, -80, -52, -112);
        p.Line(Wood, 1.3f, 11, 14, -80, 56, -108);
        // This comes after the boughs to cover their ends. The highest clump reaches 202 above the
        // ground, and the picture has 210.
        p.Part().Foliage(Leaf, 3, (0, -180, 22), (-30, -172, 24), (32, -170, 24), (-62, -150, 24), (64, -148, 24), (-2, -152, 28), (-90, -120, 19), (92, -118, 19),
            (-48, -124, 25), (48, -122, 26), (0, -122, 24), (-72, -98, 15), (74, -96, 16), (-28, -98, 15), (28, -96, 15));
        p.Part().Foliage(Leaf, 1.9f, (-26, -10, 7), (-30, -20, 6), (27, -8, 7));
        p.Tufts(-56, 56, 6, 18, Grass, 2.8f, 7);
        return p.Bake();
    }

    private static Sprite BeeNest()
    {
        // The origin lies in the middle of the nest and not at a foot, since it does not stand on
        // the ground.
        var p = new Picture(30, 34, 15, 16, 2);
        var nest = Svg("M-8 -8 Q0 -13 8 -8 Q11 4 0 12 Q-11 4 -8 -8Z");
        p.Form(nest, Gold, 3, 2.4f);
        // The bands run from -10 to 10 and are wider than the nest, so they are clipped to it. Pop
        // ends the clip before the entrance is painted.
        p.Clip(nest);
        for (int y = -6; y < 12; y += 4) p.Touch(Svg($"M-10 {y} Q0 {y + 3} 10 {y}"), -1, 1.2f);
        p.Pop();
        p.Fill(Oval(1, 3, 2.4f, 2), Wood, .4f);
        return p.Bake();
    }

    private static Sprite Fern(int seed)
    {
        var p = new Picture(44, 34, 22, 28, seed);
        for (int i = 0; i < 7; i++)
        {
            // The float divisor makes side run evenly from -1 to 1. The middle frond rises to
            // about 19, the outer ones only to 6 but 17 sideways.
            float side = (i - 3) / 3f, toX = side * 17, toY = -19 + MathF.Abs(side) * 13 + p.R(-2, 2);
            p.Part();
            for (float t = .15f; t < 1; t += .14f)
            {
                // The root makes a frond climb early and then arch over: at t .29 it has gone 29
                // percent outwards but 54 percent upwards. Taking t from 1.1 and not from 1 keeps
                // the last leaflets from shrinking to nothing.
                float x = toX * t, y = toY * MathF.Sqrt(t), size = 4.4f * (1.1f - t);
                p.Line(Leaf, 3.5f - MathF.Abs(side) * .8f - t * .4f + p.R(-.3f, .3f), 1.5f, x - size, y + size * .5f, x, y, x + size, y + size * .6f);
            }
        }
        return p.Bake(outline: false);
    }

    private static Sprite FallenLog()
    {
        var p = new Picture(120, 44, 60, 34, 5);
        p.Rod(Wood, 3.2f, 1.2f, 17, -40, -9, 40, -9);
        // Strokes may run on to x 48, past the log's end at 40; the cut face painted next covers x
        // 38 to 50 and hides them.
        for (int i = 0; i < 26; i++) { float x = p.R(-44, 38), y = p.R(-15, -3); p.Touch(-.9f, 1, x, y, x + p.R(4, 10), y); }
        p.Part().Fill(Oval(44, -9, 6, 9), Wood, 4.2f);
        p.Touch(Oval(44, -9, 3, 5), -1, 1);
        for (int i = 0; i < 7; i++) p.Fill(p.Blob(-38 + i * 12, -16 + i % 2, p.R(5, 9), 2.6f, .3f), Leaf, 3.4f, 2.4f);
        // Each cap is 8 wide, so the first two, 7 apart, overlap slightly and read as a cluster,
        // with the third on its own.
        foreach (int x in (int[])[-20, -13, 14]) p.Part().Fill(Svg($"M{x - 4} -9 Q{x} -15 {x + 4} -9Z"), Gold, 4, 2.6f);
        p.Tufts(-48, 48, 2, 12, Grass, 2.8f, 6);
        return p.Bake();
    }
}
