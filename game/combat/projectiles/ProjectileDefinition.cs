using Hollowmere.Engine;

namespace Hollowmere;

public sealed partial class ProjectileDefinition : BalanceBaseObject
{
    public string prefab_name = "";

    /// <summary>Tiles a second.</summary>
    public float speed;

    // How far it flies, in tiles.
    public float max_dist_lower_limit;
    public float max_dist_upper_limit;

    /// <summary>Seconds; 0 means no limit.</summary>
    public float max_time;
    public float damage;

    /// <summary>How many hits it survives; 0 means all.</summary>
    public int pierce;
    public bool can_damage_mobs;
    public EventDefinition on_start = new();
    public EventDefinition on_hit_combat = new();
    public EventDefinition on_hit_non_combat = new();
    public EventDefinition on_out_of_screen = new();
    public EventDefinition on_max_dist_reached = new();

    /// <summary>In tiles, another for each.</summary>
    public float GetMaxDist() =>
        max_dist_upper_limit - max_dist_lower_limit < 0.01f ? max_dist_upper_limit : Chance.Range(max_dist_lower_limit, max_dist_upper_limit);
}
