using Hollowmere.Engine;

namespace Hollowmere;

// Stations at which something goes on. They are few, and they go on far from the camera too: bushes bear again, furnaces
// smelt, workers work.
public sealed partial class CraftComponent
{
    private const float AUTO_CRAFT_RECALC_PERIOD = 0.5f;
    private const float INSTANT_PERIOD = 0.01f;
    private const float TIME_BETWEEN_TRIES = 1;

    private static readonly List<CraftComponent> _all_crafts = [];

    private bool _is_registered;
    private float _time_to_next_try;
    private bool _is_held;

    /// <summary>The products found no room; the craft waits for it.</summary>
    public bool worker_is_paused => _is_held;

    public static void ClearCraftsListOnGameStart()
    {
        Log.Info("ClearCraftsListOnGameStart");
        foreach (var component in _all_crafts) component._is_registered = false;
        _all_crafts.Clear();
    }

    /// <summary>At any station, near or far.</summary>
    public static bool IsBeingMade(string craft_id)
    {
        foreach (var component in _all_crafts) if (component is { is_crafting: true, current_craft: { } craft } && craft.id == craft_id) return true;
        return false;
    }

    /// <summary>From the last one on: those that join or leave on the way disturb nobody.</summary>
    public static void UpdateAllCrafts(float delta_time)
    {
        for (var i = _all_crafts.Count - 1; i >= 0; i--)
        {
            var component = _all_crafts[i];
            if (component.wgo == null || component.wgo.is_removed || !(component.is_crafting || component.craft_queue.Count > 0))
            {
                _all_crafts.RemoveAt(i);
                component._is_registered = false;
                continue;
            }
            try
            {
                component.ReallyUpdateComponent(delta_time);
            }
            catch (Exception error)
            {
                Log.Error($"Error while updating craft component, item {component.current_item}: {error}");
            }
        }
    }

    public void SetWorkerPausedMode(bool paused)
    {
        if (_is_held == paused) return;
        _is_held = paused;
        wgo.RedrawBubble();
    }

    public bool HasLinkedWorker() => wgo.has_linked_worker;

    private void Register()
    {
        if (_is_registered) return;
        _is_registered = true;
        _all_crafts.Add(this);
    }

    private void ReallyUpdateComponent(float delta_time)
    {
        _time_to_next_try -= delta_time;
        var may_try = _time_to_next_try <= 0;
        if (may_try) _time_to_next_try = TIME_BETWEEN_TRIES;
        if (!is_crafting && may_try) StartWaitingCraft();
        if (!is_crafting) return;
        if (current_craft is not { } craft)
        {
            Cancel();               // the balance has dropped it since the game was saved
            return;
        }
        if (_is_held)
        {
            if (!may_try || IsStillFull(craft)) return;
            wgo.progress = 1;
            ProcessFinishedCraft();
            return;
        }
        if (wgo.is_current_craft_gratitude && !TryPayGratitude(craft) && !(craft.is_auto && IsPlayerThere())) return;          // where he is himself, what works alone needs no thanks
        if (craft.is_auto || wgo.is_current_craft_gratitude) WorkAlone(craft, delta_time);
        else if (wgo.has_linked_worker && !wgo.is_removing) DoAction(wgo.linked_worker!, delta_time, false);
    }

    /// <summary>What needs no hand of the player begins without him.</summary>
    private void StartWaitingCraft()
    {
        if (IsCraftQueueEmpty()) return;
        if (wgo.has_linked_worker) TryStartCraftFromQueue(false);
        else if (craft_queue.Exists(static entry => entry.is_gratitude_points_craft || entry.craft!.is_auto)) TryStartCraftFromQueue(IsPlayerInZone(), false);
    }

    private void WorkAlone(CraftDefinition craft, float delta_time)
    {
        wgo.auto_craft_time_spent += delta_time;
        var slice = craft.craft_time_is_zero ? INSTANT_PERIOD : AUTO_CRAFT_RECALC_PERIOD;
        while (wgo.auto_craft_time_spent >= slice && is_crafting && current_craft == craft && !_is_held)
        {
            wgo.auto_craft_time_spent -= slice;
            DoAction(wgo, slice, !craft.is_auto);
        }
    }
}
