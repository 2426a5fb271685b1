namespace Hollowmere;

/// <summary>A running quest. It is saved with its definition and goes on by that, whatever the balance says later.</summary>
public partial class QuestState
{
    public QuestDefinition definition = new();

    /// <summary>The day on which it began.</summary>
    public long start_time;
    public State state;

    /// <summary>How far it has come.</summary>
    public int step;

    /// <summary>Another one for each of its steps.</summary>
    public string news => $"{definition.id}_{step}";

    /// <summary>What there is to do now, in a line.</summary>
    public string GetTask() => $"qt_{definition.id}_{step}" is var id && step > 0 && NQL.L(id) is var text && text != id ? text : NQL.L($"qt_{definition.id}");

    public bool HasLapsed() => definition.lasts > 0 && MainGame.me.save.day >= start_time + definition.lasts;

    /// <summary>True when it has gone on by a step.</summary>
    public bool GoOn()
    {
        var former = step;
        step = definition.FindStep();
        return step != former;
    }

    public enum State
    {
        Failed = -1,
        InProgress = 0,
        Succeeded = 1,
    }
}
