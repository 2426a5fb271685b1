/*
 * Draws one person's head, from collar to hat, into the caller's Picture, in art pixels where up
 * is negative and the head is centred at y -34. Facing serves the views from before and behind,
 * and hands the front to FacingHair and Face; Side draws the view to the right by itself. Nothing
 * is kept between calls: the Look decides which shapes appear, and the order of the calls decides
 * what lies over what.
 */
using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.Shapes;

namespace Hollowmere.Studio.Paint;

/// <summary>Heads with their faces, hair, beards and hats.</summary>
internal static class Heads
{
    public static void Facing(Picture p, Look look, bool back)
    {
        p.Part().Fill("M-6 -28 Q0 -25 6 -28 L6 -25 Q0 -21 -6 -25Z", look.Trim, 4.4f, 2.4f);
        if (!back && !look.Skirt) p.Fill("M1 -24 L5 -25 L5 -17 L2 -17Z", look.Trim, 3.6f, 2);
        bool bald = look.Cut == Hair.Bald;
        // Long hair seen from before goes in ahead of the head, so that the face lies over it;
        // from behind it comes after the head.
        if (look.Cut == Hair.Long && !back) p.Part().Fill("M-9 -35 L-9.5 -24 Q-7 -22 -5 -25 L5 -25 Q7 -22 9.5 -24 L9 -35Z", look.Hair, 2.2f, 1.4f);
        // From behind the whole head takes the hair's ramp, but a bald one stays skin and gets
        // only a low fringe afterwards.
        p.Part().Form(Oval(0, -34, 8, 7.8f), back && !bald ? look.Hair : look.Skin, back && !bald ? 2.8f : 3.9f, 1.8f);
        if (back)
        {
            if (bald) p.Fill("M-8 -34 Q-8 -27 0 -26 Q8 -27 8 -34 Q4 -31 0 -31 Q-4 -31 -8 -34Z", look.Hair, 3, 2);
            if (look.Cut == Hair.Long) p.Form("M-8.5 -38 L-9.5 -24 Q-5 -20 0 -21 Q5 -20 9.5 -24 L8.5 -38Z", look.Hair, 2.8f, 2);
        }
        else
        {
            FacingHair(p, look);
            Face(p, look);
        }
        if (look.Cut == Hair.Bun) p.Part().Ball(0, -43.5f, 4, 3.4f, look.Hair, 4, 2);
        if (look.Cut == Hair.Wild) p.Part().Fill("M-8 -37 L-12 -40 L-8 -42 L-9 -46 L-4 -44 L-1 -48 L2 -44 L7 -47 L7 -42 L12 -41 L8 -37 Q0 -42 -8 -37Z", look.Hair, 4, 2.2f);
        Hats.Facing(p, look, back);
    }

    private static void FacingHair(Picture p, Look look)
    {
        // A bald head gets two patches by the ears and no cap of hair. Every other cut wears the
        // same cap, and Facing adds the rest.
        if (look.Cut == Hair.Bald)
        {
            p.Fill("M-8.5 -32 L-8.3 -36 Q-6.5 -35 -6.7 -32Z M8.5 -32 L8.3 -36 Q6.5 -35 6.7 -32Z", look.Hair, 3);
            return;
        }
        p.Fill("M-8.5 -32 Q-9 -43 0 -43 Q9 -43 8.5 -32 L6.5 -33 Q6.5 -37 3 -38 Q-2 -36 -6 -38 L-6.5 -32Z", look.Hair, 3);
        p.Line("M-5 -40 Q-3 -42 1 -41.5", look.Hair, 4, 1.4f);
    }

