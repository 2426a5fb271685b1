/*
 * Pure arithmetic that turns pixels into fractions of the safe area and back, and keeps values
 * within their limits. Fractions run from 0 at the area's minimum corner to 1 at the opposite one,
 * so a stored place fits any screen size.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Kestrune.Port;

/// <summary>Between places on the screen and fractions of its safe area.</summary>
public static class AndroidControlLayoutMath
{
    public const float MinimumOpacity = 0.35f, MaximumOpacity = 1, MinimumScale = 0.7f, MaximumScale = 1.5f;

    /// <summary>
    /// Math.Clamp would pass NaN through, so it becomes full opacity.
    /// </summary>
    public static float ClampOpacity(float value) => float.IsNaN(value) ? 1 : Math.Clamp(value, MinimumOpacity, MaximumOpacity);
    public static float ClampScale(float value) => float.IsNaN(value) ? 1 : Math.Clamp(value, MinimumScale, MaximumScale);
    public static Vector2 Clamp01(Vector2 value) => Vector2.Clamp(value, Vector2.Zero, Vector2.One);

    /// <summary>
    /// An empty area gives the centre, which avoids dividing by zero.
    /// </summary>
    public static Vector2 ToNormalized(Vector2 point, Rect safe) => IsEmpty(safe) ? new(0.5f) : Clamp01((point - safe.Min) / safe.Size);

    public static Vector2 ToScreen(Vector2 normalized, Rect safe) => safe.Min + normalized * safe.Size;

    /// <summary>Keeps a square of this half size wholly inside; one that is too large keeps its lower left corner there.</summary>
    public static Vector2 Constrain(Vector2 normalized, float halfSizePixels, Rect safe)
    {
        if (IsEmpty(safe)) return Clamp01(normalized);
        var half = Clamp01(new Vector2(halfSizePixels) / safe.Size);
        // The lower bound is applied last and wins: a half of 0.7 caps at 0.3, then lifts to 0.7.
        return Vector2.Max(half, Vector2.Min(Vector2.One - half, normalized));
    }

    public static float ValueToFraction(float value, float minimum, float maximum) =>
        minimum < maximum ? Math.Clamp((value - minimum) / (maximum - minimum), 0, 1) : 0;

    public static float FractionToValue(float fraction, float minimum, float maximum) => Math.Clamp(fraction, 0, 1) * (maximum - minimum) + minimum;

    public static bool IsEmpty(Rect safe) => safe.Width <= 0 || safe.Height <= 0;
}
