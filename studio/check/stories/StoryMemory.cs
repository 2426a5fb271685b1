using System.Text.RegularExpressions;
using Flowloom.Nodes;
using Hollowmere.Engine;

namespace Hollowmere.Studio.Check;

/// <summary>
/// What a story remembers before it has said it is lost when the player walks away, or the game is saved, in between: nobody
/// says it again. Who has chosen or paid something has begun to hear it, and nobody leaves a scene.
/// </summary>
internal static partial class StoryMemory
{
    [GeneratedRegex(@"^\$(\w+) = [1-9]\d*$")]
    private static partial Regex Noted { get; }

    public static IEnumerable<string> Problems(FlowGraph graph)
    {
        var passing = graph.Nodes.Select(static plan => plan.Text("formula") ?? "").ToHashSet();
        foreach (var plan in Unheard(graph))
            if (FlagOf(plan) is { } flag && !passing.Contains($"${flag} = 0") && GoesOnToSay(plan, []))
                yield return $"{graph.Name}:{plan.Line}: \"{flag}\" is remembered before it has been said";
    }

    private static string? FlagOf(NodePlan plan) =>
        plan.Pattern is Flow_SetPlayerParam && plan.Stored("Value") is not (0 or 0f or "0") ? plan.Text("Param name")
        : Noted.Match(plan.Text("formula") ?? "") is { Success: true } match ? match.Groups[1].Value : null;

    /// <summary>Steps that are taken while nobody has heard anything yet.</summary>
    private static HashSet<NodePlan> Unheard(FlowGraph graph)
    {
        var seen = new HashSet<NodePlan>();
        var open = new Stack<NodePlan>(graph.Events);
        while (open.TryPop(out var plan))
            if (!IsHeard(plan) && plan.Pattern is not SceneBegins && seen.Add(plan)) foreach (var next in plan.Next) open.Push(next);
        return seen;
    }

    private static bool GoesOnToSay(NodePlan plan, HashSet<NodePlan> seen) =>
        plan.Next.Any(next => IsSaidByOthers(next) || (next.Pattern is not SceneBegins && seen.Add(next) && GoesOnToSay(next, seen)));

    /// <summary>What the keeper remarks himself he may well remark in passing.</summary>
    private static bool IsSaidByOthers(NodePlan plan) => IsHeard(plan) && plan.Stored("Player talk") is not (true or "true");

    private static bool IsHeard(NodePlan plan) => plan.Pattern is Flow_Talk or Flow_MultiAnswer or Flow_ShowTextWindow;
}
