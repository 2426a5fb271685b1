using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// Where a stroke or a bite reaches. It stands beside a trigger collider, and the animation switches its node on for as
/// long as it can hurt. It asks who is inside by itself: who stands still is hit as well as who runs into it.
/// </summary>
public sealed class CombatCollider : Behaviour
{
    public const int MAX_SKIP = 20;
    private const string BRITTLE = "brittle";

    private static readonly List<Collider> _near = [];

    /// <summary>Which of the attacker's damage parameters counts.</summary>
    public int damage;

    /// <summary>Turns to where the character looks, in quarters.</summary>
    public bool rotate_collider;

    /// <summary>Turns by every degree.</summary>
    public bool do_not_round_rotation;

    private readonly List<Collider> _skip_colliders = [];
    private readonly List<Collider> _hit_colliders = [];
    private CombatComponent? _combat_component;
    private Collider? _shape;
    private bool _belongs_to_attack;

    public void StartComponent(CombatComponent cc)
    {
        _combat_component = cc;
        _shape = Get<Collider>();
    }

    /// <summary>The attack is over, perhaps before its animation could switch this off.</summary>
    public void EndWithAttack()
    {
        if (_belongs_to_attack) Node.SetActive(false);
    }

    public void ForgetHits() => _hit_colliders.Clear();

    public void RotateCollider(float dir_angle) =>
        Node.LocalRotation = do_not_round_rotation ? (int)dir_angle + 90 : (int)MathF.Round((dir_angle + 90) / 90) * 90;

    protected override void OnEnable()
    {
        _hit_colliders.Clear();
        if (_combat_component is not { } cc) return;
        if (cc.active_combat_colliders.Count == 0) cc.StartCombat();
        cc.active_combat_colliders.Add(this);
        _belongs_to_attack = cc.components.character.attack is { performing: true };
        Strike();
    }

    protected override void OnDisable() => _combat_component?.active_combat_colliders.Remove(this);

    protected override void OnFixedUpdate() => Strike();

    /// <summary>Hits everybody who is inside now and hasn't been hit yet.</summary>
    private void Strike()
    {
        if (_shape is not { } shape || _combat_component is null || MainGame.paused) return;
        var bounds = shape.Bounds;
        Physics.OverlapBox(bounds.Center, bounds.Size, _near, 1 << SnorvConsts.CHAR_LAYER | 1 << SnorvConsts.DEFAULT_LAYER);
        for (var i = _near.Count - 1; i >= 0 && Running; i--) if (shape.Overlaps(_near[i])) Touch(_near[i]);
        _near.Clear();
    }

    /// <summary>Some things needn't be searched by hand.</summary>
    private static void Smash(WorldGameObject thing)
    {
        thing.OnWorkAction();
        thing.hp = 0;
        Audio.Play("break", place: thing.pos);
        HitStop.Begin();
    }

    private void Touch(Collider other)
    {
        if (_skip_colliders.Contains(other) || _hit_colliders.Contains(other)) return;
        if (other.Node.GetAbove<WorldGameObject>() is not { } owner) return;
        var own = _combat_component!;
        if (owner.components.combat is { enabled: true } cc && !ReferenceEquals(cc, own) && owner.is_player != own.wgo.is_player && other.Get<CombatCollider>() is null)
        {
            if (own.HitOther(cc, damage)) _hit_colliders.Add(other);
            return;
        }
        if (own.wgo.is_player && owner.obj_def is { } thing && thing.res.Get(BRITTLE) > 0 && owner.hp > 0) Smash(owner);
        _skip_colliders.Add(other);
        if (_skip_colliders.Count > MAX_SKIP) _skip_colliders.RemoveAt(0);
    }
}
