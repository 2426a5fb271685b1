using System.Globalization;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// Runs something later: after some seconds of game time, on the next tick (0 seconds), or once a condition holds.
/// Pausing the game does not stop it, a time scale of 0 does.
/// </summary>
public sealed class NQTimer : Behaviour
{
    public delegate void VoidDelegate();
    public delegate bool BoolDelegate();

    private double _end_time;
    private VoidDelegate? _delegate;
    private VoidDelegate? _on_update;
    private BoolDelegate? _condition;
    private bool _active = true;
    private bool _just_added = true;

    public static NQTimer? AddTimer(float seconds, VoidDelegate? dlgt)
    {
        if (dlgt == null)
        {
            Log.Error("Trying to add timer with void delegate!");
            return null;
        }
        var timer = Node.Create($"NQTimer {seconds.ToString(CultureInfo.InvariantCulture)} s.").Add<NQTimer>();
        timer.Init(seconds, dlgt);
        return timer;
    }

    /// <summary>Asks each frame whether it is time; the first time may be the next frame.</summary>
    public static NQTimer AddConditionalChecker(BoolDelegate condition, VoidDelegate? on_update, VoidDelegate? on_done)
    {
        var timer = Node.Create("NQTimer condition").Add<NQTimer>();
        (timer._condition, timer._on_update, timer._delegate) = (condition, on_update, on_done);
        return timer;
    }

    public static void StopAllTimers()
    {
        foreach (var timer in Scenes.FindAll<NQTimer>()) timer.Stop();
    }

    public static void ForceAllTimersComplete()
    {
        foreach (var timer in Scenes.FindAll<NQTimer>()) timer.OnComplete();
    }

    public void Init(float time, VoidDelegate dlgt)
    {
        _delegate = dlgt;
        _end_time = Time.Now + time;
        _active = true;
        _just_added = true;
    }

    /// <summary>Puts the end off, or brings it forward.</summary>
    public void AddTime(float time) => _end_time += time;

    public void Stop()
    {
        if (!_active) return;
        _active = false;
        Enabled = false;
        Node.Destroy();
    }

    public void OnComplete()
    {
        if (!_active) return;
        try
        {
            _delegate?.Invoke();
        }
        catch (Exception error)
        {
            Log.Error($"FATAL ERROR: Exception while OnComplete NQTimer: {error}");
        }
        Stop();
    }

    protected override void OnUpdate()
    {
        if (_condition != null) CheckCondition();
        else if (_just_added) _just_added = false;
        else if (Time.Now >= _end_time) OnComplete();
    }

    private void CheckCondition()
    {
        _on_update?.Invoke();
        if (_condition!()) OnComplete();
    }
}
