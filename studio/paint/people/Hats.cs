/*
 * Paints a hat on a head that stands upright at the origin, from the front or back in Facing and
 * in profile to the right in Side. Both choose by look.Hat and paint nothing for a value without a
 * case, which is how Actor takes a hat off, by passing Hat.None. A new kind of hat needs a case in
 * both methods. All shapes keep to the same head, with the brim near -38, and Actor relies on that
 * height when it puts the hat into the hands.
 */
using static Hollowmere.Studio.Paint.Shapes;

namespace Hollowmere.Studio.Paint;

internal static class Hats
{
    public static void Facing(Picture p, Look look, bool back)
    {
        // Without a cloth of its own, the hat takes the colour of the hair.
        var cloth = look.HatCloth ?? look.Hair;
        switch (look.Hat)
        {
            // Felt and straw have one shape and differ only by the colours in the look. Brim,
            // crown and band go in this order, so that the band covers the seam.
            case Hat.Felt or Hat.Straw:
                p.Part().Fill("M-12 -38 Q0 -33 12 -38 Q11 -42 0 -42.5 Q-11 -42 -12 -38Z", cloth, 2.7f, .9f);
                p.Form("M-7 -39.5 Q-7.5 -48.5 -1 -48 Q7.5 -49 7 -39.5 Q0 -37 -7 -39.5Z", cloth, 2, 2.4f);
                p.Line("M-6.8 -40.5 Q0 -38 6.8 -40.5", look.Trim, 3, 1.6f);
                break;
            case Hat.Mitre:
                p.Part().Form("M-7.5 -37 Q-10 -46 0 -54 Q10 -46 7.5 -37 Q0 -40 -7.5 -37Z", cloth, 3, 2.4f);
                p.Line("M-7.4 -39 Q0 -42 7.4 -39", look.Trim, 4, 1.8f);
                // The cross is on the front only.
                if (!back) p.Line("M0 -51 L0 -42 M-3 -47 L3 -47", look.Trim, 4, 1.6f);
                break;
            case Hat.Pointed:
                p.Part().Fill("M-12 -38 Q0 -33 12 -38 Q11 -42 0 -42.5 Q-11 -42 -12 -38Z", cloth, 2.7f, 1);
                p.Form("M-7 -39.5 Q-5 -47 1 -54 Q6 -57 9 -53 Q5 -52 7 -39.5 Q0 -37 -7 -39.5Z", cloth, 2.4f, 2.2f);
                p.Line("M-6.8 -40.5 Q0 -38 6.8 -40.5", look.Trim, 3.4f, 1.6f);
                break;
            case Hat.Kerchief:
                // From behind the cloth covers the whole head and hangs down to a point at -25;
                // from the front its lower edge rises to -39.5 and leaves the face free.
                p.Part().Form(back ? "M-9 -32 Q-10 -44 0 -44 Q10 -44 9 -32 Q4 -26 0 -25 Q-4 -26 -9 -32Z" : "M-9 -33 Q-10 -44 0 -44 Q10 -44 9 -33 Q7 -39 0 -39.5 Q-7 -39 -9 -33Z", cloth, 3.7f, 2);
                break;
            case Hat.Hood:
                // Same distinction: closed from behind, and from the front an outline that runs
                // back up inside itself to leave an opening for the face.
                p.Part().Form(back ? "M-9.5 -25 Q-11 -44 0 -46 Q11 -44 9.5 -25 Q0 -20 -9.5 -25Z" : "M-9.5 -25 Q-11 -44 0 -46 Q11 -44 9.5 -25 L6.5 -27 Q8.5 -38 0 -39.5 Q-8.5 -38 -6.5 -27Z", cloth, 2.8f, 2.2f);
                break;
            case Hat.Cap:
                p.Part().Form("M-8.5 -36.5 Q-9.5 -45.5 0 -45 Q9.5 -45.5 8.5 -36.5 Q0 -40 -8.5 -36.5Z", cloth, 3, 2.4f);
                break;
            case Hat.Helmet:
                p.Part().Round("M-9 -34 Q-9.5 -45 0 -46 Q9.5 -45 9 -34 L7 -37 Q0 -39 -7 -37Z", cloth, 4.8f, 2.2f);
                // The strip over the nose would be wrong on the back of the head, so only the
                // front gets it.
                if (!back) p.Fill(Rect(-1, -39, 2, 6), cloth, 3);
                p.Line("M-8.6 -37 Q0 -40 8.6 -37", cloth, 2, 1.4f);
                break;
        }
    }

