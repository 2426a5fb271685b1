/*
 * Compares the flags that stories set with those they read. Note files every use of a flag under
 * one of two dictionaries, with the place where it was first met. Only when all graphs have been
 * noted can Problems report what stands on one side alone, as the other side may be in any graph.
 */
using System.Text.RegularExpressions;
using Flowloom.Nodes;
using Hollowmere.Engine;

namespace Hollowmere.Studio.Check;

/// <summary>What stories remember for each other: a flag that is read and never set is misspelt somewhere, and so is one that nobody reads.</summary>
internal static partial class StoryFlags
{
    private const string RELATION = "_rel";
    private const string LESSON_SEEN = "tut_shown_";

    /// <summary>
    /// The second group matches only when something is assigned: "$a = 1" and "$a += 1" set the
    /// flag, while "$a == 1" and "$a &gt; 1" read it.
    /// </summary>
    [GeneratedRegex(@"\$(\w+)(\s*(\+=|-=|=(?!=)))?")]
    private static partial Regex InFormula { get; }

    public static IEnumerable<string> Problems(List<FlowGraph> graphs, StoryCasts casts)
    {
        var (set, read) = (new Dictionary<string, string>(), new Dictionary<string, string>());
        foreach (var graph in graphs)
            foreach (var plan in graph.Nodes) Note(graph, plan, casts, set, read);
        var elsewhere = Known.Names.Words;
        // Words known from elsewhere count as both set and read.
        foreach (var (flag, place) in read) if (!set.ContainsKey(flag) && !elsewhere.Contains(flag)) yield return $"{place}: nobody ever sets \"{flag}\"";
        foreach (var (flag, place) in set) if (!read.ContainsKey(flag) && !elsewhere.Contains(flag)) yield return $"{place}: nobody ever asks for \"{flag}\"";
    }

    private static void Note(FlowGraph graph, NodePlan plan, StoryCasts casts, Dictionary<string, string> set, Dictionary<string, string> read)
    {
        var place = $"{graph.Name}:{plan.Line}";
        // A filled "Param name" means that the step sets the flag; otherwise "param" is taken as a
        // read.
        var sets = plan.Text("Param name") is { Length: > 0 };
        var flag = sets ? plan.Text("Param name") : plan.Text("param");
        // A flag with gaps is noted once for each name its callers make of it. TryAdd keeps the
        // first place, so a flag is reported once, however often it is used.
        if (flag is { Length: > 0 } && flag != RELATION && !flag.StartsWith(LESSON_SEEN, StringComparison.Ordinal))
            foreach (var name in casts.Fill(graph, flag)) (sets ? set : read).TryAdd(name, place);
        // The conditions of replies are formulas too; without them, a flag that only unlocks a
        // reply would seem unread.
        var conditions = (plan.Pattern as Flow_MultiAnswer)?.conditions.Values.SelectMany(formula => casts.Fill(graph, formula)) ?? [];
        foreach (var formula in casts.Fill(graph, plan.Text("formula") ?? "").Concat(conditions))
            foreach (Match use in InFormula.Matches(formula)) (use.Groups[2].Success ? set : read).TryAdd(use.Groups[1].Value, place);
    }
}
