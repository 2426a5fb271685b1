using System.Globalization;
using System.Text.RegularExpressions;
using SkiaSharp;
using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.Shapes;

namespace Hollowmere.Studio.Paint;

/// <summary>
/// The parish in ink and thin washes, as Pell's great-grandfather drew it. Waters, roads and squares are those of the world
/// itself, read from its ground; so the map is never wrong, which annoys Pell.
/// </summary>
internal static partial class ParishMap
{
    public const int Scale = 5;                          // art pixels to a tile
    public const float West = -43, North = 47, East = 78, South = -27;
    public static int Width => (int)((East - West) * Scale);
    public static int Height => (int)((North - South) * Scale);
    public static (int X, int Y) At(float x, float y) => ((int)((x - West) * Scale), (int)((North - y) * Scale));

    public static void List(Album album) => album.Add("map_parish", () => Paint(System.IO.Path.Combine(Workspace.Content, "templates", "places", "ground.yaml")));

    [GeneratedRegex(@"material: (\w+), (outline|line): \[(\[.*?\])\](?:, wide: ([\d.]+))?")]
    private static partial Regex Patches();

    public static Sprite Paint(string groundFile)
    {
        var p = new Picture(Width, Height, 0, 0, 11);
        p.Fill(Rect(0, 0, Width, Height), Bone, 4);
        for (int i = 0; i < 240; i++) p.Touch(p.Blob(p.R(0, Width), p.R(0, Height), p.R(3, 22), p.R(1, 5), .3f), p.Chance(.5f) ? .4f : -.45f);
        var patches = Patches().Matches(File.ReadAllText(groundFile)).Select(m => (Material: m.Groups[1].Value, Line: m.Groups[2].Value == "line", Points: Points(m.Groups[3].Value), Wide: m.Groups[4].Success ? float.Parse(m.Groups[4].Value, CultureInfo.InvariantCulture) : 1)).ToArray();

        foreach (var wood in patches.Where(q => q.Material == "litter")) p.Fill(Smooth(wood.Points), Grass, 4);
        foreach (var lush in patches.Where(q => q.Material == "lush")) p.Fill(Smooth(lush.Points), Grass, 5);
        foreach (var dust in patches.Where(q => q.Material == "rubble")) p.Fill(Smooth(dust.Points), Earth, 4.4f);
        foreach (var water in patches.Where(q => q.Material == "water"))
        {
            if (water.Line) { p.Line(Path(water.Points), Water, 2, water.Wide * Scale + 3); p.Line(Path(water.Points), Water, 4, water.Wide * Scale); continue; }
            var shore = Smooth(water.Points);
            p.Fill(shore, Water, 4);
            p.Clip(shore);
            p.Line(shore, Water, 3, 11);
            p.Line(shore, Water, 2, 3);
            for (int i = 0; i < 90; i++) { float x = p.R(0, Width), y = p.R(At(0, -5).Y, Height); p.Line($"M{x} {y} q3 -2 6 0 q3 2 6 0", Water, 3, 1); }
            p.Pop();
        }
        foreach (var sand in patches.Where(q => q.Material == "sand")) p.Fill(Smooth(sand.Points), Earth, 5);
        foreach (var road in patches.Where(q => q.Material == "path")) p.Line(Path(road.Points), Earth, 2, road.Wide * Scale * .6f + 2);
        foreach (var road in patches.Where(q => q.Material == "path")) p.Line(Path(road.Points), Earth, 4.6f, road.Wide * Scale * .6f);
        foreach (var square in patches.Where(q => q.Material == "cobble")) if (square.Line) p.Line(Path(square.Points), Stone, 4, square.Wide * Scale); else p.Fill(Smooth(square.Points), Stone, 4);

        var ground = Washed(p.Bake(outline: false, inner: false));
        p = new Picture(Width, Height, 0, 0, 12);
        Marks(p);
        return ground.Draw(p.Bake(outline: false), 0, 0);
    }

    /// <summary>Colours laid on thin, so that the paper shows through.</summary>
    private static Sprite Washed(Sprite s)
    {
        for (int y = 0; y < s.Height; y++)
            for (int x = 0; x < s.Width; x++)
            {
                uint c = s[x, y];
                bool green = c == Grass[4] || c == Grass[5] || c == Grass[3];
                s[x, y] = Mix(c, Bone[4], green ? .46f : c == Water[4] ? .34f : c == Water[3] ? .24f : c == Stone[4] ? (TileNoise.Hash(x / 2, y / 2, 3) > .8f ? .2f : .5f) : .1f);
            }
        return s;
    }

