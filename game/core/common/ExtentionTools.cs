using System.Numerics;

namespace Hollowmere;

/// <summary>Small helpers that nearly everything uses. They take what is missing without complaint or with a log line.</summary>
public static partial class ExtentionTools
{
    private const float EPSILON = 1e-5f;

    public static bool EqualsTo(this float a, float b, float epsilon = EPSILON) => Math.Abs(a - b) < epsilon;

    public static bool EqualsOrMore(this float a, float b, float epsilon = EPSILON) => a.EqualsTo(b, epsilon) || a > b;

    public static bool EqualsTo(this Vector2 a, Vector2 b, float epsilon = EPSILON) =>
        a.X.EqualsTo(b.X, epsilon) && a.Y.EqualsTo(b.Y, epsilon);

    public static void TryInvoke(this NQCommons.VoidDelegate? callback) => callback?.Invoke();

    public static void TryInvoke(this Action? callback) => callback?.Invoke();

    public static void TryInvoke<T>(this Action<T>? callback, T obj) => callback?.Invoke(obj);
}
