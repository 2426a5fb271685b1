using Hollowmere.Engine;

namespace Kestrune.Port;

public sealed partial class AndroidResponsiveMenus
{
    private const float UsualHeight = 360, DotsPerDp = 160;

    /// <summary>
    /// Pixels of one point, which is as large on every phone: whatever a finger has to hit is measured in them. The window
    /// is the phone's whole display, however large the monitor around it.
    /// </summary>
    public static float PixelsPerDp(Rect safe) => Math.Max(1, Screen.Dpi > 0 ? Screen.Dpi / DotsPerDp : safe.Height / UsualHeight);
}
