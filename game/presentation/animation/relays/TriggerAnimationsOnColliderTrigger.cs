/*
 * Sets one animator trigger when the player enters an area and another when he leaves. Both
 * collider callbacks go through Notice, which acts only when _is_player_inside changes.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Sets triggers of an animator when the player comes into an area and when he leaves it.</summary>
public sealed class TriggerAnimationsOnColliderTrigger : Behaviour, ITriggerListener
{
    public sealed class TriggerAnimationDefinition
    {
        public string trigger = "";

        public void TrySetTrigger(Animator animator)
        {
            // An empty name means that this side has no trigger.
            if (trigger != "") animator.SetTrigger(trigger);
        }

        public void TryResetTrigger(Animator animator)
        {
            if (trigger != "") animator.ResetTrigger(trigger);
        }
    }

    [Content] private Animator? _animator;
    [Content] private TriggerAnimationDefinition _on_enter = new();
    [Content] private TriggerAnimationDefinition _on_exit = new();

    private bool _is_player_inside;

    public bool IsAnimatorSet()
    {
        if (_animator != null) return true;
        Log.Error("Animator not set!");
        return false;
    }

    void ITriggerListener.OnTriggerEnter(Collider other) => Notice(other, inside: true);

    void ITriggerListener.OnTriggerExit(Collider other) => Notice(other, inside: false);

    private void Notice(Collider other, bool inside)
    {
        // Repeated reports of the same state are dropped, so a second collider of the player
        // entering does not set the trigger again.
        if (!IsAnimatorSet() || inside == _is_player_inside || other.Node.GetAbove<WorldGameObject>() is not { is_player: true }) return;
        // The opposite trigger is reset as well, so one still waiting from a quick step in and out
        // can't fire afterwards.
        _is_player_inside = inside;
        (inside ? _on_enter : _on_exit).TrySetTrigger(_animator!);
        (inside ? _on_exit : _on_enter).TryResetTrigger(_animator!);
    }
}
