/*
 * Turns the text of a product tier into a number and puts product types in order for sorting.
 */
using System.Globalization;
using Hollowmere.Engine;

namespace Hollowmere;

public sealed partial class ItemDefinition
{
    private static readonly (string Word, string Tier)[] tier_words =
        [("common", "3"), ("unusual", "6"), ("rare", "9"), ("epic", "12"), ("legendary", "15")];

    /// <summary>Reads "Rare" or a number.</summary>
    public static int GetProductTier(string string_to_parse)
    {
        var text = string_to_parse.Replace(" ", "").ToLowerInvariant();
        // Words become digits before parsing, so " Rare" turns into "9", while "7" passes
        // unchanged. Text that still isn't a whole number is logged and gives 0.
        foreach (var (word, tier) in tier_words) text = text.Replace(word, tier);
        if (int.TryParse(text, CultureInfo.InvariantCulture, out var result)) return result;
        Log.Error($"Can't parse a product tier: [{string_to_parse}]");
        return 0;
    }

    /// <summary>The heavier type comes first, and an unknown one last.</summary>
    public static int CompareProductTypes(string left_product_type, string right_product_type)
    {
        var left = GameBalance.me.GetDataOrNull<ProductTypeDefinition>(left_product_type);
        var right = GameBalance.me.GetDataOrNull<ProductTypeDefinition>(right_product_type);
        if (left == null || right == null) return left != null ? -1 : right != null ? 1 : 0;
        // The sides are swapped to sort downwards: for weights 10 and 5, 5.CompareTo(10) is
        // negative and the 10 comes first.
        return right.sort_weight.CompareTo(left.sort_weight);
    }
}
