using Hollowmere.Engine;

namespace Hollowmere;

// The object is taken down by the player.
public partial class WorldGameObject
{
    [Names(Target.Item)] private const string FIRE = "fire";

    /// <summary>The player knows how, and nothing speaks against it, such as somebody who lies in it, or for whom it is kept.</summary>
    public bool CanBeTakenDown() =>
        !is_kept_for_somebody && has_removal_craft && BuildModeLogics.GetObjectRemoveCraftDefinition(obj_id) is { } removal && removal.condition.EvaluateBoolean(this, MainGame.me.player);

    /// <summary>Called a second time, it takes the mark away again.</summary>
    public void MarkForRemoval()
    {
        var removal = BuildModeLogics.GetObjectRemoveCraftDefinition(obj_id);
        if (is_removing)
        {
            is_removing = false;
            if (components.craft.current_craft == removal) components.craft.CancelRemovalCraft();
            components.craft.StartOwnWork();
        }
        else if (removal is null || !CanBeTakenDown())
        {
            Log.Info($"Object id = {obj_id} has no removal craft");
            return;
        }
        else if (obj_id.EndsWith(ObjectDefinition.SITE, StringComparison.Ordinal) && BuildModeLogics.GetObjectPutCraftDefinition(obj_id) is { } plan)
        {
            RemoveAtOnce(removal, plan.needs);
            return;
        }
        else if (removal.is_remove_without_hp_work)
        {
            if (removal.is_destroy_worker_on_remove && has_linked_worker) linked_worker.Alive()?.DestroyMe();
            RemoveAtOnce(removal, removal.output);
            return;
        }
        else
        {
            is_removing = true;
            components.craft.StartRemovalCraft(removal);
        }
        RedrawBubble();
        Redraw();
    }

    /// <summary>What lay in it lies on the ground, but nobody pockets a fire. What there is only once may be built again.</summary>
    public void FinishRemoval()
    {
        if (BuildModeLogics.GetObjectPutCraftDefinition(obj_id) is { one_time_craft: true } plan) MainGame.me.save.completed_one_time_crafts.Remove(plan.id);
        data.inventory.RemoveAll(static item => item.id == FIRE);
        if (obj_def is { drop_inventory_after_remove: false }) DropItems(data.inventory.FindAll(static item => item.IsNotEmpty()));
        var area = GetTotalBounds();
        DrawPuffFX();
        var zone = GetMyWorldZone();
        ProcessRemove();
        NQTimer.AddTimer(0, () =>
        {
            ChunkManager.RecalcAStarBounds(area.Grow(SnorvConsts.GRID_SIZE));
            MainGame.me.save.quests.CheckKeyQuests("removed_" + obj_id);
        });
        zone?.Recalculate();
    }

    /// <summary>Copies fall: the balance keeps its own.</summary>
    private void RemoveAtOnce(ObjectCraftDefinition removal, List<Item> returned)
    {
        if (removal.end_script != "") GS.RunEndScript(removal.end_script);
        DropItems(returned.ConvertAll(static item => new Item(item)));
        Stats.DesignEvent("TakeDown:" + obj_id);
        FinishRemoval();
    }
}
