namespace Hollowmere.Engine;

/// <summary>A place of a node where others can be tied on. Graphs call it by its id, or by the name that a reader sees.</summary>
public abstract class Port(string name, string? id)
{
    public string Name { get; } = name;
    public string Id { get; } = id ?? name;

    internal FlowNode Node = null!;

    /// <summary>Takes over what the graph has tied to the port.</summary>
    internal virtual void Tie(NodePlan plan)
    {
    }
}

/// <summary>Where the story comes in.</summary>
public sealed class FlowInput(Action enter, string name, string? id) : Port(name, id)
{
    internal readonly Action Enter = enter;
}

/// <summary>Where the story goes on.</summary>
public sealed class FlowOutput(string name, string? id) : Port(name, id)
{
    private List<FlowTie>? ties;
    private int waits;
    private bool hasGoneOn;

    public bool Connected => ties is not null;

    /// <summary>All that follows runs before this returns, up to the next node that waits.</summary>
    public void Fire()
    {
        if (ties is null || Node.Dropped || hasGoneOn) return;
        if (GraphOwner.AreHeld)
        {
            Node.Owner.AfterHold(Fire);
            return;
        }
        hasGoneOn = waits > 0;
        foreach (var tie in ties) Node.Owner.Follow(tie);
        Node.ForgetInputs();
    }

    /// <summary>From now on the exit lets the story through once, at the latest when somebody gives up.</summary>
    internal int BeginWait()
    {
        hasGoneOn = false;
        return ++waits;
    }

    internal void GiveUp(int wait)
    {
        if (wait != waits || hasGoneOn || Node.Dropped) return;
        Log.Warning($"{Node.Owner.Graph?.Name}:{Node.Plan.Line}: {Node.GetType().Name} takes too long; the story goes on");
        Fire();
    }

    internal override void Tie(NodePlan plan) => ties = plan.Flows.GetValueOrDefault(Id);
}

public abstract class ValueInput(string name, string? id) : Port(name, id)
{
    protected ValueTie? Source { get; private set; }

    public bool Connected => Source is not null;
    public abstract Type Type { get; }
    public abstract bool HasStored { get; }

    /// <summary>What kind of thing its text names, for whoever checks a graph.</summary>
    public Enum? Names { get; protected set; }

    internal override void Tie(NodePlan plan) => Source = plan.Sources.GetValueOrDefault(Id);
}

/// <summary>
/// A value that a node needs: what is tied to it, or else what the graph has stored. What is tied to it is asked once in
/// a turn of the node, however often the node looks: it may be a throw of the dice.
/// </summary>
public sealed class ValueInput<T>(string name, string? id) : ValueInput(name, id)
{
    private bool hasGaps;
    private T? read;
    private int readInTurn = -1;

    public T? Stored { get; private set; }
    internal T? Usual { get; init; }

    public T Value
    {
        get
        {
            bool isLate = Node.Owner is { Graph: null };
            if (isLate) Log.Warning($"{Node.GetType().Name} reads \"{Name}\" after its story has ended");
            if (Source is not { } source) return hasGaps ? (T)(object)Node.Owner.FillIn((string)(object)Stored!) : Stored!;
            if (!isLate && !(Node.HasTurn && readInTurn == Node.Turn)) (read, readInTurn) = (Node.Owner.Read<T>(source), Node.Turn);
            return read!;
        }
    }

    public ValueInput<T> Naming(Enum kind)
    {
        Names = kind;
        return this;
    }

    public override Type Type => typeof(T);
    public override bool HasStored => !EqualityComparer<T>.Default.Equals(Stored, default);

    internal override void Tie(NodePlan plan)
    {
        base.Tie(plan);
        Stored = plan.Values.TryGetValue(Id, out var value) ? (T?)value : Usual;
        hasGaps = Stored is string text && text.Contains('{');
    }

    public static implicit operator T(ValueInput<T> input) => input.Value;
}

public abstract class ValueOutput(string name, string? id) : Port(name, id)
{
    public abstract Type Type { get; }
    internal abstract object? Any { get; }
}

/// <summary>A value that a node gives; others ask whenever they need it.</summary>
public sealed class ValueOutput<T>(Func<T> get, string name, string? id) : ValueOutput(name, id)
{
    public T Value => get();
    public override Type Type => typeof(T);
    internal override object? Any => get();
}