    private static SKPoint[] Points(string list) => [.. Regex.Matches(list, @"\[([-\d.]+), ([-\d.]+)\]").Select(m => (float.Parse(m.Groups[1].Value, CultureInfo.InvariantCulture), float.Parse(m.Groups[2].Value, CultureInfo.InvariantCulture))).Select(q => new SKPoint((q.Item1 - West) * Scale, (North - q.Item2) * Scale))];
    private static SKPath Path(SKPoint[] points) { var path = new SKPath(); path.AddPoly(points, close: false); return path; }

    /// <summary>Everything that stands, drawn from the farthest to the nearest.</summary>
    private static void Marks(Picture p)
    {
        var all = new List<(float Y, Action Draw)>();
        void Put(float x, float y, Action draw) { var (px, py) = At(x, y); all.Add((py, () => { p.Push(px, py); p.Part(); draw(); p.Pop(); })); }

        foreach (var (x0, x1, y0, y1, n) in ((float, float, float, float, int)[])[(8, 38, 24, 46, 74), (26, 46, 17, 24, 22), (-42, -18, 21, 44, 60), (-8, 19, 17, 23, 22), (44, 76, 13, 44, 80), (62, 76, -20, -8, 9), (36, 50, -22, -19, 5)])
            for (int i = 0; i < n; i++)
            {
                float x = p.R(x0, x1), y = p.R(y0, y1);
                if (x is > 15 and < 26 && y is > 35 and < 41 || x is > 20 and < 25 && y < 35) continue;
                bool pine = y > 24 && p.Chance(.7f);
                Put(x, y, () => Tree(p, pine));
            }
        foreach (var (x, y) in ((float, float)[])[(-12, 42), (-7, 44), (-1, 43), (4, 41), (-14, 38), (6, 37)]) Put(x, y, () => Hill(p));
        Put(-6, 39.5f, () => { p.Fill(Arch(0, 0, 9, 8), Coal, 1); p.Line(Arch(0, 0, 9, 8), Wood, 3, 1.4f); });
        foreach (var (x, y) in ((float, float)[])[(44, -4), (56, -3), (60, -9), (44, -14), (40, -9), (66, -5), (68, -14), (58, -17)]) Put(x, y, () => House(p, x == 60 ? Slate : Red, x == 60 ? 1.35f : 1));
        Put(50, -6, () => { p.Fill(Oval(0, 0, 4, 2), Stone, 3); p.Fill(Poly(-5, -5, 0, -9, 5, -5), Slate, 3); });
        Put(16, 13.7f, () => Church(p));
        Put(7.6f, 12.6f, () => House(p, Gold, 1));
        for (int i = 0; i < 15; i++) { float x = 23.5f + i % 5 * 3.2f, y = 12.4f - i / 5 * 2.2f; Put(x, y, () => { p.Fill(Arch(0, 0, 5.6f, 8), Stone, 1.4f); p.Fill(Arch(-.4f, -.6f, 3.6f, 6.4f), Stone, 4); }); }
        for (int i = 0; i < 7; i++) Put(26.9f + i * .95f, 7, () => p.Fill(Oval(0, 0, 1.6f, 1), Wood, 2));
        for (float x = 20; x < 44; x += 2) Put(x, 14.6f, () => { p.Fill(Rect(-4, -4, 8, 4), Stone, 3); p.Line(Stone, 4, 1, -4, -4, 4, -4); });
        for (int i = 0; i < 4; i++) { float y = 4.2f - i % 2 * 1.4f; Put(29 + i / 2 * 2.4f, y, () => { p.Fill(Rect(-4, -3, 8, 4), Earth, 3); p.Line(Green, 3, 1.2f, -3, -2, 3, -2); }); }
        Put(-13.5f, 12, () => Gate(p));
        Put(-13.5f, 6.4f, () => p.Fill(Rect(-2, -10, 4, 10), Stone, 3));
        Put(30, -4, () => { p.Planks(Rect(-2, -2, 5, 14), Wood, 3, 1); });
        Put(-6, -8, () => House(p, Green, .9f));
        Put(14, -12, () => { p.Line(Wood, 2, 1.4f, -4, 0, -4, -7, 4, -7, 4, 0); p.Fill("M-2 -6 L2 -6 L3 -2 L-3 -2Z", Gold, 3); });
        Put(33, -16, () => { for (int i = -2; i < 3; i++) p.Line(Wood, 2, 1.6f, i * 3, 2, i * 3, -4); });
        Put(20, 39, () => { House(p, Wood, 1); p.Line(Oval(9, -4, 3, 3), Metal, 2, 1.4f); });
        Put(58, 8.2f, () => Windmill(p));
        // something in the mere that Pell's great-grandfather saw once
        Put(-10, -14, () => { p.Line("M-12 0 Q-9 -9 -5 0 M-2 0 Q2 -8 6 0 M9 0 Q10 -10 15 -9 L19 -7", Slate, 2, 2); p.Dot(15, -9, 1, 1, Wood, 0); });
        foreach (var (_, draw) in all.OrderBy(a => a.Y)) draw();
    }

