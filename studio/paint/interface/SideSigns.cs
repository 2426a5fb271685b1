using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.Shapes;

namespace Hollowmere.Studio.Paint;

/// <summary>Signs and icons of porters, camp and inn.</summary>
internal static class SideSigns
{
    public static void List(Album album)
    {
        Tokens.Add(album, "check", p => p.Line(Green, 4.4f, 2.2f, -4, 0, -1, 3.4f, 4.4f, -3.6f));
        Tokens.Add(album, "up", p => p.Fill("M0 -5 L5 1 L2 1 L2 5 L-2 5 L-2 1 L-5 1Z", Green, 4.6f, 3.4f));
        Tokens.Add(album, "down", p => p.Fill("M0 5 L5 -1 L2 -1 L2 -5 L-2 -5 L-2 -1 L-5 -1Z", Red, 4.2f, 3));
        Tokens.Add(album, "neutral", p => { p.Fill(Oval(0, 0, 5, 5), Earth, 4.4f, 3.2f); p.Dot(-2, -2, 1, 2, Wood, 0); p.Dot(1, -2, 1, 2, Wood, 0); p.Dot(-2, 2, 4, 1, Wood, 0); });
        Tokens.Add(album, "tavern_reputation", p => { p.Line("M-3 4.4 Q-6 -4.6 0 -4.6 Q6 -4.6 3 4.4", Metal, 4, 2.4f); p.Dot(-4, -1, 1, 1, Coal, 0); p.Dot(3, -1, 1, 1, Coal, 0); p.Dot(0, -4, 1, 1, Coal, 0); });
        album.Icon("refugee_happiness_item", GoodDay);
        album.Icon("refugee_tent_place_available_item", p => Bed(p, taken: false));
        album.Icon("refugee_tent_place_busy_item", p => Bed(p, taken: true));
        album.Sign("res_camp_people", p => { Somebody(p, -4, -2, Leaf); Somebody(p, 4, 1, Slate); });
        album.Sign("res_sleep_k_add", p =>          // a blanket, folded twice
        {
            foreach (int y in (int[])[3, -1, -5]) p.Part().Form(Rect(-8, y, 16, 5, 2), Metal, 4, 2.6f);
            foreach (var (x, patch) in ((int, Ramp)[])[(-5, Gold), (2, Orange)]) p.Dot(x, -4, 3, 3, patch, 4);
        });
        album.Icon("porter_backpack", p =>
        {
            p.Form(Rect(-8, -8, 16, 18, 4), Earth, 3.6f, 2.4f);
            p.Line(Wood, 2, 2, -8, 1, 8, 1);
            p.Part().Rod(Wood, 4, 2.6f, 4, -9, -9, 9, -9);
            p.Dot(-1, 0, 2, 3, Gold, 4);
        });
    }

    /// <summary>A good day: the sun over a tent.</summary>
    private static void GoodDay(Picture p)
    {
        p.Ball(0, -4, 6, 6, Gold, 5, 3.4f);
        p.Part().Form("M0 -6 L10 9 L-10 9Z", Bone, 4.4f, 2.8f);
        p.Fill("M0 1 L3.4 9 L-3.4 9Z", Orange, 3.4f, 4.6f);
    }

    private static void Somebody(Picture p, float x, float y, Ramp clothes)
    {
        p.Part().Form(Rect(x - 5, y + 1, 10, 8, 3), clothes, 3.6f, 2.4f);
        p.Part().Ball(x, y - 3, 3.6f, 4, Skin, 4.6f, 3.2f);
    }

    private static void Bed(Picture p, bool taken)
    {
        p.Form(Rect(-10, -2, 20, 8, 2), Gold, 3.6f, 2.4f);
        p.Part().Fill(Rect(-10, -4, 8, 5, 2), Bone, 4.6f, 3.4f);
        if (taken) p.Part().Form(Rect(-2, -5, 12, 9, 3), Slate, 3.4f, 2.2f);
    }
}
