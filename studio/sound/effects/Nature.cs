/*
 * Holds the recipes for weather, water, caves and wildlife, mostly long beds of sound that repeat
 * without end. Gusts supplies slow random curves, Howl uses them to move a band of noise, and
 * Strewn scatters small pieces such as Spark, Drop, Bubble or Bird over the whole time. The loops
 * are made longer by Seam and then handed to Loop with that same length; the clock, the thunder
 * and the owl do without it.
 */
using static Hollowmere.Studio.Sound.Materials;

namespace Hollowmere.Studio.Sound;

/// <summary>Fire, water, wind and what sings in the trees: endless loops to stand in.</summary>
public static class Nature
{
    /// <summary>
    /// Extra seconds at the end of each seamed loop: the fire is made 11.5 s long for a loop of 10.
    /// The length asked for and the argument of Loop must both use it.
    /// </summary>
    private const float Seam = 1.5f;

    private static Signal Clock(Random chance)
    {
        var sum = Signal.Silence(8);
        // Needs no seam, since each tick has long died away before the next. The last falls at
        // 7.02 s and the first at 0.02 s, so the one-second beat also holds across the repeat.
        for (int beat = 0; beat < 8; beat++) sum = sum.Mix(Wood(beat % 2 == 0 ? 1250 : 960, 0.035f, chance, 0.001f), beat + 0.02f, 0.8f);
        return sum;
    }

    /// <summary>
    /// Inside the loops the tail given to In is 0, which keeps the length that Loop expects. In
    /// breath_loop the sine turns once in 8 s and its square swells twice, every 4 s; 24 s hold
    /// three whole turns, so the repeat meets the same phase.
    /// </summary>
    public static IEnumerable<Effect> All =>
    [
        new("fire_loop", 0, chance => (Signal.Noise(10 + Seam, chance).LowPass(220).Times(Gusts(chance, 3, 0.5f)) * 1.6f
            + Signal.Noise(10 + Seam, chance).BandPass(900, 0.6f).Times(Gusts(chance, 5, 0.7f)) * 0.12f
            + Strewn(10 + Seam, 75, chance, () => Spark(chance)) * 0.5f).Loop(Seam)),
        new("rain_environment", 0, chance => (Signal.Noise(14 + Seam, chance).BandPass(2700, 0.45f) * 0.45f
            + Signal.Noise(14 + Seam, chance).LowPass(500) * 0.35f
            + Strewn(14 + Seam, 900, chance, () => Drop(chance)) * 0.35f).Loop(Seam), Wide: true),
        new("wind_environment", 0, chance => (Howl(20 + Seam, 420, chance) + Howl(20 + Seam, 800, chance) * 0.4f
            + Signal.Noise(20 + Seam, chance).LowPass(180).Times(Gusts(chance, 0.4f, 0.6f))).Loop(Seam), Wide: true),
        new("stream_loop", 0, chance => (Strewn(10 + Seam, 900, chance, () => Bubble(chance)) * 0.5f
            + Signal.Noise(10 + Seam, chance).BandPass(1100, 0.5f) * 0.28f).Loop(Seam), Wide: true),
        new("drip_loop", 0, chance => Strewn(16 + Seam, 7, chance, () => Bubble(chance)).In(Room.Crypt, 0.6f, 0).Loop(Seam), Wide: true),
        new("clock_loop", 0, Clock),
        new("birds_day", 0, chance => Strewn(24 + Seam, 13, chance, () => Bird(chance)).In(Room.Hall, 0.35f, 0).Loop(Seam), Wide: true),
        new("crickets_night", 0, chance => (Cricket(18 + Seam, 4150, 2.1f, chance) + Cricket(18 + Seam, 4620, 1.7f, chance) * 0.5f
            + Cricket(18 + Seam, 3800, 2.6f, chance) * 0.35f).Loop(Seam), Wide: true),
        new("dungeon_loop", 0, chance => (Howl(60 + Seam, 190, chance) * 0.6f + Strewn(60 + Seam, 25, chance, () => Bubble(chance).Speed(1.3f)) * 0.7f)
            .In(Room.Crypt, 0.7f, 0).Loop(Seam), Wide: true),
        // Props that complain, and somebody far off who still strikes the rock.
        new("pit_loop", 0, chance => (Howl(24 + Seam, 140, chance) * 0.5f + (Strewn(24 + Seam, 5, chance, () => Creak(0.5f, 40, 70, chance).LowPass(700)) * 0.3f)
            + (Strewn(24 + Seam, 7, chance, () => Stone(520, chance).LowPass(1400)) * 0.35f)).In(Room.Crypt, 0.75f, 0).Loop(Seam), Wide: true),
        // The acre sleeps. Four seconds in, four seconds out.
        new("breath_loop", 0, chance => (Signal.Noise(24 + Seam, chance).BandPass(t => 230 + 90 * MathF.Sin(t * MathF.Tau / 8), 1.2f).Times(t => 0.12f + 0.88f * MathF.Pow(MathF.Sin(t * MathF.Tau / 8), 2))
            + Howl(24 + Seam, 95, chance) * 0.3f).In(Room.Crypt, 0.6f, 0).Loop(Seam), Wide: true),
        new("thunder", 3, chance => (Signal.Noise(4, chance).LowPass(t => 60 + 900 * MathF.Exp(-t * 3)).Times(Gusts(chance, 6, 0.8f)).Decay(4.5f)
            .Fade(0.03f, 1)).Drive(2)),
        new("owl", 2, chance => (Hoot(0.28f, chance) * 0.7f).Mix(Hoot(0.16f, chance), 0.55f, 0.6f).Mix(Hoot(0.75f, chance), 0.78f).In(Room.Hall, 0.4f, 0.8f)),
    ];

