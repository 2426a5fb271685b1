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
        var is_reported = reader.unknown_fields++ < MAX_REPORTS;
        if (is_reported) Log.Warning($"Can't find a field to deserialize: {hash}");
        var value_type = SkipValue(reader);
        if (is_reported) Log.Error($"Couldn't find a field to deserialize, obj_type = {record_type}, field_type = {value_type}, hash_size = {known_fields}");
    }

    /// <summary>Returns the name of the type that the value would have had.</summary>
    private static string SkipValue(SaveReader reader)
    {
        var tag = reader.ReadTag();
        switch (tag)
        {
            case FieldType.NullValue:
                return "null";
            case FieldType.Bool_True or FieldType.Bool_False:
                return nameof(Boolean);
            case FieldType.Int32_0 or FieldType.Int32_1:
                return nameof(Int32);
            case FieldType.Single_0 or FieldType.Single_1:
                return nameof(Single);
            case FieldType.Vector2_00 or FieldType.Vector2_11:
                return nameof(FieldType.Vector2);
            case FieldType.Vector3_000 or FieldType.Vector3_111:
                return nameof(FieldType.Vector3);
            case FieldType.Quaternion_0001:
                return nameof(FieldType.Quaternion);
            case FieldType.String_Empty:
                return nameof(String);
            case FieldType.Byte:
                return SkipBytes(reader, 1, tag);
            case FieldType.Int32 or FieldType.Single:
                return SkipBytes(reader, 4, tag);
            case FieldType.Int64 or FieldType.Double or FieldType.Vector2:
                return SkipBytes(reader, 8, tag);
            case FieldType.Vector3:
                return SkipBytes(reader, 12, tag);
            case FieldType.Quaternion:
                return SkipBytes(reader, 16, tag);
            case FieldType.Char:
                reader.ReadChar();
                return nameof(Char);
            case FieldType.String:
                reader.ReadStringBody();
                return nameof(String);
            case FieldType.String_Indexed:
                reader.ReadIndexedString();
                return nameof(String);
            case FieldType.ByteArray:
                reader.Take(reader.ReadCount());
                return "Byte[]";
            case FieldType.GenericList or FieldType.Array:
                SkipElements(reader);
                return tag == FieldType.Array ? "Object[]" : "List`1";
            case FieldType.SmartSerialized:
                SkipRecord(reader);
                return "null";
            default:
                throw SaveReader.WrongTag(tag, typeof(object));
        }
    }

    private static string SkipBytes(SaveReader reader, int count, FieldType tag)
    {
        reader.Take(count);
        return tag.ToString();
    }

    private static void SkipElements(SaveReader reader)
    {
        reader.Enter();
        for (var count = reader.ReadCount(); count > 0; count--) SkipValue(reader);
        reader.Leave();
    }

    private static void SkipRecord(SaveReader reader)
    {
        reader.Enter();
        for (var count = reader.ReadFieldCount(); count > 0; count--) Skip(reader, reader.ReadInt32(), record_type: "null", known_fields: 0);
        reader.Leave();
    }
}
