/*
 * Plans a whole day in one call: for each part in order, it tells the earlier weather to go at
 * that part's start, then adds the states of the part's preset.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Draws the weather of each new day, part by part.</summary>
public sealed class SmartWeatherEngine
{
    /// <summary>
    /// Ten seconds of game time in days: 10 / 450, about 0.022.
    /// </summary>
    private const float DECAY = 10 / TimeOfDay.SECONDS_IN_DAY;

    private static readonly (float Time, string Settings)[] _periods =
        [(TimeOfDay.NIGHT, "night"), (TimeOfDay.MORNING, "morning"), (TimeOfDay.DAYTIME, "day"), (TimeOfDay.EVENING, "evening")];

    public static SmartWeatherEngine me { get; } = new();

    /// <summary>The weather of each part goes when the next one begins.</summary>
    public void UpdateWeather()
    {
        if (EnvironmentEngine.me is not { } engine) return;
        foreach (var (time, name) in _periods)
        {
            var settings = SmartWeatherSettings.GetSettingsPreset(name);
            // In days: on day 3 the evening starts at 3.7.
            var start = MainGame.me.save.day + time;
            // Comes before the adding below, or the new states would be told to go at their own
            // start.
            foreach (var old in engine.FindNatureWithoutRemoves()) engine.TryRemoveNatureWeatherState(old, start, DECAY);
            // A part without settings or preset ends the whole plan, so later parts get no weather
            // either.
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
