using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

// Rooms lie somewhere else than their houses: whoever wants to reach something has to know the door that leads there.
public sealed partial class Doorway
{
    /// <summary>No room indoors is wider than this.</summary>
    internal const float ROOM = 18 * SnorvConsts.GRID_SIZE;

    /// <summary>Where one has to go under the sky to reach a place.</summary>
    public static Vector2 PlaceOutside(Vector2 place) =>
        WorldMap.IsIndoors(place) && Find(place, default, is_inside: false).Alive() is { } door ? door.Node.Position : place;

    /// <summary>The player would stand before a door that opens at another hour.</summary>
    public static bool IsShutAway(Vector2 place) =>
        WorldMap.IsIndoors(place) && Vector2.Distance(MainGame.me.player.pos, place) > ROOM && Find(place, default, is_inside: false) is { IsDestroyed: false, is_open: false };

    /// <summary>Some rooms have stairs to others besides: who is outside can't begin with those, and they lead only to what is at their other end.</summary>
    internal static Doorway? Find(Vector2 target, Vector2 player, bool is_inside)
    {
        Doorway? best = null;
        var shortest = float.MaxValue;
        foreach (var crossing in GDPointGraph.me.nodes)         // every door is one, and the world is too large to be searched on the way
        {
            if (crossing.gd_point.Alive()?.Get<Doorway>() is not { } door || door.other_side.Alive() is not { } other_side || WorldMap.IsIndoors(door.Node.Position) != is_inside) continue;
            var beyond = other_side.Node.Position;
            var way = is_inside ? Vector2.Distance(door.Node.Position, player) + Detour(beyond, target) : Vector2.Distance(beyond, target);
            if (way < shortest) (best, shortest) = (door, way);
        }
        return best;
    }

    /// <summary>From inside: first the stairs to where it is, then the way out, then stairs to a room that has one.</summary>
    private static float Detour(Vector2 beyond, Vector2 target)
    {
        if (!WorldMap.IsIndoors(beyond)) return 0;
        if (WorldMap.IsIndoors(target) && Vector2.Distance(beyond, target) < ROOM) return -ROOM;
        return HasWayOut(beyond) ? ROOM : 2 * ROOM;
    }

    private static bool HasWayOut(Vector2 room)
    {
        foreach (var crossing in GDPointGraph.me.nodes)
        {
            if (crossing.gd_point.Alive()?.Get<Doorway>() is not { } door || Vector2.Distance(door.Node.Position, room) > ROOM) continue;
            if (door.other_side.Alive() is { } other_side && !WorldMap.IsIndoors(other_side.Node.Position)) return true;
        }
        return false;
    }
}
