/*
 * Moves the focus one step in a direction. Navigate first drops destroyed items, then tries the
 * neighbour set by hand on the focused item, and only then lets FindNext search the list. FindNext
 * sorts the candidates into three lists, and Nearest picks from the first that isn't empty. The
 * move itself goes through SetFocusedItem or RestoreFocus, which also unfocus the other items and
 * remember the new one.
 */
using System.Numerics;

namespace Hollowmere;

// The way of the focus: what lies straight ahead in the same group, then what lies roughly there, then other groups.
public sealed partial class GamepadNavigationController
{
    private readonly List<GamepadNavigationItem> _straight = [];
    private readonly List<GamepadNavigationItem> _off_grid = [];
    private readonly List<GamepadNavigationItem> _other_group = [];

    public void Navigate(Direction direction)
    {
        if (direction == Direction.None) return;
        DropDestroyed();
        if (selectable_items.Count == 0) return;
        if (focused_item is not { } focused)
        {
            FocusOnFirstIfAny();
            return;
        }
        // A neighbour that is unavailable or no longer collected is passed over, and the search
        // below runs instead. One that points to the item itself keeps the focus where it is.
        if (focused.GetCustomDirectionItem(direction) is { } neighbour && selectable_items.Contains(neighbour))
        {
            if (neighbour != focused) SetFocusedItem(neighbour);
            return;
        }
        if (FindNext(focused, direction) is not { } next) return;
        if (restore_last_in_group && next.group != focused.group && HaveSavedFocusForGroup(next.group)) RestoreFocus(next.group);
        else SetFocusedItem(next);
    }

    private void DropDestroyed()
    {
        selectable_items.RemoveAll(static i => i == null);
        for (var i = 0; i < selectable_items.Count; i++) selectable_items[i].index = i;
    }

    private GamepadNavigationItem? FindNext(GamepadNavigationItem focused, Direction direction)
    {
        var settings = direction is Direction.Up or Direction.Down ? vertical_settings : horizontal_settings;
        _straight.Clear();
        _off_grid.Clear();
        _other_group.Clear();
        foreach (var item in selectable_items)
        {
            if (item.is_focused || !item.available || !item.CorrectDirection(focused.pos, direction) || !item.CanBeMetFrom(focused)) continue;
            if (settings.stay_in_group && item.group != focused.group) continue;
            if (settings.stay_in_sub_group && item.sub_group != focused.sub_group) continue;
            // The group is compared here, not the sub-group. With this setting off, items of other
            // groups compete on equal terms with the focused item's own.
            if (settings.try_stay_in_sub_group && item.group != focused.group) _other_group.Add(item);
            else if (item.CorrectGrid(focused.pos, direction)) _straight.Add(item);
            else _off_grid.Add(item);
        }
        // The lists are never mixed: an item straight ahead at 300 units wins over one off the
        // grid at 50.
        var best = _straight.Count > 0 ? _straight : _off_grid.Count > 0 ? _off_grid : _other_group;
        return Nearest(best, focused.pos, direction);
    }

    private static GamepadNavigationItem? Nearest(List<GamepadNavigationItem> items, Vector2 from, Direction direction)
    {
        GamepadNavigationItem? nearest = null;
        var shortest = float.MaxValue;
        foreach (var item in items)
        {
            var distance = item.CalcDistToCurrentPos(from, direction);
            // At equal distance the item earlier in the list stays chosen. An empty list gives
            // null, and the focus doesn't move.
            if (distance >= shortest) continue;
            (nearest, shortest) = (item, distance);
        }
        return nearest;
    }
}
