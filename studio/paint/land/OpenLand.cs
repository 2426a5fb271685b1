/*
 * Paints two sets of sprites: what stands on abandoned fields, and the stepped quarry with its
 * blocks and tools. List gives the album a painter for each name, and each painter opens a
 * Picture, draws from back to front and returns what Bake makes of it. Cut, Face and Ashlar draw
 * into a picture their caller has opened and leave the baking to it. Terrace and TerraceEnd build
 * their fronts with Cut, TerraceEnd and Side their receding faces with Face, and the constant Step
 * gives these and the stairs one common height.
 */
using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.Shapes;

namespace Hollowmere.Studio.Paint;

/// <summary>Fields nobody ploughs any more, and the quarry with its work lying about.</summary>
internal static class OpenLand
{
    public static void List(Album album)
    {
        album.Add("tussock", 3, Tussock);
        album.Add("hay_grass", 4, Standing);
        album.Add("merestone", 2, MereStone);
        album.Add("gate_alone", GateAlone);
        album.Add("plough_left", Plough);
        album.Add("dock_thistle", 2, Thistle);

        album.Add("terrace", 3, seed => Terrace(192, seed));
        // Terrace adds 250 to its seed, so the long pieces get 251 to 253 and these 257 and 258.
        // Without the 6 they would share numbers with the long ones.
        album.Add("terrace_short", 2, seed => Terrace(96, seed + 6));
        album.Add("terrace_end", () => TerraceEnd());
        album.Add("terrace_side", Side);
        album.Add("terrace_steps", Steps);
        album.Add("ladder_long", Ladder);
        album.Add("ashlar_stack", 2, Stack);
        album.Add("ashlar_block", 3, CutBlock);
        album.Add("ashlar_half_cut", HalfCut);
        album.Add("stone_sledge", Sledge);
        album.Add("ox_cart", OxCart);
        album.Add("pick_and_wedges", Wedges);
        album.Add("mason_shelter", Shelter);
        album.Add("spoil_heap", 2, Spoil);
    }

    private static Sprite Tussock(int seed)
    {
        var p = new Picture(40, 36, 20, 28, seed + 200);
        for (int i = 0; i < 26; i++)
        {
            // The angle a stands for how far a blade leans. Blades at the rim, with a near 1.2,
            // keep only 70 percent of their length.
            float a = p.R(-1.2f, 1.2f), length = p.R(12, 22) * (1 - MathF.Abs(a) * .25f);
            // The square of a bends the tips down: with a = 0 the blade is straight, with a = 1
            // and length 15 it ends 14 to the side and only 6 up. Later blades are lighter, and
            // the clamp holds the left ones, which gain from a negative a, at 4.6.
            p.Line(Svg($"M{a * 4} 1 Q{a * 7} {-length * .8f} {a * 14} {-length + a * a * 9}"), Straw, Math.Clamp(2.4f + i / 13f - a * .5f, 1.4f, 4.6f), 1.3f);
        }
        return p.Bake(outline: false);
    }

    /// <summary>High grass gone to seed. Lay it in rows, lowest last: it moves with the wind as one.</summary>
    private static Sprite Standing(int seed)
    {
        var p = new Picture(64, 42, 32, 34, seed + 210);
        for (int i = 0; i < 44; i++)
        {
            // Lean stays between 1.6 and 5, so the blades all bend to the right and neighbouring
            // rows look moved by one wind.
            float x = p.R(-26, 26), y = p.R(-4, 3), high = p.R(13, 27) * (1 - MathF.Abs(x) / 60), lean = 3 + p.R(-1.4f, 2);
            float tone = 2 + (i / 44f) * 1.5f + p.R(-.4f, .4f);
            p.Line(Svg($"M{x} {y} Q{x} {y - high * .6f} {x + lean} {y - high}"), Straw, tone, 1.2f);
            // Every third blade carries a seed head that hangs from its tip. Even seeds have pale
            // ones, odd seeds bright straw.
            if (i % 3 == 0) p.Line(seed % 2 == 0 ? Bone : Straw, seed % 2 == 0 ? 3 : 4.6f, 1.6f, x + lean, y - high, x + lean + 1.6f, y - high + 4);
        }
        return p.Bake(outline: false);
    }

