/*
 * Paints the touch controls and writes them as PNG files below the port folder. PaintAll drives it
 * all and saves two atlases built from tiles, a plainer atlas, the joystick, the slot frame and a
 * glyph for food. Button paints one control at art size, Shaded puts a rim around it, and Enlarge
 * copies it into an atlas as blocks of pixels. Places in the atlases are fixed numbers that have
 * to agree with the art size times the scale. PlainAtlas takes its controls from the front of
 * Buttons, so the order there matters.
 */
using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.Shapes;

namespace Hollowmere.Studio.Paint;

/// <summary>
/// The controls on a phone's screen. Each has a colour and a shape of its own, so that a thumb's way to it is found out
/// of the corner of an eye, by night as well. The game knows their places in the atlas.
/// </summary>
internal static class TouchArt
{
    /// <summary>An art pixel has four by four in the file, since controls are drawn in any size.</summary>
    private const int Fine = 4, Coarse = 3, Large = 5;
    /// <summary>
    /// The tiles have to fit in here: the lowest begin at row 645 and are 49 * 4 = 196 high, which
    /// ends at 841; the rightmost begin at column 1535 and are 208 wide, which ends at 1743.
    /// </summary>
    private const int AtlasWidth = 1774, AtlasHeight = 887;
    /// <summary>
    /// Scales the sign on a button's face. It works within Button's own .94, so a sign comes out
    /// about 1.33 times as large as it is drawn.
    /// </summary>
    private const float Glyph = 1.42f;
    private const uint Shade = 0x70140f1e;

    /// <summary>
    /// A button is 52 by 49 art pixels, 208 by 196 here, so the first one fills columns 32 to 239
    /// and its pressed look starts at 246. A larger picture in Button would soon make neighbours
    /// overlap. The first five entries are paired with PlainPlaces by position, and Glyphs picks
    /// entries 1 and 5 by number. Glyphs must also stay below this field, since static fields are
    /// set in the order of the text.
    /// </summary>
    private static readonly Tile[] Buttons =
    [
        new(32, 246, 41, Green, Palm),
        new(462, 674, 41, Orange, p => ToolIcons.Hammer(p, Metal, Wood)),
        new(892, 1105, 41, Red, p => ToolIcons.Sword(p, Metal, Gold)),
        new(1322, 1535, 41, Slate, Sack),
        new(32, 246, 244, Coal, p => { p.Fill(Rect(-6, -7, 4.4f, 14, 1), Bone, 5, 3.6f); p.Fill(Rect(1.6f, -7, 4.4f, 14, 1), Bone, 5, 3.6f); }),
        new(462, 674, 244, Green, p => p.Line("M-7 0 L-2 6 L8 -6", Bone, 4.8f, 4)),
        new(892, 1105, 244, Red, p => { p.Line("M-3 -6 L-8 -1 L-3 4", Bone, 4.8f, 3.2f); p.Line("M-7 -1 L3 -1 Q8 -1 8 3 Q8 7 3 7", Bone, 4.8f, 3.2f); }),
        new(1322, 1535, 244, Gold, p => { p.Line("M7 -2 Q5 -8 -1 -7.4 Q-8 -6 -7.6 1 Q-6 8 1 7.4 Q5 7 7 3", Bone, 4.8f, 3); p.Fill("M3 -1 L11 -1 L9 -9Z", Bone, 5, 4); }),
        new(32, 246, 444, Water, p => { p.Line("M2 -10 L2 3 Q2 8 -3 8 Q-8 8 -8 2", Metal, 4.8f, 2.6f); p.Fill("M-11 3 L-8 -3 L-5 4Z", Metal, 5, 4); p.Line(Oval(2, -10, 2, 2), Metal, 4.4f, 1.6f); }),
        new(892, 1105, 645, Water, p => Lens(p, plus: true)),
        new(1322, 1535, 645, Water, p => Lens(p, plus: false)),
    ];

    /// <summary>What the keeper does for a living: he digs, and he builds.</summary>
    private static readonly Tile[] Glyphs = [Buttons[1] with { Draw = p => ToolIcons.Shovel(p, Metal, Bone) }, Buttons[5]];

    /// <summary>Where the buttons for interacting, work, attack, pockets and pause lie in the plainer atlas, by their middles.</summary>
    private static readonly (int X, int Y)[] PlainPlaces = [(1552, 224), (221, 666), (665, 666), (1108, 224), (1110, 669)];

    /// <summary>
    /// Normal and Pressed are the left columns of the two looks and Top is the row they share, all
    /// in atlas pixels. Ramp colours the field, and Draw paints the sign around the button's
    /// middle.
    /// </summary>
    private sealed record Tile(int Normal, int Pressed, int Top, Ramp Ramp, Action<Picture> Draw);

