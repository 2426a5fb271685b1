namespace Hollowmere.Engine;

/// <summary>How a motion spends its time. Each family speeds up ("In"), slows down ("Out") or does both.</summary>
public enum Ease
{
    Linear,
    InQuad, OutQuad, InOutQuad,
    InCubic, OutCubic, InOutCubic,
    InSine, OutSine, InOutSine,
    InBack, OutBack, InOutBack,
    InElastic, OutElastic, InOutElastic,
    InBounce, OutBounce, InOutBounce,
}

public static class Easing
{
    /// <summary>The share of the way at a share of the time; both run from 0 to 1, with overshoot in between for some.</summary>
    public static float At(this Ease ease, float t)
    {
        if (t <= 0) return 0;
        if (t >= 1) return 1;
        if (ease == Ease.Linear) return t;
        var family = ease - ((int)ease - 1) % 3;
        return (ease - family) switch
        {
            0 => In(family, t),
            1 => 1 - In(family, 1 - t),
            _ => t < 0.5f ? In(family, 2 * t) / 2 : 1 - In(family, 2 - 2 * t) / 2,
        };
    }

    private static float In(Ease family, float t) => family switch
    {
        Ease.InQuad => t * t,
        Ease.InCubic => t * t * t,
        Ease.InSine => 1 - MathF.Cos(t * MathF.PI / 2),
        Ease.InBack => t * t * (2.70158f * t - 1.70158f),
        Ease.InElastic => -MathF.Pow(2, 10 * t - 10) * MathF.Sin((10 * t - 10.75f) * MathF.Tau / 3),
        Ease.InBounce => 1 - Bounce(1 - t),
        _ => t,
    };

    /// <summary>A ball that falls to 1 and jumps up three times, each time lower.</summary>
    private static float Bounce(float t)
    {
        const float weight = 7.5625f, unit = 2.75f;
        if (t < 1 / unit) return weight * t * t;
        if (t < 2 / unit) return weight * (t -= 1.5f / unit) * t + 0.75f;
        if (t < 2.5f / unit) return weight * (t -= 2.25f / unit) * t + 0.9375f;
        return weight * (t -= 2.625f / unit) * t + 0.984375f;
    }
}
