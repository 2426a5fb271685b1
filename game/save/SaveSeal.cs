using System.Buffers.Binary;
using System.Numerics;

namespace Hollowmere;

/// <summary>
/// A sum over all bytes of a save, behind its end where readers don't look. A damaged file is noticed by it even where its
/// records can still be read. Older files have none; they must end
/// exactly where their string table does, which no sealed file that has lost its end can feign.
/// </summary>
internal static class SaveSeal
{
    public const int SIZE = 8;

    private static ReadOnlySpan<byte> mark => "SEAL"u8;

    /// <summary>Writes it into the room that was left for it at the end.</summary>
    public static void Put(Span<byte> save)
    {
        mark.CopyTo(save[^SIZE..]);
        BinaryPrimitives.WriteUInt32LittleEndian(save[^4..], Sum(save[..^SIZE]));
    }

    public static void Check(ReadOnlySpan<byte> save)
    {
        if (save.Length < SIZE || !save[^SIZE..].StartsWith(mark))
        {
            if (SmartSerializer.GetLength(save.ToArray()) != save.Length) throw new InvalidDataException("The save has lost its end");
            return;
        }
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
