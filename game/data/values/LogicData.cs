using System.Globalization;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>The state of one timed rule. Times are game days.</summary>
public partial class LogicData
{
    private const float ONCE = 0.01f;
    private const float EVENT_DELAY = 0.01f;

    public string id = "";

    /// <summary>0 means never.</summary>
    [Content] internal float _next_execution_time;

    [Content] internal bool _started;

    private LogicDefinition? _definition;

    public LogicData()
    {
    }

    public LogicData(string id)
    {
        this.id = id;
        _next_execution_time = GetNextExecutionTime();
    }

    public LogicDefinition? definition => _definition ??= GameBalance.me.GetData<LogicDefinition>(id);

    /// <summary>The first due time after now. What happens once is due at its start, also when that has passed.</summary>
    public float GetNextExecutionTime()
    {
        if (id == "") return 0;
        if (definition is not { } rule)
        {
            Log.Error($"Definition for logic \"{id}\" is NULL!");
            return 0;
        }
        if (rule.period_time <= ONCE) return Math.Max(rule.start_time, float.Epsilon + ONCE);
        var periods = Math.Max(-1, MathF.Floor((MainGame.game_time - rule.start_time) / rule.period_time));
        return ((periods + 1) * rule.period_time) + rule.start_time;
    }

    public void Update()
    {
        if (!CheckPeriod()) return;
        foreach (var expression in definition!.expressions) expression.Evaluate();
        if (Passes(definition.condition)) Execute();
    }

    /// <summary>Whether the rule is due. One that comes again moves on to its next time at once.</summary>
    public bool CheckPeriod()
    {
        if (_next_execution_time.EqualsTo(0) || MainGame.game_time < _next_execution_time) return false;
        if (definition!.period_time <= ONCE) return !_started;
        var due = _next_execution_time;
        _next_execution_time = GetNextExecutionTime();
        // So late in a long game the numbers are coarse, and the next time can come out as this one.
        if (_next_execution_time <= due) _next_execution_time = MathF.Max(due + definition.period_time, MathF.BitIncrement(MainGame.game_time));
        return true;
    }

    /// <summary>Outside its schedule, which stays. False when it has not been executed.</summary>
    public bool ForceExecute(bool check_condition)
    {
        if (_executing || definition is not { } rule) return false;
        foreach (var expression in rule.expressions) expression.Evaluate();
        if (check_condition && !Passes(rule.condition)) return false;
        Execute();
        return true;
    }

    public void Execute()
    {
        if (_executing)                             // a story has put the clock on, or takes its time
        {
            Log.Info($"\"{id}\" is still at it");
            return;
        }
        _started = true;
        var rule = definition!;
        Log.Info($"<color=yellow>Execute logic:</color> \"{id}\" at {MainGame.game_time.ToString(CultureInfo.InvariantCulture)}");
        foreach (var expression in rule.execute_expressions) expression.Evaluate();
        RunScripts(rule.execute_scripts);
        foreach (var sent in rule.execute_events)
            foreach (var wgo in WorldMap.GetWorldGameObjectsByCustomTag(sent.custom_tag, false) ?? [])
                NQTimer.AddTimer(EVENT_DELAY, () => { if (wgo != null) wgo.FireEvent(sent.event_name, 0); });
        if (!rule.condition_1.has_expression || !rule.condition_1.EvaluateChance()) return;
        RunScripts(rule.scripts_1);
        if (rule.condition_2.has_expression && rule.condition_2.EvaluateChance()) RunScripts(rule.scripts_2);
    }

    private static bool Passes(SmartExpression condition) => !condition.has_expression || condition.EvaluateChance();
}
