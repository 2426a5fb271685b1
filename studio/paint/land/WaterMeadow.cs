/*
 * Paints small waterside pieces, among them irises, eel traps, an upturned boat, boards, stones in
 * the stream and marker posts, and puts them into an album by name. Each painter stands alone: it
 * opens a Picture with its own seed, builds the thing from back to front around a local origin,
 * and returns what Bake makes of it. Some work inside a Push or a Clip, and must Pop again before
 * painting what belongs to the whole picture.
 */
using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.Shapes;

namespace Hollowmere.Studio.Paint;

/// <summary>The wet edge of the parish: what grows there, and what people leave beside water to come back for.</summary>
internal static class WaterMeadow
{
    /// <summary>
    /// Pieces with a number come in that many variants and get a seed; the others are single
    /// pictures with a fixed one. The painters add their own base to the seed, so equal variants of
    /// different things don't share their chances.
    /// </summary>
    public static void List(Album album)
    {
        album.Add("iris", 4, Iris);
        album.Add("eel_trap", 2, EelTrap);
        album.Add("boat_keel_up", KeelUp);
        album.Add("boards_laid", Boards);
        album.Add("water_stones", 3, WaterStones);
        album.Add("weir_run", Run);
        album.Add("flood_post", FloodPost);
        album.Add("rod_rest", RodRest);
    }

    /// <summary>Swords of leaves with yellow flags; every other clump has plum ones.</summary>
    private static Sprite Iris(int seed)
    {
        var p = new Picture(54, 46, 27, 39, seed + 700);
        var bloom = seed % 2 == 0 ? Plum : Gold;
        for (int i = 0; i < 26; i++)
        {
            // Leaves get shorter and lean farther outward with their distance from the middle,
            // which rounds the clump: at x = -18 about 6 is taken off the height and the lean is
            // about 4 to the left.
            float x = -18 + i * 1.42f + p.R(-1, 1), high = p.R(15, 27) - MathF.Abs(x) * .35f, lean = x * .22f + p.R(-2, 2);
            p.Line(Svg($"M{x} {p.R(-2, 2)} Q{x + lean * .3f} {-high * .6f} {x + lean} {-high}"), Grass, i % 5 == 0 ? 4.2f : p.R(1.4f, 3.2f), 1.7f);
        }
        // Four stems, drawn after the leaves so the flowers stay in front. The outer ones are
        // lower, in keeping with the leaves.
        foreach (float at in (float[])[-13, -4, 6, 14])
        {
            float x = at + p.R(-2, 2), y = -p.R(23, 32) + MathF.Abs(at) * .3f;
            p.Line(Grass, 3, 1.2f, x * .8f, -4, x, y);
            // Dots take whole numbers, so the place is cut toward zero. Three of them, smaller and
            // lighter upward, make one flower.
            p.Dot((int)x - 2, (int)y, 5, 2, bloom, 3); p.Dot((int)x - 1, (int)y - 2, 3, 2, bloom, 4); p.Dot((int)x, (int)y - 2, 1, 1, bloom, 5);
        }
        return p.Bake(outline: false);
    }

    /// <summary>Willow baskets with a way in. One stands open, with nobody's supper in it.</summary>
    private static Sprite EelTrap(int seed)
    {
        var p = new Picture(84, 46, 42, 36, seed + 710);
        // Seed 1 shows a single basket, any other seed two. The second is painted later and lies
        // over the first.
        foreach (var (x, y, turn) in seed == 1 ? ((float, float, float)[])[(-2, -9, -4)] : [(-8, -9, 5), (6, -17, -7)])
        {
            // From here to Pop the numbers are the basket's own, tail at the left and mouth at x =
            // 22, so one drawing serves for every place and turn.
            p.Push(x, y, turn);
            p.Part().Form("M-26 -5 Q-12 -12 14 -9 L22 -11 Q25 0 22 10 L14 7 Q-12 10 -26 4 Q-29 0 -26 -5Z", Wood, 3.5f, 2.4f);
            // Ribs stand at -20 to 15 in steps of 5, and the even ones are drawn more strongly
            // than the odd.
            for (int rib = -20; rib < 18; rib += 5) p.Touch(Svg($"M{rib} -10 Q{rib + 4} 0 {rib} 9"), rib % 2 == 0 ? -1 : -.8f, 1.2f);
            foreach (float along in (float[])[-3, 2]) p.Touch(Svg($"M-25 {along * .5f} Q0 {along * 1.8f} 19 {along * 1.6f}"), .9f, 1);
            p.Part().Fill(Oval(22, 0, 3.6f, 9.6f), Wood, 4.4f, 3); p.Fill(Oval(22.4f, 0, 2, 6.6f), Wood, .6f);
            p.Pop();
        }
        // The cord is painted outside the turned space, once for the picture, however many baskets
        // there are.
        p.Part().Line(Svg("M-30 -7 Q-36 -2 -34 2 Q-30 5 -24 2"), Bone, 3.4f, 1.3f);
        p.Tufts(-28, 28, 3, 7, Grass, 2.8f, 6);
        return p.Bake();
    }

