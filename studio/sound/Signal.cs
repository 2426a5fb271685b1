namespace Hollowmere.Studio.Sound;

/// <summary>
/// A mono stretch of sound. Sources make one, every other method returns a new one, so that a sound reads as a chain:
/// <c>Signal.Noise(0.2f, chance).LowPass(900).Decay(0.05f)</c>. Curves are functions of the time in seconds.
/// </summary>
public sealed partial class Signal
{
    public const int Rate = 44100;

    public Signal(float[] samples) => Samples = samples;

    public float[] Samples { get; }
    public float Seconds => Samples.Length / (float)Rate;

    public static int Count(float seconds) => (int)MathF.Round(seconds * Rate);
    private static float Time(int sample) => (float)(sample / (double)Rate);

    public static Signal Silence(float seconds) => new(new float[Count(seconds)]);

    public static Signal Curve(float seconds, Func<float, float> curve)
    {
        var samples = new float[Count(seconds)];
        for (int i = 0; i < samples.Length; i++) samples[i] = curve(Time(i));
        return new(samples);
    }

    public static Signal Noise(float seconds, Random chance) => Curve(seconds, _ => chance.NextSingle() * 2 - 1);

    /// <summary>A soft knock of the given length: the shorter, the harder the beater.</summary>
    public static Signal Knock(float seconds) =>
        Curve(seconds, t => MathF.Sin(MathF.PI * t / seconds));

    public static Signal Sine(float seconds, float hertz) => Tone(seconds, _ => hertz, Timbre.Sine);
    public static Signal Sine(float seconds, Func<float, float> hertz) => Tone(seconds, hertz, Timbre.Sine);

    /// <summary>A steady or gliding tone; harmonics that would fold back below the highest pitch are left out.</summary>
    public static Signal Tone(float seconds, Func<float, float> hertz, Timbre timbre, float phase = 0)
    {
        var samples = new float[Count(seconds)];
        float highest = 20f;
        for (int i = 0; i < samples.Length; i += 256) highest = MathF.Max(highest, hertz(Time(i)));
        var cycle = timbre.Cycle(highest);
        double position = phase;
        for (int i = 0; i < samples.Length; i++)
        {
            double place = position * Timbre.Length;
            int index = (int)place;
            float between = (float)(place - index);
            samples[i] = cycle[index] + (cycle[index + 1] - cycle[index]) * between;
            position += hertz(Time(i)) / Rate;
            position -= Math.Floor(position);
        }
        return new(samples);
    }

    /// <summary>The sample at a moment; after the end, the last one.</summary>
    public float At(float seconds) => Samples[Math.Min(Count(seconds), Samples.Length - 1)];

    public Signal Times(Func<float, float> curve)
    {
        var samples = new float[Samples.Length];
        for (int i = 0; i < samples.Length; i++) samples[i] = Samples[i] * curve(Time(i));
        return new(samples);
    }

    public static Signal operator *(Signal signal, float gain) => new(Array.ConvertAll(signal.Samples, s => s * gain));

    public static Signal operator +(Signal a, Signal b) => a.Mix(b, 0);

    /// <summary>Lays another sound over this one from a moment on; the result is as long as both need.</summary>
    public Signal Mix(Signal other, float at, float gain = 1)
    {
        int start = Count(at);
        var samples = new float[Math.Max(Samples.Length, start + other.Samples.Length)];
        Samples.CopyTo(samples, 0);
        for (int i = 0; i < other.Samples.Length; i++) samples[start + i] += other.Samples[i] * gain;
        return new(samples);
    }

    /// <summary>Falls to a thousandth of its level in <paramref name="seconds"/>.</summary>
    public Signal Decay(float seconds) => Times(t => MathF.Exp(-6.9f * t / seconds));

    /// <summary>Rises and falls in smooth arcs at its two ends.</summary>
    public Signal Fade(float rise, float fall)
    {
        float length = Seconds;
        return Times(t => Arc(t / rise) * Arc((length - t) / fall));
    }

    /// <summary>Swells up to <paramref name="peak"/> seconds and dies away until the end.</summary>
    public Signal Swell(float peak) => Fade(peak, Seconds - peak);

    private static float Arc(float x) => !(x < 1) ? 1 : x <= 0 ? 0 : 0.5f - 0.5f * MathF.Cos(MathF.PI * x);

    /// <summary>Rounds off peaks as a tired string or an old speaker would.</summary>
    public Signal Drive(float amount) => new(Array.ConvertAll(Samples, s => MathF.Tanh(s * amount) / MathF.Tanh(amount)));

    public Signal Cut(float seconds) => new(Samples[..Math.Min(Samples.Length, Count(seconds))]);

    public Signal Padded(float seconds) => Mix(Silence(seconds), 0);

    /// <summary>Melts the end into the start so that the rest can run round and round without a seam.</summary>
    public Signal Loop(float seam)
    {
        int overlap = Count(seam);
        var samples = Samples[..^overlap];
        for (int i = 0; i < overlap; i++)
        {
            float share = i / (float)overlap;
            samples[i] = Samples[i] * MathF.Sqrt(share) + Samples[samples.Length + i] * MathF.Sqrt(1 - share);
        }
        return new(samples);
    }

    public Signal Twice => new([.. Samples, .. Samples]);
    public Signal SecondHalf => new(Samples[(Samples.Length / 2)..]);

    public float Peak => Samples.Length == 0 ? 0 : Samples.Max(MathF.Abs);

    public Signal Normal(float peak = 1) => Peak == 0 ? this : this * (peak / Peak);
}
