using System.Numerics;

namespace Hollowmere.Engine;

/// <summary>Sets the daylight of a scene that has no hours of its own.</summary>
public sealed class SceneDaylight : Behaviour
{
    public Color Ambient = Color.White, Afterglow = Color.White;
    public Vector2 ShadowSlant = Daylight.ShadowSlant;
    public float Lamps = 1;

    private (Color, Color, Vector2, float) before;

    private static (Color, Color, Vector2, float) Present
    {
        get => (Daylight.Ambient, Daylight.Afterglow, Daylight.ShadowSlant, Daylight.Lamps);
        set => (Daylight.Ambient, Daylight.Afterglow, Daylight.ShadowSlant, Daylight.Lamps) = value;
    }

    protected internal override void OnEnable()
    {
        before = Present;
        Present = (Ambient, Afterglow, ShadowSlant, Lamps);
        Daylight.Clouds = 0;
    }

    /// <summary>Gives the light back, unless another scene has taken over since.</summary>
    protected internal override void OnDisable()
    {
        if (Present == (Ambient, Afterglow, ShadowSlant, Lamps)) Present = before;
    }
}
