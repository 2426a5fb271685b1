using Hollowmere.Engine;

namespace Hollowmere;

// How a craft ends: done, given up, or because the station is taken down.
public sealed partial class CraftComponent
{
    /// <summary>How far its own work had come when it was marked to be taken down.</summary>
    private const string COME_SO_FAR = "come_so_far";

    /// <summary>Gives back what has not been used up, whatever repetitions are left.</summary>
    public void Cancel()
    {
        if (!is_crafting)
        {
            Log.Error($"Trying to cancel craft when current_craft is null at wgo: {wgo.Node.Name}");
            return;
        }
        ReturnPlayerGratitudePoints();
        GiveBackAll();
        if (current_craft is { } craft) wgo.SetParam(craft.set_when_cancelled);
        craft_amount = 0;
        End();
    }

    /// <summary>After a repetition: the next one begins, or else the next craft of the queue.</summary>
    public void End()
    {
        if (wgo == null || wgo.is_removed) return;
        wgo.progress = 0;
        wgo.data.RemoveZeroParams();
        is_gratitude_points_spent_for_craft = _is_held = false;
        if (--craft_amount > 0 && _reserves.Count > 0)
        {
            BeginRepetition();
            wgo.OnCraftStateChanged();
            return;
        }
        GiveBackAll();
        var follows = current_craft?.craft_after_finish ?? "";
        var by_player = other_obj.Alive() is { is_player: true } || (current_craft is { is_auto: true } && IsPlayerThere());
        (is_crafting, current_craft, craft_amount) = (false, null, 0);
        (_qualities, _multiquality_craft_result) = ([], null);
        wgo.is_current_craft_gratitude = false;
        UpdateEnableState(wgo.obj_def!.type);
        if (follows == "") TryStartCraftFromQueue(by_player);
        wgo.OnCraftStateChanged();
    }

    /// <summary>The station is to be taken down: its work ends, and the taking down becomes its craft.</summary>
    public void StartRemovalCraft(CraftDefinition craft)
    {
        if (wgo.has_linked_worker && wgo.linked_worker is { } worker)
        {
            if (worker.IsInvisibleWorker())
            {
                wgo.linked_worker = null;
                worker.DestroyMe();
            }
            else
            {
                if (worker.worker?.GetOnGroundItem() is { } item) wgo.DropItem(item);
                WorldMap.RemoveZombieWorkerToStock(worker);
            }
        }
        wgo.SetParam(COME_SO_FAR, is_crafting && IsOwnWork(current_craft) ? wgo.progress : 0);
        if (is_crafting)
        {
            ReturnPlayerGratitudePoints();
            GiveBackAll();
        }
        craft_queue.Clear();
        (current_craft, craft_amount, is_crafting, _is_held) = (craft, 1, true, false);
        (_qualities, _multiquality_craft_result) = ([], null);
        enabled = true;
        if (!crafts.Contains(craft)) crafts.Add(craft);
        wgo.progress = 0;
        wgo.is_current_craft_gratitude = false;
        wgo.RedrawBubble();
    }

    public void CancelRemovalCraft()
    {
        Log.Info("Canceling removal craft...");
        if (!is_crafting) return;
        GiveBackAll();
        craft_amount = 0;
        End();
    }

    /// <summary>It is left standing after all, and goes on with what it does by itself: a bare bush bears again, and bees fill their hive.</summary>
    public void StartOwnWork()
    {
        if (!is_crafting && crafts.Find(IsOwnWork) is { } own && Craft(own)) wgo.progress = wgo.GetParam(COME_SO_FAR);
    }

    private static bool IsOwnWork(CraftDefinition? craft) => craft is { is_auto: true, hidden: true };
}
