/*
 * Adds items to the first inventory alone; the others are not asked for room. Apart from
 * AddItemNoCheck, adding first asks the matching CanAdd method, which also refuses when there is
 * no inventory, where reading the first one would throw.
 */
namespace Hollowmere;

public partial class MultiInventory
{
    public bool CanAddItem(Item item, bool allow_bags = true) => !IsEmpty() && first.CanAddItem(item, count_empty: true, count_bags: allow_bags);

    public bool CanAddItems(List<Item> items, bool include_bags = false) => !IsEmpty() && first.CanAddItems(items, include_bags);

    public int CanAddCount(string item_id, bool count_bags = false) => IsEmpty() ? 0 : first.CanAddCount(item_id, count_empty: true, count_bags);

    public bool AddItem(string id, int count) => AddItem(new Item(id, count));

    public bool AddItem(Item item) => CanAddItem(item) && AddItemNoCheck(item);

    public bool AddItems(List<Item> items) => AddItems(items, check_bags: false, allow_bags: true);

    public bool AddItems(List<Item> items, bool allow_bags) => AddItems(items, allow_bags, allow_bags);

    /// <summary>The caller has seen that there is an inventory with room.</summary>
    public bool AddItemNoCheck(Item item, bool allow_bag = true) => first.AddItem(item, allow_bag);

    /// <summary>
    /// The whole list must fit before anything is added. The public overload without a flag asks
    /// for room with bags left out, but still lets bags take items.
    /// </summary>
    private bool AddItems(List<Item> items, bool check_bags, bool allow_bags) => CanAddItems(items, check_bags) && first.AddAll(items, allow_bags);
}
