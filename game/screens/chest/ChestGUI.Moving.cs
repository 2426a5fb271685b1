/*
 * Carries items between the pockets and the chest, singly, by stack or all at once. Selection
 * finds the item, GetMaxMoveCount says how many can go, and Transfer moves them; redrawing comes
 * only after that. The longer MoveItem checks neither room nor whether the chest wants the item,
 * so its callers ask GetMaxMoveCount first. MoveMany asks it again for every stack, because each
 * transfer changes the room that is left.
 */
namespace Hollowmere;

public sealed partial class ChestGUI
{
    /// <summary>What is there of the item's kind and has room on the other side.</summary>
    public int GetMaxMoveCount(Item item, bool to_chest, Item? from_bag = null, bool count_in_bags = false)
    {
        if (to_chest && !IsWanted(item)) return 0;
        var (source, target) = Sides(to_chest);
        // Counts the kind, not the selected stack: stacks of 10 and 5 with room for 12 give 12.
        // With a bag chosen only the bag's content is counted.
        var there = from_bag is not null ? from_bag.GetTotalCount(item.id, count_in_bags) : source.GetTotalCount(item.id, MultiInventory.DestinationType.OnlyFirst, count_in_bags);
        return Math.Min(there, target.CanAddCount(item.id, true));
    }

    public void MoveItem(int count)
    {
        if (Selection() is not { } chosen) return;
        if (GetMaxMoveCount(chosen.Item, chosen.ToChest, chosen.Bag) > 0) MoveItem(chosen.Item, count, chosen.ToChest, chosen.Bag);
        else TellWhyNot(chosen.Item, chosen.ToChest);
    }

    public void MoveItem(Item? item, int count, bool to_chest, Item? from_bag = null, bool after_item_count_gui = false, bool require_selected_stack = false)
    {
        if (item is null || item.IsEmpty() || count <= 0) return;
        var panel = to_chest ? player_panel : chest_panel;
        // Read before the transfer, which may empty the selected stack. It decides below whether
        // the tooltip has to be redrawn.
        var stack = panel.selected_item?.value ?? 0;
        var is_bag = item.is_bag;
        // The bag's cell has to be looked up while the bag still lies on its old side.
        var focus = is_bag ? IndexAfterMove(item, to_chest) : -1;
        if (!Transfer(item, count, to_chest, from_bag, require_selected_stack)) return;
        Sounds.PlaySound("item_put");
        if (is_bag)
        {
            // A bag needs both panels drawn anew, and the steps for ordinary items below are left
            // out.
            FullRedrawPanels(focus);
            return;
        }
        if (!to_chest) MainGame.me.player.TryEquipPickupedDrop(item, false);
        player_panel.Redraw();
        chest_panel.Redraw();
        GrayUnwanted();
        if (count >= stack) TooltipsManager.Redraw();
        panel.UpdateSelection(after_item_count_gui);
        UpdateTradeButtons();
        UpdateButtonTips();
    }

    /// <summary>Everything in the chest that the pockets have room for.</summary>
    public void TakeAll() => MoveMany(to_chest: false, static _ => true);

    /// <summary>What lies in the chest already gets company.</summary>
    public void PutAlike() => MoveMany(to_chest: true, item => _chest_inventory.GetTotalCount(item.id, MultiInventory.DestinationType.OnlyFirst, false) > 0);

    private void OnItemSelect()
    {
        if (Selection() is not { } chosen) return;
        var (item, to_chest, bag) = chosen;
        var movable = GetMaxMoveCount(item, to_chest, bag);
        // Item, side and bag are held fixed here, so a count that is given later still applies to
        // what was chosen, whatever is selected by then.
        if (movable > 0) ItemMoves.Choose(this, item, movable, (count, asked) => MoveItem(item, count, to_chest, bag, asked), InventoryPanelGUI.last!.selected_item_gui);
        else TellWhyNot(item, to_chest);
    }

