using Hollowmere.Engine;

namespace Hollowmere;

// Taking down. Pegs and string are gone at once; what was built has to be taken apart by hand.
public sealed partial class BuildModeLogics
{
    public static ObjectCraftDefinition? GetObjectRemoveCraftDefinition(string obj_id) => FindCraft(obj_id, ObjectCraftDefinition.BuildType.Remove);

    public static ObjectCraftDefinition? GetObjectPutCraftDefinition(string obj_id) => FindCraft(obj_id, ObjectCraftDefinition.BuildType.Put);

    public void EnterRemoveMode() => StartPointing(Mode.Removing);

    /// <summary>One more blow at what is being taken down.</summary>
    public void ProcessRemovingCraft(WorldGameObject wgo, float delta_time)
    {
        if (GetObjectRemoveCraftDefinition(wgo.obj_id) is not { } removal)
        {
            Log.Info("no remove craft found");
            return;
        }
        var craft = wgo.components.craft;
        if (!craft.is_crafting) craft.StartRemovalCraft(removal);
        if (craft.DoAction(MainGame.me.player, delta_time, false) && !craft.is_crafting) wgo.FinishRemoval();
    }

    private void UpdateWhileRemoving()
    {
        if (WasCancelPressed())
        {
            SnorvInput.ClearKeyDown(GameKey.Back);
            StopPointing();
            CancelCurrentMode();
            return;
        }
        var target = FindPointed();
        if (WasConfirmPressed()) DoRemove(target);
        window.RedrawRemoving(_why_not_pointed, target.Alive()?.is_removing == true, target != null);
    }

    private void DoRemove(WorldGameObject? target)
    {
        if (target is null)
        {
            Log.Info("No object under cursor");
            window.Refuse();
            return;
        }
        target.CancelCanBeRemoved();
        target.MarkForRemoval();
        Sounds.PlaySound("hammer");
        if (target != null && !target.is_removed) target.MarkObjectAsCanBeRemoved(_lit_group!);
        _pointed_place = null;
        RefreshPlace();
    }

    private static bool CanBeRemoved(WorldGameObject wgo) => wgo is { is_removed: false } && wgo != last_build_desk && wgo.CanBeTakenDown();

    /// <summary>The desk that was opened last decides what is known.</summary>
    private static ObjectCraftDefinition? FindCraft(string obj_id, ObjectCraftDefinition.BuildType type)
    {
        var desk = last_build_desk.Alive()?.obj_id ?? "";
        foreach (var craft in GameBalance.me.craft_obj_data)
            if (craft.out_obj == obj_id && craft.build_type == type && !craft.locked_builders_ids.Contains(desk)) return craft;
        return null;
    }
}
