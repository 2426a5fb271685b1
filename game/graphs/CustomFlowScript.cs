using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>One run of a graph, from its making to its end node.</summary>
public sealed class CustomFlowScript : CustomScript
{
    public delegate void OnFinishedDelegate(string script_name);

    private const string FOLDER = "Flowloom/";

    /// <summary>What the script's nodes remember for each other. It is not saved.</summary>
    public readonly UniversalStorage storage = new();

    /// <summary>What the run has taken, to be given back however it ends.</summary>
    public readonly Borrowed borrowed = new();

    private GraphOwner _fsc = null!;
    private OnFinishedDelegate? _on_finished;
    private bool _ended;

    /// <summary>It waits for a time, for somebody on his way or for an answer; or a story that it has called does.</summary>
    public bool is_waiting => !_ended && (_fsc.IsWaiting || borrowed.asks || borrowed.has_waiting_call);

    public static FlowGraph? GetGraph(string name)
    {
        var graph = Resources.Load<FlowGraph>(FOLDER + name);
        if (graph == null) Log.Error($"No flow script: {name}");
        return graph;
    }

    public static CustomFlowScript? Create(Node? parent_go, string script_name, bool is_global, OnFinishedDelegate? on_finished)
    {
        if (GetGraph(script_name) is { } graph) return Create(parent_go, graph, is_global, on_finished, script_name);
        Log.Error($"Error loading graph: {script_name}");
        return null;
    }

    /// <summary>The graph starts later in the frame, or at once with <see cref="StartBehaviour"/>.</summary>
    public static CustomFlowScript Create(Node? parent_go, FlowGraph g, bool is_global, OnFinishedDelegate? on_finished, string? custom_script_name,
        Dictionary<string, string>? given = null)
    {
        var name = string.IsNullOrEmpty(custom_script_name) ? g.Name : custom_script_name;
        Log.Info($"<color=yellow>Run FlowScript:</color> {name}, parent_go: {parent_go?.Name ?? "null"}, is_global = {is_global}");
        var node = Node.Create($"[FS] {name}", parent_go);
        var script = node.Add<CustomFlowScript>();
        (script.is_global, script.script_name, script._on_finished) = (is_global, name, on_finished);
        script._fsc = node.Add<GraphOwner>();
        (script._fsc.Graph, script._fsc.Given, script._fsc.Failed) = (g, given, script.TerminateMe);
        script.started = true;
        return script;
    }

    public void FireEvent(string event_id)
    {
        Log.Info($"Fire event:[{event_id}] on global script:[{script_name}]");
        _fsc.SendEvent(event_id);
    }

    public void FireEvent(string event_id, string param)
    {
        Log.Info($"Fire event:[{event_id}] on global script:[{script_name}] param:[{param}]");
        _fsc.SendEvent(event_id, param);
    }

    public void StartBehaviour() => _fsc.StartBehaviour();

    public override void TerminateMe()
    {
        if (_ended) return;
        base.TerminateMe();
        End();
    }

    /// <summary>Ends the script without telling anybody, as nobody is left to be told.</summary>
    public void Abandon()
    {
        _on_finished = null;
        TerminateMe();
    }

    /// <summary>The object that it belonged to may be gone before the story is over.</summary>
    protected override void OnDestroy() => End();

    private void End()
    {
        if (_ended) return;
        _ended = true;
        _fsc.PauseBehaviour();
        _fsc.Graph = null;
        borrowed.GiveBack();
        _on_finished?.Invoke(script_name);
    }
}