    private static Sprite MereStone(int seed)
    {
        var p = new Picture(40, 56, 20, 46, seed + 230);
        // The stone tips about its foot at 0, 0, to the left or the right by seed. The cross and
        // the moss are drawn before the Pop and tip with it; the grass comes after and stays
        // upright.
        p.Push(0, 0, seed == 1 ? -7 : 10);
        p.Fill("M-9 2 L-10 -24 Q-7 -36 1 -37 Q9 -35 10 -26 L9 2Z", Stone, 3.8f, 2, 1, .2f);
        p.Touch(Svg("M-4 -26 L4 -26 M0 -30 L0 -18"), -1.3f, 1.4f);
        p.Fill(p.Blob(-5, -8, 5, 4, .3f), Leaf, 3); p.Fill(p.Blob(3, -33, 5, 2, .3f), Gold, 3);
        p.Pop();
        p.Tufts(-12, 12, 3, 8, Straw, 2.8f, 8);
        return p.Bake();
    }

    /// <summary>The fence is gone, the gate is shut, and people still go round by it.</summary>
    private static Sprite GateAlone()
    {
        var p = new Picture(130, 80, 65, 70, 3);
        foreach (int x in (int[])[-44, 44])
        {
            // The posts lean apart, the left by 2 and the right by 1. The cap below repeats the
            // same offset and must change along with it.
            p.Part().Rod(Wood, 3.6f, 1.6f, 8, x, 2, x + (x < 0 ? -2 : 1), -50);
            p.Fill(Oval(x + (x < 0 ? -2 : 1), -53, 4, 2.2f), Wood, 4.4f);
        }
        p.Part();
        // The right end of each bar lies 3 lower than the left, so the gate sags. Lower bars are
        // also a little darker, from 4 down to 3.2.
        for (int i = 0; i < 5; i++) p.Rod(Wood, 4 - i * .2f, 2.2f, 3.6f, -40, -42 + i * 9, 40, -40 + i * 9 + 1);
        p.Part().Rod(Wood, 3.6f, 2, 3.4f, -38, -6, 36, -40);
        // The uprights come after bars and brace to cover their ends, which reach 2 beyond them.
        foreach (int x in (int[])[-38, 38]) p.Part().Rod(Wood, 3.8f, 2, 4.4f, x, -45, x, -2);
        p.Part().Line(Metal, 2.4f, 1.6f, 36, -30, 46, -30, 46, -24);
        p.Dot(44, -25, 4, 4, Metal, 3);                                        // even locked
        p.Tufts(-52, -36, 4, 7, Straw, 3, 10); p.Tufts(36, 52, 4, 7, Straw, 3, 10); p.Tufts(-30, 30, 2, 9, Straw, 2.8f, 7);
        return p.Bake();
    }

    private static Sprite Plough()
    {
        var p = new Picture(110, 60, 50, 48, 4);
        p.Rod(Wood, 3.4f, 1.6f, 5, -30, -12, 44, -20);
        p.Part().Rod(Wood, 3.6f, 1.8f, 3.6f, -18, -10, -34, -28, -42, -36); p.Rod(Wood, 3.6f, 1.8f, 3.6f, -10, -10, -24, -26, -32, -32);
        p.Part().Fill("M-14 -13 Q2 -12 14 2 L-2 2 Q-12 0 -14 -13Z", Clay, 3.8f, 1.8f);
        p.Part().Line(Oval(34, -8, 9, 9), Clay, 2.8f, 2.4f); p.Line(Clay, 2, 1.2f, 34, -16, 34, 0); p.Line(Clay, 2, 1.2f, 26, -8, 42, -8);
        p.Part().Fill(Oval(8, -21, 8, 3.6f), Wood, 2.4f); p.Dot(5, -24, 2, 2, Slate, 4); p.Dot(9, -24, 2, 2, Slate, 4);       // a nest
        p.Tufts(-22, 46, 4, 15, Straw, 2.8f, 10);
        return p.Bake();
    }

    private static Sprite Thistle(int seed)
    {
        var p = new Picture(34, 44, 17, 38, seed + 240);
        foreach (var (x, high) in ((float, float)[])[(-6, 20), (1, 30), (7, 17)])
        {
            p.Line(Straw, 2.4f, 1.5f, x * .4f, 1, x, -high);
            // Leaves follow the stalk at 0.7 of its lean, 5 apart, from 7 below the tip: a stalk
            // of 20 has three pairs, one of 30 has five.
            for (float y = -high + 7; y < -2; y += 5) { p.Line(Straw, 2.8f, 1.2f, x * .7f - 4, y - 2, x * .7f, y, x * .7f + 4, y - 2); }
            // Seed 1 is in flower, plum above green; the other seed carries a long brown head.
            if (seed == 1) { p.Dot((int)x - 1, (int)-high - 2, 3, 2, Plum, 4); p.Dot((int)x - 1, (int)-high, 3, 2, Leaf, 2); }
            else p.Line(Clay, 2.6f, 3, x, -high, x, -high + 7);
        }
        return p.Bake(outline: false);
    }

