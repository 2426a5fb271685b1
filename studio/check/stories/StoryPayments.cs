using System.Text.RegularExpressions;
using Flowloom.Nodes;
using Hollowmere.Engine;

namespace Hollowmere.Studio.Check;

/// <summary>
/// A reply that costs or gives something is remembered before anything is said or waited for: the player may walk off at any
/// time, and would have paid for nothing, or get it once more. What no step remembers at all is a trade and may be repeated.
/// </summary>
internal sealed partial class StoryPayments(List<FlowGraph> graphs)
{
    private readonly Dictionary<string, FlowGraph> graphs = graphs.ToDictionary(static g => g.Name);

    [GeneratedRegex(@"\$\w+\s*(\+|-)?=(?!=)")]
    private static partial Regex Changes { get; }

    public IEnumerable<string> Problems()
    {
        var staged = Reach(graphs.Values.SelectMany(static graph => graph.Nodes).Where(static plan => plan.Pattern is SceneBegins), static plan => plan.Pattern is SceneEnds);
        foreach (var graph in graphs.Values)
            foreach (var plan in Reach(graph.Events, Remembers).Where(plan => graph.Nodes.Contains(plan) && !staged.Contains(plan)))
                foreach (var problem in ProblemsOf(graph, plan)) yield return problem;
    }

    private IEnumerable<string> ProblemsOf(FlowGraph graph, NodePlan plan)
    {
        if (plan.Pattern is not Flow_MultiAnswer { answers: var answers, conditions: var conditions }) yield break;
        for (var k = 0; k < answers.Count; k++)
            if (plan.SourceOf($"<color=#A08030>#{k}</color>") is { } terms && IsPayment(terms) && FindLate(plan.After($"out_{k}"), conditions.GetValueOrDefault(answers[k], ""), false, []) is { } late)
                yield return $"{graph.Name}:{plan.Line}: who walks off after \"{answers[k]}\" has paid for nothing or is rewarded again: {late} comes too late";
    }

    private static bool IsPayment(NodePlan terms) => terms.Stored("price") is not null || terms.Stored("reward") is not null || terms.Pattern is Flow_MultipleAnswer;

    /// <summary>The step that remembers what was paid, if the player can leave before it.</summary>
    /// <param name="known">The formula under which the reply was offered. A question that repeats it has only one answer.</param>
    private string? FindLate(IEnumerable<NodePlan> steps, string known, bool could_leave, HashSet<(NodePlan, bool)> seen)
    {
        foreach (var step in steps)
        {
            if (step.Pattern is SceneBegins || !seen.Add((step, could_leave))) continue;
            if (Remembers(step))
            {
                if (could_leave) return step.Text("Param name") ?? step.Text("formula") ?? step.Text("Quest ID") ?? step.Text("Task");
                continue;
            }
            var next = step.Pattern is FormulaHolds && known.Contains(step.Text("formula")!, StringComparison.Ordinal) ? step.After("Yes") : Calls(step).Concat(step.Next);
            if (FindLate(next, known, could_leave || TakesTime(step), seen) is { } late) return late;
        }
        return null;
    }

    internal static bool TakesTime(NodePlan step) => step.Pattern is Flow_Talk or Flow_MultiAnswer or Flow_ShowTextWindow or Hollowmere.Engine.Graphs.Wait;

    internal static bool Remembers(NodePlan step) =>
        step.Pattern is Flow_SetPlayerParam or Flow_FinishQuest or Flow_FinishErrand or Flow_SetTaskState || Changes.IsMatch(step.Text("formula") ?? "");

    private IEnumerable<NodePlan> Calls(NodePlan step) =>
        step.Pattern is CallStory && graphs.TryGetValue($"Flowloom/{step.Text("script")}", out var story) ? story.Events : [];

    private HashSet<NodePlan> Reach(IEnumerable<NodePlan> from, Func<NodePlan, bool> until)
    {
        var seen = new HashSet<NodePlan>();
        var open = new Stack<NodePlan>(from);
        while (open.TryPop(out var plan))
            if (!until(plan) && seen.Add(plan)) foreach (var next in plan.Next.Concat(Calls(plan))) open.Push(next);
        return seen;
    }
}
