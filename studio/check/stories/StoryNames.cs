using Flowloom.Nodes;
using Hollowmere.Engine;

namespace Hollowmere.Studio.Check;

/// <summary>Whether what a step names exists: people, places, things, lessons, quests, texts.</summary>
internal static class StoryNames
{
    /// <param name="fill">Gives all that a text with gaps can become.</param>
    public static IEnumerable<string> Problems(NodePlan plan, Func<string, IEnumerable<string>> fill)
    {
        foreach (var text in LinesOf(plan).SelectMany(fill)) if (!References.HasText(text)) yield return $"\"{text}\" has no text";
        foreach (var condition in ((plan.Pattern as Flow_MultiAnswer)?.conditions.Values ?? (IEnumerable<string>)[]).SelectMany(fill)) if (References.MistakeIn(condition) is { } mistake) yield return mistake;
        foreach (var port in plan.Pattern.Ports)
        {
            if (plan.Stored(port.Id) is SmartRes res && MistakeIn(res) is { } thing) yield return thing;
            if (plan.Text(port.Id) is not { Length: > 0 } written || written.StartsWith(':')) continue;
            foreach (var name in fill(written))
                if (ProblemOf(port, name) is { } problem) yield return problem;
        }
    }

    /// <summary>All that an author has written into a step.</summary>
    public static IEnumerable<string> TextsOf(NodePlan plan)
    {
        foreach (var port in plan.Pattern.Ports) if (plan.Text(port.Id) is { } text) yield return text;
        foreach (var line in (plan.Pattern as Flow_MultiAnswer)?.answers ?? []) yield return line;
        foreach (var given in (plan.Pattern as CallStory)?.given.Values ?? (IEnumerable<string>)[]) yield return given;
    }

    /// <summary>What the player will read.</summary>
    public static IEnumerable<string> LinesOf(NodePlan plan) => plan.Pattern switch
    {
        Flow_MultiAnswer ask => ask.answers,
        Flow_GetRandomString any => any.strings,
        Flow_Talk or Flow_CornerTalk or Flow_ShowTextWindow => plan.Text("Text") is { Length: > 0 } text ? [text] : [],
        Flow_ShowSubtitle => plan.Text("Subtitle text") is { Length: > 0 } text ? [text] : [],
        _ => [],
    };

    private static string? ProblemOf(Port port, string name) => (port as ValueInput)?.Names switch
    {
        Target.Formula => References.MistakeIn(name),
        Target target when !References.Exists(target, name) => $"there is no {References.NameOf(target)} \"{name}\"",
        _ => null,
    };

    /// <summary>What is no item is a number of the player's, and somebody must give him that.</summary>
    private static string? MistakeIn(SmartRes res) =>
        res.res_type == SmartRes.ResType.GameRes && !Known.Names.Numbers.Contains(res.res.type) ? $"there is no item and no number \"{res.res.type}\"" : null;
}
