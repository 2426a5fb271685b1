/*
 * Begins the row's craft or lets it wait when the row is pressed. OnCraftPressed first asks
 * IsInTheWay whether other work blocks the station, and if so offers to cancel that. Stations that
 * can queue then go through CraftOneAndQueueOthers, others straight to contract.OnCraft with the
 * whole amount.
 */
using Hollowmere.Engine;

namespace Hollowmere;

public sealed partial class CraftItemGUI
{
    /// <summary>The station takes orders while it works.</summary>
    private bool can_queue => station?.obj_def is { can_insert_zombie: true } && craft_window is { custom_craft_interface: null } && current_craft?.CanEnqueue() == true;

    /// <summary>It would not begin at once.</summary>
    private bool has_to_wait => can_queue && !(CanCraft() && station!.components.craft.has_nothing_to_do);

    /// <summary>Makes the current craft, or lets it wait for its turn.</summary>
    public void OnCraftPressed()
    {
        if (current_craft is not { } craft) return;
        Sounds.OnGUIClick();
        last_item_pressed = this;
        // Taken before anything is used up, because the amount is reset further down by this
        // answer.
        var can = CanCraft();
        Log.Info($"OnCraftPressed, custom_ui={craft_window?.custom_craft_interface}, can_craft={can}, n={_amount}, _multiquality_ids={string.Join(',', _multiquality_ids)}");
        var component = station?.components.craft;
        if (component is not null && IsInTheWay(component, craft))
        {
            // The dialog is given this same method, so a renewed call goes through the checks from
            // the start.
            CraftGUI.NeedToCancelCraftsDialog(component, OnCraftPressed);
            return;
        }
        if (station?.obj_def is { can_insert_zombie: true } && component is not null && craft_window is { custom_craft_interface: null }) CraftOneAndQueueOthers(component, craft);
        else if (can) contract.OnCraft(craft, multiquality_ids: _multiquality_ids, amount: _amount);
        if (can || can_queue) _amount = 1;
        if (craft_window is { is_shown: true } window) window.Redraw();
        SnorvInput.ClearKeyDown(GameKey.Select);
        MainGame.me.player_char?.RedrawCurrentInteractiveHint();
    }

    private static bool IsInTheWay(CraftComponent component, CraftDefinition craft)
    {
        var is_free = component.IsCraftQueueEmpty();
        if (is_free && !component.is_crafting) return false;
        // The new craft, the running one and the first in the queue must all be able to wait; that
        // first one speaks for the rest. is_free has to be tested before index 0 is read, since
        // the queue may be empty.
        var can_all_wait = component.wgo.obj_def is { can_insert_zombie: true } && craft.CanEnqueue() && (!component.is_crafting || component.current_craft!.CanEnqueue()) && (is_free || component.craft_queue[0].craft!.CanEnqueue());
        return !can_all_wait;
    }

    private void CraftOneAndQueueOthers(CraftComponent component, CraftDefinition craft)
    {
        var to_queue = _amount;
        // One piece begins at once if the station is idle: of 5, 4 are queued. At a busy station,
        // or when OnCraft returns false, all 5 go on to the queue.
        if (CanCraft(1) && component.IsCraftQueueEmpty() && !component.is_crafting && contract.OnCraft(craft, multiquality_ids: _multiquality_ids)) to_queue--;
        if (to_queue <= 0) return;
        if (craft.CanEnqueue()) component.EnqueueCraft(craft, _multiquality_ids, to_queue);
        else GUIElements.me.dialog.OpenOK(NQL.L("not_enough_resources", component.ListMissing(craft, FindStores(), _multiquality_ids)), CraftGUI.RestoreFocusAfterDialogWindow);
    }
}
