/*
 * Gathers the wanted crops that lie about, then plants once for each bed that was free, trying
 * first the crop whose seed is scarcest. Plant orders the craft through Workshop, and Dig then
 * works at the bed.
 */
namespace Hollowmere.Tests;

/// <summary>Picks up what is ripe, and puts into every free bed what he has least of.</summary>
internal static class Gardener
{
    private const string BED = "garden_empty";
    private const int PLENTY = 30;

    public static void Tend(params ReadOnlySpan<string> crops)
    {
        var wanted = crops.ToArray();
        // The list is made before the walk, so a thing may be gone or collected by the time its
        // turn comes.
        foreach (var ripe in Senses.Lying(wanted.Contains)) if (ripe != null && !ripe.is_collected) Feet.GoTo(ripe.Node.Position);
        var beds = Senses.Find(IsFree).Count;
        if (beds == 0) throw new Cannot("");
        for (; beds > 0; beds--) Plant(wanted);
    }

    private static void Plant(string[] crops)
    {
        var reason = "";
        // With stocks of 12, 40 and 5, the second is left out and the third is tried before the
        // first.
        var plans = crops.Select(static id => GameBalance.me.GetData<CraftDefinition>("plant_" + id)!).Where(static craft => Senses.Knows(craft) && CountStock(craft.needs[0].id) < PLENTY);
        foreach (var craft in plans.OrderBy(static craft => CountStock(craft.needs[0].id)))
        {
            try
            {
                Workshop.Order(craft.id);
                Dig();
                return;
            }
            catch (Cannot why) { reason = why.Message; }            // another seed may be had
        }
        throw new Cannot(reason);
    }

    private static void Dig()
    {
        // A bed under way still has the empty bed's id but is crafting; with none, nothing is
        // done.
        if (Senses.Find(static wgo => wgo.obj_id == BED && !IsFree(wgo)).FirstOrDefault() is { } bed) Hands.Work(bed);
    }

    private static int CountStock(string id) => Senses.Has(id) + Senses.Find(static wgo => wgo.obj_def?.interaction_type == ObjectDefinition.InteractionType.Chest).Sum(chest => Senses.Sorts(id).Sum(sort => chest.data.GetTotalCount(sort, true)));

    private static bool IsFree(WorldGameObject wgo) => wgo.obj_id == BED && !wgo.components.craft.is_crafting;
}
