/*
 * Paints keepsakes, from a folding chair to a marble goose, as sprites. List gives the album names
 * and painting functions; a painter makes its own Picture, adds pieces from back to front and
 * returns the baked sprite, and nothing is kept between calls. Some measurements depend on one
 * another: the blanket is cut to the bed in Furniture and the goose to the plinth, so moving one
 * means checking the other. Push and Clip govern later drawing until Pop, which has to come before
 * Bake.
 */
using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.Shapes;

namespace Hollowmere.Studio.Paint;

/// <summary>What stays behind when something has ended well.</summary>
internal static class Keepsakes
{
    public static void List(Album album)
    {
        album.Add("folding_chair", () => FoldingChair(cushion: false));
        album.Add("folding_chair_soft", () => FoldingChair(cushion: true));
        album.Add("bed_blanket", Blanket);
        album.Add("well_bucket", WellBucket);
        album.Add("river_pool", RiverPool);
        album.Add("landing_stage", LandingStage);
        album.Add("small_plot", SmallPlot);
        album.Add("small_hole", SmallHole);
        album.Add("small_mound", SmallMound);
        album.Add("dog_asleep", DogAsleep);
        album.Add("young_willow", YoungWillow);
        album.Add("plinth", Plinth);
        album.Add("marble_goose", MarbleGoose);
    }

    /// <summary>It has sat in eleven parishes.</summary>
    private static Sprite FoldingChair(bool cushion)
    {
        var p = new Picture(40, 52, 20, 44, 3);
        // The legs cross: side -1 runs from x -9 at the floor to 8 under the seat, side 1 from 9
        // to -8.
        foreach (int side in (int[])[-1, 1]) p.Rod(Wood, 3, 1.6f, 2.6f, side * 9, 1, side * -8, -18);
        foreach (int x in (int[])[-10, 10]) p.Part().Rod(Wood, 3.8f, 2, 2.8f, x, -16, x, -37);
        p.Part().Fill(Rect(-11, -37, 22, 9, 1), Red, 3.2f, 2.2f);
        p.Dot(-8, -33, 16, 1, Gold, 4);
        p.Part().Planks(Rect(-12, -20, 24, 5, 1), Wood, 3.6f, 1, false);
        if (cushion)
        {
            // The cushion sinks two rows into the seat, whose top is at y -20, so it has to be
            // painted after it.
            p.Part().Form(Rect(-12, -26, 24, 8, 4), Plum, 3.6f, 2.4f);
            p.Touch(-.8f, 1, -4, -22, 4, -22);
            foreach (int x in (int[])[-12, 11]) p.Dot(x, -20, 2, 3, Gold, 4);
        }
        return p.Bake();
    }

    /// <summary>It lies on the keeper's bed, behind the footboard. Each husband has left a hole in it.</summary>
    private static Sprite Blanket()
    {
        // The same canvas and origin as the bed's, so both can be drawn at one spot. The blanket
        // then spans y -27 to -7 and stops where the footboard begins; at 38 wide it hangs over
        // the bed's cover, which is 36, by one on each side.
        var p = new Picture(56, 74, 28, 62, 4);
        p.Form(Rect(-19, -27, 38, 20, 2), Metal, 3.4f, 2.4f);
        p.Fill(Rect(-19, -27, 38, 4, 1), Metal, 4.8f, 4);
        foreach (var (x, y, patch) in ((int, int, Ramp)[])[(-15, -20, Gold), (-5, -15, Plum), (4, -21, Green), (12, -16, Orange)]) p.Part().Fill(Rect(x, y, 5, 5), patch, 4, 3.2f);
        return p.Bake();
    }

    /// <summary>As large as the six others that hang in the well-house.</summary>
    private static Sprite WellBucket()
    {
        // The origin is at the rim, not at the foot: the bucket hangs from y 0 down to 7.
        var p = new Picture(12, 14, 6, 4);
        p.Form(Rect(-3, 0, 6, 7, 1), Wood, 3.6f, 1.4f);
        return p.Bake();
    }

