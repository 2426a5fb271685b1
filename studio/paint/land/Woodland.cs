/*
 * Paints the trees, fallen timber and small plants of a wood as sprites. List hands the painters
 * to an album by name; a painter sets up its own Picture, lays later shapes over earlier ones and
 * returns what Bake gives, so no state passes from one sprite to the next. Trunk, Ribbon, Root and
 * Cap are helpers that paint into the caller's Picture. Except for the hanging lantern, y 0 is the
 * ground and heights are negative. Random values are drawn from the Picture in call order, so a
 * draw added, dropped or moved can change whatever is painted after it.
 */
using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.Shapes;

namespace Hollowmere.Studio.Paint;

/// <summary>The inside of a wood: high trunks one sees between, and what lives in their shade.</summary>
internal static class Woodland
{
    /// <summary>
    /// The painters that take a seed test it against 1, 2 and 3 and size things by it, so they
    /// count on seeds that start at 1. Bracken, with a count of 3, turns gold at seed 3. Painters
    /// without a seed yield one fixed sprite.
    /// </summary>
    public static void List(Album album)
    {
        album.Add("tree_beech", 3, Beech);
        album.Add("tree_scots", 3, Scots);
        album.Add("tree_spruce", 3, Spruce);
        album.Add("tree_snag", 2, Snag);
        album.Add("tree_hazel", 2, Hazel);
        album.Add("tree_weeping", 3, Willow);
        album.Add("tree_pollard", 2, Pollard);
        album.AddLit("lantern_hung", Lantern);
        album.Add("log_rootplate", RootPlate);
        album.Add("log_foxfire", Foxfire);
        album.Add("stump_foxfire", FoxfireStump);
        album.Add("bracken", 3, Bracken);
        album.Add("bramble", 2, Bramble);
        album.Add("foxglove", 3, Foxglove);
        album.Add("moss_rock", 3, MossRock);
        album.Add("toadstools", 2, Toadstools);
    }

    /// <summary>
    /// One closed outline: up the left side, down the right, then back along a wavy foot. The lean
    /// moves just the top edge, so the foot stays put. With foot 15 the roots spread from -18.75 to
    /// 18. The top is cut flat at -high, so the caller must paint a crown over it.
    /// </summary>
    private static void Trunk(Picture p, float foot, float waist, float top, float high, Ramp ramp, float lit = 3.5f, float lean = 0)
    {
        p.Fill(Svg($"M{lean - top} {-high} Q{-waist} {-high * .5f} {-waist} {-foot * .7f} Q{-waist - 2} -4 {-foot * 1.25f} 2 Q{-foot * .6f} 4 {-foot * .35f} 1 Q0 6 {foot * .4f} 2 Q{foot * .7f} 5 {foot * 1.2f} 2 Q{waist + 2} -4 {waist} {-foot * .7f} Q{waist} {-high * .5f} {lean + top} {-high}Z"), ramp, lit, .9f, 1, .05f);
    }

    /// <summary>Smooth grey columns; the crown begins above a grown man's reach three times over.</summary>
    private static Sprite Beech(int seed)
    {
        var p = new Picture(210, 270, 105, 256, seed + 50);
        float lean = p.R(-5, 5);
        Trunk(p, 15, 9, 6, 140, Stone, 3.4f, lean);
        // The marks follow the leaning trunk: the shift grows evenly with height, so a lean of 5
        // gives 2.5 at y -70. The 140 has to match the height given to Trunk, or the marks drift
        // off the bark.
        for (int i = 0; i < 11; i++) { float y = p.R(-126, -14), x = p.R(-6, 3) + lean * -y / 140; p.Touch(Svg($"M{x} {y} q3 2 6 0"), -.9f, 1); }
        p.Fill(p.Blob(-8, -6, 5, 8, .3f), Leaf, 2.6f, 1.6f);                                                  // moss on the weather side
        for (int i = 0; i < 6; i++) p.Fill(p.Blob(p.R(-9, -4), p.R(-50, -12), p.R(1.4f, 3), p.R(2, 5), .3f), Leaf, p.R(1.6f, 2.6f));
        // Both boughs leave the stem below its cut top and are painted before the crown, which
        // then hides their outer ends.
        p.Line(Stone, 2, 5, lean, -118, -26, -146); p.Line(Stone, 1.6f, 5, lean, -124, 28, -152);
        // tiers that lie like shelves, with air between
        (float, float, float)[][] tiers =
        [
            [(-56, -134, 12), (-40, -140, 14), (-22, -142, 13), (44, -138, 13), (60, -134, 11), (28, -142, 13)],
            [(-64, -160, 13), (-44, -166, 17), (-20, -164, 18), (6, -162, 18), (32, -166, 18), (56, -162, 15), (74, -158, 10)],
            [(-44, -190, 15), (-22, -196, 19), (4, -196, 20), (30, -194, 18), (50, -188, 13)],
            [(-16, -218, 15), (6, -224, 16), (24, -216, 14)],
        ];
        // Jitter moves the clump centres but not their radii. The spread runs the whole Select
        // before Foliage starts, so a tier's offsets are drawn ahead of its leaf values. Tiers go
        // from the lowest up, and a higher one overlaps the one beneath.
        foreach (var tier in tiers) p.Part().Foliage(seed == 2 ? Green : Leaf, 2.6f, [.. tier.Select(c => (c.Item1 + p.R(-4, 4), c.Item2 + p.R(-3, 3), c.Item3))]);
        p.Tufts(-15, 15, 4, 5, Leaf, 2, 5);
        return p.Bake();
    }

