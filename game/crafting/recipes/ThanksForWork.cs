using System.Globalization;

namespace Hollowmere;

/// <summary>
/// What the souls do for the keeper while he is elsewhere is paid with their thanks: half of the strength that it saves
/// him, or a single one for what works by itself and only has to be begun. Recipes may name another price.
/// </summary>
internal static class ThanksForWork
{
    private const string FOR_STRENGTH = "Max(1, Ceiling(({0}) * 0.5))", TO_BEGIN = "1";

    public static void AddTo(List<CraftDefinition> crafts)
    {
        foreach (var craft in crafts)
        {
            if (craft.gratitude_points_craft_cost.has_expression || craft.hidden || craft.craft_time_is_zero) continue;
            craft.gratitude_points_craft_cost = new();
            // What strength it takes may depend on what the keeper knows, and nobody plays yet.
            craft.gratitude_points_craft_cost.FromString(craft.energy.has_expression ? string.Format(CultureInfo.InvariantCulture, FOR_STRENGTH, craft.energy) : TO_BEGIN);
        }
    }
}
