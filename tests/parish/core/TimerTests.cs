/*
 * Checks when timers call back: on which pass, how often, and by which clock. The callbacks leave
 * their traces in counters, texts or lists, so that a call too many shows as well as a missing
 * one.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests;

public class TimerTests
{
    public TimerTests() => FreshGame.Begin();

    [Fact]
    public void A_timer_of_no_time_waits_for_its_second_pass()
    {
        int calls = 0;
        NQTimer.AddTimer(0, () => calls++);
        Headless.Frames(1);
        Assert.Equal(0, calls);
        Headless.Frames(1);
        Assert.Equal(1, calls);
        Headless.Frames(5);
        Assert.Equal(1, calls);
        // The finished timer must be gone altogether, not just switched off, so inactive ones are
        // searched too.
        Assert.Null(Scenes.Find<NQTimer>(inactiveToo: true));
    }

    [Fact]
    public void A_condition_can_end_a_timer_on_its_first_pass()
    {
        var calls = "";
        NQTimer.AddConditionalChecker(() => true, () => calls += "u", () => calls += "d");
        Headless.Frames(3);
        // The update comes before the end, even when both fall on the same pass.
        Assert.Equal("ud", calls);
    }

    [Fact]
    public void Stopping_and_forcing_count_once()
    {
        int calls = 0;
        var stopped = NQTimer.AddTimer(1, () => calls += 100)!;
        stopped.Stop();
        // Completing a stopped timer must do nothing; its 100 would show in the final sum.
        stopped.OnComplete();
        NQTimer.AddTimer(9, () => calls++);
        // It stands between two counting timers, so a sum of 2 shows that its exception does not
        // hold up the one behind it.
        NQTimer.AddTimer(9, () => throw new InvalidOperationException("a callback's own fault"));
        NQTimer.AddTimer(9, () => calls++);
        NQTimer.ForceAllTimersComplete();
        NQTimer.ForceAllTimersComplete();
        // Longer than the 9 seconds asked for, so a forced timer that was still running would
        // count again.
        Headless.Seconds(10);
        Assert.Equal(2, calls);
    }

    [Fact]
    public void Only_real_time_passes_at_time_scale_0()
    {
        var done = new List<string>();
        NQTimer.AddTimer(0.1f, () => done.Add("game"));
        EasyTimer.Add(0.1f, () => done.Add("easy game"));
        // The entry is made before the exception, so a second try would put another one in the
        // list.
        EasyTimer.Add(0.1f, () => { done.Add("real"); throw new InvalidOperationException("never tried again"); }, depends_on_scale: false);
        Time.Scale = 0;
        Headless.Seconds(1);
        Assert.Equal(["real"], done);
    }
}
