using System.Collections;
using System.Reflection;
using Hollowmere.Engine;
using YamlDotNet.RepresentationModel;

namespace Hollowmere;

/// <summary>
/// Reads the balance from the files below "game_data". A file names lists, a list its records by their ids:
/// <c>items_data: { wood: { stack_count: 20 } }</c>. Several files can add to a list.
/// </summary>
internal static class BalanceReader
{
    private const string FOLDER = "game_data/";

    public static GameBalance? Read()
    {
        var files = Resources.InRoom("data").Where(file => file.Name.StartsWith(FOLDER, StringComparison.Ordinal)).ToList();
        if (files.Count == 0) return null;
        var balance = new GameBalance();
        foreach (var file in files) ReadFile(balance, new ContentReader(file.Path));
        return balance;
    }

    private static void ReadFile(GameBalance balance, ContentReader reader)
    {
        if (reader.Parse() is not YamlMappingNode top) return;
        foreach (var (key, value) in top.Children)
        {
            if (FindList(balance, key.ToString()) is { } list) ReadRecords(list, reader, (YamlMappingNode)value);
            else reader.Report(key, $"the balance has no list \"{key}\"");
        }
    }

    private static IList? FindList(GameBalance balance, string name) =>
        typeof(GameBalance).GetField(name, BindingFlags.Instance | BindingFlags.Public)?.GetValue(balance) as IList;

    private static void ReadRecords(IList list, ContentReader reader, YamlMappingNode records)
    {
        var type = list.GetType().GenericTypeArguments[0];
        foreach (var (id, fields) in records.Children)
        {
            var record = Activator.CreateInstance(type)!;
            if (fields is YamlMappingNode map) reader.Fill(record, map);
            SetId(record, id.ToString());
            list.Add(record);
        }
    }

    private static void SetId(object record, string id)
    {
        if (record is BalanceBaseObject definition) definition.id = id;
        else ((LevelGrades)record).grade_id = id;
    }
}
