/*
 * Draws an inventory as a fixed set of counters found below the widget's node. Init collects the
 * counters and gives each a link back to the widget; Open stores the hover callback, puts the
 * counters into the caller's navigation group and redraws. Each counter asks the inventory for the
 * total of its own item_id, and when hovered it reports back through OnItemOver, which scrolls the
 * panel and calls the stored callback.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>For inventories that hold only a few known things: a counter for each instead of cells.</summary>
public class CustomInventoryWidget : BaseInventoryWidget
{
    public bool hide_empty_items;

    private List<CustomInventoryItem> _custom_items = [];
    private PanelAutoScroll? _panel_auto_scroll;
    private Action? _on_over;
    private Grid? _grid;

    public override void Init()
    {
        _custom_items = Node.GetAllBelow<CustomInventoryItem>(true);
        foreach (var counter in _custom_items) counter.Init(this);
        _panel_auto_scroll = Get<PanelAutoScroll>();
        foreach (var tooltip in Node.GetAllBelow<Tooltip>(true)) tooltip.Init();
        _grid = Node.GetBelow<Grid>(true);
    }

    public void Open(Inventory shown, bool gamepad, int navigation_group, int navigation_sub_group, Action? on_over)
    {
        // Must come before the loop and the Redraw: it runs Init, which fills _custom_items, and
        // sets the inventory that Redraw reads.
        Open(shown, gamepad, InventoryType.Custom);
        _on_over = on_over;
        foreach (var counter in _custom_items)
            if (counter.gamepad_item is { } item) (item.group, item.sub_group) = (navigation_group, navigation_sub_group);
        Redraw();
    }

    public override void Redraw()
    {
        // Nothing to count before the first Open.
        if (inventory is null) return;
        foreach (var counter in _custom_items)
        {
            counter.Redraw(inventory);
            // total_count is set by the counter's Redraw just before, so the order matters: a
            // count of 0 hides the counter, and a later 3 brings it back.
            if (hide_empty_items) counter.Node.SetActive(counter.total_count > 0);
        }
        if (hide_empty_items) _grid?.Reposition();
    }

    public override GamepadNavigationItem? GetFirstNavigationItem(Direction dir) => _custom_items.FirstOrDefault()?.gamepad_item;

    public void OnItemOver(string item_id)
    {
        _panel_auto_scroll?.Perform(true);
        _on_over?.Invoke();
    }
}

/// <summary>How many there are of one thing.</summary>
public sealed class CustomInventoryItem : Behaviour
{
    public string item_id = "";
    public Node? gamepad_frame;

    private Label? _counter_label;
    private CustomInventoryWidget _inventory_widget = null!;

    public int total_count { get; private set; }
    public GamepadNavigationItem? gamepad_item => Get<GamepadNavigationItem>();

    public void Init(CustomInventoryWidget inventory_widget)
    {
        _inventory_widget = inventory_widget;
        _counter_label = Node.GetBelow<Label>(true);
        gamepad_frame?.SetActive(false);
        // An item_id without a definition leaves the tooltip text as it is.
        if (GameBalance.me.GetDataOrNull<ItemDefinition>(item_id) is { } kind) Node.GetBelow<Tooltip>()?.SetText(kind.GetItemName());
        gamepad_item?.SetCallbacks(OnOver, () => gamepad_frame?.SetActive(false), null);
    }

    public void Redraw(Inventory inventory)
    {
        total_count = inventory.data.GetTotalCount(item_id, true);
        if (_counter_label != null) _counter_label.Text = $"x{total_count}";
    }

    public void OnOver()
    {
        gamepad_frame?.SetActive(true);
        _inventory_widget.OnItemOver(item_id);
    }
}