    /// <summary>
    /// Squaring the random strength makes most sparks faint and a few loud: a draw of 0.5 gives
    /// 0.25.
    /// </summary>
    public static Signal Spark(Random chance) =>
        (Signal.Noise(0.012f, chance).Decay(0.006f).BandPass(chance.Between(1100, 5200), 1.5f) * MathF.Pow(chance.NextSingle(), 2)).Fade(0, 0.002f);

    private static Signal Drop(Random chance) =>
        Signal.Noise(0.01f, chance).BandPass(chance.Between(2500, 7500), 3).Decay(0.01f) * MathF.Pow(chance.NextSingle(), 2);

    /// <summary>Small sounds laid evenly over a time that is to become a loop.</summary>
    private static Signal Strewn(float seconds, int count, Random chance, Func<Signal> piece)
    {
        // Places are drawn evenly, unlike in Scatter, whose pieces crowd towards the start; in a
        // loop that would be heard as a pulse.
        var sum = new float[Signal.Count(seconds)];
        for (int i = 0; i < count; i++)
        {
            var samples = piece().Samples;
            // Leaves room for the whole piece: 100 samples in 1000 start at 0 to 899. A piece
            // longer than the time starts at 0 and is cut off by the loop below.
            int start = chance.Next(Math.Max(1, sum.Length - samples.Length));
            for (int k = 0; k < samples.Length && start + k < sum.Length; k++) sum[start + k] += samples[k];
        }
        return new(sum);
    }

    /// <summary>An uneven strength between <c>1 - depth</c> and 1 that changes about so many times a second.</summary>
    private static Func<float, float> Gusts(Random chance, float perSecond, float depth)
    {
        // Drawn once and kept by the returned function, so the same moment always gives the same
        // strength. At 5 changes a second 400 points last 80 s before they repeat, longer than the
        // fire.
        var points = Enumerable.Range(0, 400).Select(_ => chance.NextSingle()).ToArray();
        return t =>
        {
            float place = t * perSecond;
            float share = place - MathF.Floor(place);
            // Eases in and out of each point, so the curve has no corners there. With depth 0.5
            // and points 0.2 and 0.6, halfway gives 1 - 0.5 * 0.4 = 0.8.
            float smooth = share * share * (3 - 2 * share);
            return 1 - depth * float.Lerp(points[(int)place % 400], points[((int)place + 1) % 400], smooth);
        };
    }

