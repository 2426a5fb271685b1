/*
 * Plays one-shot animations by setting triggers on an animator at or below its node. A script asks
 * by id through TriggerAimation, directly or through another controller's linked_animators;
 * entries not reserved for scripts are also rolled for about once a second in OnUpdate. Both ways
 * pass IsAnimationCanBeTriggered, which fills the component cache and turns away a busy or wrongly
 * facing character, and end in Play, which restarts the entry's waiting time. OnStart separately
 * sets one random trigger from each non-empty group.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// A repertoire of things an object does once: at a script's word, or now and then by itself. Who is busy does none, and
/// while the player may not act nobody does anything of his own accord.
/// </summary>
public sealed class SmartAnimationController : Behaviour
{
    public enum ObjectType
    {
        Character = 0,
        Object = 1,
    }

    public enum AnimationDirectionLimit
    {
        Any = 0,
        Down = 1,
        Left = 2,
        Right = 3,
        Up = 4,
    }

    public sealed class Animation
    {
        public string id = "";
        public string trigger = "";
        public AnimationDirectionLimit dir;

        /// <summary>Only when asked for.</summary>
        public bool executed_with_trigger = true;

        /// <summary>Seconds that must pass, and seconds that pass on average after those.</summary>
        public int min_period = 10;
        /// <summary>
        /// Gives a chance of 1 in est_period at each roll once min_period is reached. With 10 and
        /// 30 the animation comes roughly 40 seconds after the last one.
        /// </summary>
        public int est_period = 30;

        /// <summary>
        /// Counts rolls since the last play, one second each. It keeps growing while the animation
        /// is held back, and only Play sets it to zero.
        /// </summary>
        [Runtime] public float cur_period;

        public bool NoPeriods() => executed_with_trigger;
    }

    /// <summary>One of them is set at the start.</summary>
    public sealed class TriggerGroup
    {
        public List<TriggerDefine> triggers = [];
    }

    public sealed class TriggerDefine
    {
        public string trigger = "";
    }

    private const float REROLL_PERIOD = 1;

    public ObjectType object_type;
    public List<Animation> animations = [];
    public List<SmartAnimationController> linked_animators = [];
    public List<TriggerGroup> trigger_groups = [];

    private float _t;
    private Animator? _cached_animator;
    private WorldGameObject? _cached_wgo;

    /// <summary>
    /// Entries that share the id are each tried, and those that roll by themselves can be asked for
    /// too. A known id whose animation can't play now is passed over silently; the warning is only
    /// for an id that no entry has.
    /// </summary>
    public void TriggerAimation(string smart_trigger_id)
    {
        var is_known = false;
        foreach (var animation in animations)
        {
            if (animation.id != smart_trigger_id) continue;
            is_known = true;
            if (IsAnimationCanBeTriggered(animation)) Play(animation);
        }
        if (!is_known) Log.Warning($"Smart trigger not found = {smart_trigger_id}");
    }

    public void TriggerOtherAnimation(int index, string triggers)
    {
        if (index >= linked_animators.Count)
        {
            Log.Error($"TriggerOtherAnimation: Can't trigger animator #{index} because there's only {linked_animators.Count} in the list");
            return;
        }
        // Spaces around commas are kept and ids are compared exactly, so "a, b" looks for "a" and
        // " b".
        foreach (var trigger in triggers.Split(',', StringSplitOptions.RemoveEmptyEntries)) linked_animators[index].TriggerAimation(trigger);
    }

    public void TriggerOtherAnimation0(string smart_trigger) => TriggerOtherAnimation(0, smart_trigger);
    public void TriggerOtherAnimation1(string smart_trigger) => TriggerOtherAnimation(1, smart_trigger);
    public void TriggerOtherAnimation2(string smart_trigger) => TriggerOtherAnimation(2, smart_trigger);
    public void TriggerOtherAnimation3(string smart_trigger) => TriggerOtherAnimation(3, smart_trigger);
    public void TriggerOtherAnimation4(string smart_trigger) => TriggerOtherAnimation(4, smart_trigger);

    public bool IsAnimationCanBeTriggered(Animation a)
    {
        CheckComponentsCache();
        if (object_type == ObjectType.Object) return true;
        if (_cached_wgo.Alive()?.components.character is not { } character)
        {
            Log.Error("BaseCharacterComponent not found");
            return false;
        }
        // The "or" belongs to the pattern, so this reads as (Idle or Disabled) and Fits: the
        // direction counts in both states.
        return character.anim_state is CharAnimState.Idle or CharAnimState.Disabled && Fits(a.dir, character.direction.ToDirection());
    }

    /// <summary>
    /// Searches again on later calls while something is missing. Play uses the cached animator
    /// without looking for it, so this has to run first.
    /// </summary>
    public void CheckComponentsCache()
    {
        if (_cached_animator == null) _cached_animator = Node.GetBelow<Animator>();
        if (_cached_wgo == null && object_type == ObjectType.Character) _cached_wgo = Node.GetAbove<WorldGameObject>();
    }

    protected override void OnStart()
    {
        CheckComponentsCache();
        foreach (var group in trigger_groups)
            if (group.triggers.Count > 0) _cached_animator?.SetTrigger(group.triggers[Chance.Range(0, group.triggers.Count)].trigger);
    }

    protected override void OnUpdate()
    {
        _t += Time.Delta;
        if (_t < REROLL_PERIOD) return;
        // Time beyond the second is dropped, so one long frame still gives a single roll.
        _t = 0;
        foreach (var animation in animations) if (!animation.executed_with_trigger) Roll(animation);
    }

    private void Roll(Animation animation)
    {
        animation.cur_period += REROLL_PERIOD;
        if (animation.cur_period < animation.min_period || Chance.Value >= 1f / animation.est_period) return;
        // Holds back characters only, also when there is no player character; objects go on by
        // themselves. Since cur_period is kept, the next roll may succeed as soon as control
        // returns.
        if (object_type == ObjectType.Character && MainGame.me.player_char is not { control_enabled: true }) return;
        if (IsAnimationCanBeTriggered(animation)) Play(animation);
    }

    private void Play(Animation animation)
    {
        animation.cur_period = 0;
        _cached_animator?.SetTrigger(animation.trigger);
    }

    private static bool Fits(AnimationDirectionLimit limit, Direction looks) => limit switch
    {
        AnimationDirectionLimit.Down => looks == Direction.Down,
        AnimationDirectionLimit.Left => looks == Direction.Left,
        AnimationDirectionLimit.Right => looks == Direction.Right,
        AnimationDirectionLimit.Up => looks == Direction.Up,
        _ => true,
    };
}
