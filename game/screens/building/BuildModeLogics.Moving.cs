using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

// Something that stands is taken up and put down elsewhere in the zone. It costs nothing, and it stays the same thing.
public sealed partial class BuildModeLogics
{
    private WorldGameObject? _move_source;

    public void EnterMoveMode() => StartPointing(Mode.Moving);

    /// <summary>What allows to move it: the plan by which it could be built here. None for what has to stay.</summary>
    public ObjectCraftDefinition? GetMoveRecipe(WorldGameObject? wgo)
    {
        if (wgo == null || wgo!.is_removed || wgo.is_removing || last_build_desk.Alive() is not { } desk || wgo == desk) return null;
        if (wgo.has_linked_worker || wgo.linked_workbench != null || wgo.IsWorker()) return null;
        if (wgo.custom_tag != "" || wgo.GetParentGDPoint() != null || wgo.additional_wops.Count > 0 || wgo.obj_id.EndsWith(ObjectDefinition.SITE, StringComparison.Ordinal)) return null;
        if (wgo.obj_def is not { type: ObjectDefinition.ObjType.Default, attached_script: "" } kind || kind.IsTotem()) return null;
        if (kind.interaction_type is ObjectDefinition.InteractionType.Builder or ObjectDefinition.InteractionType.Grave) return null;
        if (!wgo.has_removal_craft) return null;
        return GameBalance.me.craft_obj_data.Find(craft => IsBuiltAs(wgo, craft.out_obj) && AllowsToMove(craft, desk) && craft.condition.EvaluateBoolean(wgo, MainGame.me.player));
    }

    /// <summary>A bush that has been picked is still the one that was planted: it will bear again.</summary>
    private static bool IsBuiltAs(WorldGameObject wgo, string built_id) =>
        wgo.obj_id == built_id || (built_id != "" && wgo.components.craft.current_craft?.change_wgo == built_id);

    /// <summary>Where each thing is built only once, all of it has to stay.</summary>
    public static bool CanMoveAnything(WorldGameObject desk) => GameBalance.me.craft_obj_data.Exists(craft => AllowsToMove(craft, desk));

    private static bool AllowsToMove(ObjectCraftDefinition craft, WorldGameObject desk) =>
        craft is { build_type: ObjectCraftDefinition.BuildType.Put, one_time_craft: false, wait_script_callback: false, end_script: "" }
        && craft.builder_ids.Contains(desk.obj_id) && !craft.locked_builders_ids.Contains(desk.obj_id);

    private void UpdateWhileMoving()
    {
        if (WasCancelPressed())
        {
            SnorvInput.ClearKeyDown(GameKey.Back);
            StopMoving();
            CancelCurrentMode();
        }
        else if (_move_source != null) CarrySource();
        else ChooseSource();
    }

    private void ChooseSource()
    {
        var is_chosen = WasConfirmPressed();
        var target = FindPointed(is_chosen);
        if (is_chosen)
        {
            if (target is null) window.Refuse();
            else TakeUp(target);
        }
        window.RedrawMoving(_why_not_pointed, target is not null, placing: false);
    }

    private void TakeUp(WorldGameObject source)
    {
        StopPointing();
        _move_source = source;
        source.SetBuildingColor(Color.White.WithAlpha(0.35f));
        RefreshPlace(source);
        var floating = FloatingWorldGameObject.Create(source.obj_id, _pointer, source.variation);
        if (is_led_by_keys) _pointer = floating.StandAt(source.pos);            // the mouse holds it by its middle, wherever it is
    }

    private void CarrySource()
    {
        var floating = FloatingWorldGameObject.cur_floating!;
        _pointer = MovePointer(_pointer);
        floating.MoveTo(_pointer);
        var reason = floating.pos == BuildGrid.Snap(_move_source!.pos) ? "build_same_place" : floating.can_be_built ? "" : WhyNot(floating);
        if (WasConfirmPressed())
        {
            if (reason == "")
            {
                PutDown(floating.pos);
                return;
            }
            window.Refuse();
        }
        window.RedrawMoving(reason, reason == "", placing: true);
    }

    private void PutDown(Vector2 place)
    {
        var wgo = _move_source!;
        wgo.StandElsewhere(place);
        wgo.DrawPuffFX();
        wgo.RedrawBubble();
        Sounds.PlaySound("hammer");
        _cur_build_zone.Alive()?.Recalculate();
        StopMoving();
        CancelCurrentMode();
    }

    private void StopMoving()
    {
        StopPointing();
        _move_source.Alive()?.SetBuildingColor(Color.White);
        _move_source = null;
    }
}
