/*
 * Turns strings, numbers, vectors and booleans into tags and bytes and back. StringCodec picks a
 * form by length, BooleanCodec needs nothing but a tag, and NumberCodec compares a value with a
 * few usual ones before it stores the bytes. NumberCodecs.all holds a ready codec for each type
 * listed there, and UnsupportedCodec serves types without a tag. A Read accepts only tags of its
 * own type and converts nothing: a stored Int64 doesn't fit an int field.
 */
using System.Numerics;
using Hollowmere.Engine;
using FieldType = Hollowmere.SmartSerializer.FieldType;

namespace Hollowmere;

internal sealed class StringCodec : ValueCodec<string>
{
    public override void Write(SaveWriter writer, in string? value)
    {
        switch (value?.Length)
        {
            case null:
                writer.WriteTag(FieldType.NullValue);
                break;
            case 0:
                writer.WriteTag(FieldType.String_Empty);
                break;
            case <= SmartSerializer.MAX_POOLED_LENGTH:
                writer.WriteTag(FieldType.String_Indexed);
                // Only a number goes here; the text itself is stored when WriteStringTable runs.
                writer.WriteInt32(writer.IndexOf(value));
                break;
            default:
                writer.WriteTag(FieldType.String);
                // Long text stands in place and, unlike the table, isn't scrambled.
                writer.WriteStringBody(value);
                break;
        }
    }

    protected override string? Read(SaveReader reader, FieldType tag) => tag switch
    {
        FieldType.String_Indexed => reader.ReadIndexedString(),
        FieldType.String_Empty => "",
        FieldType.String => reader.ReadStringBody(),
        _ => throw SaveReader.WrongTag(tag, typeof(string)),
    };
}

/// <summary>A number or a few of them: the usual values are a tag alone, the others stand behind theirs.</summary>
internal sealed class NumberCodec<T>(FieldType number, Action<SaveWriter, T> write, Func<SaveReader, T> read, params (FieldType Tag, T Value)[] usual)
    : ValueCodec<T> where T : struct, IEquatable<T>
{
    /// <summary>
    /// The usual values are tried first. For int, 1 becomes the tag Int32_1 alone, one byte; 2
    /// matches none of them and becomes Int32 with four bytes behind it, five in all.
    /// </summary>
    public override void Write(SaveWriter writer, in T value)
    {
        foreach (var (tag, known) in usual)
        {
            if (!value.Equals(known)) continue;
            writer.WriteTag(tag);
            return;
        }
        writer.WriteTag(number);
        write(writer, value);
    }

    protected override T Read(SaveReader reader, FieldType tag)
    {
        if (tag == number) return read(reader);
        // A usual tag has no bytes behind it, so its value comes from this list and the reader
        // stays where it is.
        foreach (var (known, value) in usual)
        {
            if (tag == known) return value;
        }
        throw SaveReader.WrongTag(tag, typeof(T));
    }
}

internal sealed class BooleanCodec : ValueCodec<bool>
{
    public override void Write(SaveWriter writer, in bool value) => writer.WriteTag(value ? FieldType.Bool_True : FieldType.Bool_False);

    protected override bool Read(SaveReader reader, FieldType tag) => tag switch
    {
        FieldType.Bool_True => true,
        FieldType.Bool_False => false,
        _ => throw SaveReader.WrongTag(tag, typeof(bool)),
    };
}

internal static class NumberCodecs
{
    /// <summary>
    /// The type in brackets has to be the T of its codec. The write and the read of an entry must
    /// take the same components in the same order, since the save doesn't name them: X comes before
    /// Y. A char goes through WriteText and so takes one to three bytes, and half a surrogate pair
    /// throws. The codecs keep nothing between calls, so one of each is enough.
    /// </summary>
    public static readonly Dictionary<Type, ValueCodec> all = new()
    {
        [typeof(int)] = new NumberCodec<int>(FieldType.Int32, static (to, v) => to.WriteInt32(v), static from => from.ReadInt32(),
            (FieldType.Int32_0, 0), (FieldType.Int32_1, 1)),
        [typeof(long)] = new NumberCodec<long>(FieldType.Int64, static (to, v) => to.WriteInt64(v), static from => from.ReadInt64()),
        [typeof(float)] = new NumberCodec<float>(FieldType.Single, static (to, v) => to.WriteSingle(v), static from => from.ReadSingle(),
            (FieldType.Single_0, 0), (FieldType.Single_1, 1)),
        [typeof(double)] = new NumberCodec<double>(FieldType.Double, static (to, v) => to.WriteDouble(v), static from => from.ReadDouble()),
        [typeof(byte)] = new NumberCodec<byte>(FieldType.Byte, static (to, v) => to.WriteByte(v), static from => from.ReadByte()),
        [typeof(char)] = new NumberCodec<char>(FieldType.Char, static (to, v) => to.WriteText([v]), static from => from.ReadChar()),
        [typeof(Vector2)] = new NumberCodec<Vector2>(FieldType.Vector2, static (to, v) => Write(to, v.X, v.Y),
            static from => new(from.ReadSingle(), from.ReadSingle()),
            (FieldType.Vector2_00, Vector2.Zero), (FieldType.Vector2_11, Vector2.One)),
        [typeof(Vector3)] = new NumberCodec<Vector3>(FieldType.Vector3, static (to, v) => Write(to, v.X, v.Y, v.Z),
            static from => new(from.ReadSingle(), from.ReadSingle(), from.ReadSingle()),
            (FieldType.Vector3_000, Vector3.Zero), (FieldType.Vector3_111, Vector3.One)),
        [typeof(Quaternion)] = new NumberCodec<Quaternion>(FieldType.Quaternion, static (to, v) => Write(to, v.X, v.Y, v.Z, v.W),
            static from => new(from.ReadSingle(), from.ReadSingle(), from.ReadSingle(), from.ReadSingle()),
            (FieldType.Quaternion_0001, Quaternion.Identity)),
    };

    /// <summary>
    /// Writes bare components without a count; the tag in front tells the reader how many follow. A
    /// Vector3 that isn't a usual value thus takes 13 bytes, tag included.
    /// </summary>
    private static void Write(SaveWriter writer, params ReadOnlySpan<float> numbers)
    {
        foreach (var number in numbers) writer.WriteSingle(number);
    }
}

/// <summary>Small and unsigned integers have no tag. Such a field is reported and stays at its default.</summary>
internal sealed class UnsupportedCodec<T> : ValueCodec<T>
{
    public override void Write(SaveWriter writer, in T? value)
    {
        Log.Error($"Unsupported serialization type: {typeof(T).Name}");
        // Something has to stand here all the same: RecordCodec has already written the field's
        // hash, and without a tag behind it the reader would take the next field's bytes for this
        // value.
        writer.WriteTag(FieldType.NullValue);
    }

    /// <summary>
    /// No tag is right for such a type, so whatever gets here throws.
    /// </summary>
    protected override T Read(SaveReader reader, FieldType tag) => throw SaveReader.WrongTag(tag, typeof(T));
}
