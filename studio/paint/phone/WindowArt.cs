/*
 * Paints the frame, the tab board with its rail, the tabs and their icons, and a few small
 * buttons. List hands the album a painter for each. Bin, Channel and Close start from Key, which
 * returns a plank that is not yet baked, draw their sign on it and bake it. Tab icons go through
 * Draw, which scales and bakes a sign, and the resting look is the same icon put through Faded.
 * Board, Rail and the tabs are set straight on a Sprite in whole pixels, with measures taken from
 * the constants at the top.
 */
using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.Shapes;

namespace Hollowmere.Studio.Paint;

/// <summary>
/// What only a phone's windows show: a large frame with a board for tabs at its right, where the thumb is. An active tab
/// is a piece of the page that hangs over the board.
/// </summary>
internal static class WindowArt
{
    private const string Folder = "Kestrune/NativeMobileUI/";
    private const int BoardWidth = 40, BoardHeight = 360, TabWidth = 44, TabHeight = 64, Icon = 32;

    /// <summary>A tab's own part of its picture; the next one begins soon.</summary>
    private const int TabTop = 8, TabBottom = 56;

    /// <summary>
    /// Name becomes part of a sprite's name, as in NavBar_Icon_Map_Active_mobile, so changing it
    /// here changes what the album calls the picture.
    /// </summary>
    private static readonly (string Name, Action<Picture> Draw)[] Tabs = [("Quests", Person), ("Character", p => ToolIcons.Satchel(p, Wood)), ("Talents", Book), ("Map", Map)];

    public static void List(Album album)
    {
        album.Add(Folder + "NavBar_FrameBg", Frame);
        album.Add(Folder + "NavBar_bg_mobile", Board);
        album.Add(Folder + "NavBar_Breaker", Rail);
        album.Add(Folder + "X_Btn", Close);
        album.Add("Kestrune/MobileSprites/bin", Bin);
        album.Add("Kestrune/KestruneChannelIcon", Channel);
        album.Add(Folder + "NavBar_btn_active_mobile", ActiveTab);
        album.Add(Folder + "NavBar_btn_inactive_mobile", RestingTab);
        foreach (var (name, draw) in Tabs)
        {
            album.Add($"{Folder}NavBar_Icon_{name}_Active_mobile", () => Draw(draw));
            // The icon is drawn afresh for the resting look. Faded changes the sprite it is given,
            // so a shared one would darken the active icon too.
            album.Add($"{Folder}NavBar_Icon_{name}_Inactive_mobile", () => Faded(Draw(draw)));
        }
    }

    /// <summary>Parchment as in all windows, in oak that is strapped with brass at the corners.</summary>
    private static Sprite Frame()
    {
        // The first four are the borders, with repeat between them, which makes the sprite 60 + 48
        // + 59 = 167 wide and 52 + 48 + 51 = 151 high. edge is how much of the usual frame's rim
        // is copied as it is, and strap is the length of a brass strap.
        const int left = 60, top = 52, right = 59, bottom = 51, repeat = 48, edge = 12, strap = 30;
        var usual = Catalogue.Paint("ui_frame_parchment");
        int width = left + repeat + right, height = top + repeat + bottom;
        var s = new Sprite(width, height) { Border = new(left, top, right, bottom) };
        for (int y = 0; y < height; y++)
            for (int x = 0; x < width; x++) s[x, y] = usual[Along(x, width, usual.Width), Along(y, height, usual.Height)];
        // Straps lie one pixel in from the outer edge and seven from the corner. Those along the
        // top end at column 36 on the left and begin at 130 on the right, well within the borders,
        // so no brass gets into the 48 pixels between them.
        foreach (int y in (int[])[1, height - 6])
            foreach (int x in (int[])[7, width - 7 - strap]) Strap(x, y, strap, 5);
        foreach (int x in (int[])[1, width - 6])
            foreach (int y in (int[])[7, height - 7 - strap]) Strap(x, y, 5, strap);
        return s;

        // Finds the pixel of the usual frame that belongs to a pixel of this one. The outer 12 at
        // either end come from the matching end, and the stretch between runs through the same 48
        // source pixels again and again. With size 167, columns 60 and 108 both give 12, so the
        // part between the borders joins up with itself. For the seams not to show, the usual
        // frame's pattern has to repeat every 48 pixels as well.
        static int Along(int at, int size, int of) => at < edge ? at : at >= size - edge ? of - (size - at) : edge + (at - edge) % repeat;

        void Strap(int x, int y, int w, int h)
        {
            s.Box(x, y, w, h, Gold[2]).Box(x, y, w, 1, Gold[4]).Box(x, y + h - 1, w, 1, Gold[1]);
            // Nails sit at 5, 15 and 25 along the strap, and w > h tells which way it runs. Each
            // is a dark square of two by two with one bright pixel at its upper left.
            for (int i = 5; i < strap; i += 10) s.Box(x + (w > h ? i : 1), y + (w > h ? 1 : i), 2, 2, Gold[0]).Box(x + (w > h ? i : 1), y + (w > h ? 1 : i), 1, 1, Gold[5]);
        }
    }