    private static void Face(Picture p, Look look)
    {
        // A hollow face is finished here, so beard, mouth, eyes and cheeks below do not apply to
        // it. A dot starts at its left edge: -5 with width 3 ends at -2, the mirror of 2 to 5.
        if (look.Mood == Mood.Hollow)
        {
            foreach (int x in (int[])[-5, 2]) p.Dot(x, -36, 3, 4, look.Skin, 0);
            p.Dot(0, -32, 1, 2, look.Skin, 1);
            foreach (int x in (int[])[-3, -1, 1, 3]) p.Dot(x, -29, 1, 2, look.Skin, 1);
            return;
        }
        // A beard takes the place of the mood's mouth, so a bearded merry face comes out of this
        // method the same as a bearded calm one.
        if (look.Beard)
        {
            p.Form("M-8.2 -34 Q-7 -30 -3 -30.5 L3 -30.5 Q7 -30 8.2 -34 Q9 -23 0 -21 Q-9 -23 -8.2 -34Z", look.Hair, 3, 2);
            p.Dot(-1, -28, 3, 1, look.Hair, 1);
        }
        else switch (look.Mood)
            {
                case Mood.Merry: p.Dot(-2, -30, 1, 1, look.Skin, 1); p.Dot(-1, -29, 2, 1, look.Skin, 1); p.Dot(1, -30, 1, 1, look.Skin, 1); break;
                case Mood.Stern: p.Dot(-2, -29, 4, 1, look.Skin, 1); break;
                case Mood.Sly: p.Dot(-1, -29, 2, 1, look.Skin, 1); p.Dot(1, -30, 1, 1, look.Skin, 1); break;
                default: p.Dot(-1, -29, 2, 1, look.Skin, 2); break;
            }
        p.Dot(0, -33, 1, 2, look.Skin, 3);
        foreach (int x in (int[])[-4, 2])
        {
            bool tired = look.Mood == Mood.Tired;
            // Open eyes fill rows -35 to -33, tired ones only -34 and -33; the row set free gets a
            // lid of skin instead of the spark.
            p.Dot(x, tired ? -34 : -35, 2, tired ? 2 : 3, Wood, 0);
            if (!tired) p.Dot(x, -35, 1, 1, Bone, 4);                                  // a spark of life
            else p.Dot(x, -35, 2, 1, look.Skin, 2);
        }
        // Stern brows drop from -37 outside to -36 beside the nose.
        if (look.Mood is Mood.Stern) { p.Dot(-5, -37, 2, 1, look.Hair, 1); p.Dot(-3, -36, 1, 1, look.Hair, 1); p.Dot(2, -36, 1, 1, look.Hair, 1); p.Dot(3, -37, 2, 1, look.Hair, 1); }
        if (look.Mood is Mood.Sly) { p.Dot(-5, -36, 3, 1, look.Hair, 1); p.Dot(2, -38, 3, 1, look.Hair, 1); }
        p.Dot(-6, -32, 2, 1, Red, 4);
        p.Dot(4, -32, 2, 1, Red, 4);
    }

    public static void Side(Picture p, Look look)
    {
        p.Part().Fill("M-6 -28 Q0 -25 6 -28 L5 -24 Q0 -22 -6 -25Z", look.Trim, 4.4f, 2.4f);
        if (!look.Skirt) p.Fill("M-8 -27 L-4 -26 L-7 -17 L-10 -18Z", look.Trim, 3.6f, 2);
        // The nose spans x 6.1 to 9.1 and the head ends at 7.8, so only its tip stands out.
        p.Ball(7.6f, -32.4f, 1.5f, 1.3f, look.Skin, 4, 3.6f);
        p.Form(Oval(0, -34, 7.8f, 7.8f), look.Skin, 3.9f, 1.6f);
        if (look.Cut == Hair.Bald) p.Fill("M-8 -36 Q-4 -36 -1 -33 Q-3 -29 -3 -27 Q-8 -28 -8 -36Z", look.Hair, 3, 2.2f);
        else
        {
            p.Fill("M4 -38 Q2 -36 1 -32 Q-2 -29 -3 -27 Q-9 -28 -8.8 -35 Q-8 -43 0 -43 Q6 -43 7 -38Z", look.Hair, 3, 2.2f, 0);
            p.Line("M-5 -40 Q-3 -42 1 -41.5", look.Hair, 4, 1.4f);
        }
        if (look.Cut == Hair.Long) p.Form("M-8.5 -36 L-10 -23 Q-5 -20 -2 -24 L0 -33Z", look.Hair, 2.8f, 2);
        if (look.Cut == Hair.Bun) p.Part().Ball(-7, -41.5f, 4, 3.6f, look.Hair, 4, 2);
        if (look.Cut == Hair.Wild) p.Part().Fill("M-7 -33 L-13 -34 L-9 -38 L-12 -43 L-7 -43 L-5 -48 L-1 -44 L4 -47 L5 -42 L9 -41 L6 -38 Q-2 -42 -7 -33Z", look.Hair, 4, 2.2f);
        // The beard replaces the mouth here too; without one, the mood only changes the mouth's
        // tone.
        if (look.Beard) p.Form("M-1 -33 Q2 -30 7.5 -31 Q9 -24 4 -21 Q-2 -23 -3 -28Z", look.Hair, 3, 1.6f);
        else p.Dot(5, -29, 2, 1, look.Skin, look.Mood == Mood.Stern ? 1 : 2);
        p.Dot(4, -35, 2, 3, Wood, 0);
        p.Dot(5, -35, 1, 1, Bone, 4);
        p.Dot(3, -32, 2, 1, Red, 4);
        Hats.Side(p, look);
    }
}
