namespace Hollowmere;

/// <summary>A character that the player has met, with the tasks that it gave.</summary>
public partial class KnownNPC
{
    [Names(Target.Object)] public const string PLAYER = "player";

    private const int LAST = 999999;

    public string npc_id = "";
    public List<TaskState> tasks = [];

    public int sort_order => npc_id == PLAYER ? 0 : GameBalance.me.GetDataOrNull<ObjectDefinition>(npc_id)?.sort_n ?? LAST;

    /// <summary>What there still is to do. A task of another release has no words here, and waits for a game that knows it.</summary>
    public IEnumerable<TaskState> open_tasks => tasks.Where(static task => task.state == TaskState.State.Visible && task.has_words);

    public TaskState.State GetQuestState(string task_id) => tasks.Find(task => task.id == task_id)?.state ?? TaskState.State.Unknown;

    public void SetQuestState(string task_id, TaskState.State state)
    {
        Stats.DesignEvent($"Task:{task_id}:{state}");
        if (tasks.Find(task => task.id == task_id) is { } known) known.state = state;
        else tasks.Add(new TaskState { id = task_id, state = state });
    }

    public partial class TaskState
    {
        public State state;
        public string id = "";

        public bool is_dlc_stories_task => id.StartsWith("dlc_stories_", StringComparison.Ordinal);
        public bool is_dlc_refugee_task => id.StartsWith("dlc_refugees", StringComparison.Ordinal) || id.StartsWith("s_ev", StringComparison.Ordinal);
        public bool is_dlc_souls_task => id.StartsWith("dlc_souls", StringComparison.Ordinal);

        public bool has_words => NQL.L(text_id) != text_id;

        private string text_id => $"task_{id}";

        public string GetTaskText() => LocalizedLabel.ColorizeTags(NQL.L(text_id), LocalizedLabel.TextColor.SpeechBubble);

        public enum State
        {
            Visible = 0,
            Complete = 1,
            Unknown = 2,
        }
    }
}
