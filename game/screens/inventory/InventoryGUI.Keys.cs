/*
 * Answers the select, back and two option keys and prints the hints for them. The handlers branch
 * on a focused belt cell and on the open bag: without a bag, keys use, equip or destroy the
 * selected item; with one, they switch bags or move things to the side opposite the selection.
 * UpdateButtonTips makes the same distinctions, so a change to what a key does needs a matching
 * change in PrintItemTips or PrintBagTips.
 */
namespace Hollowmere;

public sealed partial class InventoryGUI
{
    /// <summary>
    /// The panel touched last gives the direction of a move: from the bag panel things are taken
    /// out, from elsewhere they are put in.
    /// </summary>
    private bool bag_side_selected => InventoryPanelGUI.last == bag_panel;

    public override bool OnPressedSelect()
    {
        if (IsToolbeltItemFocused()) return false;
        if (_inventory_state == InventoryGUIState.Standart)
        {
            if (!_inventory_panel.selection_is_at_hand) return false;
            UseItem();
            return true;
        }
        if (!TakesPart(out var item)) return false;
        if (item.is_bag) SwitchBag(item);
        else MoveByPress(item, to_bag: !bag_side_selected);
        return true;
    }

    public override bool OnPressedBack()
    {
        if (_current_open_bag is not null) CloseBag();
        else GUIElements.me.game_gui?.Hide(true);
        return true;
    }

    public override bool OnPressedOption1()
    {
        if (IsToolbeltItemFocused(out var worn))
        {
            if (_inventory_state == InventoryGUIState.Standart) OnItemEquip(worn);
        }
        else if (_inventory_state == InventoryGUIState.Standart) OnItemEquip(selected_item);
        else if (TakesPart(out var item) && !item.is_bag)
        {
            // A selection in a closed bag makes that bag the source; null stands for the pockets,
            // or for the open bag when taking out.
            var from = bag_side_selected ? null : _inventory_panel.selected_bag;
            if (GetMaxMoveCount(item, !bag_side_selected, from_not_open_bag: from) > 0) MoveItemToBag(item, 1, bag_side_selected, from);
        }
        return true;
    }

    public override bool OnPressedOption2()
    {
        // Nothing is destroyed by key while a bag is open.
        if (_inventory_state == InventoryGUIState.BagIsOpen) return false;
        OnDestroyItem();
        return true;
    }

    public bool IsToolbeltItemFocused() => IsToolbeltItemFocused(out _);

    public bool IsToolbeltItemFocused(out Item? item)
    {
        var cell = gamepad_controller?.focused_item;
        // The marker decides, as pocket cells are BaseItemCellGUI, too. A belt cell whose item is
        // null counts as not focused.
        item = cell?.Get<ToolbeltItemGUI>() != null ? cell.Get<BaseItemCellGUI>()?.item : null;
        return item is not null;
    }

    public void UpdateButtonTips()
    {
        if (button_tips is not { } tips || !is_shown) return;
        // Shown again here, since OnDestroyItem and StartEquipment hide the hints.
        tips.Node.SetActive(true);
        if (_inventory_state == InventoryGUIState.BagIsOpen) PrintBagTips(tips);
        else PrintItemTips(tips);
    }

    private void PrintItemTips(ButtonTipsStr tips)
    {
        var on_belt = IsToolbeltItemFocused(out var item);
        if (!on_belt) item = _inventory_panel.selection_is_at_hand ? _inventory_panel.selected_item : null;
        ReadOnlySpan<GameKeyTip> scroll = list_goes_on ? [GameKeyTip.RightStick(text: "move_tip")] : [];
        if (item is null || item.IsEmpty()) tips.Print([.. scroll, GameKeyTip.Close(gamepad_only: false)]);
        else if (item.is_bag) tips.Print(new GameKeyTip(shows_focus ? GameKey.Select : GameKey.LeftClick, "open", gamepad_only: false), GameKeyTip.Close(gamepad_only: false));
        else
        {
            var usable = item.definition is { can_be_used: true };          // the oldest bread can still be eaten
            var equip = ItemIsEquipped(item) ? "unequip" : CanComeToHand(item) ? "to_hand" : "equip";
            // With a mouse, using and destroying are found in the right click's menu, so they get
            // no hints of their own.
            if (!shows_focus)
            {
                tips.Print(new GameKeyTip(GameKey.LeftClick, equip, usable || CanBeEquipped(item), gamepad_only: false), new GameKeyTip(GameKey.RightClick, "more", gamepad_only: false), GameKeyTip.Close(gamepad_only: false));
                return;
            }
            tips.Print([
                GameKeyTip.Select("use", usable && !on_belt && item.GetGrayedCooldownPercent() == 0, gamepad_only: false),
                GameKeyTip.Option1(equip, usable || CanBeEquipped(item), gamepad_only: false),
                GameKeyTip.Option2("destroy", GetDestructible() is not null, gamepad_only: false),
                .. scroll,
                GameKeyTip.Close(gamepad_only: false),
            ]);
        }
    }

    private void PrintBagTips(ButtonTipsStr tips)
    {
        if (!TakesPart(out var item)) tips.Print(GameKeyTip.Close(gamepad_only: false));
        else if (item.is_bag) tips.Print(new GameKeyTip(shows_focus ? GameKey.Select : GameKey.LeftClick, IsOpenBag(item) ? "close" : "open", gamepad_only: false), GameKeyTip.Close(gamepad_only: false));
        else
        {
            var word = bag_side_selected ? "take" : "put";
            var movable = GetMaxMoveCount(item, !bag_side_selected, from_not_open_bag: bag_side_selected ? null : _inventory_panel.selected_bag);
            if (!shows_focus) ItemMoves.PrintMouseTips(tips, word, movable);
            else if (movable > 1) tips.Print(GameKeyTip.Select(word, gamepad_only: false), GameKeyTip.Option1(word + "_one", gamepad_only: false), GameKeyTip.Close(gamepad_only: false));
            else tips.Print(GameKeyTip.Select(word, movable > 0, gamepad_only: false), GameKeyTip.Close(gamepad_only: false));
        }
    }

    /// <summary>The selected item, if it can move between pockets and the open bag.</summary>
    private bool TakesPart(out Item item)
    {
        // Item.empty stands for no selection, so callers get no null.
        item = selected_item ?? Item.empty;
        if (item.IsEmpty() || IsToolbeltItemFocused()) return false;
        // On the bag side a thing is in the bag already and needs no check of fit; in the pockets
        // it must fit or be a bag to switch to.
        if (bag_side_selected) return true;
        return PressCounts() && (item.is_bag || item.CanBeInsertedInBag(_current_open_bag));
    }

    private void Tell(string reason) => button_tips?.Refuse(reason);
}
