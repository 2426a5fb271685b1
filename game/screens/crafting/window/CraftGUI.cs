/*
 * Fills a workstation's window with rows of recipes and keeps the list steady while a row opens or
 * closes. Open either goes straight to ProceedOpening or first asks the player to give up the
 * running craft. ProceedOpening then builds rows, tabs and queue, lays them out, and only after
 * that picks a tab or a focus. The rows are copies of one prefab, held in list_items. ClearRows
 * drops them at each opening and in Hide, together with the references to the expanded and the
 * hovered row.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// The window of a workstation: its recipes in rows, sorted by tabs, and below them what is being made and what waits.
/// CraftGUI.Modes.cs has the occasions on which it opens, CraftGUI.Tabs.cs the tabs, CraftGUI.Keys.cs keys and focus.
/// </summary>
public sealed partial class CraftGUI : BaseCraftGUI, CraftGUIInterface, CraftInterface
{
    /// <summary>
    /// Open sets this before it asks about a running craft, so it can name a window that isn't
    /// shown yet.
    /// </summary>
    private static CraftGUI? _current_instance;

    /// <summary>Called once when the window hides.</summary>
    [Runtime] public Action? ON_CRAFT_GUI_HIDE;

    /// <summary>Decides for the rows in place of the window.</summary>
    [Runtime] public CraftInterface? custom_craft_interface;

    /// <summary>The rows may ask for several at once.</summary>
    [Runtime] public bool has_amount_buttons;

    public CraftItemGUI craft_item_prefab = null!;
    public ScrollView scroll_view = null!;
    public SimpleUITable craft_list_grid = null!;
    public CraftQueueGUI? queue;
    public Label? no_crafts;

    [Runtime] public readonly List<CraftItemGUI> list_items = [];

    /// <summary>
    /// One row at a time: ExpandItem collapses the former one before it stores the new one.
    /// </summary>
    private CraftItemGUI? _exanded_item;

    public static CraftGUI? current_instance => _current_instance.Alive();

    public CraftItemGUI? expanded_item => _exanded_item.Alive();

    /// <summary>
    /// The tab prefab, the tabs' holder and the queue may be missing; each is reached through Alive
    /// and skipped then. The row prefab is required.
    /// </summary>
    public override void Init()
    {
        craft_item_prefab.Init();
        craft_tab_prefab.Alive()?.Node.SetActive(false);
        tabs_go.Alive()?.SetActive(false);
        queue.Alive()?.Init(this);
        base.Init();
    }

    /// <summary>What is made or queued now cannot wait for something else: the player decides which of them he gives up.</summary>
    public static void NeedToCancelCraftsDialog(CraftComponent craft_component, Action on_confirmed) =>
        GUIElements.me.dialog.Open("need_cancel_craft", "ok", () =>
        {
            craft_component.craft_queue.Clear();
            // Looked up when the player confirms, not when the dialog opens, as the craft may have
            // ended meanwhile.
            if (craft_component.is_crafting) craft_component.Cancel();
            on_confirmed();
            RestoreFocusAfterDialogWindow();
        }, "cancel", RestoreFocusAfterDialogWindow, key_1: GameKey.Select, key_2: GameKey.Back);

    /// <summary>
    /// While the window is shown a second call changes nothing, not even the inventory.
    /// </summary>
    public void Open(WorldGameObject wgo, CraftsInventory? inventory = null, string custom_tab_name = "")
    {
        if (is_shown) return;
        _current_instance = this;
        CraftItemGUI.last_item_pressed = null;
        crafts_inventory = inventory;
        _gamepad_in_queue_area = false;
        // Only a running craft that can't be enqueued leads to the question. If the player
        // declines, ProceedOpening isn't called and the window stays closed.
        if (wgo.components.craft is { is_crafting: true, current_craft: { } running } component && !running.CanEnqueue())
            NeedToCancelCraftsDialog(component, () => ProceedOpening(wgo, custom_tab_name));
        else ProceedOpening(wgo, custom_tab_name);
    }

    /// <summary>
    /// Rows are redrawn before the list is laid out, since their heights may change. The state is
    /// read last, so that it matches what was just drawn.
    /// </summary>
    public override void Redraw()
    {
        if (custom_craft_interface is null) object_info.Alive()?.Draw(craftery_wgo!.GetUniversalObjectInfo());
        foreach (var row in list_items) row.Redraw();
        RepositionList();
        queue.Alive()?.Redraw();
        CraftItemGUI.current_overed.Alive()?.ShowTips();
        _seen_state = ReadState();
    }

    /// <summary>
    /// From afar the craftery itself is passed on as the other object, whatever the caller gave.
    /// </summary>
    public override bool OnCraft(CraftDefinition craft, Item? try_use_particular_item = null, List<string>? multiquality_ids = null, int amount = 1,
        List<Item>? override_needs = null, WorldGameObject? other_obj_override = null) =>
        base.OnCraft(craft, try_use_particular_item, multiquality_ids, amount, null, is_afar ? craftery_wgo : other_obj_override);

    public List<CraftItemGUI> GetItemsList() => list_items;

    public override void Hide(bool play_hide_sound = true)
    {
        // Stops a scroll still under way, both its tween and its speed, before the rows go.
        Tweens.Kill(scroll_view.Node);
        scroll_view.Speed = default;
        ClearRows();
        if (is_shown) HideMixing();
        base.Hide(play_hide_sound);
        // Taken out and cleared before it is called. It therefore runs once, and a callback that
        // opens the window anew can set another without losing it.
        var on_hide = ON_CRAFT_GUI_HIDE;
        ON_CRAFT_GUI_HIDE = null;
        on_hide?.Invoke();
    }

    /// <summary>Shows a row with all that decides on the quality of its product.</summary>
    public void ExpandItem(CraftItemGUI row)
    {
        // Must come before the assignment below, because CollapseItem sets _exanded_item to null.
        if (expanded_item is { } other && other != row) CollapseItem(other);
        Log.Info("ExpandItem");
        _exanded_item = row;
        row.SetDetailedView(true);
        // First the row is held where it was while its details push the others away; then
        // ShowWhole scrolls just as far as its lower end needs.
        KeepInPlace(row, RepositionList);
        ShowWhole(row);
        if (shows_focus) FocusInside(row);
    }

    /// <summary>
    /// Without an argument it closes the expanded row; if there is none, it logs an error and
    /// changes nothing.
    /// </summary>
    public void CollapseItem(CraftItemGUI? row = null)
    {
        row ??= expanded_item;
        Log.Info("CollapseItem");
        if (row == null)
        {
            Log.Error("Can't collapse item, _exanded_item is null");
            return;
        }
        _exanded_item = null;
        row.SetDetailedView(false);
        // The row under the pointer is the one held still, if there is one, as it may lie below
        // the row that shrinks.
        KeepInPlace(CraftItemGUI.current_overed ?? row, RepositionList);
        LeaveRow(row);
    }

    /// <summary>
    /// CommonOpen goes first, as the crafts and the craft component are read after it.
    /// </summary>
    private void ProceedOpening(WorldGameObject wgo, string custom_tab_name)
    {
        CommonOpen(wgo, crafts_inventory?.craft_type ?? CraftDefinition.CraftType.None);
        Log.Info($"Open craft window, crafts: {crafts.Count}");
        ClearRows();
        _tabs_ids.Clear();
        var has_untabbed = false;
        foreach (var craft in crafts)
        {
            // A recipe that joins an existing row adds no tab; only new rows are asked for theirs.
            // Tabs keep the order in which their first rows appear.
            if (FindSimilar(craft) is { } similar) similar.AddOneMoreCraftDefinition(craft);
            else
            {
                AddRow(craft);
                if (craft.tab_id == "") has_untabbed = true;
                else if (!_tabs_ids.Contains(craft.tab_id)) _tabs_ids.Add(craft.tab_id);
            }
        }
        // Rows without a tab get one of their own, in front, but only beside named tabs. With none
        // named the list stays empty and no tab is chosen.
        if (_tabs_ids.Count > 0 && has_untabbed) _tabs_ids.Insert(0, "");
        if (custom_tab_name != "")
        {
            _tabs_ids.Insert(0, CUSTOM_TAB + custom_tab_name);
            // If the custom tab stands alone, a second one is added so that the recipes can still
            // be reached.
            if (_tabs_ids.Count == 1 && crafts.Count > 0) _tabs_ids.Add("");
        }
        DrawTabs();
        scroll_view.Node.SetActive(true);               // a mixing bench may have hidden the list
        no_crafts.Alive()?.Node.SetActive(list_items.Count == 0);
        queue.Alive()?.Draw(craft_component!);
        RecalcAllAnchors();
        RepositionList();
        LinkEnds();
        // First a tab that is wanted now, then the one last opened at this object if it still
        // exists here, then the first.
        if (_tabs_ids.Count > 0) SwitchTab(FindWantedTab() ?? (_tabs_ids.Contains(wgo.last_opened_tab) ? wgo.last_opened_tab : _tabs_ids[0]));
        else FocusFirst();
        scroll_view.ResetPosition();
        _seen_state = ReadState();
    }

    /// <summary>Recipes of one thing from different ingredients share a row.</summary>
    private CraftItemGUI? FindSimilar(CraftDefinition craft)
    {
        // Judged by the first product alone. One whose definition has a quality type other than
        // Stars always gets its own row; a product without a definition goes on to the comparison.
        if (craft.output is not [{ } first, ..] || first.definition is { quality_type: not ItemDefinition.QualityType.Stars }) return null;
        // Same product, same number of needs and the same multiquality answer. Two recipes with
        // two needs each share a row, while a third with three needs gets another.
        return list_items.Find(row => row.current_craft is { output: [{ } other, ..] } shown && other.id == first.id
            && shown.needs.Count == craft.needs.Count && shown.IsMultiqualityOutput() == craft.IsMultiqualityOutput());
    }

    private void AddRow(CraftDefinition craft)
    {
        var row = craft_item_prefab.Node.Copy(craft_list_grid.Node, active: true).Get<CraftItemGUI>()!;
        row.Node.Name = craft.id;
        NQL.EnsureChildLabelsHasCorrectFont(row.Node, false);
        row.Draw(craft, this);
        list_items.Add(row);
    }

    /// <summary>
    /// The hovered row is static and would outlive the window's rows, so it is cleared along with
    /// them.
    /// </summary>
    private void ClearRows()
    {
        list_items.RemoveAndClear();
        (_exanded_item, CraftItemGUI.current_overed) = (null, null);
    }

    internal void RepositionList()
    {
        craft_list_grid.Reposition();
        UpdateAllAnchors();
    }

    /// <summary>The last row opens below the edge of the list.</summary>
    private void ShowWhole(CraftItemGUI row)
    {
        if (Bounds.Of(row.Node, scroll_view.Node) is not { } needed) return;
        // How far the row reaches below the clear part of the panel, the soft edge left out. With
        // an area from -200, a softness of 10 and a row down to -235 this is 45, and the list
        // moves by 45. Zero or less means that it is visible already.
        var hidden = scroll_view.Panel.Area.Y + scroll_view.Panel.Softness.Y - needed.Y;
        if (hidden > 0) scroll_view.Move(new(0, MathF.Ceiling(hidden)));
    }

    /// <summary>Rows above may change their height; the one in hand stays where it is.</summary>
    private void KeepInPlace(CraftItemGUI row, Action change)
    {
        var before = row.Node.Position.Y;
        change();
        // The shift is measured in scaled positions and divided by the scale for the scroll view.
        // A row that went from 300 to 260 at scale 2 moves the list by 20.
        scroll_view.Move(new(0, MathF.Round((before - row.Node.Position.Y) / Node.Scale.Y)));
        scroll_view.KeepWithin();
    }
}
