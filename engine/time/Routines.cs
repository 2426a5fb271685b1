/*
 * Keeps the running routines in one list and moves each on when its wait is over. Start takes the
 * first step at once and lists only a routine that is still unfinished; Step then serves all waits
 * but the end-of-frame ones, which EndOfFrame serves later in the frame. Stopping only sets Done,
 * and the entry stays until EndOfFrame disposes its steps and removes it, so routines may be
 * stopped during a walk.
 */
namespace Hollowmere.Engine;

/// <summary>A running routine: ask whether it is done, or stop it.</summary>
public sealed class Routine
{
    internal IEnumerator<Wait> Steps = null!;
    internal Behaviour Owner = null!;
    internal double Due;
    /// <summary>
    /// -1 means no step yet, which lets the first one through without asking IsDue.
    /// </summary>
    internal int Advanced = -1;         // the frame of its last step
    internal bool Closed;               // its "finally" has run

    public bool Done { get; internal set; }

    public void Stop() => Done = true;
}

/// <summary>Routines take their first steps at once and go on, frame by frame, between updates and late updates.</summary>
internal static class Routines
{
    private static readonly List<Routine> Running = [];

    public static Routine Start(IEnumerator<Wait> steps, Behaviour owner)
    {
        var routine = new Routine { Steps = steps, Owner = owner };
        if (!owner.Node.Active)
        {
            Log.Error($"{owner}: a routine cannot start on a switched-off node.");
            routine.Done = true;
            return routine;
        }
        Advance(routine);
        if (routine.Done) return routine;
        Running.Add(routine);
        owner.RoutineCount++;
        return routine;
    }

    public static void StopAll(Behaviour owner)
    {
        if (owner.RoutineCount == 0) return;
        foreach (var routine in Running) if (ReferenceEquals(routine.Owner, owner)) routine.Done = true;
    }

    public static void Step() => Walk(endOfFrame: false);

    public static void EndOfFrame()
    {
        Walk(endOfFrame: true);
        // Counts by index because a "finally" run by Close may start a routine and so lengthen the
        // list.
        for (int i = 0; i < Running.Count; i++) if (Running[i].Done) Close(Running[i]);
        Running.RemoveAll(static routine => routine.Closed);
    }

    public static void Reset()
    {
        for (int i = 0; i < Running.Count; i++) Close(Running[i]);
        Running.Clear();
    }

    /// <summary>One that was stopped half way still does what stands in its "finally".</summary>
    private static void Close(Routine routine)
    {
        if (routine.Closed) return;
        (routine.Done, routine.Closed) = (true, true);
        routine.Owner.RoutineCount--;
        try { routine.Steps.Dispose(); }
        catch (Exception error) { Log.Exception(error, routine.Owner); }
    }

    private static void Walk(bool endOfFrame)
    {
        int count = Running.Count;          // those started meanwhile have had their first step
        // The second bound ends the walk if a step calls Reset, which empties the list.
        for (int i = 0; i < count && i < Running.Count; i++)
        {
            var routine = Running[i];
            if (!routine.Done && (routine.Steps.Current.Kind == Wait.Kinds.EndOfFrame) == endOfFrame) Advance(routine);
        }
    }

    private static bool IsDue(Routine routine)
    {
        var wait = routine.Steps.Current;
        // Without this, a routine started in an update would take its second step in the same
        // frame's walk. End-of-frame waits are exempt, as they may end in the frame they began.
        if (wait.Kind != Wait.Kinds.EndOfFrame && routine.Advanced == Time.Frame) return false;
        return wait.Kind switch
        {
            Wait.Kinds.GameTime => Time.Now >= routine.Due,
            Wait.Kinds.RealTime => Time.UnscaledNow >= routine.Due,
            Wait.Kinds.Condition => ((Func<bool>)wait.What!)(),
            Wait.Kinds.Routine => ((Routine)wait.What!).Done,
            _ => true,
        };
    }

    private static void Advance(Routine routine)
    {
        try
        {
            // Inside the try, so that a condition that throws ends its routine and not the whole
            // walk.
            if (routine.Advanced >= 0 && !IsDue(routine)) return;
            routine.Advanced = Time.Frame;
            if (!routine.Steps.MoveNext()) { routine.Done = true; return; }
            var wait = routine.Steps.Current;
            // Counts from this step: Seconds(2) taken at 10 is due at 12, and goes on in the first
            // walk at or after that.
            routine.Due = wait.Duration + (wait.Kind == Wait.Kinds.RealTime ? Time.UnscaledNow : Time.Now);
        }
        catch (Exception error)
        {
            Log.Exception(error, routine.Owner);
            routine.Done = true;
        }
    }
}
