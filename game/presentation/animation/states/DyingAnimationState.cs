using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Dying is over: what is left of the object comes now.</summary>
public sealed class DyingAnimationState : StateBehaviour
{
    public override void OnExit(Animator animator)
    {
        if (animator.Node.GetAbove<WorldGameObject>() is { } wgo) wgo.DoZeroHPActivity();
        else Log.Error($"Not found WGO for {animator.Node.Name}");
    }
}
