/*
 * Shapes a finished sound by filtering it, by letting it set resonances ringing, or by resampling
 * it. The pass methods only choose a band and hand a steady or moving cut-off to one shared loop.
 * Each method reads Samples and returns a new Signal, so calls chain. Filtering keeps the length,
 * ringing adds a tail, and resampling divides the length by its factor.
 */
namespace Hollowmere.Studio.Sound;

public sealed partial class Signal
{
    private enum Band { Low, Middle, High }

    public Signal LowPass(float hertz, float focus = 0.7f) => Filter(Band.Low, _ => hertz, focus);
    public Signal LowPass(Func<float, float> hertz, float focus = 0.7f) => Filter(Band.Low, hertz, focus);
    public Signal HighPass(float hertz, float focus = 0.7f) => Filter(Band.High, _ => hertz, focus);
    public Signal BandPass(float hertz, float focus) => Filter(Band.Middle, _ => hertz, focus);
    public Signal BandPass(Func<float, float> hertz, float focus) => Filter(Band.Middle, hertz, focus);

    /// <summary>A state-variable filter: stays steady however fast its cut-off moves.</summary>
    private Signal Filter(Band band, Func<float, float> hertz, float focus)
    {
        var samples = new float[Samples.Length];
        float first = 0, second = 0, k = 1 / focus;
        for (int i = 0; i < samples.Length; i++)
        {
            // The clamp holds the cut-off between 10 and 19845 hertz, short of half the rate,
            // where the tangent runs off to infinity.
            float g = MathF.Tan(MathF.PI * Math.Clamp(hertz(Time(i)), 10, Rate * 0.45f) / Rate);
            float high = (Samples[i] - (k + g) * first - second) / (1 + g * (g + k));
            float middle = g * high + first;
            float low = g * middle + second;
            first = g * high + middle;
            second = g * middle + low;
            // Scaling by k lets the centre of the middle band pass at level one whatever the
            // focus.
            samples[i] = band switch { Band.Low => low, Band.High => high, _ => middle * k };
        }
        return new(samples);
    }

    /// <summary>
    /// Lets a body ring: each mode is a pitch, the seconds it needs to fade, and its strength. A few modes make wood,
    /// stone, iron or bronze out of a knock.
    /// </summary>
    public Signal Ring(params ReadOnlySpan<(float Hertz, float Seconds, float Strength)> modes)
    {
        float tail = 0f;
        foreach (var mode in modes) tail = MathF.Max(tail, mode.Seconds);
        var samples = new float[Samples.Length + Count(tail)];
        foreach (var (hertz, seconds, strength) in modes)
        {
            float angle = 2 * MathF.PI * hertz / Rate;
            // As e to the power -6.9 is about 0.001, a mode is down to a thousandth after its
            // seconds.
            float shrink = MathF.Exp(-6.9f / (seconds * Rate));
            double a = 2 * shrink * Math.Cos(angle), b = shrink * shrink, last = 0, before = 0;
            // The recursion answers a knock with a sine divided by sin(angle); this factor cancels
            // that, so low modes don't drown high ones.
            float gain = strength * MathF.Sin(angle);
            for (int i = 0; i < samples.Length; i++)
            {
                double now = a * last - b * before + (i < Samples.Length ? Samples[i] * gain : 0);
                (before, last) = (last, now);
                samples[i] += (float)now;
            }
        }
        return new(samples);
    }

    /// <summary>The same sound faster and higher, or slower and lower.</summary>
    public Signal Speed(float factor)
    {
        // Stopping early leaves every place a right-hand neighbour: 101 samples at factor 2 give
        // 50, the last read from 98.
        var samples = new float[(int)((Samples.Length - 1) / factor)];
        for (int i = 0; i < samples.Length; i++)
        {
            float place = i * factor;
            int index = (int)place;
            samples[i] = Samples[index] + (Samples[index + 1] - Samples[index]) * (place - index);
        }
        return new(samples);
    }
}
