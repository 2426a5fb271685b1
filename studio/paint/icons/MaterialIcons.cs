/*
 * Registers the icons of raw and worked materials, and holds the shapes that several of them
 * share. List gives Icon a name and a callback; the callback either draws directly or calls a
 * helper such as Rock, Ingot or Heap with a ramp, so one shape serves several materials. The
 * helpers paint straight onto the Picture they are given and return nothing, which is why extras
 * such as veins or grass have to follow them. Coordinates are centred on 0, 0 with y growing
 * downwards, and whatever a helper pushes or clips it also pops before it returns.
 */
using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.Shapes;

namespace Hollowmere.Studio.Paint;

/// <summary>What things are built and made of.</summary>
internal static class MaterialIcons
{
    public static void List(Album album)
    {
        // Log draws a level log; the Push around it does the tilting.
        album.Icon("wood", p => { p.Push(0, 0, -28); Log(p, 0, 0, 10, 5); p.Pop(); });
        album.Icon("stick", p =>
        {
            p.Push(0, 0, 45);
            p.Rod(Wood, 4, 2.2f, 2.4f, 0, 12, 1, -12);
            p.Rod(Wood, 3.6f, 2.2f, 1.8f, 0, -2, 5, -7);
            p.Pop();
        });
        album.Icon("wooden_plank", p =>
        {
            p.Push(0, 0, -32);
            p.Part().Fill(Rect(-11, -1, 22, 7), Wood, 2.2f);
            p.Planks(Rect(-11, -5, 22, 8), Wood, 4.2f, 2, false);
            p.Pop();
        });
        album.Icon("wooden_beam", p =>
        {
            p.Push(0, 0, -32);
            p.Planks(Rect(-9, -1, 20, 7), Wood, 2.6f, 1, false);
            // The upper face shares the edge at y -1, from x -9 to 11, with the front face painted
            // before it. Move one and the other has to follow.
            p.Fill(Poly(-9, -1, -6, -6, 14, -6, 11, -1), Wood, 4.4f);
            p.Part().Fill(Rect(-12, -1, 4, 7), Wood, 4.8f);
            p.Pop();
        });
        album.Icon("stone", p => Rock(p, Stone));
        album.Icon("marble", p => Rock(p, Bone));
        // Veins must follow Rock, whose filled outline would otherwise cover them.
        album.Icon("ore_metal", p => { Rock(p, Stone); Veins(p, Clay); });
        album.Icon("ore_gold", p => { Rock(p, Stone); Veins(p, Gold); });
        album.Icon("ore_silver", p => { Rock(p, Slate); Veins(p, Metal); });
        // The three facets meet at the point 1, 1; shifting that corner in one path alone opens a
        // crack.
        album.Icon("flint", p => { p.Fill("M-8 5 L-4 -7 L4 -9 L9 2 L3 9Z", Slate, 2.4f); p.Fill("M-4 -7 L4 -9 L1 1 L-8 5Z", Slate, 4); p.Fill("M1 1 L9 2 L3 9Z", Slate, 1.4f); });
        album.Icon("stone_block", p => Block(p, Stone));
        album.Icon("marble_block", p => Block(p, Bone));
        album.Icon("ingot_metal", p => Ingot(p, Metal));
        album.Icon("steel", p => { Ingot(p, Slate); p.Line(Metal, 5, 1.2f, -6, -3, 3, -5); });
        album.Icon("ingot_gold", p => Ingot(p, Gold));
        album.Icon("ingot_silver", p => Ingot(p, Bone));
        album.Icon("nails", p =>
        {
            // The upright nail stands last in the list so that it lies over the two slanting ones.
            foreach (var (x, angle) in ((int, int)[])[(-5, -20), (5, 25), (0, 4)])
            {
                p.Push(x, 0, angle);
                p.Part().Fill("M-1.3 -7 L1.3 -7 L0 9Z", Metal, 4, 2.4f, 1, 0);
                p.Fill(Rect(-3, -9, 6, 2.6f, 1), Metal, 4.8f, 3);
                p.Pop();
            }
        });
        album.Icon("parts_metal", p =>
        {
            // Eight teeth at 45 degrees close the circle. Each reaches from 4.5 to 10.5 out from
            // the middle, and the disc of radius 7.6 painted afterwards hides the inner part,
            // leaving 2.9 to stick out.
            for (int i = 0; i < 8; i++) { p.Push(0, 0, i * 45); p.Fill(Rect(-2, -10.5f, 4, 6), Metal, 3.6f); p.Pop(); }
            p.Ball(0, 0, 7.6f, 7.6f, Metal, 4.4f, 2);
            p.Part().Fill(Oval(0, 0, 3, 3), Metal, .6f);
        });
        album.Icon("fire", p => { p.Fill("M-8 10 Q-12 1 -5 -5 Q-4 -1 -1 -12 Q8 -6 6 0 Q9 -2 9 -4 Q13 5 7 10Z", Flame, 1.6f, 3, 0, 1); p.Fill("M-4 10 Q-6 3 -1 -2 Q1 3 4 1 Q7 6 3 10Z", Flame, 4.6f); });
        album.Icon("coal", p => Rock(p, Coal));
        album.Icon("clay", p => { p.Form(p.Blob(0, 3, 10, 6.5f, .1f), Clay, 3, 3); p.Part().Form(p.Blob(-1, -3, 6.5f, 4.6f, .1f), Clay, 3.6f, 2); });
        album.Icon("sand", p => Heap(p, Earth, 4));
        // The tufts are added once Heap has popped its clip, so they may stand out beyond the
        // outline.
        album.Icon("peat", p => { Heap(p, Wood, 1.8f); p.Tufts(-7, 6, -1, 3, Grass, 3, 4); });
        album.Icon("compost", p => { Heap(p, Earth, 2); foreach (var (x, y, ramp) in ((int, int, Ramp)[])[(-5, 3, Orange), (3, 0, Grass), (0, 6, Bone), (5, 5, Red)]) p.Dot(x, y, 3, 1, ramp, 4); });
        album.Icon("ash", p => Heap(p, Stone, 3));
        album.Icon("salt", p => Heap(p, Bone, 4));
        album.Icon("water", p => { p.Round("M0 -11 Q7 -3 7.5 3 Q7 10 0 10 Q-7 10 -7.5 3 Q-7 -3 0 -11Z", Water, 4.4f, 2.2f); p.Dot(-4, 2, 2, 3, Water, 5); });
        album.Icon("cloth", p => Folded(p, Red));
        album.Icon("linen", p => Folded(p, Bone));
        album.Icon("silk", p => Folded(p, Plum));
        album.Icon("leather", p => { p.Form("M-9 -9 L-4 -7 L0 -9 L4 -7 L9 -9 L10 -3 L7 1 L10 8 L5 10 L0 7 L-5 10 L-10 8 L-7 1 L-10 -3Z", Wood, 3.2f, 2.4f); p.Touch(-1, 1, -3, -3, 2, 3); });
        album.Icon("cured_leather", p => { p.Form(Rect(-10, -6, 18, 13, 3), Wood, 2.6f, 1.6f); p.Part().Fill(Oval(7, 0, 4, 6.6f), Wood, 3.4f, 2); p.Touch(Oval(7, 0, 2, 3.6f), -1.2f, 1); p.Part().Line(Gold, 3.6f, 1.6f, -4, -6, -4, 7); });
        album.Icon("wool", p => { foreach (var (x, y) in ((int, int)[])[(-5, 3), (5, 3), (0, -3)]) p.Part().Ball(x, y, 6, 5.4f, Bone, 5, 3.4f); });
        album.Icon("rope", p =>
        {
            // The coils are painted from the bottom up, at y 5, 1 and -3, so each overlaps the one
            // beneath it. The last, i == 2, is the top coil and gets the lighter tone.
            for (int i = 0; i < 3; i++) p.Part().Line(Oval(0, 5 - i * 4, 8, 3.6f), Gold, i == 2 ? 4 : 3, 3);
            p.Part().Line("M7 -2 Q12 4 9 10", Gold, 3.4f, 2.6f);
            for (int x = -7; x < 8; x += 3) p.Touch(-1.2f, 1, x, 8, x + 1, 5);
        });
        // The reel's two ends are separate from the thread between them, which fills y -7 to 7.
        // The winding marks start at y -5, -2, 1 and 4 and drop by 1 on their way across, which
        // makes them look wound.
        album.Icon("thread", p => { p.Fill(Rect(-6, -10, 12, 3, 1), Wood, 4, 3); p.Fill(Rect(-6, 7, 12, 3, 1), Wood, 4, 2.4f); p.Part().Fill(Rect(-5, -7, 10, 14), Red, 3.8f, 2.2f, 1, 0); for (int y = -5; y < 7; y += 3) p.Touch(-1, 1, -5, y, 5, y + 1); });
        album.Icon("wax", p => { p.Fill("M-9 -1 L-3 -5 L10 -3 L9 5 L3 9 L-9 6Z", Gold, 3.6f); p.Fill("M-9 -1 L-3 -5 L10 -3 L4 1Z", Gold, 5); p.Fill("M4 1 L10 -3 L9 5 L3 9Z", Gold, 2.6f); });
        album.Icon("glass", p => { p.Push(0, 0, 12); p.Fill(Rect(-8, -8, 16, 16), Metal, 4.4f, 3); p.Line(Metal, 5, 1.4f, -5, 2, 2, -5); p.Line(Metal, 5, 1.2f, -2, 5, 5, -2); p.Pop(); });
        album.Icon("feather", p => { p.Push(0, 0, 40); p.Fill("M0 11 L0 6 Q-6 0 -3 -9 Q0 -12 2 -10 Q6 0 1 6Z", Bone, 4.8f, 3.6f); p.Line(Bone, 2.4f, 1, 0, 10, 0, -9); p.Pop(); });
        album.Icon("gem", p => { p.Fill("M-9 -3 L-5 -8 L5 -8 L9 -3 L0 9Z", Water, 3.4f); p.Fill("M-9 -3 L-5 -8 L-3 -3Z M5 -8 L3 -3 L-3 -3 L0 -8Z", Water, 5); p.Fill("M3 -3 L9 -3 L0 9Z", Water, 2.2f); });
        album.Icon("crate_carrots", p => Crate(p, Orange));
        album.Icon("crate_goods", p => Crate(p, Gold));
    }

