using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>An entry of a weather line: from its start it pulls one kind of weather towards a value. Times are game days.</summary>
public partial class WeatherStateBase
{
    public float t_start;

    /// <summary>How long it takes to reach its full strength.</summary>
    public float t_atk;

    public SmartWeatherState.WeatherType type;
    public float value;

    /// <summary>Only the name is saved; the texture is loaded by it. Protected, since a save leaves out a base's private fields.</summary>
    [Content] protected string _lut_texture_name = "";
}