    private static Sprite Board()
    {
        const int far = BoardWidth - 1;
        // The last column is two rows shorter at top and bottom, which rounds the corners on the
        // right; those on the left stay square.
        var s = new Sprite(BoardWidth, BoardHeight).Box(0, 0, far, BoardHeight, Wood[0]).Box(far, 2, 1, BoardHeight - 4, Wood[0]);
        s.Box(0, 1, far, BoardHeight - 2, Wood[2]).Box(0, 1, far, 1, Wood[4]).Box(0, BoardHeight - 3, far, 2, Wood[1]).Box(far - 1, 2, 1, BoardHeight - 4, Wood[1]);
        s.Box(19, 2, 1, BoardHeight - 4, Wood[1]).Box(20, 2, 1, BoardHeight - 4, Wood[3]);
        for (int i = 0; i < 46; i++)
        {
            // Products and remainders scatter the grain without a random source, so the board
            // comes out the same each time. For i = 3, x is 2 + 51 % 35 = 18, y is 6 + 159 % 330 =
            // 165 and length is 9 + 21 % 15 = 15. The remainders keep the streaks within columns 2
            // to 36 and no lower than row 357.
            int x = 2 + i * 17 % 35, y = 6 + i * 53 % 330, length = 9 + i * 7 % 15;
            s.Box(x, y, 1, length, i % 3 == 0 ? Mix(Wood[2], Wood[3], .35f) : Mix(Wood[2], Wood[1], .5f));
        }
        // The brass bands come after the grain, so that they cover the streaks that run into them.
        foreach (int y in (int[])[2, BoardHeight - 9]) s.Box(0, y, far, 6, Gold[2]).Box(0, y, far, 1, Gold[4]).Box(0, y + 5, far, 1, Gold[1]).Box(6, y + 2, 2, 2, Gold[0]).Box(31, y + 2, 2, 2, Gold[0]);
        return s;
    }

    private static Sprite Rail()
    {
        const int height = BoardHeight - 2;
        return new Sprite(6, height).Box(0, 0, 6, height, Wood[0]).Box(1, 0, 4, height, Gold[2]).Box(2, 0, 1, height, Gold[4]).Box(4, 0, 1, height, Gold[1]);
    }

    /// <summary>A small plank in brass, as large as a fingertip.</summary>
    private static Picture Key(Ramp face)
    {
        // Four plates, each smaller than the one beneath, leave a dark rim, a ring of brass and a
        // groove around the face. The caller has to bake the picture once its sign is on it.
        var p = new Picture(Icon, Icon, Icon / 2, Icon / 2);
        p.Fill(Rect(-15, -15, 30, 30, 4), Wood, 0);
        p.Fill(Rect(-14, -14, 28, 28, 3), Gold, 4.4f, 2);
        p.Fill(Rect(-12, -12, 24, 24, 2), face, 0);
        p.Fill(Rect(-11, -11, 22, 21, 2), face, 2.6f, 1.6f);
        return p;
    }

    private static Sprite Bin()
    {
        var p = Key(Wood);
        p.Fill(Rect(-6, -4, 12, 12, 1), Wood, 0);
        p.Fill(Rect(-5, -4, 10, 11, 1), Bone, 4.6f, 3.4f);
        // The body fills columns -5 to 4. Taking 1 off the right rib puts the three at -3, 0 and
        // 2, with two free columns left on both sides.
        foreach (int x in (int[])[-3, 0, 3]) p.Dot(x - (x > 0 ? 1 : 0), -2, 1, 7, Bone, 1);
        p.Fill(Rect(-8, -8, 16, 4, 1), Wood, 0);
        p.Fill(Rect(-7, -7, 14, 2, 1), Bone, 5);
        p.Fill(Rect(-2, -9, 4, 2, 1), Bone, 4.4f);
        return p.Bake(outline: false, inner: false);
    }

    /// <summary>People talk.</summary>
    private static Sprite Channel()
    {
        var p = Key(Slate);
        p.Fill("M-9 -7 L9 -7 L9 5 L0 5 L-4 9 L-4 5 L-9 5Z", Wood, 0);
        p.Fill("M-8 -6 L8 -6 L8 4 L-1 4 L-3 7 L-3 4 L-8 4Z", Bone, 5, 4);
        foreach (int x in (int[])[-5, -1, 3]) p.Dot(x, -2, 2, 2, Slate, 1);
        return p.Bake(outline: false, inner: false);
    }

    private static Sprite Close()
    {
        var p = Key(Red);
        // The whole dark cross is drawn first, 1.6 lower, and the light one over it. Doing shadow
        // and light stroke by stroke would lay the second stroke's shadow across the first stroke.
        foreach (var (tone, down) in ((float, float)[])[(0, 1.6f), (5, 0)])
        {
            p.Line(Bone, tone, 4, -6, -6 + down, 6, 6 + down);
            p.Line(Bone, tone, 4, 6, -6 + down, -6, 6 + down);
        }
        return p.Bake(outline: false, inner: false);
    }

