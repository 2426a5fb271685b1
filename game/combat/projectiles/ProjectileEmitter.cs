using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

public enum ProjectileEmitterType
{
    Single = 0,
    Around = 1,
}

/// <summary>Stands on a look and shoots, when asked to or by itself as long as nobody pauses it.</summary>
public sealed class ProjectileEmitter : Behaviour
{
    public delegate void ShootingEnded(bool success);

    public const string SHOOT_TRIGGER = "do_shot";

    /// <summary>A shooter whose animation says nothing has done with it after so many seconds.</summary>
    private const float LONGEST_SHOT = 3;

    private const float NO_DIRECTION = 0.5f;
    private const float NO_DELTA = 0.1f;

    private static readonly List<Collider> _found = [];

    [Runtime] public bool is_paused = true;

    /// <summary>Id in the balance.</summary>
    public string projectile_name = "";
    public Direction direction = Direction.None;
    public Vector2 direction_vector;

    /// <summary>Degrees by which a shot may miss.</summary>
    public float direction_delta;

    /// <summary>Where they come out; the emitter's own place without one.</summary>
    public Node? throwing_position_go;

    // Seconds between shots, and how much that wavers.
    public float period;
    public float period_delta;

    /// <summary>Seconds from the order to the projectile.</summary>
    public float projectile_spawn_delay;

    private readonly List<Vector2> _directions = [];
    private Collider[] _self_colliders = [];
    private WorldGameObject? father_wgo;
    private Animator? animator;
    private Node? _parent_tf;
    private Node? target_tf;
    private ShootingEnded? on_anim_end;
    private ProjectileEmitterType type;
    private float _time_left_for_shot;
    private float _spawn_projectile_after;
    private float _time_to_tell;
    private bool _waiting_for_delay;

    public bool has_period => period > 0.01f;
    public Node throwing_pos_tf => throwing_position_go.Alive() ?? Node;

    private bool _has_shoot_trigger => animator != null && animator.Has(SHOOT_TRIGGER);

    public void DoShot(Vector2 dir, ShootingEnded? anim_end)
    {
        (type, direction_vector, direction_delta) = (ProjectileEmitterType.Single, Unit(dir), 0);
        DoShot(anim_end);
    }

    public void DoShot(Node target, ShootingEnded? anim_end)
    {
        (type, target_tf) = (ProjectileEmitterType.Single, target);
        DoShot(anim_end);
    }

    public void DoShots(List<Vector2> dirs, ShootingEnded? anim_end)
    {
        if (dirs.Count == 0)
        {
            Log.Error($"Can not DoShots: dirs is nuil or empty! {this}");
            return;
        }
        type = ProjectileEmitterType.Around;
        _directions.Clear();
        _directions.AddRange(dirs);
        DoShot(anim_end);
    }

    /// <summary>Who orders a shot while another is under way gets that one changed, and both hear of its end.</summary>
    public void DoShot(ShootingEnded? anim_end)
    {
        Prepare();
        if (_has_shoot_trigger) animator!.SetTrigger(SHOOT_TRIGGER);
        on_anim_end = _waiting_for_delay ? on_anim_end + anim_end : anim_end;
        _time_to_tell = LONGEST_SHOT;
        _waiting_for_delay = !projectile_spawn_delay.EqualsTo(0);
        _spawn_projectile_after = projectile_spawn_delay;
        if (!_waiting_for_delay) SpawnProjectile();
    }

    /// <summary>The shooter's animation has come to its end.</summary>
    public void TellShootingEnded(bool success = true)
    {
        var told = on_anim_end;
        on_anim_end = null;
        told?.Invoke(success);
    }

    /// <summary>Whoever was about to shoot has been hit.</summary>
    public void CancelShot() => (_waiting_for_delay, on_anim_end) = (false, null);

    public void SpawnProjectile()
    {
        if (type == ProjectileEmitterType.Single) Spawn(GetThrowingDirection());
        else foreach (var dir in _directions)
        {
            if (dir.Length() < NO_DIRECTION) Log.Warning($"ProjectileEmitter skip direction {dir}");
            else Spawn(dir);
        }
        target_tf = null;
        if (!_has_shoot_trigger) TellShootingEnded();
    }

    public Vector2 GetThrowingDirection()
    {
        if (target_tf.Alive() is { } target) return throwing_pos_tf.DirTo(target, SnorvConsts.GRID_SIZE);
        if (Math.Abs(direction_delta) < NO_DELTA) return direction_vector;
        var a = Chance.Range(-direction_delta, direction_delta);
        return Vector2.Transform(direction_vector, Matrix3x2.CreateRotation(a * MathF.PI / 180));
    }

    protected override void OnStart()
    {
        Prepare();
        if (direction is Direction.IgnoreDirection or Direction.ToPlayer) Log.Error($"Wrong direction: {direction}");
        else direction_vector = Unit(direction == Direction.None ? direction_vector : direction.ToVec());
    }

    protected override void OnUpdate()
    {
        if (MainGame.paused) return;
        if (_waiting_for_delay && (_spawn_projectile_after -= Time.Delta) < 0)
        {
            _waiting_for_delay = false;
            SpawnProjectile();
        }
        if (on_anim_end is not null && (_time_to_tell -= Time.Delta) < 0) TellShootingEnded();
        if (!has_period || is_paused || (_time_left_for_shot -= Time.Delta) > 0) return;
        DoShot(null);
        _time_left_for_shot = period + Chance.Range(-period_delta, period_delta);
    }

    /// <summary>Finds out who shoots: a living object, or some other thing of the world.</summary>
    private void Prepare()
    {
        if (_parent_tf.Alive() is not null) return;
        father_wgo = Node.GetAbove<WorldGameObject>();
        var source = father_wgo?.GetWOP()?.Node ?? (Node.GetAbove<WorldSimpleObject>() as Behaviour ?? Node.GetAbove<ChunkedGameObject>())?.Node ?? Node;
        _parent_tf = (father_wgo?.Node ?? source).Parent ?? Node;
        animator ??= source.GetBelow<Animator>(inactiveToo: true);
        (father_wgo?.Node ?? source).GetAllBelow(_found, inactiveToo: true);
        _self_colliders = [.. _found];
        _found.Clear();
    }

    private void Spawn(Vector2 dir) => ProjectileObject.Create(projectile_name, _parent_tf, throwing_pos_tf.Position, dir, father_wgo, _self_colliders);

    private static Vector2 Unit(Vector2 dir) => dir == Vector2.Zero ? dir : Vector2.Normalize(dir);
}
