/*
 * Hands the object's updates, work and interactions on to its components. Each pass walks the same
 * array, from character to tool, and tests enabled when a component's turn comes, so one that is
 * switched off earlier in the pass is skipped. The three update passes also ask whether the
 * component wants that kind of update.
 */
using Hollowmere.Engine;

namespace Hollowmere;

// What happens to the object happens to its enabled components.
public sealed partial class ComponentsManager
{
    public void UpdateComponents(float delta_time)
    {
        // Pausing stops this pass only; the fixed and late passes make no such check.
        if (MainGame.paused) return;
        foreach (var component in _components) if (component.enabled && component.HasUpdate()) component.UpdateComponent(delta_time);
    }

    public void FixedUpdateComponents()
    {
        foreach (var component in _components) if (component.enabled && component.HasFixedUpdate()) component.FixedUpdateComponent(Time.FixedStep);
    }

    public void LateUpdateComponents()
    {
        foreach (var component in _components) if (component.enabled && component.HasLateUpdate()) component.LateUpdateComponent();
    }

    /// <summary>All of them are asked, even after one has said yes.</summary>
    public bool DoAction(WorldGameObject other_obj, float delta_time)
    {
        var done = false;
        // The compound assignment doesn't short-circuit, so a component's work is done whatever
        // the earlier ones returned.
        foreach (var component in _components) if (component.enabled) done |= component.DoAction(other_obj, delta_time, false);
        return done;
    }

    public void Interact(WorldGameObject other_obj, bool interaction_start, float delta_time)
    {
        foreach (var component in _components) if (component.enabled) component.Interact(other_obj, delta_time);
    }

    public void PrepareForInteraction(BaseCharacterComponent for_whom)
    {
        foreach (var component in _components) if (component.enabled) component.PrepareForInteraction(for_whom);
    }

    public void UnprepareForInteraction()
    {
        foreach (var component in _components) if (component.enabled) component.UnprepareForInteraction();
    }
}
