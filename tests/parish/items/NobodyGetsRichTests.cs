/*
 * Prices crafts from the game's own data to see whether buying the parts and selling the product
 * at once would earn money. One vendor is built for each vendor definition; Cheapest then finds
 * what the needs cost and Dearest what the output brings. Crafts that earn are collected and
 * reported together, so one failing run shows them all.
 */
namespace Hollowmere.Tests;

/// <summary>What hands finish in a minute is worth no more than its parts cost: only patience may earn.</summary>
public sealed class NobodyGetsRichTests : CellsFixture
{
    private const float AMinute = 60;

    [Fact]
    public void Buying_the_parts_and_selling_the_product_earns_nothing()
    {
        Keeper.SetParam("_rel_npc_smith", 100);
        Keeper.SetParam("innkeeper_asks_nothing", 1);
        MainGame.me.save.day = 30;
        var vendors = GameBalance.me.vendors_data.ConvertAll(Prosperous);
        var printers = new List<string>();
        foreach (var craft in GameBalance.me.craft_data)
        {
            if (craft.needs.Count == 0 || craft.output.Count == 0 || craft.craft_time.EvaluateFloat() > AMinute || craft.hidden) continue;
            if (craft.needs.Exists(static need => need.id.Contains(":r:")) || craft.output.Exists(static made => made.id == "burial_tally")) continue;
            float cost = craft.needs.Sum(need => Cheapest(vendors, need) * need.value);
            float gain = craft.output.Sum(made => Dearest(vendors, made) * made.value);
            // The margin of 0.001 keeps float rounding from reporting a craft that breaks even.
            if (gain > cost + 0.001f) printers.Add($"{craft.id}: parts for {cost:0.00} sell for {gain:0.00}");
        }
        Assert.True(printers.Count == 0, string.Join('\n', printers));
    }

    private static Vendor Prosperous(VendorDefinition kind)
    {
        var purse = new Item();
        purse.SetParam(Vendor.VENDOR_TIER, 3);
        purse.SetParam(Vendor.VENDOR_INITED, 1);
        return new Vendor(new MultiInventory(), kind, purse);
    }

    private static float Cheapest(List<Vendor> vendors, Item need)
    {
        // Water costs nothing here, so that a lack of sellers can't make its craft look infinitely
        // dear.
        if (need.id == "water") return 0;
        var prices = vendors.Where(vendor => vendor.CanSellItem(need.definition, true)).Select(vendor => need.definition!.GetPrice(need.definition.base_count)).ToList();
        // A need that no vendor sells makes the cost infinite, and no gain exceeds that: such a
        // craft passes.
        return prices.Count == 0 ? float.PositiveInfinity : prices.Min();
    }

    /// <summary>
    /// Without a buyer the price is 0; Max would throw on an empty sequence of floats.
    /// </summary>
    private static float Dearest(List<Vendor> vendors, Item made) =>
        vendors.Where(vendor => vendor.CanBuyItem(made.definition, true)).Select(vendor => made.definition!.GetPrice(made.definition.base_count) * Trading.SELLING_PRICE_MODIFICATOR).DefaultIfEmpty(0).Max();
}
