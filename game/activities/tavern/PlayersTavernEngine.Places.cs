using Hollowmere.Engine;

namespace Hollowmere;

// The numbered places of the inn: tables, bar, hearth and stage.
public partial class PlayersTavernEngine
{
    public void AddGDPoint(GDPoint? gd_point)
    {
        if (gd_point.Alive() is not { } point)
        {
            Log.Error("AddGDPoint error: gd_point is null!");
            return;
        }
        var last = point.gd_tag.Split('_', StringSplitOptions.RemoveEmptyEntries).LastOrDefault();
        if (!int.TryParse(last, out var num)) Log.Error($"AddGDPoint error: {point.gd_tag} ends with {last}, which is no number");
        else if (available_idle_points.Contains(num)) Log.Error($"AddGDPoint error: point {num} already exists");
        else
        {
            available_idle_points.Add(num);
            locks.Add(new GDPointLock { num = num });
            Log.Info($"Tavern Engine: added {point.gd_tag}, num={num}");
        }
    }

    /// <summary>A free place by chance. Whoever takes it for himself gives up the one that he had.</summary>
    public bool TryGetAvailablePoint(out GDPoint? point, long lock_by)
    {
        point = null;
        var free = locks.FindAll(static place => !place.is_locked);
        if (free.Count == 0) return false;
        var chosen = free[free.Count == 1 ? 0 : Chance.Range(0, free.Count)];
        point = FindPoint(IDLE_POINT_PREFIX + chosen.num);
        if (point is null || lock_by <= 0) return point is not null;
        foreach (var place in locks) if (place.locker_unique_id == lock_by) Unlock(place);
        chosen.locker_unique_id = lock_by;
        Log.Info($"Tavern Engine: locked GDPoint num={chosen.num}, locker_id={lock_by}");
        return true;
    }

    /// <summary>Above 0 there is room for more guests, below 0 there are too many.</summary>
    public int CountMissingVisitors() => (int)MathF.Floor(locks.Count * VISITORS_RATIO) - visitors_unique_ids.Count;

    private static void Unlock(GDPointLock place)
    {
        place.locker_unique_id = -1;
        Log.Info($"Tavern Engine: unlocked GDPoint num={place.num}");
    }

    private static GDPoint? FindPoint(string tag) => WorldMap.GetGDPointByGDTag(tag, log_if_null: true, skip_disabled: true);
}
