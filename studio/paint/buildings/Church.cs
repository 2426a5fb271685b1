/*
 * Paints the front of a church and two states of a roof tile. Front works from back to front:
 * nave, porch, rose window, then doorway, buttresses, cross and plants, so a changed order would
 * hide parts. The helpers share one Picture and its coordinates, where x 0 is the middle of the
 * front and y 0 the foot of the nave.
 */
using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.Shapes;

namespace Hollowmere.Studio.Paint;

internal static class Church
{
    public static void List(Album album)
    {
        album.AddLit("church_front", Front);
        album.Add("roof_tile", () => Tile(0));
        album.Add("roof_tile_broken", () => Tile(3));
    }

    /// <summary>One of the roof's, whole or in two halves so far apart.</summary>
    private static Sprite Tile(int gap)
    {
        var p = new Picture(28, 18, 14, 13, 4);
        // With gap 0 the halves share the jagged edge (1, -9), (-1, -5), (1, 0) and close up. With
        // gap 3 the left one moves 3 to the left, the right one 3 to the right and 3 down.
        p.Part().Fill(Poly(-8 - gap, -9, 1 - gap, -9, -1 - gap, -5, 1 - gap, 0, -8 - gap, 0), Slate, 4.2f, 2.6f);
        p.Part().Fill(Poly(1 + gap, -9 + gap, 8 + gap, -9 + gap, 8 + gap, -1 + gap, 1 + gap, gap, -1 + gap, -5 + gap), Slate, 3.8f, 2.6f);
        return p.Bake();
    }

    private static Sprite Front()
    {
        var p = new Picture(280, 200, 140, 186, 5);
        Nave(p);
        Porch(p);
        RoseWindow(p, 0, -98);
        p.Part().Fill(Arch(0, 6, 46, 70), Stone, 4.8f, 3, 1, .4f);
        // The doorway steps inwards: arches of 46, 39 and 32 are laid over each other, so a rim of
        // each stays visible around the door.
        p.Fill(Arch(0, 6, 39, 64), Stone, 2.2f, 1.2f);
        Parts.Door(p, Arch(0, 6, 32, 58), -15, 9, -8, -30);
        foreach (int x in (int[])[-49, 49]) Parts.Buttress(p, x, 7, 66);
        p.Part().Fill(Rect(-28, 3, 56, 6, 1), Stone, 4.6f, 4);
        p.Fill(Rect(-28, 8, 56, 4), Stone, 2.4f);
        // cross
        p.Part().Fill(Rect(-2, -172, 4, 21), Stone, 4.5f, 3);
        p.Fill(Rect(-7, -167, 14, 4), Stone, 4.8f, 3);
        // ivy and grass at the foot
        p.Part().Foliage(Leaf, 2, (104, -7, 10), (114, -10, 9), (108, -19, 9), (100, -28, 7), (113, -30, 8), (106, -39, 7), (115, -46, 6), (109, -52, 6), (116, -60, 5));
        p.Tufts(-124, -58, 2, 16, Grass, 2.8f, 7);
        p.Tufts(59, 120, 2, 16, Grass, 2.8f, 7);
        return p.Bake();
    }

    private static void Nave(Picture p)
    {
        p.Masonry(Rect(-120, -70, 240, 70), Stone, 2.9f, 8, .5f);
        p.Touch(Rect(-120, -70, 240, 9), -1.2f);
        // The slates reach down to y -64, over the top of the wall at -70, and stick out 7 on
        // either side as eaves.
        p.Part().Slates(Poly(-127, -64, -118, -128, 118, -128, 127, -64), Slate, 2.7f);
        p.Touch(Rect(-130, -67, 260, 3), -1);
        foreach (var (x, y, r) in ((int, int, int)[])[(-108, -70, 10), (-92, -67, 7), (66, -68, 9), (112, -84, 6), (98, -69, 12)])
            p.Fill(p.Blob(x, y, r, r * .4f, .3f), Leaf, 3, 2);
        p.Fill(Rect(-120, -132, 240, 6, 2), Stone, 4.2f, 2.6f, 0);
        foreach (int x in (int[])[-84, 84]) Parts.Lancet(p, x, -16, 15, 34);
        foreach (int x in (int[])[-115, 115]) Parts.Buttress(p, x, 1, 52);
    }

    /// <summary>The gable in front, its roof running back into that of the nave.</summary>
    private static void Porch(Picture p)
    {
        p.Part().Slates(Poly(-56, -84, 0, -152, 0, -164, -46, -106), Slate, 3.6f);
        p.Slates(Poly(56, -84, 0, -152, 0, -164, 46, -106), Slate, 2);
        // The wall goes down to y 6, below the foot of the nave at 0, which makes the porch stand
        // nearer. It is painted after the slates and covers what lies behind it.
        p.Part().Masonry(Poly(-47, 6, -47, -92, 0, -148, 47, -92, 47, 6), Stone, 3.4f, 8, .5f);
        p.Touch(Poly(-47, -92, 0, -148, 47, -92, 47, -83, 0, -138, -47, -83), -1);
        p.Part().Line("M-54 -85 L0 -151 L54 -85", Stone, 2.6f, 7);
        p.Line("M-54.5 -87 L0 -153 L54.5 -87", Stone, 4.7f, 3.4f);
    }

    private static void RoseWindow(Picture p, float x, float y)
    {
        p.Part().Ball(x, y, 18, 18, Stone, 5, 3.2f);
        p.Part().Ball(x, y, 14, 14, Flame, 4.6f, 2.4f);
        // Four lines through the middle, 45 degrees apart, make eight spokes. They are 14 long
        // each way, the radius of the glass, and the red ball painted last covers their crossing.
        for (int i = 0; i < 4; i++)
        {
            float angle = i * MathF.PI / 4, dx = MathF.Cos(angle) * 14, dy = MathF.Sin(angle) * 14;
            p.Line(Wood, 0, 1, x + .5f - dx, y + .5f - dy, x + .5f + dx, y + .5f + dy);
        }
        p.Line(Oval(x + .5f, y + .5f, 9, 9), Wood, 0, 1);
        p.Ball(x + .5f, y + .5f, 4.4f, 4.4f, Red, 4, 3);
    }
}
