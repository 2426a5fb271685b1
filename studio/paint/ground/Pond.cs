using static Hollowmere.Studio.Paint.Palette;

namespace Hollowmere.Studio.Paint;

/// <summary>Still water: ripples gather in broad patches, and here and there one catches the light.</summary>
internal static class Pond
{
    public static void Paint(Picture p)
    {
        foreach (var (x, y) in Expanse.Spots(p, 110))
        {
            float stir = Expanse.Patches(x, y);
            if (stir < .36f) Ripple(p, x, y, 1);
            else if (stir > .54f) Ripple(p, x, y, p.Chance(.25f) ? 4 : 3);
        }
    }

    private static void Ripple(Picture p, float x, float y, float tone)
    {
        float wide = p.R(2, tone == 4 ? 4 : 8), bend = p.R(-.6f, .6f);
        Expanse.Put(p, x, y, () => p.Line(Water, tone, 1.2f, -wide, 0, 0, bend, wide, 0));
    }
}
