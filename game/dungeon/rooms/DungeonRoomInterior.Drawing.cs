/*
 * Turns a room's stored objects into nodes below a parent. DrawRoom goes through them in order,
 * lets chance drop some, and hands each of the rest to the method for its kind; the spawners are
 * collected for the caller. Wall pieces are first held against the doors in use, where FindOpening
 * leaves them out or swaps them for corners of the tileset. The chances draw from the level's
 * seeded sequence, so the order of the objects is part of what a seed means.
 */
using System.Numerics;
using Hollowmere.Engine;
using WallType = Hollowmere.Tileset.WallType;

namespace Hollowmere;

// Building the room into a level.
public partial class DungeonRoomInterior
{
    [Names(Target.Object)] private const string DOORS_CONTAINS_THIS_WORDS = "dungeon_exit";
    /// <summary>
    /// The ending that tells an exit leading deeper from the one in the first room.
    /// </summary>
    private const string ONWARDS = "2";
    private const string SIMPLE_OBJECTS = "objects/WorldSimpleObjects/";
    private const float SAME_PLACE = 0.1f;

    /// <summary>
    /// Passages enter at the given cells of its outline. Of a level that was there before, only those objects return that
    /// stood there last.
    /// </summary>
    public void DrawRoom(Node parent, Vector2 offset, List<IntVector2> enters_coords, int enter_thickness, Tileset? tileset,
        out List<MobSpawner> spawners, List<SavedDungeonObject>? saved_objs, bool is_first_room)
    {
        Log.Info($"#dgen# Drawing room {name} at {offset}, doors = {enters_coords.Count}, saved objects = {saved_objs?.Count ?? 0}");
        // Only openings need a tileset, so a room without doors does well without one.
        if (tileset is null && enters_coords.Count > 0)
        {
            tileset = Tileset.LoadDefault();
            Log.Error("Tileset is null!");
        }
        spawners = [];
        foreach (var thing in interior_objects)
        {
            // Has to come before anything looks at the saved objects: a thing that is gone from
            // the save must still take its draw, or all later ones would shift.
            if (!IsThere(thing)) continue;
            var place = offset + thing.coordinates;
            switch (thing.obj_type)
            {
                case SerializedWGO.WorldObjectType.Unknown: Log.Error($"WorldObjectType of {thing.id} is Unknown!"); break;
                case SerializedWGO.WorldObjectType.WGO: DrawObject(thing, parent, place, saved_objs, is_first_room); break;
                case SerializedWGO.WorldObjectType.WSO: DrawSimpleObject(thing, parent, place, enters_coords, enter_thickness, tileset); break;
                case SerializedWGO.WorldObjectType.MobSpawner: if (DrawSpawner(thing, parent, place) is { } spawner) spawners.Add(spawner); break;
                default: throw new ArgumentOutOfRangeException(nameof(parent), thing.obj_type, $"{name}: {thing.id}");
            }
        }
    }

    /// <summary>The wall that closes a passage's edge at a cell of the outline; "Unknown" within it; null away from all doors.</summary>
    public WallType? FindOpening(int x, int y, List<IntVector2> enters, int thickness)
    {
        // First is the corner at the lower end of the door, last the one at the higher end. With a
        // door at (0, 3) and a thickness of 4, cell (0, 3) gets CornerInUpRight, (0, 4) and (0, 5)
        // Unknown, (0, 6) CornerInDownRight, and (0, 7) null. The columns are tested first, so a
        // corner cell of the room belongs to its left or right side.
        var (is_upright, first, last) =
            x == 0 ? (true, WallType.CornerInUpRight, WallType.CornerInDownRight)
            : x == room_width - 1 ? (true, WallType.CornerInUpLeft, WallType.CornerInDownLeft)
            : y == 0 ? (false, WallType.CornerInUpRight, WallType.CornerInUpLeft)
            : (false, WallType.CornerInDownRight, WallType.CornerInDownLeft);
        // The last case above also catches cells inside the room, which are sorted out here.
        if (!is_upright && y != 0 && y != room_height - 1) return null;
        foreach (var enter in enters)
        {
            // Counts only doors on the same side as the cell.
            if (is_upright ? enter.x != x : enter.y != y) continue;
            var along = is_upright ? y - enter.y : x - enter.x;
            if (along < 0 || along >= thickness) continue;
            return along == 0 ? first : along == thickness - 1 ? last : WallType.Unknown;
        }
        return null;
    }

    /// <summary>Whatever may be missing takes a draw, even if something else keeps it away.</summary>
    private static bool IsThere(SerializedWGO thing)
    {
        // A thing without a chance, or with one of 1 or more, stays and takes no draw.
        if (thing.dungeon_object_chance is not { chance: < 1 } chance) return true;
        // With a chance of 0.25 a draw up to and including 0.25 keeps the thing. Before any seed
        // is set, the general chance serves instead.
        return (Dungeon.RandomIsInitialized() ? Dungeon.RandomRange(0f, 1f) : Chance.Value) <= chance.chance;
    }

