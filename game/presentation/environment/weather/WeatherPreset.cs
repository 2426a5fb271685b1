using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A kind of weather, such as drizzle: a record in <c>content/data/Weather</c>.</summary>
[Shared]
public sealed class WeatherPreset
{
    public List<WeatherPresetAtom> preset_atoms = [];

    [Runtime] public string preset_name = "";

    public static WeatherPreset? GetPreset(string? preset_name)
    {
        if (string.IsNullOrEmpty(preset_name))
        {
            Log.Error("Preset name is empty!");
            return null;
        }
        var preset = Resources.Load<WeatherPreset>("Weather/" + preset_name);
        if (preset is null) Log.Error($"Failed to load WeatherPreset Weather/{preset_name}.asset");
        else preset.preset_name = preset_name;
        return preset;
    }
}

/// <summary>One thing that it changes.</summary>
[Shared]
public sealed class WeatherPresetAtom
{
    public SmartWeatherState.WeatherType type;

    /// <summary>Name of the colour table, for <see cref="SmartWeatherState.WeatherType.LUT"/>.</summary>
    public string lut_texture = "";
    public float value;
    public float t_atk_in_secs;

    public float t_atk => TimeOfDay.FromSecondsToTimeK(t_atk_in_secs);
}
