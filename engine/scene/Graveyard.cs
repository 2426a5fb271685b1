namespace Hollowmere.Engine;

/// <summary>What is to be destroyed waits here until the frame ends, so whoever still needs it this frame finds it whole.</summary>
internal static class Graveyard
{
    private static readonly List<(EngineObject Thing, double Due)> Waiting = [];

    public static void Bury(EngineObject thing, float delay)
    {
        if (!thing.IsDestroyed) Waiting.Add((thing, delay > 0 ? Time.Now + delay : double.MinValue));
    }

    public static void EndOfFrame()
    {
        int later = 0;
        // A callback may bury more; those are taken in the same walk.
        for (int i = 0; i < Waiting.Count; i++)
        {
            var (thing, due) = Waiting[i];
            if (due > Time.Now) Waiting[later++] = Waiting[i];
            else if (thing is Node node) Remove(node);
            else if (thing is Behaviour behaviour) Remove(behaviour);
        }
        Waiting.RemoveRange(later, Waiting.Count - later);
    }

    public static void Remove(Node node)
    {
        if (node.IsDestroyed) return;
        node.End();
        node.Leave();
    }

    private static void Remove(Behaviour behaviour)
    {
        if (behaviour.IsDestroyed) return;
        behaviour.End();
        behaviour.Node.Detach(behaviour);
    }

    public static void Clear() => Waiting.Clear();
}
