using System.Text;

namespace Hollowmere.Studio.Paint;

/// <summary>A character with its pixels, how far below the line's top they begin, and how far the pen moves on.</summary>
public readonly record struct FontLetter(char Character, Glyph Glyph, int Drop, int Advance);

/// <summary>Writes a typeface as white glyphs in one picture with their places beside it.</summary>
public static class FontFile
{
    private const uint White = 0xffffffff;

    /// <summary>What a text takes that does not fit in its own face.</summary>
    private static readonly Dictionary<string, string> Smaller = new()
    {
        ["header"] = "small_font_bold",
        ["small_font_bold"] = "small_font",
        ["small_font"] = "tiny_font",
        ["tiny_font"] = "micro_font",
    };

    public static void Write(Typeface face, string folder) =>
        Write(face.Name, face.LineHeight, face.Base, face.Space, face.Glyphs.OrderBy(g => g.Key).Select(g => new FontLetter(g.Key, g.Value, face.CapitalTop, face.Advance(g.Key))), folder);

    public static void Write(string face, int lineHeight, int baseLine, int space, IEnumerable<FontLetter> letters, string folder, int? size = null, string note = "")
    {
        FontLetter[] all = [.. letters];
        var (width, height, places) = Packer.Pack([.. all.Select(letter => (letter.Glyph.Width, letter.Glyph.Height))]);
        var sheet = new Sprite(width, height);
        var list = new StringBuilder($"{note}font: ui_fonts/{face}\nline_height: {lineHeight}\nbase: {baseLine}\n");
        if (size != null) list.Append($"size: {size}\n");
        if (Smaller.TryGetValue(face, out string? smaller)) list.Append($"smaller: ui_fonts/{smaller}\n");
        list.Append("glyphs:\n");
        list.Append($"  \" \": [0, 0, 0, 0, 0, 0, {space}]\n");
        foreach (var ((c, glyph, drop, advance), (x, y)) in all.Zip(places))
        {
            foreach (var (column, row) in glyph.Pixels) sheet[x + column, y + row - glyph.Top] = White;
            string name = c is '"' or '\\' ? "\\" + c : c.ToString();
            list.Append($"  \"{name}\": [{x}, {y}, {glyph.Width}, {glyph.Height}, 0, {drop + glyph.Top}, {advance}]\n");
        }
        sheet.Save(Path.Combine(folder, "ui_fonts", face + ".png"));
        File.WriteAllText(Path.Combine(folder, "ui_fonts", face + ".yaml"), list.ToString());
    }

    /// <summary>Writes on a sprite; (x, y) is the upper left of the capitals.</summary>
    public static Sprite Write(this Sprite sprite, Typeface face, string text, int x, int y, uint colour)
    {
        foreach (char c in text)
        {
            if (c != ' ') foreach (var (column, row) in face.Glyphs[c].Pixels) sprite[x + column, y + row] = colour;
            x += face.Advance(c);
        }
        return sprite;
    }
}
