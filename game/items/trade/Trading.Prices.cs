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
        ToHundredths(player_offer.inventory.Sum(stack => GetCostInOffer(stack, is_bought: false)) - trader!.cur_offer.inventory.Sum(stack => GetCostInOffer(stack, is_bought: true)));

    /// <summary>What a whole stack in an offer comes to. Its units follow those of its kind that lie before it.</summary>
    public float GetCostInOffer(Item stack, bool is_bought)
    {
        var offer = is_bought ? trader!.cur_offer : player_offer;
        var first = offer.inventory.TakeWhile(other => !ReferenceEquals(other, stack)).Where(other => other.id == stack.id).Sum(static other => other.value);
        return ToHundredths(Enumerable.Range(first, stack.value).Sum(i => is_bought ? GetSingleItemCostInTraderInventory(stack, i + 1) : GetSingleItemCostInPlayerInventory(stack, -i)));
    }

    /// <summary>Money is kept in whole bronze coins, so that it adds up.</summary>
    public static float ToHundredths(float silver) => MathF.Round(silver * BRONZE_IN_SILVER) / BRONZE_IN_SILVER;

    public static void DrawMoneyOnLabel(Label label, float price, bool print_zero) => label.Text = FormatMoney(price, print_zero);
}
