/*
 * Paints the autumn props: three turnip lanterns, three straw figures, a sheet ghost and a sheaf.
 * List registers them; Turnip and StrawMan serve three entries each, which differ in their
 * arguments alone. A painter makes a picture, draws upwards from a foot near y = 0, so that
 * heights are negative, and bakes at the end. Later shapes cover earlier ones, which makes the
 * order of the calls part of the drawing.
 */
using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.Shapes;

namespace Hollowmere.Studio.Paint;

/// <summary>What the parish puts out for two weeks in autumn: turnips that shine, and people of straw.</summary>
internal static class Autumn
{
    public static void List(Album album)
    {
        album.Add("turnip_grin", () => Turnip("M-6.5 -7 Q0 -4 6.5 -7 Q4 0 0 0 Q-4 0 -6.5 -7Z"));
        album.Add("turnip_worried", () => Turnip("M-5.5 -1.5 Q0 -9 5.5 -1.5 Q0 -4.6 -5.5 -1.5Z"));
        album.Add("turnip_singing", () => Turnip("M-3 -4 Q-3 -7 0 -7 Q3 -7 3 -4 Q3 -1 0 -1 Q-3 -1 -3 -4Z"));
        album.Add("straw_keeper", () => StrawMan(Slate, hat: true, held: "spade"));
        album.Add("straw_widow", () => StrawMan(Plum, hat: false, held: ""));
        album.Add("straw_reeve", () => StrawMan(Red, hat: true, held: "candle"));
        album.Add("sheet_ghost", Sheet);
        album.Add("autumn_sheaf", Sheaf);
    }

    /// <summary>A turnip with a face and a candle in it. The mouth says what it thinks of the season.</summary>
    private static Sprite Turnip(string mouth)
    {
        var p = new Picture(34, 38, 17, 32, 5);
        // Leaves come first so that the body hides their lower ends. The outer two lean by 5 and
        // end at -23 + 5 * .4 = -21, two lower than the middle one.
        foreach (var lean in (float[])[-5, 0, 5]) p.Part().Line(Leaf, 3.4f, 1.6f, 0, -16, lean, -23 + MathF.Abs(lean) * .4f);
        p.Part().Ball(0, -8, 10.5f, 9, Bone, 4.6f, 2.6f);
        p.Fill(Oval(0, -14, 8, 3.4f), Plum, 4, 2.8f);
        foreach (int x in (int[])[-4, 4]) p.Part().Fill(Poly(x - 2.8f, -8.4f, x, -13, x + 2.8f, -8.4f), Flame, 3.6f);
        // The path uses the body's own units. That body has its middle at (0, -8) and radii of
        // 10.5 and 9, and a new mouth has to stay within it to look cut out.
        p.Part().Fill(mouth, Flame, 3.8f);
        return p.Bake();
    }

    /// <summary>
    /// Without a hat the figure gets a hood that leaves the face open. held is compared with
    /// "spade" and "candle"; another word, or an empty one, draws nothing and raises no error.
    /// </summary>
    private static Sprite StrawMan(Ramp coat, bool hat, string held)
    {
        var p = new Picture(60, 72, 30, 65, 3);
        p.Rod(Wood, 3.4f, 2, 3, 0, 0, 0, -40);
        p.Rod(Wood, 3.4f, 2, 3, -19, -33, 19, -35);
        // Three straws leave each sleeve. Multiplying by 1.25 carries them outwards on both sides,
        // from 18 to 22.5 and from -18 to -22.5, and i spreads their ends to -36, -33 and -30.
        foreach (int x in (int[])[-18, 18]) for (int i = -1; i < 2; i++) p.Line(Gold, 3 + i, 1.2f, x, -34, x * 1.25f, -33 + i * 3);
        p.Part().Form("M-16 -37 L16 -38 L16 -30 L8 -29 L11 -9 L5 -12 L0 -8 L-5 -12 L-11 -9 L-8 -29 L-16 -30Z", coat, 3, 2.4f);
        for (int i = -2; i < 3; i++) p.Line(Gold, 3.4f, 1.2f, i * 4, -10, i * 4.6f, -4);
        p.Part().Ball(0, -45, 7.6f, 7, Bone, 4.6f, 2.8f);
        foreach (int x in (int[])[-4, 2]) p.Dot(x, -46, 2, 2, Flame, 2.4f);
        p.Dot(-2, -41, 5, 1, Flame, 2.2f);
        if (hat) p.Part().Fill("M-12 -49 Q0 -45 12 -49 L6 -51 L3 -60 L-6 -52Z", Wood, 3, 1.6f);
        else p.Part().Fill("M-9 -42 Q-10 -55 0 -55 Q10 -55 9 -42 Q6 -50 0 -50 Q-6 -50 -9 -42Z", Slate, 2.6f, 1.6f);
        // Held things stand near x = 22, where the straws of the right sleeve end, and come last
        // so that they lie over them.
        if (held == "spade")
        {
            p.Part().Line(Wood, 4, 1.8f, 22, -40, 22, -10);
            p.Part().Fill("M18 -11 L26 -11 L25 -1 L22 2 L19 -1Z", Metal, 4, 2.4f);
        }
        else if (held == "candle")
        {
            p.Part().Fill(Rect(20, -42, 3, 8), Bone, 4.6f, 3.4f);
            p.Part().Fill("M21.5 -48 Q24 -44.5 21.5 -42 Q19 -44.5 21.5 -48Z", Flame, 4.6f);
        }
        return p.Bake();
    }

    /// <summary>A bedsheet on a stick. Nobody has fallen for it yet, and every year somebody tries.</summary>
    private static Sprite Sheet()
    {
        var p = new Picture(40, 60, 20, 54, 4);
        p.Rod(Wood, 3, 2, 2.6f, 0, 0, 0, -20);
        // The stick ends at -20 and the hem hangs between -15 and -9, so the sheet hides the
        // stick's top and shows its foot.
        p.Part().Form("M0 -48 Q10 -47 10 -34 L14 -12 L9 -15 L5 -9 L0 -14 L-5 -9 L-9 -15 L-14 -12 L-10 -34 Q-10 -47 0 -48Z", Bone, 4.8f, 3);
        foreach (int x in (int[])[-4, 4]) p.Fill(Oval(x, -36, 1.8f, 2.6f), Slate, 1);
        p.Fill(Oval(0, -29, 2, 1.4f), Slate, 1);
        return p.Bake();
    }

    private static Sprite Sheaf()
    {
        var p = new Picture(52, 46, 26, 40, 4);
        // Eleven stalks fan out from feet 1.7 apart to heads 3 apart, and the outermost end at -30
        // + 5 * 1.4 = -23. i & 1 is 1 for negative odd numbers as well, so the tones alternate
        // between 3 and 3.8 on both sides; i % 2 would give -1 on the left.
        for (int i = -5; i < 6; i++) p.Part().Line(Gold, 3 + (i & 1) * .8f, 2, i * 1.7f, 0, i * 3, -30 + MathF.Abs(i) * 1.4f);
        p.Part().Fill(Rect(-9, -15, 18, 3, 1), Red, 3.4f, 2.6f);
        p.Part().Ball(13, -4, 6, 5, Orange, 4.4f, 2.6f);
        p.Part().Ball(-14, -3, 5, 4.2f, Bone, 4.4f, 2.8f);
        p.Part().Ball(4, -2.5f, 3.6f, 3.2f, Red, 4.2f, 2.6f);
        return p.Bake();
    }
}
