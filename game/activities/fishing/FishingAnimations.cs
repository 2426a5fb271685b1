using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Marks the keeper's throw: when it is over, the float lies on the water.</summary>
public sealed class FishingThrowingAnim : StateBehaviour
{
    public override void OnExit(Animator animator)
    {
        if (GUIElements.me.Alive()?.fishing is { IsDestroyed: false, is_shown: true } window) window.OnThrown();
    }
}

/// <summary>Marks what follows the fight: a fish held up, or a bare hook.</summary>
public sealed class EndOfAnimEvent : StateBehaviour
{
    public override void OnUpdate(Animator animator)
    {
        if (animator.Progress >= 1 && GUIElements.me.Alive()?.fishing is { IsDestroyed: false } window) window.taking_out_animation_finished = true;
    }
}
