using System.Collections;
using System.Reflection;
using Hollowmere.Engine;
using YamlDotNet.RepresentationModel;

namespace Hollowmere;

/// <summary>
/// Reads the balance from the files below "game_data". A file names lists, and a list its records by their ids:
/// <c>items_data: { axe_1: { type: Axe } }</c>. A record can be "like" another of its list, in whatever file that
/// stands, and changes what it names. What is only a "pattern" for others is no record itself. A mistake costs only itself.
/// </summary>
public sealed class BalanceReader
{
    private const string FOLDER = "game_data/";

    private static readonly YamlScalarNode like = new("like"), pattern = new("pattern");

    private readonly Dictionary<(IList List, string Id), Source> _known = [];

    /// <summary>A record, where it stands, and what it says itself.</summary>
    public sealed record Source(object record, ContentReader reader, long line, YamlMappingNode fields)
    {
        public string file => reader.File;

        /// <summary>It exists only for those that are like it.</summary>
        public bool is_pattern => fields.Children.ContainsKey(pattern);
    }

    public readonly List<Source> sources = [];

    public readonly GameBalance balance = new();

    /// <summary>False when there are no files.</summary>
    public bool ReadAll()
    {
        var readers = Resources.InRoom("data").Where(file => file.Name.StartsWith(FOLDER, StringComparison.Ordinal))
            .Select(file => new ContentReader(file.Path)).ToList();
        foreach (var reader in readers)
        {
            foreach (var part in BalanceFile.Parse(reader)) ReadLists(reader, part);
        }
        foreach (var ((list, _), source) in _known) Fill(source.record, list, source, []);
        foreach (var reader in readers) reader.Finish();
        return readers.Count > 0;
    }

    private void ReadLists(ContentReader reader, YamlMappingNode top)
    {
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
            var source = new Source(Activator.CreateInstance(type)!, reader, key.Start.Line, value as YamlMappingNode ?? []);
            if (!_known.TryAdd((list, id), source))
            {
                reader.Report(key, $"there is a \"{id}\" already");
                continue;
            }
            if (!source.is_pattern) list.Add(source.record);
            sources.Add(source);
            SetId(source.record, id);
        }
    }

    /// <summary>Gives a record what its model says, and then what it says itself.</summary>
    private void Fill(object record, IList list, Source source, HashSet<Source> models)
    {
        if (source.fields.Children.TryGetValue(like, out var model))
        {
            models.Add(source);
            if (!_known.TryGetValue((list, model.ToString()), out var taken)) source.reader.Report(model, $"there is no \"{model}\" to be like");
            else if (models.Contains(taken)) source.reader.Report(model, $"\"{model}\" is like this record itself");
            else Fill(record, list, taken, models);
        }
        source.reader.Fill(record, new YamlMappingNode(source.fields.Children.Where(static field => !field.Key.Equals(like) && !field.Key.Equals(pattern))));
    }

    private static void SetId(object record, string id)
    {
        if (record is BalanceBaseObject definition) definition.id = id;
        else ((LevelGrades)record).grade_id = id;
    }
}
