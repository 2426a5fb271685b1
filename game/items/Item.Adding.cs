using Hollowmere.Engine;

namespace Hollowmere;

// Putting items into a container. Stacks of the same id are filled first; then come bags that hold the id already,
// free places, and bags that would take it. Either all units find a place or nothing changes.
public partial class Item
{
    public bool AddItem(string item_id, int item_value) => AddItem(new Item(item_id, item_value));

    /// <summary>Adds copies; the item itself stays with the caller.</summary>
    public bool AddItem(Item item, bool bags_allowed = true)
    {
        if (!CanAddItem(item, count_empty: true, count_bags: bags_allowed))
        {
            Log.Info($"Can not add item [{item?.id}:{item?.value}]");
            return false;
        }
        var free_places = Math.Max(0, inventory_size - inventory.Count);
        inventory.RemoveAll(static entry => entry is null || entry.IsEmpty());
        if (item.definition!.stack_count == 1) AddUnits(item, free_places, bags_allowed);
        else AddStacks(item, bags_allowed);
        return true;
    }

    /// <summary>Only id and count are carried over: the added units are new.</summary>
    public bool AddNotFoldedItem(Item item) => AddItem(item.id, item.value);

    public void AddNotFoldedItemsWithoutCheck(List<Item> items)
    {
        foreach (var item in items) AddNotFoldedItem(item);
    }

    /// <summary>False when something found no place; with the flag, nothing has been added then.</summary>
    public bool AddItems(List<Item> items, bool return_false_if_cannot_add_all)
    {
        if (return_false_if_cannot_add_all && !CanAddItems(items, include_bags: false)) return false;
        return AddAll(items, bags_allowed: true);
    }

    /// <summary>Moves up to so many units from another stack of the same id into this one.</summary>
    public void TakeUnits(Item other, int count)
    {
        count = Math.Clamp(count, 0, other.value);
        durability = Blend(durability, value, other.durability, count);
        value += count;
        other.value -= count;
    }

    /// <summary>Goes on after an item that finds no place. Empty items, such as a quality that gave nothing, are passed over.</summary>
    internal bool AddAll(List<Item> items, bool bags_allowed)
    {
        var are_all_added = true;
        foreach (var item in items) are_all_added &= item.IsEmpty() || AddItem(item, bags_allowed);
        return are_all_added;
    }

    /// <summary>Every unit is an entry of its own.</summary>
    private void AddUnits(Item item, int free_places, bool bags_allowed)
    {
        var is_at_top = IndexOfLast(inventory, item.id) >= 0;
        var bags_end = bags_allowed ? inventory.Count : 0;
        for (var left = item.value; left > 0; left--)
        {
            var bag = is_at_top && free_places > 0 ? null : FindBagWithRoom(item, holding_it: true, bags_end);
            if (bag is null && free_places <= 0) bag = FindBagWithRoom(item, holding_it: false, bags_end);
            if (bag is null) free_places--;
            (bag ?? this).inventory.Add(item.CopyWithCount(1));
        }
    }

    private void AddStacks(Item item, bool bags_allowed)
    {
        var units = new Units(item);
        var is_at_top = IndexOfLast(inventory, item.id) >= 0;
        var bags_end = bags_allowed ? inventory.Count : 0;
        if (is_at_top) units.PutInto(this);
        PutIntoBags(ref units, holding_it: true, bags_end);
        if (!is_at_top) units.PutInto(this);
        PutIntoBags(ref units, holding_it: false, bags_end);
    }

    private void PutIntoBags(ref Units units, bool holding_it, int bags_end)
    {
        for (var i = 0; i < bags_end && units.count > 0; i++)
        {
            if (IsBagFor(inventory[i], units.item, holding_it)) units.PutInto(inventory[i]);
        }
    }

    private Item? FindBagWithRoom(Item item, bool holding_it, int bags_end)
    {
        for (var i = 0; i < bags_end; i++)
        {
            var bag = inventory[i];
            if (bag.inventory.Count < bag.inventory_size && IsBagFor(bag, item, holding_it)) return bag;
        }
        return null;
    }

    private static bool IsBagFor(Item bag, Item item, bool holding_it) =>
        item.CanBeInsertedInBag(bag) && IndexOfLast(bag.inventory, item.id) >= 0 == holding_it;

    /// <summary>Units of a stackable item on their way into a container, as fresh on the whole as they came.</summary>
    private struct Units(Item item)
    {
        public readonly Item item = item;
        public int count = item.value;
        private float _durability = item.durability;
        private readonly int _stack_size = item.definition!.stack_count;

        public void PutInto(Item container)
        {
            FillStacks(container.inventory);
            while (count > 0 && container.inventory.Count < container.inventory_size)
            {
                var stack = item.CopyWithCount(Math.Min(_stack_size, count));
                stack.durability = _durability;
                container.inventory.Add(stack);
                count -= stack.value;
            }
        }

        private void FillStacks(List<Item> stacks)
        {
            for (var i = 0; i < stacks.Count && count > 0; i++)
            {
                var stack = stacks[i];
                if (stack is null || stack.id != item.id) continue;
                var surplus = stack.value - _stack_size;
                if (surplus > 0) TakeSurplus(stack, surplus);
                else Give(stack, Math.Min(count, -surplus));
            }
        }

        private void Give(Item stack, int given)
        {
            stack.durability = Blend(stack.durability, stack.value, _durability, given);
            stack.value += given;
            count -= given;
        }

        /// <summary>A stack can be too high after its items turned into others.</summary>
        private void TakeSurplus(Item stack, int surplus)
        {
            _durability = Blend(_durability, count, stack.durability, surplus);
            stack.value -= surplus;
            count += surplus;
        }
    }

    /// <summary>Fresh and old units in one stack share their durability, so that stacking renews nothing.</summary>
    private static float Blend(float durability, int count, float other_durability, int other_count)
    {
        if (durability == other_durability || other_count <= 0) return durability;
        return ((durability * count) + (other_durability * other_count)) / (count + other_count);
    }
}
