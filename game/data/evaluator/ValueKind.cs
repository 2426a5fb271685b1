/*
 * Names the kinds of content a Value can have and answers questions about them for arithmetic,
 * conversion and messages. Several checks are ranges over the enum, so the order of its members is
 * part of the logic.
 */
namespace Hollowmere;

/// <summary>What a <see cref="Value"/> holds. The numeric kinds stand together, the whole ones first.</summary>
public enum ValueKind : byte
{
    /// <summary>
    /// Has to stay first: as the zero of the enum it makes a default Value null.
    /// </summary>
    Null,
    Bool,
    SByte,
    Byte,
    Short,
    UShort,
    Int,
    UInt,
    Long,
    ULong,
    Float,
    Double,
    Decimal,
    Char,
    Text,
    DateTime,
    Object,
}

public static class ValueKinds
{
    public static bool IsBinaryReal(this ValueKind kind) => kind is ValueKind.Float or ValueKind.Double;

    public static bool IsReal(this ValueKind kind) => kind is >= ValueKind.Float and <= ValueKind.Decimal;

    /// <summary>
    /// Bool and Char stand just outside this range, so neither counts as a number. A new numeric
    /// kind must go inside it.
    /// </summary>
    public static bool IsNumber(this ValueKind kind) => kind is >= ValueKind.SByte and <= ValueKind.Decimal;

    public static bool IsUnsigned(this ValueKind kind) =>
        kind is ValueKind.Byte or ValueKind.UShort or ValueKind.UInt or ValueKind.ULong;

    /// <summary>The word that messages use.</summary>
    public static string Word(this ValueKind kind) => kind.ToString().ToLowerInvariant();

    /// <summary>
    /// The target type that Value.ConvertTo hands to ChangeType. Null and Object both end up as
    /// object.
    /// </summary>
    internal static Type Type(this ValueKind kind) => kind switch
    {
        ValueKind.Bool => typeof(bool),
        ValueKind.SByte => typeof(sbyte),
        ValueKind.Byte => typeof(byte),
        ValueKind.Short => typeof(short),
        ValueKind.UShort => typeof(ushort),
        ValueKind.Int => typeof(int),
        ValueKind.UInt => typeof(uint),
        ValueKind.Long => typeof(long),
        ValueKind.ULong => typeof(ulong),
        ValueKind.Float => typeof(float),
        ValueKind.Double => typeof(double),
        ValueKind.Decimal => typeof(decimal),
        ValueKind.Char => typeof(char),
        ValueKind.Text => typeof(string),
        ValueKind.DateTime => typeof(DateTime),
        _ => typeof(object),
    };
}
