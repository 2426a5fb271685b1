using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>The sign of a day. It lights up when the player has given in to the fault that the day is named after.</summary>
public sealed class HUDSinIcon : Behaviour
{
    public Picture sign = null!;

    public bool is_lit { get; private set; }

    public void Draw(int sin_type)
    {
        is_lit = MainGame.me.save.GetSinState(sin_type);
        sign.Sprite = Sprites.Get($"day_sign_{sin_type}{(is_lit ? "_lit" : "")}");
    }
}
