using static Hollowmere.Studio.Paint.Palette;

namespace Hollowmere.Studio.Paint;

/// <summary>Registers animals. Each is painted looking right, for a moment between 0 and 1 of its movement; the left is mirrored.</summary>
internal static class Creatures
{
    /// <summary>Paints one moment of a movement.</summary>
    public delegate void Moment(Picture p, float time);

    /// <summary>Adds name_right_move_0 ... and name_left_move_0 ...</summary>
    public static void Creature(this Album album, string name, string move, int frames, Moment draw, int high = 84)
    {
        for (int i = 0; i < frames; i++)
        {
            float time = i / (float)frames;
            album.Add($"{name}_right_{move}_{i}", Paint);
            album.Add($"{name}_left_{move}_{i}", () => Paint().Mirrored());

            Sprite Paint()
            {
                var p = new Picture(132, high, 66, high - (high / 6));
                draw(p, time);
                return p.Bake();
            }
        }
    }

    public static float Wave(float time, float shift = 0) => MathF.Sin((time + shift) * MathF.Tau);

    /// <summary>Four legs, the far pair darker; at time below 0 they stand.</summary>
    public static void Legs(Picture p, Ramp ramp, float tone, float front, float back, float hip, float width, float time, float step)
    {
        foreach (var (x, shift, far) in ((float, float, bool)[])[(front + width * .6f, .5f, true), (back + width * .6f, 0, true), (front, 0, false), (back, .5f, false)])
        {
            float swing = time < 0 ? 0 : Wave(time, shift) * step, lift = time < 0 ? 0 : MathF.Max(0, Wave(time, shift + .25f)) * step * .4f, shade = far ? 1 : 0;
            p.Part().Rod(ramp, tone + .6f - shade, tone - .6f - shade, width, x, -hip, x + swing * .4f, -hip * .5f, x + swing, -1 - lift);
        }
    }

    /// <summary>A bright eye: a dark pixel with a spark.</summary>
    public static void Eye(Picture p, float x, float y)
    {
        p.Dot((int)MathF.Floor(x), (int)MathF.Floor(y), 2, 2, Wood, 0);
        p.Dot((int)MathF.Floor(x), (int)MathF.Floor(y), 1, 1, Bone, 5);
    }
}
