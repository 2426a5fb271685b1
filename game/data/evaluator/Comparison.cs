namespace Hollowmere;

/// <summary>Ordering of values of different kinds.</summary>
public static class Comparison
{
    /// <summary>The kinds that win over others in a comparison, strongest first.</summary>
    private static readonly ValueKind[] CommonTypes =
    [
        ValueKind.Long, ValueKind.Double, ValueKind.Bool, ValueKind.DateTime, ValueKind.Text, ValueKind.Decimal,
    ];

    public static ValueKind GetMostPreciseType(ValueKind x, ValueKind y)
    {
        if (x == y)
            return x;
        foreach (var kind in CommonTypes)
        {
            if (kind == x || kind == y)
                return kind;
        }
        return x;
    }

    /// <summary>Negative, 0 or positive; null on either side is an error.</summary>
    public static int CompareUsingMostPreciseType(Value a, Value b)
    {
        if (a.IsNull || b.IsNull)
            throw new NullReferenceException("A null can't be compared.");
        var kind = GetMostPreciseType(a.Kind, b.Kind);
        return CompareSameKind(a.ConvertTo(kind), b.ConvertTo(kind));
    }

    internal static int CompareSameKind(Value a, Value b) => a.Kind switch
    {
        ValueKind.ULong => ((ulong)a.Whole).CompareTo((ulong)b.Whole),
        ValueKind.Float or ValueKind.Double => a.ToDouble().CompareTo(b.ToDouble()),
        ValueKind.Decimal => a.ToDecimal().CompareTo(b.ToDecimal()),
        ValueKind.Text => CompareTexts(a.ToString(), b.ToString()),
        ValueKind.DateTime or ValueKind.Object => Comparer<object?>.Default.Compare(a.ToObject(), b.ToObject()),
        _ => a.Whole.CompareTo(b.Whole),
    };

    /// <summary>As in a dictionary, and the same on every machine: by the letters, and then small before capital.</summary>
    private static int CompareTexts(string a, string b) =>
        string.Compare(a, b, StringComparison.OrdinalIgnoreCase) is not 0 and var order ? order : string.CompareOrdinal(b, a);
}
