using System.Globalization;

namespace Hollowmere;

/// <summary>
/// What the souls do for the keeper while he is elsewhere is paid with their thanks: half of the strength that it saves
/// him, or a single one for what works by itself and only has to be begun. Recipes may name another price.
/// </summary>
internal static class ThanksForWork
{
    private const float FOR_STRENGTH = 0.5f;

    public static void AddTo(List<CraftDefinition> crafts)
    {
        foreach (var craft in crafts)
        {
            if (craft.gratitude_points_craft_cost.has_expression || craft.hidden || craft.craft_time_is_zero) continue;
            var thanks = Math.Max(1, MathF.Ceiling(craft.energy.HasNoExpresion() ? 0 : craft.energy.EvaluateFloat() * FOR_STRENGTH));
            craft.gratitude_points_craft_cost = SmartExpression.ParseExpression(thanks.ToString(CultureInfo.InvariantCulture))!;
        }
    }
}
