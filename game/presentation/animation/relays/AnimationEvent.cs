/*
 * Gives an animation five separate lists of calls to set off, one for each OnEvent method. Run
 * goes through the chosen list in order and hands each call this node; an empty list does nothing.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Lets an animation call whatever its template lists.</summary>
public sealed class AnimationEvent : Behaviour
{
    public List<Call> on_event = [];
    public List<Call> on_event2 = [];
    public List<Call> on_event3 = [];
    public List<Call> on_event4 = [];
    public List<Call> on_event5 = [];

    public void OnEvent() => Run(on_event);
    public void OnEvent2() => Run(on_event2);
    public void OnEvent3() => Run(on_event3);
    public void OnEvent4() => Run(on_event4);
    public void OnEvent5() => Run(on_event5);

    private void Run(List<Call> calls)
    {
        foreach (var call in calls) call.Run(Node);
    }
}
