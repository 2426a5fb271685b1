/*
 * Paints a church window of seven arched lights into a wall picture, and cuts mended panes and the
 * light they throw back out of that wall's pixels. Paint lays the stone and hands each light to
 * Light, which calls a beast method or Shards. Mended reads the painted wall, so its offsets and
 * heights must agree with those in Paint. It marks glass with alpha 0xfe, and OnTheFloor relies on
 * that mark to tell glass from lead.
 */
using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.Shapes;

namespace Hollowmere.Studio.Paint;

/// <summary>The window of seven beasts. Six are dark with soot; where the Toad sat there is a hole, and the only light.</summary>
internal static class BeastWindow
{
    /// <summary>
    /// The index is the place from left to right, and i - 3 is the panel number in Panes, so order
    /// and glass must match there: index 0 is panel -3, the peacock in Water. Slot 3 only keeps the
    /// place of the hole.
    /// </summary>
    private static readonly (Ramp Glass, Action<Picture> Draw)[] beasts =
        [(Water, Peacock), (Red, Goat), (Bone, Goose), (Flame, _ => { }), (Plum, Magpie), (Gold, Hornet), (Clay, Snail)];

    /// <summary>Those that can be mended with a shard, with their places from the middle.</summary>
    public static readonly (string Name, int Panel, Ramp Glass)[] Panes =
        [("peacock", -3, Water), ("goat", -2, Red), ("goose", -1, Bone), ("magpie", 1, Plum), ("hornet", 2, Gold), ("snail", 3, Clay)];

    /// <summary>The panes as they shine when they are mended, cut out of the wall.</summary>
    public static void List(Album album)
    {
        // The three variables are new on each turn, so each lambda keeps its own pane. Panel 0 has
        // no entry, because the toad is painted by Toad and not cut from the wall.
        foreach (var (name, panel, glass) in Panes)
        {
            album.Add("beast_pane_" + name, () => Mended(Catalogue.Paint("room_wall_church"), panel, glass));
            album.Add("beast_light_" + name, () => OnTheFloor(Mended(Catalogue.Paint("room_wall_church"), panel, glass)));
        }
        album.Add("beast_pane_toad", Toad);
        foreach (string house in (string[])["church", "home"]) album.Add(house + "_windows_night", () => AtNight(Catalogue.Paint("room_wall_" + house)));
        album.Add("beast_light_toad", () => OnTheFloor(Toad()));
    }

    /// <summary>The sky behind all the glass of a wall, when there is no sun in it.</summary>
    private static Sprite AtNight(Sprite wall)
    {
        var night = new Sprite(wall.Width, wall.Height, wall.X, wall.Y);
        // Glass is known by having the alpha of Flame[0]; other pixels stay unset. Stars fall
        // where two remainders meet. As 31 and 97 share no factor, each row has one star place in
        // every 97 columns: row 0 at x = 0 and 97, row 1 at x = 60 and 157, since 60 * 31 % 97 =
        // 17.
        for (int y = 0; y < wall.Height; y++)
            for (int x = 0; x < wall.Width; x++)
                if (wall[x, y] >> 24 == Flame[0] >> 24) night[x, y] = x * 31 % 97 == y * 17 % 89 ? Bone[3] : Slate[y % 7 == 3 ? 0 : 1];
        return night;
    }

    /// <summary>What a pane throws before the altar: itself, upside down, wider, and soft at both ends.</summary>
    private static Sprite OnTheFloor(Sprite pane)
    {
        const int wide = 42, high = 92;
        var light = new Sprite(wide, high, wide / 2, 0);
        for (int y = 0; y < high; y++)
            for (int x = 0; x < wide; x++)
            {
                // Whole-number scaling that stays inside the pane. Rows run backwards: y = 0 reads
                // the last row, and with 76 rows y = 91 reads 75 - 91 * 76 / 92 = 0.
                uint c = pane[x * pane.Width / wide, pane.Height - 1 - y * pane.Height / high];
                if (c >> 24 != 0xfe) continue;          // lead throws none
                // Opacity climbs by 9 a row from 20 until the slow fall from 160 is lower: row 13
                // has 137, row 14 the peak of 141, row 91 only 37. It stays within a byte, so the
                // shift loses nothing.
                light[x, y] = (uint)Math.Min(y * 9 + 20, 160 - y * 125 / high) << 24 | c & 0xffffff;
            }
        return light;
    }

