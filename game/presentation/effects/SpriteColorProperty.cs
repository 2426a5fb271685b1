using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Gives the cloth of a picture a colour of its own. The shader dye_thing knows the cloth by its red.</summary>
public sealed class SpriteColorProperty : MaterialPropertyModifier
{
    public Color color2 = new(0, 0, 0);

    public override void UpdateRenderer() => DoUpdateRenderer(Get<SpriteView>(), (ref block) => block = new(color2.R, color2.G, color2.B, color2.A));
}
