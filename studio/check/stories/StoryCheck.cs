/*
 * Runs the story checks over all graphs and yields their problems as lines of text. Run loads the
 * graphs into one list and builds StoryCasts from it, so that texts with gaps can be filled for
 * each caller. Each graph is then checked by itself, step by step, and after that come the checks
 * that need all graphs at once: calls, flags, tasks, payments and tails. FindStopAfter walks on
 * from the beginning of a scene to find a stop inside it.
 */
using Flowloom.Nodes;
using Hollowmere.Engine;

namespace Hollowmere.Studio.Check;

/// <summary>Reads all graphs and looks for stories that get stuck or are told twice, and for names that mean nobody and nothing.</summary>
internal static class StoryCheck
{
    private const string RunScripts = "Flowloom/";
    private const string ObjectScripts = "Flowloom/WGO Scripts/";
    private const string Talk = "Flowloom/talk_";

    public static IEnumerable<string> Run()
    {
        // The cast is left out, and OfType drops whatever didn't load as a graph.
        var graphs = Resources.InRoom("graphs").Where(static f => f.Name != GraphWords.CastName).Select(static f => Resources.Load<FlowGraph>(f.Name)).OfType<FlowGraph>().ToList();
        var casts = new StoryCasts(graphs);
        foreach (var graph in graphs)
        {
            foreach (var problem in GraphCheck.Problems(graph, MustEnd(graph)).Concat(StoryMemory.Problems(graph))) yield return problem;
            foreach (var plan in graph.Nodes)
                foreach (var problem in ProblemsOf(graph, plan).Concat(StoryNames.Problems(plan, text => casts.Fill(graph, text)))) yield return $"{graph.Name}:{plan.Line}: {problem}";
        }
        foreach (var problem in casts.Problems().Concat(StoryFlags.Problems(graphs, casts)).Concat(StoryTasks.Problems(graphs, casts))
            .Concat(new StoryPayments(graphs).Problems()).Concat(new StoryTails(graphs).Problems())) yield return problem;
    }

    private static bool MustEnd(FlowGraph graph) =>
        graph.Name.StartsWith(RunScripts, StringComparison.Ordinal) && !graph.Name.StartsWith(ObjectScripts, StringComparison.Ordinal);

    private static IEnumerable<string> ProblemsOf(FlowGraph graph, NodePlan plan)
    {
        // A reply may be locked by its first character or by a condition; one with neither is
        // enough.
        if (plan.Pattern is Flow_MultiAnswer { answers: var answers, conditions: var conditions } && answers.TrueForAll(a => a.StartsWith(MultiAnswerGUI.LOCKABLE_PHRASE_FIRST_CHAR) || conditions.ContainsKey(a)))
            yield return "there may be nothing to choose: one reply must never be locked";
        // With 5 against 3 both "!=" and ">" hold, so the story would go on twice.
        if (plan.Pattern is CompareNode && plan.Leads("!=") && (plan.Leads(">") || plan.Leads("<")))
            yield return "\"!=\" goes on, and then \">\" or \"<\" as well: use one or the other";
        if (plan.Pattern is SceneBegins && FindStopAfter(plan) is { } stop) yield return $"the story stops in this scene, at line {stop.Line}, and keeps the player's hands; write \"end\"";
        if (plan.EndsInStop && graph.Name.StartsWith(Talk, StringComparison.Ordinal)) yield return "a talk that stops never ends, and its owner stays silent; write \"end\"";
    }

    /// <summary>At a fork one way may stop, as another one goes on; of several answers each must.</summary>
    private static NodePlan? FindStopAfter(NodePlan plan, HashSet<NodePlan>? seen = null)
    {
        if (plan.EndsInStop) return plan;
        // The end of the scene closes a way. A step seen before counts as no stop, which also
        // keeps loops from running forever; the set is shared by all ways from the same beginning.
        if (plan.Pattern is SceneEnds || !(seen ??= []).Add(plan)) return null;
        var stops = plan.Next.Select(next => FindStopAfter(next, seen)).ToList();
        // After a question or a formula one stopping way is enough, since only one may be taken.
        // Elsewhere all ways have to stop: if one of two goes on, the result is null. A step with
        // nothing after it gives null as well.
        return plan.Pattern is Flow_MultiAnswer or FormulaHolds || stops.TrueForAll(static stop => stop is not null) ? stops.Find(static stop => stop is not null) : null;
    }
}
