using System.Numerics;
using Hollowmere.Engine;
using ObjectType = Hollowmere.SavedDungeonObject.SavedDungeonObjectType;

namespace Hollowmere;

// What remains of a level when nobody is there.
public partial class TextureDrawer
{
    /// <summary>Where things lie that somebody let fall below.</summary>
    private const string HATCH_POINT = "under_hatch_finds";

    // They lie in a spiral round it, as the seeds of a sunflower do.
    private const float APART = 0.28f * SnorvConsts.GRID_SIZE, TURN = 2.4f;
    private const int PLACES = 12;

    /// <summary>The level is taken away right after this.</summary>
    public bool TrySaveDungeon()
    {
        if (cur_dungeon_preset is null)
        {
            Log.Error("Current dungeon preset is null!");
            return false;
        }
        var record = cur_saved_dungeon ??= MainGame.me.save.dungeons.GetSavedDungeon(cur_dungeon_preset.dungeon_level);
        UpdateDungeonState();                   // before the living are forgotten
        record.dungeon_preset_name = cur_dungeon_preset.name;
        record.objects = [.. Survivors(), .. Remains()];
        record.is_empty = false;
        spawned_mobs = null;
        return true;
    }

    /// <summary>A level is done when hardly anybody is left to fight.</summary>
    public void UpdateDungeonState()
    {
        if (!dungeon_is_loaded_now || cur_dungeon_preset is null || spawned_mobs is null || cur_saved_dungeon is not { is_completed: false } record) return;
        if (GetDeadMobsPercent() <= DEAD_MOBS_PERCENT_FOR_DUNGEON_COMPLETING) return;
        record.is_completed = true;
        Stats.DesignEvent($"Dungeon:{cur_dungeon_preset.dungeon_level}:Complete");
        MainGame.me.save.quests.CheckKeyQuests($"dungeon_completed_{cur_dungeon_preset.dungeon_level}");
    }

    /// <summary>How many more have to die before the level is done.</summary>
    public int CountUntilDone() =>
        spawned_mobs is { Count: > 0 } mobs ? Math.Max(0, (int)(mobs.Count * DEAD_MOBS_PERCENT_FOR_DUNGEON_COMPLETING / 100) + 1 - CountDead(mobs)) : 0;

    public float GetDeadMobsPercent()
    {
        if (spawned_mobs is not { Count: > 0 } mobs) return 100;
        return (float)CountDead(mobs) / mobs.Count * 100;
    }

    /// <summary>Looks whenever somebody has died; without a death nothing is counted.</summary>
    protected override void OnUpdate()
    {
        if (spawned_mobs is not { Count: > 0 } mobs || cur_saved_dungeon is not { is_completed: false }) return;
        var dead = CountDead(mobs);
        if (dead == _dead_seen) return;
        _dead_seen = dead;
        UpdateDungeonState();
    }

    [Runtime] private int _dead_seen;

    private static int CountDead(List<WorldGameObject> mobs)
    {
        var dead = 0;
        foreach (var mob in mobs) if (mob == null || mob.is_dead) dead++;
        return dead;
    }

    private IEnumerable<SavedDungeonObject> Survivors() =>
        from mob in spawned_mobs ?? []
        where mob != null && !mob.is_dead && !mob.is_removed && mob.components.character.spawner != null
        select new SavedDungeonObject { name = mob.obj_id, local_position = mob.components.character.spawner!.Node.LocalPosition, type = ObjectType.Mob };

    private IEnumerable<SavedDungeonObject> Remains() =>
        from wgo in _level!.GetAllBelow<WorldGameObject>(inactiveToo: true)
        where !wgo.is_removed && wgo.obj_def is { type: not ObjectDefinition.ObjType.Mob }
        select new SavedDungeonObject { name = wgo.obj_id, local_position = wgo.Node.LocalPosition, type = ObjectType.WGO };

    /// <summary>Nobody could reach it here any more, and some things exist only once.</summary>
    private void RescueDrops()
    {
        var hatch = WorldMap.GetGDPointByGDTag(HATCH_POINT);
        foreach (var drop in DropsList.me.drops.ToArray())
        {
            if (drop == null || drop.is_collected || !IsBelow(drop.Node.Position)) continue;
            if (hatch != null) DropResGameObject.Restore(drop.res, new(FindPlaceAt(hatch.Node.Position), 0), zone_id: null);
            WorldMap.OnDropItemRemoved(drop.res);
            drop.is_collected = true;
            drop.DestroyLinkedHint();
        }
    }

    /// <summary>Where nothing lies yet: nobody looks for a sword under a heap of bones.</summary>
    private static Vector2 FindPlaceAt(Vector2 hatch)
    {
        for (var i = 0; i < PLACES; i++)
        {
            var place = hatch + new Vector2(MathF.Cos(i * TURN), MathF.Sin(i * TURN)) * (APART * MathF.Sqrt(i));
            if (!DropsList.me.drops.Exists(drop => drop != null && !drop.is_collected && Vector2.Distance(drop.Node.Position, place) < APART / 2)) return place;
        }
        return hatch;
    }

    private bool IsBelow(Vector2 place) => Node.ToLocal(place) is { X: >= 0 and < Dungeon.STRIDE, Y: >= 0 and < Dungeon.STRIDE };
}
