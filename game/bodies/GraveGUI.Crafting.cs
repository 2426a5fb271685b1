/*
 * Answers the craft window for work on a marker or fence: CanCraft weighs the needs against the
 * player's goods, and OnCraft has the grave start the work, then closes both windows.
 */
using Hollowmere.Engine;

namespace Hollowmere;

// The craft window asks here what can be done with a marker or a fence, and lets the grave do it.
public sealed partial class GraveGUI : CraftInterface
{
    public bool CanCraft(CraftDefinition? craft, List<string>? multiquality_ids = null, int amount = 1, List<Item>? override_needs = null) =>
        craft is not null and not ObjectCraftDefinition { enabled: false }
        && MainGame.me.player.GetMultiInventory(player_mi: MultiInventory.PlayerMultiInventory.DontChange).IsEnoughItems(craft.needs, MultiInventory.DestinationType.AllFromFirst);

    public bool OnCraft(CraftDefinition craft, Item? try_use_particular_item = null, List<string>? multiquality_ids = null, int amount = 1,
        List<Item>? override_needs = null, WorldGameObject? other_obj_override = null)
    {
        Log.Info($"Grave craft: {craft.id}");
        // The window may pass a temporary definition, so the balance craft with the same id is
        // run, with the needs that were shown. If it doesn't start, both windows stay open.
        if (_grave_wgo.Alive() is not { } grave || GameBalance.me.GetData<CraftDefinition>(craft.id) is not { } work
            || !grave.components.craft.CraftAsPlayer(work, override_needs: craft.needs, ignore_crafts_list: true)) return false;
        GUIElements.me.craft!.Hide(false);
        Hide(true);
        return true;
    }
}
