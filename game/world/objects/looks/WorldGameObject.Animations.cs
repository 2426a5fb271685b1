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

    /// <summary>Tells when the animation is over, or after some seconds if it never comes.</summary>
    public void TriggerSmartAnimation(string smart_anim_trigger, Action? on_anim_finished, float workaround_time)
    {
        if (Get<StateAnimationListener>() is not null) Log.Error($"WGO already has a StateAnimationListener, anim \"{smart_anim_trigger}\" for object \"{Node.Name}\"");
        var listener = Node.Add<StateAnimationListener>();
        listener.on_exit = on_anim_finished;
        listener.AddWorkaroundTimer(workaround_time, $"Forcing workaround anim \"{smart_anim_trigger}\" for object \"{Node.Name}\"");
        TriggerSmartAnimation(smart_anim_trigger);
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
