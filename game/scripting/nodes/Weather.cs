/*
 * Lets story graphs steer the weather and surroundings of the game. RegisterPorts declares a
 * node's inputs and hands over a callback, which reads them when it runs and passes them to the
 * environment engine or, for environment presets, to the save. WeatherNode holds what several
 * nodes share: finding a preset, reading a start time, and spreading rain, wind and fog over the
 * engine's states. Nature weather gets its removal along with its start, while local weather is
 * added without an end and is taken away by a second node with the same preset name.
 */
using Hollowmere;
using Hollowmere.Engine;

namespace Flowloom.Nodes;

/// <summary>Weather as a story asks for it. A time near 0 means now; durations are seconds.</summary>
public abstract class WeatherNode : MyFlowNode
{
    private const float NOW = 0.0001f;

    /// <summary>There is one as soon as a game can be played.</summary>
    protected static EnvironmentEngine engine => EnvironmentEngine.me!;

    /// <summary>
    /// The bound itself is no longer "now": 0.00005 and -0.00005 give the current game time, 0.0001
    /// and -3 come back unchanged.
    /// </summary>
    protected static float TimeOrNow(float time) => MathF.Abs(time) < NOW ? MainGame.game_time : time;

    /// <summary>
    /// Logs a missing preset here, so callers just return on null and need no message of their own.
    /// </summary>
    protected static WeatherPreset? PresetOf(string? name)
    {
        var preset = WeatherPreset.GetPreset(name);
        if (preset is null) Log.Error("Weather preset is null!");
        return preset;
    }

    /// <summary>For the three numbers that scenes set together.</summary>
    protected void ForEachState(Action<SmartWeatherState, float> set)
    {
        // These are ports, not numbers. They turn into floats when set is called, so a value that
        // changes between two runs is seen by the later one.
        var (rain, wind, fog) = (In<float>("Rain"), In<float>("Wind"), In<float>("Fog"));
        Do(() =>
        {
            // States are matched by type, not by place in the list; two states of one type would
            // both get the same number.
            foreach (var state in engine.states)
            {
                switch (state.type)
                {
                    case SmartWeatherState.WeatherType.Rain: set(state, rain); break;
                    case SmartWeatherState.WeatherType.Wind: set(state, wind); break;
                    case SmartWeatherState.WeatherType.Fog: set(state, fog); break;
                    // For colours the set action is not called. The value goes to 0 at once,
                    // whichever node runs this, and the loop goes on with the remaining states.
                    case SmartWeatherState.WeatherType.LUT:
                        Log.Error("Colours are no weather that can be set");
                        state.SetValueImmediate(0);
                        break;
                    // An unknown type ends the run here, with the states before it in the list
                    // already set.
                    default: throw new InvalidOperationException($"A weather {state.type} is not known");
                }
            }
        });
    }
}

public sealed class Flow_AddNatureWeatherState : WeatherNode
{
    /// <summary>
    /// Compared with the decay after its conversion by FromSecondsToTimeK, so this is not a number
    /// of seconds.
    /// </summary>
    private const float SHORTEST_DECAY = 0.0005f;

    protected override void RegisterPorts()
    {
        var (name, start_time) = (In<string>("preset name"), In<float>("start time (in days)"));
        var (remove_time, dec_time) = (In<float>("remove time (in days)"), In<float>("dec time (sec)"));
        Do(() =>
        {
            // The preset, the order of times and the decay are all checked before the engine is
            // touched, so a refused call adds no part of the weather.
            if (PresetOf(name) is not { } preset) return;
            var (start, decay) = (TimeOrNow(start_time), TimeOfDay.FromSecondsToTimeK(dec_time));
            // Compares with the start after "now" is resolved: at game time 12.3, a start of 0 and
            // a removal at 12 are refused, as 12.3 > 12. Equal times pass. The removal time is
            // taken as given, so a 0 there does not mean now.
            if (start > remove_time)
            {
                Log.Error(FormattableString.Invariant($"Wrong remove time for preset {preset.preset_name}: {{{start}, {remove_time.Value}}}"));
                return;
            }
            if (decay < SHORTEST_DECAY)
            {
                Log.Error(FormattableString.Invariant($"Wrong dec_time for preset {preset.preset_name}: {dec_time.Value}}}"));
                return;
            }
            // One preset can give several states, which all begin at the same start. The removal
            // call follows the adding and names the preset, not the single states.
            foreach (var state in SwitchableWeatherState.GetStatesFromPreset(start, preset)) engine.AddNatureWeatherState(state);
            engine.TryRemoveNatureWeatherState(preset.preset_name, remove_time, decay);
        });
    }
}

public sealed class Flow_AddLocalWeatherState : WeatherNode
{
    protected override void RegisterPorts()
    {
        var (name, start_time) = (In<string>("preset name"), In<float>("start time (in days)"));
        Do(() =>
        {
            if (PresetOf(name) is not { } preset) return;
            // No end is set here; the weather needs Flow_RemoveLocalWeatherState to go.
            foreach (var state in SwitchableWeatherState.GetStatesFromPreset(TimeOrNow(start_time), preset)) engine.AddLocalWeatherState(state);
        });
    }
}

public sealed class Flow_RemoveLocalWeatherState : WeatherNode
{
    private const float SHORT = 0.01f;
    private const float USUAL = 0.1f;

