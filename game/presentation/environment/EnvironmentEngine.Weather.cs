/*
 * Turns the entries of the weather lines into a value for each state, and shows the result.
 * UpdateWeather lets PullByLines work out the values, overrides them indoors or while a story
 * holds the weather, hands the colour tables to the LUT controller and last notes the engine's
 * state, by which the next update recognises a change. GlideWeather moves the states on by dt and
 * derives wind, rain and cloudiness from what they show. Both work on the arrays that
 * CollectStates fills once.
 */
using Hollowmere.Engine;

namespace Hollowmere;

// In every frame the weather lines pull the weather towards what they want: nature first, then the place, then the story.
public sealed partial class EnvironmentEngine
{
    /// <summary>In days. When weather begins so close to now, the same weather that was just leaving comes back instead.</summary>
    private const float SAME_MOMENT = 0.001f;
    private const float RAINY = 0.14f;
    private const float CLOUDBURST = 0.7f;
    private const float FOG_COVERS = 0.7f;
    private const float LIGHT_AIR = 0.12f;

    /// <summary>Writes what the weather lines do.</summary>
    public static bool log_weather;

    /// <summary>A story holds the weather as it wants it.</summary>
    [Runtime] public bool weather_is_forced;

    /// <summary>What lives outside and is not heard through walls.</summary>
    private static readonly string[] _outdoor_sounds = ["birds", "crickets"];

    private static readonly Predicate<SwitchableWeatherState> _is_over = static state => state.IsOver(MainGame.game_time);
    private static readonly Predicate<ForcedWeatherState> _is_past = static state => state.IsOver(MainGame.game_time);

    /// <summary>One for each kind of weather.</summary>
    public SmartWeatherState[] states { get; private set; } = [];

    private WeatherState[] _states = [];

    /// <summary>It rains enough to wash footprints away.</summary>
    public bool is_rainy { get; private set; }

    /// <summary>How much of the sun the weather hides.</summary>
    public float cloudiness { get; private set; }

    public SmartWeatherState? FindStateByType(SmartWeatherState.WeatherType type)
    {
        // Colour tables have no state of their own, so asking for one is not an error.
        if (type == SmartWeatherState.WeatherType.LUT) return null;
        foreach (var state in states) if (state.type == type) return state;
        Log.Error($"Couldn't find a weather state: {type}");
        return null;
    }

    public void SetWeatherEnabled(bool enable)
    {
        foreach (var state in states) state.SetEnabled(enable);
        foreach (var state in _states) state.SetEnabled(enable);
        foreach (var sound in _outdoor_sounds) SmartAudioEngine.me?.SetSoundWeight(sound, enable ? 1 : 0);
    }

    public void UpdateWeather()
    {
        if (data is null)
        {
            Log.Error("EnvEngine: Data is null");
            return;
        }
        var changed = data.state != data.prev_state;
        if (changed) SetWeatherEnabled(data.state == State.RealTime);
        PullByLines(data, MainGame.game_time);
        // Being indoors outranks a story's hold, and that outranks the lines, whose values are set
        // at once only in the update that follows a change between inside and outside.
        if (data.state == State.Inside) SetAll(static _ => 0);                      // no story rains through a roof
        else if (weather_is_forced) SetAll(static state => state.forced_value);
        else if (changed) SetAll(static state => state.value);
        // While no story holds the weather, forced_value follows it, so a story that takes hold
        // starts from the last free weather unless it sets other values.
        if (weather_is_forced) data.lut_line.Clear();
        else foreach (var state in states) state.forced_value = state.value;
        _lut_controller.Alive()?.UpdateColorEffects(data.lut_line);
        data.prev_state = data.state;
    }

    private void PullByLines(EnvironmentEngineData lines, float now)
    {
        lines.lut_line.Clear();
        foreach (var state in states) state.nature_value = 0;
        Pull(lines.nature_weather_line, now, nature: true);
        // The local and forced lines pull on from this copy, so nature_value keeps what nature
        // alone wants.
        foreach (var state in states) state.value = state.nature_value;
        Pull(lines.local_weather_line, now, nature: false);
        // Drops the tables of nature and of the place; the forced line, pulled afterwards, can
        // still add its own.
        if (lines.state == State.Inside) lines.lut_line.Clear();
        lines.forced_weather_line.RemoveAll(_is_past);
        foreach (var entry in lines.forced_weather_line)
        {
            if (now <= entry.t_start) break;
            Pull(entry, entry.StrengthAt(now), nature: false);
        }
    }

    private void Pull(List<SwitchableWeatherState> line, float now, bool nature)
    {
        line.RemoveAll(_is_over);
        foreach (var entry in line)
        {
            // The line is sorted by start, so nothing behind this entry has begun either.
            if (entry.t_start > now) break;
            Pull(entry, entry.StrengthAt(now), nature);
        }
    }

    /// <summary>
    /// Moves the value towards the entry's by the share that strength gives: from 0.2, an entry of
    /// 0.8 at strength 0.5 leads to 0.5, and an entry of 0 at strength 1 then wipes that out. The
    /// order of the pulls therefore matters.
    /// </summary>
    private void Pull(WeatherStateBase entry, float strength, bool nature)
    {
        if (entry.type == SmartWeatherState.WeatherType.LUT) InsertLUTAtomInLUTLine(entry, strength);
        else if (FindStateByType(entry.type) is not { } state) return;
        else if (nature) state.nature_value += strength * (entry.value - state.nature_value);
        else state.value += strength * (entry.value - state.value);
    }

    /// <summary>A table lies over the picture once; the later entry says how strongly.</summary>
    private void InsertLUTAtomInLUTLine(WeatherStateBase entry, float strength)
    {
        var layer = new LUTAtom { lut_texture = entry.lut_texture, lut_name = entry.lut_texture_name, value = entry.value * strength };
        var line = data!.lut_line;
        for (var i = 0; i < line.Count; i++)
        {
            if (line[i].lut_name != layer.lut_name) continue;
            line[i] = layer;
            return;
        }
        line.Add(layer);
    }

    private void SetAll(Func<SmartWeatherState, float> value)
    {
        foreach (var state in states) state.SetValueImmediate(value(state));
    }

    private void GlideWeather(float dt)
    {
        foreach (var state in states) state.Glide(dt);
        var (rain, fog) = (ShownOf(SmartWeatherState.WeatherType.Rain), ShownOf(SmartWeatherState.WeatherType.Fog));
        // Some air moves even in a calm: shown wind of 0 gives 0.12, 0.5 gives 0.56 and 1 gives 1.
        Wind.Strength = LIGHT_AIR + ((1 - LIGHT_AIR) * ShownOf(SmartWeatherState.WeatherType.Wind));
        is_rainy = rain > RAINY;
        foreach (var state in _states)
        {
            state.StateUpdate(dt);
            is_rainy |= state.type == WeatherState.WeatherType.Rain && state.amount > CLOUDBURST;
        }
        UpdateFarSounds(dt);
        // Rain of 0.5 hides the whole sun by itself; rain of 0.2 with fog of 0.5 gives 0.4 + 0.35
        // = 0.75.
        cloudiness = Math.Clamp((rain * 2) + (fog * FOG_COVERS), 0, 1);
    }

    private float ShownOf(SmartWeatherState.WeatherType type) => FindStateByType(type)?.shown ?? 0;

    private void CollectStates()
    {
        if (states.Length > 0) return;
        states = [.. Node.GetAllBelow<SmartWeatherState>(true)];
        _states = [.. Node.GetAllBelow<WeatherState>(true)];
    }
}
