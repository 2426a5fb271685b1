/*
 * Paints the pier, boats, hut, weir and other things at the water, and enters them in the album by
 * name. Most painters build a Picture from back to front, calling Part where a shape should cast
 * an inner shadow on earlier ones, and finish with Bake. The hut leaves that work to House and
 * only adds its own trimmings. Mist bypasses Picture and writes see-through pixels straight into a
 * Sprite, so it gets no outline.
 */
using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.Shapes;

namespace Hollowmere.Studio.Paint;

/// <summary>What stands in and beside the mere.</summary>
internal static class Waterside
{
    public static void List(Album album)
    {
        album.Add("pier", () => Pier(4));
        album.Add("boat", () => Boat(false));
        album.Add("boat_sunk", () => Boat(true));
        album.AddLit("house_herbwife", Hut);
        album.Add("deck", Deck);
        album.Add("bell_frame", BellFrame);
        album.Add("weir", Weir);
        album.Add("mist", 2, Mist);
        album.Add("net_rack", NetRack);
        album.Add("mooring_post", Post);
    }

    /// <summary>Planks over the water, running away from us; it begins at the lower end.</summary>
    private static Sprite Pier(int tiles)
    {
        int length = tiles * 48;
        var p = new Picture(80, length + 36, 40, length + 12, tiles);
        // Posts stand every 46 pixels: for four tiles y is -182, -136, -90 and -44. Their lower
        // ends go under the planks here; the same loop below sets their heads on top, so both
        // loops must keep the same steps.
        foreach (int x in (int[])[-27, 27]) for (int y = -length + 10; y <= 0; y += 46) p.Rod(Wood, 2.4f, 1, 6, x, y + 12, x, y - 6);
        p.Part().Planks(Rect(-28, -length, 56, length), Wood, 3.7f, length / 8, false);
        p.Part().Fill(Rect(-28, 0, 56, 5), Wood, 1.6f);
        foreach (int x in (int[])[-27, 27]) for (int y = -length + 10; y <= 0; y += 46) p.Part().Rod(Wood, 4.4f, 2.4f, 6, x, y, x, y - 9);
        return p.Bake();
    }

    private static Sprite Boat(bool sunk)
    {
        var p = new Picture(110, 52, 55, 38, 4);
        // The clip keeps what lies above a slanting waterline, from y 2 at the left to -14 at the
        // right. It holds until the Pop below, and Bake later outlines the cut edge like any
        // other.
        if (sunk) p.Clip(Poly(-55, -40, 55, -40, 55, -14, -55, 2));
        p.Fill("M-44 -20 Q-36 6 0 7 Q36 6 46 -22 Q30 -10 0 -10 Q-30 -10 -44 -20Z", Wood, 3, 1.4f, 0);
        p.Part().Fill("M-44 -20 Q0 -34 46 -22 Q30 -8 0 -8 Q-30 -8 -44 -20Z", Wood, 4.2f, 3.4f);
        p.Fill("M-36 -19 Q0 -29 38 -20 Q24 -12 0 -12 Q-24 -12 -36 -19Z", Wood, 1.4f);
        foreach (int x in (int[])[-16, 12]) p.Part().Planks(Rect(x, -25, 8, 13), Wood, 3.8f, 1);
        if (!sunk) p.Part().Rod(Wood, 4.4f, 2.6f, 2.4f, -30, -28, 30, -8);
        if (sunk) p.Pop();
        return p.Bake();
    }

    /// <summary>The herbwife's hut: driftwood, thatch, and whatever is drying.</summary>
    private static Sprite Hut() => new House(104, 44, 52, Wall.Boards, Roof.Thatch)
    {
        Door = -16,
        Windows = [24],
        Chimney = 30,
        Extra = p =>
        {
            p.Part().Line(Bone, 3, 1, -48, -40, 48, -40);
            // Bundles hang 11 pixels apart; 2 and 3 would hang at -24 and -13, on either side of
            // the Door value, and are left out. Seven remain.
            for (int i = 0; i < 9; i++) if (i is not (2 or 3)) p.Part().Form($"M{-46 + i * 11} -40 l4 0 l1 9 l-3 3 l-3 -3Z", i % 3 == 0 ? Plum : i % 3 == 1 ? Leaf : Gold, 3.4f, 1);
        },
    }.Paint(12);

    /// <summary>A deck on stilts, five tiles wide and two deep. It stands on the middle of its lower edge.</summary>
    private static Sprite Deck()
    {
        var p = new Picture(262, 146, 131, 108, 3);
        for (int x = -112; x <= 112; x += 56) p.Rod(Wood, 2.6f, 1, 8, x, 2, x, 24);
        foreach (int x in (int[])[-112, 0]) p.Rod(Wood, 2.2f, 1, 4, x, 18, x + 56, 4);
        p.Part().Fill(Rect(-120, 0, 240, 7), Wood, 1.6f);
        p.Planks(Rect(-120, -96, 240, 97), Wood, 3.6f, 30);
        p.Part().Fill(Rect(-122, -3, 244, 5, 1), Wood, 4.2f, 2.8f);
        // Drawn last to cover the feet: a stilt's round end reaches 24 + 4 = 28, the oval 28.4.
        for (int x = -112; x <= 112; x += 56) p.Fill(Oval(x, 26, 9, 2.4f), Water, 4.2f);
        return p.Bake();
    }

