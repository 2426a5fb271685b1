using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.Shapes;

namespace Hollowmere.Studio.Paint;

/// <summary>Graves, herbs and the odder goods of the parish.</summary>
static class ParishIcons
{
    public static void List(Album album)
    {
        album.Icon("flint", p =>
        {
            p.Fill("M-8 7 L-10 0 L-3 -9 L4 -6 L6 2 L0 9Z", Slate, 2.4f);
            p.Fill("M-10 0 L-3 -9 L4 -6 L-2 1Z", Slate, 4.4f);
            p.Fill("M-2 1 L4 -6 L6 2 L0 9Z", Slate, 1.6f);
            p.Part().Fill("M4 9 L3 3 L8 1 L12 5 L9 10Z", Slate, 4, 1.8f);
        });
        album.Icon("stone_block", p =>
        {
            p.Fill("M-11 -3 L2 -8 L11 -4 L-2 2Z", Stone, 4.8f);
            p.Fill("M-11 -3 L-2 2 L-2 11 L-11 6Z", Stone, 3.2f);
            p.Fill("M-2 2 L11 -4 L11 5 L-2 11Z", Stone, 1.9f);
            p.Touch(-1, 1, -8, 1, -5, 3);
        });
        album.Icon("hand_tool", p =>
        {
            foreach (var (x, top) in ((float, float)[])[(-5, -6), (-1.7f, -9.5f), (1.7f, -9), (5, -6.5f)]) p.Part().Rod(Skin, 4.4f, 2.8f, 3.2f, x, 3, x, top);
            p.Part().Fill("M-7 0 L7 0 Q8 7 4 10 L-4 10 Q-7 8 -7 0Z", Skin, 4.2f, 2.4f);
            p.Part().Rod(Skin, 4.4f, 2.8f, 3.4f, 5, 6, 10, 0);
            p.Part().Fill(Rect(-5, 9, 10, 4, 1), Red, 3.6f, 2.2f);
        });
        album.Icon("burial_tally", p =>
        {
            p.Push(0, 0, -38);
            p.Fill(Rect(-13, -3, 26, 6, 1), Wood, 4.6f, 2.6f, 0);
            foreach (int x in (int[])[-9, -6, -3, 2, 7]) p.Fill(Poly(x - 1.2f, -4, x + 1.2f, -4, x, 0), Wood, 0);
            p.Touch(-1, 1, -12, 2, 12, 2);
            p.Pop();
        });

        album.Icon("gravecross_wood", p =>
        {
            p.Rod(Wood, 4.4f, 2.4f, 4, 0, -10, 0, 8);
            p.Part().Rod(Wood, 4.6f, 2.6f, 4, -7, -4, 7, -4);
            p.Dot(0, -4, 1, 1, Metal, 5);
            Ground(p);
        });
        album.Icon("gravestone_stone", p => Headstone(p, Stone));
        album.Icon("gravestone_marble", p => Headstone(p, Bone));
        album.Icon("gravefence_wood", p =>
        {
            foreach (int y in (int[])[-2, 4]) p.Rod(Wood, 3.4f, 2, 2.4f, -11, y, 11, y);
            foreach (int x in (int[])[-8, 0, 8]) p.Part().Fill(Poly(x - 2, 10, x - 2, -6, x, -9, x + 2, -6, x + 2, 10), Wood, 4.6f, 2.8f, 1, .2f);
        });
        album.Icon("gravefence_stone", p =>
        {
            foreach (int x in (int[])[-8, 0, 8]) p.Part().Fill(Rect(x - 4, 0, 7.6f, 8, 1), Stone, 4.4f, 2.2f);
            foreach (int x in (int[])[-11, 11]) p.Part().Fill(Rect(x - 2, -6, 4, 15, 1), Stone, 4.8f, 2.4f, 1, .2f);
        });
        album.Icon("gravecover_turf", p =>
        {
            p.Fill("M-12 0 L-2 6 L-2 11 L-12 5Z", Earth, 2.6f);
            p.Fill("M-2 6 L12 -1 L12 4 L-2 11Z", Earth, 1.8f);
            p.Part().Fill("M-12 0 L2 -7 L12 -1 L-2 6Z", Grass, 4.2f, 3);
            p.Tufts(-9, 9, 1, 6, Grass, 4, 4);
        });
        album.Icon("b_grave_place", p =>
        {
            p.Fill("M-12 3 L0 -5 L12 3 L0 11Z", Earth, 3.4f);
            p.Part().Fill("M-7 3 L0 -2 L7 3 L0 8Z", Earth, 1, 0);
            foreach (var (x, y) in ((int, int)[])[(-11, 3), (0, -4), (11, 3)]) p.Part().Rod(Wood, 4.6f, 2.6f, 2.4f, x, y, x, y - 6);
        });

        album.Icon("herb_yarrow", p =>
        {
            p.Line("M0 12 Q1 4 -1 -3", Grass, 3, 1.8f);
            p.Line("M0 8 Q-6 6 -8 2", Grass, 4, 1.8f);
            p.Line("M1 5 Q6 3 8 -1", Grass, 3.4f, 1.8f);
            foreach (var (x, y) in ((float, float)[])[(-7, -5), (-2, -8), (4, -7), (8, -4), (1, -4), (-3, -4)]) p.Part().Ball(x, y, 2.8f, 2.4f, Bone, 5, 3.4f);
        });
        album.Icon("powder_yarrow", p => Heap(p, Grass));
        album.Icon("drop_honey", p =>
        {
            p.Fill("M0 -12 Q8 -1 8 4 Q8 11 0 11 Q-8 11 -8 4 Q-8 -1 0 -12Z", Gold, 4.4f, 2.2f);
            p.Line("M-4 3 Q-4 7 -1 8", Gold, 5, 1.8f);
        });
        album.Icon("goo_green", p =>
        {
            p.Round("M-11 8 Q-13 2 -7 1 Q-8 -6 -1 -6 Q6 -7 6 0 Q12 1 11 7 Q5 11 -2 9 Q-8 11 -11 8Z", Wisp, 3.6f, 1.4f);
            p.Ball(-3, -1, 1.8f, 1.8f, Wisp, 5, 4);
            p.Ball(5, 4, 1.4f, 1.4f, Wisp, 5, 4);
        });
        album.Icon("potion_health", p => Flask(p, Red));
        album.Icon("potion_vigour", p => Flask(p, Grass));
        album.Icon("balm_cedar", p =>
        {
            p.Fill("M-8 -2 Q-11 10 -4 11 L4 11 Q11 10 8 -2Z", Clay, 4, 2);
            p.Part().Fill(Oval(0, -2, 8.5f, 3), Plum, 4, 2.6f);
            p.Part().Line("M-3 -4 Q-1 -9 3 -11", Leaf, 3.6f, 2.4f);
            p.Line("M0 -7 L5 -6", Leaf, 4.4f, 2);
        });

        album.Icon("surgeon_mistake", p =>
        {
            p.Push(0, 0, 42);
            p.Fill("M-2 2 L-2.4 -11 L2.4 -8 L2.4 2Z", Metal, 4.8f, 3);
            p.Part().Rod(Wood, 4, 2.4f, 4, 0, 4, 0, 11);
            p.Pop();
            foreach (var (x, y) in ((float, float)[])[(-7, 3), (-3, 8), (7, 6)]) p.Part().Ball(x, y, 2.4f, 2.8f, Red, 3.4f, 1.6f);
        });
        album.Icon("unknown_body_part", p =>
        {
            p.Round("M-9 4 Q-11 -7 -1 -9 Q10 -9 9 2 Q8 10 0 9 Q-7 10 -9 4Z", Plum, 3, 1);
            p.Line("M-3.5 -3 Q-3 -6 0 -6 Q4 -6 3 -2 Q2 0 0 1.5", Bone, 5, 2);
            p.Dot(-1, 4, 2, 2, Bone, 5);
        });
        album.Icon("insertion_button_pseudoitem", p =>
        {
            p.Line(Gold, 2.4f, 5, 0, -8, 0, 8);
            p.Line(Gold, 2.4f, 5, -8, 0, 8, 0);
            p.Line(Gold, 4.6f, 3, 0, -8, 0, 8);
            p.Line(Gold, 4.6f, 3, -8, 0, 8, 0);
        });
        album.Icon("working_zombie_pseudoitem_1", p =>
        {
            p.Fill("M-10 12 Q-9 4 0 4 Q9 4 10 12Z", Clay, 3.4f, 1.8f);
            p.Part().Round("M-7 -3 Q-7 -11 0 -11 Q7 -11 7 -3 Q7 5 0 6 Q-7 5 -7 -3Z", Leaf, 4.2f, 2.6f);
            foreach (int x in (int[])[-4, 2]) p.Dot(x, -4, 2, 2, Bone, 5);
            p.Dot(-3, 1, 6, 1, Leaf, 0);
            p.Touch(-1.6f, 1, 2, -10, 4, -7);
        });

        album.Icon("sermon_patience", p =>
        {
            p.Push(0, 0, -14);
            p.Fill(Rect(-8, -9, 16, 18), Bone, 4.8f, 3.4f);
            foreach (int y in (int[])[-3, 0, 3]) p.Line(Bone, 1.6f, 1.2f, -5, y, 5, y);
            foreach (int y in (int[])[-10, 10]) p.Part().Rod(Bone, 4.6f, 2.2f, 4, -9, y, 9, y);
            p.Line(Red, 3, 1.8f, 0, -7.5f, 0, -4.5f);
            p.Pop();
        });
        album.Icon("bait_worm", p =>
        {
            p.Line("M-10 6 Q-6 -4 0 3 Q5 9 9 -5", Red, 2.6f, 5);
            p.Line("M-10 5.4 Q-6 -4.6 0 2.4 Q5 8.4 9 -5.6", Red, 4.4f, 2.6f);
            p.Dot(9, -7, 1, 1, Red, 0);
        });
        album.Icon("rat_buff_cheese", p =>
        {
            p.Fill("M-11 1 L7 -8 Q11 -5 11 1Z", Gold, 5, 4.4f);
            p.Part().Fill("M-11 1 L11 1 L11 9 L-11 9Z", Gold, 3.8f, 3);
            foreach (var (x, y, r) in ((float, float, float)[])[(-5, 5, 2), (3, 4, 1.4f), (7, 7, 1.8f)]) p.Ball(x, y, r, r, Gold, 1.4f, 2);
        });
        album.Icon("crate_carrots", p =>
        {
            foreach (int x in (int[])[-6, 0, 6])
            {
                p.Line(Grass, 4, 2.4f, x, -6, x - 2, -11);
                p.Line(Grass, 3, 2.4f, x, -6, x + 2, -10);
                p.Part().Ball(x, -3, 3.4f, 3.6f, Orange, 4.4f, 2.4f);
            }
            p.Part().Planks(Rect(-11, -1, 22, 12, 1), Wood, 4, 2, false);
            foreach (int x in (int[])[-10, 10]) p.Part().Fill(Rect(x - 1.6f, -2, 3.2f, 13), Wood, 3, 2.2f);
        });
    }