    /// <summary>Fox-red stems and flat, dark clouds.</summary>
    private static Sprite Scots(int seed)
    {
        var p = new Picture(160, 250, 80, 238, seed + 60);
        float lean = p.R(-12, 12);
        Trunk(p, 11, 6, 4, 170, Clay, 3.8f, lean);
        // Here the shift grows with the square of the height, 28900 being 170 times 170, because
        // the trunk's sides are curves. With a lean of 12 a mark at y -85 moves by 3, a quarter of
        // the lean and not half.
        for (int i = 0; i < 18; i++) { float y = p.R(-150, -6), x = p.R(-5, 3) + lean * y * y / 28900; p.Touch(i % 3 == 0 ? .9f : -.9f, 1.1f, x, y, x + .5f, y + p.R(4, 9)); }
        p.Touch(Rect(-12, -46, 24, 50), -.6f);
        // The middle point lies 6 below the tip at six tenths of the reach, so a branch climbs
        // first and then flattens. The first, without lean, runs from 0, -118 by -20.4, -132 to
        // -34, -138.
        foreach (var (y, toX, toY) in ((float, float, float)[])[(-118, -34, -138), (-128, 36, -144), (-146, -24, -168), (-152, 26, -176)])
            p.Line(Clay, 2.4f, 3, lean * -y / 170, y, toX * .6f + lean, toY + 6, toX + lean, toY);
        p.Line(Clay, 1.6f, 1.6f, lean * .5f, -88, lean * .5f + 16, -94);                               // a dead twig
        // These clouds sit near the branch tips above and are painted after them to cover the
        // ends; move a branch and its cloud has to go along.
        foreach (var (x, y, wide) in ((float, float, float)[])[(-36, -142, 22), (38, -148, 24), (-24, -172, 22), (28, -180, 22), (2, -198, 26)])
        {
            float cx = x + lean + p.R(-4, 4);
            // Two small clumps outside and two larger ones set 5 or 6 higher between them give a
            // flat, wide cloud. For a width of 22 the outer centres lie 13.2 to either side with a
            // radius of about 7.5, so the cloud reaches almost 21 each way.
            p.Part().Foliage(Leaf, 1.9f, (cx - wide * .6f, y + 2, wide * .34f), (cx + wide * .6f, y + 1, wide * .34f), (cx - wide * .22f, y - 4, wide * .42f), (cx + wide * .26f, y - 4, wide * .42f));
        }
        p.Tufts(-10, 10, 3, 4, Leaf, 2, 5);
        return p.Bake();
    }