    /// <summary>As in a shop.</summary>
    private void GrayUnwanted() => player_panel.FilterItems((item, _) =>
        item is null || item.IsEmpty() || IsWanted(item) ? InventoryWidget.ItemFilterResult.Active : InventoryWidget.ItemFilterResult.Inactive);

    /// <summary>
    /// Only a barman is choosy; any other chest, or none, wants everything. An item without a
    /// definition is refused by him.
    /// </summary>
    private bool IsWanted(Item item) => _chest_obj is not { obj_def.is_barman: true } || item.definition is { can_insert_into_barmen: true };

    /// <summary>What the player is on, unless it lies in a store that this window only shows.</summary>
    private (Item Item, bool ToChest, Item? Bag)? Selection()
    {
        if (InventoryPanelGUI.last is not { selection_is_at_hand: true, selected_item_is_empty: false } panel) return null;
        if (panel != player_panel && panel != chest_panel) return null;
        return (panel.selected_item!, panel == player_panel, panel.selected_bag);
    }

    private (MultiInventory Source, MultiInventory Target) Sides(bool to_chest) => to_chest ? (_player_inventory, _chest_inventory) : (_chest_inventory, _player_inventory);

    /// <summary>The chosen bag gives first, then the pockets.</summary>
    private bool Transfer(Item item, int count, bool to_chest, Item? from_bag, bool whole_stack)
    {
        var (source, target) = Sides(to_chest);
        var moved = false;
        if (from_bag is not null)
        {
            var there = Math.Min(count, from_bag.GetItemsCount(item.id, false));
            // With 5 asked and 3 in the bag, the bag gives 3 and count drops to 2 for the pockets
            // below. If the bag's move fails, count stays 5 and the pockets are asked for all of
            // it.
            if (there > 0 && new MultiInventory(new Inventory(from_bag)).MoveItemTo(target, item, there, true, true, whole_stack)) (count, moved) = (count - there, true);
            // A whole stack comes from one place, so the pockets do not fill up what the bag
            // lacked.
            if (whole_stack) return moved;
        }
        // Once the bag has given something the result is true, even if the pockets add nothing,
        // and the caller redraws.
        return (count > 0 && source.MoveItemTo(target, item, count, true, true, whole_stack)) || moved;
    }

    private void MoveMany(bool to_chest, Predicate<Item> wanted)
    {
        var (moved, left) = (false, false);
        // Walks over a copy, because Transfer changes the list. Only the source's first inventory
        // is emptied, not the others that belong to it.
        foreach (var item in Sides(to_chest).Source.all[0].data.inventory.ToArray())
        {
            // Unwanted items are skipped before left is touched, so they never lead to the message
            // that the chest is full.
            if (item.IsEmpty() || !wanted(item) || (to_chest && !IsWanted(item))) continue;
            var count = Math.Min(item.value, GetMaxMoveCount(item, to_chest));
            // Without room count is 0: nothing is transferred, but left is set below, and the loop
            // goes on, since another kind may still fit.
            moved |= count > 0 && Transfer(item, count, to_chest, null, whole_stack: count == item.value);
            left |= count < item.value;
        }
        if (moved)
        {
            Sounds.PlaySound("item_put");
            FullRedrawPanels();
            TooltipsManager.Redraw();
        }
        UpdateButtonTips();
        // Must follow UpdateButtonTips, which prints to the same tips and would replace the
        // refusal.
        if (left) TellWhyNot(null, to_chest);
    }

    private int IndexAfterMove(Item bag, bool to_chest)
    {
        // Without a gamepad or a focused cell there is no index to keep, and -1 says so.
        if (!for_gamepad || _last_selected_panel?.GetItemCellGuiForItem(_last_selected_panel.selected_item)?.gamepad_item is not { } cell) return -1;
        var index = gamepad_controller!.GetFocusedItemIndex(cell);
        // A bag that goes to the pockets moves the index on by its size: index 7 and a bag of 5
        // give 12. Towards the chest the index stays.
        return index == -1 || to_chest ? index : index + bag.inventory_size;
    }
}
