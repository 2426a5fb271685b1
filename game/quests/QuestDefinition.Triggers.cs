namespace Hollowmere;

public partial class QuestDefinition
{
    /// <summary>A one-time quest that was ever started is never ready again; anything else is a matter of chance.</summary>
    public bool IsReadyToStart(QuestSystem? quest_system) =>
        !(one_time_quest && quest_system?.CheckIfQuestWasExecuted(id) == true) && start_trigger.EvaluateChance();

    /// <summary>Not when another release wrote it, and asked for what this one can't tell.</summary>
    public bool CanBeJudged() => success_trigger.FindMistake(MainGame.me.player, []) is null && fail_trigger.FindMistake(MainGame.me.player, []) is null;

    public bool IsSucceed() => success_trigger.EvaluateChance();
    public bool IsFailed() => fail_trigger.EvaluateChance();

    /// <summary>Counted from one; none of its steps has come when it has only begun.</summary>
    public int FindStep() => steps.FindLastIndex(static step => step.is_due) + 1;

    public bool is_news => quest_visible && !is_routine;

    /// <summary>A running quest keeps its triggers and rewards, but people and things may stand elsewhere by now.</summary>
    public void LeadLike(QuestDefinition other)
    {
        (arrow_wgo_obj_id, arrow_wgo_custom_tag, arrow_place, arrow_guest) = (other.arrow_wgo_obj_id, other.arrow_wgo_custom_tag, other.arrow_place, other.arrow_guest);
        (arrow_when, arrow_when_carrying, arrow_weekday) = (other.arrow_when, other.arrow_when_carrying, other.arrow_weekday);
        (steps, ready_when, is_story, makes, quest_visible) = (other.steps, other.ready_when, other.is_story, other.makes, other.quest_visible);
    }

    public void StartStartingScripts() => Run(start_script);
    public void StartSucceedScript() => Run(success_script);
    public void StartFailedScript() => Run(fail_script);

    public void ExpressionsSuccess() => Evaluate(success_expressions);
    public void ExpressionsFail() => Evaluate(fail_expressions);

    /// <summary>The quest doesn't wait for its scripts.</summary>
    private static void Run(string script)
    {
        if (!string.IsNullOrEmpty(script)) MainGame.me.save.quests.RunScript(script);
    }

    private static void Evaluate(List<SmartExpression> expressions)
    {
        foreach (var expression in expressions) expression?.Evaluate();
    }
}
