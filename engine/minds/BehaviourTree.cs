namespace Hollowmere.Engine;

/// <summary>
/// How somebody decides what to do, written in content: <c>tree: { root: !Selector { steps: [...] } }</c>. Each copy of a
/// template thinks for itself. The tree begins again as soon as it has come to an end.
/// </summary>
public sealed class BehaviourTree
{
    public Thought? Root;

    /// <summary>Whose tree it is.</summary>
    [Runtime] public Node Owner = null!;

    /// <summary>What its thoughts can read by name (<see cref="Thought.Bound"/>).</summary>
    [Runtime] public readonly Dictionary<string, object> Memory = [];

    public void Tick() => Root?.Think(this);

    public void Stop() => Root?.Stop();
}
