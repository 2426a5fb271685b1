/*
 * Answers how much of an item the inventories hold together and whether that covers a need. With
 * OnlyFirst, or when there is just one inventory, the question goes to the first one; otherwise
 * the counts are added up, passing over bags. IsEnoughItems runs through the ingredients and asks
 * IsEnoughItem about each, telling it how many units the earlier entries already claim.
 */
using Hollowmere.Engine;

namespace Hollowmere;

// Where there is no store there is nothing, and asking is no mistake: a station may be ordered from afar with no chest near it.
public partial class MultiInventory
{
    public int GetTotalCount(string item_id, DestinationType destination = DestinationType.AllFromFirst, bool count_in_bags = true)
    {
        if (IsEmpty(print_log: false)) return 0;
        // A sole inventory is asked here even if it is a bag, since only the sum below leaves bags
        // out.
        if (IsOnlyFirst(destination)) return first.GetTotalCount(item_id, count_in_bags);
        var count = 0;
        foreach (var inventory in _inventories)
        {
            if (!IsCountedElsewhere(inventory)) count += inventory.data.GetTotalCount(item_id, count_in_bags);
        }
        return count;
    }

    public bool IsEnoughItem(Item? item, DestinationType destination = DestinationType.AllFromFirst, string? multiquality_id = "", int used_items = 0, int multiplier = 1)
    {
        // Comes before the check for inventories, so needing nothing succeeds even where there is
        // no store.
        if (item is null || item.IsEmpty()) return true;
        if (IsEmpty(print_log: false)) return false;
        if (IsOnlyFirst(destination)) return first.IsEnoughItems(item, multiquality_id, used_items, multiplier);
        // With 5 there, 2 used and a need of 1 times 3, 5 - 2 >= 3 holds.
        return CountFor(item, multiquality_id) - used_items >= multiplier * item.value;
    }

    /// <summary>Ingredients of the same id, or of the same chosen quality, must be there together.</summary>
    public bool IsEnoughItems(List<Item> items, DestinationType destination = DestinationType.AllFromFirst, List<string>? multiquality_ids = null, int multiplier = 1)
    {
        if (IsEmpty(print_log: false)) return false;
        for (var i = 0; i < items.Count; i++)
        {
            // Two entries of one id ask for 2 and 3 with a multiplier of 2: the second sees 4
            // claimed and needs 6 more, so 10 must be there.
            var claimed = multiplier * CountClaimed(items, multiquality_ids, i);
            if (!IsEnoughItem(items[i], destination, ChosenQuality(multiquality_ids, i), claimed, multiplier)) return false;
        }
        return true;
    }

    /// <summary>The names of what isn't there, and how many more of it are needed.</summary>
    public string ListMissing(List<Item> items, List<string>? multiquality_ids = null) =>
        NQL.List(items.Select((item, i) => ChosenQuality(multiquality_ids, i) is { Length: > 0 } chosen ? new Item(chosen, item.value) : item)
            .Where(item => !IsEnoughItem(item)).Select(item => new Item(item.id, item.value - CountFor(item)).GetItemName()));

    private int CountFor(Item item, string? multiquality_id = "")
    {
        var available = 0;
        foreach (var inventory in _inventories)
        {
            if (!IsCountedElsewhere(inventory)) available += inventory.data.CountFor(item, multiquality_id);
        }
        return available;
    }

    public Item? GetItem(string item_id, Item.ItemFindLogics item_find_logics = Item.ItemFindLogics.FirstFound, bool allow_bags = true)
    {
        Item? found = null;
        foreach (var inventory in _inventories)
        {
            // Bags in the list are searched too, unlike in the counts. The walk doesn't stop at a
            // find: Choose decides between the one so far and the next.
            if (inventory.data.GetItemWithID(item_id, item_find_logics, allow_bags) is { } item) found = Item.Choose(found, item, item_find_logics);
        }
        return found;
    }

    /// <summary>A bag among several inventories is counted with the container that it lies in.</summary>
    private bool IsCountedElsewhere(Inventory inventory)
    {
        if (!inventory.data.is_bag) return false;
        Log.Info($"#BAG# Found bag in multiinventory: {inventory.data.id}, first: {first.id}");
        return true;
    }

    private static int CountClaimed(List<Item> items, List<string>? multiquality_ids, int index)
    {
        var id = WantedId(items, multiquality_ids, index);
        var claimed = 0;
        for (var i = 0; i < index; i++)
        {
            // Only entries before the index count, without the multiplier, which the caller
            // applies. An entry with a chosen quality matches a plain one of that same id.
            if (WantedId(items, multiquality_ids, i) == id) claimed += items[i].value;
        }
        return claimed;
    }

    private static string WantedId(List<Item> items, List<string>? multiquality_ids, int index) =>
        ChosenQuality(multiquality_ids, index) is { Length: > 0 } quality ? quality : items[index].id;

    /// <summary>
    /// A missing or shorter list means that no quality was chosen.
    /// </summary>
    private static string ChosenQuality(List<string>? multiquality_ids, int index) =>
        multiquality_ids is not null && index < multiquality_ids.Count ? multiquality_ids[index] : "";
}
