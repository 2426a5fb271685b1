using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// Runs something later: after some seconds of game time, on the next tick (0 seconds), or once a condition holds.
/// Pausing the game does not stop it, a time scale of 0 does.
/// </summary>
public sealed class NQTimer : OneShotTimer
{
    private VoidDelegate? _on_update;
    private BoolDelegate? _condition;
    private bool _just_added = true;

    public delegate bool BoolDelegate();

    public static NQTimer? AddTimer(float seconds, VoidDelegate? dlgt)
    {
        var timer = Make<NQTimer>("NQTimer", seconds, dlgt);
        timer?.Init(seconds, dlgt!);
        return timer;
    }

    /// <summary>Asks each frame whether it is time; the first time may be the next frame.</summary>
    public static NQTimer AddConditionalChecker(BoolDelegate condition, VoidDelegate? on_update, VoidDelegate? on_done)
    {
        var timer = Node.Create("NQTimer condition").Add<NQTimer>();
        (timer._condition, timer._on_update, timer._delegate) = (condition, on_update, on_done);
        return timer;
    }

    public static void StopAllTimers() => StopAll<NQTimer>();
    public static void ForceAllTimersComplete() => CompleteAll<NQTimer>();

    public void Init(float time, VoidDelegate dlgt)
    {
        Arm(Time.Now + time, dlgt);
        _just_added = true;
    }

    /// <summary>Puts the end off, or brings it forward.</summary>
    public void AddTime(float time) => _end_time += time;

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
