/*
 * Carries one frame of work from the thing in front of the player to the work done on it. UseTool
 * calls UseCurrentTool, which asks CanBeWorkedAt, lets ChooseTarget settle on a target when one is
 * needed, and checks the energy. Only then does WorkOn act, and only for tools that work
 * continuously; those that strike do their work in AnimationEventAction. What can't go on for want
 * of a tool, energy or materials ends in GiveUp.
 */
using Hollowmere.Engine;

namespace Hollowmere;

// One frame of work: what at, with which tool, and whether there is strength for it.
public sealed partial class ToolComponent
{
    private void UseCurrentTool(bool placed_on_dock_point)
    {
        var obj = interaction_target;
        // Somebody else stands before him, or he hasn't looked up yet: that is no reason to give up what he came for.
        if (obj is not null && character.work_gone_to is { } work && !ReferenceEquals(obj, work)) return;
        if (obj is not null && !CanBeWorkedAt(obj)) return;
        _current_tool = wgo.GetEquippedToolType();
        if (obj is not null && _current_tool == ItemDefinition.ItemType.None)
        {
            character.ShowNeededToolBubble(!MainGame.me.save.IsWorkAvailible(obj.obj_def!));
            GiveUp();
            return;
        }
        if (_target_obj != null && _target_obj.CheckDisabledInteractions())
        {
            _target_obj = null;
            return;
        }
        // A target once chosen is kept until it is dropped or its state changes, even if something
        // else is nearest by now.
        if ((_target_obj == null || _target_state_changed) && !ChooseTarget(obj, placed_on_dock_point)) return;
        if (MainGame.me.player_component is not { } player || !player.IsEnoughEnergyToWork())
        {
            MainGame.me.player_component?.ShowNeedEnergyBubble();
            GiveUp();
            return;
        }
        // Work by a striking tool is left to the blow; done here as well, it would count twice.
        if (!_is_driven_by_anim_event && _target_obj != null) WorkOn(_target_obj);
    }

    /// <summary>False when there is nothing to do here for a tool, or not now.</summary>
    private bool CanBeWorkedAt(WorldGameObject obj)
    {
        if (obj.CheckIfDisabledInTutorial()) return false;
        if (obj.is_removing)
        {
            MainGame.me.build_mode_logics.ProcessRemovingCraft(obj, Time.Delta);
            // Removal goes by the time of each frame and needs no target. With this flag off,
            // UseTool keeps coming here every frame.
            _is_driven_by_anim_event = false;
            character.SetAnimationState(CharAnimState.Tool, ItemDefinition.ItemType.Hand);
            return false;
        }
        if (obj.playing_disappearing_anim) return false;
        if (obj.components.craft is not { enabled: true } craft) return true;
        if (!craft.is_crafting && !craft.IsCraftQueueEmpty())
        {
            craft.TryStartCraftFromQueue(true);
            if (!craft.is_crafting && !character.has_told_need && !craft.IsSomethingNeededOnItsWay())
            {
                character.ShowCustomNeedBubble(NQL.L("not_enough_resources", craft.ListMissing()));
                GiveUp();
            }
        }
        // A craft must be running, and an automatic one takes a hand only if it is hidden:
        // automatic and visible gives false, automatic and hidden gives true.
        return craft is { is_crafting: true, current_craft: not { is_auto: true, hidden: false } };
    }

    private bool ChooseTarget(WorldGameObject? obj, bool placed_on_dock_point)
    {
        // With the key let go no new target is taken; the old one stays until the swing ends.
        if (_tried_to_stop)
        {
            _target_state_changed = false;
            return false;
        }
        _target_obj = obj;
        if (obj is null)
        {
            // Whoever has already worked while holding the key still counts as working with
            // nothing before him, unless he was placed on a dock point.
            if (placed_on_dock_point || !_was_using_tool) _is_using_tool = false;
            return false;
        }
        if (obj.CheckDisabledInteractions())
        {
            _target_obj = null;
            return false;
        }
        _is_using_tool = true;
        _target_state_changed = false;
        // Set only when unset, so time runs on from the last blow. Begun at 100, a first strike at
        // 100.8 brings 0.8 seconds of work.
        if (_action_start_time <= 0) _action_start_time = Time.Now;
        _is_driven_by_anim_event = ToolTypeDefinition.Get((int)_current_tool) is { driven_by_anim_event: true };
        character.SetAnimationState(CharAnimState.Tool, _current_tool);
        return true;
    }

    private void WorkOn(WorldGameObject target)
    {
        if (target.obj_def is { work_sfx: not "" } definition && !Audio.IsPlaying(definition.work_sfx)) PlayWorkSound(definition);
        _target_state_changed = target.DoAction(wgo, Time.Delta);
        _was_using_tool = true;
        // If the craft can go on, the changed flag stays set and the next frame chooses the target
        // afresh.
        if (!_target_state_changed || (target.components.craft is { enabled: true } craft && craft.PlayerCanWork())) return;
        _action_delay = ACTION_DELAY;
        playing_animation = false;
        StopUsingTool(false, true, true);
    }

    private void GiveUp()
    {
        character.SetAnimationState(CharAnimState.Idle);
        // The first argument keeps the start time, the second tells the character to stop working,
        // and the third leaves out the sound of completion.
        StopUsingTool(true, true, false);
    }
}
