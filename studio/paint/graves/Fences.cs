/*
 * Paints five borders, each as two sides running down the picture and a front edge across its
 * foot, with no edge at the back. List pairs each name with a delegate; Paint makes the picture,
 * lets one method draw on it and bakes it. The methods share one frame of constants, so a change
 * there moves every border.
 */
using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.Shapes;

namespace Hollowmere.Studio.Paint;

/// <summary>Borders laid around a grave, from poor to fine. They stand where the headstone stands and leave its bed free.</summary>
internal static class Fences
{
    /// <summary>
    /// Depth is the y of the front edge and not a length: the sides run from -2 to 34, which is
    /// Depth - Top = 36.
    /// </summary>
    private const int Left = -18, Top = -2, Width = 36, Depth = 34;

    public static void List(Album album)
    {
        album.Add("grave_fence_1", () => Paint(Sticks));
        album.Add("grave_fence_2", () => Paint(Boards));
        album.Add("grave_fence_3", () => Paint(p => Kerb(p, Stone, Stone)));
        album.Add("grave_fence_4", () => Paint(p => Kerb(p, Bone, Gold)));
        album.Add("grave_fence_5", () => Paint(Iron));
    }

    private static Sprite Paint(Action<Picture> draw)
    {
        var p = new Picture(56, 66, 28, 22, 4);
        draw(p);
        return p.Bake();
    }

    private static void Sticks(Picture p)
    {
        // Steps of 9 divide the 36 evenly, so the last stick stands on the corner. Only the upper
        // end is shifted, so the feet stay in line.
        foreach (int x in (int[])[Left, Left + Width]) for (int y = Top; y <= Depth; y += 9) p.Part().Rod(Wood, 4, 2.2f, 2, x, y, x + p.R(-1, 1), y - 8);
        for (int x = Left; x <= Left + Width; x += 9) p.Part().Rod(Wood, 4, 2.2f, 2, x, Depth, x + p.R(-1, 1), Depth - 8);
        p.Line(Bone, 3, 1, Left, Depth - 5, Left + Width, Depth - 5);
    }

    private static void Boards(Picture p)
    {
        foreach (int x in (int[])[Left, Left + Width - 3]) p.Part().Planks(Rect(x, Top - 3, 3, Depth - Top + 3), Wood, 3.6f, 1);
        p.Part().Planks(Rect(Left, Depth - 5, Width, 6), Wood, 3.2f, 1, false);
        // The corner posts reach from -19 to -14 and from 14 to 19, one beyond the boards on
        // either side.
        foreach (int x in (int[])[Left - 1, Left + Width - 4]) p.Part().Fill(Rect(x, Depth - 9, 5, 11, 1), Wood, 4.2f, 2.4f);
    }

    private static void Kerb(Picture p, Ramp ramp, Ramp knob)
    {
        // The sides end at 33 while the front begins at 30, so no gap shows at the corners.
        foreach (int x in (int[])[Left - 1, Left + Width - 4]) p.Part().Masonry(Rect(x, Top - 3, 5, Depth - Top + 2, 1), ramp, 3.9f, 9, .3f);
        p.Part().Masonry(Rect(Left - 1, Depth - 4, Width + 2, 5, 1), ramp, 4, 9, .3f);
        p.Fill(Rect(Left - 1, Depth + 1, Width + 2, 3), ramp, 2);
        foreach (int x in (int[])[Left + 1, Left + Width - 2]) p.Part().Ball(x, Depth - 5, 3.2f, 3.2f, knob, 4.8f, 2.4f);
    }

    private static void Iron(Picture p)
    {
        foreach (int x in (int[])[Left, Left + Width - 1])
        {
            p.Dot(x, Top - 9, 1, Depth - Top, Metal, 1);
            p.Dot(x - 1, Top - 12, 3, 11, Metal, 1);
            p.Dot(x, Top - 14, 1, 3, Gold, 4);
        }
        p.Dot(Left, Depth - 10, Width, 1, Metal, 2);
        p.Dot(Left, Depth - 2, Width, 1, Metal, 1);
        // Width - 1 = 35 is a multiple of 5, so the bars run from -18 to exactly 17, the column of
        // the right side. Another step would break this.
        for (int x = Left; x < Left + Width; x += 5)
        {
            p.Dot(x, Depth - 13, 1, 13, Metal, x == Left ? 3 : 2);
            p.Dot(x, Depth - 14, 1, 2, Gold, 4);
        }
        foreach (int x in (int[])[Left - 1, Left + Width - 2]) p.Dot(x, Depth - 14, 3, 16, Metal, 1);
    }
}
