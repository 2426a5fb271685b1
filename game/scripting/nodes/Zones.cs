/*
 * Lets graphs ask about zones, switch them on or off, refresh them, and clear ways in them. Zones
 * are looked up by id on each run, and most nodes treat an unknown one as nothing to do or as a
 * neutral answer. ClearWays does the most: it lists what may move, tries each thing on the build
 * grid with a floating copy, and moves those that stand on a doorstep and find room elsewhere.
 */
using System.Numerics;
using Hollowmere;
using Hollowmere.Engine;

namespace Flowloom.Nodes;

/// <summary>What stands in a zone, or all of one kind there. The list is the script's own.</summary>
public sealed class Flow_GetObjectsInZone : MyFlowNode
{
    protected override void RegisterPorts()
    {
        List<WorldGameObject> found = [];
        var (zone_id, obj_id) = (In<string>("zone_id").Naming(Target.Zone), In<string>("obj_id").Naming(Target.Object));
        Out("WGOs List", () => found);
        Do(() =>
        {
            // Starts a new list instead of emptying the old one, so a list given out earlier keeps
            // its contents and a failed run gives an empty one.
            found = [];
            if (string.IsNullOrEmpty(zone_id)) Log.Error("Zone ID can not be null!");
            else if (WorldZone.GetZoneByID(zone_id) is not { } zone) Log.Error($"Not found zone with ID \"{zone_id.Value}\"");
            else found = zone.GetZoneWGOs().FindAll(wgo => string.IsNullOrEmpty(obj_id) || wgo.obj_id == obj_id);
            Log.Info($"Total found WGOs: {found.Count}");
        });
    }
}

public sealed class Flow_GetQualityOfZone : FunctionNode<float>
{
    protected override void RegisterPorts()
    {
        var zone_id = In<string>("zone_id").Naming(Target.Zone);
        // An unknown zone gives 0, which a graph can't tell from a zone whose quality is 0.
        Give(() => WorldZone.GetZoneByID(zone_id)?.GetTotalQuality() ?? 0);
    }
}

public sealed class Flow_EnableWorldZone : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var (zone_id, enable) = (In<string>("World Zone id").Naming(Target.Zone), In<bool>("Enable World Zone"));
        Do(() =>
        {
            var zone = WorldZone.GetZoneByID(zone_id);
            // An unknown zone is passed over without an error from this node, for both values of
            // the switch.
            if (enable) zone?.EnableWorldZone();
            else zone?.DisableWorldZone();
        });
    }
}

public sealed class Flow_IsKnownWorldZone : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var is_known = false;
        var zone_id = In<string>("zone_id").Naming(Target.Zone);
        var (known, unknown) = (Exit("Is known"), Exit("Is NOT known"));
        Out("is_known (bool)", () => is_known);
        Enter(() =>
        {
            // With an empty id the save is not asked: is_known keeps its last answer, while the
            // exit taken is "Is NOT known".
            if (!string.IsNullOrEmpty(zone_id)) is_known = MainGame.me.save.known_world_zones.Contains(zone_id);
            (is_known && !string.IsNullOrEmpty(zone_id) ? known : unknown).Fire();
        });
    }
}

public sealed class Flow_PreRefreshZone : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var zone_id = In<string>("zone id").Naming(Target.Zone);
        Do(() => WorldZone.GetZoneByID(zone_id)?.PreRefreshZone());
    }
}

public sealed class Flow_PostRefreshZone : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var zone_id = In<string>("zone id").Naming(Target.Zone);
        Do(() =>
        {
            WorldZone.GetZoneByID(zone_id)?.PostRefreshZone();
            // Runs even when the zone was not found, so the bubbles follow the player's state
            // after each call.
            GUIElements.ChangeBubblesVisibility(GS.IsPlayerEnable());
        });
    }
}

/// <summary>What was built before a way had to stay free moves to the nearest place with room for it: in the whole zone, or only around a place.</summary>
public sealed class ClearWays : MyFlowNode
{
    /// <summary>
    /// The limit is exclusive: a thing exactly two grid sizes away stays where it is.
    /// </summary>
    private const float AROUND = 2 * SnorvConsts.GRID_SIZE;

    protected override void RegisterPorts()
    {
        var (zone, place) = (In<string>("Zone"), In<Node>("Around"));
        Do(() =>
        {
            // Returns before the grid is shown, so there is nothing to tidy up.
            if (WorldZone.GetZoneByID(zone.Value ?? "") is not { } room) return;
            var middle = place.Value.Alive();
            // The list is complete before the first thing moves, so distances are measured from
            // the places as they were. Without a living "Around" node the whole zone counts. A
            // grave that CanBeTakenDown refuses still qualifies unless it is kept for somebody.
            foreach (var built in room.GetZoneWGOs().FindAll(thing => thing != null && CanMove(thing) && (middle is null || Vector2.Distance(thing.pos, middle.Position) < AROUND))) Clear(room, built);
            // Clear leaves its floating copy and the grid behind on all its ways out, so both are
            // put away here, once, after the last thing.
            FloatingWorldGameObject.StopCurrentFloating();
            BuildGrid.me.Hide();
        });
    }

    /// <summary>Whoever lies in a grave moves with it.</summary>
    private static bool CanMove(WorldGameObject built) => built.CanBeTakenDown() || built is { obj_id: Churchyard.GRAVE, is_kept_for_somebody: false };

    private static void Clear(WorldZone room, WorldGameObject built)
    {
        // The grid must be shown before the cells are read below, and anew for each thing: it
        // leaves out the thing itself, whose own cells would otherwise count as taken.
        BuildGrid.me.Show(room, ignore: built);
        var floating = FloatingWorldGameObject.Create(built.obj_id, built.pos, built.variation);
        // One cell on a doorstep is enough to make the thing move; without any it stays.
        if (!floating.GetCells().Any(static cell => BuildGrid.me.At(cell) == BuildGrid.Cell.Doorstep)) return;
        // Searches from the old place within the zone's bounds. The real object moves only if the
        // copy ends where it can be built, so without room it stays in the way.
        floating.Settle(built.pos, room.GetBounds());
        if (floating.can_be_built) built.StandElsewhere(floating.pos);
    }
}
