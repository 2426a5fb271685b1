using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.Shapes;

namespace Hollowmere.Studio.Paint;

static class FoodIcons
{
    public static void List(Album album)
    {
        album.Icon("bread", p =>
        {
            p.Push(0, 1, -18);
            p.Round(Rect(-10, -6, 20, 12, 6), Gold, 4.2f, 1.4f);
            foreach (int x in (int[])[-5, 0, 5])
            {
                p.Line(Gold, 1.6f, 2.4f, x - 1, 2, x + 2, -4);
                p.Line(Bone, 4.4f, 1.4f, x - .6f, 1.4f, x + 1.8f, -3.6f);
            }
            p.Pop();
        });
        album.Icon("beer", p =>
        {
            p.Line("M4 -3 Q10 -4 10 1 Q10 6 4 5", Wood, 3.4f, 2.6f);
            var mug = Rect(-8, -6, 13, 16, 2);
            p.Part().Planks(mug, Wood, 3.8f, 4);
            p.Clip(mug);
            p.Touch(Rect(1, -6, 6, 18), -1);
            p.Line(Metal, 2, 2, -9, -1, 6, -1);
            p.Line(Metal, 2, 2, -9, 7, 6, 7);
            p.Pop();
            p.Part().Fill("M-9 -5 Q-10 -10 -5 -9 Q-2 -12 2 -9 Q7 -9 6 -5 Q5 -3 3 -5 Q1 -2 -2 -5 Q-5 -1 -6 -4Z", Bone, 5, 3.8f);
        });
        album.Icon("carrot", p =>
        {
            p.Push(0, 0, 42);
            foreach (int x in (int[])[-4, 0, 4]) p.Line(Grass, 4 - MathF.Abs(x) * .2f, 2.6f, 0, -4, x, -12);
            p.Part().Fill("M-4.5 -4 Q0 -7 4.5 -4 Q4 6 0 13 Q-4 6 -4.5 -4Z", Orange, 4, 2, 1, .2f);
            p.Touch(-1, 1, -4, 0, -1, 0);
            p.Touch(-1, 1, 1, 4, 4, 4);
            p.Pop();
        });
        album.Icon("fish", p =>
        {
            p.Push(0, 0, -24);
            p.Fill("M6 0 L12 -6 Q11 0 12 6Z", Slate, 3, 1.6f);
            p.Part().Fill("M-11 1 Q-5 -8 3 -5 Q7 -3 8 0 Q4 6 -2 6 Q-8 6 -11 1Z", Slate, 3.4f, 4.9f, 0, 1);
            p.Fill("M-3 -6 Q1 -10 4 -5Z", Slate, 2);
            p.Touch(-1.4f, 1, -5, -3, -4, 3);
            p.Pop();
            p.Dot(-8, 2, 2, 2, Slate, 0);
        });
    }
}
