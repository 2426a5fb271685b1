/*
 * Makes the signs that stand for keys, gamepad buttons and mouse actions, and the mouse pointers,
 * and lists them in an Album by name. Keys, shoulders, cross and mouse are set from plain boxes,
 * pixel by pixel; round buttons and sticks are baked from ovals first and lettered afterwards. The
 * pointers are read from rows of characters by FromRows. Box and Write draw into the Sprite they
 * are called on, so later calls cover earlier ones, and each sign starts from a Sprite of its own.
 */
using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.Shapes;

namespace Hollowmere.Studio.Paint;

/// <summary>Key caps, buttons of a gamepad, the mouse, and its pointer.</summary>
internal static class InputSigns
{
    public static void List(Album album)
    {
        album.Add("key", () => KeyCap(15));
        // KeyCap is called anew for each arrow, since Write changes the cap it is given; a shared
        // cap would collect all four arrows.
        foreach (var (name, sign) in ((string, string)[])[("up", "↑"), ("down", "↓"), ("left", "←"), ("right", "→")])
            album.Add("key_" + name, () => KeyCap(15).Write(SmallFont.Regular, sign, (15 - SmallFont.Regular.Width(sign)) / 2, 3, Wood[0]));
        // A bracket lying on its back: the bar fills columns 7 to 20 and the two ends rise from
        // it, leaving seven pixels free on either side of the 28.
        album.Add("key_space", () => KeyCap(28).Box(7, 8, 14, 1, Wood[0]).Box(7, 6, 1, 2, Wood[0]).Box(20, 6, 1, 2, Wood[0]));

        foreach (var (name, ramp) in ((string, Ramp)[])[("a", Grass), ("b", Red), ("x", Slate), ("y", Gold)])
            album.Add("pad_" + name, () => RoundButton(name.ToUpperInvariant(), ramp));
        // The second letter decides the shape: lt and rt become triggers, lb and rb do not.
        foreach (string name in (string[])["lb", "rb", "lt", "rt"]) album.Add("pad_" + name, () => Shoulder(name.ToUpperInvariant(), trigger: name[1] == 't'));
        album.Add("pad_stick_l", () => Stick("L"));
        album.Add("pad_stick_r", () => Stick("R"));
        album.Add("pad_menu", () => RoundButton("", Stone).Box(5, 4, 6, 1, Bone[5]).Box(5, 6, 6, 1, Bone[5]).Box(5, 8, 6, 1, Bone[5]));
        // Two windows, one over the other. The order matters: the front one covers a corner of the
        // back one, and only then is it hollowed out.
        album.Add("pad_view", () => RoundButton("", Stone).Box(4, 4, 5, 4, Bone[5]).Box(7, 6, 5, 4, Bone[5]).Box(8, 7, 3, 2, Stone[2]));
        album.Add("pad_dpad", () => Cross(null));
        // The names come from the enum's members, so renaming Direction.Up would also rename
        // pad_dpad_up.
        foreach (var direction in Enum.GetValues<Direction>()) album.Add("pad_dpad_" + direction.ToString().ToLowerInvariant(), () => Cross(direction));

        album.Add("mouse", () => Mouse(0, 0));
        album.Add("mouse_left", () => Mouse(1, 5));
        album.Add("mouse_right", () => Mouse(7, 5));
        album.Add("mouse_wheel", () => Mouse(6, 1));
        album.Add("mouse_cursor", () => Pointer(Bone));
        album.Add("mouse_cursor_pressed", () => Pointer(Gold));
        album.Add("mouse_cursor_hand", Hand);
    }

    private static Sprite KeyCap(int width)
    {
        // Two crossed boxes leave the four corner pixels empty, which rounds the cap. The face
        // then stays one pixel inside, so a dark line remains all round.
        var s = new Sprite(width, 15).Box(1, 0, width - 2, 15, Wood[0]).Box(0, 1, width, 13, Wood[0]);
        s.Box(1, 1, width - 2, 10, Bone[4]).Box(1, 1, width - 2, 1, Bone[5]).Box(1, 11, width - 2, 3, Bone[2]);
        return s.Bordered(4);
    }

    private static Sprite RoundButton(string letter, Ramp ramp)
    {
        var p = new Picture(16, 16, 8, 8);
        p.Fill(Oval(0, 0, 7.4f, 7.4f), Wood, 0);
        p.Fill(Oval(0, .3f, 6.4f, 6.4f), ramp, 1);
        // Flatter and higher than the oval below it: that one reaches down to 6.7, this one to 5,
        // so a dark lip shows at the foot of the button.
        p.Fill(Oval(0, -.6f, 6.2f, 5.6f), ramp, 2);
        p.Line("M-4 -4 Q0 -7 4 -4", ramp, 4, 1);
        // From here on places count from the top left corner, no longer from the middle of the
        // Picture. A letter 5 wide starts at 8 - 3 = 5.
        return p.Bake(outline: false, inner: false).Write(SmallFont.Bold, letter, 8 - (SmallFont.Bold.Width(letter) + 1) / 2, 4, Bone[5]);
    }