    private static void Headstone(Picture p, Ramp ramp)
    {
        p.Fill("M-8 9 L-8 -4 Q-8 -11 0 -11 Q8 -11 8 -4 L8 9Z", ramp, 4.6f, 2.6f);
        p.Touch(-1.8f, 1.4f, .5f, -7, .5f, 3);
        p.Touch(-1.8f, 1.4f, -2.5f, -3.5f, 3.5f, -3.5f);
        Ground(p);
    }

    private static void Ground(Picture p)
    {
        p.Part().Fill("M-11 11 Q0 5 11 11Z", Grass, 4, 3);
        p.Tufts(-9, 9, 11, 4, Grass, 4, 4);
    }

    private static void Heap(Picture p, Ramp ramp)
    {
        p.Fill(Oval(0, 7, 12, 4), Wood, 3.6f, 2);
        p.Part().Fill("M-9 7 Q-4 -4 0 -6 Q5 -4 9 7 Q0 10 -9 7Z", ramp, 5, 2.6f);
        p.Touch(1, 1.2f, -3, 2, -1, -1);
    }

    private static void Flask(Picture p, Ramp content)
    {
        p.Fill("M-3 -9 L3 -9 L3 -3 Q10 1 9 7 Q8 11 0 11 Q-8 11 -9 7 Q-10 1 -3 -3Z", Slate, 4.4f, 3);
        p.Fill("M-7.4 3 L7.4 3 Q8 10 0 9.6 Q-8 10 -7.4 3Z", content, 4.4f, 2.2f);
        p.Touch(1, 1.4f, -5, 0, -6, 4);
        p.Part().Fill(Rect(-3, -12, 6, 4, 1), Wood, 4, 2.4f);
    }
}
