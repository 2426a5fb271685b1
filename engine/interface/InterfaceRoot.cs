using System.Numerics;

namespace Hollowmere.Engine;

/// <summary>
/// The top of an interface. Below it one unit is one art pixel: as many pixels of the screen as leave room for a window.
/// The root's own scale makes the screen one world unit high for a camera of half-height 0.5.
/// </summary>
public sealed class InterfaceRoot : Behaviour
{
    /// <summary>Roots are drawn in this order.</summary>
    public int Order;

    /// <summary>The smallest screen that every window fits, in units.</summary>
    private const int NarrowestUnits = 480, LowestUnits = 360;

    public static int UnitPixels => PixelsOn(Screen.Width, Screen.Height);

    /// <summary>Two on small screens, three on those higher than 1000, more on the very large.</summary>
    public static int PixelsOn(int width, int height) =>
        Math.Max(2, Math.Min(height > 1000 ? Math.Max(3, height / LowestUnits) : 2, width / NarrowestUnits));

    /// <summary>The screen's size in units.</summary>
    public static Vector2 ScreenSize => new Vector2(Screen.Width, Screen.Height) / UnitPixels;

    protected internal override void OnEnable()
    {
        InterfaceTree.Add(this);
        Screen.Resized += Fit;
        Fit();
    }

    protected internal override void OnDisable()
    {
        InterfaceTree.Remove(this);
        Screen.Resized -= Fit;
    }

    /// <summary>A screen pixel (from the lower left corner, y up) as a world place.</summary>
    public Vector2 FromScreen(Vector2 pixel) => Vector2.Transform((pixel - Middle) / UnitPixels, Node.World);

    public Vector2 ToScreen(Vector2 place) => Node.ToLocal(place) * UnitPixels + Middle;

    /// <summary>From world places to screen pixels.</summary>
    internal Matrix3x2 Projection =>
        Matrix3x2.Invert(Node.World, out var inverse) ? inverse * Matrix3x2.CreateScale(UnitPixels) * Matrix3x2.CreateTranslation(Middle) : default;

    private static Vector2 Middle => new(Screen.Width / 2, Screen.Height / 2);      // a whole pixel, whatever the window's size

    private void Fit() => Node.LocalScale = new(2f / Screen.Height);
}
