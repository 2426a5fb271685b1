using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// The game's clock and everything that changes with it. It moves the day and ends it, knows whether the player is inside,
/// and drives the weather and the colours of the place.
/// </summary>
public sealed partial class EnvironmentEngine : Behaviour
{
    private const float HALF_DAY = TimeOfDay.SECONDS_IN_DAY / 2;

    private static EnvironmentEngine? _me;

    [Runtime] public EnvironmentEngineData? data = new();

    private float _cur_time = 0.72f;

    /// <summary>There is none before the GUI scene is loaded.</summary>
    public static EnvironmentEngine? me => _me.Alive() ?? (_me = Scenes.Find<EnvironmentEngine>(true));

    /// <summary>Off while the story or a trade holds the time.</summary>
    public bool auto_adjust_time { get; private set; } = true;

    public void Init()
    {
        Log.Info("EnvironmentEngine.Init()");
        auto_adjust_time = true;
        data = new();
        InitColors();
        ResetStates();
        SetWeatherEnabled(true);
    }

    /// <summary>Nothing falls and nothing blows any more.</summary>
    public void ResetStates()
    {
        data!.ClearWeather();
        weather_is_forced = false;
        UpdateWeather();
        SetAll(static _ => 0);
        foreach (var state in _states) state.Set(WeatherState.SetMethod.ImmidiateOff);
    }

    protected override void OnWake()
    {
        _me = this;
        CollectStates();
    }

    protected override void OnUpdate() => Step(Time.Delta);

    private void Step(float dt)
    {
        if (MainGame.game_starting || MainGame.paused || !MainGame.game_started) return;
        if (!IsTimeStopped()) MoveClock(dt);
        UpdateCurEnvironmentPreset();
        UpdateWeather();
        GlideWeather(dt);
        TimeOfDay.Update();
    }

    private void MoveClock(float dt)
    {
        TimeOfDay.time_of_day = _cur_time += dt / HALF_DAY;
        if (_cur_time <= 1) return;
        TimeOfDay.time_of_day = _cur_time -= 2;
        OnEndOfDay();
    }

    /// <summary>A scene that holds the player holds the time too, unless he sleeps or waits in it for the hours to pass.</summary>
    public bool IsTimeStopped() =>
        !auto_adjust_time || (MainGame.me.player_char is { control_enabled: false } && IWindows.me is not { is_waiting: true });

    public void DisableAutoTime() => auto_adjust_time = false;

    public void EnableTime(bool enable)
    {
        Log.Info($"EnableTime: {enable}");
        auto_adjust_time = enable;
    }

    /// <summary>From -1 to 1. Passing midnight in this way ends no day.</summary>
    public static void SetTime(float time)
    {
        if (me is { } engine) engine._cur_time = time;
    }

    public EnvironmentEngineData? PrepareForSave()
    {
        CollectStates();
        data?.serialized_states = [.. states.Select(static state => state.Serialize())];
        return data;
    }

    public void DeserializeData(EnvironmentEngineData? loaded)
    {
        if (loaded is null) return;
        data = loaded;
        CollectStates();
        foreach (var saved in loaded.serialized_states)
        {
            if (Array.Find(states, state => state.Node.Name == saved.name) is { } state) state.Deserialize(saved);
            else Log.Error($"Couldn't find a weather state with name = {saved.name}");
        }
        SetWeatherEnabled(loaded.state == State.RealTime);
    }
}
