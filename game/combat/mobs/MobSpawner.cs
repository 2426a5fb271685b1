using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// A place that mobs come from. What comes is drawn from the balance: below the churchyard for each floor anew, in the
/// world whenever a story wakes the spawner.
/// </summary>
public partial class MobSpawner : WorldSimpleObject
{
    /// <summary>Nobody stands exactly on somebody else.</summary>
    private const float JITTER = 0.01f;

    private const float SAME_PLACE = 0.1f;
    private const float BEFORE_CRAFT = 0.01f;

    public string spawner_id = "";

    /// <summary>From 0 to 1, on a floor that nobody has seen yet.</summary>
    public float chance_to_spawn = 1;

    /// <summary>Scripts find spawners by it.</summary>
    public string custom_tag = "";

    [Runtime] public List<WorldGameObject> spawned_mobs = [];

    private List<long>? _delayed_list;

    /// <summary>On a saved floor only those come back that were left alive there, each as what it was.</summary>
    public void ActivateSpawner(int dungeon_level, List<SavedDungeonObject> saved_objs)
    {
        if (saved_objs.Count > 0)
        {
            ReviveSaved(dungeon_level, saved_objs);
            return;
        }
        var v = Chance.Value;
        if (v > chance_to_spawn) Log.Info($"[{v}>{chance_to_spawn}]\nNOT Spawning mob");
        else SpawnDrawn(FindDefinition(dungeon_level));
    }

    public void ActivateSpawner()
    {
        var definition = GameBalance.me.GetDataOrNull<SpawnerDefinition>(spawner_id);
        if (definition is null) Log.Error($"Can not find data for: [{spawner_id}]");
        SpawnDrawn(definition);
    }

    /// <summary>Those that it sent out before go, and others come.</summary>
    public void Renew()
    {
        foreach (var mob in spawned_mobs.ToArray()) mob.Alive()?.DestroyMe();
        spawned_mobs = [];
        ActivateSpawner();
    }

    public void SpawnMob(SpawnerDefinition.MobDefinition mob_to_spawn)
    {
        for (var i = 0; i < mob_to_spawn.mobs_count; i++)
        {
            if (!SpawnOne(mob_to_spawn.mob_name, mob_to_spawn.craft_name)) return;
        }
    }

    protected override void OnDestroy() => WorldMap.OnSpawnerGone(this);

    private void ReviveSaved(int dungeon_level, List<SavedDungeonObject> saved_objs)
    {
        var here = Node.LocalPosition;
        var is_known = false;
        foreach (var saved in saved_objs)
        {
            if (saved.type != SavedDungeonObject.SavedDungeonObjectType.Mob || !IsNear(saved.local_position, here)) continue;
            is_known = true;
            Log.Info($"#dgen# Mob Spawner {Node.Name}[{spawner_id}] is {(saved.mob_is_alive ? "" : "NOT ")}activated because of saved_objs");
            if (!saved.mob_is_alive) Log.Info("NOT Spawning mob");
            else if (GameBalance.me.GetDataOrNull<ObjectDefinition>(saved.name) is { } kind && kind.IsMob()) SpawnOne(saved.name, "");
            else SpawnDrawn(FindDefinition(dungeon_level));
        }
        if (!is_known) Log.Info("NOT Spawning mob");
    }

    private static bool IsNear(Vector2 a, Vector2 b) => Math.Abs(a.X - b.X) <= SAME_PLACE && Math.Abs(a.Y - b.Y) <= SAME_PLACE;

    /// <summary>What lives on a floor also lives below it, until something else does.</summary>
    private SpawnerDefinition? FindDefinition(int dungeon_level)
    {
        for (var n = dungeon_level; n > 0; n--)
            if (GameBalance.me.GetDataOrNull<SpawnerDefinition>($"{spawner_id}_{n}") is { } definition) return definition;
        Log.Error($"Can not find data for: [{spawner_id}_{dungeon_level}]");
        return null;
    }

    private void SpawnDrawn(SpawnerDefinition? definition)
    {
        if (definition is null) return;
        if (definition.GetMobToSpawn() is not { } mob)
        {
            Log.Info("Mob to spawn is null!");
            return;
        }
        Log.Info($"Spawning mob: {mob.mob_name}");
        SpawnMob(mob);
    }

    private bool SpawnOne(string mob_name, string craft_name)
    {
        if (GameBalance.me.GetDataOrNull<ObjectDefinition>(mob_name) is null)
        {
            Log.Error($"Spawner {spawner_id} can't spawn the unknown mob [{mob_name}]");
            return false;
        }
        var (sin, cos) = MathF.SinCos(Chance.Range(0, MathF.Tau));
        var mob = WorldMap.SpawnWGO(Node.Parent, mob_name);
        mob.Node.LocalPosition = Node.LocalPosition + new Vector2(cos, sin) * Chance.Value * JITTER;
        mob.components.character.spawner_coords = Node.LocalPosition;
        mob.components.character.spawner = this;
        WorldMap.OnUsedSpawner(this);
        spawned_mobs.Add(mob);
        if (craft_name != "") NQTimer.AddTimer(BEFORE_CRAFT, () => mob.Alive()?.TryStartCraft(craft_name));
        return true;
    }
}
