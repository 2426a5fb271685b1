using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>The design of a level.</summary>
[Shared]
public sealed class DungeonPreset
{
    public const string DUNGEON_PRESET_PATH = "Dungeon/DungeonPresets/";
    public const int MAX_ITERATIONS = 50000;

    private const int SIZE = 256;

    public int room_borders = 2;
    public Tileset? tileset;
    public int dungeon_level = 1;
    public SerializedWalker main_walker = new();
    public List<SerializedWalker> sub_walkers = [];
    public EnvironmentPreset? environment_preset;

    /// <summary>What hangs on bare walls here, instead of what its kind of floor has.</summary>
    public List<string> trims = [];

    /// <summary>What lies about on open ground, each of them as often as it is named.</summary>
    public List<Sprite> strewn = [];

    public string name => $"{dungeon_level}";

    public Tileset? GetTileset() => tileset ?? Tileset.LoadDefault();

    /// <summary>
    /// The level of a saved record, which learns where the successful attempt began. Null when none succeeds: half a level
    /// would lock the player in.
    /// </summary>
    public Dungeon? GenerateDungeon(SavedDungeon dungeon_save)
    {
        if (!IsComplete()) return null;
        Dungeon.SetRandomSeed(dungeon_save.seed, dungeon_save.random_calls_count);
        Log.Info($"#dgen# Started generating dungeon with {{preset={name}; seed={dungeon_save.seed}; random_calls_count={dungeon_save.random_calls_count}}}");
        Dungeon.Init();
        DungeonPattern.InitPatternsCache();
        for (var attempts = 0; attempts <= MAX_ITERATIONS; attempts++)
        {
            var start = Dungeon.GetRandomCallsCount();
            var dungeon = Prepare();
            if (!dungeon.TryGenerateDungeon()) continue;
            if (main_walker.thickness % 2 == 0)
            {
                Log.Info("#dgen# Seems like I need postproduction.");
                dungeon.MakePostproduction();
            }
            dungeon_save.random_calls_count = start;
            Log.Info($"#dgen# Finished Dungeon Generator. Iterations = {attempts + 1}");
            return dungeon;
        }
        Log.Error($"Stopped Dungeon Generation By Iterator! (iterations: {MAX_ITERATIONS + 1})");
        return null;
    }

    /// <summary>Names what is missing.</summary>
    private bool IsComplete()
    {
        var complaint = main_walker.thickness is < 2 or > 7 ? $"its passages can't be {main_walker.thickness} wide"
            : main_walker.rooms.Count < 2 ? "the main way needs two rooms"
            : sub_walkers.Exists(static walker => walker.rooms.Count == 0) ? "a side way has no room"
            : DungeonRoomsContainer.me is null ? "there is no catalogue of rooms"
            : main_walker.rooms.Concat(sub_walkers.SelectMany(static walker => walker.rooms)).FirstOrDefault(static room => !room.IsKnown()) is { } missing
                ? $"there is no room {missing.GetFilename()}" : "";
        if (complaint != "") Log.Error($"Dungeon preset {name}: {complaint}");
        return complaint == "";
    }

    /// <summary>All walkers are as wide as the main one.</summary>
    private Dungeon Prepare()
    {
        var dungeon = new Dungeon(SIZE, SIZE, new IntVector2(SIZE / 2, SIZE / 2), room_borders);
        main_walker.Enter(dungeon, is_main: true, main_walker.thickness);
        foreach (var walker in sub_walkers) walker.Enter(dungeon, is_main: false, main_walker.thickness);
        return dungeon;
    }
}

/// <summary>How a walker goes, and which rooms he places.</summary>
public sealed class SerializedWalker
{
    public int thickness = 4;
    public int step_length = 4;
    public int max_steps_between_rooms = 3;
    public int min_length = 32;
    public int max_length = 512;
    public List<SerializedRoom> rooms = [];
    public DungeonWalker.ActionChances action_chances = new();

    internal void Enter(Dungeon dungeon, bool is_main, int real_thickness)
    {
        var wanted = rooms.ConvertAll(static room => room.GetRoom()!);
        _ = new DungeonWalker(is_main, dungeon, wanted, (real_thickness / 2) + 1, step_length, action_chances.Copy(), min_length, max_length, max_steps_between_rooms)
        {
            real_thickness = real_thickness,
        };
    }
}
