/*
 * Goes through the graphs in the "graphs" room and yields one line for each problem. Run first
 * passes a graph to GraphCheck, then asks ProblemsOf about each step and puts the graph's name and
 * the step's line in front. TextsOf and ScriptOf pick the texts and the script name out of the
 * kinds of step that have them. The results are lazy: a graph is loaded only when the caller has
 * taken the problems of the one before.
 */
using Flowloom.Nodes;
using Hollowmere.Engine;

namespace Hollowmere.Studio.Check;

/// <summary>Reads all graphs and looks for stories that get stuck, steps that nobody reaches and lines without a text.</summary>
internal static class StoryCheck
{
    private const string RunScripts = "Flowloom/";
    private const string ObjectScripts = "Flowloom/WGO Scripts/";

    public static IEnumerable<string> Run()
    {
        foreach (var file in Resources.InRoom("graphs"))
        {
            if (Resources.Load<FlowGraph>(file.Name) is not { } graph) continue;
            // The folder of object scripts lies inside the other, so both tests are needed:
            // "Flowloom/a" gives true, "Flowloom/WGO Scripts/a" gives false.
            bool ends = file.Name.StartsWith(RunScripts, StringComparison.Ordinal) && !file.Name.StartsWith(ObjectScripts, StringComparison.Ordinal);
            foreach (var problem in GraphCheck.Problems(graph, ends)) yield return problem;
            foreach (var plan in graph.Nodes)
                foreach (var problem in ProblemsOf(plan)) yield return $"{graph.Name}:{plan.Line}: {problem}";
        }
    }

    private static IEnumerable<string> ProblemsOf(NodePlan plan)
    {
        foreach (string text in TextsOf(plan))
            if (!References.HasText(text)) yield return $"\"{text}\" has no text";
        // An empty name, or one that begins with ':', isn't looked up.
        if (ScriptOf(plan) is { Length: > 0 } script && !script.StartsWith(':') && !References.Exists(Target.Script, script))
            yield return $"there is no script \"{script}\"";
        // One reply without the lock character is enough to pass; a question with no replies at
        // all is reported too.
        if (plan.Pattern is Flow_MultiAnswer { answers: var answers } && answers.TrueForAll(a => a.StartsWith(MultiAnswerGUI.LOCKABLE_PHRASE_FIRST_CHAR)))
            yield return "there may be nothing to choose: one reply must never be locked";
    }

    private static IEnumerable<string> TextsOf(NodePlan plan) => plan.Pattern switch
    {
        Flow_MultiAnswer ask => ask.answers,
        Flow_Talk or Flow_CornerTalk or Flow_ShowTextWindow => plan.Text("Text") is { Length: > 0 } text ? [text] : [],
        Flow_ShowSubtitle => plan.Text("Subtitle text") is { Length: > 0 } text ? [text] : [],
        _ => [],
    };

    private static string? ScriptOf(NodePlan plan) => plan.Pattern switch
    {
        Flow_RunScript => plan.Text("Script name"),
        Flow_AddScriptToWGO => plan.Text("Script"),
        _ => null,
    };
}
