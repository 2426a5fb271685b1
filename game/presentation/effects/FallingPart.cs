using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A part of a tree's picture that comes down when the tree is felled.</summary>
public sealed class FallingPart : Behaviour
{
    /// <summary>The height on which it lands.</summary>
    public Node? target_point;

    public InteractionAnimationPreset? preset;

    /// <summary>Tips over like a trunk, instead of tilting a little as it falls.</summary>
    public bool topples;

    private SpriteView? _spr;
    private float _alpha;

    /// <summary>One that has nowhere to fall has landed already.</summary>
    public void StartAnimation(NQCommons.VoidDelegate? on_complete, bool to_left = false)
    {
        if (target_point == null || preset is null)
        {
            on_complete?.Invoke();
            return;
        }
        _spr = Get<SpriteView>();
        _alpha = _spr?.Alpha ?? 1;
        var seconds = preset.duration + Chance.Range(0, preset.duration_random);
        var angle = topples ? preset.rotation_a * (to_left ? 1 : -1) : Chance.Range(-preset.rotation_a, preset.rotation_a);
        Tween.Value(Node, Node.Position.Y, target_point!.Position.Y, seconds, static (node, y) => node.Position = new(node.Position.X, y))
            .Ease(Ease.InQuad).OnEnd(() => on_complete?.Invoke());
        Node.TurnTo(angle, seconds).Ease(topples ? Ease.InCubic : Ease.OutQuad);
        if (preset.alpha_curve is not null) Tween.Value(this, 0f, 1f, seconds, static (part, time) => part.Pale(time));
    }

    private void Pale(float time)
    {
        if (_spr != null) _spr.Alpha = _alpha * preset!.alpha_curve!.At(time);
    }
}
