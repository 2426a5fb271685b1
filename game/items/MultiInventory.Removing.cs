using Hollowmere.Engine;

namespace Hollowmere;

public partial class MultiInventory
{
    public bool RemoveItem(string item_id, int item_value, DestinationType destination = DestinationType.AllFromLast) =>
        RemoveItem(new Item(item_id, item_value), item_value, destination);

    /// <summary>Asks for the item's own count to be there, even when fewer are to be removed.</summary>
    public bool RemoveItem(Item item, int count = 0, DestinationType destination = DestinationType.AllFromLast)
    {
        if (IsEmpty() || count < 0 || !IsEnoughItem(item, destination)) return false;
        if (count > item.value && GetTotalCount(item.id, destination) < count) return false;
        RemoveItemNoCheck(item, count, destination);
        return true;
    }

    /// <summary>All or nothing. The list receives what was really taken, which tells the quality of the ingredients.</summary>
    public bool RemoveItems(List<Item> items, DestinationType destination = DestinationType.AllFromLast, List<string>? multiquality_ids = null, List<Item>? out_really_removed_items = null)
    {
        if (IsEmpty() || !IsEnoughItems(items, destination, multiquality_ids)) return false;
        for (var i = 0; i < items.Count; i++)
        {
            if (items[i].IsEmpty()) continue;
            RemoveItemNoCheck(items[i], items[i].value, destination, ChosenQuality(multiquality_ids, i), out_really_removed_items);
        }
        return true;
    }

    /// <summary>
    /// Removes what there is, up to the count; 0 means the item's own. Of a group, the first quality goes first, and the
    /// list also names those that gave nothing.
    /// </summary>
    public void RemoveItemNoCheck(Item item, int count = 0, DestinationType destination = DestinationType.AllFromLast, string? multiquality_id = "", List<Item>? out_really_removed_items = null)
    {
        var left = count == 0 ? item.value : count;
        if (!string.IsNullOrEmpty(multiquality_id) || !item.is_multiquality || item.definition is not null)
        {
            Take(item, left, destination, multiquality_id, out_really_removed_items);
            return;
        }
        foreach (var member_id in item.multiquality_items)
        {
            if (left <= 0) return;
            var taken = Take(item, left, destination, member_id, out_really_removed_items);
            if (taken == 0) out_really_removed_items?.Add(new Item(member_id, 0));
            left -= taken;
        }
    }

    /// <summary>Removes this very item, wherever it lies.</summary>
    public bool TryRemoveSpecificItemNoCheck(Item item, DestinationType destination = DestinationType.AllFromLast)
    {
        var end = destination == DestinationType.OnlyFirst ? Math.Min(_inventories.Count, 1) : _inventories.Count;
        for (var i = 0; i < end; i++)
        {
            if (_inventories[i].data.RemoveSpecificItem(item)) return true;
        }
        Log.Error($"Couldn't find a specific item: {item.id}");
        return false;
    }

    private int Take(Item item, int count, DestinationType destination, string? item_id, List<Item>? taken_items)
    {
        var taken = 0;
        GetInteractionIndexes(destination, out var index, out var last, out var step);
        for (; taken < count && (step > 0 ? index < last : index >= last); index += step)
        {
            taken += _inventories[index].data.RemoveItemNoCheck(item, count - taken, item_id, taken_items);
        }
        return taken;
    }
}
