using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>What there is to do for somebody. New errands fly in from whoever gives them.</summary>
public sealed class HUDTasksGUI : Behaviour
{
    private const float STAY_TIME = 2.5f;
    private const float APPEAR_TIME = 0.2f;

    public SimpleUITable table = null!;
    public HUDTaskItemGUI item_prefab = null!;

    private readonly List<HUDTaskItemGUI> _items = [];
    private readonly List<string> _hidden_tasks = [];
    private string _npc_id = "";

    public void Init() => item_prefab.Node.SetActive(false);

    public void Draw(string npc_id)
    {
        _npc_id = npc_id;
        _items.RemoveAndClear();
        if (npc_id != "") foreach (var task in MainGame.me.save.known_npcs.GetOrCreateNPC(npc_id).open_tasks) Add(task);
        Node.SetActive(_items.Count > 0);
        table.Reposition();
    }

    public void Redraw() => Draw(_npc_id);

    /// <summary>What the panel covers of the screen together with its errands.</summary>
    public Rect AddTo(Rect panel)
    {
        foreach (var item in _items) panel = panel.Union(item.Get<Widget>()!.PlaceOnScreen());
        return panel;
    }

    /// <summary>None while the list shows somebody else, or nobody.</summary>
    public Node? GetMarkerPointOfTask(string npc_id, string task_id) =>
        npc_id == _npc_id && Node.Active ? _items.Find(item => item.linked_task!.id == task_id)?.marker_point : null;

    /// <summary>A new errand is only seen when its marker has arrived.</summary>
    public void SetTaskHiddenState(bool hidden, string task_id)
    {
        _hidden_tasks.Remove(task_id);
        if (hidden) _hidden_tasks.Add(task_id);
        foreach (var item in _items)
            if (item.linked_task!.id == task_id) WidgetExtensions.ChangeAlpha(item.Get<Box>()!, hidden ? 0 : item.Get<Box>()!.Alpha, hidden ? 0 : 1, hidden ? 0 : APPEAR_TIME);
    }

    /// <summary>The marker flies from the character who is shown, or from the player to a panel that comes for the occasion.</summary>
    public static void ShowChange(string npc_id, string task_id, KnownNPC.TaskState.State state)
    {
        if (GUIElements.me.Alive() is not { relation: { IsDestroyed: false } main, relation_additional: { IsDestroyed: false } additional } || MainGame.me.player.Alive() is not { } player) return;
        var is_new = state == KnownNPC.TaskState.State.Visible;
        var npc = WorldMap.GetWorldGameObjectByObjId(npc_id, ignore_not_found_error: true);
        var panel = main.npc_id == npc_id ? main : additional;
        if (panel == additional)
        {
            if (npc == null) return;
            additional.Open(npc!, animated: true);
        }
        else if (is_new) main.npc_tasks.Redraw();
        var list = panel.npc_tasks;
        if (list.GetMarkerPointOfTask(npc_id, task_id) is null)
        {
            if (panel == additional) additional.Hide();
            return;
        }
        if (is_new) list.SetTaskHiddenState(true, task_id);
        var flying = FlyingObject.CreateFlyingGUISprite(GetMarker(task_id), (panel == main && npc != null ? npc! : player).bubble_pos_tf);
        if (flying is null) return;
        flying.on_reached_dest = () =>
        {
            if (is_new) list.SetTaskHiddenState(false, task_id);
            else list.Redraw();
            if (panel == additional) NQTimer.AddTimer(STAY_TIME, additional.FadeAway);
        };
        flying.StartSmoothFlyAndBounceToAMovingObject(() => list.GetMarkerPointOfTask(npc_id, task_id));
    }

    /// <summary>The inn's, the camp's and the souls' errands have marks of their own.</summary>
    public static string GetMarker(string task_id) => task_id switch
    {
        _ when task_id.StartsWith("dlc_stories_", StringComparison.Ordinal) => "dlc_quest_mrk",
        _ when task_id.StartsWith("dlc_refugees", StringComparison.Ordinal) || task_id.StartsWith("s_ev", StringComparison.Ordinal) => "quest_marker_violet",
        _ when task_id.StartsWith("dlc_souls", StringComparison.Ordinal) => "Icon_quest_mark_small_blue",
        _ => "icon_quest_mark_small",
    };

    private void Add(KnownNPC.TaskState task)
    {
        var item = item_prefab.Node.Copy(table.Node, active: true).Get<HUDTaskItemGUI>()!;
        item.Draw(task);
        item.Get<Box>()!.Alpha = _hidden_tasks.Contains(task.id) ? 0 : 1;
        _items.Add(item);
    }
}
