/*
 * Flow nodes that set animator parameters, play gestures and change the player's animation state.
 * RegisterPorts runs first and only declares ports; the lambda given to Enter or Do does the work
 * when the story reaches the node, and reads the inputs then. Where a node has a "WGO" output, the
 * local variable found is shared between that lambda and the output, which therefore gives the
 * object of the latest run, and null before the first.
 */
using Hollowmere;
using Hollowmere.Engine;
using AnimatorStates = Hollowmere.AnimatorStateOverrider.AnimatorStateOverriderAtom.AnimatorStates;

namespace Flowloom.Nodes;

/// <summary>Sets a number in every animation of the object that knows it.</summary>
public sealed class Flow_SetAnimatorParam : MyFlowNode
{
    /// <summary>A pose, or a thing in his hands: it goes back to 0 when the scene is over.</summary>
    public bool for_the_scene;

    protected override void RegisterPorts()
    {
        WorldGameObject? found = null;
        var (target, name) = (In<WorldGameObject>("WGO"), In<string>("Parameter name"));
        var (type, value) = (In<AnimatorStates>("Param type"), In<float>("Value"));
        var next = Exit();
        Out("WGO", () => found);
        Enter(() =>
        {
            found = WGOParamOrSelf(target);
            if (found == null) Log.Error("Flow_SetAnimatorParam, WGO is null");
            // Has to come before the change below, while the object is still as the scene found
            // it. Without a running script in cfs nothing is remembered.
            if (found != null && for_the_scene) cfs?.borrowed.RememberPose(found, name.Value ?? "");
            // One object may carry several animators; those without the parameter are passed over.
            if (found != null) foreach (var animator in found.Node.GetAllBelow<Animator>(true)) if (animator.Has(name.Value ?? "")) Set(animator, name, type, value);
            // Fires even when no object was found, so a missing person does not stop the story.
            next.Fire();
        });
    }

    private static void Set(Animator animator, string name, AnimatorStates type, float value)
    {
        switch (type)
        {
            case AnimatorStates.FLOAT: animator.SetFloat(name, value); break;
            // The fraction is cut off, not rounded: 2.9 sets 2.
            case AnimatorStates.INT: animator.SetInt(name, (int)value); break;
            // Any number other than 0 counts as true.
            case AnimatorStates.BOOL: animator.SetBool(name, !value.EqualsTo(0)); break;
        }
    }
}

/// <summary>Plays a gesture, and tells when it is over.</summary>
public sealed class Flow_TriggerAnimation : MyFlowNode
{
    private const float AT_MOST = 1;

    protected override void RegisterPorts()
    {
        WorldGameObject? found = null;
        var (target, anim) = (In<WorldGameObject>("WGO"), In<string>("Anim").Naming(Target.Gesture));
        var next = Exit();
        Out("WGO", () => found);
        var finished = Exit("Finished");
        Enter(() =>
        {
            found = WGOParamOrSelf(target);
            // With nobody to play the gesture it counts as finished at once, or a story waiting on
            // this exit would be held up.
            if (found == null) finished.Fire();
            else found.TriggerSmartAnimation(anim, finished.Fire, AT_MOST);
            next.Fire();
        });
    }
}

public sealed class Flow_ResetAnimator : MyFlowNode
{
    protected override void RegisterPorts()
    {
        WorldGameObject? found = null;
        var target = In<WorldGameObject>("WGO");
        Out("WGO", () => found);
        // When no object is found nothing is reset, and the output gives null.
        Do(() => (found = WGOParamOrSelf(target))?.ResetAnimator());
    }
}

public sealed class Flow_SetPlayerAnimatorState : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var state = In<int>("State");
        Do(() =>
        {
            var character = MainGame.me.player_char;
            // The hands are emptied before the new state is set, so the player does not enter it
            // with something overhead.
            character.DropOverheadItem(false);
            character.SetGlobalState(state);
        });
    }
}

public sealed class Flow_DisablePlayerAnimation : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var disable = In<bool>("disable");
        Do(() =>
        {
            var character = MainGame.me.player_char;
            // Only disabling drops what he carries; switching back to Idle leaves it alone.
            if (disable) character.DropOverheadItem(false);
            var state = disable ? CharAnimState.Disabled : CharAnimState.Idle;
            character.SetAnimationState(state);
            Log.Info($"Player anim state: {state}");
        });
    }
}
