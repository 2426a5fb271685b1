/*
 * Lets the end of an animation release what waits for it. On exit a ProjectileState looks up from
 * its animator for the ProjectileObjectPart, takes the deed from the slot that its subclass picks
 * and passes it to the projectile's GoOn. Projectile_ThrowingAnimation does the like for a
 * shooter, through its emitter.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Stands at an animation of a projectile: when that ends, what has waited for it happens.</summary>
public abstract class ProjectileState : StateBehaviour
{
    public override void OnExit(Animator animator)
    {
        // GoOn is called even with an empty slot, since it also ends the hold of an event whose
        // deed was done at once.
        if (animator.Node.GetAbove<ProjectileObjectPart>() is { projectile: { IsDestroyed: false } projectile } part) projectile.GoOn(Take(part));
    }

    protected abstract Action? Take(ProjectileObjectPart part);

    protected static Action? Take(ref Action? deed)
    {
        var taken = deed;
        // Emptied before the deed runs, so that a second exit can't repeat it.
        deed = null;
        return taken;
    }
}

public sealed class Projectile_Start : ProjectileState
{
    protected override Action? Take(ProjectileObjectPart part) => Take(ref part.on_start);
}

public sealed class Projectile_HitCombat : ProjectileState
{
    protected override Action? Take(ProjectileObjectPart part) => Take(ref part.on_hit_combat);
}

public sealed class Projectile_HitNonCombat : ProjectileState
{
    protected override Action? Take(ProjectileObjectPart part) => Take(ref part.on_hit_non_combat);
}

public sealed class Projectile_OutOfScreen : ProjectileState
{
    protected override Action? Take(ProjectileObjectPart part) => Take(ref part.on_out_of_screen);
}

public sealed class Projectile_MaxDistReached : ProjectileState
{
    protected override Action? Take(ProjectileObjectPart part) => Take(ref part.on_max_dist_reached);
}

/// <summary>Stands at the shooter's own animation: when that ends, the shot is over.</summary>
public sealed class Projectile_ThrowingAnimation : StateBehaviour
{
    public override void OnExit(Animator animator)
    {
        // Searches below the animator, then below the WorldObjectPart above it; with no emitter in
        // either, nobody is told.
        var emitter = animator.Node.GetBelow<ProjectileEmitter>() ?? animator.Node.GetAbove<WorldObjectPart>()?.Node.GetBelow<ProjectileEmitter>();
        emitter?.TellShootingEnded();
    }
}
