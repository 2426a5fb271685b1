using System.Globalization;
using Hollowmere.Engine;

namespace Hollowmere;

public sealed partial class NQL
{
    /// <summary>More redirects than this in a row are a circle.</summary>
    private const int MAX_REDIRECTS = 32;

    /// <summary>The text of an id; an unknown id is its own text.</summary>
    public static string L(string? id)
    {
        for (var redirects = 0; id != null && cur_lng?.aliases_1.IndexOf(id) is { } index and >= 0; redirects++)
        {
            if (redirects == MAX_REDIRECTS)
            {
                Log.Error($"The alias \"{id}\" leads back to itself.");
                break;
            }
            id = cur_lng.aliases_2[index];
        }
        if (id == null)
        {
            Log.Error("lng_id is null");
            return "";
        }
        var text = cur_lng?.dict.GetValueOrDefault(id) ?? id;
        return text.Replace("&#xA;", "\n").Replace('’', '\'');
    }

    /// <summary>The text with %1, %2 and %3 replaced one after the other, so a value may itself hold the next mark.</summary>
    public static string L(string id, params ReadOnlySpan<object> values)
    {
        var text = L(id);
        for (var i = 0; i < values.Length; i++) text = text.Replace($"%{i + 1}", Convert.ToString(values[i], CultureInfo.InvariantCulture));
        return text;
    }

    /// <summary>Several names in a row, as the language divides them.</summary>
    public static string List(IEnumerable<string> names) => string.Join(cur_lng?.dict.GetValueOrDefault(",") ?? ", ", names);

    /// <summary>"Health: 5", with the language's own colon.</summary>
    public static string Labelled(string name, string value) => Behind(name + L(":"), value);

    /// <summary>A wide colon has room enough behind it.</summary>
    public static string Behind(string heading, string value) => heading.EndsWith('：') ? heading + value : $"{heading} {value}";

    /// <summary>A person's name without his trade, which stands behind a comma: "Sister Clemence, nun".</summary>
    public static string NameAlone(string id) => L(id).Split(',', '，', '、')[0];

    /// <summary>The longer text beside a name; empty when nobody has written one.</summary>
    public static string Describe(string id) => L(id + "_d") is var text && text != id + "_d" ? text : "";

    public static string L_colored(string id, string v1, string color) => L(id, $"[{color}]{v1}[-]");
}
