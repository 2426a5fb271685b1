/*
 * Parses a YAML file into nodes and builds objects from them, led by the type that each place
 * expects. ReadValue sends a node to ReadScalar, ReadList or ReadMap, and these come back to it
 * for what lies inside. Fill sets the members of a record through SetMember. Values that name
 * other things are put on the Later list, so Finish must be called after reading, or those members
 * stay unset. Try stands around single members and entries, logs what goes wrong there and lets
 * the rest be read.
 */
using System.Collections;
using System.Globalization;
using System.Numerics;
using YamlDotNet.Core;
using YamlDotNet.RepresentationModel;

namespace Hollowmere.Engine;

/// <summary>
/// Turns YAML into records and values by the declared members of their classes.
/// One wrong value is logged with its file, line and member and leaves that member at its default; the rest is read.
/// </summary>
public sealed class ContentReader(string file)
{
    public string File { get; } = file;

    /// <summary>What cannot be found yet while a file is read, such as references to nodes further down.</summary>
    internal readonly List<Action> Later = [];

    /// <summary>
    /// Asked before the resources when a name is looked up; null when there is no tree to search.
    /// </summary>
    internal Func<string, Type, object?>? FindInTree;

    /// <summary>
    /// The named records that can be referred to at the current depth. Fill opens a new scope over
    /// the one around it, ReadDictionary adds to it, and ReadScalar looks names up in it.
    /// </summary>
    private RecordNames? names;

    /// <summary>A file whose top is a mapping with a class tag ("!GameBalance") or a "type" key.</summary>
    public static object? ReadRecord(ResourceFile file)
    {
        var reader = new ContentReader(file.Path);
        if (reader.Parse() is not YamlMappingNode top) return null;
        // A tag wins over a "type" key. With neither, the caller gets the bare YAML node back.
        string? name = !top.Tag.IsEmpty ? top.Tag.Value.TrimStart('!') : Scalar(top, "type");
        if (name is null) return top;
        var type = ContentTypes.Find(name) ?? throw new ContentException(file.Path, top, $"unknown type \"{name}\"");
        var record = reader.ReadValue(top, type);
        reader.Finish();
        return record;
    }

    /// <summary>A file without a class tag, whose type the caller knows: a record, a list or a dictionary.</summary>
    public static T Read<T>(string path) where T : new()
    {
        // An empty file gives a new T with its defaults, not null.
        var reader = new ContentReader(path);
        var value = reader.Parse() is { } top ? (T)reader.ReadValue(top, typeof(T))! : new T();
        reader.Finish();
        return value;
    }

    public YamlNode? Parse() => ReadAhead.Take(File, ParseFile);

    internal static YamlNode? ParseFile(string path)
    {
        using var text = new StreamReader(path);
        return new ContentReader(path).Parse(text);
    }

    /// <summary>Some text in place of the whole file.</summary>
    public YamlNode? Parse(TextReader text)
    {
        var stream = new YamlStream();
        // Kept in a variable because an InvalidOperationException tells no place; the scanner's
        // position then serves as the line.
        var scanner = new Scanner(text);
        var parser = new KeysOnce(new Parser(scanner), key => Log.Error(new ContentException(File, key.Start.Line, $"\"{key.Value}\" stands here twice; the first one counts").Message));
        try { stream.Load(parser); }
        catch (YamlException error) { throw new ContentException(File, error.Start.Line, error.InnerException?.Message ?? error.Message); }
        catch (InvalidOperationException) { throw new ContentException(File, scanner.CurrentPosition.Line, "a bracket is not closed"); }
        // Further documents in the same file are not looked at.
        return stream.Documents.Count == 0 ? null : stream.Documents[0].RootNode;
    }

    /// <summary>Sets what had to wait until everything was read.</summary>
    public void Finish()
    {
        // Counted by index, since a waiting action may read a record that puts more actions at the
        // end of the list; a foreach would throw then.
        for (int i = 0; i < Later.Count; i++) Later[i]();
        Later.Clear();
        names = null;
    }

    /// <summary>Sets the members that a mapping names.</summary>
    public void Fill(object owner, YamlMappingNode values)
    {
        var around = names;
        names = new(around);
        foreach (var (key, value) in values.Children)
        {
            string name = Key(key);
            // The key "type" names the class and is no mistake, but a class with a member of that
            // name gets it set like the others.
            if (name == "type" && ContentMember.Find(owner.GetType(), name) is null) continue;
            if (ContentMember.Find(owner.GetType(), name) is not { } member)
            {
                Report(key, $"{owner.GetType().Name} has no field \"{name}\"");
                continue;
            }
            Try(value, name, () => SetMember(owner, member, value));
        }
        // Back to the outer scope, so that names from inside this record are not found by its
        // neighbours.
        names = around;
    }

