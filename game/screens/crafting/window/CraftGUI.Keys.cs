/*
 * Turns key presses into actions on whatever has the focus. _gamepad_in_queue_area is asked first,
 * then the expanded row, and the list is what remains. A handler that returns false leaves the
 * press unused, and several pass it to the base class for plain movement. After rows or entries
 * change, CollectFocusable has to run before the focus is set on one of them. OnUpdate compares
 * the station and the pockets with _seen_state and redraws when they differ.
 */
using Hollowmere.Engine;

namespace Hollowmere;

// Mouse, arrow keys and gamepad move one and the same focus. It is in the list, inside of an expanded row, or in the queue.
public sealed partial class CraftGUI
{
    internal const int LIST_GROUP = 0;
    internal const int QUEUE_GROUP = 5;

    private bool _gamepad_in_queue_area;
    /// <summary>
    /// What the station and the pockets looked like, reduced to values that are cheap to compare at
    /// each update.
    /// </summary>
    private (CraftDefinition? Craft, int Amount, int Waiting, int Things) _seen_state;

    public override bool CanCloseWithRightClick() => true;

    public static void RestoreFocusAfterDialogWindow()
    {
        if (current_instance is not { is_shown: true } window) return;
        window.CollectFocusable();
        if (shows_focus && CraftItemGUI.last_item_pressed.Alive() is { } row) window.gamepad_controller!.SetFocusedItem(row.navigation_item);
    }

    /// <summary>Whoever came with the mouse may go on with the keys: the first press shows where he is.</summary>
    public override bool OnPressedSelect()
    {
        // Only a press without any focused item is taken here; otherwise the base class presses
        // the item.
        if (gamepad_controller is not { is_enabled: true, focused_item: null } controller) return base.OnPressedSelect();
        controller.FocusOnFirstActive(LIST_GROUP);
        return true;
    }

    public override bool OnPressedBack()
    {
        // Back leaves the innermost place first: the queue, then the expanded row, then the
        // window.
        if (_gamepad_in_queue_area) ExitFromQueueArea();
        else if (expanded_item != null) CollapseItem();
        else OnClosePressed();
        return true;
    }

    /// <summary>Goes to the queue and back.</summary>
    public override bool OnPressedOption1()
    {
        if (queue == null || queue.IsEmpty()) return false;
        MoveToQueue(!_gamepad_in_queue_area);
        return true;
    }

    public override bool OnPressedOption2()
    {
        if (_gamepad_in_queue_area)
        {
            // In the queue this key switches endless making, and it is used up even if no entry is
            // in hand.
            CraftQueueItemGUI.current_over.Alive()?.OnInfinityButtonPressed();
            return true;
        }
        // The list of needs opens only for a recipe that has some, and not for one whose
        // ingredients are chosen in the expanded row.
        if (CraftItemGUI.current_overed.Alive() is not { current_craft: { needs.Count: > 0 } craft } || craft.IsMultiqualityOutput()) return false;
        GUIElements.me.tech_dialog.OpenAsItemsList(NQL.L("craft_recipe_hint", NQL.L(craft.GetNameNonLocalized())), craft.needs, () => Log.Info("Back to craft gui"));
        return true;
    }

    /// <summary>
    /// The focus moves sideways only when there was no amount to change.
    /// </summary>
    public override bool OnPressedLeft() => ChangeAmount(-1) || base.OnPressedLeft();
    public override bool OnPressedRight() => ChangeAmount(1) || base.OnPressedRight();

    public override bool OnPressedPrevSubTab() => ExchangeIngredient(-1);
    public override bool OnPressedNextSubTab() => ExchangeIngredient(1);

    // What waits lies side by side, but left and right change how much of it.
    public override bool OnPressedUp() => _gamepad_in_queue_area ? base.OnPressedLeft() : expanded_item?.ProcessIngredientStep(1) == true || base.OnPressedUp();
    public override bool OnPressedDown() => _gamepad_in_queue_area ? base.OnPressedRight() : expanded_item?.ProcessIngredientStep(-1) == true || base.OnPressedDown();

    public override void OnAboveWindowClosed()
    {
        // The other window may have changed the input device, so this comes before asking whether
        // a focus is shown.
        InitPlatformDependentStuff();
        CollectFocusable();
        if (expanded_item is { } row && shows_focus) row.OnAboveWindowClosed();
        else if (list_items.Exists(static row => row.Node.Active)) gamepad_controller!.RestoreFocus(_gamepad_in_queue_area ? QUEUE_GROUP : LIST_GROUP);
    }

    public void ExitFromQueueArea() => MoveToQueue(false);

