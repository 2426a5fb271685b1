namespace Hollowmere;

/// <summary>A character that the player has met, with the tasks that it gave.</summary>
public partial class KnownNPC
{
    public string npc_id = "";
    public List<TaskState> tasks = [];

    public partial class TaskState
    {
        public State state;
        public string id = "";

        public enum State
        {
            Visible = 0,
            Complete = 1,
            Unknown = 2,
        }
    }
}
