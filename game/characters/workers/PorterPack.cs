using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>The pack on a labourer's back. His skin says how full it is, or that he has none.</summary>
public sealed class PorterPack : Behaviour
{
    private const string PACK = "pack";
    private const float BEFORE = -0.01f, BEHIND = 0.01f;

    private Animator? _figure;
    private SpriteView? _view;
    private Sprite? _shown;

    protected override void OnWake() => (_figure, _view) = (Node.Parent?.GetBelow<Animator>(inactiveToo: true), Get<SpriteView>());

    protected override void OnUpdate()
    {
        if (_figure?.PictureOf(PACK, 0) is not { } picture || ReferenceEquals(picture, _shown)) return;
        _view!.Sprite = _shown = picture;
        Node.LocalDepth = picture.Name.EndsWith("_up", StringComparison.Ordinal) ? BEFORE : BEHIND;
    }
}
