namespace Hollowmere;

// What goes into his pack, and out of it again.
public partial class PorterStation
{
    private const int TWO_HANDED_ITEM_SIZE = 4;

    /// <summary>Kinds that he has had to bring back: since then he only takes as many as find a place where he goes.</summary>
    private readonly HashSet<string> _refused = [];

    /// <summary>Ten places: a big thing takes four, a crate all of them, and any other stack one.</summary>
    public static int CanAddToBackPackCount(Item? backpack, Item? item)
    {
        if (backpack is null || item is null || item.IsEmpty() || item.definition is not { } kind) return 0;
        var (free, room) = (Worker.BACKPACK_SIZE, 0);
        foreach (var carried in backpack.inventory)
        {
            if (IsCrate(carried)) return 0;
            free -= carried.definition is { is_big: true } ? TWO_HANDED_ITEM_SIZE : 1;
            if (carried.id == item.id && !kind.is_big) room += kind.stack_count - carried.value;
        }
        if (IsCrate(item)) return free == Worker.BACKPACK_SIZE ? 1 : 0;
        return kind.is_big ? free / TWO_HANDED_ITEM_SIZE : Math.Max(0, room + (kind.stack_count * free));
    }

    /// <summary>False when there is no store to look into.</summary>
    public bool FillPorterInventoryFromSource(Item backpack)
    {
        if (source?.GetMultiInventory(player_mi: MultiInventory.PlayerMultiInventory.ExcludePlayer) is not { } stores) return false;
        var route = RouteItems().ToHashSet();
        foreach (var store in stores)
            foreach (var item in store.data.inventory.ToArray())
                if (CanCarryItem(item, route)) Load(backpack, store.data, item);
        return true;
    }

    /// <summary>What found no place goes back into the stores, or lies at his feet: in his pack it would keep everything else here.</summary>
    private void Unload(WorldGameObject worker, Item backpack)
    {
        var left = backpack.inventory;
        foreach (var item in left) _refused.Add(item.id);
        backpack.inventory = [];
        source?.PutToAllPossibleInventoriesSmart(left, out left);
        worker.DropItems(left);
    }

    private void Load(Item backpack, Item store, Item item)
    {
        for (var left = Math.Min(CountWanted(backpack, item), CanAddToBackPackCount(backpack, item)); left > 0;)
        {
            var taken = Math.Min(left, Math.Max(1, item.definition!.stack_count));
            backpack.inventory.Add(new Item(item) { value = taken });
            item.value -= taken;
            left -= taken;
        }
        if (item.value == 0) store.inventory.Remove(item);
    }

    private int CountWanted(Item backpack, Item item)
    {
        if (!_refused.Contains(item.id)) return item.value;
        var carried = backpack.GetItemsCount(item.id);
        return destination!.CountAccepted(new Item(item) { value = carried + item.value }) - carried;
    }

    private static bool IsCrate(Item item) => item.definition is { type: ItemDefinition.ItemType.Crate };
}
