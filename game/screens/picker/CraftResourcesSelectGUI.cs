/*
 * Shows the inventories of an object, greys what the caller's filter refuses, and hands back one
 * chosen item. Open stores the callback and fills the panel, OnItemSelect records the choice and
 * goes back, and Hide reports it. The answer thus leaves by a single way, whether the player chose
 * something or just closed the window. Choices reads the state of the cells, so it means something
 * only after the panel has been filtered.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// Lets the player pick one of somebody's things for a craft. Whoever opens it says what may be picked, and hears of the
/// choice when the picker closes: null without one.
/// </summary>
public sealed class CraftResourcesSelectGUI : BaseGUI, IAtHand
{
    public delegate void ResourceSelectResultDelegate(Item? item);

    /// <summary>Says that there is no choice.</summary>
    public Label? nothing;

    private InventoryPanelGUI _inventory_panel = null!;
    private ResourceSelectResultDelegate? _result_delegate;
    /// <summary>
    /// Reset to null by each Open and set only in OnItemSelect, so closing without a choice reports
    /// null.
    /// </summary>
    private Item? _selected_result;

    public BaseItemCellGUI? current_item_gui => _inventory_panel.selected_item_gui;
    public Item? current_item => _inventory_panel.selected_item;
    /// <summary>
    /// False without a cell, on an inactive cell and on an empty one. OnItemSelect and the key
    /// hints both rely on it, so that they agree.
    /// </summary>
    public bool current_item_is_selectable => current_item_gui is { is_inactive_state: false } && !_inventory_panel.selected_item_is_empty;

    public override void Init()
    {
        _inventory_panel = Node.GetBelow<InventoryPanelGUI>(true)!;
        _inventory_panel.Init();
        // OnItemOver serves twice, for entering a cell and as the last callback, because it reads
        // the panel's present selection instead of taking a cell.
        _inventory_panel.SetCallbacks(OnItemOver, null, OnItemSelect, OnItemOver);
        _selected_result = null;
        base.Init();
    }

    public void Open(WorldGameObject obj, InventoryWidget.ItemFilterDelegate filter_delegate, ResourceSelectResultDelegate? result_delegate, bool force_ignore_toolbelt = false, string what_would_fit = "")
    {
        // A second Open would replace the callback of whoever is still waiting, so it is refused
        // before anything changes.
        if (is_shown)
        {
            Log.Error("CraftResourcesSelectGUI is already opened");
            return;
        }
        Open();
        (_selected_result, _result_delegate) = (null, result_delegate);
        var shown = obj.GetMultiInventory(player_mi: MultiInventory.PlayerMultiInventory.DontChange, sort_wgos: true, include_bags: true);
        // The toolbelt goes in second place, behind the first inventory. The count is checked
        // because inserting at 1 into an empty list would throw.
        if (obj.is_player && shown.all.Count > 0 && !force_ignore_toolbelt) shown.all.Insert(1, Inventory.OfToolbelt(obj.data, "Instruments"));
        _inventory_panel.Open(shown, 0);
        _inventory_panel.FilterItems(filter_delegate);
        _inventory_panel.SetInactiveStateToEmptyCells();
        // Must follow the filter and the greying of empty cells, since Choices counts only cells
        // that are neither empty nor inactive.
        nothing.Alive()?.Node.SetActive(!Choices.Any());
        if (what_would_fit != "" && nothing != null) nothing.Text = what_would_fit;
        if (gamepad_controller is { } controller)
        {
            controller.Enable();
            controller.ReinitItems(false);
            if (shows_focus) FocusOnFirstChoice(controller);
        }
        OnItemOver();
    }

    /// <summary>Nobody waits for the choice any more.</summary>
    public void ClearResultDelegate() => _result_delegate = null;

    public void OnCloseBtnPressed() => OnClosePressed();

    public override void Hide(bool play_hide_sound = true)
    {
        // Read before base.Hide, so that hiding a picker that is not shown calls nobody. The
        // callback comes last, when the panel and the window have already been hidden.
        var was_shown = is_shown;
        _inventory_panel.Hide();
        base.Hide(play_hide_sound);
        if (was_shown) _result_delegate?.Invoke(_selected_result);
    }

    private IEnumerable<BaseItemCellGUI> Choices =>
        _inventory_panel.widgets.SelectMany(static widget => widget.items).Where(static cell => !cell.id_empty && !cell.is_inactive_state);

    /// <summary>Whoever came with the mouse begins with what can be chosen, too.</summary>
    public override bool OnPressedSelect()
    {
        // Takes the key only when the controller is enabled and nothing has the focus; that first
        // press just places the focus. Otherwise the base class handles the selection.
        if (gamepad_controller is not { is_enabled: true, focused_item: null } controller) return base.OnPressedSelect();
        FocusOnFirstChoice(controller);
        return true;
    }

    private void FocusOnFirstChoice(GamepadNavigationController controller)
    {
        // When nothing can be chosen, the focus still goes to whatever the controller finds first,
        // so that the keys have a place to start.
        if (Choices.FirstOrDefault()?.gamepad_item is { } first) controller.SetFocusedItem(first);
        else controller.FocusOnFirstIfAny();
    }

    private void OnItemOver()
    {
        if (shows_focus) button_tips?.Print(GameKeyTip.Select(current_item_is_selectable, gamepad_only: false), GameKeyTip.Back(gamepad_only: false));
        else if (_inventory_panel.selected_item_is_empty) current_item_gui?.SetVisualyOveredState(false, false);
    }

    private void OnItemSelect()
    {
        if (!current_item_is_selectable || SnorvInput.GetKeyDown(GameKey.RightClick)) return;
        // Stored before going back, because Hide passes on whatever _selected_result holds at that
        // moment.
        _selected_result = current_item;
        OnPressedBack();
    }
}
