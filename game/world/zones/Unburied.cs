using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Guests who are still above the ground.</summary>
public static class Unburied
{
    [Names(Target.Object)] private const string TABLE = "autopsi_table";

    /// <summary>Those who lie about, wherever that is.</summary>
    public static int CountWaiting() => DropsList.me.drops.Count(IsWaiting);

    /// <summary>Also the one on the keeper's shoulder, and who lies on the table.</summary>
    public static int CountAll() =>
        CountWaiting() + (MainGame.me.player_char?.GetOverheadItem() is { definition.type: ItemDefinition.ItemType.Body } ? 1 : 0)
        + WorldMap.objs.Count(static wgo => wgo != null && wgo.obj_id == TABLE && wgo.GetBodyFromInventory() is not null);

    public static Node? FindNearest()
    {
        var here = MainGame.me.player.Node.Position;
        return DropsList.me.drops.Where(IsWaiting).MinBy(guest => Vector2.DistanceSquared(guest.Node.Position, here))?.Node;
    }

    private static bool IsWaiting(DropResGameObject drop) => drop != null && !drop.is_collected && drop.res.definition is { type: ItemDefinition.ItemType.Body };
}
