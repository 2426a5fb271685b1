namespace Hollowmere;

/// <summary>What a walker of some thickness carves at each step, and what must be free ahead of him.</summary>
public sealed class DungeonPattern
{
    public const int MAX_THICKNESS = 7;
    public const int STEP_PATTERN_SIZE_BITS = 8;
    public const int STEP_PATTERN_SIZE = 1 << STEP_PATTERN_SIZE_BITS;

    private const int WITH_PATTERN = 5;

    /// <summary>How many cells each row of the widest hand-made pattern holds; its corners are rounded.</summary>
    private static readonly int[] _rounded = [3, 5, 7, 7, 7, 5, 3];

    private static List<DungeonPattern> _patterns = [];

    public readonly bool[] step_pattern = new bool[STEP_PATTERN_SIZE * STEP_PATTERN_SIZE];
    public readonly bool[] hit_pattern = new bool[STEP_PATTERN_SIZE * STEP_PATTERN_SIZE];
    public readonly int xmax, ymax;

    public DungeonPattern(int thickness)
    {
        var size = Math.Max(1, (2 * thickness) - 1);
        xmax = ymax = size - 1;
        for (var y = 0; y < size && thickness > 0; y++)
        {
            var cut = thickness == WITH_PATTERN - 1 ? (size - _rounded[y]) / 2 : 0;
            for (var x = cut; x < size - cut; x++) step_pattern[Index(x, y)] = true;
        }
        GenerateHitPattern(thickness);
    }

    /// <summary>The patterns never change, so they are made once.</summary>
    public static void InitPatternsCache()
    {
        if (_patterns.Count == 0) _patterns = [.. Enumerable.Range(0, MAX_THICKNESS + 1).Select(static thickness => new DungeonPattern(thickness))];
    }

    public static DungeonPattern GetPattern(int thickness) => _patterns[thickness];

    public static int Index(int x, int y) => x + (STEP_PATTERN_SIZE * y);

    /// <summary>The step pattern, grown by one cell on each side.</summary>
    private void GenerateHitPattern(int t)
    {
        if (t == 0) return;
        for (var x = 0; x <= xmax; x++)
            for (var y = 0; y <= ymax; y++) hit_pattern[Index(x + 1, y + 1)] = step_pattern[Index(x, y)];
        for (var y = 0; y <= t; y++)
        {
            for (var x = 0; x <= t; x++)
            {
                var is_hit = hit_pattern[Index(x + 1, y)] || hit_pattern[Index(x, y + 1)] || hit_pattern[Index(x + 1, y + 1)];
                foreach (var column in (ReadOnlySpan<int>)[x, (2 * t) - x])
                    foreach (var row in (ReadOnlySpan<int>)[y, (2 * t) - y]) hit_pattern[Index(column, row)] = is_hit;
            }
        }
    }
}
