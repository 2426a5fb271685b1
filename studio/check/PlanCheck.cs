/*
 * Matches the keys of DailyLife plans with the people they could lead. People are the parts in
 * templates and scenes that use a "wgo/" template, together with the refugees who arrive later.
 * Reported are a key that fits several people and a person whom a second key fits.
 */
using Hollowmere.Engine;
using YamlDotNet.RepresentationModel;

namespace Hollowmere.Studio.Check;

/// <summary>A plan for the day leads one person, and a person follows one plan; else somebody stands where another one should.</summary>
internal static class PlanCheck
{
    private const string Placed = "wgo/";

    private sealed record Person(string Id, string Tag)
    {
        /// <summary>
        /// DailyLife.IsId decides whether a key is compared with the id or the tag, so a person can
        /// be met by two different keys.
        /// </summary>
        public bool Fits(string key) => key == (DailyLife.IsId(key) ? Id : Tag);
    }

    public static IEnumerable<string> Run()
    {
        // Kept as a list because it is gone through twice: all people must be known before the
        // first plan is judged.
        var parts = (from room in (string[])["templates", "scenes"]
                     from file in Resources.InRoom(room)
                     from part in (new ContentReader(file.Path).Parse()?.AllNodes ?? []).OfType<YamlMappingNode>()
                     select (File: Path.GetRelativePath(Resources.Root, file.Path), Part: part)).ToList();
        var newcomers = new RefugeeCampData().refugee_to_spawn_ordered_list.Select(static one => new Person(one.obj_id, one.custom_tag));
        var people = parts.Select(static one => PersonIn(one.Part)).OfType<Person>().Concat(newcomers).ToList();
        var planned = new Dictionary<Person, string>();
        foreach (var (file, part) in parts)
            foreach (var key in (Find(part, nameof(DailyLife), nameof(DailyLife.people)) as YamlMappingNode)?.Children.Keys ?? [])
            {
                // A key that fits several people is reported and not noted down as anybody's plan;
                // one that fits nobody is passed over.
                var led = people.FindAll(person => person.Fits(key.ToString()));
                if (led.Count > 1) yield return $"{file}:{key.Start.Line}: the plan of \"{key}\" fits {led.Count} people";
                else if (led is [var person] && !planned.TryAdd(person, key.ToString())) yield return $"{file}:{key.Start.Line}: \"{key}\" has a plan already, as \"{planned[person]}\"";
            }
    }

    /// <summary>
    /// "wgo/smith" gives the id smith. Without a custom tag the tag is empty.
    /// </summary>
    private static Person? PersonIn(YamlMappingNode part) =>
        Find(part, "use")?.ToString() is { } template && template.StartsWith(Placed, StringComparison.Ordinal)
            ? new(template[Placed.Length..], Find(part, "behaviours", nameof(WorldGameObject), nameof(WorldGameObject.custom_tag))?.ToString() ?? "")
            : null;

    private static YamlNode? Find(YamlNode? node, params ReadOnlySpan<string> path)
    {
        // Once a step is missing the node is null and stays so to the end of the path.
        foreach (var name in path) node = node is YamlMappingNode map && map.Children.TryGetValue(name, out var below) ? below : null;
        return node;
    }
}
