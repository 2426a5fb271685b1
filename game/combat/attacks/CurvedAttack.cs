using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Attacks that carry the character forwards. Each kind has its own way, time and pictures.</summary>
public sealed class CurvedAttack : BaseCharacterAttack
{
    public sealed class CurvedAttackType
    {
        /// <summary>Tiles; 0 is the whole way to whoever is attacked.</summary>
        public float dist;

        /// <summary>Seconds; 0 as long as the animation.</summary>
        public float time;

        /// <summary>How it comes forwards; without one, as the look says.</summary>
        public MovementCurve? curve;

        /// <summary>Different animations, in turn.</summary>
        public int sub_types;

        /// <summary>A charge: whoever is hit doesn't end its way.</summary>
        public bool runs_on;

        /// <summary>Shoots during the attack.</summary>
        public ProjectileEmitter? enable_projectile_emitter;
    }

    public List<CurvedAttackType> types = [];

    /// <summary>An attack that begins so soon after the last one goes on with the next animation.</summary>
    public float max_delay_for_subtype;

    private int _last_subtype;
    private ProjectileEmitter? _last_enabled_emitter;

    public float GetDist(int type) => TypeOf(type)?.dist ?? 0;

    public float GetTime(int type) => TypeOf(type)?.time ?? 0;

    public Curve? GetCurve(int type) => TypeOf(type)?.curve?.curve ?? part.GetCurve("attack");

    public override bool Perform(Direction dir, int type, AttackResult? on_performed, bool anim_based_timing)
    {
        if (!CommonPerformStuff(type, on_performed)) return false;
        var way = dir == Direction.IgnoreDirection ? character.direction : dir.ToVec();
        character.CurveMove(way, GetCurve(type), GetDist(type), based_on_anim_timing: IsTimedByAnimation(type));
        return true;
    }

    public override bool Perform(WorldGameObject target, int type, AttackResult? on_performed, bool anim_based_timing)
    {
        if (!CommonPerformStuff(type, on_performed)) return false;
        character.CurveMoveTo(target, GetCurve(type), GetDist(type), based_on_anim_timing: IsTimedByAnimation(type));
        return true;
    }

    public override void InterruptAttack()
    {
        if (!performing) return;
        base.InterruptAttack();
        components.timer.ClearTimer();
        character.StopMovement();
    }

    public override void OnFirstAttackStepDone()
    {
        if (performing) character.StopMovement();
    }

    /// <summary>Whoever has hit stands before his foe, and not behind him.</summary>
    public override void SuccessAttack()
    {
        base.SuccessAttack();
        if (performing && TypeOf(cur_attack_type)?.runs_on != true) character.StopMovement();
    }

    protected override void Stop(bool call_callback)
    {
        _last_enabled_emitter.Alive()?.is_paused = true;            // before the answer, which may begin the next attack
        _last_enabled_emitter = null;
        base.Stop(call_callback);
    }

    protected override void UpdateAttackState(bool is_attacking, int type)
    {
        base.UpdateAttackState(is_attacking, type);
        if (!is_attacking) return;
        if (Time.Now - _stopped_time > max_delay_for_subtype || TypeOf(type) is not { } kind || ++_last_subtype >= kind.sub_types) _last_subtype = 0;
        animator.SetInteger(ATTACK_TYPE, _last_subtype);
    }

    private bool CommonPerformStuff(int type, AttackResult? on_performed)
    {
        if (performing) return false;
        if (!IsTimedByAnimation(type)) components.timer.Play(GetTime(type));
        if (TypeOf(type)?.enable_projectile_emitter is { is_paused: true, has_period: true } emitter)
        {
            _last_enabled_emitter = emitter;
            emitter.is_paused = false;
        }
        return Perform(type, on_performed, IsTimedByAnimation(type));
    }

    private CurvedAttackType? TypeOf(int type) => type >= 0 && type < types.Count ? types[type] : null;

    private bool IsTimedByAnimation(int type) => GetTime(type).EqualsTo(0);
}
