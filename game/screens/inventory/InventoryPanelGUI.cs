/*
 * Keeps what is selected in the panel and passes the cells' events on to the window that uses it.
 * An over or press event comes from a cell through its widget to OnItemOver or OnItemPress; Select
 * stores widget, cell and item first, so the window's callback can already read the new selection.
 * The remaining methods hand redrawing, filters, prices and greying to the widgets and write the
 * money labels. Filters, prices and equipped icons go to the ordinary widgets, while Redraw and
 * greying reach the custom ones as well.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// Several inventories in one scrolling column, each in a widget of its own, with the money below. It knows what the
/// player was on last; <see cref="last"/> is the panel that he touched last. InventoryPanelGUI.Widgets.cs makes the column.
/// </summary>
public sealed partial class InventoryPanelGUI : Behaviour
{
    public Label? money_label;
    public Label? panel_title;
    public Picture? spr_head;
    public bool draw_equipped_icons;
    public bool dont_show_empty_rows;
    public bool hideMainInventoryHeader;

    /// <summary>In place of the money alone, for who owes some.</summary>
    public Node? bottom_bar_with_debt;
    public Label? money_label_2;
    public Label? debt_label;

    /// <summary>
    /// May outlast its cell, because a rebuild of the column destroys the cells. Read it through
    /// selected_item_gui, which gives null for a cell that is gone.
    /// </summary>
    private BaseItemCellGUI? _selected_item_gui;
    private Action? _on_over;
    private Action? _on_out;
    private Action? _on_press;
    private Action? _on_custom_widget_over;

    public static InventoryPanelGUI? last { get; private set; }

    /// <summary>
    /// Starts as an empty inventory, so the money can be drawn before the first Open.
    /// </summary>
    public MultiInventory multi_inventory { get; private set; } = new();
    public BaseInventoryWidget? selected_widget { get; private set; }
    /// <summary>
    /// Stored apart from the cell, so it is still known when the cell has been destroyed. Setting
    /// selected_item_gui to null clears it.
    /// </summary>
    public Item? selected_item { get; private set; }

    public BaseItemCellGUI? selected_item_gui
    {
        get => _selected_item_gui.Alive();
        set
        {
            _selected_item_gui = value;
            selected_item = value.Alive()?.item;
        }
    }

    /// <summary>
    /// Also true when nothing is selected or the widget is gone, which is why selection_is_at_hand
    /// asks for a live widget first.
    /// </summary>
    public bool selected_widget_is_not_main => selected_widget.Alive() is not { } widget || !widget.IsMain();
    public bool selected_item_is_empty => selected_item is null || selected_item.IsEmpty();

    /// <summary>The bag that the selected item lies in, if it lies in one.</summary>
    public Item? selected_bag => selected_widget.Alive()?.inventory_data is { is_bag: true } bag ? bag : null;

    /// <summary>The player may act on pockets and bags, not on what only lies near.</summary>
    public bool selection_is_at_hand => selected_widget.Alive() is { } && (!selected_widget_is_not_main || selected_bag is not null);

    public void SetCallbacks(Action? on_over, Action? on_out, Action? on_press, Action? on_custom_widget_over) =>
        (_on_over, _on_out, _on_press, _on_custom_widget_over) = (on_over, on_out, on_press, on_custom_widget_over);

    public void Redraw()
    {
        foreach (var widget in _widgets) widget.Redraw();
        foreach (var widget in _custom_widgets) widget.Redraw();
        if (draw_equipped_icons) DrawEquippedIcons();
        RedrawMoney();
        // Redrawing can change the height of a widget, so the column is laid out after all of them
        // are done.
        _widgets_table?.Reposition();
        RefreshSelectedItem();
    }

    public void RedrawMoney() => Write(money_label, Trading.FormatMoney(multi_inventory.money, print_zero: true));

    /// <summary>
    /// Turns the bar on and fills its own two labels. Hide turns it off again; Clear doesn't, so it
    /// stays through a FullRedraw.
    /// </summary>
    public void RedrawMoneyWithDebt(float debt_value)
    {
        bottom_bar_with_debt?.SetActive(true);
        Write(money_label_2, Trading.FormatMoney(multi_inventory.money, print_zero: true));
        Write(debt_label, NQL.Labelled(NQL.L("debt_label"), Trading.FormatMoney(debt_value, print_zero: true)));
    }

    public void FilterItems(InventoryWidget.ItemFilterDelegate filter)
    {
        foreach (var widget in _widgets) widget.FilterItems(filter);
        // A filter can hide cells and so shrink widgets, which moves those below.
        _widgets_table?.Reposition();
    }

    public void UpdatePrices(InventoryWidget.ItemPriceDelegate price_delegate, int count_modificator)
    {
        foreach (var widget in _widgets) widget.UpdatePrices(price_delegate, count_modificator);
    }

    public void SetInactiveStateToEmptyCells()
    {
        foreach (var widget in _widgets) widget.SetInactiveStateToEmptyCells();
    }

    public void DrawEquippedIcons()
    {
        foreach (var widget in _widgets) widget.DrawEquippedIcons();
    }

    /// <summary>
    /// Sets what the player can't use here to half alpha. With a main widget, a bag and a chest,
    /// do_not_gray_bags leaves just the chest grey; without it the bag is greyed too. Custom
    /// widgets are greyed in both cases.
    /// </summary>
    public void SetGrayToNotMainWidgets(bool do_not_gray_bags)
    {
        foreach (var widget in _widgets)
            if (!widget.IsMain() && !(do_not_gray_bags && widget.inventory_data is { is_bag: true })) SetGray(widget);
        foreach (var widget in _custom_widgets) SetGray(widget);

        static void SetGray(BaseInventoryWidget widget)
        {
            if (widget.Get<Widget>() is { } box) box.Alpha = 0.5f;
        }
    }

    /// <summary>
    /// Asks the ordinary widgets from top to bottom and takes the first match. Custom widgets
    /// aren't searched, so an item shown just there gives null.
    /// </summary>
    public BaseItemCellGUI? GetItemCellGuiForItem(Item? item)
    {
        if (item is null) return null;
        foreach (var widget in _widgets) if (widget.GetItemCellGuiForItem(item) is { } cell) return cell;
        return null;
    }

    /// <summary>The focus goes to the item that had it last, or to the first thing there is.</summary>
    public void InitGamepad(GamepadNavigationController? controller)
    {
        if (controller == null) return;
        controller.ReinitItems(false);
        // The first thing gets the focus not only when the item has no cell, but also when its
        // cell has no gamepad_item.
        if (GetItemCellGuiForItem(selected_item)?.gamepad_item is { } item) controller.SetFocusedItem(item, false);
        else controller.FocusOnFirstIfAny();
    }

    /// <summary>
    /// Repeats the over event on the selected cell, unless the cell is gone or empty. With a mouse
    /// this is left out after the count window; with a gamepad it is done in both cases.
    /// </summary>
    public void UpdateSelection(bool after_item_count_gui)
    {
        if (selected_item_gui is not { id_empty: false } cell) return;
        if (BaseGUI.for_gamepad) cell.OnOver(true);
        else if (!after_item_count_gui) cell.OnOver(false);
    }

    public void ClearSelection() => selected_item_gui = null;

    public void OnItemOver(BaseInventoryWidget widget, BaseItemCellGUI cell)
    {
        var gui = GUIElements.me;
        // While a context menu or dialog is open, passing over other cells must not change the
        // selection that it was opened for.
        if (gui.context_menu_bubble is { IsDestroyed: false, is_shown: true } || gui.dialog is { IsDestroyed: false, is_shown: true }) return;
        Select(widget, cell);
        _on_over?.Invoke();
    }

    public void OnItemOut(BaseItemCellGUI cell) => _on_out?.Invoke();

    public void OnItemPress(BaseInventoryWidget widget, BaseItemCellGUI cell)
    {
        Select(widget, cell);
        _on_press?.Invoke();
    }

    /// <summary>
    /// Setting the cell to null also clears selected_item, so the callback finds a widget but no
    /// item.
    /// </summary>
    public void OnCustomItemOver(CustomInventoryWidget widget)
    {
        (selected_widget, selected_item_gui) = (widget, null);
        _on_custom_widget_over?.Invoke();
    }

    private void Select(BaseInventoryWidget widget, BaseItemCellGUI cell)
    {
        // Has to run before the new cell is stored, since it needs the old one. Pressing the cell
        // that is already selected leaves its look alone.
        if (selected_item_gui is { } before && before != cell) before.SetVisualyOveredState(false, BaseGUI.for_gamepad);        // no finger leaves a cell
        (last, selected_widget, selected_item_gui) = (this, widget, cell);
    }

    /// <summary>After a move another item may lie in the selected cell.</summary>
    private void RefreshSelectedItem()
    {
        // Unlike the setter of selected_item_gui, this leaves selected_item as it is when the cell
        // is gone.
        if (selected_item_gui is { } cell) selected_item = cell.item;
    }

    private static void Write(Label? label, string text)
    {
        if (label != null) label.Text = text;
    }
}
