using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.Shapes;

namespace Hollowmere.Studio.Paint;

/// <summary>The sermon's window: an open book with a place for the sermon, the angels beside it, and the sermons themselves.</summary>
internal static class SermonPages
{
    public static void List(Album album)
    {
        album.Add("sermon_book", Book);
        album.Add("sermon_angel", Angel);
        album.Add("sermon_angel_right", () => Angel().Mirrored());
        album.Add("t_cross", () => new Sprite(11, 13, 5, 6).Box(3, 0, 5, 13, Wood[0]).Box(0, 3, 11, 5, Wood[0]).Box(4, 1, 3, 11, Gold[3]).Box(1, 4, 9, 3, Gold[3]).Box(4, 1, 2, 10, Gold[4]).Box(1, 4, 8, 2, Gold[4]).Box(4, 1, 1, 3, Gold[5]));
        foreach (var (name, seal, draw) in ((string, Ramp, Action<Picture>)[])
        [
            ("bread", Gold, p => { p.Form(Oval(0, 0, 6, 3.6f), Gold, 3, 1.4f); foreach (int x in (int[])[-2, 1]) p.Touch(1.2f, 1, x, -2, x + 1, 1); }),
            ("neighbours", Green, p => { foreach (int x in (int[])[-3, 3]) { p.Ball(x, -2, 2.4f, 2.4f, Skin, 4, 2.6f); p.Fill($"M{x - 3.4f} 5 Q{x} -1 {x + 3.4f} 5Z", x < 0 ? Red : Slate, 3); } }),
            ("work", Slate, p => { p.Line(Wood, 2.4f, 2, 3, -5, -2, 2); p.Fill("M-1 0 L-4 -2 Q-7 3 -5 6 Q-1 6 1 2Z", Metal, 3.6f, 2); }),
            ("ground", Leaf, p => { p.Fill(Rect(-1, -5, 2.4f, 7), Stone, 3); p.Fill(Rect(-4, -3, 8, 2.4f), Stone, 3); p.Fill("M-7 5 Q0 -1 7 5Z", Leaf, 3); }),
            ("names", Plum, p => { foreach (int y in (int[])[-5, -2, 1, 4]) p.Line(Wood, 1, 1.2f, -5, y, y % 2 == 0 ? 3 : 5, y); }),
        ])
            album.Sign("i_sermon_" + name, p =>
            {
                p.Fill(Rect(-8, -9, 16, 18), Bone, 4.6f, 3.8f);
                foreach (int y in (int[])[-10, 9]) p.Part().Rod(Bone, 4.8f, 3, 4, -9, y, 9, y);
                p.Part();
                draw(p);
                p.Part().Ball(7, 7, 2.8f, 2.8f, seal, 4, 2.4f);
            });
    }

    private static Sprite Book()
    {
        const int w = 404, h = 172;
        var p = new Picture(w, h, 0, 0, 5);
        p.Fill(Rect(3, 10, w - 6, h - 13, 4), Red, 2); p.Fill(Rect(3, 10, w - 6, 3, 1), Red, 3.4f);
        foreach (int x in (int[])[3, w - 13]) foreach (int y in (int[])[10, h - 13]) p.Part().Fill(Rect(x, y, 10, 10, 2), Gold, 4, 2.4f);
        // the pages swell towards the fold and sink into it
        p.Part().Fill($"M10 12 Q100 1 202 14 Q304 1 394 12 L394 {h - 9} Q304 {h - 18} 202 {h - 7} Q100 {h - 18} 10 {h - 9}Z", Bone, 3);
        var pages = Svg($"M12 9 Q100 -1 202 12 Q304 -1 392 9 L392 {h - 12} Q304 {h - 21} 202 {h - 10} Q100 {h - 21} 12 {h - 12}Z");
        p.Part().Fill(pages, Bone, 5);
        p.Clip(pages);
        p.Fill(Rect(196, 0, 12, h), Bone, 4); p.Fill(Rect(200, 0, 5, h), Bone, 3); p.Fill(Rect(202, 0, 1, h), Bone, 2);
        Border(p);
        p.Pop();
        p.Part().Fill(Poly(376, 4, 383, 4, 383, 40, 379.5f, 35, 376, 40), Red, 3.4f, 2.4f);
        return p.Bake();
    }

    /// <summary>A vine round the place of the sermon. Whoever painted it was paid by the snail.</summary>
    private static void Border(Picture p)
    {
        const float x = 104, y = 78;
        for (int pass = 0; pass < 2; pass++) p.Line(Rect(x - 62, y - 48, 124, 96, 10), pass == 0 ? Gold : Bone, pass == 0 ? 3 : 5, pass == 0 ? 5 : 2);
        for (int i = 0; i < 26; i++)
        {
            float k = i / 26f * 4, u = k % 1, px = k < 1 ? x - 56 + u * 112 : k < 2 ? x + 62 : k < 3 ? x + 56 - u * 112 : x - 62, py = k < 1 ? y - 48 : k < 2 ? y - 42 + u * 84 : k < 3 ? y + 48 : y + 42 - u * 84;
            p.Push(px, py, i * 53);
            p.Fill(Oval(0, -4, 2, 3.6f), i % 3 == 0 ? Leaf : Green, 3);
            if (i % 4 == 0) p.Ball(3, 3, 2, 2, i % 8 == 0 ? Red : Water, 4, 3);
            p.Pop();
        }
        // the snail, going round
        p.Push(x + 34, y - 53, 0, .9f, .9f);
        p.Part().Fill("M-12 4 Q-10 0 -4 1 L4 1 Q5 -5 8 -6 L10 -5 Q10 4 5 4Z", Earth, 3.4f);
        p.Ball(-2, -3, 6, 6, Plum, 4, 2.4f); p.Touch(Oval(-2, -3, 3, 3), -1, 1);
        p.Pop();
        // rays from the middle
        for (int i = 0; i < 16; i++) { float angle = i * MathF.Tau / 16; p.Line(Gold, 5, 1.3f, x + MathF.Cos(angle) * 25, y + MathF.Sin(angle) * 25, x + MathF.Cos(angle) * (i % 2 == 0 ? 40 : 33), y + MathF.Sin(angle) * (i % 2 == 0 ? 36 : 31)); }
    }

    /// <summary>Carved, and a little surprised. They come out when a sermon goes well.</summary>
    private static Sprite Angel()
    {
        var p = new Picture(46, 62, 23, 56, 5);
        p.Form("M2 -36 Q-12 -52 -19 -44 Q-22 -30 -17 -14 Q-10 -20 0 -22Z", Gold, 3.6f, 2.6f);
        foreach (var (x, y) in ((int, int)[])[(-16, -18), (-12, -22), (-7, -24)]) p.Touch(-1.2f, 1, x, y, x - 2, y - 18);
        p.Part().Form("M-4 -28 Q2 -32 8 -28 Q10 -10 13 0 L-9 0 Q-6 -12 -4 -28Z", Gold, 3.4f, 2.4f);
        p.Part().Rod(Gold, 4.6f, 3, 4, 0, -24, 9, -18, 14, -24);
        p.Part().Form(Oval(3, -36, 6.4f, 6.6f), Gold, 4.2f, 1.6f);
        p.Dot(4, -37, 1, 2, Wood, 0); p.Dot(7, -37, 1, 2, Wood, 0); p.Dot(5, -33, 2, 1, Wood, 1);
        p.Line(Oval(3, -46, 6, 2), Gold, 5, 1.4f);
        return p.Bake();
    }
}
