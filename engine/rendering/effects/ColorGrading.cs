namespace Hollowmere.Engine;

/// <summary>
/// Changes all colours by tables (<c>content/textures/moods</c>), from one mood to another by an amount. No table: the
/// colours as they are.
/// </summary>
public sealed class ColorGrading : ImageEffect
{
    public Texture? From, To;
    public float Amount = 1;

    public ColorGrading() => Shader = Engine.Shader.Named("grade_colors");

    internal bool Works => From != null || (To != null && Amount > 0);

    protected internal override bool Prepare(ShaderValues values)
    {
        if (!Works) return false;
        values.Set("grain", Node.Get<FilmGrain>()?.TakeAlong() ?? 0);
        values.Set("shares", new System.Numerics.Vector2(From is null ? 0 : 1 - Amount, To is null ? 0 : Amount));
        Set(values, "from", From);
        Set(values, "to", To);
        return true;
    }

    private static void Set(ShaderValues values, string name, Texture? table)
    {
        table?.Smooth();
        values.Set(name, table ?? Texture.White);
    }
}