    private static Sprite Shoulder(string letters, bool trigger)
    {
        var s = new Sprite(19, 15).Box(trigger ? 3 : 1, 0, trigger ? 13 : 17, 15, Wood[0]).Box(0, trigger ? 3 : 1, 19, trigger ? 12 : 13, Wood[0]).Box(1, 1, 17, 14, Wood[0]);
        // A trigger has a narrower top, 13 pixels against 17, and its body starts a row lower and
        // is a row shorter, so both bodies end at row 11, above the same dark foot.
        s.Box(trigger ? 3 : 1, 1, trigger ? 13 : 17, 2, Stone[4]).Box(1, trigger ? 3 : 2, 17, trigger ? 9 : 10, Stone[2]).Box(1, 12, 17, 2, Stone[1]);
        return s.Write(SmallFont.Regular, letters, (19 - SmallFont.Regular.Width(letters)) / 2, 4, Bone[5]);
    }

    private static Sprite Stick(string letter)
    {
        var p = new Picture(17, 17, 8, 8);
        // The half pixel moves the centre from 8 to 8.5, the true middle of 17 pixels.
        p.Fill(Oval(.5f, .5f, 8, 8), Wood, 0);
        p.Fill(Oval(.5f, .5f, 7, 7), Stone, 1);
        p.Fill(Oval(.5f, 0, 5.6f, 5.6f), Stone, 3);
        p.Fill(Oval(.5f, .5f, 4.8f, 4.8f), Stone, 2);
        return p.Bake(outline: false, inner: false).Write(SmallFont.Regular, letter, 7, 5, Bone[5]);
    }

    private static Sprite Cross(Direction? lit)
    {
        var s = new Sprite(17, 17).Box(5, 0, 7, 17, Wood[0]).Box(0, 5, 17, 7, Wood[0]).Box(6, 1, 5, 15, Stone[2]).Box(1, 6, 15, 5, Stone[2]).Box(6, 1, 5, 1, Stone[4]).Box(1, 6, 5, 1, Stone[4]).Box(11, 6, 5, 1, Stone[4]);
        s.Box(6, 15, 5, 1, Stone[1]).Box(1, 10, 5, 1, Stone[1]).Box(11, 10, 5, 1, Stone[1]).Box(7, 7, 3, 3, Stone[1]);
        // Painted last, over the light and dark edges of the arm. Each lit square is 5 by 5 and
        // ends where the middle, pixels 6 to 10, begins; null leaves the cross unlit.
        return lit switch
        {
            Direction.Up => s.Box(6, 1, 5, 5, Gold[4]),
            Direction.Down => s.Box(6, 11, 5, 5, Gold[4]),
            Direction.Left => s.Box(1, 6, 5, 5, Gold[4]),
            Direction.Right => s.Box(11, 6, 5, 5, Gold[4]),
            _ => s,
        };
    }

    /// <summary>A mouse with the part from the given column marked.</summary>
    private static Sprite Mouse(int lit, int width)
    {
        // The width also chooses what is marked: 0 nothing, 1 the wheel, which has a fixed place,
        // and more than 1 a button that starts at column lit.
        var s = new Sprite(13, 17).Box(3, 0, 7, 17, Wood[0]).Box(1, 1, 11, 15, Wood[0]).Box(0, 3, 13, 11, Wood[0]);
        s.Box(3, 1, 7, 15, Bone[4]).Box(1, 3, 11, 11, Bone[4]).Box(2, 2, 9, 13, Bone[4]).Box(2, 14, 9, 1, Bone[3]).Box(3, 15, 7, 1, Bone[2]);
        // Follows the rounded shoulder. The left button takes columns 1 to 5, then 2 to 5, then 3
        // to 5 going up; the right one loses its columns on the other side, 7 to 11 down to 7 to
        // 9.
        if (width > 1) s.Box(lit, 3, width, 4, Red[3]).Box(lit == 1 ? 2 : lit, 2, width - 1, 1, Red[3]).Box(lit == 1 ? 3 : lit, 1, width - 2, 1, Red[4]);
        s.Box(1, 7, 11, 1, Bone[2]).Box(6, 1, 1, 6, Bone[2]);
        if (width == 1) s.Box(5, 2, 3, 5, Wood[0]).Box(6, 3, 1, 3, Red[4]);
        return s;
    }

    private static Sprite Pointer(Ramp ramp)
    {
        string[] rows = ["#", "##", "#+#", "#++#", "#+++#", "#++++#", "#+++++#", "#++++++#", "#+++++++#", "#++++.####", "#+.#+.#", "#.# #+.#", "##  #+.#", "     #+.#", "     ####"];
        return FromRows(rows, ramp);
    }
    private static Sprite Hand()
    {
        string[] rows = ["   ##", "  #++#", "  #+.#", "  #+.#", "  #+.###", "  #+.#+.##", "  #+.#+.#.#", " ##+++++++.#", "#+#+++++++.#", "#++++++++..#", " #+++++++..#", "  #++++++.#", "   #++++..#", "   ########"];
        return FromRows(rows, Skin);
    }
    private static Sprite FromRows(string[] rows, Ramp ramp)
    {
        // Rows may differ in length: the longest sets the width, and pixels beyond the end of a
        // shorter row are not written. There must be at least one row, because Max throws on none.
        var s = new Sprite(rows.Max(r => r.Length), rows.Length);
        for (int y = 0; y < rows.Length; y++)
            for (int x = 0; x < rows[y].Length; x++)
                s[x, y] = rows[y][x] switch { '#' => Wood[0], '+' => ramp[4], '.' => ramp[3], _ => 0 };
        return s;
    }
}
