/*
 * Gives a projectile its look, attack collider and animator, and stores the deeds that wait for an
 * animation. ProjectileObject gets it from Load, copies it beneath itself and calls Init, which
 * ties the parts together. An animation state that ends empties its own slot; TakeDeed collects
 * the hit and end deeds when the hold runs out first.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>What a projectile looks like (content/templates/Projectiles), and what it still has to do when its animation ends.</summary>
public sealed class ProjectileObjectPart : Behaviour
{
    public const string PATH = "Projectiles/";

    private const float DEGREES = 57.29578f;

    /// <summary>Turns to where it flies; drawn as if that were the right.</summary>
    public Node? turned;

    [Runtime] public Collider? attack_collider;
    [Runtime] public ProjectileColliderController? collider_controller;
    [Runtime] public Animator? animator;

    [Runtime] public Action? on_start;
    [Runtime] public Action? on_hit_combat;
    [Runtime] public Action? on_hit_non_combat;
    [Runtime] public Action? on_out_of_screen;
    [Runtime] public Action? on_max_dist_reached;

    public ProjectileObject? projectile { get; private set; }

    public static ProjectileObjectPart? Load(string filename)
    {
        var found = Resources.Load<ProjectileObjectPart>(PATH + filename);
        if (found is null) Log.Error($"Error loading: {PATH}{filename}");
        return found;
    }

    public void Init(ProjectileObject projectile)
    {
        this.projectile = projectile;
        // A direction of (0, 1) gives 90 degrees; a zero direction gives 0.
        turned?.LocalRotation = MathF.Atan2(projectile.direction.Y, projectile.direction.X) * DEGREES;
        // The controller sweeps with this shape, half its height as the radius; without one, Sweep
        // returns at once and nothing is hit.
        attack_collider = Node.GetAllBelow<Collider>().Find(static collider => collider.IsTrigger && collider.Node.Layer == SnorvConsts.DEFAULT_LAYER);
        collider_controller = Node.GetBelow<ProjectileColliderController>();
        animator = Node.GetBelow<Animator>();
        if (attack_collider is null) Log.Error($"Not found attack collider for projectile \"{Node.Name}\"!");
        if (collider_controller is null) Log.Error($"Collider controller not found for projectile \"{Node.Name}\"!");
        else collider_controller.Init(projectile, attack_collider);
        if (animator is null) Log.Error($"Not found animator for projectile \"{Node.Name}\"!");
    }

    /// <summary>Whatever still waits for an animation.</summary>
    public Action? TakeDeed()
    {
        // Adding delegates skips nulls, so the sum is null when none of these wait. The slots are
        // emptied so that an animation ending later can't do a deed again.
        var deed = on_hit_combat + on_hit_non_combat + on_out_of_screen + on_max_dist_reached;
        on_hit_combat = on_hit_non_combat = on_out_of_screen = on_max_dist_reached = null;
        return deed;
    }
}
