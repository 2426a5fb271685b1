/*
 * Registers the icons of tools, clothing and bags. List runs through a table of grades and
 * registers six tools for each, numbered from 1, with one ramp for the head and one for the
 * handle; the remaining icons are single. Tools with a long handle are mostly drawn upright and
 * tilted by a Push, so their coordinates are easiest to read along the handle. Handles go first
 * and heads after, to hide the joint.
 */
using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.Shapes;

namespace Hollowmere.Studio.Paint;

internal static class ToolIcons
{
    public static void List(Album album)
    {
        // worn iron, good steel, and steel with gilding
        (Ramp Head, Ramp Handle)[] grades = [(Stone, Wood), (Metal, Wood), (Gold, Red)];
        for (int i = 0; i < grades.Length; i++)
        {
            // These two are declared inside the loop, so the six callbacks keep the pair of their
            // own grade. They do not use i, which goes on changing; it serves only for the names.
            var (head, handle) = grades[i];
            album.Icon($"axe_{i + 1}", p => Axe(p, head, handle));
            album.Icon($"shovel_{i + 1}", p => Shovel(p, head, handle));
            album.Icon($"sword_{i + 1}", p => Sword(p, head, handle));
            album.Icon($"pickaxe_{i + 1}", p => Pickaxe(p, head, handle));
            album.Icon($"hammer_{i + 1}", p => Hammer(p, head, handle));
            album.Icon($"fishing_rod_{i + 1}", p => Rod(p, head, handle));
        }
        album.Icon("hand_tool", p =>
        {
            p.Form("M-6 10 L-7 1 Q-11 -3 -8 -5 Q-5 -5 -4 -2 L-5 -9 Q-3 -11 -2 -8 L-1 -10 Q1 -12 2 -9 L3 -9 Q5 -10 5 -7 L6 -6 Q8 -6 7 0 L5 10Z", Skin, 3.8f, 2);
            p.Touch(Svg("M-2 -8 L-1 -3 M2 -9 L2 -3 M5 -7 L5 -2"), -1, 1);
        });
        album.Icon("cap", Cap);
        album.Icon("armour", Armour);
        album.Icon("bag_small", p => Satchel(p, Wood));
        album.Icon("bag_big", p => Satchel(p, Red));
        album.Icon("repair_kit", p =>
        {
            // The handle is behind the box. The tools lie over the boards, and the lid strip,
            // painted last, covers y -5 to -2 and with it the end of the hammer.
            p.Line("M-4 -5 Q0 -11 4 -5", Wood, 3, 2);
            p.Part().Planks(Rect(-10, -5, 20, 14, 1), Wood, 3, 2, false);
            p.Part().Line(Metal, 4.4f, 2.4f, -5, 5, 4, -2);
            p.Ball(5, -2, 2.6f, 2.6f, Metal, 4.6f, 3);
            p.Fill(Rect(-10, -5, 20, 3), Wood, 4.2f);
        });
        album.Icon("bucket", p =>
        {
            p.Line("M-8 -4 Q0 -15 8 -4", Metal, 3, 1.5f);
            p.Part().Planks(Svg("M-9 -4 L9 -4 L7 10 L-7 10Z"), Wood, 3.6f, 4);
            p.Line(Metal, 2.4f, 2, -8, 5, 8, 5);
            // The rim is a light oval with a smaller dark one inside it; the ring left between
            // them reads as the edge of the wood.
            p.Part().Fill(Oval(0, -4, 9, 3), Wood, 4.4f);
            p.Fill(Oval(0, -3.6f, 7, 1.8f), Wood, 1);
        });
        album.Icon("torch", p =>
        {
            p.Push(0, 0, 25);
            p.Rod(Wood, 4, 2.4f, 3, 0, 11, 0, -1);
            // The flame starts at y 0 and the stick ends at -1, so the flame hides its tip.
            p.Part().Fill("M-4 0 Q-6 -6 -2 -8 Q0 -6 1 -12 Q6 -6 4 0Z", Flame, 2, 4.4f, 0, 1);
            p.Pop();
        });
        album.Icon("scalpel", p =>
        {
            p.Push(0, 0, 45);
            p.Rod(Wood, 4, 2.4f, 3, 0, 10, 0, 2);
            p.Part().Fill("M-2 2 L-2 -8 Q2 -12 2 -4 L2 2Z", Metal, 5, 3);
            p.Pop();
        });
    }

    /// <summary>Leather, with nails along the rim.</summary>
    public static void Cap(Picture p)
    {
        p.Round("M-10 4 Q-11 -9 0 -9 Q11 -9 10 4 Q0 0 -10 4Z", Wood, 4, 2);
        p.Touch(-1.6f, 1.2f, 0, -9, 0, 1);
        p.Part().Line("M-10 5 Q0 1 10 5", Wood, 2, 2.8f);
        // Whole-number division gives 0 for 3 and 1 for 7, so the outer nails sit one lower, along
        // the curve of the rim. The left nail is at -x - 1 because a dot starts at its left edge:
        // 3 to 4 mirrors -4 to -3.
        foreach (int x in (int[])[3, 7]) foreach (int nail in (int[])[-x - 1, x]) p.Dot(nail, 3 + (x / 7), 1, 1, Metal, 5);
        p.Line(Wood, 2.4f, 1.4f, -9, 6, -8, 10);
        p.Line(Wood, 2.4f, 1.4f, 9, 6, 8, 10);
    }

