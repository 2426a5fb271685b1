namespace Hollowmere.Studio.Paint;

/// <summary>
/// The fonts of Japanese, Chinese and Korean, cut from the free fonts of the Debian packages xfonts-efont-unicode and, for
/// what only Chinese writes, fonts-arphic-uming. They hold only the characters that the texts of these languages use, so cut them anew after changing a text.
/// </summary>
internal static class EasternFonts
{
    private const string Narrow = "/usr/share/fonts/X11/misc/h12.pcf.gz", Wide = "/usr/share/fonts/X11/misc/f12.pcf.gz";
    private const string Chinese = "/usr/share/fonts/truetype/arphic/uming.ttc";
    private const int LineHeight = 12, Base = 10;

    /// <summary>So far above the line Japanese and Chinese have their dots.</summary>
    private const int HalfHeight = 3;

    public static void CutAll(string content)
    {
        if (!File.Exists(Wide) || !File.Exists(Chinese))
        {
            Console.WriteLine("Please install the packages xfonts-efont-unicode and fonts-arphic-uming first.");
            return;
        }
        Cut(content, "ch_jp_12", 12, "ja", "zh_cn");
        Cut(content, "korean", 13, "ko");
    }

    private static void Cut(string content, string name, int size, params string[] languages)
    {
        var (narrow, wide, chinese) = (new PcfFont(Narrow), new PcfFont(Wide), new TrueTypePixels(Chinese, LineHeight));
        var others = string.Concat(Texts(content, "ja", "ko")).ToHashSet();
        var letters = new List<FontLetter>();
        foreach (char c in Used(content, languages))
        {
            if (Latin.Glyphs.TryGetValue(c, out var own)) letters.Add(new(c, own, Base - Latin.CapitalHeight - (c == '…' && !languages.Contains("ko") ? HalfHeight : 0), Latin.Advance(c)));
            else if (((IsIdeograph(c) && !others.Contains(c) ? chinese.Find(c) : null) ?? narrow.Find(c) ?? wide.Find(c)) is var (glyph, advance)) letters.Add(new(c, glyph, 0, advance));
            else Console.WriteLine($"{name} has no '{c}' (U+{(int)c:X4})");
        }
        FontFile.Write(name, LineHeight, Base, Latin.Space, letters, Path.Combine(content, "fonts"), size, "# Cut from free fonts, whose licences stand in LICENSE-eastern.txt.\n");
        Console.WriteLine($"{name}: {letters.Count} letters");
    }

    private static bool IsIdeograph(char c) => c is >= '\u4e00' and <= '\u9fff';

    /// <summary>Names and numbers look as everywhere else.</summary>
    private static Typeface Latin => SmallFont.Regular;

    /// <summary>Names and numbers come in Latin letters, and languages are listed by their own names.</summary>
    private static IEnumerable<char> Used(string content, string[] languages)
    {
        var of_phones = File.ReadAllText(Path.Combine(content, "texts", "Kestrune", "MobileText.txt"));
        return string.Concat(Texts(content, languages).Append(of_phones).Concat(NQL.AVAILABLE_LOCALE_NAMES).Append(Alphabet.All)).Where(c => c > ' ').Distinct().Order();
    }

    private static IEnumerable<string> Texts(string content, params string[] languages) =>
        Directory.EnumerateFiles(Path.Combine(content, "texts", "Locales"), "*.yaml", SearchOption.AllDirectories)
            .Where(file => languages.Any(code => file.Contains("lng_" + code))).Select(File.ReadAllText);
}