    public object? ReadValue(YamlNode node, Type type)
    {
        if (Nullable.GetUnderlyingType(type) is { } inner) type = inner;
        // Plain style matters: ~ means nothing, while a quoted "~" or "" is a text. Value types go
        // on, so an empty number is refused as wrong.
        if (node is YamlScalarNode { Value: "" or "~" or "null" or null, Style: ScalarStyle.Plain } && !type.IsValueType) return null;
        return node switch
        {
            YamlScalarNode scalar => ReadScalar(scalar, type),
            YamlSequenceNode list => ReadList(list, type),
            YamlMappingNode map => ReadMap(map, type),
            _ => throw Wrong(node, type),
        };
    }

    /// <summary>
    /// Logs and returns, so reading goes on; to give up a value, throw a ContentException instead.
    /// </summary>
    public void Report(YamlNode at, string message) => Log.Error(new ContentException(File, at, message).Message);

    private void SetMember(object owner, ContentMember member, YamlNode value)
    {
        // The whole value waits if it is a name or a list with a name in it. A mapping is read at
        // once, and its own members wait where they need to.
        if (Refers(value, member.Type)) Postpone(value, member.Name, Set);
        else Set();

        void Set()
        {
            var read = ReadValue(value, member.Type);
            // Guards defaults against a key with nothing after it. For a member that may be null,
            // "Icon: ~" clears it, but a bare "Icon:" is reported and changes nothing.
            if (read is null && member.Get(owner) is not null && !(member.MayBeNull && value is YamlScalarNode { Value: { Length: > 0 } }))
                Report(value, $"\"{member.Name}\" is empty; it stays as it was");
            else member.Set(owner, read);
        }
    }

    /// <summary>Whether a value names others, who may stand further down.</summary>
    private static bool Refers(YamlNode node, Type type) => node switch
    {
        YamlScalarNode { Value.Length: > 0 } => IsReference(type) || IsRecord(type),
        YamlSequenceNode list => ElementOf(type) is { } element && list.Any(entry => Refers(entry, element)),
        _ => false,
    };

    private void Postpone(YamlNode at, string name, Action read)
    {
        // By the time the action runs, names points elsewhere. The scope is therefore remembered
        // here and put back before reading; records added to it in the meantime are found as well.
        var here = names;
        Later.Add(() =>
        {
            names = here;
            Try(at, name, read);
        });
    }

    private void Try(YamlNode at, string name, Action read)
    {
        // A ContentException has file and line in its message already; others, such as a failed
        // conversion, get the place of the value added.
        try { read(); }
        catch (ContentException error) { Log.Error(error.Message); }
        catch (Exception error) { Report(at, $"\"{name}\": {error.Message}"); }
    }

    private static bool IsReference(Type type) => typeof(EngineObject).IsAssignableFrom(type);

    /// <summary>A class that content writes as a mapping and has no shorter form for.</summary>
    private static bool IsRecord(Type type) =>
        (type.IsClass || type.IsInterface) && type != typeof(string) && type != typeof(object) && !typeof(IEnumerable).IsAssignableFrom(type)
        && !IsReference(type) && !type.IsDefined(typeof(SharedAttribute), true) && ContentText.Reader(type) is null;

    /// <summary>
    /// The tree comes first, so a thing near at hand hides a resource of the same name. The result
    /// is not null: a name that nobody knows throws.
    /// </summary>
    private object FindReference(YamlNode at, string name, Type type) =>
        FindInTree?.Invoke(name, type) ?? FindResource(name, type) ?? throw new ContentException(File, at, $"there is no {type.Name} \"{name}\"");

    private static object? FindResource(string name, Type type)
    {
        // The name may stand for a node template where a behaviour is wanted; its first behaviour
        // of a fitting type is taken then.
        var found = Resources.Load(name);
        if (type.IsInstanceOfType(found)) return found;
        return found is Node template ? template.Behaviours.FirstOrDefault(type.IsInstanceOfType) : null;
    }

