namespace Hollowmere;

/// <summary>A timed event of the world. Times are in game days.</summary>
public sealed class LogicDefinition : BalanceBaseObject
{
    /// <summary>An event for all objects with a tag.</summary>
    public struct ExecutableEvent
    {
        public string custom_tag;
        public string event_name;
    }

    public SmartExpression condition = new();
    public SmartExpression condition_1 = new();
    public SmartExpression condition_2 = new();
    public List<SmartExpression> expressions = [];
    public List<SmartExpression> execute_expressions = [];

    // Script names; ">" waits for those before it, and a single ":name" fires a script event.
    public List<string> execute_scripts = [];
    public List<string> scripts_1 = [];
    public List<string> scripts_2 = [];

    public List<ExecutableEvent> execute_events = [];
    public float start_time;

    /// <summary>0 means once.</summary>
    public float period_time;
}