    // ---------------------------------------------------------------- the quarry

    private const int Step = 44;

    /// <summary>A step of the quarry: sawn face with drill marks, a band of grey that runs through the whole hill, a clean edge.</summary>
    private static Sprite Terrace(int width, int seed)
    {
        var p = new Picture(width + 12, Step + 44, 6, Step + 22, seed + 250);
        var out_ = new List<(float X, float Wide, float Depth)>();
        for (float x = 0; x < width;)
        {
            // The first stretch has depth 2. After that a stretch juts out by 10 in 35 percent of
            // cases, by 5 in about 20, and otherwise by 2.
            float wide = p.R(28, 62), depth = x == 0 ? 2 : p.Chance(.35f) ? 10 : p.Chance(.3f) ? 5 : 2;
            // A rest under 24 would be too narrow a stretch, so this one takes it: at x = 40 of 96
            // a width of 35 grows to 56. The last stretch also goes back to depth 2, like the
            // first, so that pieces set side by side meet without a jog.
            if (x + wide > width - 24) (wide, depth) = (width - x, 2);
            out_.Add((x, wide, depth));
            x += wide;
        }
        // Greater depth means nearer to us, so those stretches are drawn last and overlap their
        // neighbours. The sorting leaves the list itself as it was.
        foreach (var (x, wide, depth) in out_.OrderBy(o => o.Depth)) Cut(p, x, wide, depth);
        // Rubble waits until the whole wall stands, or a later stretch would cover it. A width of
        // 28 gets two stones, one of 62 gets three.
        foreach (var (x, wide, depth) in out_) for (int i = 0; i < wide / 22; i++) RockFaces.Block(p.Part(), x + p.R(2, wide - 2), depth + p.R(1, 5), p.R(1.8f, 4.6f), p.Chance(.7f) ? Ochre : Stone, 3);
        return p.Bake();
    }

    private static void Cut(Picture p, float x, float wide, float depth)
    {
        // Depth moves the whole face down the picture and leaves its height at Step: at depth 10
        // it runs from -34 to 10.
        float top = -Step + depth;
        p.Part().Fill(Rect(x, top, wide, Step), Ochre, 2.6f);
        // beds: the stone parts along them, so blocks above and below never share a joint
        float first = top + 15 + p.R(-1, 1), second = top + 31 + p.R(-1, 1);
        // Three beds, about 15, 16 and 13 high, each with joints of its own. The last ends exactly
        // at the foot.
        foreach (var (from, to) in ((float, float)[])[(top, first), (first, second), (second, depth)])
        {
            for (float at = x; at < x + wide;)
            {
                // The last block takes whatever is left, so that no block runs past the stretch:
                // in a width of 50, a first block of 30 leaves at most 20.
                float block = MathF.Min(p.R(16, 34), x + wide - at);
                // About 27 percent of the blocks turn darker and 18 percent lighter; the rest keep
                // the colour of the face.
                if (p.Chance(.45f)) p.Touch(Rect(at, from, block, to - from), p.Chance(.6f) ? -.7f : .6f);
                p.Touch(-1, 1, at, from + 1, at, to);
                at += block;
            }
            p.Touch(-1.2f, 1, x, to, x + wide, to + .4f);
            p.Touch(.8f, 1, x, from + 1.6f, x + wide, from + 1.6f);
        }
        // half of each drill hole stays in the face
        for (float at = x + 5; at < x + wide - 6; at += 7) if (p.Chance(.55f)) { float to = top + p.R(10, 28); p.Touch(-.9f, 1.1f, at, top + 5, at, to); p.Touch(.9f, 1, at + 1.2f, top + 5, at + 1.2f, to); }
        // The right edge is shaded and the left edge lit, as the light comes from the left. This
        // also sets a jutting stretch off from the next.
        p.Touch(Rect(x + wide - 4, top, 4, Step), -1);
        p.Touch(Rect(x, top, 2, Step), .8f);
        // the floor above ends in a worn, bright edge
        p.Part().Fill(Rect(x - 1, -Step - 3, wide + 2, depth + 5), Ochre, 4);
        // The dabs are 5.4 wide and 5 apart, so they overlap and leave no gap, while their uneven
        // tops make the edge look worn.
        for (float at = x - 1; at < x + wide; at += 5) p.Fill(Rect(at, top - p.R(.6f, 2), 5.4f, 3.6f, 1), Ochre, p.Chance(.7f) ? 5 : 4);
        p.Touch(Rect(x, depth - 6, wide, 6), -.8f);
    }

