using static Hollowmere.Studio.Paint.Palette;

namespace Hollowmere.Studio.Paint;

/// <summary>Wide stretches of what grows or lies under the feet away from the roads.</summary>
internal static class Soils
{
    public static void Clover(Picture p)
    {
        foreach (var (x, y) in Expanse.Spots(p, 60))
        {
            float light = Expanse.Patches(x, y);
            if (light < .42f) Meadow.Tuft(p, x, y, 3);
            else if (light > .66f && p.Chance(.5f)) p.Dot((int)x, (int)y, 2, 1, Grass, 5);
        }
    }

    /// <summary>Forest floor: years of leaves, the last of them still bright.</summary>
    public static void Litter(Picture p)
    {
        Patches(p, 150, .5f, 2, 0, 0);
        foreach (var (x, y) in Expanse.Spots(p, 46))
        {
            float chance = p.R(0, 1);
            if (chance < .3f) p.Dot((int)x, (int)y, 2, 1, Gold, 2);
            else if (chance < .48f) p.Dot((int)x, (int)y, 2, 1, Red, 2);
            else if (chance < .8f) p.Dot((int)x, (int)y, 3, 1, Grass, 2);
        }
    }

    public static void Clods(Picture p) => Patches(p, 130, .54f, 3, .4f, 1);

    /// <summary>The floor of a quarry: ochre dust, grey chips.</summary>
    public static void Rubble(Picture p)
    {
        Patches(p, 170, .52f, 4, .36f, 2);
        foreach (var (x, y) in Expanse.Spots(p, 240)) p.Dot((int)x, (int)y, 2 + (int)p.R(0, 2), 2, Stone, p.R(2.6f, 4.2f));
        foreach (var (x, y) in Expanse.Spots(p, 700)) Track.Pebble(p, x, y);
    }

    private static void Patches(Picture p, int pixels, float from, float light, float to, float dark)
    {
        foreach (var (x, y) in Expanse.Spots(p, pixels))
        {
            float worn = Expanse.Patches(x, y);
            if (worn > from) Track.Patch(p, x, y, light);
            else if (worn < to) Track.Patch(p, x, y, dark);
        }
    }
}
