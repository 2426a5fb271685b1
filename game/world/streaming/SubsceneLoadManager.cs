using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Places that a story adds to the world and takes away again, the last one first.</summary>
public static class SubsceneLoadManager
{
    private static readonly List<SubsceneLoader> _subscene_loaders = [];

    /// <summary>Calls back when the place is there with all its objects and points.</summary>
    public static void Load(string scene_name, NQCommons.VoidDelegate? on_scene_loaded = null)
    {
        if (Resources.Exists(scene_name))
        {
            _subscene_loaders.Add(new SubsceneLoader(scene_name, on_scene_loaded));
            return;
        }
        Log.Error($"There is no place {scene_name}; the story goes on without it.");
        on_scene_loaded?.Invoke();
    }

    public static void UnloadLastScene()
    {
        if (_subscene_loaders.Count == 0) return;
        var last = _subscene_loaders[^1];
        _subscene_loaders.RemoveAt(_subscene_loaders.Count - 1);
        last.Unload();
    }

    public static void UnloadAllScenes()
    {
        while (_subscene_loaders.Count > 0) UnloadLastScene();
    }

    public static void CameraFlyToLastScene(NQCommons.VoidDelegate? on_camera_moved = null)
    {
        if (_subscene_loaders.Count == 0) Log.Error("There is no loaded scenes");
        else if (_subscene_loaders[^1].GetCameraPos() is { } target) CameraTools.CameraFlyTo(target, null, 0);
        on_camera_moved?.Invoke();
    }

    /// <summary>The points of all loaded places.</summary>
    public static IEnumerable<GDPoint> GetGDPoints() => _subscene_loaders.SelectMany(static loader => loader.Scene_gd_points);

    internal static void Abandon(SubsceneLoader loader) => _subscene_loaders.Remove(loader);
}
