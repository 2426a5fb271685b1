namespace Hollowmere;

// Taking items out of a container. The last stack goes first, so the front of a container keeps its order.
public partial class Item
{
    public bool RemoveItem(string item_id, int item_value, Item? try_from_bag = null) => RemoveItem(new Item(item_id, item_value), 0, try_from_bag);

    /// <summary>All or nothing. A count of 0 means the item's own.</summary>
    public bool RemoveItem(Item? item, int count = 0, Item? try_from_bag = null)
    {
        if (item is null || item.IsEmpty() || count < 0) return false;
        if (count == 0) count = item.value;
        if (CountInside(item.id, count_in_bags: true) < count) return false;
        RemoveItemNoCheck(item, count, "", null, try_from_bag);
        return true;
    }

    public void RemoveNotFoldedItem(Item i) => RemoveItem(i.id, i.value);

    /// <summary>Goes on after an item that is not there; true when all were.</summary>
    public bool RemoveItems(List<Item> items, int multiplier = 1)
    {
        var are_all_removed = true;
        foreach (var item in items) are_all_removed &= RemoveItem(item, multiplier * item.value);
        return are_all_removed;
    }

    /// <summary>Removes what is there and returns how many were missing.</summary>
    public int RemoveItemOrReturnLeftCount(Item? item, int count, string? multiquality_id = null, List<Item>? out_really_removed_items = null)
    {
        if (item is null || item.IsEmpty()) return 0;
        if (count == 0) count = item.value;
        return count - RemoveItemNoCheck(item, count, multiquality_id, out_really_removed_items);
    }

    /// <summary>
    /// Removes up to so many units and returns how many there were. The list receives what was taken, as it was, so that
    /// it can be given back.
    /// </summary>
    public int RemoveItemNoCheck(Item item, int count = 0, string? multiquality_id = "", List<Item>? out_really_removed_items = null, Item? try_from_bag = null)
    {
        if (count == 0) count = item.value;
        var is_group = string.IsNullOrEmpty(multiquality_id) && item.is_multiquality && item.definition is null;
        if (!is_group) return Take(item, string.IsNullOrEmpty(multiquality_id) ? item.id : multiquality_id, count, out_really_removed_items, try_from_bag);

        var removed = 0;
        foreach (var member_id in item.multiquality_items)
        {
            if (removed >= count) break;
            removed += Take(item, member_id, count - removed, out_really_removed_items, try_from_bag);
        }
        return removed;
    }

    /// <summary>Removes this very item from the top or from a bag.</summary>
    internal bool RemoveSpecificItem(Item item)
    {
        if (IndexOfSame(inventory, item) is >= 0 and var index)
        {
            inventory.RemoveAt(index);
            return true;
        }
        foreach (var entry in inventory)
        {
            if (entry is { is_bag: true } && entry.RemoveSpecificItem(item)) return true;
        }
        return false;
    }

    private int Take(Item item, string item_id, int count, List<Item>? taken_items, Item? try_from_bag)
    {
        var taken = 0;
        while (taken < count && FindStackToTake(item, item_id, try_from_bag, out var index) is { } place)
        {
            taken += TakeFromStack(place, index, count - taken, taken_items);
        }
        return taken;
    }

    /// <summary>Looks into the preferred bag, then at the top, then into the other bags.</summary>
    private List<Item>? FindStackToTake(Item item, string item_id, Item? try_from_bag, out int index)
    {
        if (try_from_bag is { is_bag: true } && HasStackToTake(try_from_bag.inventory, item, item_id, out index)) return try_from_bag.inventory;
        if (HasStackToTake(inventory, item, item_id, out index)) return inventory;
        foreach (var entry in inventory)
        {
            if (entry is { is_bag: true } && HasStackToTake(entry.inventory, item, item_id, out index)) return entry.inventory;
        }
        return null;
    }

    /// <summary>
    /// The very item that was named, or the last one of its id. Where all units are alike, always the last. A bag with
    /// something in it only goes when there is no empty one.
    /// </summary>
    private static bool HasStackToTake(List<Item> stacks, Item item, string item_id, out int index)
    {
        var differs_by_unit = item.id == item_id && item.definition is { stack_count: 1 } or { has_durability: true };
        index = differs_by_unit ? IndexOfSame(stacks, item) : -1;
        if (index >= 0) return true;
        index = IndexOfLast(stacks, item_id);
        if (index >= 0 && stacks[index] is { is_bag: true, inventory.Count: > 0 })
        {
            var empty_bag = stacks.FindLastIndex(stack => stack?.id == item_id && stack.inventory.Count == 0);
            if (empty_bag >= 0) index = empty_bag;
        }
        return index >= 0;
    }

    private static int TakeFromStack(List<Item> stacks, int index, int count, List<Item>? taken_items)
    {
        var stack = stacks[index];
        if (stack.value > count)
        {
            taken_items?.Add(stack.CopyWithCount(count));
            stack.value -= count;
            return count;
        }
        taken_items?.Add(stack);
        stacks.RemoveAt(index);
        return Math.Max(0, stack.value);
    }
}
