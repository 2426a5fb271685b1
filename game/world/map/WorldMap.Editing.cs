using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

// Changes to single objects by what and where they are: for scripts, and for saves of an older world.
public static partial class WorldMap
{
    private const float SAME_PLACE = 2;
    [Names(Target.Object)] private const string CHURCH_VISITOR = "npc_church_visitor";

    private static readonly Rect _church_room = Rect.Between(new(-667, -8818), new(1131, -7919));

    /// <summary>The objects of the first id that has any within one unit of the place.</summary>
    public static List<WorldGameObject>? FindWGOs(string[]? possible_ids, Vector2 coords, string? custom_tag = null)
    {
        foreach (var id in possible_ids ?? [])
        {
            var found = objs.FindAll(wgo => wgo != null && wgo.obj_id == id && Vector2.DistanceSquared(wgo.pos, coords) <= 1
                && (string.IsNullOrEmpty(custom_tag) || wgo.custom_tag == custom_tag));
            if (found.Count > 0) return found;
        }
        Log.Warning($"FindWGO warning: not found WGO: {Describe(possible_ids, coords, custom_tag)}");
        return null;
    }

    public static bool DeleteWGO(string[]? possible_ids, Vector2 coords, string? custom_tag = null)
    {
        if (FindForEditing(possible_ids, coords, custom_tag) is not { } wgo) return false;
        Log.Info($"Destroying {wgo} at {wgo.pos}");
        wgo.DestroyMe();
        return true;
    }

    public static bool MoveWGO(string[]? possible_ids, Vector2 coords, string? custom_tag, Vector2 new_coords)
    {
        if (FindForEditing(possible_ids, coords, custom_tag) is not { } wgo) return false;
        Log.Info($"Moving {wgo} from {wgo.pos} to {new_coords}");
        wgo.Node.Position = new_coords;
        wgo.RecalculateZoneBelonging();
        return true;
    }

    public static bool DoesWGOOnCoordsExist(string obj_id, Vector2 coords_vector2) =>
        objs.Exists(wgo => wgo != null && wgo.obj_id == obj_id && wgo.pos.EqualsTo(coords_vector2, SAME_PLACE));

    /// <summary>Visitors of the church who have come to stand inside each other.</summary>
    public static void TryRemoveStackedChurchVisitors()
    {
        var stuck = objs.FindAll(wgo => wgo != null && wgo.obj_id == CHURCH_VISITOR && _church_room.Covers(wgo.pos) && !wgo.IsMoving());
        foreach (var visitor in stuck) visitor.DestroyMe();
        Log.Info($"Remove stacked church visitors, count: {stuck.Count}");
    }

    /// <summary>The first that fits; more than one is worth a warning, none an error.</summary>
    private static WorldGameObject? FindForEditing(string[]? possible_ids, Vector2 coords, string? custom_tag)
    {
        var found = FindWGOs(possible_ids, coords, custom_tag);
        if (found is null) Log.Error($"No WGO to change: {Describe(possible_ids, coords, custom_tag)}");
        else if (found.Count > 1) Log.Warning($"Found more than one wgo with {Describe(possible_ids, coords, custom_tag)}");
        return found?[0];
    }

    private static string Describe(string[]? ids, Vector2 coords, string? custom_tag) =>
        $"ids={{{string.Join(", ", ids ?? [])}}}, coords={coords}, custom_tag={custom_tag}";
}
