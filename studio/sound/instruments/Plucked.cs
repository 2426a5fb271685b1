namespace Hollowmere.Studio.Sound;

/// <summary>Strings that are plucked: a wave runs round a delay line as it would between nut and bridge.</summary>
public static class Plucked
{
    /// <summary>Courses of two gut strings, never quite in tune with each other.</summary>
    public static Signal Lute(float hertz, float seconds, float strength, Random chance)
    {
        var course = String(hertz, 3.2f, strength, 0.17f, chance)
            + String(hertz * (1.0008f + chance.NextSingle() * 0.0012f), 2.8f, strength, 0.21f, chance) * 0.8f;
        return Body(course, 108, 212, 390).Fade(0.001f, 0.25f).Normal(0.45f * strength);
    }

    public static Signal BassLute(float hertz, float seconds, float strength, Random chance) =>
        Body(String(hertz, 4.5f, strength * 0.8f, 0.24f, chance), 72, 105, 220).Fade(0.002f, 0.4f).Normal(0.45f * strength);

    public static Signal Harp(float hertz, float seconds, float strength, Random chance) =>
        Body(String(hertz, 5, strength * 0.75f, 0.42f, chance), 150, 290, 480).Fade(0.002f, 0.5f).Normal(0.45f * strength);

    /// <param name="place">Where the finger plucks, as a share of the string: near the bridge it sounds thinner.</param>
    private static Signal String(float hertz, float ring, float strength, float place, Random chance)
    {
        // High strings die sooner.
        float seconds = ring * MathF.Pow(220 / hertz, 0.45f);
        float damping = 0.13f + 0.2f * (1 - strength);
        float period = Signal.Rate / hertz - damping;
        int length = (int)(period - 0.2f);
        float rest = period - length;
        float tune = (1 - rest) / (1 + rest);
        float loss = MathF.Pow(0.001f, 1 / (hertz * seconds));

        var line = Pluck(length, place, strength, chance);
        var samples = new float[Signal.Count(seconds * 1.1f)];
        float last = 0, tuned = 0, tunedFrom = 0;
        for (int i = 0, at = 0; i < samples.Length; i++, at = (at + 1) % length)
        {
            float now = line[at];
            samples[i] = now;
            float dulled = loss * ((1 - damping) * now + damping * last);
            last = now;
            tuned = tune * (dulled - tuned) + tunedFrom;
            tunedFrom = dulled;
            line[at] = tuned;
        }
        return new(samples);
    }

    /// <summary>The string's motion as the finger lets go, with a little of the skin's own noise.</summary>
    private static float[] Pluck(int length, float place, float strength, Random chance)
    {
        var line = new float[length];
        for (int i = 0; i < length; i++)
            line[i] = (i < place * length ? 1 - place : -place) + (chance.NextSingle() - 0.5f) * 0.25f;
        float soft = MathF.Exp(-2 * MathF.PI * (2400 + 7000 * strength) / Signal.Rate);
        float held = 0f;
        for (int pass = 0; pass < 3; pass++)
            for (int i = 0; i < length; i++) line[i] = held = line[i] * (1 - soft) + held * soft;
        float middle = line.Average();
        return Array.ConvertAll(line, s => s - middle);
    }

    private static Signal Body(Signal strings, float air, float top, float back) =>
        strings * 0.8f + strings.BandPass(air, 4) * 0.5f + strings.BandPass(top, 5) * 0.5f + strings.BandPass(back, 4) * 0.35f;
}
