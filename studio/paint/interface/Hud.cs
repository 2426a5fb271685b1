using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.Shapes;

namespace Hollowmere.Studio.Paint;

/// <summary>What is always on the screen.</summary>
internal static class Hud
{
    public static void List(Album album)
    {
        album.Add("ui_dial", () => Dial(null));
        for (int i = 0; i < 16; i++)
        {
            float time = i / 16f;
            album.Add($"ui_dial_{i}", () => Dial(time));
        }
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
        if (time is { } now) Wanderer(p, day, day ? (now - .22f) / .56f : (now + (now < .5f ? 1 : 0) - .78f) / .44f);
        p.Fill("M-24 2 L-24 -3 Q-14 -8 -4 -3 Q8 -7 24 -2 L24 2Z", Grass, day ? 3 : 1);
        p.Pop();
        p.Part().Fill(Rect(-29, 0, 58, 4, 1), Wood, 3.4f, 2, 0);
        return p.Bake();
    }

    private static void Wanderer(Picture p, bool sun, float way)
    {
        float angle = MathF.PI * (1 - way), x = MathF.Cos(angle) * 15, y = -MathF.Sin(angle) * 15;
        if (sun) p.Ball(x, y, 4.5f, 4.5f, Flame, 4.6f, 2.6f);
        else
        {
            p.Ball(x, y, 4, 4, Bone, 5, 4);
            p.Fill(Oval(x + 2, y - 1, 3, 3), Slate, 1.5f);
        }
    }
}