    private static Signal Howl(float seconds, float hertz, Random chance)
    {
        // Two separate curves, so pitch and strength wander independently. The pitch curve lies
        // between 0.45 and 1, which puts the band at 1.05 to 1.6 times hertz; the strength is
        // squared to deepen the lulls, down to about 0.02.
        Func<float, float> pitch = Gusts(chance, 0.5f, 0.55f), strength = Gusts(chance, 0.35f, 0.85f);
        return Signal.Noise(seconds, chance).BandPass(t => hertz * (0.6f + pitch(t)), 5).Times(t => strength(t) * strength(t)) * 2.2f;
    }

    /// <summary>Phrases of a handful of garden birds.</summary>
    private static Signal Bird(Random chance)
    {
        // One strength for the whole phrase, applied at the end, so that each bird seems to sit at
        // its own distance.
        float far = chance.Between(0.12f, 0.6f);
        float high = chance.Between(2500, 4200);
        var song = Signal.Silence(0.1f);
        float at = 0f;
        switch (chance.Next(3))
        {
            case 0: // a tit: two notes, see-saw
                for (int i = 0; i < 6; i++, at += 0.15f)
                    song = song.Mix(Chirp(0.1f, high * (i % 2 == 0 ? 1.25f : 1), high * (i % 2 == 0 ? 1.2f : 0.97f)), at);
                break;
            case 1: // a blackbird: slow, fluted, ends in a twitter
                for (int i = 0; i < 4; i++, at += chance.Between(0.2f, 0.32f))
                    song = song.Mix(Chirp(0.2f, high * chance.Between(0.55f, 0.8f), high * chance.Between(0.55f, 0.8f)), at);
                // Goes on from where the slow notes left at, so the twitter begins 0.8 to 1.28 s
                // into the song.
                for (int i = 0; i < 4; i++, at += 0.06f)
                    song = song.Mix(Chirp(0.045f, high * chance.Between(1, 1.5f), high * chance.Between(1, 1.5f)), at, 0.4f);
                break;
            default: // a sparrow: a few plain chirps
                for (int i = 0; i < 3; i++, at += chance.Between(0.2f, 0.45f))
                    song = song.Mix(Chirp(0.07f, high * 1.3f, high * 0.9f), at, 0.7f);
                break;
        }
        return song * far;
    }

    /// <summary>
    /// Glides from one pitch to the other with a bend of up to 4 percent either way, just under one
    /// full wave over the chirp whatever its length.
    /// </summary>
    private static Signal Chirp(float seconds, float from, float to) =>
        Signal.Sine(seconds, t => float.Lerp(from, to, t / seconds) * (1 + 0.04f * MathF.Sin(t / seconds * 6))).Swell(seconds * 0.35f);

    private static Signal Cricket(float seconds, float hertz, float chirpsPerSecond, Random chance)
    {
        var sum = Signal.Silence(seconds).Samples;
        var wing = Signal.Sine(0.016f, hertz).Swell(0.006f).Samples;
        // Each chirp is four strokes 0.024 s apart, growing from 0.55 to 1 in strength. They take
        // 0.088 s in all, so stopping 0.2 s before the end keeps every index inside the array.
        for (float at = chance.NextSingle() * 0.3f; at < seconds - 0.2f; at += chance.About(1 / chirpsPerSecond, 0.07f))
            for (int stroke = 0; stroke < 4; stroke++)
                for (int i = 0, start = Signal.Count(at + stroke * 0.024f); i < wing.Length; i++)
                    sum[start + i] += wing[i] * (0.55f + 0.15f * stroke);
        return new(sum);
    }

    /// <summary>
    /// The pitch arches from 390 to about 402 Hz and back over the hoot, with a flutter of some 12
    /// waves a second on top. The noise near 420 Hz adds the breath.
    /// </summary>
    private static Signal Hoot(float seconds, Random chance) =>
        Signal.Tone(seconds, t => 390 * (1 + 0.03f * MathF.Sin(MathF.PI * t / seconds) + 0.008f * MathF.Sin(t * 75)), new Timbre(1, 0.12f, 0.05f))
            .Swell(seconds * 0.3f) + Signal.Noise(seconds, chance).BandPass(420, 4).Swell(seconds * 0.3f) * 0.15f;
}
