/*
 * Paints the frames, wells, knobs, arrows and small buttons of the interface out of plain
 * rectangles. List gives the album a name and a function for each sprite, and that function calls
 * a private painter or stacks its boxes on the spot. Later boxes cover earlier ones, so the order
 * of a chain is part of the picture. SmallButton is the ground for the keys, the bin and the
 * closing cross.
 */
using static Hollowmere.Studio.Paint.Palette;

namespace Hollowmere.Studio.Paint;

/// <summary>What can be pressed, chosen, dragged or filled.</summary>
internal static class Controls
{
    public static void List(Album album)
    {
        album.Add("ui_tab", () => Tab(Wood[1], Wood[2], Wood[3], 2));
        album.Add("ui_tab_active", () => Tab(Wood[0], Bone[4], Bone[5], 0));
        album.Add("ui_slot", () => Well(32, 32, Wood, 2));
        album.Add("ui_slot_chosen", () => Well(32, 32, Gold, 3));
        album.Add("ui_slot_off", () => Well(32, 32, Stone, 1));
        album.Add("ui_bar", () => Well(16, 11, Wood, 2));
        // A fill is 5 high because ui_bar is 11 high and loses 3 pixels above and below; change
        // one and the other must follow.
        foreach (var (name, ramp) in ((string, Ramp)[])[("red", Red), ("gold", Gold), ("green", Grass), ("blue", Water), ("plum", Plum), ("grey", Stone), ("bone", Bone)])
            album.Add($"ui_bar_{name}", () => BarFill(ramp));
        album.Add("ui_bar_thin", () => new Sprite(8, 5) { Border = new(2, 2, 2, 2) }.Box(1, 0, 6, 5, Coal[0]).Box(0, 1, 8, 3, Coal[0]).Box(1, 1, 6, 3, Coal[2]));
        album.Add("ui_bar_thin_fill", () => new Sprite(4, 3) { Border = new(1, 1, 1, 1) }.Box(0, 0, 4, 3, Bone[4]).Box(0, 2, 4, 1, Bone[2]).Box(0, 0, 4, 1, Bone[5]));
        album.Add("ui_field", () => Well(16, 16, Wood, 1).Box(3, 3, 10, 10, Slate[0]));       // dark enough for red letters
        album.Add("ui_check_off", () => Well(13, 13, Wood, 2));
        album.Add("ui_check_on", () => Check(Well(13, 13, Gold, 3)));
        album.Add("ui_lock", Lock);
        album.Add("ui_full", () => new Sprite(13, 13).Box(2, 0, 9, 13, Wood[0]).Box(0, 2, 13, 9, Wood[0]).Box(1, 2, 11, 9, Red[3]).Box(2, 1, 9, 11, Red[3]).Box(5, 3, 3, 4, Bone[5]).Box(5, 8, 3, 2, Bone[5]));
        album.Add("ui_slider", () => Well(16, 7, Wood, 2));
        album.Add("ui_slider_knob", () => Knob(9, 13));
        album.Add("ui_scroll", () => Well(9, 16, Wood, 1));
        album.Add("ui_scroll_thumb", () => Knob(9, 16));
        album.Add("ui_arrow_right", () => Arrow(Bone));
        album.Add("ui_arrow_left", () => Arrow(Bone).Mirrored());
        album.Add("ui_arrow_down", () => Arrow(Bone).Turned());
        // The mirror has to come first: a left arrow given a quarter turn points up, but a down
        // arrow mirrored sideways would still point down.
        album.Add("ui_arrow_up", () => Arrow(Bone).Mirrored().Turned());
        album.Add("ui_key", () => SmallButton(Wood).Bordered(4));
        album.Add("ui_key_pressed", () => SmallButton(Wood).Box(1, 1, 13, 13, Wood[1]).Box(1, 1, 13, 1, Gold[4]).Box(1, 13, 13, 1, Gold[3]).Box(1, 2, 1, 11, Gold[3]).Box(13, 2, 1, 11, Gold[3]).Bordered(4));
        album.Add("ui_close", () => Close(Wood));
        album.Add("ui_close_hot", () => Close(Red));
        album.Add("ui_bin", () => Bin(Wood));
        album.Add("ui_bin_hot", () => Bin(Red));
    }

    private static Sprite Lock() => new Sprite(13, 13).Box(3, 0, 7, 7, Wood[0]).Box(4, 1, 5, 6, Metal[3]).Box(5, 2, 3, 5, Wood[0])
        .Box(1, 5, 11, 8, Wood[0]).Box(2, 6, 9, 6, Gold[2]).Box(2, 6, 9, 1, Gold[4]).Box(6, 8, 1, 3, Wood[0]);

    /// <summary>Stands on the upper edge of a window; the active one is open towards it.</summary>
    private static Sprite Tab(uint edge, uint face, uint light, int lower)
    {
        var s = new Sprite(20, 20).Box(2, lower, 16, 20 - lower, Wood[0]).Box(0, lower + 2, 20, 18 - lower, Wood[0]).Box(1, lower + 1, 18, 19 - lower, Wood[0]);
        s.Box(1, lower + 2, 18, 18 - lower, face).Box(2, lower + 1, 16, 1, light);
        // Only a lowered tab gets a closed foot, in rows 17 to 19. With lower = 0 the face runs
        // down to the last row, which makes the opening.
        if (lower > 0) s.Box(1, 17, 18, 2, edge).Box(0, 19, 20, 1, Wood[0]);
        return s.Bordered(6);
    }

