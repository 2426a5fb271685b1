/*
 * Turns keys, touch buttons and hovering into moves, and shows what can be done with the cell
 * under the pointer or focus. OnItemOver records the cell and its side in _selected, which
 * MoveItem and the hints then read through Selection. The touch buttons depend on the side: goods
 * in the pockets can go one way, goods on the shelves the other.
 */
using Hollowmere.Engine;

namespace Hollowmere;

// Hints for keys, and buttons for fingers, which cannot click in two ways.
public sealed partial class VendorGUI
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
        FinishOffer();
        return true;
    }

    public void OnCustomMove1Pressed() => MoveItem(1);
    /// <summary>
    /// Passing 0 lets MoveItem ask for the number, while 1 moves a single unit at once.
    /// </summary>
    public void OnCustomMoveMultiplePressed() => MoveItem(0);

    private void OnItemOver(BaseItemCellGUI? cell, Side side)
    {
        if (trading is null) return;
        // Takes the highlight off the cell that was left, unless it is the same one or no longer
        // exists.
        if (_selected is { } last && last.Cell.Alive() is { } left && left != cell) left.SetVisualyOveredState(false, for_gamepad);
        _selected = cell is null ? null : (cell, side);
        UpdateTradeButtons();
        UpdateButtonTips();
    }

    private void OnButtonOver(bool is_usable)
    {
        // A button is no item, so the selection is dropped first. That call also prints hints,
        // which the next line replaces with those for the button.
        OnItemOver(null, default);
        button_tips?.Print(GameKeyTip.Select(is_usable, gamepad_only: false), GameKeyTip.Option2("finish offer", !OfferIsEmpty(), gamepad_only: false), GameKeyTip.Close(gamepad_only: false));
    }

    private void UpdateTradeButtons()
    {
        if (Selection() is not { } chosen || !SnorvInput.touch_controls_active) HideTradeButtons();
        else if (chosen.Side is Side.Pockets or Side.Shelves) ShowTradeButtons(chosen.Side);
    }

    private void HideTradeButtons() => ShowTradeButtons(null);

    /// <summary>
    /// Shows the pair for one side and hides the other. With null, neither comparison holds and all
    /// four are hidden.
    /// </summary>
    private void ShowTradeButtons(Side? side)
    {
        ChestGUI.SetButton(_btn_to_chest_1, side == Side.Pockets);
        ChestGUI.SetButton(_btn_to_chest_multiple, side == Side.Pockets);
        ChestGUI.SetButton(_btn_to_inventory_1, side == Side.Shelves);
        ChestGUI.SetButton(_btn_to_inventory_multiple, side == Side.Shelves);
    }

    private void UpdateButtonTips()
    {
        if (button_tips is not { } tips) return;
        var (finish, close) = (GameKeyTip.Option2("finish offer", !OfferIsEmpty(), gamepad_only: false), GameKeyTip.Close(gamepad_only: false));
        // The refused cell is tested first, because Selection returns null for inactive cells and
        // the reason would be lost. In the later branch "is var movable" matches any number; it
        // only names the count, so shows_focus alone decides between mouse hints and key hints.
        if (_selected is { } refused && refused.Cell.Alive() is { id_empty: false, is_inactive_state: true })
            tips.Print(new GameKeyTip(shows_focus ? GameKey.Select : GameKey.LeftClick, refused.Side == Side.Shelves ? "not_for_sale" : "not_wanted", active: false, gamepad_only: false), finish, close);
        else if (Selection() is not { } chosen) tips.Print(finish, close);
        else if (GetMaxMoveCount(chosen.Item, chosen.Side) is var movable && !shows_focus) ItemMoves.PrintMouseTips(tips, "put", movable, finish);
        else tips.Print(GameKeyTip.Select("put", movable > 0, gamepad_only: false), GameKeyTip.Option1("put_one", movable > 0, gamepad_only: false), finish, close);
    }
}
