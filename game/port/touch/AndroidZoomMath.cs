using System.Numerics;

namespace Kestrune.Port;

/// <summary>How percents of zoom become the size of what the camera sees.</summary>
public static class AndroidZoomMath
{
    public const int Minimum = 75, Maximum = 200, Default = 100;

    private const float LeastSize = 0.1f, Haste = 14, LongestFrame = 0.1f;

    public static int Clamp(int percent) => Math.Clamp(percent, Minimum, Maximum);

    public static float LensSize(float nativeSize, int percent) => Math.Max(nativeSize, LeastSize) * 100 / Clamp(percent);

    public static int PinchPercent(int startPercent, float startDistance, float currentDistance)
    {
        int start = Clamp(startPercent);
        float percent = start * currentDistance / startDistance;
        return startDistance <= 1 || currentDistance <= 1 || !float.IsFinite(percent) ? start : (int)Math.Clamp(MathF.Round(percent), Minimum, Maximum);
    }

    /// <summary>A place with bounds is never seen from farther away than they allow, except for the usual size.</summary>
    public static float BoundSize(float nativeSize, float requested, float maximumSceneSize) => Math.Min(requested, Math.Max(nativeSize, maximumSceneSize));

    public static float Smooth(float current, float target, float frameTime) =>
        current + (target - current) * (1 - MathF.Exp(-Haste * Math.Clamp(frameTime, 0, LongestFrame)));

    /// <summary>As large a window as would show so much at the usual size.</summary>
    public static Vector2 ChunkWindow(float screenWidth, float screenHeight, float nativeSize, float largestVisibleSize) =>
        new Vector2(screenWidth, screenHeight) * Math.Max(1, largestVisibleSize / Math.Max(nativeSize, LeastSize));
}
