using System.Numerics;

namespace Hollowmere;

/// <summary>
/// Decides whose blow counts, and what it does. The player hits everybody else and everybody else the player; each attack
/// hurts each target once.
/// </summary>
public partial class CombatComponent : WorldGameObjectComponent
{
    private const float DEGREES = 57.29578f;

    /// <summary>How far behind counts as behind: the cosine between where the hurt one looks and where the blow came from.</summary>
    private const float BEHIND = -0.3f;

    // How the keeper staggers when he is hit, in tiles a second.
    private const float STAGGER = 3;
    private const float STAGGER_FRICTION = 0.8f;

    /// <summary>Armour that lets less than this share through can be heard.</summary>
    private const float MOST_TAKEN_OFF = 0.7f;

    private static readonly List<CombatCollider> _found = [];

    public CombatCollider[] combat_colliders = [];

    /// <summary>Those that are switched on just now.</summary>
    public readonly List<CombatCollider> active_combat_colliders = [];

    private readonly List<long> _collided_ids = [];

    public override int GetExecutionOrder() => 6;

    public override void UpdateEnableState(ObjectDefinition.ObjType obj_type) => enabled = wgo.is_player || obj_type == ObjectDefinition.ObjType.Mob;

    public override void StartComponent()
    {
        base.StartComponent();
        go.GetAllBelow(_found, inactiveToo: true);
        combat_colliders = [.. _found];
        _found.Clear();
        foreach (var collider in combat_colliders) collider.StartComponent(this);
        active_combat_colliders.Clear();
    }

    /// <summary>A new attack: everybody can be hit again.</summary>
    public void StartCombat()
    {
        _collided_ids.Clear();
        foreach (var collider in combat_colliders) collider.ForgetHits();
    }

    public bool HitOther(CombatComponent other_cc, int damage_type)
    {
        var attack = components.character.attack;
        if (attack is not { performing: true } && active_combat_colliders.Count == 0) return false;
        if (_collided_ids.Contains(other_cc.GetInstanceID())) return false;
        if (components.character.following_target is { } target && !ReferenceEquals(target, other_cc.go)) return false;
        if (other_cc.wgo.is_dead || !other_cc.components.hp.enabled) return false;
        if (wgo.is_player && wgo.GetEquippedWeapon() is null) return false;          // it has just broken
        _collided_ids.Add(other_cc.GetInstanceID());
        other_cc.WasHitBy(this, damage_type);
        attack?.SuccessAttack();
        return true;
    }

    public void WasHitBy(CombatComponent attacker_cc, int damage_type)
    {
        if (!components.hp.enabled || wgo.is_dead) return;
        var damage = attacker_cc.wgo.GetDamage((ObjectDefinition.DamageType)damage_type);
        TakeBlow(damage, attacker_cc.tf.Position);
        if (attacker_cc.wgo.is_player) attacker_cc.WearWeapon();
    }

    /// <summary>A bite, a stroke or something that flew: it hurts, it is seen and heard, and the dead bite nobody.</summary>
    public void TakeBlow(float damage, Vector2 from)
    {
        if (wgo.dont_update) return;                // on a ladder or in a door: no key reaches him there, and he would die where it leads
        var hp_before = wgo.hp;
        components.hp.DecHP(damage + BareBack(from));
        if (components.character.enabled)
        {
            var way = from - tf.Position;
            components.character.OnWasDamaged(MathF.Atan2(way.Y, way.X) * DEGREES, hurts: wgo.hp < hp_before);
        }
        if (wgo.hp > 0) GiveWay(from);
        Blow.Show(wgo, from, rings: hp_before - wgo.hp < damage * MOST_TAKEN_OFF);
        if (wgo.hp <= 0) foreach (var collider in combat_colliders) collider.Node.SetActive(false);
    }

    /// <summary>The mind of a creature throws it back by itself, unless it won't be kept from its bite.</summary>
    private void GiveWay(Vector2 from)
    {
        if (wgo.is_player) components.kick.KickFrom(from, 1).SetSpeed(STAGGER).SetFriction(STAGGER_FRICTION);
        else if (components.character.ignores_blows) components.kick.KickFrom(from, 1).SetSpeed(wgo.obj_def!.kick_speed).SetFriction(wgo.obj_def.kick_friction);
    }

    /// <summary>Who carries his armour in front has none behind.</summary>
    private float BareBack(Vector2 from)
    {
        if (wgo.is_player || wgo.obj_def!.res.Get("bare_back") <= 0) return 0;
        var (looks, way) = (components.character.direction, from - tf.Position);
        return Vector2.Dot(looks, way) < BEHIND * looks.Length() * way.Length() ? wgo.obj_def.armor : 0;
    }

    private void WearWeapon()
    {
        if (wgo.GetEquippedWeapon() is { definition: { durability_decrease_on_use: true } kind } weapon) HPActionComponent.WearTool(wgo, weapon, kind.durability_decrease_on_use_speed);
    }
}
