using System.Numerics;

namespace Hollowmere.Engine;

/// <summary>Sets the daylight of a scene that has no hours of its own.</summary>
public sealed class SceneDaylight : Behaviour
{
    public Color Ambient = Color.White, Afterglow = Color.White;
    public Vector2 ShadowSlant = Daylight.ShadowSlant;

    private (Color, Color, Vector2) before;

    private static (Color, Color, Vector2) Present
    {
        get => (Daylight.Ambient, Daylight.Afterglow, Daylight.ShadowSlant);
        set => (Daylight.Ambient, Daylight.Afterglow, Daylight.ShadowSlant) = value;
    }

    protected internal override void OnEnable()
    {
        before = Present;
        Present = (Ambient, Afterglow, ShadowSlant);
        Daylight.Clouds = 0;
    }

    /// <summary>Gives the light back, unless another scene has taken over since.</summary>
    protected internal override void OnDisable()
    {
        if (Present == (Ambient, Afterglow, ShadowSlant)) Present = before;
    }
}
