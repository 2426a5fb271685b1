using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>The mark over an object that is being taken down.</summary>
public sealed class WGOMark : Behaviour
{
    public enum MarkType
    {
        None = 0,
        CanBeRemoved = 1,
        IsRemoving = 2,
    }

    public SpriteView? spr;
    public Sprite? s_is_removing;

    public void Draw(MarkType type) => spr!.Sprite = type == MarkType.IsRemoving ? s_is_removing : null;
}
