/*
 * Holds the lists of world objects and NPCs, with a set of ids that keeps an object from being
 * listed twice. RescanWGOsList fills them from the scene at the start; afterwards OnAddNewWGO and
 * OnDestroyWGO follow single objects, and import and export move whole scenes in and out of objs.
 * The other parts of the class read objs and rely on this: vendors are gathered from it and
 * bubbles are redrawn through it.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>The registry of everything that lives in the world. Objects enter and leave it by themselves.</summary>
public static partial class WorldMap
{
    public const string IS_DISABLED = "is_disabled";

    private static readonly HashSet<long> _objs_ids = [];

    /// <summary>In the order in which they came.</summary>
    public static List<WorldGameObject> objs { get; } = [];

    public static List<WorldGameObject> npcs { get; } = [];

    public static void OnAddNewWGO(WorldGameObject? wgo)
    {
        if (wgo == null) return;
        if (wgo.obj_def is null)
        {
            Log.Error($"OnAddNewWGO error: obj_def is null for obj: {wgo.obj_id}");
            return;
        }
        // An object needs its number before the set is asked, or all those still at -1 would pass
        // for the same one.
        Number(wgo);
        if (_objs_ids.Add(wgo.unique_id)) List(wgo);
        // Runs for known objects too, so points that appeared below them since the last call are
        // picked up; Contains prevents doubles.
        foreach (var point in wgo.Node.GetAllBelow<GDPoint>(inactiveToo: true)) if (!gd_points.Contains(point)) gd_points.Add(point);
    }

    public static void OnDestroyWGO(WorldGameObject wgo)
    {
        if (gd_points.Count > 0) foreach (var point in wgo.Node.GetAllBelow<GDPoint>(inactiveToo: true)) gd_points.Remove(point);
        // An object that was never numbered or is not listed has nothing further to undo, so its
        // id is left alone.
        if (wgo.unique_id == -1 || !objs.Remove(wgo)) return;
        _objs_ids.Remove(wgo.unique_id);
        npcs.Remove(wgo);
    }

    public static void ClearWGOsList()
    {
        // gd_points and _vendors are not emptied here; they have rescans of their own.
        objs.Clear();
        npcs.Clear();
        _objs_ids.Clear();
        _world_spawners.Clear();
        _grounds.Clear();
    }

    /// <summary>Reads the whole world scene anew when a game starts.</summary>
    public static void RescanWGOsList()
    {
        ClearWGOsList();
        Log.Info("Rescan WGOs list");
        _grounds.AddRange(MainGame.me.world!.Node.GetAllBelow<GroundView>(inactiveToo: true));
        foreach (var wgo in MainGame.me.world!.Node.GetAllBelow<WorldGameObject>(inactiveToo: true))
        {
            if (wgo.obj_def is null)
            {
                Log.Error($"obj def is null for obj {wgo.obj_id}");
                continue;
            }
            // Objects from the scene may carry an id already, and only those at -1 get a fresh
            // one. Unlike OnAddNewWGO, this loop lists the object whatever the set answers.
            Number(wgo);
            _objs_ids.Add(wgo.unique_id);
            List(wgo);
            wgo.GetParentGDPoint();
        }
        // Comes last because it is handed objs, which must be filled by then.
        ItemsDurabilityManager.Init(objs, _drop_items);
    }

    /// <summary>The objects of a scene that is now part of the world.</summary>
    public static void ImportWGOsList(List<WorldGameObject> wgo_list)
    {
        objs.AddRange(wgo_list);
        Log.Info($"WorldMap:ImportWGOsList, imported WGOs : {wgo_list.Count}");
    }

    public static void ExportWGOsList(List<WorldGameObject> wgo_list)
    {
        // Count calls Remove for each element, so the removal happens while counting. If 4 of 5
        // given objects were listed, the log says 4/5.
        var count = wgo_list.Count(objs.Remove);
        Log.Info($"WorldMap:ExportWGOsList, exported WGOs: {count}/{wgo_list.Count}");
    }

    public static void ToGameSave(GameSave save) => DropsList.me.ToGameSave(save);

    public static void FromGameSave(GameSave save) => DropsList.me.FromGameSave(save);

    private static void Number(WorldGameObject wgo)
    {
        if (wgo.unique_id == -1) wgo.unique_id = UniqueID.GetUniqueID();
    }

    private static void List(WorldGameObject wgo)
    {
        // Callers must have checked obj_def for null before, as the next step reads it.
        objs.Add(wgo);
        if (wgo.obj_def!.IsNPC()) npcs.Add(wgo);
    }
}
