/*
 * Generates each of 15 dungeon floors with 1000 seeds, and prints how long that takes per floor
 * and over all. Run loads the balance first, then has Time make one floor per seed, and sorts the
 * times to read ranks from them. A floor that cannot be made ends the benchmark with an exception.
 */
using System.Diagnostics;
using Hollowmere;
using Hollowmere.Engine;

/// <summary>Every floor must come into being, whatever its seed, and before anybody gets impatient.</summary>
internal static class FloorsBenchmark
{
    private const int Seeds = 1000, Floors = 15;

    public static void Run()
    {
        Log.ConsoleLevel = LogLevel.Error;
        GameBalance.LoadGameBalance();
        var all = new List<double>();
        for (int floor = 1; floor <= Floors; floor++)
        {
            var preset = Resources.Load<DungeonPreset>(DungeonPreset.DUNGEON_PRESET_PATH + floor)!;
            var times = Enumerable.Range(0, Seeds).Select(seed => Time(preset, seed)).Order().ToArray();
            all.AddRange(times);
            Console.WriteLine($"floor {floor,2}: half under {times[Seeds / 2],6:0.0} ms, 99 of 100 under {times[Seeds * 99 / 100],6:0.0}, all under {times[^1],6:0.0}");
        }
        all.Sort();
        Console.WriteLine($"all floors: half under {all[all.Count / 2]:0.0} ms, all under {all[^1]:0.0}");
    }

    private static double Time(DungeonPreset preset, int seed)
    {
        long start = Stopwatch.GetTimestamp();
        // Seeds are 0, 99, 198 and so on up to 98901. The message carries level and seed, enough
        // to make the same failure again.
        if (preset.GenerateDungeon(new SavedDungeon { seed = seed * 99 }) is null) throw new InvalidDataException($"floor {preset.dungeon_level} fails with seed {seed * 99}");
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }
}
