using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Stands at a state that shows an attack: when the animation leaves it, the attack is over.</summary>
public sealed class AttackAnimationState : StateBehaviour
{
    public override void OnExit(Animator animator)
    {
        if ((animator.Node.GetAbove<WorldObjectPart>() ?? animator.Node.GetBelow<WorldObjectPart>()) is not { } part)
        {
            Log.Error("Non found WOP!");
            return;
        }
        if (part.parent?.components.character.attack is not { performing: true } attack) return;
        attack.AttackAnimationEnded();
    }
}