    private object ReadScalar(YamlScalarNode scalar, Type type)
    {
        string text = scalar.Value ?? "";
        if (type == typeof(string) || type == typeof(object)) return text;
        if (IsReference(type)) return FindReference(scalar, text, type);
        if (IsRecord(type)) return names?.Find(text, type) ?? throw new ContentException(File, scalar, $"no {type.Name} is called \"{text}\" here");
        // The invariant culture reads "1.5" alike on machines whose own language writes a decimal
        // comma.
        if (type == typeof(float)) return float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out float f) ? f : throw Wrong(scalar, type);
        if (type == typeof(int)) return int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out int i) ? i : throw Wrong(scalar, type);
        if (type == typeof(bool)) return text switch { "true" or "yes" or "1" => true, "false" or "no" or "0" => false, _ => throw Wrong(scalar, type) };
        // The exact spelling goes first, for an enum may have members that differ in case alone.
        if (type.IsEnum) return Enum.TryParse(type, text, out var member) || Enum.TryParse(type, text, true, out member) ? member : throw Wrong(scalar, type);
        if (type == typeof(Color)) return Color.TryParse(text, out var color) ? color : throw Wrong(scalar, type);
        // Takes the remaining primitives. "300" for a byte throws an OverflowException, which Try
        // reports with its line.
        if (type.IsPrimitive) return Convert.ChangeType(text, type, CultureInfo.InvariantCulture);
        if (type.IsDefined(typeof(SharedAttribute), true) && Resources.Load(text) is { } shared && type.IsInstanceOfType(shared)) return shared;
        if (ContentText.Reader(type) is { } parse) return parse(text);
        if (type == typeof(Sprite))
        {
            Report(scalar, $"there is no sprite \"{text}\"; a mark stands in its place");
            return Sprite.Missing;
        }
        if (type.IsDefined(typeof(SharedAttribute), true)) throw new ContentException(File, scalar, $"there is no {type.Name} \"{text}\"");
        throw Wrong(scalar, type);
    }

    /// <summary>
    /// Short value types need their exact count; three numbers for a Vector2 match nothing below
    /// and end as wrong.
    /// </summary>
    private object ReadList(YamlSequenceNode list, Type type)
    {
        if (type == typeof(Vector2) && list.Children.Count == 2) return new Vector2(Number(list[0]), Number(list[1]));
        if (type == typeof(Vector3) && list.Children.Count == 3) return new Vector3(Number(list[0]), Number(list[1]), Number(list[2]));
        if (type == typeof(Vector4) && list.Children.Count == 4) return new Vector4(Number(list[0]), Number(list[1]), Number(list[2]), Number(list[3]));
        if (type == typeof(Rect) && list.Children.Count == 4) return new Rect(Number(list[0]), Number(list[1]), Number(list[2]), Number(list[3]));
        if (type == typeof(Color) && list.Children.Count is 3 or 4)
            return new Color(Number(list[0]), Number(list[1]), Number(list[2]), list.Children.Count == 4 ? Number(list[3]) : 1);
        // Must come before the last line, because a List is itself a class that could be created
        // and would be filled as a record.
        if (ElementOf(type) is { } element) return Collect(type, element, list);
        return type is { IsClass: true, IsAbstract: false } && type != typeof(string) ? ReadInOrder(list, type) : throw Wrong(list, type);
    }

    /// <summary>A short record written as the list of its first fields.</summary>
    private object ReadInOrder(YamlSequenceNode list, Type type)
    {
        var members = ContentMember.Of(type);
        if (list.Children.Count > members.Length) throw Wrong(list, type);
        object record = Activator.CreateInstance(type)!;
        // So [3, 7] sets the first two members, those of base classes first, and the others keep
        // their defaults.
        for (int i = 0; i < list.Children.Count; i++) SetMember(record, members[i], list[i]);
        return record;
    }

    private object Collect(Type type, Type element, YamlSequenceNode nodes)
    {
        // Gathered in a list even for an array, as faulty entries drop out and the length is known
        // at the end: [1, x, 3] for an int[] logs x and gives two entries.
        var list = (IList)Activator.CreateInstance(typeof(List<>).MakeGenericType(element))!;
        foreach (var node in nodes)
            Try(node, element.Name, () =>
            {
                if (ReadValue(node, element) is { } entry) list.Add(entry);
                else Report(node, "an entry of this list is empty");
            });
        if (!type.IsArray) return list;
        var array = Array.CreateInstance(element, list.Count);
        list.CopyTo(array, 0);
        return array;
    }

    private object ReadMap(YamlMappingNode map, Type type)
    {
        if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(Dictionary<,>)) return ReadDictionary(map, type);
        // A tag may choose a class derived from the declared type, which is how a member of an
        // abstract type or an interface gets a value.
        if (!map.Tag.IsEmpty)
            type = ContentTypes.Find(map.Tag.Value.TrimStart('!')) is { } named && type.IsAssignableFrom(named) ? named
                : throw new ContentException(File, map, $"unknown type \"{map.Tag.Value.TrimStart('!')}\"");
        if (type.IsAbstract || type.IsPrimitive || type == typeof(string)) throw Wrong(map, type);
        // Needs a public constructor without parameters in classes that content creates.
        object record = Activator.CreateInstance(type)!;
        // Such a record takes names that are not its members, so its values are handed over as
        // numbers and Fill is left out.
        if (record is INamedNumbers numbers)
            foreach (var (name, value) in map.Children) Try(value, Text(name), () => numbers.Set(Text(name), Number(value)));
        else Fill(record, map);
        return record;
    }

    private IDictionary ReadDictionary(YamlMappingNode map, Type type)
    {
        var dictionary = (IDictionary)Activator.CreateInstance(type)!;
        var (key, value) = (type.GenericTypeArguments[0], type.GenericTypeArguments[1]);
        foreach (var (k, v) in map.Children)
            Try(v, Text(k), () =>
            {
                // Keys go through ReadValue too, so they may be numbers or enum members. "1" and
                // "01" are the same int key: the second Add throws, Try logs it, and the first
                // stays.
                object name = ReadValue(k, key)!;
                if (Refers(v, value)) Postpone(v, Text(k), () => dictionary.Add(name, ReadValue(v, value)));
                else if (ReadValue(v, value) is not { } entry) Report(v, $"\"{Text(k)}\" is empty");
                else
                {
                    dictionary.Add(name, entry);
                    // Makes the record known under its key, so that other values can refer to it
                    // by that name. At the top of a file no Fill is running, and there is no scope
                    // to add to.
                    if (IsRecord(value)) names?.Add(Text(k), entry);
                }
            });
        return dictionary;
    }

    /// <summary>
    /// Gives null for what is neither an array nor exactly a List, and ReadList and Refers take
    /// that as "no list".
    /// </summary>
    internal static Type? ElementOf(Type type) =>
        type.IsArray ? type.GetElementType() : type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>) ? type.GenericTypeArguments[0] : null;

    /// <summary>
    /// Null when the key is missing as well as when its value is a list or a mapping.
    /// </summary>
    internal static string? Scalar(YamlMappingNode map, string key) =>
        map.Children.TryGetValue(new YamlScalarNode(key), out var value) ? (value as YamlScalarNode)?.Value : null;

    internal string Key(YamlNode key) =>
        key is YamlScalarNode { Value: { } name } ? name : throw new ContentException(File, key, "a name belongs before the colon");

    private static string Text(YamlNode node) => (node as YamlScalarNode)?.Value ?? "";

    /// <summary>
    /// Goes through ReadValue for the same checks as a float member; an empty node throws there, so
    /// the cast meets no null.
    /// </summary>
    private float Number(YamlNode node) => (float)ReadValue(node, typeof(float))!;

    /// <summary>
    /// Returns the exception, so that callers can throw it inside an expression. "abc" for a float
    /// reads: "abc" is no Single.
    /// </summary>
    private ContentException Wrong(YamlNode node, Type type) =>
        new(File, node, $"{(node is YamlScalarNode s ? $"\"{s.Value}\"" : "this")} is no {type.Name}");
}

/// <summary>Lets a class of the game be written as a plain text in content, such as an expression.</summary>
public static class ContentText
{
    /// <summary>
    /// Filled before content is read, for a type with a reader no longer counts as a record, and
    /// its texts are parsed instead of looked up by name.
    /// </summary>
    private static readonly Dictionary<Type, Func<string, object>> Readers = [];

    /// <summary>
    /// Registering a type again replaces its former parser. A parser may throw to refuse a text;
    /// when Try surrounds the read, the message is logged with its place.
    /// </summary>
    public static void Read<T>(Func<string, T> parse) where T : notnull => Readers[typeof(T)] = text => parse(text);

    /// <summary>
    /// Looks for the exact type, so a derived class needs a reader of its own.
    /// </summary>
    internal static Func<string, object>? Reader(Type type) => Readers.GetValueOrDefault(type);
}
