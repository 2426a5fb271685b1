namespace Hollowmere.Engine;

/// <summary>A fine flicker of light and dark over the picture. Where the colours are changed anyway, it comes in the same pass.</summary>
public sealed class FilmGrain : ImageEffect
{
    public float Intensity = 0.05f;

    private int lastFrame = -1;

    public FilmGrain() => Shader = Engine.Shader.Named("add_grain");

    protected internal override bool Prepare(ShaderValues values)
    {
        values.Set("intensity", Intensity);
        return Intensity > 0.001f && !ColoursChange();
    }

    /// <summary>For the first of the other effects that asks in a frame.</summary>
    internal float TakeAlong()
    {
        if (!Running || lastFrame == Time.Frame) return 0;
        lastFrame = Time.Frame;
        return Intensity;
    }

    private bool ColoursChange()
    {
        foreach (var behaviour in Node.Behaviours) if (behaviour is ColorGrading { Running: true, Works: true }) return true;
        return false;
    }
}
