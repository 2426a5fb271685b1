/*
 * Paints the common trees, from sapling to oak, along with apple trees and bare ones. List
 * registers a painter for each name; the painters draw the trunk first, then the crown or twigs,
 * and last the tufts that hide the foot, before baking. Leafy crowns are fixed lists of clumps,
 * while Bare grows its crown by recursion. Coordinates are measured from the foot of the trunk,
 * with y negative upwards.
 */
using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.Shapes;

namespace Hollowmere.Studio.Paint;

internal static class Trees
{
    public static void List(Album album)
    {
        // Both kinds of oak use the same painter, and the offsets 10 and 20 keep their seeds apart
        // as long as variant numbers stay below 10.
        album.Add("tree_oak", 4, seed => Oak(seed + 10, Leaf));
        album.Add("tree_autumn", 2, seed => Oak(seed + 20, Gold));
        album.Add("tree_young", 3, seed => Young(seed + 1));
        album.Add("tree_apple", () => Apple(ripe: false));
        album.Add("tree_apple_ripe", () => Apple(ripe: true));
        album.Add("tree_sapling", 2, seed => Sapling(seed + 1));
        album.Add("tree_bare", 3, seed => Bare(seed + 5));
    }

    private static Sprite Oak(int seed, Ramp leaf)
    {
        var p = new Picture(150, 164, 75, 154, seed);
        p.Fill("M-9 -62 Q-7 -20 -12 -6 Q-17 1 -24 3 Q-12 4 -6 2 Q0 6 6 2 Q12 5 23 3 Q13 -1 11 -8 Q7 -24 10 -62Z", Wood, 3.6f, .8f, 1, .1f);
        for (int i = 0; i < 9; i++)
        {
            // Bark strokes start between x -7 and 8.2 and widen to 1.3 times that near the ground,
            // following the flare of the trunk.
            float x = -7 + i * 1.9f;
            p.Touch(i % 3 == 0 ? .8f : -.9f, 1, x, -50 + i % 4 * 8, x * 1.05f, -34 + i % 3 * 8, x * 1.3f, -12 + i % 2 * 6);
        }
        p.Line(Wood, 1.6f, 6, -3, -50, -20, -66);
        p.Line(Wood, 1.4f, 6, 4, -50, 22, -68);
        // The crown comes after the two boughs and covers their ends. An entry is x, y and radius;
        // the widest clump reaches 56 + 14 = 70, just inside the 75 the picture has on that side.
        p.Part().Foliage(leaf, 2.7f,
            (2, -128, 17), (-20, -118, 18), (24, -116, 18), (-42, -98, 18), (44, -96, 18), (0, -104, 22), (-54, -76, 14), (56, -76, 14),
            (-28, -82, 19), (28, -80, 20), (0, -76, 18), (-40, -62, 12), (42, -60, 13), (-12, -60, 11), (16, -58, 11), (2, -64, 13));
        p.Tufts(-22, 22, 5, 9, Grass, 2.8f, 6);
        return p.Bake();
    }

    private static Sprite Young(int seed)
    {
        var p = new Picture(80, 104, 40, 96, seed);
        p.Fill("M-4 -40 Q-3 -10 -7 0 Q0 3 7 0 Q3 -10 4 -40Z", Wood, 3.6f, 1, 1, 0);
        p.Touch(-.8f, 1, 0, -34, 1, -8);
        p.Part().Foliage(Leaf, 2.5f, (0, -76, 13), (-13, -64, 13), (14, -62, 13), (0, -56, 14), (-18, -48, 10), (19, -46, 10), (0, -42, 11));
        p.Tufts(-9, 9, 2, 4, Grass, 3, 5);
        return p.Bake();
    }

    private static Sprite Apple(bool ripe)
    {
        // The seed is fixed and shared by both states, so the ripe tree has the same trunk and
        // crown as the plain one and only gains the fruit.
        var p = new Picture(80, 92, 40, 84, 5);
        p.Fill("M-4 -30 Q-3 -10 -7 0 Q0 3 7 0 Q3 -10 4 -30Z", Wood, 3.6f, 1, 1, 0);
        p.Part().Foliage(Leaf, 2.7f, (0, -64, 13), (-15, -54, 12), (16, -52, 12), (0, -46, 15), (-19, -40, 10), (20, -39, 10), (0, -34, 11));
        if (ripe) foreach (var (x, y) in ((int, int)[])[(-17, -50), (-4, -62), (8, -50), (19, -43), (-9, -38), (4, -34), (-22, -38)]) p.Part().Ball(x, y, 2.8f, 2.8f, Red, 4.6f, 2.6f);
        p.Tufts(-9, 9, 2, 4, Grass, 3, 5);
        return p.Bake();
    }

