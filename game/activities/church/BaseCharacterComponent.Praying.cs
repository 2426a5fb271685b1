/*
 * Takes control from the character, starts its praying animation and tells the pulpit's animator
 * whether the sermon succeeded.
 */
using Hollowmere.Engine;

namespace Hollowmere;

public partial class BaseCharacterComponent
{
    public void StartPrayAnimation(bool success)
    {
        control_enabled = false;
        SetGlobalState(PRAYING);
        components.animator.SetTrigger("start_pray");
        WorldMap.GetChurchPulpit()?.animator.Alive()?.SetBool("success", success);         // only a good sermon is blessed
    }
}
