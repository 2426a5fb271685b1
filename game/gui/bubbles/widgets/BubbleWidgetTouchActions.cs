using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>What a finger can do with an item of the inventory.</summary>
public sealed class BubbleWidgetActionsData : BubbleWidgetData
{
    public BaseItemCellGUI? cell;

    /// <summary>Mouse, keyboard and gamepad have their own ways.</summary>
    public override bool IsEmpty() => !SnorvInput.touch_controls_active || GUIElements.me.inventory?.HasTouchActions(cell) != true;
}

public sealed class BubbleWidgetTouchActions : BubbleWidget<BubbleWidgetActionsData>
{
    public Button _button_use = null!;
    public Button _button_equip = null!;
    public Button _button_destroy = null!;
    public Button _button_unequip = null!;

    /// <summary>What is explained. A finger that has slid, or lies on the belt, has chosen another cell.</summary>
    private BaseItemCellGUI _cell = null!;

    public void OnUse() => GUIElements.me.inventory.OnUseTouch(_cell);
    public void OnEquip() => GUIElements.me.inventory.OnEquipTouch(_cell);
    public void OnDestroyItem() => GUIElements.me.inventory.OnDestroyTouch(_cell);

    protected override void Draw(BubbleWidgetActionsData line)
    {
        if (GUIElements.me.inventory is not { } window || line.cell?.item is not { } item) return;
        _cell = line.cell;
        var states = window.GetSelectedItemActionStates(item);
        _button_unequip.Node.SetActive(states.is_equipped);
        _button_equip.Node.SetActive(!states.is_equipped);
        _button_use.Usable = states.can_use;
        _button_equip.Usable = _button_unequip.Usable = states.can_equip;
        _button_destroy.Usable = states.can_destroy;
        _button_equip.Node.GetBelow<LocalizedLabel>(true)!.token = InventoryGUI.CanComeToHand(item) ? "to_hand" : "equip";
        foreach (var caption in Node.GetAllBelow<LocalizedLabel>(true)) caption.Localize();
    }
}
