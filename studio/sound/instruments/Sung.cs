/*
 * Gives sound the colour of a sung vowel, and builds a small choir on that. A Vowel holds three
 * resonances, Mouth filters a raw source through them, and Choir supplies such a source from five
 * detuned saw voices and some breath.
 */
namespace Hollowmere.Studio.Sound;

/// <summary>The hollow of a mouth: where its vowel rings, and how clearly.</summary>
public readonly record struct Vowel(float First, float Second, float Third)
{
    public static readonly Vowel A = new(760, 1220, 2600);
    public static readonly Vowel E = new(480, 1850, 2550);
    public static readonly Vowel I = new(300, 2250, 3000);
    public static readonly Vowel O = new(460, 840, 2500);
    public static readonly Vowel U = new(330, 720, 2300);

    /// <summary>
    /// Lerp does not clamp, so a share outside 0 to 1 goes past the given vowels.
    /// </summary>
    public static Vowel Between(Vowel from, Vowel to, float share) => new(
        float.Lerp(from.First, to.First, share),
        float.Lerp(from.Second, to.Second, share),
        float.Lerp(from.Third, to.Third, share));
}

public static class Sung
{
    /// <summary>Five monks who agree on the note and on nothing else.</summary>
    public static Signal Choir(float hertz, float seconds, float strength, Random chance)
    {
        var sum = Signal.Silence(0);
        for (int singer = 0; singer < 5; singer++)
        {
            // Drawn before the tone's function is made, so each singer keeps one error, at most
            // 0.55 percent, throughout the note.
            float off = (chance.NextSingle() - 0.5f) * 0.011f, sway = 4.2f + chance.NextSingle() * 1.6f, turn = chance.NextSingle() * 6;
            var voice = Signal.Tone(seconds + 0.4f,
                t => hertz * (1 + off + 0.006f * MathF.Sin(2 * MathF.PI * sway * t + turn)), Timbre.Saw, chance.NextSingle());
            sum = sum.Mix(voice.Fade(0.22f + chance.NextSingle() * 0.2f, 0.45f), chance.NextSingle() * 0.05f);
        }
        // Made after the loop, since only then is the length known, late entries included.
        var air = Signal.Noise(sum.Seconds, chance) * 0.05f;
        // Louder singing opens the mouth: strength 0.75 puts First at 685.
        var vowel = Vowel.Between(Vowel.O, Vowel.A, strength);
        return Mouth((sum * 0.3f + air).Fade(0.3f, 0.4f), _ => vowel).Normal(0.34f * strength);
    }

    public static Signal Mouth(Signal throat, Func<float, Vowel> vowel) =>
        throat.BandPass(t => vowel(t).First, 7)
        + throat.BandPass(t => vowel(t).Second, 10) * 0.55f
        + throat.BandPass(t => vowel(t).Third, 12) * 0.28f
        + throat.LowPass(300) * 0.12f;
}
