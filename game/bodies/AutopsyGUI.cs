/*
 * Holds the window's state and leads it from opening to closing. Open takes the body from the
 * station, lets ListParts build _parts from it, and Redraw shows both. Pointer or focus on a cell
 * reaches OnPartOver, which sets the tips and remembers the cell; a press goes to OnPartPressed.
 * _body is the real item on the table, while _parts is only what the grid displays.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// The mortuary table: who lies there, and what is in him. A press takes a part out, the first cell puts one in; both are
/// crafts of the table, named after it and the part. AutopsyGUI.Parts.cs knows them.
/// </summary>
public sealed partial class AutopsyGUI : StationGUI
{
    private const int BODY_ITEMS_GROUP = 1;
    private const int LINE = 5;
    private const int CELLS = 20;

    public Node? no_body_label;
    public BodyPanelGUI body_panel = null!;
    public Button remove_body_button = null!;
    public InventoryWidget _inventory_widget = null!;
    public UniversalObjectInfoGUI? _universal_info;

    private List<BodyPartGUI> _body_parts = [];
    private Item? _body;
    /// <summary>
    /// Rebuilt at each opening and dropped on hiding. It mixes the body's own parts with substitute
    /// items, so removing something here would not take it from the body.
    /// </summary>
    private Item _parts = new();
    /// <summary>
    /// The cell last reached, so that focus can return to it when a window above closes. Null until
    /// a cell is reached.
    /// </summary>
    private BaseItemCellGUI? _last_body_item;

    /// <summary>
    /// Turns false once the station is crafting. The station must be set before this is read.
    /// </summary>
    protected override bool can_stay_open => base.can_stay_open && !station!.components.craft.is_crafting;

    public override void Init()
    {
        _body_parts = Node.GetAllBelow<BodyPartGUI>(true);
        foreach (var marker in _body_parts) marker.Init();
        _inventory_widget.Init();
        _inventory_widget.SetCallbacks(OnPartOver, null, OnPartPressed);
        GamepadSelectableButton.Bind(remove_body_button, DropBody, can_select => PrintTips("select", can_select));
        base.Init();
    }

    public override void Open(WorldGameObject craft_obj)
    {
        // A second call must not swap station and body under an open window.
        if (is_shown) return;
        Open();
        (station, _body, _last_body_item) = (craft_obj, craft_obj.GetBodyFromInventory(), null);
        _body?.SetInventorySize(BodyDefinition.BODY_SIZE);              // old saves know of no size
        if (_body is null) Log.Info("AutopsyGUI: no body in inventory, drawing empty");
        // Needs _body and station set, since the craft keys contain the station's id. Redraw comes
        // after it because it hands _parts to the grid.
        ListParts();
        Redraw();
        PrintTips("", false);
        FocusWhenDrawn(BODY_ITEMS_GROUP);
    }

    public override void Hide(bool play_hide_sound = true)
    {
        if (is_shown)
        {
            // Only a window that was shown leads back to global control; hiding a closed one must
            // not bring that up.
            if (GlobalCraftControlGUI.is_global_control_active) GlobalCraftControlGUI.Reopen();
            _parts = new Item();
            _inventory_widget.Hide();
        }
        base.Hide(play_hide_sound);
    }

    public override void OnAboveWindowClosed()
    {
        if (!is_shown) return;
        // The focusable items are gathered again before one of them is given the focus.
        CollectFocusable();
        if (shows_focus && _last_body_item.Alive()?.gamepad_item is { } focus) gamepad_controller!.SetFocusedItem(focus);
    }

    private void Redraw()
    {
        _universal_info.Alive()?.Draw(station!.GetUniversalObjectInfo());
        body_panel.Draw(_body);
        no_body_label?.SetActive(_body is null);
        // Only ever hides the markers; with a body present their state is left as it is.
        if (_body is null) foreach (var marker in _body_parts) marker.Node.SetActive(false);
        remove_body_button.Node.SetActive(_body is not null);
        // Under global control the button stays visible but can't be used.
        remove_body_button.Usable = _body is not null && !GlobalCraftControlGUI.is_global_control_active;
        _inventory_widget.Hide();
        _inventory_widget.Open(new Inventory(_parts), for_gamepad, BODY_ITEMS_GROUP, 0, false, LINE);
        _inventory_widget.interaction_enabled = _body is not null;
        // Without a body the empty cells are still drawn, but the gamepad can't stop on them.
        foreach (var cell in _inventory_widget.items) cell.gamepad_item!.active = _body is not null;
    }

    private void OnPartOver(BaseItemCellGUI cell)
    {
        _last_body_item = cell;
        // The insertion item's id also serves as the key of its tip.
        if (cell.item_id == INSERTION) PrintTips(INSERTION, true);
        else PrintTips("extract", GetExtractCraftDefinition(cell.item) is not null);
    }

    private void PrintTips(string text, bool active)
    {
        // Empty text means there is nothing to select, so only the closing tip is printed.
        if (text == "") button_tips?.Print(GameKeyTip.Close(gamepad_only: false));
        else button_tips?.Print(GameKeyTip.Select(text, active, gamepad_only: !shows_focus), GameKeyTip.Close(gamepad_only: false));
    }
}