    /// <summary>
    /// Needs no back flag: the face is to the right, and the left is made by mirroring the whole
    /// sprite.
    /// </summary>
    public static void Side(Picture p, Look look)
    {
        var cloth = look.HatCloth ?? look.Hair;
        switch (look.Hat)
        {
            // The brim reaches 12 forward but only 11 back, and the band ends at 6.3 to match the
            // narrower front of the crown.
            case Hat.Felt or Hat.Straw:
                p.Part().Fill("M-11 -39 Q0 -34 12 -38 Q11 -42 0 -42 Q-11 -42 -11 -39Z", cloth, 2.7f, .9f);
                p.Form("M-7 -39.5 Q-7.5 -48.5 -1 -48 Q7.5 -49 6.5 -39.5 Q0 -37 -7 -39.5Z", cloth, 2, 2.4f);
                p.Line("M-6.8 -40.5 Q0 -38 6.3 -40.5", look.Trim, 3, 1.6f);
                break;
            case Hat.Mitre:
                p.Part().Form("M-8.5 -35 Q-9 -46 -1 -54 Q8 -46 7.6 -38.5 Q0 -39 -8.5 -35Z", cloth, 3, 2.4f);
                p.Line("M-8.3 -37 Q0 -41 7.4 -40", look.Trim, 4, 1.8f);
                break;
            // The tip bends backwards here, as far as x = -12, away from the face.
            case Hat.Pointed:
                p.Part().Fill("M-11 -39 Q0 -34 12 -38 Q11 -42 0 -42 Q-11 -42 -11 -39Z", cloth, 2.7f, 1);
                p.Form("M-7 -39.5 Q-7 -47 -5 -53 Q-8 -57 -12 -54 Q-5 -59 0 -53 Q6 -46 6.5 -39.5 Q0 -37 -7 -39.5Z", cloth, 2.4f, 2.2f);
                p.Line("M-6.8 -40.5 Q0 -38 6.3 -40.5", look.Trim, 3.4f, 1.6f);
                break;
            case Hat.Kerchief:
                // Open towards the right, where the face is; the cloth runs from the forehead down
                // to the nape.
                p.Part().Form("M6.5 -38 Q2 -37 0 -31 Q-3 -26 -8 -25 Q-10 -30 -9 -36 Q-7 -44 0 -44 Q6 -43.5 6.5 -38Z", cloth, 3.7f, 2);
                break;
            case Hat.Hood:
                p.Part().Form("M5.5 -39 Q1 -37 1 -25 Q-5 -21 -10 -26 Q-11 -44 -1 -46 Q6 -45 7.5 -40Z", cloth, 2.8f, 2.2f);
                break;
            case Hat.Cap:
                p.Part().Form("M-8.7 -35 Q-9.5 -45.5 0 -45 Q8.5 -45 7.8 -38.5 Q0 -39 -8.7 -35Z", cloth, 3, 2.4f);
                break;
            // Reaches down to -31 at the back but ends at -37.5 over the brow, so the face stays
            // visible.
            case Hat.Helmet:
                p.Part().Round("M-9 -31 Q-10 -45 0 -46 Q8.5 -45 8.5 -37.5 Q2 -38 -1 -31Z", cloth, 4.8f, 2.2f);
                p.Line("M-8.8 -35 Q0 -38.5 8.4 -37.5", cloth, 2, 1.4f);
                break;
        }
    }
}
