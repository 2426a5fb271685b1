using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A part of a tree's picture that comes down when the tree is felled; often the whole tree.</summary>
public sealed class FallingPart : Behaviour
{
    /// <summary>The height on which it lands.</summary>
    public Node? target_point;

    public InteractionAnimationPreset? preset;

    /// <summary>Tips over like a trunk, instead of tilting a little as it falls.</summary>
    public bool topples;

    private List<SpriteView> _sprites = [];

    /// <summary>One that has nowhere to fall has landed already.</summary>
    public void StartAnimation(NQCommons.VoidDelegate? on_complete, bool to_left = false)
    {
        if (target_point == null || preset is null)
        {
            on_complete?.Invoke();
            return;
        }
        Get<CanGoTransparent>()?.Enabled = false;
        foreach (var collider in Node.GetAllBelow<Collider>()) collider.Enabled = false;
        _sprites = Node.GetAllBelow<SpriteView>();
        var seconds = preset.duration + Chance.Range(0, preset.duration_random);
        var angle = topples ? preset.rotation_a * (to_left ? 1 : -1) : Chance.Range(-preset.rotation_a, preset.rotation_a);
        Tweens.Kill(Node);
        Tween.Value(Node, Node.Position.Y, target_point.Position.Y, seconds, static (node, y) => node.Position = new(node.Position.X, y))
            .Ease(Ease.InQuad).OnEnd(() => on_complete?.Invoke());
        var turn = Node.TurnTo(angle, seconds);
        if (preset.rotation_curve is { } curve) turn.Ease(curve);
        if (preset.alpha_curve is not null) Tween.Value(this, 0f, 1f, seconds, static (part, time) => part.Pale(time));
    }

    private void Pale(float time)
    {
        foreach (var sprite in _sprites) sprite.Alpha = preset!.alpha_curve!.At(time);
    }
}