    /// <summary>A broken lump with a lit top and a dark side.</summary>
    private static void Rock(Picture p, Ramp ramp)
    {
        // The facets repeat corners of this first outline, such as 5, -7 and 10, 0, so a change to
        // the silhouette has to be made in them too. Veins also relies on this shape for its
        // positions.
        p.Fill("M-10 6 L-9 -2 L-3 -8 L5 -7 L10 0 L9 7 L0 9Z", ramp, 2.6f);
        p.Fill("M-9 -2 L-3 -8 L5 -7 L2 -1 L-5 1Z", ramp, 4.6f);
        p.Fill("M2 -1 L5 -7 L10 0 L9 7 L4 6Z", ramp, 1.8f);
        p.Touch(-1, 1, -5, 2, -4, 6);
    }

    /// <summary>
    /// Draws four diamonds at fixed places that fall on Rock's lump. Each entry is a middle and a
    /// reach: -5, 3, 2 gives the corners -7, 3 and -5, 1 and -3, 3 and -5, 5.
    /// </summary>
    private static void Veins(Picture p, Ramp ramp)
    {
        foreach (var (x, y, r) in ((float, float, float)[])[(-5, 3, 2), (0, -4, 2.2f), (5, 2, 2), (1, 5, 1.4f)]) p.Fill(Poly(x - r, y, x, y - r, x + r, y, x, y + r), ramp, 4.6f, 2.6f);
    }

