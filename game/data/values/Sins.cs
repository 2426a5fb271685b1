namespace Hollowmere;

/// <summary>The player's seven sins.</summary>
public static partial class Sins
{
    /// <summary>The player's parameters that hold them, by <see cref="SinType"/>.</summary>
    public static readonly string[] SIN_NAMES = ["_greed", "_sloth", "_wrath", "_envy", "_glut", "_lust", "_pride"];

    public enum SinType
    {
        Greed = 0,
        Sloth = 1,
        Wrath = 2,
        Envy = 3,
        Gluttony = 4,
        Lust = 5,
        Pride = 6,
    }
}
