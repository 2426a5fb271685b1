namespace Hollowmere;

// The chance of all levels. A saved level is a seed and a number of draws, so every draw counts, and so does its order.
public partial class Dungeon
{
    private static SeededRandom? _rnd_float;
    private static int _rnd_float_calls_count;

    public static void SetRandomSeed(int seed, int random_calls_count)
    {
        _rnd_float = new SeededRandom(seed);
        for (var i = 0; i < random_calls_count; i++) _rnd_float.NextDouble();
        _rnd_float_calls_count = random_calls_count;
    }

    public static bool RandomIsInitialized() => _rnd_float is not null;

    public static int GetRandomCallsCount() => _rnd_float_calls_count;

    public static float RandomRange(float min, float max)
    {
        var width = max - min;
        return (width * Draw()) + min;
    }

    /// <summary>A whole number below the upper bound.</summary>
    public static int RandomRange(int min, int max)
    {
        var drawn = (int)MathF.Floor(((float)(max - min) * Draw()) + (float)min);
        return drawn == max ? max - 1 : drawn;
    }

    private static float Draw()
    {
        _rnd_float_calls_count++;
        return (float)_rnd_float!.NextDouble();
    }
}
