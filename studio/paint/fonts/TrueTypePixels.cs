using System.Buffers.Binary;
using System.Text;

namespace Hollowmere.Studio.Paint;

/// <summary>Reads the glyphs that a collection of TrueType fonts (.ttc) holds pixel by pixel for one size.</summary>
internal sealed class TrueTypePixels
{
    private const int Sizes = 8, SizeLength = 48, Windows = 3, Unicode = 1;

    private readonly byte[] data;
    private readonly int characters, places, pixels, size, ascent;

    public TrueTypePixels(string file, int height)
    {
        data = File.ReadAllBytes(file);
        int first = Int(12);
        var tables = Entries(first + 12, Short(first + 4), 16).ToDictionary(entry => Encoding.ASCII.GetString(data, entry, 4), entry => Int(entry + 8));
        (places, pixels) = (tables["EBLC"], tables["EBDT"]);
        int maps = tables["cmap"];
        characters = maps + Int(Entries(maps + 4, Short(maps + 2), 8).First(entry => (Short(entry), Short(entry + 2)) == (Windows, Unicode)) + 4);
        size = Entries(places + Sizes, Int(places + 4), SizeLength).First(entry => data[entry + 45] == height);
        ascent = (sbyte)data[size + 16];
    }

    /// <summary>The character's pixels with row 0 at the top of its line, and how far the pen moves on; null when the font lacks it.</summary>
    public (Glyph Glyph, int Advance)? Find(char c)
    {
        int index = IndexOf(c), ranges = places + Int(size);
        int range = Entries(ranges, Int(size + 8), 8).FirstOrDefault(entry => index >= Short(entry) && index <= Short(entry + 2));
        if (index == 0 || range == 0) return null;
        int table = ranges + Int(range + 4), number = index - Short(range), start = pixels + Int(table + 4);
        bool alike = Short(table) == 2;                 // all of a range have the same measures, which stand before them
        int bits = alike ? start + number * Int(table + 8) : start + Int(table + 8 + 4 * number);
        int measures = alike ? table + 12 : bits;
        if (!alike) bits += 8;
        var (rows, columns, left, top) = (data[measures], data[measures + 1], (sbyte)data[measures + 2], (sbyte)data[measures + 3]);
        var set = from dot in Enumerable.Range(0, rows * columns)
                  where (data[bits + dot / 8] >> (7 - dot % 8) & 1) != 0
                  select (left + dot % columns, ascent - top + dot / columns);
        return (new(set), data[measures + 4]);
    }

    /// <summary>The number of the character's glyph; 0 when there is none.</summary>
    private int IndexOf(char c)
    {
        int length = Short(characters + 6), ends = characters + 14, starts = ends + length + 2, shifts = starts + length, offsets = shifts + length;
        int segment = Entries(0, length / 2, 2).First(entry => c <= Short(ends + entry));
        if (c < Short(starts + segment)) return 0;
        int offset = Short(offsets + segment);
        int index = offset == 0 ? c : Short(offsets + segment + offset + 2 * (c - Short(starts + segment)));
        return index == 0 ? 0 : index + Short(shifts + segment) & 0xffff;
    }

    private static IEnumerable<int> Entries(int start, int count, int length) => Enumerable.Range(0, count).Select(i => start + i * length);
    private int Int(int at) => BinaryPrimitives.ReadInt32BigEndian(data.AsSpan(at));
    private int Short(int at) => BinaryPrimitives.ReadUInt16BigEndian(data.AsSpan(at));
}
