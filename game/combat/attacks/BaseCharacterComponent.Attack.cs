/*
 * Breaks off the attack without reporting its result, then idles.
 */
namespace Hollowmere;

// The character's own attack.
public partial class BaseCharacterComponent
{
    public void InterruptAttack()
    {
        attack?.InterruptAttack();
        SetAnimationState(CharAnimState.Idle);
    }
}
