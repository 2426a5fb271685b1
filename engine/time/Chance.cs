namespace Hollowmere.Engine;

/// <summary>The one random generator that everybody shares, where no sequence has to be kept.</summary>
public static class Chance
{
    private static Random random = new();

    /// <summary>Starts a sequence that can be repeated.</summary>
    public static void Seed(int seed) => random = new Random(seed);

    /// <summary>From 0 to 1, both ends included.</summary>
    public static float Value => random.Next((1 << 24) + 1) / (float)(1 << 24);

    /// <summary>From 0 to 1, but never 1: what has a chance of 1 is certain.</summary>
    public static float Draw => random.Next(1 << 24) / (float)(1 << 24);

    /// <summary>Whole numbers, the upper bound excluded. Equal bounds give that bound.</summary>
    public static int Range(int from, int to) => from == to ? from : from < to ? random.Next(from, to) : random.Next(to, from);

    /// <summary>Numbers with both ends included.</summary>
    public static float Range(float from, float to) => from + (to - from) * Value;
}
