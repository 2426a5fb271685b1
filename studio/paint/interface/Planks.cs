using static Hollowmere.Studio.Paint.Palette;

namespace Hollowmere.Studio.Paint;

/// <summary>
/// What can be pressed is an oak plank with brass nails; the one in focus is lit and rimmed with brass, and a pressed one
/// sinks. The rim alone lies over planks that may be of no use now. A card is a board of several planks, for rows with more than one line. Their grain repeats, so show them with the style Framed.
/// </summary>
internal static class Planks
{
    private const int Width = 76, Height = 20, Ends = 10;
    private const uint Lit = 0x28fff0c0;

    public static void List(Album album)
    {
        album.Add("ui_button", () => Plank(Wood, 2, Wood[4]));
        album.Add("ui_button_hot", () => Rimmed(Plank(Wood, 3, Wood[5]), 0));
        album.Add("ui_button_pressed", () => Rimmed(Sunk(Wood, 2), 2));
        album.Add("ui_button_off", () => Plank(Stone, 1, Stone[2], Stone));
        album.Add("ui_button_focus", () => Rimmed(new Sprite(Width, Height).Box(2, 2, Width - 4, Height - 5, Lit), 0).Bordered(Ends, 8));
        album.Add("ui_card", () => Board(Wood, 2));
        album.Add("ui_card_hot", () => Board(Wood, 3, rimmed: true));
        album.Add("ui_card_pressed", () => Rimmed(SunkBoard(Wood, 2), 2));
        album.Add("ui_row", () => Line(Bone[3], Bone[2]));
        album.Add("ui_row_hot", () => Strip(Gold[5], Gold[3], Gold[2]));
    }

    private static Sprite Plank(Ramp wood, int tone, uint light, Ramp? nails = null)
    {
        var s = Body(0);
        s.Box(1, 1, Width - 2, Height - 4, wood[tone]).Box(1, 1, Width - 2, 1, light).Box(1, 2, 1, Height - 5, wood[tone + 1]);
        Grain(s, wood, tone, 0);
        s.Box(1, Height - 4, Width - 2, 1, wood[tone - 1]).Box(1, Height - 3, Width - 2, 2, wood[Math.Max(1, tone - 1)]).Box(1, Height - 2, Width - 2, 1, wood[0]);
        return Nailed(s, nails ?? Gold, 8).Bordered(Ends, 8);
    }

    private static Sprite Board(Ramp wood, int tone, bool rimmed = false)
    {
        const int height = 2 * Height;
        var s = new Sprite(Width, height).Box(1, 0, Width - 2, height, Wood[0]).Box(0, 1, Width, height - 2, Wood[0]).Box(1, 1, Width - 2, height - 4, wood[tone]);
        Grain(s, wood, tone, 0);
        Grain(s, wood, tone, Height - 2);
        s.Box(1, 1, Width - 2, 1, rimmed ? Gold[5] : wood[tone + 2]).Box(1, height - 4, Width - 2, 1, wood[tone - 1]).Box(1, height - 3, Width - 2, 2, wood[tone - 1]);
        if (rimmed) s.Box(1, 2, 1, height - 4, Gold[4]).Box(Width - 2, 2, 1, height - 4, Gold[3]).Box(1, height - 2, Width - 2, 1, Gold[3]);
        return Nailed(Nailed(s, Gold, 4), Gold, height - 8).Bordered(Ends);
    }

    /// <summary>Its lower face has gone into the frame, and the frame's shadow falls on it.</summary>
    private static Sprite Sunk(Ramp wood, int tone)
    {
        var s = Body(2);
        s.Box(1, 3, Width - 2, Height - 4, wood[tone]).Box(1, 3, Width - 2, 2, wood[tone - 1]);
        Grain(s, wood, tone, 2);
        return Nailed(s, Gold, 10).Bordered(Ends, 8);
    }

    private static Sprite SunkBoard(Ramp wood, int tone)
    {
        const int height = 2 * Height;
        var s = new Sprite(Width, height).Box(1, 2, Width - 2, height - 2, Wood[0]).Box(0, 3, Width, height - 4, Wood[0]).Box(1, 3, Width - 2, height - 4, wood[tone]).Box(1, 3, Width - 2, 2, wood[tone - 1]);
        Grain(s, wood, tone, 2);
        Grain(s, wood, tone, Height);
        return Nailed(Nailed(s, Gold, 6), Gold, height - 6).Bordered(Ends);
    }

    private static Sprite Body(int top) =>
        new Sprite(Width, Height).Box(1, top, Width - 2, Height - top, Wood[0]).Box(0, top + 1, Width, Height - top - 2, Wood[0]);

    private static void Grain(Sprite s, Ramp wood, int tone, int down)
    {
        foreach (var (x, y, length) in ((int, int, int)[])[(4, 4, 17), (29, 4, 9), (52, 5, 19), (14, 7, 12), (37, 8, 20), (5, 12, 22), (33, 12, 6), (46, 13, 15), (18, 14, 14), (63, 10, 9)])
            s.Box(x, y + down, length, 1, Mix(wood[tone], wood[tone - 1], .5f));
        foreach (var (x, y, length) in ((int, int, int)[])[(9, 5, 8), (40, 5, 7), (22, 10, 11), (55, 9, 6), (12, 13, 5), (50, 14, 8)])
            s.Box(x, y + down, length, 1, Mix(wood[tone], wood[tone + 1], .3f));
    }

    private static Sprite Nailed(Sprite s, Ramp metal, int y)
    {
        foreach (int x in (int[])[4, Width - 6]) s.Box(x, y, 3, 3, Wood[0]).Box(x, y, 2, 2, metal[3]).Box(x, y, 1, 1, metal[5]);
        return s;
    }

    private static Sprite Rimmed(Sprite s, int top)
    {
        int bottom = s.Height - 2;
        s.Box(1, top + 1, Width - 2, 1, Gold[5]).Box(1, top + 1, 1, bottom - top, Gold[4]).Box(Width - 2, top + 1, 1, bottom - top, Gold[3]).Box(1, bottom, Width - 2, 1, Gold[3]);
        return s;
    }

    /// <summary>A line of a page, ruled below.</summary>
    private static Sprite Line(uint ink, uint ends) =>
        new Sprite(24, 16).Box(2, 15, 20, 1, ink).Box(0, 15, 2, 1, ends).Box(22, 15, 2, 1, ends).Bordered(4);

    /// <summary>The line in focus: gilded, with its letters still dark.</summary>
    private static Sprite Strip(uint face, uint edge, uint shade) =>
        new Sprite(24, 16).Box(1, 0, 22, 16, shade).Box(0, 1, 24, 14, shade).Box(1, 1, 22, 14, edge).Box(2, 2, 20, 12, face).Bordered(4);
}