    /// <summary>
    /// Here x and y are the middle, half is half the length and r half the thickness. With half 10
    /// and r 5 the bark runs from -10 to 10 and the cut face sits at x -9. The grain marks have
    /// fixed insets from both ends, so half must be more than 5.5, or the second mark would run
    /// backwards.
    /// </summary>
    private static void Log(Picture p, float x, float y, float half, float r)
    {
        p.Fill(Rect(x - half, y - r, half * 2, r * 2, r), Wood, 3.2f, 1.6f, 0);
        p.Touch(-1, 1, x - half + 6, y - 1, x + half - 3, y - 1);
        p.Touch(-1, 1, x - half + 9, y + 2, x + half - 2, y + 2);
        p.Part().Ball(x - half + 1, y, 3.4f, r, Wood, 5, 4);
        p.Touch(Oval(x - half + 1, y, 1.6f, 2.4f), -1, 1);
    }

    /// <summary>
    /// Front, top and right side meet at the corner 4, 0. The light comes from their tones alone:
    /// 4.6 on top, 3.2 in front and 2 at the side.
    /// </summary>
    private static void Block(Picture p, Ramp ramp)
    {
        p.Fill(Poly(-10, -3, 4, 0, 4, 10, -10, 6), ramp, 3.2f);
        p.Fill(Poly(-10, -3, -3, -8, 10, -5, 4, 0), ramp, 4.6f);
        p.Fill(Poly(4, 0, 10, -5, 10, 4, 4, 10), ramp, 2);
        p.Touch(-.8f, 1, -7, 2, -3, 3);
    }

