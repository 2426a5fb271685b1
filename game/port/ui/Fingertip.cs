using Hollowmere.Engine;

namespace Kestrune.Port;

/// <summary>A window's buttons keep their size on a phone, but a finger need not hit them exactly.</summary>
public static class Fingertip
{
    /// <summary>In points: what lies around a cross makes it as large as a fingertip, which is 40.</summary>
    private const float Around = 13;

    public const string Cross = "close";

    public static float Reach() => Around * AndroidResponsiveMenus.PixelsPerDp(Screen.SafeArea);

    /// <summary>The cross that closes a window.</summary>
    public static Node? FindCross(Node window)
    {
        if (window.Name == Cross && window.Get<Button>() is not null) return window;
        foreach (var child in window.Children) if (child.ActiveSelf && FindCross(child) is { } found) return found;
        return null;
    }
}