    /// <summary>Old spruce: boughs hang, some are missing, and lichen trails from them.</summary>
    private static Sprite Spruce(int seed)
    {
        int high = 168 + seed * 16;
        // The canvas grows with the tree: seeds 1 to 3 give heights of 184, 200 and 216. Setting
        // the ground at high + 16 leaves room for the tip, which rises 8 above high, and 14 rows
        // below the foot.
        var p = new Picture(130, high + 30, 65, high + 16, seed + 70);
        Trunk(p, 9, 5, 2, high - 20, Wood, 2.6f);
        // Works from the lowest boughs up, so higher ones hang over those below. The step is taken
        // at the end of the body. Stopping 8 short of the top keeps share below 1; beyond 1 the
        // fractional power would have a negative base and give NaN.
        for (float y = -26; y > -high + 8;)
        {
            // Share is 0 at the ground and 1 at the top, and the width tapers with it. For seed 1
            // at y -92 share is .5, and 42 * .574 + 4 gives about 28.
            float share = -y / high, wide = (44 - seed * 2) * MathF.Pow(1 - share, .8f) + 4;
            // A coin toss decides which side is painted first, so neither side lies on top all the
            // way up the stem.
            foreach (int side in p.Chance(.5f) ? (int[])[-1, 1] : [1, -1])
            {
                // Gaps come in the lower 55 hundredths of the tree. The test on share stands
                // first, so higher up no chance is drawn. The skip drops one side; the climb goes
                // on as before.
                if (share < .55f && p.Chance(.1f)) continue;
                // Reach carries the sign of the side, so the same outline serves left and right.
                // Droop and thickness shrink towards the top, where boughs are short.
                float reach = wide * p.R(.72f, 1.08f) * side, droop = p.R(6, 12) * (1 - share * .6f), thick = 9 * (1 - share * .5f);
                var bough = Svg($"M{-side * 3} {y - thick} Q{reach * .5f} {y - thick * .9f} {reach} {y + droop} Q{reach * .8f} {y + droop + 2} {reach * .66f} {y + droop * .9f + 3} Q{reach * .5f} {y + droop * .4f + 3} {reach * .38f} {y + droop * .6f + 4} Q{reach * .2f} {y + 2} {-side * 2} {y + 5}Z");
                p.Part().Fill(bough, Leaf, side < 0 ? 2.5f : 1.7f);
                // The needle strokes run 4 past their start and would stick out of the bough
                // without this clip. The Pop after the loop must stay paired with it, or later
                // boughs would be cut to this shape.
                p.Clip(bough);
                for (float t = .1f; t < 1; t += .13f)
                {
                    // Follows the hanging upper side: near the stem the stroke starts about .8 of
                    // the thickness above y, and at the tip it has sunk to y + droop. The square
                    // makes the fall steepest at the end.
                    float x = reach * t, at = y - thick * .8f * (1 - t) + droop * t * t;
                    p.Touch(side < 0 ? .95f : .75f, 1.6f, x, at - 1, x + side * 4, at + 4);
                }
                p.Pop();
            }
            // Rows close up as they climb, from 11 to 15 apart at the foot to about two thirds of
            // that near the top. The step stays positive, which ends the loop.
            y -= p.R(11, 15) * (1 - share * .35f);
        }
        // The loop stops below the top, so this spike closes the gap and covers the flat end of
        // the trunk.
        p.Part().Fill(Poly(-5, -high + 12, 0, -high - 8, 5, -high + 12), Leaf, 2.6f, 1.6f, 1, 0);
        p.Tufts(-9, 9, 3, 4, Leaf, 2, 5);
        return p.Bake();
    }

    /// <summary>Broken off by some winter; woodpeckers and brackets have moved in.</summary>
    private static Sprite Snag(int seed)
    {
        var p = new Picture(90, 150, 45, 138, seed + 80);
        int high = seed == 1 ? 104 : 76;
        // The splintered top hangs on high while the foot has fixed points, so a shorter snag
        // loses its middle and keeps its roots. High must stay above 52, or the left edge would
        // start below the point at -40 and fold back.
        p.Fill(Svg($"M-9 {-high + 12} L-6 {-high - 6} L-3 {-high + 4} L1 {-high - 14} L4 {-high + 2} L8 {-high - 2} L9 {-high + 14} Q8 -30 10 -10 Q13 0 20 2 Q8 6 2 3 Q-6 6 -19 2 Q-11 -2 -10 -12 Q-8 -40 -9 {-high + 12}Z"), Earth, 3.3f, 1, 1, 0);
        for (int i = 0; i < 12; i++) { float x = p.R(-7, 7), y = p.R(-high + 16, -8); p.Touch(-.9f, 1, x, y, x + .4f, y + p.R(6, 14)); }
        p.Fill(Oval(1, -high + 32, 3, 4), Coal, .8f);
        p.Line(Earth, 2.6f, 3.4f, 6, -high + 40, 20, -high + 28, 24, -high + 18);
        // The brackets are centred close to the edges of the trunk, so about half of each 14 wide
        // shelf stands out into the air.
        foreach (var (x, y) in ((float, float)[])[(-10, -34), (-9, -46), (9, -24), (-10, -22)])
        { p.Part().Fill(Svg($"M{x - 7} {y} Q{x} {y - 6} {x + 7} {y} Q{x} {y + 3} {x - 7} {y}Z"), Bone, 4, 2.4f); }
        p.Fill(p.Blob(-8, -6, 7, 5, .3f), Leaf, 3);
        p.Tufts(-16, 16, 4, 7, Leaf, 2, 6);
        return p.Bake();
    }

    /// <summary>Cut to the ground every ten years, it answers with a dozen rods.</summary>
    private static Sprite Hazel(int seed)
    {
        var p = new Picture(130, 120, 65, 110, seed + 90);
        // Nine rods fan out from -38 to 38 at their tips but rise from a stool less than 14 wide.
        // The middle ones are tallest: a rod at 0 ends at -70, the outermost at -51.
        for (int i = 0; i < 9; i++) { float to = -38 + i * 9.5f; p.Line(Svg($"M{to * .18f} 1 Q{to * .3f} -34 {to} {-70 + MathF.Abs(to) * .5f}"), Wood, i % 2 == 0 ? 3.2f : 2, 2.8f); }
        p.Part().Foliage(Green, 2.5f, (-40, -60, 11), (40, -58, 11), (-26, -74, 14), (26, -74, 14), (0, -84, 15), (-12, -64, 10), (14, -62, 10));
        p.Tufts(-12, 12, 3, 8, Leaf, 2.4f, 7);
        return p.Bake();
    }

