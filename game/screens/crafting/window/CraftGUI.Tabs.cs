/*
 * Sorts the recipe rows into tabs. All rows stay in one list, and SwitchTab only shows those of
 * the chosen tab, then lays out, scrolls and links what is visible. The choice is kept in the
 * station's last_opened_tab, from which StepTab also counts. A tab id that begins with "?" hides
 * the list and opens the mixing slots in its place. DrawTabs builds the buttons from _tabs_ids,
 * and each calls SwitchTab.
 */
using Hollowmere.Engine;

namespace Hollowmere;

// Each station remembers the tab that was open last.
public sealed partial class CraftGUI
{
    internal const char CUSTOM_TAB = '?';

    /// <summary>Room above the list, with tabs and without.</summary>
    public int header_with_tabs = 42;
    public int header_without_tabs = 18;

    public Node? tabs_go;
    public Table? tabs_table;
    public CraftTabGUI? craft_tab_prefab;
    public Widget? header_height_widget;

    public Label? prev_tab_key;
    public Label? next_tab_key;

    /// <summary>"" is the tab of all that has none; "?" begins a tab that isn't a list.</summary>
    private readonly List<string> _tabs_ids = [];
    private readonly List<CraftTabGUI> _tabs = [];

    public IReadOnlyList<string> tabs_ids => _tabs_ids;

    public void PressPrevTab() => OnPressedPrevTab();
    public void PressNextTab() => OnPressedNextTab();

    public void SwitchTab(string tab_id)
    {
        // The expanded row closes while it is still visible, which also makes all rows reachable
        // again.
        if (expanded_item != null) CollapseItem();
        craftery_wgo!.last_opened_tab = tab_id;
        gamepad_controller!.focused_item?.UnFocus();           // before it goes out of sight
        foreach (var row in list_items) row.Node.SetActive(row.craft_definition.tab_id == tab_id);
        foreach (var tab in _tabs) tab.SetSelectedState(tab.tab_id == tab_id);
        RepositionList();
        scroll_view.ResetPosition();
        // Links depend on which rows are visible, so they follow the loop that shows and hides
        // them.
        LinkEnds();
        Sounds.OnGUITabClick();
        // This comes last because it puts the focus on the first visible row.
        ShowMixing(tab_id.StartsWith(CUSTOM_TAB));
    }

    /// <summary>Of what an errand wants made.</summary>
    private string? FindWantedTab()
    {
        // A recipe that can be made right now wins at once. Otherwise the last match found is
        // used, and null means that no current errand wants anything from this list.
        CraftItemGUI? wanted = null;
        foreach (var quest in MainGame.me.save.quests.GetCurrentQuests())
        {
            if (quest.step > 0) continue;           // what it takes is made
            foreach (var id in quest.definition.makes)
            {
                if (list_items.Find(row => row.craft_definition.id == id) is not { } row) continue;
                if (row.CanCraft()) return row.craft_definition.tab_id;
                wanted = row;
            }
        }
        return wanted?.craft_definition.tab_id;
    }

    public override bool OnPressedPrevTab() => StepTab(-1);
    public override bool OnPressedNextTab() => StepTab(1);

    private bool StepTab(int step)
    {
        if (_gamepad_in_queue_area || _tabs_ids.Count < 2) return false;
        if (craftery_wgo == null)
        {
            Log.Error("Craftery wgo is null");
            return false;
        }
        // A remembered tab that is no longer there counts as the first.
        var index = Math.Max(0, _tabs_ids.IndexOf(craftery_wgo!.last_opened_tab)) + step;
        // Adding the count keeps the index from going negative: with three tabs, a step back from
        // 0 gives (-1 + 3) % 3 = 2, the last one.
        SwitchTab(_tabs_ids[(index + _tabs_ids.Count) % _tabs_ids.Count]);
        return true;
    }

    private void DrawTabs()
    {
        // Earlier copies are removed first, or each call would add another set of buttons.
        _tabs.RemoveAndClear();
        var has_tabs = _tabs_ids.Count > 0;
        // The station's extra header items need the taller header even without tabs.
        if (header_height_widget != null) header_height_widget.Height = has_tabs || craftery_wgo?.obj_def?.additional_header_items.Count > 0 ? header_with_tabs : header_without_tabs;
        tabs_go.Alive()?.SetActive(has_tabs);
        if (craft_tab_prefab == null) return;
        foreach (var id in _tabs_ids)
        {
            var tab = craft_tab_prefab.Node.Copy(craft_tab_prefab.Node.Parent, active: true).Get<CraftTabGUI>()!;
            tab.Draw(id, SwitchTab);
            _tabs.Add(tab);
        }
        tabs_table?.Reposition();
        // The key icons appear under the same condition on which StepTab agrees to move, at least
        // two tabs.
        var can_step = _tabs_ids.Count > 1;
        if (prev_tab_key != null) prev_tab_key.Text = can_step ? GameKeyTip.GetIcon(GameKey.PrevTab) : "";
        if (next_tab_key != null) next_tab_key.Text = can_step ? GameKeyTip.GetIcon(GameKey.NextTab) : "";
    }

    private void ShowMixing(bool mixing)
    {
        scroll_view.Node.SetActive(!mixing);
        // The notice is for a window without any rows at all, not for an empty tab.
        no_crafts.Alive()?.Node.SetActive(!mixing && list_items.Count == 0);
        // Open slots are closed in both cases, so that they are opened afresh for this station.
        HideMixing();
        if (!mixing)
        {
            FocusFirst();
            return;
        }
        // No row is visible here, and with none in hand the keys for amount, ingredients and
        // information have nothing to act on.
        CraftItemGUI.current_overed = null;
        button_tips?.Clear();                       // the slots have their own
        GUIElements.me.mixed_craft_tabbed.Alive()?.OpenAsAlchemy(craftery_wgo!, craftery_wgo!.obj_def!.craft_preset);
    }

    /// <summary>The slots lie over the list's place on their tab, as a window of their own.</summary>
    private static void HideMixing()
    {
        if (GUIElements.me.mixed_craft_tabbed is { IsDestroyed: false, is_shown: true } slots) slots.Hide(false);
    }
}