    /// <summary>
    /// TerraceEnd alone uses this. Side passes a length of its own, 96, to Face, so a change here
    /// does not reach it.
    /// </summary>
    private const int Back = 74;                          // how far a turned step is drawn up the picture

    /// <summary>The right end, where the step turns and runs away from us.</summary>
    private static Sprite TerraceEnd()
    {
        var p = new Picture(60, 170, 6, 150, 261);
        Cut(p, 0, 28, 4);
        // Starts where the front ends, at x = 28, and shares its foot at 4, so the corner closes.
        // It has to follow Cut, as its bright edge reaches 4 back over the front.
        Face(p, 28, 4, Back);
        return p.Bake(outline: false);
    }

    private static void Face(Picture p, float x, float foot, float back)
    {
        // Height and distance both go up the picture, so they add up: a foot at 4 and a back of 74
        // put the top at -114.
        float top = foot - Step - back;
        p.Part().Fill(Poly(x, top, x + 15, top + 8, x + 15, foot - 2, x, foot), Ochre, 1.6f);
        for (float y = top + 10; y < foot - 6; y += p.R(12, 20)) p.Touch(-.8f, 1, x, y, x + 15, y + 8);
        p.Touch(-.7f, 1, x + 8, top + 5, x + 8, foot - 2);
        p.Touch(.7f, 1, x + 14.5f, top + 9, x + 14.5f, foot - 3);
        // The bright edge runs only along the distance and stops 2 short of the near corner; below
        // that is the height of the face.
        for (float y = top; y < foot - Step - 2; y += 6) p.Fill(Rect(x - 4, y, 4.4f + p.R(0, 1.4f), 6.4f, 1), Ochre, p.Chance(.7f) ? 4.6f : 4);
        for (int i = 0; i < back / 18; i++) RockFaces.Block(p.Part(), x + 18 + p.R(0, 5), foot - p.R(0, back), p.R(2, 4.4f), Ochre, 3);
    }

    /// <summary>More of a step that runs away from us; stands on its lower end.</summary>
    private static Sprite Side()
    {
        // There is room for 150 above the foot, and the face takes 44 + 96 = 140 of it. A longer
        // one needs a taller picture.
        var p = new Picture(60, 170, 20, 150, 262);
        Face(p, 0, 0, 96);
        return p.Bake(outline: false);
    }

    private static Sprite Ladder()
    {
        var p = new Picture(50, 130, 25, 120, 263);
        foreach (int x in (int[])[-9, 9]) p.Rod(Wood, 3.8f, 2, 3, x, 0, x * .7f + 7, -108);
        p.Part();
        // The ends of the rungs follow the rails, which close in by 2.7 a side and drift 7 to the
        // right. If the rails change, these numbers must too. The rungs go from 1 to 10, so none
        // sits at either end.
        for (int i = 1; i < 11; i++) { float t = i / 11f; p.Rod(Wood, 4, 2.4f, 2.2f, -9 + 2.7f * t + 7 * t, -108 * t, 9 - 2.7f * t + 7 * t, -108 * t); }
        return p.Bake();
    }

    private static Sprite Steps()
    {
        var p = new Picture(76, 86, 38, 62, 3);
        for (int i = 0; i < 6; i++)
        {
            // Steps lie 9 apart, from -42 down to 3. Tread and riser together are 10 high, so each
            // tread covers the last line of the riser before it.
            float y = -Step + 2 + i * 9;
            p.Part().Fill(Rect(-25 - i, y - 5, 50 + i * 2, 5), Ochre, 4.5f, 4);
            p.Fill(Rect(-25 - i, y, 50 + i * 2, 5), Ochre, 2.3f, 1.8f);
            p.Touch(p.Blob(p.R(-8, 8), y - 2, 8, 1.8f, .2f), -.8f);
        }
        return p.Bake();
    }

