/*
 * Keeps the one list of zones that the whole game searches. InitZonesSystem fills it from the
 * world's root and must run first, since until then the list is empty and each search gives null.
 * Searches walk it from the front, so where zones overlap the first one that is not disabled wins.
 * GetZoneOfObject builds on GetZoneOfPoint and also changes membership through Join and Leave.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

// All zones of the world.
public sealed partial class WorldZone
{
    private static List<WorldZone> _all_zones = [];

    public static void InitZonesSystem()
    {
        _all_zones = MainGame.me.world_root.Alive()?.GetAllBelow<WorldZone>(inactiveToo: true) ?? [];
        Log.Info($"InitZonesSystem, zones = {_all_zones.Count}");
        // Init gathers the colliders that Contains asks, and empties the member list, so running
        // this again forgets who stood where.
        foreach (var zone in _all_zones) zone.Init();
    }

    public static void RecalculateAllZones()
    {
        Log.Info($"RecalculateAllZones, zones = {_all_zones.Count}");
        foreach (var zone in _all_zones) zone.RecalculateNow();
    }

    public static WorldZone? GetZoneByID(string id, bool null_is_error = true)
    {
        foreach (var zone in _all_zones) if (zone != null && zone.id == id && !zone.IsDisabled()) return zone;
        if (null_is_error) Log.Error($"Could't find zone [{id}]");
        return null;
    }

    /// <summary>Also one that is not open yet.</summary>
    public static WorldZone? GetRegisteredZoneForSetup(string id) =>
        GetZoneByID(id, false) ?? _all_zones.Find(zone => zone != null && zone.id == id);

    /// <summary>The zone that an object stands in. The object becomes its member and leaves any other; the player only passes through.</summary>
    public static WorldZone? GetZoneOfObject(WorldGameObject wgo)
    {
        var zone = GetZoneOfPoint(wgo.Node.Position);
        if (wgo.is_player) return zone;
        if (zone is null) Leave(wgo);
        else zone.Join(wgo);
        return zone;
    }

    public static WorldZone? GetZoneOfPoint(Vector2 pos)
    {
        foreach (var zone in _all_zones) if (zone != null && zone.Contains(pos) && !zone.IsDisabled()) return zone;
        return null;
    }

    private static void Leave(WorldGameObject wgo)
    {
        // Goes through all zones, disabled ones too, so no old membership survives a move.
        foreach (var zone in _all_zones) zone._wgos.Remove(wgo);
    }
}