    /// <summary>
    /// A willow is made of falling water: ribbons that rise from the crown, turn over and drop to one line near the ground.
    /// Between them one sees into the dark, and the trunk.
    /// </summary>
    private static Sprite Willow(int seed)
    {
        var p = new Picture(230, 200, 115, 186, seed + 110);
        // the trunk forks low; each arm carries a part of the curtain
        foreach (var (toX, wide) in ((float, float)[])[(-30, 9), (26, 9), (-4, 8)]) p.Line(Svg($"M0 -52 Q{toX * .3f} -80 {toX} -118"), Earth, 1.5f, wide);
        p.Fill("M-10 -62 Q-8 -44 -10 -28 Q-11 -10 -20 0 Q-24 4 -30 4 Q-12 7 -4 4 Q4 8 12 4 Q22 6 30 3 Q16 -2 13 -16 Q9 -40 11 -64 L1 -54Z", Earth, 3.2f, .9f, 1, .1f);
        // Each streak spreads as it falls, its x growing by 1.1 and then 1.6, to follow the trunk
        // where it widens into the roots.
        for (int i = 0; i < 14; i++) { float x = -8 + i * 1.4f; p.Touch(i % 3 == 0 ? .9f : -.9f, 1.1f, x, -52 + i % 4 * 5, x * 1.1f, -34 + i % 3 * 6, x * 1.6f, -6); }
        p.Touch(p.Blob(0, -62, 18, 14, .2f), -.7f);
        // the far side: a dark veil
        for (int i = 0; i < 30; i++)
        {
            float x = -62 + i * 4.3f;
            // Leaves the middle of the veil open, in line with the window kept in the front
            // ribbons. Seven of the thirty strands fall away here, and no random value is drawn
            // for them.
            if (MathF.Abs(x) < 15) continue;
            p.Line(Leaf, 1.2f, 3.4f, x * .7f, -120, x, -92, x * 1.02f, -38 + p.R(-8, 8) + MathF.Abs(x) * .1f);
        }
        p.Part().Foliage(Green, 2.4f, (-34, -124, 18), (34, -124, 18), (-18, -136, 19), (18, -136, 19), (0, -142, 18), (0, -120, 18));
        // ribbons, the outer and hinder ones first
        var ribbons = Enumerable.Range(0, 19).Select(i => (At: -84 + i * 9.3f + p.R(-3, 3), Low: p.R(-30, -10))).OrderByDescending(r => MathF.Abs(r.At)).ToList();
        foreach (var (at, low) in ribbons)
        {
            if (at is > -17 and < 8) continue;                                   // the window through which the trunk shows
            // The crown is rounded by starting outer ribbons lower: at 84 from the middle the top
            // is about -120 instead of -150. Their ends are lifted by about 10 as well.
            Ribbon(p, at, -150 + MathF.Abs(at) * .36f, low - MathF.Abs(at) * .12f, 8.5f);
        }
        // Four short, broader ribbons come last and lie over the crown and the long ones. The ones
        // nearer the middle end higher, around -72 at 24 against -64 at 40, which keeps the trunk
        // in view.
        foreach (float at in (float[])[-46, 40, -28, 24]) Ribbon(p, at, -146 + MathF.Abs(at) * .2f, -84 + MathF.Abs(at) * .5f + p.R(-8, 8), 9.5f);
        p.Tufts(-26, 26, 5, 10, Grass, 2.8f, 7);
        return p.Bake();
    }

    /// <summary>
    /// Paints one hanging strand from the crown at x * .42 out to x and down to low. The strand
    /// must be more than 16 long, as the streaks are drawn between top + 8 and low - 8.
    /// </summary>
    private static void Ribbon(Picture p, float x, float top, float low, float wide)
    {
        // One swing serves the body, its streaks and the last leaves, so they bend together. Tone
        // falls from left to right: about 4 at x -84 and 2.2 at x 84.
        float from = x * .42f, swing = p.R(-3, 3), lit = 3.1f - x * .011f;
        p.Part();
        var body = Svg($"M{from} {top} Q{x * .92f} {top - 3} {x + wide * .4f} {top + 26} Q{x + wide * .7f + swing} {(top + low) / 2} {x + swing * 1.6f} {low} Q{x - wide * .5f + swing} {(top + low) / 2 + 8} {x - wide * .55f} {top + 30} Q{x * .8f} {top + 10} {from} {top + 9}Z");
        p.Fill(body, Green, lit + .3f, lit - 1.2f, .2f, 1);
        p.Clip(body);
        for (int i = 0; i < 9; i++)
        {
            float a = x + p.R(-wide * .6f, wide * .6f), y = p.R(top + 8, low - 8);
            p.Touch(i % 3 == 0 ? 1 : -.9f, 1.2f, a, y, a + swing * .2f, y + p.R(8, 20));
        }
        // The clip has to end here, because the leaves that follow hang as far as 5 below low,
        // outside the body.
        p.Pop();
        // leaves at the end hang one by one
        p.Line(Green, lit - .9f, 1.3f, x + swing * 1.5f, low - 6, x + swing * 1.8f, low + 5);
        p.Line(Green, lit - .5f, 1.3f, x - 3 + swing, low - 14, x - 3 + swing * 1.2f, low - 2);
    }

