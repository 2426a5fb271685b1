using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>The last state of the intro's animation.</summary>
public sealed class OnIntroAnimationFinished : StateBehaviour
{
    public override void OnEnter(Animator animator) => Intro.OnIntroAnimationFinished();
}