    private static void DrawObject(SerializedWGO thing, Node parent, Vector2 place, List<SavedDungeonObject>? saved_objs, bool is_first_room)
    {
        var id = thing.id;
        // Exits are not held against the save, so they are there on each visit. Other objects need
        // a match in it, unless the list is null or empty, which filters nothing.
        if (id.Contains(DOORS_CONTAINS_THIS_WORDS))
        {
            var leads_on = id.EndsWith(ONWARDS);
            if (is_first_room) MainGame.me.dungeon_root?.SetEntrance(place);
            // In the first room "dungeon_exit2" becomes "dungeon_exit"; in any other room
            // "dungeon_exit" becomes "dungeon_exit2". So the same interior can serve as either.
            if (is_first_room && leads_on) id = id[..^1];
            if (!is_first_room && !leads_on) id += ONWARDS;
        }
        else if (saved_objs is { Count: > 0 } && !saved_objs.Exists(saved => IsSame(saved, id, place))) return;

        var wgo = WorldMap.SpawnWGO(parent, id);
        wgo.Node.LocalPosition3 = new Vector3(place, 0);
        wgo.Node.LocalScale = new Vector2(thing.local_scale.X, thing.local_scale.Y);
        Sort(wgo.Node, thing);
        (wgo.variation, wgo.variation_2) = (thing.variation, thing.variation_2);
        // Item i takes its amount from f_params at the same index, so that list must be at least
        // as long as s_params.
        for (var i = 0; i < thing.s_params.Count; i++) wgo.AddToInventory(thing.s_params[i], (int)MathF.Round(thing.f_params[i]));
        wgo.Redraw();
    }

    /// <summary>
    /// Objects have no identity in the save, so kind, name and place have to do. An object at X = 5
    /// is matched by a saved 5.05, but not by 5.2.
    /// </summary>
    private static bool IsSame(SavedDungeonObject saved, string id, Vector2 place) =>
        saved.type == SavedDungeonObject.SavedDungeonObjectType.WGO && saved.name == id
        && MathF.Abs(saved.local_position.X - place.X) <= SAME_PLACE && MathF.Abs(saved.local_position.Y - place.Y) <= SAME_PLACE;

    private void DrawSimpleObject(SerializedWGO thing, Node parent, Vector2 place, List<IntVector2> enters, int thickness, Tileset? tileset)
    {
        if (Load<WorldSimpleObject>(thing.id) is not { } template) return;
        var (chosen, mirror) = (template, false);
        // Rounding down turns a place within the room into its cell: (0.5, 3.5) is cell (0, 3).
        // The coordinates are taken without the offset, because the doors too are counted from the
        // room's corner.
        if (template.wso_type is WorldSimpleObject.WSOType.WallStraight or WorldSimpleObject.WSOType.WallCorner
            && FindOpening((int)MathF.Floor(thing.coordinates.X), (int)MathF.Floor(thing.coordinates.Y), enters, thickness) is { } wall)
        {
            // This is where a passage is opened: Unknown has no tile, so the wall piece is left
            // out.
            if (tileset?.GetTilePrefab(wall, out mirror) is not { } corner) return;
            chosen = corner;
        }
        var made = chosen.Node.Copy(parent, active: true);
        Sort(made, thing);
        made.LocalPosition3 = new Vector3(place, 0);
        // A tile from the tileset keeps its own scale, flipped if need be; the stored scale was
        // meant for the piece it replaces.
        if (mirror) made.LocalScale *= new Vector2(-1, 1);
        else if (ReferenceEquals(chosen, template)) made.LocalScale = new Vector2(thing.local_scale.X, thing.local_scale.Y);
    }

    private static MobSpawner? DrawSpawner(SerializedWGO thing, Node parent, Vector2 place)
    {
        if (Load<MobSpawner>(thing.id) is not { } template) return null;
        var spawner = template.Node.Copy(parent, active: true).Get<MobSpawner>()!;
        Sort(spawner.Node, thing);
        spawner.Node.LocalPosition3 = new Vector3(place, 0);
        // The first entries of the parameters, where there are any, override what the template
        // brings along.
        if (thing.f_params.Count > 0) spawner.chance_to_spawn = thing.f_params[0];
        if (thing.s_params.Count > 0) spawner.spawner_id = thing.s_params[0];
        return spawner;
    }

    private static T? Load<T>(string id) where T : WorldSimpleObject
    {
        var template = Resources.Load<T>(SIMPLE_OBJECTS + id);
        // A missing template costs only this one object: both callers skip it and the room is
        // drawn on.
        if (template is null) Log.Error($"Can not Load {(typeof(T) == typeof(MobSpawner) ? "MobSpawner" : "WSO")} Prefab: {id}");
        return template;
    }

    private static void Sort(Node node, SerializedWGO thing)
    {
        // Nodes without this component keep their sorting as it is.
        if (node.Get<RoundAndSortComponent>() is { } sorting) (sorting.grid_divider, sorting.floor_line) = (thing.divider, thing.floor_line);
    }
}
