using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.Shapes;

namespace Hollowmere.Studio.Paint;

/// <summary>What stands about in a yard.</summary>
static class Yard
{
    public static void List(Album album)
    {
        album.Add("barrel", Barrel);
        album.Add("lantern_post", LanternPost);
        album.Add("grave_candle", Candle);
        album.Add("cart_coffin", Cart);
    }

    static Sprite Barrel()
    {
        var p = new Picture(34, 44, 17, 38, 2);
        var body = Svg("M-10 -27 Q-14 -14 -10 -1 Q0 4 10 -1 Q14 -14 10 -27Z");
        p.Planks(body, Wood, 3.3f, 5);
        p.Clip(body);
        p.Touch(Svg("M4 -30 L16 -30 L16 5 L3 5 Q8 -14 4 -30Z"), -1);
        p.Touch(Svg("M-8 -30 L-5 -30 Q-9 -14 -5 5 L-8 5Z"), .8f);
        foreach (int y in (int[])[-21, -5])
        {
            p.Line($"M-14 {y} Q0 {y + 5} 14 {y}", Metal, 1.6f, 2.6f);
            p.Line($"M-12 {y} Q-6 {y + 2} -1 {y + 2}", Metal, 3.4f, 1.2f);
        }
        p.Pop();
        p.Part().Fill(Oval(0, -27.5f, 10.5f, 4.6f), Wood, 4.4f, 3.4f);
        p.Fill(Oval(0, -27, 8, 3), Slate, 1.6f, 3);
        p.Line(Slate, 4.4f, 1, -4, -27.5f, 0, -27.5f);
        return p.Bake();
    }

    static Sprite LanternPost()
    {
        var p = new Picture(40, 84, 14, 78, 4);
        p.Rod(Wood, 4, 2, 4, 0, -1, 0, -70);
        p.Rod(Wood, 4, 2.4f, 3, -3, -64, 14, -64);
        p.Rod(Wood, 3.4f, 2, 2.4f, 1, -54, 9, -63);
        p.Fill(p.Blob(0, 0, 6, 3), Stone, 3.6f, 2);
        p.Line(Metal, 1, 1, 13.5f, -63, 13.5f, -58);
        p.Part().Fill("M8 -51 Q9 -57 13.5 -58 Q18 -57 19 -51Z", Metal, 3.4f, 1.4f);
        p.Fill(Rect(9, -51, 9, 11), Flame, 3.2f);
        p.Ball(13.5f, -45, 3, 4.5f, Flame, 5, 4.4f);
        p.Dot(9, -51, 1, 11, Metal, 1);
        p.Dot(17, -51, 1, 11, Metal, 1);
        p.Fill(Rect(8, -41, 11, 3, 1), Metal, 3, 1.4f);
        return p.Bake();
    }

    static Sprite Candle()
    {
        var p = new Picture(12, 18, 6, 15);
        p.Fill(Rect(-2, -6, 4, 6), Bone, 5, 3);
        p.Fill("M0 -13 Q4 -8 0 -6 Q-4 -8 0 -13Z", Flame, 3);
        p.Dot(-1, -9, 2, 2, Flame, 5);
        return p.Bake();
    }

    /// <summary>A hand cart, loaded with an order from the carpenter.</summary>
    static Sprite Cart()
    {
        var p = new Picture(116, 70, 52, 60, 8);
        p.Rod(Wood, 3.6f, 2, 3, 26, -17, 56, -8);
        p.Rod(Wood, 4, 2.4f, 3, 26, -13, 58, -3);
        p.Rod(Wood, 2.6f, 1.4f, 3, 24, -12, 24, 0);
        p.Part().Planks(Rect(-40, -36, 68, 17), Wood, 2.2f, 3, false);
        Coffin(p);
        p.Part().Planks(Rect(-42, -24, 72, 13), Wood, 3.5f, 2, false);
        foreach (int x in (int[])[-42, -8, 26]) p.Part().Planks(Rect(x, -27, 4, 17), Wood, 4, 1);
        Wheel(p, -12, -11, 13);
        return p.Bake();
    }

    /// <summary>A hexagonal lid with its side below it.</summary>
    static void Coffin(Picture p)
    {
        p.Part().Fill("M-36 -33 L-20 -27 L31 -31 L31 -20 L-36 -20Z", Gold, 1.8f);
        var lid = Svg("M-36 -42 L-20 -48 L31 -44 L31 -33 L-20 -28 L-36 -34Z");
        p.Part().Fill(lid, Gold, 3.2f);
        p.Clip(lid);
        p.Touch(lid, .9f, 2.4f);
        p.Pop();
        p.Line(Wood, 1.6f, 1.8f, -22, -38, 4, -38);
        p.Line(Wood, 1.6f, 1.8f, -14, -43, -14, -33);
    }

    public static void Wheel(Picture p, float x, float y, float radius)
    {
        p.Part().Fill(Oval(x, y, radius, radius), Wood, 1);
        p.Part();
        for (int i = 0; i < 4; i++)
        {
            float angle = .3f + i * MathF.PI / 4, dx = MathF.Cos(angle) * (radius - 3), dy = MathF.Sin(angle) * (radius - 3);
            p.Line(Wood, 3.6f, 2, x - dx, y - dy, x + dx, y + dy);
        }
        p.Line(Oval(x, y, radius - 2, radius - 2), Wood, 2.6f, 3.6f);
        float rim = radius - 1.4f;
        p.Line($"M{x - rim} {y} A{rim} {rim} 0 0 1 {x + rim * .25f} {y - rim * .97f}", Wood, 4.4f, 1.6f);
        p.Ball(x, y, 3, 3, Metal, 4, 2);
    }
}
