/*
 * Joins a vendor's fixed product types with those whose formula holds now, and orders
 * count_modificators by tier, as Vendor.GetModifiedBaseCount needs.
 */
namespace Hollowmere;

public sealed partial class VendorDefinition
{
    /// <summary>What he deals in at this moment.</summary>
    public List<string> GetProductTypes() =>
        [.. product_types, .. additional_types.Where(IsOffered).Select(static extra => extra.name)];

    public bool DealsIn(string product_type) =>
        product_types.Contains(product_type) || additional_types.Exists(extra => extra.name == product_type && IsOffered(extra));

    /// <summary>Keeps the list in the order of its tiers.</summary>
    public void AddCountModificator(CountModificator added)
    {
        // A new entry goes before others of its tier, so the older one, coming later, still wins.
        var place = count_modificators.FindIndex(entry => entry.tier >= added.tier);
        count_modificators.Insert(place < 0 ? count_modificators.Count : place, added);
    }

    /// <summary>
    /// List.Sort isn't stable: entries of one tier may change places.
    /// </summary>
    public void SortCountModificators() => count_modificators.Sort(static (left, right) => left.tier.CompareTo(right.tier));

    private static bool IsOffered(ExpressionRes extra) => extra.expression.EvaluateBoolean(MainGame.me.player, MainGame.me.player);
}
