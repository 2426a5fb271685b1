using Hollowmere;
using Hollowmere.Engine;

namespace Flowloom.Nodes;

/// <summary>The player goes to bed. The story goes on at each step of the night.</summary>
public sealed class Flow_CharSleep : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var (next, awake, appeared, saved, woke) = (Exit(), Exit("On Doesnt Need Sleep"), Exit("On Appeared"), Exit("After save"), Exit("On Wake Up"));
        var even_rested = In<bool>("Even Rested");
        Enter(() =>
        {
            GUIElements.me.sleep_gui.Open(appeared.Fire, woke.Fire, awake.Fire, saved.Fire, even_rested);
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
