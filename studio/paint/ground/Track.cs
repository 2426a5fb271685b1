/*
 * Lays earth patches, pale where Expanse.Patches runs high and dark where it runs low, then strews
 * pebbles over them. Soils calls Patch and Pebble too, so a change here also shows in its litter,
 * clods and rubble.
 */
using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.Shapes;

namespace Hollowmere.Studio.Paint;

/// <summary>Trodden earth: worn places lie flat and pale in it, stones look out.</summary>
internal static class Track
{
    public static void Paint(Picture p)
    {
        foreach (var (x, y) in Expanse.Spots(p, 210))
        {
            float worn = Expanse.Patches(x, y);
            // Values from .36 to .47 get no patch: .40 leaves the ground bare, .50 lays tone 4.
            if (worn > .47f) Patch(p, x, y, 4);
            else if (worn < .36f) Patch(p, x, y, 2);
        }
        foreach (var (x, y) in Expanse.Spots(p, 330)) Pebble(p, x, y);
    }

    public static void Patch(Picture p, float x, float y, float tone)
    {
        // Rolled outside the action, so the outline stays the same however often Put runs it.
        var shape = p.Blob(0, 0, p.R(4, 9), p.R(1.4f, 2.8f), .3f);
        Expanse.Put(p, x, y, () => p.Fill(shape, Earth, tone));
    }

    public static void Pebble(Picture p, float x, float y)
    {
        float size = p.R(1.2f, 2.8f);
        Expanse.Put(p, x, y, () =>
        {
            p.Fill(Oval(.5f, 1, size + .4f, size * .7f), Earth, 1.8f);
            p.Fill(Oval(0, 0, size, size * .7f), Stone, 3.6f, 2.8f);
        });
    }
}
