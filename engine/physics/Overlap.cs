namespace Hollowmere.Engine;

/// <summary>
/// Two colliders that touch. The solver only knows pairs that push each other, so triggers and unmoved bodies are
/// watched here: whoever moved or changed looks for its partners anew, the others keep theirs.
/// </summary>
internal sealed class Overlap
{
    private enum Stage { New, Lasting, Leaving, Over }

    private enum Event { Enter, Stay, Exit }

    private static readonly List<Overlap> All = [];
    private static readonly Stack<Overlap> Free = new();
    private static readonly List<Collider> Near = [];
    private static int round;

    private Collider one = null!;
    private Collider two = null!;
    private bool solid;
    private Stage stage;
    private int seen;

    /// <summary>Finds out whom a collider touches now.</summary>
    public static void Check(Collider collider)
    {
        round++;
        Physics.Search(collider.Bounds, Near);
        foreach (var other in Near)
        {
            if (!CanMeet(collider, other)) continue;
            // Always asked in the same direction, so that both sides get the same answer.
            if (collider.Id < other.Id ? !collider.Overlaps(other) : !other.Overlaps(collider)) continue;
            (Find(collider, other) ?? Begin(collider, other)).seen = round;
        }
        Near.Clear();
        foreach (var pair in collider.Partners) if (pair.seen != round) pair.stage = Stage.Leaving;
    }

    /// <summary>Tells everybody what this step has brought.</summary>
    public static void TellAll()
    {
        for (int i = 0; i < All.Count; i++)
        {
            var pair = All[i];
            if (pair.stage == Stage.New) pair.Tell(Event.Enter, pair.stage = Stage.Lasting);
            else if (pair.stage == Stage.Lasting) pair.Tell(Event.Stay, Stage.Lasting);
            else if (pair.stage == Stage.Leaving) pair.End();
        }
        Clean();
    }

    /// <summary>Lets everybody know at once that a collider is no longer there.</summary>
    public static void EndAll(Collider collider)
    {
        while (collider.Partners.Count > 0) collider.Partners[0].End();
    }

    public static void Reset()
    {
        foreach (var pair in All) pair.Cut();
        Clean();
    }

    private static bool CanMeet(Collider a, Collider b) =>
        !ReferenceEquals(a, b) && !ReferenceEquals(a.Body, b.Body) && Physics.Layers.Meet(a.Node.Layer, b.Node.Layer);

    private static Overlap? Find(Collider a, Collider b)
    {
        bool solid = !a.IsTrigger && !b.IsTrigger;
        foreach (var pair in a.Partners) if ((ReferenceEquals(pair.one, b) || ReferenceEquals(pair.two, b)) && pair.solid == solid) return pair;
        return null;
    }

    private static Overlap Begin(Collider a, Collider b)
    {
        if (!Free.TryPop(out var pair)) pair = new();
        (pair.one, pair.two, pair.solid, pair.stage) = (a, b, !a.IsTrigger && !b.IsTrigger, Stage.New);
        a.Partners.Add(pair);
        b.Partners.Add(pair);
        All.Add(pair);
        return pair;
    }

    private void End()
    {
        bool known = stage is Stage.Lasting or Stage.Leaving;
        Cut();
        if (known) Tell(Event.Exit, Stage.Over);
    }

    private void Cut()
    {
        stage = Stage.Over;
        one.Partners.Remove(this);
        two.Partners.Remove(this);
    }

    private static void Clean()
    {
        int to = 0;
        for (int i = 0; i < All.Count; i++)
        {
            if (All[i].stage != Stage.Over) { All[to++] = All[i]; continue; }
            (All[i].one, All[i].two) = (null!, null!);      // who is gone must not be held here
            Free.Push(All[i]);
        }
        All.RemoveRange(to, All.Count - to);
    }

    /// <summary>The second side is only told when the first has not ended the matter.</summary>
    private void Tell(Event what, Stage during)
    {
        Tell(one, two, what);
        if (stage == during) Tell(two, one, what);
    }

    private void Tell(Collider side, Collider other, Event what)
    {
        Tell(side.Node, other, what);
        if (side.Body is { } body && !ReferenceEquals(body.Node, side.Node)) Tell(body.Node, other, what);
    }

    private void Tell(Node node, Collider other, Event what)
    {
        foreach (var behaviour in node.Behaviours)
        {
            if (!node.Active) return;               // a listener may have switched it off
            if (!behaviour.Running) continue;
            try
            {
                if (solid) Tell(behaviour as ICollisionListener, other, what);
                else Tell(behaviour as ITriggerListener, other, what);
            }
            catch (Exception error) { Log.Exception(error, behaviour); }
        }
    }

    private static void Tell(ITriggerListener? listener, Collider other, Event what)
    {
        if (what == Event.Enter) listener?.OnTriggerEnter(other);
        else if (what == Event.Stay) listener?.OnTriggerStay(other);
        else listener?.OnTriggerExit(other);
    }

    private static void Tell(ICollisionListener? listener, Collider other, Event what)
    {
        if (what == Event.Enter) listener?.OnCollisionEnter(other);
        else if (what == Event.Stay) listener?.OnCollisionStay(other);
        else listener?.OnCollisionExit(other);
    }
}
