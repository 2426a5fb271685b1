namespace Hollowmere;

/// <summary>Weather that a script wants for a given time: it comes, stays and goes.</summary>
public partial class ForcedWeatherState : WeatherStateBase
{
    public float t_flat;
    public float t_dec;

    public bool IsOver(float now) => now >= t_start + t_atk + t_flat + t_dec;

    public float StrengthAt(float now)
    {
        var since = now - t_start;
        if (since < t_atk) return since / t_atk;
        since -= t_atk + t_flat;
        return since < 0 ? 1 : 1 - (since / t_dec);
    }
}
