using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.Shapes;

namespace Hollowmere.Studio.Paint;

/// <summary>The mortuary's window: the slab, with somebody and with nobody.</summary>
internal static class MortuaryPages
{
    public static void List(Album album)
    {
        album.Add("slab", () => Slab(guest: false));
        album.Add("slab_guest", () => Slab(guest: true));
    }

    /// <summary>Seen from above, in the light of one candle. Everybody who lies here is covered, and everybody looks asleep.</summary>
    private static Sprite Slab(bool guest)
    {
        const int w = 178, h = 92;
        var p = new Picture(w, h, 0, 0, 5);
        p.Fill(Rect(0, 0, w, h), Slate, 1);
        p.Masonry(Rect(1, 1, w - 2, h - 2), Slate, 2, 12, .3f, 1);
        p.Part().Masonry(Rect(10, 16, 158, 62, 3), Stone, 3.7f, 64, .1f);
        p.Touch(Rect(14, 20, 150, 54, 3), -.8f, 1.6f);
        p.Part().Fill(Rect(10, 76, 158, 6, 1), Stone, 2);
        foreach (int x in (int[])[20, 88, 156]) p.Fill(Oval(x, 71, 2, 1.4f), Coal, 0);
        if (guest)
        {
            p.Part().Form(Rect(18, 32, 30, 29, 6), Bone, 3.8f, 2);                                          // pillow
            p.Part().Ball(38, 46, 10.5f, 9.6f, Skin, 4.2f, 2.4f);
            p.Fill("M30 38 Q26 46 30 55 Q24 55 24 46 Q24 38 30 38Z", Wood, 2.8f);
            p.Touch(-1.6f, 1.1f, 39, 41, 39, 44); p.Touch(-1.6f, 1.1f, 39, 48, 39, 51); p.Touch(-1.4f, 1, 44, 44.6f, 44, 48);
            p.Part().Form("M48 36 Q54 30 66 32 Q96 33 126 36 Q146 34 150 40 L152 54 Q146 60 126 57 Q96 61 66 62 Q54 63 48 57 Q52 46 48 36Z", Bone, 3.9f, 3);
            foreach (var (x, y, x2, y2) in ((float, float, float, float)[])[(60, 36, 74, 50), (78, 57, 104, 50), (96, 37, 118, 42), (110, 54, 138, 50), (140, 38, 146, 54)]) p.Touch(-.8f, 1.2f, x, y, x2, y2);
            p.Line("M48 36 Q52 46 48 57", Bone, 5, 1.8f);
            p.Part().Form("M70 44 Q78 40 85 45 Q79 51 70 49Z", Skin, 4, 1.4f);                              // a hand that came out
            p.Part().Line(Wood, 3, 1, 146, 56, 152, 64); p.Fill(Rect(149, 62, 9, 6, 1), Bone, 4.8f);          // Pell's label
            p.Touch(-1.4f, .8f, 151, 65, 156, 65);
        }
        else p.Part().Form(Rect(70, 34, 38, 22, 2), Bone, 4, 3);
        // what is needed, laid out straight
        p.Part().Fill(Rect(96, 4, 62, 9, 1), Wood, 2.6f);
        for (int i = 0; i < 4; i++) { float x = 104 + i * 14; p.Part().Line(Metal, 4.4f, 1.8f, x, 8.4f, x + 8, 8.4f); if (i % 2 == 0) p.Line(Wood, 3, 2.2f, x - 2, 8.4f, x + 2, 8.4f); }
        p.Part().Fill(Oval(24, 10, 7, 3), Metal, 3.4f); p.Fill(Rect(22, 6, 4, 5), Bone, 4.8f, 3.4f); p.Part().Fill("M24 0 Q27 4 24 7 Q21 4 24 0Z", Flame, 4.4f);
        return p.Bake(outline: false).Bordered(2);
    }
}
