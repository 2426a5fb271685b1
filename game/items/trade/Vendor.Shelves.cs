namespace Hollowmere;

public partial class Vendor
{
    /// <summary>Offers have so many slots, and what comes back from them needs a place.</summary>
    private const int PLACES_TO_SPARE = 6;

    /// <summary>The same goods as in the stock, a shelf for each tier.</summary>
    public MultiInventory drawing_inventory { get; private set; } = new();

    /// <summary>How many shelves there are to see.</summary>
    public int max_tier { get; private set; } = 1;

    /// <summary>What the shop begins with. Of finer goods there is one of each to look at.</summary>
    public void FillVendorInventory()
    {
        foreach (var item in GameBalance.me.items_data)
        {
            if (!CanBuyOrSellItem(item, false)) continue;
            var count = GetModifiedBaseCount(item, int.MaxValue);
            if (count != 0) Stock(item.id, item.product_tier > cur_tier ? 1 : count);
        }
    }

    /// <summary>Makes the shelves anew.</summary>
    public void FillDrawingMultiInventory()
    {
        var highest = 0;
        foreach (var item in inventory.all[0].data.inventory) highest = Math.Max(highest, ShelfOf(item));
        max_tier = Math.Max(Math.Max(highest, 1), Math.Clamp(cur_tier, 1, MAX_TIER));
        var shelves = new List<Inventory>();
        for (var tier = 1; tier <= max_tier; tier++) shelves.Add(MakeShelf(tier));
        drawing_inventory.SetInventories(shelves);
        RefreshShelves();
        foreach (var shelf in shelves) shelf.data.inventory_size = shelf.data.inventory.Count + PLACES_TO_SPARE;
    }

    /// <summary>The shelves show the very things of the stock, so that a worn axe is sold as the one that was chosen.</summary>
    public void RefreshShelves()
    {
        var shelves = drawing_inventory.all;
        foreach (var shelf in shelves) shelf.data.inventory.Clear();
        foreach (var item in inventory.all[0].data.inventory)
            if (ShelfOf(item) is > 0 and var tier && tier <= shelves.Count) shelves[tier - 1].data.inventory.Add(item);
    }

    private Inventory MakeShelf(int tier)
    {
        var shelf = new Inventory(new Item(), $"{NQL.L("items_tier")} {NQCommons.GetRomeNumber(tier)}")
        {
            is_locked = tier > cur_tier,
            vendor_tier_info = new() { tier_1 = cur_tier, tier_2 = tier },
        };
        if (tier == cur_tier + 1) (shelf.vendor_tier_info.progressbar_visible, shelf.vendor_tier_info.progress) = (true, GetVendorLevelupProgress());
        return shelf;
    }

    private static int ShelfOf(Item item) => item.definition is { product_tier: >= 1 and <= MAX_TIER } kind ? kind.product_tier : 0;

    /// <summary>As many as fit. Bags on the shelves are goods and hold none.</summary>
    private void Stock(string item_id, int count)
    {
        count = Math.Min(count, inventory.CanAddCount(item_id));
        if (count > 0) inventory.AddItemNoCheck(new Item(item_id, count), allow_bag: false);
    }
}
