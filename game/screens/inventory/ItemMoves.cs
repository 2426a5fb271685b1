using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// How much of a stack a press moves, everywhere alike: one with the right button or when there is no choice, all with
/// Shift, and else as many as the count window says.
/// </summary>
public static class ItemMoves
{
    private static bool wants_one => SnorvInput.GetKeyDown(GameKey.RightClick) || (BaseGUI.for_gamepad && SnorvInput.GetKeyDown(GameKey.Action));

    /// <summary>The window gets its focus back when the count has been chosen.</summary>
    public static void Choose(BaseGUI window, Item item, int movable, Action<int, bool> move, BaseItemCellGUI? cell, ItemCountGUI.PriceCalculateDelegate? price = null)
    {
        var stack = item.definition?.stack_count ?? 1;
        if (stack > 1 && SnorvInput.GetKeyDown(GameKey.MoveAllStack)) move(movable, false);
        else if (stack <= 1 || movable == 1 || wants_one) move(1, false);
        else Ask(window, item, movable, move, cell, price);
    }

    /// <summary>What the mouse buttons do with a stack.</summary>
    public static void PrintMouseTips(ButtonTipsStr tips, string word, int movable, GameKeyTip? more = null)
    {
        var some = new GameKeyTip(GameKey.LeftClick, word, movable > 0, gamepad_only: false);
        var close = GameKeyTip.Close(gamepad_only: false);
        if (movable <= 1) tips.Print([some, more ?? close, .. more is null ? [] : (GameKeyTip[])[close]]);
        else tips.Print([some, new(GameKey.MoveAllStack, "all", gamepad_only: false), new(GameKey.RightClick, "1", gamepad_only: false, translate: false), more ?? close, .. more is null ? [] : (GameKeyTip[])[close]]);
    }

    private static void Ask(BaseGUI window, Item item, int movable, Action<int, bool> move, BaseItemCellGUI? cell, ItemCountGUI.PriceCalculateDelegate? price = null)
    {
        window.button_tips.Alive()?.Node.SetActive(false);
        var count_window = GUIElements.me.item_count;
        count_window.SetOnHide(() =>
        {
            window.button_tips.Alive()?.Node.SetActive(true);
            if (!window.is_shown || window.gamepad_controller is not { } controller) return;
            controller.Enable(GamepadNavigationController.OpenMethod.GetAll);
            if (BaseGUI.shows_focus && cell.Alive()?.gamepad_item is { } focus) controller.SetFocusedItem(focus);
        }, call_only_one_time: true);
        count_window.Open(item.id, 1, movable, count => move(count, true), price_calculate_delegate: price);
    }
}
