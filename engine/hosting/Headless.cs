namespace Hollowmere.Engine;

/// <summary>The same frames as in a window, without one: the caller steps the clock, as fast as the machine allows.</summary>
public static class Headless
{
    public const float FrameTime = 1 / 60f;

    public static void Frames(int count, float each = FrameTime)
    {
        for (; count > 0; count--) FrameLoop.Step(each);
    }

    public static void Seconds(float seconds) => Frames((int)MathF.Round(seconds / FrameTime));

    /// <summary>Runs frames until something holds; false when that takes too many seconds of game time.</summary>
    public static bool Until(Func<bool> condition, float limit = 30)
    {
        for (float passed = 0; passed < limit; passed += FrameTime)
        {
            if (condition()) return true;
            FrameLoop.Step(FrameTime);
        }
        return condition();
    }
}
