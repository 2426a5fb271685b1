/*
 * Turns the balance into ways, which need some things and give others, and follows them from what
 * is there at the start until nothing new turns up. Things are plain strings with their kind in
 * front, such as "item " or "object ", and these prefixes must agree wherever a way is made. Run
 * spreads twice: once over all ways, then over those that renew, to tell what is out of reach from
 * what runs out. Ways with an empty name help others along but are never reported. How many of a
 * thing are needed plays no part.
 */
using System.Text.RegularExpressions;
using Hollowmere.Engine;

namespace Hollowmere.Studio.Check;

/// <summary>
/// Whether everything can be had, had again, and had in an order that exists. It begins with what stands in the parish on
/// the first day and goes on as long as something new can be gathered, made, built, learnt or bought.
/// </summary>
internal static partial class Reach
{
    /// <summary>Rooms that are still to be furnished, and what the stories bring.</summary>
    private static readonly string[] Given =
    [
        "object hearth", "object autopsi_table", "object study_bench", "object church_pulpit",
        "object home_builddesk", "object garden_builddesk", "object morgue_builddesk", "object church_builddesk",
        "object players_tavern_front", "item body", "item faith", "item refugee_tent_place_available_item",
    ];

    /// <summary>
    /// Takes the name after "wgo/" wherever it occurs in the text of a template.
    /// </summary>
    [GeneratedRegex(@"\bwgo/(\w+)")]
    private static partial Regex Placed { get; }

    [GeneratedRegex("""UnlockCraft\("(.+?)"\)""")]
    private static partial Regex UnlockedByQuest { get; }

    private static GameBalance Balance => GameBalance.me;

    public static IEnumerable<string> Run()
    {
        var ways = Ways().ToList();
        var placed = PlacedObjects().ToList();
        if (placed.Count == 0) return [];               // there is no parish
        // Ways that are never taken in this round are the ones out of reach.
        var reached = Spread(ways, Given.Concat(placed));
        // The second time around, stations and knowledge stay, but only what comes again gives things.
        var lasting = Spread(ways.Where(static way => way.Renews), reached.Where(static thing => !thing.StartsWith("item ", StringComparison.Ordinal)).Concat(Given));
        // Only the unmet needs are listed, with their alternatives joined by "or". The second part
        // names needs that were met in the first round but not in the lasting one. Many recipes
        // share such a need, hence Distinct.
        return ways.Where(way => way.Name != "" && !way.Needs.All(need => need.Any(reached.Contains)))
            .Select(way => $"{way.Name} is out of reach: {string.Join(", ", way.Needs.Where(need => !need.Any(reached.Contains)).Select(static need => string.Join(" or ", need)))}")
            .Concat(ways.Where(static way => way.Name != "").SelectMany(static way => way.Needs)
                .Where(need => need.Any(reached.Contains) && !need.Any(lasting.Contains)).Select(static need => $"{need[0]} is needed by recipes but runs out"))
            .Distinct();
    }

    private static HashSet<string> Spread(IEnumerable<Way> ways, IEnumerable<string> start)
    {
        var reached = start.ToHashSet();
        var open = ways.ToList();
        // The condition also does the work: a way whose needs are met gives its things at once, so
        // ways further down the list profit in the same pass. If plank from log stands before log
        // from tree, the first pass takes the log and the second the plank. A taken way leaves the
        // list, so the loop ends with the first pass that takes none.
        while (open.RemoveAll(way => way.Needs.All(need => need.Any(reached.Contains)) && Take(way)) > 0)
        {
        }
        return reached;

        // Returns true only so that it can stand as the last part of the condition above.
        bool Take(Way way)
        {
            reached.UnionWith(way.Gives);
            return true;
        }
    }

    private static IEnumerable<string> PlacedObjects() =>
        from file in Resources.InRoom("templates")
        where file.Name.StartsWith("places/", StringComparison.Ordinal)
        from Match match in Placed.Matches(file.ReadText())
        select "object " + match.Groups[1].Value;

    /// <summary>
    /// Their order doesn't matter for the result, since Spread goes over the list until nothing
    /// changes.
    /// </summary>
    private static IEnumerable<Way> Ways() =>
    [
        .. Balance.objs_data.SelectMany(Gathering),
        .. Balance.craft_data.Select(Making),
        .. Balance.craft_obj_data.Where(static craft => craft is { build_type: ObjectCraftDefinition.BuildType.Put, enabled: true }).Select(Making),
        .. Balance.techs_data.Select(Learning),
        .. Balance.vendors_data.Select(Buying),
        .. Balance.fishes_data.Select(Fishing),
    ];

    private static IEnumerable<Way> Gathering(ObjectDefinition thing)
    {
        // Without hp there is nothing to wear down, so the object gives nothing in this way.
        if (!thing.hp.has_expression) yield break;
        var itself = "object " + thing.id;
        var needs = new List<string[]> { (string[])[itself] };
        // Any item of a fitting tool type will do. If bare hands work, no tool is needed at all.
        if (!thing.tool_actions.no_actions && !thing.tool_actions.HasToolK(ItemDefinition.ItemType.Hand))
            needs.Add([.. Balance.items_data.Where(item => thing.tool_actions.HasToolK(item.type)).Select(static item => "item " + item.id)]);
        // One technology is enough that lists a work to whose group the object belongs; the "@" in
        // front of a work is no part of its name.
        if (thing.need_unlock_work)
            needs.Add([.. Balance.techs_data.Where(tech => tech.works.Exists(work => thing.DoesBelongToGroup(work.TrimStart('@')))).Select(static tech => "technology " + tech.id)]);
        // The kinds of points that the work rewards count as items, because Learning asks for the
        // price of a technology under the same prefix.
        var points = Balance.GetDataOrNull<WorkDefinition>(thing.work)?.reward.Types.Select(static kind => "item " + kind) ?? [];
        yield return new("", needs, [.. thing.drop_items.SelectMany(Items), .. points, .. thing.after_hp_0.possible_ids.SelectMany(Objects)], ComesAgain(thing.id));
    }

