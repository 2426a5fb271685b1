using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// The root of the levels below. It builds one from its design and its saved record, writes back what became of it, and
/// knows when it is done. Places below it are counted in cells, each as large as a tile.
/// </summary>
public sealed partial class TextureDrawer : Behaviour
{
    public const float DEAD_MOBS_PERCENT_FOR_DUNGEON_COMPLETING = 90;

    private const string CANDLE = "below/keepers_candle";
    private const float POINTS_DELAY = 0.1f;
    private const float CHUNKS_DELAY = 0.05f;

    /// <summary>Where one comes in; the first room moves it.</summary>
    public Node enter_to_dunge = null!;

    [Runtime] public Tileset? tileset;
    [Runtime] public List<WorldGameObject>? spawned_mobs;
    [Runtime] public DungeonPreset? cur_dungeon_preset;
    [Runtime] public Dungeon? cur_dungeon;
    [Runtime] public SavedDungeon? cur_saved_dungeon;
    [Runtime] public bool dungeon_is_loaded_now;

    /// <summary>The built level: each has a node of its own, so that nobody finds what is left of the last one.</summary>
    private Node? _level;

    public DungeonStatistics statistics => Dungeon.statistics;

    /// <summary>"The Crypt, 3"; null when nobody is below.</summary>
    public string? GetTitle() => dungeon_is_loaded_now ? NQL.List([NQL.L(tileset!.title), $"{cur_dungeon_preset!.dungeon_level}"]) : null;

    /// <summary>What the level feels like underfoot; none beside it.</summary>
    public Ground.GroudType GroundAt(Vector2 place) => dungeon_is_loaded_now && IsBelow(place) ? tileset!.ground : Ground.GroudType.None;

    public void SetEntrance(Vector2 local_position) => enter_to_dunge.LocalPosition3 = new Vector3(local_position, 0);

    /// <summary>Builds a level; the one that stood here is saved. False when it can't be built: then nothing has changed.</summary>
    public bool DrawTexture(DungeonPreset? dungeon_preset)
    {
        if (Generate(dungeon_preset, out var record) is not { } dungeon) return false;
        if (dungeon_is_loaded_now && TrySaveDungeon()) Log.Info("Successfully saved dungeon.");
        DestroyTiles();
        _level = Node.Create($"level {dungeon_preset!.dungeon_level}", Node);
        (cur_dungeon_preset, cur_saved_dungeon, cur_dungeon, tileset) = (dungeon_preset, record, dungeon, dungeon_preset.GetTileset());
        ArrangeTiles(Dungeon.GetMatrix());
        PlaceRooms(dungeon, out var spawners, record!.objects);
        new WallTrims(_level, dungeon_preset.trims is { Count: > 0 } own ? own : tileset!.trims).Hang(Dungeon.GetMatrix());
        if (dungeon_preset.strewn.Count > 0) new Litter(_level, dungeon_preset.strewn).Strew(Dungeon.GetMatrix());
        spawned_mobs = ActivateMobSpawners(spawners, dungeon_preset.dungeon_level, record.objects);
        InitAllOptimizedColliders();
        dungeon_is_loaded_now = true;
        Resources.Load<Node>(CANDLE)?.Copy(_level, active: true);
        foreach (var chunk in _level.GetAllBelow<ChunkedGameObject>(inactiveToo: true)) chunk.is_temp = true;
        ShowWays(dungeon);
        NQTimer.AddTimer(POINTS_DELAY, ImportGDPoints);
        return true;
    }

    /// <summary>Takes the level away. What lies on its ground comes up to the hatch.</summary>
    public void DestroyTiles()
    {
        if (dungeon_is_loaded_now) ExportGDPoints();
        if (_level.Alive() is { } level)
        {
            RescueDrops();
            foreach (var flying in MainGame.me.world_root.GetAllBelow<ProjectileObject>(inactiveToo: true)) if (IsBelow(flying.Node.Position)) flying.Node.Destroy();
            foreach (var wgo in level.GetAllBelow<WorldGameObject>(inactiveToo: true)) wgo.DestroyMe();
            level.SetActive(false);             // its walls must not stand in the next level's ways until the frame ends
            level.Destroy();
        }
        _level = null;
        dungeon_is_loaded_now = false;
        (cur_dungeon_preset, cur_saved_dungeon) = (null, null);
        NQTimer.AddTimer(CHUNKS_DELAY, ChunkManager.RemovePedingTempObjects);
    }

    public void InitAllOptimizedColliders()
    {
        foreach (var collider in _level!.GetAllBelow<OptimizedCollider2D>(inactiveToo: true)) collider.Init();
    }

    public void ImportGDPoints()
    {
        if (FindPoints() is not { Count: > 0 } points) return;
        Log.Info($"Import GDPoints on dungeon, count: {points.Count}");
        points.RemoveAll(WorldMap.gd_points.Contains);          // those of objects are known already
        WorldMap.ImportGDPointsOnLoadedScene(points);
    }

    public void ExportGDPoints()
    {
        if (FindPoints() is not { Count: > 0 } points) return;
        Log.Info($"Export GDPoints on dungeon, count: {points.Count}");
        WorldMap.ExportGDPointsOnUnloadedScene(points);
    }

    private List<GDPoint>? FindPoints() => _level.Alive()?.GetAllBelow<GDPoint>(inactiveToo: true);

    private static Dungeon? Generate(DungeonPreset? dungeon_preset, out SavedDungeon? record)
    {
        record = null;
        if (dungeon_preset is null)
        {
            Log.Error("Can not generate dungeon: dungeon preset is null!");
            return null;
        }
        var dungeons = MainGame.me.save.dungeons;
        record = dungeons.GetSavedDungeon(dungeon_preset.dungeon_level);
        if (record.seed == -1) record.seed = dungeons.GetDungeonSeed(dungeon_preset.dungeon_level);
        Dungeon.statistics.SetDefault();
        var begun = Time.Real;
        var dungeon = dungeon_preset.GenerateDungeon(record);
        Log.Info($"#dgen# Dungeon generation time = {Time.Real - begun}");
        Log.Info($"{Dungeon.statistics}");
        return dungeon;
    }

    /// <summary>Only as far as the level reaches.</summary>
    private void ShowWays(Dungeon dungeon)
    {
        var (min, max) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        for (var x = 0; x < dungeon.dungeon_width; x++)
        {
            for (var y = 0; y < dungeon.dungeon_height; y++)
            {
                if (Dungeon.GetCellType(x, y) == Dungeon.CellType.Nothing) continue;
                (min, max) = (Vector2.Min(min, new(x, y)), Vector2.Max(max, new(x, y)));
            }
        }
        AStarTools.UpdateAstarBounds(Node.ToWorld(min), Node.ToWorld(max));
    }
}
