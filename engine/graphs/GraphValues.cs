/*
 * Two halves of one rule: Fits judges by the port types alone, and Convert turns an actual value
 * into the type asked for.
 */
using System.Globalization;

namespace Hollowmere.Engine;

/// <summary>Lets values pass between ports of different types where everybody would expect it.</summary>
internal static class GraphValues
{
    /// <summary>
    /// Casts pass in both directions, so true is no promise for each value: an object port fits an
    /// int one, yet may deliver "abc", on which Convert throws. Text goes one way, from int to
    /// string but not back.
    /// </summary>
    public static bool Fits(Type from, Type to) =>
        to.IsAssignableFrom(from) || from.IsAssignableFrom(to)
        || to == typeof(Node) && typeof(Behaviour).IsAssignableFrom(from)
        || typeof(Behaviour).IsAssignableFrom(to) && from == typeof(Node)
        || to == typeof(string) && IsPlain(from)
        || IsNumber(from) && IsNumber(to);

    /// <summary>
    /// The first arm that matches wins. A node without a fitting behaviour gives null, and
    /// fractions round to the even neighbour: 2.5 becomes the int 2, 3.5 becomes 4.
    /// </summary>
    public static object? Convert(object? value, Type to) => value switch
    {
        null => to.IsValueType ? Activator.CreateInstance(to) : null,
        _ when to.IsInstanceOfType(value) => value,
        Behaviour behaviour when to == typeof(Node) => behaviour.Node,
        Node node => node.Behaviours.FirstOrDefault(to.IsInstanceOfType),
        _ => System.Convert.ChangeType(value, to, CultureInfo.InvariantCulture),
    };

    private static bool IsPlain(Type type) => type.IsPrimitive || type.IsEnum;
    private static bool IsNumber(Type type) => type == typeof(int) || type == typeof(float) || type == typeof(long) || type == typeof(double);
}
