namespace Hollowmere;

/// <summary>Weather that a script wants for a given time.</summary>
public partial class ForcedWeatherState : WeatherStateBase
{
    public float t_flat;
    public float t_dec;
}
