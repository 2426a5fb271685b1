using Hollowmere;

namespace Kestrune.Port;

/// <summary>Seam: the player's own gamepad and mouse buttons, and the prompt that asks for them.</summary>
public static class AndroidPhysicalControls
{
    public static void Load()
    {
    }

    /// <summary>The prompt is open and takes this frame's input.</summary>
    public static bool RouteCapture(GamePadController controller) => false;
}
