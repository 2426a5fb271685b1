/*
 * Lists the running craft and the waiting orders of one workstation as rows copied from a hidden
 * prefab. Init hides that prefab, Draw remembers the component and rebuilds the rows, and Redraw
 * repeats this for the remembered component. The rows call back into AddANewItemForCurrent and
 * OnDeleteItemPressed, which change the component's queue. After a rebuild the craft window is
 * told which row takes the place of the one hovered before.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>What a workstation is making, and what waits there for its turn.</summary>
public sealed class CraftQueueGUI : Behaviour
{
    public CraftQueueItemGUI item_prefab = null!;
    public UITableOrGrid table = null!;

    /// <summary>Moves up into the queue's room while nothing waits.</summary>
    public Node? tips;

    private CraftGUI _craft_gui = null!;
    private CraftComponent? _craft_component;
    private bool _is_empty = true;
    private readonly List<CraftQueueItemGUI> _entries = [];

    public void Init(CraftGUI craft_gui)
    {
        _craft_gui = craft_gui;
        item_prefab.Node.SetActive(false);
        SetEmptyState(true);
    }

    public bool IsEmpty() => _is_empty;

    public void SetEmptyState(bool is_empty)
    {
        // Shifts only when the state changes, so repeated calls don't pile up. With a height of
        // 100 the tips move by +102 on becoming empty and by -102 when rows return.
        if (tips != null && is_empty != _is_empty) tips.LocalPosition += new System.Numerics.Vector2(0, (is_empty ? 1 : -1) * (Get<Widget>()!.Height + 2));
        _is_empty = is_empty;
        Node.SetActive(!is_empty);
    }

    public void Redraw()
    {
        if (_craft_component is { } shown) Draw(shown);
    }

    public void Draw(CraftComponent craft_component)
    {
        _craft_component = craft_component;
        // The position has to be read before the list is cleared, since the old rows are destroyed
        // next. It is -1 when no row of this list was hovered.
        var overed = CraftQueueItemGUI.current_over.Alive() is { } over ? _entries.IndexOf(over) : -1;
        _entries.Clear();
        table.DestroyChildren(item_prefab.Node);
        SetEmptyState(craft_component.IsCraftQueueEmpty() && !craft_component.is_crafting);
        // A hidden craft leaves this null and gets no row of its own, though the queue still
        // counts as not empty while it runs.
        var running = craft_component.current_craft is { hidden: false } ? craft_component.GetCurrentOrder() : null;
        // What is being made stands with those of its kind that wait, or else alone.
        if (running is not null && !craft_component.craft_queue.Exists(running.IsLike))
        {
            Add(running, true);
            running = null;
        }
        foreach (var entry in craft_component.craft_queue)
        {
            // The first entry like the running order is marked as current. Clearing running then
            // keeps a second like entry from being marked too.
            var is_current = running?.IsLike(entry) == true;
            if (is_current) running = null;
            if (entry.n != 0 || entry.infinite) Add(entry, is_current);
        }
        table.Reposition();
        if (overed >= 0 && _entries.Count > 0 && SnorvInput.touch_controls_active) _entries[Math.Min(overed, _entries.Count - 1)].OnOver();      // no mouse hovers there again
        // With nothing hovered before, -1 is clamped to 0 and the first row is passed. If index 4
        // was hovered and 3 rows remain, index 2 is passed.
        _craft_gui.OnQueueRedrawn(_entries.Count == 0 ? null : _entries[Math.Clamp(overed, 0, _entries.Count - 1)]);
    }

    /// <summary>More of what is being made now.</summary>
    public CraftComponent.CraftQueueItem AddANewItemForCurrent(CraftComponent.CraftQueueItem entry)
    {
        if (_craft_component is not { } component) return entry;
        var added = new CraftComponent.CraftQueueItem { id = entry.id, n = 1, is_gratitude_points_craft = entry.is_gratitude_points_craft, qualities = entry.qualities };
        // The front of the queue puts this piece before what already waits. The row that asked
        // must go on with the returned order, not with its old one.
        component.craft_queue.Insert(0, added);
        if (GlobalCraftControlGUI.is_global_control_active) component.TryStartCraftFromQueue(false, false);
        return added;
    }

    /// <summary>What only waits was never paid for; what is being made gives back all that it has not used up.</summary>
    public void OnDeleteItemPressed(CraftComponent.CraftQueueItem entry, bool is_current)
    {
        if (_craft_component is not { } component) return;
        component.RemoveFromQueue(entry);
        if (is_current && component.is_crafting) component.Cancel();
        _craft_gui.Redraw();
    }

    private void Add(CraftComponent.CraftQueueItem entry, bool is_current)
    {
        // An entry without a craft gets no row, so _entries can be shorter than the queue and its
        // indexes aren't queue indexes.
        if (entry.craft is null) return;
        var row = item_prefab.Node.Copy(table.Node, active: true).Get<CraftQueueItemGUI>()!;
        row.Draw(entry, _craft_component!.wgo, this, is_current);
        _entries.Add(row);
    }
}
