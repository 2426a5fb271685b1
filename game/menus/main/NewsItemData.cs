/*
 * Turns one key and its JSON object into a news entry, all within the constructor. The key decides
 * the shape: "info" only hands an address to NewsGUI, "upcoming" takes its version and progress
 * from the JSON, and any other key is itself the version. A visible released version can also
 * raise NewsGUI.last_ver.
 */
using System.Globalization;
using System.Text.Json.Nodes;

namespace Hollowmere;

/// <summary>A version's news: what it brought, or what the next one will bring.</summary>
public sealed class NewsItemData
{
    private const string INFO = "info";
    private const string UPCOMING = "upcoming";

    private static readonly DateTimeFormatInfo _day_first = new() { ShortDatePattern = "dd.MM.yyyy", DateSeparator = "." };

    public readonly string version = "";
    public readonly bool is_upcoming;

    /// <summary>A line for each entry.</summary>
    public readonly string items = "";
    public readonly DateTime date;

    /// <summary>Percent; -1 for what is out already.</summary>
    public readonly int progress = -1;
    public readonly bool visible = true;

    public NewsItemData(string key, JsonObject json)
    {
        if (key == INFO)
        {
            NewsGUI.update_url = (string?)json["url"] ?? "";
            visible = false;
            return;
        }
        is_upcoming = key == UPCOMING;
        // A missing flag means visible; a number other than 1 hides the entry.
        visible = json["visible"] is not { } shown || (int)shown == 1;
        version = is_upcoming ? (string?)json["version"] ?? "" : key;
        if (is_upcoming) progress = (int?)json["progress"] ?? 0;
        else if (visible && float.TryParse(key, CultureInfo.InvariantCulture, out var number)) NewsGUI.last_ver = Math.Max(NewsGUI.last_ver, number);
        // The day comes before the month. A date without a zone counts as UTC, and a missing or
        // unreadable one becomes DateTime.MinValue.
        DateTime.TryParse((string?)json["date"], _day_first, DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal, out date);
        foreach (var item in json["items"]?.AsArray() ?? []) items += Mark((string?)item ?? "") + "\n";
    }

    private static string Mark(string item) => item.Replace("(!)", "[ff0000][!][-]").Replace("(+)", "[ffff00][+][-]");
}
