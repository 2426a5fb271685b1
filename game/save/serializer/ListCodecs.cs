/*
 * Stores lists, arrays and byte arrays as a tag, a count and then the elements. ListCodec and
 * ArrayCodec pass each element to the codec of its type, while ByteArrayCodec copies raw bytes.
 * Enter and Leave surround the elements in writing and reading, so nested collections count
 * towards the same depth limit as records. Reading bounds the count by the rest of the save before
 * it makes room.
 */
using System.Runtime.InteropServices;
using FieldType = Hollowmere.SmartSerializer.FieldType;

namespace Hollowmere;

internal sealed class ListCodec<T> : ValueCodec<List<T?>>
{
    private readonly ValueCodec<T> _element = For<T>();

    public override void Write(SaveWriter writer, in List<T?>? value)
    {
        if (value == null)
        {
            writer.WriteTag(FieldType.NullValue);
            return;
        }
        writer.WriteTag(FieldType.GenericList);
        writer.WriteInt32(value.Count);
        writer.Enter();
        // The span gives each element by reference, so large value types aren't copied, and a hook
        // that changes one changes it in the list. Nothing may add to the list or remove from it
        // meanwhile.
        foreach (ref readonly var element in CollectionsMarshal.AsSpan(value)) _element.Write(writer, element);
        writer.Leave();
    }

    protected override List<T?> Read(SaveReader reader, FieldType tag)
    {
        if (tag != FieldType.GenericList) throw SaveReader.WrongTag(tag, typeof(List<T>));
        var count = reader.ReadCount();
        var list = new List<T?>();
        reader.Enter();
        while (list.Count < count)
        {
            // Room is made here and not by Add, so that each enlargement passes through Allow
            // first.
            if (list.Count == list.Capacity) Grow(reader, list, count);
            list.Add(_element.Read(reader));
        }
        reader.Leave();
        return list;
    }

    /// <summary>The list grows with what really comes, since a damaged count may promise far more.</summary>
    private static void Grow(SaveReader reader, List<T?> list, int count)
    {
        // Doubles from 16 and stops at the count: 100 elements take capacities of 16, 32, 64 and
        // 100, while 5 take 5 at once.
        var capacity = Math.Min(count, Math.Max(16, list.Capacity * 2));
        reader.Allow((long)capacity * size);
        list.Capacity = capacity;
    }
}

internal sealed class ArrayCodec<T> : ValueCodec<T?[]>
{
    private readonly ValueCodec<T> _element = For<T>();

    public override void Write(SaveWriter writer, in T?[]? value)
    {
        if (value == null)
        {
            writer.WriteTag(FieldType.NullValue);
            return;
        }
        writer.WriteTag(FieldType.Array);
        writer.WriteInt32(value.Length);
        writer.Enter();
        foreach (var element in value) _element.Write(writer, element);
        writer.Leave();
    }

    protected override T?[] Read(SaveReader reader, FieldType tag)
    {
        if (tag != FieldType.Array) throw SaveReader.WrongTag(tag, typeof(T[]));
        var length = reader.ReadCount();
        // An array needs its full length at once, so all of it is checked beforehand. The cast
        // keeps the product from overflowing an int.
        reader.Allow((long)length * size);
        var array = new T?[length];
        reader.Enter();
        for (var i = 0; i < length; i++) array[i] = _element.Read(reader);
        reader.Leave();
        return array;
    }
}

internal sealed class ByteArrayCodec : ValueCodec<byte[]>
{
    public override void Write(SaveWriter writer, in byte[]? value)
    {
        if (value == null)
        {
            writer.WriteTag(FieldType.NullValue);
            return;
        }
        writer.WriteTag(FieldType.ByteArray);
        writer.WriteInt32(value.Length);
        writer.WriteBytes(value);
    }

    /// <summary>
    /// ToArray gives the field bytes of its own instead of a view into the save's.
    /// </summary>
    protected override byte[] Read(SaveReader reader, FieldType tag) =>
        tag == FieldType.ByteArray ? reader.Take(reader.ReadCount()).ToArray() : throw SaveReader.WrongTag(tag, typeof(byte[]));
}
