namespace Hollowmere.Engine;

/// <summary>All running tweens. They move once a frame, after the updates, and can be found by owner and name.</summary>
public static class Tweens
{
    private static readonly List<Motion> Running = [];
    private static int begun;

    static Tweens()
    {
        FrameLoop.On(Moment.AfterUpdate, Step);
        FrameLoop.On(Moment.AfterLate, ShowNew);
    }

    public static bool IsRunning(object owner, string? id = null)
    {
        foreach (var motion in Running) if (Fits(motion, owner, id)) return true;
        return false;
    }

    /// <summary>Stops an owner's tweens where they are; all of them, or those of one name.</summary>
    public static void Kill(object owner, string? id = null)
    {
        foreach (var motion in Running) if (Fits(motion, owner, id)) motion.Over = true;
    }

    /// <summary>Brings an owner's tweens to their ends at once.</summary>
    public static void Complete(object owner, string? id = null)
    {
        int count = Running.Count;                  // what the calls at their ends start runs on
        for (int i = 0; i < count && i < Running.Count; i++) if (Fits(Running[i], owner, id)) Complete(Running[i]);
    }

    internal static void Add(Motion motion) => Running.Add(motion);

    internal static void Complete(Motion motion) => Run(motion, static m => m.MoveTo(m.Length));

    internal static void Reset()
    {
        foreach (var motion in Running) motion.Over = true;
        Clean();
    }

    private static bool Fits(Motion motion, object owner, string? id) =>
        ReferenceEquals(motion.Owner, owner) && !motion.Over && !motion.Grouped && (id is null || motion.Id == id);

    private static void Step()
    {
        begun = Running.Count;
        for (int i = 0; i < begun; i++) Run(Running[i], static m => m.Advance(m.Unscaled ? Time.UnscaledDelta : Time.Delta));
        Clean();
    }

    /// <summary>What was started since must not flash in its old state before its first step. What that starts waits for the next frame.</summary>
    private static void ShowNew()
    {
        int count = Running.Count;
        for (; begun < count; begun++) Run(Running[begun], static m => m.Advance(0));
    }

    private static void Run(Motion motion, Action<Motion> step)
    {
        if (motion.Grouped || motion.Over) return;
        if (motion.OwnerIsGone) motion.Over = true;
        else
        {
            try { step(motion); }
            catch (Exception error)
            {
                Log.Exception(error, motion.Owner);
                motion.Over = true;
            }
        }
    }

    private static void Clean()
    {
        int to = 0, kept = 0;
        for (int i = 0; i < Running.Count; i++)
        {
            var motion = Running[i];
            if (motion.Grouped) continue;           // its group keeps it
            if (motion.Over) motion.Recycle();
            else Running[to++] = motion;
            if (i < begun) kept = to;
        }
        Running.RemoveRange(to, Running.Count - to);
        begun = kept;
    }
}
