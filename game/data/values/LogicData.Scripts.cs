using Hollowmere.Engine;

namespace Hollowmere;

// The stories of a rule. ">" parts them into groups: the next group begins when the story written last before it ends.
public partial class LogicData
{
    private const string THEN = ">";

    /// <summary>Stories that run, or still wait for their turn. A saved game knows which it has cut off.</summary>
    [Content] internal List<string> _waiting_finish_scripts = [];

    /// <summary>As long as a story of it goes on, the rule is not executed again.</summary>
    private bool _executing => _waiting_finish_scripts.Count > 0;

    /// <summary>
    /// After loading, what was cut off begins anew: somebody may have been on his way, or about to say something. What
    /// waited for him waits again.
    /// </summary>
    internal void ResumeScripts()
    {
        if (!_executing || definition is not { } rule) return;
        var cut_off = _waiting_finish_scripts;
        _waiting_finish_scripts = [];
        foreach (var scripts in (List<string>[])[rule.execute_scripts, rule.scripts_1, rule.scripts_2])
        {
            var is_left = false;
            RunScripts(scripts.FindAll(script => script == THEN ? is_left : is_left = cut_off.Remove(script)));
        }
    }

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
