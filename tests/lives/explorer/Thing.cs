using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere.Tests.Exploration;

/// <summary>What he is busy with: "furnace", or "grave_ground#3" where there are several.</summary>
internal static class Thing
{
    /// <summary>Stays the same one when it becomes something else, such as an open grave.</summary>
    private static long _id;

    /// <summary>Everything that he was busy with in this round.</summary>
    public static HashSet<long> Touched { get; } = [];

    public static WorldGameObject It => Find(_id) ?? throw new Cannot("it is gone");

    public static bool IsThere => Find(_id) is not null;

    public static WorldGameObject? Find(long id) => WorldMap.objs.Find(wgo => wgo != null && !wgo.is_removed && wgo.unique_id == id);

    public static void Forget()
    {
        _id = 0;
        Touched.Clear();
    }

    public static string NameOf(WorldGameObject thing)
    {
        var place = OfKind(thing.obj_id).IndexOf(thing);
        return place == 0 ? thing.obj_id : $"{thing.obj_id}#{place + 1}";
    }

    public static WorldGameObject Named(string name)
    {
        var (kind, place) = name.Split('#') is [var id, var number] ? (id, int.Parse(number) - 1) : (name, 0);
        return OfKind(kind).ElementAtOrDefault(place) ?? throw new Cannot($"there is no {name}");
    }

    private static List<WorldGameObject> OfKind(string id) => [.. WorldMap.objs.Where(wgo => wgo != null && !wgo.is_removed && wgo.obj_id == id).OrderBy(static wgo => wgo.unique_id)];

    public static void GoTo(WorldGameObject thing)
    {
        if (!Feet.CanReach(thing.pos)) throw new Cannot("no way leads there");
        _id = thing.unique_id;
        Touched.Add(_id);
        StandBefore(thing);
    }

    /// <summary>No time is lost on the way.</summary>
    public static void StandBefore(WorldGameObject thing)
    {
        if (Senses.Body.components.interaction.nearest == thing) return;
        Senses.Keeper.Node.Position = thing.pos - new Vector2(0, SnorvConsts.GRID_SIZE);
        CameraTools.MoveToPos(thing.pos);
        Headless.Frames(3);                             // what was asleep wakes
        foreach (var (key, way) in ((Key, Vector2)[])[(Key.W, new(0, 1)), (Key.S, new(0, -1)), (Key.A, new(-1, 0)), (Key.D, new(1, 0))])
        {
            if (Feet.FindSpot(thing, -way) is not { } spot) continue;
            Senses.Keeper.Node.Position = spot;
            Fingers.Hold(key, 0.07f);
            Headless.Frames(4);
            if (Senses.Body.components.interaction.nearest == thing) return;
        }
        throw new Cannot($"he can't stand before {thing.obj_id}");
    }
}
