/*
 * Holds the recipes for animal and monster sounds. Most voices go through Cry, which roughens a
 * saw tone with slow noise, adds breath and shapes both with a moving mouth; Repeat strings
 * several cries into one call. The others are built straight from Materials and Signal. Each
 * recipe draws from the Random it is given, so the same seed gives the same take.
 */
namespace Hollowmere.Studio.Sound;

/// <summary>Animals and worse: a rough throat in front of a hollow mouth.</summary>
public static class Creatures
{
    private static readonly Vowel Beak = new(1150, 1750, 3100);
    private static readonly Vowel Snout = new(620, 1350, 2500);

    /// <summary>
    /// The pitch functions take seconds, not a share of the whole: a crow falls from 520 to about
    /// 431 Hz over its 0.27 s. chance.Next(3) yields 0 to 2, hence one to three cries.
    /// </summary>
    public static IEnumerable<Effect> All =>
    [
        new("crow", 3, chance => Repeat(1 + chance.Next(3), 0.42f, chance,
            () => Cry(0.27f, t => 520 - 330 * t, 0.55f, _ => Beak, chance))),
        new("sheep", 3, chance => Cry(chance.Between(0.6f, 0.85f), t => (310 - 50 * t) * (1 + 0.05f * MathF.Sin(t * 48)), 0.15f,
            t => Vowel.Between(Vowel.E, Vowel.A, t), chance).Times(t => 0.6f + 0.4f * MathF.Sin(t * 48))),
        new("goose", 3, chance => Repeat(1 + chance.Next(3), 0.25f, chance,
            () => Cry(0.17f, t => t < 0.06f ? 410 : 590 - 400 * t, 0.2f, _ => new Vowel(950, 1700, 2900), chance))),
        new("rat", 3, chance => Repeat(3, 0.11f, chance, () => Cry(0.07f, t => 2100 + 5000 * t, 0.1f, _ => new Vowel(2300, 3600, 5200), chance))),
        new("badger", 2, chance => Cry(chance.Between(0.35f, 0.5f), t => 150 - 90 * t, 0.75f, _ => Snout, chance)),
        new("bat", 2, chance => Repeat(4, 0.07f, chance, () => Signal.Sine(0.035f, t => 6200 - 60000 * t).Swell(0.01f))),
        new("slime", 3, chance => Materials.Rustle(0.3f, 420, 35, chance).Swell(0.1f)
            + Materials.Scatter(0.3f, 7, chance, () => Materials.Bubble(chance).Speed(0.45f)) * 0.6f),
        new("zombie", 3, chance => Cry(chance.Between(0.9f, 1.3f), t => 92 + 14 * MathF.Sin(t * 4) - 12 * t, 0.5f,
            t => Vowel.Between(Vowel.U, Vowel.A, 0.5f + 0.5f * MathF.Sin(t * 3)), chance)),
        new("ghost", 3, chance => (Signal.Noise(1.4f, chance).BandPass(t => 640 + 260 * MathF.Sin(t * 3.4f), 14) * 1.8f
            + Signal.Sine(1.4f, t => 640 + 260 * MathF.Sin(t * 3.4f)) * 0.12f).Swell(0.7f).In(Room.Crypt, 0.6f, 1)),
        new("skeleton", 3, chance => Materials.Scatter(0.4f, 9, chance, () => Materials.Wood(chance.Between(800, 1500), 0.035f, chance, 0.0007f))),
    ];

    private static Signal Repeat(int times, float apart, Random chance, Func<Signal> cry)
    {
        var sum = Signal.Silence(0);
        // Calls cry anew each time, so no two need be alike. Starts are counted from zero, not
        // from the previous cry: the third crow call begins near 2 * 0.42 = 0.84 s, and the spread
        // grows with i.
        for (int i = 0; i < times; i++) sum = sum.Mix(cry(), i * chance.About(apart, 0.08f), chance.Between(0.75f, 1));
        return sum;
    }

    /// <param name="hoarse">How much the throat scrapes instead of singing.</param>
    public static Signal Cry(float seconds, Func<float, float> hertz, float hoarse, Func<float, Vowel> mouth, Random chance)
    {
        // Noise kept below 90 Hz changes slowly enough to act as an uneven loudness for the tone.
        // At hoarse 0 the factor below is a steady 1; at 0.5 it is 0.5 plus the size of the
        // scrape.
        var scrape = Signal.Noise(seconds, chance).LowPass(90).Normal();
        var throat = Signal.Tone(seconds, hertz, Timbre.Saw)
            .Times(t => 1 - hoarse + hoarse * 2 * MathF.Abs(scrape.At(t)));
        var breath = Signal.Noise(seconds, chance) * (0.15f + 0.5f * hoarse);
        return Sung.Mouth(throat + breath, mouth).Fade(0.03f, seconds * 0.35f).Normal();
    }
}
