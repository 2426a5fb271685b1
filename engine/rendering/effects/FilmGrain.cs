namespace Hollowmere.Engine;

/// <summary>A fine flicker of light and dark over the picture.</summary>
public sealed class FilmGrain : ImageEffect
{
    public float Intensity = 0.05f;

    public FilmGrain() => Shader = Engine.Shader.Named("add_grain");

    protected internal override bool Prepare(ShaderValues values)
    {
        values.Set("intensity", Intensity);
        return Intensity > 0.001f;
    }
}
