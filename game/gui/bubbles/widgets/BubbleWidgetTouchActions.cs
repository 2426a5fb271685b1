using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>What a finger can do with an item of the inventory.</summary>
public sealed class BubbleWidgetActionsData : BubbleWidgetData
{
    public Item? item;

    /// <summary>Mouse, keyboard and gamepad have their own ways.</summary>
    public override bool IsEmpty() => !SnorvInput.touch_controls_active;
}

public sealed class BubbleWidgetTouchActions : BubbleWidget<BubbleWidgetActionsData>
{
    public Button _button_use = null!;
    public Button _button_equip = null!;
    public Button _button_destroy = null!;
    public Button _button_unequip = null!;

    public void OnUse() => ChooseExplained()?.OnUseTouch();
    public void OnEquip() => ChooseExplained()?.OnEquipTouch();
    public void OnDestroyItem() => ChooseExplained()?.OnDestroyTouch();

    /// <summary>A finger that has slid explains another cell than the one it chose.</summary>
    private static InventoryGUI? ChooseExplained()
    {
        TooltipsManager.me?.current_tooltip.Alive()?.Node.GetAbove<BaseItemCellGUI>()?.OnOver(true);
        return GUIElements.me.inventory;
    }

    protected override void Draw(BubbleWidgetActionsData line)
    {
        if (GUIElements.me.inventory is not { } window || line.item is null) return;
        var states = window.GetSelectedItemActionStates(line.item);
        _button_unequip.Node.SetActive(states.is_equipped);
        _button_equip.Node.SetActive(!states.is_equipped);
        _button_use.Usable = states.can_use;
        _button_equip.Usable = _button_unequip.Usable = states.can_equip;
        _button_destroy.Usable = states.can_destroy;
        _button_equip.Node.GetBelow<LocalizedLabel>(true)!.token = InventoryGUI.CanComeToHand(line.item) ? "to_hand" : "equip";
        foreach (var caption in Node.GetAllBelow<LocalizedLabel>(true)) caption.Localize();
    }
}