    /// <summary>
    /// Writes the pictures and returns how many there are. The 6 is kept by hand, one for each Save
    /// call, so it has to change along with them.
    /// </summary>
    public static int PaintAll(string port)
    {
        string folder = Path.Combine(port, "QH2Touch");
        Save(Atlas(Buttons), folder, "Controles-Unificados-v14");
        Save(Atlas(Glyphs), folder, "Action-Glyphs-RC43");
        Save(PlainAtlas(), port, "TouchHud");

        // The ring takes 88 * 3 = 264 pixels both ways. The thumb stands to its right from column
        // 267 and takes 46 * 3 = 138, which ends at 405 of 406.
        var joystick = new Sprite(406, 264);
        Enlarge(Ring(), joystick, 0, 0, Coarse);
        Enlarge(Thumb(), joystick, 267, 3, Coarse);
        Save(joystick, folder, "Joystick-QH2");

        Save(Enlarged(Slot()), folder, "Hotbar-Slot-Frame");
        Save(Enlarged(Catalogue.Paint("i_bread")), folder, "Food-Wheel-Glyph");
        return 6;
    }

    /// <summary>
    /// Glyphs comes through here with just two tiles, so these lie where buttons 1 and 5 lie in the
    /// full atlas, and the rest is left undrawn.
    /// </summary>
    private static Sprite Atlas(Tile[] tiles)
    {
        var atlas = new Sprite(AtlasWidth, AtlasHeight);
        foreach (var (normal, pressed, top, ramp, draw) in tiles)
        {
            Enlarge(Button(ramp, draw, false), atlas, normal, top, Fine);
            Enlarge(Button(ramp, draw, true), atlas, pressed, top, Fine);
        }
        return atlas;
    }

    /// <summary>One look of each: the game tints it when it is pressed.</summary>
    private static Sprite PlainAtlas()
    {
        var atlas = new Sprite(AtlasWidth, AtlasHeight);
        // Zip stops at the shorter list, so the five places take the first five buttons and the
        // others are left out.
        foreach (var ((x, y), tile) in PlainPlaces.Zip(Buttons))
        {
            var button = Button(tile.Ramp, tile.Draw, false);
            // PlainPlaces holds middles, while Enlarge wants the upper left corner. A button is
            // 260 by 245 at this scale, so the one at (1552, 224) starts at (1422, 102).
            // Multiplying before halving loses no more than half a pixel.
            Enlarge(button, atlas, x - button.Width * Large / 2, y - button.Height * Large / 2, Large);
        }
        return atlas;
    }

    /// <summary>A bright field within gold, so that it is found by night; a shade around it, so that it is found on a sunny path.</summary>
    private static Sprite Button(Ramp ramp, Action<Picture> draw, bool pressed)
    {
        var p = new Picture(52, 49, 26, 24);
        // Two frames are pushed, this one to shrink the whole button and a later one for the sign,
        // and both are popped below. A draw has to pop whatever it pushes, or those Pops would
        // take off the wrong frame.
        p.Push(0, 0, 0, .94f, .94f);
        p.Fill(Oval(0, .6f, 24, 23), Wood, 0);
        p.Fill(Oval(0, 0, 22.6f, 21.6f), Gold, pressed ? 5 : 4.6f, pressed ? 4 : 2.4f);
        p.Fill(Oval(0, 0, 20, 19), ramp, 0);
        // When pressed, the field's tone falls from 3.4 to 1.2, it lies .6 low instead of .4 high,
        // and the sign drops by 1. The outer ovals keep their size, so both looks fit the same
        // tile.
        p.Fill(Oval(0, pressed ? .6f : -.4f, 19, 17.8f), ramp, pressed ? 1.2f : 3.4f, pressed ? 2.4f : 1.8f);
        p.Part().Push(0, pressed ? 1 : 0, 0, Glyph, Glyph);
        draw(p);
        p.Pop();
        p.Pop();
        return Shaded(p.Bake(outline: false));
    }

    /// <summary>
    /// Colours the empty pixels next to the button. The result goes into a second sprite because
    /// IsNear reads neighbours: done in place, fresh shade would count as button and spread over
    /// the pixels that follow.
    /// </summary>
    private static Sprite Shaded(Sprite sprite)
    {
        var shaded = new Sprite(sprite.Width, sprite.Height, sprite.X, sprite.Y);
        for (int y = 0; y < sprite.Height; y++)
            for (int x = 0; x < sprite.Width; x++)
                shaded[x, y] = sprite[x, y] != 0 ? sprite[x, y] : IsNear(sprite, x, y) ? Shade : 0;
        return shaded;
    }

    /// <summary>
    /// Looks one pixel to all four sides and a second one upwards, which makes the shade thicker
    /// beneath: a lone pixel at row 20 shades row 19 above it, but rows 21 and 22 below. Along the
    /// edges it asks for coordinates such as -1, so it relies on the indexer to accept them.
    /// </summary>
    private static bool IsNear(Sprite sprite, int x, int y) =>
        sprite[x - 1, y] != 0 || sprite[x + 1, y] != 0 || sprite[x, y - 1] != 0 || sprite[x, y + 1] != 0 || sprite[x, y - 2] != 0;

