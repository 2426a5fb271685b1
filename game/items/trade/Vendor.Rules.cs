/*
 * Answers what a vendor deals in, at what price, and how many he likes to have. Product types are
 * asked first (CanTradeItem), then the tier (CanDealIn), then the lists of exceptions. No answer
 * is stored here: it follows the stock, tier and formulas at the time of the call.
 */
namespace Hollowmere;

public partial class Vendor
{
    /// <summary>The price of one unit while so many are in stock; 0 asks for the present stock.</summary>
    public float GetSingleItemPrice(ItemDefinition item, int count)
    {
        // The exception lists don't count here: an item he shuns still has a price if its type is
        // his.
        if (!CanTradeItem(item)) return 0;
        if (count == 0) count = GetItemsCount(item.id);
        return (float)Math.Round((double)item.GetPrice(count, GetModifiedBaseCount(item)), 2);
    }

    public float GetSingleItemPrice(Item? item, int count) => item?.definition is { } kind ? GetSingleItemPrice(kind, count) : 0;

    public bool CanTradeItem(ItemDefinition? item) => item is { product_types.Count: > 0 } && CanTradeItemType(item.product_types);

    /// <summary>
    /// False without a definition. CanDealIn rests on this, which is why definition! may follow it.
    /// </summary>
    public bool CanTradeItemType(List<string> types) => definition is { } own && types.Exists(own.DealsIn);

    /// <summary>To the player.</summary>
    public bool CanSellItem(ItemDefinition? item, bool check_tier) => CanDealIn(item, check_tier) && !IsListed(definition!.not_selling, item!.id, cur_tier);
    public bool CanSellItem(Item? item, bool check_tier) => CanSellItem(item?.definition, check_tier);

    /// <summary>From the player.</summary>
    public bool CanBuyItem(ItemDefinition? item, bool check_tier) => CanDealIn(item, check_tier) && !IsListed(definition!.not_buying, item!.id, cur_tier);
    public bool CanBuyItem(Item? item, bool check_tier) => CanBuyItem(item?.definition, check_tier);

    /// <summary>
    /// Refused only when on both lists; an item on not_buying alone passes here, though CanBuyItem
    /// refuses it.
    /// </summary>
    public bool CanBuyOrSellItem(ItemDefinition? item, bool check_tier) => CanDealIn(item, check_tier) && !IsShunned(item!.id, cur_tier);

    public int GetModifiedBaseCount(ItemDefinition item) => GetModifiedBaseCount(item, cur_tier);

    public int GetItemsCount(string item_id) => inventory.GetTotalCount(item_id);

    private bool CanDealIn(ItemDefinition? item, bool check_tier) => CanTradeItem(item) && (!check_tier || item!.product_tier <= cur_tier);

    /// <summary>Neither bought nor sold: as if it were no goods of his.</summary>
    private bool IsShunned(string item_id, int tier) => IsListed(definition!.not_buying, item_id, tier) && IsListed(definition.not_selling, item_id, tier);

    private static bool IsListed(List<ItemModificator> list, string item_id, int tier)
    {
        // An entry of tier 0 holds at every tier, one of tier 2 only at 2. Without a formula the
        // comparison sees null, which passes.
        foreach (var entry in list) if (entry.item_name == item_id && (entry.tier <= 0 || entry.tier == tier) && entry.when?.EvaluateBoolean() != false) return true;
        return false;
    }

    /// <summary>How many he likes to have: the last word that holds at the tier.</summary>
    private int GetModifiedBaseCount(ItemDefinition item, int tier)
    {
        var count = item.base_count;
        // Later entries win, so the list must rise by tier: with 20 from tier 1 and 50 from tier
        // 3, tier 2 gives 20.
        foreach (var entry in definition!.count_modificators) if (entry.item_name == item.id && entry.tier <= tier) count = entry.base_count;
        return count;
    }
}
