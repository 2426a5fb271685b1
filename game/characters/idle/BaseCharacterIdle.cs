using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// Loiters near a home point: waits a while, goes to a free spot close by, waits again. Whoever really needs the character
/// simply sends it; the loitering rests meanwhile.
/// </summary>
public abstract partial class BaseCharacterIdle : WorldObjectPartComponent
{
    private const int MOST_DRAWS = 40;

    private static readonly List<Collider> _found = [];

    /// <summary>The farthest spot from home, in tiles.</summary>
    public float radius = 3;

    /// <summary>The nearest, as a share of the farthest.</summary>
    public float radius_range = 0.8f;

    /// <summary>Seconds, give or take a share of them.</summary>
    public float wait_time = 3;
    public float wait_time_range = 0.2f;

    /// <summary>Begins by itself. Mobs are told by their behaviour.</summary>
    public bool from_the_start;

    [Runtime] public Vector2 start_pos;

    protected BaseCharacterComponent? ch;
    protected float delay;

    public IdleState state { get; protected set; }

    public override void StartComponent()
    {
        base.StartComponent();
        if (from_the_start && state == IdleState.None) Begin(stop: false);
    }

    public override void UpdateComponent(float delta_time) => UpdateIdle(delta_time);

    public virtual void StartIdle()
    {
        Enabled = true;
        if (state == IdleState.None) Begin(stop: true);
    }

    private void Begin(bool stop)
    {
        ch = character;
        ch.idle_used = true;
        start_pos = ch.spawner.Alive()?.Node.Position ?? ch.tf.Position;
        Wait(stop);
    }

    public virtual void UpdateIdle(float delta_time)
    {
        if (state == IdleState.None) return;
        delay = Math.Max(0, delay - delta_time);
        if (delay > 0 || state != IdleState.Waiting) return;
        if (ch is not null && ch.movement_state != MovementComponent.MovementState.None) Wait(false);
        else ChangeState();
    }

    /// <summary>A hop in the air still lands.</summary>
    public virtual void StopIdle()
    {
        if (state == IdleState.Moving && ch is { movement_state: not MovementComponent.MovementState.AnimCurve }) ch.StopMovement();
        delay = 0;
        state = IdleState.None;
    }

    protected virtual void ChangeState()
    {
        if (state == IdleState.Moving) Wait(true);
        else if (state == IdleState.Waiting) MoveToRandomPos();
    }

    protected abstract void MoveToRandomPos();

    protected virtual void Wait(bool stop)
    {
        if (stop) ch?.StopMovement();
        state = IdleState.Waiting;
        delay = wait_time * (1 + Chance.Range(-wait_time_range, wait_time_range));
    }

    /// <summary>A free spot around home; none when everything there is full.</summary>
    protected Vector2? GetNextDest()
    {
        for (var draw = 0; draw < MOST_DRAWS; draw++)
        {
            var (sin, cos) = MathF.SinCos(Chance.Range(-MathF.PI, MathF.PI));
            var distance = radius * Chance.Range(radius_range, 1f) * SnorvConsts.GRID_SIZE;
            var spot = start_pos + new Vector2(cos, sin) * distance;
            if (Physics.OverlapPoint(spot, _found, SnorvConsts.WALLS_MASK, triggers: false) == 0) return spot;
        }
        Log.Error("No free point for idle movement");
        return null;
    }
}