    /// <summary>A willow that is cut for baskets: a fist on a short arm, and last year's rods.</summary>
    private static Sprite Pollard(int seed)
    {
        var p = new Picture(120, 140, 60, 126, seed + 120);
        // Two passes over the same fan: a dark one at full length, then a lighter one at .86 of
        // it. The dark tips therefore show behind and beyond the light rods.
        foreach (float dark in (float[])[-1.1f, 0])
        {
            for (int i = 0; i < 24; i++)
            {
                // Side runs from -1 to 1 across the 24 rods, with a little jitter. Its square
                // shortens the outer rods by up to about a third and rounds the head.
                float side = (i - 11.5f) / 11.5f + p.R(-.05f, .05f), length = p.R(44, 62) * (1 - side * side * .3f) * (dark < 0 ? 1 : .86f);
                float x = side * 13, toX = side * 44, toY = -52 - length;
                p.Line(Svg($"M{x} -50 Q{x + side * 8} {-50 - length * .6f} {toX} {toY}"), Green, 1.8f + dark * .5f, 1.1f);
                for (float t = .3f; t <= 1; t += .09f)
                {
                    // The point at t on the same curve that the rod was drawn with, so leaves sit
                    // on the wood. For side 1 and t .5 it gives x = 3.25 + 10.5 + 11 = 24.75.
                    // Change the rod's control point and this has to change with it.
                    float u = 1 - t, lx = u * u * x + 2 * t * u * (x + side * 8) + t * t * toX, ly = u * u * -50 + 2 * t * u * (-50 - length * .6f) + t * t * toY;
                    float lit = Math.Clamp(3.4f - side * .8f + dark + p.R(-.5f, .5f) + (t - .6f), 1, 4.6f);
                    p.Line(Green, lit, 1.7f, lx, ly, lx + p.R(-3, 3) + side * 2, ly - p.R(3, 6));
                }
            }
        }
        // Painted after the rods, since the swollen head between about -44 and -63 has to cover
        // their feet at y -50.
        p.Part().Fill("M-10 -44 Q-9 -20 -14 -2 Q-18 3 -22 3 Q-8 6 0 3 Q10 6 21 3 Q13 -2 12 -16 Q10 -30 11 -44 L15 -52 Q12 -60 5 -57 Q0 -63 -6 -57 Q-14 -60 -16 -51Z", Earth, 3.3f, .9f, 1, .1f);
        // A knob is a light oval with a smaller dark one laid over it, one down and one right,
        // which leaves a bright rim at the upper left.
        foreach (var (x, y, size) in ((float, float, float)[])[(-11, -52, 4.6f), (-3, -55, 5), (6, -54, 5), (11, -49, 4), (1, -47, 3.6f)]) { p.Touch(Oval(x, y, size, size * .8f), .9f); p.Touch(Oval(x + 1, y + 1, size * .6f, size * .5f), -1); }
        for (int i = 0; i < 9; i++) p.Touch(i % 3 == 0 ? .8f : -.9f, 1.1f, -8 + i * 2, -40 + i % 3 * 5, -9 + i * 2.3f, -8);
        if (seed == 2) p.Part().Fill(Svg("M-3 -4 Q-5 -22 1 -28 Q6 -20 5 -3Z"), Coal, .8f);
        p.Tufts(-20, 20, 4, 9, Grass, 2.8f, 7);
        return p.Bake();
    }

    /// <summary>Somebody hung it on a branch and forgot the way back, or wants to find it.</summary>
    private static Sprite Lantern()
    {
        // The origin lies halfway down the picture instead of near its foot, since the lantern
        // hangs: it spans from -13 at the hook to 8 at the base. No random value is drawn here.
        var p = new Picture(20, 30, 10, 15, 3);
        p.Line(Metal, 2, 1.2f, 0, -13, 0, -7);
        p.Fill(Poly(-5, -4, 0, -8, 5, -4), Metal, 2);
        p.Part().Fill(Rect(-4, -4, 8, 10, 1), Flame, 3.6f);
        p.Dot(-1, -1, 2, 5, Flame, 5);
        p.Part().Fill(Rect(-5, 6, 10, 2), Metal, 2);
        return p.Bake();
    }

