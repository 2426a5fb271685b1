/*
 * Paints a coat seen from the side for both Actor and Body, which pass only its outline; apron and
 * belt reach beyond it and are cut off by the clip.
 */
using SkiaSharp;
using static Hollowmere.Studio.Paint.Palette;

namespace Hollowmere.Studio.Paint;

/// <summary>What every coat has, however its wearer moves.</summary>
internal static class Coats
{
    public static void Side(Picture p, Look look, SKPath coat)
    {
        p.Push(0, 0, 0, look.Girth);
        p.Part().Form(coat, look.Coat, 3, 3);
        p.Clip(coat);
        if (look.Apron is { } apron) p.Form("M3 -20 L8 -20 L10 -4 L3 -4Z", apron, 3.6f, 1);
        if (!look.Skirt) p.Line(Wood, 2, 2, -10, -17, 10, -17);
        p.Pop();
        p.Pop();
    }
}
