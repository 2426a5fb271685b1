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
    private NodePlan? at;

    /// <summary>While this is off, no story goes on.</summary>
    public static bool AllRun { get; set; } = true;

    /// <summary>While this says so, all stories stand still, and lose nothing: they go on afterwards where they were.</summary>
    public static Func<bool>? HoldWhile { get; set; }

    /// <summary>While this says so, nobody can move. The stories go on, but no step takes too long.</summary>
    public static Func<bool>? StandsWhile { get; set; }

    internal static bool AreHeld => HoldWhile?.Invoke() == true;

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

    /// <summary>Whether a step has asked for some time.</summary>
    public bool IsWaiting => waits.Count > 0;

    /// <summary>What whoever started the graph has told it: "{house}" in its texts and names stands for the value of "house".</summary>
    public Dictionary<string, string>? Given { get; set; }

    /// <summary>Called when a step has failed, or the story goes in a circle.</summary>
    public Action? Failed { get; set; }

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
        foreach (var plan in graph!.Events) if (Goes) Guarded(() => ((EventNode)At(plan)).OnEvent(id, value));      // who hears it may end the graph
    }

    /// <summary>The run's node of a class that fits, if the graph has one.</summary>
    public T? Find<T>(Func<T, bool> fits) where T : FlowNode
    {
        foreach (var plan in graph?.Plans ?? []) if (plan.Pattern is T && At(plan) is T node && fits(node)) return node;
        return null;
    }

    public string FillIn(string text)
    {
        foreach (var (name, value) in Given ?? []) text = text.Replace($"{{{name}}}", value, StringComparison.Ordinal);
        return text;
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
            Failed?.Invoke();
            return;
        }
        var before = at;
        at = tie.To;
        var node = At(tie.To);
        if (tie.To.Patience > 0) node.AwaitEnd();
        using (node.BeginTurn()) Guarded(node.Find<FlowInput>(tie.Port)!.Enter);
        at = before;
    }

    /// <summary>The story goes on without some of its steps.</summary>
    internal void Drop(int from, int behind)
    {
        for (int i = from; i < behind; i++)
        {
            if (nodes[i] is { } node) node.Dropped = true;
            nodes[i] = null;
        }
    }

    internal T? Read<T>(ValueTie tie)
    {
        var node = At(tie.From);
        using var turn = node.BeginTurn();
        var output = node.Find<ValueOutput>(tie.Port)!;
        return output is ValueOutput<T> same ? same.Value : (T?)GraphValues.Convert(output.Any, typeof(T));
    }

    /// <summary>A step that fails ends its own way, from where the story last waited.</summary>
    internal void Guarded(Action step)
    {
        bool outermost = depth++ == 0;
        try { step(); }
        catch (Exception error) when (outermost) { Fail(error); }
        finally { depth--; }
    }

    /// <summary>A question that fails ends its way, as a step does: the wait is dropped.</summary>
    internal bool StillWaits(GraphClock.Pending pending)
    {
        try { return pending.GoesOn?.Invoke() == true; }
        catch (Exception error)
        {
            waits.Remove(pending);
            pending.Drop();
            Fail(error);
            return false;
        }
    }

    internal void After(float seconds, Action work, Func<bool>? goesOn = null) => waits.Add(GraphClock.After(this, seconds, work, goesOn));

    internal void AfterHold(Action work) => waits.Add(GraphClock.AfterHold(this, work));

    internal void Finish(GraphClock.Pending pending, Action work)
    {
        waits.Remove(pending);
        if (Goes) Guarded(work);
    }

    internal bool IsIn(int session) => Goes && Session == session;

    private void Fail(Exception error)
    {
        Log.Exception(new GraphException(at is null ? graph?.Name ?? "ended graph" : $"{graph?.Name}:{at.Line}, {at.Type.Name}", error), this);
        at = null;
        Failed?.Invoke();
    }

    private FlowNode At(NodePlan plan) => nodes[plan.Index] ??= plan.Make(this);

    private sealed class GraphException(string graph, Exception inner) : Exception($"{graph}: {inner.Message}", inner);
}
