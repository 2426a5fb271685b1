/*
 * Paints what stands or lies at a rock face: fallen rocks, a crane, a cart, rails and boulders.
 * List hands the album a painter for each name. Every painter makes its own Picture, lays shapes
 * down from back to front around a ground point at (0, 0), with y negative upwards, and returns
 * the baked sprite. Rockfall and Boulder get their stones from Rocks.Lump, so a change there shows
 * here too.
 */
using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.Shapes;

namespace Hollowmere.Studio.Paint;

/// <summary>What lies before rock faces.</summary>
internal static class Cliffs
{
    public static void List(Album album)
    {
        album.Add("rockfall", Rockfall);
        album.Add("quarry_crane", Crane);
        album.Add("mine_cart", Cart);
        album.Add("rails", Rails);
        album.Add("boulder", 2, Boulder);
    }

    private static Sprite Rockfall()
    {
        var p = new Picture(150, 92, 75, 78, 7);
        // An entry gives about the middle of a rock, but Lump wants the base line, hence half the
        // size is added to y: (-30, -34, 22) stands at y -23 with size 20.24.
        foreach (var (x, y, size) in ((float, float, float)[])[(-30, -34, 22), (22, -36, 24), (-4, -46, 20), (-50, -8, 20), (48, -8, 22), (-18, -14, 24), (18, -10, 25), (-36, 2, 12), (0, 3, 13), (36, 4, 11)])
            Rocks.Lump(p.Part(), x, y + size * .5f, size * .92f, p.Chance(.8f) ? Stone : Earth);
        p.Part().Rod(Wood, 3.6f, 1.8f, 6, -44, -38, -8, -16);
        p.Tufts(-66, 66, 7, 12, Grass, 2.8f, 6);
        return p.Bake();
    }

    private static void Stone3(Picture p, float x, float y, float size, Ramp ramp)
    {
        var body = p.Blob(x, y, size, size * .8f, .12f, 7);
        p.Form(body, ramp, 2.8f, size * .2f);
        p.Touch(-1, 1.2f, x - size * .2f, y - size * .2f, x + size * .1f, y + size * .4f);
    }

    private static Sprite Boulder(int seed)
    {
        var p = new Picture(100, 80, 50, 66, seed + 2);
        Rocks.Lump(p, 15, -8, 24, seed == 1 ? Stone : Ochre);
        Rocks.Lump(p.Part(), -16, 0, 18, Stone);
        Rocks.Lump(p.Part(), 30, 3, 9, Stone);
        // The patches are placed by hand on the two larger tops: the big lump peaks near -8 - 1.15
        // * 24 = -35.6, the second near -20.7. Move a lump and its patches have to move with it.
        foreach (var (x, y, wide) in ((float, float, float)[])[(8, -34, 8), (15, -33, 7), (21, -30, 5), (-22, -19, 5), (-16, -19, 5)]) p.Fill(p.Blob(x, y, wide, p.R(2, 3.6f), .25f), Leaf, 3, 2, 0);
        p.Tufts(-34, 42, 5, 12, Grass, 2.4f, 6);
        return p.Bake();
    }

    /// <summary>A treadwheel and a beam from which a block still hangs.</summary>
    private static Sprite Crane()
    {
        var p = new Picture(170, 170, 76, 156, 5);
        foreach (int x in (int[])[-44, 4]) p.Rod(Wood, 3.2f, 1.6f, 6, x, 0, -20, -96);
        p.Part().Rod(Wood, 4, 2, 7, -20, 2, -20, -112);
        p.Part().Rod(Wood, 4, 2, 6, -42, -88, 74, -146);
        p.Rod(Wood, 3, 1.6f, 4, -18, -70, 28, -120);
        p.Line(Bone, 3.4f, 1.4f, 72, -144, 72, -62);
        // The block spans x 58 to 86, so its middle hangs under the rope at 72, which starts where
        // the beam passes. Beam, rope, block and sling share these numbers and must shift
        // together.
        p.Part().Fill(Rect(58, -58, 28, 22, 2), Bone, 4, 2.8f);
        p.Fill(Rect(58, -58, 26, 6, 2), Bone, 4.8f);
        p.Line(Bone, 2.4f, 1.4f, 60, -58, 72, -66, 84, -58);
        p.Part().Line(Oval(-22, -34, 28, 28), Wood, 3.4f, 5);
        // A stroke runs right through the hub, so four of them at 45 degree steps make eight
        // spokes; 27 keeps their ends inside the rim of 28.
        for (int i = 0; i < 4; i++) { float a = i * MathF.PI / 4, dx = MathF.Cos(a) * 27, dy = MathF.Sin(a) * 27; p.Line(Wood, 2.6f, 2.4f, -22 - dx, -34 - dy, -22 + dx, -34 + dy); }
        p.Part().Ball(-22, -34, 5, 5, Metal, 3.6f, 1.6f);
        p.Tufts(-52, 12, 4, 9, Grass, 2.8f, 6);
        return p.Bake();
    }

    private static Sprite Rails()
    {
        var p = new Picture(60, 206, 30, 200, 3);
        for (int y = -190; y <= 0; y += 12) p.Rod(Wood, 2.6f, 1.6f, 4, p.R(-19, -16), y, p.R(16, 19), y + p.R(-1, 1));
        p.Part();
        foreach (int x in (int[])[-11, 11]) p.Rod(Metal, 3.6f, 1.8f, 2.6f, x, -196, x, 2);
        return p.Bake();
    }

    private static Sprite Cart()
    {
        var p = new Picture(66, 56, 33, 46, 3);
        p.Clods(1, 0, 0, 0, 0);
        // The load is painted before the box, whose front begins at y -26 and hides the undersides
        // of the lower stones.
        for (int i = 0; i < 6; i++) Stone3(p.Part(), -16 + i * 6.5f, -27 - i % 2 * 4, 6, i % 2 == 0 ? Earth : Stone);
        p.Part().Planks(Poly(-24, -26, 24, -26, 19, -8, -19, -8), Wood, 3.2f, 2, false);
        p.Line(Metal, 2.4f, 2, -23, -25, 23, -25);
        foreach (int x in (int[])[-12, 12]) { p.Part().Ball(x, -5, 6, 6, Metal, 3.4f, 1.4f); p.Dot(x - 1, -6, 2, 2, Metal, 4); }
        return p.Bake();
    }
}