    private static void Palm(Picture p)
    {
        p.Form("M-6 10 L-7 1 Q-11 -3 -8 -5 Q-5 -5 -4 -2 L-5 -9 Q-3 -11 -2 -8 L-1 -10 Q1 -12 2 -9 L3 -9 Q5 -10 5 -7 L6 -6 Q8 -6 7 0 L5 10Z", Skin, 4, 2);
        p.Touch(Svg("M-2 -8 L-1 -3 M2 -9 L2 -3 M5 -7 L5 -2"), -1, 1);
    }

    private static void Sack(Picture p)
    {
        p.Form("M-4 -5 L-7 -11 L-2 -9.6 L0 -11.4 L2 -9.6 L7 -11 L4 -5Z", Bone, 3.8f, 2);
        p.Part().Form("M-4 -5 Q-13 1 -10 8 Q-8 11 0 11 Q8 11 10 8 Q13 1 4 -5Z", Bone, 3.4f, 2.4f);
        p.Part().Line("M-5 -5 L5 -5", Red, 3.4f, 3);
    }

    /// <summary>
    /// Both bars have their middle at (-2, -2), as the glass has, so adding the upright one turns a
    /// minus into a plus. The handle goes first because the glass covers its upper end.
    /// </summary>
    private static void Lens(Picture p, bool plus)
    {
        p.Rod(Wood, 4, 2.4f, 4, 4, 4, 10, 10);
        p.Part().Fill(Oval(-2, -2, 9, 9), Metal, 4.6f, 2.6f);
        p.Fill(Oval(-2, -2, 6.6f, 6.6f), Slate, 1);
        p.Fill(Rect(-6, -3.2f, 8, 2.4f), Bone, 5);
        if (plus) p.Fill(Rect(-3.2f, -6, 2.4f, 8), Bone, 5);
    }

    private static Sprite Ring()
    {
        var p = new Picture(88, 88, 44, 44);
        p.Line(Oval(0, 0, 40, 40), Wood, 0, 7);
        p.Line(Oval(0, 0, 40, 40), Gold, 3.4f, 3.6f);
        p.Line(Oval(-.6f, -.8f, 40, 40), Gold, 4.6f, 1.2f);
        // One arrowhead is drawn at the top and turned by 0, 90, 180 and 270 degrees. The Pop
        // inside the loop keeps the turns from adding up.
        for (int turn = 0; turn < 360; turn += 90)
        {
            p.Push(0, 0, turn);
            p.Fill("M-6 -30 L0 -36 L6 -30Z", Wood, 0);
            p.Fill("M-4 -31 L0 -35 L4 -31Z", Bone, 4.6f);
            p.Pop();
        }
        return p.Bake(outline: false, inner: false);
    }

    private static Sprite Thumb()
    {
        var p = new Picture(46, 46, 23, 23);
        p.Fill(Oval(0, 0, 22, 22), Wood, 0);
        p.Fill(Oval(0, 0, 20.4f, 20.4f), Gold, 4.6f, 2);
        p.Round(Oval(0, 0, 17, 17), Wood, 4.4f, 1.8f);
        // The ribs are 2 high, hence the -1, which centres them at -5, 0 and 5.
        for (int row = -1; row <= 1; row++) p.Fill(Rect(-7, row * 5 - 1, 14, 2, 1), Wood, 1.4f);
        return p.Bake(outline: false, inner: false);
    }

    private static Sprite Slot()
    {
        var p = new Picture(40, 40, 20, 20);
        p.Fill(Oval(0, 0, 19.6f, 19.6f), Wood, 0);
        p.Fill(Oval(0, 0, 18.4f, 18.4f), Gold, 4.4f, 1.8f);
        p.Fill(Oval(0, 0, 16, 16), Slate, 0);
        p.Fill(Oval(0, 0, 15.2f, 15.2f), Slate, 1.4f, 1);
        return p.Bake(outline: false, inner: false);
    }

    private static Sprite Enlarged(Sprite sprite)
    {
        var large = new Sprite(sprite.Width * Fine, sprite.Height * Fine);
        Enlarge(sprite, large, 0, 0, Fine);
        return large;
    }

    /// <summary>
    /// Turns a pixel into a block of scale by scale: at scale 4, with left 32 and top 41, pixel (2,
    /// 1) covers (40, 45) to (43, 48). Empty pixels are skipped, so they wipe out nothing that is
    /// already in the target.
    /// </summary>
    private static void Enlarge(Sprite sprite, Sprite into, int left, int top, int scale)
    {
        for (int y = 0; y < sprite.Height; y++)
            for (int x = 0; x < sprite.Width; x++)
                if (sprite[x, y] != 0) into.Box(left + x * scale, top + y * scale, scale, scale, sprite[x, y]);
    }

    private static void Save(Sprite sprite, string folder, string name) => PaletteFile.Save(sprite, Path.Combine(folder, name + ".png"));
}
