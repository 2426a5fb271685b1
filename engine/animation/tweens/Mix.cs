/*
 * Keeps one blend function per type in a shared table; Mix<T> casts its entry once and holds it,
 * so later tween steps skip the lookup.
 */
using System.Numerics;

namespace Hollowmere.Engine;

/// <summary>How values of a type lie between two others.</summary>
internal static class Mix<T>
{
    /// <summary>
    /// For an unregistered type the throw happens in this static initializer, so callers get a
    /// TypeInitializationException around it.
    /// </summary>
    public static readonly Func<T, T, float, T> Between = (Func<T, T, float, T>)Mix.Of(typeof(T));
}

internal static class Mix
{
    private static readonly Dictionary<Type, Delegate> Known = [];

    static Mix()
    {
        Add<float>((a, b, t) => a + (b - a) * t);
        Add<double>((a, b, t) => a + (b - a) * t);
        // Halves round to the even number: from 0 to 5 at 0.5 gives 2, not 3.
        Add<int>((a, b, t) => (int)MathF.Round(a + (b - a) * t));
        Add<Vector2>(Vector2.Lerp);
        Add<Vector3>(Vector3.Lerp);
        Add<Vector4>(Vector4.Lerp);
        Add<Color>(Color.Lerp);
        Add<Rect>((a, b, t) => Rect.Between(Vector2.Lerp(a.Min, b.Min, t), Vector2.Lerp(a.Max, b.Max, t)));
    }

    public static Delegate Of(Type type) =>
        Known.GetValueOrDefault(type) ?? throw new NotSupportedException($"A tween cannot mix two values of {type.Name}.");

    private static void Add<T>(Func<T, T, float, T> between) => Known[typeof(T)] = between;
}
