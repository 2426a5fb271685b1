/*
 * Steers the course of a story: nodes here start and end scripts, branch by chance, loop, wait for
 * several ways to come in, listen to keys and send events. They take control through Enter, a
 * frame or the graph's start, and pass it on by firing exits. What has to last from one entry to
 * the next, such as the flags of a wait or the count of a loop, is kept per node, in a field or in
 * a variable of RegisterPorts.
 */
using Hollowmere;
using Hollowmere.Engine;

namespace Flowloom.Nodes;

/// <summary>Starts another run script, or tells the world's own scripts of an event when the name begins with a colon.</summary>
public sealed class Flow_RunScript : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var name = In<string>("Script name").Naming(Target.Script);
        var (next, finished) = (Exit(), Exit("On finished"));
        Enter(() =>
        {
            // ":dawn" sends the event "dawn". Only a script started by name can fire "On
            // finished"; an event or an empty name leaves it silent.
            if (name.Value is [':', .. var event_name]) FlowScriptEngine.SendEvent(event_name);
            else if (!string.IsNullOrEmpty(name)) GS.RunFlowScript(name, _ => finished.Fire());
            next.Fire();
        });
    }
}

public sealed class Flow_EndScript : MyFlowNode
{
    protected override void RegisterPorts() => Enter(() => cfs?.TerminateMe());
}

/// <summary>Goes on when the story has come in by every way.</summary>
public sealed class Flow_WaitForFlow : MyFlowNode
{
    /// <summary>
    /// Read once, when the ports are registered: 2 gives the entries "0" and "1".
    /// </summary>
    public int inputFlowsWaitCount = 2;

    protected override void RegisterPorts()
    {
        var came = new bool[inputFlowsWaitCount];
        var (end, waiting) = (Exit("Wait End"), Exit("While Waiting"));
        for (var i = 0; i < came.Length; i++)
        {
            // Each entry needs its own copy, because the lambdas would otherwise share i, which
            // equals came.Length after the loop and lies outside the array.
            var index = i;
            Enter(() =>
            {
                came[index] = true;
                // A way that comes twice counts once. With two ways, "0" alone fires "While
                // Waiting", and "1" after it finishes the wait.
                if (came.Contains(false)) waiting.Fire();
                else Finish();
            }, $"{i}");
        }
        // Reset does more than clear the flags: it also fires "Wait End", whichever ways have
        // come.
        Enter(Finish, "Reset");

        void Finish()
        {
            // Cleared before firing, so that a graph leading back here from "Wait End" begins a
            // new round.
            Array.Clear(came);
            end.Fire();
        }
    }
}

/// <summary>Repeats what hangs on "Do", as often as that leads back to "Iterate".</summary>
public sealed class Flow_CustomForIterator : FlowNode
{
    [Runtime] public int current;

    protected override void RegisterPorts()
    {
        var loops = In<int>("Loops");
        Out("Index", () => current);
        var (again, done) = (Exit("Do"), Exit("Done"));
        Enter(() =>
        {
            current = 0;
            again.Fire();
        });
        // With Loops 3, "Do" fires at Index 0, 1 and 2; the third "Iterate" raises it to 3 and
        // fires "Done".
        Enter(() => (++current < loops ? again : done).Fire(), "Iterate");
    }
}

public sealed class Flow_RendomFlow : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var chance = In<float>("chance");
        var (yes, no) = (Exit("true"), Exit("false"));
        Enter(() => (Chance.Draw < chance ? yes : no).Fire());
    }
}

/// <summary>Begins a frame after the graph, when everybody else has woken; once in the node's life.</summary>
public sealed class StartDelayedEvent : EventNode
{
    private FlowOutput start = null!;
    private bool called;

    protected override void RegisterPorts() => start = Exit("Once");

    protected override void OnGraphStarted()
    {
        if (called) return;
        called = true;
        After(0, start.Fire);
    }
}

public sealed class Flow_SnorvInput : EventNode, IEachFrame
{
    public GameKey keyCode = GameKey.Down;

    private FlowOutput down = null!;
    private FlowOutput pressed = null!;

    protected override void RegisterPorts() => (down, pressed) = (Exit("Down"), Exit("Pressed"));

    public void EachFrame()
    {
        // The two keys are asked separately; when both hold in one frame, "Down" fires before
        // "Pressed".
        if (SnorvInput.GetKeyDown(keyCode)) down.Fire();
        if (SnorvInput.GetKey(keyCode)) pressed.Fire();
    }
}

/// <summary>Tells an object's own graph of an event, now or after a while.</summary>
public sealed class Flow_FireEvent : MyFlowNode
{
    private const float MOMENT = 0.03f;

    protected override void RegisterPorts()
    {
        WorldGameObject? told = null;
        var target = In<WorldGameObject>("WGO");
        var event_id = In<string>("event");
        var delay = In<float>("delay (s)");
        var next = Exit();
        Out("WGO", () => told);
        Enter(() =>
        {
            // The local listener belongs to this entry, while told is shared with the output port.
            // The timer sets told back to its own listener, in case another entry has changed it
            // meanwhile.
            var listener = told = WGOParamOrSelf(target);
            // Read now, because the timer runs later, when the inputs may give something else.
            var (id, seconds) = (event_id.Value, delay.Value);
            if (listener == null) Log.Error("WGO GoTo error: WGO #1 is null");
            // The game's timer, not the story's: the story may end with this step.
            else if (!string.IsNullOrEmpty(id)) NQTimer.AddTimer(MOMENT, () => (told = listener).Alive()?.FireEvent(id, seconds));
            next.Fire();
        });
    }
}

public sealed class Flow_ContainsSerializedEvent : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var contains = false;
        var next = Exit();
        var event_id = In<string>("Event Id");
        var target = In<WorldGameObject>("WGO");
        Enter(() =>
        {
            if (WGOParamOrSelf(target) is { } found) contains = found.ContainsSerializedEvent(event_id);
            if (contains) Log.Info($"Already has {event_id.Value} Event");
            next.Fire();
        });
        // Gives the answer stored at the last entry and does not look again.
        Out("Contains", () => contains);
    }
}
