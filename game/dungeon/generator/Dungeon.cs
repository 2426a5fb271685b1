/*
 * Runs one attempt at a level on a grid that is static and so shared with the attempts before it.
 * The constructor only records measures; main_walker has to be set before TryGenerateDungeon,
 * which wipes the grid, ticks the main walker to its end and then the side walkers that have
 * started. The first walker to fail ends the attempt and leaves its cells behind until the next
 * wipe. MakePostproduction belongs after a success, and GetMatrix takes a copy that outlives later
 * attempts.
 */
namespace Hollowmere;

/// <summary>
/// One attempt at a level: walkers carve passages into a grid of cells and place rooms. All attempts share the grid.
/// </summary>
public sealed partial class Dungeon
{
    public const int MIN_DUNGE_HEIGHT = 16;
    public const int MIN_DUNGE_WIDTH = 16;

    /// <summary>Cells in a row of the grid, however wide the level is.</summary>
    public const int STRIDE = 256;

    private const int DEFAULT_ROOM_BORDERS = 2;
    private const int MAIN_WALKER_TICKS = 10001;
    private const int SUB_WALKER_TICKS = 2001;

    /// <summary>
    /// Cell (x, y) is entry x + STRIDE * y, so (3, 2) is entry 515. Width and height have to stay
    /// within STRIDE, or (256, 0) would be the same entry as (0, 1).
    /// </summary>
    private static readonly CellType[] _dunge_matrix = new CellType[STRIDE * STRIDE];
    private static readonly CellType[] _clean_matrix = new CellType[STRIDE * STRIDE];

    public readonly int dungeon_width;
    public readonly int dungeon_height;
    public readonly int room_borders;
    public readonly IntVector2 enter_to_dunge;
    public readonly List<DungeonWalker> sub_walkers = [];
    public DungeonWalker main_walker = null!;

    public Dungeon(int width, int height, IntVector2? enter = null, int room_borders = 0)
    {
        (dungeon_width, dungeon_height) = (width, height);
        enter_to_dunge = enter ?? new(width / 2, height / 2);
        this.room_borders = room_borders <= 0 ? DEFAULT_ROOM_BORDERS : room_borders;
    }

    public enum CellType
    {
        Nothing = 0,
        Corridor = 1,
        Room = 2,
    }

    /// <summary>Why attempts failed, counted since the level was begun.</summary>
    public static DungeonStatistics statistics { get; } = new();

    /// <summary>
    /// Without side walkers the main one decides alone, as TrueForAll holds for an empty list.
    /// </summary>
    public bool is_correst => main_walker.is_correct && sub_walkers.TrueForAll(static walker => walker is { is_finished: true, is_correct: true });

    /// <summary>Those of the main way first.</summary>
    public List<DungeonRoom> placed_rooms => [.. main_walker.placed_rooms, .. sub_walkers.SelectMany(static walker => walker.placed_rooms)];

    public static void Init() => Array.Clear(_clean_matrix);

    public static void FillMatrix() => _clean_matrix.CopyTo(_dunge_matrix, 0);

    public static CellType GetCellType(int x, int y) => _dunge_matrix[x + STRIDE * y];

    public static CellType[,] GetMatrix()
    {
        var copy = new CellType[STRIDE, STRIDE];
        for (var x = 0; x < STRIDE; x++)
            for (var y = 0; y < STRIDE; y++) copy[x, y] = GetCellType(x, y);
        return copy;
    }

    public bool IsCorrectDungeon() => dungeon_width >= MIN_DUNGE_WIDTH && dungeon_height >= MIN_DUNGE_HEIGHT;

    public bool TrySetCellType(int x, int y, CellType cell_type)
    {
        if (!IsInside(x, y))
        {
            statistics.touched_borders_1++;
            return false;
        }
        _dunge_matrix[x + STRIDE * y] = cell_type;
        return true;
    }

    /// <summary>
    /// Outside of the level the cell reads as Nothing, so only the result tells it from a bare cell
    /// within.
    /// </summary>
    public bool TryGetCellType(int x, int y, out CellType cell_type)
    {
        var is_inside = IsInside(x, y);
        if (!is_inside) statistics.touched_borders_2++;
        cell_type = is_inside ? GetCellType(x, y) : CellType.Nothing;
        return is_inside;
    }

    /// <summary>Nothing is empty outside of the level.</summary>
    public bool IsEmptyCell(int x, int y)
    {
        if (IsInside(x, y)) return GetCellType(x, y) == CellType.Nothing;
        statistics.touched_borders_3++;
        return false;
    }

    public bool TryGenerateDungeon()
    {
        FillMatrix();
        if (!Walk(main_walker, MAIN_WALKER_TICKS, ref statistics.finish_main_walker_by_iterator)) return false;
        if (!main_walker.is_correct)
        {
            statistics.main_walker_is_not_correct++;
            return false;
        }
        foreach (var walker in sub_walkers)
        {
            // A side walker that has not started is not ticked, but still has to be correct, or
            // the attempt fails.
            if (walker.is_started && !Walk(walker, SUB_WALKER_TICKS, ref statistics.finish_sub_walker_by_iterator)) return false;
            if (walker.is_correct) continue;
            statistics.sub_walker_is_not_correct++;
            return false;
        }
        return true;
    }

    /// <summary>Passages of an even width are carved one cell too wide: takes off their upper and right edges.</summary>
    public void MakePostproduction()
    {
        // The three neighbours looked at come later in this order, so they still hold their carved
        // values. A passage over columns 10 to 14 loses only 14: when 13 was visited, 14 was still
        // there. Counting downwards would eat the passage up cell by cell. Both loops stop one
        // short of the edge to keep the neighbours within the level.
        for (var x = 0; x < dungeon_width - 1; x++)
            for (var y = 0; y < dungeon_height - 1; y++)
                if (GetCellType(x, y) == CellType.Corridor && (IsNothing(x, y + 1) || IsNothing(x + 1, y) || IsNothing(x + 1, y + 1)))
                    _dunge_matrix[x + STRIDE * y] = CellType.Nothing;
    }

    /// <summary>Whoever uses up all ticks has failed, even if he arrived with the last one.</summary>
    private static bool Walk(DungeonWalker walker, int ticks, ref int out_of_ticks)
    {
        for (var tick = 0; !walker.is_finished;)
        {
            walker.CalculateTick();
            // With 2001 ticks a walker may finish on the 2000th at the latest.
            if (++tick < ticks) continue;
            out_of_ticks++;
            return false;
        }
        return true;
    }

    private static bool IsNothing(int x, int y) => GetCellType(x, y) == CellType.Nothing;

    private bool IsInside(int x, int y) => x >= 0 && y >= 0 && x < dungeon_width && y < dungeon_height;
}
