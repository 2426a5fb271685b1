using System.Numerics;

namespace Hollowmere.Engine;

/// <summary>
/// Changes all colours by tables (<c>content/textures/moods</c>), from one mood to another by an amount. No table: the
/// colours as they are. The moods are mixed into one table first, so that each pixel is looked up only once.
/// </summary>
public sealed class ColorGrading : ImageEffect
{
    private const int Steps = 16;

    private readonly RenderTarget mixed = new(Steps * Steps, Steps);
    private (Texture? From, Texture? To, float Amount)? mixedFrom;

    public Texture? From, To;
    public float Amount = 1;

    public ColorGrading() => Shader = Engine.Shader.Named("grade_colors");

    internal bool Works => (From != null && Amount < 1) || (To != null && Amount > 0);

    protected internal override bool Prepare(ShaderValues values)
    {
        if (mixedFrom != (From, To, Amount)) Mix();
        values.Set("mood", mixed.Texture);
        if (!Works) return false;
        values.Set("grain", Node.Get<FilmGrain>()?.TakeAlong() ?? 0);
        return true;
    }

    protected internal override void OnDestroy() => mixed.Unload();

    private void Mix()
    {
        mixedFrom = (From, To, Amount);
        var mixer = Engine.Shader.Named("mix_moods");
        mixer.Values.Set("shares", new Vector2(From is null ? 0 : 1 - Amount, To is null ? 0 : Amount));
        mixer.Values.Set("from", From ?? Texture.White);
        mixer.Values.Set("to", To ?? Texture.White);
        Renderer.Fill(mixed, mixer);
        mixed.Texture.Smooth();
    }
}
