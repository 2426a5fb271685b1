using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A picture that shows one of several sprites.</summary>
public sealed class UIChangingSprite : Behaviour
{
    public List<Sprite> sprites = [];

    public void ChangeSprite(int n)
    {
        if (Get<Picture>() is { } picture) picture.Sprite = sprites[n];
    }
}
