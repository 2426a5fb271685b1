namespace Hollowmere.Engine;

/// <summary>
/// The loaded scenes. A scene can replace all others or be added to them; loading begins at the start of the next
/// frame, takes a few milliseconds of each, and what must outlive any scene moves to <see cref="Lasting"/> with <see cref="Keep"/>.
/// Searches go through the scenes in the order of their loading, the lasting one first, and in hierarchy order within.
/// </summary>
public static class Scenes
{
    private static readonly List<Scene> All = [];
    private static readonly Queue<SceneLoad> Pending = new();
    private static readonly List<Scene> Leaving = [];
    private static SceneReader? reading;

    public static Scene Lasting { get; private set; } = new("lasting");

    /// <summary>Where new nodes without a parent go.</summary>
    public static Scene Active { get; set; } = Lasting;

    public static event Action<Scene>? SceneLoaded;

    /// <summary>A scene that cannot be read comes empty; whoever needs it hears of it here.</summary>
    public static event Action<SceneLoad>? LoadFailed;

    public static IReadOnlyList<Scene> Loaded => All;

    public static SceneLoad Load(string name) => Enqueue(new(name, additive: false));

    public static SceneLoad LoadAdditive(string name) => Enqueue(new(name, additive: true));

    public static Scene? Get(string name) => All.Find(s => s.Name == name);

    /// <summary>Only reads a scene, to hear what is wrong with it.</summary>
    public static void TryOut(string name) => new SceneReader(name).ReadOn(double.PositiveInfinity);

    /// <summary>Ends a scene with everything in it at the end of this frame.</summary>
    public static void Unload(Scene scene) => Leaving.Add(scene);

    /// <summary>Lets a node (with all below it) survive the end of its scene.</summary>
    public static void Keep(Node node)
    {
        if (node.Parent != null) node.SetParent(null);
        if (node.Scene == Lasting) return;
        node.Leave();
        Lasting.Roots.Add(node);
        node.Enter(Lasting);
    }

    /// <summary>The first behaviour of a class in all scenes; by default only on active nodes.</summary>
    public static T? Find<T>(bool inactiveToo = false) where T : class
    {
        if (FindIn<T>(Lasting, inactiveToo) is { } lasting) return lasting;
        foreach (var scene in All) if (FindIn<T>(scene, inactiveToo) is { } found) return found;
        return null;
    }

    public static List<T> FindAll<T>(bool inactiveToo = false) where T : class
    {
        var found = new List<T>();
        foreach (var root in Lasting.Roots) if (inactiveToo || root.Active) root.GetAllBelow(found, inactiveToo);
        foreach (var scene in All) foreach (var root in scene.Roots) if (inactiveToo || root.Active) root.GetAllBelow(found, inactiveToo);
        return found;
    }

    /// <summary>The first active node of a name, or at the end of a path such as "main menu/buttons" that begins anywhere.</summary>
    public static Node? FindNode(string path)
    {
        int slash = path.IndexOf('/');
        var (name, rest) = slash < 0 ? (path, null) : (path[..slash], path[(slash + 1)..]);
        if (FindNode(Lasting.Roots, name, rest) is { } lasting) return lasting;
        foreach (var scene in All) if (FindNode(scene.Roots, name, rest) is { } found) return found;
        return null;
    }

    private static Node? FindNode(IReadOnlyList<Node> nodes, string name, string? rest)
    {
        for (int i = 0; i < nodes.Count; i++)
        {
            var node = nodes[i];
            if (!node.Active) continue;
            if (node.Name == name && (rest is null ? node : node.Find(rest)) is { Active: true } here) return here;
            if (FindNode(node.Children, name, rest) is { } found) return found;
        }
        return null;
    }

    private static T? FindIn<T>(Scene scene, bool inactiveToo) where T : class
    {
        foreach (var root in scene.Roots) if ((inactiveToo || root.Active) && root.GetBelow<T>(inactiveToo) is { } found) return found;
        return null;
    }

    private static SceneLoad Enqueue(SceneLoad load)
    {
        Pending.Enqueue(load);
        return load;
    }

    /// <summary>Seconds of a frame that loading may take. Unless frames keep pace (<see cref="FrameLoop"/>), a scene comes in one.</summary>
    public static double LoadingTime { get; set; } = double.PositiveInfinity;

    /// <summary>Goes on with the oldest load. A finished scene comes, and those that it replaces go, in one frame.</summary>
    internal static void BeginFrame()
    {
        if (!Pending.TryPeek(out var load)) return;
        try
        {
            reading ??= new(load.Name);
            load.Progress = reading.ReadOn(LoadingTime);
            if (!reading.Done) return;
        }
        catch (Exception error)
        {
            load.Error = error;
            Log.Exception(error);
            Guard.Raise(LoadFailed, load, load.Name);
        }
        var roots = load.Error is null ? reading!.Roots : [];
        reading = null;
        Pending.Dequeue();
        Open(load, roots);
    }

    private static void Open(SceneLoad load, List<Node> roots)
    {
        if (!load.Additive) while (All.Count > 0) End(All[^1]);
        var scene = new Scene(load.Name);
        All.Add(scene);
        if (!load.Additive || All.Count == 1) Active = scene;
        // Everything is in the scene before anything wakes.
        foreach (var root in roots) { scene.Roots.Add(root); root.Enter(scene); }
        foreach (var root in roots) root.RefreshActive();
        load.Finish(scene);
        Guard.Raise(SceneLoaded, scene, scene.Name);
    }

    internal static void EndFrame()
    {
        for (int i = 0; i < Leaving.Count; i++) End(Leaving[i]);
        Leaving.Clear();
    }

    private static void End(Scene scene)
    {
        if (!All.Remove(scene)) return;
        Clear(scene);
        if (Active == scene) Active = All.Count > 0 ? All[^1] : Lasting;
    }

    private static void Clear(Scene scene)
    {
        scene.Loaded = false;           // whom the last callbacks still make never wakes
        Node.EndAll(scene.Roots);
        scene.Roots.Clear();
    }

    /// <summary>Ends everything: for tests and for leaving the program.</summary>
    internal static void Reset()
    {
        Pending.Clear();
        reading = null;
        SceneLoaded = null;
        LoadFailed = null;
        Leaving.Clear();
        while (All.Count > 0) End(All[^1]);
        Clear(Lasting);
        Active = Lasting = new("lasting");
    }
}

/// <summary>A scene on its way: ask it each frame, or give it something to do at the end.</summary>
public sealed class SceneLoad(string name, bool additive)
{
    public string Name { get; } = name;
    public bool Additive { get; } = additive;
    public bool Done { get; private set; }

    /// <summary>From 0 to 1, by the number of nodes that have been made.</summary>
    public float Progress { get; internal set; }

    public Scene? Scene { get; private set; }
    public Exception? Error { get; internal set; }

    internal void Finish(Scene scene) => (Scene, Done, Progress) = (scene, true, 1);
}
