/*
 * Makes the sounds of tools and weapons by stacking a blow, the ring of what is struck and the
 * chips that fly off. Most of the stacking happens inside the recipes of All, with pitches redrawn
 * from the Random on each run so that repeated blows vary. Only the saw needs a helper, Stroke,
 * which it calls for the push and again for the pull. The cry in hurt comes from Voices.
 */
using static Hollowmere.Studio.Sound.Materials;

namespace Hollowmere.Studio.Sound;

/// <summary>Tools at work and weapons in anger.</summary>
public static class Work
{
    /// <summary>
    /// Layers joined by "+" begin together, and a factor after a layer scales that layer alone. Mix
    /// is for a second movement: in dig the earth falls at 0.3 s, after the 0.22 s of the first
    /// rustle, and in saw the pull starts at 0.31 s, once the push of 0.27 s is over.
    /// </summary>
    public static IEnumerable<Effect> All =>
    [
        new("chop", 4, chance => Wood(chance.Between(185, 225), 0.13f, chance) + Thud(90, 0.12f, chance) * 0.6f
            + Signal.Noise(0.05f, chance).HighPass(1500).Decay(0.03f) * 0.35f
            + Scatter(0.2f, 5, chance, () => Wood(chance.Between(900, 1900), 0.02f, chance)) * 0.14f),
        new("dig", 4, chance => (Rustle(0.22f, 1700, 380, chance).Swell(0.05f) * 0.8f + Thud(95, 0.1f, chance) * 0.5f + Metal(1900, 0.04f, chance) * 0.08f)
            .Mix(Rustle(0.26f, 900, 260, chance).Decay(0.25f), 0.3f, 0.6f)),
        new("mine", 4, chance => Metal(chance.Between(1950, 2250), 0.16f, chance) * 0.45f + Stone(640, chance) + Thud(130, 0.08f, chance) * 0.4f
            + Scatter(0.32f, 9, chance, () => Stone(chance.Between(1300, 2800), chance)) * 0.2f),
        new("hammer", 4, chance => Wood(chance.Between(310, 350), 0.07f, chance, 0.001f) + Metal(2450, 0.05f, chance) * 0.25f + Thud(140, 0.06f, chance) * 0.4f),
        new("anvil", 3, chance => Metal(chance.Between(1080, 1130), 0.75f, chance) * 0.6f + Metal(2760, 0.3f, chance) * 0.3f + Thud(170, 0.06f, chance) * 0.5f),
        new("saw", 3, chance => Stroke(0.27f, 1, chance).Mix(Stroke(0.24f, 1.25f, chance), 0.31f, 0.75f)),
        new("scythe", 3, chance => Whoosh(0.24f, 900, 3000, chance) * 0.4f + Rustle(0.26f, 3400, 160, chance).Swell(0.13f) * 0.7f),
        new("carve", 3, chance => Scatter(0.35f, 4, chance, () => Rustle(0.12f, 1900, 300, chance).Swell(0.08f)) + Wood(480, 0.03f, chance) * 0.3f),
        new("chisel", 4, chance => Metal(chance.Between(2700, 3000), 0.09f, chance) * 0.5f + Stone(1050, chance) * 0.8f
            + Scatter(0.18f, 4, chance, () => Stone(chance.Between(2200, 3600), chance)) * 0.15f),
        new("cut_flesh", 3, chance => Rustle(0.2f, 800, 60, chance).Swell(0.1f) * 0.6f + Rustle(0.16f, 2900, 200, chance).Swell(0.05f) * 0.3f
            + Scatter(0.2f, 4, chance, () => Bubble(chance).Speed(0.5f)) * 0.3f),
        new("sword_swing", 4, chance => Whoosh(chance.Between(0.17f, 0.22f), 350, chance.Between(1500, 2100), chance)),
        new("hit", 4, chance => Thud(chance.Between(95, 125), 0.13f, chance) + Rustle(0.07f, 1400, 160, chance).Decay(0.06f) * 0.7f),
        new("hit_armour", 3, chance => Metal(chance.Between(850, 1050), 0.2f, chance) * 0.6f + Thud(140, 0.08f, chance) * 0.5f),
        new("hurt", 3, chance => Thud(105, 0.11f, chance) * 0.6f + Voices.Grunt(chance)),
        new("break", 2, chance => Signal.Noise(0.06f, chance).HighPass(900).Decay(0.05f) * 0.6f + Wood(240, 0.1f, chance) + Metal(1400, 0.2f, chance) * 0.3f
            + Scatter(0.45f, 12, chance, () => Wood(chance.Between(500, 1700), 0.04f, chance)) * 0.4f),
    ];

    /// <summary>
    /// Pitch moves the noise bands and the rate of the teeth together, so the pull at 1.25 sounds
    /// brighter and quicker than the push.
    /// </summary>
    private static Signal Stroke(float seconds, float pitch, Random chance)
    {
        float teeth = chance.Between(105, 125) * pitch;
        // The squared sine runs from 0 to 1, so each tooth lifts the noise from 0.35 to full
        // level, and squaring keeps the peaks narrow. The t * t term speeds the blade up: the rate
        // grows by 1 + 1.6t, taking 115 teeth a second to about 165 at 0.27 s. Normal comes last
        // so that the saw's 0.75 alone sets the balance of the strokes.
        return (Signal.Noise(seconds, chance).BandPass(2100 * pitch, 1.4f) + Signal.Noise(seconds, chance).BandPass(780 * pitch, 3) * 0.8f)
            .Times(t => 0.35f + 0.65f * MathF.Pow(0.5f + 0.5f * MathF.Sin(2 * MathF.PI * teeth * (t + 0.8f * t * t)), 2))
            .Swell(seconds * 0.6f).Normal();
    }
}
