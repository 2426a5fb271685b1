/*
 * Collects a save in a rented buffer. The Write methods claim their bytes through Take or Reserve,
 * which call Grow when room runs out, and position marks the end of what is written. Short strings
 * are stored as numbers from IndexOf, so WriteStringTable has to follow the last of them. Finish
 * comes at the very end, since it gives the buffer back to the pool.
 */
using System.Buffers;
using System.Buffers.Binary;
using System.Text;
using FieldType = Hollowmere.SmartSerializer.FieldType;

namespace Hollowmere;

/// <summary>The growing bytes of one save, with the table of short strings that they refer to.</summary>
internal sealed class SaveWriter
{
    /// <summary>
    /// Throws on half a surrogate pair instead of quietly storing a replacement character.
    /// </summary>
    private static readonly UTF8Encoding _strict_utf8 = new(encoderShouldEmitUTF8Identifier: false, throwOnInvalidBytes: true);

    private readonly SmartSerializer.SerializerData _data = new();
    private byte[] _bytes = ArrayPool<byte>.Shared.Rent(1 << 20);
    private int _depth;

    public int position { get; private set; }

    /// <summary>The finished save. The writer is used up.</summary>
    /// <param name="room">Empty bytes to leave behind the end.</param>
    public byte[] Finish(int room = 0)
    {
        var save = GC.AllocateUninitializedArray<byte>(position + room);
        _bytes.AsSpan(0, position).CopyTo(save);
        // The array came uninitialized, so the room behind the end has to be zeroed: position 10
        // and room 4 give 14 bytes, the last four 0.
        save.AsSpan(position).Clear();
        ArrayPool<byte>.Shared.Return(_bytes);
        _bytes = [];
        return save;
    }

    public void WriteTag(FieldType tag) => WriteByte((byte)tag);
    public void WriteByte(byte value) => Take(1)[0] = value;
    public void WriteInt32(int value) => BinaryPrimitives.WriteInt32LittleEndian(Take(4), value);
    public void WriteInt64(long value) => BinaryPrimitives.WriteInt64LittleEndian(Take(8), value);
    public void WriteSingle(float value) => BinaryPrimitives.WriteSingleLittleEndian(Take(4), value);
    public void WriteDouble(double value) => BinaryPrimitives.WriteDoubleLittleEndian(Take(8), value);
    public void WriteBytes(ReadOnlySpan<byte> value) => value.CopyTo(Take(value.Length));
    /// <summary>
    /// Overwrites eight bytes already written and leaves position alone, for a value known only
    /// later.
    /// </summary>
    public void PutInt64(int at, long value) => BinaryPrimitives.WriteInt64LittleEndian(_bytes.AsSpan(at), value);

    public void WriteText(ReadOnlySpan<char> text)
    {
        // Reserves for the worst case, but position moves only by the bytes really written.
        var free = Reserve(_strict_utf8.GetMaxByteCount(text.Length));
        position += _strict_utf8.GetBytes(text, free);
    }

    public void WriteStringBody(string text)
    {
        // Counts UTF-16 units, not bytes: é is stored as the number 1 and two bytes. SaveReader
        // works out the byte length from the text itself.
        WriteInt32(text.Length);
        WriteText(text);
    }

    public int IndexOf(string text) => _data.IndexOf(text);

    public void WriteStringTable()
    {
        WriteInt32(_data.strings.Count);
        // ReadStringTable applies the same Scramble to get the text back, so Scramble has to be
        // its own inverse.
        foreach (var text in _data.strings) WriteStringBody(SmartSerializer.Scramble(text));
    }

    /// <summary>Refuses what could not be read again, above all a record that contains itself.</summary>
    public void Enter()
    {
        // SaveReader has the same limit, so a save that gets past this isn't refused for its depth
        // when it is loaded.
        if (++_depth > SmartSerializer.MAX_DEPTH) throw new InvalidOperationException("The records of this save lie too deep in each other");
    }

    public void Leave() => _depth--;

    private Span<byte> Take(int count)
    {
        var span = Reserve(count)[..count];
        position += count;
        return span;
    }

    private Span<byte> Reserve(int count)
    {
        if (_bytes.Length - position < count) Grow(position + count);
        return _bytes.AsSpan(position);
    }

    private void Grow(int needed)
    {
        var larger = ArrayPool<byte>.Shared.Rent(Math.Max(_bytes.Length * 2, needed));
        // Copied before the old buffer goes back, as the pool may lend it out again at once.
        _bytes.AsSpan(0, position).CopyTo(larger);
        ArrayPool<byte>.Shared.Return(_bytes);
        _bytes = larger;
    }
}