    /// <summary>The tip of the old ferry chapel's bell frame. The bell is still in it.</summary>
    private static Sprite BellFrame()
    {
        var p = new Picture(100, 112, 50, 94, 3);
        // Everything up to Pop leans 7 degrees to the left; the water rings come after it and so
        // lie level.
        p.Push(0, 4, -7);
        foreach (int x in (int[])[-22, 22]) p.Rod(Slate, 3, 1.4f, 7, x, 4, x * .55f, -62);
        p.Part().Rod(Slate, 3.4f, 1.6f, 6, -22, -50, 22, -50);
        p.Part().Form("M-4 -46 L4 -46 Q11 -42 11 -28 L15 -20 L-15 -20 L-11 -28 Q-11 -42 -4 -46Z", Gold, 2.6f, 3);
        p.Fill(p.Blob(6, -24, 7, 3, .3f), Leaf, 3, 2);
        p.Part().Slates(Poly(-26, -58, 0, -84, 26, -58), Slate, 2.6f, 5, 6);
        p.Part().Line(Metal, 3, 1.6f, 0, -84, 0, -92);
        p.Pop();
        p.Part();
        foreach (int x in (int[])[-24, 20]) p.Fill(Oval(x, 2, 12, 3), Water, 4.4f);
        return p.Bake();
    }

    /// <summary>A row of posts with hurdles between them; the water falls over it towards us.</summary>
    private static Sprite Weir()
    {
        var p = new Picture(160, 56, 80, 38, 9);
        // With dx at 0 the tone runs straight down, from 4.2 at the top to 2.4 at the foot.
        p.Fill(Rect(-72, -14, 144, 22), Water, 4.2f, 2.4f, 0);
        for (int i = 0; i < 60; i++) { float x = p.R(-70, 70), y = p.R(-12, 2); p.Line(Water, p.Chance(.6f) ? 5 : 3, 1.4f, x, y, x, y + p.R(3, 8)); }
        for (int i = 0; i < 16; i++) p.Fill(p.Blob(-70 + i * 9.4f, 8, p.R(5, 8), 3, .3f), Water, 5, 4.4f);
        p.Part().Planks(Rect(-74, -19, 148, 7), Wood, 2.8f, 2, false);
        for (int x = -72; x <= 72; x += 24) p.Part().Rod(Wood, 3.8f, 1.8f, 6, x, 4, x, -26);
        return p.Bake();
    }

    /// <summary>A low bank of mist in two thicknesses, flat below and rolling above.</summary>
    private static Sprite Mist(int seed)
    {
        const uint thin = 0x1cc2d9d3, thick = 0x34c2d9d3;
        const int half = 130, high = 26;
        var random = new Random(seed);
        // The sine keeps the end rolls low (size below 10) and lets the middle one grow to nearly
        // 21, inside the 26 rows above the base. ToArray matters: without it each pixel would draw
        // new random sizes.
        var rolls = Enumerable.Range(0, 11).Select(i => (X: -half + 22 + i * 21.6f, Size: 6 + random.NextSingle() * 15 * MathF.Sin((i + 1) * MathF.PI / 12))).ToArray();
        var s = new Sprite(half * 2, high + 8, half, high);
        for (int y = -high; y < 8; y++)
            for (int x = -half; x < half; x++)
            {
                // Each roll is an oval 1.9 times as wide as its size, worth 1 at its centre and 0
                // at its rim; the strongest one counts. Below the base the height is 6 for all,
                // hence the flat underside. In the middle of a roll of size 10, y -7 gives .51
                // (thick) and y -9 gives .19 (thin).
                float into = rolls.Max(r => 1 - MathF.Pow((x - r.X) / r.Size / 1.9f, 2) - MathF.Pow(y / (y < 0 ? r.Size : 6f), 2));
                if (into > 0) s[half + x, high + y] = into > .42f ? thick : thin;
            }
        return s;
    }

    private static Sprite NetRack()
    {
        var p = new Picture(96, 66, 48, 56, 2);
        foreach (int x in (int[])[-38, 38]) p.Rod(Wood, 3.6f, 2, 4, x, 0, x, -46);
        p.Part().Rod(Wood, 4, 2.2f, 3.4f, -42, -44, 42, -44);
        // Strands slant 8 pixels each way from knots 6 apart, so neighbours cross into a mesh.
        // Tones 3 and 2.4 round to steps 3 and 2, which keeps the two directions apart.
        for (int x = -34; x <= 34; x += 6) { p.Line(Bone, 3, 1, x, -43, x + 8, -12); p.Line(Bone, 2.4f, 1, x, -43, x - 8, -12); }
        foreach (int x in (int[])[-30, -10, 12, 32]) p.Part().Ball(x, -11, 3, 3, Red, 4, 2.4f);
        p.Tufts(-40, 40, 2, 6, Grass, 2.8f, 5);
        return p.Bake();
    }

    private static Sprite Post()
    {
        var p = new Picture(20, 40, 10, 32, 2);
        p.Rod(Wood, 3.6f, 1.6f, 7, 0, 2, 0, -22);
        // The two turns of rope leave one row of post between them, which Bake darkens by two
        // steps because a later part lies above it.
        p.Part().Line(Bone, 3.4f, 2, -4, -14, 4, -14);
        p.Line(Bone, 3, 2, -4, -11, 4, -11);
        return p.Bake();
    }
}
