using Hollowmere.Engine;

namespace Hollowmere;

// Small handles on the object's animations for scripts and for the animations themselves.
public partial class WorldGameObject
{
    public const string OUT_ANY_CUSTOM_LOOP = "any_custom_loop_out";

    public void TriggerSmartAnimation(string? smart_anim_trigger)
    {
        if (string.IsNullOrEmpty(smart_anim_trigger)) return;
        if (Node.GetBelow<SmartAnimationController>() is { } controller) controller.TriggerAimation(smart_anim_trigger);
        else Log.Error($"Can't trigger animation {smart_anim_trigger} because SmartAnimationController is not found: {this}");
    }

    /// <summary>Tells when the animation has played; after the given seconds at the latest, should it never begin.</summary>
    public void TriggerSmartAnimation(string smart_anim_trigger, Action on_done, float workaround_time)
    {
        TriggerSmartAnimation(smart_anim_trigger);
        NQTimer.AddTimer(workaround_time, () => on_done());
    }

    public void ResetAnimator() => components.animator.SetTrigger("reset");

    public void AnimatorExitAnyCustomLoop()
    {
        components.animator.SetTrigger(OUT_ANY_CUSTOM_LOOP);
        NQTimer.AddTimer(0, () =>
        {
            if (this != null) components.animator.ResetTrigger(OUT_ANY_CUSTOM_LOOP);
        });
    }

    /// <summary>Called by the animation at the moment at which the tool strikes.</summary>
    public void AnimationEventAction()
    {
        if (components.tool.enabled) components.tool.AnimationEventAction();
    }

    public void FailAnimationEventAction()
    {
        if (components.tool.enabled) components.tool.FailAnimationEventAction();
    }
}
