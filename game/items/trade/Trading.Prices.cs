using Hollowmere.Engine;

namespace Hollowmere;

public partial class Trading
{
    /// <summary>The share of his own price that a vendor pays.</summary>
    public const float SELLING_PRICE_MODIFICATOR = 0.75f;

    /// <summary>What the vendor pays for a unit. The modificator counts from what he has and is being offered.</summary>
    public float GetSingleItemCostInPlayerInventory(Item item, int count_modificator)
    {
        if (item.definition is not { } kind) return 0;
        var count = trader!.GetItemsCount(item.id) + count_modificator + player_offer.GetTotalCount(item.id, true);
        return ToHundredths(Math.Min(trader.GetSingleItemPrice(kind, count) * SELLING_PRICE_MODIFICATOR, kind.base_price));
    }

    public float GetSingleItemCostInPlayerInventory(string item_id, int count_modificator) => GetSingleItemCostInPlayerInventory(new Item(item_id), count_modificator);

    /// <summary>What the player pays for a unit. What he has taken already is no longer in stock.</summary>
    public float GetSingleItemCostInTraderInventory(Item item, int count_modificator) =>
        ToHundredths(trader!.GetSingleItemPrice(item, trader.GetItemsCount(item.id) + count_modificator));

    public float GetSingleItemCostInTraderInventory(string item_id, int count_modificator) => GetSingleItemCostInTraderInventory(new Item(item_id), count_modificator);

    /// <summary>Positive when the player gets money. Every unit has its own price, since each changes the stock.</summary>
    public float GetTotalBalance() =>
        (SumUnits(player_offer, (item, i) => GetSingleItemCostInPlayerInventory(item, -i)) - SumUnits(trader!.cur_offer, (item, i) => GetSingleItemCostInTraderInventory(item, i + 1))) / (float)BRONZE_IN_SILVER;

    /// <summary>Money is kept in whole bronze coins, so that it adds up.</summary>
    public static float ToHundredths(float silver) => MathF.Round(silver * BRONZE_IN_SILVER) / BRONZE_IN_SILVER;

    public static void DrawMoneyOnLabel(Label label, float price, bool print_zero) => label.Text = FormatMoney(price, print_zero);

    private static long SumUnits(Item offer, Func<Item, int, float> price)
    {
        var sum = 0L;
        for (var slot = 0; slot < offer.inventory.Count; slot++)
        {
            var item = offer.inventory[slot];
            if (offer.inventory.FindIndex(other => other.id == item.id) < slot) continue;
            var count = offer.GetTotalCount(item.id, true);
            for (var i = 0; i < count; i++) sum += (long)MathF.Round(price(item, i) * BRONZE_IN_SILVER);
        }
        return sum;
    }
}
