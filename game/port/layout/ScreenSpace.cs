using Hollowmere.Engine;

namespace Kestrune.Port;

/// <summary>Between pixels of the screen and the units in which the interface is laid out.</summary>
internal static class ScreenSpace
{
    /// <summary>A phone that doesn't tell its safe area has no notch.</summary>
    public static Rect OrWholeScreen(this Rect safe) => AndroidControlLayoutMath.IsEmpty(safe) ? new(0, 0, Screen.Width, Screen.Height) : safe;

    public static Rect ToPixels(this Node space, Rect units)
    {
        var root = space.GetAbove<InterfaceRoot>()!;
        return Rect.Between(root.ToScreen(space.ToWorld(units.Min)), root.ToScreen(space.ToWorld(units.Max)));
    }

    public static Rect ToUnits(this Node space, Rect pixels)
    {
        var root = space.GetAbove<InterfaceRoot>()!;
        return Rect.Between(space.ToLocal(root.FromScreen(pixels.Min)), space.ToLocal(root.FromScreen(pixels.Max)));
    }

    /// <summary>The largest scale up to this one at which an art pixel still has whole pixels of the screen, so that letters stay sharp.</summary>
    public static float Sharp(float scale) => scale < 1 ? scale : MathF.Floor(scale * InterfaceRoot.UnitPixels) / InterfaceRoot.UnitPixels;
}
