namespace Hollowmere.Engine;

/// <summary>What an animator can show its pictures on.</summary>
public interface IShowSprite
{
    Sprite? Sprite { get; set; }
    float Alpha { get; set; }
}
