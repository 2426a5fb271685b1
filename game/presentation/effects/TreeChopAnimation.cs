using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>What is struck shakes on its foot, and comes to rest.</summary>
public sealed class TreeChopAnimation : InteractionAnimation
{
    private const int SWINGS = 5;

    public float duration = 0.5f;

    /// <summary>The first swing, in degrees.</summary>
    public float z_rotation = 4;

    private readonly List<SpriteView> _pictures = [];

    public override void DoAction()
    {
        _pictures.Clear();
        Node.GetAllBelow(_pictures);
        Tweens.Complete(Node, "shake");
        Tween.Value(this, 0f, 1f, duration, static (shaken, time) => shaken.Lean(time)).OwnedBy(Node).Named("shake");
    }

    /// <summary>Only the pictures lean: a trunk that turned would have to be built anew at every step.</summary>
    private void Lean(float time)
    {
        var angle = z_rotation * (1 - time) * MathF.Sin(time * SWINGS * MathF.Tau / 2);
        foreach (var picture in _pictures) if (picture != null) picture.Bend = -MathF.Tan(float.DegreesToRadians(angle));
    }
}
