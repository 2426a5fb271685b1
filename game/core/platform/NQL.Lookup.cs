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

    // Values are put in one after the other, so a value may itself hold the next mark.
    public static string L(string id, string v1) => L(id).Replace("%1", v1);
    public static string L(string id, string v1, string v2) => L(id, v1).Replace("%2", v2);
    public static string L(string id, string v1, string v2, string v3) => L(id, v1, v2).Replace("%3", v3);

    public static string L(string id, int v1) => L(id, Text(v1));
    public static string L(string id, float v1) => L(id, Text(v1));
    public static string L(string id, int v1, int v2) => L(id, Text(v1), Text(v2));
    public static string L(string id, string v1, int v2) => L(id, v1, Text(v2));
    public static string L(string id, int v1, string v2) => L(id, Text(v1), v2);
    public static string L(string id, float v1, float v2) => L(id, Text(v1), Text(v2));
    public static string L(string id, string v1, float v2) => L(id, v1, Text(v2));
    public static string L(string id, float v1, string v2) => L(id, Text(v1), v2);
    public static string L(string id, string v1, int v2, int v3) => L(id, v1, Text(v2), Text(v3));

    public static string L_colored(string id, string v1, string color) => L(id, $"[{color}]{v1}[-]");

    private static string Text(int value) => value.ToString(CultureInfo.InvariantCulture);
    private static string Text(float value) => value.ToString(CultureInfo.InvariantCulture);
}
