/*
 * Unpacks a bitmap font into memory and looks up single characters in it. The constructor notes
 * where each table starts; Find then goes from character to glyph number, to its measures and last
 * to its bits. These steps read through Table, which picks the byte order, while the directory of
 * tables is read as little-endian.
 */
using System.Buffers.Binary;
using System.IO.Compression;

namespace Hollowmere.Studio.Paint;

/// <summary>Reads the glyphs of a bitmap font of the X window system (.pcf.gz).</summary>
internal sealed class PcfFont
{
    private const int Metrics = 4, Bitmaps = 8, Encodings = 32;
    private const int Missing = 0xffff;

    private readonly byte[] data;
    private readonly Dictionary<int, int> tables = [];

    public PcfFont(string file)
    {
        using var packed = new GZipStream(File.OpenRead(file), CompressionMode.Decompress);
        using var all = new MemoryStream();
        packed.CopyTo(all);
        data = all.ToArray();
        // Entries of 16 bytes follow an 8-byte head; the kind of table comes first and its offset
        // 12 bytes later, hence 8 and 20.
        for (int i = 0, count = Little(4); i < count; i++) tables[Little(8 + 16 * i)] = Little(20 + 16 * i);
    }

    /// <summary>The character's pixels with row 0 at the top of its cell, and how far the pen moves on; null when the font lacks it.</summary>
    public (Glyph Glyph, int Advance)? Find(char c)
    {
        int index = IndexOf(c);
        if (index == Missing) return null;
        var (left, right, advance, ascent, descent) = MetricsOf(index);
        var table = new Table(this, tables[Bitmaps]);
        // Before the bits stand format and count (8 bytes), an offset for each glyph and four
        // sizes (16 bytes); the glyph's own offset counts from there.
        int count = table.Int(4), bits = tables[Bitmaps] + 8 + 4 * count + 16 + table.Int(8 + 4 * index);
        // Rows are padded to 1, 2, 4 or 8 bytes: 12 pixels need 2 bytes, but with a padding of 4
        // the stride is 4.
        int padding = 1 << (table.Format & 3), stride = ((right - left + 7) / 8 + padding - 1) / padding * padding;
        var pixels = from y in Enumerable.Range(0, ascent + descent)
                     from x in Enumerable.Range(0, right - left)
                     let bit = (table.Format & 8) != 0 ? 7 - x % 8 : x % 8
                     where (data[bits + y * stride + x / 8] >> bit & 1) != 0
                     select (x + left, y);
        return (new(pixels), advance);
    }

    private int IndexOf(char c)
    {
        var table = new Table(this, tables[Encodings]);
        int low = table.Short(4), high = table.Short(6), first = table.Short(8), last = table.Short(10);
        // The table is a grid with high bytes as rows and low bytes as columns: U+4E2D is row
        // 0x4e, column 0x2d.
        int row = c >> 8, column = c & 255;
        if (row < first || row > last || column < low || column > high) return Missing;
        return table.Short(14 + 2 * ((row - first) * (high - low + 1) + column - low)) & Missing;
    }

    private (int Left, int Right, int Advance, int Ascent, int Descent) MetricsOf(int index)
    {
        var table = new Table(this, tables[Metrics]);
        bool compressed = (table.Format & 0x100) != 0;
        // Compressed measures are bytes with 128 added, so 140 means 12. The others need the cast,
        // since Short reads -1 as 65535.
        int Value(int i) => compressed ? data[tables[Metrics] + 6 + 5 * index + i] - 128 : (short)table.Short(8 + 12 * index + 2 * i);
        return (Value(0), Value(1), Value(2), Value(3), Value(4));
    }

    private int Little(int at) => BinaryPrimitives.ReadInt32LittleEndian(data.AsSpan(at));

    /// <summary>Each table says in its first number in which order its bytes come.</summary>
    private readonly struct Table(PcfFont font, int start)
    {
        public int Format { get; } = font.Little(start);

        public int Int(int at) => (Format & 4) != 0 ? BinaryPrimitives.ReadInt32BigEndian(font.data.AsSpan(start + at)) : font.Little(start + at);

        public int Short(int at)
        {
            var bytes = font.data.AsSpan(start + at);
            return (Format & 4) != 0 ? BinaryPrimitives.ReadUInt16BigEndian(bytes) : BinaryPrimitives.ReadUInt16LittleEndian(bytes);
        }
    }
}
