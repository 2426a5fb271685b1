namespace Hollowmere.Studio.Paint;

/// <summary>
/// The fonts of Japanese, Chinese and Korean, cut from the free fonts of the Debian package xfonts-efont-unicode.
/// They hold only the characters that the texts of these languages use, so cut them anew after changing a text.
/// </summary>
static class EasternFonts
{
    const string Package = "/usr/share/fonts/X11/misc";
    const string Wide = "f12.pcf.gz", Narrow = "h12.pcf.gz";
    const int Base = 10, Height = 12;

    public static void CutAll(string content)
    {
        if (!File.Exists(Path.Combine(Package, Wide)))
        {
            Console.WriteLine("Please install the package xfonts-efont-unicode first.");
            return;
        }
        Cut(content, "ch_jp_12", 12, "ja", "zh_cn");
        Cut(content, "korean", 13, "ko");
    }

    static void Cut(string content, string name, int lineHeight, params string[] languages)
    {
        var (wide, narrow) = (new PcfFont(Path.Combine(Package, Wide)), new PcfFont(Path.Combine(Package, Narrow)));
        var letters = new List<FontLetter>();
        foreach (char c in Used(content, languages))
        {
            if ((narrow.Find(c) ?? wide.Find(c)) is var (glyph, advance)) letters.Add(new(c, glyph, lineHeight - Height, advance));
            else Console.WriteLine($"{name} has no '{c}' (U+{(int)c:X4})");
        }
        FontFile.Write(name, lineHeight, Base + lineHeight - Height, space: 6, letters, Path.Combine(content, "fonts"));
        Console.WriteLine($"{name}: {letters.Count} letters");
    }

    /// <summary>Names and numbers come in Latin letters, and languages are listed by their own names.</summary>
    static IEnumerable<char> Used(string content, string[] languages)
    {
        var files = Directory.EnumerateFiles(Path.Combine(content, "texts", "Locales"), "*.yaml", SearchOption.AllDirectories);
        var texts = files.Where(file => languages.Any(code => file.Contains("lng_" + code))).Select(File.ReadAllText);
        return string.Concat(texts.Concat(NQL.AVAILABLE_LOCALE_NAMES).Append(Alphabet.All)).Where(c => c > ' ').Distinct().Order();
    }
}
