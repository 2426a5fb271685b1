using Hollowmere.Engine;

namespace Hollowmere;

// Moments in which an animation leads the player: he gives a body to the river.
public sealed partial class PlayerComponent
{
    /// <summary>The load may have been a worker, who is then gone for good.</summary>
    public void ThrowBodyInRiver(out bool thrown_worker)
    {
        var character = wgo.components.character;
        thrown_worker = character.GetOverheadItem()?.definition is { type: ItemDefinition.ItemType.ZombieWorker };
        character.SetOverheadItem(null);
        character.control_enabled = false;
        character.SetAnimationState(CharAnimState.ThrowBody);
    }

    // Seam: called by the animation when the body leaves his hands; it then flies into the water.
    public void ProcessDropOfThrowingBody()
    {
    }

    public void OnThrowBodyAnimationFinished()
    {
        wgo.components.character.SetAnimationState(CharAnimState.Idle);
        wgo.components.character.control_enabled = true;
    }
}
