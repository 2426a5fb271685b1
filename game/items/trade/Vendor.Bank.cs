/*
 * Settles a vendor's stock for one night. TradeWithBank adds the daily income, asks
 * CalcPurchaseAtTheEndOfDay about the goods of his tiers, sells surplus at once and hands the
 * purchases to BuyByTurns, which spends what money there is. OnEndOfDay calls it before the tier
 * check, so that check sees the new money and stock.
 */
using Hollowmere.Engine;

namespace Hollowmere;

// Every night the stock creeps back towards what the vendor likes to have: surplus is sold, what is short is bought.
public partial class Vendor
{
    private const float TRADING_WITH_BANK_COEFF = 0.05f;
    private const float TRADING_WITH_BANK_MAX_BASE_COUNT_PART_BUY = 0.15f;
    private const float TRADING_WITH_BANK_MAX_BASE_COUNT_PART_SALE = 0.25f;
    private const float SMALLEST_COIN = 0.01f;

    /// <summary>Sales pay for the purchases of the same night.</summary>
    public void TradeWithBank()
    {
        cur_money += definition!.daily_money_income;
        var wanted = new List<(ItemDefinition Item, int Count)>();
        foreach (var item in GameBalance.me.items_data)
        {
            if (item.product_tier > cur_tier || !CanBuyOrSellItem(item, false)) continue;
            var count = CalcPurchaseAtTheEndOfDay(item);
            // count is below 0 here, so subtracting adds money: -5 at price 2 and koeff 1 brings
            // 10. Nothing is paid if RemoveItem fails.
            if (count > 0) wanted.Add((item, count));
            else if (count < 0 && inventory.RemoveItem(item.id, -count)) cur_money -= count * item.base_price * item.custom_sell_price_koeff;
        }
        BuyByTurns(wanted);
    }

    /// <summary>Units to buy, or, below 0, to sell.</summary>
    public int CalcPurchaseAtTheEndOfDay(ItemDefinition item)
    {
        var (liked, have) = (GetModifiedBaseCount(item), GetItemsCount(item.id));
        // With 100 liked, 96 in stock is near enough (0.04). Asking for liked >= 1 first avoids
        // dividing by 0.
        if (liked >= 1 && Math.Abs((have - liked) / (float)liked) < TRADING_WITH_BANK_COEFF) return 0;
        if (item.is_static_cost) return liked - have;

        var price = GetSingleItemPrice(item, have);
        // With 100 liked, 150 in stock at a low price sells 8 (7.5 rounded up); 39 at a high price
        // buys 13 (100 / 40 * 100 * 0.05 = 12.5). The + 1 allows for an empty stock.
        var count = Math.Abs(price - item.base_price) < SMALLEST_COIN ? Math.Sign(liked - have)
            : price < item.base_price ? (int)MathF.Floor(have * -TRADING_WITH_BANK_COEFF)
            : (int)MathF.Ceiling(liked / (float)(have + 1) * liked * TRADING_WITH_BANK_COEFF);
        // With 50 liked and none left, 125 is cut to 8.
        if (count > liked * TRADING_WITH_BANK_MAX_BASE_COUNT_PART_BUY) count = (int)MathF.Ceiling(liked * TRADING_WITH_BANK_MAX_BASE_COUNT_PART_BUY);
        else if (count < -liked * TRADING_WITH_BANK_MAX_BASE_COUNT_PART_SALE) count = (int)MathF.Floor(-liked * TRADING_WITH_BANK_MAX_BASE_COUNT_PART_SALE);

        var mistake = have > liked && count >= 1 ? "#1" : have < liked && count < 0 ? "#2" : "";
        if (mistake != "") Log.Error($"Something wrong with item {{{item.id}}} while vendor [{id}] {mistake}: {have}/{liked}, {price}/{item.base_price}");
        return count;
    }

    /// <summary>One unit of each in turn, so that cheap goods come evenly and a dear one holds up nothing.</summary>
    private void BuyByTurns(List<(ItemDefinition Item, int Count)> wanted)
    {
        for (var bought = true; bought;)
        {
            bought = false;
            for (var i = 0; i < wanted.Count; i++)
            {
                var (item, count) = wanted[i];
                // Room is checked before paying, since Stock adds nothing when full and doesn't
                // tell.
                if (count <= 0 || cur_money < item.base_price || inventory.CanAddCount(item.id) == 0) continue;
                cur_money -= item.base_price;
                Stock(item.id, 1);
                // The tuple is a copy; unless it is written back, the count never falls.
                wanted[i] = (item, count - 1);
                bought = true;
            }
        }
    }
}
