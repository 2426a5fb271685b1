/*
 * Works out the number shown beside a craft from its first output and the amount ordered. Fixed
 * counts are taken as they are; counts given by expressions are evaluated for this object and the
 * player and then averaged.
 */
using System.Globalization;

namespace Hollowmere;

// How much a craft brings here, for the windows.
public partial class WorldGameObject
{
    /// <summary>Such as "6"; nothing for one.</summary>
    public string GetCraftAmountCounter(CraftDefinition craft_definition, int amount)
    {
        var count = craft_definition.output is [{ } first, ..] ? GetMeanCount(first) : 0;
        // Fire given to the object itself takes precedence over the ordinary output.
        if (craft_definition.output_to_wgo is [{ id: "fire" } fire, ..]) count = fire.value;
        return amount * count > 1 ? (amount * count).ToString(CultureInfo.InvariantCulture) : "";
    }

    private int GetMeanCount(Item item)
    {
        if (item.min_value is not { has_expression: true }) return item.value;
        var lowest = Math.Max(0, (int)MathF.Round(item.min_value.EvaluateFloat(this, MainGame.me.player)));
        var highest = (int)MathF.Round(item.max_value?.EvaluateFloat(this, MainGame.me.player) ?? 0);
        // Whole-number division drops the half: 2 and 5 give 3. Without a maximum highest is 0, so
        // a minimum of 4 stays 4.
        return highest >= lowest ? (lowest + highest) / 2 : lowest;
    }
}
