namespace Hollowmere;

public sealed partial class InventoryGUI
{
    private void OnDestroyItem()
    {
        if (GetDestructible() is not { } item) return;
        if (for_gamepad) button_tips?.Node.SetActive(false);
        TooltipBubbleGUI.ChangeAvaibility(false);
        var name = item.definition?.GetItemName() + (item.value > 1 ? $" ({item.value})" : "");
        GUIElements.me.dialog.OpenYesNo(NQL.L("destroy_question", name), DestroyItem, loses: true);
        GUIElements.me.dialog.SetOnHide(() => button_tips?.Node.SetActive(true), call_only_one_time: true);
    }

    /// <summary>This very stack, and not another of its kind: bags have contents.</summary>
    private void DestroyItem()
    {
        if (GetDestructible() is not { } item) return;
        _inventory_panel.selected_widget!.inventory_data!.RemoveSpecificItem(item);
        Redraw();
        if (for_gamepad) _inventory_panel.UpdateSelection(false);
    }

    private Item? GetDestructible() =>
        _inventory_panel.selection_is_at_hand && !IsToolbeltItemFocused() && selected_item is { definition: { player_cant_throw_out: false } } item && item.IsNotEmpty() ? item : null;
}
