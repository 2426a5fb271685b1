/*
 * Builds icon names from two tables and pairs each with a painter: a row of potions gives one
 * flask, a row of stuffs gives a goo, a powder and a drop. Icons that fit neither table are added
 * one by one in List. The painters know nothing of names and take only a colour ramp. Flask and
 * Bottle can be called from other classes, and FoodIcons uses Bottle for wine and milk.
 */
using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.Shapes;

namespace Hollowmere.Studio.Paint;

/// <summary>Potions, and the stuffs they are brewed from.</summary>
internal static class Flasks
{
    /// <summary>
    /// The name is the tail of the icon's key, so "health" becomes "potion_health"; renaming a row
    /// renames the icon.
    /// </summary>
    private static readonly (string Name, Ramp Ramp)[] potions = [("health", Red), ("vigour", Gold), ("calm", Slate), ("strength", Orange), ("night", Plum), ("growth", Leaf)];
    /// <summary>
    /// One row makes three keys: "ash" gives goo_ash, powder_ash and drop_ash. Rows may share a
    /// ramp, as alcohol, diamond and silver do.
    /// </summary>
    private static readonly (string Name, Ramp Ramp)[] stuffs =
    [
        ("alcohol", Metal), ("ash", Stone), ("blood", Red), ("brown", Wood), ("d_blue", Slate), ("d_green", Leaf), ("d_violet", Plum), ("diamond", Metal), ("gold", Gold), ("graphite", Coal),
        ("green", Green), ("oil", Earth), ("red", Red), ("salt", Bone), ("silver", Metal), ("spice", Orange), ("violet", Plum), ("water", Water), ("white", Bone), ("yellow", Gold), ("yellow_electro", Flame),
    ];

    public static void List(Album album)
    {
        // The loop makes a new name and ramp on each turn, so every action keeps its own colour
        // even if it runs after the loop has ended.
        foreach (var (name, ramp) in potions) album.Icon("potion_" + name, p => Flask(p, ramp));
        album.Icon("potion_empty", p => Flask(p, null));
        foreach (var (name, ramp) in stuffs)
        {
            album.Icon("goo_" + name, p => Goo(p, ramp));
            album.Icon("powder_" + name, p => Powder(p, ramp));
            album.Icon("drop_" + name, p => Vial(p, ramp));
        }
        // Yarrow is only a powder here and honey only a drop, so neither belongs in the table,
        // which would make all three forms.
        album.Icon("powder_yarrow", p => Powder(p, Leaf));
        album.Icon("drop_honey", p => Vial(p, Gold));
        foreach (var (name, ramp) in ((string, Ramp)[])[("cedar", Leaf), ("salt", Bone), ("gold", Gold)]) album.Icon("balm_" + name, p =>
        {
            p.Round("M-10 1 L10 1 Q9 9 0 9 Q-9 9 -10 1Z", Clay, 4, 2);
            p.Part().Fill(Oval(0, 1, 10, 3.4f), Clay, 4.6f);
            p.Fill(Oval(0, 1.2f, 8, 2.4f), ramp, 3.4f);
            p.Part().Push(2, -4, 20);
            p.Fill("M0 6 Q-5 0 0 -8 Q5 0 0 6Z", ramp, 4.4f, 2.6f);
            p.Pop();
        });
        album.Icon("ink", p => { p.Round(Rect(-7, -2, 14, 11, 3), Slate, 3.4f, 1); p.Part().Fill(Rect(-3, -6, 6, 5), Slate, 4, 2); p.Part().Line("M0 -4 Q4 -9 9 -11", Bone, 5, 2.4f); });
    }

    /// <summary>A round flask with a cork.</summary>
    public static void Flask(Picture p, Ramp? content)
    {
        p.Round("M-2.5 -8 L2.5 -8 L2.5 -3 Q9 0 9 5 Q8 11 0 11 Q-8 11 -9 5 Q-9 0 -2.5 -3Z", Metal, 4.6f, 3);
        // Null stands for an empty flask: glass, cork and glint are still painted, but no liquid
        // or bubbles.
        if (content != null)
        {
            p.Fill("M-8 4 Q-4 2 0 4 Q4 6 8 4 Q8 10 0 10 Q-8 10 -8 4Z", content, 3.6f, 1.8f);
            p.Dot(-2, 7, 1, 1, content, 5);
            p.Dot(2, 6, 1, 1, content, 5);
        }
        p.Part().Fill(Rect(-2.5f, -11, 5, 4, 1), Wood, 4, 2.6f);
        p.Dot(-6, 1, 2, 2, Metal, 5);
    }

    /// <summary>
    /// The whole bottle takes the colour of its content, unlike Flask, where metal-toned glass
    /// surrounds the liquid.
    /// </summary>
    public static void Bottle(Picture p, Ramp content)
    {
        p.Round("M-2 -9 L2 -9 L2 -4 Q6 -2 6 2 L6 10 L-6 10 L-6 2 Q-6 -2 -2 -4Z", content, 4.4f, 1.8f);
        p.Fill(Rect(-5, 2, 10, 5), Bone, 4.4f, 3.6f);
        p.Part().Fill(Rect(-2, -12, 4, 4, 1), Wood, 4, 2.6f);
        p.Dot(-4, -1, 1, 2, content, 5);
    }

    private static void Vial(Picture p, Ramp content)
    {
        p.Push(0, 0, 18);
        p.Fill(Rect(-4, -8, 8, 18, 4), Metal, 4.4f, 3);
        // The liquid is half a vial high and narrower than the glass by 1 on each side, so the
        // glass stays visible around it.
        p.Fill("M-3 -1 L3 -1 L3 7 Q0 10 -3 7Z", content, 4, 2.2f);
        p.Part().Fill(Rect(-3, -11, 6, 4, 1), Wood, 4, 2.6f);
        p.Pop();
    }

    /// <summary>A heap on a scrap of paper.</summary>
    private static void Powder(Picture p, Ramp ramp)
    {
        p.Fill(Poly(-11, 5, -2, 0, 11, 4, 2, 10), Bone, 4.8f, 3.6f);
        var heap = Svg("M-7 5 Q-3 -5 0 -6 Q4 -4 7 5 Q0 8 -7 5Z");
        p.Part().Form(heap, ramp, 3.4f, 2.4f);
        // The clip keeps the clods inside the outline of the heap, so none land on the paper; the
        // Pop after them lifts it again.
        p.Clip(heap);
        p.Clods(8, -5, 5, -3, 5, 1.2f);
        p.Pop();
    }

    private static void Goo(Picture p, Ramp ramp)
    {
        p.Round("M0 -10 Q6 -3 7 3 Q7 10 0 10 Q-7 10 -7 3 Q-6 -3 0 -10Z", ramp, 4.2f, 1.8f);
        p.Dot(-4, 1, 2, 3, ramp, 5);
    }
}
