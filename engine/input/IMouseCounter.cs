using System.Numerics;

namespace Hollowmere.Engine;

/// <summary>
/// Whoever is told of every press of the mouse's buttons and every notch of its wheel. The window only sees what is held
/// when a frame begins, so what is shorter, such as a tap on a touchpad, would be lost.
/// </summary>
internal interface IMouseCounter
{
    /// <summary>How far the wheel was turned since the last reading.</summary>
    Vector2 Notches { get; }

    /// <summary>How often a button (1 left, 2 middle, 3 right) went down since the last reading.</summary>
    int Pressed(int button);

    /// <param name="ours">The pointer is over our window.</param>
    void Read(bool ours);
}
