/*
 * Reads templates and scenes as plain YAML and follows their behaviours with the help of
 * reflection, without creating any object. Look descends to the "behaviours" mappings,
 * LookAtBehaviour finds the type for a key, and LookAt walks the values alongside the fields of
 * that type. The field decides which kind of name a value must be; Run puts the file before the
 * line.
 */
using System.Reflection;
using Hollowmere.Engine;
using YamlDotNet.RepresentationModel;

namespace Hollowmere.Studio.Check;

/// <summary>Looks at what the behaviours in templates and scenes name: who lives his day there, where a door leads, what is heard.</summary>
internal static class PlaceCheck
{
    private const string Behaviours = "behaviours";

    /// <summary>The engine knows nothing of the game's kinds of names.</summary>
    private static readonly Dictionary<(Type, string), Target> OfTheEngine = new() { [(typeof(AmbientSound), nameof(AmbientSound.Sound))] = Target.Sound };

    public static IEnumerable<string> Run() =>
        from room in (string[])["templates", "scenes"]
        from file in Resources.InRoom(room)
        from problem in Look(new ContentReader(file.Path).Parse())
        select $"{Path.GetRelativePath(Resources.Root, file.Path)}:{problem}";

    private static IEnumerable<string> Look(YamlNode? node) => node switch
    {
        YamlSequenceNode list => list.Children.SelectMany(Look),
        YamlMappingNode map => map.Children.SelectMany(static part => part.Key.ToString() == Behaviours && part.Value is YamlMappingNode all ? all.Children.SelectMany(LookAtBehaviour) : Look(part.Value)),
        _ => [],
    };

    /// <summary>
    /// A key that ContentTypes doesn't know is passed over here.
    /// </summary>
    private static IEnumerable<string> LookAtBehaviour(KeyValuePair<YamlNode, YamlNode> behaviour) =>
        ContentTypes.Find(behaviour.Key.ToString()) is { } type ? LookAt(type, behaviour.Value, null) : [];

    /// <summary>
    /// The target travels down with the value. A list hands it to its elements; a dictionary
    /// applies it to its keys, while its values start without one and get theirs from the fields of
    /// their own type. The last generic argument is the element type of a list and the value type
    /// of a dictionary. An empty scalar names nothing and passes.
    /// </summary>
    private static IEnumerable<string> LookAt(Type type, YamlNode value, Target? target) => value switch
    {
        YamlScalarNode { Value: { Length: > 0 } id } => target is { } wanted && !References.Exists(wanted, id) ? [$"{value.Start.Line}: there is no {References.NameOf(wanted)} \"{id}\""] : [],
        YamlSequenceNode list when type.IsGenericType => list.Children.SelectMany(one => LookAt(type.GetGenericArguments()[^1], one, target)),
        YamlMappingNode map when type.IsGenericType => map.Children.SelectMany(one => LookAt(typeof(string), one.Key, target).Concat(LookAt(type.GetGenericArguments()[^1], one.Value, null))),
        YamlMappingNode map => map.Children.SelectMany(one => FindField(type, one.Key.ToString()) is { } field ? LookAt(field.FieldType, one.Value, TargetOf(field)) : []),
        _ => [],
    };

    private static Target? TargetOf(FieldInfo field) =>
        References.TargetOf(field) ?? (OfTheEngine.TryGetValue((field.DeclaringType!, field.Name), out var target) ? target : null);

    /// <summary>
    /// Only public fields, in any case: content that writes "sound" finds the field Sound.
    /// </summary>
    private static FieldInfo? FindField(Type type, string name) => type.GetFields().FirstOrDefault(field => field.Name.Equals(name, StringComparison.OrdinalIgnoreCase));
}
