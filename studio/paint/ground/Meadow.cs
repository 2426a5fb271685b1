/*
 * Strews tufts over the grass expanse, dark where Expanse.Patches is low, light where it is high,
 * and seldom in between; Spots sorts them by y, so nearer tufts cover farther ones.
 */
using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.Shapes;

namespace Hollowmere.Studio.Paint;

/// <summary>Calm turf: shade and light lie in broad patches with ragged edges of tufts.</summary>
internal static class Meadow
{
    public static void Paint(Picture p)
    {
        foreach (var (x, y) in Expanse.Spots(p, 42))
        {
            float light = Expanse.Patches(x, y);
            if (light < .38f) Tuft(p, x, y, 2);
            else if (light > .64f) Tuft(p, x, y, 4);
            else if (p.Chance(.05f)) Tuft(p, x, y, p.Chance(.5f) ? 2 : 4);
        }
    }

    public static void Tuft(Picture p, float x, float y, float tone)
    {
        float wide = p.R(3, 6.5f);
        // Fixed before Put, which may draw up to four times near a corner; the copies must match
        // across the seam.
        var blades = Enumerable.Range(0, 3).Select(_ => (At: p.R(-.8f, .8f) * wide, Lean: p.R(-1, 1.5f), High: p.R(2.5f, 5))).ToArray();
        Expanse.Put(p, x, y, () =>
        {
            p.Fill(Oval(0, 0, wide, 1.5f), Grass, tone);
            foreach (var (at, lean, high) in blades) p.Fill(Poly(at - 1.4f, 0, at + 1.4f, 0, at + lean, -high), Grass, tone);
        });
    }
}
