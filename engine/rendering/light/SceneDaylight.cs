using System.Numerics;

namespace Hollowmere.Engine;

/// <summary>Sets the daylight of a scene that has no hours of its own.</summary>
public sealed class SceneDaylight : Behaviour
{
    public Color Ambient = Color.White, Afterglow = Color.White;
    public Vector2 ShadowSlant = Daylight.ShadowSlant;

    protected internal override void OnEnable() =>
        (Daylight.Ambient, Daylight.Afterglow, Daylight.ShadowSlant) = (Ambient, Afterglow, ShadowSlant);
}
