using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere.Tests.Exploration;

/// <summary>What he is busy with: "furnace", or "grave_ground#3" where there are several.</summary>
internal static class Thing
{
    /// <summary>Stays the same one when it becomes something else, such as an open grave.</summary>
    private static long _id;

    /// <summary>From below, from above, from the right and from the left, with the keys that turn him to it.</summary>
    public static readonly (Key Key, Vector2 Way)[] Sides = [(Key.W, new(0, 1)), (Key.S, new(0, -1)), (Key.A, new(-1, 0)), (Key.D, new(1, 0))];

    /// <summary>Everything that he was busy with in this round.</summary>
    public static HashSet<long> Touched { get; } = [];

    public static WorldGameObject It => Find(_id) ?? throw new Cannot("it is gone");

    public static string Kind => Find(_id)?.obj_id ?? "";

    public static bool IsThere => Find(_id) is not null;

    public static bool Is(WorldGameObject thing) => thing.unique_id == _id;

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

    /// <summary>For whoever plays a list of deeds again and wants to know more.</summary>
    public static string Describe(WorldGameObject thing)
    {
        var craft = thing.components.craft;
        var work = craft.is_crafting ? $"{craft.craft_amount} {craft.current_craft?.id} at {thing.progress:0.00}{(thing.is_current_craft_gratitude ? ", for thanks" : "")}" : "no work";
        return $"({(BaseGUI.active_gui is { } window ? $"{window.window_type_name}: {string.Join(' ', Controls.Names)}" : Senses.IsFree ? "free" : "busy")}) {NameOf(thing)}: {work}; {craft.craft_queue.Count} wait; inside {string.Join(", ", thing.data.inventory.Select(static item => $"{item.value} {item.id}"))}; he has {string.Join(", ", Senses.Keeper.data.inventory.Select(static item => $"{item.value} {item.id}"))}";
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
        if (!Sides.Any(side => StandAt(thing, side))) throw new Cannot($"he can't stand before {thing.obj_id}");
    }

    /// <summary>True when the keys are meant for the thing then.</summary>
    public static bool StandAt(WorldGameObject thing, (Key Key, Vector2 Way) side)
    {
        if (Feet.FindSpot(thing, -side.Way) is not { } spot) return false;
        Senses.Keeper.Node.Position = spot;
        Fingers.Hold(side.Key, 0.07f);
        Headless.Frames(4);
        return Senses.Body.components.interaction.nearest == thing;
    }
}