    /// <summary>A boat that somebody turned over for the winter. Which winter isn't said.</summary>
    private static Sprite KeelUp()
    {
        var p = new Picture(124, 60, 62, 48, 720);
        // The supports come first, so that the hull rests over them.
        foreach (int x in (int[])[-30, 28]) p.Part().Rod(Wood, 2.8f, 1.4f, 6, x - 7, 1, x + 7, 0);
        var hull = Svg("M-52 -5 Q-40 -27 0 -30 Q40 -28 53 -7 Q30 1 0 1 Q-32 1 -52 -5Z");
        p.Part().Form(hull, Wood, 3, 4);
        // The same path bounds the planks and stains, whose lines start outside the hull on
        // purpose and are cut at its edge. The pale keel line follows the upper edge and would be
        // partly cut away too, so it waits until after Pop.
        p.Clip(hull);
        foreach (float strake in (float[])[.25f, .5f, .75f]) p.Touch(Svg($"M-54 {-6 - strake * 3} Q0 {-31 * strake - 1} 55 {-8 - strake * 3}"), -1.1f, 1.2f);
        p.Fill(p.Blob(-17, -15, 10, 5, .3f), Coal, 2, 1); p.Fill(p.Blob(23, -9, 7, 4, .3f), Leaf, 3, 2); p.Fill(p.Blob(31, -14, 6, 3, .3f), Leaf, 4, 3);
        p.Pop();
        p.Part().Line(Svg("M-52 -7 Q-36 -30 0 -32 Q38 -30 53 -9"), Wood, 4.4f, 2.6f);
        p.Part().Rod(Wood, 4.2f, 2.4f, 2.4f, -38, 3, 20, -35); p.Fill(Poly(18, -33, 26, -43, 31, -39, 23, -31), Wood, 4.2f, 3);      // an oar leans on it
        p.Tufts(-52, 54, 4, 20, Grass, 2.7f, 8);
        return p.Bake();
    }

    /// <summary>Boards over the mud, each from another door.</summary>
    private static Sprite Boards()
    {
        var p = new Picture(148, 40, 4, 28, 731);
        float x = 2;
        for (int i = 0; x < 128; i++)
        {
            // The last board takes what is left up to 138. As x is below 128 here, that is always
            // more than 10: at x = 120 a draw of 30 becomes 18.
            float wide = MathF.Min(p.R(24, 42), 138 - x), y = p.R(-3, 3);
            // The origin moves to the middle of the board, so it turns about its centre. The dark
            // shape underneath lies 2 lower and shows as an edge of mud.
            p.Part().Push(x + wide / 2, y - 8, p.R(-4, 4));
            p.Fill(Rect(-wide / 2, -5, wide, 13, 1), Earth, 1);
            p.Planks(Rect(-wide / 2, -7, wide, 13, 1), i % 3 == 2 ? Clay : Wood, p.R(2.8f, 3.8f), 2, false);
            foreach (float nail in (float[])[-wide / 2 + 3, wide / 2 - 4]) p.Dot((int)nail, -4, 1, 1, Metal, 2);
            p.Pop();
            x += wide + p.R(1, 4);
        }
        p.Tufts(4, 130, -14, 7, Grass, 2.6f, 4);
        return p.Bake(outline: false);
    }

