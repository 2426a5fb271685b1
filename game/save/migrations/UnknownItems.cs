namespace Hollowmere;

/// <summary>Things of a loaded game that the content doesn't have. They stay where they are until it has them again.</summary>
public static class UnknownItems
{
    public static int Count() =>
        WorldMap.objs.Sum(static wgo => wgo != null && !wgo.is_player ? CountIn(wgo.data) : 0) + CountIn(MainGame.me.player.data)
        + DropsList.me.drops.Sum(static drop => CountOf(drop.res)) + DropsList.me.set_aside.Sum(static drop => CountOf(drop.res)) + CountOf(MainGame.me.player_char?.GetOverheadItem());

    private static int CountOf(Item? item) => item is null || item.IsEmpty() ? 0 : (item.definition is null ? 1 : 0) + CountIn(item);

    private static int CountIn(Item holder) => holder.inventory.Sum(CountOf) + holder.secondary_inventory.Sum(CountOf);
}
