namespace Hollowmere;

/// <summary>Small helpers that nearly everything uses.</summary>
public static partial class ExtentionTools
{
    private const float EPSILON = 1e-5f;

    public static bool EqualsTo(this float a, float b, float epsilon = EPSILON) => Math.Abs(a - b) < epsilon;

    public static bool EqualsOrMore(this float a, float b, float epsilon = EPSILON) => a.EqualsTo(b, epsilon) || a > b;
}
