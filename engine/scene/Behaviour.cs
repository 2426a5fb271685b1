namespace Hollowmere.Engine;

/// <summary>
/// A piece of a node's life. Override what you need; what is not overridden costs nothing.
/// Order of a life: OnWake (once, when the node is first active), OnEnable, OnStart (once, before the first update),
/// then OnFixedUpdate, OnUpdate and OnLateUpdate each frame while the node is active and the behaviour enabled,
/// OnDisable whenever that ends, OnDestroy (only for one that has woken).
/// </summary>
public abstract class Behaviour : EngineObject
{
    private bool enabled = true;
    private bool awake;
    private bool started;
    private bool ending;

    /// <summary>Known once it belongs to a node.</summary>
    internal BehaviourKind Kind = null!;
    internal UpdateSlots Slots;
    internal int RoutineCount;

    public Node Node { get; internal set; } = null!;

    /// <summary>Enabled, on an active node, between OnEnable and OnDisable.</summary>
    public bool Running { get; private set; }

    [Content]
    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value) return;
            enabled = value;
            if (Node is not null) RefreshRunning();
        }
    }

    protected internal virtual void OnWake() { }
    protected internal virtual void OnEnable() { }
    protected internal virtual void OnStart() { }
    protected internal virtual void OnFixedUpdate() { }
    protected internal virtual void OnUpdate() { }
    protected internal virtual void OnLateUpdate() { }
    protected internal virtual void OnDisable() { }
    protected internal virtual void OnDestroy() { }

    /// <summary>The node or one above it moved since its world place was last read, or the node changed its layer. Comes in any phase: note it, act later.</summary>
    protected internal virtual void OnMoved() { }

    public T? Get<T>() where T : class => Node.Get<T>();

    /// <summary>Removes just this behaviour at the end of the frame.</summary>
    public void Destroy(float delay = 0) => Graveyard.Bury(this, delay);

    /// <summary>Runs a routine that can wait (see <see cref="Wait"/>). It ends with this behaviour, and when the node is switched off.</summary>
    public Routine StartRoutine(IEnumerator<Wait> steps) => Routines.Start(steps, this);

    public void StopRoutines() => Routines.StopAll(this);

    public override string ToString() => $"{GetType().Name} of {(Node is null ? "no node" : Node.Path)}";

    internal void WakeIfActive()
    {
        if (awake || ending || !Node.Active) return;
        awake = true;
        if (Kind.Watches(Hook.Wake)) Guard.Run(this, static b => b.OnWake());
    }

    /// <summary>Brings Running in line with the node and the own switch, with the callback that belongs to the change.</summary>
    internal void RefreshRunning()
    {
        bool should = enabled && awake && !ending && Node.Active;
        if (should == Running) return;
        Running = should;
        if (should)
        {
            if (Kind.Watches(Hook.Start | Hook.FixedUpdate | Hook.Update | Hook.LateUpdate)) FrameLoop.Join(this);
            if (Kind.Watches(Hook.Enable)) Guard.Run(this, static b => b.OnEnable());
        }
        else
        {
            FrameLoop.Leave(this);
            if (Kind.Watches(Hook.Disable)) Guard.Run(this, static b => b.OnDisable());
        }
    }

    internal void StartOnce()
    {
        if (started || !Running) return;
        started = true;
        if (Kind.Watches(Hook.Start)) Guard.Run(this, static b => b.OnStart());
    }

    internal void End()
    {
        if (ending) return;
        ending = true;
        RefreshRunning();
        Routines.StopAll(this);
        if (awake && Kind.Watches(Hook.Destroy)) Guard.Run(this, static b => b.OnDestroy());
        IsDestroyed = true;
    }
}
