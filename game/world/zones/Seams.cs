using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Seam: a region of the world with a quality of its own.</summary>
public partial class WorldZone
{
    public static void InitZonesSystem()
    {
    }

    public static void RecalculateAllZones()
    {
    }

    public static WorldZone? GetZoneByID(string id, bool null_is_error = true) => null;

    public static WorldZone? GetZoneOfPoint(Vector2 pos) => null;

    public static WorldZone? GetZoneOfObject(WorldGameObject wgo) => null;

    public WorldZoneDefinition? definition => GameBalance.me.GetDataOrNull<WorldZoneDefinition>(id);

    public float GetTotalQuality() => 0;

    public void Recalculate()
    {
    }

    public bool HasSoulsTotem() => false;

    public List<WorldGameObject> GetZoneWGOs() => [];

    public List<Inventory>? GetMultiInventory(List<WorldGameObject>? exceptions, MultiInventory.PlayerMultiInventory player_mi, bool include_toolbelt = false, bool sort_wgos = false) => null;

    /// <summary>Shares things out among the objects of the zone.</summary>
    public void PutToAllPossibleInventoriesSmart(List<Item> drop_list, out List<Item> cant_insert) => cant_insert = drop_list;
}