    /// <summary>All of a river that has come so far.</summary>
    private static Sprite RiverPool()
    {
        var p = new Picture(184, 84, 92, 42, 7);
        p.Fill(p.Blob(0, 0, 84, 32, .08f), Earth, 2.2f, 1.6f);
        // The outline is kept, so that the ripples are clipped to the very shape that was filled.
        var water = p.Blob(0, 1, 76, 26, .07f);
        p.Fill(water, Water, 1.6f, 2.8f, 0, 1);
        p.Clip(water);
        // Ripples start in a box whose corners lie outside the water. For x -62, y -18 the oval's
        // sum is 62/76 squared plus 19/26 squared, about 1.2, and anything above 1 is on the bank;
        // the clip cuts such a line off.
        for (int i = 0; i < 16; i++) { float x = p.R(-62, 50), y = p.R(-18, 20); p.Line(Water, 4.2f, 1, x, y, x + p.R(6, 15), y); }
        p.Pop();
        return p.Bake(outline: false);
    }

    /// <summary>It reaches from one piece of grass to another.</summary>
    private static Sprite LandingStage()
    {
        var p = new Picture(96, 64, 48, 44, 4);
        // The piles come first, because the deck and its front edge hide their tops; only the part
        // below y 1 is left to see.
        foreach (int x in (int[])[-34, 0, 34]) p.Rod(Wood, 2, 1.2f, 4, x, 5, x, -4);
        p.Part().Planks(Rect(-38, -30, 76, 28, 1), Wood, 3.6f, 9, true);
        p.Part().Fill(Rect(-38, -2, 76, 3), Wood, 2, 1.2f);
        foreach (int x in (int[])[-35, 35]) p.Part().Rod(Wood, 4, 2.2f, 5, x, 2, x, -13);
        p.Part().Line(Bone, 4, 1.4f, 32, -7, 38, -7); p.Line(Bone, 4, 1.4f, 32, -5, 38, -5);
        return p.Bake();
    }

    /// <summary>Four feet by two, with string round it.</summary>
    private static Sprite SmallPlot()
    {
        var p = new Picture(34, 34, 17, 26, 2);
        // Four pegs, each 5 high. The strings join them 4 above their feet, at y -4 in front and
        // -22 behind, so pegs and strings have to move together.
        foreach (var (x, y) in ((int, int)[])[(-10, 0), (10, 0), (-10, -18), (10, -18)]) p.Rod(Wood, 3.6f, 2, 2, x, y, x, y - 5);
        p.Part().Line(Bone, 4, 1, -10, -4, 10, -4); p.Line(Bone, 4, 1, -10, -22, 10, -22);
        p.Line(Bone, 3.4f, 1, -10, -4, -10, -22); p.Line(Bone, 3.4f, 1, 10, -4, 10, -22);
        return p.Bake();
    }

    private static Sprite SmallHole()
    {
        // The origin sits left of the middle, at 18 of 52, under the centre of the hole. The wider
        // right side holds the heap of earth, which reaches to x 29.
        var p = new Picture(52, 36, 18, 28, 4);
        p.Fill(Rect(-11, -20, 22, 24, 2), Earth, 2.4f);
        p.Fill(Rect(-9, -18, 18, 20, 1), Coal, .6f, 1.6f, 0, 1);
        p.Part().Form("M14 3 Q13 -9 20 -13 Q27 -10 29 3 Q22 6 14 3Z", Earth, 2.8f, 2.4f);
        return p.Bake(outline: false);
    }

    /// <summary>With a cross of two twigs. It is crooked; so was everything in it.</summary>
    private static Sprite SmallMound()
    {
        var p = new Picture(36, 40, 18, 30, 5);
        p.Form("M-12 2 Q-12 -8 -3 -10 Q8 -11 12 2 Q4 6 -12 2Z", Earth, 2.8f, 2.4f);
        p.Part().Rod(Wood, 4, 2.4f, 2, 0, -6, 1, -24);
        p.Rod(Wood, 4, 2.4f, 2, -5, -17, 6, -19);
        p.Part().Tufts(-12, 12, 2, 5, Grass, 3, 4);
        foreach (int x in (int[])[-7, 6]) { p.Dot(x, -2, 2, 2, Bone, 5); p.Dot(x + 1, 0, 1, 2, Green, 3); }
        return p.Bake();
    }