    /// <summary>Stitched from collar to hem, and laced at the throat.</summary>
    public static void Armour(Picture p)
    {
        // The sleeves come first, so that the body covers where they join it.
        p.Form("M-5 -9 L-10 -6 L-13 4 L-9 6 L-5 -1Z M5 -9 L10 -6 L13 4 L9 6 L5 -1Z", Bone, 2.8f, 1.6f);
        p.Part().Form("M-6 -9 L-3 -10 L0 -6 L3 -10 L6 -9 L6 2 L8 11 L-8 11 L-6 2Z", Bone, 3.6f, 1.6f);
        p.Touch(Svg("M-3.5 -7 L-3.5 1 M3.5 -7 L3.5 1 M-4 5 L-5 10 M0 5 L0 10 M4 5 L5 10"), -1, 1);
        p.Line(Red, 3, 1.2f, 0, -5, 0, 1);
        p.Part().Line(Wood, 2.6f, 2.4f, -6, 3, 6, 3);
        p.Dot(-1, 2, 2, 2, Gold, 4);
    }

    /// <summary>
    /// Strap, bag, flap and clasp are painted in that order, each over the last. The flap takes the
    /// same ramp in a lighter tone, which is what sets it apart from the bag.
    /// </summary>
    public static void Satchel(Picture p, Ramp hide)
    {
        p.Line("M-8 -3 Q0 -16 8 -3", hide, 2.4f, 2);
        p.Part().Form(Rect(-10, -5, 20, 15, 4), hide, 3, 2.4f);
        p.Part().Form("M-10 -5 L10 -5 Q10 3 0 5 Q-10 3 -10 -5Z", hide, 3.8f, 1.8f);
        p.Dot(-1, 2, 3, 3, Gold, 4);
    }

    public static void Axe(Picture p, Ramp head, Ramp handle)
    {
        p.Push(0, 0, 40);
        p.Rod(handle, 4.4f, 2.6f, 2.8f, 0, 10, 0, -9);
        p.Part().Fill("M-2 -9 L3 -9 Q8 -11 9 -12 Q11 -5 8.5 1 Q7 -2 3 -3 L-2 -3Z", head, 3.6f, 2.2f);
        // A bright line along the blade's outer curve makes it look ground.
        p.Line("M9 -11 Q10.5 -5 8.3 0", head, 5, 1.8f);
        p.Pop();
    }
    /// <summary>
    /// Unlike the other tilted tools with a handle, this one has its head at the lower end: the
    /// blade fills y 1 to 13 and the grip crosses at -10.5.
    /// </summary>
    public static void Shovel(Picture p, Ramp head, Ramp handle)
    {
        p.Push(0, 0, 42);
        p.Rod(handle, 4.4f, 2.6f, 2.6f, 0, 2, 0, -10);
        p.Line(handle, 3.6f, 2.6f, -3, -10.5f, 3, -10.5f);
        p.Part().Fill("M-4.5 1 L4.5 1 L4.5 7 Q3 12 0 13 Q-3 12 -4.5 7Z", head, 4.8f, 2.2f, 1, .3f);
        p.Touch(-1.3f, 1, 0, 2, 0, 6);
        p.Pop();
    }
    public static void Sword(Picture p, Ramp head, Ramp handle)
    {
        p.Push(0, 0, 45);
        // The blade is two halves that meet at x 0; tones 5 and 3 make the ridge between them.
        p.Fill("M-2.6 4 L-2.6 -10 L0 -14 L0 4Z", head, 5);
        p.Fill("M2.6 4 L2.6 -10 L0 -14 L0 4Z", head, 3);
        // The grip does not take the handle's ramp but chooses by it: the two grades with Wood get
        // Red, and the one with Red gets Plum.
        p.Part().Rod(handle == Wood ? Red : Plum, 3.4f, 2, 2.6f, 0, 6, 0, 10);
        p.Part().Line(Gold, 3.6f, 2.8f, -5, 4.5f, 5, 4.5f);
        p.Ball(0, 11.5f, 2.2f, 2.2f, Gold, 4.6f, 2.6f);
        p.Pop();
    }
    public static void Pickaxe(Picture p, Ramp head, Ramp handle)
    {
        p.Push(0, 0, 40);
        p.Rod(handle, 4.4f, 2.6f, 2.8f, 0, 11, 0, -8);
        p.Part().Fill("M-11 -3 Q-7 -11 0 -11 Q7 -11 11 -3 Q6 -7 0 -7 Q-6 -7 -11 -3Z", head, 4.8f, 2.2f, 1, .2f);
        // The socket covers the middle of the head, where the handle passes through.
        p.Part().Fill(Rect(-2, -11.5f, 4, 5.5f), head, 2.6f);
        p.Pop();
    }
    public static void Hammer(Picture p, Ramp head, Ramp handle)
    {
        p.Push(0, 0, 40);
        p.Rod(handle, 4.4f, 2.6f, 2.8f, 0, 11, 0, -6);
        p.Part().Fill(Rect(-7, -11, 14, 7, 1), head, 4.6f, 2.2f);
        p.Touch(-1, 1, -3.5f, -11, -3.5f, -4);
        p.Pop();
    }
    /// <summary>
    /// Drawn aslant from the start, so it needs no Push. The thick part ends at 0, 0, where the
    /// thin tip begins, and the line hangs from the tip at 9, -10. The float's upper edge, 5 - 2,
    /// meets the line's end at y 3. Only the reel shows the head's ramp.
    /// </summary>
    public static void Rod(Picture p, Ramp head, Ramp handle)
    {
        p.Rod(handle, 4.2f, 2.6f, 2.4f, -10, 11, 0, 0);
        p.Line("M0 0 Q6 -6 9 -10", handle, 3.6f, 1.5f);
        p.Part().Ball(-4, 7, 2.6f, 2.6f, head, 4.6f, 2.4f);
        p.Line("M9 -10 L10 3", Bone, 4, 1);
        p.Part().Ball(10, 5, 1.8f, 2, Red, 4, 2.6f);
    }
}
