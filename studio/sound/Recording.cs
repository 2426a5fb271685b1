namespace Hollowmere.Studio.Sound;

/// <summary>What goes to a file: one or two channels of equal length.</summary>
public sealed record Recording(Signal Left, Signal? Right = null)
{
    public float Peak => MathF.Max(Left.Peak, Right?.Peak ?? 0);

    /// <summary>The loudest tenth of a second, which is about how loud a short sound feels.</summary>
    public float Loudness => MathF.Max(LoudestStretch(Left), Right is null ? 0 : LoudestStretch(Right));

    public static Recording operator *(Recording recording, float gain) =>
        new(recording.Left * gain, recording.Right is { } right ? right * gain : null);

    /// <summary>Brings every sound to the same felt loudness, as far as its peaks allow; groups then set the balance.</summary>
    public Recording Levelled(float loudness, float peak) => this * MathF.Min(loudness / Loudness, peak / Peak);

    private static float LoudestStretch(Signal signal)
    {
        int window = Math.Min(Signal.Rate / 10, signal.Samples.Length);
        double sum = 0, loudest = 0;
        for (int i = 0; i < signal.Samples.Length; i++)
        {
            sum += signal.Samples[i] * (double)signal.Samples[i];
            if (i >= window) sum -= signal.Samples[i - window] * (double)signal.Samples[i - window];
            loudest = Math.Max(loudest, sum);
        }
        return MathF.Max(1e-6f, (float)Math.Sqrt(loudest / (Signal.Rate / 10f)));
    }
}
