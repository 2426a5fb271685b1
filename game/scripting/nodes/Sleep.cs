using Hollowmere;

namespace Flowloom.Nodes;

/// <summary>The player goes to bed. The story goes on at each step of the night.</summary>
public sealed class Flow_CharSleep : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var (next, awake, appeared, saved, woke) = (Exit(), Exit("On Doesnt Need Sleep"), Exit("On Appeared"), Exit("After save"), Exit("On Wake Up"));
        var (even_rested, unseen) = (In<bool>("Even Rested"), In<bool>("Unseen"));
        Enter(() =>
        {
            GUIElements.me.sleep_gui.Open(appeared.Fire, woke.Fire, awake.Fire, saved.Fire, even_rested, unseen);
            next.Fire();
        });
    }
}

/// <summary>The player rests awake and lets the hours pass.</summary>
public sealed class Flow_CharWait : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var (next, started, ended) = (Exit(), Exit("On Started Waiting"), Exit("On Ended Waiting"));
        Enter(() =>
        {
            GUIElements.me.waiting_gui.Open(started.Fire, ended.Fire);
            next.Fire();
        });
    }
}

/// <summary>
/// Whoever rests awake gets up at this hour. If he doesn't care to wait for it, or the clock stands, it
/// comes at once; if it has just passed, he need not wait.
/// </summary>
public sealed class GetUpAt : MyFlowNode
{
    private const float LONGEST = 0.5f;

    protected override void RegisterPorts()
    {
        var (hour, next) = (In<float>("Time"), Exit());
        Enter(() =>
        {
            var left = hour - TimeOfDay.GetTimeK();
            if (left < -LONGEST) left++;
            var then = MainGame.game_time + left;
            After(0, Look);

            void Look()
            {
                var waiting = GUIElements.me.waiting_gui;
                if (MainGame.game_time < then && waiting.is_resting && EnvironmentEngine.me is { } engine && !engine.IsTimeStopped())
                {
                    After(0, Look);
                    return;
                }
                if (MainGame.game_time < then) Hurry(then);
                waiting.StopWaiting();
                next.Fire();
            }
        });
    }

    private static void Hurry(float then)
    {
        var (day, time) = ((int)then, then - MathF.Floor(then));
        if (day > MainGame.me.save.day) EnvironmentEngine.me?.BeginNextDay(time);
        else TimeOfDay.SetTimeK(time);
    }
}
