/*
 * Makes the window parts, which are frames, wells, title board, bubbles with their tails,
 * separators and plain fills, and lists them in an Album. Frame bakes its large shapes from a
 * Picture and then adds single pixels; the others are boxes on a Sprite, where each box covers the
 * ones before it. Parts that are to be stretched carry a border, which marks the pixels at the
 * edge that keep their size, so details such as brass have to stay inside it.
 */
using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.Shapes;

namespace Hollowmere.Studio.Paint;

/// <summary>
/// Frames and surfaces of windows, oak with brass corners. Parchment is a page to work on; dusk blue is what lies over the
/// game for a moment, and every well for things. Their surfaces repeat, so show frames with the style Framed.
/// </summary>
internal static class Panels
{
    public static void List(Album album)
    {
        // The tone needs a neighbour on both sides, because Frame reads the ramp one below and one
        // above it: 4 reads 3 and 5, 1 reads 0 and 2.
        album.Add("ui_frame_parchment", () => Frame(Bone, 4));
        album.Add("ui_frame_dark", () => Frame(Slate, 1));
        album.Add("ui_panel_parchment", () => Inset(Bone[3], Bone[4], Bone[2]));
        album.Add("ui_panel_dark", () => Inset(Slate[0], Slate[1], Slate[0]));
        album.Add("ui_panel_wood", () => Inset(Wood[1], Wood[2], Wood[0]));
        album.Add("ui_header", Header);
        album.Add("ui_tooltip", Tooltip);
        album.Add("ui_speech", Speech);
        album.Add("ui_speech_tail", SpeechTail);
        album.Add("ui_thought_tail", ThoughtTail);
        // The border of 8 on the left and right keeps the two gold ends as they are and leaves the
        // 8 columns between them to be drawn out.
        album.Add("ui_separator", () => new Sprite(24, 3) { Border = new(8, 0, 8, 0) }.Box(2, 1, 20, 1, Wood[2]).Box(0, 1, 2, 1, Gold[2]).Box(22, 1, 2, 1, Gold[2]).Box(2, 2, 20, 1, Bone[3]));
        album.Add("ui_separator_dark", () => new Sprite(24, 2) { Border = new(8, 0, 8, 0) }.Box(0, 0, 24, 1, Slate[0]).Box(0, 1, 24, 1, Slate[2]));
        album.Add("ui_plate", () => new Sprite(8, 8) { Border = new(3, 3, 3, 3) }.Box(1, 0, 6, 8, 0xb41b1728).Box(0, 1, 8, 6, 0xb41b1728).Box(1, 1, 6, 6, 0xa8252a45));
        // The highest byte is the opacity: a0 is 160 of 255, so the game stays visible beneath.
        album.Add("ui_shade", () => new Sprite(4, 4) { Border = new(1, 1, 1, 1) }.Box(0, 0, 4, 4, 0xa0120f1c));
        album.Add("ui_white", () => new Sprite(4, 4) { Border = new(1, 1, 1, 1) }.Box(0, 0, 4, 4, 0xffffffff));
    }

    private static Sprite Frame(Ramp surface, int tone)
    {
        // The surface begins at 5 and is 72 - 10 = 62 wide, which leaves five pixels of wood on
        // each side. Brass at far covers 64 to 70 and mirrors 1 to 7, with one pixel of dark rim
        // outside both.
        const int size = 72, inner = size - 10, far = size - 8;
        var p = new Picture(size, size, 0, 0, 3);
        p.Fill(Rect(0, 0, size, size, 3), Wood, 0);
        p.Fill(Rect(1, 1, size - 2, size - 2, 3), Wood, 2);
        p.Fill(Rect(1, 1, size - 2, 1), Wood, 4);
        p.Fill(Rect(1, 2, 1, size - 4), Wood, 3);
        p.Fill(Rect(2, size - 3, size - 3, 2), Wood, 1);
        p.Fill(Rect(4, 4, size - 8, size - 8), Wood, 0);
        p.Fill(Rect(5, 5, inner, inner), surface, tone);
        foreach (int x in (int[])[1, far])
        {
            foreach (int y in (int[])[1, far])
            {
                p.Fill(Rect(x, y, 7, 7, 2), Gold, 3);
                p.Fill(Rect(x, y, 6, 1), Gold, 5);
                p.Fill(Rect(x + 1, y + 6, 6, 1), Gold, 1);
                p.Dot(x + 3, y + 3, 2, 2, Gold, 1);
                p.Dot(x + 3, y + 3, 1, 1, Gold, 5);
            }
        }
        // Large shapes are done; what follows is set on exact pixels and must come after Bake,
        // since it needs the Sprite.
        var s = p.Bake(outline: false, inner: false);
        uint face = surface[tone], shade = Mix(face, surface[tone - 1], .35f), light = Mix(face, surface[tone + 1], .35f);
        // Shadow that the wood casts on the surface, along the top and left only. It runs from 8
        // to 63, just between the brass corners.
        s.Box(8, 5, size - 16, 1, surface[tone - 1]).Box(8, 6, size - 16, 1, shade).Box(5, 8, 1, size - 16, shade);
        // These marks and the lighter ones below all lie within 12 to 59, the part that repeats.
        // One that crossed the border of 12 would be cut off at each repeat.
        foreach (var (x, y, w) in ((int, int, int)[])[(14, 15, 5), (18, 16, 4), (43, 19, 6), (55, 31, 3), (27, 34, 7), (31, 35, 5), (15, 45, 3), (48, 47, 5), (35, 55, 4), (22, 57, 2)]) s.Box(x, y, w, 1, shade);
        foreach (var (x, y, w) in ((int, int, int)[])[(29, 17, 6), (50, 25, 4), (16, 29, 5), (40, 39, 7), (24, 48, 5), (52, 55, 4)]) s.Box(x, y, w, 1, light);
        foreach (var (x, y) in ((int, int)[])[(10, 2), (24, 3), (39, 2), (54, 3)]) s.Box(x, y, 9, 1, Wood[1]).Box(x, size - 5 + (y - 2), 9, 1, Wood[1]);
        // The right side's grain sits four pixels lower than the left's, so the two sides don't
        // look mirrored.
        foreach (int y in (int[])[12, 30, 47]) s.Box(3, y, 1, 8, Wood[1]).Box(size - 4, y + 4, 1, 8, Wood[3]);
        return s.Bordered(12);
    }

