using System.Numerics;

namespace Hollowmere.Engine;

/// <summary>The light that is everywhere, and the shadows that it throws.</summary>
public static class Daylight
{
    /// <summary>What everything's colour is multiplied by.</summary>
    public static Color Ambient { get; set; } = Color.White;

    /// <summary>The same at the picture's left edge, where the last or first light of the day comes from.</summary>
    public static Color Afterglow { get; set; } = Color.White;

    /// <summary>How brightly lamps shine against the day: 1 at night.</summary>
    public static float Lamps { get; set; } = 1;

    /// <summary>What is left of a lamp's light: nothing at noon.</summary>
    public static float SeenOfLamps => MathF.Max(Lamps - 0.2f, 0) / 0.8f;

    /// <summary>How far the shadow of a thing one unit high reaches, to the right and up the screen.</summary>
    public static Vector2 ShadowSlant { get; set; } = new(0.5f, 0.2f);

    /// <summary>What remains of the colour where a shadow falls.</summary>
    public static Color ShadowColor { get; set; } = new(0.62f, 0.70f, 0.84f);

    /// <summary>Where nobody moves the shadows of lamps, they follow at once.</summary>
    public static IMoveLampShadows? LampShadows { get; set; }

    /// <summary>How dark the shadows of passing clouds are; 0 where there is no sky, or nothing but clouds.</summary>
    public static float Clouds { get; set; }
}