    /// <summary>The seventh, out of a bottle. It fits, nearly.</summary>
    private static Sprite Toad()
    {
        var p = new Picture(26, 80, 13, 78, 5);
        p.Fill(Arch(0, 0, 21, 73), Green, 5, 4.2f);
        p.Clip(Arch(0, 0, 21, 73));
        // Five pairs, from -9 to -61. One lead climbs 6 to the right, the other starts 9 higher
        // and falls 5, so they cross right of the middle.
        for (int line = -9; line > -74; line -= 13) { p.Line(Coal, 1, 1, -12, line, 12, line - 6); p.Line(Coal, 1, 1, -12, line - 9, 12, line - 4); }
        p.Part().Fill("M-9 -24 Q-11 -32 -6 -36 Q-7 -41 -4 -41 Q-1 -41 -1 -38 L1 -38 Q1 -41 4 -41 Q7 -41 6 -36 Q11 -32 9 -24 L10 -21 L5 -21 L0 -23 L-5 -21 L-10 -21Z", Green, 3, 2);
        foreach (int side in (int[])[-4, 3]) p.Dot(side, -39, 2, 2, Gold, 5);
        p.Line(Coal, 1, 1, -4, -32, 4, -32);
        p.Pop();
        return p.Bake(outline: false).Glowing();
    }

    /// <summary>
    /// Recolours a sooty pane by brightness. Since it reads what Light has painted, a change to the
    /// soot or the tones there moves pixels into other bands here.
    /// </summary>
    private static Sprite Mended(Sprite wall, int panel, Ramp glass)
    {
        const int half = 11, top = 76;
        var pane = new Sprite(2 * half, top, half, top - 1);
        // The window's middle is taken to be 408 right of the wall's anchor and its sill 28 above
        // it. Both must match where the wall has the window painted, or the cut misses the lights.
        int left = wall.X + 408 + panel * 32 - half, foot = wall.Y - 28;
        // The same curve as in Paint, with panel for i - 3: 72 high at 1, about 63 at 2, about 50
        // at 3.
        float high = top - MathF.Pow(MathF.Abs(panel), 1.7f) * 4;
        for (int up = 1; up < high; up++)
            for (int i = 0; i < 2 * half; i++)
            {
                // Half the width at this height. Below 60 per cent every column passes, as the
                // farthest centre is 10.5 away; above, it narrows by a root. With high 72 and up
                // 60 it is about 6.8, which keeps columns 4 to 17. Near the tip it is 0 and
                // nothing passes, since no centre is nearer than .5.
                float wide = up < high * .6f ? 11.4f : up > high - 7 ? 0 : 10.6f * MathF.Sqrt(MathF.Max(1 - (up - high * .6f) / (high * .4f), 0));
                if (MathF.Abs(i - half + .5f) > wide) continue;
                uint c = wall[left + i, foot - up];
                float grey = ((c >> 16 & 255) + (c >> 8 & 255) + (c & 255)) / 3f;
                // Lead is known by the exact colour of Coal[0]. The rest gets its tone from grey:
                // 50 lies between 46 and 62 and becomes glass[5], 95 becomes Bone[5].
                pane[i, top - up] = (c & 0xffffff) == (Coal[0] & 0xffffff) ? Coal[1] : 0xfe000000 | 0xffffff & (grey > 90 ? Bone[5] : grey > 62 ? Gold[5] : grey > 46 ? glass[5] : grey > 34 ? glass[4] : glass[3]);
            }
        return pane;
    }

    /// <param name="y">The sill.</param>
    public static void Paint(Picture p, float x, float y)
    {
        p.Part().Masonry(Arch(x, y + 6, 250, 98), Stone, 4, 13, .25f, .8f);
        p.Touch(Arch(x, y + 4, 236, 90), -1.2f);
        for (int i = 0; i < beasts.Length; i++)
        {
            float at = x + (i - 3) * 32, high = 76 - MathF.Pow(MathF.Abs(i - 3), 1.7f) * 4;
            Light(p, at, y, high, beasts[i].Glass, beasts[i].Draw, hole: i == 3);
        }
        // The sill comes last, to cover the feet of the lights.
        p.Part().Fill(Rect(x - 124, y + 1, 248, 6, 1), Stone, 4.8f, 3.2f);
    }

    /// <summary>
    /// The clip holds from here to the last Pop, while the inner Push and Pop serve the beast
    /// alone, so the two pairs must stay nested. The darkening follows everything else, so that
    /// beast, leads and glass dim together.
    /// </summary>
    private static void Light(Picture p, float x, float y, float high, Ramp glass, Action<Picture> beast, bool hole)
    {
        p.Part().Fill(Arch(x, y + 1, 29, high + 4), Stone, 4.4f, 2.8f);
        var pane = Arch(x, y, 23, high);
        p.Part().Fill(pane, hole ? Flame : Coal, hole ? 2.8f : 1.4f, hole ? 4.8f : 1.9f, 0, 1);
        p.Clip(pane);
        if (hole) Shards(p, x, y, high);
        else
        {
            for (float line = y - 9; line > y - high; line -= 9) { p.Line(Coal, .4f, 1, x - 12, line, x + 12, line - 4); p.Line(Coal, .4f, 1, x - 12, line - 4, x + 12, line); }
            p.Touch(pane, .5f, 3);
            // Beast methods draw round (0, 0), so the origin moves to the pane and grows by a
            // tenth. The oval, 22 wide, becomes 24.2 and is trimmed by the clip at 23.
            p.Push(x, y - high * .47f, 0, 1.1f, 1.1f);
            p.Part().Fill(Oval(0, 0, 11, 14), glass, .9f);
            p.Part();
            beast(p);
            p.Pop();
            p.Fill(Rect(x - 12, y - 9, 24, 9), glass, 1.2f);
            p.Line(Coal, .4f, 1, x - 12, y - 9, x + 12, y - 9);
            p.Touch(pane, -.9f);                        // twenty-six winters of candles
        }
        p.Pop();
    }

