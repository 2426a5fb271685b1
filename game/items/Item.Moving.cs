namespace Hollowmere;

public partial class Item
{
    /// <summary>Moves from this container; a count of 0 means all of the item.</summary>
    public bool MoveItemTo(MultiInventory another_inventory, Item item, int count = 0)
    {
        var moved = item.CopyWithCount(count == 0 ? item.value : Math.Min(item.value, count));
        if (!IsEnoughItems(moved) || !another_inventory.CanAddItem(moved) || item.Holds(another_inventory.all[0].data)) return false;
        var taken = new List<Item>();
        RemoveItemNoCheck(item, moved.value, "", taken);
        return another_inventory.all[0].data.TakeOver(taken, this);
    }

    /// <summary>Whether a container is this item or lies somewhere inside: it cannot be moved into itself.</summary>
    internal bool Holds(Item container) => ReferenceEquals(this, container) || inventory.Exists(entry => entry?.Holds(container) == true);

    /// <summary>Takes in what another container gave; what finds no place goes back there.</summary>
    internal bool TakeOver(List<Item> items, Item giver, bool bags_allowed = true)
    {
        if (items.Exists(item => item.Holds(this)))
        {
            giver.inventory.AddRange(items);
            return false;
        }
        var are_all_taken = true;
        foreach (var item in items)
        {
            item.equipped_as = ItemDefinition.EquipmentType.None;
            if (AddItem(item, bags_allowed)) continue;
            giver.inventory.Add(item);
            are_all_taken = false;
        }
        return are_all_taken;
    }
}
