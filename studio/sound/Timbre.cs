/*
 * Turns harmonic strengths into one stored turn of the wave, leaving out overtones too high for
 * the sample rate, which would fold back as false pitches. Cycle counts the harmonics that fit and
 * Build sums them; tables are kept per count and shared between threads, so callers must not write
 * to them.
 */
using System.Collections.Concurrent;

namespace Hollowmere.Studio.Sound;

/// <summary>The strengths of a tone's harmonics, the fundamental first.</summary>
public sealed class Timbre(params float[] harmonics)
{
    internal const int Length = 4096;

    private readonly ConcurrentDictionary<int, float[]> cycles = new();

    public static readonly Timbre Sine = new(1);
    public static readonly Timbre Saw = Of(120, n => 1f / n);
    public static readonly Timbre Reed = Of(60, n => (n % 2 == 1 ? 1f : 0.45f) / n);

    public static Timbre Of(int count, Func<int, float> strength) =>
        new([.. Enumerable.Range(1, count).Select(strength)]);

    /// <summary>One turn of the wave, with one sample more for reading between samples.</summary>
    internal float[] Cycle(float highestPitch)
    {
        // At a pitch of a tenth of the rate, 4.5 is cut to 4 harmonics; the fundamental always
        // stays.
        int audible = Math.Clamp((int)(Signal.Rate * 0.45f / highestPitch), 1, harmonics.Length);
        return cycles.GetOrAdd(audible, Build);
    }

    private float[] Build(int audible)
    {
        var cycle = new float[Length + 1];
        for (int n = 1; n <= audible; n++)
        {
            if (harmonics[n - 1] == 0) continue;
            // At i = Length the remainder is 0, so the extra last sample equals the first.
            for (int i = 0; i <= Length; i++)
                cycle[i] += harmonics[n - 1] * MathF.Sin(2 * MathF.PI * (i * n % Length) / Length);
        }
        return cycle;
    }
}
