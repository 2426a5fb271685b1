using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>The graphs that are part of the world itself: they run as long as a game does.</summary>
public sealed class FlowScriptEngine : Behaviour
{
    private static FlowScriptEngine? _me;

    private GraphOwner[] _scripts = [];

    protected override void OnWake()
    {
        _me = this;
        _scripts = [.. Node.GetAllBelow<GraphOwner>(true)];
        foreach (var script in _scripts) script.Enabled = false;            // or they would begin by themselves, before there is a game
    }

    /// <summary>True when there is no engine.</summary>
    public static bool Assert()
    {
        if (_me.Alive() != null) return false;
        Log.Error("FlowScriptEngine has not been initialized");
        return true;
    }

    /// <summary>While this is off, no graph of the game goes on.</summary>
    public static void SetEnabled(bool enabled) => GraphOwner.AllRun = enabled;

    public static void SendEvent(string event_name)
    {
        if (Assert()) return;
        Log.Info($"FlowScriptEngine.SendEvent: {event_name}");
        foreach (var script in _me!._scripts) script.SendEvent(event_name);
    }

    public static void StartAllBehaviours()
    {
        if (Assert()) return;
        foreach (var script in _me!._scripts) script.StartBehaviour();
    }

    /// <summary>Run scripts end here too: what they wait for belongs to the game that stops, not to the next one.</summary>
    public static void StopAllBehaviours()
    {
        GS.AbandonAllScripts();
        if (Assert()) return;
        foreach (var script in _me!._scripts) script.StopBehaviour();
    }
}
