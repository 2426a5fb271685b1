/*
 * Layers creaks, thuds, splinters, bubbles and filtered noise into the sounds of doors, falls,
 * water, fishing and magic. Recipes in All join layers with "+" when they start together and with
 * Mix when one must come later. Grind and Reel serve the recipes that need scraping stone or a run
 * of clicks, and sparks and bells are borrowed from Nature and Struck.
 */
using static Hollowmere.Studio.Sound.Materials;

namespace Hollowmere.Studio.Sound;

/// <summary>Doors, bodies, water: things that move or fall in the world.</summary>
public static class Things
{
    /// <summary>
    /// Start times lean on the lengths of earlier layers, so change them together: in dungeon_enter
    /// the Grind lasts 1.3 s and the thud lands at 1.25 s, just before it stops. Sweeps depend on
    /// length too. The splash filter falls from 2400 to 900 over its 0.5 s and would reach zero at
    /// 0.8 s; in rise_fx the noise band climbs from 140 to 1932 in 1.6 s.
    /// </summary>
    public static IEnumerable<Effect> All =>
    [
        new("door", 2, chance => (Metal(900, 0.05f, chance) * 0.3f).Mix(Creak(0.55f, 28, 75, chance), 0.06f, 0.45f)
            .Mix(Wood(115, 0.22f, chance, 0.004f), 0.66f).Mix(Thud(70, 0.16f, chance), 0.66f, 0.6f)),
        new("chest_open", 2, chance => (Metal(1300, 0.06f, chance) * 0.35f).Mix(Creak(0.35f, 45, 110, chance), 0.05f, 0.5f).Mix(Wood(190, 0.1f, chance), 0.38f, 0.7f)),
        new("dungeon_enter", 0, chance => (Grind(1.3f, chance) * 0.7f).Mix(Thud(48, 0.9f, chance), 1.25f).Mix(Stone(210, chance), 1.25f, 0.6f).In(Room.Crypt, 0.55f, 2.5f)),
        new("stone_grind", 2, chance => Grind(0.9f, chance)),
        new("item_2h_drop", 3, chance => Thud(chance.Between(72, 84), 0.2f, chance) + Wood(140, 0.09f, chance, 0.004f) * 0.4f + Rustle(0.14f, 900, 120, chance).Decay(0.14f) * 0.4f),
        new("item_2h_pickup", 3, chance => Rustle(0.2f, 1000, 80, chance).Swell(0.12f) * 0.7f + Creak(0.2f, 60, 95, chance).LowPass(900) * 0.25f + Thud(110, 0.07f, chance) * 0.3f),
        new("body_thud", 3, chance => Thud(62, 0.24f, chance).Mix(Thud(85, 0.14f, chance), 0.09f, 0.5f).Mix(Rustle(0.22f, 700, 60, chance).Decay(0.2f), 0.02f, 0.5f)),
        new("drop_small", 3, chance => Wood(chance.Between(380, 460), 0.04f, chance, 0.002f).Mix(Wood(430, 0.03f, chance), 0.08f, 0.35f) + Thud(140, 0.05f, chance) * 0.5f),
        new("tree_fall", 2, chance => Creak(0.9f, 16, 60, chance).Mix(Whoosh(0.7f, 300, 1300, chance), 0.6f, 0.5f)
            .Mix(Thud(52, 0.5f, chance), 1.3f).Mix(Scatter(0.7f, 26, chance, () => Wood(chance.Between(400, 1500), 0.05f, chance)), 1.26f, 0.35f)
            .Mix(Rustle(0.9f, 2200, 70, chance).Decay(0.9f), 1.25f, 0.6f)),
        new("fall_boulder", 2, chance => Thud(58, 0.4f, chance) + Stone(330, chance) * 0.7f
            + Scatter(0.7f, 22, chance, () => Stone(chance.Between(500, 1900), chance)) * 0.4f),
        new("splash", 3, chance => Signal.Noise(0.5f, chance).BandPass(t => 2400 - 3000 * t, 0.9f).Decay(0.4f).Fade(0.012f, 0.1f) * 1.2f
            + Thud(110, 0.12f, chance) * 0.4f + Scatter(0.55f, 22, chance, () => Bubble(chance)) * 0.4f),
        new("pour", 2, chance => Scatter(0.9f, 70, chance, () => Bubble(chance)) * 0.5f + Signal.Noise(0.9f, chance).BandPass(1400, 1).Swell(0.3f) * 0.3f),
        new("well", 3, chance => Creak(0.5f, 22, 34, chance) * 0.5f + Scatter(0.6f, 9, chance, () => Bubble(chance)) * 0.35f),
        new("rustle", 4, chance => Rustle(0.22f, 2800, 110, chance).Swell(0.09f) + Scatter(0.2f, 3, chance, () => Wood(chance.Between(1100, 2100), 0.015f, chance)) * 0.25f),
        new("fishing_cast", 2, chance => Whoosh(0.3f, 500, 2200, chance) * 0.6f + Reel(0.4f, 40, chance) * 0.3f),
        new("fishing_reel_short", 3, chance => Reel(0.16f, 34, chance)),
        new("fishing_reel_long", 0, chance => Reel(2.4f, 26, chance)),
        new("ignite", 2, chance => Whoosh(0.5f, 250, 900, chance) * 0.8f + Scatter(0.5f, 14, chance, () => Nature.Spark(chance)) * 0.4f),
        new("magic", 2, chance => (Signal.Tone(0.9f, t => 290 + 190 * t, Timbre.Reed).BandPass(t => 500 + 2200 * t, 3).Swell(0.5f) * 0.4f
            + Scatter(0.9f, 12, chance, () => Struck.Bell(chance.Between(1300, 2900), 0.3f, 0.5f, chance).Cut(0.5f).Fade(0, 0.3f)) * 0.5f).In(Room.Crypt, 0.4f, 1.2f)),
        new("rise_fx", 0, chance => (Signal.Noise(1.6f, chance).BandPass(t => 140 + 700 * t * t, 3).Swell(1.35f) * 2
            + Signal.Tone(1.6f, t => 55 * (1 + 0.3f * t), Timbre.Saw).LowPass(t => 200 + 500 * t).Swell(1.4f) * 0.35f)
            .Mix(Thud(55, 0.7f, chance), 1.45f).In(Room.Crypt, 0.45f, 2)),
    ];

    /// <summary>
    /// A low and a quieter high scrape swell up to the middle. Normal comes last to even out the
    /// level, so that factors such as the 0.7 in dungeon_enter work on a known loudness.
    /// </summary>
    private static Signal Grind(float seconds, Random chance) =>
        (Rustle(seconds, 240, 45, chance) + Rustle(seconds, 950, 90, chance) * 0.4f).Swell(seconds * 0.5f).Normal();

    /// <summary>
    /// The rate must be above zero, since its inverse is the step between clicks: 0.16 s at 34 a
    /// second gives a step of about 0.029 s and so some six clicks.
    /// </summary>
    private static Signal Reel(float seconds, float clicksPerSecond, Random chance)
    {
        // Silence of the full length keeps the end in place even when the last click falls early.
        var sum = Signal.Silence(seconds);
        // The gap and the level are drawn again for each click, so that the run does not sound
        // like an even buzz.
        for (float at = 0f; at < seconds; at += chance.About(1 / clicksPerSecond, 0.06f))
            sum = sum.Mix(Wood(1350, 0.014f, chance, 0.0006f), at, chance.Between(0.6f, 1));
        return sum;
    }
}
