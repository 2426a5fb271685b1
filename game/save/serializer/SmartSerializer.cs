using System.Collections.Concurrent;

namespace Hollowmere;

/// <summary>
/// Turns a save record into bytes and back. Every field is keyed by a hash of its name, so records may gain, lose
/// or reorder fields between versions: the reader skips what it does not know and leaves the rest at its default.
/// Layout: offset of the string table, header, root record, string table.
/// </summary>
public static partial class SmartSerializer
{
    public const int VERSION = 1;

    /// <summary>How deep records and lists may lie in each other; no honest save comes near it.</summary>
    internal const int MAX_DEPTH = 200;

    private static readonly ConcurrentDictionary<string, int> _string_hashes = new();

    public static byte[] Serialize<T>(T? o) => Serialize(o, room: 0);

    internal static byte[] Serialize<T>(T? o, int room)
    {
        var writer = new SaveWriter();
        writer.WriteInt64(0);
        new Header().Write(writer);
        ValueCodec.ForRecord<T>().WriteBody(writer, o);
        writer.PutInt64(at: 0, writer.position);
        writer.WriteStringTable();
        return writer.Finish(room);
    }

    /// <summary>Writes the record into a fresh stream and closes it.</summary>
    public static void Serialize<T>(T? o, Stream stream)
    {
        using (stream)
        {
            stream.Write(Serialize(o));
        }
    }

    public static T? Deserialize<T>(byte[] bytes)
    {
        var reader = Open(bytes);
        return ValueCodec.ForRecord<T>().ReadBody(reader);
    }

    public static T? Deserialize<T>(Stream stream)
    {
        stream.Position = 0;
        var bytes = new byte[stream.Length];
        stream.ReadExactly(bytes);
        return Deserialize<T>(bytes);
    }

    /// <summary>Reads into an existing record; fields that the stream lacks keep their values.</summary>
    public static void DeserializeInto<T>(T obj, byte[] bytes) where T : class
    {
        var reader = Open(bytes);
        ValueCodec.ForRecord<T>().ReadBodyInto(reader, ref obj);
    }

    /// <summary>Where the last thing of a stream, its string table, ends.</summary>
    internal static int GetLength(byte[] bytes)
    {
        var reader = new SaveReader(bytes);
        reader.ReadStringTable(at: reader.ReadInt64());
        return reader.end;
    }

    /// <summary>Forgets the compiled codecs and the name hashes; they come back on first use.</summary>
    public static void ClearCache()
    {
        ValueCodec.ClearCache();
        _string_hashes.Clear();
    }

    public static int GetStableHashCode(string name) => _string_hashes.GetOrAdd(name, HashName);

    private static int HashName(string name)
    {
        unchecked
        {
            int first = 5381, second = 5381;
            for (var i = 0; i < name.Length && name[i] != 0; i += 2)
            {
                first = (first * 33) ^ name[i];
                if (i + 1 == name.Length || name[i + 1] == 0) break;
                second = (second * 33) ^ name[i + 1];
            }
            return first + (second * 1566083941);
        }
    }

    private static SaveReader Open(byte[] bytes)
    {
        var reader = new SaveReader(bytes);
        reader.ReadStringTable(at: reader.ReadInt64());
        Header.Read(reader);
        return reader;
    }

    /// <summary>Nothing reads the header today; it leaves room for formats to come.</summary>
    public struct Header()
    {
        private const int RESERVED_WORDS = 15;

        public int version = VERSION;
        public long sdata_offset = 0;

        internal readonly void Write(SaveWriter writer)
        {
            writer.WriteInt64(sdata_offset);
            writer.WriteInt32(version);
            for (var i = 0; i < RESERVED_WORDS; i++) writer.WriteInt32(0);
        }

        internal static Header Read(SaveReader reader)
        {
            var header = new Header { sdata_offset = reader.ReadInt64(), version = reader.ReadInt32() };
            for (var i = 0; i < RESERVED_WORDS; i++) reader.ReadInt32();
            return header;
        }
    }
}
