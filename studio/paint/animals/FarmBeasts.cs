/*
 * Paints a cow, a toad and a sheep in layers, so the order of the calls decides what covers what.
 * List registers them, and the painters use the time of a frame to swing legs, nod a head or swell
 * a back. Cow and sheep get their legs from Creatures.Legs, where a time below 0 means standing.
 */
using static Hollowmere.Studio.Paint.Creatures;
using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.Shapes;

namespace Hollowmere.Studio.Paint;

internal static class FarmBeasts
{
    public static void List(Album album)
    {
        // Walk -1 plants the legs while t nods the head; the walk does the reverse.
        album.Creature("cow", "idle", 2, (p, t) => Cow(p, -1, t));
        album.Creature("cow", "walk", 4, (p, t) => Cow(p, t, 0));
        album.Creature("toad", "idle", 2, Toad);
        album.Creature("sheep", "idle", 2, (p, t) => Sheep(p, t, grazes: false));
        album.Creature("sheep", "graze", 2, (p, t) => Sheep(p, t, grazes: true));
    }

    private static void Cow(Picture p, float walk, float dip)
    {
        Legs(p, Bone, 3, 14, -20, 16, 5, walk, 4);
        p.Part().Rod(Clay, 2.6f, 1.6f, 2.2f, -29, -32, -33, -16);
        p.Fill(Oval(-33, -13, 2.2f, 4), Wood, 1.6f);
        var body = Svg("M-30 -30 Q-30 -38 -18 -37 Q2 -39 18 -36 Q26 -30 22 -17 Q8 -10 -12 -12 Q-29 -12 -30 -30Z");
        p.Part().Form(body, Bone, 3.4f, 4);
        // Keeps the patches inside the outline of the body. The Pop after them ends the clip, or
        // udder and head would be cut as well.
        p.Clip(body);
        foreach (var (x, y, w, h) in ((int, int, int, int)[])[(-20, -32, 12, 8), (4, -20, 9, 7), (14, -36, 9, 7)]) p.Fill(p.Blob(x, y, w, h, .2f), Clay, 2.8f);
        p.Pop();
        p.Part().Ball(-10, -11, 6, 4, Skin, 4, 2.8f);
        // Turns the head about the neck at (22, -32): the idle frames have dip 0 and .5, so 0 and
        // 7.
        p.Push(22, -32, dip * 14);
        foreach (int x in (int[])[2, 9]) p.Part().Line(Bone, 4.6f, 2.2f, x, -9, x + (x < 5 ? -3 : 3), -15);
        p.Part().Fill("M-2 -7 L-9 -9 L-4 -3Z", Clay, 3);
        p.Part().Form("M-5 6 Q-5 -10 4 -10 Q12 -11 13 -2 L16 7 Q15 12 9 11 Q0 10 -5 6Z", Clay, 3, 2.4f);
        p.Part().Form(Oval(12, 8, 5.4f, 4.2f), Skin, 3.6f, 1.6f);
        p.Dot(13, 6, 1, 1, Wood, 0);
        Eye(p, 6, -4);
        p.Pop();
    }

    private static void Sheep(Picture p, float chews, bool grazes)
    {
        Legs(p, Coal, 3.4f, 9, -12, 10, 3, -1, 0);
        p.Part().Foliage(Bone, 3, (-15, -14, 7), (-15, -22, 7), (-6, -13, 8), (-6, -25, 8), (4, -14, 8), (4, -25, 8), (12, -16, 7), (12, -22, 7), (-1, -19, 11));
        // Grazing brings the head from y -26 down to -8 and turns it by 48 instead of 8; chewing
        // lowers it by 1 in the second frame.
        p.Push(grazes ? 18 : 16, (grazes ? -8 : -26) + (chews * 2), grazes ? 48 : 8);
        p.Part().Fill("M-5 -3 L-12 0 L-6 2Z", Coal, 3);
        p.Part().Form("M-6 -3 Q-4 -8 3 -6 L10 1 Q11 6 5 6 Q-4 6 -6 -3Z", Coal, 3.6f, 2);
        p.Part().Foliage(Bone, 3.4f, (-3, -7, 4), (1, -7, 3));
        Eye(p, 2, -3);
        p.Pop();
    }

    private static void Toad(Picture p, float breath)
    {
        // The minus signs are part of the text, so the numbers after them must stay positive.
        // Breath .5 raises the back from 10 to 11.
        p.Form(Svg($"M-11 0 Q-13 -{7 + breath * 2} -3 -{10 + breath * 2} Q6 -13 10 -8 Q13 -4 10 0Z"), Green, 2.8f, 2);
        for (int i = 0; i < 6; i++) p.Dot(-8 + i * 3, -5 - i % 3 * 2, 1, 1, Green, 4);
        p.Part().Ball(5, -10, 2.6f, 2.6f, Green, 4, 3);
        p.Dot(5, -11, 2, 2, Gold, 4);
        p.Dot(6, -11, 1, 1, Coal, 0);
        p.Line(Green, 1, 1, 6, -4, 11, -5);
        p.Part().Ball(-6, -1, 5, 2.6f, Green, 3, 1.6f);
        p.Part().Ball(6, 0, 3, 1.6f, Green, 3.4f, 2);
    }
}
