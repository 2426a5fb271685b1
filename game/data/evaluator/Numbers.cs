/*
 * Does the language's arithmetic on values whose kinds are known only at run time. The operators
 * go through Apply, which deals with nulls, texts and NaN, lets ResultKind pick the kind to
 * compute in, and calls the Compute overload that fits: long, ulong or the generic one for real
 * numbers. Max and Min go through Choose instead, which works in the kind of the first operand. A
 * null result means that there is no answer, while pairs of kinds that an operator rejects throw
 * InvalidOperationException.
 */
using System.Numerics;
using System.Globalization;

namespace Hollowmere;

/// <summary>Arithmetic across the numeric kinds of <see cref="Value"/>.</summary>
public static class Numbers
{
    /// <summary>
    /// The order matters: Inapplicable uses a member's number as an index into its string of
    /// operator signs.
    /// </summary>
    private enum Operation
    {
        Add,
        Subtract,
        Multiply,
        Divide,
        Modulus,
    }

    public static Value Add(Value a, Value b) => Apply(Operation.Add, a, b);

    public static Value Subtract(Value a, Value b) => Apply(Operation.Subtract, a, b);

    public static Value Multiply(Value a, Value b) => Apply(Operation.Multiply, a, b);

    public static Value Divide(Value a, Value b) => Apply(Operation.Divide, a, b);

    public static Value Modulus(Value a, Value b) => Apply(Operation.Modulus, a, b);

    /// <summary>The larger one, in the kind of <paramref name="a"/>.</summary>
    public static Value Max(Value a, Value b) => Choose(a, b, 1);

    /// <summary>The smaller one, in the kind of <paramref name="a"/>.</summary>
    public static Value Min(Value a, Value b) => Choose(a, b, -1);

    /// <summary>Reads a text or a character as a <c>decimal</c>; leaves other values alone.</summary>
    public static Value ConvertIfString(Value value) => value.Kind is ValueKind.Text or ValueKind.Char
        ? decimal.Parse(value.ToString(), NumberStyles.Number, CultureInfo.InvariantCulture)
        : value;

    /// <summary>
    /// A wantedOrder of 1 picks the larger value and -1 the smaller, because it flips the sign of
    /// the comparison. A tie keeps a.
    /// </summary>
    private static Value Choose(Value a, Value b, int wantedOrder)
    {
        a = ConvertIfString(a);
        b = ConvertIfString(b);
        if (a.IsNull || b.IsNull || !a.Kind.IsNumber())
            return default;
        // The conversion can round b before the comparison: for the int 2 and the double 2.5, b
        // becomes 2 and a wins the tie. A number too large for the kind of a throws
        // OverflowException.
        b = b.ConvertTo(a.Kind);
        if (a.IsNaN || b.IsNaN)
            return a.IsNaN ? a : b;
        return Comparison.CompareSameKind(a, b) * wantedOrder >= 0 ? a : b;
    }

    private static Value Apply(Operation operation, Value a, Value b)
    {
        // Two ints skip all the checks below. The result is computed in long and cut to 32 bits,
        // so 2147483647 + 1 gives -2147483648.
        if (a.Kind == ValueKind.Int && b.Kind == ValueKind.Int)
            return (int)Compute(operation, a.Whole, b.Whole);
        if (a.IsNull || b.IsNull)
            return default;
        a = ConvertIfString(a);
        b = ConvertIfString(b);
        // A double NaN is returned before a kind is chosen, because beside a decimal it would have
        // to be converted to one, and that throws.
        if (a.Kind == ValueKind.Double && a.IsNaN)
            return a;
        if (b.Kind == ValueKind.Double && b.IsNaN)
            return b;

        return ResultKind(operation, a.Kind, b.Kind) switch
        {
            ValueKind.Int => (int)Compute(operation, a.Whole, b.Whole),
            ValueKind.UInt => Value.From((uint)Compute(operation, a.Whole, b.Whole)),
            ValueKind.Long => Compute(operation, a.Whole, b.Whole),
            ValueKind.ULong => Value.From(Compute(operation, (ulong)a.Whole, (ulong)b.Whole)),
            ValueKind.Float => (float)Compute(operation, a.ToDouble(), b.ToDouble()),
            ValueKind.Double => Compute(operation, a.ToDouble(), b.ToDouble()),
            ValueKind.Decimal => Compute(operation, a.ToDecimal(), b.ToDecimal()),
            _ => default,
        };
    }

