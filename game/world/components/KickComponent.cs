/*
 * Lets walking characters shove aside the objects they come near, and slides whatever is pushed.
 * StartComponent decides whether a component is a kicker or a kickable; enabled kickables stand in
 * one static list, which each kicker goes through in its update, calling CheckKick on those that
 * may be pushed. Kick sets the direction and takes the first step at once, FixedUpdateComponent
 * takes the others, and InterruptKick ends the slide. A drop must be handed to
 * SetDropResGameObject before StartComponent, which otherwise reads the world object that a drop
 * doesn't have.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// A short slide: it begins with a push, loses its speed with each step and ends at walls. Characters push what comes
/// near them; a drop has a component of its own, which belongs to no world object.
/// </summary>
public sealed class KickComponent : WorldGameObjectComponent
{
    public enum KickType
    {
        Kicker,
        Kickable,
    }

    /// <summary>
    /// Scales only the step and not delta_vec, so it doesn't build up from step to step.
    /// </summary>
    private const float VERTICAL_K = 0.8f;
    private const float K = SnorvConsts.GRID_SIZE;
    private const float MIN_DELTA = 0.01f;

    /// <summary>In world units: what lies close before a wall isn't in it, or it would slide through.</summary>
    private const float RADIUS = 0.14f;

    /// <summary>In tiles.</summary>
    private const float KICK_DIST = 0.4f;

    private const float KICK_FACTOR = 1;
    private const float KICK_SPEED = 1;
    /// <summary>
    /// The share of speed kept in each fixed step, so a smaller value stops sooner.
    /// </summary>
    private const float KICK_FRICTION = 0.9f;
    private const float DROP_KICK_SPEED = 1;
    private const float DROP_KICK_FRICTION = 0.96f;

    /// <summary>Whoever can be pushed: the others are many, and all of them look at this list.</summary>
    private static readonly List<KickComponent> _all_kicks = [];
    private static readonly List<Collider> _walls = [];

    /// <summary>Kickers may push it.</summary>
    public bool active = true;

    /// <summary>In tiles a second, before the speed of its kind.</summary>
    public Vector2 delta_vec;

    private KickType _type = KickType.Kickable;
    private Action? _on_stoped;
    /// <summary>
    /// True while a slide that began inside a wall hasn't yet come out of it; until then walls
    /// don't end it.
    /// </summary>
    private bool _was_in_wall_during_kick;
    private DropResGameObject? _drop_go;
    private float _speed = KICK_SPEED;
    private float _friction = KICK_FRICTION;

    public bool is_kicker => _type == KickType.Kicker;
    public bool is_kickable => _type == KickType.Kickable;
    public bool in_process { get; private set; }

    private bool is_drop => _drop_go is not null;

    public static void ResetAtGameStart() => _all_kicks.Clear();

    public void SetDropResGameObject(DropResGameObject dgo)
    {
        _drop_go = dgo;
        ForceSetGameObjectLinks(null, dgo.Node);
    }

    public override void UpdateEnableState(ObjectDefinition.ObjType obj_type)
    {
        enabled = wgo.is_player || obj_type is ObjectDefinition.ObjType.Mob or ObjectDefinition.ObjType.NPC;
        OnEnableStateChanged();
    }

    public void OnEnableStateChanged()
    {
        // The list is static and shared, so the check for duplicates keeps one kicker from pushing
        // the same thing twice in a pass.
        if (!enabled || is_kicker) _all_kicks.Remove(this);
        else if (!_all_kicks.Contains(this)) _all_kicks.Add(this);
    }

    public override void StartComponent()
    {
        base.StartComponent();
        _type = !is_drop && components.character.enabled ? KickType.Kicker : KickType.Kickable;
        // Drops start inactive, so kickers pass them by until active is set; a direct Kick works
        // all the same.
        active = !is_drop && is_kickable;
        // Until now the type was Kickable, so enabling may already have put a kicker on the list.
        if (is_kicker) _all_kicks.Remove(this);
        if (is_drop) (_speed, _friction) = (DROP_KICK_SPEED, DROP_KICK_FRICTION);
        else CheckKickParams();
    }

    /// <summary>Each object has its own values, which begin with those of its kind.</summary>
    public void CheckKickParams()
    {
        if (wgo.obj_def is not { } definition)
        {
            Log.Error($"Obj def is null for WGO {wgo}");
            return;
        }
        _speed = definition.res.Get(ObjectDefinition.KICK_SPEED, KICK_SPEED);
        _friction = definition.res.Get(ObjectDefinition.KICK_FRICTION, KICK_FRICTION);
    }

    public KickComponent SetSpeed(float value)
    {
        // Zero and less are ignored. StartComponent can overwrite the value, so set it afterwards.
        if (value > 0) _speed = value;
        return this;
    }

    public KickComponent SetFriction(float value)
    {
        if (value > 0) _friction = value;
        return this;
    }

    public override bool HasUpdate() => true;

    public override bool HasFixedUpdate() => true;

    public override void UpdateComponent(float delta_time)
    {
        if (!is_kicker || DelayedUpdate(delta_time)) return;
        var position = tf.Position;
        // Backwards, because removing a dead entry moves the later ones down.
        for (var i = _all_kicks.Count - 1; i >= 0; i--)
        {
            if (_all_kicks[i].go == null) _all_kicks.RemoveAt(i);
            else if (_all_kicks[i] is { enabled: true, is_kickable: true, active: true } kick) kick.CheckKick(position, KICK_DIST, KICK_FACTOR);
        }
    }

    /// <summary>
    /// Despite its name, minimum_distance is the farthest, in tiles, at which the push still works.
    /// </summary>
    public void CheckKick(Vector2 kicker_position, float minimum_distance, float factor)
    {
        if (is_kicker) return;
        if (body is null)
        {
            Log.Warning($"no rigidbody: {go}");
            enabled = false;
            return;
        }
        var way = (tf.Position - kicker_position) / K;
        if (way.Length() <= minimum_distance) Kick(way, factor);
    }

    public KickComponent Kick(Vector2 direction, float force_factor, Action? on_stoped = null)
    {
        // Only the direction counts, not its length. Zero can't be normalized; it stays zero, and
        // the slide ends in the first step below.
        delta_vec = direction == Vector2.Zero ? direction : Vector2.Normalize(direction) * force_factor;
        _on_stoped = on_stoped;
        in_process = true;
        _was_in_wall_during_kick = InWall();
        // The callback may therefore run before Kick returns.
        FixedUpdateComponent(SnorvConsts.FIXED_DELTA_TIME);
        return this;
    }

    public KickComponent KickFrom(Vector2 from_pos, float force_factor, Action? on_stoped = null) => Kick(tf.Position - from_pos, force_factor, on_stoped);

    public override void FixedUpdateComponent(float delta_time)
    {
        if (!in_process || (!is_drop && wgo.is_dead)) return;
        var in_wall = InWall();
        if (in_wall && !_was_in_wall_during_kick)
        {
            InterruptKick(true);
            return;
        }
        if (!in_wall) _was_in_wall_during_kick = false;
        // Each axis fades by itself: from 1 with friction 0.9, the 44th step gives about 0.0097,
        // below MIN_DELTA, and so 0.
        delta_vec = new(WithoutRest(delta_vec.X * _friction), WithoutRest(delta_vec.Y * _friction));
        if (delta_vec == Vector2.Zero) InterruptKick(true);
        else body?.MovePosition(body.Position + delta_vec * new Vector2(1, VERTICAL_K) * _speed * delta_time * K);
    }

    /// <summary>
    /// Only the count matters; all components share the _walls buffer, and each call fills it anew.
    /// </summary>
    public bool InWall() => Physics.OverlapCircle(tf.Position, RADIUS, _walls, SnorvConsts.WALLS_MASK, triggers: false) > 0;

    public void InterruptKick(bool call_on_stoped)
    {
        in_process = false;
        delta_vec = Vector2.Zero;
        // Taken out before it is called, so that the callback can start another kick with a
        // callback of its own.
        var stopped = _on_stoped;
        _on_stoped = null;
        if (call_on_stoped) stopped?.Invoke();
    }

    /// <summary>
    /// Multiplying alone would take very long to reach the exact zero that ends the slide.
    /// </summary>
    private static float WithoutRest(float value) => Math.Abs(value) < MIN_DELTA ? 0 : value;
}
