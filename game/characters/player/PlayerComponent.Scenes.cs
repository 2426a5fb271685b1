using System.Numerics;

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

    /// <summary>The body leaves his hands and goes the way of all that is given to the river. It hurts nobody.</summary>
    public void ProcessDropOfThrowingBody()
    {
        var body = ProjectileObject.Create("body_in_water", MainGame.me.world_root, wgo.pos + new Vector2(-SnorvConsts.GRID_SIZE, 0), Direction.Down.ToVec(), wgo, null);
        body?.pop?.attack_collider?.Node.SetActive(false);
    }

    public void OnThrowBodyAnimationFinished()
    {
        wgo.components.character.SetAnimationState(CharAnimState.Idle);
        wgo.components.character.control_enabled = !Borrowed.is_control_taken;          // a scene may have begun meanwhile
    }
}
