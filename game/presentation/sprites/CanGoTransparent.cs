using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>The picture below it fades while the player is behind it, so that nobody gets lost behind a tree.</summary>
public sealed class CanGoTransparent : Behaviour
{
    private const float FADING = 0.25f;

    /// <summary>So much of the picture always stays.</summary>
    public float least = 0.5f;

    private float _alpha = 1;
    private List<SpriteView>? _sprites;

    public void SetAlpha(float a)
    {
        Tweens.Kill(this);
        _sprites ??= Node.GetAllBelow<SpriteView>();
        Tween.Value(this, _alpha, Math.Max(a, least), FADING, static (part, now) => part.Show(now));
    }

    private void Show(float now)
    {
        _alpha = now;
        foreach (var sprite in _sprites!) sprite.Alpha = now;
    }
}
