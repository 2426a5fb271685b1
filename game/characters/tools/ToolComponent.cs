using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// The player's work with a tool: chopping, digging, building. Most tools do their work at the moment at which they
/// strike, and a swing once begun is finished; bare hands work as long as the key is held.
/// </summary>
public sealed partial class ToolComponent : WorldGameObjectComponent
{
    /// <summary>Frames of rest when something has just been finished.</summary>
    private const int ACTION_DELAY = 2;
    private const float NEVER = -1;

    private WorldGameObject? _target_obj;
    private int _action_delay;
    private bool _target_state_changed;
    private bool _is_driven_by_anim_event;
    private bool _is_using_tool;
    private bool _tried_to_stop;
    private bool _was_using_tool;
    private double _action_start_time = NEVER;
    private ItemDefinition.ItemType _current_tool;

    public bool playing_animation { get; private set; }
    public bool has_no_target => _target_obj == null;

    private BaseCharacterComponent character => components.character;
    private WorldGameObject? interaction_target => components.interaction.nearest;

    public override int GetExecutionOrder() => 4;

    public override void UpdateEnableState(ObjectDefinition.ObjType obj_type) => enabled = wgo.is_player;

    public override void StartComponent()
    {
        if (!started) components.animated_behaviour.on_item_loop += OnItemLoop;
        base.StartComponent();
    }

    /// <summary>Called in each frame of an attempt to work. True while work goes on.</summary>
    public bool UseTool(bool placed_on_dock_point)
    {
        // Whatever made him look up in the middle of a swing, its end will never come: he begins anew.
        if (playing_animation && character.anim_state != CharAnimState.Tool) StopUsingTool(true, false, false);
        if (_action_delay > 0)
        {
            _action_delay--;
            return _is_using_tool;
        }
        if (!_is_driven_by_anim_event || !_target_state_changed) UseCurrentTool(placed_on_dock_point);
        if (_is_using_tool && !playing_animation && character.anim_state == CharAnimState.Tool) playing_animation = true;
        return _is_using_tool;
    }

    /// <summary>The work key was let go: a swing is finished first, hands stop at once.</summary>
    public void TryStop()
    {
        _was_using_tool = false;
        if (!_is_using_tool) return;
        _tried_to_stop = true;
        if (wgo.GetEquippedTool() is { definition.type: not ItemDefinition.ItemType.Hand }) return;
        StopUsingTool(false, true, false);
        character.SetAnimationState(CharAnimState.Idle);
    }

    public void StopUsingTool(bool work_holded, bool stop_working_really, bool complete_work)
    {
        if (stop_working_really) character.dont_work_anymore = true;
        _is_using_tool = false;
        if (_target_obj.Alive() is { } target)
        {
            EndWorkSound(target.obj_def, complete_work);
            target.OnWorkFinished();
        }
        _target_obj = null;
        playing_animation = _target_state_changed = _is_driven_by_anim_event = _tried_to_stop = false;
        if (!work_holded) _action_start_time = NEVER;
        _current_tool = ItemDefinition.ItemType.None;
    }

    /// <summary>He rests: the next work begins afresh.</summary>
    public void ResetLastActionTime() => (_action_start_time, _target_state_changed) = (NEVER, false);

    /// <summary>The tool strikes: as much work is done as time has passed since the last blow.</summary>
    public void AnimationEventAction()
    {
        if (!_is_driven_by_anim_event || _target_obj == null) return;
        _was_using_tool = true;
        PlayWorkSound(_target_obj.obj_def);
        var worked = (float)(Time.Now - _action_start_time);
        _action_start_time = Time.Now;
        _target_state_changed = _target_obj.DoAction(wgo, worked);
        if (_target_state_changed) _action_delay = ACTION_DELAY;
    }

    /// <summary>A blow that only shakes its target.</summary>
    public void FailAnimationEventAction() => _target_obj.Alive()?.DoAnimAction();

    private void OnItemLoop(ItemDefinition.ItemType item_type, bool failed)
    {
        if (item_type == ItemDefinition.ItemType.Sword) return;
        playing_animation = false;
        // Who has finished something looks up before he begins the next; two crosses in a row are one piece of work.
        var goes_on = _target_obj.Alive()?.components.craft is { enabled: true } craft && craft.PlayerCanWork();
        StopUsingTool(SnorvInput.GetKey(GameKey.Work), _target_state_changed && !goes_on, _target_state_changed);
    }

    private static void PlayWorkSound(ObjectDefinition? definition)
    {
        if (definition is { work_sfx: not "" }) Sounds.PlaySound(definition.work_sfx);
    }

    private static void EndWorkSound(ObjectDefinition? definition, bool complete_work)
    {
        if (definition is not { work_sfx: not "" }) return;
        if (complete_work && definition.work_end_sfx != "") Sounds.PlaySound(definition.work_end_sfx);
    }
}
