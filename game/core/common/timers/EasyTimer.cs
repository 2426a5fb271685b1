/*
 * Ends after a number of seconds on a clock chosen when it is added, scaled or real, and leaves
 * the callback and clean-up to OneShotTimer.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A timer that can also count real time.</summary>
public sealed class EasyTimer : OneShotTimer
{
    private bool _depends_on_scale;

    private double now => _depends_on_scale ? Time.Now : Time.UnscaledNow;

    public static EasyTimer? Add(float seconds, VoidDelegate? dlgt, bool depends_on_scale = true)
    {
        var timer = Make<EasyTimer>("Easy timer", seconds, dlgt);
        // Make returns null for a missing callback, so dlgt is not null whenever Init runs.
        timer?.Init(seconds, dlgt!, depends_on_scale);
        return timer;
    }

    public static void StopAllTimers() => StopAll<EasyTimer>();
    public static void ForceAllTimersComplete() => CompleteAll<EasyTimer>();

    public void Init(float time, VoidDelegate dlgt, bool depends_on_scale)
    {
        // Must come before Arm, because now reads this flag to pick the clock.
        _depends_on_scale = depends_on_scale;
        Arm(now + time, dlgt);
    }

    protected override void OnUpdate()
    {
        if (now >= _end_time) OnComplete();
    }
}
