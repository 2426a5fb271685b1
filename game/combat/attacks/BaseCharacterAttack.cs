using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// A stroke or a bite: it begins, its animation lets the <see cref="CombatCollider"/>s hurt for a while, and it ends with
/// the animation or after a time. It stands beside the part that the character looks like.
/// </summary>
public partial class BaseCharacterAttack : WorldObjectPartComponent
{
    /// <summary>Whether somebody was hit.</summary>
    public delegate void AttackResult(bool success);

    public const string ATTACK_TYPE = "attack_type";
    public const string ATTACK_TYPE_F = "attack_type_f";

    /// <summary>An animation that never tells of its end must not hold anybody for ever. In seconds.</summary>
    private const float LONGEST = 4;

    private bool anim_based_timing;         // noted with the rest; nothing asks for it yet
    private bool using_item;
    private bool successed;
    private AttackResult? on_performed;
    private int _callback_setting_frame;
    private double _begun;

    [Runtime] public bool performing;
    [Runtime] public int cur_attack_type = -1;

    protected double _stopped_time { get; private set; }

    public bool performing_attack => performing;

    private AnimatedBehaviour animation => components.animated_behaviour;

    public override void UpdateComponent(float delta_time)
    {
        if (components.combat.started)
            foreach (var collider in components.combat.combat_colliders) if (collider.rotate_collider) collider.RotateCollider(character.dir_angle);
        if (performing && Time.Now - _begun > LONGEST) AttackAnimationEnded();
    }

    public virtual bool Perform(Direction dir, int type, AttackResult? on_performed, bool anim_based_timing) => Perform(type, on_performed, anim_based_timing);

    public virtual bool Perform(WorldGameObject target, int type, AttackResult? on_performed, bool anim_based_timing) => Perform(type, on_performed, anim_based_timing);

    /// <summary>False while another attack is running.</summary>
    public virtual bool Perform(int type, AttackResult? on_performed, bool anim_based_timing)
    {
        if (performing) return false;
        components.combat.StartCombat();
        UpdateAttackState(true, type);
        (this.on_performed, this.anim_based_timing, _callback_setting_frame) = (on_performed, anim_based_timing, Time.Frame);
        (performing, successed, _begun) = (true, false, Time.Now);
        using_item = anim_based_timing && wgo.GetEquippedWeaponType() != ItemDefinition.ItemType.None;
        if (using_item) animation.on_item_loop += OnItemLoop;
        else if (anim_based_timing) animation.on_loop += OnLoop;
        else components.timer.on_loop += OnLoop;
        if (wgo.is_player && wgo.GetEquippedWeapon() is { definition: { } weapon }) MainGame.me.player_component?.TrySpendEnergy(-weapon.params_on_use.Get("energy"));
        return true;
    }

    /// <summary>Ends without a word to whoever waits for the result.</summary>
    public virtual void InterruptAttack()
    {
        ClearAllLoopCallbacks();
        Stop(false);
    }

    /// <summary>The blow itself is over; what follows is its swing.</summary>
    public virtual void OnFirstAttackStepDone()
    {
    }

    public virtual void SuccessAttack() => successed = true;

    public void AttackAnimationEnded()
    {
        ClearAllLoopCallbacks();
        Stop(true);
    }

    protected virtual void Stop(bool call_callback)
    {
        if (!performing) return;
        _stopped_time = Time.Now;
        performing = false;
        foreach (var collider in components.combat.combat_colliders) collider.EndWithAttack();
        UpdateAttackState(false, 0);
        anim_based_timing = false;
        if (call_callback) on_performed?.Invoke(successed);
        if (_callback_setting_frame != Time.Frame) on_performed = null;         // else it is already that of the next attack
        if (!performing) successed = false;
    }

    protected virtual void UpdateAttackState(bool is_attacking, int type)
    {
        var is_mob_like = wgo.GetEquippedWeaponType() == ItemDefinition.ItemType.None;
        cur_attack_type = type;
        animator.SetFloat(ATTACK_TYPE_F, type);
        if (is_attacking)
        {
            if (is_mob_like) character.SetAnimationState(CharAnimState.Attack);
            else character.SetAnimationState(CharAnimState.Tool, ItemDefinition.ItemType.Sword);
            return;
        }
        if (character.anim_state == CharAnimState.Attack || (character.anim_state == CharAnimState.Tool && !is_mob_like)) character.SetAnimationState(CharAnimState.Idle);
        animator.SetInteger(ATTACK_TYPE, 0);
    }

    private void OnLoop()
    {
        ClearAllLoopCallbacks();
        Stop(true);
    }

    private void OnItemLoop(ItemDefinition.ItemType item_type, bool flag)
    {
        if (item_type == ItemDefinition.ItemType.Sword || !wgo.is_player) OnLoop();
    }

    private void ClearAllLoopCallbacks()
    {
        animation.on_item_loop -= OnItemLoop;
        animation.on_loop -= OnLoop;
        components.timer.on_loop -= OnLoop;
    }
}
