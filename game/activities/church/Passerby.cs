using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>One of many who have no name: everybody who comes looks like the next of the list.</summary>
public sealed class Passerby : Behaviour
{
    private static int _next;

    public List<StateMachine> looks = [];

    protected override void OnWake()
    {
        if (looks.Count > 0 && Node.GetBelow<Animator>() is { } animator) animator.Machine = looks[_next++ % looks.Count];
    }
}
