namespace Hollowmere;

public partial class Item
{
    private static readonly Comparison<Item?> _order = CompareItems;

    /// <summary>Tools first, then goods by weight, tier and price, the larger and fresher stack before the other.</summary>
    public void Sort() => inventory.Sort(_order);

    public static int CompareItems(Item? left, Item? right)
    {
        if (left?.definition is not { } a || right?.definition is not { } b) return Rank(left) - Rank(right);
        var order = ((int)a.type).CompareTo((int)b.type);
        if (order == 0) order = b.product_weight.CompareTo(a.product_weight);
        if (order == 0) order = b.product_tier.CompareTo(a.product_tier);
        if (order == 0) order = b.base_price.CompareTo(a.base_price);
        if (order == 0) order = string.CompareOrdinal(a.id, b.id);
        if (order == 0) order = right.value.CompareTo(left.value);
        if (order == 0) order = right.durability.CompareTo(left.durability);
        return order;

        static int Rank(Item? item) => item is null ? 2 : item.definition is null ? 1 : 0;
    }

    /// <summary>Sorts the list itself; only the order by durability is known.</summary>
    public static List<Item> SortItemsListByFindLogics(List<Item> items, ItemFindLogics item_find_logics)
    {
        if (item_find_logics != ItemFindLogics.WithLowestDurability) throw new ArgumentOutOfRangeException(nameof(item_find_logics));
        items.Sort(static (left, right) => left.durability.CompareTo(right.durability));
        return items;
    }

    /// <summary>One new item for each id at the top, with the sum of the counts.</summary>
    public List<Item> GetInventoryAsCollapsedStacks()
    {
        var collapsed = new List<Item>();
        foreach (var entry in inventory)
        {
            if (entry is null) continue;
            if (GetItemFromList(collapsed, entry.id) is { } stack) stack.value += entry.value;
            else collapsed.Add(new Item(entry.id, entry.value));
        }
        return collapsed;
    }
}
