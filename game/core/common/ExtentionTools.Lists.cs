/*
 * Picks from and cleans up lists; picking accepts a missing or empty list and yields the default
 * value.
 */
using Hollowmere.Engine;

namespace Hollowmere;

public static partial class ExtentionTools
{
    public static T? LastElement<T>(this List<T>? list) => list is { Count: > 0 } ? list[^1] : default;

    public static T? RandomElement<T>(this List<T>? list, bool remove_element = false)
    {
        if (list is not { Count: > 0 }) return default;
        // The index must stay below Count, so Count itself has to be excluded.
        var index = Chance.Range(0, list.Count);
        var element = list[index];
        if (remove_element) list.RemoveAt(index);
        return element;
    }

    /// <summary>
    /// The pattern ignores overloaded equality, so a destroyed engine object stays in.
    /// </summary>
    public static void RemoveNulls<T>(this List<T> list) => list.RemoveAll(element => element is null);

    /// <summary>Also takes out what is destroyed.</summary>
    public static void RemoveVantorNulls<T>(this List<T> list) where T : EngineObject? =>
        list.RemoveAll(element => element == null);
}
