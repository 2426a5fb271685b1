using Hollowmere.Engine;

namespace Hollowmere;

// Ranges are in tiles.

public sealed class Condition_PlayerInRange : WGOBehaviourCondition
{
    public float range = 1;

    protected override bool OnCheck() => !player_wgo.is_dead && player_wgo.IsInRange(self_wgo, range);
}

/// <summary>Whether the player is near the place that the mob came from.</summary>
public sealed class Condition_PlayerInSpawnerRange : WGOBehaviourCondition
{
    public float range = 1;

    protected override bool OnCheck()
    {
        if (self_ch.spawner.Alive() is { } spawner) return !player_wgo.is_dead && player_wgo.IsInRange(spawner.Node, range);
        Log.Error($"Spawner of {self_wgo.Node.Name} is null!");
        return false;
    }
}

/// <summary>Whether the player stands where it looks (<see cref="VisibilitySector"/>).</summary>
public sealed class Condition_PlayerInSector : WGOBehaviourCondition
{
    public int sector_index;
    public bool ignore_obstacles;

    protected override bool OnCheck() => !player_wgo.is_dead && self_ch.IsInSector(player_wgo, sector_index, ignore_obstacles);
}

public sealed class Condition_HasAnchor : WGOBehaviourCondition
{
    protected override bool OnCheck() => self_ch.anchor_obj is not null;
}

/// <summary>Whether it is near the place that it belongs to.</summary>
public sealed class Condition_AnchorInRange : WGOBehaviourCondition
{
    public float range = 1;

    protected override bool OnCheck() => IsNearAnchor(self_wgo, range);
}

/// <summary>Whether the player is near that place.</summary>
public sealed class Condition_AnchorInRangePlayer : WGOBehaviourCondition
{
    public float range = 1;

    protected override bool OnCheck() => IsNearAnchor(player_wgo, range);
}

public sealed class Condition_WasDamaged : WGOBehaviourCondition
{
    protected override bool OnCheck() => self_ch.WasDamaged(false);
}

/// <summary>The same, but only once for each blow.</summary>
public sealed class Condition_WasDamagedFlag : WGOBehaviourCondition
{
    protected override bool OnCheck() => self_ch.WasDamaged(true);
}

public sealed class Condition_WGOInRange : WGOBehaviourCondition
{
    public float range = 1;
    public WorldGameObject? target_wgo;

    protected override bool OnCheck() => target_wgo.Alive() is { } target && self_wgo.IsInRange(target, range);
}

/// <summary>Fewer than some objects of a tag are near.</summary>
public sealed class Condition_WGOsInRangeCount : WGOBehaviourCondition
{
    public float range = 1;
    public int count = 1;
    public string custom_tag = "";

    protected override bool OnCheck()
    {
        if (custom_tag == "") return true;
        if (count <= 0) return false;
        if (range < 0 || WorldMap.GetWorldGameObjectsByCustomTag(custom_tag, false) is not { } objects || objects.Count < count) return true;
        var n = 0;
        foreach (var other in objects) if (other != null && self_wgo.IsInRange(other, range)) n++;
        return n < count;
    }
}

/// <summary>Thrown back by a blow: true while it flies and as long as it then needs to recover.</summary>
public sealed class Condition_DamageKickBack : WGOBehaviourCondition
{
    public float speed = 4;
    public float friction = 0.9f;
    public float sleep_time;

    private float left_sleep_time;

    protected override bool OnCheck()
    {
        if (self_wgo.components.kick is not { enabled: true } kick || !self_ch.WasDamaged(true)) return IsRecovering();
        if (!self_ch.IsStopped) self_ch.StopMovement();
        if (self_ch.attack is { performing: true }) self_ch.InterruptAttack();
        kick.KickFrom(player_wgo.pos, 1).SetSpeed(speed).SetFriction(friction);
        left_sleep_time = sleep_time;
        return true;
    }

    private bool IsRecovering()
    {
        if (self_ch.ignores_blows) return false;            // it gives way to a blow, and goes on
        if (self_wgo.components.kick.in_process) return true;
        if (left_sleep_time < 0) return false;
        left_sleep_time -= Time.Delta;
        return true;
    }
}
