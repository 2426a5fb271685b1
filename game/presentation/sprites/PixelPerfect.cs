using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Keeps a part of the interface that moves by itself on whole pixels.</summary>
public sealed class PixelPerfectGUI : Behaviour
{
    public int pixel_size = 1;

    public void Snap() => Node.LocalPosition = Node.LocalPosition.RoundTo(pixel_size);

    protected override void OnLateUpdate() => Snap();
}

public static class PixelRounding
{
    /// <summary>To the nearest whole step; halves go to the even one.</summary>
    public static Vector2 RoundTo(this Vector2 place, float step) => new(MathF.Round(place.X / step) * step, MathF.Round(place.Y / step) * step);
}
