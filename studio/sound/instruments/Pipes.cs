/*
 * Synthesises organ stops and a flute as functions that match the Player delegate. The organ stops
 * add up ranks made by Pipe, each with its own slight mistuning, unsteady wind and puff of attack,
 * and Normal then ties the loudness to strength. Flute goes its own way, with vibrato and breath
 * noise.
 */
namespace Hollowmere.Studio.Sound;

/// <summary>Air in pipes: organ stops and a wooden flute.</summary>
public static class Pipes
{
    private static readonly Timbre Open = new(1, 0.42f, 0.26f, 0.14f, 0.09f, 0.05f, 0.03f, 0.015f);
    /// <summary>
    /// The second and fourth values are almost nil, as a pipe closed at one end favours odd
    /// harmonics.
    /// </summary>
    private static readonly Timbre Closed = new(1, 0.03f, 0.22f, 0.01f, 0.06f);
    private static readonly Timbre Wooden = new(1, 0.22f, 0.1f, 0.03f, 0.012f);

    /// <summary>Three ranks: the written pitch, its octave and the fifth above that.</summary>
    public static Signal Principal(float hertz, float seconds, float strength, Random chance) =>
        (Pipe(hertz, seconds, Open, 0.05f, chance)
         + Pipe(hertz * 2, seconds, Open, 0.04f, chance) * 0.36f
         + Pipe(hertz * 3, seconds, Closed, 0.04f, chance) * 0.1f
         + Pipe(hertz / 2, seconds, Closed, 0.09f, chance) * 0.3f).Normal(0.32f * strength);

    public static Signal Stopped(float hertz, float seconds, float strength, Random chance) =>
        (Pipe(hertz, seconds, Closed, 0.09f, chance) + Pipe(hertz * 2, seconds, Closed, 0.07f, chance) * 0.12f)
        .Normal(0.26f * strength);

    public static Signal Pedal(float hertz, float seconds, float strength, Random chance) =>
        (Pipe(hertz, seconds, Closed, 0.14f, chance) + Pipe(hertz * 2, seconds, Open, 0.1f, chance) * 0.25f)
        .Normal(0.32f * strength);

    public static Signal Flute(float hertz, float seconds, float strength, Random chance)
    {
        float sway = 4.6f + chance.NextSingle() * 0.6f, turn = chance.NextSingle() * 6;
        // Vibrato is silent until 0.25 s and full at 0.875 s, so short notes stay straight.
        float Sway(float t) => MathF.Sin(2 * MathF.PI * sway * t + turn) * Math.Clamp((t - 0.25f) * 1.6f, 0, 1);
        float length = seconds + 0.12f;
        // The note starts 2 percent flat and is within about 0.2 percent by 0.05 s. Pitch and
        // loudness share one Sway and so move together.
        var tone = Signal.Tone(length, t => hertz * (1 + 0.0035f * Sway(t) - 0.02f * MathF.Exp(-t * 45)), Wooden)
            .Times(t => 1 + 0.1f * Sway(t) - 0.25f * Math.Clamp(t / (length + 1), 0, 1));
        var breath = Signal.Noise(length, chance).BandPass(hertz * 2, 1.6f).HighPass(700) * 0.13f
            + Signal.Noise(length, chance).BandPass(3400, 0.8f).Times(t => 0.045f + 0.12f * MathF.Exp(-t * 28));
        return (tone + breath).Fade(0.05f, 0.13f).Normal(0.3f * strength);
    }

    private static Signal Pipe(float hertz, float seconds, Timbre timbre, float speech, Random chance)
    {
        // At most 0.08 percent off either way, about 0.35 Hz at 440, so that ranks drift against
        // each other.
        float tuned = hertz * (1 + (chance.NextSingle() - 0.5f) * 0.0016f);
        float length = seconds + 0.1f;
        var wind = Signal.Noise(length, chance).LowPass(5).Normal(0.06f);
        var tone = Signal.Tone(length, _ => tuned, timbre, chance.NextSingle());
        // Changes the tone's samples in place; wind must be made with the same length, as both are
        // read by one index.
        for (int i = 0; i < tone.Samples.Length; i++) tone.Samples[i] *= 1 + wind.Samples[i];
        var chiff = Signal.Noise(0.09f, chance).BandPass(Math.Min(hertz * 4, 6000), 3).Swell(0.02f) * 0.16f;
        // The puff is added after the fade, which would otherwise swallow it.
        return tone.Fade(speech, 0.14f) + chiff;
    }
}
