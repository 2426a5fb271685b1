using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A little movement of an object's picture when somebody works at it.</summary>
public class InteractionAnimation : Behaviour
{
    public virtual void DoAction()
    {
    }
}

/// <summary>How long such a movement takes, how far things turn in it, and how they fade.</summary>
[Shared]
public sealed class InteractionAnimationPreset
{
    public float duration = 1;
    public float duration_random = 0.15f;
    public Curve? alpha_curve;
    public float rotation_a = 10;

    /// <summary>How it turns over the time; evenly without one.</summary>
    public Curve? rotation_curve;
}
