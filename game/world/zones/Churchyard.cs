using System.Numerics;

namespace Hollowmere;

/// <summary>Graves that wait for somebody, and graves that lack something.</summary>
public static class Churchyard
{
    [Names(Target.Zone)] public const string ZONE = "dizezoviv";

    /// <summary>Filled up.</summary>
    [Names(Target.Object)] public const string GRAVE = "grave_ground";

    /// <summary>Dug, and not filled up yet.</summary>
    [Names(Target.Object)] public const string OPEN_GRAVE = "grave_empty";

    [Names(Target.Object)] private const string PLOT = "grave_place";
    [Names(Target.Object)] private const string DESK = "dizezoviv_builddesk";
    [Names(Target.Object)] public const string PYRE = "mf_crematorium";

    /// <summary>Nobody has to count farther.</summary>
    public const int ENOUGH = 12;

    /// <summary>For how many more guests there is a grave, or ground for one, up to <see cref="ENOUGH"/>. The pyre house takes everybody.</summary>
    public static int CountRoom()
    {
        if (MainGame.me.build_mode_logics.IsBuilding() || WorldMap.objs.Exists(static wgo => wgo != null && wgo.obj_id == PYRE)) return ENOUGH;
        var open = WorldMap.objs.Count(static wgo => IsFree(wgo, OPEN_GRAVE) || IsFree(wgo, PLOT));
        return open >= ENOUGH || WorldZone.GetZoneByID(ZONE) is not { } churchyard ? Math.Min(open, ENOUGH) : open + BuildGrid.me.CountRoom(churchyard, PLOT, ENOUGH - open);
    }

    public static int CountOpenGraves() => WorldMap.objs.Count(static wgo => IsFree(wgo, OPEN_GRAVE));

    /// <summary>Graves of the keeper's guests that have neither cross nor stone. Those of the Seventh Row have their own errands.</summary>
    public static int CountBare() => WorldMap.objs.Count(static grave => IsOwn(grave) && !grave.is_kept_for_somebody && Lacks(grave, ItemDefinition.ItemType.GraveStone));

    /// <summary>
    /// Where somebody lies whom the keeper hasn't covered yet, or an open grave for whom he carries; if there is none, a place to
    /// dig one; and if there is none either, the desk at which it is marked out.
    /// </summary>
    public static WorldGameObject? FindNearestOpen() =>
        (Unburied.IsGuest(MainGame.me.player_char?.GetOverheadItem()) ? null : FindNearest(static wgo => wgo != null && wgo.obj_id == OPEN_GRAVE && wgo.GetBodyFromInventory() is not null)) ??
        FindNearest(static wgo => IsFree(wgo, OPEN_GRAVE)) ?? FindNearest(static wgo => IsFree(wgo, PLOT)) ?? WorldMap.GetWorldGameObjectByObjId(DESK, true);

    /// <summary>
    /// One of the keeper's own that he has begun to adorn, that has no marker while he has made one, or that is worth more with
    /// what he has made.
    /// </summary>
    public static WorldGameObject? FindNearestBare()
    {
        if (FindNearest(static grave => IsOwn(grave) && grave.components.craft.is_crafting) is { } begun) return begun;
        var (marker, fence) = (CarryingFunctions.BestAtHand(ItemDefinition.ItemType.GraveStone), CarryingFunctions.BestAtHand(ItemDefinition.ItemType.GraveFence));
        return (marker > 0 ? FindNearest(static grave => IsOwn(grave) && Lacks(grave, ItemDefinition.ItemType.GraveStone)) : null)
            ?? FindNearest(grave => IsOwn(grave) && HasRoom(grave) && (WorthOf(grave, ItemDefinition.ItemType.GraveStone) < marker || WorthOf(grave, ItemDefinition.ItemType.GraveFence) < fence));
    }

    /// <summary>The dead has white skulls that neither marker nor fence has filled yet.</summary>
    private static bool HasRoom(WorldGameObject grave)
    {
        grave.GetBodyFromInventory()!.GetBodySkulls(out _, out _, out var white);
        return grave.quality < white;
    }

    private static float WorthOf(WorldGameObject grave, ItemDefinition.ItemType part) => grave.GetItemOfType(part)?.definition?.quality ?? 0;

    private static bool IsOwn(WorldGameObject grave) => Burials.GuestIn(grave) is { sub_name: not "" };

    private static bool Lacks(WorldGameObject grave, ItemDefinition.ItemType part) => grave.GetItemOfType(part) is null;

    private static bool IsFree(WorldGameObject wgo, string kind) => wgo != null && wgo.obj_id == kind && !wgo.is_kept_for_somebody && wgo.GetBodyFromInventory() is null;

    private static WorldGameObject? FindNearest(Func<WorldGameObject, bool> fits)
    {
        var here = MainGame.me.player.pos;
        return WorldMap.objs.Where(fits).MinBy(wgo => Vector2.DistanceSquared(wgo.pos, here));
    }
}
