using Flowloom.Nodes;
using Hollowmere.Engine;

namespace Hollowmere.Studio.Check;

/// <summary>
/// A talk that has remembered something doesn't come that way again, and the player can walk out of it at any line. So
/// whatever it gives only behind such a line may be lost for good. Nobody leaves a scene.
/// </summary>
internal sealed class StoryTails(List<FlowGraph> graphs)
{
    private const string RunScripts = "Flowloom/";
    private const int DeepestCall = 8;

    private readonly Dictionary<string, FlowGraph> graphs = graphs.ToDictionary(static g => g.Name);

    private enum Course { Fresh, Remembered, Left }

    /// <param name="Calls">The steps that wait for the story in which this one stands.</param>
    private sealed record Way(NodePlan Step, Course Course, bool InScene, Call? Calls);

    private sealed record Call(NodePlan Step, Call? Outer, int Depth);

    public IEnumerable<string> Problems()
    {
        var ways = Walk();
        var safe = ways.Where(static way => After(way) != Course.Left).Select(static way => way.Step).ToHashSet();
        var tails = ways.Select(static way => way.Step).Where(step => Gives(step) && !safe.Contains(step)).ToHashSet();
        return from graph in graphs.Values
               from step in graph.Nodes.Where(tails.Contains)
               select $"{graph.Name}:{step.Line}: who walks off before this step never comes to it again";
    }

    private HashSet<Way> Walk()
    {
        var seen = new HashSet<Way>();
        var open = new Stack<Way>(Talks().SelectMany(static talk => talk.Events).Select(static start => new Way(start, Course.Fresh, false, null)));
        while (open.TryPop(out var way))
            if (seen.Add(way)) foreach (var next in Follow(way)) open.Push(next);
        return seen;
    }

    private IEnumerable<FlowGraph> Talks()
    {
        var of_people = GameBalance.me.objs_data.Where(static kind => kind.IsNPC()).SelectMany(static kind => (string?[])[kind.interaction_1?.script, kind.interaction_2?.script]).ToHashSet();
        return graphs.Values.Where(graph => graph.Name.StartsWith(RunScripts + "talk_", StringComparison.Ordinal) || of_people.Any(script => graph.Name == RunScripts + script));
    }

    private IEnumerable<Way> Follow(Way way)
    {
        var (step, depth) = (way.Step, way.Calls?.Depth ?? 0);
        way = way with { Course = After(way), InScene = step.Pattern is SceneBegins || (way.InScene && step.Pattern is not SceneEnds) };
        if (step.Pattern is CallStory && depth < DeepestCall && graphs.TryGetValue(RunScripts + step.Text("script"), out var called))
            return called.Events.Select(start => way with { Step = start, Calls = new(step, way.Calls, depth + 1) });
        if (step.Pattern is Flow_EndScript && way.Calls is { } call) return call.Step.Next.Select(next => way with { Step = next, InScene = false, Calls = call.Outer });
        return step.Next.Select(next => way with { Step = next });
    }

    /// <summary>A lesson waits for a quiet moment, and he may be gone by then.</summary>
    private static Course After(Way way) => way.Course switch
    {
        Course.Fresh when StoryPayments.Remembers(way.Step) => Course.Remembered,
        Course.Remembered when !way.InScene && (StoryPayments.TakesTime(way.Step) || way.Step.Pattern is Flow_TutorialWindow) => Course.Left,
        var course => course,
    };

    /// <summary>All but lines, ways and what is only to be seen.</summary>
    private static bool Gives(NodePlan step) =>
        !StoryPayments.TakesTime(step)
        && step.Pattern is not (FormulaHolds or Flow_PlayerFlag or CallStory or Flow_EndScript or Flow_TriggerAnimation or Flow_SetAnimatorParam or Flow_SetCharacterDirection or TurnTo);
}
