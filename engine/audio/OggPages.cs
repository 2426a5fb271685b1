using System.Buffers.Binary;

namespace Hollowmere.Engine;

/// <summary>
/// The pages that an Ogg file consists of, each with a checksum of itself. Only whole files go to the decoder: it trusts
/// what it reads, and a damaged one can take the program with it.
/// </summary>
internal static class OggPages
{
    private const int HeadSize = 27, ChecksumAt = 22;

    private static readonly uint[] Table = MakeTable();

    public static bool AreWhole(ReadOnlySpan<byte> file)
    {
        if (file.IsEmpty) return false;
        while (!file.IsEmpty)
        {
            int size = SizeOf(file);
            if (size == 0) return false;
            file = file[size..];
        }
        return true;
    }

    /// <summary>The size of the page that begins here, or 0 when it isn't whole.</summary>
    public static int SizeOf(ReadOnlySpan<byte> page)
    {
        if (page.Length < HeadSize || !page.StartsWith("OggS"u8)) return 0;
        int size = HeadSize + page[26];
        if (page.Length < size) return 0;
        foreach (byte part in page[HeadSize..size]) size += part;
        return page.Length >= size && Checksum(page[..size]) == BinaryPrimitives.ReadUInt32LittleEndian(page[ChecksumAt..]) ? size : 0;
    }

    private static uint Checksum(ReadOnlySpan<byte> page)
    {
        uint sum = 0;
        for (int i = 0; i < page.Length; i++)
        {
            byte value = i is >= ChecksumAt and < ChecksumAt + 4 ? (byte)0 : page[i];       // its own place counts as empty
            sum = sum << 8 ^ Table[sum >> 24 ^ value];
        }
        return sum;
    }

    private static uint[] MakeTable()
    {
        var table = new uint[256];
        for (uint i = 0; i < 256; i++)
        {
            uint value = i << 24;
            for (int bit = 0; bit < 8; bit++) value = value << 1 ^ (value >> 31) * 0x04c11db7;
            table[i] = value;
        }
        return table;
    }
}
