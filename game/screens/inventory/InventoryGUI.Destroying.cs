/*
 * Destroys the selected item after a yes-or-no question. OnDestroyItem asks only if
 * GetDestructible finds something; on yes, DestroyItem looks again, removes the stack from the
 * widget it is selected in and redraws. For a bag, its grid is taken out of the panel as well.
 */
namespace Hollowmere;

public sealed partial class InventoryGUI
{
    private void OnDestroyItem()
    {
        if (GetDestructible() is not { } item) return;
        if (for_gamepad) button_tips?.Node.SetActive(false);
        TooltipBubbleGUI.ChangeAvaibility(false);
        GUIElements.me.dialog.OpenYesNo(AskAbout(item), DestroyItem, loses: true);
        GUIElements.me.dialog.SetOnHide(() => button_tips?.Node.SetActive(true), call_only_one_time: true);
    }

    private static string AskAbout(Item item)
    {
        var question = NQL.L("destroy_question", NameOf(item));
        return item is { is_bag: true, inventory.Count: > 0 } ? $"{question}\n\n{NQL.L("destroy_contents", string.Join(", ", item.inventory.Select(NameOf)))}" : question;
    }

    /// <summary>
    /// A stack of 3 reads as the name and (3); a single thing has the name alone.
    /// </summary>
    private static string NameOf(Item stack) => stack.definition?.GetItemName() + (stack.value > 1 ? $" ({stack.value})" : "");

    /// <summary>A bag is kept for the sake of what must be kept in it.</summary>
    private static bool CanBeThrownAway(Item? item) =>
        item is { definition.player_cant_throw_out: false } && item.IsNotEmpty() && (!item.is_bag || item.inventory.TrueForAll(CanBeThrownAway));

    /// <summary>This very stack, and not another of its kind: bags have contents.</summary>
    private void DestroyItem()
    {
        // Read anew, as the answer comes later and the selection may have changed.
        if (GetDestructible() is not { } item) return;
        _inventory_panel.selected_widget!.inventory_data!.RemoveSpecificItem(item);
        if (item.is_bag) TakeAwayGridOf(item);
        Redraw();
        // A bag's removal has redrawn the panel in full, so the focus is set up again and not just
        // the selection.
        if (item.is_bag) PrepareFocus();
        else if (for_gamepad) _inventory_panel.UpdateSelection(false);
    }

    private void TakeAwayGridOf(Item bag)
    {
        // Closed first, so the bag panel doesn't go on showing the content of a bag that is gone.
        if (IsOpenBag(bag)) CloseBag();
        _inventory.all.RemoveAll(shown => ReferenceEquals(shown.data, bag));
        _inventory_panel.FullRedraw(_inventory, 0);
    }

    private Item? GetDestructible() => _inventory_panel.selection_is_at_hand && !IsToolbeltItemFocused() && CanBeThrownAway(selected_item) ? selected_item : null;
}