    /// <summary>Blown over, with the ground it stood on still in its roots.</summary>
    private static Sprite RootPlate()
    {
        // The origin stands left of the middle because the trunk runs to 122 on the right, while
        // the roots need much less room on the left.
        var p = new Picture(220, 110, 76, 90, 9);
        // The trunk starts at x 10, inside the plate of earth, which is painted later and hides
        // that end.
        p.Rod(Wood, 3, 1, 22, 10, -18, 122, -10);
        for (int i = 0; i < 34; i++) { float x = p.R(24, 116), y = p.R(-24, -6); p.Touch(i % 4 == 0 ? .8f : -.9f, 1.1f, x, y, x + p.R(5, 13), y + 1); }
        for (int i = 0; i < 8; i++) p.Fill(p.Blob(30 + i * 12, -26 + i * .9f, p.R(6, 11), 3.4f, .3f), Leaf, 3.2f, 2);
        p.Rod(Wood, 2.4f, 1, 5, 70, -22, 84, -42, 92, -48);
        // thin roots behind, then the earth they hold, then the thick ones
        for (int i = 0; i < 15; i++) Root(p, p.R(-3.3f, .2f), p.R(38, 56), 1.6f, 1.8f);
        p.Part().Fill(p.Blob(-8, -26, 31, 31, .2f, 15), Earth, 1.7f, .8f);
        // Lumps stay within 27 of the plate's centre at -8, -26. Since y grows downwards, the two
        // subtractions make lumps at the upper left lighter and those at the lower right darker.
        for (int i = 0; i < 26; i++) { float a = p.R(0, 6.28f), far = p.R(4, 27), size = p.R(2, 5); p.Fill(p.Blob(-8 + MathF.Cos(a) * far, -26 + MathF.Sin(a) * far, size, size * .8f, .25f, 7), Earth, 2.4f - MathF.Sin(a) * .5f - MathF.Cos(a) * .4f); }
        for (int i = 0; i < 5; i++) { float a = p.R(0, 6.28f), far = p.R(8, 24); RockFaces.Block(p, -8 + MathF.Cos(a) * far, -24 + MathF.Sin(a) * far, p.R(2, 4.4f), Stone, 2.8f); }
        // Negative angles point up, so five of the thick roots rise and fan out. The two with
        // positive angles head for the ground and are shorter, at 34.
        foreach (var (angle, far) in ((float, float)[])[(-2.9f, 44), (-2.3f, 50), (-1.75f, 44), (-1.2f, 52), (-.6f, 40), (2.75f, 34), (.3f, 34)]) Root(p.Part(), angle, far, 4.6f, 3.1f);
        p.Part().Fill(p.Blob(-8, 3, 36, 5, .15f, 12), Earth, 1.4f);
        p.Tufts(-42, 120, 8, 18, Leaf, 2.4f, 7);
        return p.Bake();
    }

    /// <summary>
    /// Five short pieces from a start 9 away from the plate's centre, which is written in here and
    /// must match the plate in RootPlate. A straight root of 50 would end about 54 from that
    /// centre.
    /// </summary>
    private static void Root(Picture p, float angle, float far, float thick, float tone)
    {
        float x = -8 + MathF.Cos(angle) * 9, y = -26 + MathF.Sin(angle) * 9, turn = angle;
        for (int i = 0; i < 5; i++)
        {
            // The turns add up, so a root bends on from its last direction instead of jittering
            // about a straight line.
            turn += p.R(-.45f, .45f);
            // The cap at 2 keeps a root from growing below the ground; one that reaches it creeps
            // along the surface.
            float toX = x + MathF.Cos(turn) * far / 5.5f, toY = MathF.Min(y + MathF.Sin(turn) * far / 5.5f, 2);
            // The root thins by 17 hundredths of its first width per piece, from 4.6 to about 1.5,
            // and is held at 1.3 so that thin ones do not vanish.
            p.Line(Wood, tone - i * .15f, MathF.Max(thick * (1 - i * .17f), 1.3f), x, y, toX, toY);
            if (thick > 3) p.Line(Wood, tone + 1, 1, x - .8f, y - 1, toX - .8f, toY - 1);
            (x, y) = (toX, toY);
        }
    }

    /// <summary>
    /// The foot of the stem is at y + size, so callers place a cap by its brim. The curve rises to
    /// about .65 of size above y. Stems of caps smaller than 3 are held at 1.2 wide.
    /// </summary>
    private static void Cap(Picture p, float x, float y, float size)
    {
        p.Part().Line(Wisp, 3.2f, MathF.Max(size * .4f, 1.2f), x, y + size, x, y);
        p.Fill(Svg($"M{x - size} {y + .6f} Q{x} {y - size * 1.3f} {x + size} {y + .6f}Z"), Wisp, 4.8f, 3);
    }

