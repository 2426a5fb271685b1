using System.Text.RegularExpressions;
using Flowloom.Nodes;
using Hollowmere.Engine;

namespace Hollowmere.Studio.Check;

/// <summary>Whether what a step names exists: people, places, things, lessons, quests, texts.</summary>
internal static partial class StoryNames
{
    private static readonly Dictionary<string, Target> Kinds = new()
    {
        ["obj_id"] = Target.Object, ["wgo_obj_id"] = Target.Object, ["Object id"] = Target.Object, ["npc_id"] = Target.Object, ["NPC id"] = Target.Object, ["NPC ID"] = Target.Object,
        ["item_id"] = Target.Item, ["item id"] = Target.Item, ["Item ID"] = Target.Item, ["Res_id"] = Target.Item,
        ["zone_id"] = Target.Zone, ["zone id"] = Target.Zone, ["World Zone id"] = Target.Zone,
        ["Script name"] = Target.Script, ["Script"] = Target.Script, ["script"] = Target.Script,
        ["tech id"] = Target.Technology, ["craft id"] = Target.Craft, ["Craft id"] = Target.Craft, ["craft_id"] = Target.Craft, ["craft name"] = Target.Craft,
        ["sound"] = Target.Sound, ["music id"] = Target.Music,
    };

    private static readonly HashSet<string> PlaceTags = ["GD tag", "GD Point Tag", "GDP tag"];

    private static HashSet<string> places = [];

    /// <summary>Reads where people can be sent.</summary>
    public static void LookAtPlaces() => places = [.. Resources.InRoom("templates").Concat(Resources.InRoom("scenes"))
        .SelectMany(static file => PlaceTag.Matches(File.ReadAllText(file.Path))).Select(static tag => tag.Groups[1].Value)];

    [GeneratedRegex(@"gd_tag: ""?(\w+)")]
    private static partial Regex PlaceTag { get; }

    /// <param name="fill">Gives all that a text with gaps can become.</param>
    public static IEnumerable<string> Problems(NodePlan plan, Func<string, IEnumerable<string>> fill)
    {
        foreach (var text in LinesOf(plan).SelectMany(fill)) if (!References.HasText(text)) yield return $"\"{text}\" has no text";
        foreach (var port in plan.Pattern.Ports)
        {
            if (plan.Stored(port.Id) is SmartRes res && MistakeIn(res) is { } thing) yield return thing;
            if (plan.Text(port.Id) is not { Length: > 0 } written || written.StartsWith(':')) continue;
            foreach (var name in fill(written))
                if (ProblemOf(plan.Pattern, port.Id, name) is { } problem) yield return problem;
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

    private static string? ProblemOf(FlowNode node, string port, string name)
    {
        if (PlaceTags.Contains(port)) return places.Contains(name) ? null : $"no place is tagged \"{name}\"";
        if (port == "formula") return FormulaMistake(name);
        if (node is Flow_TutorialWindow) return References.HasText(name) && References.HasText($"{name}_d") ? null : $"there is no lesson \"{name}\"";
        if (node is Flow_SetTaskState && port == "Task") return References.HasText($"task_{name}") ? null : $"there is no errand \"{name}\"";
        if (node is Flow_StartQuest or Flow_FinishQuest or Flow_FinishErrand) return GameBalance.me.GetDataOrNull<QuestDefinition>(name) is null ? $"there is no quest \"{name}\"" : null;
        return !Kinds.TryGetValue(port, out var kind) || References.Exists(kind, name) ? null : $"there is no {kind.ToString().ToLowerInvariant()} \"{name}\"";
    }

    private static string? FormulaMistake(string formula)
    {
        if (SmartExpression.ParseExpression(formula) is not { } parsed) return null;
        foreach (var (target, id) in References.IdsIn(parsed.GetRawExpressionString())) if (!References.Exists(target, id)) return $"there is no {target.ToString().ToLowerInvariant()} \"{id}\"";
        return null;
    }

    private static string? MistakeIn(SmartRes res) =>
        res.res_type == SmartRes.ResType.Item && !References.Exists(Target.Item, res.item!.id) ? $"there is no item \"{res.item.id}\"" : null;
}
