using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.Shapes;

namespace Hollowmere.Studio.Paint;

/// <summary>Signs that stand in a line of text, as high as its capitals and a little more. "(hp)" in a text shows "t_hp".</summary>
internal static class Tokens
{
    private const int Size = 11;

    public static void List(Album album)
    {
        foreach (var (name, ramp) in ((string, Ramp)[])[("r", Red), ("g", Green), ("b", Slate), ("v", Plum)]) Add(album, name, p => Gem(p, ramp));
        foreach (var (name, ramp) in ((string, Ramp)[])[("gld", Gold), ("slv", Metal), ("brz", Orange)]) Add(album, name, p => Coin(p, ramp));
        Add(album, "hp", p => { p.Fill("M0 4.6 Q-5 1 -5 -1.6 Q-5 -4.4 -2.6 -4.4 Q-.6 -4.4 0 -2.4 Q.6 -4.4 2.6 -4.4 Q5 -4.4 5 -1.6 Q5 1 0 4.6Z", Red, 3, 2); p.Dot(-3, -3, 2, 1, Red, 5); });
        Add(album, "lock", p => Padlock(p, Gold, 0));
        Add(album, "lock_open", p => Padlock(p, Leaf, 3));
        Add(album, "positive", p => Face(p, Gold, "M-2.6 .6 Q0 3.6 2.6 .6 L2.2 2 Q0 4 -2.2 2Z"));
        Add(album, "negative", p => Face(p, Slate, "M-2.6 3 Q0 0 2.6 3 L2.2 1.4 Q0 -.6 -2.2 1.4Z"));
        Add(album, "en", p => { p.Push(0, 0, -16); p.Round(Rect(-5, -2.8f, 10, 5.6f, 2.6f), Gold, 4.6f, 2); foreach (float x in (float[])[-2, 1]) p.Line(Bone, 5, 1.2f, x, 1, x + 1, -1.6f); p.Pop(); });
        Add(album, "fire", p => { p.Fill("M0 5 Q-5 4 -4 0 Q-3 -2 -2.4 -3 Q-1.6 -1 -.6 -1.6 Q-1 -4 1 -5.4 Q1 -3 3 -1 Q5.4 3 0 5Z", Orange, 3.6f, 2.6f); p.Fill("M0 4.4 Q-2.4 3.4 -1 1 Q0 0 .6 -1 Q3 2.6 0 4.4Z", Gold, 5); });
        Add(album, "sn", p => { p.Fill(Rect(-1.5f, -.5f, 3, 5.5f), Bone, 4.6f, 3); p.Fill("M0 -5 Q2.4 -2.4 0 -.8 Q-2.4 -2.4 0 -5Z", Plum, 5, 4); });
        Add(album, "hand", p => { foreach (int x in (int[])[-3, -1, 1]) p.Line(Skin, 4, 1.5f, x, 1, x, -4); p.Line(Skin, 4, 1.7f, 2, 2, 4.4f, -.6f); p.Fill(Rect(-4, -.5f, 6.6f, 5.4f, 2), Skin, 4, 3); });
        Add(album, "view", p => { p.Fill("M-5.4 0 Q0 -6 5.4 0 Q0 6 -5.4 0Z", Bone, 5); p.Fill(Oval(0, 0, 2.2f, 2.2f), Slate, 2); p.Dot(-1, -1, 1, 1, Bone, 5); });
        Add(album, "missing", p => { p.Line(Red, 3.6f, 2, -3.4f, -3.4f, 3.4f, 3.4f); p.Line(Red, 3.6f, 2, 3.4f, -3.4f, -3.4f, 3.4f); });
        Add(album, "quest", p => { p.Fill("M-2.4 -5 L2.4 -5 L1.4 1 L-1.4 1Z", Gold, 4.6f, 3.4f); p.Fill(Rect(-1.6f, 2.4f, 3.2f, 2.8f, 1), Gold, 4); });
        // Marks the errand that the arrow follows; another arrow would seem to point south.
        Add(album, "arrow", p => { p.Fill(Rect(-3.6f, -5, 1.8f, 10.4f), Wood, 4, 2.6f); p.Fill(Rect(-1.8f, -4.8f, 7, 5.6f), Gold, 4.8f, 3.4f); });
        Add(album, "skull", p => Skull(p, Bone));
        Add(album, "rskull", p => Skull(p, Red));
        Add(album, "speed", p => { p.Fill("M-4 -4 L-.4 -4 L-.4 1 L4.4 1.6 Q5 4.4 3 4.4 L-4 4.4Z", Wood, 3.6f, 2.4f); p.Fill("M-4.8 -3 L-1.6 -3 L-4.8 .5Z", Bone, 5); });
        Add(album, "obedience", p => { p.Line(Oval(-1.8f, -1.8f, 2.3f, 2.3f), Metal, 4, 1.5f); p.Part().Line(Oval(1.8f, 1.8f, 2.3f, 2.3f), Metal, 3, 1.5f); });
        Add(album, "time", p => { p.Fill("M-3.6 -4.6 L3.6 -4.6 L.8 0 L3.6 4.6 L-3.6 4.6 L-.8 0Z", Bone, 4); p.Fill("M-2.4 4 L0 1 L2.4 4Z M-1.6 -2.6 L1.6 -2.6 L0 0Z", Gold, 3); p.Line(Wood, 3, 1.3f, -4, -4.6f, 4, -4.6f); p.Line(Wood, 3, 1.3f, -4, 4.4f, 4, 4.4f); });
        Add(album, "faith", p => { p.Fill(Rect(-1, -5, 2, 10), Gold, 4.4f, 3, 0); p.Fill(Rect(-3.6f, -2.6f, 7, 2), Gold, 4.4f, 3.4f, 0); });
        Add(album, "gratitude", p => { foreach (int angle in (int[])[0, 72, 144, 216, 288]) { p.Push(0, 0, angle); p.Fill(Oval(0, -2.8f, 1.7f, 2), Plum, 4.2f, 3.4f); p.Pop(); } p.Dot(-1, -1, 2, 2, Gold, 4); });
        Add(album, "powder", p => { p.Fill("M-5 4.4 Q-3 2 -1.6 -2 Q0 -4.6 1.6 -2 Q3 2 5 4.4Z", Green, 4.8f, 3); p.Dot(-1, -1, 1, 1, Green, 5); p.Dot(1, 2, 1, 1, Green, 2); });
        Add(album, "tincture", p => { p.Fill("M0 -5.4 Q3.8 0 3.6 2 Q3 5 0 5 Q-3 5 -3.6 2 Q-3.8 0 0 -5.4Z", Gold, 4.4f, 3); p.Dot(-2, 1, 1, 2, Gold, 5); });
        Add(album, "essence", p => { p.Fill(Rect(-1.5f, -3.5f, 3, 4), Bone, 5); p.Fill(Oval(0, 1.8f, 3.8f, 3.2f), Plum, 5, 3.6f); p.Dot(-1, -5, 3, 2, Wood, 4); p.Dot(-2, 1, 1, 1, Bone, 5); });

        for (int stars = 1; stars <= 3; stars++)
        {
            int n = stars;
            album.Add($"item_star_{n}", () => Stars(n));
        }
    }

