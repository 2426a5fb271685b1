/*
 * Draws each tool upright around the hand and lets the grip move, turn and shorten it. The public
 * Draw with a grip sets up that placing and the private one paints the shape in the colours of the
 * make. In ToolMake, Plain has to stand before All, because static initialisers run in the order
 * of the text and All takes Plain's value.
 */
using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.Shapes;

namespace Hollowmere.Studio.Paint;

/// <summary>What the head and the handle of a tool are made of.</summary>
public sealed record ToolMake(Ramp Head, Ramp Handle)
{
    /// <summary>As anybody has it.</summary>
    public static ToolMake Plain { get; } = new(Metal, Wood);

    /// <summary>The keeper's own: flint, iron, and a master's.</summary>
    public static IReadOnlyList<ToolMake> All { get; } = [new(Stone, Wood), Plain, new(Gold, Red)];
}

/// <summary>Tools as they are held, drawn upright with the hand at (0, 0).</summary>
public static class HandTools
{
    public static void Draw(Picture p, Tool tool, Grip grip, ToolMake make)
    {
        // Reach scales only the length: at .5 a handle that ends at -17 ends at -8.5, as if the
        // tool pointed towards us. The thickness across stays.
        p.Push(grip.X, grip.Y, grip.Angle, 1, grip.Reach);
        p.Part();
        Draw(p, tool, make);
        p.Pop();
    }

    /// <summary>
    /// Paints at the current origin without starting a new part or placing a grip.
    /// </summary>
    public static void Draw(Picture p, Tool tool) => Draw(p, tool, ToolMake.Plain);

    private static void Draw(Picture p, Tool tool, ToolMake make)
    {
        var (head, handle) = make;
        // The three share one handle, from 6 below the hand to 17 above. It comes first, so that
        // the head lies over its end.
        if (tool is Tool.Axe or Tool.Pickaxe or Tool.Hammer) p.Rod(handle, 4.4f, 2.8f, 2.4f, 0, 6, 0, -17);
        // Tool.Hand has no case, so nothing is painted for it.
        switch (tool)
        {
            case Tool.Axe:
                p.Part().Fill("M-2 -17 L2 -17 Q6 -19 8 -20 Q10 -14 8 -8 Q6 -11 2 -12 L-2 -12Z", head, 4, 2.4f);
                p.Line("M8 -19 Q9.5 -14 8 -9", head, 5, 1.4f);
                break;
            case Tool.Pickaxe:
                p.Part().Line("M-10 -12 Q-5 -18 0 -18 Q5 -18 10 -12", head, 2.6f, 3);
                p.Line("M-9 -13 Q-5 -18.5 0 -18.8 Q4 -18.5 7 -16", head, 4.6f, 1.3f);
                break;
            case Tool.Hammer:
                p.Part().Fill(Rect(-5, -20, 11, 6, 1), head, 4, 2);
                break;
            case Tool.Shovel:
                p.Rod(handle, 4.4f, 3, 2.2f, 0, 7, 0, -10);
                p.Line(handle, 3.6f, 2.2f, -2.5f, 7.5f, 2.5f, 7.5f);
                p.Part().Fill("M-3.8 -9 L3.8 -9 L3.8 -15 Q2 -20 0 -21 Q-2 -20 -3.8 -15Z", head, 4.8f, 2.4f, 1, .4f);
                break;
            // Doesn't use the make. The blade is two halves meeting at x = 0, the left one in a
            // lighter step of the ramp.
            case Tool.Sword:
                p.Fill("M-1.8 -3 L-1.8 -19 L0 -23 L0 -3Z", Metal, 5);
                p.Fill("M1.8 -3 L1.8 -19 L0 -23 L0 -3Z", Metal, 3);
                p.Line(Gold, 3.6f, 2.2f, -4, -3, 4, -3);
                p.Line(Red, 2.6f, 2.2f, 0, 0, 0, 3);
                break;
            // Always wooden, whatever the make.
            case Tool.Rod:
                p.Rod(Wood, 4, 2.6f, 1.8f, 0, 6, 0, -10);
                p.Line("M0 -9 Q1 -22 4 -30", Wood, 3.6f, 1.2f);
                break;
        }
    }
}
