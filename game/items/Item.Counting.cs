namespace Hollowmere;

// How many there are, and whether they are enough.
public partial class Item
{
    /// <summary>This item itself when it has the id, and what lies inside.</summary>
    public int GetTotalCount(string? item_id, bool count_in_bags = true)
    {
        if (string.IsNullOrEmpty(item_id)) return 0;
        // The state of a world object has the object's id and no count: it is no item of that id.
        var own_count = id == item_id ? Math.Max(0, value) : 0;
        return own_count + CountInside(item_id, count_in_bags);
    }

    /// <summary>What lies inside and in its bags, the bags themselves left out.</summary>
    public int GetItemsCount(string? item_id, bool count_secondary_inventory = false)
    {
        if (inventory.Count == 0 || string.IsNullOrEmpty(item_id)) return 0;
        var count = 0;
        foreach (var entry in inventory)
        {
            if (entry is null) continue;
            if (entry.is_bag) count += CountIn(entry.inventory, item_id);
            else if (entry.id == item_id) count += entry.value;
        }
        return count_secondary_inventory ? count + CountIn(secondary_inventory, item_id) : count;
    }

    /// <summary>What lies inside, and in place of each bag what lies in that.</summary>
    public IEnumerable<Item> Unpack() => inventory.SelectMany(static entry => entry.is_bag ? entry.inventory : [entry]);

    public bool HasItemInInventory(string item_id) => GetItemsCount(item_id) > 0;

    /// <summary>Entries of the same id must be there together.</summary>
    public bool IsEnoughItems(List<Item> items, int multiplier = 1)
    {
        for (var i = 0; i < items.Count; i++)
        {
            if (!IsEnoughItems(items[i], "", multiplier * CountBefore(items, i), multiplier)) return false;
        }
        return true;
    }

    public bool IsEnoughItems(Item? item, string? multiquality_id = "", int used_items = 0, int multiplier = 1) =>
        item is null || item.IsEmpty() || CountFor(item, multiquality_id) - used_items >= multiplier * item.value;

    /// <summary>How many there are inside that can stand for the item: of the chosen quality, or of any that it takes.</summary>
    internal int CountFor(Item item, string? multiquality_id)
    {
        if (!string.IsNullOrEmpty(multiquality_id)) return CountInside(multiquality_id, count_in_bags: true);
        if (!item.is_multiquality) return CountInside(item.id, count_in_bags: true);
        var count = 0;
        foreach (var member_id in item.multiquality_items) count += CountInside(member_id, count_in_bags: true);
        return count;
    }

    /// <summary>How many of the same id stand before an entry of a list.</summary>
    internal static int CountBefore(List<Item> items, int index)
    {
        var count = 0;
        for (var i = 0; i < index; i++)
        {
            if (items[i].id == items[index].id) count += items[i].value;
        }
        return count;
    }

    /// <summary>Another number as soon as other things lie inside, or on the belt.</summary>
    public int Fingerprint() => Fingerprint(secondary_inventory, Fingerprint(inventory, 0));

    private static int Fingerprint(List<Item> items, int before)
    {
        var print = before + 1;
        foreach (var item in items)
        {
            if (item is null) continue;
            print = HashCode.Combine(print, item.id, item.value);
            if (item.is_bag) print = Fingerprint(item.inventory, print);
        }
        return print;
    }

    private int CountInside(string item_id, bool count_in_bags)
    {
        var count = CountIn(inventory, item_id);
        if (!count_in_bags) return count;
        foreach (var entry in inventory)
        {
            if (entry is { is_bag: true }) count += CountIn(entry.inventory, item_id);
        }
        return count;
    }

    private static int CountIn(List<Item> items, string item_id)
    {
        var count = 0;
        foreach (var item in items)
        {
            if (item?.id == item_id) count += item.value;
        }
        return count;
    }
}