    /// <summary>Rotten wood that shines. By day it is a pale green nobody would look at twice.</summary>
    private static Sprite Foxfire()
    {
        var p = new Picture(130, 60, 65, 46, 7);
        p.Rod(Wood, 2.6f, .9f, 19, -44, -9, 42, -12);
        for (int i = 0; i < 26; i++) { float x = p.R(-48, 40), y = p.R(-17, -4); p.Touch(-.9f, 1, x, y, x + p.R(4, 10), y); }
        p.Part().Fill(Oval(46, -12, 7, 10), Wood, 3.6f); p.Fill(Oval(47, -12, 4, 6.5f), Coal, .8f);
        for (int i = 0; i < 6; i++) p.Fill(p.Blob(-40 + i * 14, -18, p.R(5, 9), 3, .3f), Leaf, 2.8f, 1.8f);
        for (int i = 0; i < 7; i++) p.Line(Wisp, 1.4f, 1.2f, -40 + i * 11, -12 + i % 3 * 3, -34 + i * 11, -12 + i % 3 * 3);
        // The first eight have their feet between -17 and -20, along the upper edge of the log;
        // the last three sit low on its front.
        foreach (var (x, y, size) in ((float, float, float)[])[(-36, -22, 4), (-29, -20, 3), (-24, -24, 5), (-4, -21, 3), (2, -24, 4.4f), (9, -21, 3), (28, -24, 4), (34, -22, 2.6f), (-14, -4, 3), (-8, -6, 4), (18, -5, 3)]) Cap(p, x, y, size);
        p.Tufts(-50, 50, 3, 12, Leaf, 2.4f, 6);
        return p.Bake();
    }

    private static Sprite FoxfireStump()
    {
        var p = new Picture(60, 60, 30, 50, 8);
        p.Fill("M-13 -22 L-8 -30 L-4 -23 L2 -34 L7 -24 L12 -26 L12 -4 Q16 1 22 2 Q8 6 0 3 Q-10 6 -22 2 Q-14 -1 -13 -6Z", Wood, 2.8f, .8f, 1, 0);
        for (int i = 0; i < 9; i++) p.Touch(-.9f, 1, -10 + i * 2.5f, -18, -11 + i * 2.8f, -4);
        p.Fill(p.Blob(-9, -20, 6, 3, .3f), Leaf, 2.8f);
        foreach (var (x, y, size) in ((float, float, float)[])[(-14, -10, 4), (-9, -6, 3), (-18, -5, 3), (6, -14, 3.6f), (11, -10, 4.6f), (4, -7, 2.8f), (17, -4, 3)]) Cap(p, x, y, size);
        p.Tufts(-20, 20, 4, 7, Leaf, 2.4f, 6);
        return p.Bake();
    }

    private static Sprite Bracken(int seed)
    {
        var p = new Picture(80, 56, 40, 48, seed + 130);
        var ramp = seed == 3 ? Gold : Leaf;
        for (int i = 0; i < 9; i++)
        {
            // Side goes from -1 to 1 over nine fronds. Its square lowers the outer tips: the
            // middle one rises to about -38, the outermost to about -14.
            float side = (i - 4) / 4f + p.R(-.08f, .08f), toX = side * 32, toY = -38 + side * side * 24 + p.R(-3, 3);
            p.Part().Line(Svg($"M0 0 Q{toX * .3f} {toY * 1.1f} {toX} {toY}"), ramp, 2, 1.3f);
            for (float t = .25f; t < 1; t += .11f)
            {
                // The same curve as the stalk above; its start is 0, 0, so the first term drops
                // out. Leaflets shrink from about 7.5 to 1.5 towards the tip.
                float x = 2 * t * (1 - t) * toX * .3f + t * t * toX, y = 2 * t * (1 - t) * toY * 1.1f + t * t * toY, size = 9 * (1.08f - t);
                p.Line(ramp, (ramp == Gold ? 2.4f : 3) - side * .5f + p.R(-.4f, .4f), 2.2f, x - size, y + size * .4f, x, y, x + size, y + size * .5f);
            }
        }
        // Baked without the outline, as Foxglove is too; the other painters here take the default.
        return p.Bake(outline: false);
    }

    private static Sprite Bramble(int seed)
    {
        var p = new Picture(100, 50, 50, 42, seed + 140);
        // A curve passes at half the height of its control point, so canes arch about 11 to 20
        // high before coming down again.
        for (int i = 0; i < 9; i++) { float x = p.R(-34, 20), to = x + p.R(14, 30); p.Line(Svg($"M{x} 0 Q{(x + to) / 2} {p.R(-40, -22)} {to} {p.R(-6, 0)}"), Clay, 2, 1.4f); }
        p.Part().Foliage(Leaf, 1.9f, (-30, -9, 9), (-14, -14, 10), (4, -12, 10), (22, -12, 10), (34, -7, 7));
        // Berries are cast to whole pixels so that the light dot lands exactly on the upper left
        // corner. One in three is red, the others plum.
        for (int i = 0; i < 16; i++) { int x = (int)p.R(-36, 38), y = (int)p.R(-22, -4); p.Dot(x, y, 2, 2, i % 3 == 0 ? Red : Plum, i % 3 == 0 ? 3 : 1); p.Dot(x, y, 1, 1, Plum, 4); }
        p.Tufts(-38, 40, 2, 7, Leaf, 2.2f, 6);
        return p.Bake();
    }

