using System.Buffers.Binary;
using System.Numerics;

namespace Hollowmere;

/// <summary>
/// A sum over all bytes of a save, behind its end where readers don't look. A damaged file is noticed by it even where its
/// records can still be read. Older files have none and count as whole.
/// </summary>
internal static class SaveSeal
{
    private const int SIZE = 8;

    private static ReadOnlySpan<byte> mark => "SEAL"u8;

    public static byte[] Put(byte[] save)
    {
        var length = save.Length;
        Array.Resize(ref save, length + SIZE);
        mark.CopyTo(save.AsSpan(length));
        BinaryPrimitives.WriteUInt32LittleEndian(save.AsSpan(length + mark.Length), Sum(save.AsSpan(0, length)));
        return save;
    }

    public static void Check(ReadOnlySpan<byte> save)
    {
        if (save.Length < SIZE || !save[^SIZE..].StartsWith(mark)) return;
        if (Sum(save[..^SIZE]) != BinaryPrimitives.ReadUInt32LittleEndian(save[^4..])) throw new InvalidDataException("The save is damaged");
    }

    private static uint Sum(ReadOnlySpan<byte> bytes)
    {
        var sum = uint.MaxValue;
        for (; bytes.Length >= 8; bytes = bytes[8..]) sum = BitOperations.Crc32C(sum, BinaryPrimitives.ReadUInt64LittleEndian(bytes));
        foreach (var value in bytes) sum = BitOperations.Crc32C(sum, value);
        return sum;
    }
}
