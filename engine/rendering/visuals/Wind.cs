namespace Hollowmere.Engine;

/// <summary>Bends what sways. It comes in gusts that run over the land from left to right.</summary>
public static class Wind
{
    /// <summary>0 is still air, 1 a storm.</summary>
    public static float Strength { get; set; } = 0.15f;

    /// <summary>How far a plant is pushed aside besides, in its own heights, where anything does so.</summary>
    public static Func<SpriteView, float>? Push { get; set; }

    /// <summary>How far something leans at a place, in its own heights.</summary>
    internal static float LeanAt(float x, float y)
    {
        float time = (float)(Time.Now % 3600), gust = MathF.Sin(time * 0.9f - x * 0.0021f) * 0.5f + 0.5f;
        float tremble = MathF.Sin(time * (1.8f + 2.2f * Strength) - x * 0.011f + y * 0.017f);
        return EffectShares.Wind * (Strength * Strength * gust * 0.16f + (0.02f + 0.07f * Strength) * tremble);
    }
}
