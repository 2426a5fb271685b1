/*
 * Works out a porter's ways: the zone his station stands in, the zone he serves, the goods that
 * may go there and the map points he walks between. The station's zone has to be known first,
 * since the destination and the check for an open way are searched by its id and the station's.
 * Both zones are kept once found and looked up again when no longer alive. The trips take their
 * start and goal from FindPoint and FindArrival.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

// Where he goes, and what he may take along.
public partial class PorterStation
{
    private const string WORLD_ZONE_POINT_SUFFIX = "_d";
    private const string LONG_WAY_SUFFIX = "_2";

    /// <summary>Two rockfalls. Until they are gone, porters come in by another way.</summary>
    private static readonly (string Zone, string Rocks, Vector2 Place)[] _short_ways =
    [
        ("mf_wood", "steep_yellow_blockage", new(2208, 2112)),
        ("player_tavern_cellar", "blockage_H_high", new(10992, -9840)),
    ];

    private WorldZone? _source;
    private WorldZone? _destination;

    public WorldZone? source
    {
        get
        {
            // The assignment inside the condition keeps a zone that was found; while there is
            // none, each read searches and logs again.
            if (_source.Alive() is null && (_source = _wgo.Alive()?.GetMyWorldZone()) is null) Log.Error("Source WorldZone is null!");
            return _source;
        }
    }

    public WorldZone? destination => _destination.Alive() ?? (_destination = FindDestination());

    /// <summary>Each kind once, in the order of the parish's book of ways.</summary>
    public IEnumerable<string> RouteItems() =>
        _wgo.Alive() is { } station && source is { } from && destination is { } to
            ? GameBalance.me.transport_paths.Where(path => path.station_wgo_id == station.obj_id && path.source_zone_id == from.id && path.destination_zone_id == to.id)
                .SelectMany(static path => path.transport_items).Distinct()
            : [];

    public bool CanCarryItem(Item? item, ICollection<string> route) =>
        item is not null && item.IsNotEmpty() && route.Contains(item.id) && !_items_black_list.Contains(item.id);

    /// <summary>
    /// Without a matching path null is compared with true, so the way counts as closed. A source
    /// zone can only have come from a station, hence _wgo is set here.
    /// </summary>
    private bool is_way_open => source is { } from && FindWay(from, _wgo!)?.condition.EvaluateBoolean() == true;

    /// <summary>The last way that begins here counts.</summary>
    private static TransportPathsDefinition? FindWay(WorldZone from, WorldGameObject station) =>
        GameBalance.me.transport_paths.FindLast(path => path.source_zone_id == from.id && path.station_wgo_id == station.obj_id);

    private WorldZone? FindDestination()
    {
        if (source is not { } from || _wgo is not { } station) return null;
        var way = FindWay(from, station);
        if (way is null) Log.Error($"FATAL ERROR: Not found transport path for source_zone_id={from.id}, station_wgo_id={station.obj_id}");
        return way is null ? null : WorldZone.GetZoneByID(way.destination_zone_id);
    }

    /// <summary>Only whoever comes from elsewhere has to go round the rocks.</summary>
    private static GDPoint? FindArrival(string zone_id)
    {
        // Rocks of the same kind elsewhere don't count: they must lie less than one unit from the
        // listed place. While they do, mf_wood leads to the tag mf_wood_d_2, afterwards to
        // mf_wood_d.
        var is_long_way = Array.Exists(_short_ways, way => way.Zone == zone_id && WorldMap.objs.Exists(wgo => wgo != null && wgo.obj_id == way.Rocks && Vector2.DistanceSquared(wgo.pos, way.Place) < 1));
        return FindPoint(zone_id, is_long_way ? LONG_WAY_SUFFIX : "");
    }

    private static GDPoint? FindPoint(string zone_id, string way = "") =>
        WorldMap.GetGDPointByGDTag(zone_id + WORLD_ZONE_POINT_SUFFIX + way, log_if_null: true, skip_disabled: true);
}
