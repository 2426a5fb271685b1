using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A beam or a halo in the colour of the hour.</summary>
public sealed class ChangingLightSprite : Behaviour
{
    private SpriteView? _sprite;

    protected override void OnStart() => _sprite = Get<SpriteView>();

    protected override void OnUpdate() => _sprite?.Tint = TimeOfDay.light_sprites_color;
}
