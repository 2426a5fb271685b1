/*
 * Swaps the floating look when the item in hand changes: the old one goes, then one whose object
 * definition shares the item's id starts at the player and shifts along his anim_direction.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Shows a placeable item in hand as it would stand before the player.</summary>
public sealed class EngineCallbacks : SnorvEngineCallbacks
{
    public override void OnCurrentItemChanged(ItemDefinition? item, ItemDefinition? prev_item)
    {
        // Create also clears the old look, but is not reached when the new item is null, not
        // placeable or without an object definition.
        if (prev_item is { is_placable: true }) FloatingWorldGameObject.StopCurrentFloating();
        if (item is not { is_placable: true } || GameBalance.me.GetDataOrNull<ObjectDefinition>(item.id) is null || MainGame.me.player.Alive() is not { } player) return;
        var floating = FloatingWorldGameObject.Create(item.id, player.pos);
        floating.MoveByDir(player.components.character.anim_direction.ToVec());
    }
}
