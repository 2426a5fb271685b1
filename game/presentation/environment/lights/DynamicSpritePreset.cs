using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>How much of a light is seen at which hour, from midday (0) to midnight (1).</summary>
[Shared]
public sealed class DynamicSpritePreset
{
    public Curve? daytime_alpha;

    [Runtime] private float _lastTimeOfDay = float.NaN;
    [Runtime] private float _lastAlpha = 1;

    public float EvaluateAlpha()
    {
        var t = MathF.Abs(TimeOfDay.time_of_day);
        if (daytime_alpha is null || t == _lastTimeOfDay) return _lastAlpha;
        (_lastTimeOfDay, _lastAlpha) = (t, daytime_alpha.At(t));
        return _lastAlpha;
    }
}
