namespace Hollowmere;

// What the shop's window offers and what it greys.
public partial class Trading
{
    public InventoryWidget.ItemFilterResult SellableItemsFilter(Item? item, InventoryWidget widget) =>
        item is null || item.IsEmpty() ? InventoryWidget.ItemFilterResult.Hide : ActiveIf(trader!.CanSellItem(item, true));

    /// <summary>A bag must be empty, or its contents would be given away.</summary>
    public InventoryWidget.ItemFilterResult BuyableItemsFilter(Item? item, InventoryWidget widget) =>
        ActiveIf(trader!.CanBuyItem(item, true) && item is not { is_bag: true, inventory.Count: > 0 });

    private static InventoryWidget.ItemFilterResult ActiveIf(bool tradable) =>
        tradable ? InventoryWidget.ItemFilterResult.Active : InventoryWidget.ItemFilterResult.Inactive;
}