    /// <summary>The kind to compute in, or <see cref="ValueKind.Null"/> when there is no result.</summary>
    private static ValueKind ResultKind(Operation operation, ValueKind a, ValueKind b)
    {
        // A bool on the left throws for + and - but gives null for the other operators. On the
        // right of a number it throws for every operator.
        if (a == ValueKind.Bool && (b == ValueKind.Bool || b.IsNumber()))
            return operation is Operation.Add or Operation.Subtract ? throw Inapplicable(operation, a, b) : ValueKind.Null;
        if (a.IsNumber() && b == ValueKind.Bool)
            throw Inapplicable(operation, a, b);
        if (!a.IsNumber() || !b.IsNumber())
            return ValueKind.Null;

        if (a == ValueKind.Decimal || b == ValueKind.Decimal)
            return DecimalResultKind(operation, a, b);
        if (a == ValueKind.Double || b == ValueKind.Double)
            return ValueKind.Double;
        if (a == ValueKind.Float || b == ValueKind.Float)
            return ValueKind.Float;
        return WholeResultKind(operation, a, b);
    }

    /// <summary>
    /// The side matters: a double minus a decimal is computed in double, but a decimal minus a
    /// double in decimal. A sum is decimal either way round.
    /// </summary>
    private static ValueKind DecimalResultKind(Operation operation, ValueKind a, ValueKind b)
    {
        if (operation == Operation.Modulus && (a.IsBinaryReal() || b.IsBinaryReal()))
            throw Inapplicable(operation, a, b);
        return a.IsBinaryReal() && operation != Operation.Add ? ValueKind.Double : ValueKind.Decimal;
    }

    /// <summary>
    /// A ulong pairs only with unsigned kinds, as no whole kind here holds both its range and
    /// negative numbers. A uint beside a signed kind moves up to long, so the int 1 minus the uint
    /// 2 is -1. Two bytes are computed in int, so 200 + 100 is 300.
    /// </summary>
    private static ValueKind WholeResultKind(Operation operation, ValueKind a, ValueKind b)
    {
        var bothUnsigned = a.IsUnsigned() && b.IsUnsigned();
        if (a == ValueKind.ULong || b == ValueKind.ULong)
            return bothUnsigned ? ValueKind.ULong : throw Inapplicable(operation, a, b);
        if (a == ValueKind.Long || b == ValueKind.Long)
            return ValueKind.Long;
        if (a == ValueKind.UInt || b == ValueKind.UInt)
            return bothUnsigned ? ValueKind.UInt : ValueKind.Long;
        return ValueKind.Int;
    }

    // Whole numbers wrap around, and dividing them by zero is no error. The narrower kinds are cut from this result.
    private static long Compute(Operation operation, long a, long b) => unchecked(operation switch
    {
        Operation.Add => a + b,
        Operation.Subtract => a - b,
        Operation.Multiply => a * b,
        Operation.Divide => b == 0 ? 0 : b == -1 ? -a : a / b,
        _ => b == 0 ? a : b == -1 ? 0 : a % b,
    });

    /// <summary>
    /// Needed because values from 2^63 upwards would count as negative in the long overload, which
    /// would spoil division and remainder.
    /// </summary>
    private static ulong Compute(Operation operation, ulong a, ulong b) => unchecked(operation switch
    {
        Operation.Add => a + b,
        Operation.Subtract => a - b,
        Operation.Multiply => a * b,
        Operation.Divide => b == 0 ? 0 : a / b,
        _ => b == 0 ? a : a % b,
    });

    // Also serves float: a single rounding of the double result gives the same number.
    private static T Compute<T>(Operation operation, T a, T b) where T : IFloatingPoint<T> => operation switch
    {
        // Dividing by zero gives infinity or NaN for a double, but throws DivideByZeroException
        // for a decimal.
        Operation.Add => a + b,
        Operation.Subtract => a - b,
        Operation.Multiply => a * b,
        Operation.Divide => a / b,
        _ => a % b,
    };

    private static InvalidOperationException Inapplicable(Operation operation, ValueKind a, ValueKind b) =>
        new($"Operator '{"+-*/%"[(int)operation]}' can't be applied to operands of types '{a.Word()}' and '{b.Word()}'");
}
