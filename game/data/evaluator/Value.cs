/*
 * Carries the operands and results of expressions as one struct tagged with a Kind. A C# value
 * enters through an implicit conversion or From, which put numbers, bools and characters into the
 * overlaid Number and other content into an object reference. Kind then decides which of the two
 * may be read. The conversion methods read the common numeric kinds straight from the struct and
 * send the rest through ToObject and Convert, with the invariant culture. A default Value is null,
 * because Null is the zero of ValueKind.
 */
using System.Collections;
using System.Globalization;
using System.Runtime.InteropServices;

namespace Hollowmere;

/// <summary>
/// A dynamically typed value of the expression language. Numbers live inside the struct,
/// so evaluating an expression over plain numbers allocates nothing.
/// </summary>
public readonly struct Value : IEquatable<Value>
{
    [StructLayout(LayoutKind.Explicit)]
    private struct Number
    {
        /// <summary>
        /// The three fields share the same bytes, so only the one that was written gives a
        /// meaningful number. Bool, Char and the whole kinds use Whole, Float and Double use Real,
        /// and Decimal uses Exact.
        /// </summary>
        [FieldOffset(0)] public long Whole;
        [FieldOffset(0)] public double Real;
        [FieldOffset(0)] public decimal Exact;
    }

    private static readonly CultureInfo culture = CultureInfo.InvariantCulture;

    private readonly Number _number;
    /// <summary>
    /// Stands outside Number because the runtime doesn't let a reference overlap plain data.
    /// </summary>
    private readonly object? _reference;

    public ValueKind Kind { get; }

    private Value(ValueKind kind, long whole)
    {
        Kind = kind;
        _number.Whole = whole;
    }

    private Value(ValueKind kind, double real)
    {
        Kind = kind;
        _number.Real = real;
    }

    private Value(decimal exact)
    {
        Kind = ValueKind.Decimal;
        _number.Exact = exact;
    }

    /// <summary>
    /// A null reference turns the kind into Null, so a null string becomes the null value and not a
    /// Text with nothing in it.
    /// </summary>
    private Value(ValueKind kind, object? reference)
    {
        Kind = reference is null ? ValueKind.Null : kind;
        _reference = reference;
    }

    public static implicit operator Value(bool value) => new(ValueKind.Bool, value ? 1L : 0L);
    public static implicit operator Value(int value) => new(ValueKind.Int, (long)value);
    public static implicit operator Value(long value) => new(ValueKind.Long, value);
    /// <summary>
    /// Widening to double loses nothing, and ToObject narrows it back to the same float.
    /// </summary>
    public static implicit operator Value(float value) => new(ValueKind.Float, (double)value);
    public static implicit operator Value(double value) => new(ValueKind.Double, value);
    public static implicit operator Value(decimal value) => new(value);
    public static implicit operator Value(char value) => new(ValueKind.Char, (long)value);
    public static implicit operator Value(string? value) => new(ValueKind.Text, value);
    public static implicit operator Value(DateTime value) => new(ValueKind.DateTime, (object)value);

    /// <summary>A sequence, such as the element-wise operators produce.</summary>
    public static implicit operator Value(Value[] elements) => new(ValueKind.Object, elements);

    /// <summary>Wraps any object under the kind that fits it.</summary>
    public static Value From(object? value) => value switch
    {
        null => default,
        Value wrapped => wrapped,
        bool flag => flag,
        int whole => whole,
        float real => real,
        double real => real,
        decimal exact => exact,
        string text => text,
        char character => character,
        DateTime time => time,
        long whole => whole,
        sbyte whole => new(ValueKind.SByte, (long)whole),
        byte whole => new(ValueKind.Byte, (long)whole),
        short whole => new(ValueKind.Short, (long)whole),
        ushort whole => new(ValueKind.UShort, (long)whole),
        uint whole => new(ValueKind.UInt, (long)whole),
        ulong whole => new(ValueKind.ULong, (long)whole),
        _ => new(ValueKind.Object, value),
    };

    /// <summary>
    /// Boxes the content as the exact C# type of its kind, not as the long or double that stores
    /// it. Code that matches on the type or unboxes it, such as Abs and Substring, depends on this.
    /// </summary>
    public object? ToObject() => Kind switch
    {
        ValueKind.Bool => _number.Whole != 0,
        ValueKind.SByte => (sbyte)_number.Whole,
        ValueKind.Byte => (byte)_number.Whole,
        ValueKind.Short => (short)_number.Whole,
        ValueKind.UShort => (ushort)_number.Whole,
        ValueKind.Int => (int)_number.Whole,
        ValueKind.UInt => (uint)_number.Whole,
        ValueKind.Long => _number.Whole,
        ValueKind.ULong => (ulong)_number.Whole,
        ValueKind.Float => (float)_number.Real,
        ValueKind.Double => _number.Real,
        ValueKind.Decimal => _number.Exact,
        ValueKind.Char => (char)_number.Whole,
        _ => _reference,
    };

    public bool IsNull => Kind == ValueKind.Null;

    /// <summary>
    /// The kind has to be checked first, because the bits of a whole number can look like NaN when
    /// read as Real: those of the long -1 do.
    /// </summary>
    public bool IsNaN => Kind.IsBinaryReal() && double.IsNaN(_number.Real);

    /// <summary>A text counts as the sequence of its characters.</summary>
    public bool IsSequence => _reference is IEnumerable;

    /// <summary>The elements of a sequence; none for anything else.</summary>
    public Value[] Elements() => _reference switch
    {
        Value[] elements => elements,
        IEnumerable elements => [.. elements.Cast<object?>().Select(From)],
        _ => [],
    };

    /// <summary>The bits of a whole number, sign-extended (for <c>ulong</c> reinterpreted).</summary>
    internal long Whole => _number.Whole;

    /// <summary>
    /// The range pattern stands for Bool to ULong and so depends on the order of ValueKind. A text
    /// goes to Convert, which takes "true" and "false" in any casing and throws FormatException for
    /// other words.
    /// </summary>
    public bool ToBoolean() => Kind switch
    {
        ValueKind.Null => false,
        ValueKind.Float or ValueKind.Double => _number.Real != 0,
        ValueKind.Decimal => _number.Exact != 0,
        <= ValueKind.ULong => _number.Whole != 0,
        _ => Convert.ToBoolean(ToObject(), culture),
    };

    /// <summary>Rounds half to even.</summary>
    public int ToInt() => Kind switch
    {
        ValueKind.Int or ValueKind.Bool => (int)_number.Whole,
        ValueKind.Float or ValueKind.Double => Convert.ToInt32(_number.Real),
        ValueKind.Decimal => Convert.ToInt32(_number.Exact),
        _ => Convert.ToInt32(ToObject(), culture),
    };

    public float ToFloat() => Kind switch
    {
        ValueKind.Float or ValueKind.Double => (float)_number.Real,
        ValueKind.Int or ValueKind.Bool => _number.Whole,
        ValueKind.Decimal => (float)_number.Exact,
        _ => Convert.ToSingle(ToObject(), culture),
    };

    /// <summary>
    /// Null reaches Convert as a null reference and gives 0, as it also does in ToInt, ToFloat and
    /// ToDecimal. A text is parsed with a point as the decimal separator and throws FormatException
    /// if it is no number.
    /// </summary>
    public double ToDouble() => Kind switch
    {
        ValueKind.Float or ValueKind.Double => _number.Real,
        ValueKind.Int or ValueKind.Bool => _number.Whole,
        ValueKind.Decimal => (double)_number.Exact,
        _ => Convert.ToDouble(ToObject(), culture),
    };

    /// <summary>Keeps 7 significant digits of a <c>float</c> and 15 of a <c>double</c>.</summary>
    public decimal ToDecimal() => Kind switch
    {
        ValueKind.Decimal => _number.Exact,
        ValueKind.Int or ValueKind.Bool => _number.Whole,
        ValueKind.Float => (decimal)(float)_number.Real,
        ValueKind.Double => (decimal)_number.Real,
        _ => Convert.ToDecimal(ToObject(), culture),
    };

    /// <summary>
    /// Null gives DateTime.MinValue, so a caller that wants null to stay null must check for it
    /// first. A text is parsed, and a number throws InvalidCastException.
    /// </summary>
    public DateTime ToDateTime() => Convert.ToDateTime(ToObject(), culture);

    /// <summary>The text form; null gives the empty text.</summary>
    public override string ToString() => _reference as string ?? Convert.ToString(ToObject(), culture) ?? "";

    /// <summary>
    /// Kinds without an arm of their own go through ChangeType, which throws OverflowException for
    /// a number that doesn't fit, such as 300 as a Byte. Null becomes 0 for Int but throws
    /// InvalidCastException for Long, because ChangeType can't make a value type out of null.
    /// </summary>
    internal Value ConvertTo(ValueKind kind) => kind == Kind ? this : kind switch
    {
        ValueKind.Bool => ToBoolean(),
        ValueKind.Int => ToInt(),
        ValueKind.Float => ToFloat(),
        ValueKind.Double => ToDouble(),
        ValueKind.Decimal => ToDecimal(),
        ValueKind.Text => ToString(),
        ValueKind.Object => throw new InvalidCastException($"A value of type '{Kind.Word()}' doesn't convert to an object."),
        _ => From(Convert.ChangeType(ToObject(), kind.Type(), culture)),
    };

    /// <summary>Equal in kind and value: the <c>int</c> 1 is not the <c>decimal</c> 1.</summary>
    public bool Equals(Value other) => Kind == other.Kind && Equals(ToObject(), other.ToObject());

    public override bool Equals(object? obj) => obj is Value other && Equals(other);

    /// <summary>
    /// Uses the same two parts as Equals, so equal values share a hash and can be grouped, as Mode
    /// does. A Value[] counts by reference here, not by its elements.
    /// </summary>
    public override int GetHashCode() => HashCode.Combine(Kind, ToObject());
}
