namespace Hollowmere.Engine;

/// <summary>
/// Work that takes longer than a frame may, such as a path search: it runs on another thread, and what it has found is
/// taken over in a frame before the updates, in the order of asking. The work itself must not touch nodes or behaviours.
/// </summary>
public static class Background
{
    private static readonly Queue<(Task Work, Action Done)> Running = new();

    /// <summary>A failure is logged and nothing is handed back.</summary>
    public static void Run<T>(Func<T> work, Action<T> done)
    {
        var task = Task.Run(work);
        Running.Enqueue((task, () => done(task.GetAwaiter().GetResult())));
    }

    /// <summary>Stands still until all work is done; the next frame hands it back.</summary>
    public static void Wait()
    {
        foreach (var (work, _) in Running) ((IAsyncResult)work).AsyncWaitHandle.WaitOne();
    }

    internal static void HandBack()
    {
        for (int left = Running.Count; left > 0 && Running.Peek().Work.IsCompleted; left--)
        {
            try { Running.Dequeue().Done(); }
            catch (Exception error) { Log.Exception(error, "work in the background"); }
        }
    }

    /// <summary>Whoever asked is gone; the work may end unheard.</summary>
    internal static void Reset() => Running.Clear();
}