    /// <summary>A sawn block: top, front with chisel marks, dark side.</summary>
    private static void Ashlar(Picture p, float x, float y, float wide, float high, float deep, Ramp ramp)
    {
        // The point x, y is the lower left corner of the front. The top and the side go back from
        // it by 0.6 of deep to the right and by deep upwards, so a block takes up high + deep in
        // all.
        p.Part().Fill(Rect(x, y - high, wide, high), ramp, 3, 2.6f, 0, 1);
        p.Fill(Poly(x, y - high, x + deep * .6f, y - high - deep, x + wide + deep * .6f, y - high - deep, x + wide, y - high), ramp, 4.5f);
        p.Fill(Poly(x + wide, y - high, x + wide + deep * .6f, y - high - deep, x + wide + deep * .6f, y - deep, x + wide, y), ramp, 1.8f);
        for (float at = x + 4; at < x + wide - 2; at += 5) if (p.Chance(.6f)) p.Touch(-.7f, 1, at, y - high + p.R(3, 6), at - 2, y - p.R(2, high * .5f));
        p.Touch(1, 1, x + 1, y - high + .5f, x + wide, y - high + .5f);
    }

    private static Sprite Stack(int seed)
    {
        var p = new Picture(130, 90, 60, 74, seed + 270);
        Ashlar(p, -46, 0, 38, 18, 10, Ochre); Ashlar(p, -5, 0, 42, 18, 10, seed == 1 ? Ochre : Bone);
        Ashlar(p, -30, -20, 40, 17, 10, Ochre);
        // Seed 1 sets the last block on top of the upper one; the other seed sets it beside that,
        // on the lower right block.
        if (seed == 1) Ashlar(p, -20, -39, 26, 13, 9, Bone); else Ashlar(p, 14, -20, 18, 14, 8, Ochre);
        p.Dot(-38, -10, 3, 1, Red, 3); p.Dot(-37, -11, 1, 3, Red, 3); p.Dot(8, -11, 4, 1, Red, 3);            // the masons' marks
        p.Tufts(-50, 40, 2, 5, Straw, 2.8f, 5);
        return p.Bake();
    }

    private static Sprite CutBlock(int seed)
    {
        var p = new Picture(80, 50, 36, 40, seed + 280);
        // Blocks grow with the seed, from 30 by 14 at seed 1 to 38 by 18 at seed 3, which is also
        // the pale one.
        Ashlar(p, -18 - seed, 0, 26 + seed * 4, 12 + seed * 2, 9, seed == 3 ? Bone : Ochre);
        for (int i = 0; i < 4; i++) RockFaces.Block(p.Part(), p.R(-26, 26), p.R(1, 5), p.R(1.5f, 3), Ochre, 3);
        return p.Bake();
    }

    /// <summary>A block that still sits in the floor: channels are cut round three sides, wedges stand in the fourth.</summary>
    private static Sprite HalfCut()
    {
        var p = new Picture(130, 70, 65, 40, 4);
        p.Fill(Poly(-50, -20, 44, -24, 52, 16, -46, 20), Ochre, 1.2f);
        // The bright top lies inside the dark shape before it, and the rim left over is the
        // channel.
        p.Fill(Poly(-44, -15, 38, -18, 45, 10, -40, 14), Ochre, 4);
        p.Fill(Poly(-40, 14, 45, 10, 45, 14, -40, 18), Ochre, 2.2f);
        // Whole-number division lifts the row by 1 after every three wedges, so that it climbs
        // with the slanting front edge.
        for (int i = 0; i < 7; i++) { int x = -36 + i * 11; p.Dot(x, 12 - i / 3, 3, 5, Metal, 2); p.Dot(x, 11 - i / 3, 3, 1, Metal, 4); }
        p.Touch(-.8f, 1, -20, -12, -8, 6); p.Touch(.8f, 1, -30, -10, 20, -12);
        return p.Bake(outline: false);
    }

    private static Sprite Sledge()
    {
        var p = new Picture(140, 76, 60, 56, 5);
        p.Rod(Wood, 3.4f, 1.6f, 5, -44, 0, 40, 0, 52, -8);
        foreach (int x in (int[])[-32, 0, 30]) p.Part().Rod(Wood, 3.8f, 2, 4.4f, x, -4, x + 6, -12);
        Ashlar(p, -34, -7, 62, 24, 12, Bone);
        // The ropes bend where the block does: its front ends at -7 - 24 = -31 and its top at -43.
        // Both must move if the block changes.
        p.Part().Line(Bone, 2.6f, 2, -14, -8, -14, -31, -7, -43); p.Line(Bone, 2.6f, 2, 10, -8, 10, -31, 17, -43);
        p.Line(Svg("M52 -8 Q60 6 72 2"), Bone, 3, 1.8f);
        return p.Bake();
    }

