namespace Hollowmere;

// How much more fits into a container.
public partial class Item
{
    /// <summary>How many more units fit: into stacks of the id, and where asked also into free places and into bags.</summary>
    public int CanAddCount(string? item_id, bool count_empty, bool count_bags)
    {
        if (string.IsNullOrEmpty(item_id) || GameBalance.me.GetDataOrNull<ItemDefinition>(item_id) is not { } added) return 0;
        var stack_size = added.stack_count;
        if (stack_size <= 1 && !count_empty) return 0;

        var room = RoomInside(item_id, stack_size, count_empty);
        if (!count_bags) return room;
        foreach (var bag in inventory)
        {
            if (bag is not null && AcceptsInBag(added, bag)) room += bag.RoomInside(item_id, stack_size, count_empty);
        }
        return room;
    }

    public int CanAddCount(Item? item, bool count_empty, bool count_bags) =>
        item is null || item.IsEmpty() ? 0 : CanAddCount(item.id, count_empty, count_bags);

    public bool CanAddItem(Item? item, bool count_empty, bool count_bags) =>
        item is not null && item.IsNotEmpty() && CanAddCount(item, count_empty, count_bags) >= item.value;

    /// <summary>Big things are carried in the hands, never picked up into an inventory.</summary>
    public bool CanCollectItemAsDrop(Item? item) =>
        item?.definition is not { item_size: > 1 } && CanAddItem(item, count_empty: true, count_bags: true);

    /// <summary>
    /// Whether the whole list fits; empty items need no place. With bags, the list is left with the items first that no
    /// bag takes.
    /// </summary>
    public bool CanAddItems(List<Item> items_to_add, bool include_bags)
    {
        if (items_to_add.Count == 0) return true;
        if (!include_bags)
            return items_to_add.TrueForAll(static item => item.IsEmpty() || item.definition is not null) && CountNewStacks(items_to_add) <= inventory_size - inventory.Count;

        for (var i = 0; i < items_to_add.Count; i++)
        {
            var item = items_to_add[i];
            if (item.IsItemInsertableInBag()) continue;
            items_to_add.RemoveAt(i);
            items_to_add.Insert(0, item);
        }
        var trial = MakeInventoryCopy();
        return trial.AddAll(items_to_add, bags_allowed: true);
    }

    public bool CanBeInsertedInBag(Item? bag_item) =>
        bag_item is not null && bag_item.IsNotEmpty() && IsNotEmpty() && definition is { } inserted && AcceptsInBag(inserted, bag_item);

    public bool IsItemInsertableInBag() =>
        IsNotEmpty() && definition?.can_be_inserted_in_bag is { Count: > 0 } bags && !bags.Contains(ItemDefinition.BagType.None);

    private static bool AcceptsInBag(ItemDefinition inserted, Item bag) =>
        bag.definition is { type: ItemDefinition.ItemType.Bag } bag_definition && inserted.can_be_inserted_in_bag?.Contains(bag_definition.bag_type) == true;

    /// <summary>Stacks that are too high take room away: they give their surplus to the next addition.</summary>
    private int RoomInside(string item_id, int stack_size, bool count_empty)
    {
        var room = count_empty ? Math.Max(0, inventory_size - inventory.Count) * stack_size : 0;
        if (stack_size <= 1) return room;
        foreach (var stack in inventory)
        {
            if (stack?.id == item_id) room += stack_size - stack.value;
        }
        return room;
    }

    private int CountNewStacks(List<Item> items)
    {
        var new_stacks = 0;
        for (var i = 0; i < items.Count; i++)
        {
            var id = items[i].id;
            if (IndexOfFirst(items, id) < i) continue;
            var left = CountIn(items, id) - CanAddCount(id, count_empty: false, count_bags: false);
            if (left > 0) new_stacks += (int)Math.Ceiling(left / (double)Math.Max(1, items[i].definition?.stack_count ?? 1));
        }
        return new_stacks;
    }
}
