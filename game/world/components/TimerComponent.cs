using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>The object's stopwatch: it tells how far a run is, and its end. It stands still while the object does.</summary>
public sealed class TimerComponent : WorldGameObjectComponent
{
    public delegate void OnUpdate(float normalized_time);

    public event Action? on_loop;
    public event OnUpdate? on_update;

    private bool _started;
    private float _target_time;
    private float _played_time;

    public override int GetExecutionOrder() => -1;

    public override bool HasUpdate() => true;

    public void Play(float time)
    {
        if (_started) Log.Error($"Timer is allready started: {wgo}");
        else if (time.EqualsTo(0)) Log.Error("Cannot start timer with 0 time");
        else (_target_time, _played_time, _started) = (time, 0, true);
    }

    public void ClearTimer() => (_target_time, _played_time, _started) = (0, 0, false);

    public void SetCallbacks(OnUpdate update, Action loop)
    {
        if (!_started) Log.Warning($"Registering callbacks for not started timer: {wgo}");
        on_update += update;
        on_loop += loop;
    }

    public void RemoveCallbacks(OnUpdate update, Action loop)
    {
        on_update -= update;
        on_loop -= loop;
    }

    /// <summary>The run is over before its end is told, so that a listener can begin the next.</summary>
    public override void UpdateComponent(float delta_time)
    {
        if (!_started) return;
        _played_time += delta_time;
        if (_played_time < _target_time)
        {
            on_update?.Invoke(_played_time / _target_time);
            return;
        }
        ClearTimer();
        on_loop?.Invoke();
        if (!_started) on_update?.Invoke(1);
    }
}