    /// <summary>A hollow with a thin edge, dusk blue inside.</summary>
    private static Sprite Well(int w, int h, Ramp edge, int tone)
    {
        var s = new Sprite(w, h).Box(1, 0, w - 2, h, Wood[0]).Box(0, 1, w, h - 2, Wood[0]);
        // tone picks the body, two steps up the lit top and one step down the foot, so it must be
        // at least 1. Gold at 3 uses steps 3, 5 and 2.
        s.Box(1, 1, w - 2, h - 2, edge[tone]).Box(1, 1, w - 2, 1, edge[tone + 2]).Box(1, h - 2, w - 2, 1, edge[tone - 1]);
        s.Box(3, 3, w - 6, h - 6, Slate[0]).Box(3, 4, w - 6, h - 7, Slate[1]).Box(2, 2, w - 4, 1, Wood[0]).Box(2, 2, 1, h - 4, Wood[0]);
        // The border must leave a middle: ui_slider is 7 high, so (7 - 1) / 2 gives 3 and one row
        // remains, where 4 would overlap.
        return s.Bordered(Math.Min(4, (w - 1) / 2), Math.Min(4, (h - 1) / 2));
    }

    /// <summary>Lies inside "ui_bar", three pixels from each edge.</summary>
    private static Sprite BarFill(Ramp ramp) =>
        new Sprite(6, 5) { Border = new(1, 1, 1, 1) }.Box(0, 0, 6, 5, ramp[3]).Box(0, 0, 6, 1, ramp[4]).Box(0, 4, 6, 1, ramp[2]).Box(5, 0, 1, 5, ramp[5]);

    /// <summary>
    /// Draws on the sprite it is given. The short leg falls over columns 3 to 5 and the long one
    /// climbs over 6 to 9, which together span the inside of a 13-pixel Well.
    /// </summary>
    private static Sprite Check(Sprite box)
    {
        for (int i = 0; i < 3; i++) box.Box(3 + i, 6 + i, 1, 2, Gold[5]);
        for (int i = 0; i < 4; i++) box.Box(6 + i, 7 - i, 1, 2, Gold[5]);
        return box;
    }

    private static Sprite Knob(int w, int h) =>
        new Sprite(w, h, w / 2, h / 2).Box(1, 0, w - 2, h, Wood[0]).Box(0, 1, w, h - 2, Wood[0]).Box(1, 1, w - 2, h - 2, Gold[3]).Box(1, 1, w - 2, 1, Gold[5]).Box(1, h - 3, w - 2, 2, Gold[1])
            .Box(3, h / 2 - 1, w - 6, 1, Gold[1]).Box(3, h / 2 + 1, w - 6, 1, Gold[1]).Bordered(3, 3);

    private static Sprite Arrow(Ramp ramp)
    {
        var s = new Sprite(11, 11, 5, 5);
        // Each column starts 1 lower and is 2 shorter, from 11 down to 1, so both halves stay even
        // about row 5. The lighter columns go 7, 5, 3, 1 about the same row.
        for (int i = 0; i < 6; i++) s.Box(2 + i, i, 2, 11 - 2 * i, Wood[0]);
        for (int i = 0; i < 4; i++) s.Box(3 + i, i + 2, 1, 7 - 2 * i, ramp[i == 0 ? 3 : 4]);
        return s.Box(3, 2, 1, 1, ramp[5]);
    }

    private static Sprite SmallButton(Ramp ramp) =>
        new Sprite(15, 15, 7, 7).Box(1, 0, 13, 15, Wood[0]).Box(0, 1, 15, 13, Wood[0]).Box(1, 1, 13, 13, ramp[2]).Box(1, 1, 13, 1, ramp[4]).Box(1, 12, 13, 2, ramp[1]);

    private static Sprite Bin(Ramp ramp) =>
        SmallButton(ramp).Box(6, 2, 3, 1, Bone[4]).Box(3, 3, 9, 1, Bone[5]).Box(4, 5, 7, 7, Bone[4]).Box(4, 11, 7, 1, Bone[3]).Box(5, 6, 1, 5, Wood[1]).Box(7, 6, 1, 5, Wood[1]).Box(9, 6, 1, 5, Wood[1]);

    private static Sprite Close(Ramp ramp)
    {
        var s = SmallButton(ramp);
        // The dark strokes go first because the pale ones share pixels with them, such as (4, 4);
        // what stays visible is a shadow beside each stroke.
        for (int i = 0; i < 7; i++) s.Box(3 + i, 4 + i, 2, 1, Wood[0]).Box(10 - i, 4 + i, 2, 1, Wood[0]);
        for (int i = 0; i < 7; i++) s.Box(4 + i, 3 + i, 1, 2, Bone[5]).Box(10 - i, 3 + i, 1, 2, Bone[5]);
        return s;
    }
}
