/*
 * Passes entering and leaving an animation state on to each StateAnimationListener on the
 * animator's node and on its parents up to the root, nearest node first. With no listener on that
 * way, nothing happens.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Marks the state whose end somebody waits for (<see cref="StateAnimationListener"/>).</summary>
public sealed class OnMimicAnimState : StateBehaviour
{
    public override void OnEnter(Animator animator) => Tell(animator, static listener => listener.OnEnteredState());

    public override void OnExit(Animator animator) => Tell(animator, static listener => listener.OnExitedState());

    private static void Tell(Animator animator, Action<StateAnimationListener> what)
    {
        for (var node = animator.Node; node is not null; node = node.Parent)
            foreach (var behaviour in node.Behaviours) if (behaviour is StateAnimationListener listener && listener != null) what(listener);
    }
}
