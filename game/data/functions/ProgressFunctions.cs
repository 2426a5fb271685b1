/*
 * Offers formulas a table of named functions over the running game: clock and weather, quests,
 * crafts, buffs and the designers' timed rules. Each entry ties a name, and for many an id
 * argument, to code that looks at the save or the game's systems when the function is called, so
 * the table itself holds no state.
 */
namespace Hollowmere;

/// <summary>The calendar, the sky, and what the player has learnt or still has to do.</summary>
internal sealed class ProgressFunctions : FormulaFunctions
{
    /// <summary>
    /// The list is built anew at each read. Not every Asks entry merely reads: BlackList,
    /// ForceExecute and ForceExecuteCond act on the rules and hand back the bool of that call.
    /// </summary>
    public override IEnumerable<FormulaFunction> all =>
    [
        Asks("GetDay", static () => save.day),
        Asks("GetTime", static () => TimeOfDay.GetTimeK()),
        Asks("GetTotalTime", static () => MainGame.game_time),
        Asks("GetSessionTime", static () => MainGame.session_time),
        Asks("IsDay", static () => TimeOfDay.is_night ? 0f : 1f),
        Asks("IsNight", static () => TimeOfDay.is_night ? 1f : 0f),
        Asks("IsRaining", static () => EnvironmentEngine.me is { is_rainy: true }),
        Asks("GoalsNow", static () => save.quests.CountErrands()),
        Asks("GoalsAtHand", static () => QuestGoals.CountAtHand()),
        Asks("WantsNow", static () => save.quests.CountWants()),
        Asks("QuietDays", static () => save.quests.CountQuietDays()),
        Asks("HasErrand", Id(Target.Quest), static id => save.quests.IsQuestCurrent(id) ? 1 : 0),
        Asks("CanLearn", static () => GameBalance.me.techs_data.Exists(static tech => tech.GetState() == TechDefinition.TechState.AvailableForPurchase)),
        Asks("IsCraftUnlocked", Id(Target.Craft), static id => save.unlocked_crafts.Contains(id)),
        Does("UnlockCraft", Id(Target.Craft), UnlockCraft),
        Does("AddBuff", Id(Target.Buff), static id => BuffsLogics.AddBuff(id)),
        Does("AddBuffLen", Id(Target.Buff), number, static (id, length) => BuffsLogics.AddBuff(id, length)),
        Does("RemoveBuff", Id(Target.Buff), static id => BuffsLogics.RemoveBuff(id)),
        Asks("BlackList", Id(Target.Rule), static id => save.game_logics.AddToBlackList(id)),
        Asks("ForceExecute", Id(Target.Rule), static id => save.game_logics.ForceExecute(id)),
        Asks("ForceExecuteCond", Id(Target.Rule), static id => save.game_logics.ForceExecuteCond(id)),
    ];

    /// <summary>
    /// A second unlock of the same craft changes nothing: the check keeps an id from entering the
    /// list twice.
    /// </summary>
    private static void UnlockCraft(string id)
    {
        if (!save.unlocked_crafts.Contains(id)) save.unlocked_crafts.Add(id);
    }
}