    /// <summary>The one from the front pew, nose under tail.</summary>
    private static Sprite DogAsleep()
    {
        var p = new Picture(48, 32, 24, 24, 3);
        p.Form("M-17 0 Q-20 -12 -8 -15 Q8 -18 16 -9 Q20 -2 15 1 Q0 4 -17 0Z", Clay, 2.9f, 3);
        p.Part().Form("M16 0 Q8 3 -4 1 Q-9 0 -8 -3 Q2 0 15 -4Z", Clay, 2.4f, 1.4f);
        // The head comes after the tail and hides its tip, which is what brings nose and tail
        // together.
        p.Part().Ball(-12, -4, 7, 5, Clay, 3.8f, 2.6f);
        p.Fill("M-12 -8 Q-6 -9 -6 -2 Q-10 -1 -12 -8Z", Clay, 1.8f);
        p.Dot(-19, -3, 2, 2, Coal, 1);
        p.Dot(-15, -5, 2, 1, Coal, 1);
        p.Part().Line(Bone, 4, 1.2f, -5, -9, -3, -1);
        return p.Bake();
    }

    /// <summary>Tied to a stake, and hanging its head already.</summary>
    private static Sprite YoungWillow()
    {
        var p = new Picture(60, 76, 30, 68, 4);
        p.Fill(Oval(0, 0, 9, 3), Earth, 2.6f, 1.6f);
        p.Part().Rod(Wood, 3, 1.6f, 2, 6, 1, 6, -26);
        p.Part().Rod(Wood, 4, 2.2f, 3, 0, 0, 1, -46);
        p.Part().Line(Bone, 4, 1.4f, 0, -20, 7, -20);
        p.Part().Form("M-8 -46 Q-6 -58 2 -58 Q10 -57 11 -46 Q2 -40 -8 -46Z", Green, 3.4f, 2.4f);
        foreach (var (x, end) in ((int, int)[])[(-16, -22), (-11, -15), (-6, -26), (9, -24), (14, -13), (19, -21)])
        {
            // Draws the roots of the strands together while their tips spread. For x -16, middle
            // is -11.2 and the root starts at -4.48, but the tip hangs at -17. The root farthest
            // right, for x 19, ends at 9.32, still within the crown, which reaches to 11.
            float middle = x * .7f;
            p.Part().Fill($"M{middle * .4f} -52 Q{x} -52 {x - 1} {end} L{x + 2} {end + 2} Q{x + 4} -46 {middle * .4f + 4} -48Z", Green, 4, 2.2f);
        }
        return p.Bake();
    }

    /// <summary>For whoever will have been somebody.</summary>
    private static Sprite Plinth()
    {
        var p = new Picture(64, 52, 32, 44, 6);
        p.Fill(Rect(-22, -6, 44, 8, 1), Stone, 3, 2);
        p.Part().Fill(Rect(-17, -27, 34, 22, 1), Stone, 4, 2.4f);
        p.Part().Fill(Rect(-20, -31, 40, 6, 1), Stone, 4.8f, 3.2f);
        p.Part().Fill(Rect(-10, -20, 20, 9, 1), Gold, 3.4f, 2);
        p.Touch(-1, 1, -17, -9, 16, -9);
        return p.Bake();
    }

    /// <summary>She has the gate in view, and her beak open.</summary>
    private static Sprite MarbleGoose()
    {
        var p = new Picture(60, 84, 30, 76, 6);
        // Moves her up by 28 and left by 1. Her feet then end at y -29, inside the plinth's top
        // slab, which runs from -31 to -25, so the two sprites fit when drawn at the same spot.
        p.Push(-1, -28);
        foreach (int x in (int[])[-3, 3]) p.Dot(x, -6, 2, 5, Stone, 4);
        p.Fill("M-19 -18 Q-10 -20 -3 -21 Q4 -21 6 -28 Q6 -38 12 -38 Q17 -38 17 -33 Q14 -28 14 -20 Q14 -5 2 -5 Q-11 -5 -19 -18Z", Bone, 5, 2.8f);
        p.Part().Fill("M-14 -17 Q-6 -32 -1 -30 Q3 -26 5 -15 Q2 -9 -4 -10 Q-10 -11 -14 -17Z", Bone, 5.2f, 3.4f);
        p.Touch(-1, 1, -9, -16, 0, -24);
        p.Touch(-1, 1, -5, -13, 3, -18);
        p.Part().Fill("M16 -36 L23 -37 L16 -33Z", Bone, 4.4f, 3);
        p.Fill("M16 -32 L22 -30 L15 -30Z", Bone, 3.4f, 2.2f);
        p.Dot(13, -35, 1, 1, Stone, 1);
        p.Pop();
        return p.Bake();
    }
}
