/*
 * Decides what a press, a touch button or a menu option does with an item. Presses meet in
 * OnItemPressedItem: with a bag open they switch bags or move things, otherwise they open the
 * context menu or a bag, or go on to OnItemEquip. OnItemEquip sends usable things without an
 * equipment type to the toolbar and puts others on or off. UseItem takes no argument and works on
 * the selected item, so the selection must be right before it is called.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

public sealed partial class InventoryGUI
{
    public readonly record struct ItemActionStates(bool is_equipped, bool can_destroy, bool can_equip, bool can_use);

    public static bool CanBeEquipped(Item? item) =>
        item is not null && item.IsNotEmpty() && item.definition is { equipment_type: not ItemDefinition.EquipmentType.None } && item.durability_state != Item.DurabilityState.Broken;

    public static bool ItemIsEquipped(Item? item) => item is not null && (item.equipped_as != ItemDefinition.EquipmentType.None || IsInToolbelt(item));

    /// <summary>
    /// can_equip is true for usable things, too, since equipping them means the toolbar. can_use
    /// asks for a cooldown of exactly 0 and a place outside the belt.
    /// </summary>
    public ItemActionStates GetSelectedItemActionStates(Item item) => new(
        ItemIsEquipped(item),
        CanBeThrownAway(item) && !IsInToolbelt(item),
        CanBeEquipped(item) || item.definition is { can_be_used: true },
        item.definition is { can_be_used: true } && !IsInToolbelt(item) && item.GetGrayedCooldownPercent() == 0);

    /// <summary>What he wears or carries has buttons in its tooltip; the zone's stores have none, and beside an open bag things only move.</summary>
    public bool HasTouchActions(BaseItemCellGUI? cell) => _inventory_state == InventoryGUIState.Standart && cell.Alive()?.item is { } item
        && (IsInToolbelt(item) || (cell!.Node.GetAbove<InventoryWidget>() is { } shelf && (shelf.IsMain() || shelf.inventory_data is { is_bag: true })));

    public void OnUseTouch(BaseItemCellGUI cell)
    {
        // UseItem reads selected_item and not this cell, so the touched cell has to be hovered
        // first.
        cell.OnOver(true);
        UseItem();
    }

    public void OnEquipTouch(BaseItemCellGUI cell)
    {
        cell.OnOver(true);
        OnItemEquip(cell.item);
    }

    public void OnDestroyTouch(BaseItemCellGUI cell)
    {
        cell.OnOver(true);
        OnDestroyItem();
    }

    private void OnItemPressed()
    {
        // Only touch passes a position; otherwise it is null, and OnItemPressedItem looks for the
        // right button instead.
        if (PressCounts()) OnItemPressedItem(selected_item, SnorvInput.touch_controls_active ? Pointer.Current.Position : null);
    }

    private void OnItemGUIPressed(BaseItemCellGUI cell)
    {
        if (_inventory_state == InventoryGUIState.Standart) OnItemPressedItem(cell.item, null);
    }

    /// <summary>The zone's stores are only shown; with an open bag its own cells in the pockets rest, too.</summary>
    private bool PressCounts() => _inventory_panel.selection_is_at_hand
        && (_inventory_state == InventoryGUIState.Standart || (InventoryPanelGUI.last == _inventory_panel && !IsOpenBag(_inventory_panel.selected_bag)));

    private void OnItemPressedItem(Item? item, Vector2? touch_position)
    {
        if (item is null || item.IsEmpty()) return;
        if (_inventory_state == InventoryGUIState.BagIsOpen)
        {
            if (item.is_bag) SwitchBag(item);
            else MoveByPress(item, to_bag: true);
            return;
        }
        // A touch opens the menu at the finger, a right click at the pointer; a left click or a
        // gamepad goes on to open the bag or equip.
        if (!for_gamepad && (touch_position is not null || SnorvInput.GetKeyDown(GameKey.RightClick))) OpenContextMenu(item, touch_position ?? Input.Pointer);
        else if (item.is_bag) OpenBag(item);
        else OnItemEquip(item);
    }

    private void OpenContextMenu(Item item, Vector2 position)
    {
        var menu = new BubbleWidgetDataOptions();
        var definition = item.definition;
        if (!IsInToolbelt(item))
        {
            if (item.is_bag) menu.AddOption("open", () => OpenBag(item));
            else menu.AddOption("use", UseItem, definition is { can_be_used: true } && item.GetGrayedCooldownPercent() == 0);
        }
        if (CanBeEquipped(item)) menu.AddOption(ItemIsEquipped(item) ? "unequip" : "equip", () => OnItemEquip(item));
        else menu.AddOption(CanComeToHand(item) ? "to_hand" : "equip", () => OnItemEquip(item), CanComeToHand(item));
        if (CanBeThrownAway(item) && !IsInToolbelt(item)) menu.AddOption("destroy", OnDestroyItem);
        // OnItemOut keeps this cell lit while the menu is open; the callback below puts the light
        // out and forgets the cell.
        _context_menu_target_item = _inventory_panel.selected_item_gui;
        var lines = new BubbleWidgetDataContainer(WidgetsBubbleGUI.Alignment.Center, menu);
        if (SnorvInput.touch_controls_active) lines.data_list.Insert(0, new BubbleWidgetTextData(item.GetItemName(), UITextStyles.TextStyle.HintTitle));       // a tap has explained nothing before
        ContextMenuBubbleGUI.Show(lines, position, () =>
        {
            _context_menu_target_item.Alive()?.SetVisualyOveredState(false, false);
            _context_menu_target_item = null;
        });
    }

    /// <summary>Wears a thing or takes it off; food and the like go to the toolbar.</summary>
    private void OnItemEquip(Item? item)
    {
        if (item is null || item.IsEmpty()) return;
        // Belt items can be taken off wherever the selection is; for others it must be at hand.
        if (!IsInToolbelt(item) && !_inventory_panel.selection_is_at_hand) return;
        // Comes before CanBeEquipped, which is false for things without an equipment type and
        // would end the method.
        if (CanComeToHand(item))
        {
            StartEquipment(item, from_inventory: true);
            return;
        }
        if (!CanBeEquipped(item)) return;
        var player = MainGame.me.player;
        // Read before the change, which turns the answer round, so that the sound fits what was
        // done.
        var puts_on = !ItemIsEquipped(item);
        if (puts_on) player.EquipItem(item, -1, _inventory_panel.selected_bag);
        else player.UnEquipItem(item);
        Sounds.OnToolEquip(puts_on);
        // Taken before Redraw, so that the focus can be put back on the same belt cell afterwards.
        var focused = gamepad_controller?.focused_item;
        Redraw();
        if (focused != null && IsToolbeltItemFocused()) gamepad_controller!.SetFocusedItem(focused);
        else _inventory_panel.UpdateSelection(false);
    }

    private void UseItem()
    {
        if (!_inventory_panel.selection_is_at_hand || selected_item is not { } item || item.IsEmpty()) return;
        var bag = _inventory_panel.selected_bag;
        if (item.is_bag)
        {
            Log.Info($"#BAG# Item \"{item.id}\" is used!");
            SwitchBag(item);
            return;
        }
        if (item.definition is not { can_be_used: true } definition || item.GetGrayedCooldownPercent() > 0) return;
        // Here the window is hidden before the item is used, so no head position is passed and
        // nothing is redrawn.
        if (definition.close_inv_on_use)
        {
            GUIElements.me.game_gui?.Hide(true);
            MainGame.me.player.UseItemFromInventory(item, null, bag);
            return;
        }
        MainGame.me.player.UseItemFromInventory(item, head_pos, bag);
        Redraw();
        _inventory_panel.UpdateSelection(false);
    }

    /// <summary>What can be used at once can lie on a slot of the toolbar.</summary>
    public static bool CanComeToHand(Item item) => item.definition is { can_be_used: true, equipment_type: ItemDefinition.EquipmentType.None };

    /// <summary>
    /// Compares by reference: another item with the same id in the pockets doesn't count as worn.
    /// </summary>
    private static bool IsInToolbelt(Item item) => MainGame.me.player.data.secondary_inventory.Exists(worn => ReferenceEquals(worn, item));
}
