using Hollowmere.Engine;

namespace Kestrune.Port;

public sealed partial class AndroidConsumablesWheel
{
    private const float ButtonDp = 56;

    /// <summary>The open wheel is this many buttons wide.</summary>
    private const float OpenWidth = 3.6f;

    /// <summary>The side of the button in the middle.</summary>
    public static float ButtonSize(Rect safe, float dp, float scale) => Math.Min(dp * ButtonDp * scale, Math.Min(safe.Width, safe.Height) / OpenWidth);
}
