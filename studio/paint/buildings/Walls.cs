/*
 * Paints the field-stone walls and the graveyard gate; List enters each under a name as a lambda,
 * so nothing is drawn until that lambda is called. A painter makes a Picture, lays shapes from
 * back to front and ends with Bake, which disposes the canvas, so no drawing may follow it. Both
 * gates share one painter for the pillars and differ only in the leaf method passed in.
 */
using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.Shapes;

namespace Hollowmere.Studio.Paint;

internal static class Walls
{
    public static void List(Album album)
    {
        album.Add("wall_stone_short", () => FieldStone(48, 3));
        album.Add("wall_stone_middle", () => FieldStone(96, 1));
        album.Add("wall_stone_long", () => FieldStone(192, 2));
        album.Add("gate_graveyard", () => Gate(ClosedLeaf));
        album.Add("gate_graveyard_open", () => Gate(OpenLeaf));
    }

    /// <summary>Field-stone wall: the top seen from above, the front below it. It stands on its left end.</summary>
    private static Sprite FieldStone(int width, int seed)
    {
        var p = new Picture(width + 8, 40, 4, 34, seed);
        p.Masonry(Rect(0, -16, width, 16), Stone, 2.8f, 5.4f, .6f, 1.4f);
        p.Part().Masonry(Rect(-1, -25, width + 2, 9, 2), Stone, 4, 9, .4f, 1.5f);
        p.Part();
        // Whole division gives no bush for width 48, one for 96 and three for 192.
        for (int i = 0; i < width / 60; i++)
        {
            float x = p.R(12, width - 24);
            p.Foliage(Leaf, 1.9f, (x, -21, 6), (x + 8, -20, 6), (x + 3, -14, 6), (x + 6, -8, 4));
        }
        p.Tufts(0, width, 2, width / 9, Grass, 2.8f, 6);
        return p.Bake();
    }

    private static Sprite Gate(Action<Picture> leaf)
    {
        var p = new Picture(80, 64, 40, 56, 3);
        // The leaf goes in before the pillars, which are later parts, so Bake darkens the leaf
        // where it touches them.
        leaf(p);
        foreach (int x in (int[])[-28, 28])
        {
            p.Part().Masonry(Rect(x - 7, -36, 14, 38), Stone, 3.3f, 7.5f);
            p.Part().Fill(Rect(x - 9, -42, 18, 7, 1), Stone, 4.8f, 3.2f);
            p.Ball(x, -46, 5, 5, Stone, 4.8f, 2);
        }
        p.Tufts(-36, -20, 3, 4, Grass, 3, 6);
        p.Tufts(20, 36, 3, 4, Grass, 3, 6);
        return p.Bake();
    }

    private static void ClosedLeaf(Picture p)
    {
        p.Planks(Rect(-22, -27, 44, 25), Wood, 3.2f, 7);
        p.Part().Planks(Rect(-23, -24, 46, 4), Wood, 4, 1, false);
        p.Planks(Rect(-23, -9, 46, 4), Wood, 3.8f, 1, false);
        p.Line(Wood, 3.5f, 3, -20, -8, 20, -21);
        // Dots are placed pixels: clean-up and inner shadows leave them as they are.
        p.Dot(-2, -17, 4, 3, Metal, 2);
        p.Dot(-2, -17, 2, 1, Metal, 4);
    }

    /// <summary>Swung away from us, so only its narrow side shows.</summary>
    private static void OpenLeaf(Picture p)
    {
        p.Fill(Poly(-21, -27, -13, -38, -13, -14, -21, -2), Wood, 2.6f);
        p.Line(Wood, 1.6f, 1, -17, -32, -17, -8);
        // Both battens rise 11 over 8 pixels, the slant of the leaf's upper edge.
        p.Part().Line(Wood, 3.6f, 3, -21, -22, -13, -33);
        p.Line(Wood, 3.6f, 3, -21, -7, -13, -18);
    }
}