    /// <summary>What was left in the lead when it was broken out: green, and sharp.</summary>
    private static void Shards(Picture p, float x, float y, float high)
    {
        // The points reach 13 to either side, past the pane's 11.5, and Light's clip cuts them off
        // at the lead. Call this only inside that clip.
        p.Part().Fill(Poly(x - 13, y, x - 13, y - 26, x - 7, y - 15, x - 4, y - 19, x, y - 7, x + 5, y - 12, x + 8, y - 20, x + 13, y - 10, x + 13, y), Leaf, 2.6f, 1.4f);
        p.Fill(Poly(x - 13, y - high, x - 13, y - high * .62f, x - 8, y - high * .7f, x - 5, y - high * .84f, x, y - high - 2), Leaf, 2, 1.2f);
        p.Fill(Poly(x + 13, y - high, x + 13, y - high * .55f, x + 9, y - high * .66f, x + 6, y - high * .86f, x, y - high - 2), Leaf, 2.2f, 1.2f);
        p.Line(Coal, .4f, 1, x - 13, y - 8, x + 13, y - 5);
    }

    private static void Peacock(Picture p)
    {
        // Five feathers fan out from (0, 3), turned by -52 to 52, before the body covers their
        // roots. Without the Pop the turns would add up.
        for (int i = -2; i <= 2; i++) { p.Push(0, 3, i * 26); p.Fill(Oval(0, -9, 2.6f, 5), Water, 2.8f); p.Fill(Oval(0, -11, 1.2f, 1.6f), Gold, 2.6f); p.Pop(); }
        p.Fill("M-2 9 Q-4 3 -1 0 Q-3 -4 0 -6 Q3 -4 1 0 Q4 3 2 9Z", Slate, 3);
    }

    private static void Goat(Picture p)
    {
        p.Fill("M-8 1 Q-8 -4 -2 -4 L2 -5 L4 -9 L9 -7 L9 -4 L6 -2 L5 2 L5 9 L3 9 L3 3 L-5 3 L-5 9 L-7 9Z", Bone, 2.4f);
        p.Line("M5 -8 Q3 -13 -1 -11", Bone, 3, 1.3f);
    }

    private static void Goose(Picture p)
    {
        p.Fill("M-9 2 Q-4 -4 1 -1 Q4 -3 3 -8 Q3 -12 6 -11 L6 -9 Q8 -2 6 2 Q3 7 -3 6Z", Bone, 2.8f);
        p.Fill("M6 -11 L10 -9.4 L6 -8.6Z", Gold, 2.6f);
        p.Line(Gold, 2.4f, 1.2f, -1, 6, -1, 10);
    }

    private static void Magpie(Picture p)
    {
        p.Fill("M-9 10 L-2 -1 Q0 -8 5 -8 L10 -6 L6 -4 Q6 3 0 5 L-6 11Z", Slate, 2.4f);
        p.Fill("M-1 3 Q2 -1 5 -2 Q5 2 1 4Z", Bone, 3);
    }

    private static void Hornet(Picture p)
    {
        foreach (int side in (int[])[-1, 1]) { p.Push(side * 5, -3, side * 40); p.Fill(Oval(0, 0, 2.4f, 6), Bone, 2.2f); p.Pop(); }
        p.Fill("M0 11 Q-5 5 -3 -3 L3 -3 Q5 5 0 11Z", Gold, 2.8f);
        foreach (int y in (int[])[0, 4, 8]) p.Line(Coal, .6f, 1.4f, -4, y, 4, y);
        p.Fill(Oval(0, -6, 3, 3), Gold, 2);
    }

    private static void Snail(Picture p)
    {
        p.Fill("M-9 8 Q-8 4 -2 5 L5 5 Q5 -1 8 -3 L10 -2 Q10 8 5 8Z", Earth, 2.6f);
        p.Fill(Oval(-1, -1, 6.4f, 6.4f), Clay, 2.8f);
        p.Line("M3 2 Q-1 6 -4 1 Q-5 -4 0 -4 Q3 -3 2 0 Q0 2 -1 0", Coal, .8f, 1);
    }
}
