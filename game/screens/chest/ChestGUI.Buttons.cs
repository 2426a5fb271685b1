/*
 * Turns presses into moves, and keeps hints and touch buttons in step with the selection.
 * Selection tells which item is meant and which way it would go, and the moving methods do the
 * rest. OnItemOver refreshes buttons and hints, and MoveItem does so again after a move, since
 * counts and room have changed. When nothing can be moved, TellWhyNot puts the reason where the
 * hints stand.
 */
using Hollowmere.Engine;

namespace Hollowmere;

// Hints for keys, and buttons for fingers, which cannot click in two ways.
public sealed partial class ChestGUI
{
    public Button? _btn_to_chest_1;
    public Button? _btn_to_chest_multiple;
    public Button? _btn_to_inventory_1;
    public Button? _btn_to_inventory_multiple;

    /// <summary>One, as the right mouse button does.</summary>
    public override bool OnPressedOption1()
    {
        MoveItem(1);
        return true;
    }

    public override bool OnPressedOption2()
    {
        if (is_on_player_side) PutAlike();
        else TakeAll();
        return true;
    }

    public void CustomMove1Pressed() => MoveItem(1);

    public void OnCustomMultiplePressed()
    {
        // The whole stack goes or nothing does: with 10 in the stack and room for 6, the maximum
        // is 6 and the player is told why. A stack of zero is passed over in silence.
        if (Selection() is not { Item: { value: > 0 } item } chosen) return;
        if (GetMaxMoveCount(item, chosen.ToChest, chosen.Bag) >= item.value) MoveItem(item, item.value, chosen.ToChest, chosen.Bag, require_selected_stack: true);
        else TellWhyNot(item, chosen.ToChest);
    }

    public void UpdateTradeButtons()
    {
        if (InventoryPanelGUI.last is not { } panel) return;
        _last_selected_panel = panel;
        (panel == player_panel ? chest_panel : player_panel).selected_item_gui?.OnOut(true);
        // One pair at most is shown, the one that leads away from the selected panel. If the last
        // panel is neither of the two, all four buttons go dark.
        var active = !panel.selected_item_is_empty && SnorvInput.touch_controls_active;
        SetButton(_btn_to_chest_1, active && panel == player_panel);
        SetButton(_btn_to_chest_multiple, active && panel == player_panel);
        SetButton(_btn_to_inventory_1, active && panel == chest_panel);
        SetButton(_btn_to_inventory_multiple, active && panel == chest_panel);
    }

    public void HideTradeButtons()
    {
        foreach (var button in (Button?[])[_btn_to_chest_1, _btn_to_chest_multiple, _btn_to_inventory_1, _btn_to_inventory_multiple]) SetButton(button, false);
    }

    /// <summary>
    /// A button that is not set or no longer alive is skipped.
    /// </summary>
    public static void SetButton(Button? button, bool active) => button.Alive()?.Node.SetActive(active);

    /// <summary>
    /// Before any panel has been used the chest counts as the current side, so the second option
    /// takes rather than puts.
    /// </summary>
    private bool is_on_player_side => (InventoryPanelGUI.last ?? chest_panel) == player_panel;

    private void OnItemOver()
    {
        UpdateTradeButtons();
        UpdateButtonTips();
    }

    private void OnCustomItemOver()
    {
        if (!for_gamepad) return;
        // Without a panel IndexAfterMove returns -1.
        _last_selected_panel = null;
        button_tips?.Print(GameKeyTip.Close());
    }

    private void UpdateButtonTips()
    {
        if (button_tips is not { } tips) return;
        var word = is_on_player_side ? "put" : "take";
        var all = GameKeyTip.Option2(is_on_player_side ? "put_alike" : "take_all", gamepad_only: false);
        // The unwanted item has to be caught before the counts are asked: GetMaxMoveCount gives 0
        // for it, and the last case would still offer "put" as if it worked.
        if (Selection() is not { } chosen) tips.Print(all, GameKeyTip.Close(gamepad_only: false));
        else if (chosen.ToChest && !IsWanted(chosen.Item) && SnorvInput.touch_controls_active) TellWhyNot(chosen.Item, to_chest: true);
        else if (chosen.ToChest && !IsWanted(chosen.Item))
            tips.Print(new GameKeyTip(shows_focus ? GameKey.Select : GameKey.LeftClick, "nobody_eats_that", active: false, gamepad_only: false), all, GameKeyTip.Close(gamepad_only: false));
        else if (!shows_focus) ItemMoves.PrintMouseTips(tips, word, GetMaxMoveCount(chosen.Item, chosen.ToChest, chosen.Bag), all);
        else if (GetMaxMoveCount(chosen.Item, chosen.ToChest, chosen.Bag) > 1)
            tips.Print(GameKeyTip.Select(word, gamepad_only: false), GameKeyTip.Option1(word + "_one", gamepad_only: false), all, GameKeyTip.Close(gamepad_only: false));
        else tips.Print(GameKeyTip.Select(word, gamepad_only: false), all, GameKeyTip.Close(gamepad_only: false));
    }

    /// <summary>
    /// MoveMany passes no item, since it has skipped unwanted ones already; for the chest only lack
    /// of room is left as a reason.
    /// </summary>
    private void TellWhyNot(Item? item, bool to_chest) =>
        button_tips?.Refuse(!to_chest ? "pockets_are_full" : item is null || IsWanted(item) ? "chest_is_full" : "nobody_eats_that");
}