    /// <summary>
    /// Looks sunk in because the shadow lies along the top row of the surface; it is drawn last, or
    /// the surface would cover it. The crossed edge boxes leave the corner pixels empty.
    /// </summary>
    private static Sprite Inset(uint shadow, uint surface, uint edge) =>
        new Sprite(12, 12).Box(1, 0, 10, 12, edge).Box(0, 1, 12, 10, edge).Box(1, 1, 10, 10, surface).Box(1, 1, 10, 1, shadow).Bordered(4);

    /// <summary>An oak board with brass ends for the title of a window.</summary>
    private static Sprite Header()
    {
        var s = new Sprite(40, 20).Box(1, 0, 38, 20, Wood[0]).Box(0, 1, 40, 18, Wood[0]);
        s.Box(1, 1, 38, 18, Wood[2]).Box(1, 1, 38, 1, Wood[4]).Box(1, 2, 38, 1, Wood[3]).Box(1, 16, 38, 3, Wood[1]);
        // Two brass ends, 1 to 6 and 33 to 38, each a pixel from the rim. Both lie within the
        // outer ten columns.
        foreach (int x in (int[])[1, 33])
        {
            s.Box(x, 1, 6, 18, Gold[3]).Box(x, 1, 6, 1, Gold[5]).Box(x, 17, 6, 2, Gold[1]);
            s.Box(x + 2, 4, 2, 2, Gold[1]).Box(x + 2, 4, 1, 1, Gold[5]).Box(x + 2, 13, 2, 2, Gold[1]).Box(x + 2, 13, 1, 1, Gold[5]);
        }
        return s.Bordered(10, 6);
    }

    private static Sprite Tooltip()
    {
        var s = new Sprite(16, 16).Box(1, 0, 14, 16, Wood[0]).Box(0, 1, 16, 14, Wood[0]);
        // Each layer is smaller than the last: one pixel of gold remains around the blue, and the
        // lighter blue starts a row lower, leaving a dark line under the gold.
        s.Box(1, 1, 14, 14, Gold[2]).Box(1, 1, 14, 1, Gold[4]).Box(2, 2, 12, 12, Slate[0]).Box(2, 3, 12, 11, Slate[1]);
        return s.Bordered(5);
    }

    private static Sprite Speech()
    {
        // Three boxes step the corner: the outline starts at column 2 in row 0, at 1 in row 1 and
        // at 0 from row 2 on.
        var s = new Sprite(16, 16).Box(2, 0, 12, 16, Wood[0]).Box(0, 2, 16, 12, Wood[0]).Box(1, 1, 14, 14, Wood[0]);
        s.Box(2, 1, 12, 14, Bone[4]).Box(1, 2, 14, 12, Bone[4]).Box(2, 1, 12, 1, Bone[5]).Box(2, 14, 12, 1, Bone[3]);
        return s.Bordered(5);
    }

    /// <summary>Hangs over the lower edge of a speech bubble by two pixels; it stands on its tip.</summary>
    private static Sprite SpeechTail()
    {
        var s = new Sprite(9, 7, 4, 6);
        // Rows narrow by two pixels, 9, 7, 5, 3, 1, so the last one is the single pixel at (4, 6),
        // the point the sprite stands on. The light rows are two narrower and leave a dark line on
        // both sides.
        for (int i = 0; i < 5; i++) s.Box(i, i + 2, 9 - 2 * i, 1, Wood[0]);
        for (int i = 0; i < 4; i++) s.Box(1 + i, i + 2, 7 - 2 * i, 1, Bone[4]);
        // Covers the bubble's two lowest rows, its shaded row and its outline, so that bubble and
        // tail run into one another; without it a dark line would part them.
        return s.Box(1, 0, 7, 2, Bone[4]);
    }

    /// <summary>Two little clouds instead of a tail.</summary>
    private static Sprite ThoughtTail() =>
        new Sprite(9, 7, 4, 6).Box(2, 0, 5, 4, Wood[0]).Box(3, 1, 3, 2, Bone[4]).Box(3, 4, 3, 3, Wood[0]).Box(4, 5, 1, 1, Bone[4]);
}
