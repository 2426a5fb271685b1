using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.Shapes;

namespace Hollowmere.Studio.Paint;

/// <summary>What lies about the West Gate, and the parish wall that runs away from us.</summary>
internal static class TownGate
{
    public static void List(Album album)
    {
        album.Add("gate_bar", Bar);
        album.Add("gate_bar_hot", () => HotBar(broken: false));
        album.Add("gate_bar_broken", () => HotBar(broken: true));
        album.Add("gatepost_scratched", Scratched);
        album.Add("wall_parish", SideWall);
    }

    /// <summary>The bar on its two trestles: the best thing Godrun ever made.</summary>
    private static Sprite Bar()
    {
        var p = new Picture(120, 40, 60, 30, 4);
        foreach (int x in (int[])[-34, 34]) { p.Rod(Wood, 3, 1.6f, 4, x - 7, 1, x, -15); p.Rod(Wood, 3.4f, 1.8f, 4, x + 7, 1, x, -15); }
        p.Part().Rod(Metal, 3.8f, 1.4f, 8, -50, -18, 50, -18);
        foreach (int x in (int[])[-44, -20, 4, 28]) p.Touch(1, 1.2f, x, -20, x + 12, -20);
        return p.Bake();
    }

    /// <summary>Across the anvil, white in the middle. It doesn't bend; in the end it breaks.</summary>
    private static Sprite HotBar(bool broken)
    {
        var p = new Picture(120, 40, 60, 30, 4);
        float drop = broken ? 7 : 0;
        foreach (int side in (int[])[-1, 1])
        {
            p.Part().Rod(Metal, 3.8f, 1.6f, 8, side * 52, -6, side * 20, -6 + drop * .5f);
            p.Part().Rod(Flame, 1.6f, 1.8f, 8, side * 22, -6 + drop * .5f, side * (broken ? 5 : 0), -6 + drop);
            p.Part().Rod(Flame, 4.2f, 1.5f, 8, side * 13, -6 + drop * .8f, side * (broken ? 6 : 0), -6 + drop);
        }
        return p.Bake();
    }

    /// <summary>Scratches, at the height of a child.</summary>
    private static Sprite Scratched()
    {
        var p = new Picture(36, 74, 18, 66, 3);
        p.Planks(Rect(-7, -56, 14, 57, 2), Wood, 3, 2);
        p.Part().Fill(Poly(-9, -55, 0, -62, 9, -55), Wood, 4.2f, 3);
        foreach (int x in (int[])[-4, -1, 2]) p.Line(Bone, 4, 1.1f, x, -27, x + 1, -14);
        p.Line(Bone, 4, 1.1f, -5, -19, 5, -23);
        p.Tufts(-10, 10, 2, 5, Grass, 2.8f, 6);
        return p.Bake();
    }

    /// <summary>The parish wall running away from us: its top seen from above, its end in front.</summary>
    private static Sprite SideWall()
    {
        const int length = 192;
        var p = new Picture(46, length + 60, 23, length + 50, 4);
        p.Masonry(Rect(-15, -length - 34, 30, length), Stone, 3.8f, 10, .45f, 1.3f);
        p.Touch(Rect(8, -length - 34, 7, length), -.8f);
        p.Part().Masonry(Rect(-15, -34, 30, 35), Stone, 2.8f, 7, .5f);
        p.Tufts(-16, 16, 3, 5, Grass, 2.8f, 6);
        return p.Bake();
    }
}