    private static Sprite OxCart()
    {
        var p = new Picture(170, 92, 80, 76, 6);
        p.Rod(Wood, 3.4f, 1.6f, 4.6f, 34, -22, 78, -6);
        Ashlar(p, -40, -32, 30, 14, 9, Ochre); Ashlar(p, -6, -32, 30, 18, 9, Ochre);
        // The side boards come after the blocks and hide their lower ends, so the load sits inside
        // the cart.
        p.Part().Planks(Rect(-48, -36, 88, 14, 1), Wood, 3.2f, 2, false);
        foreach (int x in (int[])[-48, -20, 8, 36]) p.Part().Fill(Rect(x, -44, 4, 23), Wood, 3.8f, 2.6f);
        foreach (int x in (int[])[-24, 20])
        {
            p.Part().Line(Oval(x, -14, 15, 15), Wood, 3, 4.6f);
            // Four lines through the hub make eight spokes. The added 0.3 turns the wheel, so that
            // none stands upright.
            for (int i = 0; i < 4; i++) { float a = i * MathF.PI / 4 + .3f, dx = MathF.Cos(a) * 14, dy = MathF.Sin(a) * 14; p.Line(Wood, 2.6f, 2.2f, x - dx, -14 - dy, x + dx, -14 + dy); }
            p.Ball(x, -14, 4, 4, Metal, 3.6f, 1.6f);
        }
        return p.Bake();
    }

    private static Sprite Wedges()
    {
        var p = new Picture(50, 40, 25, 30, 7);
        p.Rod(Wood, 3.6f, 2, 3, -12, 2, 10, -20);
        p.Part().Fill("M0 -26 Q12 -24 20 -12 Q10 -19 -2 -21Z", Metal, 3.8f, 2);
        for (int i = 0; i < 3; i++) p.Part().Fill(Poly(-18 + i * 6, 3, -14 + i * 6, 3, -15 + i * 6, -5, -18 + i * 6, -5), Metal, 3.2f, 2);
        return p.Bake();
    }

    /// <summary>Four poles and a cloth: shade is the only thing a quarry has not got.</summary>
    private static Sprite Shelter()
    {
        var p = new Picture(150, 110, 75, 96, 8);
        // The far poles come first, then the block and what lies on it, then the near poles, and
        // last the cloth, which covers all four tops.
        foreach (int x in (int[])[-48, 50]) p.Rod(Wood, 3.2f, 1.6f, 4, x, -22, x, -72);
        Ashlar(p, -22, -2, 44, 16, 12, Ochre);
        p.Part().Fill(Oval(2, -24, 7, 4), Bone, 4.4f); p.Line(Metal, 3, 2, -14, -22, -5, -25);
        foreach (int x in (int[])[-56, 58]) p.Part().Rod(Wood, 3.6f, 1.8f, 4.4f, x, 2, x, -56);
        var cloth = Svg("M-64 -54 Q-50 -62 -46 -78 Q2 -70 50 -78 Q56 -62 66 -54 Q58 -50 50 -53 Q36 -47 22 -52 Q6 -46 -8 -52 Q-24 -46 -38 -52 Q-52 -48 -64 -54Z");
        p.Part().Fill(cloth, Bone, 4.5f, 3.2f, .2f, 1);
        // From here to the Pop, drawing is kept within the cloth. The folds run from -78 to -48
        // and would otherwise stick out beyond its hem.
        p.Clip(cloth);
        foreach (var (a, b) in ((float, float)[])[(-30, -38), (-6, -8), (20, 22), (40, 50)]) p.Touch(-.8f, 1.4f, a, -78, b, -48);
        p.Fill(Rect(4, -66, 13, 10), Clay, 3.8f); p.Touch(-1, 1, 4, -56, 17, -56);                                     // a patch
        p.Pop();
        return p.Bake();
    }

    private static Sprite Spoil(int seed)
    {
        var p = new Picture(150, 70, 75, 52, seed + 290);
        // The seeds swap the two kinds of stone: seed 1 names Stone first and Ochre second, the
        // other seed the reverse.
        RockFaces.Heap(p, 54, 32, 150, 4.2f, seed == 1 ? Stone : Ochre, seed == 1 ? Ochre : Stone, .35f);
        return p.Bake();
    }
}