    private static void Tree(Picture p, bool pine)
    {
        p.Line(Wood, 2, 1.4f, 0, 0, 0, -3);
        if (pine) { p.Fill(Poly(-4, -2, 0, -11, 4, -2), Leaf, 3); p.Fill(Poly(0, -11, 4, -2, 1, -2), Leaf, 2); }
        else { p.Fill(Oval(0, -6, 4.4f, 4), Leaf, 4); p.Fill(Oval(1.4f, -5, 3, 3), Leaf, 2.6f); }
    }

    private static void Hill(Picture p)
    {
        p.Fill("M-11 0 Q-7 -12 -1 -12 Q6 -12 11 0Z", Earth, 4);
        p.Fill("M0 -12 Q6 -12 11 0 L3 0 Q4 -7 0 -12Z", Earth, 2.6f);
        p.Line("M-11 0 Q-7 -12 -1 -12 Q6 -12 11 0", Wood, 2, 1);
    }

    private static void House(Picture p, Ramp roof, float size)
    {
        p.Push(0, 0, 0, size, size);
        p.Fill(Rect(-5, -6, 11, 6), Bone, 5); p.Fill(Rect(2, -6, 4, 6), Bone, 3);
        p.Fill(Poly(-7, -5, -4, -11, 5, -11, 8, -5), roof, 3);
        p.Line(roof, 1.6f, 1, -7, -5, 8, -5);
        p.Fill(Rect(-2, -4, 3, 4), Wood, 1);
        p.Pop();
    }

    private static void Windmill(Picture p)
    {
        p.Fill(Poly(-6, 0, -4, -15, 4, -15, 6, 0), Bone, 5, 3.4f);
        p.Fill(Poly(1, 0, 1, -15, 4, -15, 6, 0), Bone, 3.2f);
        p.Part().Fill("M-5 -14 Q0 -23 5 -14Z", Red, 3);
        p.Fill(Rect(-2, -5, 3, 5), Wood, 1);
        for (int turn = 20; turn < 380; turn += 90)
        {
            p.Push(0, -15, turn);
            p.Line(Wood, 2, 1.2f, 0, 0, 0, -12);
            p.Fill(Rect(0, -12, 3, 9), Earth, 4.6f);
            p.Pop();
        }
    }

    private static void Church(Picture p)
    {
        p.Fill(Rect(-12, -9, 24, 9), Stone, 4); p.Fill(Poly(-14, -8, -10, -15, 10, -15, 14, -8), Slate, 3);
        p.Part().Fill(Rect(-5, -18, 10, 18), Stone, 4.6f); p.Fill(Rect(2, -18, 3, 18), Stone, 3);
        p.Part().Fill(Poly(-7, -17, 0, -32, 7, -17), Slate, 2.6f); p.Fill(Poly(0, -32, 7, -17, 2, -17), Slate, 1.6f);
        p.Line(Gold, 4, 1.4f, 0, -32, 0, -38); p.Line(Gold, 4, 1.4f, -2, -36, 2, -36);
        p.Fill(Arch(0, 0, 6, 8), Wood, 1); p.Fill(Oval(0, -12, 2, 2), Gold, 4);
    }

    private static void Gate(Picture p)
    {
        foreach (int y in (int[])[0, 18]) { p.Part().Fill(Rect(-4, y - 14, 9, 14), Stone, 4); p.Fill(Rect(1, y - 14, 4, 14), Stone, 2.8f); p.Fill(Rect(-5, y - 17, 11, 3), Stone, 4.8f); }
        p.Line(Wood, 2, 2, 0, 0, 0, 6);
    }
}
