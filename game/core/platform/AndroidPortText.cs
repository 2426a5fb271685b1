using Hollowmere;
using Hollowmere.Engine;

namespace Kestrune.Port;

/// <summary>
/// The texts that only phones have. Whoever shows one writes it in Portuguese and English; the other languages stand in
/// the table "Kestrune/MobileText", a column each, in the row that begins with the English text.
/// </summary>
public static class AndroidPortText
{
    public const string ResourceName = "Kestrune/MobileText";

    private static Dictionary<string, string[]>? _translations;
    private static string[] _locales = [];

    public static string Get(string portuguese, string english)
    {
        if (_translations is null) Load(Resources.Load<string>(ResourceName));
        var locale = NQL.ActiveLocale;
        var column = Array.IndexOf(_locales, locale);
        if (column >= 0 && _translations!.TryGetValue(english, out var row)) return row[column];
        return locale == "pt-br" ? portuguese : english;
    }

    /// <summary>The first line names the languages. A row with more or fewer cells is left out.</summary>
    public static void Load(string? data)
    {
        _translations = new(StringComparer.Ordinal);
        var lines = data?.Split('\n').Select(static line => line.TrimEnd('\r')).ToArray() ?? [];
        _locales = lines is [var header, ..] ? header.Split('|') : [];
        foreach (var line in lines.Skip(1).Where(static line => !string.IsNullOrWhiteSpace(line)))
        {
            var cells = line.Split('|');
            if (cells.Length == _locales.Length) _translations[cells[0]] = cells;
        }
    }
}
