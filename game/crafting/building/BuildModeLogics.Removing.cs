/*
 * Lets the player choose what is to be taken down, and carries out the work on it. EnterRemoveMode
 * lifts the removable things into a group above a dark shade; UpdateWhileRemoving then finds the
 * target and marks it on confirm, until cancel leads to StopRemoving, which undoes group and shade
 * marks. ProcessRemovingCraft stands apart from this: it moves the removal craft of one object
 * forward and finishes the removal.
 */
using Hollowmere.Engine;

namespace Hollowmere;

// Taking down. Pegs and string are gone at once; what was built has to be taken apart by hand.
public sealed partial class BuildModeLogics
{
    private SpriteView? _shade;
    private Node? _removable_group;

    public static ObjectCraftDefinition? GetObjectRemoveCraftDefinition(string obj_id) => FindCraft(obj_id, ObjectCraftDefinition.BuildType.Remove);

    public static ObjectCraftDefinition? GetObjectPutCraftDefinition(string obj_id) => FindCraft(obj_id, ObjectCraftDefinition.BuildType.Put);

    public void EnterRemoveMode()
    {
        StartPointing(Mode.Removing);
        if (_cur_build_zone.Alive() is not { } zone)
        {
            Log.Error("WorldZone is null");
            return;
        }
        // The zone keeps the group, so a later visit uses the same one while it is alive.
        _removable_group = zone.can_be_removed_group = zone.can_be_removed_group.Alive() ?? MakeGroup();
        // Walks over a copy, so that marking may change the zone's own collection.
        foreach (var wgo in zone.GetZoneWGOs().ToArray()) if (CanBeRemoved(wgo)) wgo.MarkObjectAsCanBeRemoved(_removable_group);
        ShowShade(zone);
    }

    /// <summary>One more blow at what is being taken down.</summary>
    public void ProcessRemovingCraft(WorldGameObject wgo, float delta_time)
    {
        if (GetObjectRemoveCraftDefinition(wgo.obj_id) is not { } removal)
        {
            Log.Info("no remove craft found");
            return;
        }
        var craft = wgo.components.craft;
        // The first blow starts the craft, later ones carry it on. The object goes only when
        // DoAction succeeds and leaves no craft running.
        if (!craft.is_crafting) craft.StartRemovalCraft(removal);
        if (craft.DoAction(MainGame.me.player!, delta_time, false) && !craft.is_crafting) wgo.FinishRemoval();
    }

    private void UpdateWhileRemoving()
    {
        if (WasCancelPressed())
        {
            // The key press is used up here, so that nothing else reads it as a second Back.
            SnorvInput.ClearKeyDown(GameKey.Back);
            StopRemoving();
            CancelCurrentMode();
            return;
        }
        var target = FindPointed();
        if (WasConfirmPressed()) DoRemove(target);
        // Drawn after DoRemove, which may have marked the target or taken it away; hence the look
        // at whether it is alive.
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
        // Taken out of the highlight before it is marked for removal.
        target.CancelCanBeRemoved();
        target.MarkForRemoval();
        Sounds.PlaySound("hammer");
        // What went at once must not be highlighted again; what waits to be taken apart stays
        // among the bright things.
        if (target != null && !target.is_removed) target.MarkObjectAsCanBeRemoved(_removable_group!);
        _pointed_place = null;
        RefreshPlace();
    }

    private void StopRemoving()
    {
        StopPointing();
        // Only hidden, for ShowShade to use again.
        _shade.Alive()?.Node.SetActive(false);
        // Sleeping things are included, or they would stay marked.
        foreach (var wgo in _removable_group.Alive()?.GetAllBelow<WorldGameObject>(inactiveToo: true) ?? []) wgo.CancelCanBeRemoved();
    }

    /// <summary>
    /// The desk opened last cannot be taken down from its own mode.
    /// </summary>
    private static bool CanBeRemoved(WorldGameObject wgo) => wgo is { is_removed: false } && wgo != last_build_desk && wgo.CanBeTakenDown();

    /// <summary>The desk that was opened last decides what is known.</summary>
    private static ObjectCraftDefinition? FindCraft(string obj_id, ObjectCraftDefinition.BuildType type)
    {
        var desk = last_build_desk.Alive()?.obj_id ?? "";
        // The first match in the data wins; crafts locked for this desk are passed over.
        foreach (var craft in GameBalance.me.craft_obj_data)
            if (craft.out_obj == obj_id && craft.build_type == type && !craft.locked_builders_ids.Contains(desk)) return craft;
        return null;
    }

    private static Node MakeGroup()
    {
        var group = Node.Create("can be removed group", MainGame.me.world_root);
        group.Add<SortingGroup>().Layer = SortingLayer.Named("over everything");
        return group;
    }

    /// <summary>All that stays lies in the dark.</summary>
    private void ShowShade(WorldZone zone)
    {
        // Made once; later calls only fit it to the zone.
        if (_shade == null)
        {
            _shade = Node.Create("shade", MainGame.me.world_root).Add<SpriteView>();
            // One dark pixel is enough, as the view stretches it over the whole area.
            var dark = new PaintedPicture("shade", 1, 1);
            dark.Fill(new Color(0.1f, 0.08f, 0.16f, 0.45f));
            (_shade.Sprite, _shade.Layer) = (dark.Sprite, SortingLayer.Named("over"));
        }
        var area = zone.GetBounds().Grow(OUTER_BORDERS * 8);
        _shade!.Node.Position = area.Center;
        // The size is counted in tiles, the position in world units: an area five tiles wide gives
        // 5.
        _shade.Size = area.Size / SnorvConsts.GRID_SIZE;
        _shade.Node.SetActive(true);
    }
}
