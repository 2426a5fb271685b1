using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// Shows one of several pictures, always the same at the same place. No chance is drawn, so a new picture changes no saved
/// level.
/// </summary>
public sealed class PlaceVariant : Behaviour
{
    private const int RIGHT = 5;
    private const int UP = 3;
    private const int MIX = 7;

    /// <summary>The pictures' name without their numbers, which begin at 1.</summary>
    public string sprite = "";
    public int count = 1;

    protected override void OnStart()
    {
        var place = Node.Position / SnorvConsts.GRID_SIZE;
        var mixed = (int)MathF.Abs(MathF.Floor(place.X) * RIGHT + MathF.Floor(place.Y) * UP) % MIX;
        Get<SpriteView>()!.Sprite = Sprites.Get($"{sprite}_{1 + (mixed % count)}");
    }
}