    protected override void RegisterPorts()
    {
        var (name, start_time, dec_time) = (In<string>("preset name"), In<float>("start time (in days)"), In<float>("dec time (sec)"));
        Do(() =>
        {
            if (PresetOf(name) is not { } preset) return;
            var decay = TimeOfDay.FromSecondsToTimeK(dec_time);
            // A decay that is too short is replaced, not refused as with nature weather: 0.005
            // becomes 0.1, while 0.01 is kept. The comparison is made on the converted time, not
            // on the seconds of the port.
            engine.TryRemoveLocalWeatherState(preset.preset_name, TimeOrNow(start_time), decay < SHORT ? USUAL : decay);
        });
    }
}

public sealed class Flow_AddForcedWeatherState : WeatherNode
{
    private const float MOST = 5;

    protected override void RegisterPorts()
    {
        var (type, lut_texture, value) = (In<SmartWeatherState.WeatherType>("type"), In<string>("lut_texture"), In<float>("value"));
        var (start_time, attack) = (In<float>("start_time (Time K)"), In<float>("atk_time (sec)"));
        var (flat, decay) = (In<float>("flat_time (sec)"), In<float>("dec_time (sec)"));
        Do(() =>
        {
            // Both ends are allowed: 0 and 5 pass, -0.1 and 5.1 are refused.
            if (value.Value is < 0 or > MOST)
            {
                Log.Error("Forced weather :: wrong value.");
                return;
            }
            // The start is not passed through TimeOrNow, so 0 does not mean now here but is
            // refused, like anything else below 1.
            if (start_time < 1)
            {
                Log.Error("Forced weather :: wrong start time.");
                return;
            }
            // Each run builds a new state. The start goes in unconverted because its port is
            // already in time K, while attack, flat and decay come in seconds and must be
            // converted. A missing texture name becomes an empty string.
            engine.AddForcedWeatherState(new ForcedWeatherState
            {
                type = type,
                lut_texture_name = lut_texture.Value ?? "",
                value = value,
                t_start = start_time,
                t_atk = TimeOfDay.FromSecondsToTimeK(attack),
                t_flat = TimeOfDay.FromSecondsToTimeK(flat),
                t_dec = TimeOfDay.FromSecondsToTimeK(decay),
            });
        });
    }
}

/// <summary>What the weather is held at while <see cref="Flow_DisableWeather"/> holds it.</summary>
public sealed class Flow_SetWeatherForced : WeatherNode
{
    /// <summary>
    /// Writes the held value and nothing else; whether the weather is held is a separate flag on
    /// the engine, so setting these numbers does not switch it on.
    /// </summary>
    protected override void RegisterPorts() => ForEachState(static (state, value) => state.forced_value = value);
}

public sealed class Flow_SetWeatherImmediate : WeatherNode
{
    /// <summary>
    /// Acts on the state's value at once and leaves forced_value as it was.
    /// </summary>
    protected override void RegisterPorts() => ForEachState(static (state, value) => state.SetValueImmediate(value));
}

/// <summary>Old stories still call it. It leaves the weather alone.</summary>
public sealed class Flow_SetWeather : WeatherNode
{
    /// <summary>
    /// The ports are declared although the callback reads none of them, so that a story which
    /// connects to these names still finds them. Each call logs an error.
    /// </summary>
    protected override void RegisterPorts()
    {
        (_, _, _) = (In<float>("Rain"), In<float>("Wind"), In<float>("Fog"));
        Do(static () => Log.Error("Calling outdated flow block: Flow_SetWeather"));
    }
}

public sealed class Flow_DisableWeather : WeatherNode
{
    protected override void RegisterPorts()
    {
        var enable = In<bool>("Enable weather");
        // The port says "enable" and the flag says "forced", hence the negation: true gives the
        // weather free, false holds it.
        Do(() => engine.weather_is_forced = !enable.Value);
    }
}

public sealed class Flow_SetWeatherGlobalState : WeatherNode
{
    protected override void RegisterPorts()
    {
        var state = In<EnvironmentEngine.State>("state");
        Do(() => engine.SetEngineGlobalState(state));
    }
}

public sealed class Flow_ChangeEnvironment : WeatherNode
{
    protected override void RegisterPorts()
    {
        var tag = In<string>("teleport tag");
        Do(() => engine.ChangeEnvironment(tag.Value ?? ""));
    }
}

public sealed class Flow_SetEnvironmentPreset : WeatherNode
{
    protected override void RegisterPorts()
    {
        var name = In<string>("Preset name");
        // Goes through the save instead of the engine, unlike Flow_ChangeEnvironment, and passes
        // the name on even when it is null.
        Do(() => MainGame.me.save.SetEnvironmentPreset(name.Value));
    }
}

public sealed class Flow_StoreEnvironmentEngineState : WeatherNode
{
    protected override void RegisterPorts()
    {
        var store = In<bool>("Store state?");
        Do(() =>
        {
            // One node does both halves, so a graph needs it twice: first with true to store,
            // later with false to restore.
            if (store.Value) engine.StoreEnvironmentEngineState();
            else engine.RestoreEnvironmentEngineState();
        });
    }
}

public sealed class Flow_StoreEnvironmentPreset : WeatherNode
{
    protected override void RegisterPorts()
    {
        var store = In<bool>("Store preset?");
        Do(() =>
        {
            // The same switch as for the engine's state, but the preset is kept by the save;
            // storing one does not store the other.
            if (store.Value) MainGame.me.save.StoreEnvironmentPreset();
            else MainGame.me.save.RestoreEnvironmentPreset();
        });
    }
}
