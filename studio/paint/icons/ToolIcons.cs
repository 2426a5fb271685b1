using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.Shapes;

namespace Hollowmere.Studio.Paint;

static class ToolIcons
{
    public static void List(Album album)
    {
        // worn iron, good steel, and steel with gilding
        (Ramp Head, Ramp Handle)[] grades = [(Stone, Wood), (Metal, Wood), (Gold, Red)];
        for (int i = 0; i < grades.Length; i++)
        {
            var (head, handle) = grades[i];
            album.Icon($"axe_{i + 1}", p => Axe(p, head, handle));
            album.Icon($"shovel_{i + 1}", p => Shovel(p, head, handle));
            album.Icon($"sword_{i + 1}", p => Sword(p, head, handle));
            album.Icon($"pickaxe_{i + 1}", p => Pickaxe(p, head, handle));
            album.Icon($"hammer_{i + 1}", p => Hammer(p, head, handle));
            album.Icon($"fishing_rod_{i + 1}", p => Rod(p, head, handle));
        }
    }

    static void Axe(Picture p, Ramp head, Ramp handle)
    {
        p.Push(0, 0, 40);
        p.Rod(handle, 4.4f, 2.6f, 2.8f, 0, 10, 0, -9);
        p.Part().Fill("M-2 -9 L3 -9 Q8 -11 9 -12 Q11 -5 8.5 1 Q7 -2 3 -3 L-2 -3Z", head, 3.6f, 2.2f);
        p.Line("M9 -11 Q10.5 -5 8.3 0", head, 5, 1.8f);
        p.Pop();
    }
    static void Shovel(Picture p, Ramp head, Ramp handle)
    {
        p.Push(0, 0, 42);
        p.Rod(handle, 4.4f, 2.6f, 2.6f, 0, 2, 0, -10);
        p.Line(handle, 3.6f, 2.6f, -3, -10.5f, 3, -10.5f);
        p.Part().Fill("M-4.5 1 L4.5 1 L4.5 7 Q3 12 0 13 Q-3 12 -4.5 7Z", head, 4.8f, 2.2f, 1, .3f);
        p.Touch(-1.3f, 1, 0, 2, 0, 6);
        p.Pop();
    }
    static void Sword(Picture p, Ramp head, Ramp handle)
    {
        p.Push(0, 0, 45);
        p.Fill("M-2.6 4 L-2.6 -10 L0 -14 L0 4Z", head, 5);
        p.Fill("M2.6 4 L2.6 -10 L0 -14 L0 4Z", head, 3);
        p.Part().Rod(handle == Wood ? Red : Plum, 3.4f, 2, 2.6f, 0, 6, 0, 10);
        p.Part().Line(Gold, 3.6f, 2.8f, -5, 4.5f, 5, 4.5f);
        p.Ball(0, 11.5f, 2.2f, 2.2f, Gold, 4.6f, 2.6f);
        p.Pop();
    }
    static void Pickaxe(Picture p, Ramp head, Ramp handle)
    {
        p.Push(0, 0, 40);
        p.Rod(handle, 4.4f, 2.6f, 2.8f, 0, 11, 0, -8);
        p.Part().Fill("M-11 -3 Q-7 -11 0 -11 Q7 -11 11 -3 Q6 -7 0 -7 Q-6 -7 -11 -3Z", head, 4.8f, 2.2f, 1, .2f);
        p.Part().Fill(Rect(-2, -11.5f, 4, 5.5f), head, 2.6f);
        p.Pop();
    }
    static void Hammer(Picture p, Ramp head, Ramp handle)
    {
        p.Push(0, 0, 40);
        p.Rod(handle, 4.4f, 2.6f, 2.8f, 0, 11, 0, -6);
        p.Part().Fill(Rect(-7, -11, 14, 7, 1), head, 4.6f, 2.2f);
        p.Touch(-1, 1, -3.5f, -11, -3.5f, -4);
        p.Pop();
    }
    static void Rod(Picture p, Ramp head, Ramp handle)
    {
        p.Rod(handle, 4.2f, 2.6f, 2.4f, -10, 11, 0, 0);
        p.Line("M0 0 Q6 -6 9 -10", handle, 3.6f, 1.5f);
        p.Part().Ball(-4, 7, 2.6f, 2.6f, head, 4.6f, 2.4f);
        p.Line("M9 -10 L10 3", Bone, 4, 1);
        p.Part().Ball(10, 5, 1.8f, 2, Red, 4, 2.6f);
    }
}