    private static Sprite Foxglove(int seed)
    {
        var p = new Picture(44, 62, 22, 54, seed + 150);
        p.Tufts(-9, 9, 1, 6, Leaf, 2.6f, 9);
        // Seeds 1 to 3 give two, three and four stalks, set about 6 apart.
        for (int i = 0; i < 1 + seed; i++)
        {
            float x = -8 + i * 6 + p.R(-1, 1), high = p.R(30, 46);
            p.Line(Leaf, 3, 1.3f, x * .5f, 0, x, -high);
            // Nine bells from the tip down over about six tenths of the stalk; the three topmost
            // are 2 wide, the rest 3, like buds that open from below.
            for (float t = 0; t < 1; t += .12f)
            {
                int bx = (int)(x + (t * 50 % 2 < 1 ? -2 : 0)), by = (int)(-high + t * high * .6f), wide = t < .25f ? 2 : 3;
                p.Dot(bx, by, wide, 2, Plum, 3); p.Dot(bx, by, 1, 1, Plum, 4);
            }
        }
        return p.Bake(outline: false);
    }

    private static Sprite MossRock(int seed)
    {
        var p = new Picture(100, 80, 50, 66, seed + 160);
        float size = 15 + seed * 6, mid = size * p.R(-.1f, .25f);
        // Five points as x, y pairs from left to right, the middle one being the peak. Stone and
        // moss both start from this list, so the moss keeps to the edge of the rock.
        float[] top = [-size * .95f, -size * .55f, -size * .6f, -size * 1.02f, mid, -size * 1.18f, size * .75f, -size * .86f, size * 1.08f, -size * .35f];
        p.Fill(Poly([.. top, size * .98f, 0, size * .4f, size * .16f, -size * .6f, size * .14f, -size * 1.08f, -1]), Stone, 2.7f);
        // This light face and the dark one after it lie over the middle tone of the whole rock and
        // give it its form, with the light on the left.
        p.Fill(Poly(-size * .95f, -size * .55f, -size * .6f, -size * 1.02f, -size * .45f, -size * .5f, -size * .62f, size * .1f, -size * 1.08f, -1), Stone, 3.7f);
        p.Fill(Poly(mid + size * .25f, -size * .62f, size * .75f, -size * .86f, size * 1.08f, -size * .35f, size * .98f, 0, size * .4f, size * .16f), Stone, 1.6f);
        p.Touch(-1, 1.2f, -size * .1f, -size * .6f, size * .04f, -size * .25f, -size * .08f, 0);
        // moss lies on top and runs down in tongues
        p.Part().Fill(Poly([.. top, mid + size * .3f, -size * .6f, -size * .45f, -size * .56f]), Leaf, 2.8f);
        // Blobs of uneven length break the straight lower edge of the moss. They darken to the
        // right, as the stone does.
        for (float x = -size * .9f; x < size; x += 4.6f) p.Fill(p.Blob(x, -size * .56f + p.R(-2, 4), p.R(3, 5), p.R(2, 6), .2f), Leaf, 2.7f - x / size * .5f, 1.6f, 0);
        for (int i = 0; i < size * 1.4f; i++) { float x = p.R(-size * .7f, size * .7f); p.Touch(Oval(x, p.R(-size * 1.05f, -size * .6f), 2.2f, 1.2f), x < mid ? .9f : -.7f); }
        // The cast comes before the division, so the count is whole: 21, 27 and 33 give 10, 13 and
        // 16 tufts.
        p.Tufts(-size, size, 4, (int)size / 2, Leaf, 2.4f, 7);
        return p.Bake();
    }

    private static Sprite Toadstools(int seed)
    {
        var p = new Picture(40, 30, 20, 24, seed + 170);
        foreach (var (x, y, size) in ((float, float, float)[])[(-9, -8, 4), (0, -12, 6), (8, -6, 3.6f)])
        {
            p.Part().Line(Bone, 4, 2.4f, x, 0, x, y);
            p.Fill(Svg($"M{x - size} {y} Q{x} {y - size * 1.7f} {x + size} {y} Q{x} {y + 2} {x - size} {y}Z"), seed == 1 ? Red : Bone, 3.8f, 2.2f);
            // Just the red caps of seed 1 get spots, placed on whole pixels.
            if (seed == 1) { p.Dot((int)x - 2, (int)(y - size * .6f), 1, 1, Bone, 5); p.Dot((int)x + 1, (int)(y - 2), 1, 1, Bone, 5); }
        }
        p.Tufts(-12, 12, 1, 4, Leaf, 2.4f, 5);
        return p.Bake();
    }
}
