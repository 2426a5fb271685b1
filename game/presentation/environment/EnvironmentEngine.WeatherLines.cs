/*
 * Puts entries on the three weather lines in order of their start, and marks entries of the nature
 * and local lines for removal. Add first looks for a leaving entry of the same preset and type and
 * revives it, so that the two don't lie over each other. Remove only writes down when an entry is
 * to go and its decay; the entry stays in the line until UpdateWeather finds it over. The data
 * must be set before any of this is called.
 */
using Hollowmere.Engine;

namespace Hollowmere;

// What is put on the weather lines, and taken from them. They are sorted by start.
public sealed partial class EnvironmentEngine
{
    public void AddNatureWeatherState(SwitchableWeatherState? state) => Add(data!.nature_weather_line, state);
    public void AddLocalWeatherState(SwitchableWeatherState? state) => Add(data!.local_weather_line, state);

    public void AddForcedWeatherState(ForcedWeatherState? state)
    {
        if (state is null)
        {
            Log.Error("Forced state is null!");
            return;
        }
        var position = Insert(data!.forced_weather_line, state);
        if (log_weather) Log.Info($"#weather#Inserted forced weather state to line [{position + 1} of {data.forced_weather_line.Count}]");
    }

    public bool TryRemoveNatureWeatherState(string? preset_name, float start_removing_time, float dec_time) =>
        Remove(data!.nature_weather_line, "nature", preset_name, start_removing_time, dec_time);

    public bool TryRemoveLocalWeatherState(string? preset_name, float start_removing_time, float dec_time) =>
        Remove(data!.local_weather_line, "local", preset_name, start_removing_time, dec_time);

    /// <summary>The weather that nobody has asked to go yet.</summary>
    public List<string> FindNatureWithoutRemoves() =>
        [.. data!.nature_weather_line.Where(static state => !state.HasRemoveCommand()).Select(static state => state.preset_name).Distinct()];

    private static void Add(List<SwitchableWeatherState> line, SwitchableWeatherState? state)
    {
        if (state is null)
        {
            Log.Error("Switchable state is null!");
            return;
        }
        var now = MainGame.game_time;
        // Only a state that begins about now may revive an old one: at 12.3 a start of 12.3005
        // does, while one of 12.31 gets an entry of its own.
        if (MathF.Abs(state.t_start - now) < SAME_MOMENT && line.Find(old => old.do_dec_now && old.preset_name == state.preset_name && old.type == state.type) is { } leaving)
        {
            leaving.ComeBack(now);
            if (log_weather) Log.Info($"#weather#Changed [{state.type}] switchable state to ATK");
            return;
        }
        var position = Insert(line, state);
        if (log_weather) Log.Info($"#weather#Inserted switchable weather state to line {state} [{position + 1} of {line.Count}]");
    }

    private static int Insert<T>(List<T> line, T state) where T : WeatherStateBase
    {
        // Among equal starts the new entry goes last and so pulls last: into starts 1, 2, 2, 3 a
        // new 2 goes at index 3. The updates stop at the first entry that has not begun, so they
        // rely on this order.
        var later = line.FindIndex(other => other.t_start > state.t_start);
        var position = later < 0 ? line.Count : later;
        line.Insert(position, state);
        return position;
    }

    private static bool Remove(List<SwitchableWeatherState> line, string name, string? preset_name, float time, float decay)
    {
        if (string.IsNullOrEmpty(preset_name))
        {
            Log.Error("Preset name is null!");
            return false;
        }
        var count = 0;
        foreach (var state in line)
        {
            // An entry already told to go keeps its first time and decay, so asking again for the
            // same preset changes nothing and returns false.
            if (state.preset_name != preset_name || state.HasRemoveCommand()) continue;
            (state.start_removing_time, state.t_dec) = (time, decay);
            count++;
            if (log_weather) Log.Info(FormattableString.Invariant($"#weather#Added comand: removing [{count}] switchable weather state from line [{name}], start_removing_time = {time}, dec_time = {decay}"));
        }
        if (count == 0 && log_weather) Log.Info($"#weather#Error removing switchable weather state from line [{name}]");
        return count > 0;
    }
}
