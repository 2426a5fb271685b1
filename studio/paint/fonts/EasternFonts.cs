namespace Hollowmere.Studio.Paint;

/// <summary>
/// The fonts of Japanese, Chinese and Korean, cut from the free fonts of the Debian package xfonts-efont-unicode.
/// They hold only the characters that the texts of these languages use, so cut them anew after changing a text.
/// </summary>
internal static class EasternFonts
{
    private const string Narrow = "/usr/share/fonts/X11/misc/h12.pcf.gz", Wide = "/usr/share/fonts/X11/misc/f12.pcf.gz";
    private const int LineHeight = 12, Base = 10;

    public static void CutAll(string content)
    {
        if (!File.Exists(Wide))
        {
            Console.WriteLine("Please install the package xfonts-efont-unicode first.");
            return;
        }
        Cut(content, "ch_jp_12", 12, "ja", "zh_cn");
        Cut(content, "korean", 13, "ko");
    }

    private static void Cut(string content, string name, int size, params string[] languages)
    {
        var (narrow, wide) = (new PcfFont(Narrow), new PcfFont(Wide));
        var letters = new List<FontLetter>();
        foreach (char c in Used(content, languages))
        {
            if (Latin.Glyphs.TryGetValue(c, out var own)) letters.Add(new(c, own, Base - Latin.CapitalHeight, Latin.Advance(c)));
            else if ((narrow.Find(c) ?? wide.Find(c)) is var (glyph, advance)) letters.Add(new(c, glyph, 0, advance));
            else Console.WriteLine($"{name} has no '{c}' (U+{(int)c:X4})");
        }
        FontFile.Write(name, LineHeight, Base, Latin.Space, letters, Path.Combine(content, "fonts"), size);
        Console.WriteLine($"{name}: {letters.Count} letters");
    }

    /// <summary>Names and numbers look as everywhere else.</summary>
    private static Typeface Latin => SmallFont.Regular;

    /// <summary>Names and numbers come in Latin letters, and languages are listed by their own names.</summary>
    private static IEnumerable<char> Used(string content, string[] languages)
    {
        var files = Directory.EnumerateFiles(Path.Combine(content, "texts", "Locales"), "*.yaml", SearchOption.AllDirectories);
        var texts = files.Where(file => languages.Any(code => file.Contains("lng_" + code))).Select(File.ReadAllText);
        var of_phones = File.ReadAllText(Path.Combine(content, "texts", "Kestrune", "MobileText.txt"));
        return string.Concat(texts.Append(of_phones).Concat(NQL.AVAILABLE_LOCALE_NAMES).Append(Alphabet.All)).Where(c => c > ' ').Distinct().Order();
    }
}
