using Hollowmere.Engine;

namespace Hollowmere;

// The records become a live world again.
public partial class SerializableGameMap
{
    /// <summary>The untouched world, from which every new game begins.</summary>
    internal static byte[]? initial_map_bin;

    /// <summary>Puts the world back as it was before any game.</summary>
    public void RestoreSceneToInitialState()
    {
        Log.Info("RestoreSceneToInitialState");
        if (initial_map_bin is { } initial_map) FromBinary(initial_map);
        RestoreScene();
    }

    public void RestoreScene()
    {
        Log.Info($"RestoreScene, wgos count = {_wgos.Count}");
        ClearSceneMap();
        WorldMap.RescanGDPoints();
        UniqueID.SkipTo(highest_unique_id);
        _set_aside.Clear();
        foreach (var spawner in MainGame.me.world!.Node.GetAllBelow<MobSpawner>(inactiveToo: true)) RestoreSpawner(spawner);
        foreach (var saved in _wgos) if (!RestoreObject(saved)) _set_aside.Add(saved);
    }

    /// <summary>Takes all objects out of the world but the player. At once: the new ones bear the same numbers.</summary>
    public static void ClearSceneMap()
    {
        RunningGame.Forget();
        var root = MainGame.me.world_root;
        foreach (var wgo in root.GetAllBelow<WorldGameObject>(inactiveToo: true))
            if (wgo.Node.GetBelow<PlayerComponent>(inactiveToo: true) is null && !wgo.IsDestroyed) wgo.Node.DestroyNow();
        foreach (var simplified in root.GetAllBelow<SimplifiedWGO>(inactiveToo: true)) simplified.Node.DestroyNow();
        ChunkManager.ClearChunksList();
        foreach (var chunk in root.GetAllBelow<ChunkedGameObject>(inactiveToo: true)) chunk.ResetAtTheBeginning();
    }

    /// <summary>After the objects, when the game starts.</summary>
    public void DeserializeTechPoints()
    {
        Log.Info($"Deserializing tech points, Count = {_tech_drops.Count}");
        var prefab = Resources.Load<TechPointsSpawner>("tech points spawner")?.prefab;
        foreach (var saved in _tech_drops)
            if (TechPointDrop.Spawn(prefab, (int)saved.type) is { } drop) drop.Node.Position = saved.pos;
    }

    /// <summary>A broken record hides its object, and costs neither it nor the game.</summary>
    private static bool RestoreObject(in SerializableWGO saved)
    {
        if (string.IsNullOrEmpty(saved.obj_id))
        {
            Log.Warning($"Skipping a saved world object without an ID at {saved.position}");
            return true;
        }
        var wgo = WorldGameObject.InstantiateWGOPrefab();
        try
        {
            wgo.RestoreFromSerializedObject(saved with { obj_id = RenamedIds.FindObject(saved.obj_id) }, change_hierarchy: true);
            if (wgo.obj_def is not null) return true;
        }
        catch (Exception error)
        {
            Log.Exception(error, $"restoring {saved.obj_id} at {saved.position}");
        }
        wgo.Node.DestroyNow();
        return false;
    }

    private void RestoreSpawner(MobSpawner spawner)
    {
        var place = new IntVector2(spawner.Node.Position);
        var index = _spawners.FindIndex(saved => saved.coords?.EqualsTo(place) == true);
        if (index >= 0) spawner.FromSerializable(_spawners[index]);
        WorldMap.OnUsedSpawner(spawner);            // its creatures come next, and look for it
    }
}