    private static Sprite ActiveTab()
    {
        const int far = TabWidth - 2, height = TabBottom - TabTop;
        // The dark shape reaches one pixel beyond the Bone one at the top, the bottom and the
        // right, which leaves a rim there. On the left both begin at column 2, so no dark line
        // parts the tab from the page. The second box of each pair is wider but shorter, which
        // rounds the corners.
        var s = new Sprite(TabWidth, TabHeight).Box(2, TabTop, far - 3, height, Wood[0]).Box(2, TabTop + 2, far - 1, height - 4, Wood[0]);
        s.Box(2, TabTop + 1, far - 3, height - 2, Bone[4]).Box(2, TabTop + 2, far - 2, height - 4, Bone[4]);
        return s.Box(2, TabTop + 1, far - 3, 1, Bone[5]).Box(2, TabBottom - 2, far - 3, 1, Bone[3]).Box(far - 1, TabTop + 3, 1, height - 6, Bone[3]);
    }

    /// <summary>Let into the board.</summary>
    private static Sprite RestingTab()
    {
        // It spans rows 10 to 53, two fewer at either end than the active tab's 8 to 55. Shade
        // along its upper rows and light along the lowest make it look sunken.
        const int left = 8, width = 32, height = TabBottom - TabTop - 4;
        var s = new Sprite(TabWidth, TabHeight).Box(left + 1, TabTop + 2, width - 2, height, Wood[0]).Box(left, TabTop + 3, width, height - 2, Wood[0]);
        return s.Box(left + 1, TabTop + 3, width - 2, height - 2, Wood[1]).Box(left + 1, TabTop + 3, width - 2, 2, Mix(Wood[0], Wood[1], .5f)).Box(left + 1, TabTop + height + 1, width - 2, 1, Wood[3]);
    }

    private static Sprite Draw(Action<Picture> draw)
    {
        var p = new Picture(Icon, Icon, Icon / 2, Icon / 2);
        // Person and Book reach 13 units from the middle; 1.1 makes that 14.3, still inside the 16
        // that the icon has to each side.
        p.Push(0, 0, 0, 1.1f, 1.1f);
        draw(p);
        p.Pop();
        return p.Bake();
    }

    /// <summary>As if it lay in the board's shade.</summary>
    private static Sprite Faded(Sprite sprite)
    {
        // Works in place and returns the same sprite. Empty pixels are passed over, since mixing
        // would give them a colour and fill in the icon's background.
        for (int y = 0; y < sprite.Height; y++)
            for (int x = 0; x < sprite.Width; x++)
                if (sprite[x, y] != 0) sprite[x, y] = Mix(sprite[x, y], Wood[1], .35f);
        return sprite;
    }

    private static void Person(Picture p)
    {
        // Drawn from back to front: shoulders, head, crown, brim. The brim hides the top of the
        // face and the crown's lower edge, but ends above the eyes.
        p.Form("M-11 12 Q-10 3 0 3 Q10 3 11 12Z", Slate, 3, 2);
        p.Part().Ball(0, -1, 6, 6.4f, Skin, 4.6f, 3);
        p.Dot(-3, 0, 1, 2, Wood, 0);
        p.Dot(2, 0, 1, 2, Wood, 0);
        p.Part().Form("M-6 -5 Q-6 -13 0 -13 Q6 -13 6 -5Z", Plum, 2.6f, 1.6f);
        p.Part().Form("M-11 -5 Q0 -8 11 -5 Q8 -2 0 -3.4 Q-8 -2 -11 -5Z", Plum, 3, 1.2f);
    }

    private static void Book(Picture p)
    {
        p.Form("M-13 -6 L13 -6 L13 10 L-13 10Z", Red, 2.6f, 1.6f);
        // side mirrors one page to the left and the right of the fold. The right one has a lower
        // tone, 4.4 against 5, so that the two can be told apart. Lines of writing rise by 2
        // towards the outside, as the page's upper edge does.
        foreach (int side in (int[])[-1, 1])
        {
            p.Part().Fill($"M0 -5 Q{side * 6} -10 {side * 12} -7 L{side * 12} 7 Q{side * 6} 4 0 9Z", Bone, side < 0 ? 5 : 4.4f, side < 0 ? 4 : 3.4f);
            for (int row = 0; row < 3; row++) p.Line(Bone, 2, 1, side * 3, -2 + row * 3.4f, side * 9, -4 + row * 3.4f);
        }
    }

    private static void Map(Picture p)
    {
        // The middle panel has a lower tone and slants the other way, which makes the sheet look
        // folded. The river or path in Water comes after all three because it runs across both
        // folds.
        p.Fill("M-12 -8 L-4 -11 L-4 8 L-12 11Z", Bone, 5, 4);
        p.Part().Fill("M-4 -11 L4 -8 L4 11 L-4 8Z", Bone, 3.8f, 3.2f);
        p.Part().Fill("M4 -8 L12 -11 L12 8 L4 11Z", Bone, 5, 4);
        p.Line("M-9 6 Q-8 0 -3 2 Q2 5 4 -1", Water, 3, 1.8f);
        p.Line(Red, 3, 2.2f, 6, -6, 10, -2);
        p.Line(Red, 3, 2.2f, 10, -6, 6, -2);
    }
}
