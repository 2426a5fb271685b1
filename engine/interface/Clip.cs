using System.Numerics;

namespace Hollowmere.Engine;

/// <summary>What a panel leaves visible, in screen pixels, and over how many of them its edges fade.</summary>
internal readonly record struct Clip(Rect Area, Vector2 Softness, bool Cuts)
{
    public static readonly Clip None = default;

    public bool Hides(Vector2 pixel) => Cuts && !Area.Contains(pixel);

    /// <summary>What is left of this within a panel's own region. The inner panel's softness counts.</summary>
    public Clip Within(Panel panel, InterfaceRoot root)
    {
        if (!panel.Clips) return this;
        var own = Pixels(panel.Area.Transform(panel.Node.World * root.Projection));
        return new(Cuts ? own.Intersect(Area) : own, panel.Clipping == Clipping.Soft ? panel.Softness * InterfaceRoot.UnitPixels : default, true);
    }

    private static Rect Pixels(in Rect r) =>
        Rect.Between(new(MathF.Round(r.X), MathF.Round(r.Y)), new(MathF.Round(r.Right), MathF.Round(r.Top)));
}
