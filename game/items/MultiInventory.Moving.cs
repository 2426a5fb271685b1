/*
 * Moves items from this store into another store or a single container. A move first builds a copy
 * with the wanted count, then checks supply, room and nesting, so a refusal there changes nothing.
 * Only then are the real items taken out here and passed to TakeOver of the target.
 */
namespace Hollowmere;

// Moving hands over what was really taken, with its durability and contents, so that a move never renews anything.
public partial class MultiInventory
{
    private const string BEER_CUP = "cup_beer";
    private const string BEER_PUT_INTO_RACK = "put_beer_into_taverns_rack";

    /// <summary>How many units a move concerns; 0 asks for the item's own count.</summary>
    public int CheckCountOfMovingItem(Item item, int count, DestinationType dest = DestinationType.AllFromFirst) =>
        count == 0 ? item.value : Math.Min(count, GetTotalCount(item.id, dest));

    public bool MoveItemTo(MultiInventory another_inventory, Item item, int count = 0, bool use_only_first_from_inventory = false, bool allow_bag = true, bool require_specific_stack = false)
    {
        var moved = CopyToMove(item, CheckCountOfMovingItem(item, count, use_only_first_from_inventory ? DestinationType.OnlyFirst : DestinationType.AllFromFirst));
        // CanAddItem is also false when the target has no inventory, which the reads of its first
        // one below rely on. Holds keeps an item from going into something inside itself.
        if (!IsEnoughItem(moved) || !another_inventory.CanAddItem(moved, allow_bag) || item.Holds(another_inventory.first)) return false;

        var taken = require_specific_stack
            ? TakeStack(item, moved.value, use_only_first_from_inventory ? DestinationType.OnlyFirst : DestinationType.AllFromFirst)
            : TakeToMove(item, moved.value, use_only_first_from_inventory ? DestinationType.OnlyFirst : DestinationType.AllFromLast);
        // Leaves before the quest check, which must not count a move that took nothing.
        if (taken.Count == 0) return false;

        if (another_inventory.all[0].IsTavernPalette() && moved.id.Contains(BEER_CUP)) MainGame.me.save.quests.CheckKeyQuests(BEER_PUT_INTO_RACK);
        return another_inventory.first.TakeOver(taken, first, allow_bag);
    }

    public bool MoveItemTo(Item another_inventory, Item item, int count = 0)
    {
        var moved = CopyToMove(item, CheckCountOfMovingItem(item, count));
        if (!IsEnoughItem(moved) || !another_inventory.CanAddItem(moved, count_empty: true, count_bags: true) || item.Holds(another_inventory)) return false;
        return another_inventory.TakeOver(TakeToMove(item, moved.value, DestinationType.AllFromLast), first);
    }

    private static Item CopyToMove(Item item, int count) => new(item) { value = count, equipped_as = ItemDefinition.EquipmentType.None };

    /// <summary>
    /// Only a whole stack goes: for 3 out of a stack of 5 nothing is removed and the list is empty.
    /// </summary>
    private List<Item> TakeStack(Item item, int count, DestinationType destination) =>
        count == item.value && TryRemoveSpecificItemNoCheck(item, destination) ? [item] : [];

    private List<Item> TakeToMove(Item item, int count, DestinationType destination)
    {
        var is_single = count == 1 && item.definition is { stack_count: 1 };
        // Handing over the very object keeps its state. If it isn't found, or is part of a larger
        // count, the removal by count below takes one instead.
        if (is_single && item.value == 1 && TryRemoveSpecificItemNoCheck(item)) return [item];
        var taken = new List<Item>();
        RemoveItemNoCheck(item, count, is_single ? DestinationType.AllFromLast : destination, "", taken);
        return taken;
    }
}
