/*
 * Paints a cottage corner by night and by day, and the sleeping keeper in two stages of a breath,
 * with a plain or a patched blanket; List registers these six by name. Corner builds wall, floor,
 * posts and window from back to front on a Vista, then adds furniture and light. Keeper is a
 * picture of its own with nothing of the room in it, and its two stages differ only in the height
 * of the bedclothes.
 */
using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.Shapes;

namespace Hollowmere.Studio.Paint;

/// <summary>The corner of the cottage that one sees while the keeper sleeps, and the keeper, who fits into any bed of the game.</summary>
internal static class Bedtime
{
    private const int Width = 216, Height = 124, Floor = 62;

    public static void List(Album album)
    {
        album.Add("bedtime_corner", () => Corner(by_day: false));
        album.Add("bedtime_corner_day", () => Corner(by_day: true));
        // The lambdas run later and capture breath. A foreach variable is new in each round, so
        // they keep their own 0 or 1; the counter of a for loop would be shared and have moved on.
        foreach (int breath in (int[])[0, 1])
        {
            album.Add($"bedtime_keeper_{breath}", () => Keeper(breath, patched: false));
            album.Add($"bedtime_keeper_patched_{breath}", () => Keeper(breath, patched: true));
        }
    }

    /// <summary>One window, what is left of the fire, and a wall on which somebody counted.</summary>
    private static Sprite Corner(bool by_day) => new Vista(Width, Height, 8).Paint(p =>
    {
        p.Fill(Rect(0, 0, Width, Floor), Bone, 2.6f);
        for (int i = 0; i < 26; i++) p.Touch(p.Blob(p.R(0, Width), p.R(4, 44), p.R(4, 13), p.R(1, 3.4f), .3f), p.Chance(.5f) ? -.7f : .6f);
        p.Part().Planks(Rect(-2, 43, Width + 4, Floor - 43), Wood, 2.6f, 30);
        p.Fill(Rect(0, 42, Width, 2), Wood, 4);
        p.Part().Planks(Rect(0, Floor, Width, Height - Floor), Wood, 2.3f, 8, false);
        // The floor is 62 pixels high and has 8 boards, so a board takes 7.75. Cutting the random
        // row to a whole number before multiplying keeps a joint within one board.
        for (int i = 0; i < 9; i++) { float x = p.R(0, Width), y = Floor + (int)p.R(0, 8) * 7.75f; p.Touch(-1, 1, x, y + 1, x, y + 7); }
        p.Touch(Rect(0, Floor, Width, 3), -1);
        foreach (int x in (int[])[-3, 82, 146]) p.Part().Planks(Rect(x, -2, 8, Floor + 2), Wood, 2.4f, 1);
        p.Part().Planks(Rect(-2, -3, Width + 4, 8), Wood, 3, 1, false);

        // the moon or the day looks in, as far as the pillow
        p.Part().Fill(Rect(24, 10, 42, 31), Wood, 2.2f);
        // Day and night differ here and in the Lit colours at the end, nowhere else. The hill is
        // painted last in both and covers the foot of the pane; its path stands here twice and
        // must stay the same.
        if (by_day)
        {
            p.Fill(Rect(27, 13, 36, 25), Slate, 5, 4, 0, 1);
            p.Fill("M27 38 L27 35 Q36 31 43 35 Q53 30 63 36 L63 38Z", Grass, 3);
        }
        else
        {
            p.Fill(Rect(27, 13, 36, 25), Slate, 1.4f, 2, 0, 1);
            p.Ball(52, 20, 4.6f, 4.6f, Flame, 5, 5);
            foreach (var (x, y) in ((int, int)[])[(31, 16), (37, 25), (42, 17), (58, 31), (33, 32)]) p.Dot(x, y, 1, 1, Flame, 5);
            p.Fill("M27 38 L27 35 Q36 31 43 35 Q53 30 63 36 L63 38Z", Slate, 0);
        }
        p.Part().Fill(Rect(44, 12, 2, 27), Wood, 3); p.Fill(Rect(26, 25, 38, 2), Wood, 3); p.Fill(Rect(21, 39, 48, 3), Wood, 4);
        p.Touch(Poly(58, Floor + 4, 98, Floor + 4, 128, Height - 6, 76, Height - 6), .9f);

        for (int row = 0; row < 3; row++)
            for (int day = 0; day < 6; day++) { int x = 161 + (day * 3) + (row * 2), y = 12 + (row * 9); if (row < 2 || day < 4) p.Line(Earth, 1.4f, 1, x, y, x, y + 6); }
    }, outline: false)
        .Stand("rug", 128, 122).Stand("boots_tobit", 60, 114).Stand("stool", 164, 92).Stand("cat_right_sleep_0", 158, 118)
        .Shine(216, 96, 128, 74, .85f).Shine(50, 24, 40, 30, .1f)
        .Lit(by_day ? [.86f, .84f, .82f] : [.50f, .52f, .80f], by_day ? [.72f, .70f, .72f] : [.42f, .43f, .70f]);

    /// <summary>Up to the nose in a blanket that rises and falls. The hat sleeps on the bedpost. Agnes's blanket has patches.</summary>
    private static Sprite Keeper(int breath, bool patched)
    {
        var p = new Picture(64, 84, 28, 70, 4);
        // The head is painted from a copy without a hat. Cast.Player keeps its own, which is put
        // on the bedpost further down.
        var keeper = Cast.Player with { Hat = Hat.None };
        p.Push(0, -1, -6);
        Heads.Facing(p, keeper, back: false);
        // Skin and a thin dark line go over the face to close its eyes, so this must follow the
        // head and stay inside the same Push.
        foreach (int x in (int[])[-4, 2]) { p.Dot(x, -35, 2, 2, Skin, 4); p.Dot(x, -33, 2, 1, Wood, 1); }
        p.Pop();
        // Breath lifts the upper edge by one pixel while the foot stays at -6. The patches and the
        // sheet take off the same breath, or they would slide over the cloth.
        p.Part().Form($"M-18 {-26 - breath} Q0 {-31 - breath} 18 {-26 - breath} L18 -6 L-18 -6Z", patched ? Metal : Red, 3, 3);
        p.Touch(Smooth(new(-10, -20 - breath), new(-2, -23 - breath), new(8, -20 - breath), new(4, -12), new(-6, -11)), .8f);
        foreach (int side in (int[])[-1, 1]) p.Touch(-.9f, 1.2f, side * 15, -22, side * 12, -15, side * 13, -8);
        if (patched) foreach (var (x, y, patch) in ((int, int, Ramp)[])[(-14, -19, Gold), (-5, -13, Plum), (3, -20, Green), (11, -14, Orange)]) p.Part().Fill(Rect(x, y - breath, 5, 5), patch, 4, 3.2f);
        p.Part().Form($"M-18 {-28 - breath} Q0 {-33 - breath} 18 {-28 - breath} L18 {-23 - breath} Q0 {-28 - breath} -18 {-23 - breath}Z", Bone, 4, 1.2f);
        p.Push(15, -17, 9);
        Hats.Facing(p, Cast.Player, back: false);
        p.Pop();
        return p.Bake();
    }
}
