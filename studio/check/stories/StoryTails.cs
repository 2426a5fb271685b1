using System.Text.RegularExpressions;
using Flowloom.Nodes;
using Hollowmere.Engine;

namespace Hollowmere.Studio.Check;

/// <summary>
/// A story that has remembered something doesn't come that way again. So whatever it gives only behind a place where it can be
/// cut off may be lost for good. A talk is over as soon as the player walks off. The story of a thing goes on, but asks nobody who
/// has left. That of an errand is cut off by the save of a morning, and begins anew. Nobody leaves a scene.
/// </summary>
internal sealed partial class StoryTails(List<FlowGraph> graphs)
{
    private const string RunScripts = "Flowloom/";
    private const int DeepestCall = 8;

    private readonly Dictionary<string, FlowGraph> graphs = graphs.ToDictionary(static g => g.Name);

    private enum Course { Fresh, Remembered, Left }

    /// <param name="Guards">What decides whether it comes that way again; null when that may be anything.</param>
    /// <param name="IsOfThing">Only a question cuts it off.</param>
    private sealed record Story(FlowGraph Graph, HashSet<string>? Guards, bool IsOfThing);

    /// <param name="Calls">The steps that wait for the story in which this one stands.</param>
    private sealed record Way(Story Story, NodePlan Step, Course Course, bool InScene, Call? Calls);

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
        var open = new Stack<Way>(Stories().SelectMany(static story => story.Graph.Events.Select(start => new Way(story, start, Course.Fresh, false, null))));
        while (open.TryPop(out var way))
            if (seen.Add(way)) foreach (var next in Follow(way)) open.Push(next);
        return seen;
    }

    [GeneratedRegex(@"\w+")]
    private static partial Regex Word { get; }

    private IEnumerable<Story> Stories()
    {
        var people = GameBalance.me.objs_data.Where(static kind => kind.IsNPC()).SelectMany(InteractionsOf).Select(static use => use.script).ToHashSet();
        foreach (var talk in graphs.Values.Where(graph => graph.Name.StartsWith(RunScripts + "talk_", StringComparison.Ordinal) || people.Any(script => graph.Name == RunScripts + script)))
            yield return new(talk, null, false);
        foreach (var use in GameBalance.me.objs_data.Where(static kind => !kind.IsNPC()).SelectMany(InteractionsOf))
            if (Find(use.script) is { } story) yield return new(story, [.. WordsOf(use.condition.GetRawExpressionString()), .. Guards(story)], true);
        var of_errands = GameBalance.me.quests_data.SelectMany(static quest => (string[])[quest.start_script, quest.success_script, quest.fail_script]);
        var of_rules = GameBalance.me.logics_data.SelectMany(static rule => rule.execute_scripts.Concat(rule.scripts_1).Concat(rule.scripts_2));
        foreach (var script in of_errands.Concat(of_rules).Distinct())
            if (Find(script) is { } story) yield return new(story, Guards(story), false);
    }

    private static IEnumerable<ObjectInteractionDefinition> InteractionsOf(ObjectDefinition kind) =>
        ((ObjectInteractionDefinition?[])[kind.interaction_1, kind.interaction_2]).OfType<ObjectInteractionDefinition>();

    private FlowGraph? Find(string script) => graphs.GetValueOrDefault(RunScripts + script);

    /// <summary>What it asks for before it has remembered anything.</summary>
    private static HashSet<string> Guards(FlowGraph story)
    {
        var seen = new HashSet<NodePlan>();
        var open = new Stack<NodePlan>(story.Events);
        while (open.TryPop(out var step))
            if (seen.Add(step) && !StoryPayments.Remembers(step)) foreach (var next in step.Next) open.Push(next);
        return [.. seen.Where(static step => step.Pattern is FormulaHolds or Flow_PlayerFlag).SelectMany(static step => WordsOf(step.Text("formula") ?? step.Text("param")))];
    }

    private static IEnumerable<string> WordsOf(string? text) => Word.Matches(text ?? "").Select(static word => word.Value);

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
        Course.Fresh when StoryPayments.Remembers(way.Step) && IsGuard(way) => Course.Remembered,
        Course.Remembered when !way.InScene && (way.Story.IsOfThing ? way.Step.Pattern is Flow_MultiAnswer : StoryPayments.TakesTime(way.Step) || way.Step.Pattern is Flow_TutorialWindow) => Course.Left,
        var course => course,
    };

    private static bool IsGuard(Way way) =>
        way.Story.Guards is not { } guards || WordsOf(way.Step.Text("Param name") ?? way.Step.Text("formula") ?? way.Step.Text("Quest ID") ?? way.Step.Text("Task")).Any(guards.Contains);

    /// <summary>All but lines, ways and what is only to be seen.</summary>
    private static bool Gives(NodePlan step) =>
        !StoryPayments.TakesTime(step)
        && step.Pattern is not (FormulaHolds or Flow_PlayerFlag or CallStory or Flow_EndScript or Flow_TriggerAnimation or Flow_SetAnimatorParam or Flow_SetCharacterDirection or TurnTo);
}
