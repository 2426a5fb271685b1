/*
 * Runs a rat's cage: putting a rat in, taking him out, and opening the craft window to train him.
 * Redraw reads the rat from the station anew and rebuilds the buff rows; it follows opening, a
 * pick, and the closing of a window above. The insertion button works both ways: with a rat inside
 * it moves him to the player, otherwise it opens the picker, which reports to OnRatPicked. Both
 * directions use Move, so a failed transfer leaves the rat with his old holder.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A cage with one rat, what it has learnt, and for how long it will remember.</summary>
public sealed class RatCellGUI : StationGUI
{
    /// <summary>
    /// The inventory size given to a picked rat whose own size is 0.
    /// </summary>
    private const int ROOM_IN_A_RAT = 99;

    public Node? no_rat_label;
    public Node? rat_sprite;
    public Label button_label = null!;
    public Label rat_descr = null!;
    public Button insert_button = null!;
    public Button train_button = null!;
    public UITableOrGrid buffs_table = null!;
    public RatBuffItemGUI buff_prefab = null!;
    public UniversalObjectInfoGUI? _universal_info;

    private Item? _rat;

    public override void Init()
    {
        // Serves as the pattern for the rows; Redraw makes active copies of it.
        buff_prefab.Node.SetActive(false);
        GamepadSelectableButton.Bind(insert_button, OnRatInsertionButtonPressed, PrintTips);
        GamepadSelectableButton.Bind(train_button, OnBuffInsertionButtonPressed, PrintTips);
        base.Init();
    }

    public override void Open(WorldGameObject rat_cell_wgo)
    {
        if (is_shown) return;
        station = rat_cell_wgo;
        _universal_info.Alive()?.Draw(rat_cell_wgo.GetUniversalObjectInfo());
        Open();
        Redraw();
    }

    public void Redraw()
    {
        _rat = station!.data.GetItemOfType(ItemDefinition.ItemType.Rat);
        no_rat_label?.SetActive(_rat is null);
        rat_sprite?.SetActive(_rat is not null);
        button_label.Text = NQL.L(_rat is null ? "button_insert_rat" : "button_extract_rat");
        rat_descr.Text = _rat?.GetRatDescription(true) ?? "";
        train_button.Usable = _rat is not null;
        buffs_table.DestroyChildren(buff_prefab.Node);
        foreach (var buff in _rat?.GetAllRatBuffs() ?? []) buff_prefab.Node.Copy(buffs_table.Node, active: true).Get<RatBuffItemGUI>()!.Draw(buff);
        buffs_table.Reposition();
        buffs_table.Node.GetAbove<ScrollView>()!.ResetPosition();
        if (!FocusWhenDrawn()) PrintTips(false);
    }

    /// <summary>Takes the rat out, or asks which one shall go in.</summary>
    public void OnRatInsertionButtonPressed()
    {
        if (!is_shown_and_top) return;
        if (_rat is not { } rat)
        {
            // Under global control the rats come from the cage object's side, otherwise from the
            // player's.
            var owner = GlobalCraftControlGUI.is_global_control_active ? station! : MainGame.me.player;
            GUIElements.me.resource_picker.Open(owner, static (item, _) => Judge(item), OnRatPicked);
        }
        else if (Move(rat, station!.data, MainGame.me.player.data)) Hide(false);
        else GUIElements.me.dialog.OpenOK("no_room_for_rat");
    }

    public void OnBuffInsertionButtonPressed()
    {
        if (is_shown_and_top && _rat is { } rat) GUIElements.me.craft!.OpenAsRatCell(station!, rat);
    }

    public override void OnAboveWindowClosed()
    {
        // The rat or his buffs may have changed while the other window was open.
        if (is_shown) Redraw();
    }

    /// <summary>
    /// Empty entries are hidden, and things other than rats are shown inactive.
    /// </summary>
    private static InventoryWidget.ItemFilterResult Judge(Item? item) =>
        item is null || item.IsEmpty() ? InventoryWidget.ItemFilterResult.Hide
        : item.definition is { type: ItemDefinition.ItemType.Rat } ? InventoryWidget.ItemFilterResult.Active : InventoryWidget.ItemFilterResult.Inactive;

    private void OnRatPicked(Item? rat)
    {
        // The pick may bring nothing, or the cage may be gone by the time it arrives.
        if (rat is null || station.Alive() is not { } cell) return;
        var holders = MainGame.me.player.GetMultiInventory(player_mi: MultiInventory.PlayerMultiInventory.DontChange, include_toolbelt: true, include_bags: true);
        if (rat.inventory_size == 0) rat.SetInventorySize(ROOM_IN_A_RAT);          // one from a shop was never fed
        // The picker hands over the rat without his holder, so the player's inventories, toolbelt
        // and bags included, are searched for him. The cage's own data is left out, or he could be
        // moved from the cage into itself. If no holder is found, nothing moves.
        if (holders.all.Find(holder => holder.data != cell.data && holder.data.inventory.Contains(rat)) is { } found) Move(rat, found.data, cell.data);
        Redraw();
    }

    /// <summary>First out of one place, then into the other; back again when that has no room.</summary>
    private static bool Move(Item rat, Item from, Item to)
    {
        // A rat who is no longer in the first place isn't added to the second, so he can't end up
        // in both.
        if (!from.RemoveSpecificItem(rat)) return false;
        if (to.AddItem(rat)) return true;
        // He goes straight into the list, because AddItem could refuse him here as well and he
        // would be lost. He comes back at the end, not at his former position.
        from.inventory.Add(rat);
        return false;
    }
}
