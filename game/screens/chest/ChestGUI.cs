/*
 * Shows a chest's contents and the player's side by side and holds the game paused while they are
 * open. Init gives both panels the same callbacks; Open stores the chest, gathers the two
 * inventories and fills the panels, and FullRedrawPanels repeats the gathering and filling without
 * closing. CollectInventories reads _chest_obj without a check, so Open with a chest must have run
 * before a redraw.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// A chest beside the player's pockets. A press on a thing sends it to the other side; ChestGUI.Moving.cs has how, and
/// ChestGUI.Buttons.cs the buttons and hints. The world waits meanwhile.
/// </summary>
public sealed partial class ChestGUI : BaseGUI
{
    private const int PLAYER_GROUP = 1;
    private const int CHEST_GROUP = 2;

    public InventoryPanelGUI player_panel = null!;
    public InventoryPanelGUI chest_panel = null!;
    public Label? title;

    private MultiInventory _player_inventory = new();
    private MultiInventory _chest_inventory = new();
    private InventoryPanelGUI? _last_selected_panel;
    private WorldGameObject? _chest_obj;

    public override void Init()
    {
        foreach (var panel in (InventoryPanelGUI[])[player_panel, chest_panel])
        {
            panel.Init();
            panel.SetCallbacks(OnItemOver, null, OnItemSelect, OnCustomItemOver);
        }
        base.Init();
    }

    public void Open(WorldGameObject? chest_obj)
    {
        // Left before the window opens or the game is paused, so a null chest changes nothing.
        if (chest_obj == null)
        {
            Log.Error("Cannot open chest gui for null obj");
            return;
        }
        Open();
        Sounds.PlaySound("chest_open");
        HideTradeButtons();
        _chest_obj = chest_obj;
        // A text equal to the id itself counts as no name of its own, and the title falls back to
        // the general word.
        if (title != null) title.Text = NQL.L(chest_obj.obj_id) is var name && name != chest_obj.obj_id ? name : NQL.L("chest");
        CollectInventories();
        player_panel.Open(_player_inventory, PLAYER_GROUP);
        chest_panel.Open(_chest_inventory, CHEST_GROUP);
        // FullRedrawPanels makes the same two graying calls after it fills the panels; a change
        // here is needed there too.
        player_panel.SetGrayToNotMainWidgets(do_not_gray_bags: true);
        GrayUnwanted();
        PrepareFocus();
        UpdateButtonTips();
        MainGame.SetPausedMode(true);
    }

    public override void Hide(bool play_hide_sound = true)
    {
        // Taken before anything closes: hiding a window that was not open must not end a pause
        // that another screen has set.
        var was_open = is_shown;
        player_panel.Hide();
        chest_panel.Hide();
        base.Hide(play_hide_sound);
        if (was_open) MainGame.SetPausedMode(false);
    }

    /// <summary>After a bag has changed sides, both sides have other inventories.</summary>
    public void FullRedrawPanels(int possible_index_for_gamepad = -1)
    {
        CollectInventories();
        player_panel.FullRedraw(_player_inventory, PLAYER_GROUP);
        chest_panel.FullRedraw(_chest_inventory, CHEST_GROUP);
        player_panel.SetGrayToNotMainWidgets(do_not_gray_bags: true);
        GrayUnwanted();
        HideTradeButtons();
        PrepareFocus(possible_index_for_gamepad);
    }

    public override void OnAboveWindowClosed()
    {
        InitPlatformDependentStuff();
        PrepareFocus();
        UpdateButtonTips();
    }

    protected override void OnUpdate()
    {
        // Tab closes the chest just while it is on top, so the key does nothing here under another
        // window.
        if (is_shown_and_top && Input.WasPressed(Key.Tab)) OnPressedBack();
        base.OnUpdate();
    }

    private void CollectInventories()
    {
        _player_inventory = MainGame.me.player.GetMultiInventory([_chest_obj!], sort_wgos: true, include_bags: true);
        _chest_inventory = _chest_obj!.GetMultiInventoryOfWGOWithoutWorldZone(duplicate_bags: true);
    }

    /// <summary>The focus begins where it was last; the mouse needs none.</summary>
    private void PrepareFocus(int index = -1)
    {
        if (gamepad_controller is not { } controller) return;
        CollectFocusable();
        if (!shows_focus) return;
        // An index given by the caller wins, with -1 standing for none. Next comes the cell that
        // shows the item last selected, and if that item has no cell any more, the first thing
        // that can take the focus.
        if (index != -1) controller.SetFocusedItem(index);
        else if (_last_selected_panel is { selected_item: { } item } panel && panel.GetItemCellGuiForItem(item)?.gamepad_item is { } focus) controller.SetFocusedItem(focus);
        else controller.FocusOnFirstIfAny();
    }
}
