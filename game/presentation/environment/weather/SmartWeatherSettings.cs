/*
 * Resolves a time of day's settings into one weather preset by weighted chance. GetSettingsPreset
 * loads a record by name and stamps that name on it, and GetWeatherPreset then draws an entry and
 * loads its preset through WeatherPreset.GetPreset. Failures are logged and come back as null, so
 * callers must check both results.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>How often each weather comes in a part of the day: a record in <c>content/data/Weather/Settings</c>.</summary>
[Shared]
public sealed class SmartWeatherSettings
{
    public List<SmartWeatherSettingsAtom> weather_settings = [];

    [Runtime] public string name = "";

    public static SmartWeatherSettings? GetSettingsPreset(string? preset_name)
    {
        if (string.IsNullOrEmpty(preset_name))
        {
            Log.Error("Preset name is empty!");
            return null;
        }
        var settings = Resources.Load<SmartWeatherSettings>("Weather/Settings/" + preset_name);
        if (settings is null) Log.Error($"Failed to load SmartWeatherSettings Weather/Settings/{preset_name}.asset");
        else settings.name = preset_name;
        return settings;
    }

    public WeatherPreset? GetWeatherPreset()
    {
        var sum = 0f;
        foreach (var atom in weather_settings) sum += atom.weight;
        // A single entry needs no draw, so its weight doesn't matter.
        if (weather_settings.Count > 1 && sum > 0)
        {
            // With weights 1 and 3 and a Draw of 0.5 it starts at 2; the first entry leaves 1, the
            // second -2, so the second is taken.
            var draw = Chance.Draw * sum;
            foreach (var atom in weather_settings)
            {
                draw -= atom.weight;
                if (draw < 0) return WeatherPreset.GetPreset(atom.weather_preset);
            }
        }
        // Also reached when the weights add up to nothing or rounding leaves the draw at zero or
        // above.
        if (weather_settings.Count > 0) return WeatherPreset.GetPreset(weather_settings[^1].weather_preset);
        Log.Error($"Weather settings {name} are broken: there is nothing in them");
        return null;
    }
}

[Shared]
public sealed class SmartWeatherSettingsAtom
{
    public string weather_preset = "";
    public float weight = 1;
}
