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
        // A callback may bury more; those are taken in the same walk.
        for (int i = 0; i < Waiting.Count; i++)
        {
            var (thing, due) = Waiting[i];
            if (due > Time.Now) continue;
            Waiting.RemoveAt(i--);
            if (thing is Node node) Remove(node);
            else if (thing is Behaviour behaviour) Remove(behaviour);
        }
    }

    public static void Remove(Node node)
    {
        if (node.IsDestroyed) return;
        End(node);
        node.Leave();
    }

    private static void Remove(Behaviour behaviour)
    {
        if (behaviour.IsDestroyed) return;
        behaviour.End();
        behaviour.Node.Detach(behaviour);
    }

    private static void End(Node node)
    {
        foreach (var behaviour in node.Behaviours) behaviour.End();
        for (int i = 0; i < node.ChildCount; i++) End(node.Child(i));
        node.IsDestroyed = true;
    }

    public static void Clear() => Waiting.Clear();
}
