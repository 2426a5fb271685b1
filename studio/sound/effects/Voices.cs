/*
 * Synthesises speech-like syllables for four voices, along with the sounds of eating, drinking and
 * spitting. Syllables turns each entry of Vowels into one effect, and the entry's position also
 * chooses the consonant that Syllable puts in front. The voiced part comes from Creatures.Cry,
 * shaped by a mouth that moves while it sounds.
 */
namespace Hollowmere.Studio.Sound;

/// <summary>
/// The babble of people who talk: four throats with six syllables each. Characters get their own voice by playing one
/// of them higher or lower.
/// </summary>
public static class Voices
{
    /// <summary>
    /// Order matters: the index sets both the name's number and the consonant. A stands twice,
    /// first with a hum before it and last with nothing, and is thus twice as likely to be drawn as
    /// the closing vowel.
    /// </summary>
    private static readonly Vowel[] Vowels = [Vowel.A, Vowel.E, Vowel.O, Vowel.U, Vowel.I, Vowel.A];

    public static IEnumerable<Effect> All =>
    [
        .. Syllables("voice_man", 122, 1, 0.08f),
        .. Syllables("voice_woman", 218, 1.17f, 0.06f),
        .. Syllables("voice_old", 150, 1.03f, 0.4f),
        .. Syllables("voice_deep", 82, 0.86f, 0.25f),
        new("eat", 3, chance => Bite(chance).Mix(Bite(chance), 0.2f, 0.6f).Mix(Bite(chance), 0.38f, 0.45f)),
        new("drink", 3, chance => Gulp(chance).Mix(Gulp(chance), 0.24f, 0.9f).Mix(Gulp(chance), 0.47f, 0.7f)),
        new("spit", 2, chance => Signal.Noise(0.07f, chance).BandPass(t => 3600 - 30000 * t, 1.3f).Decay(0.06f).Mix(Materials.Bubble(chance), 0.34f, 0.25f)),
    ];

    private static IEnumerable<Effect> Syllables(string name, float hertz, float mouth, float hoarse) =>
        Vowels.Select((vowel, i) => new Effect($"{name}_{i + 1}", 0, chance => Syllable(hertz, mouth, hoarse, vowel, i, chance)));

    private static Signal Syllable(float hertz, float size, float hoarse, Vowel vowel, int consonant, Random chance)
    {
        float length = chance.Between(0.12f, 0.16f);
        // Bend is a share per second: 0.5 lifts the pitch by 8 percent over 0.16 s.
        float tone = chance.Between(0.94f, 1.12f), bend = chance.Between(-0.6f, 0.5f);
        var end = Vowels[chance.Next(Vowels.Length)];
        Vowel Mouth(float t)
        {
            // The lips start near U for 30 ms, then take the syllable's own vowel. The share stops
            // at 0.3, so the closing vowel only colours the end: A towards O brings First from 760
            // to 670.
            var shape = Vowel.Between(t < 0.03f ? Vowel.U : vowel, end, t / length * 0.3f);
            return new(shape.First * size, shape.Second * size, shape.Third * size);
        }
        var vowelPart = Creatures.Cry(length, t => hertz * tone * (1 + bend * t), hoarse, Mouth, chance);
        // Each vowel enters shortly before its consonant ends, such as at 35 ms into a hum of 50
        // ms, so no gap parts them.
        return consonant switch
        {
            0 or 3 => Hum(hertz * tone, chance).Mix(vowelPart, 0.035f),                                                // m, n
            1 or 4 => (Signal.Noise(0.018f, chance).BandPass(2600 * size, 1).Decay(0.02f) * 0.9f).Mix(vowelPart, 0.014f), // t, k
            2 => (Signal.Noise(0.06f, chance).BandPass(4300 * size, 1.2f).Swell(0.03f) * 0.35f).Mix(vowelPart, 0.045f),   // s, sh
            _ => vowelPart,
        };
    }

    private static Signal Hum(float hertz, Random chance) =>
        Signal.Tone(0.05f, _ => hertz, Timbre.Reed).LowPass(chance.Between(280, 420)).Fade(0.012f, 0.02f) * 0.5f;

    private static Signal Bite(Random chance) =>
        Materials.Rustle(0.1f, 1500, 260, chance).Decay(0.11f) + Materials.Thud(150, 0.05f, chance) * 0.3f;

    private static Signal Gulp(Random chance)
    {
        // Drawn once per gulp, outside the function of time, so the rise stays smooth: 200 climbs
        // to 382 in 0.13 s.
        float hertz = chance.Between(190, 240);
        return Signal.Sine(0.13f, t => hertz * (1 + 7 * t)).Swell(0.04f) + Signal.Noise(0.1f, chance).BandPass(700, 3).Swell(0.03f) * 0.3f;
    }

    /// <summary>
    /// Pitch falls from 138 to about 102, and the vowel gets 95 percent of the way to U.
    /// </summary>
    public static Signal Grunt(Random chance) =>
        Creatures.Cry(0.19f, t => 138 - 190 * t, 0.5f, t => Vowel.Between(Vowel.O, Vowel.U, t * 5), chance);
}
