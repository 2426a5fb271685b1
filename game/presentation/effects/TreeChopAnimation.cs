using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>What is struck shakes on its foot, and comes to rest.</summary>
public sealed class TreeChopAnimation : InteractionAnimation
{
    private const int SWINGS = 5;

    public float duration = 0.5f;

    /// <summary>The first swing, in degrees.</summary>
    public float z_rotation = 4;

    public override void DoAction()
    {
        Tweens.Complete(Node, "shake");
        Tween.Value(this, 0f, 1f, duration, static (shaken, time) => shaken.Turn(time)).OwnedBy(Node).Named("shake");
    }

    private void Turn(float time) => Node.LocalRotation = z_rotation * (1 - time) * MathF.Sin(time * SWINGS * MathF.Tau / 2);
}
