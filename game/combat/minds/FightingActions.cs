/*
 * Lets a mob's behaviour tree start a blow, a single projectile or a volley, and wait for its
 * outcome. OnExecute starts it and hands over a callback, whose result then ends the action; what
 * cannot be started fails at once. An action that is not interruptable makes the character ignore
 * its damage flag while it runs. OnStop takes that back and cancels what is still under way.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Bites, charges, strikes. Fails when it can't, or when somebody puts an end to it.</summary>
public sealed class Action_PerformAttack : WGOBehaviourAction
{
    public int type;
    public bool look_at_player;

    /// <summary>Succeeds only if somebody was hit.</summary>
    public bool return_success_result;
    public bool interruptable = true;
    public Direction direction = Direction.ToPlayer;

    private BaseCharacterAttack.AttackResult? _on_performed;

    /// <summary>
    /// Made on first use and kept, so that repeated attacks don't allocate a new delegate each
    /// time.
    /// </summary>
    private BaseCharacterAttack.AttackResult OnPerformed => _on_performed ??= Performed;

    protected override void OnExecute()
    {
        if (look_at_player) self_ch.LookAt(player_wgo);
        if (self_ch.attack is not { } attack || !Begin(attack))
        {
            EndAction(false);
            return;
        }
        // Set only once the attack has begun, so a failed start doesn't touch the flag. OnStop
        // clears it.
        self_ch.ChangeDamageFlagIgnoring(!interruptable);
    }

    protected override void OnUpdate()
    {
        // Performed is the regular way out. This catches an attack that is no longer performing
        // although no callback has ended the action, which would otherwise keep waiting.
        if (self_ch.attack is not { performing: true }) EndAction(false);
    }

    protected override void OnStop()
    {
        if (self_ch.attack is { performing: true } attack) attack.InterruptAttack();
        self_ch.ChangeDamageFlagIgnoring(false);
    }

    /// <summary>
    /// Returns whether the attack counts as begun. ToPlayer passes the player as the target, the
    /// other directions are passed on as they are, and None is refused as a wrong setting.
    /// </summary>
    private bool Begin(BaseCharacterAttack attack)
    {
        switch (direction)
        {
            case Direction.ToPlayer: return attack.Perform(player_wgo, type, OnPerformed, true);
            case Direction.None:
                Log.Error($"Wrong perform attack direction on {self_wgo.Node.Name}: dir={direction}");
                return false;
            default: return attack.Perform(direction, type, OnPerformed, true);
        }
    }

    /// <summary>
    /// With return_success_result off a miss succeeds too, since !false || false is true; with it
    /// on, the miss fails the action.
    /// </summary>
    private void Performed(bool success) => EndAction(!return_success_result || success);
}

/// <summary>One projectile.</summary>
public sealed class Action_ThrowProjectile : WGOBehaviourAction
{
    public bool look_at_player;
    public bool return_success_result;
    public bool interruptable = true;

    /// <summary>At the player only along one of the four directions.</summary>
    public bool round_dir;
    public Direction direction = Direction.ToPlayer;

    protected override void OnExecute()
    {
        if (look_at_player) self_ch.LookAt(player_wgo);
        // A missing emitter ends here too, with the same message, whatever the direction is.
        if (direction == Direction.None || projectile_emitter is not { } emitter)
        {
            Log.Error($"Wrong Throw projectile direction on {self_wgo.Node.Name}: dir={direction}");
            EndAction(false);
            return;
        }
        // Without round_dir the emitter gets the player's node; otherwise it gets a vector worked
        // out now. round_dir has no effect on the other directions.
        if (direction == Direction.ToPlayer && !round_dir) emitter.DoShot(player_wgo.Node, OnPerformed);
        else emitter.DoShot(direction switch
        {
            Direction.ToPlayer => Round(to_player),
            Direction.IgnoreDirection => Unit(self_ch.direction),
            _ => direction.ToVec(),
        }, OnPerformed);
        self_ch.ChangeDamageFlagIgnoring(!interruptable);
    }

    protected override void OnStop()
    {
        projectile_emitter?.CancelShot();
        self_ch.ChangeDamageFlagIgnoring(false);
    }

    private void OnPerformed(bool success) => EndAction(!return_success_result || success);
}

/// <summary>Several at once: all around, or a fan towards the player.</summary>
public sealed class Action_ThrowProjectilesAround : WGOBehaviourAction
{
    public enum ShotType
    {
        Around = 0,
        Fan = 1,
    }

    private const float RADIANS = 0.017453292f;

    private readonly List<Vector2> _directions = [];

    public bool look_at_player;
    public bool interruptable = true;
    public int projectiles_count = 6;
    public Direction direction = Direction.ToPlayer;
    public ShotType shot_type;

    /// <summary>Degrees between two of a fan.</summary>
    public float fan_shot_angle = 10;

    /// <summary>The first one flies along one of the four directions.</summary>
    public bool do_round;

    protected override void OnExecute()
    {
        // Each refusal falls through to EndAction(false) at the end. Around needs a direction to
        // start from; a fan doesn't, because it takes its middle from the player.
        if (projectiles_count < 2) Log.Error($"[{self_wgo.Node.Name}] projectiles_count < 2");
        else if (direction == Direction.None && shot_type == ShotType.Around) Log.Error("Can not Throw Projectiles Around: direction is None");
        else if (projectile_emitter is { } emitter)
        {
            if (look_at_player) self_ch.LookAt(player_wgo);
            var first = shot_type == ShotType.Fan ? Unit(to_player) : First();
            GetDirections(do_round ? Round(first) : first);
            // EndAction itself is the callback, so the result of the volley becomes that of the
            // action.
            emitter.DoShots(_directions, EndAction);
            self_ch.ChangeDamageFlagIgnoring(!interruptable);
            return;
        }
        EndAction(false);
    }

    protected override void OnStop()
    {
        projectile_emitter?.CancelShot();
        self_ch.ChangeDamageFlagIgnoring(false);
    }

    /// <summary>A fan alternates between the sides of its middle; around, they share the circle.</summary>
    public IReadOnlyList<Vector2> GetDirections(Vector2 first)
    {
        // The same list is refilled on each call, so a caller that keeps the result sees it change
        // with the next volley.
        _directions.Clear();
        var angle = MathF.Atan2(first.Y, first.X);
        var s = fan_shot_angle * RADIANS;
        // An even fan has no middle shot, so it starts half a step aside: four at 10 degrees fly
        // at -5, +5, -15 and +15.
        if (shot_type == ShotType.Fan && projectiles_count % 2 == 0) angle -= s / 2;
        for (var i = 0; i < projectiles_count; i++)
        {
            // The angle carries over from shot to shot, so growing steps of changing sign swing it
            // across the middle: five at 10 degrees add 0, +10, -20, +30, -40 and give 0, +10,
            // -10, +20, -20.
            if (shot_type == ShotType.Fan) angle += s * (i % 2 == 0 ? -i : i);
            var (sin, cos) = MathF.SinCos(shot_type == ShotType.Fan ? angle : angle + i * (MathF.Tau / projectiles_count));
            _directions.Add(new(cos, sin));
        }
        return _directions;
    }

    private Vector2 First() => direction switch
    {
        Direction.ToPlayer => Unit(to_player),
        Direction.IgnoreDirection => Unit(self_ch.direction),
        _ => direction.ToVec(),
    };
}
