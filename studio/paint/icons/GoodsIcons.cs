/*
 * Registers small drawings of goods with the album: List hands Icon a name and a drawing callback,
 * and Icon wraps that callback in two more, one for the inventory size and one for the smaller
 * picture on the ground. A callback therefore keeps no state between runs and draws around the
 * point 0, 0. Paint goes on from back to front, so the order of calls decides what hides what, and
 * a Push has to be closed by its Pop. Higher tones are lighter.
 */
using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.Shapes;

namespace Hollowmere.Studio.Paint;

static class GoodsIcons
{
    public static void List(Album album)
    {
        album.Icon("wooden_plank", p =>
        {
            p.Push(0, 0, -32);
            // The dark edge goes first. It reaches from y -1 to 6 and the boards from -5 to 3, so
            // 3 units stay visible below.
            p.Part().Fill(Rect(-11, -1, 22, 7), Wood, 2.2f);
            p.Planks(Rect(-11, -5, 22, 8), Wood, 4.2f, 2, false);
            p.Pop();
        });
        album.Icon("stone", p => Rock(p, Stone));
        album.Icon("skull", p =>
        {
            p.Round("M-8.5 -1 Q-9 -10 0 -10 Q9 -10 8.5 -1 Q8 3 5 4 L5 9 L-5 9 L-5 4 Q-8 3 -8.5 -1Z", Bone, 4.9f, 2.4f);
            foreach (float x in (float[])[-3.6f, 3.6f]) p.Ball(x, 0, 2.5f, 2.7f, Bone, 0, .4f);
            p.Dot(0, 3, 1, 2, Bone, 1);
            foreach (int x in (int[])[-3, 0, 3]) p.Dot(x, 7, 1, 2, Bone, 1);
        });
        album.Icon("money", p =>
        {
            // The dark disc ends at 10 on the right, the bright one at 8.1; the 1.9 between them
            // is the coin's thickness.
            p.Ball(1, 1, 9, 9, Gold, 2, 1);
            p.Part().Ball(-.5f, -.5f, 8.6f, 8.6f, Gold, 4.2f, 2.6f);
            p.Touch(Oval(-.5f, -.5f, 6, 6), -1, 1.1f);
            p.Line(Gold, 1.6f, 2, -.5f, -4, -.5f, 3);
            p.Line(Gold, 1.6f, 2, -3, -2, 2, -2);
        });
        album.Icon("book", p =>
        {
            p.Push(0, 0, -8);
            p.Fill(Rect(-8, -9, 17, 20, 2), Red, 1.4f);
            p.Fill(Rect(-6, 6, 14, 4), Bone, 4.4f, 3, 0);
            p.Part().Fill(Rect(-8, -10, 16, 17, 1), Red, 3.4f, 2.2f);
            p.Touch(Rect(-8, -10, 3, 17), -1);
            p.Line(Gold, 4, 1.6f, 1.5f, -7, 1.5f, 2);
            p.Line(Gold, 4, 1.6f, -2, -4, 5, -4);
            p.Pop();
        });
        album.Icon("candle", p =>
        {
            p.Fill(Oval(0, 8, 8.5f, 3), Gold, 3.6f, 1.8f);
            p.Line("M7 7 Q12 5 9 9", Gold, 3, 1.6f);
            p.Part().Fill(Rect(-3, -3, 6, 11, 1), Bone, 4.8f, 2.8f, 1, .2f);
            p.Part().Fill("M0 -12 Q5 -6 0 -3 Q-5 -6 0 -12Z", Flame, 2.6f, 4, 0, 1);
            p.Fill(Oval(0, -5, 1.2f, 2), Flame, 5);
        });
        album.Icon("gravestone", p =>
        {
            p.Fill("M-5 8 L-5 -4 Q-5 -11 2 -11 Q9 -11 9 -4 L9 8Z", Stone, 1.6f);
            p.Part().Fill("M-8 9 L-8 -3 Q-8 -10 -1 -10 Q6 -10 6 -3 L6 9Z", Stone, 4.4f, 2.8f);
            p.Touch(-1.6f, 1.4f, -.5f, -6, -.5f, 2);
            p.Touch(-1.6f, 1.4f, -3.5f, -3, 2.5f, -3);
            // Grass comes last to hide the foot of the stone: its curve rises to y 7.5 in the
            // middle, and the stone ends at 9.
            p.Part().Fill("M-11 10 Q0 5 11 10Z", Grass, 4, 3);
            p.Tufts(-9, 9, 10, 4, Grass, 4, 4);
        });
    }

    /// <summary>A broken lump with a lit top and a dark side.</summary>
    public static void Rock(Picture p, Ramp ramp)
    {
        // The whole outline is laid down in a middle tone first. The two facets then reuse its
        // corners, so no gap can open between them.
        p.Fill("M-10 6 L-9 -2 L-3 -8 L5 -7 L10 0 L9 7 L0 9Z", ramp, 2.6f);
        p.Fill("M-9 -2 L-3 -8 L5 -7 L2 -1 L-5 1Z", ramp, 4.6f);
        p.Fill("M2 -1 L5 -7 L10 0 L9 7 L4 6Z", ramp, 1.8f);
        p.Touch(-1, 1, -5, 2, -4, 6);
    }
}
