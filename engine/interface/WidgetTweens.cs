namespace Hollowmere.Engine;

/// <summary>The everyday tweens of boxes. Each has a name by which <see cref="Tweens"/> finds it.</summary>
public static class WidgetTweens
{
    public const string Alpha = "alpha", Color = "color", Size = "size";

    public static Tween FadeTo(this Box box, float alpha, float seconds)
    {
        Tweens.Kill(box, Alpha);
        return Tween.To(box, static b => b.Alpha, alpha, seconds, static (b, a) => b.Alpha = a).Named(Alpha);
    }

    /// <summary>Changes the colour and leaves the alpha to <see cref="FadeTo"/>.</summary>
    public static Tween ColorTo(this Widget widget, Color color, float seconds)
    {
        Tweens.Kill(widget, Color);
        return Tween.To(widget, static w => w.Color, color, seconds, static (w, c) => w.Color = c.WithAlpha(w.Alpha)).Named(Color);
    }

    public static Tween SizeTo(this Widget widget, int width, int height, float seconds)
    {
        Tweens.Kill(widget, Size);
        return Tween.To(widget, static w => new System.Numerics.Vector2(w.Width, w.Height), new(width, height), seconds,
            static (w, s) => w.Resize((int)MathF.Round(s.X), (int)MathF.Round(s.Y))).Named(Size);
    }
}
