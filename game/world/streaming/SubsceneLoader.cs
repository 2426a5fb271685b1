/*
 * Brings one scene into the world and takes it out again. The constructor starts the load;
 * OnSceneLoaded then sets the place up, gives it up for lack of a subworld, or unloads it if
 * Unload came first. _unloaded carries that decision across the wait. SetUp fills the lists that
 * Unload later hands back to WorldMap, and both refresh the walkers' paths and the point graph.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>One place on its way into the world and out of it. It can be unloaded before it has come.</summary>
public sealed class SubsceneLoader
{
    private const float CALLBACK_DELAY = 0.02f;

    private readonly NQCommons.VoidDelegate? _on_scene_loaded;
    private readonly SceneLoad _load;
    private bool _unloaded;

    public SubsceneLoader(string name, NQCommons.VoidDelegate? on_scene_loaded)
    {
        Name = name;
        _on_scene_loaded = on_scene_loaded;
        // Subscribed before the load starts, so its end can't be missed. OnSceneLoaded compares
        // with _load, which is set only once LoadAdditive returns.
        Scenes.SceneLoaded += OnSceneLoaded;
        _load = Scenes.LoadAdditive(name);
    }

    public string Name { get; }
    public List<GDPoint> Scene_gd_points { get; private set; } = [];
    public List<WorldGameObject> Scene_wgos { get; private set; } = [];
    public SubsceneLoadDependencies? Subscene_Load_Dependencies { get; private set; }

    public Node? GetCameraPos()
    {
        if (Subscene_Load_Dependencies == null) return null;
        if (Subscene_Load_Dependencies.camera_pos.Alive() is { } camera_pos) return camera_pos;
        Log.Info("Subscene's camera pos didn't set. Choosing SubsceneLoadDependencies position");
        return Subscene_Load_Dependencies.Node;
    }

    public void Unload()
    {
        _unloaded = true;
        if (!_load.Done) return;                    // it goes as soon as it has come
        WorldMap.ExportWGOsList(Scene_wgos);
        WorldMap.ExportGDPointsOnUnloadedScene(Scene_gd_points);
        // Comes after the exports, so that the graph is built from the points that remain, and
        // before the scene goes, because the rescan collider may go with it.
        RefreshWays();
        Scenes.Unload(_load.Scene!);
    }

    private void OnSceneLoaded(Scene scene)
    {
        // The event is raised for other scenes too; with two loads under way each loader picks out
        // its own.
        if (!ReferenceEquals(scene, _load.Scene)) return;
        Scenes.SceneLoaded -= OnSceneLoaded;
        if (_unloaded) Scenes.Unload(scene);
        else if (FindDependencies(scene) is { subworld: { } subworld } found) SetUp(found, subworld);
        else GiveUp(scene);
    }

    private void SetUp(SubsceneLoadDependencies found, Node subworld)
    {
        Subscene_Load_Dependencies = found;
        Scene_wgos = subworld.GetAllBelow<WorldGameObject>(inactiveToo: true);
        foreach (var wgo in Scene_wgos) WorldMap.ActivateGameObject(wgo.Node);
        Scene_gd_points = subworld.GetAllBelow<GDPoint>(inactiveToo: true);
        foreach (var point in Scene_gd_points) point.ResetPos();
        WorldMap.ImportGDPointsOnLoadedScene(Scene_gd_points);
        RefreshWays();
        // _unloaded is read when the timer fires, not now: a place taken away in the meantime
        // calls nobody back.
        NQTimer.AddTimer(CALLBACK_DELAY, () => { if (!_unloaded) _on_scene_loaded?.Invoke(); });
    }

    /// <summary>A place that can't be set up must not stay half there. The story goes on without it.</summary>
    private void GiveUp(Scene scene)
    {
        Log.Error($"The scene {Name} has no SubsceneLoadDependencies with a subworld");
        // Otherwise UnloadLastScene could take this loader for the latest place.
        SubsceneLoadManager.Abandon(this);
        Scenes.Unload(scene);
        _on_scene_loaded?.Invoke();
    }

    private void RefreshWays()
    {
        if (Subscene_Load_Dependencies?.a_star_rescan_collider.Alive() is { } area) AStarTools.UpdateAstarBounds(area.Bounds);
        GDPointGraph.me.UpdateGraph(WorldMap.gd_points);
    }

    private static SubsceneLoadDependencies? FindDependencies(Scene scene)
    {
        foreach (var root in scene.RootNodes) if (root.GetBelow<SubsceneLoadDependencies>() is { } found) return found;
        return null;
    }
}
