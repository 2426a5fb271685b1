/*
 * Keeps the list of mob spawners and finds them by custom tag or by position. RescanSpawnersList
 * rebuilds it from the world scene, while OnUsedSpawner and OnSpawnerGone add and remove single
 * spawners in between. ClearWGOsList empties this list too, so the spawner rescan has to follow
 * the object rescan.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

// Where mobs come from.
public static partial class WorldMap
{
    private static readonly List<MobSpawner> _world_spawners = [];

    /// <summary>After the objects: a spawner finds its mobs among them.</summary>
    public static void RescanSpawnersList()
    {
        Log.Info("Rescan Spawners list");
        _world_spawners.Clear();
        foreach (var spawner in MainGame.me.world!.Node.GetAllBelow<MobSpawner>(inactiveToo: true))
        {
            // -1 means that no id was given yet; a spawner that has one keeps it. The id is set
            // before DelayedDeserialize runs.
            if (spawner.unique_id == -1) spawner.unique_id = UniqueID.GetUniqueID();
            _world_spawners.Add(spawner);
            spawner.DelayedDeserialize();
        }
    }

    public static void OnUsedSpawner(MobSpawner spawner)
    {
        // A spawner may report more than once, so it is added only if the list lacks it.
        if (!_world_spawners.Contains(spawner)) _world_spawners.Add(spawner);
    }

    /// <summary>It went with its floor, which would stay in memory otherwise.</summary>
    public static void OnSpawnerGone(MobSpawner spawner) => _world_spawners.Remove(spawner);

    public static List<MobSpawner> GetMobSpawnersByCustomTag(string c_tag) =>
        _world_spawners.FindAll(spawner => spawner != null && spawner.custom_tag == c_tag);

    public static MobSpawner? GetSpawnerByCoords(Vector2 pos)
    {
        var found = _world_spawners.Find(spawner => spawner != null && spawner.Node.Position.EqualsTo(pos));
        if (found is null) Log.Warning($"Couldn't find a spawner by coords {pos}, total_spawners = {_world_spawners.Count}");
        return found;
    }
}
