/*
 * Weighs a vendor's money and stock against the worth that the next tier asks for.
 * TryLevelUpVendor goes by GetVendorLevelupProgress, which takes the bar from GetLevelUpBar; that
 * has CalculateLevelUpBar fill it in when none is kept. Each tier has its own key in vendor_data.
 * GetMoneyNeededForVendorLevelUp does without the bar and counts item by item.
 */
using Hollowmere.Engine;

namespace Hollowmere;

// A vendor who grows rich enough rises a tier. How much is still missing is measured once, when he reaches a tier, and
// kept in the save.
public partial class Vendor
{
    private const int MAX_TIER = 3;
    private const float ADDITIONAL_SUM_COEFF = 0.1f;
    private const float SMALLEST_BAR = 0.1f;

    public bool TryLevelUpVendor()
    {
        if (cur_tier >= MAX_TIER || GetVendorLevelupProgress() <= 1) return false;
        cur_tier++;
        Stats.DesignEvent($"VendorLevel:{id}:{cur_tier}");
        return true;
    }

    /// <summary>From 0; above 1 he rises.</summary>
    public float GetVendorLevelupProgress()
    {
        var (bar, goods, next) = (GetLevelUpBar(), GetTotalGoods(), GetTotalGoodsOnNextTier());
        Log.Info($"Vendor \"{id}\" real level up progress: {goods}/{next}");
        // next - bar is where the tier began. With next 1000, bar 200 and goods 850: (850 - 800) /
        // 200 = 0.25.
        return bar <= 0 ? 0 : Math.Max(0, (goods - (next - bar)) / bar);
    }

    public float GetLevelUpBar()
    {
        if (cur_tier >= MAX_TIER)
        {
            Log.Info("Wrong tier!");
            return 0;
        }
        if (vendor_data.GetParam(LEVELUP_BAR + cur_tier) < SMALLEST_BAR) CalculateLevelUpBar();
        return vendor_data.GetParam(LEVELUP_BAR + cur_tier);
    }

    public void CalculateLevelUpBar()
    {
        if (cur_tier >= MAX_TIER)
        {
            Log.Info("Wrong tier #2!");
            return;
        }
        // Money is left out of the start, so cash in hand already counts as progress: stock 800
        // and next 1000 give a bar of 200.
        var (stock, next) = (GetTotalGoods() - cur_money, GetTotalGoodsOnNextTier());
        var bar = next - stock;
        if (bar < SMALLEST_BAR)
        {
            Log.Error($"Wrong bar for vendor \"{id}\": {bar} = {next} - {stock}");
            // Stock alone reaches the goal, or nearly; with this bar progress becomes goods /
            // next.
            bar = next;
        }
        vendor_data.SetParam(LEVELUP_BAR + cur_tier, bar);
    }

    /// <summary>What he is worth.</summary>
    public float GetTotalGoods()
    {
        var sum = cur_money;
        // A koeff below 1 doesn't lower his worth.
        foreach (var item in GoodsUpTo(cur_tier)) sum += item.base_price * GetItemsCount(item.id) * Math.Max(item.custom_sell_price_koeff, 1);
        return sum;
    }

    /// <summary>What he must be worth.</summary>
    public float GetTotalGoodsOnNextTier()
    {
        if (cur_tier >= MAX_TIER) return 0;
        var (tier, sum) = (cur_tier + 1, 0f);
        foreach (var item in GoodsUpTo(tier)) sum += item.base_price * GetModifiedBaseCount(item, tier);
        // A fixed cost replaces the added tenth: 500 becomes 580 with a cost of 80, and 550
        // without one.
        return levelup_cost != 0 ? sum + levelup_cost : sum * (1 + ADDITIONAL_SUM_COEFF);
    }

    /// <summary>What it would take to fill the shelves of the next tier.</summary>
    public float GetMoneyNeededForVendorLevelUp()
    {
        if (cur_tier >= MAX_TIER) return float.PositiveInfinity;
        var (tier, missing, extra) = (cur_tier + 1, 0f, levelup_cost);
        foreach (var item in GoodsUpTo(tier))
        {
            var liked = GetModifiedBaseCount(item, tier);
            var value = item.base_price * (liked - GetItemsCount(item.id));
            // Surplus makes value negative and helps to pay for other goods: liked 10, stock 15,
            // price 2 and koeff 0.5 take 5 off.
            missing += value < 0 ? value * item.custom_sell_price_koeff : value;
            if (levelup_cost == 0) extra += item.base_price * liked * ADDITIONAL_SUM_COEFF;
        }
        // Surplus that more than covers the gaps leaves one coin to pay, without the extra.
        return missing < 0 ? SMALLEST_COIN : missing + extra;
    }

    /// <summary>Beyond the goods; 0 when nothing is fixed.</summary>
    private float levelup_cost => definition!.levelup_costs.ElementAtOrDefault(cur_tier - 1) is var cost && Math.Abs(cost) < SMALLEST_COIN ? 0 : cost;

    /// <summary>
    /// Exceptions are judged at the tier asked for, not at cur_tier.
    /// </summary>
    private IEnumerable<ItemDefinition> GoodsUpTo(int tier) =>
        GameBalance.me.items_data.Where(item => item.product_tier <= tier && CanTradeItem(item) && !IsShunned(item.id, tier));
}
