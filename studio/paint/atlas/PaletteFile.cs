/*
 * Writes a PNG with one byte per pixel that points into a palette, or leaves the work to
 * Sprite.Save if the colours are too many. TrySave numbers the colours and fills the rows first,
 * then writes the chunks in the order that PNG asks for. Write frames each chunk with its length
 * and checksum.
 */
using System.Buffers.Binary;
using System.IO.Compression;

namespace Hollowmere.Studio.Paint;

/// <summary>Writes a picture as a PNG file; one of few colours with a palette: a third of the size, and read faster.</summary>
public static class PaletteFile
{
    private const int MostColours = 256;

    /// <summary>
    /// The checksum's remainder for each byte value, worked out once so that Write can go byte by
    /// byte.
    /// </summary>
    private static readonly uint[] remainders = [.. Enumerable.Range(0, 256).Select(Remainder)];

    public static void Save(Sprite picture, string file)
    {
        if (!TrySave(picture, file)) picture.Save(file);
    }

    /// <summary>False if it has too many colours for that.</summary>
    private static bool TrySave(Sprite picture, string file)
    {
        // Fully transparent 0 has place 0 from the start, even if no pixel uses it, so 255 other
        // colours fit.
        var places = new Dictionary<uint, byte> { [0] = 0 };
        byte[] rows = new byte[(picture.Width + 1) * picture.Height];      // each row begins with the filter's number, 0
        for (int y = 0; y < picture.Height; y++)
        {
            for (int x = 0; x < picture.Width; x++)
            {
                uint colour = picture[x, y];
                if (!places.TryGetValue(colour, out byte place))
                {
                    // Gives up before the file is created, so nothing half written is left for the
                    // fallback.
                    if (places.Count == MostColours) return false;
                    places[colour] = place = (byte)places.Count;
                }
                rows[y * (picture.Width + 1) + x + 1] = place;
            }
        }
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        using var stream = File.Create(file);
        stream.Write([0x89, (byte)'P', (byte)'N', (byte)'G', 13, 10, 26, 10]);
        byte[] head = [0, 0, 0, 0, 0, 0, 0, 0, 8, 3, 0, 0, 0];
        BinaryPrimitives.WriteInt32BigEndian(head, picture.Width);
        BinaryPrimitives.WriteInt32BigEndian(head.AsSpan(4), picture.Height);
        Write(stream, "IHDR"u8, head);
        // Relies on the dictionary listing its keys in the order they were added, which holds as
        // none is removed; the pixels' numbers must match both this list and the alpha values
        // below.
        Write(stream, "PLTE"u8, [.. places.Keys.SelectMany(c => new[] { (byte)(c >> 16), (byte)(c >> 8), (byte)c })]);
        Write(stream, "tRNS"u8, [.. places.Keys.Select(c => (byte)(c >> 24))]);
        Write(stream, "IDAT"u8, Packed(rows));
        Write(stream, "IEND"u8, []);
        return true;
    }

    private static byte[] Packed(byte[] rows)
    {
        using var packed = new MemoryStream();
        // The inner using closes the stream before the bytes are taken; without that the end of
        // the compressed data would be missing.
        using (var zip = new ZLibStream(packed, CompressionLevel.SmallestSize)) zip.Write(rows);
        return packed.ToArray();
    }

    private static void Write(Stream to, ReadOnlySpan<byte> kind, byte[] content)
    {
        Span<byte> number = stackalloc byte[4];
        BinaryPrimitives.WriteInt32BigEndian(number, content.Length);
        to.Write(number);
        to.Write(kind);
        to.Write(content);
        // CRC-32 starts with all bits set and is inverted at the end. It covers kind and content,
        // but not the length.
        uint check = uint.MaxValue;
        foreach (byte b in kind) check = remainders[(byte)(check ^ b)] ^ (check >> 8);
        foreach (byte b in content) check = remainders[(byte)(check ^ b)] ^ (check >> 8);
        BinaryPrimitives.WriteUInt32BigEndian(number, ~check);
        to.Write(number);
    }

    private static uint Remainder(int value)
    {
        uint rest = (uint)value;
        for (int bit = 0; bit < 8; bit++) rest = (rest & 1) != 0 ? 0xedb88320 ^ (rest >> 1) : rest >> 1;
        return rest;
    }
}
