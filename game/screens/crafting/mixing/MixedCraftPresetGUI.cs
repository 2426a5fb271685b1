/*
 * Prepares a fixed set of slot cells and reads them back: Init gathers the cells below the node
 * and hides it, Open shows it with its slots emptied. Init has to come first, since the other
 * instance methods walk the list it fills.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>One layout of slots. Stations name theirs, and it is found by its node's name.</summary>
public sealed class MixedCraftPresetGUI : Behaviour
{
    [Runtime] public List<BaseItemCellGUI> items = [];

    public void Init(Action<BaseItemCellGUI> on_over, Action<BaseItemCellGUI> on_select)
    {
        items = Node.GetAllBelow<BaseItemCellGUI>(true);
        foreach (var cell in items)
        {
            cell.SetCallbacks(cell => on_over(cell), null, cell => on_select(cell));
            cell.InitTooltips();
        }
        Node.SetActive(false);
    }

    public void Open()
    {
        Node.SetActive(true);
        foreach (var cell in items) cell.InitInputBehaviour();
        ClearItems();
    }

    /// <summary>
    /// Keeps one entry per cell in cell order; a slot without an item gives Item.empty, so indexes
    /// still match the slots.
    /// </summary>
    public List<Item> GetSelectedItems() => items.ConvertAll(static cell => cell.item ?? Item.empty);

    public void ClearItems()
    {
        foreach (var cell in items) Draw(cell, null);
    }

    /// <summary>An empty slot asks to be pressed.</summary>
    public static void Draw(BaseItemCellGUI cell, Item? item)
    {
        cell.DrawItem(item ?? Item.empty);
        if (item is null) cell.DrawIcon("i_additem");
        cell.interaction_enabled = true;
        cell.SetInactiveState(false);
    }
}
