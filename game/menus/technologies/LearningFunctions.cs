/*
 * Lets formulas teach a technology or a mixture. A technology is shown in the tech dialog if there
 * is one, and is otherwise unlocked straight in the save. Mixtures go through Reveal, which enters
 * them in completed_one_time_crafts and then announces them; both mixture functions look there
 * first, so a known mixture is not taught again.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Technologies and mixtures that a story or an item teaches.</summary>
internal sealed class LearningFunctions : FormulaFunctions
{
    public override IEnumerable<FormulaFunction> all =>
    [
        Does("UnlockTech", Id(Target.Technology), UnlockTech),
        Does("UnlockAlchemy", Id(Target.Craft), UnlockAlchemy),
        Does("UnlockRandomAlchemy", UnlockRandomAlchemy),
    ];

    private static void UnlockTech(string id)
    {
        if (GUIElements.me.Alive()?.tech_dialog is { } dialog && GameBalance.me.GetData<TechDefinition>(id) is { } tech) dialog.Open(tech, forced_unlock: true);
        else save.UnlockTech(id);
    }

    private static void UnlockAlchemy(string id)
    {
        if (!save.completed_one_time_crafts.Contains(id) && GameBalance.me.GetDataOrNull<CraftDefinition>(id) is { } craft) Reveal(craft);
    }

    /// <summary>Who knows all mixtures already gets one of them made.</summary>
    private static void UnlockRandomAlchemy()
    {
        // Case counts in the prefix, and an id such as "mix:a:_:b" is left out because it contains
        // ":_:".
        var mixtures = GameBalance.me.craft_data.FindAll(static craft => craft.id.StartsWith("mix:", StringComparison.Ordinal) && !craft.id.Contains("goo") && !craft.id.Contains(":_:"));
        var unknown = mixtures.FindAll(static craft => !save.completed_one_time_crafts.Contains(craft.id));
        if (unknown.Count > 0)
        {
            var learnt = unknown[Chance.Range(0, unknown.Count)];
            save.achievements.CheckKeyQuests("new_" + learnt.ach_key);
            Reveal(learnt);
        }
        else if (mixtures.Count > 0) player.DropItems(ResModificator.ProcessItemsListBeforeDrop(mixtures[Chance.Range(0, mixtures.Count)].output, null, player));
        else Log.Error("UnlockRandomAlchemy error: no mix crafts in Balance!");
    }

    private static void Reveal(CraftDefinition craft)
    {
        // Recorded before it is announced, so the mixture is known even when there is no GUI to
        // show it.
        save.completed_one_time_crafts.Add(craft.id);
        GUIElements.me.Alive()?.ShowLearntRecipe(craft);
    }
}
