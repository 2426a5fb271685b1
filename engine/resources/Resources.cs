namespace Hollowmere.Engine;

/// <summary>
/// Everything that ships beside the program, by name and without a type. The first folder below the content folder is a
/// room ("templates", "sounds" ...) that says how its files are read and is no part of the name:
/// <c>content/templates/objects/chest.yaml</c> is "objects/chest". The same name gives the same instance.
/// </summary>
public static class Resources
{
    private static readonly Dictionary<string, Func<ResourceFile, object?>> Readers = [];
    private static readonly Dictionary<string, object?> Loaded = [];
    private static readonly HashSet<string> Reading = [];
    private static readonly List<Func<string, object?>> Providers = [];
    private static readonly Queue<ResourceLoad> Waiting = new();
    private static Dictionary<string, ResourceFile>? files;
    private static string? root;

    static Resources()
    {
        Room("templates", ".yaml", file => TemplateReader.ReadTemplate(file));
        Room("scenes", ".yaml", file => file);
        Room("data", ".yaml", file => ContentReader.ReadRecord(file));
        Room("texts", ".txt", file => file.ReadText());
        Room("texts", ".yaml", file => ContentReader.ReadRecord(file));
        Sprites.Register();
        StateMachine.Register();
        Shader.Register();
        BitmapFont.Register();
        Call.Register();
        Texture.Register();
        SortingLayer.Register();
        FlowGraph.Register();
        FrameLoop.On(Moment.Input, LoadWaiting);
    }

    /// <summary>The folder that holds the content: beside the program, or above it in a source tree.</summary>
    public static string Root
    {
        get => root ??= FindRoot();
        set { root = value; Forget(); Audio.Book = null!; }        // the sounds are read from there as well
    }

    /// <summary>Tells how the files of a room with one ending become resources.</summary>
    public static void Room(string room, string ending, Func<ResourceFile, object?> read)
    {
        Readers[room + ending] = read;
        files = null;
    }

    /// <summary>
    /// Adds a source of resources that are no files of their own, such as the sprites of an atlas. The latest is asked first,
    /// so that the game's own records don't wait until all atlases are read.
    /// </summary>
    public static void Provide(Func<string, object?> find) => Providers.Insert(0, find);

    public static bool Exists(string name) => Files.ContainsKey(name) || Load(name) != null;

    /// <summary>The resource, or null when there is none of this name; a broken one is logged once and then counts as missing.</summary>
    public static object? Load(string name)
    {
        if (Loaded.TryGetValue(name, out var known)) return known;
        object? made = null;
        if (Files.TryGetValue(name, out var file))
        {
            if (!Reading.Add(name))
            {
                Log.Error($"{file.Path}: is needed to make itself");
                return null;
            }
            try { made = Readers[file.Room + file.Ending](file); }
            catch (ContentException error) { Log.Error(error.Message); }
            catch (Exception error) { Log.Error($"{file.Path}: cannot be read: {error.Message}"); }
            Reading.Remove(name);
        }
        for (int i = 0; made is null && i < Providers.Count; i++) made = Providers[i](name);
        return Loaded[name] = made;
    }

    /// <summary>Makes a resource known while its last references are still being found, as they may lead back to it.</summary>
    internal static void Announce(ResourceFile file, object made) => Loaded[file.Name] = made;

    /// <summary>The resource as a class; for a behaviour class, that behaviour of the template.</summary>
    public static T? Load<T>(string name) where T : class
    {
        var resource = Load(name);
        return resource as T ?? (resource as Node)?.Get<T>();
    }

    /// <summary>Loads in one of the next frames; ask the result whether it is done.</summary>
    public static ResourceLoad LoadAsync(string name)
    {
        var load = new ResourceLoad(name);
        Waiting.Enqueue(load);
        return load;
    }

    /// <summary>The names of all files that begin with a text, sorted.</summary>
    public static IEnumerable<string> Names(string start = "") =>
        Files.Keys.Where(n => n.StartsWith(start, StringComparison.Ordinal)).Order(StringComparer.Ordinal);

    /// <summary>All files of a room, sorted by name.</summary>
    public static IEnumerable<ResourceFile> InRoom(string room) => Files.Values.Where(f => f.Room == room).OrderBy(f => f.Name, StringComparer.Ordinal);

    internal static ResourceFile? File(string name) => Files.GetValueOrDefault(name);

    /// <summary>Forgets all instances, so that the next load reads the files again.</summary>
    public static void Forget()
    {
        Loaded.Clear();
        Sprites.Forget();
        files = null;
    }

    /// <summary>Nobody waits for what was still to come.</summary>
    internal static void Reset() => Waiting.Clear();

    private static Dictionary<string, ResourceFile> Files => files ??= ListFiles();

    private static Dictionary<string, ResourceFile> ListFiles()
    {
        var found = new Dictionary<string, ResourceFile>();
        if (!Directory.Exists(Root)) return found;
        foreach (var path in Directory.EnumerateFiles(Root, "*", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
        {
            string inside = System.IO.Path.GetRelativePath(Root, path).Replace('\\', '/');
            int slash = inside.IndexOf('/');
            string ending = System.IO.Path.GetExtension(inside);
            if (slash < 0 || !Readers.ContainsKey(inside[..slash] + ending)) continue;
            var file = new ResourceFile(path, inside[..slash], inside[(slash + 1)..^ending.Length], ending);
            if (!found.TryAdd(file.Name, file)) Log.Error($"{path}: the name \"{file.Name}\" is already taken by {found[file.Name].Path}");
        }
        return found;
    }

    private static string FindRoot()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder != null; folder = folder.Parent)
        {
            string content = System.IO.Path.Combine(folder.FullName, "content");
            // Any folder above may be called "content"; only the game's own holds scenes.
            if (Directory.Exists(System.IO.Path.Combine(content, "scenes"))) return content;
        }
        Log.Error("There is no content folder beside the program.");
        return System.IO.Path.Combine(AppContext.BaseDirectory, "content");
    }

    /// <summary>Gives the waiting loads a few milliseconds of each frame.</summary>
    private static void LoadWaiting()
    {
        double until = Time.Real + 0.004;
        while (Waiting.TryDequeue(out var load))
        {
            load.Finish(Load(load.Name));
            if (Time.Real > until) return;
        }
    }
}

/// <summary>A content file and how it is called.</summary>
public sealed record ResourceFile(string Path, string Room, string Name, string Ending)
{
    public string ReadText() => File.ReadAllText(Path);

    /// <summary>A file of the same name with another ending: the picture beside its description.</summary>
    public string Beside(string ending) => System.IO.Path.ChangeExtension(Path, ending);
}

/// <summary>A resource on its way.</summary>
public sealed class ResourceLoad(string name)
{
    public string Name { get; } = name;
    public bool Done { get; private set; }
    public object? Result { get; private set; }

    internal void Finish(object? result) => (Result, Done) = (result, true);
}
