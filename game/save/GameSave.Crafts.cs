/*
 * Keeps the ids of unlocked, locked and completed crafts and answers from them what may be shown
 * and which surveys are done. OnFinishedCraft runs after a craft: it reports to quests and
 * achievements, records a first completion, and hands a craft with needs to LearnFrom, which
 * builds the id of a further craft and unlocks it.
 */
using System.Globalization;

namespace Hollowmere;

// What the player can make, and what follows from having made it.
public partial class GameSave
{
    private const string UNCOUNTED = ":_:";

    public void UnlockCraft(string craft_id) => AddOnce(unlocked_crafts, craft_id);
    public void LockCraft(string craft_id) => unlocked_crafts.Remove(craft_id);
    /// <summary>
    /// An entry in unlocked_crafts stays; only the second list grows.
    /// </summary>
    public void LockCraftForever(string craft_id) => AddOnce(locked_crafts, craft_id);

    /// <summary>Whether the windows offer it.</summary>
    public bool IsCraftVisible(CraftDefinition craft) =>
        !craft.hidden && !craft.IsLocked() && !(craft.one_time_craft && completed_one_time_crafts.Contains(craft.id));

    /// <summary>
    /// An id with a colon also counts as surveyed when its name without the quality suffix was.
    /// </summary>
    public bool IsSurveyComplete(string item_id) =>
        completed_one_time_crafts.Contains("surv:" + item_id)
        || (item_id.Contains(':') && completed_one_time_crafts.Contains("surv:" + ItemDefinition.StaticGetNameWithoutQualitySuffix(item_id)));

    public bool IsSurveyComplete(CraftDefinition.CraftSubType type, string item_id) => IsSurveyComplete(item_id);

    /// <summary>Called once for each finished craft.</summary>
    public void OnFinishedCraft(CraftDefinition craft)
    {
        MainGame.me.player_component?.ResetSpentCounters();
        quests.CheckKeyQuests("craft_" + craft.id);
        Stats.DesignEvent($"Craft:{craft.id.Replace(':', '_')}:Finished");
        // The list takes one-time crafts and others alike, so this block runs on the first
        // completion only.
        if (!craft.id.Contains(UNCOUNTED) && !completed_one_time_crafts.Contains(craft.id))
        {
            completed_one_time_crafts.Add(craft.id);
            quests.CheckKeyQuests("newcraft_" + craft.id);
            if (craft.ach_key != "") achievements.CheckKeyQuests("new_" + craft.ach_key);
        }
        if (craft.ach_key != "") achievements.CheckKeyQuests(craft.ach_key);
        if (craft.needs.Count > 0) LearnFrom(craft);
    }

    /// <summary>Who has mixed something once, or taken it apart, knows a craft of that name from then on, if the parish has one.</summary>
    private void LearnFrom(CraftDefinition craft)
    {
        if (craft.craft_type == CraftDefinition.CraftType.MixedCraft)
        {
            // Takes the last colon part of each need, in their order: "a:b" and "c" unlock
            // "mix_b_c". Tech points are left out.
            var parts = craft.needs.Where(need => !need.is_tech_point).Select(need => need.id.Split(':', StringSplitOptions.RemoveEmptyEntries)[^1]).ToList();
            if (parts.Count > 0) UnlockCraft("mix_" + string.Join('_', parts));
        }
        else if (craft.craft_type == CraftDefinition.CraftType.AlchemyDecompose)
        {
            if (craft.GetFirstRealOutput()?.definition?.alch_type is not { } type || type is < ItemDefinition.AlchemyType.Powder or > ItemDefinition.AlchemyType.Essence) return;
            // The caller passes only crafts with needs, so the first one exists.
            var id = string.Create(CultureInfo.InvariantCulture, $"alchemy_{(int)type}_{craft.needs[0].id}");
            if (GameBalance.me.GetDataOrNull<CraftDefinition>(id) is not null) UnlockCraft(id);
        }
    }
}
