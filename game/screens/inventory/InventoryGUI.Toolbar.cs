namespace Hollowmere;

// The four things at hand. Whoever presses a thing carries it until he lets go over a slot, or names one by its key.
public sealed partial class InventoryGUI
{
    public enum EquipmentState
    {
        None = 0,
        StartedFromInventory = 1,
        StartedFromToolbar = 2,
    }

    private EquipmentState _equipment_state;
    private Item? _equipping_item;

    public void OnToolbarClicked(int index)
    {
        if (_equipment_state == EquipmentState.None)
        {
            if (MainGame.me.save.GetEquippedItem(index) is { Length: > 0 } id) StartEquipment(new Item(id, 1), from_inventory: false);
            return;
        }
        if (_equipping_item is null) return;
        EquipCurrentItem(index);
        GUIElements.me.equip_to_toolbar.Hide(true);
    }

    /// <summary>Dropped beside the slots; what came from a slot leaves it.</summary>
    public void OnEquipmentBackClicked()
    {
        if (_equipment_state == EquipmentState.None) return;
        if (_equipment_state == EquipmentState.StartedFromToolbar && _equipping_item is { } item) MainGame.me.save.UnEquip(item.id);
        GUIElements.me.equip_to_toolbar.Hide(true);
    }

    private void StartEquipment(Item item, bool from_inventory)
    {
        _equipping_item = item;
        _equipment_state = from_inventory ? EquipmentState.StartedFromInventory : EquipmentState.StartedFromToolbar;
        Sounds.PlaySound("gui_item_pickup");
        button_tips?.Node.SetActive(false);
        GUIElements.me.equip_to_toolbar.Open(item, from_inventory);
    }

    private void EquipCurrentItem(int index, Item? try_from_bag = null)
    {
        if (_equipping_item is null) return;
        MainGame.me.player.EquipItem(_equipping_item, index, try_from_bag);
        Redraw();
        (_equipping_item, _equipment_state) = (null, EquipmentState.None);
    }
}