    private void MoveToQueue(bool to_queue)
    {
        _gamepad_in_queue_area = to_queue;
        // The entry loses its frame before the focus goes back to the list.
        if (!to_queue) CraftQueueItemGUI.current_over.Alive()?.ForceRemoveSelectionFrame();
        gamepad_controller!.RestoreFocus(to_queue ? QUEUE_GROUP : LIST_GROUP);
        if (to_queue) button_tips?.Print(GameKeyTip.Select("queue_endless", gamepad_only: false), new GameKeyTip(GameKey.Down, "next", gamepad_only: false), GameKeyTip.Back(gamepad_only: false));
    }

    /// <summary>The entries are new ones: whoever was among them goes on at the same place.</summary>
    internal void OnQueueRedrawn(CraftQueueItemGUI? entry_in_hand)
    {
        // Under another window nothing is touched; OnAboveWindowClosed collects the items again
        // later.
        if (!is_shown_and_top) return;
        CollectFocusable();
        if (!_gamepad_in_queue_area) return;
        // With no entry left in hand the focus would point at nothing, so it returns to the list.
        if (entry_in_hand is null) ExitFromQueueArea();
        else gamepad_controller!.SetFocusedItem(entry_in_hand.navigation_item);
    }

    private void FocusFirst()
    {
        CollectFocusable();
        // Rows hidden by the tab don't count. If none is visible, no row will print its tips, so
        // the window prints the one for closing.
        if (list_items.Exists(static row => row.Node.ActiveSelf)) gamepad_controller!.FocusOnFirstActive(LIST_GROUP);
        else ShowDefaultTips();
    }

    internal void ShowDefaultTips() => button_tips?.Print(GameKeyTip.Close(gamepad_only: false));

    private bool ExchangeIngredient(int step) => !_gamepad_in_queue_area && CraftItemGUI.current_overed.Alive()?.ExchangeIngredient(step) == true;

    private bool ChangeAmount(int step)
    {
        if (_gamepad_in_queue_area)
        {
            if (CraftQueueItemGUI.current_over.Alive() is not { } entry) return false;
            if (step > 0) entry.OnIncreasePressed();
            else entry.OnDecreasePressed();
            return true;
        }
        // An expanded row refuses, which leaves Left and Right free to move among its ingredients.
        if (CraftItemGUI.current_overed.Alive() is not { has_amount: true, full_detailed_view: false } row) return false;
        if (step > 0) row.OnAmountPlus();
        else row.OnAmountMinus();
        return true;
    }

    /// <summary>Arrow keys move among the ingredients until Back leaves the row.</summary>
    private void FocusInside(CraftItemGUI row)
    {
        foreach (var other in list_items)
        {
            // Every row leaves the navigation, the expanded one too, so that the arrow keys find
            // only its inner parts. The others are dimmed.
            other.navigation_item.active = false;
            other.Get<Widget>()!.Alpha = other == row ? 1 : 0.5f;
        }
        row.SetInnerFocus(true);
        // The inner parts must be active before they are collected, and collected before one gets
        // the focus.
        CollectFocusable();
        row.FocusFirstInside();
    }

    private void LeaveRow(CraftItemGUI row)
    {
        row.SetInnerFocus(false);
        foreach (var other in list_items)
        {
            other.navigation_item.active = true;
            other.Get<Widget>()!.Alpha = 1;
        }
        // The rows are active again by now, so this one can be found and focused.
        CollectFocusable();
        if (shows_focus) gamepad_controller!.SetFocusedItem(row.navigation_item);
    }

    /// <summary>The first and the last row that are shown lead to each other.</summary>
    private void LinkEnds()
    {
        foreach (var row in list_items)
        {
            // Old links go first, since after a change of tab they could lead to rows that are now
            // hidden.
            row.navigation_item.SetCustomDirectionItem(null, Direction.Up);
            row.navigation_item.SetCustomDirectionItem(null, Direction.Down);
        }
        var shown = list_items.FindAll(static row => row.Node.ActiveSelf);
        if (shown.Count == 0) return;
        // A single visible row is linked to itself in both directions.
        shown[0].navigation_item.SetCustomDirectionItem(shown[^1].navigation_item, Direction.Up);
        shown[^1].navigation_item.SetCustomDirectionItem(shown[0].navigation_item, Direction.Down);
    }

    /// <summary>A station goes on working while its window is open, and things still come into the pockets.</summary>
    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (!is_shown) return;
        if (craftery_wgo == null) Hide(true);
        else if (_seen_state != ReadState()) Redraw();
    }

    private (CraftDefinition? Craft, int Amount, int Waiting, int Things) ReadState()
    {
        var waiting = 0;
        // The 1000 makes a switch to endless visible though the number stays: 3 becomes 1003.
        foreach (var entry in craft_component!.craft_queue) waiting += entry.n + (entry.infinite ? 1000 : 0);
        var things = 0;
        foreach (var item in MainGame.me.player.data.inventory) things += item.value;
        return (craft_component.is_crafting ? craft_component.current_craft : null, craft_component.craft_amount, waiting, things);
    }
}
