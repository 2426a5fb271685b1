namespace Hollowmere;

/// <summary>A running quest. It is saved with its definition and goes on by that, whatever the balance says later.</summary>
public partial class QuestState
{
    public QuestDefinition definition = new();
    public long start_time;
    public State state;

    public enum State
    {
        Failed = -1,
        InProgress = 0,
        Succeeded = 1,
    }
}
