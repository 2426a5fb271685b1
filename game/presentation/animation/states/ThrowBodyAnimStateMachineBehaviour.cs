using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>The body lies in the water: the player may act again.</summary>
public sealed class ThrowBodyAnimStateMachineBehaviour : StateBehaviour
{
    public override void OnExit(Animator animator) => MainGame.me.player_component?.OnThrowBodyAnimationFinished();
}
