/*
 * Searches a container's entries by id, by type or by identity, and answers with null or -1 when
 * nothing matches. The private index helpers work on plain lists; the public lookups rest on them,
 * and so do the adding and counting of stacks. GetItemWithID also looks into bags, one level deep,
 * and leaves the choice between several matches to Choose.
 */
namespace Hollowmere;

// Looking for an entry of a container.
public partial class Item
{
    public enum ItemFindLogics
    {
        FirstFound = 0,
        /// <summary>
        /// On a tie the earlier find stays: of the durabilities 0.5, 0.3 and 0.3 the second is
        /// kept.
        /// </summary>
        WithLowestDurability = 1,
        LastFound = 2,
    }

    public int GetLastItemIndex(string item_id) => IndexOfLast(inventory, item_id);

    public Item? GetLastItem(string item_id) => GetLastItemIndex(item_id) is >= 0 and var index ? inventory[index] : null;

    /// <summary>Walks the container in order, each bag's contents right after the bag.</summary>
    public Item? GetItemWithID(string id, ItemFindLogics item_find_logics = ItemFindLogics.FirstFound, bool allow_bags = true)
    {
        Item? found = null;
        foreach (var entry in inventory)
        {
            if (entry is null) continue;
            if (entry.id == id) found = Choose(found, entry, item_find_logics);
            if (!entry.is_bag) continue;
            foreach (var inner in entry.inventory)
            {
                if (inner?.id == id) found = Choose(found, inner, item_find_logics);
            }
        }
        return found;
    }

    /// <summary>
    /// Bags are not opened. With first set to false the walk runs to the end and the last match
    /// wins.
    /// </summary>
    public Item? GetItemOfType(ItemDefinition.ItemType type, bool first = true)
    {
        Item? found = null;
        foreach (var entry in inventory)
        {
            if (entry?.definition is not { } entry_definition || entry_definition.type != type) continue;
            found = entry;
            if (first) break;
        }
        return found;
    }

    public static Item? GetItemFromList(List<Item> list, string item_id) => IndexOfFirst(list, item_id) is >= 0 and var index ? list[index] : null;

    /// <summary>Only the first one; with the flag it leaves an item of count 0 in its place.</summary>
    public static void RemoveItemWithIDFromTheList(List<Item> list, string item_id, bool dont_remove_but_set_zero = false)
    {
        var index = IndexOfFirst(list, item_id);
        if (index < 0) return;
        // A new item takes the place, so the list keeps its length and its indexes; RemoveAt moves
        // the later entries down by one instead.
        if (dont_remove_but_set_zero) list[index] = new Item(item_id, 0);
        else list.RemoveAt(index);
    }

    /// <summary>Which of two finds to keep, the earlier one being given first.</summary>
    internal static Item Choose(Item? found, Item next, ItemFindLogics item_find_logics) => item_find_logics switch
    {
        _ when found is null => next,
        ItemFindLogics.FirstFound => found,
        ItemFindLogics.LastFound => next,
        _ => next.durability < found.durability ? next : found,
    };

    /// <summary>
    /// The lowest index matters: CountNewStacks compares it with its own position, to count an id
    /// once, at its first entry.
    /// </summary>
    private static int IndexOfFirst(List<Item> items, string item_id)
    {
        for (var i = 0; i < items.Count; i++)
        {
            if (items[i]?.id == item_id) return i;
        }
        return -1;
    }

    private static int IndexOfLast(List<Item> items, string item_id)
    {
        for (var i = items.Count - 1; i >= 0; i--)
        {
            if (items[i]?.id == item_id) return i;
        }
        return -1;
    }

    /// <summary>
    /// Compares objects, not ids, so two stacks of the same id stay distinct here, while
    /// IndexOfLast would stop at whichever comes last.
    /// </summary>
    private static int IndexOfSame(List<Item> items, Item item)
    {
        for (var i = items.Count - 1; i >= 0; i--)
        {
            if (ReferenceEquals(items[i], item)) return i;
        }
        return -1;
    }
}