    /// <summary>
    /// Follows what an object turns into, through work or automatic crafts, and asks whether it
    /// ever becomes itself again. If bush leaves bush_empty and an automatic craft changes that
    /// back into bush, the answer is true.
    /// </summary>
    private static bool ComesAgain(string id)
    {
        var seen = new HashSet<string>();
        var open = new Queue<string>([id]);
        while (open.TryDequeue(out var at))
        {
            if (Balance.GetDataOrNull<ObjectDefinition>(at) is not { } thing) continue;
            var next = thing.after_hp_0.possible_ids.Concat(Balance.GetCraftsForObject(at).Where(static craft => craft.is_auto).Select(static craft => craft.change_wgo));
            foreach (var follower in next.SelectMany(Objects).Select(static name => name["object ".Length..]))
            {
                // Compared before the set is asked, as the starting id is never put into it. The
                // set ends circles that bypass the start: a to b to c to b gives false.
                if (follower == id) return true;
                if (seen.Add(follower)) open.Enqueue(follower);
            }
        }
        return false;
    }

    private static Way Making(CraftDefinition craft)
    {
        var build = craft as ObjectCraftDefinition;
        // One need for an ingredient, with its qualities as alternatives.
        var needs = craft.needs.Concat(craft.needs_from_wgo).Select(Items).ToList();
        // One of the stations is enough. An empty list can't be met by anything, so a recipe
        // without a station comes out as out of reach.
        needs.Add([.. (build?.builder_ids ?? craft.craft_in).Select(static id => "object " + id)]);
        // Technologies and quests go into the same need, so either of them can unlock the craft.
        if (craft.needs_unlock) needs.Add([.. Balance.techs_data.Where(tech => tech.crafts.Exists(id => id.TrimStart('@') == craft.id)).Select(static tech => "technology " + tech.id), .. UnlockingQuests(craft)]);
        // Values of zero or less add nothing to the object and are no gifts.
        var changes = craft.output_to_wgo.Where(static item => item.value > 0);
        return new($"{(build is null ? "craft" : "building")} \"{craft.id}\"", needs, [.. craft.output.Concat(changes).SelectMany(Items), .. Objects(craft.change_wgo), .. Objects(build?.out_obj ?? "")], true);
    }

    /// <summary>Quests have a check of their own.</summary>
    private static IEnumerable<string> UnlockingQuests(CraftDefinition craft) =>
        Balance.quests_data.Exists(quest => quest.success_expressions.Exists(action => UnlockedByQuest.Match(action.GetRawExpressionString()).Groups[1].Value == craft.id)) ? ["item body"] : [];

    /// <summary>
    /// A need of its own for each parent and each kind of point, so all of them are required,
    /// unlike the alternatives within one need.
    /// </summary>
    private static Way Learning(TechDefinition tech) => new($"technology \"{tech.id}\"",
        [.. tech.parents.Select(static parent => (string[])["technology " + parent.id]), .. tech.price.Types.Select(static kind => (string[])["item " + kind])], ["technology " + tech.id], true);

    /// <summary>Money never fails: somebody is always buried, and the reeve pays for the tally.</summary>
    private static Way Buying(VendorDefinition vendor) => new("", [["object " + vendor.id], ["item burial_tally"]],
        [.. Balance.items_data.Where(item => item.base_count > 0 && item.product_types.Exists(vendor.product_types.Contains) && !vendor.not_selling.Exists(not => not.item_name == item.id)).Select(static item => "item " + item.id)], true);

    /// <summary>
    /// Takes the first rod and any one of the spots where the fish has a weight.
    /// </summary>
    private static Way Fishing(FishDefinition fish) => new("", [["item fishing_rod_1"], [.. fish.base_weight.Select(static spot => "object " + spot.data_name)]], ["item " + fish.item_id], true);

    /// <summary>"carrot" means each of its qualities.</summary>
    private static string[] Items(Item item) =>
        [.. Balance.GetDataOrNull<ItemDefinition>(item.id) is null ? Balance.GetItemsOfBaseName(item.id).Select(static id => "item " + id) : [], "item " + item.id];

    /// <summary>Numbers in braces are filled in by the object, so any that fits may come.</summary>
    private static IEnumerable<string> Objects(string id)
    {
        if (id == "") return [];
        if (!id.Contains('{')) return ["object " + id];
        // "tree_{n}" becomes ^tree_\d+$, which fits tree_1 and tree_12 but not tree_old.
        var pattern = new Regex("^" + Regex.Replace(id, @"\{\w+\}", @"\d+") + "$");
        return Balance.objs_data.Where(thing => pattern.IsMatch(thing.id)).Select(static thing => "object " + thing.id);
    }

    /// <summary>All needs give all gifts; of each need, one alternative is enough.</summary>
    private sealed record Way(string Name, List<string[]> Needs, List<string> Gives, bool Renews);
}
