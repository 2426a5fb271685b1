namespace Hollowmere.Studio.Paint;

/// <summary>The set pixels of one character. Row 0 is the top of the capitals; marks on capitals have negative rows.</summary>
public sealed class Glyph(IEnumerable<(int X, int Y)> pixels)
{
    public static readonly Glyph Empty = new([]);

    public HashSet<(int X, int Y)> Pixels { get; } = [.. pixels];

    public int Top => Pixels.Count == 0 ? 0 : Pixels.Min(p => p.Y);
    public int Bottom => Pixels.Count == 0 ? 0 : Pixels.Max(p => p.Y);
    public int Width => Pixels.Count == 0 ? 0 : Pixels.Max(p => p.X) + 1;
    public int Height => Bottom - Top + 1;

    public Glyph Moved(int x, int y) => new(Pixels.Select(p => (p.X + x, p.Y + y)));
    public Glyph From(int row) => new(Pixels.Where(p => p.Y >= row));
    public Glyph Bold() => new(Pixels.Concat(Pixels.Select(p => (p.X + 1, p.Y))));
    public Glyph Turned() => new(Pixels.Select(p => (Width - 1 - p.X, Top + Bottom - p.Y)));

    /// <summary>Both together, moved right as far as needed to start at the left edge.</summary>
    public Glyph With(Glyph other)
    {
        var all = Pixels.Concat(other.Pixels).ToArray();
        int left = Math.Min(0, all.Min(p => p.X));
        return new(all.Select(p => (p.X - left, p.Y)));
    }

    /// <summary>
    /// Reads glyphs drawn side by side: a line with the characters, then their rows from the top of the capitals down,
    /// '#' set and '.' clear. An empty line ends a block.
    /// </summary>
    public static Dictionary<string, Glyph> Read(string drawing)
    {
        var glyphs = new Dictionary<string, Glyph>();
        foreach (string block in drawing.ReplaceLineEndings("\n").Split("\n\n", StringSplitOptions.RemoveEmptyEntries))
        {
            string[][] rows = [.. block.Split('\n', StringSplitOptions.RemoveEmptyEntries).Select(row => row.Split(' ', StringSplitOptions.RemoveEmptyEntries))];
            for (int i = 0; i < rows[0].Length; i++)
            {
                int column = i;
                glyphs.Add(rows[0][i], new(rows.Skip(1).SelectMany((row, y) => row[column].Select((dot, x) => (dot, x, y))).Where(p => p.dot == '#').Select(p => (p.x, p.y))));
            }
        }
        return glyphs;
    }
}
