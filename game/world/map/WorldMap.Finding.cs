/*
 * Searches the shared lists of objects and NPCs from front to back, so list order decides which of
 * several matches comes first. Lookups by tag, name or comparator go through one strict search
 * that filters, complains about duplicates and returns the first. Lookups by object id scan the
 * list directly and are less strict. What a miss gives depends on the method and its flag: null or
 * an empty list, with or without an error.
 */
using Hollowmere.Engine;

namespace Hollowmere;

// Objects by what they are, without those that end with this frame. A search for one object leaves out those whose point
// is switched off.
public static partial class WorldMap
{
    public delegate bool DoesWGOFitDelegate(WorldGameObject wgo);

    public static WorldGameObject? GetWorldGameObjectByUniqueId(long instance_id, bool log_if_null = true)
    {
        // Zero is refused with an error even when log_if_null is false.
        if (instance_id == 0)
        {
            Log.Error("World Object not found, zero id");
            return null;
        }
        foreach (var wgo in objs) if (wgo.unique_id == instance_id) return wgo;
        if (log_if_null) Log.Error($"World Object not found, object id = {instance_id}, total objects: {objs.Count}");
        return null;
    }

    /// <summary>The one object that fits; of several the first, with a complaint.</summary>
    public static WorldGameObject? GetWorldGameObjectByComparator(DoesWGOFitDelegate dlg) => FindOne(dlg, ignore_not_found_error: false);

    public static WorldGameObject? GetWorldGameObjectByCustomTag(string custom_tag, bool ignore_not_found_error = false)
    {
        // A miss is logged twice unless ignored: once by the search, once here with the tag.
        var found = FindOne(wgo => wgo.custom_tag == custom_tag, ignore_not_found_error);
        if (found is null && !ignore_not_found_error) Log.Error($"Error finding WGO by tag: {custom_tag}");
        return found;
    }

    public static WorldGameObject? GetWorldGameObjectByName(string name, bool ignore_not_found_error = false)
    {
        var found = FindOne(wgo => wgo.Node.Name == name, ignore_not_found_error);
        if (found is null && !ignore_not_found_error) Log.Error($"Error finding WGO by name: {name}");
        return found;
    }

    public static WorldGameObject? GetWorldGameObjectByObjId(string obj_id, bool ignore_not_found_error = false)
    {
        // Takes the first match without a word about others, and objects below a switched-off
        // point count too.
        foreach (var wgo in objs) if (wgo.obj_id == obj_id && !wgo.is_removed) return wgo;
        if (!ignore_not_found_error) Log.Error($"WGO with obj ID [{obj_id}] not found!");
        return null;
    }

    /// <summary>None instead of an empty list when that is to be reported.</summary>
    public static List<WorldGameObject>? GetWorldGameObjectsByComparator(DoesWGOFitDelegate dlg, bool log_if_not_found = true)
    {
        // The caller's test runs last, so it is never handed a null or removed object.
        var found = objs.FindAll(wgo => wgo != null && !wgo.is_removed && dlg(wgo));
        if (found.Count > 0 || !log_if_not_found) return found;
        Log.Error("World Object not found");
        return null;
    }

    public static List<WorldGameObject>? GetWorldGameObjectsByCustomTag(string custom_tag, bool log_if_not_found = true)
    {
        var found = GetWorldGameObjectsByComparator(wgo => wgo.custom_tag == custom_tag, log_if_not_found);
        // Null comes back only when log_if_not_found is true, so this stays quiet for callers who
        // asked for silence; they get an empty list.
        if (found is null) Log.Error($"No WGO found by tag: {custom_tag}");
        return found;
    }

    public static List<WorldGameObject> GetWorldGameObjectsByObjId(params ReadOnlySpan<string> obj_ids)
    {
        var found = new List<WorldGameObject>();
        // Results are grouped in the order of the ids given, and an id given twice brings its
        // objects twice.
        foreach (var obj_id in obj_ids) foreach (var wgo in objs) if (wgo.obj_id == obj_id && !wgo.is_removed) found.Add(wgo);
        return found;
    }

    public static List<WorldGameObject> GetNPCsByComparator(DoesWGOFitDelegate dlg, bool ignore_not_found_error = false)
    {
        var found = npcs.FindAll(npc => npc != null && !npc.is_removed && npc.Node.Parent != null && dlg(npc));
        if (found.Count == 0 && !ignore_not_found_error) Log.Error("NPC not found");
        return found;
    }

    public static WorldGameObject? GetNPCByObjID(string npc_obj_id, bool ignore_not_found_error = false) =>
        GetNPCsByComparator(npc => npc.obj_id == npc_obj_id, ignore_not_found_error).FirstOrDefault();

    private static WorldGameObject? FindOne(DoesWGOFitDelegate fits, bool ignore_not_found_error)
    {
        // Has to come first: the filter below reads each entry without a null check.
        objs.RemoveVantorNulls();
        var found = objs.FindAll(wgo => !wgo.is_removed && !wgo.IsDisabled() && wgo.Node.Parent != null && fits(wgo));
        if (found.Count == 0)
        {
            if (!ignore_not_found_error) Log.Error("World Object not found");
            return null;
        }
        // Logged even when ignore_not_found_error is true, since that flag covers only the empty
        // result.
        if (found.Count > 1) Log.Error($"Warning! Multiple objects match this condition: {string.Join(", ", found)}");
        return found[0];
    }
}
