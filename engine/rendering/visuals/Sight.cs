namespace Hollowmere.Engine;

/// <summary>
/// Finds out, once a frame after everything has moved, what each camera sees, and tells those who want to know.
/// It needs no window, so the game's rules about visible things hold in tests too.
/// </summary>
internal static class Sight
{
    private static readonly SightMap Map = new();
    private static readonly List<Visual> Appeared = [];
    private static List<Visual> seen = [], seenBefore = [];

    /// <summary>Those that moved or changed since the last look.</summary>
    public static readonly List<Visual> Changed = [];

    public static int Frame { get; private set; }

    static Sight() => FrameLoop.On(Moment.AfterLate, Look);

    public static void Place(Visual visual, in Rect bounds) => Map.Place(visual, bounds);

    /// <summary>What may reach into a rectangle.</summary>
    public static void Find(in Rect area, List<Visual> found) => Map.Find(area, found);

    public static void Remove(Visual visual) => Map.Remove(visual);

    private static void Look()
    {
        Frame++;
        foreach (var visual in Changed) if (visual.Running) visual.Refresh();
        Changed.Clear();
        (seen, seenBefore) = (seenBefore, seen);
        seen.Clear();
        foreach (var camera in Camera.InOrder) LookThrough(camera);
        Report();
    }

    private static void LookThrough(Camera camera)
    {
        var found = camera.Seen;
        found.Clear();
        Map.Find(camera.Sight, found.Candidates);
        if (camera.Depths is { } depths) KeepBetween(found.Candidates, camera.Node.Depth + depths.Near, camera.Node.Depth + depths.Far);
        foreach (var visual in found.Candidates)
        {
            if (!camera.Shows(visual.Node.Layer)) continue;
            found.Add(visual);
            if (visual.SeenInFrame == Frame) continue;
            if (visual.SeenInFrame != Frame - 1) Appeared.Add(visual);
            visual.SeenInFrame = Frame;
            seen.Add(visual);
        }
        found.Sort();
    }

    private static void KeepBetween(List<Visual> visuals, float near, float far)
    {
        int kept = 0;
        for (int i = 0; i < visuals.Count; i++) if (visuals[i].Node.Depth >= near && visuals[i].Node.Depth <= far) visuals[kept++] = visuals[i];
        visuals.RemoveRange(kept, visuals.Count - kept);
    }

    private static void Report()
    {
        foreach (var visual in seenBefore) if (visual.SeenInFrame != Frame) Tell(visual, static b => ((IWatchSight)b).OnSeen(false));
        foreach (var visual in Appeared) Tell(visual, static b => ((IWatchSight)b).OnSeen(true));
        Appeared.Clear();
    }

    private static void Tell(Visual visual, Action<Behaviour> what)
    {
        if (visual.IsDestroyed) return;
        foreach (var behaviour in visual.Node.Behaviours) if (behaviour is IWatchSight) Guard.Run(behaviour, what);
    }
}
