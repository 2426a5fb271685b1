/*
 * Teaches technologies and alchemy mixtures. For mixtures, save.completed_one_time_crafts is both
 * the record of what was learnt and the test of what is still unknown, and Reveal is where new ids
 * enter it. The alchemy functions return false whether or not something was learnt.
 */
using Hollowmere.Engine;

namespace Hollowmere;

// Technologies and mixtures that a story or an item teaches.
internal static partial class GameFunctions
{
    /// <summary>Announced one at a time: what comes while another is still being read is learnt quietly.</summary>
    private static Value UnlockTech(IExpression[] a, IDictionary<string, Value>? v)
    {
        var id = a[0].EvaluateAsString(v);
        // The quiet way is also taken when there is no live interface or no definition for the id.
        if (GUIElements.me.Alive()?.tech_dialog is { is_shown: false } dialog && GameBalance.me.GetData<TechDefinition>(id) is { } tech) dialog.Open(tech, forced_unlock: true);
        else save.UnlockTech(id);
        return true;
    }

    /// <summary>Who knows all mixtures already gets one of them made.</summary>
    private static Value UnlockRandomAlchemy(IExpression[] a, IDictionary<string, Value>? v)
    {
        // An id such as mix:a:b qualifies; mix:a:_:b and ids containing goo do not.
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
        return false;
    }

    private static Value UnlockAlchemy(IExpression[] a, IDictionary<string, Value>? v)
    {
        var id = a[0].EvaluateAsString(v);
        // A known mixture or an id without a definition is passed over, so nothing is recorded or
        // shown twice.
        if (!save.completed_one_time_crafts.Contains(id) && GameBalance.me.GetDataOrNull<CraftDefinition>(id) is { } craft) Reveal(craft);
        return false;
    }

    private static void Reveal(CraftDefinition craft)
    {
        // Recorded before it is shown, so the recipe is learnt even without a live interface.
        save.completed_one_time_crafts.Add(craft.id);
        GUIElements.me.Alive()?.ShowLearntRecipe(craft);
    }
}
