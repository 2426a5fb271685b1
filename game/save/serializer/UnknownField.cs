/*
 * Moves the reader past one value whose field hash matched nothing, so that the next field starts
 * at the right byte. The hash must already be read and the value's tag must come next. The tag
 * decides how far to go; lists and records come back into the same code for what they hold. The
 * count of reports lies on the reader, so nested fields share it.
 */
using Hollowmere.Engine;
using FieldType = Hollowmere.SmartSerializer.FieldType;

namespace Hollowmere;

/// <summary>Reads over a field that its record no longer has, and tells the log about it.</summary>
internal static class UnknownField
{
    /// <summary>A damaged save can hold millions of unknown fields; the log needs no more than these.</summary>
    private const int MAX_REPORTS = 1000;

    public static void Skip(SaveReader reader, int hash, string record_type, int known_fields)
    {
        // Counts before the value is skipped, so an outer field comes ahead of those inside it. A
        // count of 999 is still logged, 1000 is not, and both messages below follow this one
        // answer.
        var is_reported = reader.unknown_fields++ < MAX_REPORTS;
        if (is_reported) Log.Warning($"Can't find a field to deserialize: {hash}");
        var value_type = SkipValue(reader);
        if (is_reported) Log.Error($"Couldn't find a field to deserialize, obj_type = {record_type}, field_type = {value_type}, hash_size = {known_fields}");
    }

    /// <summary>Returns the name of the type that the value would have had.</summary>
    private static string SkipValue(SaveReader reader)
    {
        var tag = reader.ReadTag();
        // Tags such as Int32_0 are the whole value, so no bytes follow them. An unknown tag must
        // throw: its length cannot be told, and reading on would take data for tags.
        return tag switch
        {
            FieldType.NullValue => "null",
            FieldType.Bool_True or FieldType.Bool_False => nameof(Boolean),
            FieldType.Int32_0 or FieldType.Int32_1 => nameof(Int32),
            FieldType.Single_0 or FieldType.Single_1 => nameof(Single),
            FieldType.Vector2_00 or FieldType.Vector2_11 => nameof(FieldType.Vector2),
            FieldType.Vector3_000 or FieldType.Vector3_111 => nameof(FieldType.Vector3),
            FieldType.Quaternion_0001 => nameof(FieldType.Quaternion),
            FieldType.String_Empty => nameof(String),
            FieldType.Byte => SkipBytes(reader, 1, tag),
            FieldType.Int32 or FieldType.Single => SkipBytes(reader, 4, tag),
            FieldType.Int64 or FieldType.Double or FieldType.Vector2 => SkipBytes(reader, 8, tag),
            FieldType.Vector3 => SkipBytes(reader, 12, tag),
            FieldType.Quaternion => SkipBytes(reader, 16, tag),
            FieldType.Char => After(reader.ReadChar(), nameof(Char)),
            FieldType.String => After(reader.ReadStringBody(), nameof(String)),
            FieldType.String_Indexed => After(reader.ReadIndexedString(), nameof(String)),
            FieldType.ByteArray => After(reader.Take(reader.ReadCount()).Length, "Byte[]"),
            FieldType.GenericList or FieldType.Array => SkipElements(reader, tag),
            FieldType.SmartSerialized => SkipRecord(reader),
            _ => throw SaveReader.WrongTag(tag, typeof(object)),
        };
    }

    /// <summary>
    /// The argument is evaluated before the call, so the reader has already moved on; only the
    /// value is dropped.
    /// </summary>
    private static string After(object? _, string type) => type;

    private static string SkipBytes(SaveReader reader, int count, FieldType tag)
    {
        reader.Take(count);
        return tag.ToString();
    }

    private static string SkipElements(SaveReader reader, FieldType tag)
    {
        reader.Enter();
        // Elements carry their own tags and may differ in length, so they are walked one by one.
        for (var count = reader.ReadCount(); count > 0; count--) SkipValue(reader);
        reader.Leave();
        return tag == FieldType.Array ? "Object[]" : "List`1";
    }

    private static string SkipRecord(SaveReader reader)
    {
        reader.Enter();
        // The hash is read as an argument, before Skip reads the tag behind it. The inner record's
        // type is not known here, hence the placeholders.
        for (var count = reader.ReadFieldCount(); count > 0; count--) Skip(reader, reader.ReadInt32(), record_type: "null", known_fields: 0);
        reader.Leave();
        return "null";
    }
}
