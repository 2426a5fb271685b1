/*
 * Lays looks over the world's picture, each an OtherTime component on the camera's node with
 * values set by its kind. The dictionary remembers which component belongs to which kind, so that
 * it can be destroyed later.
 */
using Hollowmere.Engine;

namespace Hollowmere;

// How the world looks in somebody's memory. There is one of each kind at most.
public static partial class CameraTools
{
    private static readonly Dictionary<CameraFilter, OtherTime> _filters = [];

    public static void SetFilter(CameraFilter filter, bool on)
    {
        // The former one goes even when switching on, so a repeated call replaces it instead of
        // laying a second over it.
        if (_filters.Remove(filter, out var former) && former != null) former.Destroy();
        if (!on || MainGame.me.world_cam.Alive() is not { } camera) return;
        var made = camera.Node.Add<OtherTime>();
        _filters[filter] = made;
        switch (filter)
        {
            case CameraFilter.SceneInThePast: (made.Round, made.Reach, made.Softness, made.Blur, made.Clear) = (1, 0.8f, 0.4f, 3, 0.661f); break;
            case CameraFilter.TVWideScreen: (made.Reach, made.Softness) = (0.8f, 0.19f); break;
            case CameraFilter.VCRGlitch: made.Flaws = 1; break;
        }
    }

    public static void RemoveFilters()
    {
        foreach (var filter in Enum.GetValues<CameraFilter>()) SetFilter(filter, false);
    }
}

public enum CameraFilter
{
    SceneInThePast,
    TVWideScreen,
    VCRGlitch,
}
