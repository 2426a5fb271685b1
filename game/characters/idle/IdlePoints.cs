using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// Hands out the marked points at which people spend their time. Who has one is kept in parameters of the group's stock
/// object, or, for a point of somebody's own, in his.
/// </summary>
public static class IdlePoints
{
    public const string PERSONAL = "personal_";

    private const string STOCK = "stock";
    private const string MOST = "max_idle_points";

    private static readonly List<string> _free = [];

    public static WorldGameObject? GetStock(GDPoint.IdlePointPrefix group) => WorldMap.GetWorldGameObjectByCustomTag(GDPoint.GetIdlePrefix(group) + STOCK);

    /// <summary>Null when all are taken. The place that he had there before is free again.</summary>
    public static string? Take(WorldGameObject? stock, string prefix, WorldGameObject? npc, List<string>? personal_points = null)
    {
        if (stock == null || GetCount(stock!, prefix) is not (> 0 and var count)) return null;
        _free.Clear();
        if (personal_points is not null && npc != null) foreach (var tag in personal_points) if (npc!.GetParamInt(tag) == 0) _free.Add(tag);
        var holder = _free.Count > 0 ? npc! : stock!;
        if (_free.Count == 0) for (var i = 1; i <= count; i++) if (stock!.GetParamInt(prefix + i) == 0) _free.Add(prefix + i);
        if (_free.Count == 0) return null;
        var taken = _free[Chance.Range(0, _free.Count)];
        holder.SetParam(taken, 1);
        Log.Info($"#ipm# [{holder.obj_id}]: lock idle point {{{taken}}}");
        if (npc != null) Release(stock!, prefix, npc!);
        return taken;
    }

    /// <summary>The number of points of a group; complains about a group that has none.</summary>
    public static int GetCount(WorldGameObject stock, string prefix)
    {
        var count = stock.GetParamInt(MOST);
        if (count <= 0) Log.Error($"Max idle points with prefix \"{prefix}\", stored in [{stock.Node.Name}::{stock.obj_id}] is wrong: {count}");
        return count;
    }

    public static bool Free(WorldGameObject holder, string tag)
    {
        if (holder.GetParamInt(tag) != 1) return false;
        holder.SetParam(tag, 0);
        return true;
    }

    public static void FreeAll(GDPoint.IdlePointPrefix group)
    {
        var prefix = GDPoint.GetIdlePrefix(group);
        if (GetStock(group) is not { } stock)
        {
            Log.Error($"Not found stock WGO with custom tag \"{prefix}stock\"!");
            return;
        }
        var count = GetCount(stock, prefix);
        for (var i = 1; i <= count; i++) if (Free(stock, prefix + i)) Log.Info($"#ipm# [{stock.obj_id}]: free idle point {{{prefix + i}}}");
    }

    private static void Release(WorldGameObject stock, string prefix, WorldGameObject npc)
    {
        var old = npc.cur_gd_point;
        if (old.StartsWith(prefix, StringComparison.Ordinal) && Free(stock, old)) return;
        if (old.StartsWith(PERSONAL, StringComparison.Ordinal)) Free(npc, old);
    }
}
