namespace Hollowmere.Engine;

/// <summary>
/// One step of a graph. A node says once which ports it has, in <see cref="RegisterPorts"/>, and does its work in what it
/// hands to <see cref="Do"/> or <see cref="Enter"/>. Its public fields are set by the graph before that, so they may decide
/// about the ports. Every run has nodes of its own, made when the story first reaches them.
/// </summary>
public abstract class FlowNode
{
    private readonly List<Port> ports = new(4);

    /// <summary>The running graph that the node belongs to.</summary>
    public GraphOwner Owner { get; internal set; } = null!;

    internal NodePlan Plan = null!;

    /// <summary>The story has gone on without this step; whatever comes back to it finds nobody.</summary>
    internal bool Dropped;

    /// <summary>It has just been entered, or asked for a value.</summary>
    internal bool HasTurn { get; private set; }
    internal int Turn { get; private set; }

    public IReadOnlyList<Port> Ports => ports;

    protected abstract void RegisterPorts();

    /// <summary>A value that the node needs.</summary>
    protected ValueInput<T> In<T>(string name, string? id = null) => Add(new ValueInput<T>(name, id));

    /// <summary>A value that is this when the graph says nothing.</summary>
    protected ValueInput<T> InOr<T>(string name, T usual) => Add(new ValueInput<T>(name, null) { Usual = usual });

    /// <summary>A value that the node gives.</summary>
    protected void Out<T>(string name, Func<T> get, string? id = null) => Add(new ValueOutput<T>(get, name, id));

    /// <summary>A way on.</summary>
    protected FlowOutput Exit(string name = "Out", string? id = null) => Add(new FlowOutput(name, id));

    /// <summary>A way in.</summary>
    protected void Enter(Action enter, string name = "In", string? id = null) => Add(new FlowInput(enter, name, id));

    /// <summary>The usual step: it comes in, does this, and goes on.</summary>
    protected void Do(Action work)
    {
        var next = Exit();
        Enter(() =>
        {
            work();
            next.Fire();
        });
    }

    /// <summary>Does something after some seconds of game time, unless the graph has ended by then.</summary>
    protected void After(float seconds, Action work) => Owner.After(seconds, work);

    /// <summary>Does it as soon as nothing hinders it, which is asked again every so many seconds; never, if the story goes on without this step meanwhile.</summary>
    protected void Unless(Func<bool> isHindered, float seconds, Action work)
    {
        if (isHindered()) Owner.After(seconds, () => { if (!Dropped) work(); }, () => !Dropped && isHindered());
        else work();
    }

    /// <summary>Lasts until it is disposed of. A loop can give a node a turn within its turn.</summary>
    internal TurnEnd BeginTurn()
    {
        var end = new TurnEnd(this, HasTurn);
        HasTurn = true;
        ForgetInputs();
        return end;
    }

    internal void ForgetInputs() => Turn++;

    internal void Register(NodePlan plan)
    {
        Plan = plan;
        RegisterPorts();
    }

    /// <summary>The story waits for this step only so long, and then goes on as if it had come to its end.</summary>
    internal void AwaitEnd()
    {
        if (Plan.Patience <= 0 || Plan.AwaitedExit is not { } id || Find<FlowOutput>(id) is not { } exit) return;
        int entry = exit.BeginWait();
        Wait(Plan.Patience);

        // While nobody could move, nobody was late.
        void Wait(double patience)
        {
            double before = GraphClock.StoodFor;
            After((float)patience, () =>
            {
                if (GraphClock.StoodFor > before) Wait(GraphClock.StoodFor - before);
                else exit.GiveUp(entry);
            });
        }
    }

    /// <summary>The port of a kind by its id or its name; without one, the first.</summary>
    public T? Find<T>(string? key = null) where T : Port
    {
        foreach (var port in ports) if (port is T found && (key is null || found.Id == key)) return found;
        foreach (var port in ports) if (port is T found && found.Name == key) return found;
        return null;
    }

    private T Add<T>(T port) where T : Port
    {
        port.Node = this;
        port.Tie(Plan);
        ports.Add(port);
        return port;
    }

    internal readonly struct TurnEnd(FlowNode node, bool hadTurn) : IDisposable
    {
        public void Dispose()
        {
            node.HasTurn = hadTurn;
            node.ForgetInputs();
        }
    }
}

/// <summary>A step that nobody leads to: it begins by itself when something happens.</summary>
public abstract class EventNode : FlowNode
{
    protected internal virtual void OnGraphStarted()
    {
    }

    protected internal virtual void OnEvent(string id, string? value)
    {
    }
}

/// <summary>For events that look at every frame while their graph runs.</summary>
public interface IEachFrame
{
    void EachFrame();
}

/// <summary>A value worked out from others whenever somebody asks for it.</summary>
public abstract class FunctionNode<T> : FlowNode
{
    protected void Give(Func<T> get) => Out("Value", get);
}
