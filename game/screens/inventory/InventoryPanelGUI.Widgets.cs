/*
 * Builds and tears down the scrolling column of an inventory panel. Init gathers the templates;
 * Open and FullRedraw then clear the column and let DoOpening copy one widget per inventory, with
 * separators between them. The copies go into _widgets or _custom_widgets, which the panel's other
 * methods loop over, so Clear empties both lists and _separators together. After a build the
 * column is laid out again in the next two late updates, and ScrollBack sets the scroll position
 * each time. Init has to come before Open, since the templates are null until then.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

public sealed partial class InventoryPanelGUI
{
    private const string SOUL_CONTAINER = "soul_container_widget";
    private const int SEPARATOR_HEIGHT = 6;

    /// <summary>
    /// Keyed by node name, which AddWidget matches with an inventory's preset. Two presets of the
    /// same name would make Add throw in Init.
    /// </summary>
    private readonly Dictionary<string, CustomInventoryWidget> _custom_widgets_presets = [];
    private readonly List<InventoryWidget> _widgets = [];
    private readonly List<CustomInventoryWidget> _custom_widgets = [];
    private readonly List<Node> _separators = [];
    private ScrollView? _scroll_view;
    private Arrangement? _widgets_table;
    private InventoryWidget _inventory_widget_prefab = null!;
    private BagInventoryWidget? _bag_inventory_widget_prefab;
    private SoulContainerInventoryWidget? _soul_container_widget;

    /// <summary>Frames until the new widgets have found their places.</summary>
    private int _settling;
    /// <summary>
    /// The scroll position to go back to; null means the top. DoOpening clears it, so FullRedraw
    /// can set it only afterwards.
    /// </summary>
    private Vector2? _place;

    public IReadOnlyList<InventoryWidget> widgets => _widgets;

    public void Init()
    {
        // The bag's and the soul container's widgets can be found by this search too, so the exact
        // type picks the plain template.
        _inventory_widget_prefab = Node.GetAllBelow<InventoryWidget>(true).Find(static widget => widget.GetType() == typeof(InventoryWidget))!;
        _inventory_widget_prefab.Init();
        (_bag_inventory_widget_prefab = Node.GetBelow<BagInventoryWidget>(true))?.Init();
        (_soul_container_widget = Node.GetBelow<SoulContainerInventoryWidget>(true))?.Init();
        _scroll_view = Node.GetBelow<ScrollView>(true);
        _widgets_table = _scroll_view?.Node.GetBelow<Table>(true);
        // A link that already has a view of its own keeps it.
        foreach (var link in Node.GetAllBelow<ScrollLink>(true)) link.View ??= _scroll_view;
        foreach (var preset in Node.GetAllBelow<CustomInventoryWidget>(true))
        {
            preset.Init();
            _custom_widgets_presets.Add(preset.Node.Name, preset);
            preset.Node.SetActive(false);
        }
        Node.SetActive(false);
    }

    public void Open(MultiInventory shown, int navigation_group, int navigation_sub_group = 0, bool clear_name = false, int custom_line_length = 0, bool is_debt_show = false)
    {
        Node.SetActive(true);
        Clear();
        DoOpening(shown, navigation_group, navigation_sub_group, clear_name, custom_line_length, is_debt_show);
    }

    /// <summary>What was being looked at stays in sight.</summary>
    public void FullRedraw(MultiInventory shown, int navigation_group, int navigation_sub_group = 0, bool clear_name = false, int custom_line_length = 0)
    {
        // Read before Clear, which resets the scroll view and would lose it.
        var place = _scroll_view?.Node.LocalPosition;
        Clear();
        DoOpening(shown, navigation_group, navigation_sub_group, clear_name, custom_line_length, false);
        _place = place;
        ScrollBack();
    }

    public void Hide()
    {
        Clear();
        bottom_bar_with_debt?.SetActive(false);
        Node.SetActive(false);
    }

    public void Clear()
    {
        _widgets.RemoveAndClear();
        _custom_widgets.RemoveAndClear();
        _separators.RemoveAndClear();
        _widgets_table?.Reposition();
        if (_scroll_view == null) return;
        // A tween still running on the view could move it again after the reset, so it is stopped
        // first.
        Tweens.Kill(_scroll_view.Node);
        _scroll_view.ResetPosition();
    }

    protected override void OnLateUpdate()
    {
        if (_settling == 0) return;
        _settling--;
        _widgets_table?.Reposition();
        ScrollBack();
    }

    private void ScrollBack()
    {
        if (_scroll_view == null) return;
        if (_place is { } place)
        {
            _scroll_view.Node.LocalPosition = place;
            // The rebuilt column may be shorter than the old one, so the restored position has to
            // be brought back within its bounds.
            _scroll_view.KeepWithin();
        }
        else _scroll_view.SetPosition(vertical: true, 0);
    }

    private void DoOpening(MultiInventory shown, int group, int sub_group, bool clear_name, int line_length, bool is_debt_show)
    {
        Box.UpdateAllAnchors(Node);
        multi_inventory = shown;
        var is_control = GlobalCraftControlGUI.is_global_control_active;
        // True under global craft control when none of the inventories is the player's own. No
        // widget is then made main, bags get the plain template and the first name is kept.
        var from_afar = is_control && !shown.all.Exists(static inventory => ReferenceEquals(inventory.data, MainGame.me.player?.data));
        BaseInventoryWidget? previous = null;
        foreach (var inventory in shown.all)
        {
            // A skipped inventory uses up neither a separator nor a navigation sub-group: with a
            // start of 0 and the second of three skipped, the others get 0 and 1.
            if (inventory is null || (is_control && inventory.size <= 0)) continue;
            if (previous is null && !from_afar && clear_name) inventory.ClearName();
            if (previous is not null) AddSeparator();
            previous = AddWidget(inventory, previous, from_afar, group, sub_group++, line_length);
        }
        _widgets_table?.Reposition();
        (_settling, _place) = (2, null);
        _scroll_view?.ResetPosition();
        if (draw_equipped_icons) DrawEquippedIcons();
        RedrawMoney();
        if (bottom_bar_with_debt != null && is_debt_show && RefugeesCampEngine.GetPlayersDebt() is not 0 and var debt) RedrawMoneyWithDebt(debt);
        // selected_item is kept, so InitGamepad can look for the same item among the new cells.
        selected_widget = null;
    }

    private BaseInventoryWidget AddWidget(Inventory inventory, BaseInventoryWidget? previous, bool from_afar, int group, int sub_group, int line_length)
    {
        // A custom preset goes before the other templates. An unknown name is logged, and the
        // inventory is still shown with the bag's or the plain template.
        if (_custom_widgets_presets.TryGetValue(inventory.preset, out var preset)) return AddCustomWidget(preset, inventory, previous, group, sub_group);
        if (inventory.preset is not ("" or SOUL_CONTAINER)) Log.Error($"No custom preset: {inventory.preset}");

        var template = inventory.preset == SOUL_CONTAINER && _soul_container_widget != null ? _soul_container_widget
            : inventory.data.is_bag && !from_afar && _bag_inventory_widget_prefab != null ? _bag_inventory_widget_prefab
            : _inventory_widget_prefab;
        var widget = template.Node.Copy(_inventory_widget_prefab.Node.Parent, active: true).Get<InventoryWidget>()!;
        widget.Open(inventory, BaseGUI.for_gamepad, group, sub_group, dont_show_empty_rows, line_length);
        widget.SetCallbacks(cell => OnItemOver(widget, cell), OnItemOut, cell => OnItemPress(widget, cell));
        // Custom widgets aren't counted, so the first ordinary widget becomes main even if a
        // custom one stands above it. The test has to come before the widget is added to the list.
        if (!from_afar && _widgets.Count == 0)
        {
            widget.SetMain();
            if (hideMainInventoryHeader) widget.DropHeader();
        }
        _widgets.Add(widget);
        // Links are set on the ordinary widget of a mixed pair: here its first row leads up to the
        // custom widget above, and AddCustomWidget leads the last row of an ordinary one down.
        if (previous is CustomInventoryWidget) widget.SetCustomNavigationTarget(previous, Direction.Up);
        return widget;
    }

    private CustomInventoryWidget AddCustomWidget(CustomInventoryWidget preset, Inventory inventory, BaseInventoryWidget? previous, int group, int sub_group)
    {
        var widget = preset.Node.Copy(_inventory_widget_prefab.Node.Parent, active: true).Get<CustomInventoryWidget>()!;
        widget.Open(inventory, BaseGUI.for_gamepad, group, sub_group, () => OnCustomItemOver(widget));
        _custom_widgets.Add(widget);
        if (previous is InventoryWidget) previous.SetCustomNavigationTarget(widget, Direction.Down);
        return widget;
    }

    private void AddSeparator()
    {
        // Gets the same parent as the widgets, so that it stands in the column between two of
        // them.
        var separator = Node.Create("separator", _inventory_widget_prefab.Node.Parent);
        separator.Add<Widget>().Resize(2, SEPARATOR_HEIGHT);
        _separators.Add(separator);
    }
}
