namespace Hollowmere;

// The stories of a rule. ">" parts them into groups: the next group begins when the story written last before it ends.
public partial class LogicData
{
    private const string THEN = ">";

    /// <summary>Stories that run, or still wait for their turn.</summary>
    private readonly List<string> _waiting_finish_scripts = [];

    /// <summary>As long as a story of it goes on, the rule is not executed again.</summary>
    private bool _executing => _waiting_finish_scripts.Count > 0;

    private void RunScripts(List<string> scripts)
    {
        if (scripts is [[':', .. var event_name]])
        {
            FlowScriptEngine.SendEvent(event_name);
            return;
        }
        _waiting_finish_scripts.AddRange(scripts.Where(static script => script != THEN));
        RunGroup(scripts, 0);
    }

    private void RunGroup(List<string> scripts, int from)
    {
        for (var i = from; i < scripts.Count && scripts[i] != THEN; i++)
        {
            var place = i;
            // One that cannot begin is over: those after it must not wait for ever.
            if (GS.RunFlowScript(scripts[i], _ => OnScriptFinished(scripts, place)) is null) OnScriptFinished(scripts, place);
        }
    }

    private void OnScriptFinished(List<string> scripts, int place)
    {
        _waiting_finish_scripts.Remove(scripts[place]);
        if (place + 2 < scripts.Count && scripts[place + 1] == THEN) RunGroup(scripts, place + 2);
    }
}
