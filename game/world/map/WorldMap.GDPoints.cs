/*
 * Keeps one shared list of marked points and answers lookups in it by tag, by name and by
 * nearness. RescanGDPoints builds the list anew, import and export add and take away the points of
 * a scene, and OnAddNewWGO and OnDestroyWGO do the same for points below a single object. Lookups
 * walk the list from its start, so where a tag or name occurs twice, the order of arrival decides
 * which point is found.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

// The marked points of the world and of the scenes that have joined it.
public static partial class WorldMap
{
    public static List<GDPoint> gd_points { get; } = [];

    public static void RescanGDPoints(World? world = null)
    {
        gd_points.Clear();
        gd_points.AddRange((world ?? MainGame.me.world)!.Node.GetAllBelow<GDPoint>(inactiveToo: true));
        gd_points.AddRange(SubsceneLoadManager.GetGDPoints());
        Log.Info($"RescanGDPoints, count = {gd_points.Count}");
    }

    public static void ImportGDPointsOnLoadedScene(List<GDPoint> gd_points_list)
    {
        // Duplicates are not checked here: a list imported twice stands in gd_points twice, and
        // one export takes away one copy of each point.
        gd_points.AddRange(gd_points_list);
        Log.Info($"All the worlds' gd-points on import count is {gd_points.Count}");
    }

    public static void ExportGDPointsOnUnloadedScene(List<GDPoint> gd_points_list)
    {
        foreach (var point in gd_points_list) gd_points.Remove(point);
        Log.Info($"All the worlds' gd-points on export count is {gd_points.Count}");
    }

    public static GDPoint? GetGDPointByGDTag(string tag, bool log_if_null = true, bool skip_disabled = false)
    {
        // Disabled points count unless the caller asks to skip them, whereas the lookup by name
        // skips them in any case.
        foreach (var point in gd_points) if (point.gd_tag == tag && !(skip_disabled && point.IsDisabled())) return point;
        if (log_if_null) Log.Error($"GD point not found, object tag = {tag}");
        return null;
    }

    public static List<Node> GetGDPointsByGDTag(string tag) => FindGDPoints(point => point.gd_tag == tag);

    public static GDPoint? GetGDPointByName(string name, bool log_if_null = true)
    {
        foreach (var point in gd_points) if (point.Node.Name == name && !point.IsDisabled()) return point;
        if (log_if_null) Log.Error($"GD point not found, object name = {name}");
        return null;
    }

    public static List<Node> GetGDPointsByName(string name) => FindGDPoints(point => point.Node.Name == name);

    /// <summary>Of equally near ones the last.</summary>
    public static GDPoint? FIndNearestGDPointFromList(List<string> gd_point_tags, WorldGameObject wgo)
    {
        GDPoint? nearest = null;
        var best = float.PositiveInfinity;
        foreach (var tag in gd_point_tags)
        {
            // A tag offers only its first enabled point, even if another with the same tag is
            // nearer. A tag without one logs an error and is passed over.
            if (GetGDPointByGDTag(tag, skip_disabled: true) is not { } point) continue;
            var distance = Vector2.Distance(wgo.pos, point.Node.Position);
            if (distance <= best) (nearest, best) = (point, distance);
        }
        return nearest;
    }

    private static List<Node> FindGDPoints(Predicate<GDPoint> fits) =>
        gd_points.FindAll(point => fits(point) && !point.IsDisabled()).ConvertAll(point => point.Node);
}
