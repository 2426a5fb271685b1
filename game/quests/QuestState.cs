using Hollowmere.Engine;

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

    /// <summary>As it was at the last look.</summary>
    [Runtime] public bool is_ready = true;

    /// <summary>Its hour has come since then, or what it takes is there; in days.</summary>
    [Runtime] public float ready_since;

    /// <summary>Its end can only be told by another release, and it waits for that one.</summary>
    [Runtime] public bool is_set_aside;

    /// <summary>Another one for each of its steps.</summary>
    public string news => $"{definition.id}_{step}";

    /// <summary>What there is to do now, in a line.</summary>
    public string GetTask() => $"qt_{definition.id}_{step}" is var id && step > 0 && NQL.L(id) is var text && text != id ? text : NQL.L($"qt_{definition.id}");

    /// <summary>Of an errand that lasts some days. Tomorrow somebody else has seen to it.</summary>
    public int last_day => (int)start_time + definition.lasts - 1;

    public bool is_last_day => definition.lasts > 0 && MainGame.me.save.day >= last_day;

    public bool HasLapsed() => definition.lasts > 0 && MainGame.me.save.day > last_day;

    /// <summary>True when that has changed.</summary>
    public bool SeeIfReady()
    {
        var before = is_ready;
        is_ready = !definition.ready_when.has_expression || definition.ready_when.EvaluateBoolean();
        if (is_ready && !before) ready_since = MainGame.game_time;
        return is_ready != before;
    }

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
