namespace Hollowmere.Engine;

/// <summary>What graphs wait for. Waiting costs nothing until the time has come.</summary>
internal static class GraphClock
{
    private static readonly PriorityQueue<Pending, double> Waiting = new();
    private static readonly Queue<Pending> HeldUp = [];
    private static readonly List<(GraphOwner Owner, int Session, IEachFrame Node)> Watching = [];

    private static double heldFor;

    /// <summary>For how many seconds nobody could move though the stories went on.</summary>
    public static double StoodFor { get; private set; }

    static GraphClock() => FrameLoop.On(Moment.AfterUpdate, Step);

    /// <summary>The time of the game, without that in which the stories were held.</summary>
    private static double Now => Time.Now - heldFor;

    /// <summary>Something that a story waits for. A story that ends lets go of it, and it of the story.</summary>
    internal sealed class Pending(GraphOwner owner, Action work)
    {
        public GraphOwner? Owner = owner;
        public Action? Work = work;

        /// <summary>While this holds, the wait begins anew.</summary>
        public Func<bool>? GoesOn;
        public float Seconds;

        public void Drop() => (Owner, Work, GoesOn) = (null, null, null);
    }

    public static Pending After(GraphOwner owner, float seconds, Action work, Func<bool>? goesOn)
    {
        var pending = new Pending(owner, work) { Seconds = seconds, GoesOn = goesOn };
        Enqueue(pending);
        return pending;
    }

    /// <summary>What would have gone on while the stories were held does so afterwards, in the order in which it came.</summary>
    public static Pending AfterHold(GraphOwner owner, Action work)
    {
        var pending = new Pending(owner, work);
        HeldUp.Enqueue(pending);
        return pending;
    }

    public static void Watch(GraphOwner owner, IEachFrame node) => Watching.Add((owner, owner.Session, node));

    public static void Reset()
    {
        Waiting.Clear();
        HeldUp.Clear();
        Watching.Clear();
        (GraphOwner.AllRun, GraphOwner.HoldWhile, GraphOwner.StandsWhile) = (true, null, null);
        heldFor = StoodFor = 0;
    }

    /// <summary>What is asked for in a frame comes in a later one, however soon it is wanted.</summary>
    private static void Enqueue(Pending pending) => Waiting.Enqueue(pending, Math.Max(Now + pending.Seconds, Math.BitIncrement(Now)));

    private static void Step()
    {
        if (GraphOwner.AreHeld)
        {
            heldFor += Time.Delta;
            return;
        }
        if (GraphOwner.StandsWhile?.Invoke() == true) StoodFor += Time.Delta;
        while (TakeDue() is { } pending)
        {
            if (pending is not { Owner: { } owner, Work: { } work }) continue;
            if (owner.StillWaits(pending)) Enqueue(pending);
            else if (pending.Work is not null) owner.Finish(pending, work);
        }
        int watching = Watching.Count;
        for (int i = 0; i < watching; i++)
        {
            var (owner, session, node) = Watching[i];
            if (owner.IsIn(session)) owner.Guarded(node.EachFrame);
        }
        Watching.RemoveAll(static w => w.Owner.IsDestroyed || !w.Owner.IsRunning || w.Owner.Session != w.Session);
    }

    /// <summary>Nothing, once a step has begun to hold the stories itself.</summary>
    private static Pending? TakeDue()
    {
        if (GraphOwner.AreHeld) return null;
        if (HeldUp.TryDequeue(out var pending)) return pending;
        return Waiting.TryPeek(out _, out double time) && time <= Now ? Waiting.Dequeue() : null;
    }
}
