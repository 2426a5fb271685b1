using System.Collections;
using System.Reflection;
using Hollowmere.Engine;
using YamlDotNet.RepresentationModel;

namespace Hollowmere;

/// <summary>
/// Reads the balance from the files below "game_data". A file names lists, and a list its records by their ids:
/// <c>items_data: { axe_1: { type: Axe } }</c>. A record can be "like" one that stands before it, and changes what it names.
/// </summary>
public sealed class BalanceReader
{
    private const string FOLDER = "game_data/";

    private static readonly YamlScalarNode like = new("like");

    private readonly Dictionary<(IList List, string Id), YamlMappingNode> _known = [];

    /// <summary>A record, where it stands, and all that it says or takes over.</summary>
    public readonly record struct Source(object record, string file, long line, YamlMappingNode fields);

    public readonly List<Source> sources = [];

    public readonly GameBalance balance = new();

    /// <summary>False when there are no files.</summary>
    public bool ReadAll()
    {
        var files = Resources.InRoom("data").Where(file => file.Name.StartsWith(FOLDER, StringComparison.Ordinal)).ToList();
        foreach (var file in files) ReadFile(new ContentReader(file.Path));
        return files.Count > 0;
    }

    private void ReadFile(ContentReader reader)
    {
        if (reader.Parse() is not YamlMappingNode top) return;
        foreach (var (key, value) in top.Children)
        {
            if (FindList(key.ToString()) is { } list && value is YamlMappingNode records) ReadRecords(list, reader, records);
            else reader.Report(key, $"the balance has no list \"{key}\" of records by id");
        }
    }

    private IList? FindList(string name) =>
        typeof(GameBalance).GetField(name, BindingFlags.Instance | BindingFlags.Public)?.GetValue(balance) as IList;

    private void ReadRecords(IList list, ContentReader reader, YamlMappingNode records)
    {
        var type = list.GetType().GenericTypeArguments[0];
        foreach (var (key, value) in records.Children)
        {
            var id = key.ToString();
            var fields = TakeOver(list, reader, value as YamlMappingNode ?? []);
            if (!_known.TryAdd((list, id), fields))
            {
                reader.Report(key, $"there is a \"{id}\" already");
                continue;
            }
            var record = Activator.CreateInstance(type)!;
            reader.Fill(record, fields);
            SetId(record, id);
            list.Add(record);
            sources.Add(new Source(record, reader.File, key.Start.Line, fields));
        }
    }

    /// <summary>The fields of the record that this one is like, under its own.</summary>
    private YamlMappingNode TakeOver(IList list, ContentReader reader, YamlMappingNode fields)
    {
        if (!fields.Children.TryGetValue(like, out var model)) return fields;
        if (!_known.TryGetValue((list, model.ToString()), out var taken))
        {
            reader.Report(model, $"there is no \"{model}\" before this record");
            taken = [];
        }
        var all = new YamlMappingNode(taken.Children);
        foreach (var (name, value) in fields.Children)
        {
            if (!name.Equals(like)) all.Children[name] = value;
        }
        return all;
    }

    private static void SetId(object record, string id)
    {
        if (record is BalanceBaseObject definition) definition.id = id;
        else ((LevelGrades)record).grade_id = id;
    }
}
