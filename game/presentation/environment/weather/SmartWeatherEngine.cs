using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Draws the weather of each new day, part by part.</summary>
public sealed class SmartWeatherEngine
{
    private const float DECAY = 10 / TimeOfDay.SECONDS_IN_DAY;

    private static SmartWeatherEngine? _me;

    private readonly (float Time, SmartWeatherSettings? Settings)[] _periods =
    [
        (TimeOfDay.NIGHT, SmartWeatherSettings.GetSettingsPreset("night")),
        (TimeOfDay.MORNING, SmartWeatherSettings.GetSettingsPreset("morning")),
        (TimeOfDay.DAYTIME, SmartWeatherSettings.GetSettingsPreset("day")),
        (TimeOfDay.EVENING, SmartWeatherSettings.GetSettingsPreset("evening")),
    ];

    public static SmartWeatherEngine me => _me ??= new();

    /// <summary>The weather of each part goes when the next one begins.</summary>
    public void UpdateWeather()
    {
        if (EnvironmentEngine.me is not { } engine) return;
        foreach (var (time, settings) in _periods)
        {
            var start = MainGame.me.save.day + time;
            foreach (var name in engine.FindNatureWithoutRemoves()) engine.TryRemoveNatureWeatherState(name, start, DECAY);
            if (settings?.GetWeatherPreset() is not { } preset)
            {
                Log.Error($"SmartWeatherEngine::{settings?.name} weather_preset is null!");
                return;
            }
            Log.Info(FormattableString.Invariant($"#weather#Weather for {settings.name}: [{start}:{preset.preset_name}]"));
            foreach (var state in SwitchableWeatherState.GetStatesFromPreset(start, preset)) engine.AddNatureWeatherState(state);
        }
    }
}
