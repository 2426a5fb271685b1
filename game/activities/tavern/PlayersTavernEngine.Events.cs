using Hollowmere.Engine;

namespace Hollowmere;

// On an evening with something to see, the usual guests make room for those who come for it.
public partial class PlayersTavernEngine
{
    public void TemporarilyRemoveVisitors()
    {
        visitors_temporarily_removed = true;
        if (FindPoint(WorldMap.STOCK) is not { } stock)
        {
            Log.Error("TemporarilyRemoveVisitors error: stock point not found!");
            return;
        }
        foreach (var visitor in visitors.ToArray())
        {
            if (visitor == null) continue;
            var feet = visitor.components.character;
            if (visitor.IsMoving()) feet.GoTo(visitor.pos);         // his story hears that he is stopped: who was going home is gone
            if (visitor == null) continue;
            feet.StopMovement();
            visitor.Node.Position = stock.Node.Position;
            visitor.chunk.RecalculateChunk();
        }
        Log.Info($"Tavern Engine: temporarily removed visitors. Count={visitors.Count}");
    }

    public void PlaceVisitorsBackAfterEvent()
    {
        var count = 0;
        foreach (var place in locks)
        {
            if (!place.is_locked || visitors.Find(visitor => visitor != null && visitor.unique_id == place.locker_unique_id) is not { } visitor) continue;
            if (FindPoint(IDLE_POINT_PREFIX + place.num) is not { } point) continue;
            visitor.Node.Position = point.Node.Position;
            visitor.chunk.RecalculateChunk();
            visitor.Node.SetActive(true);
            visitor.OnCameToGDPoint(point);
            count++;
        }
        visitors_temporarily_removed = false;
        Log.Info($"Tavern Engine: placed back visitors after event. Count={count}");
    }

    /// <summary>The places that the event wants first, then all others that it doesn't refuse. Some may be taken.</summary>
    public List<string> GetAvailableIdlePoints(TavernEventDefinition? event_def)
    {
        if (available_idle_points.Count == 0) return [];
        var (wanted, refused) = (event_def?.idle_points_whitelist ?? [], event_def?.idle_points_blacklist ?? []);
        return [.. wanted, .. available_idle_points.Select(static num => IDLE_POINT_PREFIX + num).Where(name => HasStool(name) && !refused.Contains(name) && !wanted.Contains(name))];
    }

    /// <summary>One more than were counted on, as always: the wanted places first, the others by chance.</summary>
    public static List<GDPoint> ChoosePoints(TavernEventDefinition event_def, List<GDPoint> points, float visitors_count)
    {
        var left = new List<GDPoint>(points);
        var count = (int)MathF.Floor(visitors_count);
        if (count >= left.Count) return left;
        var chosen = new List<GDPoint>();
        for (var i = 0; i <= Math.Max(0, count); i++)
        {
            var next = event_def.idle_points_whitelist.Contains(left[0].gd_tag) ? 0 : Chance.Range(0, left.Count);
            chosen.Add(left[next]);
            left.RemoveAt(next);
        }
        return chosen;
    }
}