    public static void Add(Album album, string name, Action<Picture> draw) => album.Add("t_" + name, () =>
    {
        var p = new Picture(Size + 2, Size + 2, Size / 2 + 1, Size / 2 + 1);
        p.Push(.5f, .5f);
        draw(p);
        p.Pop();
        return p.Bake(inner: false);
    });

    private static void Gem(Picture p, Ramp ramp)
    {
        p.Fill("M0 -5 L4 -1 L0 5 L-4 -1Z", ramp, 2.6f);
        p.Fill("M0 -5 L0 5 L-4 -1Z", ramp, 3.6f);
        p.Dot(-2, -2, 1, 2, ramp, 5);
    }

    private static void Coin(Picture p, Ramp ramp)
    {
        p.Fill(Oval(0, 0, 4.5f, 4.5f), ramp, 2);
        p.Fill(Oval(-.3f, -.4f, 3.8f, 3.8f), ramp, 4);
        p.Dot(0, -2, 1, 4, ramp, 2);
        p.Dot(-3, -2, 1, 2, ramp, 5);
    }

    private static void Skull(Picture p, Ramp ramp)
    {
        p.Fill("M-4.5 -.5 Q-4.6 -5 0 -5 Q4.6 -5 4.5 -.5 Q4 1.6 2.6 2 L2.6 4.6 L-2.6 4.6 L-2.6 2 Q-4 1.6 -4.5 -.5Z", ramp, 4.6f, 3.2f);
        p.Dot(-3, -1, 2, 2, ramp, 0);
        p.Dot(1, -1, 2, 2, ramp, 0);
        p.Dot(-1, 3, 1, 2, ramp, 1);
        p.Dot(1, 3, 1, 2, ramp, 1);
    }

    /// <summary>Quality of an item: bronze, silver, gold.</summary>
    private static Sprite Stars(int n)
    {
        var ramp = n switch { 1 => Orange, 2 => Metal, _ => Gold };
        var p = new Picture(n * 7 + 3, 10, 0, 5);
        for (int i = 0; i < n; i++)
        {
            p.Push(4.5f + i * 7, .5f);
            p.Part().Fill("M0 -4 L1.2 -1.4 L4 -1 L2 1 L2.6 3.6 L0 2.4 L-2.6 3.6 L-2 1 L-4 -1 L-1.2 -1.4Z", ramp, 4.6f, 3.4f);
            p.Pop();
        }
        return p.Bake(inner: false);
    }

    /// <summary>Its bow is swung aside when it is open. That alone is easily overlooked, so it also has another colour.</summary>
    private static void Padlock(Picture p, Ramp body, int aside)
    {
        p.Line(Metal, 4, 1.4f, -2.2f + aside, 0, -2.2f + aside, -3.4f, 2.2f + aside, -3.4f, 2.2f + aside, 0);
        p.Fill(Rect(-3.5f, -1, 7, 5.5f), body, 4, 3);
        p.Dot(0, 1, 1, 2, Wood, 0);
    }

    /// <summary>How somebody has taken it.</summary>
    private static void Face(Picture p, Ramp ramp, string mouth)
    {
        p.Fill("M0 -5 Q5 -5 5 0 Q5 5 0 5 Q-5 5 -5 0 Q-5 -5 0 -5Z", ramp, 4, 3);
        p.Dot(-2, -2, 1, 2, Wood, 0);
        p.Dot(1, -2, 1, 2, Wood, 0);
        p.Fill(mouth, Wood, 0);
    }
}
