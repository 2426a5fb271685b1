using System.Numerics;
using Hollowmere;
using Hollowmere.Engine;

namespace Kestrune.Port;

/// <summary>The shadows of the day follow the hours softly. After a night's sleep or behind a door they are there at once.</summary>
public static class AndroidSunShadowMotion
{
    private const float ResponseSeconds = 0.25f, SnapDegrees = 4, FullTurn = 360;

    private static int lastFrame = -1;
    private static float lastTarget;
    private static EnvironmentPreset? lastPreset;
    private static Vector2 slant;
    private static Color color;

    /// <summary>Once a frame, after the hours have set the daylight. True when time or place has jumped.</summary>
    public static bool Follow()
    {
        float target = TimeOfDay.GetTimeK() * FullTurn;
        bool jumps = lastFrame != Time.Frame - 1 || !ReferenceEquals(lastPreset, EnvironmentEngine.cur_preset)
            || MathF.Abs(MathF.IEEERemainder(target - lastTarget, FullTurn)) > SnapDegrees;
        (lastFrame, lastTarget, lastPreset) = (Time.Frame, target, EnvironmentEngine.cur_preset);
        float blend = jumps ? 1 : AndroidLampShadowMotion.Blend(Time.UnscaledDelta, ResponseSeconds);
        Daylight.ShadowSlant = slant = Vector2.Lerp(slant, Daylight.ShadowSlant, blend);
        Daylight.ShadowColor = color = Color.Lerp(color, Daylight.ShadowColor, blend);
        return jumps;
    }
}
