namespace Hollowmere;

public partial class Item
{
    /// <summary>
    /// A copy with all that is inside. Left behind are the belt, the zone it lies in and what only drop tables use;
    /// hit points are cut to whole ones.
    /// </summary>
    public Item(Item? item)
    {
        id = EMPTY_ID;
        value = NONE;
        if (item is null) return;

        id = item.id;
        value = item.value;
        is_unique = item.is_unique;
        linked_id = item.linked_id;
        min_value = item.min_value;
        max_value = item.max_value;
        sub_name = item.sub_name;
        equipped_as = item.equipped_as;
        worker_unique_id = item.worker_unique_id;
        _params = new GameRes(item._params);
        durability = item.durability;
        CheckAndInitBagItem();
        inventory = item.GetInventoryCopy();
    }

    public List<Item> GetInventoryCopy()
    {
        var copy = new List<Item>(inventory.Count);
        foreach (var entry in inventory) copy.Add(new Item(entry));
        return copy;
    }

    /// <summary>A container of the same size with copies of the contents, to try out additions.</summary>
    public Item MakeInventoryCopy() => new("inventory_copy", 1) { inventory_size = inventory_size, inventory = GetInventoryCopy() };

    private Item CopyWithCount(int count) => new(this) { value = count };
}
