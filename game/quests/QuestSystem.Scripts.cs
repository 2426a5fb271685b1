using Hollowmere.Engine;

namespace Hollowmere;

// The scripts that quests begin and end with.
public partial class QuestSystem
{
    /// <summary>
    /// Those that are not over yet. The game is saved in the morning, just when many have begun and wait for somebody; they
    /// begin anew when it is loaded.
    /// </summary>
    [Content] internal List<string> _scripts_under_way = [];

    /// <summary>One of another release stays on the list, and begins where it is known.</summary>
    internal void RunScript(string script)
    {
        _scripts_under_way.Add(script);
        GS.RunFlowScript(script, ended => _scripts_under_way.Remove(ended));
    }

    internal void ResumeScripts()
    {
        var cut_off = _scripts_under_way;
        _scripts_under_way = [];
        foreach (var script in cut_off) RunScript(script);
    }
}
