using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.Shapes;

namespace Hollowmere.Studio.Paint;

/// <summary>The West Gate: two towers with the road between them, and the parish wall that runs away from us.</summary>
internal static class TownGate
{
    public static void List(Album album)
    {
        album.Add("gate_tower_north", () => Tower(true));
        album.Add("gate_tower_south", () => Tower(false));
        album.Add("gate_leaf", Leaf);
        album.Add("gate_bar", Bar);
        album.Add("gate_bar_hot", () => HotBar(broken: false));
        album.Add("gate_bar_broken", () => HotBar(broken: true));
        album.Add("gatepost_scratched", Scratched);
        album.Add("wall_parish", () => SideWall(4));
        album.Add("wall_parish_short", () => SideWall(2));
        album.Add("wall_parish_stub", () => SideWall(1));
    }

    /// <param name="plastered">Its front was smoothed over in a hurry: forty-two nail holes run along it.</param>
    private static Sprite Tower(bool plastered)
    {
        var p = new Picture(150, 190, 75, 176, plastered ? 3 : 7);
        p.Masonry(Rect(-50, -112, 100, 114), Stone, 2.9f, 9, .5f);
        p.Touch(Rect(26, -112, 24, 114), -.8f);
        p.Part().Masonry(Rect(-56, -124, 112, 14, 1), Stone, 3.8f, 9);
        for (int x = -56; x < 56; x += 24) p.Part().Masonry(Rect(x, -136, 15, 14, 1), Stone, 3.7f, 8);
        p.Part().Fill(Arch(0, -66, 9, 26), Coal, .8f);
        if (plastered)
        {
            p.Part().Fill(Poly(-46, -44, -20, -47, 8, -45, 30, -48, 47, -45, 46, -28, 22, -25, -8, -27, -30, -24, -47, -27), Bone, 4.4f, 3.4f);
            p.Touch(p.Blob(-20, -31, 14, 4, .3f), -.7f);
            for (int i = 0; i < 42; i++) p.Dot(-42 + i * 2, -36 + (i % 7 == 3 ? 1 : 0), 1, 1, Bone, 1);
        }
        else
        {
            p.Part().Foliage(Palette.Leaf, 2, (42, -8, 9), (46, -20, 8), (40, -30, 7), (47, -42, 7), (41, -54, 6), (46, -66, 5));
            p.Part().Fill(Rect(-30, -44, 26, 24, 1), Wood, 3, 2);          // the toll board, scraped clean
            p.Touch(-.8f, 1, -27, -38, -8, -38);
            p.Touch(-.8f, 1, -27, -32, -12, -32);
        }
        p.Tufts(-50, 50, 4, 14, Grass, 2.8f, 7);
        return p.Bake();
    }

    /// <summary>One wing of the gate, swung back against the wall.</summary>
    private static Sprite Leaf()
    {
        var p = new Picture(90, 96, 45, 86, 4);
        p.Planks(Rect(-36, -76, 72, 76, 1), Wood, 2.6f, 8);
        foreach (int y in (int[])[-66, -40, -14])
        {
            p.Part().Line(Metal, 1.4f, 5, -35, y, 30, y);
            for (int x = -32; x < 30; x += 10) p.Dot(x, y - 1, 2, 2, Metal, 4);
        }
        foreach (int x in (int[])[-22, 18]) p.Part().Fill(Rect(x, -56, 7, 10, 1), Metal, 3, 1.4f);      // hooks for the bar
        return p.Bake();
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
    private static Sprite SideWall(int tiles)
    {
        int length = tiles * 48;
        var p = new Picture(46, length + 60, 23, length + 50, tiles);
        p.Masonry(Rect(-15, -length - 34, 30, length), Stone, 3.8f, 10, .45f, 1.3f);
        p.Touch(Rect(8, -length - 34, 7, length), -.8f);
        p.Part().Masonry(Rect(-15, -34, 30, 35), Stone, 2.8f, 7, .5f);
        p.Tufts(-16, 16, 3, 5, Grass, 2.8f, 6);
        return p.Bake();
    }
}