    /// <summary>
    /// Two bars, the one at the back first so that the nearer one overlaps it. Front and top of a
    /// bar share the edge at y - 2.
    /// </summary>
    private static void Ingot(Picture p, Ramp ramp)
    {
        foreach (var (x, y) in ((int, int)[])[(3, -4), (-2, 3)])
        {
            p.Part().Fill(Poly(x - 9, y + 4, x - 7, y - 2, x + 7, y - 2, x + 9, y + 4), ramp, 2.6f);
            p.Fill(Poly(x - 7, y - 2, x - 5, y - 5, x + 5, y - 5, x + 7, y - 2), ramp, 4.8f);
        }
    }

    /// <summary>
    /// The same outline is filled and then used as the clip, so clods near the rim are cut off at
    /// the slope. Pop ends the clip; without it, whatever the caller draws next would be cut as
    /// well. Only the tone of the body comes from the caller.
    /// </summary>
    private static void Heap(Picture p, Ramp ramp, float tone)
    {
        var heap = Svg("M-11 7 Q-7 -6 0 -8 Q7 -6 11 7 Q0 11 -11 7Z");
        p.Form(heap, ramp, tone, 3);
        p.Clip(heap);
        p.Clods(12, -8, 8, -4, 8, 1.6f);
        p.Pop();
    }

    /// <summary>
    /// Three layers from the bottom up, at y 4, -1 and -6, each 5 high so that they touch. The tone
    /// falls by .3 a layer, and the light flap starts at y -6, where the uppermost layer begins.
    /// </summary>
    private static void Folded(Picture p, Ramp ramp)
    {
        for (int i = 0; i < 3; i++) p.Part().Fill(Rect(-10, 4 - i * 5, 20, 5, 2), ramp, 4 - i * .3f, 2.4f);
        p.Part().Fill("M-10 -6 L-6 -10 L10 -10 L10 -6Z", ramp, 4.8f, 4);
    }

    /// <summary>
    /// The goods are painted before the crate, which hides their lower part: they reach from y -7
    /// to 1, and the boards begin at -2. The posts are 3 wide, so starting at -11 and 8 they end
    /// flush with boards that run from -11 to 11.
    /// </summary>
    private static void Crate(Picture p, Ramp content)
    {
        for (int i = 0; i < 4; i++) p.Part().Ball(-7 + i * 4.7f, -3, 3.4f, 4, content, 4.6f, 2.4f);
        p.Part().Planks(Rect(-11, -2, 22, 12, 1), Wood, 3.4f, 2, false);
        foreach (int x in (int[])[-11, 8]) p.Part().Fill(Rect(x, -4, 3, 14), Wood, 4.2f, 3);
    }
}
