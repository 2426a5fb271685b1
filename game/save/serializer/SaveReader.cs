using System.Buffers;
using System.Collections;
using System.Buffers.Binary;
using System.Text;
using FieldType = Hollowmere.SmartSerializer.FieldType;

namespace Hollowmere;

/// <summary>
/// The bytes of one save while they are read. A save may come from a stranger or a broken disk, so every count,
/// length and depth is checked here, and so is the memory that the records take: damage ends in an
/// <see cref="InvalidDataException"/>.
/// </summary>
internal sealed class SaveReader(byte[] bytes)
{
    private const long FREE_MEMORY = 64 << 20;
    private const int MEMORY_PER_BYTE = 16;

    private readonly long _memory_limit = GC.GetAllocatedBytesForCurrentThread() + FREE_MEMORY + (MEMORY_PER_BYTE * (long)bytes.Length);
    private string[] _strings = [];
    private int _position;
    private int _depth;

    /// <summary>Name of the field being read, for messages.</summary>
    public string field_name = "";

    /// <summary>Behind the string table, the last thing in a save.</summary>
    public int end { get; private set; }

    /// <summary>How many fields the records did not know.</summary>
    public int unknown_fields;

    public FieldType ReadTag() => (FieldType)ReadByte();
    public byte ReadByte() => Take(1)[0];
    public int ReadInt32() => BinaryPrimitives.ReadInt32LittleEndian(Take(4));
    public long ReadInt64() => BinaryPrimitives.ReadInt64LittleEndian(Take(8));
    public float ReadSingle() => BinaryPrimitives.ReadSingleLittleEndian(Take(4));
    public double ReadDouble() => BinaryPrimitives.ReadDoubleLittleEndian(Take(8));

    public ReadOnlySpan<byte> Take(int count)
    {
        if (count > bytes.Length - _position) throw new InvalidDataException("The save ends early");
        var taken = bytes.AsSpan(_position, count);
        _position += count;
        return taken;
    }

    /// <summary>Reads how many elements follow. Each takes a byte at least, so the rest of the save bounds it.</summary>
    public int ReadCount()
    {
        var count = ReadInt32();
        if (count < 0 || count > bytes.Length - _position) throw new InvalidDataException($"The save holds an impossible count: {count}");
        return count;
    }

    /// <summary>Reads how many fields a record has; -1 stands for a record that is null.</summary>
    public int ReadFieldCount()
    {
        var count = ReadInt32();
        return count >= -1 ? count : throw new InvalidDataException($"The save holds an impossible field count: {count}");
    }

    public char ReadChar()
    {
        var status = Rune.DecodeFromUtf8(bytes.AsSpan(_position), out var rune, out var length);
        if (status != OperationStatus.Done || !rune.IsBmp) throw new InvalidDataException("The save holds a broken character");
        _position += length;
        return (char)rune.Value;
    }

    public string? ReadStringBody()
    {
        var units = ReadInt32();
        if (units == -1) return null;
        if (units < 0 || units > bytes.Length - _position) throw new InvalidDataException($"The save holds an impossible text length: {units}");
        Allow(units * 2L);
        return Encoding.UTF8.GetString(Take(LengthInBytes(units)));
    }

    public string ReadIndexedString()
    {
        var index = ReadInt32();
        return (uint)index < (uint)_strings.Length ? _strings[index] : throw new InvalidDataException($"The save has no string number {index}");
    }

    /// <summary>Reads the string table from its place and comes back.</summary>
    public void ReadStringTable(long at)
    {
        if (at < 0 || at > bytes.Length) throw new InvalidDataException("The save has lost its string table");
        var back = _position;
        _position = (int)at;
        var strings = new List<string>();
        for (var count = ReadCount(); count > 0; count--) strings.Add(SmartSerializer.Scramble(ReadStringBody() ?? ""));
        _strings = [.. strings];
        end = _position;
        _position = back;
    }

    public void Enter()
    {
        if (++_depth > SmartSerializer.MAX_DEPTH) throw new InvalidDataException("The records of the save lie too deep in each other");
    }

    public void Leave() => _depth--;

    /// <summary>Stops a small file that unfolds into a huge world before it takes the coming bytes.</summary>
    public void Allow(long coming)
    {
        if (GC.GetAllocatedBytesForCurrentThread() + coming > _memory_limit) throw new InvalidDataException("The save asks for more memory than any world needs");
    }

    /// <summary>Two lists that belong together, such as names and values, have lost a part when their lengths differ.</summary>
    public static void CheckPair(ICollection? one, ICollection? other, string what)
    {
        if (one?.Count != other?.Count) throw new InvalidDataException($"The save has lost a part of {what}");
    }

    public static Exception WrongTag(FieldType tag, Type type) => new InvalidDataException(
        tag != FieldType.Json && Enum.IsDefined(tag)
            ? $"A stored {tag} does not fit a field of type {type.Name}"
            : $"Not implemented desearialization of a field type: {tag}");

    /// <summary>The length of a text is stored in UTF-16 units; almost every text is plain and has as many bytes.</summary>
    private int LengthInBytes(int units)
    {
        if (Ascii.IsValid(bytes.AsSpan(_position, units))) return units;
        var length = 0;
        while (units > 0)
        {
            var status = Rune.DecodeFromUtf8(bytes.AsSpan(_position + length), out var rune, out var rune_length);
            if (status != OperationStatus.Done) throw new InvalidDataException("The save holds a broken text");
            length += rune_length;
            units -= rune.Utf16SequenceLength;
        }
        return units == 0 ? length : throw new InvalidDataException("The save holds half a character");
    }
}
