/*
 * Fits an inventory widget to its cells and changes how they look: filters, prices, grey states,
 * icons and the lock. RecalculateWidgetSize does the fitting, by counting rows, laying out the
 * grid and setting height and width. DropHeader calls it after moving the cells up; Redraw and
 * FilterItems call it after changing cells, but not for a template with a fixed set of cells.
 */
using Hollowmere.Engine;

namespace Hollowmere;

public partial class InventoryWidget
{
    public bool auto_height = true;
    public bool auto_width;

    /// <summary>What header and margins add to the cells.</summary>
    public int auto_height_offset;
    public int auto_width_offset;

    // A shop's goods that the shopkeeper doesn't sell yet.
    public Widget? inventory_lock_widget;
    public Widget? inventory_lock_progressbar_w;
    public ProgressBar? lock_progress_bar;
    public Label? lock_descr_text;
    public Label? lock_tier_1;
    public Label? lock_tier_2;

    public void RecalculateWidgetSize()
    {
        if (items_table == null) FindItemsTable();
        if (items_table is not { } grid) return;
        // Without a limit in the grid all cells count as one line. The least is 1, because
        // DivideUp divides by it even when there are no cells.
        var line = grid.Limit > 0 ? grid.Limit : Math.Max(1, items.Count);
        // HideEmptyRows goes by filled cells and turns spare ones off; the other way counts active
        // cells, empty ones included.
        var rows = dont_show_empty_rows ? HideEmptyRows(line) : DivideUp(items.Count(static cell => cell.Node.ActiveSelf), line);
        grid.Reposition();
        if (!auto_height || Get<Widget>() is not { } own) return;
        own.Height = auto_height_offset + ((int)grid.Cell.Y * rows);
        if (auto_width) own.Width = auto_width_offset + ((int)grid.Cell.X * line);
        Box.UpdateAllAnchors(Node);         // the column measures it next, with its name and cells
    }

    /// <summary>The cells move up to where the name was.</summary>
    public void DropHeader()
    {
        // A header that is already off ends the call, so its height is taken away once only.
        if (header_container is not { ActiveSelf: true } header) return;
        header.SetActive(false);
        var height = header.Get<Widget>()!.Height;
        // The widget must shrink by just as much as the cells move up, or a gap would stay below
        // them.
        auto_height_offset -= height;
        if (items_table.Alive()?.Get<Widget>() is { Top: { } top } cells) cells.Top = new Side(top.Relative, top.Offset + height, top.Target);
        RecalculateWidgetSize();
        Box.UpdateAllAnchors(Node);
    }

    public void FilterItems(ItemFilterDelegate filter)
    {
        foreach (var cell in items)
        {
            // Each cell is asked about, empty ones too, so a filter has to cope with a null or
            // empty item. No result turns a hidden cell on again.
            var result = filter(cell.item, this);
            if (result is ItemFilterResult.Active or ItemFilterResult.Inactive) cell.SetGrayState(result == ItemFilterResult.Inactive);
            else if (result == ItemFilterResult.Hide) cell.Node.SetActive(false);
            else cell.DrawUnknown();
        }
        if (!custom_size) RecalculateWidgetSize();
    }

    public void UpdatePrices(ItemPriceDelegate? price_delegate, int count_modificator)
    {
        if (price_delegate is null) return;
        foreach (var cell in items)
        {
            // The delegate is called just for cells that have an id and aren't inactive, so it
            // needn't handle null.
            if (cell.id_empty || cell.is_inactive_state) cell.ClearPrice();
            else cell.SetItemPrice(price_delegate(cell.item!, count_modificator));
        }
    }

    public void SetInactiveStateToEmptyCells()
    {
        foreach (var cell in items) if (cell.id_empty) cell.SetInactiveState(true);
    }

    public void DrawEquippedIcons()
    {
        foreach (var cell in items) cell.DrawEquippedIcons();
    }

    public void InitForCraft(List<string> item_types)
    {
        foreach (var cell in items) if (!item_types.Contains(cell.item_id) && cell.widget is { } own) own.Alpha = cell.colors.inactive.A;
    }

    /// <summary>Leaves so many rows as the things need, and at least one.</summary>
    private int HideEmptyRows(int line)
    {
        int needed = 0, hidden = 0;
        foreach (var cell in items)
        {
            if (cell.id_empty) continue;
            if (cell.Node.ActiveSelf) needed++;
            else hidden++;
        }
        // With lines of 4, 5 filled cells in sight and 2 hidden by a filter, rows is 2. Hidden
        // cells take no place in the grid, so the cells up to index 9 (8 + 2) are kept: the 5 in
        // sight and 3 empty ones fill both rows.
        var rows = Math.Max(1, DivideUp(needed, line));
        for (var i = 0; i < items.Count; i++)
        {
            // A filled cell is never turned on here, so what a filter hid stays hidden.
            if (i >= (line * rows) + hidden) items[i].Node.SetActive(false);
            else if (items[i].id_empty) items[i].Node.SetActive(true);
        }
        return rows;
    }

    /// <summary>
    /// Runs with each Redraw. The lock follows is_locked; bar and description also need
    /// vendor_tier_info, without which they are turned off and the tier labels emptied.
    /// </summary>
    private void DrawLock()
    {
        if (inventory_lock_widget == null || inventory is null) return;
        inventory_lock_widget.Node.SetActive(inventory.is_locked);
        var tier = inventory.vendor_tier_info;
        lock_progress_bar.Alive()?.Node.SetActive(tier is not null);
        lock_descr_text.Alive()?.Node.SetActive(tier is not null);
        if (lock_tier_1 != null) lock_tier_1.Text = tier is null ? "" : $"(tr{tier.tier_1})";
        if (lock_tier_2 != null) lock_tier_2.Text = tier is null ? "" : $"(tr{tier.tier_2})";
        if (tier is null) return;
        inventory_lock_progressbar_w.Alive()?.Node.SetActive(tier.progressbar_visible);
        if (lock_progress_bar != null) lock_progress_bar.Value = tier.progress;
        if (lock_descr_text != null) lock_descr_text.Text = NQL.L(tier.progress >= 1 ? "vendor_tier_lock_next" : "vendor_tier_lock_info", NQCommons.GetRomeNumber(tier.tier_2));
        Box.UpdateAllAnchors(inventory_lock_widget.Node);
    }

    /// <summary>
    /// Rounds up: 9 cells in lines of 4 give 12 / 4 = 3 rows, 8 give 11 / 4 = 2. The line must be
    /// above zero.
    /// </summary>
    private static int DivideUp(int count, int line) => (count + line - 1) / line;
}
