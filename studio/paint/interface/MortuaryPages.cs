using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.Shapes;

namespace Hollowmere.Studio.Paint;

/// <summary>Where the dead lie in windows: on the slab and under the churchyard, with a guest, with a household and with nobody.</summary>
internal static class MortuaryPages
{
    public static void List(Album album)
    {
        album.Add("slab", () => Slab(p => p.Part().Form(Rect(70, 34, 38, 22, 2), Bone, 4, 3)));
        album.Add("slab_guest", () => Slab(GuestOnSlab));
        album.Add("hook", Hook);
        album.Add("below", () => Below(null));
        album.Add("below_guest", () => Below(GuestInCoffin));
        foreach (int heads in (int[])[4, 5, 6, 7, 8])
        {
            album.Add($"slab_bones_{heads}", () => Slab(p => BonesOnSlab(p, heads)));
            album.Add($"below_bones_{heads}", () => Below(p => BonesInCoffin(p, heads)));
        }
    }

    /// <summary>A hook by the porter's door, for a hat that isn't there.</summary>
    private static Sprite Hook()
    {
        var p = new Picture(40, 34, 20, 17, 3);
        p.Part().Form(Rect(-17, -12, 34, 9, 2), Wood, 3, 4);
        foreach (int x in (int[])[-9, 9]) p.Part().Line($"M{x} -8 L{x} 4 Q{x + 1} 9 {x + 5} 8 L{x + 6} 4", Metal, 3.4f, 2);
        return p.Bake();
    }

    /// <summary>The ground cut open at dusk: turf, roots and stones, and a coffin without its near side.</summary>
    private static Sprite Below(Action<Picture>? dead)
    {
        const int w = 178, h = 92, turf = 20;
        var p = new Picture(w, h, 0, 0, 11);
        p.Fill(Rect(0, 0, w, turf + 4), Slate, 2.2f, 3.4f, 0, 1);
        foreach (var (x, size) in ((float, float)[])[(16, 9), (34, 6), (147, 7), (166, 10)]) p.Part().Fill(Rect(x - size / 2, turf - size, size, size + 4, size / 2), Slate, 1);    // stones of the neighbours
        p.Part().Fill(Rect(0, turf, w, h - turf), Earth, 2.6f, .9f, 0, 1);
        for (int i = 0; i < 44; i++) p.Fill(p.Blob(p.R(2, w - 2), p.R(turf + 7, h - 3), p.R(1, 3.4f), p.R(.8f, 2)), p.Chance(.3f) ? Stone : Earth, p.R(1, 2.8f));
        foreach (var (x, far) in ((float, float)[])[(12, 26), (28, 15), (58, 9), (124, 10), (152, 20), (169, 30)]) p.Line($"M{x} {turf} Q{x + 5} {turf + far / 2} {x - 2} {turf + far}", Wood, 2.9f, 1.1f);
        p.Part().Fill(Rect(0, turf, w, 5), Grass, 3, 1.8f, 0, 1);
        p.Tufts(1, w - 1, turf + 2, 40, Grass, 4, 5);
        p.Blossoms(5, 60, 118, turf - 1, turf + 2, Bone);
        if (dead is null) return p.Bake(outline: false).Bordered(2);

        p.Part().Form(Rect(23, 42, 132, 38, 3), Wood, 2.8f, 3);
        p.Fill(Rect(27, 46, 124, 30, 2), Coal, .9f, 1.5f, 0, 1);
        dead(p);
        return p.Bake(outline: false).Bordered(2);
    }

    private static void GuestInCoffin(Picture p)
    {
        p.Part().Form(Rect(30, 63, 31, 11, 4), Bone, 3.4f, 2);                                                  // pillow
        p.Part().Ball(47, 58, 9, 8.4f, Skin, 4, 2.3f);
        p.Fill("M38.4 62 Q36 48 48 48.8 Q43 53 43.5 64Z", Wood, 2.8f);
        p.Fill("M49 50.6 L51 48 L53 51.6Z", Skin, 4.4f);
        p.Touch(-1.6f, 1.1f, 50, 55, 50, 58);
        p.Part().Form("M56 63 Q66 55 84 58 Q112 60 132 61 L138 54 Q144 54 144 62 L145 74 L56 74Z", Bone, 3.8f, 3);
        foreach (var (x, y, x2, y2) in ((float, float, float, float)[])[(66, 62, 78, 70), (88, 62, 108, 69), (112, 64, 132, 68), (137, 58, 138, 68)]) p.Touch(-.8f, 1.2f, x, y, x2, y2);
        p.Part().Form("M74 58 Q82 53 90 57 Q86 62 76 61Z", Skin, 4, 1.4f);
        p.Part().Line(Green, 3, 1, 86, 57, 97, 50); p.Ball(98, 49.6f, 2.4f, 2.2f, Red, 4, 2.6f);                // somebody thought of a flower
    }

