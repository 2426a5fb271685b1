namespace Hollowmere;

/// <summary>Choosing something for a shelf or the healer, from one's own things or, from afar, from those of the place.</summary>
internal static class SoulPicks
{
    public static void Open(WorldGameObject station, Func<Item, bool> fits, Action<Item> picked) =>
        GUIElements.me.resource_picker.Open(GlobalCraftControlGUI.is_global_control_active ? station : MainGame.me.player, (item, _) => Judge(item, fits), item =>
        {
            if (item is not null && !item.IsEmpty()) picked(item);
        });

    /// <summary>The very thing that was picked, from wherever it lies; one of it when only one is wanted.</summary>
    public static Item? Take(WorldGameObject station, Item picked, int count)
    {
        foreach (var store in FindStores(station))
        {
            if (!store.data.inventory.Contains(picked)) continue;
            var taken = new Item(picked) { value = Math.Min(count, picked.value) };
            if (picked.value > count) picked.value -= count;
            else store.data.inventory.Remove(picked);
            return taken;
        }
        return null;
    }

    public static Item? TakeAny(WorldGameObject station, string id) =>
        FindStores(station).Select(store => store.data.inventory.Find(item => item.id == id)).FirstOrDefault(static found => found is not null) is { } found ? Take(station, found, 1) : null;

    /// <summary>Into the pockets of whoever is there, else into the stores of the place; without room it falls down.</summary>
    public static void GiveBack(WorldGameObject station, Item item)
    {
        List<Item> left;
        var is_afar = GlobalCraftControlGUI.is_global_control_active && station.GetMyWorldZone() != MainGame.me.player.GetMyWorldZone();
        if (is_afar) station.PutToAllPossibleInventories([item], out left);
        else MainGame.me.player.TryPutToInventory([item], out left);
        foreach (var one in left) station.DropItem(one, is_afar ? Direction.None : Direction.ToPlayer);
    }

    private static List<Inventory> FindStores(WorldGameObject station) =>
        (GlobalCraftControlGUI.is_global_control_active ? station : MainGame.me.player).GetMultiInventory(exceptions: [station], include_bags: true).all;

    private static InventoryWidget.ItemFilterResult Judge(Item? item, Func<Item, bool> fits) =>
        item is null || item.IsEmpty() ? InventoryWidget.ItemFilterResult.Hide
        : fits(item) ? InventoryWidget.ItemFilterResult.Active : InventoryWidget.ItemFilterResult.Inactive;
}
