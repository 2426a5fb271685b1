using System.Text;

namespace Hollowmere.Studio.Paint;

/// <summary>Writes a typeface as white glyphs in one picture with their places beside it.</summary>
public static class FontFile
{
    const uint White = 0xffffffff;

    /// <summary>What a text takes that does not fit in its own face.</summary>
    static readonly Dictionary<string, string> Smaller = new()
    {
        ["header"] = "small_font_bold", ["small_font_bold"] = "small_font", ["small_font"] = "tiny_font", ["tiny_font"] = "micro_font",
    };

    public static void Write(Typeface face, string folder)
    {
        var glyphs = face.Glyphs.OrderBy(g => g.Key).ToArray();
        var (width, height, places) = Packer.Pack([.. glyphs.Select(g => (g.Value.Width, g.Value.Height))]);
        var sheet = new Sprite(width, height);
        var list = new StringBuilder($"font: ui_fonts/{face.Name}\nline_height: {face.LineHeight}\nbase: {face.Base}\n");
        if (Smaller.TryGetValue(face.Name, out string? smaller)) list.Append($"smaller: ui_fonts/{smaller}\n");
        list.Append("glyphs:\n");
        list.Append($"  \" \": [0, 0, 0, 0, 0, 0, {face.Space}]\n");
        foreach (var ((c, glyph), (x, y)) in glyphs.Zip(places))
        {
            foreach (var (column, row) in glyph.Pixels) sheet[x + column, y + row - glyph.Top] = White;
            string name = c is '"' or '\\' ? "\\" + c : c.ToString();
            list.Append($"  \"{name}\": [{x}, {y}, {glyph.Width}, {glyph.Height}, 0, {face.CapitalTop + glyph.Top}, {face.Advance(c)}]\n");
        }
        sheet.Save(Path.Combine(folder, "ui_fonts", face.Name + ".png"));
        File.WriteAllText(Path.Combine(folder, "ui_fonts", face.Name + ".yaml"), list.ToString());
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