    private static Sprite Sapling(int seed)
    {
        var p = new Picture(40, 50, 20, 44, seed);
        p.Line(Wood, 3, 2.2f, 0, 0, 1, -14, -1, -26);
        p.Line(Wood, 2.4f, 1.4f, 0, -14, 7, -21);
        // The leaf is drawn pointing right, so an angle of -90 points it upwards and 170 almost to
        // the left. A sway of up to 8 degrees tells the variants apart.
        foreach (var (x, y, angle) in ((float, float, float)[])[(-1, -28, -90), (-6, -25, -150), (5, -27, -40), (-6, -17, 170), (9, -22, -20), (4, -16, 20), (-4, -32, -120), (3, -33, -60)])
        {
            p.Push(x, y, angle + p.R(-8, 8));
            p.Part().Fill("M-4 0 Q0 -4 6 0 Q0 3.5 -4 0Z", Leaf, 4, 3);
            p.Pop();
        }
        p.Fill(Oval(0, 1, 9, 3), Earth, 2.6f, 1.6f);
        p.Tufts(-8, 8, 2, 3, Grass, 3, 5);
        return p.Bake();
    }

    private static Sprite Bare(int seed)
    {
        var p = new Picture(150, 150, 75, 142, seed);
        p.Fill("M-5 -16 Q-5 -5 -14 1 Q-15 3 -6 1 Q-3 0 -1 4 Q2 1 5 1 Q13 4 14 2 Q6 -4 5 -16Z", Wood, 1.3f);
        p.Line(Wood, 3, 2, -3, -12, -5, -4, -9, 0);
        // The trunk starts at y -4, inside the root flare just painted, so no gap shows. -92 is
        // almost straight up.
        Branch(0, -4, -92, 11, 0);
        p.Tufts(-13, 14, 3, 6, Grass, 2.8f, 5);
        return p.Bake(outline: false);           // twigs are the outline

        // Draws one limb as short pieces, then splits in two until depth 4. Depths 1 to 3 also
        // send out a side shoot, so a tree has 81 limbs, and one more level would roughly triple
        // that. x, y and angle are changed along the way and always hold the current tip.
        void Branch(float x, float y, float angle, float wide, int depth)
        {
            int pieces = depth == 0 ? 5 : 4;
            for (int i = 0; i < pieces; i++)
            {
                // The trunk is five pieces of 9; deeper limbs have four of 6.4 down to 3.4. A
                // perfectly straight climb ends near 127 above the ground, within the 142
                // available.
                float length = depth == 0 ? 9 : 7.4f - depth, turn = angle * MathF.PI / 180, width = wide * (1 - .13f * i);
                float toX = x + MathF.Cos(turn) * length, toY = y + MathF.Sin(turn) * length;
                p.Line(Wood, width > 3 ? 1.3f : .5f, MathF.Max(width, 1.3f), x, y, toX, toY);
                if (width > 2) p.Line(Wood, 3, width * .4f, x - width * .22f, y, toX - width * .22f, toY);
                (x, y) = (toX, toY);
                // Besides the random bend, 6 percent of the way back to vertical is added: a limb
                // at -150 is turned by 3.6 degrees.
                angle += p.R(-14, 14) + (-90 - angle) * .06f;
                if (depth is > 0 and < 4 && i == 1) Branch(x, y, angle + (p.Chance(.5f) ? -1 : 1) * p.R(35, 55), wide * .5f, depth + 1);
            }
            if (depth == 4) return;
            // One spread serves both forks, so they open together, the right one slightly less.
            float spread = p.R(22, 36);
            Branch(x, y, angle - spread, wide * .6f, depth + 1);
            Branch(x, y, angle + spread * .9f, wide * .56f, depth + 1);
        }
    }
}
