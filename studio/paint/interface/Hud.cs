/*
 * Gathers the pictures of the status display: List pairs each name with a function that makes its
 * Sprite, and has DaySigns add its own to the same Album. Shapes are laid on a Picture from back
 * to front and Bake turns them into a Sprite; Wounds sets its pixels one by one instead. Dial is
 * drawn for sixteen times of day and leaves sun or moon to Wanderer.
 */
using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.Shapes;

namespace Hollowmere.Studio.Paint;

/// <summary>What is always on the screen.</summary>
internal static class Hud
{
    public static void List(Album album)
    {
        album.Add("ui_pointer", () =>
        {
            var p = new Picture(19, 20, 9, 10);
            p.Fill("M-3 -8 L3 -8 L3 -1 L7 -1 L0 8 L-7 -1 L-3 -1Z", Gold, 4.8f, 2.6f);
            return p.Bake();
        });
        album.Add("ui_heart", Heart);
        album.Add("ui_loaf", Loaf);
        album.Add("ui_mind", Mind);
        album.Add("ui_wounds", Wounds);
        DaySigns.List(album);
        for (int i = 0; i < 16; i++)
        {
            // Declared inside the loop so that each function keeps its own time; i is one variable
            // for the whole loop and would read 16 in a function run after it.
            float time = i / 16f;
            album.Add($"ui_dial_{i}", () => Dial(time));
        }
    }

    private static Sprite Heart()
    {
        var p = new Picture(24, 22, 12, 11);
        p.Fill("M0 9.5 Q-10 2.5 -10 -3.5 Q-10 -9 -5.4 -9 Q-1.4 -9 0 -5.4 Q1.4 -9 5.4 -9 Q10 -9 10 -3.5 Q10 2.5 0 9.5Z", Red, 3.8f, 1.8f);
        p.Fill("M-7.6 -3 Q-7.6 -6.8 -4.4 -6.8 L-3.4 -5.4 Q-6 -5 -6 -2.4Z", Red, 5);
        return p.Bake();
    }

    private static Sprite Loaf()
    {
        var p = new Picture(24, 18, 12, 9);
        // Tilts loaf and cuts together, so the cuts are given as if it lay level.
        p.Push(0, 0, -14);
        p.Round(Rect(-10, -5.4f, 20, 11, 5), Gold, 4.6f, 1.6f);
        foreach (int x in (int[])[-5, 0, 5]) p.Line(Bone, 5, 1.8f, x - 1, 2, x + 1, -3);
        p.Pop();
        return p.Bake();
    }

    /// <summary>Closes in from the edges of the picture. The middle of each side is drawn out, so there is no grain in it.</summary>
    private static Sprite Wounds()
    {
        const int size = 112, edge = 52, steps = 9, thickness = 23;
        var s = new Sprite(size, size);
        for (int y = 0; y < size; y++)
            for (int x = 0; x < size; x++)
            {
                float across = Near(x), down = Near(y), near = MathF.Min(1, MathF.Sqrt(across * across + down * down));
                // The cube holds the red back to the rim: halfway down a side pixel 32 still gets
                // step 1, pixel 33 none. The strongest step gives an opacity of 9 * 23 = 207,
                // which must stay within 255.
                int step = (int)MathF.Round(near * near * near * steps);
                if (step > 0) s.Box(x, y, 1, 1, (uint)(step * thickness) << 24 | Red[3] & 0xffffff);
            }
        return s.Bordered(edge);

        // 1 at the outermost pixel, .5 at 26, and 0 for the eight middle pixels 52 to 59, which is
        // what lets them be stretched.
        static float Near(int place) => Math.Max(0, edge - Math.Min(place, size - 1 - place)) / (float)edge;
    }

    /// <summary>A candle that must not go out.</summary>
    private static Sprite Mind()
    {
        var p = new Picture(16, 20, 8, 11);
        p.Fill(Rect(-3, -2, 6, 10, 1), Bone, 4.8f, 3);
        p.Part().Fill("M0 -10 Q4 -5.4 2.4 -3 Q0 -1.4 -2.4 -3 Q-4 -5.4 0 -10Z", Plum, 5, 3);
        return p.Bake();
    }

    /// <summary>The day as a half disc: sky, hills, and sun or moon on their way. Time runs from midnight to midnight.</summary>
    private static Sprite Dial(float? time)
    {
        var p = new Picture(60, 38, 30, 33, 2);
        p.Fill("M-27 1 A27 27 0 0 1 27 1Z", Wood, 3.6f, 1.6f);
        p.Line("M-26 0 A26 26 0 0 1 26 0", Gold, 3.4f, 1.4f);
        var sky = Svg("M-22 0 A22 22 0 0 1 22 0Z");
        p.Part().Fill(sky, Wood, 0);
        p.Clip(sky);
        // Day and twilight overlap: .25 is both, so it gets the dark sky with glow and stars, but
        // a sun. Only .3125 to .6875 of the sixteen get the bright sky.
        bool day = time is > .22f and < .78f, twilight = time is >= .18f and < .3f or >= .7f and < .84f;
        if (day && !twilight)
        {
            p.Fill(Oval(0, 0, 21, 21), Slate, 3, 4.6f, 0, 1);
            p.Fill(Svg("M4 -12 Q4 -15 8 -14 Q11 -17 14 -13 Q17 -13 16 -10 L5 -10Z"), Bone, 5);
        }
        else
        {
            p.Fill(Oval(0, 0, 21, 21), Slate, 2.6f, 1, 1, 0);
            if (twilight)
            {
                float x = time < .5f ? -15 : 15;
                p.Fill(Oval(x, 2, 22, 15), Plum, 2);
                p.Fill(Oval(x, 2, 17, 10), Red, 3);
                p.Fill(Oval(x, 2, 13, 7), Red, 4);
            }
            foreach (var (x, y) in ((int, int)[])[(-6, -14), (-12, -9), (-1, -10), (3, -17), (9, -12), (14, -7)]) p.Dot(x, y, 1, 1, Bone, 5);
        }
        // Both ways run from 0 to 1. Night crosses midnight, so early hours count as one day
        // later: 0 becomes (1 - .78) / .44 = .5, the moon at its highest.
        if (time is { } now) Wanderer(p, day, day ? (now - .22f) / .56f : (now + (now < .5f ? 1 : 0) - .78f) / .44f);
        // Comes after sun and moon so that they sink behind the hills, and before Pop so that the
        // sky's edge still cuts it.
        p.Fill("M-24 2 L-24 -3 Q-14 -8 -4 -3 Q8 -7 24 -2 L24 2Z", Grass, day ? 3 : 1);
        p.Pop();
        p.Part().Fill(Rect(-29, 0, 58, 4, 1), Wood, 3.4f, 2, 0);
        return p.Bake();
    }

    private static void Wanderer(Picture p, bool sun, float way)
    {
        // Way 0 is the left horizon (-15, 0), .5 the top (0, -15), 1 the right; y is negated
        // because up is negative.
        float angle = MathF.PI * (1 - way), x = MathF.Cos(angle) * 15, y = -MathF.Sin(angle) * 15;
        if (sun) p.Ball(x, y, 4.5f, 4.5f, Flame, 4.6f, 2.6f);
        else
        {
            p.Ball(x, y, 4, 4, Bone, 5, 4);
            // Covers the upper right of the disc with night colour, which leaves a crescent.
            p.Fill(Oval(x + 2, y - 1, 3, 3), Slate, 1.5f);
        }
    }
}
