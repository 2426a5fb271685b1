using Hollowmere.Engine;
using YamlDotNet.RepresentationModel;

namespace Hollowmere;

/// <summary>
/// Parses one file of the balance. Where that fails, the file is taken apart at its lists and records, which stand at the
/// margin and two steps from it: then only the record with the mistake is lost.
/// </summary>
internal static class BalanceFile
{
    public static IEnumerable<YamlMappingNode> Parse(ContentReader reader)
    {
        try
        {
            return reader.Parse() is YamlMappingNode top ? [top] : [];
        }
        catch (ContentException)
        {
            return [.. ParseRecords(reader)];
        }
    }

    private static IEnumerable<YamlMappingNode> ParseRecords(ContentReader reader)
    {
        var lines = File.ReadAllLines(reader.File);
        var list = "";
        for (int from = 0, to; from < lines.Length; from = to)
        {
            for (to = from + 1; to < lines.Length && !Begins(lines[to]);) to++;
            if (!Begins(lines[from])) continue;
            if (lines[from][0] != ' ') list = lines[from];
            // Empty lines in front keep the line numbers true.
            var text = new string('\n', Math.Max(0, from - 1)) + (lines[from][0] == ' ' ? list + "\n" : from > 0 ? "\n" : "");
            if (ParsePart(reader, text + string.Join('\n', lines[from..to]), lines[from].Split(':')[0].Trim()) is { } part) yield return part;
        }
    }

    private static bool Begins(string line) =>
        line.Length > 2 && line.AsSpan().TrimStart() is var text && line.Length - text.Length is 0 or 2 && text.Length > 0 && text[0] is not ('#' or '-' or '}' or ']');

    private static YamlMappingNode? ParsePart(ContentReader reader, string text, string name)
    {
        try
        {
            // A list's own line has no records yet.
            return reader.Parse(new StringReader(text)) is YamlMappingNode { Children: [{ Value: YamlMappingNode }] } top ? top : null;
        }
        catch (ContentException error)
        {
            Log.Error($"{error.Message} (in \"{name}\")");
            return null;
        }
    }
}
