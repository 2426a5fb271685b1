/*
 * Treats the inventory as numbered slots, with inventory_size as the limit. The list may be
 * shorter than that, so the methods first check the index, then fill up with empty items to reach
 * it, and then act. Even a lookup can therefore lengthen the inventory.
 */
using Hollowmere.Engine;

namespace Hollowmere;

// Containers whose entries have fixed places. Free places hold empty items.
public partial class Item
{
    public Item? GetItemByIndex(int index)
    {
        if (!HasSlot(index))
        {
            Log.Error($"Can't return item, index [{index}] out of range");
            return null;
        }
        InitializeInventoryTillIndex(index);
        return inventory[index];
    }

    /// <summary>Puts this very item into the slot, or its count onto the stack that lies there.</summary>
    public bool AddItemByIndex(Item item, int index)
    {
        if (!HasSlot(index)) return Refuse($"Can't add item [{item.id}:{item.value}], index [{index}] out of range");
        InitializeInventoryTillIndex(index);
        var slot = inventory[index];
        var is_free = slot is null || slot.IsEmpty();
        if (!is_free && slot!.id != item.id)
            return Refuse($"Can't add item [{item.id}:{item.value}], at index [{index}], there's another item inserted [{slot.id}:{slot.value}]");

        var count = is_free ? item.value : slot!.value + item.value;
        // All or nothing: 8 and 5 with a stack_count of 10 are refused, with no part added.
        // Without a definition the limit is 0.
        if (count > (item.definition?.stack_count ?? 0)) return Refuse($"Can't add item [{item.id}:{item.value}], at index [{index}], not enough space");

        if (is_free)
        {
            inventory[index] = item;
            return true;
        }
        // Needs the slot's old count, so it must come before the count is raised.
        slot!.durability = Blend(slot.durability, slot.value, item.durability, item.value);
        slot.value = count;
        return true;
    }

    public bool RemoveItemByIndex(int index)
    {
        if (!HasSlot(index)) return Refuse($"Can't remove item, index [{index}] out of range");
        InitializeInventoryTillIndex(index);
        // Replacing instead of removing keeps the later entries at their indexes.
        inventory[index] = empty;
        return true;
    }

    /// <summary>
    /// The index is included: 2 entries and index 3 give 4. The size limit is not checked here.
    /// </summary>
    public void InitializeInventoryTillIndex(int index)
    {
        while (inventory.Count <= index) inventory.Add(empty);
    }

    private bool HasSlot(int index) => index >= 0 && index < inventory_size;

    private static bool Refuse(string reason)
    {
        Log.Error(reason);
        return false;
    }
}
