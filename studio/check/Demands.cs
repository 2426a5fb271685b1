/*
 * Tells what is lacking around a record that its own fields can't show: texts, sprites, a work
 * sound, a recipe behind a crafting window. RecordCheck calls MissingFor for records that aren't
 * patterns and reports what comes back. Seen chooses its demands by the type of the record, while
 * Heard and Opened speak up only for objects.
 */
using Hollowmere.Engine;

namespace Hollowmere.Studio.Check;

/// <summary>What a player must see and hear of a record: its name, its picture, for items a few words, for work its sound.</summary>
internal static class Demands
{
    public static IEnumerable<string> MissingFor(object record) => Seen(record).Concat(Heard(record)).Concat(Opened(record));

    private static IEnumerable<string> Heard(object record) =>
        record is ObjectDefinition { work_sfx: "", tool_actions.no_actions: false } ? ["work at it makes no sound: it has no work_sfx"] : [];

    /// <summary>
    /// One recipe that isn't hidden is enough. A station with has_craft whose recipes are all
    /// hidden is reported like one without any.
    /// </summary>
    private static IEnumerable<string> Opened(object record) =>
        record is ObjectDefinition { window: not "", interaction_type: ObjectDefinition.InteractionType.Craft } station && !(station.has_craft && GameBalance.me.GetCraftsForObject(station.id).Exists(static craft => !craft.hidden))
            ? ["its window never opens: \"Craft\" needs has_craft and a recipe, \"RunScript\" with the script \":OpenCraft()\" doesn't"] : [];

    /// <summary>
    /// The first arm that fits decides, so their order counts. Circular aliases are looked for
    /// before the arm that lets objects without hp and interaction pass, or such a circle would go
    /// unseen there. A hidden plan matches no arm and demands nothing.
    /// </summary>
    private static IEnumerable<string> Seen(object record) => record switch
    {
        ObjectCraftDefinition { build_type: ObjectCraftDefinition.BuildType.Put, hidden: false } plan =>
            [.. Text(plan.GetNameNonLocalized()), .. Text($"{plan.GetNameNonLocalized()}_d"), .. Sprite(plan.GetCraftIcon()), .. Sprite(plan.GetPlan())],
        ItemDefinition item => [.. Text(item.GetItemName(localized: false)), .. ItemDescription(item), .. Sprite(item.GetIcon())],
        ObjectDefinition person when IsNobodyInTheEnd(person) => [$"the aliases of {person.id} go in a circle"],
        ObjectDefinition { hp.has_expression: false, interaction_type: ObjectDefinition.InteractionType.None } => [],
        ObjectDefinition obj => Text(obj.id),
        BuffDefinition { is_hidden: false } buff => [.. Text(buff.id), .. Sprite(buff.custom_icon != "" ? buff.custom_icon : $"b_{buff.id}")],
        PerkDefinition perk => [.. Text(perk.id), .. Sprite(perk.icon != "" ? perk.icon : $"i_{perk.id}")],
        TechDefinition tech => [.. Text(tech.id), .. tech.GetUnlocksList().Where(static unlock => unlock is { visible: true } && unlock.GetData().sprite is null).Select(static unlock => $"\"{unlock.id}\" has no picture")],
        AchievementDefinition achievement => Text(achievement.id),
        QuestDefinition { quest_visible: true } quest => [.. Text(quest.id), .. Text($"{quest.id}_d"), .. Text($"qt_{quest.id}")],
        VendorDefinition vendor when !References.Exists(Target.Object, vendor.id) => [$"there is no object \"{vendor.id}\""],
        ReservoirsDefinition spot when !References.Exists(Target.Object, spot.id) => [$"there is no object \"{spot.id}\""],
        _ => [],
    };

    /// <summary>Whoever is somebody else is at last somebody.</summary>
    private static bool IsNobodyInTheEnd(ObjectDefinition? person)
    {
        var seen = new HashSet<string>();
        // With a as alias of b and b as alias of a, both ids are added, then a comes up again and
        // the answer is true. Without the set this would never end. An alias that names no object
        // gives null and ends the chain with false.
        for (; person is { npc_alias: not "" }; person = GameBalance.me.GetDataOrNull<ObjectDefinition>(person.npc_alias)) if (!seen.Add(person.id)) return true;
        return false;
    }

    /// <summary>
    /// A description under the item's own id wins; otherwise its qualities share the one under the
    /// name without suffix, and that is the id reported as missing.
    /// </summary>
    private static IEnumerable<string> ItemDescription(ItemDefinition item) =>
        References.HasText($"{item.id}_d") ? [] : Text($"{item.GetNameWithoutQualitySuffix()}_d");

    private static IEnumerable<string> Text(string id) => References.HasText(id) ? [] : [$"there is no text \"{id}\""];

    private static IEnumerable<string> Sprite(string name) => Sprites.Get(name) != null ? [] : [$"there is no sprite \"{name}\""];
}
