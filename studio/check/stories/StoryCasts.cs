/*
 * Collects every call from one story to another, so that gaps in a text can be filled with what
 * the callers give. The constructor gathers the calls once; Fill and Problems both read that list.
 * Fill climbs from a story to its callers until no gap is left, while Problems compares what is
 * given with what is asked for.
 */
using System.Text.RegularExpressions;
using Flowloom.Nodes;
using Hollowmere.Engine;

namespace Hollowmere.Studio.Check;

/// <summary>Who calls which story with what. A text with gaps, such as "house_{house}_1", has to be right for every caller.</summary>
internal sealed partial class StoryCasts
{
    private readonly List<(FlowGraph Caller, NodePlan Step, string Called, Dictionary<string, string> Given)> calls = [];
    private readonly Dictionary<string, FlowGraph> graphs;

    public StoryCasts(List<FlowGraph> graphs)
    {
        // Two graphs of the same name would throw here.
        this.graphs = graphs.ToDictionary(static g => g.Name);
        // The prefix makes the called name match the names of graphs.
        foreach (var graph in graphs)
            foreach (var plan in graph.Nodes)
                if (plan.Pattern is CallStory call && plan.Text("script") is { } script) calls.Add((graph, plan, $"Flowloom/{script}", call.given));
    }

    [GeneratedRegex(@"\{(\w+)\}")]
    private static partial Regex Gap { get; }

    public IEnumerable<string> Fill(FlowGraph graph, string text) => Fill(graph.Name, text, 0);

    /// <summary>A call that leaves out what the called story asks for.</summary>
    public IEnumerable<string> Problems()
    {
        foreach (var (caller, step, called, given) in calls)
        {
            if (!graphs.TryGetValue(called, out var story)) continue;
            var gaps = GapsOf(story);
            foreach (var name in gaps.Except(given.Keys)) yield return $"{caller.Name}:{step.Line}: \"{called}\" needs to be told \"{name}\"";
            foreach (var name in given.Keys.Except(gaps)) yield return $"{caller.Name}:{step.Line}: \"{called}\" has no use for \"{name}\"";
        }
    }

    /// <summary>
    /// What a caller gives may have gaps itself, so the result is filled again from that caller's
    /// own callers. If "house_{house}_1" gets "{h}" and the next caller gives "mill" for h, it ends
    /// as "house_mill_1".
    /// </summary>
    private IEnumerable<string> Fill(string graph, string text, int depth)
    {
        // Stories that call each other in a circle would never finish; past this depth the text is
        // returned with its gaps.
        if (!Gap.IsMatch(text) || depth > calls.Count) return [text];
        // A gap the caller doesn't give stays as it is. A text with gaps in a story nobody calls
        // yields nothing.
        return calls.Where(c => c.Called == graph)
            .SelectMany(c => Fill(c.Caller.Name, Gap.Replace(text, gap => c.Given.GetValueOrDefault(gap.Groups[1].Value) ?? gap.Value), depth + 1)).Distinct();
    }

    /// <summary>
    /// TextsOf includes what a step gives to another story, so a gap that is only passed on counts
    /// as used.
    /// </summary>
    private static HashSet<string> GapsOf(FlowGraph story) =>
        [.. story.Nodes.SelectMany(static plan => StoryNames.TextsOf(plan)).SelectMany(static text => Gap.Matches(text)).Select(static gap => gap.Groups[1].Value)];
}
