using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

// The numbered places of the inn: tables, bar, hearth and stage.
public partial class PlayersTavernEngine
{
    internal const string DOOR = "players_tavern_d";
    private const float WALKING = 1.2f;
    private const float LOOK_AGAIN = 1;
    private const float AT_HIS_PLACE = 0.25f * SnorvConsts.GRID_SIZE;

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
        var free = locks.FindAll(static place => !place.is_locked && HasStool(place));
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
    public int CountMissingVisitors() => (int)MathF.Floor(locks.Count(HasStool) * VISITORS_RATIO) - visitors_unique_ids.Count;

    /// <summary>A table was put up, moved or taken away. Who sat there goes along, takes another stool, or goes home.</summary>
    public void SeatEverybody()
    {
        foreach (var guest in visitors.ToArray()) Seat(guest);
    }

    private void Seat(WorldGameObject guest)
    {
        if (guest == null || visitors_temporarily_removed) return;
        if (guest.IsMoving()) NQTimer.AddTimer(LOOK_AGAIN, () => Seat(guest));
        else if (FindPlaceOf(guest) is not { } place) SendHome(guest);
        else if (Vector2.Distance(guest.pos, place.Node.Position) > AT_HIS_PLACE) Walk(guest, place, null);
        else if (guest.cur_gd_point != place.gd_tag) guest.OnCameToGDPoint(place);          // another table stands where his was
    }

    /// <summary>The one that he has, or else a free one.</summary>
    private GDPoint? FindPlaceOf(WorldGameObject guest)
    {
        if (locks.Find(place => place.locker_unique_id == guest.unique_id) is { } own && HasStool(own)) return FindPoint(IDLE_POINT_PREFIX + own.num);
        return TryGetAvailablePoint(out var other, guest.unique_id) ? other : null;
    }

    private void SendHome(WorldGameObject guest)
    {
        if (FindPoint(DOOR) is { } door) Walk(guest, door, Leave);
        else Leave();

        void Leave()
        {
            if (guest == null) return;
            RemoveVisitor(guest);
            guest.DestroyMe();
        }
    }

    private static void Walk(WorldGameObject guest, GDPoint to, Action? then)
    {
        var feet = guest.components.character;
        guest.chunk.active_now_because_of_movement = true;
        guest.cur_gd_point = "";
        feet.GoTo(to.Node, on_complete: then, on_failed: then, target_gd_point: to);
        feet.SetSpeed(WALKING);
    }

    /// <summary>It is off while no table stands there.</summary>
    private static bool HasStool(GDPointLock place) => HasStool(IDLE_POINT_PREFIX + place.num);

    private static bool HasStool(string place) => WorldMap.GetGDPointByGDTag(place, log_if_null: false) is not { Node.ActiveSelf: false };

    private static void Unlock(GDPointLock place)
    {
        place.locker_unique_id = -1;
        Log.Info($"Tavern Engine: unlocked GDPoint num={place.num}");
    }

    private static GDPoint? FindPoint(string tag) => WorldMap.GetGDPointByGDTag(tag, log_if_null: true, skip_disabled: true);
}
