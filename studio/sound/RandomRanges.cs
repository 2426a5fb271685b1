namespace Hollowmere.Studio.Sound;

public static class RandomRanges
{
    public static float Between(this Random chance, float low, float high) => low + (high - low) * chance.NextSingle();

    /// <summary>About this much, give or take a share of it.</summary>
    public static float About(this Random chance, float value, float share) => value * chance.Between(1 - share, 1 + share);
}
