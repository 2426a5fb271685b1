/*
 * Builds a projectile from its balance definition, flies it and ends it. Create copies the prefab
 * and calls SetID, which loads the definition and the look; from then on OnUpdate waits for an
 * animation, ends the flight or calls Fly. Fly has the collider controller sweep the way, which
 * calls back OnHitCombat or OnHitNonCombat. Events pass through Happen, which sets the waiting
 * flag and returns a deed to store in pop; GoOn later clears the flag and runs it.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// Flies in a straight line until it has come far enough or has met something. Each moment of its life can show an
/// animation, which holds it for so long, and do something in the world.
/// </summary>
public sealed partial class ProjectileObject : Behaviour
{
    /// <summary>
    /// Serves twice: a max_time below it counts as no limit, and the last step may overshoot by it
    /// so that _dist_to_cover falls below zero.
    /// </summary>
    private const float NO_LIMIT = 0.1f;

    /// <summary>An animation that never ends holds nothing for ever.</summary>
    private const float LONGEST_HOLD = 2;

    [Runtime] public WorldGameObject? father;
    [Runtime] public string id = "";
    [Runtime] public ProjectileDefinition? definition;
    [Runtime] public ProjectileObjectPart? pop;
    [Runtime] public Vector2 direction;

    /// <summary>
    /// True until SetID has succeeded and again after DoDestroy; OnUpdate then does nothing and
    /// Sweep sees is_flying as false.
    /// </summary>
    private bool _is_wrong = true;
    private bool _waiting_for_animation_finished;
    private bool _update_movement;
    private bool _has_max_living_time;
    private float _dist_to_cover;
    private float _time_to_live;
    private float _held;
    private int damaged_objs;

    public bool is_flying => !_is_wrong && !_waiting_for_animation_finished;

    public static ProjectileObject? Create(string id, Node? parent, Vector2 pos, Vector2 direction, WorldGameObject? father, IEnumerable<Collider>? skip_colliders)
    {
        if (Prefabs.projectile_prefab?.Node.Copy(parent, active: false).Get<ProjectileObject>() is not { } made) return null;
        made.Node.Name = id;
        made.Node.Position = pos;
        made.father = father;
        // Has to be set before SetID, since Init turns the look by it; the skip colliders have to
        // come after, since pop exists only then. A zero vector is kept, as normalizing it would
        // give NaN.
        made.direction = direction == Vector2.Zero ? direction : Vector2.Normalize(direction);
        Log.Info($"Creating projectile: id={id}; pos={pos}; direction={made.direction}; father={father?.obj_id ?? "null"}.");
        made.SetID(id);
        if (skip_colliders is not null) made.pop?.collider_controller?.AddSkipColliders(skip_colliders);
        made.Node.SetActive(true);
        return made;
    }

    public void SetID(string projectile_id)
    {
        _is_wrong = true;
        if (projectile_id == "")
        {
            Log.Error("Can not SetProjectileID: id is null!");
            return;
        }
        id = projectile_id;
        definition = GameBalance.me.GetDataOrNull<ProjectileDefinition>(projectile_id);
        if (definition is null)
        {
            Log.Error("Can not SetProjectileID: definition is null!");
            return;
        }
        _dist_to_cover = definition.GetMaxDist();
        _time_to_live = definition.max_time;
        _has_max_living_time = definition.max_time >= NO_LIMIT;
        damaged_objs = 0;
        if (ProjectileObjectPart.Load(definition.prefab_name) is not { } look)
        {
            Log.Error("Can not SetProjectileID: prefab is null!");
            return;
        }
        pop = look.Node.Copy(Node, active: true).Get<ProjectileObjectPart>()!;
        pop.Init(this);
        _is_wrong = _waiting_for_animation_finished = _update_movement = false;
        pop.on_start = Happen(definition.on_start, () => _update_movement = true, null);
    }

    public void OnHitCombat(CombatComponent combat)
    {
        var hurt_one = combat.wgo;
        if (!combat.components.hp.enabled || hurt_one.is_dead)
        {
            Log.Info($"Can not hit to {hurt_one.obj_id} hp disabled or wgo is dead");
            return;
        }
        combat.TakeBlow(definition!.damage, Node.Position);
        damaged_objs++;
        // With pierce 2 the first hit counts 1 and the projectile flies on, the second counts 2
        // and ends it; with pierce 0 it is never used up.
        var is_used_up = definition.pierce > 0 && damaged_objs >= definition.pierce;
        pop!.on_hit_combat = Happen(definition.on_hit_combat, () =>
        {
            if (!is_used_up) return;
            Log.Info($"Destroy projectile \"{id}\": max damaged objs reached: {damaged_objs}>={definition.pierce}");
            DoDestroy();
        }, hurt_one);
    }

    public void OnHitNonCombat(WorldGameObject? wgo)
    {
        // wgo is null for things that aren't world objects. The flight ends whatever pierce says,
        // as only OnHitCombat counts hits.
        if (wgo is { components.hp.enabled: true }) wgo.components.hp.DecHP(definition!.damage);
        Log.Info(wgo is null ? $"Destroy projectile \"{id}\": hit non-wgo obj" : $"Destroy projectile \"{id}\": hit non-combat obj \"{wgo.Node.Name}\"[{wgo.obj_id}]");
        pop!.on_hit_non_combat = Happen(definition!.on_hit_non_combat, DoDestroy, wgo);
    }

    public void OnOutOfScreen()
    {
        Log.Info("Destroy projectile: out of screen");
        if (definition is null || pop is null) DoDestroy();
        else pop.on_out_of_screen = Happen(definition.on_out_of_screen, DoDestroy, null);
    }

    public void OnMaxDistReached()
    {
        Log.Info("Destroy projectile: max dist reached");
        pop!.on_max_dist_reached = Happen(definition!.on_max_dist_reached, DoDestroy, null);
    }

    public void DoDestroy()
    {
        // Set at once so that is_flying is false for a Sweep that may be calling, which then stops
        // at this hit.
        _is_wrong = true;
        if (Get<ChunkedGameObject>() is { } chunk) ChunkManager.OnDestroyObject(chunk);
        Node.Destroy();
    }

    /// <summary>The animation of a moment has ended: its deed is done now, and who isn't used up flies on.</summary>
    public void GoOn(Action? deed)
    {
        _waiting_for_animation_finished = false;
        deed?.Invoke();
    }

    protected override void OnUpdate()
    {
        if (_is_wrong || MainGame.paused) return;
        if (_waiting_for_animation_finished)
        {
            if ((_held -= Time.Delta) < 0) GoOn(pop!.TakeDeed());
            return;
        }
        if (_dist_to_cover < 0 || (_has_max_living_time && _time_to_live < 0)) OnMaxDistReached();
        else if (_update_movement) Fly(Time.Delta);
    }

    private void Fly(float delta_time)
    {
        // With 0.05 tiles left, speed 10 and a frame of 0.02 s, the step is min(0.2, 0.15) = 0.15;
        // that leaves -0.1, and the next update ends the flight.
        var step = Math.Min(delta_time * definition!.speed, Math.Max(_dist_to_cover, 0) + NO_LIMIT);
        var from = Node.Position;
        var to = from + direction * step * SnorvConsts.GRID_SIZE;
        _dist_to_cover -= step;
        // Counted only in flight, so pauses and held animations don't use up max_time.
        _time_to_live -= delta_time;
        // Hits are handled in here while Node.Position is still the start of the step, so their
        // events get that place.
        pop?.collider_controller?.Sweep(from, ref to);
        Node.Position = to;
    }

    private Action? Happen(EventDefinition what, Action deed, WorldGameObject? target)
    {
        // Create calls SetID on an inactive copy: without an animator the start event can't wait,
        // and its deed runs at once.
        var is_starting = !Node.Active;
        var later = what.Invoke(Node.Position, is_starting ? null : pop!.animator, deed, target, out _waiting_for_animation_finished);
        _held = LONGEST_HOLD;
        return later;
    }
}
