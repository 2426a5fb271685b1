/*
 * Collects the navigation items below a window's node and moves the focus among them. Enable or
 * ReinitItems fills selectable_items and gives each item its index; SetFocusedItem then moves the
 * focus and remembers the item for its group, which RestoreFocus reads later. The focus itself is
 * a flag on the items, so focused_item has to search the list for it. Items must be collected
 * before one can be focused here, and Disable empties the list again.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// Keeps the focus of one window. The items are collected anew whenever the window has changed; where the focus goes
/// from them is in GamepadNavigationController.Navigate.cs.
/// </summary>
public sealed partial class GamepadNavigationController : Behaviour
{
    public enum OpenMethod { None, GetAll, GetAllAndFocus, GetAllAndSelect }

    public bool avaible = true;

    /// <summary>The window's Select key presses the focused item.</summary>
    public bool auto_select;
    public bool perfect_grid;

    /// <summary>Coming into another group, the focus returns to where it was there last.</summary>
    public bool restore_last_in_group;
    public GamepadNavigationSettings vertical_settings = new();
    public GamepadNavigationSettings horizontal_settings = new();

    [Runtime] public readonly List<GamepadNavigationItem> selectable_items = [];

    /// <summary>
    /// The last focused item by group. Neither Disable nor ReinitItems clears it, so a remembered
    /// item may be missing from selectable_items.
    /// </summary>
    private readonly Dictionary<int, GamepadNavigationItem> _last_focused_items = [];
    private float _gui_scale;

    public static GamepadNavigationController? current => BaseGUI.active_gui?.gamepad_controller;

    public bool is_enabled { get; private set; }

    public GamepadNavigationItem? focused_item => selectable_items.Find(static i => i != null && i.is_focused);
    public int focused_item_index => focused_item?.index ?? -1;

    public void Enable() => is_enabled = true;

    public void Enable(OpenMethod method)
    {
        is_enabled = true;
        // Must come before ReinitItems, as focused_item searches the very list that is about to be
        // replaced.
        focused_item?.UnFocus();
        if (method != OpenMethod.None) ReinitItems(method != OpenMethod.GetAll);
        if (method == OpenMethod.GetAllAndSelect) SelectFocusedItem();
    }

    public void Disable()
    {
        if (!is_enabled) return;
        is_enabled = false;
        foreach (var item in selectable_items) item.Alive()?.UnFocus();
        selectable_items.Clear();
    }

    /// <summary>Collects what is on the screen now. Windows call this after every redraw that adds or removes controls.</summary>
    public void ReinitItems(bool focus_on_first_active)
    {
        _gui_scale = Node.Scale.X;
        selectable_items.Clear();
        if (Node.Active) Node.GetAllBelow(selectable_items);
        // Each item works out half its size here, which the search for a direction relies on: 100
        // wide at scale 2 gives 100 * 2 * 0.5 = 100. A later change of size or scale counts only
        // after a new collection.
        for (var i = 0; i < selectable_items.Count; i++) selectable_items[i].Init(i, this, _gui_scale);
        if (focus_on_first_active) FocusOnFirstActive();
    }

    public void SelectFocusedItem() => focused_item?.Select();

    /// <summary>A window may have only pictures, or nothing to choose just now.</summary>
    public void FocusOnFirstIfAny(int group = -1)
    {
        // Looks for a fitting item first, so that FocusOnFirstActive isn't called, and logs no
        // warning, when there is none.
        foreach (var item in selectable_items)
        {
            if (item == null || !item.available || (group >= 0 && item.group != group)) continue;
            FocusOnFirstActive(group);
            return;
        }
    }

    public bool FocusOnFirstActive(int group = -1)
    {
        for (var i = 0; i < selectable_items.Count; i++)
        {
            var item = selectable_items[i];
            if (item == null)
            {
                Log.Error($"Found a null item while selecting group = {group}");
                continue;
            }
            if (!item.available || (group >= 0 && item.group != group)) continue;
            SetFocusedItem(i, true);
            return true;
        }
        Log.Warning("no selectable_items");
        return false;
    }

    public void SetFocusedItem(int focus_index, bool animate_auto_scroll = true)
    {
        if (selectable_items.Count == 0) return;
        // An index out of range means the first item. So an item missing from the list, for which
        // IndexOf gives -1, puts the focus on entry 0.
        if (focus_index < 0 || focus_index >= selectable_items.Count) focus_index = 0;
        for (var i = 0; i < selectable_items.Count; i++)
        {
            // The others let go first, so their unfocus callbacks run before the focus callback of
            // the new item.
            if (i != focus_index) selectable_items[i].Alive()?.UnFocus();
        }
        var item = selectable_items[focus_index];
        if (item == null) return;
        item.Focus(animate_auto_scroll);
        // An item with active off can still get the focus by its index, but it isn't remembered
        // for its group.
        if (item.active) RememberFocused(item);
    }

    public void SetFocusedItem(GamepadNavigationItem item, bool animate_auto_scroll = true) =>
        SetFocusedItem(GetFocusedItemIndex(item), animate_auto_scroll);

    public int GetFocusedItemIndex(GamepadNavigationItem item) => selectable_items.IndexOf(item);

    public void RememberFocused(GamepadNavigationItem? item)
    {
        if (item != null) _last_focused_items[item.group] = item;
    }

    public bool HaveSavedFocusForGroup(int group)
    {
        // An entry that is destroyed or unavailable is forgotten at once, so merely asking can
        // change the dictionary.
        if (_last_focused_items.TryGetValue(group, out var item) && item.available) return true;
        _last_focused_items.Remove(group);
        return false;
    }

    public void RestoreFocus(int group)
    {
        if (HaveSavedFocusForGroup(group))
        {
            SetFocusedItem(_last_focused_items[group]);
            return;
        }
        Log.Warning($"no saved last focus for group {group}, trying to select any in this group");
        FocusOnFirstActive(group);
    }

    public void RestoreSelection(int group)
    {
        RestoreFocus(group);
        SelectFocusedItem();
    }
}
