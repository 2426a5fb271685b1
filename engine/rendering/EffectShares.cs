namespace Hollowmere.Engine;

/// <summary>How much of each effect the picture may have. A weak device has less; everywhere else all of it.</summary>
public static class EffectShares
{
    public static float Wind { get; set; } = 1;
    public static float Fog { get; set; } = 1;
    public static float Clouds { get; set; } = 1;

    /// <summary>Of how many lamps a thing throws a shadow.</summary>
    public static int LampShadows { get; set; } = 3;

    public static void Forget() => (Wind, Fog, Clouds, LampShadows) = (1, 1, 1, 3);
}
