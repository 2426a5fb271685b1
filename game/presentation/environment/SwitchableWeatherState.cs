namespace Hollowmere;

/// <summary>Weather that stays until it is told to go.</summary>
public partial class SwitchableWeatherState : WeatherStateBase
{
    public string preset_name = "";

    /// <summary>Its removal began before it had reached its full strength.</summary>
    public bool do_dec_now;

    /// <summary>-1 while nobody asked it to go.</summary>
    public float start_removing_time = -1;

    public float t_dec;
}
