/*
 * Builds a complete set of glyphs from a small set of drawings. The constructor asks Find for each
 * character of the alphabet; Find takes the drawing itself or else splits the character and lets
 * Marked add one mark after another. Measuring and writing then use only the finished glyphs. Bold
 * thickens the drawings, not the results, and composes a new face from them.
 */
namespace Hollowmere.Studio.Paint;

/// <summary>A bitmap font: drawn letters, and accented ones composed from letter and mark.</summary>
public sealed class Typeface
{
    private const int Gap = 1;                           // between a letter and the mark above it
    private readonly Dictionary<string, Glyph> drawn;
    private readonly Dictionary<char, Glyph> glyphs = [];

    /// <param name="drawn">Letters by themselves, marks by name: "acute", "ring" ...</param>
    public Typeface(string name, int lineHeight, int capitalTop, int capitalHeight, int xHeight, int space, Dictionary<string, Glyph> drawn)
    {
        (Name, LineHeight, CapitalTop, CapitalHeight, XHeight, Space, this.drawn) = (name, lineHeight, capitalTop, capitalHeight, xHeight, space, drawn);
        // The properties must be set before this, as Find reads the drawings and heights. A face
        // that lacks a character of the alphabet fails here and not when a text is written.
        foreach (char c in Alphabet.All) glyphs[c] = Find(c) ?? throw new InvalidOperationException($"{name} has no '{c}' (U+{(int)c:X4}).");
        foreach (var (letter, glyph) in drawn) if (letter.Length == 1) glyphs.TryAdd(letter[0], glyph);     // other scripts, where a face has them
        // These split into a letter and a mark as well, and are left out where the face does not
        // draw the letter.
        foreach (char c in "ЁёЙй") if (Find(c) is { } accented) glyphs.TryAdd(c, accented);
    }

    public string Name { get; }
    public int LineHeight { get; }
    public int CapitalTop { get; }
    public int CapitalHeight { get; }
    public int XHeight { get; }
    public int Space { get; }
    public int Base => CapitalTop + CapitalHeight;
    public IReadOnlyDictionary<char, Glyph> Glyphs => glyphs;
    public IReadOnlyDictionary<string, Glyph> Drawn => drawn;

    public int Advance(char c) => c == ' ' ? Space : glyphs[c].Width + 1;
    /// <summary>
    /// Each advance holds one clear column after the letter, and the last one is taken off: letters
    /// 5 and 4 wide give 6 + 5 - 1 = 10.
    /// </summary>
    public int Width(string text) => text.Sum(Advance) - 1;

    /// <summary>A heavier cut of this face; letters that would clot are drawn anew, marks and finer signs stay.</summary>
    public Typeface Bold(string name, Dictionary<string, Glyph> redrawn) =>
        new(name, LineHeight, CapitalTop, CapitalHeight, XHeight, Space + 1, drawn.ToDictionary(g => g.Key, g => redrawn.GetValueOrDefault(g.Key) ?? (Grows(g.Key) ? g.Value.Bold() : g.Value)));
    /// <summary>
    /// Marks have names longer than one character, so they stay thin.
    /// </summary>
    private static bool Grows(string name) => name.Length == 1 && (char.IsLetterOrDigit(name[0]) || "!?.,:;'-+/()[]".Contains(name[0]));

    /// <summary>
    /// A drawing wins over composing, so a single accented letter can be corrected by drawing it.
    /// Null means that neither way works.
    /// </summary>
    private Glyph? Find(char c)
    {
        if (drawn.TryGetValue(c.ToString(), out var glyph)) return glyph;
        if (c is '¡' or '¿') return Hanging(drawn[c == '¡' ? "!" : "?"].Turned());
        var (letter, marks) = Alphabet.Split(c);
        if (marks.Length == 0 || !drawn.TryGetValue(letter.ToString(), out var basis)) return null;
        return marks.Aggregate(basis, (sum, mark) => Marked(sum, letter, mark));
    }

    /// <summary>Turned marks begin at the height of small letters.</summary>
    private Glyph Hanging(Glyph turned) => turned.Moved(0, CapitalHeight - XHeight - turned.Top);

    private Glyph Marked(Glyph letter, char name, char mark)
    {
        // Here the caron is an apostrophe beside the letter: in the last column of L, right after
        // t, and one clear column after d and l.
        if (mark == '\u030C' && name is 'd' or 't' or 'l' or 'L') return letter.With(drawn["'"].Moved(name == 'L' ? letter.Width - 1 : letter.Width + (name == 't' ? 0 : 1), 0));
        // The dot gives way to a mark above, but stays with one below, as in į. This must come
        // before letter.Top is read.
        if (name is 'i' or 'j' && !Below(mark)) letter = letter.From(CapitalHeight - XHeight);
        if (mark == '\u0327' && name is not ('c' or 'C' or 's' or 'S')) mark = name == 'g' ? '\u0312' : '\u0326';      // Baltic letters wear a comma
        var sign = Mark(mark);
        // An odd difference rounds left, but right for the acute: a letter 5 wide and a sign 2
        // wide give 1, or 2 with the acute.
        int x = (int)MathF.Floor((letter.Width - sign.Width) / 2f + (mark is '\u0301' ? .5f : 0));
        if (mark == '\u0328') x = letter.Width - sign.Width;
        // Over a letter with top 0, a sign 2 high fills rows -3 and -2 and leaves row -1 clear.
        // Subtracting sign.Top below allows for signs not drawn from row 0.
        int y = Below(mark) ? CapitalHeight + (mark == '\u0326' ? Gap : 0) : letter.Top - Gap - sign.Height;
        return letter.With(sign.Moved(x, y - sign.Top));
    }

    private Glyph Mark(char mark) => drawn.GetValueOrDefault(markNames[mark]) ?? throw new InvalidOperationException($"{Name} has no mark U+{(int)mark:X4}.");

    private static bool Below(char mark) => mark is '\u0326' or '\u0327' or '\u0328';

    /// <summary>How the drawings name the marks.</summary>
    private static readonly Dictionary<char, string> markNames = new()
    {
        ['\u0300'] = "grave",
        ['\u0301'] = "acute",
        ['\u0302'] = "hat",
        ['\u0303'] = "tilde",
        ['\u0304'] = "bar",
        ['\u0306'] = "breve",
        ['\u0307'] = "dot",
        ['\u0308'] = "dots",
        ['\u030A'] = "ring",
        ['\u030B'] = "acutes",
        ['\u030C'] = "caron",
        ['\u0312'] = "turned",
        ['\u0326'] = "comma",
        ['\u0327'] = "cedilla",
        ['\u0328'] = "ogonek",
    };
}
