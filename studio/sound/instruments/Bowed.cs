namespace Hollowmere.Studio.Sound;

/// <summary>Strings that are rubbed, by a bow or by the wheel of a hurdy-gurdy.</summary>
public static class Bowed
{
    public static Signal Viol(float hertz, float seconds, float strength, Random chance)
    {
        float sway = 4.8f + chance.NextSingle() * 0.7f;
        float length = seconds + 0.16f;
        var string_ = Signal.Tone(length,
            t => hertz * (1 + 0.004f * MathF.Sin(2 * MathF.PI * sway * t) * Math.Clamp((t - 0.3f) * 1.5f, 0, 1)), Timbre.Saw);
        var rosin = Signal.Noise(length, chance).BandPass(2600, 1) * 0.035f;
        return Box(string_ * 0.5f + rosin).LowPass(2000 + 2600 * strength).Fade(0.13f, 0.2f).Normal(0.3f * strength);
    }

    /// <summary>A wheel never pauses: two strings a fifth apart buzz along with the turning hand.</summary>
    public static Signal Wheel(float hertz, float seconds, float strength, Random chance)
    {
        float length = seconds + 0.2f;
        float turning = 1.4f + chance.NextSingle() * 0.2f;
        var strings = Signal.Tone(length, _ => hertz, Timbre.Saw) + Signal.Tone(length, _ => hertz * 1.5006f, Timbre.Saw) * 0.6f;
        return Box(strings * 0.4f).LowPass(t => 900 + 350 * MathF.Sin(2 * MathF.PI * turning * t))
            .Fade(0.2f, 0.25f).Normal(0.3f * strength);
    }

    private static Signal Box(Signal strings) =>
        strings * 0.5f + strings.BandPass(280, 3) * 0.7f + strings.BandPass(470, 4) * 0.5f + strings.BandPass(1150, 3) * 0.4f;
}
