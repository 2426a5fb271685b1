/*
 * Fills a list of cells with the items of one inventory. Init decides whether the template's cells
 * are a fixed set or a single prefab to copy; Open makes the cells if needed, wires their events
 * and calls Redraw, which can be called again when the contents change. Events go from a cell
 * through OnItemOver, OnItemOut or OnItemPress to the delegates that the owner has set. Open adds
 * cells without emptying the list, so Hide or Clear has to come before the widget is opened again.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// The cells of one inventory. It makes them from the template cell below it; a template with several cells keeps just
/// these. InventoryWidget.Looks.cs has its size, prices and what is greyed.
/// </summary>
public partial class InventoryWidget : BaseInventoryWidget
{
    /// <summary>What a window does with an item that it may not take.</summary>
    public enum ItemFilterResult
    {
        Active = 0,
        Inactive = 1,
        Hide = 2,
        Unknown = 3,
    }

    public delegate void ItemDelegate(BaseItemCellGUI cell);
    public delegate ItemFilterResult ItemFilterDelegate(Item? item, InventoryWidget widget);
    public delegate float ItemPriceDelegate(Item item, int count_modificator);

    /// <summary>Also shows what is carried overhead.</summary>
    public bool can_show_2h_items;
    public bool sort = true;
    public bool show_empty_as_invisible;

    /// <summary>
    /// Filled cells come first and empty ones after them. An index here isn't an index in the
    /// inventory, because Redraw passes over some items.
    /// </summary>
    [Runtime] public readonly List<BaseItemCellGUI> items = [];
    [Runtime] public ItemDelegate? on_over;
    [Runtime] public ItemDelegate? on_out;
    [Runtime] public ItemDelegate? on_press;

    private bool _interaction_enabled = true;

    public Item? inventory_item { get; private set; }
    public Grid? items_table { get; private set; }
    public BaseItemCellGUI? item_prefab { get; private set; }

    /// <summary>The template has its cells already.</summary>
    public bool custom_size { get; private set; }
    public bool dont_show_empty_rows { get; private set; }

    /// <summary>
    /// The setter reaches the cells that exist now; MakeCell gives the value to those made later.
    /// </summary>
    public bool interaction_enabled
    {
        get => _interaction_enabled;
        set
        {
            _interaction_enabled = value;
            foreach (var cell in items) cell.interaction_enabled = value;
        }
    }

    public override void Init()
    {
        // A second run would find the cells made by Open and take them for a fixed set.
        if (initialized) return;
        items.Clear();
        Node.GetAllBelow(items, true);
        item_prefab = items.FirstOrDefault();
        custom_size = items.Count > 1;
        if (!custom_size)
        {
            // The prefab leaves the list, so Clear can't destroy it and Redraw never fills it.
            items.Clear();
            item_prefab?.Node.SetActive(false);
        }
        FindItemsTable();
        Hide();
        initialized = true;
        inventory_lock_widget.Alive()?.Node.SetActive(false);
    }

    public void FindItemsTable()
    {
        // If there are several grids below, the last one found holds the cells.
        items_table = Node.GetAllBelow<Grid>(true).LastOrDefault();
        if (items_table == null) Log.Error("Can't find the items table (grid)");
    }

    public virtual void Open(Inventory? shown, bool gamepad, int navigation_group, int navigation_sub_group, bool hide_empty_rows, int custom_line_length)
    {
        if (!initialized) Init();
        Node.SetActive(true);
        // Without an inventory, one made from the player is shown.
        shown ??= new Inventory(MainGame.me.player);
        base.Open(shown, gamepad, InventoryType.None);
        (inventory_item, dont_show_empty_rows) = (shown.data, hide_empty_rows);
        // Changes the limit of the grid itself and turns on auto_width, so that
        // RecalculateWidgetSize fits the width to the new line. Zero leaves the grid's own limit.
        if (custom_line_length > 0 && items_table is { } grid) (grid.Limit, auto_width) = (custom_line_length, true);
        if (!custom_size) for (var i = 0; i < shown.size; i++) items.Add(MakeCell());
        // Comes after the cells are made, since it wires those in the list. Redraw only fills
        // them.
        UpdateItemsCallbacksAndStuff(navigation_group, navigation_sub_group);
        Redraw();
    }

    public override void Redraw()
    {
        DrawLock();
        if (inventory_item is null) return;
        // Done before the loop, because the cells are filled in the order of this list.
        if (sort) inventory_item.Sort();
        // Moves on only when an item is drawn, so skipped ones leave no gap: A, null, B in three
        // cells gives A, B and an empty cell. Items beyond the last cell aren't shown.
        var next = 0;
        foreach (var item in inventory_item.inventory)
        {
            if (next >= items.Count) break;
            if (item is null || (item.definition is { is_big: true } && !can_show_2h_items)) continue;
            Draw(items[next++], item);
        }
        while (next < items.Count) Draw(items[next++], Item.empty);
        if (!custom_size) RecalculateWidgetSize();
    }

    public void Hide()
    {
        // A fixed set can't be made again from a prefab, so its cells are emptied and stay, and
        // the node stays active.
        if (custom_size)
        {
            foreach (var cell in items) cell.DrawEmpty();
            return;
        }
        Clear();
        Node.SetActive(false);
    }

    /// <summary>
    /// Destroys the listed cells, a fixed set included; Hide is the method that spares those. Open
    /// makes new ones only if custom_size is false.
    /// </summary>
    public virtual void Clear()
    {
        foreach (var cell in items) cell.Alive()?.Node.DestroyNow();
        items.Clear();
    }

    public void ClearItems() => Clear();

    /// <summary>
    /// Can be set after Open: the cells call the widget's own methods, which read these delegates
    /// when an event comes.
    /// </summary>
    public void SetCallbacks(ItemDelegate? over, ItemDelegate? left, ItemDelegate? press) => (on_over, on_out, on_press) = (over, left, press);

    public void UpdateItemsCallbacksAndStuff(int navigation_group, int navigation_sub_group)
    {
        foreach (var cell in items)
        {
            cell.SetCallbacks(OnItemOver, OnItemOut, OnItemPress);
            cell.InitInputBehaviour(navigation_group, navigation_sub_group);
            cell.InitTooltips();
        }
    }

    /// <summary>
    /// Compares references, so two stacks of the same kind aren't taken for each other.
    /// </summary>
    public BaseItemCellGUI? GetItemCellGuiForItem(Item item) => items.Find(cell => ReferenceEquals(cell.item, item));

    /// <summary>
    /// Gives null past the end; the index must not be negative.
    /// </summary>
    public BaseItemCellGUI? ItemAt(int index) => index < items.Count ? items[index] : null;

    /// <summary>The cells of the first or the last row lead to the other widget.</summary>
    public override void SetCustomNavigationTarget(BaseInventoryWidget widget, Direction direction)
    {
        var target = widget.GetFirstNavigationItem(direction);
        var line = items_table is { Limit: > 0 } grid ? grid.Limit : items.Count;
        // Index of the first cell in the last row: 10 cells in lines of 4 give 9 / 4 * 4 = 8, so
        // cells 8 and 9 are linked. Up links the first row instead, here cells 0 to 3.
        var last_row = items.Count <= line ? 0 : (items.Count - 1) / line * line;
        var (from, to) = direction == Direction.Up ? (0, Math.Min(line, items.Count)) : (last_row, items.Count);
        for (var i = from; i < to; i++) items[i].gamepad_item?.SetCustomDirectionItem(target, direction);
    }

    protected virtual void OnItemOver(BaseItemCellGUI cell) => on_over?.Invoke(cell);

    private void OnItemOut(BaseItemCellGUI cell) => on_out?.Invoke(cell);

    private void OnItemPress(BaseItemCellGUI cell) => on_press?.Invoke(cell);

    private BaseItemCellGUI MakeCell()
    {
        var cell = item_prefab!.Node.Copy(item_prefab.Node.Parent, active: true).Get<BaseItemCellGUI>()!;
        cell.interaction_enabled = _interaction_enabled;
        return cell;
    }

    private void Draw(BaseItemCellGUI cell, Item item)
    {
        cell.DrawItem(item);
        // Turns off what is inside the cell and not its node, so an empty cell still keeps its
        // place in the grid.
        if (show_empty_as_invisible) cell.container.container?.SetActive(item.IsNotEmpty());
    }
}
