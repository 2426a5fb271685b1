using System.Numerics;
using Hollowmere.Engine;

namespace Kestrune.Port;

/// <summary>Lets a finger meet something small, without changing how it looks.</summary>
internal static class FingerRoom
{
    /// <summary>A fingertip, in points.</summary>
    public const float Fingertip = 40;

    public static void Give(Node small)
    {
        if (small.Get<Widget>() is not { } widget) return;
        float least = MathF.Ceiling(Fingertip * AndroidResponsiveMenus.PixelsPerDp(Screen.SafeArea) / InterfaceRoot.UnitPixels);
        var room = small.GetOrAdd<HitArea>();
        room.FitsWidget = false;
        room.Center = widget.Area.Center;
        room.Size = Vector2.Max(widget.Area.Size, new(least));
    }
}