    /// <summary>The water has to go round them, and says so.</summary>
    private static Sprite WaterStones(int seed)
    {
        var p = new Picture(72, 44, 36, 32, seed + 750);
        (float X, float Y, float Size)[] stones = seed switch { 1 => [(-12, -5, 10), (7, -3, 13), (20, 3, 6)], 2 => [(-4, -4, 12), (14, 1, 7)], _ => [(-17, 0, 7), (-2, -5, 9), (13, -1, 11)] };
        // All the water is painted before any stone, so one stone's ring can't wash over its
        // neighbour. A dark patch inside a bright one leaves the rim: size 10 gives 15 by 6.2
        // outside and 12.4 by 4 within.
        foreach (var (x, y, size) in stones) { p.Fill(p.Blob(x, y + 4, size + 5, size * .42f + 2, .14f), Water, 4.4f); p.Fill(p.Blob(x + 1, y + 3, size + 2.4f, size * .4f, .12f), Water, 1); }
        foreach (var (x, y, size) in stones)
        {
            p.Part().Crag(x, y - size * .3f, size, size * .72f, Stone, 3);
            p.Fill(p.Blob(x - size * .2f, y - size * .82f, size * .5f, size * .2f, .3f), Leaf, 3.4f);
        }
        return p.Bake();
    }

    /// <summary>What the water does after the weir: it boils, draws long threads, and forgets.</summary>
    private static Sprite Run()
    {
        var p = new Picture(168, 92, 84, 8, 760);
        for (int i = 0; i < 150; i++)
        {
            // down is the way from the weir, 0 to 1. The stream narrows along it, from 70 on
            // either side to about 57.
            float down = p.R(0, 1), x = p.R(-70, 70) * (1 - down * .18f), y = 2 + down * 74;
            // Threads are left out more often farther down, up to three in four at the end, so the
            // water grows calm.
            if (p.Chance(down * .75f)) continue;
            // Threads shorten with distance, from 5 to 16 long at the weir to 1 to 4 at the end,
            // and darken in three steps.
            float long_ = p.R(4, 12) * (1.3f - down), tone = down < .22f ? 5 : down < .5f ? 4.2f : 3;
            p.Line(Svg($"M{x} {y} q{p.R(-2, 2)} {long_ * .5f} {p.R(-3, 3)} {long_}"), Water, tone, down < .3f ? 2 : 1.3f);
        }
        // Foam goes over the threads, and only in the first 9 units below the weir.
        for (int i = 0; i < 26; i++) p.Fill(p.Blob(p.R(-70, 70), p.R(0, 9), p.R(3, 8), p.R(1.4f, 3), .3f), Water, p.Chance(.6f) ? 5 : 4);
        return p.Bake(outline: false, inner: false);
    }

    /// <summary>Notches for how high the water stood, with years. The uppermost is only a question mark.</summary>
    private static Sprite FloodPost()
    {
        var p = new Picture(28, 64, 14, 56, 780);
        p.Rod(Wood, 3.8f, 1.8f, 8, 0, 2, 1, -46);
        p.Part().Fill(Oval(1, -48, 4.4f, 2.4f), Wood, 4.6f);
        // One notch to each entry. The red one at -31 is set apart by its size as well, 6 by 2
        // where the others are 4 by 1.
        foreach (var (y, ramp) in ((int, Ramp)[])[(-10, Bone), (-17, Bone), (-21, Bone), (-31, Red), (-41, Bone)]) p.Dot(-2, y, y == -31 ? 6 : 4, y == -31 ? 2 : 1, ramp, 4);
        p.Tufts(-8, 9, 3, 7, Grass, 2.8f, 8);
        return p.Bake();
    }
    /// <summary>A forked stick where rods are laid down. Somebody has left his float on it, for luck or for good.</summary>
    private static Sprite RodRest()
    {
        var p = new Picture(34, 60, 15, 52, 790);
        p.Rod(Wood, 4, 2, 5, 0, 2, 1, -26);
        // Both arms start at -25, one below the top of the stick, so the fork shows no gap.
        p.Part().Rod(Wood, 4.3f, 2, 3.6f, 1, -25, -8, -40);
        p.Part().Rod(Wood, 4, 2, 3.6f, 1, -25, 10, -38);
        p.Part().Line(Svg("M9 -36 Q14 -30 12 -22"), Bone, 4, 1.2f);
        // The float's top is at -17 less 5, which is -22, just where the line above ends. Move one
        // and the other must follow.
        p.Part().Fill(Oval(12, -17, 3.4f, 5), Bone, 4.6f, 2);
        p.Fill(Rect(8, -17, 8, 6, 2), Red, 4, 2);
        return p.Bake();
    }
}
