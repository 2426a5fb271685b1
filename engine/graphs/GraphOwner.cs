namespace Hollowmere.Engine;

/// <summary>
/// Runs one graph. It starts by itself before the first update, and goes on while its node is switched off; it ends when
/// it is stopped or destroyed. Whatever comes back to an ended graph, be it a timer, a bubble or a window, finds nobody.
/// </summary>
public sealed class GraphOwner : Behaviour
{
    /// <summary>A story that goes round without ever waiting would go round for ever.</summary>
    private const int Deepest = 1000;

    private readonly List<GraphClock.Pending> waits = [];
    private FlowNode?[] nodes = [];
    private FlowGraph? graph;
    private int depth;

    /// <summary>While this is off, no story goes on.</summary>
    public static bool AllRun { get; set; } = true;

    [Content]
    public FlowGraph? Graph
    {
        get => graph;
        set
        {
            StopBehaviour();
            graph = value;
            nodes = new FlowNode?[value?.Plans.Count ?? 0];
        }
    }

    public bool IsRunning { get; private set; }
    public bool IsPaused { get; private set; }

    /// <summary>Counts the runs, so that an old run's timers know theirs from the next.</summary>
    internal int Session { get; private set; }

    private bool Goes => AllRun && IsRunning && !IsPaused && !IsDestroyed;

    public void StartBehaviour()
    {
        IsPaused = false;
        if (IsRunning || graph is null) return;
        IsRunning = true;
        foreach (var plan in graph.Events)
        {
            var node = (EventNode)At(plan);
            if (node is IEachFrame watcher) GraphClock.Watch(this, watcher);
            Guarded(node.OnGraphStarted);
            if (!IsRunning) return;
        }
    }

    public void StopBehaviour()
    {
        if (!IsRunning) return;
        IsRunning = false;
        Session++;
        foreach (var pending in waits) pending.Drop();
        waits.Clear();
    }

    public void PauseBehaviour() => IsPaused = true;

    /// <summary>Tells a running graph that something happened.</summary>
    public void SendEvent(string id, string? value = null)
    {
        if (!Goes) return;
        foreach (var plan in graph!.Events) Guarded(() => ((EventNode)At(plan)).OnEvent(id, value));
    }

    /// <summary>The run's node of a class that fits, if the graph has one.</summary>
    public T? Find<T>(Func<T, bool> fits) where T : FlowNode
    {
        foreach (var plan in graph?.Plans ?? []) if (plan.Pattern is T && At(plan) is T node && fits(node)) return node;
        return null;
    }

    protected internal override void OnStart() => StartBehaviour();

    protected internal override void OnDestroy() => StopBehaviour();

    internal void Follow(FlowTie tie)
    {
        if (!Goes) return;
        if (depth >= Deepest)
        {
            Log.Error($"{graph!.Name}, line {tie.To.Line}: the story goes in a circle without ever waiting");
            StopBehaviour();
            return;
        }
        Guarded(At(tie.To).Find<FlowInput>(tie.Port)!.Enter);
    }

    internal T? Read<T>(ValueTie tie)
    {
        var output = At(tie.From).Find<ValueOutput>(tie.Port)!;
        return output is ValueOutput<T> same ? same.Value : (T?)GraphValues.Convert(output.Any, typeof(T));
    }

    /// <summary>A step that fails ends its own way, from where the story last waited.</summary>
    internal void Guarded(Action step)
    {
        bool outermost = depth++ == 0;
        try { step(); }
        catch (Exception error) when (outermost) { Log.Exception(new GraphException(graph?.Name ?? "ended graph", error), this); }
        finally { depth--; }
    }

    internal void After(float seconds, Action work) => waits.Add(GraphClock.After(this, seconds, work));

    internal void Finish(GraphClock.Pending pending, Action work)
    {
        waits.Remove(pending);
        if (Goes) Guarded(work);
    }

    internal bool IsIn(int session) => Goes && Session == session;

    private FlowNode At(NodePlan plan) => nodes[plan.Index] ??= plan.Make(this);

    private sealed class GraphException(string graph, Exception inner) : Exception($"{graph}: {inner.Message}", inner);
}