    /// <summary>Side by side under one sheet, large and small, as they used to sleep.</summary>
    private static void BonesInCoffin(Picture p, int heads)
    {
        p.Part().Form(Rect(30, 57, 118, 14, 5), Bone, 2.4f, 2);
        Household(p, heads, 66);
        p.Part().Form("M29 67 Q58 63 89 66 Q120 63 149 67 L149 75 L29 75Z", Bone, 3.8f, 2.4f);
        foreach (int x in (int[])[44, 72, 104, 128]) p.Touch(-.8f, 1.2f, x, 68, x + 8, 72);
        p.Part().Line(Green, 3, 1, 82, 72, 93, 69); p.Ball(95, 68.6f, 2.4f, 2.2f, Red, 4, 2.6f);
    }

    /// <summary>Laid out on the linen that they came in, and sorted as well as anybody can.</summary>
    private static void BonesOnSlab(Picture p, int heads)
    {
        p.Part().Form("M24 25 Q90 22 154 25 L156 68 Q90 71 22 68Z", Slate, 2.6f, 2);
        Household(p, heads, 47);
        for (int i = 0; i < heads; i++)
        {
            p.Push(InRow(i, heads), 58, 62 + i % 2 * 12, .75f, .75f);
            BodyIcons.LongBone(p.Part());
            p.Pop();
        }
    }

    /// <summary>Skulls in a row, their chins on one line. Every third is a child's.</summary>
    private static void Household(Picture p, int heads, float chins)
    {
        for (int i = 0; i < heads; i++)
        {
            float size = (i % 3 == 2 ? .72f : 1 - i % 3 * .08f) * MathF.Min(1, 6.6f / heads);
            p.Push(InRow(i, heads), chins - 9 * size, i % 2 * 12 - 6, size, size);
            BodyIcons.Skull(p.Part(), Bone);
            p.Pop();
        }
    }

    private static float InRow(int place, int of) => 89 + (place - (of - 1) / 2f) * MathF.Min(22, 116f / of);

    /// <summary>Seen from above, in the light of one candle. Everybody who lies here is covered, and everybody looks asleep.</summary>
    private static Sprite Slab(Action<Picture> load)
    {
        const int w = 178, h = 92;
        var p = new Picture(w, h, 0, 0, 5);
        p.Fill(Rect(0, 0, w, h), Slate, 1);
        p.Masonry(Rect(1, 1, w - 2, h - 2), Slate, 2, 12, .3f, 1);
        p.Part().Masonry(Rect(10, 16, 158, 62, 3), Stone, 3.7f, 64, .1f);
        p.Touch(Rect(14, 20, 150, 54, 3), -.8f, 1.6f);
        p.Part().Fill(Rect(10, 76, 158, 6, 1), Stone, 2);
        foreach (int x in (int[])[20, 88, 156]) p.Fill(Oval(x, 71, 2, 1.4f), Coal, 0);
        load(p);
        // what is needed, laid out straight
        p.Part().Fill(Rect(96, 4, 62, 9, 1), Wood, 2.6f);
        for (int i = 0; i < 4; i++) { float x = 104 + i * 14; p.Part().Line(Metal, 4.4f, 1.8f, x, 8.4f, x + 8, 8.4f); if (i % 2 == 0) p.Line(Wood, 3, 2.2f, x - 2, 8.4f, x + 2, 8.4f); }
        p.Part().Fill(Oval(24, 10, 7, 3), Metal, 3.4f); p.Fill(Rect(22, 6, 4, 5), Bone, 4.8f, 3.4f); p.Part().Fill("M24 0 Q27 4 24 7 Q21 4 24 0Z", Flame, 4.4f);
        return p.Bake(outline: false).Bordered(2);
    }

    private static void GuestOnSlab(Picture p)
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
}
