using Hollowmere.Engine;

namespace Hollowmere;

// The tasks that characters give.
public partial class GameSave
{
    private const float TASK_TEXT_TIME = 1;

    /// <summary>Somebody has a new task for the player, or one less. Either way it is on his list while this is told.</summary>
    public static event Action<string, string, KnownNPC.TaskState.State>? task_changed;

    /// <summary>A completed task never becomes visible again, and is told once. The task is stored at once, so that no game that stops can lose it.</summary>
    public void SetTaskState(string npc_id, string task_id, KnownNPC.TaskState.State state, NQCommons.VoidDelegate? on_finished)
    {
        Log.Info($"SetTaskState npc={npc_id}, task={task_id}, state={state}");
        var npc = known_npcs.GetOrCreateNPC(npc_id);
        if (npc.GetQuestState(task_id) == KnownNPC.TaskState.State.Complete)
        {
            on_finished?.Invoke();
            return;
        }
        if (state == KnownNPC.TaskState.State.Visible) npc.SetQuestState(task_id, state);
        task_changed?.Invoke(npc_id, task_id, state);
        if (state != KnownNPC.TaskState.State.Visible) npc.SetQuestState(task_id, state);
        if (MainGame.me.player.Alive() is { } player)
            EffectBubblesManager.ShowImmediately(player.bubble_pos, NQL.L($"task_bubble_{state.ToString().ToLowerInvariant()}"), EffectBubblesManager.BubbleColor.Relation, false, TASK_TEXT_TIME);
        on_finished?.Invoke();
    }
}
