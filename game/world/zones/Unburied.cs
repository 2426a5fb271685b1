using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Guests who are still above the ground.</summary>
public static class Unburied
{
    [Names(Target.Object)] private const string TABLE = "autopsi_table", LISTENING_GLASS = "soul_extractor";

    // What the keeper first learns to take out.
    [Names(Target.Item)] internal const string BLOOD = "blood:blood", FAT = "fat:fat";

    private const float HARDLY_FRESH = 0.1f;

    /// <summary>Those who lie about, wherever that is.</summary>
    public static int CountWaiting() => DropsList.me.drops.Count(IsWaiting);

    /// <summary>Of those, who has lain there for three days.</summary>
    public static int CountSpoilt() => DropsList.me.drops.Count(static drop => IsWaiting(drop) && drop.res.durability < HARDLY_FRESH);

    /// <summary>Also the one on the keeper's shoulder, and who lies on the table or under the listening glass.</summary>
    public static int CountAll() => CountWaiting() + CountCarried(static _ => true) + CountOnTables(static _ => true) + (FindListenedTo() is null ? 0 : 1);

    /// <summary>Those for whom the table has done its part. The rest is digging.</summary>
    public static int CountTreated() => CountReady() + CountOnTables(IsTreated);

    /// <summary>Of those, who has left the table: carried, or laid down while his grave is dug.</summary>
    public static int CountReady() => CountCarried(IsTreated) + DropsList.me.drops.Count(static drop => IsWaiting(drop) && IsTreated(drop.res) && !IsOutOfReach(drop));

    /// <summary>The households and Tobit are no guests: each has his place.</summary>
    public static bool IsGuest(Item? item) => item?.definition is { type: ItemDefinition.ItemType.Body, player_cant_throw_out: false };

    /// <summary>Whoever is ready for his grave comes first, who lies behind a shut door comes after all others, and who has said all under the glass last.</summary>
    public static Node? FindNearest()
    {
        var here = MainGame.me.player.Node.Position;
        return DropsList.me.drops.Where(IsWaiting).MinBy(guest => (IsOutOfReach(guest), !IsTreated(guest.res), Vector2.DistanceSquared(guest.Node.Position, here)))?.Node ?? FindListenedTo()?.Node;
    }

    private static WorldGameObject? FindListenedTo() =>
        WorldMap.objs.Find(static wgo => wgo != null && wgo.obj_id.StartsWith(LISTENING_GLASS, StringComparison.Ordinal) && IsGuest(wgo.GetBodyFromInventory()));

    private static int CountCarried(Func<Item, bool> fits) =>
        MainGame.me.player_char?.GetOverheadItem() is { } carried && IsGuest(carried) && fits(carried) ? 1 : 0;

    private static int CountOnTables(Func<Item, bool> fits)
    {
        var count = 0;
        foreach (var wgo in WorldMap.objs)
            if (wgo != null && wgo.obj_id == TABLE && wgo.GetBodyFromInventory() is { } guest && IsGuest(guest) && fits(guest)) count++;
        return count;
    }

    private static bool IsTreated(Item guest) => guest.GetTotalCount(BLOOD) + guest.GetTotalCount(FAT) == 0;

    /// <summary>Left at the inn, which is shut by day.</summary>
    private static bool IsOutOfReach(DropResGameObject guest) => Doorway.IsShutAway(guest.Node.Position);

    private static bool IsWaiting(DropResGameObject drop) => drop != null && !drop.is_collected && IsGuest(drop.res);
}
