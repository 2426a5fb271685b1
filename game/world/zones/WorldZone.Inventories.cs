namespace Hollowmere;

// The stores of a zone act as one.
public sealed partial class WorldZone
{
    /// <summary>A view of each store here, and of the player's if asked. None when nothing stands here.</summary>
    public List<Inventory>? GetMultiInventory(
        List<WorldGameObject>? exceptions = null,
        MultiInventory.PlayerMultiInventory player_mi = MultiInventory.PlayerMultiInventory.DontChange,
        bool include_toolbelt = false,
        bool sort_wgos = false)
    {
        if (_wgos.Count == 0) return null;
        if (sort_wgos) SortWGOSByPriority();
        var stores = new List<Inventory>();
        var has_player = false;
        foreach (var wgo in _wgos)
        {
            if (wgo == null || exceptions?.Contains(wgo) == true || wgo.IsWorker()) continue;
            if (wgo.is_player && player_mi == MultiInventory.PlayerMultiInventory.ExcludePlayer) continue;
            has_player |= wgo.is_player;
            if (wgo.obj_def?.open_in_multiinventory == true) stores.Add(new Inventory(wgo));
        }
        if (player_mi == MultiInventory.PlayerMultiInventory.IncludePlayer && !has_player) AddPlayer(stores, include_toolbelt);
        return stores;
    }

    /// <summary>The highest priority first; equals keep their order.</summary>
    public void SortWGOSByPriority() => _wgos = [.. _wgos.OrderByDescending(static wgo => wgo.obj_def?.multi_inventory_priority ?? 0)];

    /// <summary>
    /// Puts things where most of their kind lie already. What found no room comes back, also when something goes wrong
    /// on the way.
    /// </summary>
    public void PutToAllPossibleInventoriesSmart(List<Item> drop_list, out List<Item> cant_insert)
    {
        foreach (var item in drop_list.ToArray())
        {
            if (item is null || item.IsEmpty() || item.value <= 0) continue;
            // Of equals, the one that came last.
            var stores = Enumerable.Reverse(_wgos).Where(IsStore).OrderByDescending(wgo => wgo.GetItemInsertionCoeff(item)).ToArray();
            if (Array.Exists(stores, store => PutInto(store, item))) drop_list.Remove(item);
        }
        cant_insert = drop_list;
    }

    /// <summary>The same in the stores' own order.</summary>
    public void PutToAllPossibleInventories(List<Item> drop_list, out List<Item> cant_insert)
    {
        foreach (var store in _wgos.Where(IsStore).ToArray()) drop_list.RemoveAll(item => item.value > 0 && PutInto(store, item));
        cant_insert = drop_list;
    }

    /// <summary>How many of a stack find a place here.</summary>
    public int CountAccepted(Item item)
    {
        var count = 0;
        foreach (var store in _wgos) if (count < item.value && IsStore(store)) count += store.GetAcceptedCount(item, store.data);
        return Math.Min(count, item.value);
    }

    private static bool IsStore(WorldGameObject wgo) => wgo != null && wgo.obj_def?.open_in_multiinventory == true;

    /// <summary>True when nothing is left of the item. Only what the store really took leaves the stack.</summary>
    private static bool PutInto(WorldGameObject store, Item item)
    {
        store.PutAccepted(item);
        return item.value == 0;
    }

    private static void AddPlayer(List<Inventory> stores, bool include_toolbelt)
    {
        var data = MainGame.me.player.data;
        stores.Add(new Inventory(data));
        if (include_toolbelt) stores.Add(Inventory.OfToolbelt(data));
    }
}
