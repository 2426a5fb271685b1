using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Marks a state in which the <see cref="NormalMapSprite"/>s have other pictures than before and after.</summary>
public sealed class UpdateNormalMapGraphics : StateBehaviour
{
    public override void OnEnter(Animator animator) => UpdateNormalMaps(animator);

    public override void OnExit(Animator animator) => UpdateNormalMaps(animator);

    public static void UpdateNormalMaps(Animator animator)
    {
        foreach (var sprite in animator.Node.GetAllBelow<NormalMapSprite>(inactiveToo: true)) sprite.UpdateRenderer();
    }
}
