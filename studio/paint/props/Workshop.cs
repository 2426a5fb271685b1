using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.Shapes;

namespace Hollowmere.Studio.Paint;

/// <summary>Places where things are made.</summary>
static class Workshop
{
    public static void List(Album album)
    {
        album.Add("workbench", Workbench);
        album.Add("chopping_block", ChoppingBlock);
    }

    static Sprite Workbench()
    {
        var p = new Picture(86, 60, 43, 50, 6);
        foreach (int x in (int[])[-33, 29]) p.Planks(Rect(x, -18, 6, 19), Wood, 2.4f, 1);
        p.Planks(Rect(-30, -9, 60, 4), Wood, 2, 1, false);
        p.Part().Fill(Rect(-37, -21, 74, 5), Wood, 2.2f);
        p.Planks(Rect(-37, -38, 74, 18), Wood, 3.9f, 3, false);
        // saw, a plank being cut, hammer, shavings, a rag over the edge
        p.Part().Fill(Poly(-32, -29, -12, -34, -12, -26, -32, -26), Metal, 4.4f, 3.4f);
        p.Part().Line("M-12 -33 L-7 -32 Q-5 -29 -8 -26 L-12 -26", Wood, 2, 2.4f);
        p.Part().Planks(Rect(4, -43, 30, 7), Gold, 3.8f, 1, false);
        p.Fill(Rect(4, -36, 30, 3), Wood, 3);
        p.Part().Rod(Wood, 3, 1.6f, 2.2f, 10, -25, 22, -29);
        p.Part().Fill(Rect(20, -33, 5, 8, 1), Metal, 4, 1.8f);
        foreach (var (x, y) in ((int, int)[])[(-22, -23), (-1, -36), (29, -25)]) p.Part().Line(Gold, 4.6f, 1.6f, x, y, x + 2, y - 1.5f, x + 4, y);
        p.Part().Form("M-27 -24 L-15 -24 L-14 -10 L-18 -12 L-22 -9 L-27 -12Z", Red, 3, 2);
        return p.Bake();
    }

    static Sprite ChoppingBlock()
    {
        var p = new Picture(44, 46, 22, 40, 3);
        p.Planks(Svg("M-10 -13 L-11 -2 Q-14 1 -16 2 Q0 6 15 2 Q11 -1 11 -3 L10 -13Z"), Wood, 2.6f, 6);
        p.Part().Fill(Oval(0, -13, 10.5f, 4.8f), Wood, 4.4f);
        p.Touch(Oval(0, -13, 6, 2.6f), -1, 1);
        p.Push(3, -22, 28);
        p.Part().Rod(Wood, 4, 2.4f, 2.6f, 0, 4, 0, -14);
        p.Part().Fill("M-3 2 L4 2 Q7 6 6 11 L-4 10Z", Metal, 4, 2.2f);
        p.Pop();
        p.Tufts(-15, 15, 4, 5, Grass, 3, 5);
        return p.Bake();
    }
}
