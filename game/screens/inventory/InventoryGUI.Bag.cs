/*
 * Opens a bag from the pockets in a second panel and moves items between the two. OpenBag and
 * CloseBag set _current_open_bag and _inventory_state together, and only then does OnBagChanged
 * renew the filter and the hints, which read them. A press goes through MoveByPress, which asks
 * GetMaxMoveCount for the limit, lets ItemMoves choose a count and ends in MoveItemToBag. Limit
 * and move both get their source and target from Sides, so they concern the same inventories.
 */
using Hollowmere.Engine;

namespace Hollowmere;

// An opened bag lies beside the pockets. What it doesn't take is greyed, and a press moves things in or out.
public sealed partial class InventoryGUI
{
    private const float PAUSE_BETWEEN_BAGS = 0.01f;

    private MultiInventory _bag_inventory = new();
    private Item? _current_open_bag;

    public void OpenBag(Item? bag_item)
    {
        // Null, a thing that isn't a bag, or an empty stack closes whatever is open instead.
        if (bag_item is not { is_bag: true } || bag_item.IsEmpty())
        {
            CloseBag();
            return;
        }
        Log.Info($"#BAG# Opening Bag \"{bag_item.id}\"");
        (_current_open_bag, _inventory_state) = (bag_item, InventoryGUIState.BagIsOpen);
        _bag_inventory = new MultiInventory(new Inventory(bag_item, bag_item.id));
        buffs_and_perks?.SetActive(false);
        bag_panel.Open(_bag_inventory, 0, 1, custom_line_length: bag_item.definition!.bag_size_x);
        Sounds.PlaySound("bag_open");
        OnBagChanged();
    }

    public void CloseBag()
    {
        // Kept before the fields are cleared: the sound and the return of the focus need it. It is
        // null when UpdateBagInventoryWidget calls with no bag open, and then no sound is played.
        var bag = _current_open_bag;
        (_current_open_bag, _inventory_state) = (null, InventoryGUIState.Standart);
        bag_panel.Hide();
        buffs_and_perks?.SetActive(true);
        if (bag is not null) Sounds.PlaySound("bag_close");
        OnBagChanged();
        // Whoever was inside stands on the bag again.
        if (shows_focus && gamepad_controller is { focused_item: null } controller && _inventory_panel.GetItemCellGuiForItem(bag)?.gamepad_item is { } cell) controller.SetFocusedItem(cell);
    }

    public void UpdateBagInventoryWidget()
    {
        if (_current_open_bag is null) CloseBag();
        else bag_panel.Redraw();
    }

    public void UpdateFiltering()
    {
        if (_current_open_bag is null) _inventory_panel.FilterItems(static (_, _) => InventoryWidget.ItemFilterResult.Active);
        else _inventory_panel.FilterItems(FilterForBag);
    }

    /// <summary>
    /// Zero if no bag is open, if the source is the open bag itself, or if the item doesn't go into
    /// it. Otherwise the smaller of stock and room: with 12 in the source and room for 5 the result
    /// is 5.
    /// </summary>
    public int GetMaxMoveCount(Item item, bool to_bag, bool count_in_bags = false, Item? from_not_open_bag = null)
    {
        if (_current_open_bag is null || IsOpenBag(from_not_open_bag) || (to_bag && !item.CanBeInsertedInBag(_current_open_bag))) return 0;
        var (source, target) = Sides(to_bag, from_not_open_bag);
        return Math.Min(source.GetTotalCount(item.id, MultiInventory.DestinationType.OnlyFirst, count_in_bags), target.CanAddCount(item.id));
    }

    public void MoveItemToBag(Item? item, int count, bool from_bag, Item? from_not_open_bag = null)
    {
        if (_current_open_bag is null || item is null || item.IsEmpty()) return;
        var (source, target) = Sides(!from_bag, from_not_open_bag);
        if (!source.MoveItemTo(target, item, count, use_only_first_from_inventory: true, allow_bag: false)) return;
        Sounds.PlaySound("item_put");
        Redraw();
        (from_bag ? bag_panel : _inventory_panel).UpdateSelection(false);
    }

    private bool IsOpenBag(Item? bag) => bag is not null && ReferenceEquals(bag, _current_open_bag);

    private (MultiInventory Source, MultiInventory Target) Sides(bool to_bag, Item? from_not_open_bag)
    {
        // Taking out goes to _inventory, whatever from_not_open_bag says.
        if (!to_bag) return (_bag_inventory, _inventory);
        // A closed bag is wrapped alone, so that its own content is counted and moved, not a like
        // stack in the pockets.
        return (from_not_open_bag is null ? _inventory : new MultiInventory(new Inventory(from_not_open_bag)), _bag_inventory);
    }

    /// <summary>Pressing the open bag closes it, another one takes its place.</summary>
    private void SwitchBag(Item bag)
    {
        var open = _current_open_bag;
        if (open is null)
        {
            OpenBag(bag);
            return;
        }
        CloseBag();
        // The state is checked again when the timer fires, since the window may have closed or
        // another bag been opened meanwhile.
        if (!ReferenceEquals(open, bag)) NQTimer.AddTimer(PAUSE_BETWEEN_BAGS, () =>
        {
            if (is_shown && _current_open_bag is null) OpenBag(bag);
        });
    }

    private void OnItemPressedInBag()
    {
        if (bag_panel.selected_item is { } item) MoveByPress(item, to_bag: false);
    }

    private void MoveByPress(Item item, bool to_bag)
    {
        if (item.IsEmpty()) return;
        var from = to_bag ? _inventory_panel.selected_bag : null;
        var movable = GetMaxMoveCount(item, to_bag, from_not_open_bag: from);
        Log.Info($"#BAG# Moving [{item.id}] {(to_bag ? "from inventory to bag" : "from bag to inventory")}, at most {movable}");
        if (movable > 0) ItemMoves.Choose(this, item, movable, (count, _) => MoveItemToBag(item, count, !to_bag, from), (to_bag ? _inventory_panel : bag_panel).selected_item_gui);
        else Tell(to_bag ? "bag_is_full" : "pockets_are_full");
    }

    private void OnBagChanged()
    {
        if (!is_shown) return;
        UpdateFiltering();
        gamepad_controller?.ReinitItems(false);
        UpdateButtonTips();
        TooltipsManager.Redraw();
    }

    private InventoryWidget.ItemFilterResult FilterForBag(Item? item, InventoryWidget widget)
    {
        // Only the main pockets and closed bags can give; the open bag's own grid among the
        // pockets is greyed, as its content is already in the bag panel.
        var is_at_hand = widget.IsMain() || (widget.inventory_data is { is_bag: true } && !IsOpenBag(widget.inventory_data));
        // Bags stay active even if they don't fit, because pressing one switches to it or closes
        // it rather than moving it.
        var fits = is_at_hand && item is not null && item.IsNotEmpty() && (IsOpenBag(item) || item.is_bag || item.CanBeInsertedInBag(_current_open_bag));
        return fits ? InventoryWidget.ItemFilterResult.Active : InventoryWidget.ItemFilterResult.Inactive;
    }
}
