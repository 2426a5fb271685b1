/*
 * Moves a running craft on by one slice of time and finishes it when wgo.progress reaches 1.
 * ReallyUpdateComponent calls DoAction for a linked worker, and WorkAlone calls it with the
 * station itself as worker. TryWork decides whether the step may happen and how fast, and takes
 * the player's energy and sanity; only then does the progress grow.
 */
using Hollowmere.Engine;

namespace Hollowmere;

// One step of work, whoever does it.
public sealed partial class CraftComponent
{
    private const float SMALLEST_TIME = 0.001f;
    private const float FROM_AFAR = 0.125f;

    /// <summary>
    /// True only for the step that finishes the craft. False may also mean that work was done and
    /// progress is still below 1.
    /// </summary>
    public override bool DoAction(WorldGameObject other_obj, float delta_time, bool for_gratitude_points)
    {
        if (!is_crafting || current_craft is not { } craft || _shows_result) return false;
        if (other_obj.is_player && (craft.is_auto || craft.hidden)) return false;
        this.other_obj = other_obj;
        if (!TryWork(craft, other_obj, delta_time, for_gratitude_points, out var factor)) return false;

        var time = GetCraftTime(craft);
        // Very short times finish at once, which also keeps zero out of the division. With time
        // 10, a slice of 0.5 and factor 1, progress grows by 0.05.
        wgo.progress = time <= SMALLEST_TIME ? 1 : Math.Min(1, wgo.progress + (factor * delta_time / time));
        if (craft is { game_res_to_mirror_name: not "", game_res_to_mirror_max: > 0 }) wgo.data.SetParam(craft.game_res_to_mirror_name, wgo.progress * craft.game_res_to_mirror_max);
        wgo.custom_drawers.FastRedraw();
        if (wgo.progress < 1) return false;
        FinishCurrentCraft();
        return true;
    }

    /// <summary>Asked in each frame before the player works.</summary>
    public bool CanSpendPlayerEnergy(WorldGameObject player_wgo, float delta_time)
    {
        if (!is_crafting || current_craft is not { } craft) return false;
        var time = GetCraftTime(craft);
        return time.EqualsTo(0) || player_wgo.energy >= craft.energy.EvaluateFloat(wgo) * delta_time / time;
    }

    private bool TryWork(CraftDefinition craft, WorldGameObject worker, float delta_time, bool for_gratitude_points, out float factor)
    {
        // Work for gratitude goes at an eighth of the pace: a craft of 10 seconds takes 80. It
        // costs no energy here, as it returns before the player's strength is asked for.
        factor = for_gratitude_points ? FROM_AFAR : 1;
        if (for_gratitude_points) return true;
        if (worker.is_player)
        {
            // The tool is asked first, so a player with an unsuitable one loses no energy.
            if (!GetCraftCoeffForPlayer(worker, out factor) || !TrySpendPlayerStrength(craft, worker, delta_time)) return false;
            wgo.OnWorkAction();
            return true;
        }
        if (worker.IsWorker())
        {
            factor = worker.data.GetParam("working_k");
            worker.components.character.SetWorkerToolNum((int)GetBestTool());
        }
        if (wgo.has_linked_worker) wgo.OnWorkAction();
        return true;
    }

    private bool GetCraftCoeffForPlayer(WorldGameObject player_wgo, out float factor)
    {
        factor = 1;
        // While the station is being removed, any tool or none will do, at factor 1.
        if (wgo.is_removing) return true;
        var tool = player_wgo.GetEquippedTool()?.definition;
        if (!wgo.obj_def!.tool_actions.GetToolK(tool?.type ?? ItemDefinition.ItemType.None, out factor)) return false;
        factor *= tool?.efficiency ?? 1;
        return true;
    }

    private bool TrySpendPlayerStrength(CraftDefinition craft, WorldGameObject player_wgo, float delta_time)
    {
        if (MainGame.me.player_component is not { } player) return true;
        var time = GetCraftTime(craft);
        if (time.EqualsTo(0))
        {
            Log.Warning($"Time = 0 in craft id = {craft.id}");
            return true;
        }
        var tool_factor = player_wgo.GetEquippedTool()?.definition is { tool_energy_k.has_expression: true } tool ? tool.tool_energy_k.EvaluateFloat(wgo, player_wgo) : 1;
        // Costs go by time, not by progress. With time 10 and energy 20, a step of 0.5 costs 1; a
        // tool factor of 2 in the work halves the steps and so the total. Sanity is spent only
        // after the energy was paid.
        if (!player.TrySpendEnergy(tool_factor * craft.energy.EvaluateFloat(wgo, player_wgo) * delta_time / time)) return false;
        player.SpendSanity(craft.sanity.EvaluateFloat(wgo) * delta_time / time);
        return true;
    }

    private ItemDefinition.ItemType GetBestTool()
    {
        var actions = wgo.obj_def!.tool_actions;
        var (best, best_k) = (ItemDefinition.ItemType.Hand, 0f);
        // The two lists run in parallel. Of equal tools the first wins, and Hand remains if none
        // is above 0.
        for (var i = 0; i < actions.action_tools.Count; i++)
            if (actions.action_k[i] > best_k) (best, best_k) = (actions.action_tools[i], actions.action_k[i]);
        return best;
    }

    /// <summary>
    /// Evaluated anew at each call. Since progress is kept as a fraction, a changed time alters
    /// only the pace of what is left.
    /// </summary>
    private float GetCraftTime(CraftDefinition craft) => craft.craft_time.EvaluateFloat(wgo, MainGame.me.player);
}
